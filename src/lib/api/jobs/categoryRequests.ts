/*
 * Reads job categories and their statistics, and takes a category request from submission through
 * votes to a decision. The three writing steps check their arguments here, then leave the change
 * to a database procedure, so bad input throws before anything is sent. Statistics and votes come
 * back as an empty list when the read fails; the other reads pass a failure message to dataOf.
 */
import type { Database } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import type { QueuePart } from '../queuePart';
import { dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError, sentencesOf } from './JobsError';
import type { JobVote } from './reports';
import { type Maybe, required, safeInt, safeStr } from './values';

type Tables = Database['public']['Tables'];
export type JobCategoryRow = Tables['job_categories_v2']['Row'];
export type JobCategoryRequestRow = Tables['job_category_requests']['Row'] & {
  votes_approve: number;
  votes_reject: number;
};
/**
 * Each field may be missing or null, so v2RequestCategory has to check them at run time.
 */
type NewRequest = Partial<Record<'cityId' | 'action' | 'categoryGroup' | 'role' | 'reason', Maybe<string>>>;

/** The active rows of all cities, and with a city its own too. */
export async function v2GetCategories(cityId?: Maybe<string>): Promise<JobCategoryRow[]> {
  const active = supabase.from('job_categories_v2').select('*').eq('is_active', true);
  const rows = await dataOf(active.order('category_group').order('role_order'), jobsError('Failed to load categories'));
  // The city is matched after the read, so the query fetches active rows of every city; filtering
  // keeps their order by group and then role_order.
  return rows.filter((row) => row.is_global || row.city_id === cityId);
}

export async function v2GetCategoryStats(cityId: Maybe<string>, monthKey?: Maybe<string>) {
  if (!cityId) return [];
  const stats = supabase
    .from('job_category_stats')
    .select('*')
    .eq('city_id', cityId)
    .order('job_post_count', { ascending: false });
  // The query is sent when awaited, so the month can still be added after the ordering. Without a
  // month, rows of all months come back in one list, highest post count first.
  return (await (monthKey ? stats.eq('month_key', monthKey) : stats)).data ?? [];
}

export async function v2RequestCategory({ cityId, action, categoryGroup, role, reason }: NewRequest) {
  // Group and role are tested in the same safeStr form that is sent below.
  if (!cityId || !safeStr(categoryGroup) || !safeStr(role)) throw new Error('City, category, and role required.');
  const request = {
    p_city_id: cityId,
    p_action: action || 'add',
    p_category_group: safeStr(categoryGroup),
    p_role: safeStr(role),
    p_reason: textOrNull(reason),
  };
  // These two refusal codes are named so that they can be told apart from the general failure
  // message.
  const refusals = sentencesOf('daily_request_limit', 'duplicate_request');
  return dataOf(rpc('job_v2_submit_category_request', request), jobsError('Failed to submit request', refusals));
}

export async function v2VoteCategoryRequest(requestId: Maybe<string>, vote: string) {
  const id = required(requestId, 'Request ID required.');
  // Votes are 'approve' or 'reject', while decisions below are 'approved' or 'rejected'; the words
  // aren't interchangeable, and each function refuses the other's.
  if (vote !== 'approve' && vote !== 'reject') throw new Error("Vote must be 'approve' or 'reject'.");
  return dataOf(rpc('job_v2_vote_category_request', { p_request_id: id, p_vote: vote }), jobsError('Vote failed'));
}

export async function v2AdminDecideCategoryRequest(requestId: Maybe<string>, decision: string, reason?: Maybe<string>) {
  const id = required(requestId, 'Request ID required.');
  if (decision !== 'approved' && decision !== 'rejected') throw new Error('Invalid decision.');
  const verdict = { p_request_id: id, p_decision: decision, p_reason: textOrNull(reason) };
  return dataOf(rpc('job_v2_admin_decide_category_request', verdict), jobsError('Decision failed'));
}

export async function v2GetCategoryRequests({
  cityId,
  status,
  limit,
  offset,
  id,
}: {
  cityId?: Maybe<string>;
  status?: Maybe<string>;
} & QueuePart = {}) {
  // An empty city or status is sent as null, the same as one left out.
  const asked = {
    p_city_id: cityId || null,
    p_status: status || null,
    p_limit: safeInt(limit, 50),
    p_offset: offset ?? 0,
    p_id: id,
  };
  return dataOf(rpc('job_v2_get_category_requests', asked), jobsError('Failed to load requests'));
}

/**
 * Votes come oldest first, and without a request ID no query is made.
 */
export async function v2GetCategoryVotes(requestId: Maybe<string>): Promise<JobVote[]> {
  if (!requestId) return [];
  const { data } = await supabase
    .from('job_category_votes')
    .select('voter_id, vote, vote_weight, created_at')
    .eq('request_id', requestId)
    .order('created_at');
  return data ?? [];
}
