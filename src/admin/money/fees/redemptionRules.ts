import type { Json } from '@/lib/database';
import { stop } from '../moneyWords';

export type Rules = Record<string, Json | undefined>;

export const NUMBER_RULES = [
  ['min_inr', 'Min per request (₹)'],
  ['max_inr_per_request', 'Max per request (₹)'],
  ['max_inr_per_day', 'Max per day (₹)'],
  ['max_inr_per_month', 'Max per month (₹)'],
  ['velocity_max_per_hour', 'Velocity: max requests / hour'],
  ['velocity_max_per_day', 'Velocity: max requests / day'],
  ['cooling_hours_new_kyc', 'Cooling hours after KYC change'],
  ['cooling_hours_profile_change', 'Cooling hours after profile change'],
] as const;

export const PROFILE_GATES = [
  ['require_phone', 'Require phone verified'],
  ['require_full_name', 'Require full name'],
  ['require_home_city', 'Require home city'],
  ['require_home_neighborhood', 'Require home neighborhood'],
] as const;

/** A whole percentage from 1 to 100, or null. */
export function rateOf(typed: string) {
  const rate = Number.parseInt(typed, 10);
  return rate >= 1 && rate <= 100 ? rate : null;
}

/** The rules as they are stored, with what was typed as numbers. It throws at the first that is wrong. */
export function checkedRules(edited: Rules): Rules {
  const numberOf = (rule: string) => Number.parseInt(String(edited[rule]), 10);
  for (const [rule] of NUMBER_RULES) {
    if (!(numberOf(rule) >= 0)) stop(`${rule} must be ≥ 0`);
    // The backend reads them as integers: a larger one would break every withdrawal screen.
    if (numberOf(rule) > 10_000_000) stop(`${rule} must be at most 1 crore`);
  }
  if (numberOf('min_inr') > numberOf('max_inr_per_request')) stop('Min > Max per request');
  if (numberOf('max_inr_per_request') > numberOf('max_inr_per_day')) stop('Per-request max > daily max');
  if (numberOf('max_inr_per_day') > numberOf('max_inr_per_month')) stop('Daily max > monthly max');
  return { ...edited, ...Object.fromEntries(NUMBER_RULES.map(([rule]) => [rule, numberOf(rule)])) };
}
