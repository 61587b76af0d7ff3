/*
 * Draws a cross centred in a square that is large enough for a finger, and hands presses to its
 * parent.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { a11yLabel } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import { COLOR } from '../theme/theme';
import { Icon } from './Icon';
import { Tap } from './Tap';

type Props = {
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Of the cross alone; the area to press doesn't follow it.
   */
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The cross that leads out of whatever lies over the screen. */
export function CloseButton({ onPress, disabled, size = 20, color = COLOR.body, style }: Props) {
  // At least 48, more where the accessibility settings ask for it: a `tap` of 60 gives 60. `style`
  // comes later and can override it.
  const area = Math.max(48, useAccessibility().tap);
  return (
    <Tap
      center
      label={a11yLabel('a11y_close')}
      disabled={disabled}
      onPress={onPress}
      style={[{ width: area, height: area }, style]}
    >
      <Icon name="close" size={size} color={color} />
    </Tap>
  );
}
