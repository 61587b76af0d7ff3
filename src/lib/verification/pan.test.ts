/*
 * Checks the hints given while a PAN is typed, and that a refusal keeps its own wording when it
 * passes through the general error texts.
 */
import { expect, test } from 'vitest';
import { friendlyError } from '@/design/language/friendlyError';
import { panHint, panRefusal } from './pan';

// The second row is complete after tidying: ABCDE1234F fills the ten places, and the rest is cut
// off.
test.each([
  ['', ''],
  ['abcde 1234-f and more', ''],
  ['ABC', '7 more characters to go'],
  ['ABCDE1234', '1 more character to go'],
  ['ABCD11234F', 'First 5 characters must be letters'],
  ['ABCDE12X4F', 'Characters 6–9 must be digits'],
  ['ABCDE12345', 'Last character must be a letter'],
])('panHint(%j) is %j', (typed, hint) => expect(panHint(typed)).toBe(hint));

test('a refusal keeps its own words, in both languages, where others would be read into them', () => {
  const refused = panRefusal('already_verified');
  expect(refused.message).toBe('Your PAN is already verified.');
  expect(friendlyError(refused, 'hi')).toBe('आपका PAN पहले ही वेरिफ़ाई हो चुका है।');
  expect(friendlyError(panRefusal('pan_already_used'), 'en')).toMatch('another Nuvato account');
  // A code without a wording falls back to the text that the caller supplies.
  expect(friendlyError(panRefusal('some_new_code'), 'hi', 'जमा नहीं हुआ')).toBe('जमा नहीं हुआ');
});
