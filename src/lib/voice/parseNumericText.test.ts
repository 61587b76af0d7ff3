import { expect, test } from 'vitest';
import { parseNumericText } from './parseNumericText';

test.each([
  [null, null],
  ['', null],
  [0, 0],
  ['₹1,500 per day', 1500],
  ['about 1,200 rupees', 1200],
  ['12abc', 12],
  ['2.5', 2],
  ['300-400', 300],
  ['paanch hazaar', 5000],
  ['Paanch hazaar.', 5000],
  ['do lakh paanch hazaar', 205_000],
  ['ek sau das', 110],
  ['hazaar', 1000],
  ['teen do', 5],
  ['५००', null],
  ['five hundred', null],
  ['5 हज़ार', 5000],
  ['5 हजार।', 5000],
  ['12 सौ रुपये', 1200],
  ['2.5 lakh', 250_000],
  ['5-6 hazaar', 5000],
  ['2 लाख 50 हज़ार', 250_000],
  ['5 hazaar 500 rupees', 5500],
  ['5 hazaar 2 din ke liye', 5000],
  ['2 saucepans', 2],
])('parseNumericText(%j) is %j', (text, number) => {
  expect(parseNumericText(text)).toBe(number);
});
