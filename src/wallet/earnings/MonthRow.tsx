import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/wallet';
import { type EarningsMonth, formatINR } from '@/lib/api/earnings';
import { formatIndiaDate } from '@/lib/values/dates';
import { formatNumber } from '@/lib/values/numbers';
import { TINTS } from '../walletParts';
import { useCountdown } from './countdown';
import { prettyMonth } from './wording';

const STATUSES = {
  available: { tone: 'success', icon: 'checkmark-circle', label: 'we_in_wallet' },
  locked: { tone: 'danger', icon: 'hourglass-outline', label: 'we_unlocks_in' },
  processing: { tone: 'danger', icon: 'sync-outline', label: 'we_processing' },
  checking: { tone: 'warn', icon: 'time-outline', label: 'we_checking' },
  refused: { tone: 'danger', icon: 'alert-circle-outline', label: 'we_refused' },
  ineligible: { tone: 'warn', icon: 'lock-closed', label: 'we_ineligible' },
  no_pool: { tone: 'neutral', icon: 'remove-circle-outline', label: 'we_no_pool' },
} as const;

export function MonthRow({ item }: { item: EarningsMonth }) {
  const t = useText();
  const { lang } = useLanguage();
  const { tone, icon, label } = STATUSES[item.status] ?? STATUSES.processing;
  const countdown = useCountdown(item.status === 'locked' ? item.unlock_at : null);
  const amount = item.status === 'ineligible' ? item.potential_inr : item.earned_inr;
  const isLate = !amount && (item.status === 'checking' || item.status === 'refused');
  return (
    <Card row pad="md" align="flex-start">
      <Stack grow gap="xs">
        <Text weight={800}>
          {prettyMonth(item.month)}
          {item.is_current && t('we_row_so_far')}
        </Text>
        <Text size="meta" tone="muted">
          {t('we_cp_contributed', { cp: formatNumber(item.cp) })}
        </Text>
        <Pill
          tone={tone}
          icon={icon}
          label={
            countdown?.done
              ? t('we_unlocking_now')
              : t(label, { t: countdown?.label ?? '…', day: formatIndiaDate(item.claim_until, lang) })
          }
        />
        {isLate && !item.is_current && (
          <Text size="meta" tone="body">
            {t('we_counts_later')}
          </Text>
        )}
      </Stack>
      <Stack align="flex-end">
        <Text size="title" weight={900} color={TINTS[tone].color}>
          {item.status === 'no_pool' || isLate || (item.is_current && !amount) ? '—' : formatINR(amount)}
        </Text>
        {item.status === 'ineligible' && amount > 0 && (
          <Text size="label" tone="muted">
            {t('we_if_verified')}
          </Text>
        )}
      </Stack>
    </Card>
  );
}
