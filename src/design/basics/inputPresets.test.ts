/*
 * Pins down that digitsOnly strips all but digits, that a limit of 0 cuts nothing, and that
 * undefined gives none.
 */
import { expect, it } from 'vitest';
import { digitsOnly } from './inputPresets';

it.each([
  ['₹ 12,000.50', undefined, '1200050'],
  ['१२ हज़ार', undefined, '12'],
  ['21 10 01 99', 6, '211001'],
  ['211001', 0, '211001'],
  [undefined, 6, ''],
])('of %s a field with %s digits keeps "%s"', (typed, maxLength, kept) => {
  expect(digitsOnly(typed, { maxLength })).toBe(kept);
});
