import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS, SPACE } from '../theme/theme';

type Props = {
  label: string;
  icon?: Glyph;
  /** A module's dark colour. */
  color: string;
  look?: 'filled' | 'outlined' | 'text';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A button in the colour of the module that a page is about. */
export function ModuleButton({ label, icon, color, look = 'filled', onPress, style }: Props) {
  const { font, tap, scale } = useAccessibility();
  const filled = look === 'filled';
  const ofText = filled ? COLOR.onDark : look === 'outlined' ? COLOR.ink : color;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[
        styles.button,
        { minHeight: tap },
        filled && { backgroundColor: color },
        look === 'outlined' && styles.outlined,
        style,
      ]}
    >
      {icon && <Ionicons name={icon} size={scale(18)} color={filled ? COLOR.onDark : color} />}
      <Text style={[styles.label, { fontSize: font.body, color: ofText }]}>{label}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingHorizontal: 18,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.chip,
  },
  outlined: { backgroundColor: COLOR.surface, borderWidth: 1, borderColor: COLOR.lineStrong },
  label: { flexShrink: 1, fontWeight: '900', textAlign: 'center' },
});
