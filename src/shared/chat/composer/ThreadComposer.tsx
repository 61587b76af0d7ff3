import type { ComponentProps } from 'react';
import { Button } from '@/design/basics/Button';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/chat';
import { COLOR, MODULE } from '@/design/theme/theme';
import { useAction } from '@/lib/loading/useAction';
import { showAlert } from '@/platform/alert';
import { SafetyStrip } from '../Strip';
import type { OpenThread } from '../useOpenThread';
import { ChatInputBar } from './ChatInputBar';
import { ComposerBanner } from './ComposerBanner';
import { ComposerNotice } from './ComposerNotice';
import { QuickReplies } from './QuickReplies';
import { useSend } from './useSend';
import { useUnsentText } from './useUnsentText';

/** Why nothing more can be written. A deal that went wrong can still be reported. */
export type Closing = { text: string; hint?: string; onReport?(): void };

export type ComposerOptions = {
  /** Names a conversation that moves from thread to thread: what the person has begun to write moves along. */
  talk?: string;
  /** Stands in the field at first, after what the person had begun to write. */
  firstText?: string;
  maxLength?: number;
  /** How to pay safely. */
  safety?: string;
  quickReplies?: Pick<ComponentProps<typeof QuickReplies>, 'suggestions' | 'stage' | 'visible'> & {
    /** A picked one is written into the field, for the person to send. */
    areDrafts?: boolean;
  };
};

type Props = ComposerOptions & {
  thread: OpenThread;
  partnerName: string;
  closed?: Closing | false;
  /** It keeps what was typed. */
  isHidden: boolean;
};

const NOT_RECORDED = { short: 'rc_rec_too_short', denied: 'rc_mic_denied', failed: 'rc_rec_failed' } as const;

/**
 * Everything for writing in a chat, or the reason why nobody can. It holds the text, so that a keystroke doesn't redraw
 * the list.
 */
export function ThreadComposer({ thread, partnerName, closed, isHidden, ...options }: Props) {
  const {
    talk,
    firstText = '',
    maxLength,
    safety,
    quickReplies: { areDrafts, visible = true, ...replies } = {},
  } = options;
  const { module, myId, threadId, lang, messages, features } = thread;
  const { editing, replyTo, block } = features;
  const t = useText();
  const chat = `${myId} ${talk ?? `${module} ${threadId ?? thread.partnerId}`}`;
  const draft = useUnsentText(chat, firstText);
  const [text, setText] = draft;
  const { sendText, sendFile } = useSend(thread, chat, setText);
  // `sendText` says itself what went wrong.
  const quickReply = useAction(sendText, { inline: true });

  if (isHidden) return null;
  if (closed)
    return (
      <ComposerNotice icon="lock-closed" text={closed.text} hint={closed.hint}>
        {closed.onReport && (
          <Button
            look="outlined"
            icon="flag"
            color={COLOR.escalated}
            label={t('rm_report_a_problem')}
            onPress={closed.onReport}
          />
        )}
      </ComposerNotice>
    );
  if (block.iBlocked)
    return (
      <ComposerNotice icon="hand-left-outline" text={t('fcx_you_ve_blocked_this_user')}>
        <Button look="text" label={t('fcx_unblock')} onPress={features.toggleBlock} />
      </ComposerNotice>
    );
  if (block.blockedMe) return <ComposerNotice icon="hand-left-outline" text={t('fcx_you_can_t_message_this')} />;

  return (
    <>
      {safety && <SafetyStrip text={safety} />}
      <QuickReplies
        {...{ module, lang }}
        {...replies}
        visible={visible && !text.trim() && !replyTo && !editing}
        onPick={areDrafts ? setText : quickReply.run}
      />
      <ComposerBanner
        {...{ replyTo, editing, partnerName }}
        onCancel={editing ? features.cancelEdit : features.clearReply}
      />
      <ChatInputBar
        // An edit has its own text, so that a message that was started is still there afterwards.
        key={editing?.id ?? 'new'}
        {...(editing
          ? {
              defaultValue: editing.text ?? '',
              placeholder: t('fcx_edit_message'),
              sendIcon: 'checkmark',
              sendLabel: a11yLabel('a11y_save_edit'),
              sendColor: MODULE.news.accent,
            }
          : { draft })}
        maxLength={maxLength}
        onSend={editing ? features.submitEdit : sendText}
        onTypingChange={(isTyping) => (isTyping ? features.onComposerActivity() : features.stopTyping())}
        showAttachment={thread.sendFile !== undefined && !editing}
        onSendMedia={sendFile}
        showVoice={thread.voiceModule !== undefined && !editing}
        voiceModule={thread.voiceModule}
        voiceThreadId={threadId}
        onVoiceSent={messages.add}
        onNotRecorded={(why) => showAlert('', t(NOT_RECORDED[why]))}
        showScamCheck={module !== 'friend'}
      />
    </>
  );
}
