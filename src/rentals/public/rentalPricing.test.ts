/*
 * Holds the pricing and card text helpers to exact results, mostly through tables of input and
 * expected output. No case passes a language, so the expected words are English. The rows lean
 * towards edges such as missing fields, odd spellings of a unit, end days on or before the start,
 * and numbers that can't be read. Changing a rounding step or a fallback order is likely to fail a
 * row here.
 */
import { expect, test } from 'vitest';
import { pickCardSpecs, resolveAvailability, resolvePriceRange } from './cardTexts';
import { depositLabel, formatMoney, monthsToEndDate, prettyDate, priceLabel, quote } from './rentalPricing';

// 'weekly' is no known unit and falls back to the day, and 149 paise round down to ₹1 while 150
// round up to ₹2. A unit price of 0 beats the listing's price, but an empty unit row does not.
test.each([
  [{ pricing_unit: 'weekly', price_per_day_paise: 149 }, null, '₹1/day'],
  [{ specifications: { pricing_unit: 'MONTH' }, price_per_period_paise: 150, price_per_day_paise: 900 }, null, '₹2/mo'],
  [{ effective_pricing_unit: 'hour', pricing_unit: 'day', price_per_day_paise: 500 }, { price_paise: 0 }, '₹0/hr'],
  [{ pricing_unit: 'oneoff', price_per_day_paise: 123_456_700 }, {}, '₹12,34,567'],
])('priceLabel of %j with the unit %j is %s', (item, unitRow, label) => {
  expect(priceLabel(item, unitRow)).toBe(label);
});

// From 5 March to 5 April is 31 days, which starts a second month of 30 and so costs 2 × 500. One
// day by the hour is 8 × 500 = 4000.
test.each([
  ['day', '2026-03-08', 1500, '3 days'],
  ['month', '2026-03-06', 500, '1 month'],
  ['month', '2026-04-05', 1000, '2 months'],
  ['hour', '2026-03-06', 4000, '8 hours (1 day × 8h)'],
  ['oneoff', '2026-03-09', 500, 'One booking'],
  ['day', '2026-03-05', 0, '—'],
  ['day', '2026-03-01', 0, '—'],
  ['day', '', 0, '—'],
])('quote by the %s from 5 March to %s', (pricing_unit, endDate, total, qtyLabel) => {
  // 50,000 paise are ₹500, and the totals in the table are rupees.
  const item = { pricing_unit, price_per_day_paise: 50_000 };
  expect(quote({ item, startDate: '2026-03-05', endDate })).toMatchObject({ ok: total > 0, total, qtyLabel });
});

// Months are 30 days each and held between 1 and 24: 2.6 rounds to 3, or 90 days, and 25 becomes
// 24, or 720 days.
test.each([
  [0, '2026-01-31'],
  ['many', '2026-01-31'],
  [2.6, '2026-04-01'],
  [25, '2027-12-22'],
])('monthsToEndDate with %s months from 1 January is %s', (months, end) => {
  expect(monthsToEndDate('2026-01-01', months)).toBe(end);
});

test('what cannot be read falls back quietly', () => {
  expect([undefined, 'abc', Number.POSITIVE_INFINITY, 1234.5].map(formatMoney)).toEqual(['0', '0', '0', '1,235']);
  // The arrow keeps map's index away from prettyDate, whose second parameter is the language.
  // formatMoney takes one argument and can be passed bare.
  expect([null, 'soon', '2026-03-05'].map((day) => prettyDate(day))).toEqual(['—', 'soon', '5 Mar 2026']);
  expect(monthsToEndDate('soon', 1)).toBeNull();
});

test("depositLabel takes the unit's deposit, and none where the listing asks for none", () => {
  const item = { security_deposit_paise: 200_000 };
  expect(depositLabel(item, { security_deposit_paise: 500_000 })).toMatchObject({ amount: 5000, title: '₹5,000' });
  // Upper case on purpose: the mode is compared in lower case, and it outweighs the deposit still
  // stored on the item.
  expect(depositLabel({ ...item, deposit_mode: 'NONE' })).toMatchObject({ amount: 0, title: 'No deposit' });
});

test.each([
  [null, { available: true, label: 'Available' }],
  [{ units_total: 3, units_available: 2 }, { label: '2 of 3 available' }],
  [
    { availability_state: 'available', is_available_now: false },
    { available: false, detail: null },
  ],
  [{ listing_scope: 'multi', units_available: 0 }, { detail: 'All taken right now' }],
  [
    { is_available_now: false, unavailable_reason: 'Repair', expected_free_on: '2027-01-05' },
    { detail: 'Free from 5 Jan' },
  ],
])('resolveAvailability of %j', (row, shown) => {
  expect(resolveAvailability(row)).toMatchObject(shown);
});

test('a card shows the lowest of several prices, and its first filled answers', () => {
  expect(resolvePriceRange({ price_min_paise: 150_000, price_max_paise: 250_000 }, '/day').text).toBe(
    'from ₹1,500/day',
  );
  expect(resolvePriceRange({ price_per_day_paise: 12_345_678 }).text).toBe('₹1,23,457');
  // A no and an empty list give no text, while a 0 counts as an answer. That leaves four texts,
  // and the default limit of three cuts off 'x'.
  const answers = { ac: false, pet_friendly: true, none: [], amenities: ['a', 'b', 'c'], floor: 0, more: 'x' };
  expect(pickCardSpecs(answers, Object.keys(answers))).toEqual(['Pet Friendly', 'a, b', '0']);
});
