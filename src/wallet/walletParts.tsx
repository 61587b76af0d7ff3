/*
 * Small building blocks that the wallet's screens share, so that rows, notes, errors and headings
 * look alike. They keep no state and draw just what they are given.
 */
import type { ReactNode } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type ColorName, RADIUS } from '@/design/theme/theme';

/** A label with its value at the end of the line. */
export function ValueRow({
  label,
  value,
  tone,
  strong,
}: {
  label: string;
  value: string;
  /**
   * Colours the value alone; the label's tone follows `strong`.
   */
  tone?: ColorName;
  strong?: boolean;
}) {
  return (
    <Row gap="md">
      <Text grow tone={strong ? 'ink' : 'body'} weight={strong ? 800 : 500}>
        {label}
      </Text>
      <Text size={strong ? 'title' : 'body'} weight={strong ? 900 : 700} tone={tone}>
        {value}
      </Text>
    </Row>
  );
}

export const Divider = () => <Stack background={COLOR.lineStrong} style={{ height: 1 }} />;

/**
 * Text colour and background belong together, so a note picks both by one name. The keys make up
 * the Tint type, so a new entry here can be used at once.
 */
export const TINTS = {
  neutral: { color: COLOR.body, background: COLOR.fill },
  brand: { color: COLOR.brandDeep, background: COLOR.brandTint },
  success: { color: COLOR.successDark, background: COLOR.successTint },
  warn: { color: COLOR.warn, background: COLOR.warnTint },
  danger: { color: COLOR.dangerDark, background: COLOR.dangerTint },
};
export type Tint = keyof typeof TINTS;

/** A sentence or two on a tint. */
export function Note({ icon, tint = 'neutral', children }: { icon: Glyph; tint?: Tint; children: ReactNode }) {
  const { color, background } = TINTS[tint];
  return (
    <Row gap="sm" pad="md" align="flex-start" radius={RADIUS.sm} background={background}>
      <Icon name={icon} size={17} color={color} />
      <Text grow size="meta" leading={1.45} color={color}>
        {children}
      </Text>
    </Row>
  );
}

/**
 * Marked as an alert and a polite live region, so screen readers can announce an error when it
 * appears.
 */
export function ErrorText({ children }: { children?: string | false }) {
  // `false` is allowed so that callers can write a condition && text. An empty string shows
  // nothing either.
  if (!children) return null;
  return (
    <Text accessibilityRole="alert" accessibilityLiveRegion="polite" weight={700} tone="dangerDark">
      {children}
    </Text>
  );
}

export const Heading = ({ children }: { children: string }) => (
  <Text heading size="title" weight={900}>
    {children}
  </Text>
);
