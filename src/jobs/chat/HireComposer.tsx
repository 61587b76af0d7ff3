import type { ReactNode } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/jobs';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR } from '@/design/theme/theme';
import { hireSendMessage } from '@/lib/api/jobs/hireChat';
import { ComposerBanner } from '@/shared/chat/composer/ComposerBanner';
import { ComposerRow } from '@/shared/chat/composer/ComposerRow';
import { QuickReplies } from '@/shared/chat/composer/QuickReplies';
import { useThreadSend } from '@/shared/chat/composer/useThreadSend';
import { LINE_ABOVE } from '@/shared/chat/lines';
import { getQuickReplies } from './hireChatProfiles';
import type { OpenHireThread } from './useHireThread';

const LONGEST = 2000;
/** The group's opening questions are offered up to this many messages. */
const OPENING_MESSAGES = 3;

type Props = { thread: OpenHireThread; partnerName: string; prefillText?: string; visible: boolean };

/** All below the messages. It stays mounted behind the deal form, and so keeps what was typed. */
export function HireComposer({ thread, partnerName, prefillText, visible }: Props) {
  const { threadId, view, messages, features, lang } = thread;
  const { editing, replyTo, block } = features;
  const t = useText();
  const footPadding = useFooterPadding();
  const { text, setText, sending, handleSend } = useThreadSend(
    thread,
    async (draft) => (await hireSendMessage({ ...draft, conversationId: threadId })).message,
    prefillText,
  );
  if (!visible) return null;

  if (view.is_closed) {
    const why =
      view.close_reason === 'cancelled' ? 'hcx_this_conversation_was_cancelled_no' : 'hcx_this_job_is_complete_this';
    return <Bar icon="lock-closed" text={t(why)} hint={t('hcx_a_new_job_with_this')} />;
  }
  if (block.iBlocked) {
    return (
      <Bar icon="hand-left-outline" text={t('hcx_you_ve_blocked_this_user')}>
        <Button look="text" label={t('hcx_unblock')} onPress={features.toggleBlock} />
      </Bar>
    );
  }
  if (block.blockedMe) return <Bar icon="hand-left-outline" text={t('hcx_you_can_t_message_this')} />;

  const isAgreed = view.work !== null;
  return (
    <>
      <QuickReplies
        module="hire"
        lang={lang}
        {...(isAgreed ? { stage: 'locked' } : { suggestions: getQuickReplies(view.conversation.category_group, lang) })}
        visible={(isAgreed || messages.rows.length <= OPENING_MESSAGES) && !text && !replyTo && !editing}
        onPick={setText}
      />
      <ComposerBanner
        {...{ replyTo, editing, partnerName }}
        onCancel={editing ? features.cancelEdit : features.clearReply}
      />
      <Stack style={LINE_ABOVE}>
        <ComposerRow
          value={text}
          maxLength={LONGEST}
          onChangeText={(typed) => {
            setText(typed);
            features.onComposerActivity();
          }}
          placeholder={t(editing ? 'hcx_edit_message' : 'hcx_type_a_message')}
          onSend={() => void handleSend()}
          send={editing ? { icon: 'checkmark', label: a11yLabel('a11y_save_edit') } : {}}
          {...{ sending, footPadding }}
        />
      </Stack>
    </>
  );
}

function Bar({ icon, text, hint, children }: { icon: Glyph; text: string; hint?: string; children?: ReactNode }) {
  const paddingBottom = useFooterPadding();
  return (
    <Row gap={10} padX="lg" background={COLOR.fill} style={{ paddingTop: 12, paddingBottom }}>
      <Icon name={icon} size={18} />
      <Stack grow>
        <Text weight={600} tone="body">
          {text}
        </Text>
        {hint && (
          <Text size="label" tone="body">
            {hint}
          </Text>
        )}
      </Stack>
      {children}
    </Row>
  );
}
