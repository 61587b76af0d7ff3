import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/chat';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, MODULE } from '@/design/theme/theme';
import { ComposerBanner } from '@/shared/chat/composer/ComposerBanner';
import { ComposerRow } from '@/shared/chat/composer/ComposerRow';
import { QuickReplies } from '@/shared/chat/composer/QuickReplies';
import { LINE_ABOVE } from '@/shared/chat/lines';
import { useFriendSend } from './useFriendSend';
import type { OpenThread } from './useFriendThread';

/** All below the messages. It holds the typed text, so that a keystroke doesn't redraw the list. */
export function FriendComposer({ thread, partnerName }: { thread: OpenThread; partnerName: string }) {
  const { features, lang } = thread;
  const { editing, replyTo, block } = features;
  const t = useText();
  const footPadding = useFooterPadding();
  const { text, setText, sending, handleSend } = useFriendSend(thread);
  const send = () => void handleSend();
  const isBlocked = block.iBlocked || block.blockedMe;

  return (
    <>
      <QuickReplies
        module="friend"
        lang={lang}
        visible={!isBlocked && !text.trim() && !replyTo && !editing}
        onPick={handleSend}
      />
      <ComposerBanner
        {...{ replyTo, editing, partnerName }}
        onCancel={editing ? features.cancelEdit : features.clearReply}
      />
      {isBlocked ? (
        <Row gap={8} padX="lg" background={COLOR.fill} style={{ paddingTop: 12, paddingBottom: footPadding }}>
          <Icon name="hand-left-outline" size={18} />
          <Text grow tone="body">
            {t(block.iBlocked ? 'fcx_you_ve_blocked_this_user' : 'fcx_you_can_t_message_this')}
          </Text>
          {block.iBlocked && <Button look="text" label={t('fcx_unblock')} onPress={features.toggleBlock} />}
        </Row>
      ) : (
        <Stack style={LINE_ABOVE}>
          <ComposerRow
            value={text}
            onChangeText={(typed) => {
              setText(typed);
              features.onComposerActivity();
            }}
            placeholder={t(editing ? 'fcx_edit_message' : 'fcx_type_a_message')}
            submitBehavior="submit"
            returnKeyType="send"
            onSubmitEditing={send}
            onSend={send}
            send={editing ? { icon: 'checkmark', label: a11yLabel('a11y_save_edit'), color: MODULE.news.accent } : {}}
            {...{ sending, footPadding }}
          />
        </Stack>
      )}
    </>
  );
}
