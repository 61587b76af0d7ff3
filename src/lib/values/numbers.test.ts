/*
 * Runs the number formatters through one table, in which each row names the function, the amount
 * and the exact text expected.
 */
import { expect, test } from 'vitest';
import { type Amount, compact, formatNumber, formatPaise, formatRupees, money } from './numbers';

const formats = { compact, formatNumber, formatPaise, formatRupees, money };

// Rounding comes before the sign and after the choice of unit: -0.001 becomes 0 without a minus,
// and 9999 stays in thousands as 10k. 49 paise are a price and give ₹0, where 0 paise give null.
test.each<[keyof typeof formats, Amount, string | null]>([
  ['formatNumber', 999, '999'],
  ['formatNumber', '12345678', '1,23,45,678'],
  ['formatNumber', -1234.5, '-1,234.5'],
  ['formatNumber', -0.001, '0'],
  ['formatRupees', 12.5, '₹12.50'],
  ['formatRupees', -1250, '-₹1,250'],
  ['formatPaise', 1234567800, '₹1,23,45,678.00'],
  ['formatPaise', null, '₹0.00'],
  ['money', 49, '₹0'],
  ['money', 50, '₹1'],
  ['money', '10000000', '₹1,00,000'],
  ['money', 0, null],
  ['money', -100, null],
  ['money', 'free', null],
  ['compact', 999, '999'],
  ['compact', 1050, '1.1k'],
  ['compact', 9999, '10k'],
  ['compact', 99_999, '100k'],
  ['compact', 12_345_678, '123.5L'],
  ['compact', 'many', '0'],
])('%s of %o is %o', (name, amount, text) => {
  expect(formats[name](amount)).toBe(text);
});
