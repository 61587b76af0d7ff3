import Ionicons from '@expo/vector-icons/Ionicons';
import type { Ref } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type View, type ViewStyle } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, MODULE, type ModuleKey, RADIUS, SPACE } from '../theme/theme';

export type ChipProps = {
  moduleKey?: ModuleKey;
  label: string;
  icon?: Glyph;
  iconColor?: string;
  active?: boolean;
  activeColor?: string;
  /** For chips that change the view or clear it: they stand back behind the filters. */
  tone?: 'muted';
  role?: 'button' | 'switch' | 'tab';
  a11y?: string;
  /** Whether the list that the chip can open is open. */
  chevron?: boolean;
  /** To measure where the chip is, and open something below it. */
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

export function Chip({
  moduleKey,
  label,
  icon,
  iconColor,
  active = false,
  activeColor,
  tone,
  role = 'button',
  a11y = label,
  chevron,
  ref,
  style,
  onPress,
}: ChipProps) {
  const { font, tap } = useAccessibility();
  const theme = moduleKey && MODULE[moduleKey];
  const filled = activeColor ?? theme?.dark ?? COLOR.brand;
  const color = active ? COLOR.onDark : tone === 'muted' ? COLOR.muted : COLOR.ink800;
  const state = role === 'switch' ? { 'aria-checked': active } : role === 'tab' ? { 'aria-selected': active } : {};
  return (
    <Pressable
      ref={ref}
      accessibilityRole={role}
      accessibilityLabel={a11y}
      aria-expanded={chevron}
      {...state}
      hitSlop={{ top: 4, bottom: 4 }}
      onPress={onPress}
      style={[styles.chip, { minHeight: tap - 4 }, active && { backgroundColor: filled, borderColor: filled }, style]}
    >
      {icon && <Ionicons name={icon} size={15} color={active ? color : (iconColor ?? theme?.accent ?? COLOR.muted)} />}
      <Text style={{ fontSize: font.meta, fontWeight: active ? '900' : '700', color }}>{label}</Text>
      {chevron !== undefined && (
        <Ionicons
          name={chevron ? 'chevron-up' : 'chevron-down'}
          size={14}
          color={active ? COLOR.onDark : COLOR.muted}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: SPACE.lg,
    backgroundColor: COLOR.bg,
    borderWidth: 1,
    borderColor: COLOR.line,
    borderRadius: RADIUS.chip,
  },
});
