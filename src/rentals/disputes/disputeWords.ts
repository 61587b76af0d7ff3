import { at, findText, type TextKey } from '@/design/texts/rentals';
import type { RentalDispute } from '@/lib/api/rentals/records';
import { decisionWord } from '@/shared/deals/disputes';

/** A complaint about the deposit is one of its own, as only that decides whether it has to go back. */
export const DEPOSIT_REASON = 'deposit_not_returned';

export const RENTAL_DISPUTE_REASONS: { id: string; key: TextKey }[] = [
  { id: 'item_damaged', key: 'rm_dr_damaged' },
  { id: 'item_lost', key: 'rm_dr_lost' },
  { id: 'item_not_returned', key: 'rm_dr_not_returned' },
  { id: 'item_not_as_described', key: 'rm_dr_not_described' },
  { id: 'late_return_unpaid', key: 'rm_dr_late_return' },
  { id: DEPOSIT_REASON, key: 'rm_dr_deposit' },
  { id: 'payment_issue', key: 'rm_dr_payment' },
  { id: 'scam', key: 'rm_dr_scam' },
  { id: 'other', key: 'rm_dr_other' },
];

/** What filing one costs. */
export const DISPUTE_FEE_NC = 10;

/** Of a complaint and of its reply, in characters. */
export const STATEMENT = { least: 10, most: 1000 };

export const dspReasonWord = (reason: string, lang: string) =>
  at(RENTAL_DISPUTE_REASONS.find(({ id }) => id === reason)?.key ?? 'rm_dr_other', lang);

type Decided = Pick<RentalDispute, 'filed_by' | 'status' | 'resolution' | 'resolution_note'>;

/** What staff have decided, with their note: of a shared deposit, only that names the sum. */
export function decisionText(dispute: Decided, uid: string, lang: string) {
  const decision = decisionWord(dispute, uid, lang);
  return decision && [decision, dispute.resolution_note].filter(Boolean).join('\n');
}

export const dspStatusWord = (status: string, lang: string) =>
  findText(status === 'under_review' ? 'dsp_under_review' : `dsp_status_${status}`, lang) ??
  at('dsp_status_open', lang);
