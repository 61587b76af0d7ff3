import '@/design/texts/chat/refusals';
import type { MessageRow } from '../../chat/chatModel';
import type { Json } from '../../database';
import { perfTimed } from '../../perf';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, resultOf } from '../result';
import type { Draft } from './chatService';

export async function ensureFriendConversation(friendshipId: string): Promise<{ conversationId: string }> {
  const conversations = () => supabase.from('friend_conversations');
  const find = async () => (await conversations().select('id').eq('friendship_id', friendshipId).maybeSingle()).data;

  const known = await find();
  if (known) return { conversationId: known.id };
  // The backend fills in the two people.
  const made = await conversations()
    .insert({ friendship_id: friendshipId } as never)
    .select('id')
    .single();
  // The friend may have opened it in the same moment.
  const conversation = made.data ?? (await find());
  if (!conversation) throw new Error(made.error?.message || 'Could not create conversation');
  return { conversationId: conversation.id };
}

/** Null where the caller is not one of its two people. */
export const fetchFriendConversation = (conversationId: string) =>
  dataOf(
    supabase
      .from('friend_conversations')
      .select('friendship_id, user_a, user_b, friendships(status)')
      .eq('id', conversationId)
      .maybeSingle(),
  );

export const sendFriendMessage = (message: Draft & { conversationId: string }) =>
  perfTimed('chat_send', 'friends', () =>
    resultOf(
      rpc('friend_send_message', {
        p_conversation_id: message.conversationId,
        p_message_type: message.messageType || 'text',
        p_content: message.content || '',
        p_media_url: message.mediaUrl ?? null,
        p_metadata: (message.metadata ?? {}) as Json,
        p_message_id: message.messageId ?? null,
      }),
    ),
  );

type Page = { conversationId: string; limit?: number; offset?: number };

/** Newest first. A failed read is thrown, so that it isn't shown as an empty chat. */
export const loadFriendMessages = ({ conversationId, limit = 50, offset = 0 }: Page) =>
  dataOf(
    supabase
      .from('friend_messages')
      .select<'*', MessageRow>('*')
      .eq('conversation_id', conversationId)
      .eq('is_deleted', false)
      .order('created_at', { ascending: false })
      .range(offset, offset + limit - 1),
  );

/** Nobody waits for it. */
export async function markFriendMessagesRead(conversationId: string) {
  const answer = await resultOf(rpc('friend_mark_read', { p_conversation_id: conversationId }));
  if (!answer.ok) console.warn('[profile] mark read:', answer.error);
  return answer;
}

export type FriendConversationSummary = {
  id: string;
  friendship_id: string;
  other_user: { id: string; full_name: string | null; avatar_url: string | null };
  /** They are friends no longer. */
  is_closed: boolean;
  last_message_preview: string | null;
  last_message_at: string | null;
  created_at: string;
  unread_count: number;
};

export const getFriendConversations = async () => (await dataOf(rpc('friend_get_conversations'))).conversations;

export async function deleteFriendConversation(): Promise<never> {
  throw new Error("deleteFriendConversation is removed — use deleteThreadForMe({ module: 'friend', threadId }).");
}
