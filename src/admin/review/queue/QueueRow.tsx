/*
 * Draws one queue item as a card with an SLA stripe, a checkbox and a pressable body. The body has
 * two layouts, columns on a wide screen and stacked lines otherwise, and both build on the same
 * small helpers so that they show the same facts. Selection lives in the caller; the row is told
 * its state and reports presses.
 */
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S, tone } from '@/design/theme/admin';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { AdminText } from '../../kit/AdminText';
import { KindTag, SlaStripe, StatusPill } from '../../kit/adminStatus';
import { Card } from '../../kit/Card';
import { ageLabel, dotted } from '../../kit/formats';
import { Press } from '../../kit/Press';
import { useIsWide } from '../../kit/useIsWide';
import { metaFor, slaFor } from '../queueKinds';

/**
 * `isSelected` concerns this item, whereas `isSelecting` tells whether a selection is under way in
 * the list.
 */
type Props = { item: ModQueueItem; isSelected: boolean; isSelecting: boolean; onToggle(): void; onOpen(): void };

/**
 * The checkbox toggles in either mode. The body opens the item until a selection is under way;
 * from then on it toggles too, so that more items can be picked without aiming at the checkbox.
 */
export function QueueRow({ item, isSelected, isSelecting, onToggle, onOpen }: Props) {
  const isWide = useIsWide();
  return (
    <Card padded={false}>
      <Row align="stretch">
        <SlaStripe tone={slaFor(item.sla_state).tone} />
        <Press
          center
          role="checkbox"
          selected={isSelected}
          label={`${isSelected ? 'Deselect' : 'Select'} ${item.title}`}
          onPress={onToggle}
          style={{ width: 48 }}
        >
          <Icon name={isSelected ? 'checkbox' : 'square-outline'} size={22} color={isSelected ? C.ink : C.muted} />
        </Press>
        <Stack grow>
          <Press variant="row" onPress={isSelecting ? onToggle : onOpen}>
            {isWide ? <OneLine item={item} /> : <Stacked item={item} />}
          </Press>
        </Stack>
      </Row>
    </Card>
  );
}

/**
 * The handle gets its "@" only when there is one, so a missing handle doesn't leave a lone sign
 * behind.
 */
const aboutOf = ({ subtitle, poster_handle }: ModQueueItem) => dotted(subtitle, poster_handle && `@${poster_handle}`);
const cityOf = (item: ModQueueItem) => item.city_name ?? 'All cities';

/**
 * The subtitle line is left out when `aboutOf` gives an empty text, which saves its gap. OneLine
 * keeps that cell even when empty, because there it holds the columns in place.
 */
function Stacked({ item }: { item: ModQueueItem }) {
  const meta = metaFor(item.kind);
  return (
    <Stack gap={S.sm} padY={S.lg} style={{ paddingRight: S.xl }}>
      <Row gap={S.sm}>
        <KindTag tone={meta.tone} label={meta.label} />
        <AdminText grow look="meta" numberOfLines={1}>
          {cityOf(item)}
        </AdminText>
        <Age item={item} />
      </Row>
      <AdminText look="rowTitle" lines={2}>
        {item.title}
      </AdminText>
      {aboutOf(item) ? <AdminText lines={2}>{aboutOf(item)}</AdminText> : null}
      <Row wrap gap={S.sm}>
        <State item={item} />
      </Row>
    </Stack>
  );
}

/** On a desk's screen, in columns. */
function OneLine({ item }: { item: ModQueueItem }) {
  // Each row is laid out on its own, so columns line up from card to card through the fixed
  // widths: 150 for the kind, 30% for the title, 100 for the city and 36 for the age. The subtitle
  // takes what remains.
  const meta = metaFor(item.kind);
  return (
    <Row gap={S.lg} padY={S.md} style={{ minHeight: 48, paddingRight: S.xl }}>
      <Row style={{ width: 150 }}>
        <KindTag tone={meta.tone} label={meta.label} />
      </Row>
      <AdminText look="rowTitle" lines={2} style={{ width: '30%' }}>
        {item.title}
      </AdminText>
      <AdminText grow lines={2}>
        {aboutOf(item)}
      </AdminText>
      <Row gap={S.sm}>
        <State item={item} />
      </Row>
      <AdminText look="meta" numberOfLines={1} style={{ width: 100 }}>
        {cityOf(item)}
      </AdminText>
      <Row justify="flex-end" style={{ width: 36 }}>
        <Age item={item} />
      </Row>
    </Row>
  );
}

/**
 * The colour follows the SLA state and not the number of hours, so two items of equal age can
 * differ in colour.
 */
const Age = ({ item }: { item: ModQueueItem }) => (
  <AdminText look="bodyStrong" color={tone(slaFor(item.sla_state).tone).fg}>
    {ageLabel(item.age_hours)}
  </AdminText>
);

/**
 * Returns a fragment, so the surrounding Row spaces the parts, and wraps them in the stacked
 * layout.
 */
function State({ item }: { item: ModQueueItem }) {
  // A kind without `decide` also says where it is decided, for example "Decided in Payouts" for a
  // withdrawal.
  const { label, place = label, decide } = metaFor(item.kind);
  const sla = slaFor(item.sla_state);
  return (
    <>
      {!decide && <AdminText look="meta">{`Decided in ${place}`}</AdminText>}
      <StatusPill compact tone={sla.tone} label={sla.label} />
    </>
  );
}
