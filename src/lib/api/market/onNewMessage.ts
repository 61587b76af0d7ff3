import { openChannel } from '../../liveChannel';

/**
 * Calls back for each new message about a listing, in enquiries and offers alike, and whenever the connection is made, as
 * messages may have come without it. The database lets only the reader's own conversations through.
 */
export function onNewMessage(listingId: string, told: () => void) {
  const rows = { schema: 'public', table: 'marketplace_messages', filter: `listing_id=eq.${listingId}` };
  return openChannel(
    `mp-chat-${listingId}`,
    (channel) => channel.on('postgres_changes', { event: 'INSERT', ...rows }, told),
    (status) => status === 'SUBSCRIBED' && told(),
  );
}
