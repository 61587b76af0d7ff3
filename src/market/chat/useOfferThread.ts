import { useEffect, useState } from 'react';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/market';
import { friendlySendError } from '@/lib/api/chat/chatActions';
import { createOptimisticMessage, uploadChatMedia } from '@/lib/api/chat/chatService';
import { loadOfferMessages, markOfferMessagesRead, sendOfferMessage } from '@/lib/api/market/offerMessages';
import type { MessageRow } from '@/lib/chat/chatModel';
import { createWriteKey } from '@/lib/writeKey';
import { showAlert } from '@/platform/alert';
import type { Attachment } from '@/shared/chat/composer/pickAttachment';
import { useChatFeatures } from '@/shared/chat/features/useChatFeatures';
import { useThreadRows } from '@/shared/chat/list/useThreadRows';

export type OpenOfferThread = ReturnType<typeof useOfferThread>;

const NEWEST = 100;

/** An offer's conversation: its rows, the chat's features, and sending. */
export function useOfferThread(offerId: string, myId: string, partnerId: string | null) {
  const t = useText();
  const { lang } = useLanguage();
  const [writeKey] = useState(createWriteKey);
  const thread = { module: 'marketplace', threadId: offerId } as const;
  const markRead = () => void markOfferMessagesRead({ offerId });
  const messages = useThreadRows({
    ...thread,
    read: () => loadOfferMessages({ offerId, limit: NEWEST }),
    onOpened: markRead,
    onArrived,
  });
  const { rows } = messages;
  const isReady = messages.status === 'ready';
  const features = useChatFeatures({
    ...thread,
    myId,
    partnerId,
    lang,
    updateMessage: messages.update,
    enabled: isReady,
    markRead,
  });
  const { computeUnreadDivider } = features;
  useEffect(() => {
    if (isReady) computeUnreadDivider(rows);
  }, [isReady, rows, computeUnreadDivider]);

  function onArrived(row: MessageRow): void {
    if (row.sender_id !== myId) features.onIncoming(row);
  }

  /** A failure is told, and thrown so that the composer keeps the text. */
  async function sendText(text: string): Promise<unknown> {
    if (features.editing) return features.submitEdit(text);
    const { replyTo } = features;
    features.stopTyping();
    const placeholder = { ...createOptimisticMessage({ content: text, senderId: myId }), reply_to_id: replyTo?.id };
    messages.add(placeholder);
    try {
      const row = await sendOfferMessage({ offerId, messageId: writeKey.of(text), messageText: text });
      writeKey.spend();
      messages.add(row);
      void features.afterSend(row.id, replyTo);
    } catch (error) {
      showAlert('', friendlySendError(error, lang));
      throw error;
    } finally {
      messages.remove(placeholder.id);
    }
  }

  async function sendFile({ uri, type, fileName }: Attachment) {
    const isPhoto = type === 'photo';
    const ending = fileName.split('.').pop()?.toLowerCase();
    const photoType = `image/${ending === 'png' || ending === 'webp' ? ending : 'jpeg'}`;
    try {
      const file = { uri, name: fileName, type: isPhoto ? photoType : 'application/pdf' };
      const attachmentUrl = await uploadChatMedia({ ...thread, file, fileName });
      const message = isPhoto ? { messageType: 'photo_url' } : { messageType: 'document', messageText: fileName };
      messages.add(await sendOfferMessage({ offerId, attachmentUrl, ...message }));
    } catch {
      showAlert('', t('mc_photo_failed'));
    }
  }

  return { messages, features, sendText, sendFile };
}
