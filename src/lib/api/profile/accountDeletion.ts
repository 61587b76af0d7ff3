import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf, logged, replyOf } from '../result';

/** The account goes in thirty days, unless the person cancels. */
export const requestAccountDeletion = (reason?: string) =>
  replyOf(logged('[profile] deletion request', rpc('account_request_deletion', { p_reason: reason || null })));

export const cancelAccountDeletion = () =>
  replyOf(logged('[profile] deletion cancelled', rpc('account_cancel_deletion')));

/** `due_at` is null while it hangs on rupees that are still to come. */
export type DeletionRequest = Tables<'account_deletion_requests'>;

export async function getDeletionStatus(): Promise<DeletionRequest | null> {
  const id = await getCachedUserId();
  if (!id) return null;
  // Answering none after a failure would hide a pending deletion.
  return dataOf(supabase.from('account_deletion_requests').select('*, due_at').eq('user_id', id).maybeSingle());
}
