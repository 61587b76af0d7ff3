/*
 * Draws small rounded marks in the moderation colours. `Chip` only informs and `SelectChip` can be
 * pressed, both coloured from `TONES`, while `CountPill` shows a number that arrives as text. None
 * of them holds state: a pressed `SelectChip` changes its look only when the host passes a new
 * `active`.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { MARK_RADIUS } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import type { Glyph } from '@/design/theme/icons';
import { C, R, T, TAP } from '@/design/theme/moderation';
import { ModText } from './ModText';
import { Press } from './Press';

/**
 * `ink` and `outline` are the pair between which `SelectChip` switches for chosen and not chosen.
 */
const TONES = {
  neutral: { background: C.neutralChip, border: C.neutralChip, color: C.inkMuted },
  accent: { background: C.accentTint, border: C.accentTintBorder, color: C.accentInk },
  danger: { background: C.dangerTintBorder, border: C.dangerTintBorder, color: C.dangerInk },
  success: { background: C.successTint, border: C.successTintBorder, color: C.success },
  ink: { background: C.ink, border: C.ink, color: C.onAccent },
  outline: { background: C.surface, border: C.hairline, color: C.inkMuted },
};
export type ChipTone = keyof typeof TONES;

type Styled = { style?: StyleProp<ViewStyle> };
type ChipProps = Styled & { label?: string | null; tone?: ChipTone; icon?: Glyph; textStyle?: StyleProp<TextStyle> };

export function Chip({ label, tone = 'neutral', icon, style, textStyle }: ChipProps) {
  // Without a label even a given icon is not drawn, so an optional field can be passed straight
  // in.
  if (!label) return null;
  const { color, background } = TONES[tone];
  // With a single line and these limits a long label is cut short instead of pushing its row
  // wider.
  return (
    <Row
      background={background}
      gap={4}
      padX={9}
      padY={4}
      radius={MARK_RADIUS}
      style={[{ maxWidth: '100%', flexShrink: 1 }, style]}
    >
      {icon && <Icon name={icon} size={11} color={color} />}
      <ModText shrink numberOfLines={1} style={[T.chipSmall, { color }, textStyle]}>
        {label}
      </ModText>
    </Row>
  );
}

export function SelectChip({
  label,
  active,
  onPress,
  style,
}: Styled & { label: string; active?: boolean; onPress(): void }) {
  const { color, ...frame } = TONES[active ? 'ink' : 'outline'];
  // The chip is 34 high and `hitSlop` adds 5 above and below, so a finger has 44 to hit.
  // `minWidth` does the same for the width of short words.
  return (
    <Press
      {...frame}
      center
      padX={13}
      radius={R.pill}
      hitSlop={5}
      onPress={onPress}
      style={[{ height: 34, minWidth: TAP }, style]}
    >
      <ModText numberOfLines={1} style={[T.chip, { color, fontWeight: active ? '700' : '600' }]}>
        {label}
      </ModText>
    </Press>
  );
}

export function CountPill({ count }: { count: string }) {
  // Compared as text: exactly `'0'` gets the pale look, and any other string, such as `'12'`, the
  // dark one.
  const isAny = count !== '0';
  return (
    <Stack
      center
      padX={8}
      radius={R.pill}
      background={isAny ? C.ink : C.hairlineCool}
      style={{ minHeight: 28, minWidth: 28 }}
    >
      <ModText size={12.5} weight={700} color={isAny ? C.onAccent : C.inkMuted}>
        {count}
      </ModText>
    </Stack>
  );
}
