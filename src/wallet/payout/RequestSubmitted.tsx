/*
 * Confirms a withdrawal request from the backend's reply: what was held, what will be paid out and
 * how, what goes back to the pool, and the earliest day of payout. The amounts come from the reply
 * and aren't worked out again here.
 */
import { Button } from '@/design/basics/Button';
import { IconTile } from '@/design/basics/IconTile';
import { Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { SafeModal } from '@/design/overlays/SafeModal';
import { useText } from '@/design/texts/wallet';
import { COLOR } from '@/design/theme/theme';
import type { WithdrawRequestResult } from '@/lib/api/inrWithdraw';
import { formatDate } from '@/lib/values/dates';
import { formatNumber } from '@/lib/values/numbers';
import { Note } from '../walletParts';

/**
 * It has no state of its own and is visible as long as it is mounted, so onDone must make the
 * parent take it away.
 */
export function RequestSubmitted({ result, onDone }: { result: WithdrawRequestResult; onDone(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  // One set of values serves both wordings below. With hold_days 3 the text speaks of the review
  // and the note with the earliest date shows; with 0 the other text is taken and that note is
  // left out.
  const payout = {
    v: result.hold_days,
    v2: formatNumber(result.net_inr),
    v3: result.method === 'bank' ? t('bdx_bank_transfer') : 'UPI',
    v4: result.redemption_percent,
  };
  // The close button and the backdrop are off, so a stray tap doesn't dismiss the confirmation.
  // The button and onClose both lead to onDone.
  return (
    <SafeModal
      visible
      label={t('w_withdraw_submitted')}
      showCloseButton={false}
      closeOnBackdrop={false}
      onClose={onDone}
    >
      <Stack gap="md" padY="sm">
        <Stack center gap="sm">
          <IconTile name="checkmark" size={60} color={COLOR.onDark} background={COLOR.success} />
          <Text heading size="h3" weight={900} align="center">
            {t('w_withdraw_submitted')}
          </Text>
        </Stack>
        <Text tone="body" leading={1.45} align="center">
          {`${t('x_bank_details_has_been_held_from_your', { v: formatNumber(result.gross_inr) })} ${t(result.hold_days > 0 ? 'x_bank_details_after_the_day_review_you' : 'bdx_has_waited', payout)}`}
        </Text>
        {result.pool_return_inr > 0 && (
          <Note icon="people" tint="success">
            {t('x_bank_details_the_remaining_goes_back_into', { v: formatNumber(result.pool_return_inr) })}
          </Note>
        )}
        {result.hold_days > 0 && (
          <Note icon="calendar-outline">
            {t('x_bank_details_scheduled_on_or_after_cancel', { v: formatDate(result.earliest_payout_at, lang) })}
          </Note>
        )}
        <Button size="large" label={t('done')} onPress={onDone} />
      </Stack>
    </SafeModal>
  );
}
