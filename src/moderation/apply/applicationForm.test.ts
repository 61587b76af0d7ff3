/*
 * Checks when an application counts as done up to a given step. The base form comes from
 * `prefilled`, so the holder name starts as 'Asha Rani Verma', and the other fields get values
 * that pass. Each row then changes one or two fields and states what `isComplete` must answer.
 */
import { expect, it } from 'vitest';
import type { MyProfile } from '@/lib/api/myProfile';
import { type ApplicationForm, isComplete, LAST_STEP, prefilled } from './applicationForm';

const profile = {
  first_name: 'Asha',
  middle_name: 'Rani',
  last_name: 'Verma',
  phone_e164: '+915550100123',
  address_line1: '12',
  address_line2: 'Katra',
  address_line3: 'Prayagraj',
} as MyProfile;
const filledIn = {
  ...prefilled(profile, 'asha@nuvato.test'),
  aadhar_number: '123456789012',
  pan_number: 'ABCDE1234F',
  selfie: 'a.jpg',
  passport: 'b.jpg',
  bank_name: 'Gramin Bank',
  account_number: '1234567890',
  account_again: '1234567890',
  ifsc: 'ABCD0123456',
  consent: true,
};

// An empty `ifsc` and a missing consent pass at step 2 because both belong to step 3, while an
// Aadhaar of 11 digits fails there.
it.each<[Partial<ApplicationForm>, number, boolean]>([
  [{ account_holder_name: ' asha rani verma ' }, LAST_STEP, true],
  [{ account_holder_name: 'Asha Verma' }, LAST_STEP, false],
  [{ account_again: '' }, LAST_STEP, false],
  [{ consent: false }, LAST_STEP, false],
  [{ consent: false, ifsc: '' }, 2, true],
  [{ aadhar_number: '12345678901' }, 2, false],
  [{ pan_number: 'ABCDE1234' }, 2, false],
  [{ passport: '' }, 2, false],
  [{ mobile: ' ' }, 0, false],
])('with %o step %i is complete: %s', (change, step, isDone) => {
  expect(isComplete({ ...filledIn, ...change }, 'Asha Rani Verma', step)).toBe(isDone);
});
