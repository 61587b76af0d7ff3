import type { StyleProp, ViewStyle } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';
import { Button } from './Button';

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
export function ModuleButton({ look = 'filled', color, ...button }: Props) {
  const { scale } = useAccessibility();
  return (
    <Button
      {...button}
      look={look}
      color={look === 'outlined' ? COLOR.ink : color}
      iconColor={look === 'outlined' ? color : undefined}
      iconSize={scale(18)}
      padX={18}
      radius={RADIUS.chip}
      text={{ weight: 900 }}
    />
  );
}
