/*
 * Turns the codes of a dispute into the words, tones and choices that a reviewer sees. The
 * functions take the dispute and read the fields they need from it, so a caller passes the row as
 * it came; depositReturn takes the rental request instead. An unknown status or reason falls back
 * to something that can be shown, so a new code does not break a screen. The outcomes exist in one
 * base list for rentals, and a marketplace dispute gets the same list with some entries altered.
 */
import type { Tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import type { AdminDispute } from '@/lib/api/admin/disputes';
import { isDepositBack } from '@/lib/rentals/isDepositBack';

type Status = { value: string; label: string; tone: Tone };
/**
 * Stands apart from the list so that statusOf can fall back to it when a status has no entry
 * there.
 */
const OPEN: Status = { value: 'open', label: 'Open', tone: 'warn' };

export const DISPUTE_STATUS_META: Status[] = [
  OPEN,
  { value: 'responded', label: 'Responded', tone: 'identity' },
  { value: 'resolved', label: 'Resolved', tone: 'ok' },
  { value: 'dismissed', label: 'Dismissed', tone: 'neutral' },
];
export const DISPUTE_FILTERS = [{ value: 'all', label: 'All' }, ...DISPUTE_STATUS_META];

/** A dispute that is under review shows and counts as open. */
export const statusOf = ({ status }: AdminDispute) => DISPUTE_STATUS_META.find(({ value }) => value === status) ?? OPEN;
/**
 * Reads the raw status, not the result of statusOf, so an unknown status counts as not closed.
 */
export const isClosed = ({ status }: AdminDispute) => status === 'resolved' || status === 'dismissed';

const DISPUTE_REASON_LABELS: Record<string, string> = {
  item_damaged: 'Item Damaged',
  item_lost: 'Item Lost',
  item_not_returned: 'Not Returned',
  item_not_as_described: 'Not as Described',
  late_return_unpaid: 'Late / Unpaid',
  item_not_received: 'Not Received',
  seller_no_show: "Seller Didn't Come",
  buyer_no_show: "Buyer Didn't Come",
  counterfeit: 'Counterfeit',
  deposit_not_returned: 'Deposit Not Returned',
  payment_issue: 'Payment Issue',
  scam: 'Suspected Scam',
  other: 'Other',
};
/**
 * An unknown code is shown as it is, and an empty one becomes a dash. The inner test needs ||
 * because ?? would let an empty string through.
 */
export const reasonOf = ({ reason }: AdminDispute) => DISPUTE_REASON_LABELS[reason] ?? (reason || '—');
/**
 * The rented item's title comes first, then the listing of the offer, as a dispute may carry
 * either one.
 */
export const itemOf = ({ rental_request, offer }: AdminDispute) =>
  rental_request?.rental_item?.title ?? offer?.listing?.title ?? 'Unknown Item';
/**
 * The checks go from the earliest event to the latest. With neither a promise nor a receipt, a
 * return date is not looked at. With a receipt and a return date but is_closed false, the result
 * is 'Only the owner says so'.
 */
export function depositReturn(request: NonNullable<AdminDispute['rental_request']>) {
  if (!request.deposit_promised_at && !request.deposit_received_at) return 'Nobody says that it was given';
  if (!request.deposit_returned_at) return 'Nobody says so';
  return request.is_closed && isDepositBack(request) ? 'Confirmed by the renter' : 'Only the owner says so';
}
export const MODULE_NAMES = { rentals: 'Rental', market: 'Marketplace' } as const;

type Outcome = { id: string; label: string; icon: Glyph; description: string };

// The app holds no rent, deposit or price, so no outcome moves money.
export const DISPUTE_OUTCOMES: Outcome[] = [
  {
    id: 'favour_filer',
    label: 'Favour Filer',
    icon: 'person-add-outline',
    description: 'Filer wins. Before the pickup, or if it never came back, the rental ends.',
  },
  { id: 'favour_accused', label: 'Favour Accused', icon: 'person-outline', description: 'Accused wins.' },
  {
    id: 'split',
    label: 'Split 50/50',
    icon: 'git-compare-outline',
    description: 'Compromise. Both sides share it equally.',
  },
  {
    id: 'dismiss',
    label: 'Dismiss',
    icon: 'close-circle-outline',
    description: 'Frivolous dispute. Filer loses 10 reputation.',
  },
];

/**
 * Keyed by the id in the base list. The entry for dismiss also replaces the id, so a marketplace
 * dispute yields 'dismissed' where a rental yields 'dismiss'.
 */
const FOR_A_DEAL: Record<string, Partial<Outcome>> = {
  favour_filer: {
    description:
      'Filer wins, and may leave an open deal at no cost. After a no-show, a fraud, or if nothing was received, it ends.',
  },
  favour_accused: { description: 'Accused wins, and may leave an open deal at no cost.' },
  dismiss: { id: 'dismissed' },
};

/**
 * Copies the entries before changing them, so the shared rental list stays intact. 'split' has no
 * entry in FOR_A_DEAL, and spreading undefined adds nothing, so it passes unchanged.
 */
export const outcomesOf = ({ module }: AdminDispute) =>
  module === 'rentals' ? DISPUTE_OUTCOMES : DISPUTE_OUTCOMES.map((one) => ({ ...one, ...FOR_A_DEAL[one.id] }));
