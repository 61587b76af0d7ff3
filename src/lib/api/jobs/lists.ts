import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError } from './JobsError';
import { type Maybe, safeInt } from './values';

type Texts = 'cityId' | 'categoryGroup' | 'role' | 'neighborhoodId' | 'q';
type Listing = Partial<
  Record<Texts, Maybe<string>> & Record<'limit' | 'offset' | 'latitude' | 'longitude', Maybe<number>>
>;
type WorkerFilters = Partial<
  Record<'skillLevel' | 'language' | 'scope' | 'sortBy', Maybe<string>> &
    Record<'minRating' | 'minJobs' | 'maxDistanceKm', Maybe<number>>
> & { availableNow?: unknown };

const around = ({ cityId, neighborhoodId }: Listing) => ({
  p_city_id: cityId ?? null,
  p_neighborhood_id: neighborhoodId || null,
});
const position = ({ latitude, longitude }: Listing) => ({ p_lat: latitude ?? null, p_lng: longitude ?? null });
const page = ({ limit, offset }: Listing) => ({ p_limit: safeInt(limit, 20), p_offset: safeInt(offset) });
const listing = (asked: Listing) => ({
  ...around(asked),
  ...position(asked),
  ...page(asked),
  p_category_group: asked.categoryGroup || null,
  p_role: asked.role || null,
  p_q: textOrNull(asked.q),
});

export const v2ListJobCards = (asked: Listing & { jobType?: Maybe<string> }) =>
  dataOf(
    rpc('job_v2_list_cards', { ...listing(asked), p_job_type: asked.jobType || null }),
    jobsError('Failed to load jobs'),
  );

export const v2ListWorkers = (asked: Listing) =>
  dataOf(rpc('job_v2_list_workers', listing(asked)), jobsError('Failed to load workers'));

export async function v2AdvancedSearchWorkers(asked: Listing & WorkerFilters) {
  if (!asked.cityId) return [];
  const { availableNow = null } = asked;
  const search = {
    ...listing(asked),
    p_min_rating: asked.minRating ?? null,
    p_min_jobs: asked.minJobs ?? null,
    p_skill_level: asked.skillLevel || null,
    p_language: asked.language || null,
    p_scope: asked.scope || null,
    p_max_distance_km: asked.maxDistanceKm ?? null,
    p_available_now: availableNow === null ? null : !!availableNow,
    p_sort_by: asked.sortBy || 'distance',
  };
  return dataOf(rpc('job_v2_advanced_search_workers', search), jobsError('Search failed'));
}

// A failure leaves the rest empty: they only add to a screen.

export async function v2GetFeedActivities(asked: Listing) {
  if (!asked.cityId) return [];
  return (await rpc('job_v2_get_feed_activities', { p_city_id: asked.cityId, ...page(asked) })).data ?? [];
}

export async function v2GetMultiCityCards(asked: Listing) {
  if (!asked.cityId) return [];
  return (await rpc('job_v2_multi_city_cards', { p_city_id: asked.cityId, ...page(asked) })).data ?? [];
}

const suggestion = (asked: Listing) => ({ ...around(asked), p_limit: safeInt(asked.limit, 5) });

export async function v2CrossModuleSuggest(asked: Listing & { sourceModule?: string; categoryHint?: Maybe<string> }) {
  if (!asked.cityId) return [];
  const { data } = await rpc('job_v2_cross_module_suggest', {
    ...suggestion(asked),
    ...position(asked),
    p_source_module: asked.sourceModule || 'marketplace',
    p_category_hint: asked.categoryHint || null,
  });
  return data ?? [];
}

export async function v2SuggestWorkersForEvent(asked: Listing & { eventCategory?: Maybe<string> }) {
  if (!asked.cityId) return [];
  const { data } = await rpc('job_v2_suggest_workers_for_event', {
    ...suggestion(asked),
    p_event_category: asked.eventCategory || null,
  });
  return data ?? [];
}

export async function v2SuggestRidersForMarketplace(asked: Listing) {
  if (!asked.cityId) return [];
  const near = { ...suggestion(asked), ...position(asked) };
  return (await rpc('job_v2_suggest_riders_for_marketplace', near)).data ?? [];
}
