/*
 * These are small display pieces for quiz statistics: a heading, a bar list and a card with a
 * chart of columns. They hold no state and fetch nothing; callers pass in the numbers, and the
 * chart kit does the drawing.
 */
import { C, S } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { type Bar, BarList } from '../../kit/charts/BarList';
import { Columns } from '../../kit/charts/Columns';
import { fractions } from '../../kit/charts/chartMath';

export const Heading = ({ children }: { children: string }) => (
  <AdminText heading look="small" weight={700} style={{ marginTop: S.sm }}>
    {children}
  </AdminText>
);

/** A 0 still shows a sliver. */
export function Bars({ bars, emptyLabel }: { bars: Bar[]; emptyLabel?: string }) {
  // Widths are matched to bars by position, so both lists must keep one order. A fraction of 0.01
  // is raised to 0.03, while 0.4 stays as it is.
  const widths = fractions(bars.map(({ value }) => value));
  return (
    <BarList
      emptyLabel={emptyLabel}
      bars={bars.map((bar, place) => ({ ...bar, pct: Math.max(0.03, widths[place] ?? 0) }))}
    />
  );
}

type TrendProps<Key extends string> = { title: string; data: ({ d: string } & Record<Key, number>)[]; valueKey: Key };

export function TrendBars<Key extends string>({ title, data, valueKey }: TrendProps<Key>) {
  const [first, last] = [data[0], data.at(-1)];
  // Empty data draws no card at all. With one entry, first and last are the same object, so both
  // ends of the axis carry the same label.
  if (!first || !last) return null;
  return (
    <Card title={title}>
      <Columns
        least={6}
        colors={[C.brand]}
        columns={data.map((day) => ({ key: day.d, parts: [day[valueKey]] }))}
        axis={[first.d, last.d]}
      />
    </Card>
  );
}
