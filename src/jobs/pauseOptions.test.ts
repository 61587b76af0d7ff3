/*
 * Checks the call-back times on either side of seven in the evening, on the last day of a month.
 */
import { expect, test } from 'vitest';
import { buildPauseOptions } from './pauseOptions';

// At 18:59 tonight is still offered, at 19:00 no longer; tomorrow falls on the 1st.
test.each([
  [new Date(2025, 0, 31, 18, 59), [[31, 19, 59], [31, 21, 59], [31, 19, 0], [1, 9, 0], null]],
  [new Date(2025, 0, 31, 19, 0), [[31, 20, 0], [31, 22, 0], [1, 9, 0], null]],
])('call-back times at %s', (now, expected) => {
  const times = buildPauseOptions(now).map(({ at }) => at && [at.getDate(), at.getHours(), at.getMinutes()]);
  expect(times).toEqual(expected);
});
