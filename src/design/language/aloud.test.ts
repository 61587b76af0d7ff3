/*
 * Checks how short ages are spelled out for a voice in English and Hindi, and how a code is split
 * into digits.
 */
import { expect, test } from 'vitest';
import { agesAloud, digitsAloud } from './aloud';

test.each([
  ['11m', '11 minutes', '11 मिनट'],
  ['1w', '1 week', '1 हफ़्ता'],
  ['12mo', '12 months', '12 महीने'],
  ['29d 23h', '29 days 23 hours', '29 दिन 23 घंटे'],
  ['Civil Lines · 2h ago', 'Civil Lines · 2 hours ago', 'Civil Lines · 2 घंटे ago'],
  ['Rope, 10m', undefined, undefined],
  ['5 मिनट पहले', undefined, undefined],
])('an age is read out in words: %s', (text, ...aloud) => {
  // The columns after the text are English, then Hindi; undefined means that no part between dots
  // is an age.
  expect([agesAloud(text, 'en'), agesAloud(text, 'hi')]).toEqual(aloud);
});

test('a code is read out digit by digit', () => expect(digitsAloud('482 195')).toBe('4 8 2, 1 9 5'));
