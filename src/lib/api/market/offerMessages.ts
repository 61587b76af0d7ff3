import type { MessageRow } from '../../chat/chatModel';
import { reportToToxicityScorer } from '../../chatModeration';
import { perfTimed } from '../../perf';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { getUnreadCount, markRead } from '../chat/chatService';
import { dataOf } from '../result';
import { fail, marketError } from './errors';
import type { Id } from './types';

type Of = { offerId?: Id };
type Draft = Of & { messageId?: string; messageText?: Id; messageType?: Id; attachmentUrl?: Id };

/** Returns the stored row. */
export async function sendOfferMessage({ offerId, messageId, messageText, messageType, attachmentUrl }: Draft = {}) {
  const text = messageText?.trim() ?? '';
  if (!offerId) fail('Offer ID is required');
  if (!text && !attachmentUrl) fail('Message cannot be empty');
  const sent = perfTimed('chat_send', 'market', () =>
    rpc('marketplace_send_message', {
      p_offer_id: offerId,
      p_message_text: text,
      p_message_type: messageType || 'text',
      p_attachment_url: attachmentUrl || null,
      p_message_id: messageId ?? null,
    }),
  );
  const row = await dataOf(sent, marketError('Failed to send message'));
  void reportToToxicityScorer({
    module: 'marketplace',
    threadId: offerId,
    messageId: row.id,
    senderId: row.sender_id,
    text,
  });
  return row;
}
export const sendMessage = sendOfferMessage;

type Page = Of & { limit?: number; offset?: number; since?: Id };

/** Newest first, hidden ones too. A read that fails throws, so that no chat passes for empty. */
export async function loadOfferMessages({ offerId, limit = 50, offset = 0, since }: Page = {}): Promise<MessageRow[]> {
  if (!offerId) return [];
  const rows = supabase.from('marketplace_messages').select<'*', MessageRow>('*').eq('offer_id', offerId);
  return dataOf(
    (since ? rows.gt('created_at', since) : rows)
      .order('created_at', { ascending: false })
      .range(offset, offset + limit - 1),
    marketError(),
  );
}
export const loadMessages = loadOfferMessages;

export const markOfferMessagesRead = ({ offerId }: Of = {}) =>
  markRead({ module: 'marketplace', threadId: offerId ?? '' }).catch(() => {});
export const markMessagesRead = markOfferMessagesRead;

export const getUnreadMessageCount = ({ offerId }: Of = {}) =>
  getUnreadCount({ module: 'marketplace', threadId: offerId ?? '' }).catch(() => 0);
