/*
 * Sets out what happens to an amount before it is requested: the sum redeemed, the rate, the
 * payout, the share that goes back to the city, and the wait.
 */
import { Card } from '@/design/basics/Card';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/wallet';
import { cityName } from '@/lib/api/city';
import { formatNumber, formatRupees } from '@/lib/values/numbers';
import { useCity } from '@/state/CityProvider';
import { Divider, Note, ValueRow } from '../walletParts';
import { holdDaysOf, type Limits, splitAmount } from './amounts';

/** What an amount pays out, and what stays with the city. */
export function Breakdown({
  amountInr,
  limits,
  cityId,
}: {
  amountInr: number;
  limits: Limits;
  /**
   * Only compared with the home city's id. If they differ, or the home city isn't there, the note
   * says "your city" in general words instead of showing the id.
   */
  cityId?: string | null;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const { homeCity } = useCity();
  // 0 means no wait and takes the other wording below, so "0 days" never shows.
  const holdDays = holdDaysOf(amountInr, limits);
  // AmountInput uses the same split and rate, so both show the same payout for an amount. The note
  // about the city is left out when nothing goes back.
  const { payoutInr, poolReturnInr } = splitAmount(amountInr, limits.redemption_percent);
  // An id need not be a word: the console makes ones like "IN-UP-VAR".
  const city = homeCity && homeCity.id === cityId ? cityName(homeCity, lang) : t('your_city');
  return (
    <Card gap="sm">
      <ValueRow label={t('x_withdraw_request_reward_balance_you_are_redeeming')} value={formatRupees(amountInr)} />
      <ValueRow label={t('x_bank_details_redemption_rate')} value={`${limits.redemption_percent}%`} />
      <Divider />
      <ValueRow strong tone="successDark" label={t('w_amount_after_fee')} value={formatRupees(payoutInr)} />
      {poolReturnInr > 0 && (
        <Note icon="people" tint="success">
          <Text weight={800}>{t('x_withdraw_request_stays_with_your_city', { v: formatNumber(poolReturnInr) })}</Text>
          {` ${t('x_withdraw_request_it_goes_straight_back_into')} ${city} ${t('x_withdraw_request_no_fee_nothing_kept_by')}`}
        </Note>
      )}
      <Note icon="time-outline">
        {holdDays > 0 ? t('x_withdraw_request_processed_after_a_day_review', { holdDays }) : t('wr_no_wait')}
      </Note>
    </Card>
  );
}
