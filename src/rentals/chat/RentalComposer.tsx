import { useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { friendlyError } from '@/design/language/friendlyError';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/rentals';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR } from '@/design/theme/theme';
import { sendRentalMessage } from '@/lib/api/rentals/messages';
import type { MessageRow } from '@/lib/chat/chatModel';
import { hasScamWord } from '@/lib/chat/scamWords';
import { useAction } from '@/lib/loading/useAction';
import { isVoiceRecorderAvailable, uploadAndSendVoice } from '@/lib/voice/voiceMessages';
import { createWriteKey } from '@/lib/writeKey';
import { showAlert } from '@/platform/alert';
import { ComposerBanner } from '@/shared/chat/composer/ComposerBanner';
import { ComposerRow } from '@/shared/chat/composer/ComposerRow';
import { HoldToRecord } from '@/shared/chat/composer/HoldToRecord';
import { QuickReplies } from '@/shared/chat/composer/QuickReplies';
import { useThreadSend } from '@/shared/chat/composer/useThreadSend';
import { DangerStrip } from '@/shared/chat/DangerStrip';
import { LINE_ABOVE } from '@/shared/chat/lines';
import { trackRequest } from '../manage/overlay';
import type { RentalThread } from './useRentalThread';

const LONGEST_MESSAGE = 500;
const SHORTEST_CLIP_MS = 1000;
type Clip = { uri: string; durationMs: number };

/** It holds the typed text, so that a keystroke doesn't redraw the list. */
export function RentalComposer({ thread, partnerName }: { thread: RentalThread; partnerName: string }) {
  const t = useText();
  const { request, lang, messages, features, end } = thread;
  const { editing, replyTo } = features;
  const footPadding = useFooterPadding(8, 0);
  const { text, setText, sending, handleSend } = useThreadSend(thread, async ({ messageId, content }, requestId) => {
    const sent = await sendRentalMessage({ requestId, messageId, message: content });
    trackRequest('chat_message_sent', request);
    return sent;
  });

  const [clipKey] = useState(createWriteKey);
  const voice = useAction(async (clip: Clip) => {
    if (clip.durationMs < SHORTEST_CLIP_MS) return showAlert(t('error'), t('rc_rec_too_short'));
    end.toEnd();
    const note = { messageId: clipKey.of(clip.uri), module: 'rentals', threadId: request.id, ...clip } as const;
    try {
      messages.add(await uploadAndSendVoice<MessageRow>(note));
    } catch (error) {
      // Otherwise the person would have to say it all again.
      showAlert(t('error'), friendlyError(error, lang, t('rc_rec_failed')), [
        { text: t('try_again_short'), onPress: () => sendAgain(clip) },
        { text: t('cancel'), style: 'cancel' },
      ]);
    }
  });
  function sendAgain(clip: Clip): void {
    void voice.run(clip);
  }

  const isBlank = text.trim() === '';
  const send = () => void handleSend();
  return (
    <Stack background={COLOR.surface} style={LINE_ABOVE}>
      <QuickReplies
        module="rental"
        lang={lang}
        stage={request.status === 'pending' ? undefined : 'locked'}
        visible={isBlank && !replyTo && !editing}
        onPick={handleSend}
      />
      <ComposerBanner
        {...{ replyTo, editing, partnerName }}
        onCancel={editing ? features.cancelEdit : features.clearReply}
      />
      <Row center gap="xs" padX="md">
        <Icon name="shield-checkmark-outline" size={13} tone="muted" />
        <Text shrink size="micro" tone="muted">
          {t('x_rental_management_nuvato_never_holds_money_pay')}
        </Text>
      </Row>
      {hasScamWord(text) && <DangerStrip size={10} radius={0} text={t('rm_scam_check')} />}
      <ComposerRow
        value={text}
        onChangeText={(typed) => {
          setText(typed);
          features.onComposerActivity();
        }}
        placeholder={t(editing ? 'rm_edit_message' : 'rc_type_message')}
        maxLength={LONGEST_MESSAGE}
        submitBehavior="submit"
        returnKeyType="send"
        onSubmitEditing={send}
        onSend={send}
        send={editing ? { icon: 'checkmark', label: a11yLabel('a11y_save_edit') } : {}}
        sending={sending || voice.busy}
        footPadding={footPadding}
        after={
          isBlank &&
          !editing &&
          isVoiceRecorderAvailable && (
            <HoldToRecord
              disabled={voice.busy}
              onClip={voice.run}
              onTooShort={() => showAlert(t('error'), t('rc_rec_too_short'))}
              onFailed={({ code }) =>
                showAlert(t('error'), t(code === 'MIC_DENIED' ? 'rc_mic_denied' : 'rc_rec_failed'))
              }
            />
          )
        }
      />
    </Stack>
  );
}
