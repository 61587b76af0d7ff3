import { uploadChatMedia } from '@/lib/api/chat/chatService';
import { loadOfferMessages, sendOfferMessage } from '@/lib/api/market/offerMessages';
import { sendOnce } from '@/lib/api/uploads';
import type { Attachment } from '@/shared/chat/composer/pickAttachment';
import { useOpenThread } from '@/shared/chat/useOpenThread';

const NEWEST = 100;

const UNKNOWN = 'application/octet-stream';

function contentType({ type, fileName, mimeType }: Attachment): string {
  const ending = fileName.split('.').pop()?.toLowerCase();
  // Not every phone knows what a download is.
  if (type === 'document') return (ending === 'pdf' && 'application/pdf') || mimeType || UNKNOWN;
  return `image/${ending === 'png' || ending === 'webp' ? ending : 'jpeg'}`;
}

type Ids = { offerId: string; myId: string; partnerId: string | null; jumpToMessageId?: string; onArrived?(): void };

export const useOfferThread = ({ offerId, ...ids }: Ids) =>
  useOpenThread({
    ...ids,
    module: 'marketplace',
    threadId: offerId,
    read: () => loadOfferMessages({ offerId, limit: NEWEST }),
    readSince: (since) => loadOfferMessages({ offerId, since }),
    send: ({ messageId, content }) => sendOfferMessage({ offerId, messageId, messageText: content }),
    async sendFile(file, messageId) {
      const { uri, type, fileName } = file;
      const attachmentUrl = await sendOnce(`${offerId} ${uri}`, () =>
        uploadChatMedia({
          module: 'marketplace',
          threadId: offerId,
          file: { uri, name: fileName, type: contentType(file) },
          fileName,
        }),
      );
      const message = type === 'photo' ? { messageType: 'photo_url' } : { messageType: type, messageText: fileName };
      return sendOfferMessage({ offerId, messageId, attachmentUrl, ...message });
    },
    voiceModule: 'marketplace',
  });
