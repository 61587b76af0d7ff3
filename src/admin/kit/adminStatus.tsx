/*
 * Draws the small coloured marks of a status: pills and tags with text, dots, and a stripe for the
 * side of a row. The theme turns a tone into a strong and a soft colour. Pill and tag hand these
 * to the shared bubble as text and ground, while the ringed dot takes the soft one for its ring.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Stack } from '@/design/basics/Stack';
import { tone as coloursOf, R, type Tone } from '@/design/theme/admin';
import { AdminText } from './AdminText';

type Styled = { style?: StyleProp<ViewStyle> };
type BubbleProps = Styled & {
  label: string | number;
  color: string;
  fill: string;
  /**
   * Used as least height and least width alike, so a single digit never makes the bubble narrower
   * than this; a longer label widens it.
   */
  height?: number;
  padX?: number;
  radius?: number;
  size?: number;
};

/** A few letters or a count on a coloured ground: what all pills, tags and badges are made of. */
export function Bubble({ label, color, fill, height = 19, padX = 5, radius = R.chip, size, style }: BubbleProps) {
  return (
    <Stack
      center
      padX={padX}
      radius={radius}
      background={fill}
      style={[{ minHeight: height, minWidth: height }, style]}
    >
      <AdminText look="badge" size={size} color={color} numberOfLines={1}>
        {label}
      </AdminText>
    </Stack>
  );
}

type MarkProps = Styled & { tone?: Tone; label?: string | null };

export function StatusPill({ tone, label, compact, style }: MarkProps & { compact?: boolean }) {
  const { fg, soft } = coloursOf(tone);
  const shape = compact ? { height: 19, padX: 7 } : { height: 22, padX: 9 };
  // A missing or empty label draws nothing, so `RuledRow` can pass its optional tag without a
  // check.
  return label ? <Bubble label={label} color={fg} fill={soft} size={11} {...shape} style={style} /> : null;
}

export function KindTag({ tone, label, style }: MarkProps) {
  const { fg, soft } = coloursOf(tone);
  return label ? (
    <Bubble label={label} color={fg} fill={soft} height={20} padX={8} radius={R.sm} style={style} />
  ) : null;
}

/**
 * Lies on every side, so the default dot of 8 takes up 8 + 2 × 3.5 = 15.
 */
const RING = 3.5;

/** `size` is that of the dot itself; its pale ring lies around it. */
export function StatusDot({ tone, size = 8, style }: Styled & { tone?: Tone; size?: number }) {
  const { fg, soft } = coloursOf(tone);
  return (
    <Stack pad={RING} radius={R.chip} background={soft} style={style}>
      <Dot color={fg} size={size} />
    </Stack>
  );
}

/**
 * Takes a finished colour, not a tone, so that `HealthPill` can bring the one of its tier.
 */
export const Dot = ({ color, size = 8 }: { color: string; size?: number }) => (
  <View style={{ width: size, height: size, borderRadius: R.chip, backgroundColor: color }} />
);

/** As high as the row that holds it. */
export const SlaStripe = ({ tone = 'ok' }: { tone?: Tone }) => (
  <View style={{ width: 4, alignSelf: 'stretch', backgroundColor: coloursOf(tone).fg }} />
);
