/*
 * Draws labelled horizontal bars, each with its figure above the track. All values go through
 * `fractions` together, and each track then glides from empty to its share. A bar with a `pct`
 * uses that for its length, yet its value still counts in the shares of the others.
 */
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { Row, Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, M, R, S, type Tone } from '@/design/theme/admin';
import { AdminText, EmptyLine } from '../AdminText';
import { useGlide } from '../motion';
import { MaybePress } from '../Press';
import { fractions } from './chartMath';

export type Bar = {
  key?: string | number;
  /**
   * Serves as the key when `key` is left out, so bars with equal labels need keys.
   */
  label: string;
  value: number | string;
  /** Shown in place of the value. */
  display?: string;
  /** From 0 to 1, in place of its part of the largest value. */
  pct?: number;
  /**
   * Left out, it counts as `accent`, which is painted in `C.accent` and not in the tone's `fg`.
   */
  tone?: Tone;
  onPress?: () => void;
};

type Props = { bars: readonly Bar[]; emptyLabel?: string; style?: StyleProp<ViewStyle> };

export function BarList({ bars, emptyLabel = 'No data yet.', style }: Props) {
  if (bars.length === 0) return <EmptyLine>{emptyLabel}</EmptyLine>;
  const relative = fractions(bars.map(({ value }) => value));
  return (
    <Stack gap={S.lg} style={style}>
      {bars.map(({ key, label, value, display, pct, tone = 'accent', onPress }, index) => (
        <MaybePress key={key ?? label} onPress={onPress}>
          <Row align="baseline" gap={S.md} style={{ marginBottom: S.sm }}>
            <AdminText grow lines={1}>
              {label}
            </AdminText>
            <AdminText tabular look="rowTitle" numberOfLines={1}>
              {display ?? value}
            </AdminText>
          </Row>
          <Track fraction={pct ?? relative[index] ?? 0} color={tone === 'accent' ? C.accent : coloursOf(tone).fg} />
        </MaybePress>
      ))}
    </Stack>
  );
}

function Track({ fraction, color }: { fraction: number; color: string }) {
  const filled = useGlide(fraction, { from: 0, duration: M.bar });
  // A fraction of 0.25 gives a width of 25%. Without the clamp a `pct` of 1.2 would run on to
  // 120%.
  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
  return (
    <Stack radius={R.sm} background={C.fill} style={{ overflow: 'hidden' }}>
      <Animated.View style={{ width, height: 8, borderRadius: R.sm, backgroundColor: color }} />
    </Stack>
  );
}
