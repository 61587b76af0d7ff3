/*
 * Checks the rules for fees, report groups, dates and amounts as plain functions, without a
 * backend or a screen.
 */
import { expect, test } from 'vitest';
import { feeAtScope } from './fees/feeAtScope';
import { dateRangeFor, POSTED } from './listings/dateChips';
import { groupReports } from './moderation/groupReports';
import { ageSince, wholeNumber } from './wording';

const fee = (city_id: string, category_id: string, fee_nc: number, active = true) => ({
  city_id,
  category_id,
  fee_nc,
  active,
});

// The first row shows that a fee of 0 is a real fee and beats the 5 for all cities. In the second
// the city's default beats the category's fee for all cities, and in the third an inactive fee is
// passed over.
test.each([
  ['agra', 'cafe', [fee('all', 'cafe', 5), fee('agra', 'cafe', 0)], { override: 0, fee: 0, source: 'this city' }],
  ['agra', 'cafe', [fee('all', 'cafe', 5), fee('agra', 'default', 2)], { fee: 2, source: 'city default' }],
  ['agra', 'cafe', [fee('all', 'cafe', 5), fee('agra', 'cafe', 3, false)], { fee: 5, source: 'all cities' }],
  ['agra', 'default', [fee('all', 'default', 1)], { fee: 1, source: 'module default' }],
  [null, 'default', [fee('all', 'default', 1)], { override: 1, fee: 1, source: 'all cities' }],
  [null, 'cafe', [fee('all', 'default', 1), fee('agra', 'cafe', 3)], { fee: 1, source: 'module default' }],
  [null, 'cafe', [], {}],
])('the fee that holds in %s for %s (%#)', (city, category, fees, expected) => {
  // `toEqual` ignores keys that are undefined, so a row without `override` expects none to be set.
  expect(feeAtScope(fees, city, category)).toEqual(expected);
});

// Items 0 and 3 share "a" and take the place of the first; the two nulls stay apart.
test('reports of one item are one group, and those without an item stand alone', () => {
  const reports = ['a', null, 'b', 'a', null].map((item, id) => ({ id, item }));
  const groups = groupReports(reports, ({ item }) => item);
  expect(groups.map((group) => group.map(({ id }) => id))).toEqual([[0, 3], [1], [2], [4]]);
});

test('ages and ranges of dates', () => {
  // The days sit at the edges: 29 is the last in days, 30 the first month, and 364 still gives 12
  // months.
  const ages = [-1, 29, 30, 364, 511].map((days) => ageSince(new Date(Date.now() - days * 86_400_000).toISOString()));
  expect(ages).toEqual(['Today', '29d', '1mo', '12mo', '1.4yr']);
  expect(dateRangeFor(POSTED, 'old', Date.UTC(2026, 0, 31))).toEqual({
    dateFrom: null,
    dateTo: '2026-01-01T00:00:00.000Z',
  });
});

test('a slip is no amount', () => {
  expect([' 5 ', '0', '', '2.5', '-1', '5x'].map(wholeNumber)).toEqual([5, 0, null, null, null, null]);
});
