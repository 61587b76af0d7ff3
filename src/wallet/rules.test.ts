/*
 * Tests the wallet's rules as plain functions, without rendering a screen: who may withdraw, which
 * amounts pass, when a payout form is complete, how transactions are filtered and summed, and
 * which words are chosen. The tables give just the values that matter to a row, and the functions
 * fill in the rest.
 */
import { expect, test } from 'vitest';
import type { WithdrawQuota } from '@/lib/api/inrWithdraw';
import { countdownLabel } from './earnings/countdown';
import { withdrawNote } from './earnings/wording';
import { couponRefusal } from './home/coupon';
import { type Filter, filterTransactions, humanNote, totalsOf } from './home/transactions';
import { destinationOf, emptyPayoutForm } from './payout/payoutForm';
import { amountError, limitsOf } from './withdraw/amounts';
import { evaluateWithdrawGate, type Payee } from './withdraw/withdrawGate';

/**
 * A profile with nothing left to ask for; rows spread it and spoil one thing at a time.
 */
const PAYEE = { full_name: 'Asha', home_city_id: 'prayagraj', home_neighborhood_id: 'katra', phone_verified: true };

// Several rows break more than one rule to fix which comes first: a deleted account is reported
// before the missing level 2, and level 2 before the PAN. toMatchObject compares only the keys
// that a row names.
test.each<[WithdrawQuota, Payee | null, object]>([
  [{ ok: false }, { is_banned: true }, { gate: 'none' }],
  [{ level2: false }, { ...PAYEE, is_deleted: true }, { gate: 'account_blocked', cta: null }],
  [{ level2: false }, null, { gate: 'level2', screen: 'VerifyAccount', params: { focusLevel: 2 } }],
  [{}, null, { gate: 'pan' }],
  [
    { balance_inr: 40, min_inr: 100 },
    null,
    { gate: 'pan', body: expect.stringMatching(/^You can withdraw from ₹100 on, and have ₹40 now/) },
  ],
  [{ pan_status: 'PENDING' }, null, { gate: 'pan_pending' }],
  [{ pan_status: 'REJECTED', pan_note: 'Blurred' }, null, { gate: 'pan_rejected', body: 'Blurred' }],
  [
    { pan_required: false },
    { ...PAYEE, home_neighborhood_id: ' ' },
    { body: expect.stringContaining('need your neighbourhood before') },
  ],
  [{ pan_status: 'APPROVED', require_phone: false }, { ...PAYEE, phone_verified: false }, { gate: 'none' }],
])('the gate of %o and %o', (quota, profile, outcome) => {
  expect(evaluateWithdrawGate(quota, profile)).toMatchObject(outcome);
});

// The order counts here too. 0 is also below the minimum but reports too many requests, and 10,001
// is also above the balance but reports the maximum. Exactly the balance of 5,000 passes, while
// 5,001 doesn't.
test.each<[number, WithdrawQuota, RegExp]>([
  [0, { count_last_24h: 3 }, /too_many/],
  [99, {}, /minimum/],
  [10_001, {}, /maximum/],
  [5001, {}, /insufficient/],
  [500, { day_used_inr: 12_000 }, /daily_limit/],
  [500, { month_cap_inr: 0 }, /monthly_limit/],
  [5000, { count_last_hour: 1 }, /^none$/],
])('₹%i under %o', (amount, quota, key) => {
  expect(amountError(amount, limitsOf({ balance_inr: 5000, ...quota }))?.[0] ?? 'none').toMatch(key);
});

test('a payout form gives only the chosen method, once it is complete', () => {
  const form = {
    ...emptyPayoutForm('Asha'),
    bankName: 'Yes Bank',
    ifsc: 'YESB0000001',
    accountNumber: '123456789',
    confirmation: '123456789',
    upiVpa: 'asha@upi',
  };
  expect(destinationOf(form)).toMatchObject({ method: 'bank', accountHolder: 'Asha' });
  // An empty confirmation must block the form as well, although numbersDiffer() shows no error for
  // it.
  for (const confirmation of ['123456780', '']) expect(destinationOf({ ...form, confirmation })).toBeNull();
  // toEqual makes sure that none of the bank fields, still filled in here, slip into the UPI
  // destination.
  expect(destinationOf({ ...form, method: 'upi' })).toEqual({ method: 'upi', upiVpa: 'asha@upi', upiHolder: 'Asha' });
});

test('the list follows both filters, and so do the totals', () => {
  // The amounts all differ, so they can stand for their rows below. The middle of the month keeps
  // a row in March in every time zone.
  const rows = (
    [
      ['credit', 10, 2026],
      ['debit', 3, 2026],
      ['other', 5, 2026],
      ['debit', 40, 2025],
    ] as const
  ).map(([direction, amount_paise, year]) => ({ direction, amount_paise, created_at: `${year}-03-15T00:00:00Z` }));
  const shown = (filter: Filter) => filterTransactions(rows, filter).map((row) => row.amount_paise);
  // Months count from 0 in a Date, so 2 is March. The row of March 2025 must drop out, as the year
  // counts too.
  expect(shown({ month: new Date(2026, 2), direction: 'all' })).toEqual([10, 3, 5]);
  expect(shown({ month: null, direction: 'debit' })).toEqual([3, 40]);
  // The net is credit less debit: 10 - 43 = -33. A filter on debit sets the credit to 0, which
  // makes it -43.
  expect(totalsOf({ credit: 10, debit: 43 }, { direction: 'all' })).toEqual({ credit: 10, debit: 43, net: -33 });
  expect(totalsOf({ credit: 10, debit: 43 }, { direction: 'debit' })).toEqual({ credit: 0, debit: 43, net: -43 });
});

test.each([
  ['Unlock: 123e4567-e89b-42d3-a456-426614174000', 'Unlock'],
  ['place_month', null],
  ['deadbeef', null],
  ['Fee for job_card', 'Fee for job card'],
])('the note %s reads %s', (note, shown) => expect(humanNote(note)).toBe(shown));

test('countdowns, notes and refusals choose their words', () => {
  // In milliseconds. At most two units show and the rest is cut off: 183,900,000 is 2 days, 3
  // hours and 5 minutes and reads "2d 3h", and 59.5 minutes read "59m". The last 200 ms still read
  // "1s", not zero.
  expect([183_900_000, 15_000_000, 3_570_000, 45_000, 200].map(countdownLabel)).toEqual([
    '2d 3h',
    '4h 10m',
    '59m',
    '45s',
    '1s',
  ]);
  // 100 - 60 leaves 40 short.
  expect(withdrawNote(60, { meets_min: false, min_inr: 100 })).toEqual(['we_note_min', { short: '₹40', min: '₹100' }]);
  expect(withdrawNote(0, { level2: false })).toBeNull();
  expect(['Coupon not active yet', 'reserve_empty: Credit reserve empty'].map(couponRefusal)).toEqual([
    'w_cp_not_yet',
    'w_cp_used_up',
  ]);
});
