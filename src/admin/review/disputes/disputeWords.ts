import type { Tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import type { AdminRentalDispute } from '@/lib/api/admin/disputes';

type Status = { value: string; label: string; tone: Tone };
const OPEN: Status = { value: 'open', label: 'Open', tone: 'warn' };

export const DISPUTE_STATUS_META: Status[] = [
  OPEN,
  { value: 'responded', label: 'Responded', tone: 'identity' },
  { value: 'resolved', label: 'Resolved', tone: 'ok' },
  { value: 'dismissed', label: 'Dismissed', tone: 'neutral' },
];
export const DISPUTE_FILTERS = [{ value: 'all', label: 'All' }, ...DISPUTE_STATUS_META];

/** A dispute that is under review shows and counts as open. */
export const statusOf = ({ status }: AdminRentalDispute) =>
  DISPUTE_STATUS_META.find(({ value }) => value === status) ?? OPEN;
export const isClosed = ({ status }: AdminRentalDispute) => status === 'resolved' || status === 'dismissed';

const DISPUTE_REASON_LABELS: Record<string, string> = {
  item_damaged: 'Item Damaged',
  item_lost: 'Item Lost',
  item_not_returned: 'Not Returned',
  item_not_as_described: 'Not as Described',
  late_return_unpaid: 'Late / Unpaid',
  payment_issue: 'Payment Issue',
  scam: 'Suspected Scam',
  other: 'Other',
};
export const reasonOf = ({ reason }: AdminRentalDispute) => DISPUTE_REASON_LABELS[reason] ?? (reason || '—');
export const itemOf = (dispute: AdminRentalDispute) => dispute.rental_request?.rental_item?.title ?? 'Unknown Item';

// The app holds no rent or deposit, so no outcome moves money.
export const DISPUTE_OUTCOMES: { id: string; label: string; icon: Glyph; description: string }[] = [
  { id: 'favour_filer', label: 'Favour Filer', icon: 'person-add-outline', description: 'Filer wins.' },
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
