import type { ReactNode, Ref } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import { withVisible } from '../language/labels';
import { useAccessibility } from '../theme/accessibility';
import type { Glyph } from '../theme/icons';
import { COLOR, MODULE, type ModuleKey, RADIUS } from '../theme/theme';
import { Icon } from './Icon';
import { Tap } from './Tap';
import { Text, type TextProps } from './Text';

export type ChipProps = {
  moduleKey?: ModuleKey;
  label: string;
  icon?: Glyph;
  iconColor?: string;
  active?: boolean;
  activeColor?: string;
  /** For chips that change the view or clear it: they are less prominent than filters. */
  tone?: 'muted';
  role?: 'button' | 'switch' | 'tab' | 'radio' | 'checkbox';
  a11y?: string;
  /** Whether the list that the chip can open is open. */
  chevron?: boolean;
  /** To measure where the chip is, and open something below it. */
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  /** Changes to the label's size or weight. */
  text?: TextProps;
  iconSize?: number;
  /** Stands after the label, such as a count. */
  children?: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
};

/** A filter or a choice that is on or off. */
export function Chip({
  moduleKey,
  label,
  icon,
  iconColor,
  iconSize = 15,
  active,
  activeColor,
  tone,
  ...more
}: ChipProps) {
  const { role = 'button', a11y = label, chevron, text, children, ...tap } = more;
  const theme = moduleKey && MODULE[moduleKey];
  const filled = activeColor ?? theme?.dark ?? COLOR.brand;
  const color = active ? COLOR.onDark : tone === 'muted' ? COLOR.muted : COLOR.ink800;
  return (
    <Tap
      row
      gap={6}
      padX="lg"
      radius={RADIUS.chip}
      background={active ? filled : COLOR.bg}
      border={active ? filled : COLOR.line}
      least={useAccessibility().tap - 4}
      hitSlop={{ top: 4, bottom: 4 }}
      role={role}
      label={withVisible(label, a11y)}
      expanded={chevron}
      selected={role !== 'button' ? Boolean(active) : chevron === undefined ? active : undefined}
      {...tap}
    >
      {icon && (
        <Icon name={icon} size={iconSize} color={active ? color : (iconColor ?? theme?.accent ?? COLOR.muted)} />
      )}
      <Text size="meta" weight={active ? 900 : 700} color={color} {...text}>
        {label}
      </Text>
      {children}
      {chevron !== undefined && (
        <Icon name={chevron ? 'chevron-up' : 'chevron-down'} size={14} tone={active ? 'onDark' : 'muted'} />
      )}
    </Tap>
  );
}
