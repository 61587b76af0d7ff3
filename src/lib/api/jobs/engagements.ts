import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError } from './JobsError';
import { type Maybe, requireAuth, required, safeInt } from './values';

export type JobEngagementRow = Tables<'job_engagements'>;

const engagements = () => supabase.from('job_engagements');

type Draft = Partial<
  Record<'workerId' | 'jobCardId' | 'applicationId' | 'categoryGroup' | 'role' | 'skillId' | 'payUnit', string | null>
> & { agreedPayPaise?: number | null };

/** The database makes the employer's profile with it. */
export async function v2CreateEngagement(draft: Draft) {
  const row = {
    employer_id: (await requireAuth()).id,
    worker_id: required(draft.workerId, 'Worker required.'),
    category_group: required(draft.categoryGroup, 'Category and role required.'),
    role: required(draft.role, 'Category and role required.'),
    job_card_id: textOrNull(draft.jobCardId),
    application_id: textOrNull(draft.applicationId),
    skill_id: textOrNull(draft.skillId),
    agreed_pay_paise: draft.agreedPayPaise == null ? null : safeInt(draft.agreedPayPaise),
    pay_unit: textOrNull(draft.payUnit),
  };
  return dataOf(engagements().insert(row).select('id, status').single(), jobsError('Failed to create engagement'));
}

export async function v2GetMyEngagements(status?: Maybe<string>): Promise<JobEngagementRow[]> {
  const { id } = await requireAuth();
  const mine = engagements().select().or(`employer_id.eq.${id},worker_id.eq.${id}`);
  const listed = (status ? mine.eq('status', status) : mine).order('created_at', { ascending: false });
  return dataOf(listed, jobsError('Failed to load engagements'));
}

/** `completed` says that both sides have now confirmed. A worker who wasn't asked yet hasn't said that the money has come. */
export async function v2ConfirmEngagementComplete(engagementId: Maybe<string>, isAnswer = true) {
  const said = { p_engagement_id: required(engagementId, 'Engagement ID required.'), p_is_answer: isAnswer };
  return dataOf(rpc('job_v2_complete_engagement', said), jobsError('Failed to confirm completion'));
}

/** The other side says that the work is done, and it isn't, or it wasn't paid. */
export async function v3DisputeWork(engagementId: Maybe<string>) {
  const p_engagement_id = required(engagementId, 'Engagement ID required.');
  return dataOf(rpc('job_v3_dispute_work', { p_engagement_id }), jobsError('Failed to object'));
}

/** The other side was right: it isn't done, isn't paid, or was called off. */
export async function v3GiveIn(engagementId: Maybe<string>) {
  const p_engagement_id = required(engagementId, 'Engagement ID required.');
  return dataOf(rpc('job_v3_give_in', { p_engagement_id }), jobsError('Failed to give in'));
}

export async function v3WorkGoesOn(engagementId: Maybe<string>) {
  const p_engagement_id = required(engagementId, 'Engagement ID required.');
  return dataOf(rpc('job_v3_work_goes_on', { p_engagement_id }), jobsError('Failed to say that the work goes on'));
}

/** Ends agreed work that wasn't done. Its chat stays open for a week. */
export async function v3CallOffWork(engagementId: Maybe<string>) {
  const p_engagement_id = required(engagementId, 'Engagement ID required.');
  return dataOf(rpc('job_v3_call_off_work', { p_engagement_id }), jobsError('Failed to call the work off'));
}

/** The completed ones, on either side, newest first. */
export async function v2GetMyEngagementsWithUser(otherUserId: Maybe<string>) {
  if (!otherUserId) return [];
  const both = [(await requireAuth()).id, otherUserId];
  const finished = engagements()
    .select('id, worker_id, category_group, role, completed_at')
    .eq('status', 'completed')
    .in('employer_id', both)
    .in('worker_id', both);
  const { data } = await answered(finished.order('completed_at', { ascending: false }));
  return data ?? [];
}

export const v2HasEngagementWith = async (otherUserId: Maybe<string>) =>
  (await v2GetMyEngagementsWithUser(otherUserId)).length > 0;
