import { rpc } from '../../rpc';
import { accepted, type Envelope, loud } from './errMsg';
import { answerOf } from './service';
import { type Maybe, required, safeArr } from './values';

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

export async function v3InboxFolders({ includeClosed = true } = {}) {
  const reply = await rpc('job_v3_inbox_folders', { p_include_closed: includeClosed });
  return safeArr<InboxFolder>(answerOf(reply, 'Could not load your job folders.'));
}

type Page = { statusFilter?: string | null; cardId?: string | null; limit?: number | null; offset?: number };

export async function v2EmployerInbox({ statusFilter = null, cardId = null, limit = 100, offset = 0 }: Page = {}) {
  const page = { p_status_filter: statusFilter, p_card_id: cardId, p_limit: limit, p_offset: offset };
  return safeArr<InboxApplication>(loud(await rpc('job_v2_employer_inbox', page), 'Failed to load inbox'));
}

export type StatusAnswer = Envelope & { card_full?: boolean; hired_count?: number; openings?: number };
type Change = { reason?: string | null; message?: string | null; force?: boolean };

/** Leaving `hired` or `rejected` without `force` is answered with `confirm_required`; other refusals throw. */
export async function v2SetApplicationStatus(
  applicationId: Maybe<string>,
  status: string,
  { reason = null, message = null, force = false }: Change = {},
): Promise<StatusAnswer> {
  const reply = await rpc('job_v2_set_application_status', {
    p_application_id: required(applicationId, 'applicationId required'),
    p_status: status,
    p_reason: reason,
    p_message: message,
    p_force: force,
  });
  const answer = reply.data as StatusAnswer | null;
  return answer?.error === 'confirm_required' ? answer : accepted(reply, 'Failed to set status', 'Failed');
}

export async function v2BulkSetApplicationStatus(
  applicationIds: Maybe<string[]>,
  status: string,
  reason: string | null = null,
) {
  if (!applicationIds?.length) return { ok: true, count: 0 };
  const change = { p_application_ids: applicationIds, p_status: status, p_reason: reason };
  const reply = await rpc('job_v2_bulk_set_application_status', change);
  return accepted<{ ok: true; count: number }>(reply, 'Failed to bulk update', 'Failed');
}
