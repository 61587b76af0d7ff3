import type { TextValues } from '@/design/language/text';
import type { TextKey } from '@/design/texts/wallet';
import { QUOTA_DEFAULTS, type WithdrawQuota } from '@/lib/api/inrWithdraw';
import { formatNumber } from '@/lib/values/numbers';

export type Limits = ReturnType<typeof limitsOf>;

/** A quota's numbers with the defaults filled in, and what is left of its caps. */
export function limitsOf(quota: WithdrawQuota | null) {
  const limits = { ...QUOTA_DEFAULTS };
  for (const name of Object.keys(limits) as (keyof typeof limits)[])
    limits[name] = Number(quota?.[name] ?? limits[name]);
  return {
    ...limits,
    dayLeft: Math.max(0, limits.day_cap_inr - limits.day_used_inr),
    monthLeft: Math.max(0, limits.month_cap_inr - limits.month_used_inr),
    isDayFull: limits.count_last_24h >= limits.velocity_max_per_day,
    isHourFull: limits.count_last_hour >= limits.velocity_max_per_hour,
  };
}

export const holdDaysOf = (amountInr: number, limits: Limits) =>
  amountInr <= limits.returned_inr ? limits.returned_hold_days : limits.hold_days;

/** What is paid out of an amount, rounded down to whole rupees, and what returns to the city's pool. */
export function splitAmount(amountInr: number, percent: number) {
  const payoutInr = Math.floor((amountInr * percent) / 100);
  return { payoutInr, poolReturnInr: amountInr - payoutInr };
}

export function amountError(amount: number, limits: Limits): [TextKey, TextValues] | null {
  const shown = (rupees: number) => ({ v: formatNumber(rupees) });
  if (limits.isDayFull)
    return ['x2_withdraw_request_too_many_withdrawal_requests_in', { velocityMaxDay: limits.velocity_max_per_day }];
  if (amount === 0) return null;
  if (amount < limits.min_inr) return ['x2_withdraw_request_minimum_per_request', shown(limits.min_inr)];
  if (amount > limits.max_inr) return ['x2_withdraw_request_maximum_per_request', shown(limits.max_inr)];
  if (amount > limits.balance_inr)
    return [
      'x2_withdraw_request_insufficient_earnings_you_need_balan',
      { ...shown(amount), v2: formatNumber(limits.balance_inr) },
    ];
  if (amount > limits.dayLeft) return ['x2_withdraw_request_daily_limit_left', shown(limits.dayLeft)];
  if (amount > limits.monthLeft) return ['x2_withdraw_request_monthly_limit_left', shown(limits.monthLeft)];
  return null;
}
