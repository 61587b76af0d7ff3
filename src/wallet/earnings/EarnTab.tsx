import { Button, type ButtonProps } from '@/design/basics/Button';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import { type EarningsHistory, formatINR } from '@/lib/api/earnings';
import { Heading, Note, ValueRow } from '../walletParts';
import { Banner } from './Banner';
import { useCountdown } from './countdown';
import { MonthRow } from './MonthRow';
import { withdrawNote } from './wording';

export function EarnTab({
  hist,
  lifetime,
  onWithdraw,
}: {
  hist: EarningsHistory;
  lifetime: number;
  onWithdraw?: () => void;
}) {
  const t = useText();
  const { gate, months } = hist;
  const amount = formatINR(hist.withdrawable_inr);
  const note = withdrawNote(hist.withdrawable_inr, gate);
  const countdown = useCountdown(hist.next_unlock_at);
  const pays = !countdown
    ? t('we_pays_generic')
    : countdown.done
      ? t('we_pays_processing')
      : t('we_pays_next', { t: countdown.label });
  const button: ButtonProps = gate.can_withdraw
    ? { color: COLOR.successDark, iconRight: 'arrow-forward', label: t('we_withdraw_amt', { amount }) }
    : { color: COLOR.muted, icon: 'lock-open-outline', label: t('we_unlock_withdrawals') };
  return (
    <>
      <Banner
        tint="success"
        label={t('we_available')}
        figure={amount}
        below={
          gate.can_withdraw
            ? t('we_ready', { pct: gate.redemption_percent, days: gate.hold_days })
            : t('we_credited_past')
        }
      >
        {note && <Note icon="information-circle-outline">{t(...note)}</Note>}
        {hist.withdrawable_inr > 0 && onWithdraw && (
          <Button {...button} onPress={onWithdraw} style={{ marginTop: 6 }} />
        )}
      </Banner>
      {hist.locked_inr > 0 && (
        <Banner
          tint="danger"
          icon="hourglass-outline"
          label={t('we_locked_head')}
          figure={formatINR(hist.locked_inr)}
          below={pays}
        />
      )}
      {hist.potential_inr > 0 && (
        <Banner
          tint="warn"
          icon="lock-closed"
          label={t('we_unclaimed_head')}
          figure={formatINR(hist.potential_inr)}
          below={t('we_unclaimed_body')}
        />
      )}
      {hist.pending_inr > 0 && <ValueRow label={t('we_withdraw_progress')} value={formatINR(hist.pending_inr)} />}
      {months.length > 0 ? (
        <Heading>{t('we_month_by_month')}</Heading>
      ) : (
        <Text tone="muted" align="center">
          {t('we_no_earnings')}
        </Text>
      )}
      {months.map((item) => (
        <MonthRow key={item.month} item={item} />
      ))}
      {lifetime > 0 && <ValueRow strong label={t('we_paid_to_date')} value={formatINR(lifetime)} />}
    </>
  );
}
