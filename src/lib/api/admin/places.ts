/*
 * Serves the console's work on places: searching, judging flagged ones, penalties, settings and
 * categories. Place rows pass through the shared normalizers before they are returned, so callers
 * get the app's form of a place and not the database's. Moderating a place and saving a setting
 * answer with a reply to check, while the rest go through dataOf. Empty filters are sent as null
 * or as a default.
 */
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { attachNeighborhoodNames, normalizeAdminPlaceRow, normalizePlaces } from '../discover/placeRecords';
import { dataOf, refusal, resultOf } from '../result';
import { type Penalty, penaltyParams } from './penalty';

// What only the console does with places. A read that fails throws: it must not look like an empty city.

type Id = string | null | undefined;

/**
 * Without a city nothing is asked and null comes back, which a caller can tell from a failed read.
 */
export const adminGetDiscoverStats = async ({ cityId }: { cityId: Id }) =>
  cityId ? dataOf(rpc('admin_get_discover_stats', { p_city_id: cityId })) : null;

export const getCityVpThreshold = (cityId: string) =>
  dataOf(rpc('get_city_vp_threshold', { p_city_id: cityId, p_action_type: 'discover' }));

export type PlaceAction = 'approve' | 'reject' | 'remove' | 'relist' | 'flag' | 'unflag' | 'dismiss_reports';

export async function adminModeratePlace({
  placeId,
  action = 'approve',
  reason,
  seenStage,
}: {
  placeId: Id;
  action?: PlaceAction;
  reason?: Id;
  /** How far its case had come in the list that this is decided from. */
  seenStage?: Id;
}) {
  if (!placeId || !action) return refusal('Missing place or action');
  // An empty reason becomes null, but an empty seenStage is sent as it is; only null or a left-out
  // one becomes null.
  return resultOf(
    rpc('admin_moderate_discover', {
      p_place_id: placeId,
      p_action: action,
      p_reason: reason || null,
      p_seen_stage: seenStage ?? null,
    }),
  );
}

/**
 * Makes every named filter optional and lets it be null as well, so form values can be passed on
 * unchanged.
 */
type Search = {
  [Filter in 'cityId' | 'q' | 'poster' | 'listingId' | 'categoryId' | 'status' | 'dateFrom' | 'dateTo' | 'sort']?: Id;
} & { limit?: number; offset?: number };

export async function adminSearchPlaces(search: Search) {
  // An empty status or sort falls back to 'live' and 'recent'. The limit falls back only when it
  // is null or left out, so a 0 is sent as 0.
  const found = await dataOf(
    rpc('admin_discover_search', {
      p_city_id: search.cityId || null,
      p_q: search.q || null,
      p_poster: search.poster || null,
      p_listing_id: search.listingId || null,
      p_category_id: search.categoryId || null,
      p_status: search.status || 'live',
      p_date_from: search.dateFrom || null,
      p_date_to: search.dateTo || null,
      p_sort: search.sort || 'recent',
      p_limit: search.limit ?? 20,
      p_offset: search.offset ?? 0,
    }),
  );
  // A row that the normalizer turns into null or undefined is dropped, and the others keep their
  // order.
  const rows = found.flatMap((row) => normalizeAdminPlaceRow(row) ?? []);
  // The total travels on the rows themselves. A page without rows therefore reports 0, even if
  // earlier pages had some.
  return { rows, total: rows[0]?.totalCount ?? 0 };
}

/**
 * The place goes in by itself and the rest through penaltyParams, where an amount of -5 becomes 0.
 * To repeat a penalty without counting it twice, send the same key.
 */
export const adminPlacePenalize = ({ placeId, ...penalty }: Penalty & { placeId: string }) =>
  dataOf(rpc('admin_discover_penalize', { p_place_id: placeId, ...penaltyParams(penalty) }));

type Part = { cityId?: Id; limit?: number; offset?: number };

export async function adminListFlaggedPlaces({ cityId, limit = 20, offset = 0 }: Part = {}) {
  const places = normalizePlaces(
    await dataOf(
      rpc('admin_discover_list_flagged_places', {
        p_city_id: cityId || null,
        p_limit: limit,
        p_offset: offset,
      }),
    ),
  );
  // Names are looked up within one city, so a list across all cities comes back without this step.
  return cityId ? attachNeighborhoodNames(places, cityId) : places;
}

/** One of the two fees is also written into every category. */
export async function adminSetDiscoverConfig({ key, value }: { key: string; value: string | number | null }) {
  if (!key) return refusal('Missing config key');
  // Settings are sent as text: 20 becomes '20', 0 becomes '0', and null becomes an empty string.
  const saved = await resultOf(rpc('admin_set_discover_config', { p_key: key, p_value: String(value ?? '') }));
  // Success is cut down to ok alone, while a failure is passed on whole with its reason.
  return saved.ok ? { ok: true as const } : saved;
}

/** Null where nothing is stored. */
export async function getDiscoverConfig({ key }: { key: string }) {
  const setting = await dataOf(supabase.from('app_config').select('value').eq('key', key).maybeSingle());
  return setting?.value ?? null;
}

/** Also those that are switched off. */
export const adminListDiscoverCategories = () =>
  dataOf(supabase.from('discover_categories').select().order('sort_order').order('id'));

/**
 * Stands for six names, from minPhotosGeneral to maxVideosOwner.
 */
type Limit = `${'minPhotos' | 'maxPhotos' | 'maxVideos'}${'General' | 'Owner'}`;
/**
 * Only the id is required. An empty label, icon or description is sent as null, just like one left
 * out, so it does not clear the stored text. Numbers and switches are passed on untouched, so 0
 * and false count as given.
 */
export type PlaceCategoryChange = { id: string } & Partial<
  Record<'label' | 'icon' | 'description', string> &
    Record<'isHighlight' | 'isActive', boolean> &
    Record<'postingFeeNc' | 'unlockFeeNc' | 'sortOrder' | Limit, number>
>;
type Crud = { action: 'create' | 'update' | 'toggle_active'; categoryData: PlaceCategoryChange };

/** What is not given stays as it is. */
export const adminCrudDiscoverCategory = ({ action, categoryData: change }: Crud) =>
  dataOf(
    rpc('admin_crud_discover_category', {
      p_action: action,
      p_id: change.id,
      p_label: change.label || null,
      p_icon: change.icon || null,
      p_description: change.description || null,
      p_posting_fee_nc: change.postingFeeNc,
      p_unlock_fee_nc: change.unlockFeeNc,
      p_is_highlight: change.isHighlight,
      p_is_active: change.isActive,
      p_sort_order: change.sortOrder,
      p_min_photos_general: change.minPhotosGeneral,
      p_min_photos_owner: change.minPhotosOwner,
      p_max_photos_general: change.maxPhotosGeneral,
      p_max_photos_owner: change.maxPhotosOwner,
      p_max_videos_general: change.maxVideosGeneral,
      p_max_videos_owner: change.maxVideosOwner,
    }),
  );
