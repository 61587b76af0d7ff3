import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import type { JobCardRow } from './cardTypes';
import { jobsError } from './JobsError';
import { withTrueStatus } from './trueStatus';
import type { Maybe } from './values';

export type MyJobPost = Pick<
  Required<JobCardRow>,
  | 'id'
  | 'title'
  | 'role'
  | 'category_group'
  | 'city_id'
  | 'job_type'
  | 'employer_type'
  | 'pay_min_paise'
  | 'pay_max_paise'
  | 'pay_unit'
  | 'status'
  | 'urgency'
  | 'openings'
  | 'hired_count'
  | 'total_applications'
  | 'total_unlocks'
  | 'view_count'
  | 'post_fee_nc'
  | 'created_at'
  | 'expires_at'
>;

const POST_COLUMNS =
  'id, title, role, category_group, city_id, job_type, employer_type, pay_min_paise, pay_max_paise, pay_unit, status, urgency, openings, hired_count, total_applications, total_unlocks, view_count, post_fee_nc, created_at, expires_at';

const cardsOf = (employerId: string, limit: number) =>
  supabase
    .from('job_cards_v2')
    .select<string, MyJobPost>(POST_COLUMNS)
    .eq('employer_id', employerId)
    .order('created_at', { ascending: false })
    .limit(limit);

export async function v3MyJobPosts({ includeClosed = true, limit = 50 } = {}): Promise<MyJobPost[]> {
  const me = await getCachedUserId();
  if (!me) return [];
  const mine = includeClosed ? cardsOf(me, limit) : cardsOf(me, limit).eq('status', 'active');
  const posts = (await dataOf(mine, jobsError('Could not load jobs'))).map(withTrueStatus);
  return includeClosed ? posts : posts.filter(({ status }) => status === 'active');
}

export const v2GetJobCardsByEmployer = async (employerId: Maybe<string>, limit = 20) =>
  employerId ? ((await cardsOf(employerId, limit)).data ?? []).map(withTrueStatus) : [];

export const v3MyWorkCounts = async (): Promise<Partial<Replies['job_v3_my_work_counts']>> =>
  (await rpc('job_v3_my_work_counts')).data ?? {};

export const v3PendingApplicationCount = async () => (await rpc('job_v3_employer_pending_count')).data ?? 0;
