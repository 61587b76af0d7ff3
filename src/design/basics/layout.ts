import type { FlexAlignType, ViewStyle } from 'react-native';
import { SPACE } from '../theme/theme';

/** A step of `SPACE`, or an exact number. */
export type Space = keyof typeof SPACE | number;

/** How `Stack`, `Row`, `Card` and `Tap` lay out their children. */
export type Layout = {
  /** Side by side, centred on one line. */
  row?: boolean;
  gap?: Space;
  pad?: Space;
  padX?: Space;
  padY?: Space;
  align?: FlexAlignType;
  justify?: ViewStyle['justifyContent'];
  /** Centred both ways. */
  center?: boolean;
  wrap?: boolean;
  /** Takes the room that its neighbours leave. */
  grow?: boolean;
  background?: string;
  radius?: number;
  /** The colour of a border one point wide. */
  border?: string;
};

export const space = (value?: Space) => (typeof value === 'string' ? SPACE[value] : value);

/** Turns the layout properties into a style, and hands back all others. */
export function splitLayout<Props extends Layout>(props: Props) {
  const { row, gap, pad, padX, padY, align, justify, center, wrap, grow, background, radius, border, ...rest } = props;
  const style: ViewStyle = {};
  if (row) style.flexDirection = 'row';
  if (row || center || align) style.alignItems = align ?? 'center';
  if (center || justify) style.justifyContent = justify ?? 'center';
  if (wrap) style.flexWrap = 'wrap';
  if (grow) style.flex = 1;
  if (gap) style.gap = space(gap);
  if (pad) style.padding = space(pad);
  if (padX !== undefined) style.paddingHorizontal = space(padX);
  if (padY !== undefined) style.paddingVertical = space(padY);
  if (background) style.backgroundColor = background;
  if (radius) style.borderRadius = radius;
  if (border) Object.assign(style, { borderWidth: 1, borderColor: border });
  return [style, rest] as const;
}
