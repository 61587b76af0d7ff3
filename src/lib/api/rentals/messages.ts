import { reportToToxicityScorer } from '../../chatModeration';
import { perfTimed } from '../../perf';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Id, required } from './calls';
import type { RentalMessage } from './records';

type OfRequest = { requestId: Id };

export async function sendRentalMessage(
  asked: OfRequest & { messageId?: string; message: Id; messageType?: Id; attachmentUrl?: Id },
) {
  const threadId = required(asked.requestId, 'requestId');
  const text = asked.message?.trim();
  if (!text) throw new Error('Message cannot be empty');
  const sent = await dataOf(
    perfTimed('chat_send', 'rentals', () =>
      rpc('rentals_send_message', {
        p_request_id: threadId,
        p_message: text,
        p_message_type: asked.messageType || 'text',
        p_attachment_url: asked.attachmentUrl || null,
        p_message_id: asked.messageId ?? null,
      }),
    ),
    'Failed to send message',
  );
  void reportToToxicityScorer({ module: 'rentals', threadId, messageId: sent.id, senderId: sent.sender_id, text });
  return sent;
}

/** Newest first. */
export async function loadRentalMessages({
  requestId,
  limit = 50,
  offset = 0,
}: OfRequest & { limit?: number; offset?: number }) {
  if (!requestId) return [];
  return dataOf(
    supabase
      .from('rental_messages')
      .select<'*', RentalMessage>('*')
      .eq('request_id', requestId)
      .order('created_at', { ascending: false })
      .range(offset, offset + limit - 1),
    'Failed to load messages',
  );
}

// A card that a timed job wrote has no sender.
const notFrom = (me: string) => `sender_id.neq.${me},sender_id.is.null`;
const myId = () => getCachedUserId().catch(() => null);

export async function markMessagesRead({ requestId }: OfRequest): Promise<void> {
  const me = await myId();
  if (!requestId || !me) return;
  await supabase
    .from('rental_messages')
    .update({ is_read: true })
    .match({ request_id: requestId, is_read: false })
    .or(notFrom(me));
}

const COUNT_ONLY = { count: 'exact', head: true } as const;

export async function getUnreadMessageCount({ requestId }: OfRequest): Promise<number> {
  const me = await myId();
  if (!requestId || !me) return 0;
  const { count } = await supabase
    .from('rental_messages')
    .select('id', COUNT_ONLY)
    .match({ request_id: requestId, is_read: false })
    .or(notFrom(me));
  return count ?? 0;
}

export async function getUnreadNotificationCount(): Promise<number> {
  const me = await myId();
  if (!me) return 0;
  const { count } = await supabase
    .from('notifications')
    .select('id', COUNT_ONLY)
    .match({ user_id: me, is_read: false });
  return count ?? 0;
}
