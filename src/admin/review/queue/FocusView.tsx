/*
 * Shows one queue item with its record, its facts and the buttons that decide it, and lets the
 * reviewer step to the ones beside it. The position is owned by the caller: the arrows and "Skip"
 * only ask for a new one through onMove. The item's kind and SLA state are looked up for their
 * labels and tones, and the decisions themselves come from itemActions.
 */
import type { ReactNode } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import type { ModQueueItem } from '@/lib/api/admin/modQueue';
import { ActionRow } from '../../kit/ActionRow';
import { AdminText } from '../../kit/AdminText';
import { KindTag, StatusPill } from '../../kit/adminStatus';
import { Button, IconButton } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { Facts } from '../../kit/Facts';
import { ageLabel } from '../../kit/formats';
import { Page } from '../../kit/Page';
import { useIsWide } from '../../kit/useIsWide';
import { metaFor, slaFor } from '../queueKinds';
import { ItemRecord } from './ItemRecord';
import { type ItemHandlers, itemActions } from './itemActions';

/**
 * The handlers for the decisions are part of the props, so that they can be collected with a rest
 * and passed on whole.
 */
type Props = ItemHandlers & {
  item: ModQueueItem;
  /**
   * Counts from 0. The line between the arrows adds 1 for the reader.
   */
  position: number;
  /** Those that were loaded, and all that wait. */
  total: number;
  waiting: number;
  header: ReactNode;
  onMove(position: number): void;
  onOpen(): void;
};

/** The queue, one item at a time. */
export function FocusView({ item, position, total, waiting, header, onMove, onOpen, ...handlers }: Props) {
  const meta = metaFor(item.kind);
  const sla = slaFor(item.sla_state);
  const isWide = useIsWide();
  // Stops at the last loaded item: with 20 loaded, position 19 stays 19. "Skip" uses the same
  // step, so it does not wrap round to the start.
  const next = () => onMove(Math.min(position + 1, total - 1));

  // The photos must be in sight beside the buttons that decide.
  const headline = (
    <Card>
      <Row gap={S.sm}>
        <KindTag tone={meta.tone} label={meta.label} />
        <AdminText grow look="meta" numberOfLines={1}>
          {item.city_name ?? 'All cities'}
        </AdminText>
        <StatusPill compact tone={sla.tone} label={sla.label} />
      </Row>
      <AdminText look="sheetTitle" lines={4}>
        {item.title}
      </AdminText>
      {item.subtitle ? <AdminText lines={5}>{item.subtitle}</AdminText> : null}
    </Card>
  );
  // Made once and placed in either layout below, as are the headline and the facts.
  const record = <ItemRecord item={item} />;
  // On a narrow screen these come after the record, so that the photos are not pushed down by
  // them.
  const facts = (
    <>
      <Card padded={false}>
        <Facts
          rows={[
            ['Waiting', ageLabel(item.age_hours)],
            ['City', item.city_name],
            ['Kind', meta.label],
          ]}
        />
      </Card>
      <AdminText look="meta">{meta.what}</AdminText>
      <Button size="md" label="See the full record" onPress={onOpen} />
    </>
  );
  // The counter is set against those waiting, while the arrows are bounded by those loaded. With
  // 20 loaded of 57 waiting, the last reachable item reads "20 of 57". An arrow at its end turns
  // faint but can still be pressed, and then asks for the position it already has. The actions
  // stand outside Page, apart from its content.
  return (
    <>
      <Page>
        {header}
        <Row>
          <IconButton
            icon="chevron-back"
            accessibilityLabel="Previous"
            tint={position === 0 ? C.fainter : C.ink}
            onPress={() => onMove(Math.max(position - 1, 0))}
          />
          <AdminText grow look="bodyStrong" align="center">{`${position + 1} of ${waiting}`}</AdminText>
          <IconButton
            icon="chevron-forward"
            accessibilityLabel="Next"
            tint={position === total - 1 ? C.fainter : C.ink}
            onPress={next}
          />
        </Row>
        {isWide ? (
          <Row align="flex-start" gap={S.md}>
            <Stack gap={S.md} style={{ width: '30%' }}>
              {headline}
              {facts}
            </Stack>
            <Stack grow>{record}</Stack>
          </Row>
        ) : (
          <>
            {headline}
            {record}
            {facts}
          </>
        )}
      </Page>
      <ActionRow actions={itemActions(item, { label: 'Skip', onPress: next }, handlers)} />
    </>
  );
}
