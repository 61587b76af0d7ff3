/*
 * Draws the small parts that task pages are put together from, such as a status pill, a progress
 * bar and a card of counts. They keep no state and draw from their props alone. The parts that
 * show a status ask `taskFormats` for its tone or colour, and the counts are read from a queue
 * through `countOf`.
 */
import type { ReactNode } from 'react';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { StatusPill } from '../../kit/adminStatus';
import type { ButtonProps } from '../../kit/Button';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import type { ChoiceProps } from '../../kit/Chip';
import { Figures } from '../../kit/Figures';
import { Segmented } from '../../kit/Segmented';
import { countOf, type Queue } from '../../kit/useQueue';
import { colourOf, percentDone, toneOf } from './taskFormats';

/** Segments inside a page, whose margins they would otherwise add to. */
export function Seg<Value>(choice: ChoiceProps<Value>) {
  // The negative margin takes back a side padding of `S.xl`. `style` stands after the spread, so
  // one passed in `choice` is replaced, not merged.
  return <Segmented {...choice} style={{ marginHorizontal: -S.xl, paddingTop: 0, paddingBottom: 0 }} />;
}

export const Pill = ({ status }: { status: string }) => <StatusPill label={status} tone={toneOf(status)} />;

export function ProgressBar({ done, total }: { done: number; total: number }) {
  // One share sets the width, the colour and the text, so they can't disagree. The bar changes
  // colour at exactly 100.
  const share = percentDone(done, total);
  return (
    <Row gap={S.md}>
      <Stack grow radius={R.chip} background={C.fill} style={{ overflow: 'hidden' }}>
        <Stack background={share === 100 ? C.good : C.accent} style={{ width: `${share}%`, height: 8 }} />
      </Stack>
      <AdminText tabular look="meta">{`${done}/${total} (${share}%)`}</AdminText>
    </Row>
  );
}

/** The top of a card: its title over a line of facts, and something at the right. */
export const Heading = ({ title, meta, children }: { title: string; meta?: string | null; children?: ReactNode }) => (
  <Row align="flex-start" gap={S.md}>
    <Stack grow gap={3}>
      <AdminText look="rowTitle">{title}</AdminText>
      {meta ? <AdminText look="meta">{meta}</AdminText> : null}
    </Stack>
    {children}
  </Row>
);

/** A card's buttons, side by side as far as they fit. */
export function Buttons({ busy, buttons }: { busy: boolean; buttons: readonly (ButtonProps | false)[] }) {
  // A `false` entry draws nothing, so a caller can write `condition && {...}`. The label is the
  // key and must differ within a row. A button's own props come last and replace the `disabled`
  // and `style` given here.
  return (
    <Row wrap gap={S.sm}>
      {buttons.map(
        (button) =>
          button && <Button key={button.label} size="md" disabled={busy} style={{ flexGrow: 1 }} {...button} />,
      )}
    </Row>
  );
}

type CountsProps = { title: string; of: Queue<{ status: string }>; labels: Record<string, string> };

/** How many of the loaded rows have each status. */
export function Counts({ title, of: list, labels }: CountsProps) {
  // The figures follow the order of `labels`. A status without a label gets no figure of its own.
  // Before the rows are there, the filter is skipped and `countOf` gets undefined for them.
  const byStatus = Object.entries(labels).map(([status, label]) => ({
    label,
    value: countOf(
      list,
      list.item?.filter((row) => row.status === status),
    ),
    color: colourOf(status),
  }));
  return (
    <Card title={title}>
      <Figures columns={3} figures={[{ label: 'Total', value: countOf(list) }, ...byStatus]} />
    </Card>
  );
}
