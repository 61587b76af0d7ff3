import { deleteR2Urls, parseR2Url } from '../../r2Storage';
import { supabase } from '../../supabase';
import { rowsOf } from '../rentals/replies';
import { safeArr, safeNum, safeStr, textOrNull } from '../rowValues';
import { adminCall } from './adminCall';
import { type Penalty, type PenaltyResult, penaltyParams } from './penalty';

export function normalizeAdminRentalRow(row: Record<string, unknown>) {
  const photos = safeArr<string>(row.photos);
  return {
    id: safeStr(row.id),
    title: safeStr(row.title),
    description: safeStr(row.description_text),
    category: safeStr(row.category),
    subcategory: safeStr(row.subcategory),
    cityId: textOrNull(row.city_id),
    neighborhoodId: textOrNull(row.neighborhood_id),
    pickupLocation: textOrNull(row.pickup_location),
    status: safeStr(row.status, 'available'),
    isActive: row.is_active !== false,
    isFlagged: !!row.is_flagged,
    adminNote: safeStr(row.admin_note),
    photos,
    thumbnailUrl: photos[0] ?? null,
    pricingUnit: safeStr(row.pricing_unit, 'day'),
    pricePerDayPaise: safeNum(row.price_per_day_paise),
    pricePerPeriodPaise: safeNum(row.price_per_period_paise),
    securityDepositPaise: safeNum(row.security_deposit_paise),
    activeUntil: textOrNull(row.active_until),
    createdAt: textOrNull(row.created_at),
    avgRating: safeNum(row.avg_rating),
    reviewCount: safeNum(row.review_count),
    owner: {
      id: safeStr(row.owner_id),
      full_name: safeStr(row.owner_name, 'User'),
      avatar_url: textOrNull(row.owner_avatar),
      reputation: safeNum(row.owner_reputation),
      trust_rank: safeNum(row.owner_trust),
      verification_level: safeNum(row.owner_vl),
      home_city_id: textOrNull(row.owner_home_city),
      banned: !!row.owner_banned,
      walletNc: safeNum(row.owner_wallet_nc),
    },
    totalCount: safeNum(row.total_count),
    availabilityState: safeStr(row.availability_state, 'available'),
    unavailableReason: textOrNull(row.unavailable_reason),
    expectedFreeOn: textOrNull(row.expected_free_on),
    listingScope: safeStr(row.listing_scope, 'single'),
    unitTypeCount: safeNum(row.unit_type_count),
    unitsTotal: safeNum(row.units_total ?? 1, 1),
    unitsAvailable: safeNum(row.units_available),
    isAvailableNow: row.is_available_now !== false,
    peopleWaiting: safeNum(row.people_waiting),
  };
}
export type AdminRentalRow = ReturnType<typeof normalizeAdminRentalRow>;

type Filter = 'cityId' | 'q' | 'owner' | 'listingId' | 'category' | 'status' | 'dateFrom' | 'dateTo' | 'sort';

export async function adminSearchRentals(
  search: Partial<Record<Filter, string | null> & Record<'limit' | 'offset', number>>,
) {
  const reply = await adminCall('admin_rentals_search', {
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
  });
  const rows = safeArr<Record<string, unknown>>(reply).map(normalizeAdminRentalRow);
  return { rows, total: rows[0]?.totalCount ?? 0 };
}

export const adminRentalModerate = (step: { itemId: string; action: string; reason?: string; note?: string }) =>
  adminCall<{ availability_state: string; is_available_now: boolean }>('admin_rentals_moderate', {
    p_item_id: step.itemId,
    p_action: step.action,
    p_reason: step.reason || null,
    p_note: step.note || null,
  });

export const adminRentalPenalize = ({ itemId, ...penalty }: Penalty & { itemId: string }) =>
  adminCall<PenaltyResult>('admin_rentals_penalize', { p_item_id: itemId, ...penaltyParams(penalty) });

export type StoredRental = Record<'id' | 'title' | 'category' | 'city_id' | 'created_at' | 'pricing_unit', string> & {
  subcategory: string | null;
  owner_id: string | null;
  is_active: boolean;
  photos: string[];
  price_per_day_paise: number;
};

export const listNewestRentals = () =>
  rowsOf<StoredRental>(
    supabase
      .from('rental_items')
      .select(
        'id,title,category,subcategory,city_id,owner_id,is_active,photos,created_at,price_per_day_paise,pricing_unit',
      )
      .order('created_at', { ascending: false })
      .limit(200),
    'Failed to load listings',
  );

export const deleteRental = (id: string) =>
  adminCall<{ wiped: Record<string, number> }>('rentals_admin_delete_item', { p_item_id: id });

const BUCKET = 'rental-photos';

/** Only from the owner's folder, as a listing may name anybody's file. Answers how many went and how many stayed. */
export async function removeRentalPhotos({ photos, owner_id }: StoredRental) {
  const isOwn = (path = '') => path.startsWith(`${owner_id}/`) && !path.includes('..');
  const pathOf = (url: string) => url.split(/[?#]/)[0]?.split(`/${BUCKET}/`)[1] ?? '';
  const inWorker = photos.filter((url) => parseR2Url(url)?.bucket === BUCKET && isOwn(parseR2Url(url)?.path));
  const inStorage = photos
    .filter((url) => !parseR2Url(url))
    .map(pathOf)
    .filter(isOwn);
  const { deleted } = await deleteR2Urls(inWorker);
  const stored = inStorage.length ? await supabase.storage.from(BUCKET).remove(inStorage) : null;
  const removed = deleted + (stored?.data?.length ?? 0);
  return { removed, left: inWorker.length + inStorage.length - removed, why: stored?.error?.message };
}
