import { rightNow } from '../../clock';
import { openChannel } from '../../liveChannel';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, requireAuth } from '../result';
import { marketError } from './errors';
import type { Id, OfferListRow, Page } from './types';

const LISTING =
  'id, title, images, price_inr, type, status, category_id, category_label, subcategory_label, city_id, is_negotiable, payment_mode';
const PARTY = 'id, full_name, avatar_url, verification_level, reputation, home_city_id';
const COLUMNS = `*, _listing_id:listing_id, marketplace_listings(${LISTING}), buyer_profile:profiles!buyer_id(${PARTY}), seller_profile:profiles!seller_id(${PARTY}), marketplace_disputes(*), marketplace_product_ratings(id)`;

const NEWEST_FIRST = { ascending: false };

const offers = () =>
  supabase
    .from('marketplace_offers')
    .select<string, OfferListRow>(COLUMNS)
    .order('created_at', { ...NEWEST_FIRST, referencedTable: 'marketplace_disputes' });
const asParty = (me: string) => offers().or(`buyer_id.eq.${me},seller_id.eq.${me}`);
const newest = (query: ReturnType<typeof offers>, by: string, { limit = 50, offset = 0 }: Page, fallback: string) =>
  dataOf(
    query
      .order(by, NEWEST_FIRST)
      .order('id')
      .range(offset, offset + limit - 1),
    marketError(fallback),
  );

/** Those that wait for an answer, then the agreed ones, then what has ended. Completed ones have a list of their own. */
type OffersPage = Page & { withCompleted?: boolean };

async function listOffers(
  side: 'buyer_id' | 'seller_id',
  { withCompleted = true, ...page }: OffersPage,
  fallback: string,
) {
  const mine = offers().eq(side, await requireAuth());
  const shown = withCompleted ? mine : mine.neq('status', 'completed');
  return newest(shown.order('is_open', NEWEST_FIRST).order('is_active'), 'created_at', page, fallback);
}

export const listMySentOffers = (page: OffersPage = {}) => listOffers('buyer_id', page, 'Failed to load sent offers');

export const listMyIncomingOffers = (page: OffersPage = {}) =>
  listOffers('seller_id', page, 'Failed to load incoming offers');

export async function listActiveDeals(page: Page = {}) {
  const active = asParty(await requireAuth()).in('status', ['accepted', 'meetup_set']);
  return newest(active, 'updated_at', page, 'Failed to load active deals');
}
export const listMyActiveDeals = listActiveDeals;

export async function listCompletedDeals(page: Page = {}) {
  const completed = asParty(await requireAuth()).eq('status', 'completed');
  return newest(completed, 'completed_at', page, 'Failed to load completed deals');
}

/** How much each of the person's lists holds, as only a page of each is read. */
export const countMyDeals = () => dataOf(rpc('marketplace_my_counts'), marketError());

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
