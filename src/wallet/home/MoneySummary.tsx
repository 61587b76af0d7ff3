import type { ReactNode } from 'react';
import { Card } from '@/design/basics/Card';
import { Chip } from '@/design/basics/Chip';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, type ColorName } from '@/design/theme/theme';
import { rightDate } from '@/lib/clock';
import { type Filter, inCredits, type totalsOf } from './transactions';

const DIRECTIONS = {
  all: { icon: 'swap-vertical', next: 'credit' },
  credit: { icon: 'arrow-down-circle', next: 'debit' },
  debit: { icon: 'arrow-up-circle', next: 'all' },
} as const;

type Props = {
  filter: Filter;
  onFilter(filter: Filter): void;
  /** Null until they are known. */
  totals: ReturnType<typeof totalsOf> | null;
  children: ReactNode;
};

/** The filters of the list, and the totals of all that they leave. */
export function MoneySummary({ filter, onFilter, totals, children }: Props) {
  const t = useText();
  const { month, direction } = filter;
  const { icon, next } = DIRECTIONS[direction];
  return (
    <>
      <SectionHead kicker={t('wlx_summary')} title={t(month ? 'wlx_this_month' : 'w_all_time')} />
      <Row wrap gap="sm">
        <Chip
          icon="calendar-outline"
          label={t(month ? 'w_this_month' : 'w_all_time')}
          active={month !== null}
          activeColor={COLOR.brandDeep}
          onPress={() => onFilter({ direction, month: month ? null : rightDate() })}
        />
        <Chip
          icon={icon}
          label={t(direction)}
          active={direction !== 'all'}
          activeColor={COLOR.brandDeep}
          onPress={() => onFilter({ month, direction: next })}
        />
      </Row>
      <Card row gap="xs" pad="md" align="flex-start">
        <Total icon="arrow-down" tone="successDark" label={t('credit')} amount={totals?.credit} />
        <Total icon="arrow-up" tone="dangerDark" label={t('debit')} amount={totals?.debit} />
        <Total icon="stats-chart" tone="ink" label={t('w_net')} amount={totals?.net} />
      </Card>
      {children}
      <SectionHead kicker={t('wlx_activity')} title={t('wlx_recent_transactions')} />
    </>
  );
}

function SectionHead({ kicker, title }: { kicker: string; title: string }) {
  return (
    <Row gap="sm" align="stretch">
      <Stack radius={2} background={COLOR.brand} style={{ width: 4 }} />
      <Stack grow>
        <Text size="label" weight={800} tone="brandDeep">
          {kicker}
        </Text>
        <Text heading size="title" weight={900}>
          {title}
        </Text>
      </Stack>
    </Row>
  );
}

function Total({ icon, tone, label, amount }: { icon: Glyph; tone: ColorName; label: string; amount?: number }) {
  return (
    <Stack grow center gap={2}>
      <Icon name={icon} size={16} tone={tone} />
      <Text size="meta" tone="muted" align="center">
        {label}
      </Text>
      <Text weight={900} tone={tone} align="center">
        {amount === undefined ? '—' : inCredits(amount)}
      </Text>
    </Stack>
  );
}
