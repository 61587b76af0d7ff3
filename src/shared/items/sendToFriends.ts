import { ensureFriendConversation, sendFriendMessage } from '@/lib/api/chat/friendChat';

/** What a friend's chat draws a card from. For a kind that it doesn't know, such as a thought, it shows the text. */
export type ShareCardMeta = { kind: string; id: string; name: string; thumb?: string | null; url?: string };

/** Sends one message to each friend in turn, even if others fail. Returns how many were sent. */
export async function sendToFriends(friendshipIds: string[], content: string, card: ShareCardMeta): Promise<number> {
  let sent = 0;
  for (const friendshipId of friendshipIds) {
    const reply = await ensureFriendConversation(friendshipId)
      .then(({ conversationId }) =>
        sendFriendMessage({ conversationId, messageType: 'text', content, metadata: { ...card, share: true } }),
      )
      .catch(() => null);
    if (reply?.ok) sent++;
  }
  return sent;
}
