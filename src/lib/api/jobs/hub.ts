import { rpc } from '../../rpc';
import { dataOf } from '../result';
import type { JobPay, JobsMode, JobUrgency } from './cardTypes';
import { jobsError } from './JobsError';
import type { Maybe } from './values';

export type JobsHub = {
  mode: JobsMode;
  city_id: string | null;
  total: number;
  categories: { category_group: string; count: number; icon: string | null; color: string | null }[];
  trending: { role: string; category_group: string; count: number }[];
  urgent: (JobPay & {
    id: string;
    title: string;
    role: string;
    category_group: string;
    urgency: JobUrgency;
    created_at: string;
  })[];
};
export type JobPromoStats = { hires_all: number; jobs_live_all: number; jobs_live_city: number; cities_active: number };
type Where = { cityId: Maybe<string>; mode?: JobsMode; categoryGroup?: Maybe<string>; role?: Maybe<string> };

const NOT_LOADED = jobsError('Could not load categories');

export async function v3Hub(cityId: Maybe<string>, mode: JobsMode = 'jobs'): Promise<JobsHub> {
  if (!cityId) return { mode, city_id: null, total: 0, categories: [], trending: [], urgent: [] };
  return dataOf(rpc('job_v3_hub', { p_city_id: cityId, p_mode: mode }), NOT_LOADED);
}

export async function v3RoleCounts({ cityId, categoryGroup, mode = 'jobs' }: Where) {
  if (!cityId || !categoryGroup) return [];
  const asked = { p_city_id: cityId, p_category_group: categoryGroup, p_mode: mode };
  return dataOf(rpc('job_v3_role_counts', asked), NOT_LOADED);
}

export function v3LogSearch({ cityId, mode = 'jobs', categoryGroup, role, query }: Where & { query?: Maybe<string> }) {
  if (!cityId || !categoryGroup) return;
  void rpc('job_v3_log_search', {
    p_city_id: cityId,
    p_mode: mode,
    p_category_group: categoryGroup,
    p_role: role || null,
    p_query: query || null,
  });
}

export async function v2MatchCount({
  cityId,
  mode = 'jobs',
  categoryGroup,
  role,
  neighborhoodId,
}: Where & { neighborhoodId?: Maybe<string> }) {
  if (!cityId) return 0;
  const asked = {
    p_city_id: cityId,
    p_mode: mode,
    p_category_group: categoryGroup || null,
    p_role: role || null,
    p_neighborhood_id: neighborhoodId || null,
  };
  return (await dataOf(rpc('job_v2_match_count', asked), jobsError('Could not count'))) ?? 0;
}

export const v2PromoStats = async (cityId: Maybe<string> = null) =>
  (await rpc('job_v2_promo_stats', { p_city_id: cityId })).data;
