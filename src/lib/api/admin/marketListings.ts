import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { idsBeginningWith } from '../../values/idsBeginningWith';
import { fail, marketError, textOrNull } from '../market/errors';
import type { Listing } from '../market/types';
import { dataOf } from '../result';
import { safeNum } from '../rowValues';
import { type Penalty, penaltyParams } from './penalty';

type Given<Key extends string> = Partial<Record<Key, string | null>>;
type Paging = { limit?: number; offset?: number };
type OfListing = { listingId: string };
const required = (listingId: string) => listingId || fail('Listing ID is required');

type Unmasked = Record<'price_inr' | 'report_count', number> & { moderation_status: string };
type ForReader =
  | ('category' | 'is_mine' | 'is_unlocked' | 'sees_contact')
  | `has_${'map_pin' | 'meeting_place' | 'phone'}`
  | `price_band${'' | '_low' | '_high'}`;
export type MarketSearchRow = Omit<Listing, ForReader> &
  Unmasked &
  Record<'seller_name' | 'seller_avatar' | 'seller_home_city', string | null> &
  Record<'seller_reputation' | 'seller_trust' | 'seller_vl' | 'seller_wallet_nc' | 'total_count', number | null> & {
    seller_banned: boolean | null;
    is_pulled: boolean;
  };

const normalizeAdminMarketplaceRow = (row: MarketSearchRow) => ({
  id: row.id,
  title: row.title,
  description: row.description ?? '',
  categoryId: row.category_id,
  categoryLabel: row.category_label || row.category_id,
  subcategoryLabel: row.subcategory_label ?? '',
  cityId: row.city_id,
  neighborhoodId: row.neighborhood_id,
  locality: row.locality,
  pickupLocation: row.pickup_location,
  status: row.status,
  moderationStatus: row.moderation_status,
  isActive: row.is_active,
  isFlagged: row.moderation_status === 'flagged',
  isPulled: row.is_pulled,
  adminNotes: row.admin_notes ?? '',
  images: row.images,
  thumbnailUrl: row.images[0] ?? null,
  priceInr: row.price_inr,
  isNegotiable: row.is_negotiable,
  condition: row.condition,
  quantityTotal: row.quantity_total,
  quantitySold: row.quantity_sold,
  reportCount: row.report_count,
  offerCount: row.offer_count,
  viewCount: row.view_count,
  ratingAvg: row.rating_avg,
  ratingCount: row.rating_count,
  createdAt: row.created_at,
  seller: {
    id: row.seller_id,
    full_name: row.seller_name || 'User',
    avatar_url: row.seller_avatar,
    reputation: safeNum(row.seller_reputation),
    trust_rank: safeNum(row.seller_trust),
    verification_level: safeNum(row.seller_vl),
    home_city_id: row.seller_home_city,
    banned: Boolean(row.seller_banned),
    walletNc: safeNum(row.seller_wallet_nc),
  },
  totalCount: safeNum(row.total_count),
});
export type AdminMarketplaceRow = ReturnType<typeof normalizeAdminMarketplaceRow>;

type Search = Given<'cityId' | 'q' | 'seller' | 'listingId' | 'category' | 'status' | 'dateFrom' | 'dateTo' | 'sort'>;

export async function adminSearchMarketplace(search: Search & Paging = {}) {
  const found = await dataOf(
    rpc('admin_marketplace_search', {
      p_city_id: search.cityId || null,
      p_q: search.q || null,
      p_seller: search.seller || null,
      p_listing_id: search.listingId || null,
      p_category: search.category || null,
      p_status: search.status || 'active',
      p_date_from: search.dateFrom || null,
      p_date_to: search.dateTo || null,
      p_sort: search.sort || 'recent',
      p_limit: search.limit ?? 20,
      p_offset: search.offset ?? 0,
    }),
  );
  const rows = found.map(normalizeAdminMarketplaceRow);
  return { rows, total: rows[0]?.totalCount ?? 0 };
}

export type ListingFilters = Given<'status' | 'cityId' | 'categoryId' | 'sellerId' | 'q'>;

/** Newest first. `sellerId` may be the beginning of an id. */
export async function adminListAllListings(filters: ListingFilters & Paging = {}) {
  const { status, cityId, categoryId, offset = 0 } = filters;
  const limit = Math.min(Math.max(filters.limit || 100, 1), 500);
  const [seller, words] = [textOrNull(filters.sellerId), textOrNull(filters.q)];
  let query = supabase.from('marketplace_listings').select<'*', Listing>('*');
  if (status && status !== 'all') query = query.eq('status', status === 'sold' ? 'sold_out' : status);
  if (cityId) query = query.eq('city_id', cityId);
  if (categoryId) query = query.eq('category_id', categoryId);
  if (words) query = query.ilike('title', `%${words.replace(/[\\%_]/g, '\\$&')}%`);
  if (seller) {
    const ids = idsBeginningWith(seller);
    if (!ids) return [];
    query = query.gte('seller_id', ids.lowest).lte('seller_id', ids.highest);
  }
  const newest = query.order('created_at', { ascending: false }).order('id');
  return dataOf(newest.range(offset, offset + limit - 1), marketError('Failed to load listings'));
}

/** Those that are reported, flagged or new. Who waits longest comes first. */
export const adminListFlaggedListings = ({
  id,
  cityId,
  limit = 100,
  offset = 0,
}: Given<'id' | 'cityId'> & Paging = {}) =>
  dataOf(
    rpc('admin_marketplace_flagged', { p_city_id: cityId ?? null, p_id: id ?? null, p_limit: limit, p_offset: offset }),
    marketError('Failed to load listings'),
  );

export async function adminGetListingContact({ listingId }: Given<'listingId'>) {
  if (!listingId) return { phone: null, whatsapp: null };
  const contact = await dataOf(
    supabase.from('marketplace_listing_contacts').select('*').eq('listing_id', listingId).maybeSingle(),
    marketError("Couldn't load the seller's contact"),
  );
  return { phone: contact?.contact_phone ?? null, whatsapp: contact?.contact_whatsapp ?? null };
}

type Moderation = OfListing &
  Given<'reason' | 'note' | 'seenStage'> & { action: 'flag' | 'unflag' | 'approve' | 'add_note' | 'relist' };

export const adminMarketplaceModerate = ({ listingId, action, reason, note, seenStage }: Moderation) =>
  dataOf(
    rpc('admin_marketplace_moderate', {
      p_listing_id: listingId,
      p_action: action,
      p_reason: reason || null,
      p_note: note || null,
      p_seen_stage: seenStage ?? null,
    }),
  );

export const adminMarketplacePenalize = ({ listingId, ...penalty }: OfListing & Penalty) =>
  dataOf(rpc('admin_marketplace_penalize', { p_listing_id: listingId, ...penaltyParams(penalty) }));

export const adminRemoveListing = async ({ listingId, reason, seenStage }: OfListing & Given<'reason' | 'seenStage'>) =>
  dataOf(
    rpc('marketplace_admin_remove_listing', {
      p_listing_id: required(listingId),
      p_reason: textOrNull(reason),
      p_seen_stage: seenStage ?? null,
    }),
  );

export type ListingBusinessSummary = { has_business: boolean; warnings: string[]; counts: Record<string, number> };

export const adminMarketplaceListingBusinessSummary = async ({ listingId }: OfListing) =>
  dataOf(rpc('admin_marketplace_listing_business_summary', { p_listing_id: required(listingId) }));

export type ListingDeleteResult = { cascade_counts: Record<string, number>; notified_count: number };

export const adminHardDeleteMarketplaceListing = async ({
  listingId,
  reason,
  seenStage,
}: OfListing & Given<'seenStage'> & { reason: string }) =>
  dataOf(
    rpc('admin_delete_marketplace_listing', {
      p_listing_id: required(listingId),
      p_reason: reason.trim().length < 3 ? fail('Reason (3+ characters) is required') : reason.trim(),
      p_seen_stage: seenStage ?? null,
    }),
  );
