import { setItemSaved } from '../../items/savedItems';
import { getCityIdFallback, parseIntSafe } from '../../market/listingModel';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, requireAuth } from '../result';
import { fail, marketError, textOrNull } from './errors';
import type { Id, Listing, ListingContact, Page, SavedListing, SellerSummary } from './types';

type Scope = Partial<Record<'cityId' | 'categoryId' | 'subcategoryId' | 'neighborhoodId' | 'type', string | null>> & {
  limit?: number;
  offset?: number;
};
export type ListingSearch = Scope & {
  q?: string | null;
  condition?: string | null;
  priceMin?: number | string | null;
  priceMax?: number | string | null;
  negotiableOnly?: boolean;
  savedOnly?: boolean;
  sort?: string | null;
};

const knownType = (type: Id) => (type === 'product' || type === 'service' ? type : null);

export async function searchMarketplaceListings(search: ListingSearch = {}) {
  const limit = Math.min(60, Math.max(1, Number(search.limit) || 20));
  const offset = Math.max(0, Number(search.offset) || 0);
  const page = await dataOf(
    rpc('marketplace_search_listings', {
      p_city_id: search.cityId || getCityIdFallback(),
      p_q: textOrNull(search.q),
      p_category_id: search.categoryId || null,
      p_subcategory_id: search.subcategoryId || null,
      p_neighborhood_id: search.neighborhoodId || null,
      p_type: knownType(search.type),
      p_condition: search.condition || null,
      p_price_min: parseIntSafe(search.priceMin),
      p_price_max: parseIntSafe(search.priceMax),
      p_negotiable_only: Boolean(search.negotiableOnly),
      p_saved_only: Boolean(search.savedOnly),
      p_sort: search.sort || 'recent',
      p_limit: limit,
      p_offset: offset,
    }),
    marketError("Couldn't load listings"),
  );
  return { items: page.items, total: page.total, hasMore: page.has_more, limit, offset };
}

/** A city's live listings, the newest first. */
export function listMarketplaceListings({ cityId, limit = 100, offset = 0, ...scope }: Scope = {}) {
  const narrowed = Object.entries({
    neighborhood_id: scope.neighborhoodId,
    category_id: scope.categoryId,
    subcategory_id: scope.subcategoryId,
    type: knownType(scope.type),
  }).filter(([, value]) => value);
  return dataOf(
    supabase
      .from('marketplace_listings')
      .select<'*', Listing>('*')
      .match({ city_id: cityId || getCityIdFallback(), is_active: true, ...Object.fromEntries(narrowed) })
      .order('created_at', { ascending: false })
      .order('id')
      .range(offset, offset + limit - 1),
    marketError('Failed to load listings'),
  );
}

export const getMarketplaceListingById = async ({ id }: { id?: Id } = {}) =>
  dataOf(
    supabase
      .from('marketplace_listings')
      .select<'*', Listing>('*')
      .eq('id', id || fail('Listing ID is required'))
      .maybeSingle(),
    marketError('Failed to load listing'),
  );

export const getListingDetail = async ({ listingId }: { listingId?: Id } = {}) =>
  dataOf(
    rpc('marketplace_get_listing_detail', { p_listing_id: listingId || fail('Listing ID is required') }),
    marketError("Couldn't load this listing"),
  );

export async function getListingWithSeller({ id }: { id?: Id } = {}): Promise<{
  listing: Listing | null;
  seller: SellerSummary | null;
}> {
  const detail = await getListingDetail({ listingId: id || fail('Listing ID required') });
  return { listing: detail?.listing ?? null, seller: detail?.seller ?? null };
}

export async function getListingContact({ listingId }: { listingId?: Id } = {}): Promise<ListingContact> {
  if (!listingId) return { locked: true, phone: null, whatsapp: null };
  return dataOf(
    rpc('marketplace_get_listing_contact', { p_listing_id: listingId }),
    marketError("Couldn't load contact details"),
  );
}

export const listMyListings = async ({ limit = 50, offset = 0 }: Page = {}) =>
  dataOf(
    supabase
      .from('marketplace_listings')
      .select<'*', Listing>('*')
      .eq('seller_id', await requireAuth())
      .order('created_at', { ascending: false })
      .order('id')
      .range(offset, offset + limit - 1),
    marketError('Failed to load your listings'),
  );

type Save = { listing_id: string; created_at: string; marketplace_listings: Listing | null };

export async function listSavedListings({ limit = 50, offset = 0 }: Page = {}): Promise<SavedListing[]> {
  const saves = await dataOf(
    supabase
      .from('marketplace_saved')
      .select<string, Save>('listing_id, created_at, marketplace_listings(*)')
      .eq('user_id', await requireAuth())
      .order('created_at', { ascending: false })
      .order('listing_id')
      .range(offset, offset + limit - 1),
    marketError('Failed to load saved listings'),
  );
  return saves.map((save) => ({
    ...save.marketplace_listings,
    listing_id: save.listing_id,
    saved_at: save.created_at,
  }));
}

/** Without `saved` it does the opposite of what holds. */
export async function toggleSaveListing({ listingId, saved }: { listingId?: Id; saved?: boolean } = {}) {
  const result = await setItemSaved('market', listingId || fail('Listing ID is required'), saved);
  return result.ok ? { saved: Boolean(result.saved) } : fail(result.error || 'Failed to toggle save');
}
export const toggleSave = toggleSaveListing;

export async function isListingSaved({ listingId }: { listingId?: Id } = {}): Promise<boolean> {
  if (!listingId) return false;
  const { data } = await supabase.from('marketplace_saved').select('id').eq('listing_id', listingId).maybeSingle();
  return Boolean(data);
}
