/*
 * Searches job cards and worker cards through two backend functions that share most of their
 * filters. Each search turns the caller's filters into named parameters and hands the call, as a
 * function, to searchWithMeaning, which may run it a second time and then reads the total from the
 * rows. Suggestions of workers for a card take a plain call without that step.
 */
import { rpc } from '../../rpc';
import { dataOf } from '../result';
import { jobsError } from './JobsError';
import { v3EnsureQueryVector } from './queryVector';
import type { Maybe } from './values';

/**
 * Lets form state be passed as it is: each field may be missing, undefined or null.
 */
type Optional<Fields> = { [Name in keyof Fields]?: Maybe<Fields[Name]> };
type Words = readonly string[];

/** One record serves both searches; each takes the filters that it knows. */
export type JobSearchArguments = Optional<
  Record<
    'cityId' | 'categoryGroup' | 'role' | 'employerType' | 'payUnit' | 'qualification' | 'gender' | 'q' | 'sort',
    string
  > &
    Record<'neighborhoodIds' | 'jobTypes' | 'benefits' | 'skillLevels' | 'languages' | 'workHours', Words> &
    Record<'minPayPaise' | 'maxPayPaise' | 'maxExperienceMonths' | 'minExperienceMonths' | 'minJobs', number> &
    Record<'minEmployerRating' | 'minRating' | 'lat' | 'lng' | 'maxDistanceKm' | 'limit' | 'offset', number> &
    Record<'urgentOnly' | 'availableNow' | 'verifiedOnly' | 'hideApplied', boolean>
>;
export type JobSearchResult<Row> = { rows: Row[]; total: number };

/**
 * An emptied choice goes out as null, like one that was never made, and not as a list that nothing
 * could match. The spread gives a mutable copy of the readonly list.
 */
const listOrNull = (list: Maybe<Words>) => (list?.length ? [...list] : null);

/**
 * Texts use ||, so that '' becomes null. Numbers use ??, because 0 is a real value for them: a
 * maximum distance of 0 is sent as 0, not as null.
 */
const commonFilters = (filters: JobSearchArguments) => ({
  p_city_id: filters.cityId ?? null,
  p_category_group: filters.categoryGroup || null,
  p_role: filters.role || null,
  p_neighborhood_ids: listOrNull(filters.neighborhoodIds),
  p_job_types: listOrNull(filters.jobTypes),
  p_max_pay_paise: filters.maxPayPaise ?? null,
  p_pay_unit: filters.payUnit || null,
  p_languages: listOrNull(filters.languages),
  p_work_hours: listOrNull(filters.workHours),
  p_qualification: filters.qualification || null,
  p_gender: filters.gender || null,
  p_verified_only: !!filters.verifiedOnly,
  p_q: filters.q || null,
  p_lat: filters.lat ?? null,
  p_lng: filters.lng ?? null,
  p_max_distance_km: filters.maxDistanceKm ?? null,
  p_sort: filters.sort || 'smart',
  p_limit: filters.limit ?? 20,
  p_offset: filters.offset ?? 0,
});

/** A thin first page is asked for once more if the backend has only now learned what the text means. */
async function searchWithMeaning<Row extends { total_count: number }>(
  { cityId, q, limit, offset }: JobSearchArguments,
  search: () => Promise<Row[]>,
): Promise<JobSearchResult<Row>> {
  // Without a city neither the search nor the query vector is asked for.
  if (!cityId) return { rows: [], total: 0 };
  let rows = await search();
  const pageSize = limit ?? 20;
  // With the usual page of 20, four rows are thin and five are not; with a limit of 3, two are
  // thin. Later pages and a limit of 1 never count as thin.
  const isThin = !offset && pageSize > 1 && rows.length < Math.min(5, pageSize);
  // The vector is asked for only after a thin page, and the search is repeated once at most. Any
  // answer but 'created' keeps the first rows, since nothing new has been learned.
  if (isThin && (await v3EnsureQueryVector(q)) === 'created') rows = await search();
  // Each row carries the count of the whole result, so the first one is enough. A page past the
  // end has no row to carry it and gives a total of 0.
  return { rows, total: rows[0]?.total_count || rows.length };
}

export const v3SearchCards = (filters: JobSearchArguments) =>
  searchWithMeaning(filters, () =>
    dataOf(
      rpc('job_v3_search_cards', {
        ...commonFilters(filters),
        p_employer_type: filters.employerType || null,
        p_min_pay_paise: filters.minPayPaise ?? null,
        p_benefits: listOrNull(filters.benefits),
        p_max_experience_months: filters.maxExperienceMonths ?? null,
        p_urgent_only: !!filters.urgentOnly,
        p_min_employer_rating: filters.minEmployerRating ?? null,
        p_hide_applied: !!filters.hideApplied,
      }),
      jobsError('Could not load jobs'),
    ),
  );

/**
 * Filters that only the card search knows, such as employerType or benefits, are left out here
 * without an error.
 */
export const v3SearchWorkers = (filters: JobSearchArguments) =>
  searchWithMeaning(filters, () =>
    dataOf(
      rpc('job_v3_search_workers', {
        ...commonFilters(filters),
        p_skill_levels: listOrNull(filters.skillLevels),
        p_min_experience_months: filters.minExperienceMonths ?? null,
        p_available_now: !!filters.availableNow,
        p_min_rating: filters.minRating ?? null,
        p_min_jobs: filters.minJobs ?? null,
      }),
      jobsError('Could not load workers'),
    ),
  );

export async function v3SuggestWorkers(cardId: Maybe<string>, limit = 10) {
  if (!cardId) return [];
  const asked = { p_card_id: cardId, p_limit: limit };
  return dataOf(rpc('job_v3_suggest_workers', asked), jobsError('Could not load suggestions'));
}
