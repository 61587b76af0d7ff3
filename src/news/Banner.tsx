/*
 * Draws a tinted message box whose tone sets the icon, the text colour and the background
 * together. Callers can replace the icon but not the colours, so text and tint stay a pair. Extra
 * content goes below the words or to the right of them.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS } from '@/design/theme/theme';

/**
 * The tone names of the props are derived from these keys, so a new tone needs only an entry here.
 */
const TONES = {
  danger: { icon: 'alert-circle', color: COLOR.dangerDark, background: COLOR.dangerTint },
  warn: { icon: 'time', color: COLOR.warn, background: COLOR.warnTint },
  success: { icon: 'checkmark-circle', color: COLOR.successDark, background: COLOR.successTint },
  info: { icon: 'information-circle', color: MODULE.news.dark, background: MODULE.news.tint },
  quiet: { icon: 'lock-closed', color: COLOR.body, background: COLOR.fill },
} as const;

type Props = {
  tone: keyof typeof TONES;
  icon?: Glyph;
  title?: string;
  text: string;
  /** Screen readers say it when it comes or changes. */
  announced?: boolean;
  /** Stands below the words. */
  children?: ReactNode;
  right?: ReactNode;
};

/** A tinted box with a sentence or two. */
export function Banner({ tone, icon = TONES[tone].icon, title, text, announced, children, right }: Props) {
  const { color, background } = TONES[tone];
  return (
    <Row gap="sm" pad="md" align="flex-start" radius={RADIUS.sm} background={background}>
      <Icon name={icon} size={19} color={color} />
      <Stack grow gap="xs">
        {title ? (
          <Text weight={900} color={color}>
            {title}
          </Text>
        ) : null}
        <Text weight={600} leading={1.4} color={color} accessibilityLiveRegion={announced ? 'polite' : undefined}>
          {text}
        </Text>
        {children}
      </Stack>
      {right}
    </Row>
  );
}
