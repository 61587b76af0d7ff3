import { ensureFriendConversation, sendFriendMessage } from '@/lib/api/chat/friendChat';

/** What a friend's chat draws a card from. Of a kind that it doesn't know, such as a thought, it shows the text. */
export type ShareCardMeta = { kind: string; id: string; name: string; thumb?: string | null; url?: string };

/** One message to each friend in turn, whatever becomes of the others. Answers how many have gone out. */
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
