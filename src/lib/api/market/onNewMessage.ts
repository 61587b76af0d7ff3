import { generateUuid } from '../../analytics';
import { supabase } from '../../supabase';

/**
 * Calls back for each new message of an offer, or of a listing's enquiries, and whenever the connection is made, as
 * messages may have come without it. The database lets only the reader's own conversations through.
 */
export function onNewMessage({ listingId, offerId }: { listingId: string; offerId?: string | null }, told: () => void) {
  const filter = offerId ? `offer_id=eq.${offerId}` : `listing_id=eq.${listingId}`;
  const channel = supabase
    .channel(`mp-chat-${generateUuid()}`)
    .on('postgres_changes', { event: 'INSERT', schema: 'public', table: 'marketplace_messages', filter }, told)
    .subscribe((status) => status === 'SUBSCRIBED' && told());
  return () => void supabase.removeChannel(channel);
}
