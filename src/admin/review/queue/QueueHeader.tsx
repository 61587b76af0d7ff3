import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { AdminText } from '../../kit/AdminText';
import { IconButton } from '../../kit/Button';
import { ChoiceChips } from '../../kit/Chip';
import { dotted } from '../../kit/formats';
import { OwnMatters } from '../../kit/ownMatters';
import { Segmented } from '../../kit/Segmented';
import { metaFor } from '../queueKinds';
import { tally } from '../wording';

const VIEWS = [
  { value: 'list', label: 'List' },
  { value: 'focus', label: 'Focus' },
];

type Props = {
  /** All of the facet, and those of them that the chosen kind leaves. */
  items: ModQueueItem[];
  shown: ModQueueItem[];
  /** What concerns this admin isn't among the items. */
  waitingForOthers: number;
  kind: string;
  view: string;
  onKind(kind: string): void;
  onView(view: string): void;
};

export function QueueHeader({ items, shown, waitingForOthers, kind, view, onKind, onView }: Props) {
  const breached = shown.filter((item) => item.sla_state === 'breach').length;
  const kinds = tally(items.map((item) => item.kind)).map(([value, count]) => ({
    value,
    count,
    label: metaFor(value).label,
  }));
  return (
    <>
      <Row gap={S.md}>
        <AdminText grow look="meta">
          {dotted(`${shown.length} waiting`, breached > 0 && `${breached} breached`, 'oldest first')}
        </AdminText>
        <Segmented
          value={view}
          options={VIEWS}
          onChange={onView}
          style={{ width: 140, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 0 }}
        />
      </Row>
      {view === 'list' && <OwnMatters count={waitingForOthers} />}
      {/* The chips stay while a kind is chosen: once its last item is decided they are the way back. */}
      {(kinds.length > 1 || kind !== 'ALL') && (
        <ChoiceChips
          bleed
          value={kind}
          onChange={onKind}
          options={[{ value: 'ALL', label: 'All kinds', count: items.length }, ...kinds]}
        />
      )}
    </>
  );
}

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
