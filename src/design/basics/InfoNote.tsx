/*
 * Shows a short text with an icon in a tinted box whose colours come from its tone. With `onPress`
 * the whole box can be pressed and an arrow is added at its end; without it the box is a plain
 * row.
 */
import { COLOR, RADIUS } from '../theme/theme';
import { Icon } from './Icon';
import { Row } from './Stack';
import { Tap } from './Tap';
import { Text } from './Text';

/**
 * `as const` keeps the icon names as literals, which `Icon` needs for its `name`. A new entry here
 * becomes a valid `tone` by itself.
 */
const TONES = {
  good: { icon: 'checkmark-circle', color: COLOR.successDark, background: COLOR.successTint, border: undefined },
  warn: { icon: 'alert-circle', color: COLOR.warn, background: COLOR.brandTint, border: COLOR.brandBorder },
  neutral: { icon: 'information-circle', color: COLOR.body, background: COLOR.bg, border: COLOR.line },
} as const;

type Props = {
  text: string;
  tone?: keyof typeof TONES;
  /** Leads to what the note asks for, further up. */
  onPress?(): void;
};

/** A sentence or two beside a form's fields. */
export function InfoNote({ text, tone = 'neutral', onPress }: Props) {
  const { icon, color, background, border } = TONES[tone];
  // Shared by both boxes, so that a note looks the same whether or not it can be pressed.
  const look = { gap: 'sm', pad: 'md', radius: RADIUS.sm, background, border } as const;
  const content = (
    <>
      <Icon name={icon} size={17} color={color} />
      <Text grow size="meta" weight={600} leading={1.45} color={color}>
        {text}
      </Text>
      {onPress && <Icon name="arrow-up-circle" size={17} color={color} />}
    </>
  );
  return onPress ? (
    <Tap row {...look} onPress={onPress}>
      {content}
    </Tap>
  ) : (
    <Row {...look} align="flex-start">
      {content}
    </Row>
  );
}
