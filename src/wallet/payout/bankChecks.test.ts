/*
 * Pins down which payout details count as well formed and how name matches are scored.
 */
import { expect, test } from 'vitest';
import { isValidAccountNumber, isValidIFSC, isValidUPI, nameMatchScore } from './bankChecks';

test.each([
  ['IFSC', isValidIFSC, [' wxyz0123456 '], ['WXYZ1123456', 'WXYZ012345', 'WXYZ0 23456', null]],
  ['UPI id', isValidUPI, ['a.b-c_d@OkBank'], ['a@bank', 'ab@1bank', 'ab@ok.bank', 'ab@cd@bank']],
  ['account number', isValidAccountNumber, ['1234 5678 9', 123456789], ['12345678', '1'.repeat(19), 'abcdefghi']],
])('the form of an %s', (_, check, good, bad) => {
  // filter keeps the order, so this fails both when a good value is refused and when a bad one
  // passes.
  expect([...good, ...bad].filter((value) => check(value))).toEqual(good);
});

// Common words over all different words: 1 of 8 is 12.5, rounded to 13.
test.each([
  ['Alpha  Beta', 'beta, ALPHA', 100],
  ['alpha beta gamma', 'alpha gamma', 67],
  ['a b c d', 'a e f g h', 13],
  ['शांति देवी', 'देवी शांति', 100],
  ['शांति देवी', 'मीरा देवी', 33],
  ['शांति देवी', 'SHANTI DEVI', 100],
  ['', 'Asha', 0],
])('%s and %s match by %i', (one, other, score) => expect(nameMatchScore(one, other)).toBe(score));
