/*
 * Draws the cards for single figures: a wrapping grid, the card itself and the small bar chart in
 * its last row. KpiCard reads its delta as a number once and hands it to Change, which gets an
 * arrow and colours from directionOf and prints the size without a sign. The bars take their
 * heights from sparkHeights. The help button lies over the card as a sibling of the pressable
 * part, and the label row leaves room for it on the right.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S, SH, tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from '../AdminText';
import { MaybePress } from '../Press';
import { sparkHeights } from './chartMath';
import { CornerHelp } from './StatGrid';

type Props = {
  label: string;
  value: string | number;
  /** The change against the time before. */
  delta?: number | string | null;
  deltaSuffix?: string;
  /**
   * Oldest value first, as the bars are drawn from left to right in this order. Fewer than two
   * values draw no chart.
   */
  spark?: readonly number[];
  /**
   * Colours both the strip at the card's left edge and the bars of the chart.
   */
  accent?: string;
  icon?: Glyph;
  hint?: string;
  /** Its button takes the icon's place. */
  helpKey?: string;
  onPress?: () => void;
};

/**
 * Each card asks for 31% of the line, so three take 93% and leave the rest for the gaps. Where 31%
 * would be less than 130 wide, fewer fit and the others wrap. The cards grow, so a line that is
 * not full is still filled.
 */
export const KpiGrid = ({ children }: { children: ReactNode }) => (
  <Row wrap align="stretch" gap={S.sm}>
    {children}
  </Row>
);

/** One figure of a `KpiGrid`. */
export function KpiCard({ label, value, delta, deltaSuffix = '%', spark = [], accent = C.brand, ...more }: Props) {
  const { icon, hint, helpKey, onPress } = more;
  // Number(null) is 0, which would show a missing delta as an unchanged "0.0%". NaN fails the
  // isFinite test below instead, so no badge is drawn. A text like "4.5" becomes 4.5, and one that
  // is no number drops the badge too.
  const change = Number(delta ?? Number.NaN);
  return (
    <Stack style={{ flexGrow: 1, flexBasis: '31%', minWidth: 130 }}>
      <MaybePress radius={R.lg} onPress={onPress} style={[CARD, SH.card]}>
        <Row align="stretch" gap={S.sm} pad={S.md} style={{ flexGrow: 1 }}>
          <Stack radius={R.pill} background={accent} style={{ width: 3 }} />
          <Stack grow gap={4}>
            <Row gap={S.xs} style={helpKey ? { marginRight: S.xxl } : null}>
              <AdminText grow look="small">
                {label}
              </AdminText>
              {icon && !helpKey && <Icon name={icon} size={14} color={C.textFaint} />}
            </Row>
            <AdminText look="display3" numberOfLines={1}>
              {value}
            </AdminText>
            <Row gap={S.xs}>
              {Number.isFinite(change) && <Change by={change} suffix={deltaSuffix} />}
              <AdminText grow look="small" size={10} color={C.textFaint} lines={1}>
                {hint}
              </AdminText>
              {spark.length > 1 && <Sparkline data={spark} width={60} height={20} color={accent} />}
            </Row>
          </Stack>
        </Row>
      </MaybePress>
      {helpKey ? <CornerHelp metricKey={helpKey} /> : null}
    </Stack>
  );
}

/**
 * It grows to fill its stack, which the grid stretches to the tallest of the line, so that
 * neighbouring cards end level.
 */
const CARD = { flexGrow: 1, borderWidth: 1, borderColor: C.border, borderRadius: R.lg, backgroundColor: C.surface };

/**
 * A rise takes the tone "ok" and a fall "bad", whatever the figure measures. Exactly 0 gets the
 * flat icon and the default tone.
 */
function directionOf(change: number) {
  if (change > 0) return { icon: 'arrow-up', ...tone('ok') } as const;
  return change < 0 ? ({ icon: 'arrow-down', ...tone('bad') } as const) : ({ icon: 'remove', ...tone() } as const);
}

/**
 * The arrow carries the sign, so the text drops it: -12.34 with "%" becomes a down arrow and
 * "12.3%". The direction comes from the unrounded number, so 0.04 still points up beside "0.0%".
 */
function Change({ by, suffix }: { by: number; suffix: string }) {
  const { icon, fg, soft } = directionOf(by);
  return (
    <Row gap={2} padX={6} padY={1} radius={R.pill} background={soft}>
      <Icon name={icon} size={10} color={fg} />
      <AdminText look="badge" size={10} weight={900} color={fg}>
        {Math.abs(by).toFixed(1) + suffix}
      </AdminText>
    </Row>
  );
}

type SparkProps = { data?: readonly unknown[]; width?: number | '100%'; height?: number; color?: string };

/**
 * Without data it keeps its size and shows a pale strip, so the layout around it does not move.
 * Heights are percentages of `height`: 5 and 10 give bars of 50% and 100%, and a 0 beside them
 * still gets 4%. Bars are keyed by place because values may repeat.
 */
export function Sparkline({ data = [], width = 80, height = 24, color = C.brand }: SparkProps) {
  return (
    <Row
      align="flex-end"
      gap={1}
      radius={R.xs}
      background={data.length ? undefined : C.surfaceAlt}
      style={{ width, height }}
    >
      {[...sparkHeights(data).entries()].map(([place, percent]) => (
        <Stack key={place} grow radius={2} background={color} style={{ height: `${percent}%`, opacity: 0.85 }} />
      ))}
    </Row>
  );
}
