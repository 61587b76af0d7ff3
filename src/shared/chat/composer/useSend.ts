import { useState } from 'react';
import { tl } from '@/design/texts/chat';
import { generateUuid } from '@/lib/analytics';
import { friendlySendError } from '@/lib/api/chat/chatActions';
import { createOptimisticMessage } from '@/lib/api/chat/chatService';
import { useReadAgain } from '@/lib/loading/onScreen';
import { createWriteKey } from '@/lib/writeKey';
import { showAlert } from '@/platform/alert';
import type { OpenThread } from '../useOpenThread';
import { offerRetry } from './offerRetry';
import type { Attachment } from './pickAttachment';

/** Sending to an open thread. */
export function useSend(thread: OpenThread) {
  const { myId, threadId, lang, messages, features } = thread;
  const { replyTo } = features;
  const [writeKey] = useState(createWriteKey);
  const readAgain = useReadAgain();

  /**
   * Shows the message before the backend has it. People are told of a failure, and it is thrown so that the composer
   * restores the text.
   */
  async function sendText(content: string): Promise<void> {
    const metadata = replyTo ? { reply_to_id: replyTo.id } : {};
    const draft = { messageId: writeKey.of(content), messageType: 'text', content, metadata } as const;
    const placeholder = createOptimisticMessage({ ...draft, senderId: myId });
    messages.add(placeholder);
    try {
      if (!threadId) throw new Error(tl('fcx_could_not_start_conversation'));
      const message = await thread.send(draft, threadId);
      writeKey.spend();
      messages.add(message);
      void features.afterSend(message.id, replyTo);
    } catch (error) {
      // The deal that it belongs to may have ended meanwhile.
      readAgain();
      showAlert('', friendlySendError(error, lang));
      throw error;
    } finally {
      messages.remove(placeholder.id);
    }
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
