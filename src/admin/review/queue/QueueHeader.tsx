/*
 * Draws the strip above the queue and the bar that reports a finished decision. The header takes
 * its numbers from the server's counts by kind, not from the loaded rows, so they stay right when
 * the queue is longer than what was read. The chosen kind and view belong to the caller; a press
 * reports the new value through `onKind` or `onView`, and the new props redraw the header.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { ModQueueRow } from '@/lib/api/admin/modQueue';
import { AdminText } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { ChoiceChips } from '../../kit/Chip';
import { dotted } from '../../kit/formats';
import { OwnMatters } from '../../kit/ownMatters';
import { Segmented } from '../../kit/Segmented';
import { metaFor } from '../queueKinds';

/**
 * These values are compared as plain strings, "list" below and "focus" in ReviewQueue, so a
 * renamed value has to change there too.
 */
const VIEWS = [
  { value: 'list', label: 'List' },
  { value: 'focus', label: 'Focus' },
];

type Props = {
  /**
   * Answer for the whole queue, whatever kind is chosen; the chip counts depend on that.
   */
  queue: ModQueueRow;
  /** Those of the facet. */
  kinds: string[];
  /**
   * One key of `kinds`, or "ALL" for every kind of the facet.
   */
  kind: string;
  view: string;
  onKind(kind: string): void;
  onView(view: string): void;
};

/** How many wait in these kinds, also beyond the rows that were loaded. */
export const waitingIn = ({ counts_by_kind }: ModQueueRow, kinds: string[]) =>
  kinds.reduce((sum, kind) => sum + (counts_by_kind[kind] ?? 0), 0);

export function QueueHeader({ queue, kinds, kind, view, onKind, onView }: Props) {
  // "ALL" means the kinds of this facet, so the totals leave out what waits under other tabs.
  const chosen = kind === 'ALL' ? kinds : [kind];
  // A kind with no late entry adds 0. With 2 breaches in events and none recorded for discover,
  // the line says "2 breached"; at 0 that part is passed as `false`.
  const breached = chosen.reduce((sum, kind) => sum + (queue.late_by_kind[kind]?.breach ?? 0), 0);
  return (
    <>
      <Row gap={S.md}>
        <AdminText grow look="meta">
          {dotted(`${waitingIn(queue, chosen)} waiting`, breached > 0 && `${breached} breached`, 'oldest first')}
        </AdminText>
        <Segmented
          value={view}
          options={VIEWS}
          onChange={onView}
          style={{ width: 140, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 }}
        />
      </Row>
      {view === 'list' && <OwnMatters count={queue.waiting_for_others} />}
      {/* The chips stay while a kind is chosen: once its last item is decided they are the way back. */}
      {(kinds.length > 1 || kind !== 'ALL') && (
        <ChoiceChips
          bleed
          value={kind}
          onChange={onKind}
          options={[
            { value: 'ALL', label: 'All kinds', count: waitingIn(queue, kinds) },
            ...kinds.map((value) => ({ value, label: metaFor(value).label, count: queue.counts_by_kind[value] })),
          ]}
        />
      )}
    </>
  );
}

/**
 * `isFailure` sets the role as well as the colours: screen readers announce an alert at once, but
 * a status politely.
 */
type Result = { text: string; isFailure: boolean; onDismiss(): void };

/** What became of the last decisions. */
export const ResultBar = ({ text, isFailure, onDismiss }: Result) => (
  <Row
    role={isFailure ? 'alert' : 'status'}
    gap={S.md}
    pad={S.md}
    radius={R.md}
    background={isFailure ? C.badSoft : C.goodSoft}
    style={{ marginHorizontal: S.xl, marginTop: S.md }}
  >
    <Icon name={isFailure ? 'alert-circle' : 'checkmark-circle'} size={16} color={isFailure ? C.badText : C.good} />
    <AdminText grow color={isFailure ? C.badText : C.ink} lines={3}>
      {text}
    </AdminText>
    <IconButton icon="close" size={32} bg="transparent" accessibilityLabel="Dismiss" onPress={onDismiss} />
  </Row>
);
