import { generateUuid } from '../../analytics';
import { supabase } from '../../supabase';

/**
 * Calls back for each new message about a listing, in enquiries and offers alike, and whenever the connection is made, as
 * messages may have come without it. The database lets only the reader's own conversations through.
 */
export function onNewMessage(listingId: string, told: () => void) {
  const filter = `listing_id=eq.${listingId}`;
  const channel = supabase
    .channel(`mp-chat-${generateUuid()}`)
    .on('postgres_changes', { event: 'INSERT', schema: 'public', table: 'marketplace_messages', filter }, told)
    .subscribe((status) => status === 'SUBSCRIBED' && told());
  return () => void supabase.removeChannel(channel);
}
