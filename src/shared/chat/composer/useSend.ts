import { type Dispatch, type SetStateAction, useEffect } from 'react';
import { tl } from '@/design/texts/chat';
import { generateUuid } from '@/lib/analytics';
import { friendlySendError } from '@/lib/api/chat/chatActions';
import { createOptimisticMessage } from '@/lib/api/chat/chatService';
import { keepUnsent, type Sent, unanswered } from '@/lib/chat/unsent';
import { useReadAgain } from '@/lib/loading/onScreen';
import { showAlert } from '@/platform/alert';
import { useEffectEvent } from '@/platform/useEffectEvent';
import type { OpenThread } from '../useOpenThread';
import { offerRetry } from './offerRetry';
import type { Attachment } from './pickAttachment';

/** Sending to an open thread. The composer's text of this `chat` comes back from a message that failed. */
export function useSend(thread: OpenThread, chat: string, setText: Dispatch<SetStateAction<string>>) {
  const { myId, threadId, lang, messages, features } = thread;
  const { replyTo } = features;
  const { rows } = messages;
  const readAgain = useReadAgain();

  const noteArrival = useEffectEvent(() => {
    for (const [key, sent] of [...unanswered]) {
      if (sent.chat !== chat || !rows.some(({ id }) => id === sent.id)) continue;
      sent.isShown = true;
      unanswered.delete(key);
      keepUnsent();
      // Only then did the composer get the words back.
      if (!sent.hasFailed) continue;
      setText((text) => {
        if (!`${text}\n`.startsWith(`${sent.content}\n`)) return text;
        features.clearReply();
        return text.slice(sent.content.length + 1);
      });
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it looks at the rows
  useEffect(() => noteArrival(), [rows]);

  /**
   * Shows the message before the backend has it. People are told of a failure, and it is thrown so that the composer
   * restores the text.
   */
  async function sendText(content: string): Promise<void> {
    const key = `${chat} ${content}`;
    const sent: Sent = { id: unanswered.get(key)?.id ?? generateUuid(), chat, content };
    // What has failed was in the composer, and is said in other words now.
    for (const [other, { hasFailed, ...last }] of [...unanswered])
      if (hasFailed && last.chat === chat) unanswered.delete(other);
    unanswered.set(key, sent);
    keepUnsent({ atOnce: true });
    const metadata = replyTo ? { reply_to_id: replyTo.id } : {};
    const draft = { messageId: sent.id, messageType: 'text', content, metadata } as const;
    const placeholder = createOptimisticMessage({ ...draft, senderId: myId });
    messages.add(placeholder);
    try {
      if (!threadId) throw new Error(tl('fcx_could_not_start_conversation'));
      messages.add(await thread.send(draft, threadId));
      if (unanswered.get(key) === sent) unanswered.delete(key);
      keepUnsent();
    } catch (error) {
      // Else only the answer got lost.
      if (!sent.isShown) {
        sent.hasFailed = true;
        // The deal that it belongs to may have ended meanwhile.
        readAgain();
        showAlert('', friendlySendError(error, lang));
        throw error;
      }
    } finally {
      messages.remove(placeholder.id);
    }
    void features.afterSend(sent.id, replyTo);
  }

  async function sendFile(file: Attachment, messageId = generateUuid()): Promise<void> {
    try {
      const message = await thread.sendFile?.(file, messageId);
      if (message) messages.add(message);
    } catch (error) {
      offerRetry(error, lang, () => sendFile(file, messageId));
    }
  }

  return { sendText, sendFile };
}
