import { expect, test } from 'vitest';
import { CLEAR, editedFees, feeChanges, feeTexts, readFees } from './fees';
import { payText } from './wording';

test.each([
  ['0', false, 0],
  [' 07 ', false, 7],
  [' ', false, null],
  ['1.5', false, 'refused'],
  ['-5', true, 'refused'],
  ['-1', false, 'refused'],
  ['-1', true, -1],
])('the fee "%s" (may clear: %s) reads %s, and leaves the others blank', (typed, mayClear, fee) => {
  const fees = readFees({ ...feeTexts(), gig_post_fee_nc: typed }, { mayClear });
  expect(fees ? Object.values(fees) : 'refused').toEqual(fee === 'refused' ? fee : [fee, null, null, null]);
});

test('a save sends the fees that were changed or emptied, and leaves the untouched ones as they are', () => {
  const stored = {
    gig_post_fee_nc: 30,
    regular_post_fee_nc: 40,
    worker_unlock_fee_nc: 5,
    employer_unlock_fee_nc: null,
  };
  const edited = editedFees({ ...stored, gig_post_fee_nc: 0, regular_post_fee_nc: null }, stored);
  expect(feeChanges(edited, CLEAR)).toEqual({
    gigPostNc: 0,
    regularPostNc: CLEAR,
    workerUnlockNc: null,
    employerUnlockNc: null,
  });
});

test.each([
  [50_000, 80_000, 'per_day', '₹500–800/per_day'],
  [50_000, 50_000, 'per_day', '₹500/per_day'],
  [0, 80_050, '', '₹801'],
  [0, 0, 'fixed', '—'],
])('pay of %i to %i paise %s reads %s', (payMinPaise, payMaxPaise, payUnit, text) => {
  expect(payText({ payMinPaise, payMaxPaise, payUnit })).toBe(text);
});
