import { loadFriendMessages, markFriendMessagesRead } from '@/lib/api/chat/friendChat';
import { useOpenThread } from '@/shared/chat/useOpenThread';
import type { FriendThreadIds } from './findFriendThread';

export type { OpenThread } from '@/shared/chat/useOpenThread';

const NEWEST = 100;

export const useFriendThread = (ids: FriendThreadIds, jumpToMessageId?: string) =>
  useOpenThread({
    ...ids,
    module: 'friend',
    jumpToMessageId,
    read: (conversationId) => loadFriendMessages({ conversationId, limit: NEWEST }),
    markRead: () => void (ids.threadId && markFriendMessagesRead(ids.threadId)),
  });
