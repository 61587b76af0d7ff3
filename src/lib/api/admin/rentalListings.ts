/*
 * Lets an admin search, moderate, penalise and delete rental listings. A search goes through
 * `rpc`, and its rows are reshaped into nested objects with defaults for missing values. Deleting
 * takes two steps: `deleteRental` removes the listing, and `removeRentalPhotos` clears its files
 * from the two photo stores. The second step works from a row of `listNewestRentals`, which has to
 * be loaded before the listing goes.
 */
import '@/design/texts/rentals/refusals';
import { thumbnailOf } from '@/constants/buckets';
import type { Tables } from '../../database';
import { deleteR2Urls, parseR2Url } from '../../r2Storage';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type Penalty, penaltyParams } from './penalty';

type MaybeTexts<Key extends string> = Record<Key, string | null>;
type Figures<Key extends string> = Record<Key, number>;
type MaybeFigures<Key extends string> = Record<Key, number | null>;

/** What the search finds. The owner's fields are null where the account is gone. */
export type RentalSearchRow = Pick<
  Tables<'rental_items'>,
  | ('id' | 'title' | 'category' | 'subcategory' | 'city_id' | 'neighborhood_id' | 'status' | 'photos' | 'is_active')
  | ('pricing_unit' | `price_per_${'day' | 'period'}_paise` | 'security_deposit_paise' | 'active_until' | 'created_at')
  | 'owner_id'
> &
  Record<'availability_state' | 'listing_scope', string> &
  MaybeTexts<'description_text' | 'pickup_location' | 'admin_note' | 'unavailable_reason' | 'expected_free_on'> &
  MaybeTexts<`owner_${'name' | 'avatar' | 'home_city'}`> &
  MaybeFigures<`owner_${'reputation' | 'trust' | 'vl' | 'wallet_nc'}` | 'avg_rating'> &
  Figures<`units_${'total' | 'available'}` | 'unit_type_count' | 'review_count' | 'people_waiting' | 'total_count'> &
  Record<'is_flagged' | 'is_available_now', boolean> & { owner_banned: boolean | null };

/**
 * Turns the flat row into the shape that the screens use, with the `owner_` columns gathered under
 * `owner`. Null becomes an empty text, 0 or false where a plain value is easier to show, but stays
 * null where its absence means something, as for `pickupLocation` or `expectedFreeOn`. An empty
 * owner name becomes "User" as well, since that default uses `||`.
 */
export const normalizeAdminRentalRow = (row: RentalSearchRow) => ({
  id: row.id,
  title: row.title,
  description: row.description_text ?? '',
  category: row.category,
  subcategory: row.subcategory ?? '',
  cityId: row.city_id,
  neighborhoodId: row.neighborhood_id,
  pickupLocation: row.pickup_location,
  status: row.status,
  isActive: row.is_active,
  isFlagged: row.is_flagged,
  adminNote: row.admin_note ?? '',
  photos: row.photos,
  thumbnailUrl: row.photos[0] ?? null,
  pricingUnit: row.pricing_unit,
  pricePerDayPaise: row.price_per_day_paise,
  pricePerPeriodPaise: row.price_per_period_paise ?? 0,
  securityDepositPaise: row.security_deposit_paise,
  activeUntil: row.active_until,
  createdAt: row.created_at,
  avgRating: row.avg_rating ?? 0,
  reviewCount: row.review_count,
  owner: {
    id: row.owner_id ?? '',
    full_name: row.owner_name || 'User',
    avatar_url: row.owner_avatar,
    reputation: row.owner_reputation ?? 0,
    trust_rank: row.owner_trust ?? 0,
    verification_level: row.owner_vl ?? 0,
    home_city_id: row.owner_home_city,
    banned: row.owner_banned ?? false,
    walletNc: row.owner_wallet_nc ?? 0,
  },
  totalCount: row.total_count,
  availabilityState: row.availability_state,
  unavailableReason: row.unavailable_reason,
  expectedFreeOn: row.expected_free_on,
  listingScope: row.listing_scope,
  unitTypeCount: row.unit_type_count,
  unitsTotal: row.units_total,
  unitsAvailable: row.units_available,
  isAvailableNow: row.is_available_now,
  peopleWaiting: row.people_waiting,
});
/**
 * Derived from the function above, so a field added there appears here by itself.
 */
export type AdminRentalRow = ReturnType<typeof normalizeAdminRentalRow>;

type Filter = 'cityId' | 'q' | 'owner' | 'listingId' | 'category' | 'status' | 'dateFrom' | 'dateTo' | 'sort';

/**
 * Empty filters are sent as null, so form values can be passed straight in. A status left empty
 * means "available", not every status. `limit` and `offset` use `??`, so a 0 is sent as it is.
 */
export async function adminSearchRentals(
  search: Partial<Record<Filter, string | null> & Record<'limit' | 'offset', number>>,
) {
  const found = await dataOf(
    rpc('admin_rentals_search', {
      p_city_id: search.cityId || null,
      p_q: search.q || null,
      p_owner: search.owner || null,
      p_listing_id: search.listingId || null,
      p_category: search.category || null,
      p_status: search.status || 'available',
      p_date_from: search.dateFrom || null,
      p_date_to: search.dateTo || null,
      p_sort: search.sort || 'recent',
      p_limit: search.limit ?? 20,
      p_offset: search.offset ?? 0,
    }),
  );
  const rows = found.map(normalizeAdminRentalRow);
  // Each row carries the count of the whole search, so the first one is enough. A page without
  // rows gives 0, even when its offset merely lies past the last match.
  return { rows, total: rows[0]?.totalCount ?? 0 };
}

/**
 * `seenStage` goes along as the stage that the admin was looking at. It uses `??`, so an empty
 * string is sent as such, whereas an empty reason or note becomes null.
 */
export const adminRentalModerate = (
  step: Record<'itemId' | 'action', string> & Partial<Record<'reason' | 'note' | 'seenStage', string>>,
) =>
  dataOf(
    rpc('admin_rentals_moderate', {
      p_item_id: step.itemId,
      p_action: step.action,
      p_reason: step.reason || null,
      p_note: step.note || null,
      p_seen_stage: step.seenStage ?? null,
    }),
  );

/**
 * The item's id is taken out first, so that `penaltyParams` gets the penalty alone.
 */
export const adminRentalPenalize = ({ itemId, ...penalty }: Penalty & { itemId: string }) =>
  dataOf(rpc('admin_rentals_penalize', { p_item_id: itemId, ...penaltyParams(penalty) }));

/**
 * `StoredRental` is inferred from this list, and `removeRentalPhotos` reads `photos` and
 * `owner_id` from it, so those two have to stay.
 */
const STORED =
  'id, title, category, subcategory, city_id, owner_id, is_active, photos, created_at, price_per_day_paise, pricing_unit';
export type StoredRental = Awaited<ReturnType<typeof listNewestRentals>>[number];

/**
 * Goes to the table directly, without the search's status filter, and stops at the newest 200.
 */
export const listNewestRentals = () =>
  dataOf(
    supabase.from('rental_items').select(STORED).order('created_at', { ascending: false }).limit(200),
    'Failed to load listings',
  );

export const deleteRental = (id: string) => dataOf(rpc('rentals_admin_delete_item', { p_item_id: id }));

const BUCKET = 'rental-photos';

/** Only from the owner's folder, as a listing may name anybody's file. Returns how many went and how many stayed. */
export async function removeRentalPhotos({ photos, owner_id }: StoredRental) {
  // The slash after the id matters: without it, owner "ab" would also match the folder "abc/". A
  // path with ".." is refused, as it could lead out of the folder. A missing path counts as empty
  // and fails the check.
  const isOwn = (path = '') => path.startsWith(`${owner_id}/`) && !path.includes('..');
  // Drops the query and fragment, then takes what follows the bucket's name:
  // ".../rental-photos/u1/b.jpg?v=2" gives "u1/b.jpg". An address without the bucket gives an
  // empty path, which `isOwn` then filters out.
  const pathOf = (url: string) => url.split(/[?#]/)[0]?.split(`/${BUCKET}/`)[1] ?? '';
  // `parseR2Url` decides the store: the addresses that it can read belong here, the rest are tried
  // as paths in Supabase storage below. No photo is in both lists.
  const inWorker = photos.filter((url) => parseR2Url(url)?.bucket === BUCKET && isOwn(parseR2Url(url)?.path));
  const inStorage = photos
    .filter((url) => !parseR2Url(url))
    .map(pathOf)
    .filter(isOwn);
  const { deleted } = await deleteR2Urls(inWorker);
  // Thumbnails are removed in the same request as their photos. With no paths there is no request,
  // and `stored` stays null.
  const stored = inStorage.length
    ? await supabase.storage.from(BUCKET).remove([...inStorage, ...inStorage.map(thumbnailOf)])
    : null;
  // Storage reports the removed thumbnails too, so just the names that were asked for as photos
  // are counted: one photo with its thumbnail comes back as two names and adds 1.
  const removed = deleted + (stored?.data ?? []).filter(({ name }) => inStorage.includes(name)).length;
  // With one own photo in each store and both gone, `left` is 1 + 1 - 2 = 0. Photos outside the
  // owner's folder are in neither number. `why` holds the storage error, if there was one.
  return { removed, left: inWorker.length + inStorage.length - removed, why: stored?.error?.message };
}
