/*
 * Draws the pieces of the desk's hub: section headings, cards for urgent items and a row for each
 * queue. They hold no state; `hubSummary` has already worked out the counts, ages and risk, and
 * presses go back to the caller through `onPress`. `CARD` gives both pressable parts the same
 * frame.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, CARD_PAD, E, R, S, T } from '@/design/theme/moderation';
import { Chip, CountPill } from '../kit/chips';
import { Twin } from '../kit/labels';
import { ModText } from '../kit/ModText';
import { Press } from '../kit/Press';
import { Wheel } from '../kit/states';
import { HIGH_RISK, type HubSummary } from './hubSummary';

/**
 * Spread as props on `Press`, before the part's own props, so those win where both set the same
 * one.
 */
export const CARD = { pad: CARD_PAD, radius: R.card, background: C.surface, border: C.hairline };

/**
 * The Hindi title sits in a growing stack, which pushes `children` to the far end of the row.
 */
export function SectionHead({ title, titleHi, children }: { title: string; titleHi: string; children?: ReactNode }) {
  return (
    <Row gap={S.sm} style={{ marginTop: S.sm }}>
      <ModText heading style={T.sectionTitle}>
        {title}
      </ModText>
      <Stack grow>
        <Twin>{titleHi}</Twin>
      </Stack>
      {children}
    </Row>
  );
}

/**
 * The chip turns to danger from a risk of 8, the same bound that makes a queue hot. An age of
 * 'now' stands alone, while any other gets "old" after it.
 */
export function UrgentCard({ item, onPress }: { item: HubSummary['urgent'][number]; onPress(): void }) {
  return (
    <Press {...CARD} gap={S.s} style={[E.card, { width: 216 }]} onPress={onPress}>
      <Row gap={S.s} justify="space-between">
        <Chip label={item.queueTitle} tone={item.risk >= HIGH_RISK ? 'danger' : 'accent'} />
        <ModText style={T.rowMeta}>{item.age === 'now' ? item.age : `${item.age} old`}</ModText>
      </Row>
      <ModText numberOfLines={2} style={T.rowLabel}>
        {item.title}
      </ModText>
      <ModText numberOfLines={2} style={[T.rowMeta, { flexGrow: 1 }]}>
        {item.why}
      </ModText>
      <Row gap={S.xs}>
        <ModText style={[T.chip, { color: C.accentInk }]}>Review now</ModText>
        <Icon name="arrow-forward" size={13} color={C.accentPressed} />
      </Row>
    </Press>
  );
}

/**
 * `row.loading` is true only until the first load ends, so a later refresh leaves the count in
 * place instead of the wheel. `row.count` is text, such as "20+" where more cards wait unread.
 */
export function QueueRow({ row, onPress }: { row: HubSummary['hubRows'][number]; onPress(): void }) {
  return (
    <Press {...CARD} row gap={S.md} testID={`queue-${row.id}`} style={[E.card, { minHeight: 66 }]} onPress={onPress}>
      <Stack
        aria-hidden
        center
        radius={R.iconChip}
        background={row.hot ? C.dangerTint : C.accentTint}
        style={{ width: 40, height: 40 }}
      >
        <ModText style={[T.cardTitle, { color: row.hot ? C.dangerInk : C.accentInk }]}>{row.mark}</ModText>
      </Stack>
      <Stack grow>
        <Row wrap gap={S.s}>
          <ModText shrink numberOfLines={1} style={T.rowLabel}>
            {row.label}
          </ModText>
          {row.hot && <Chip label="HIGH RISK" tone="danger" style={{ paddingVertical: 0 }} />}
        </Row>
        <Twin>{row.labelHi}</Twin>
        <ModText numberOfLines={2} style={T.rowMeta}>
          {row.loading ? 'Loading…' : row.meta}
        </ModText>
      </Stack>
      {row.loading ? <Wheel /> : <CountPill count={row.count} />}
      <Icon name="chevron-forward" size={16} color={C.chevron} />
    </Press>
  );
}
