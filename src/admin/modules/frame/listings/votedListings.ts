/*
 * Derives from a listing's status and flags the pill it shows, its stage in the review queue and
 * the buttons an admin gets. The caller supplies `moderate`, which does the writing, and the
 * wording of the removal. Nothing here keeps state, so a changed row has to be passed in again to
 * get its new buttons.
 */
import type { Tone } from '@/design/theme/admin';
import { HIDDEN, type ListingAction } from './listings';

// What places and events have in common: the city votes them live, so they have the same statuses and actions.

export const VOTED_STATUS_CHIPS = [
  { value: 'live', label: 'Live' },
  { value: 'pending', label: 'Pending' },
  { value: 'in_review', label: 'Review' },
  { value: 'removed', label: 'Removed' },
  { value: 'all', label: 'All' },
];

const PILLS: Record<string, { label: string; tone?: Tone }> = {
  live: { label: 'LIVE', tone: 'ok' },
  pending: { label: 'PENDING', tone: 'warn' },
  in_review: { label: 'REVIEW', tone: 'identity' },
  expired_review: { label: 'EXPIRED' },
  rejected: { label: 'REJECTED', tone: 'bad' },
  removed: { label: 'REMOVED', tone: 'bad' },
};

type Voted = { status: string; isFlagged: boolean };

/**
 * A pull shows only on a live listing; a removed one still reads REMOVED. A status without a pill,
 * such as "past", reads "PAST" and has no tone.
 */
export const statusPill = ({ status, isPulled }: { status: string; isPulled: boolean }) =>
  isPulled && status === 'live' ? HIDDEN : (PILLS[status] ?? { label: status.toUpperCase() });

/** How far the case of a listing has come that waits in the review queue. */
export function stageOf({ status, isFlagged }: Voted) {
  // Tested before the flag, so a flagged listing that is still pending counts as "new".
  if (status === 'pending' || status === 'in_review') return 'new';
  return isFlagged && status !== 'removed' ? 'flagged' : null;
}
/** Throws where it fails. */
type Moderate = (action: 'approve' | 'remove' | 'relist' | 'flag' | 'unflag', reason?: string) => Promise<unknown>;

export function votedActions<Row extends Voted>(
  row: Row,
  moderate: Moderate,
  removal: { label: string; message: string },
) {
  const approve: ListingAction<Row> = {
    label: 'Approve → Live',
    kind: 'primary',
    run: () => moderate('approve'),
    done: 'Action applied: approve',
  };
  const flag: ListingAction<Row> = {
    label: row.isFlagged ? 'Unflag' : 'Flag',
    // Answers with the flipped flag, so the sheet stays open and its button turns from Flag to
    // Unflag. If `moderate` throws, nothing is flipped.
    async change() {
      await moderate(row.isFlagged ? 'unflag' : 'flag');
      return { isFlagged: !row.isFlagged } as Partial<Row>;
    },
  };
  const remove: ListingAction<Row> = {
    label: removal.label,
    kind: 'danger',
    confirm: { title: 'Remove listing?', message: removal.message, yes: 'Remove' },
    run: () => moderate('remove', 'Admin removed (live listings)'),
    done: 'Action applied: remove',
  };
  const relist: ListingAction<Row> = {
    label: 'Relist',
    kind: 'primary',
    run: () => moderate('relist'),
    done: 'Action applied: relist',
  };
  // Returned by name, so that the caller sets the order. `approve` is false for a listing that is
  // live, past or removed, and a removed one gets Relist in the place of Remove.
  return {
    approve: !['live', 'past', 'removed'].includes(row.status) && approve,
    flag,
    remove: row.status === 'removed' ? relist : remove,
  };
}
