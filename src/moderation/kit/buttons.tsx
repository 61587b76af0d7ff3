/*
 * Turns a named kind into colours, a border and a shadow on top of `Press`, which adds the
 * shrinking and the disabled look. `ActionButton` draws its `label` as words, while `IconButton`
 * draws only the icon and hands its `label` on to `Press`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import type { Glyph } from '@/design/theme/icons';
import { C, E, R, T, TAP } from '@/design/theme/moderation';
import { ModText } from './ModText';
import { Press } from './Press';

const KINDS = {
  primary: { background: C.accent, border: C.accent, color: C.onAccent, lift: E.primary },
  secondary: { background: C.surface, border: C.hairline, color: C.inkMuted, lift: null },
  destructive: { background: C.dangerTint, border: C.dangerTintBorder, color: C.dangerInk, lift: null },
  solidDanger: { background: C.danger, border: C.danger, color: C.onAccent, lift: E.danger },
};
/**
 * Taken from the table, so an entry added there becomes a legal kind without a second edit.
 */
export type ButtonKind = keyof typeof KINDS;

type Shared = { label: string; onPress?(): void; disabled?: boolean; style?: StyleProp<ViewStyle> };
type ActionProps = Shared & {
  icon?: Glyph;
  kind?: ButtonKind;
  /** Its share of a row; 0 leaves it as wide as its words. */
  flex?: number;
};

export function ActionButton({ label, icon, kind = 'primary', flex = 1, style, ...press }: ActionProps) {
  // `color` is for the words and the icon, `lift` for the style; only the background and border
  // that remain are spread onto `Press`.
  const { color, lift, ...frame } = KINDS[kind];
  // Later styles win, so a caller can raise the least height of 46, as `SheetButtons` does with
  // 50. At `flex` 0 the key is left out and the content sets the width.
  return (
    <Press
      {...frame}
      {...press}
      row
      center
      gap={6}
      padX={14}
      radius={R.pill}
      label={label}
      style={[{ minHeight: 46 }, flex > 0 && { flex }, lift, style]}
    >
      {icon && <Icon name={icon} size={15} color={color} />}
      {/* The padding keeps the marks above and below Hindi letters from being cut off. */}
      <ModText shrink numberOfLines={2} align="center" style={[T.button, { color, paddingVertical: 3 }]}>
        {label}
      </ModText>
    </Press>
  );
}

/**
 * Passes `TAP` as `least` in place of the 0 that `Press` sets. Without a `tone` it looks like
 * `surface`.
 */
export function IconButton({ icon, tone, ...press }: Shared & { icon: Glyph; tone?: 'surface' | 'tint' }) {
  const isTinted = tone === 'tint';
  return (
    <Press
      {...press}
      center
      least={TAP}
      radius={R.pill}
      background={isTinted ? C.accentTint : C.surface}
      border={isTinted ? C.accentTintBorder : C.hairline}
    >
      <Icon name={icon} size={19} color={isTinted ? C.accentInk : C.ink} />
    </Press>
  );
}
