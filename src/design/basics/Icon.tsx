import Ionicons from '@expo/vector-icons/Ionicons';
import type { StyleProp, TextStyle } from 'react-native';
import type { Glyph } from '../theme/icons';
import { COLOR, type ColorName } from '../theme/theme';

export type IconProps = { name: Glyph; size?: number; tone?: ColorName; color?: string; style?: StyleProp<TextStyle> };

/** Screen readers skip it: the words beside it, or the label of its `Tap`, say what it means. */
export function Icon({ name, size = 20, tone = 'body', color = COLOR[tone], style }: IconProps) {
  return <Ionicons aria-hidden name={name} size={size} color={color} style={style} />;
}
