import type { RentalRequest } from '../api/rentals/records';
import { rightNow } from '../clock';

const WEEK = 7 * 86_400_000;

/** What it takes to tell how a rental stands. */
export type RentalFacts = Pick<
  RentalRequest,
  'status' | 'is_closed' | 'deposit_due_at' | 'cancel_requested_at' | 'cancel_reason' | 'flow_bucket' | 'start_date'
>;

/**
 * How a rental stands, in one word. Once the thing is back, only its deposit is left, and a stay whose code was forgotten runs
 * like any other.
 */
export function shownStatus(facts: Partial<RentalFacts>) {
  const { status, is_closed, deposit_due_at, cancel_requested_at, cancel_reason, flow_bucket, start_date } = facts;
  if (deposit_due_at && !is_closed) return cancel_requested_at ? 'cancelled_deposit_due' : 'deposit_due';
  // It may have taken place all the same.
  if (status === 'cancelled' && cancel_reason === 'Nobody said that it had begun') return 'auto_closed';
  const runsOn = flow_bucket === 'long_term' && Date.parse(start_date ?? '') < rightNow() - WEEK;
  return status === 'handoff_unverified' && runsOn ? 'active' : status;
}
