/*
 * Shows the state of a request as a coloured card and supplies the small text blocks that go
 * inside it. One table turns the status into icon, tone, colours and heading, and the caller
 * passes the body as children. A rejected request can carry the reviewer's words in that body, or
 * a stock sentence when there are none.
 */
import type { PropsWithChildren } from 'react';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/verification';
import { COLOR, RADIUS } from '@/design/theme/theme';

/**
 * The keys double as the type of the status prop, so a status removed here stops compiling
 * wherever it is still passed. Titles are text keys, not words to show.
 */
const LOOKS = {
  APPROVED: {
    icon: 'checkmark-circle',
    tone: 'success',
    background: COLOR.successTint,
    border: COLOR.successTint,
    title: 'verified',
  },
  REJECTED: {
    icon: 'alert-circle',
    tone: 'danger',
    background: COLOR.dangerTint,
    border: COLOR.dangerTint,
    title: 'mlist_ev_not_approved',
  },
  PENDING: {
    icon: 'time',
    tone: 'warn',
    background: COLOR.brandTint,
    border: COLOR.brandBorder,
    title: 'dsp_under_review',
  },
} as const;

/** Where a request stands. */
export function StatusCard({
  status,
  title,
  children,
}: PropsWithChildren<{ status: keyof typeof LOOKS; title?: string }>) {
  const t = useText();
  // A title from the caller replaces only the heading; icon and colours still follow the status.
  // Because of ??, even an empty title counts as given.
  const look = LOOKS[status];
  return (
    <Card radius={RADIUS.md} background={look.background} border={look.border}>
      <Row gap="sm">
        <Icon name={look.icon} tone={look.tone} />
        <Text grow heading size="title" weight={900} tone={look.tone}>
          {title ?? t(look.title)}
        </Text>
      </Row>
      {children}
    </Card>
  );
}

export function StatusText({ children }: PropsWithChildren) {
  return (
    <Text size="meta" leading={1.5} tone="body">
      {children}
    </Text>
  );
}

export function ReviewerNote({ note }: { note?: string | null }) {
  const t = useText();
  // The sentence below it speaks of an issue above.
  if (!note) return <StatusText>{t('rejected_without_note')}</StatusText>;
  return (
    <Stack
      gap={2}
      pad="md"
      radius={6}
      background={COLOR.surface}
      style={{ borderLeftWidth: 3, borderLeftColor: COLOR.danger }}
    >
      <Text size="label" weight={800} tone="muted">
        {t('x_verify_account_reviewer_s_note')}
      </Text>
      <Text leading={1.45}>{note}</Text>
    </Stack>
  );
}
