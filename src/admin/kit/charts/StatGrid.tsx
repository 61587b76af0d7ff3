/*
 * Draws a grid of tiles, each with a label, a figure and optional extras such as a tag, small bars
 * and a hint. StatGrid places each Tile and its CornerHelp as siblings in one stack, and the stack
 * is what positions the button. Tile prepares the shown text and the bar fractions first, then
 * uses the text both on screen and in the label of the press.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, E, R, S, type Tone } from '@/design/theme/admin';
import { AdminText } from '../AdminText';
import { KindTag } from '../adminStatus';
import { HelpButton } from '../help/HelpButton';
import { MaybePress } from '../Press';
import { fractions } from './chartMath';

export type Stat = {
  key?: string | number;
  label: string;
  value?: string | number | null;
  /**
   * Finished text, shown as it is. Its colour comes from `deltaTone` and is not worked out from
   * the sign.
   */
  delta?: string | null;
  deltaTone?: Tone;
  hint?: string;
  spark?: readonly number[];
  helpKey?: string;
  onPress?: () => void;
};

type Props = { stats: readonly Stat[]; columns?: 2 | 3; style?: StyleProp<ViewStyle> };

/**
 * Two tiles of 47% or three of 30% leave the rest of the line for the gaps, and growing takes up
 * what remains. With five stats in two columns, the fifth fills its line alone. The label is the
 * key where none is given, so stats with equal labels need keys of their own.
 */
export function StatGrid({ stats, columns = 2, style }: Props) {
  return (
    <Row wrap align="stretch" gap={S.md} style={style}>
      {stats.map((stat) => (
        <Stack key={stat.key ?? stat.label} style={{ flexGrow: 1, width: columns === 3 ? '30%' : '47%' }}>
          <Tile stat={stat} />
          {stat.helpKey ? <CornerHelp metricKey={stat.helpKey} /> : null}
        </Stack>
      ))}
    </Row>
  );
}

/** It lies over its tile, not in it: a button inside a button is lost to screen readers. */
export const CornerHelp = ({ metricKey }: { metricKey: string }) => (
  <Stack style={{ position: 'absolute', top: S.sm, right: S.sm }}>
    <HelpButton metricKey={metricKey} />
  </Stack>
);

/**
 * `bars` is the largest number of values drawn, and `height` that of the tallest possible bar.
 */
const SPARK = { bars: 8, height: 22 };

function Tile({ stat: { label, value, delta, deltaTone, hint, spark = [], helpKey, onPress } }: { stat: Stat }) {
  // Only null and undefined become a dash. A 0 turns into the text "0", which also survives the
  // filter in the label below.
  const shown = String(value ?? '—');
  // Cut to the last eight before scaling, so an older peak does not flatten the bars in view.
  // Values 2 and 4 give 0.5 and 1, drawn 11 and 22 high, and a 0 still gets 3. The newest value is
  // last and has the accent colour.
  const bars = fractions(spark.slice(-SPARK.bars));
  return (
    <MaybePress
      radius={R.xl}
      label={[label, shown, delta, hint].filter(Boolean).join('. ')}
      onPress={onPress}
      style={[{ flexGrow: 1, minHeight: 92, borderRadius: R.xl, backgroundColor: C.surface }, E.card]}
    >
      <Stack gap={S.sm} pad={S.lg} style={{ paddingBottom: S.md }}>
        <AdminText look="meta" weight={600} lines={1} style={helpKey ? { marginRight: S.xl } : null}>
          {label}
        </AdminText>
        <Row wrap gap={S.sm}>
          <AdminText shrink look="number" lineHeight={28} numberOfLines={1}>
            {shown}
          </AdminText>
          <KindTag label={delta} tone={deltaTone} />
        </Row>
        {bars.length > 0 && (
          <Row align="flex-end" gap={3} style={{ height: SPARK.height }}>
            {[...bars.entries()].map(([place, fraction]) => (
              <Stack
                key={place}
                grow
                radius={2}
                background={place === bars.length - 1 ? C.accent : C.fillStrong}
                style={{ height: Math.max(3, Math.round(fraction * SPARK.height)) }}
              />
            ))}
          </Row>
        )}
        {hint ? (
          <AdminText look="meta" size={11} color={C.fainter} lines={2}>
            {hint}
          </AdminText>
        ) : null}
      </Stack>
    </MaybePress>
  );
}
