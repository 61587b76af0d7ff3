import type { StyleProp, ViewStyle } from 'react-native';
import type { Glyph } from '../theme/icons';
import { COLOR } from '../theme/theme';
import { Icon } from './Icon';
import { Stack } from './Stack';

type Props = {
  name: Glyph;
  /** The side of the tile. */
  size?: number;
  iconSize?: number;
  color?: string;
  background?: string;
  /** A circle without it. */
  radius?: number;
  style?: StyleProp<ViewStyle>;
};

/** An icon on a tinted circle or square. */
export function IconTile({ name, size = 40, iconSize = size / 2, color = COLOR.brandDeep, style, ...look }: Props) {
  const { background = `${color}14`, radius = size / 2 } = look;
  return (
    <Stack center background={background} radius={radius} style={[{ width: size, height: size }, style]}>
      <Icon name={name} size={iconSize} color={color} />
    </Stack>
  );
}
