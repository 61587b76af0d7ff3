import type { MessageRow } from '../../chat/chatModel';
import { openChannel } from '../../liveChannel';
import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { fail, marketError } from './errors';
import type { Id } from './types';

/** A buyer names nobody and means their own thread; the seller names the buyer. */
type Thread = { listingId?: Id; buyerId?: Id };
type Page = Thread & { limit?: number; offset?: number; since?: string };

export type EnquiryMessage = Replies['marketplace_get_listing_thread']['messages'][number];
export type ListingEnquiryThread = Replies['marketplace_list_listing_threads']['threads'][number];

export const sendListingMessage = async (draft: Thread & { text?: Id; messageType?: Id; messageId?: string } = {}) =>
  dataOf(
    rpc('marketplace_send_listing_message', {
      p_listing_id: draft.listingId || fail('Listing ID is required'),
      p_message_text: draft.text?.trim() || fail('Message cannot be empty'),
      p_message_type: draft.messageType || 'text',
      p_buyer_id: draft.buyerId || null,
      p_message_id: draft.messageId ?? null,
    }),
    marketError("Couldn't send your message"),
  );

/** The newest messages, oldest first. Reading marks them read. */
export async function getListingThread({ listingId, buyerId, limit = 100, offset = 0 }: Page = {}) {
  if (!listingId) {
    const nobody = { id: null, offer_id: null, last_offer_id: null, is_seller: false, is_closed: null };
    return { ...nobody, messages: [], is_locked: true };
  }
  return dataOf(
    rpc('marketplace_get_listing_thread', {
      p_listing_id: listingId,
      p_buyer_id: buyerId || null,
      p_limit: limit,
      p_offset: offset,
    }),
    marketError("Couldn't load messages"),
  );
}

/** The latest talk first; with `enquiryId` only that one. */
export async function listListingThreads({
  limit = 50,
  offset = 0,
  enquiryId,
}: {
  limit?: number;
  offset?: number;
  enquiryId?: string;
} = {}): Promise<ListingEnquiryThread[]> {
  const listed = rpc('marketplace_list_listing_threads', {
    p_limit: limit,
    p_offset: offset,
    p_enquiry_id: enquiryId ?? null,
  });
  return (await dataOf(listed, marketError("Couldn't load your enquiries"))).threads;
}

/** The newest offer that an enquiry has led to, whose chat goes on with it. */
export async function findOfferOfEnquiry(enquiryId: string): Promise<string | null | undefined> {
  const aboutOffers = supabase.from('marketplace_messages').select('offer_id').eq('enquiry_id', enquiryId);
  const newest = aboutOffers.not('offer_id', 'is', null).order('created_at', { ascending: false }).limit(1);
  return (await dataOf(newest, marketError()))[0]?.offer_id;
}

const rowsOf = (listingId: string, buyerId: Id) => ({ listing_id: listingId, ...(buyerId && { buyer_id: buyerId }) });

/** Newest first. A read that fails throws, so that no chat passes for empty. */
export async function loadListingMessages({ listingId, buyerId, limit = 50, offset = 0, since }: Page = {}) {
  if (!listingId) return [];
  const rows = supabase
    .from('marketplace_messages')
    .select<'*', MessageRow>('*')
    .match({ ...rowsOf(listingId, buyerId), is_hidden: false })
    .is('deleted_at', null);
  return dataOf(
    (since ? rows.gt('created_at', since) : rows)
      .order('created_at', { ascending: false })
      .range(offset, offset + limit - 1),
    marketError(),
  );
}

export async function markListingMessagesRead({ listingId, buyerId }: Thread = {}): Promise<void> {
  // The row policies keep it to what others have sent.
  if (listingId)
    await supabase
      .from('marketplace_messages')
      .update({ is_read: true })
      .match({ ...rowsOf(listingId, buyerId), is_read: false });
}

/** Of all the listing's enquiries and offers that the reader is part of. */
export async function getUnreadListingMessageCount({ listingId }: Thread = {}): Promise<number> {
  const me = await getCachedUserId().catch(() => null);
  if (!listingId || !me) return 0;
  const { count } = await supabase
    .from('marketplace_messages')
    .select('id', { count: 'exact', head: true })
    .match({ listing_id: listingId, is_read: false })
    .neq('sender_id', me);
  return count ?? 0;
}

/** Hands on each new message of the listing that the reader may read. Returns the function that stops it. */
export function subscribeToListingChat({ listingId, onMessage }: Thread & { onMessage?(row: MessageRow): void } = {}) {
  if (!listingId || !onMessage) return () => {};
  const rows = { schema: 'public', table: 'marketplace_messages', filter: `listing_id=eq.${listingId}` };
  return openChannel(`listing-chat-${listingId}`, (channel) =>
    channel.on<MessageRow>('postgres_changes', { event: 'INSERT', ...rows }, (change) => onMessage(change.new)),
  );
}
