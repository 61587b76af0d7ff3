import type { Replies } from '../../replies';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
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

export type Part = { limit?: number; offset?: number };

const cardsOf = (employerId: string, { limit = 50, offset = 0 }: Part) =>
  supabase
    .from('job_cards_v2')
    .select<string, MyJobPost>(POST_COLUMNS)
    .eq('employer_id', employerId)
    .order('created_at', { ascending: false })
    .order('id')
    .range(offset, offset + limit - 1);

export async function v3MyJobPosts({
  includeClosed = true,
  ...part
}: Part & { includeClosed?: boolean } = {}): Promise<MyJobPost[]> {
  const me = await getCachedUserId();
  if (!me) return [];
  const mine = includeClosed ? cardsOf(me, part) : cardsOf(me, part).eq('status', 'active');
  const posts = (await dataOf(mine, jobsError('Could not load jobs'))).map(withTrueStatus);
  return includeClosed ? posts : posts.filter(({ status }) => status === 'active');
}

export const v2GetJobCardsByEmployer = async (employerId: Maybe<string>, limit = 20) =>
  employerId ? ((await cardsOf(employerId, { limit })).data ?? []).map(withTrueStatus) : [];

/** Work that the person does now, or an application of theirs. Work that was agreed on in a chat has no job post. */
export type MyWorkRow = Record<'id' | 'status' | 'role' | 'since', string> &
  Record<'job_card_id' | 'conversation_id' | 'title' | 'card_status' | 'employer_name' | 'pay_unit', string | null> & {
    is_running: boolean;
    agreed_pay_paise: number | null;
  };

/** What they work at now comes first. */
export const v3MyWork = ({ limit = 50, offset = 0 }: Part = {}) =>
  dataOf(rpc('job_v3_my_work', { p_limit: limit, p_offset: offset }), jobsError('Failed to load applications'));

export const v3MyWorkCounts = async (): Promise<Partial<Replies['job_v3_my_work_counts']>> =>
  (await answered(rpc('job_v3_my_work_counts'))).data ?? {};

export const v3PendingApplicationCount = async () => (await rpc('job_v3_employer_pending_count')).data ?? 0;
