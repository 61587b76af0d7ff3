/*
 * Checks which sentence a failed deed gets, by its error and by whether the phone is online.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { deedError } from './deedFailure';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['no answer, with a network', new TypeError('Failed to fetch'), true, /^No answer came\. It may have gone through/],
  ['the same as a reply', { ok: false, error: 'TypeError: Failed to fetch' }, true, /^No answer came/],
  ['no network at all', new TypeError('Failed to fetch'), false, /^Can't reach the internet/],
  ['a refusal', new Error('admins_only: No.'), true, /^Only admins/],
])('%s', (_, error, onLine, words) => {
  // "Failed to fetch" gives two different sentences, and this flag alone decides which.
  vi.stubGlobal('navigator', { onLine });
  expect(deedError(error, 'en')).toMatch(words);
});
