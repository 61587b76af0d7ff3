import type { TextKey } from '@/design/texts/wallet';

export const normalizeCouponInput = (text: string) => text.toUpperCase().replace(/\s/g, '');

/** In this order: "not active yet" contains "not active". */
const REFUSALS: [RegExp, TextKey][] = [
  [/already redeemed/i, 'w_cp_already'],
  [/invalid coupon/i, 'w_cp_invalid'],
  [/not active yet/i, 'w_cp_not_yet'],
  [/not active/i, 'w_cp_inactive'],
  [/expired/i, 'w_cp_expired'],
  [/fully used|reserve empty/i, 'w_cp_used_up'],
  [/not allowed/i, 'w_cp_not_allowed'],
  [/coupon code/i, 'w_cp_short'],
];

export const couponRefusal = (message: string) => REFUSALS.find(([pattern]) => pattern.test(message))?.[1];
