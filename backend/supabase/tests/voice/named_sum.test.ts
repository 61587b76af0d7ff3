/*
 * Checks which price is read out of a spoken description, in digits or words. Ages, models and
 * distances are passed over, and a number word that isn't understood gives null, not the 1000 left
 * of "पैंतीस हज़ार".
 */
import { expect, test } from 'vitest';
import { namedSum } from '../../functions/listing-from-voice/namedSum';

test.each([
  ['2 year old cycle for 1,500 rupees', 1500],
  ['Phone 12, ₹15,000', 15_000],
  ['model 12 15000 rupees', 15_000],
  ['Rs. 300 one day', 300],
  ['twenty five thousand', 25_000],
  ['do hazaar paanch sau', 2500],
  ['बाइक 20 हज़ार किलोमीटर चली है, 35 हज़ार में', 35_000],
  ['साढ़े तीन हज़ार रुपये', 3500],
  ['बेच दो 500 रुपये में', 500],
  ['कीमत डेढ़ लाख', 150_000],
  ['पैंतीस हज़ार रुपये', null],
  ['पैंतीस हज़ार पांच सौ रुपये', null],
  ['कीमत साढ़े 3 हज़ार', 3500],
  ['2 BHK flat, built 2019', null],
])('namedSum(%j) is %j', (said, sum) => {
  expect(namedSum(said)).toBe(sum);
});
