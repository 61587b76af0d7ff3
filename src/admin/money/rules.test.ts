import { expect, test } from 'vitest';
import { couponOf, emptyCouponForm } from './coupons/couponForms';
import { checkedRules, NUMBER_RULES } from './fees/redemptionRules';
import { runwayDays, runwayHealth, runwayWarning } from './ledger/runway';
import { rangeToDates } from './withdrawals/logRanges';

test.each([
  [0, 900, 90, null],
  [300, 900, 60, null],
  [300, 300, 30, 'warn'],
  [300, 299, 30, 'bad'],
])('%d minted in 30 days from a balance of %d', (minted, balance, health, warning) => {
  const runway = runwayDays(balance, minted, 30);
  expect([runwayHealth(runway), runwayWarning(runway)]).toEqual([health, warning]);
});

test.each([
  ['fy', '2026-02-10T12:00:00Z', '2025-04-01', '2026-02-10'],
  ['fy', '2026-03-31T19:00:00Z', '2026-04-01', '2026-04-01'],
  ['30d', '2026-03-31T19:00:00Z', '2026-03-02', '2026-04-01'],
] as const)("the log's range %s at %s is in India's days", (range, now, from, to) => {
  expect(rangeToDates(range, Date.parse(now))).toEqual({ from, to });
});

const FORM = { ...emptyCouponForm(), code: 'ab 1', amount: '5', maxUses: '', userId: '  ' };

test('a coupon form is tidied', () => {
  expect(couponOf(FORM)).toEqual({ code: 'AB1', creditsAmount: 5, maxUses: 1, allowedUserId: null, expiresAt: null });
});

test.each([
  [{ code: 'a b' }, 'min 3 chars'],
  [{ maxUses: '0' }, 'valid max uses'],
  [{ userId: '00000000-0000-0000-8000-000000000001' }, 'valid UUID'],
  [{ expires: true }, 'in the future'],
])('a coupon form with %j is stopped', (change, words) => {
  expect(() => couponOf({ ...FORM, ...change })).toThrow(words);
});

test('rules are stored as numbers, keep other members and must be in order', () => {
  const rules = { ...Object.fromEntries(NUMBER_RULES.map(([rule]) => [rule, '10'])), other: 'kept' };
  expect(checkedRules(rules)).toMatchObject({ min_inr: 10, other: 'kept' });
  expect(() => checkedRules({ ...rules, min_inr: '' })).toThrow('min_inr must be ≥ 0');
  expect(() => checkedRules({ ...rules, max_inr_per_day: '11' })).toThrow('Daily max > monthly max');
});
