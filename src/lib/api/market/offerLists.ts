import { rightNow } from '../../clock';
import { openChannel } from '../../liveChannel';
import { supabase } from '../../supabase';
import { dataOf, requireAuth } from '../result';
import { marketError } from './errors';
import type { Id, OfferListRow } from './types';

const LISTING =
  'id, title, images, price_inr, type, status, category_id, category_label, subcategory_label, city_id, is_negotiable, payment_mode';
const PARTY = 'id, full_name, avatar_url, verification_level, reputation, home_city_id';
const COLUMNS = `*, _listing_id:listing_id, marketplace_listings(${LISTING}), buyer_profile:profiles!buyer_id(${PARTY}), seller_profile:profiles!seller_id(${PARTY})`;

const offers = () => supabase.from('marketplace_offers').select<string, OfferListRow>(COLUMNS);
const asParty = (me: string) => offers().or(`buyer_id.eq.${me},seller_id.eq.${me}`);
const newest = (query: ReturnType<typeof offers>, by: string, limit: number, fallback: string) =>
  dataOf(query.order(by, { ascending: false }).limit(limit), marketError(fallback));

export const listMySentOffers = async ({ limit = 50 } = {}) =>
  newest(offers().eq('buyer_id', await requireAuth()), 'created_at', limit, 'Failed to load sent offers');

export const listMyIncomingOffers = async ({ limit = 50 } = {}) =>
  newest(offers().eq('seller_id', await requireAuth()), 'created_at', limit, 'Failed to load incoming offers');

export async function listActiveDeals({ limit = 50 } = {}) {
  const active = asParty(await requireAuth()).in('status', ['accepted', 'meetup_set']);
  return newest(active, 'updated_at', limit, 'Failed to load active deals');
}
export const listMyActiveDeals = listActiveDeals;

export async function listCompletedDeals({ limit = 50 } = {}) {
  const completed = asParty(await requireAuth()).eq('status', 'completed');
  return newest(completed, 'completed_at', limit, 'Failed to load completed deals');
}

/** Null for whoever is not one of its parties. */
export async function getOffer(offerId: string) {
  const mine = asParty(await requireAuth());
  return dataOf(mine.eq('id', offerId).maybeSingle(), marketError());
}

export async function getMyOfferForListing({ listingId }: { listingId?: Id } = {}) {
  const me = await requireAuth().catch(() => null);
  if (!listingId || !me) return null;
  const { data } = await supabase
    .from('marketplace_offers')
    .select('id, status, offered_price_inr, created_at')
    .match({ listing_id: listingId, buyer_id: me })
    .in('status', ['pending', 'accepted', 'meetup_set'])
    .maybeSingle();
  return data;
}

/** On a slow line a phone knows the backend's time only roughly. */
const MARGIN_MS = 30_000;

async function haveChanged(since: Date): Promise<boolean> {
  const { data, error } = await supabase
    .from('marketplace_offers')
    .select('id')
    .gte('updated_at', since.toISOString())
    .limit(1);
  return error !== null || data.length > 0;
}

/**
 * Calls back when one of the reader's offers changes, or only the one that is named. Realtime repeats nothing that was
 * missed offline, so it also calls back whenever the channel has joined again, and the first time if something has changed
 * since the caller began to read. Returns the function that stops it.
 */
export function watchOffers(name: string, onChange: () => void, offerId?: string): () => void {
  const began = new Date(rightNow() - MARGIN_MS);
  let hasJoined = false;
  async function onJoin() {
    const isFirst = !hasJoined;
    hasJoined = true;
    if (!isFirst || (await haveChanged(began))) onChange();
  }
  const rows = { schema: 'public', table: 'marketplace_offers', ...(offerId && { filter: `id=eq.${offerId}` }) };
  return openChannel(
    name,
    (channel) => channel.on('postgres_changes', { event: '*', ...rows }, () => onChange()),
    (status) => status === 'SUBSCRIBED' && void onJoin(),
  );
}
