import type { Tables } from '../database';
import { primeSaved, recordItemShare, setItemSaved, tapsArrived } from '../items/savedItems';
import { rpc } from '../rpc';
import { supabase } from '../supabase';
import {
  attachNeighborhoodNames,
  type DiscoverPlace,
  DOCTOR_CATEGORY_IDS,
  friendlyErr,
  HIGHLIGHT_CATEGORY_IDS,
  normalizeDoctors,
  normalizePlace,
  normalizePlaces,
  type PlaceRow,
  type PosterType,
} from './discover/placeRecords';
import { listNeighborhoodsByCity } from './geo';
import { answered, dataOf, type Refusal, refusal, requireAuth, resultOf, safeErr } from './result';

type Id = string | null | undefined;

export type PlaceFilters = {
  neighborhoodId?: string | null;
  posterType?: PosterType | null;
  isHighlight?: boolean;
  /** Leaves out what is closed now. Places that don't say stay. */
  openNow?: boolean;
  /** Only owners whose subscription runs. */
  verifiedOnly?: boolean;
};
export type PlaceSort = 'feed_score' | 'created_at' | 'place_name';

/** The rows of a page, counted from 0. */
const rangeOf = (page: number, pageSize: number) => [(page - 1) * pageSize, page * pageSize - 1] as const;

function livePlaces(cityId: string, categoryId: Id, filters: PlaceFilters) {
  let places = supabase.from('discover_places').select<'*', PlaceRow>('*').eq('city_id', cityId).is('is_live', true);
  if (categoryId) places = places.eq('category_id', categoryId);
  if (filters.neighborhoodId) places = places.eq('neighborhood_id', filters.neighborhoodId);
  if (filters.openNow) places = places.not('is_open_now', 'is', false);
  if (filters.verifiedOnly) places = places.match({ poster_type: 'owner', subscription_status: 'active' });
  return places;
}

type Feed = {
  cityId: Id;
  categoryId?: Id;
  page?: number;
  pageSize?: number;
  sort?: PlaceSort;
  filters?: PlaceFilters;
};

export async function fetchDiscoverFeed({
  cityId,
  categoryId = null,
  page = 1,
  pageSize = 20,
  sort = 'feed_score',
  filters = {},
}: Feed): Promise<DiscoverPlace[]> {
  if (!cityId) return [];
  let places = livePlaces(cityId, categoryId, filters);
  if (filters.posterType) places = places.eq('poster_type', filters.posterType);
  if (filters.isHighlight) places = places.in('category_id', HIGHLIGHT_CATEGORY_IDS);
  const rows = await dataOf(
    places
      .order(sort, { ascending: sort === 'place_name' })
      .order('id')
      .range(...rangeOf(page, pageSize)),
    'Failed to load places',
  );
  return attachNeighborhoodNames(normalizePlaces(rows), cityId);
}

export type DiscoverNeighborhood = { id: string; name: string; name_hi: string | null; placeCount: number };

/** A city's neighbourhoods by name, with how many places each has. It never fails. */
export async function fetchDiscoverNeighborhoods({
  cityId,
  withCounts = true,
}: {
  cityId: Id;
  withCounts?: boolean;
}): Promise<DiscoverNeighborhood[]> {
  if (!cityId) return [];
  const [hoods, counted] = await Promise.all([
    listNeighborhoodsByCity(cityId).catch(() => []),
    withCounts ? rpc('discover_neighborhood_counts', { p_city_id: cityId }) : null,
  ]);
  const counts = new Map(counted?.data?.map((row) => [row.neighborhood_id, row.place_count]));
  return hoods.map(({ id, name, name_hi }) => ({ id, name, name_hi, placeCount: counts.get(id) ?? 0 }));
}

/** The sights of a city, the most wanted first. */
export async function fetchHighlightPlaces({ cityId }: { cityId: Id }): Promise<DiscoverPlace[]> {
  if (!cityId) return [];
  const highlights = livePlaces(cityId, null, {})
    .in('category_id', HIGHLIGHT_CATEGORY_IDS)
    .order('feed_score', { ascending: false })
    .order('id')
    .limit(10);
  return attachNeighborhoodNames(normalizePlaces(await dataOf(highlights)), cityId);
}

type Search = {
  cityId: Id;
  query?: string;
  categoryId?: Id;
  limit?: number;
  filters?: Pick<PlaceFilters, 'neighborhoodId' | 'openNow' | 'verifiedOnly'>;
};

/** Live places by their name, their kind or what they tell of themselves, in Hindi or English. */
export async function searchPlaces({
  cityId,
  query = '',
  categoryId = null,
  limit = 20,
  filters = {},
}: Search): Promise<DiscoverPlace[]> {
  if (!cityId || !/[\p{L}\p{N}]/u.test(query)) return [];
  const found = rpc('discover_search', {
    p_city_id: cityId,
    p_q: query,
    p_category_id: categoryId,
    p_neighborhood_id: filters.neighborhoodId ?? null,
    p_open_now: filters.openNow ?? false,
    p_verified_only: filters.verifiedOnly ?? false,
    p_limit: limit,
  });
  return attachNeighborhoodNames(normalizePlaces(await dataOf(found)), cityId);
}

type Named = { cityId: Id; name: string; isOwner: boolean };

/**
 * The city's places of this very name, in whatever case: three at most. An owner is told also of what somebody has added for
 * the city and what it still votes on.
 */
export async function findPlacesNamed({ cityId, name, isOwner }: Named): Promise<DiscoverPlace[]> {
  if (!cityId || !name.trim()) return [];
  const pattern = name
    .trim()
    .replace(/[\\%_]/g, '\\$&')
    .replaceAll('*', '_');
  const found = supabase
    .from('discover_places')
    .select<'*', PlaceRow>('*')
    .eq('city_id', cityId)
    .or(isOwner ? 'is_live.is.true,and(is_waiting.is.true,poster_type.neq.owner)' : 'is_live.is.true')
    .ilike('place_name', pattern)
    .order('feed_score', { ascending: false });
  return normalizePlaces(await dataOf(found.order('id').limit(3)));
}

/**
 * One place with all that the reader may see of it, or null. With a `userId` it also says whether they have saved and
 * unlocked it.
 */
export async function fetchPlaceDetail({
  placeId,
  userId = null,
}: {
  placeId: Id;
  userId?: Id;
}): Promise<DiscoverPlace | null> {
  if (!placeId) return null;
  const row = await dataOf(
    supabase
      .from('discover_places')
      .select<string, PlaceRow & { discover_categories: { is_highlight: boolean } | null }>(
        '*, discover_categories (is_highlight)',
      )
      .eq('id', placeId)
      .maybeSingle(),
  );
  if (!row) return null;
  const place = normalizePlace(row);
  place.isHighlight ||= Boolean(row.discover_categories?.is_highlight);
  await Promise.all([
    attachNeighborhoodNames([place], place.cityId),
    addDoctors(place),
    userId && addSaved(place, userId),
    userId && addUnlock(place, userId),
  ]);
  return place;
}

async function addDoctors(place: DiscoverPlace) {
  if (DOCTOR_CATEGORY_IDS.has(place.categoryId))
    place.doctors = normalizeDoctors(await fetchDoctorsForPlace({ placeId: place.id }));
}

async function addSaved(place: DiscoverPlace, userId: string) {
  await tapsArrived('discover', place.id);
  const { data, error } = await supabase
    .from('discover_saves')
    .select('place_id')
    .match({ place_id: place.id, user_id: userId })
    .maybeSingle();
  place.saved = Boolean(data);
  if (!error) primeSaved('discover', place.id, place.saved);
}

async function addUnlock(place: DiscoverPlace, userId: string) {
  const running = runningUnlocks(userId).eq('place_id', place.id).eq('is_active', true).limit(1);
  const [unlock] = (await answered(running)).data ?? [];
  place.isUnlocked = Boolean(unlock);
  if (unlock?.expires_at) place.unlockedUntil = unlock.expires_at;
}

const runningUnlocks = (userId: string) =>
  supabase
    .from('discover_unlocks')
    .select('place_id, expires_at')
    .eq('user_id', userId)
    .gt('expires_at', 'now') // by the backend's clock, as many a phone's is wrong
    .order('expires_at', { ascending: false })
    .order('id');

export type DoctorRow = Tables<'discover_doctors'>;

/** A place's doctors as they are stored. */
export async function fetchDoctorsForPlace({ placeId }: { placeId: Id }): Promise<DoctorRow[]> {
  if (!placeId) return [];
  const doctors = supabase.from('discover_doctors').select().eq('place_id', placeId).eq('is_active', true);
  return (await answered(doctors.order('display_order').order('id'))).data ?? [];
}

/** The row `offset` from which a page is read follows from its number, unless it is given. */
type Page = { page?: number; pageSize?: number; offset?: number };

/** What the signed-in person has posted, in whatever state: first what is their own, the newest on top. */
export async function fetchMyPlaces({
  page = 1,
  pageSize = 50,
  offset = (page - 1) * pageSize,
}: Page = {}): Promise<DiscoverPlace[]> {
  await requireAuth();
  return normalizePlaces(await dataOf(rpc('discover_my_places', { p_limit: pageSize, p_offset: offset })));
}

/** Null where it is gone, or somebody else's. */
export async function fetchMyPlace(placeId: string): Promise<DiscoverPlace | null> {
  const mine = supabase
    .from('discover_places')
    .select<'*', PlaceRow>('*')
    .eq('pioneer_id', await requireAuth());
  const row = await dataOf(mine.eq('id', placeId).maybeSingle());
  return row && normalizePlace(row);
}

/** What the signed-in person has saved, the latest first. */
export async function fetchSavedPlaces({
  page = 1,
  pageSize = 20,
  offset = (page - 1) * pageSize,
}: Page = {}): Promise<DiscoverPlace[]> {
  await requireAuth();
  await tapsArrived('discover');
  return normalizePlaces(await dataOf(rpc('discover_my_saved', { p_limit: pageSize, p_offset: offset })));
}

const MISSING = refusal('Missing place ID');

export const toggleSavePlace = async ({ placeId }: { placeId: Id }) =>
  placeId ? setItemSaved('discover', placeId) : MISSING;

export const sharePlace = async ({ placeId, how = 'external' }: { placeId: Id; how?: string }) =>
  placeId ? recordItemShare('discover', placeId, how) : MISSING;

/** Counts once a day for each person. */
export async function recordPlaceView({
  placeId,
  userId = null,
}: {
  placeId: Id;
  userId?: Id;
}): Promise<{ ok: true } | Refusal> {
  if (!placeId) return MISSING;
  try {
    if (!userId) await requireAuth();
    return await resultOf(
      supabase
        .from('discover_views')
        .upsert({ place_id: placeId }, { onConflict: 'place_id,user_id,view_date', ignoreDuplicates: true }),
    );
  } catch (error) {
    return refusal(safeErr(error));
  }
}

export type PlaceUnlockResult = {
  ok: true;
  alreadyUnlocked: boolean;
  free: boolean;
  feePaid: number;
  unlockId: string | null;
  txId: string | null;
  unlockedUntil: string | null;
};

type Unlock = { placeId: Id; maxFeeNc?: number };

/** Pays for a place's contacts, at most `maxFeeNc`. Asked again while they are open, it costs nothing. */
export async function unlockPlace({ placeId, maxFeeNc }: Unlock): Promise<PlaceUnlockResult | Refusal> {
  if (!placeId) return MISSING;
  await requireAuth();
  const reply = await resultOf(rpc('unlock_discover_place', { p_place_id: placeId, p_max_fee_nc: maxFeeNc }));
  if (!reply.ok) {
    console.warn('[Discover] unlock RPC error:', reply.error);
    return refusal(friendlyErr(reply.error || 'Unlock failed'));
  }
  return {
    ok: true,
    alreadyUnlocked: Boolean(reply.already_unlocked),
    free: reply.free,
    feePaid: reply.fee_paid,
    unlockId: reply.unlock_id ?? null,
    txId: reply.tx_id ?? null,
    unlockedUntil: reply.expires_at ?? null,
  };
}

/** The signed-in person's unlocks that still run, the first to end first. */
export async function fetchMyUnlocks({ page = 1, pageSize = 50 }: Page = {}) {
  return dataOf(
    supabase
      .from('discover_unlocks')
      .select('place_id, expires_at')
      .eq('user_id', await requireAuth())
      .gt('expires_at', 'now')
      .order('expires_at')
      .order('id')
      .range(...rangeOf(page, pageSize)),
  );
}

export async function checkPlaceUnlocked({ placeId, userId }: { placeId: Id; userId: Id }): Promise<boolean> {
  if (!placeId || !userId) return false;
  const { data } = await answered(runningUnlocks(userId).eq('place_id', placeId).limit(1));
  return Boolean(data?.length);
}
