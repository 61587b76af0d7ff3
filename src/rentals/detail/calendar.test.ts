import { expect, test } from 'vitest';
import { buildMonthGrid, canPick, firstBlocked, nightsOf, pickDay } from './calendar';

const may = (day: number) => `2026-05-${day}`;
const from10th = { start: may(10), end: null };

test.each([
  ['2026-02-01', 0, 28],
  ['2026-08-01', 6, 42],
])('the month of %s has %i blanks before it and %i cells', (first, blanks, cells) => {
  const grid = buildMonthGrid(first);
  expect([grid.indexOf(first), grid.length]).toEqual([blanks, cells]);
});

test('nights are counted across the end of a month and of a year', () => {
  expect(nightsOf({ start: '2026-01-30', end: '2026-02-02' })).toBe(3);
  expect(nightsOf({ start: '2026-12-31', end: '2027-01-01' })).toBe(1);
});

test.each([
  ['a later day ends the stay', from10th, 11, { start: may(10), end: may(11) }],
  ['a booked day can be that of return', from10th, 12, { start: may(10), end: may(12) }],
  ['a day beyond a booked one starts anew', from10th, 15, { start: may(15), end: null }],
  ['the same day makes no stay of zero nights', from10th, 10, from10th],
  ['a whole stay is started anew', { start: may(13), end: may(14) }, 20, { start: may(20), end: null }],
])('pickDay: %s', (_, stay, day, expected) => expect(pickDay(stay, may(day), [may(12)])).toEqual(expected));

test('past days, and stays too short or too long, cannot be picked, and a booked day only as that of return', () => {
  const limits = { today: may(10), blocked: [may(14)], minNights: 3, maxNights: 5 };
  const days = ['2026-05-09', ...[10, 11, 12, 13, 14, 15, 16].map(may)];
  expect(days.filter((day) => canPick(from10th, day, limits))).toEqual([10, 13, 14, 15].map(may));
  expect(canPick({ start: may(10), end: may(13) }, may(14), limits)).toBe(false);
  expect(canPick({ start: may(11), end: null }, may(15), { ...limits, blocked: [may(14), may(15)] })).toBe(false);
});

test('a booked day of return does not stop a request, a booked first day does', () => {
  expect(firstBlocked(may(10), may(12), [may(12)])).toBeUndefined();
  expect(firstBlocked(may(10), may(12), [may(11), may(10)])).toBe(may(10));
});
