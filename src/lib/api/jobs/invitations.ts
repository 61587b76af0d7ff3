import { rpc } from '../../rpc';
import { dataOf } from '../result';
import type { JobPay } from './cardTypes';
import { jobsError } from './JobsError';
import type { Part } from './myWork';
import type { Maybe } from './values';

export type JobInvite = JobPay & {
  invite_id: string;
  job_card_id: string;
  status: 'pending' | 'viewed' | 'accepted' | 'declined';
  created_at: string;
  title: string;
  role: string;
  category_group: string;
  message: string | null;
  employer_name: string | null;
  employer_rating: number;
};
type Invitation = Partial<Record<'jobCardId' | 'workerUserId' | 'workerProfileId' | 'message', Maybe<string>>>;

export async function v3InviteWorker({ jobCardId, workerUserId, workerProfileId, message }: Invitation) {
  if (!jobCardId || !workerUserId) throw new Error('Job and worker are required.');
  const invitation = {
    p_job_card_id: jobCardId,
    p_worker_user_id: workerUserId,
    p_worker_profile_id: workerProfileId || null,
    p_message: message || null,
  };
  return dataOf(rpc('job_v3_invite_worker', invitation), jobsError('Could not send the invitation'));
}

export const v3RespondInvite = (inviteId: string, action: 'accepted' | 'declined') =>
  dataOf(
    rpc('job_v3_respond_invite', { p_invite_id: inviteId, p_action: action }),
    jobsError('Could not update the invitation'),
  );

/** Those that wait for an answer come first. */
export const v3MyInvites = (status: JobInvite['status'] | null = null, { limit = 100, offset = 0 }: Part = {}) =>
  dataOf(
    rpc('job_v3_my_invites', { p_status: status, p_limit: limit, p_offset: offset }),
    jobsError('Could not load invitations'),
  );
