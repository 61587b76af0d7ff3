import { expect, test } from 'vitest';
import { isShortOfCredits } from './isShortOfCredits';

test.each([
  ['insufficient_balance: Insufficient balance', true],
  ["You don't have enough NC. Please top up your wallet and try again.", true],
  ['new row for relation "wallets" violates wallets_available_paise', true],
  ['insufficient verification level', false],
  ['insufficient_privilege', false],
  ['offline', false],
])('"%s" is a lack of credits: %s', (message, isShort) => {
  expect(isShortOfCredits(new Error(message))).toBe(isShort);
});
