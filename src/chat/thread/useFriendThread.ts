import { loadFriendMessages, sendFriendMessage } from '@/lib/api/chat/friendChat';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import type { FriendThreadIds } from './findFriendThread';

const NEWEST = 100;

export const useFriendThread = (ids: FriendThreadIds, jumpToMessageId?: string) =>
  useOpenThread({
    ...ids,
    module: 'friend',
    jumpToMessageId,
    read: (conversationId) => loadFriendMessages({ conversationId, limit: NEWEST }),
    async send(draft, conversationId) {
      const sent = await sendFriendMessage({ ...draft, conversationId });
      if (!sent.ok) throw new Error(sent.error);
      return sent.message;
    },
  });
