import { expect, test } from 'vitest';
import { panHint } from './pan';

test.each([
  ['', ''],
  ['abcde 1234-f and more', ''],
  ['ABC', '7 more characters to go'],
  ['ABCDE1234', '1 more character to go'],
  ['ABCD11234F', 'First 5 characters must be letters'],
  ['ABCDE12X4F', 'Characters 6–9 must be digits'],
  ['ABCDE12345', 'Last character must be a letter'],
])('panHint(%j) is %j', (typed, hint) => expect(panHint(typed)).toBe(hint));
