/*
 * Checks which birth dates are offered and how stored ones are shown, with the current day fixed
 * so that the expected numbers hold in any year.
 */
import { expect, test } from 'vitest';
import { birthDateChoices, formatDob } from './birthDate';

/**
 * Months count from 0, so this is 10 May 2024, and the latest birthday offered is 10 May 2006.
 */
const today = new Date(2024, 4, 10);

// Ages 18 to 100 make 100 - 18 + 1 = 83 years, from 2006 down to 1924.
test.each([
  ['years', [], [2006, 2005], [1925, 1924], 83],
  ['months', [1990], [1, 2], [11, 12], 12],
  ['months of the last possible year', [2006], [1, 2], [4, 5], 5],
  ['days of a leap year', [1988, 2], [1, 2], [28, 29], 29],
  ['days of another year', [1990, 2], [1, 2], [27, 28], 28],
  ['days of the last possible month', [2006, 5], [1, 2], [9, 10], 10],
])('offers %s on which an adult can have been born', (_, chosen, first, last, count) => {
  const choices = birthDateChoices(chosen, today);
  expect([choices.slice(0, 2), choices.slice(-2), choices.length]).toEqual([first, last, count]);
});

test.each([
  ['1990-03-05', 'en', '05 Mar 1990'],
  ['1990-03-05', 'hi', '05 मार्च 1990'],
  ['', 'en', ''],
  ['1990-03', 'en', '1990-03'],
] as const)('shows %j in %s as %j', (text, lang, shown) => {
  expect(formatDob(text, lang)).toBe(shown);
});
