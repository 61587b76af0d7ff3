/**
 * Maps a notification row to a screen and its parameters. Without action data there is no action,
 * and a screen named in the data wins over the rules. These are then tried in order, each fitting
 * by exact category or by the start of the type, so type `hire_deal` with category `wallet` opens
 * `ChatInbox`. A row that fits none gives null.
 */
type Row = { type?: string | null; category?: string | null; action_data?: Record<string, unknown> | null };
type Action = { screen: string; params: Record<string, unknown> };

/** The module's list that a row belongs to. Taps go by `routing.ts`, which also knows links and single items. */
export function parseNotificationAction({ type, category, action_data: data }: Row): Action | null {
  if (!data) return null;
  if (data.screen) return { screen: String(data.screen), params: data };
  const is = (name: string, ...prefixes: string[]) =>
    category === name || prefixes.some((prefix) => type?.startsWith(prefix));
  if (is('rentals', 'rental_')) return { screen: 'RentalManagement', params: { requestId: data.request_id } };
  if (is('marketplace', 'marketplace_')) return { screen: 'MarketplaceManagement', params: { offerId: data.offer_id } };
  if (is('jobs', 'job_', 'hire_')) return { screen: 'ChatInbox', params: { filter: 'hire' } };
  if (is('wallet')) return { screen: 'Wallet', params: {} };
  if (is('events')) return { screen: 'Events', params: { eventId: data.eventId } };
  if (!is('discover', 'discover_')) return null;
  return data.place_id
    ? { screen: 'DiscoverDetail', params: { placeId: data.place_id } }
    : { screen: 'OwnerDashboard', params: {} };
}
