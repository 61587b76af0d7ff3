import { withVisible } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, RADIUS } from '../theme/theme';
import { Busy } from './Busy';
import { Icon } from './Icon';
import { Tap, type TapProps } from './Tap';
import { Text, type TextProps } from './Text';

export type ButtonProps = Omit<TapProps, 'children'> & {
  label: string;
  /** What screen readers say, where the label alone is too little. */
  a11y?: string;
  look?: 'filled' | 'outlined' | 'tinted' | 'text';
  /** `large` is for the one action that a screen or sheet leads to. */
  size?: 'normal' | 'large';
  /** The fill of a filled button, the words of any other. */
  color?: string;
  icon?: Glyph;
  iconRight?: Glyph;
  iconSize?: number;
  iconColor?: string;
  /** False for a button that looks as if disabled, but says what is missing when pressed. */
  ready?: boolean;
  /** Changes to the label's size, weight or colour. */
  text?: TextProps;
};

export function Button({
  label,
  a11y = label,
  look = 'filled',
  size = 'normal',
  color = COLOR.brandDeep,
  icon,
  iconRight,
  iconSize = 18,
  iconColor,
  text,
  ready = true,
  ...tap
}: ButtonProps) {
  const { font } = useAccessibility();
  const isLarge = size === 'large';
  // Grey, as white words on a faded colour are hard to read.
  const isGrey = look === 'filled' && !tap.busy && (!ready || Boolean(tap.disabled));
  const ink = isGrey ? COLOR.muted : (text?.color ?? (look === 'filled' ? COLOR.onDark : color));
  const fill = { filled: isGrey ? COLOR.fill : color, outlined: COLOR.surface, tinted: `${color}14`, text: undefined }[
    look
  ];
  const picture = (name?: Glyph) =>
    name && <Icon name={name} size={iconSize} color={isGrey ? ink : (iconColor ?? ink)} />;
  return (
    <Tap
      row
      center
      gap="sm"
      padX={look === 'text' ? 'md' : 16}
      padY="sm"
      radius={RADIUS.md}
      background={fill}
      border={look === 'outlined' ? COLOR.lineStrong : undefined}
      least={isLarge ? Math.max(56, font.minTap) : font.minTap}
      label={withVisible(label, a11y)}
      {...tap}
      style={[tap.disabled && !tap.busy && !isGrey && { opacity: 0.5 }, tap.style]}
    >
      {tap.busy ? (
        <Busy color={ink} />
      ) : (
        <>
          {picture(icon)}
          <Text shrink size={isLarge ? 'action' : 'body'} weight={800} align="center" {...text} color={ink}>
            {label}
          </Text>
          {picture(iconRight)}
        </>
      )}
    </Tap>
  );
}
