import { COLOR, RADIUS } from '../theme/theme';
import { Icon } from './Icon';
import { Row } from './Stack';
import { Text } from './Text';

const TONES = {
  good: { icon: 'checkmark-circle', color: COLOR.successDark, background: COLOR.successTint, border: undefined },
  warn: { icon: 'alert-circle', color: COLOR.warn, background: COLOR.brandTint, border: COLOR.brandBorder },
  neutral: { icon: 'information-circle', color: COLOR.body, background: COLOR.bg, border: COLOR.line },
} as const;

/** A sentence or two beside a form's fields. */
export function InfoNote({ text, tone = 'neutral' }: { text: string; tone?: keyof typeof TONES }) {
  const { icon, color, background, border } = TONES[tone];
  return (
    <Row gap="sm" pad="md" align="flex-start" radius={RADIUS.sm} background={background} border={border}>
      <Icon name={icon} size={17} color={color} />
      <Text grow size="meta" weight={600} leading={1.45} color={color}>
        {text}
      </Text>
    </Row>
  );
}
