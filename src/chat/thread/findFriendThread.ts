import { ensureFriendConversation, fetchFriendConversation } from '@/lib/api/chat/friendChat';
import { getCachedUserId } from '@/lib/session/authCache';
import type { RootRoutes } from '@/shared/navigation/routes';

/** There is no thread where only a person is named, and no friendship. */
export type FriendThreadIds = { myId: string; threadId: string | null; partnerId: string | null };

/** Finds the conversation that a route names, or makes it. Null for one that isn't the caller's. */
export async function findFriendThread(named: RootRoutes['FriendChat']): Promise<FriendThreadIds | null> {
  const { conversationId, friendshipId, userId } = named;
  const myId = await getCachedUserId();
  if (!myId) return null;
  const threadId = conversationId ?? (friendshipId && (await ensureFriendConversation(friendshipId)).conversationId);
  if (!threadId || userId) return { myId, threadId: threadId || null, partnerId: userId ?? null };
  const two = await fetchFriendConversation(threadId);
  return two && { myId, threadId, partnerId: two.user_a === myId ? two.user_b : two.user_a };
}
