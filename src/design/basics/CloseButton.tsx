import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { a11yLabel } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import { COLOR } from '../theme/theme';

type Props = {
  onPress?: () => void;
  disabled?: boolean;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The cross that leads out of whatever lies over the screen. */
export function CloseButton({ onPress, disabled, size = 20, color = COLOR.body, style }: Props) {
  const area = Math.max(48, useAccessibility().tap);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={a11yLabel('a11y_close')}
      disabled={disabled}
      onPress={onPress}
      style={[styles.area, { width: area, height: area }, style]}
    >
      <Ionicons name="close" size={size} color={color} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ area: { alignItems: 'center', justifyContent: 'center' } });
