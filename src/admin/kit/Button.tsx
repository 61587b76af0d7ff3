/*
 * Provides the console's two buttons, one with a label and one with only an icon, both built on
 * `Press`. The labelled one takes its colours and shadow from a table by `kind`, and gives them up
 * for one common look while it is disabled or busy. Both call the handler without arguments, so it
 * does not receive the press event.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/design/basics/Icon';
import { C, E, LAYOUT, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from './AdminText';
import { Press } from './Press';

/**
 * The keys are also the values `kind` may take, so a new look needs only a new entry. `lift` is
 * the shadow, null for kinds that lie flat.
 */
const KINDS = {
  primary: { fill: C.accent, color: C.onAccent, lift: E.accent },
  dark: { fill: C.ink, color: C.onInk, lift: E.raised },
  outline: { fill: C.fill, color: C.ink, lift: null },
  danger: { fill: C.badSoft, color: C.badText, lift: null },
  ghost: { fill: 'transparent', color: C.inkSoft, lift: null },
};
const OFF = { fill: C.disabled, color: C.disabledText, lift: null };
const HEIGHTS = { lg: LAYOUT.button, md: LAYOUT.minTap, sm: 36 };

export type ButtonProps = {
  label: string;
  onPress?: () => unknown;
  kind?: keyof typeof KINDS;
  size?: keyof typeof HEIGHTS;
  icon?: Glyph;
  iconRight?: Glyph;
  disabled?: boolean;
  /**
   * Puts a spinner in place of icons and words. The label is still handed to `Press`, so the
   * button keeps its spoken name.
   */
  busy?: boolean;
  /** Its share of a row of buttons. */
  flex?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

export function Button({
  label,
  kind = 'outline',
  size = 'lg',
  icon,
  iconRight,
  disabled,
  busy,
  ...more
}: ButtonProps) {
  const { fill, color, lift } = disabled || busy ? OFF : KINDS[kind];
  // `more.style` comes last in the list, so a caller can override height, flex and ground.
  return (
    <Press
      row
      center
      gap={S.sm}
      // The large ones stretch, and need the room for their words.
      padX={size === 'lg' ? S.md : S.xl}
      radius={R.lg}
      label={more.accessibilityLabel ?? label}
      disabled={disabled}
      busy={busy}
      onPress={() => more.onPress?.()}
      style={[{ height: HEIGHTS[size], flex: more.flex, borderRadius: R.lg, backgroundColor: fill }, lift, more.style]}
    >
      {busy ? (
        <ActivityIndicator aria-hidden color={color} />
      ) : (
        <>
          {icon && <Icon name={icon} size={16} color={color} />}
          <AdminText shrink look="button" size={size === 'sm' ? 12.5 : undefined} color={color} numberOfLines={1}>
            {label}
          </AdminText>
          {iconRight && <Icon name={iconRight} size={16} color={color} />}
        </>
      )}
    </Press>
  );
}

type IconButtonProps = {
  icon: Glyph;
  /**
   * Required, since an icon alone gives a screen reader nothing to say.
   */
  accessibilityLabel: string;
  onPress?: () => unknown;
  tint?: string;
  bg?: string;
  /**
   * Side of the square; the icon takes 45% of it, rounded, so the default of 40 gives 18.
   */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

export function IconButton({ icon, tint = C.ink, bg = C.fill, size = 40, ...more }: IconButtonProps) {
  // `hitSlop` adds 6 on each side, so a button of 40 answers to touches over 52.
  return (
    <Press
      center
      radius={R.chip}
      background={bg}
      hitSlop={6}
      label={more.accessibilityLabel}
      onPress={() => more.onPress?.()}
      style={[{ width: size, height: size }, more.style]}
    >
      <Icon name={icon} size={Math.round(size * 0.45)} color={tint} />
    </Press>
  );
}
