/*
 * Holds each validator to its exact result: one table lists values that pass with their normal
 * form, another those that are refused with the message shown. The messages also pin the order of
 * the rules, since a value that breaks several gets the first one's. A third table covers the
 * separate question of whether a text is a mobile number with digits missing or to spare.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { isPasswordValid } from '../session/passwordRules';
import {
  isBrokenMobile,
  validateAadhaar,
  validateDob,
  validateEmail,
  validateGSTIN,
  validateHandle,
  validateIndianMobile,
  validatePAN,
  validatePassword,
  validatePincode,
} from './validators';

const contact = { validateEmail, validateIndianMobile, validatePincode, validateHandle };
const papers = { validatePAN, validateAadhaar, validateGSTIN, validateDob };
/**
 * The keys are the names used in the tables, so a misspelt one fails type checking.
 */
const validators = { ...contact, ...papers, validatePassword };

// Ages depend on today, which is held at 15 March 2026: born on 2008-03-15 is 18 that very day,
// born a day later is still 17, and 2026-03-16 lies in the future.
vi.useFakeTimers({ now: Date.UTC(2026, 2, 15) });
afterAll(() => vi.useRealTimers());

// 9187654321 keeps its leading 91, because only eight digits follow it and it is a whole number by
// itself. 1991-02-31 runs over into March, three days past the 28th. The password keeps its
// leading space, which is also its only character besides letters and digits.
test.each<[keyof typeof validators, unknown, string]>([
  ['validateEmail', '  Asha.T+city@Example.CO.in ', 'asha.t+city@example.co.in'],
  ['validateIndianMobile', '+91 98765-43210', '+919876543210'],
  ['validateIndianMobile', '098765 43210', '+919876543210'],
  ['validateIndianMobile', 9187654321, '+919187654321'],
  ['validateIndianMobile', '९८७६५ ४३२१०', '+919876543210'],
  ['validatePAN', ' abcde1234f ', 'ABCDE1234F'],
  ['validateAadhaar', '2341 2341 2346', '234123412346'],
  ['validateDob', '2008-03-15', '2008-03-15'],
  ['validateDob', '1985-12-31T22:00:00+05:30', '1985-12-31'],
  ['validateDob', new Date('1991-03-14T00:00:00Z'), '1991-03-14'],
  ['validateDob', '1991-02-31', '1991-03-03'],
  ['validatePincode', '211 001', '211001'],
  ['validateGSTIN', '22aaaaa0000a1z5', '22AAAAA0000A1Z5'],
  ['validateHandle', ' Asha_91 ', 'asha_91'],
  ['validatePassword', ' Abcdefg1', ' Abcdefg1'],
])('%s takes %o as %s', (name, value, normalized) => {
  expect(validators[name](value)).toEqual({ valid: true, normalized, error: null });
});

// 0919876543210 keeps all its 13 digits, as neither prefix is followed by exactly ten. The last
// two Aadhaar rows are the accepted number with its final digit changed and with its first two
// digits swapped.
test.each<[keyof typeof validators, unknown, string]>([
  ['validateEmail', null, 'Enter your email.'],
  ['validateEmail', `${'a'.repeat(250)}@b.in`, 'Email is too long.'],
  ['validateEmail', 'asha@example', "That doesn't look like a valid email address."],
  ['validateEmail', 'asha@example.in, ravi@example.in', "That doesn't look like a valid email address."],
  ['validateIndianMobile', 'call me', 'Enter your mobile number.'],
  ['validateIndianMobile', '0919876543210', 'Mobile number should be 10 digits.'],
  ['validateIndianMobile', '5550000001', 'Indian mobile numbers start with 6, 7, 8, or 9.'],
  ['validatePAN', 'ABCDE12345', 'PAN format is 5 letters + 4 digits + 1 letter (e.g. ABCDE1234F).'],
  ['validatePAN', 'ABCDE1234', 'PAN should be exactly 10 characters.'],
  ['validateAadhaar', '23412341234', 'Aadhaar must be 12 digits.'],
  ['validateAadhaar', '134123412346', "Aadhaar numbers don't start with 0 or 1."],
  ['validateAadhaar', '234123412347', "That doesn't look like a valid Aadhaar number — please re-check."],
  ['validateAadhaar', '324123412346', "That doesn't look like a valid Aadhaar number — please re-check."],
  ['validateDob', '14/03/1991', 'Enter your date of birth (YYYY-MM-DD).'],
  ['validateDob', new Date(''), 'Enter your date of birth (YYYY-MM-DD).'],
  ['validateDob', '2026-03-16', "That date doesn't look right."],
  ['validateDob', '0050-01-01', "That date doesn't look right."],
  ['validateDob', '2008-03-16', 'You must be 18 or older to use Nuvato.'],
  ['validatePincode', '011001', 'Pincode must be 6 digits and not start with 0.'],
  ['validateGSTIN', '22AAAAA0000A1Z', 'GSTIN should be 15 characters.'],
  ['validateGSTIN', '22AAAAA0000A0Z5', 'GSTIN format invalid (e.g. 22AAAAA0000A1Z5).'],
  ['validateHandle', 'ab', 'Username must be at least 3 characters.'],
  ['validateHandle', 'a'.repeat(21), 'Username must be 20 characters or less.'],
  ['validateHandle', 'asha@nuvato', 'Use only lowercase letters, numbers and underscore.'],
  ['validatePassword', '', 'Pick a password.'],
  ['validatePassword', 'Abc1!', 'Password must be at least 8 characters.'],
  ['validatePassword', 'ABCDEFG1!', 'Add at least one lowercase letter (a-z).'],
  ['validatePassword', 'abcdefg1!', 'Add at least one uppercase letter (A-Z).'],
  ['validatePassword', 'Abcdefgh!', 'Add at least one number (0-9).'],
  ['validatePassword', 'Abcdefg12', 'Add at least one symbol (e.g. ! @ # $).'],
])('%s refuses %o: %s', (name, value, error) => {
  expect(validators[name](value)).toEqual({ valid: false, normalized: null, error });
  // The form's own password check has to agree with the validator on what is refused.
  if (name === 'validatePassword') expect(isPasswordValid(String(value))).toBe(false);
});

// 9198765432 has ten digits and so is complete, while +91 98765 4321 has nine once the country
// code is gone. 0755 2550001 has ten after its 0 and passes as whole. 62460001 could be a landline
// with its eight digits, but nine digits that begin with 6 can't.
test.each([
  ['98765', true],
  ['987654321', true],
  ['98765432101', true],
  ['+91 98765 4321', true],
  ['६७८९०१२३४', true],
  ['98765 43210', false],
  ['+91 98765-43210', false],
  ['0091 9876543210', false],
  ['919876543210', false],
  ['9198765432', false],
  ['112', false],
  ['1800 11 4000', false],
  ['0532-2460001', false],
  ['0755 2550001', false],
  ['2460001', false],
  ['62460001', false],
  ['+971 50 123 4567', false],
  ['', false],
])('"%s" is a mobile number without its ten digits: %s', (typed, isBroken) => {
  expect(isBrokenMobile(typed)).toBe(isBroken);
});
