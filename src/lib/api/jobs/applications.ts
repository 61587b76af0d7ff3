import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import type { ApplicationStatus, JobCardRow } from './cardTypes';
import type { JobEngagementRow } from './engagements';
import { accepted, loud } from './errMsg';
import { sentencesOf } from './JobsError';
import { type Maybe, requireAuth, required, safeArr, textOrNull } from './values';

export type JobApplicationRow = {
  id: string;
  job_card_id: string;
  applicant_id: string;
  employer_id: string;
  worker_profile_id: string;
  status: ApplicationStatus;
  cover_note: string | null;
  applied_at: string;
  updated_at: string;
};
export type MyApplication = JobApplicationRow & {
  job_cards_v2: Pick<JobCardRow, 'id' | 'title' | 'category_group' | 'role' | 'employer_type' | 'status'> | null;
};
export type CardApplication = JobApplicationRow & {
  job_worker_profiles: {
    id: string;
    rating_overall: number;
    total_jobs_completed: number;
    profile_completeness: number;
  } | null;
};
export type ApplicationForCard = Pick<JobApplicationRow, 'id' | 'status' | 'cover_note' | 'applied_at'>;

const applications = () => supabase.from('job_applications_v2');
const NOT_LOADED = 'Failed to load applications';

export async function v2ApplyToCard(cardId: Maybe<string>, workerProfileId?: Maybe<string>, coverNote?: Maybe<string>) {
  const reply = await rpc('job_v2_apply_to_card', {
    p_card_id: required(cardId, 'Card ID required.'),
    p_worker_profile_id: workerProfileId || null,
    p_cover_note: textOrNull(coverNote),
  });
  return accepted<{ ok: true; application_id: string }>(reply, 'Application failed', 'Application failed.', {
    ...sentencesOf('already_applied', 'cannot_apply_own', 'no_worker_profile'),
    unlock_required: 'Unlock this card first to apply.',
  });
}

export async function v2WithdrawApplication(applicationId: Maybe<string>) {
  const id = required(applicationId, 'Application ID required.');
  return accepted(await rpc('job_v2_withdraw_application', { p_application_id: id }), 'Withdraw failed');
}

/** The employer's move; it tells the worker, as every move does. */
export async function v2UpdateApplicationStatus(applicationId: Maybe<string>, status: ApplicationStatus) {
  await requireAuth();
  const id = required(applicationId, 'Application ID required.');
  accepted(
    await rpc('job_v2_set_application_status', { p_application_id: id, p_status: status }),
    'Failed to update application',
  );
  return { ok: true };
}

export async function v2GetMyApplications(): Promise<MyApplication[]> {
  const user = await requireAuth();
  const reply = await applications()
    .select('*, job_cards_v2(id, title, category_group, role, employer_type, status)')
    .eq('applicant_id', user.id)
    .order('applied_at', { ascending: false });
  return safeArr(loud(reply, NOT_LOADED));
}

export async function v2GetJobApplications(cardId: Maybe<string>): Promise<CardApplication[]> {
  if (!cardId) return [];
  const reply = await applications()
    .select('*, job_worker_profiles(id, rating_overall, total_jobs_completed, profile_completeness)')
    .eq('job_card_id', cardId)
    .order('applied_at', { ascending: false });
  return safeArr(loud(reply, NOT_LOADED));
}

export async function v2GetMyApplicationForCard(cardId: Maybe<string>) {
  if (!cardId) return null;
  const user = await requireAuth();
  const { data } = await applications()
    .select('id, status, cover_note, applied_at')
    .eq('job_card_id', cardId)
    .eq('applicant_id', user.id)
    .maybeSingle();
  return data as ApplicationForCard | null;
}

/** A card's engagements in which I am one of the two sides, newest first. */
export async function v2GetEngagementsForCard(cardId: Maybe<string>): Promise<JobEngagementRow[]> {
  if (!cardId) return [];
  const { id } = await requireAuth();
  const { data } = await supabase
    .from('job_engagements')
    .select('*')
    .eq('job_card_id', cardId)
    .or(`employer_id.eq.${id},worker_id.eq.${id}`)
    .order('created_at', { ascending: false });
  return data ?? [];
}

export const v2GetEngagementForCard = async (cardId: Maybe<string>) =>
  (await v2GetEngagementsForCard(cardId))[0] ?? null;
