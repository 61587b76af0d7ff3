import type { ReactNode } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { IconTile } from '@/design/basics/IconTile';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import type { Glyph } from '@/design/theme/icons';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import type { Amount } from '@/lib/values/numbers';
import { oneDecimal } from './figures';

type SectionProps = { icon?: Glyph; title: string; hint?: string; action?: ReactNode; children?: ReactNode };

export function Section({ icon, title, hint, action, children }: SectionProps) {
  return (
    <Card>
      <Row gap="md">
        {icon && <IconTile name={icon} size={34} radius={RADIUS.sm} color={C.primaryDark} background={C.primarySoft} />}
        <Stack grow>
          <Text heading size="title" weight={900}>
            {title}
          </Text>
          {hint ? (
            <Text size="meta" leading={1.45} tone="muted">
              {hint}
            </Text>
          ) : null}
        </Stack>
        {action}
      </Row>
      {children}
    </Card>
  );
}

export const Muted = ({ text }: { text: string }) => (
  <Text size="meta" leading={1.45} tone="muted">
    {text}
  </Text>
);

type FactProps = {
  icon?: Glyph;
  label: string;
  value?: string | null /** Without it, a fact that has no value is left out. */;
  unset?: string;
};

export function Fact({ icon, label, value, unset }: FactProps) {
  const shown = value?.trim();
  if (!shown && !unset) return null;
  return (
    <Row gap="sm">
      {icon && <Icon name={icon} size={17} tone="muted" />}
      <Text size="meta" tone="muted" style={{ width: '36%' }}>
        {label}
      </Text>
      <Text grow size="meta" leading={1.45} weight={shown ? 800 : 500} tone={shown ? 'ink' : 'muted'}>
        {shown || unset}
      </Text>
    </Row>
  );
}

type Stat = { icon?: Glyph; value: string; label: string; color?: string };

/** Figures side by side. */
export function Stats({ stats }: { stats: Stat[] }) {
  return (
    <Row align="stretch" padY="sm" radius={RADIUS.sm} background={COLOR.bg}>
      {stats.map(({ icon, value, label, color = COLOR.ink }, index) => (
        <Stack
          key={label}
          grow
          align="center"
          padX={2}
          style={index > 0 && { borderLeftWidth: 1, borderLeftColor: COLOR.lineStrong }}
        >
          {icon && <Icon name={icon} size={16} color={color} />}
          <Text weight={900} align="center" color={color}>
            {value}
          </Text>
          <Text size={11.5} weight={600} align="center" tone="body">
            {label}
          </Text>
        </Stack>
      ))}
    </Row>
  );
}

/** A rating out of 10. */
export function Rating({ value, after }: { value: Amount; after?: string }) {
  return (
    <Row gap={3}>
      <Icon name="star" size={14} color={C.gold} />
      <Text size="meta" weight={900}>
        {oneDecimal(value)}
      </Text>
      {after ? (
        <Text shrink size="label" tone="muted">
          {after}
        </Text>
      ) : null}
    </Row>
  );
}
