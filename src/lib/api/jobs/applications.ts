import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { textOrNull } from '../rowValues';
import type { ApplicationStatus, JobCardRow } from './cardTypes';
import type { JobEngagementRow } from './engagements';
import { jobsError, sentencesOf } from './JobsError';
import { type CardStanding, withTrueStatus } from './trueStatus';
import { type Maybe, requireAuth, required } from './values';

export type JobApplicationRow = Omit<Tables<'job_applications_v2'>, 'status'> & { status: ApplicationStatus };
export type MyApplication = JobApplicationRow & {
  job_cards_v2: (Pick<JobCardRow, 'id' | 'title' | 'category_group' | 'role' | 'employer_type'> & CardStanding) | null;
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
const NOT_LOADED = jobsError('Failed to load applications');

export async function v2ApplyToCard(cardId: Maybe<string>, workerProfileId?: Maybe<string>, coverNote?: Maybe<string>) {
  const application = {
    p_card_id: required(cardId, 'Card ID required.'),
    p_worker_profile_id: workerProfileId || null,
    p_cover_note: textOrNull(coverNote),
  };
  const refusals = {
    ...sentencesOf('already_applied', 'cannot_apply_own', 'no_worker_profile'),
    unlock_required: 'Unlock this card first to apply.',
  };
  return dataOf(rpc('job_v2_apply_to_card', application), jobsError('Application failed', refusals));
}

export async function v2WithdrawApplication(applicationId: Maybe<string>) {
  const p_application_id = required(applicationId, 'Application ID required.');
  return dataOf(rpc('job_v2_withdraw_application', { p_application_id }), jobsError('Withdraw failed'));
}

/** The employer's move; it tells the worker, as every move does. */
export async function v2UpdateApplicationStatus(applicationId: Maybe<string>, status: ApplicationStatus) {
  await requireAuth();
  const change = { p_application_id: required(applicationId, 'Application ID required.'), p_status: status };
  await dataOf(rpc('job_v2_set_application_status', change), jobsError('Failed to update application'));
  return { ok: true };
}

export async function v2GetMyApplications() {
  const user = await requireAuth();
  const mine = await dataOf(
    applications()
      .select<string, MyApplication>(
        '*, job_cards_v2(id, title, category_group, role, employer_type, status, hired_count, openings, expires_at)',
      )
      .eq('applicant_id', user.id)
      .order('applied_at', { ascending: false }),
    NOT_LOADED,
  );
  return mine.map((row) => ({ ...row, job_cards_v2: row.job_cards_v2 && withTrueStatus(row.job_cards_v2) }));
}

export async function v2GetJobApplications(cardId: Maybe<string>) {
  if (!cardId) return [];
  return dataOf(
    applications()
      .select<string, CardApplication>(
        '*, job_worker_profiles(id, rating_overall, total_jobs_completed, profile_completeness)',
      )
      .eq('job_card_id', cardId)
      .order('applied_at', { ascending: false }),
    NOT_LOADED,
  );
}

export async function v2GetMyApplicationForCard(cardId: Maybe<string>) {
  if (!cardId) return null;
  const user = await requireAuth();
  const mine = applications()
    .select<string, ApplicationForCard>('id, status, cover_note, applied_at')
    .eq('job_card_id', cardId)
    .eq('applicant_id', user.id);
  return (await answered(mine.maybeSingle())).data;
}

/** A card's engagements in which I am one of the two sides, newest first. */
export async function v2GetEngagementsForCard(cardId: Maybe<string>): Promise<JobEngagementRow[]> {
  if (!cardId) return [];
  const { id } = await requireAuth();
  const mine = supabase
    .from('job_engagements')
    .select('*')
    .eq('job_card_id', cardId)
    .or(`employer_id.eq.${id},worker_id.eq.${id}`);
  return (await answered(mine.order('created_at', { ascending: false }))).data ?? [];
}

export const v2GetEngagementForCard = async (cardId: Maybe<string>) =>
  (await v2GetEngagementsForCard(cardId))[0] ?? null;
