/*
 * Checks the hours on both sides of each limit, 5, 12 and 17, where a wrong comparison would show.
 */
import { expect, test } from 'vitest';
import { greetingAt } from './greeting';

test.each([
  [4, 'night'],
  [5, 'morning'],
  [11, 'morning'],
  [12, 'afternoon'],
  [16, 'afternoon'],
  [17, 'evening'],
])('%i o’clock is %s', (hour, part) => expect(greetingAt(hour)).toBe(`home_greet_${part}`));
