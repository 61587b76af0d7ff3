/*
 * Gives employers their view of applications: folders for each job card, pages of applications,
 * counts by status, and status changes for one or many. Everything goes through database
 * procedures and nothing is kept between calls. A single change is handled apart from the rest,
 * because one of its refusals is a question that the caller has to answer.
 */
import { rpc } from '../../rpc';
import { dataOf, resultOf } from '../result';
import { jobsError } from './JobsError';
import { type Maybe, required } from './values';

/** The applications to one of the employer's cards, counted. */
export type InboxFolder = Record<'job_card_id' | 'title' | 'role' | 'category_group' | 'status' | 'pay_unit', string> &
  Record<
    'openings' | 'total_applicants' | 'new_count' | 'shortlisted_count' | 'hired_applicants' | 'needs_attention',
    number
  > & {
    pay_min_paise: number | null;
    pay_max_paise: number | null;
    last_application_at: string | null;
  };

export type InboxApplication = Record<
  'application_id' | 'job_card_id' | 'card_title' | 'status' | 'applied_at',
  string
> &
  Record<'applicant_name' | 'applicant_avatar' | 'cover_note', string | null> & { is_new: boolean };

/**
 * Closed cards are included unless the caller passes false.
 */
export const v3InboxFolders = ({ includeClosed = true } = {}) =>
  dataOf(
    rpc('job_v3_inbox_folders', { p_include_closed: includeClosed }),
    jobsError('Could not load your job folders.'),
  );

type Page = { statusFilter?: string | null; cardId?: string | null; limit?: number | null; offset?: number };

/**
 * Defaults replace only undefined, so an explicit null limit is sent as null. With a limit of 100,
 * the second page starts at offset 100.
 */
export async function v2EmployerInbox({ statusFilter = null, cardId = null, limit = 100, offset = 0 }: Page = {}) {
  const page = { p_status_filter: statusFilter, p_card_id: cardId, p_limit: limit, p_offset: offset };
  return dataOf(rpc('job_v2_employer_inbox', page), jobsError('Failed to load inbox'));
}

/** How many of the card's applications have each status. */
export const v3ApplicantsByStatus = (cardId: string) =>
  dataOf(rpc('job_v3_applicants_by_status', { p_card_id: cardId }), jobsError('Failed to load inbox'));

type Change = { reason?: string | null; message?: string | null; force?: boolean };

/** Leaving `hired` or `rejected` without `force` is answered with `confirm_required`; other refusals throw. */
export async function v2SetApplicationStatus(
  applicationId: Maybe<string>,
  status: string,
  { reason = null, message = null, force = false }: Change = {},
) {
  const change = {
    p_application_id: required(applicationId, 'applicationId required'),
    p_status: status,
    p_reason: reason,
    p_message: message,
    p_force: force,
  };
  // No error handler is passed here, so that a refusal can be looked at below before it becomes an
  // error.
  const answer = await resultOf(rpc('job_v2_set_application_status', change));
  // On confirm_required the caller can ask the user and then repeat the same change with force set
  // to true.
  if (answer.ok || answer.error === 'confirm_required') return answer;
  throw jobsError('Failed to set status')(answer);
}

export async function v2BulkSetApplicationStatus(
  applicationIds: Maybe<string[]>,
  status: string,
  reason: string | null = null,
) {
  // An empty selection counts as done, with a count of 0 and no request.
  if (!applicationIds?.length) return { ok: true, count: 0 };
  // Unlike the single change, this sends neither a message nor a force flag.
  const change = { p_application_ids: applicationIds, p_status: status, p_reason: reason };
  return dataOf(rpc('job_v2_bulk_set_application_status', change), jobsError('Failed to bulk update'));
}
