import type { Database } from '../../database';
import { suggestPlacement } from '../../jobs/taxonomySearch';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { JobsError, jobsError } from './JobsError';
import type { Part } from './myWork';
import { type Maybe, nowIso, required, safeStr } from './values';

export type JobRequestSide = 'need_help' | 'want_work';
export type JobRequestRow = Database['public']['Tables']['job_requests']['Row'] & {
  side: JobRequestSide;
  status: 'open' | 'fulfilled' | 'removed';
};
type Texts =
  | 'cityId'
  | 'neighborhoodId'
  | 'title'
  | 'description'
  | 'voiceUrl'
  | 'categoryGroup'
  | 'role'
  | 'payUnit'
  | 'contactPref';
type Numbers = 'budgetMinPaise' | 'budgetMaxPaise' | 'latitude' | 'longitude';
type NewRequest = { side: JobRequestSide; images?: string[] } & Partial<
  Record<Texts, Maybe<string>> & Record<Numbers, Maybe<number>>
>;
type Page = { cityId: Maybe<string>; side?: Maybe<JobRequestSide>; limit?: number; offset?: number };

const board = () => supabase.from('job_requests');
const newestFirst = () => board().select<'*', JobRequestRow>('*').order('created_at', { ascending: false }).order('id');
const NOT_LOADED = jobsError('Could not load the requests');

export async function v3PostRequest(request: NewRequest): Promise<JobRequestRow> {
  const me = await getCachedUserId();
  if (!me) throw new JobsError('Please sign in first.', 'not_authenticated');
  const cityId = required(request.cityId, 'Please select your city first.');
  const title = safeStr(request.title);
  if (title.length < 5) throw new Error('Write at least a few words about the work.');

  const suggested = suggestPlacement(`${title} ${request.description ?? ''}`);
  const row = {
    user_id: me,
    side: request.side,
    city_id: cityId,
    neighborhood_id: request.neighborhoodId || null,
    title,
    description: textOrNull(request.description),
    voice_url: request.voiceUrl || null,
    images: request.images ?? [],
    category_group: request.categoryGroup || null,
    role: request.role || null,
    suggested_group: request.categoryGroup ? null : suggested.group,
    suggested_role: request.role ? null : suggested.role,
    budget_min_paise: request.budgetMinPaise ?? null,
    budget_max_paise: request.budgetMaxPaise ?? null,
    pay_unit: request.payUnit ?? null,
    contact_pref: request.contactPref || 'chat',
    latitude: request.latitude ?? null,
    longitude: request.longitude ?? null,
  };
  const stored = board().insert(row).select<'*', JobRequestRow>('*').single();
  return dataOf(stored, jobsError('Could not post your request'));
}

export async function v3ListRequests({ cityId, side, limit = 30, offset = 0 }: Page): Promise<JobRequestRow[]> {
  if (!cityId) return [];
  const open = newestFirst()
    .eq('status', 'open')
    .eq('city_id', cityId)
    .gt('expires_at', nowIso())
    .range(offset, offset + limit - 1);
  return dataOf(side ? open.eq('side', side) : open, NOT_LOADED);
}

export async function v3MyRequests({ limit = 50, offset = 0 }: Part = {}): Promise<JobRequestRow[]> {
  const me = await getCachedUserId();
  if (!me) return [];
  const mine = newestFirst().eq('user_id', me).neq('status', 'removed');
  return dataOf(mine.range(offset, offset + limit - 1), NOT_LOADED);
}

export async function v3CloseRequest(id: string, status: 'fulfilled' | 'removed' = 'fulfilled') {
  const change = board().update({ status }).eq('id', id);
  await dataOf(change.select('id').single(), jobsError('Could not update your request'));
  return true;
}
