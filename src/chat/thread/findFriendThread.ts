import { ensureFriendConversation } from '@/lib/api/chat/friendChat';
import { getCachedUserId } from '@/lib/session/authCache';
import type { RootRoutes } from '@/shared/navigation/routes';

/** There is no thread where only a person is named, and no friendship. */
export type FriendThreadIds = { myId: string; threadId: string | null; partnerId: string | null };

/** Finds the conversation that a route names, or makes it. */
export async function findFriendThread(named: RootRoutes['FriendChat']): Promise<FriendThreadIds | null> {
  const { conversationId, friendshipId, userId } = named;
  const myId = await getCachedUserId();
  if (!myId) return null;
  const threadId = conversationId ?? (friendshipId && (await ensureFriendConversation(friendshipId)).conversationId);
  return { myId, threadId: threadId || null, partnerId: userId ?? null };
}
