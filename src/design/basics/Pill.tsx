import type { Glyph } from '../theme/icons';
import { COLOR } from '../theme/theme';
import { Icon } from './Icon';
import { Row, type StackProps } from './Stack';
import { Text, type TextProps } from './Text';

const TONES = {
  neutral: { color: COLOR.body, background: COLOR.fill },
  brand: { color: COLOR.brandDeep, background: COLOR.brandTint },
  success: { color: COLOR.successDark, background: COLOR.successTint },
  warn: { color: COLOR.warn, background: COLOR.warnTint },
  danger: { color: COLOR.dangerDark, background: COLOR.dangerTint },
};

/** The corners of a label. Round ends and borders are for what can be pressed. */
export const MARK_RADIUS = 6;

type Props = Omit<StackProps, 'border'> & {
  label: string | number;
  icon?: Glyph;
  iconSize?: number;
  tone?: keyof typeof TONES;
  /** With `background`, for colours that are no `tone`. */
  color?: string;
  /** Changes to the label's size or weight. */
  text?: TextProps;
};

/** A state or a tag in a word or two. It can't be pressed: that is a `Chip`. */
export function Pill({ label, icon, iconSize = 13, tone = 'neutral', color = TONES[tone].color, text, ...row }: Props) {
  return (
    <Row
      gap="xs"
      padX={8}
      padY={3}
      radius={MARK_RADIUS}
      background={TONES[tone].background}
      {...row}
      style={[{ alignSelf: 'flex-start', maxWidth: '100%' }, row.style]}
    >
      {icon && <Icon name={icon} size={iconSize} color={color} />}
      <Text shrink size="label" weight={800} color={color} {...text}>
        {label}
      </Text>
    </Row>
  );
}
