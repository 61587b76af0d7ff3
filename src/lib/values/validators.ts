/*
 * Checks contact details, identity papers, usernames and passwords as people type them, and
 * returns either the value in its normal form or one message to show. Most validators tidy the
 * value first and hand it to a shared check with a list of rules, where the first broken rule
 * decides the message. The date of birth is worked out separately, since it needs today's date,
 * and the test for a broken mobile number answers only yes or no.
 */
import { digitsOnly } from '@/design/basics/inputPresets';
import { rightDate } from '../clock';
import { PASSWORD_RULES } from '../session/passwordRules';

/**
 * Both fields exist in either case, and testing `valid` tells TypeScript which of them is null.
 */
export type Validation =
  { valid: true; normalized: string; error: null } | { valid: false; normalized: null; error: string };
/** A regular expression is one, too. */
type Rule = { test(value: string): boolean };

/**
 * Null and undefined become empty text, so that they get the "Enter your…" message; so does the
 * number 0.
 */
const text = (value: unknown) => (value ? String(value) : '');
const trimmed = (value: unknown) => text(value).trim();
const digits = (value: unknown) => digitsOnly(text(value));
const refuse = (error: string): Validation => ({ valid: false, normalized: null, error });

/**
 * Goes first in a list, or an empty value would be told that its format is wrong. The s flag lets
 * a line break count as a character.
 */
const GIVEN = /./s;

/** Says what the first broken rule says. */
function check(value: string, rules: (readonly [Rule, string])[], normalized = value): Validation {
  // The search ends at the first broken rule, so a later rule can rely on the earlier ones.
  // Patterns here must not carry the g flag: `test` would then remember its position from one call
  // to the next.
  const broken = rules.find(([rule]) => !rule.test(value));
  return broken ? refuse(broken[1]) : { valid: true, normalized, error: null };
}

export const validateEmail = (value: unknown) =>
  check(trimmed(value).toLowerCase(), [
    [GIVEN, 'Enter your email.'],
    [/^.{0,254}$/s, 'Email is too long.'],
    [/^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/, "That doesn't look like a valid email address."],
  ]);

export function validateIndianMobile(value: unknown) {
  // A prefix goes only where exactly ten digits follow it. 919876543210 and 09876543210 both
  // become 9876543210, while 9187654321 stays as it is.
  const number = digits(value)
    .replace(/^91(?=\d{10}$)/, '')
    .replace(/^0(?=\d{10}$)/, '');
  return check(
    number,
    [
      [GIVEN, 'Enter your mobile number.'],
      [/^\d{10}$/, 'Mobile number should be 10 digits.'],
      [/^[6-9]/, 'Indian mobile numbers start with 6, 7, 8, or 9.'],
    ],
    `+91${number}`,
  );
}

/** A mobile number without its ten digits. Short numbers such as 112, 1800 numbers, landlines and other countries' are none. */
export function isBrokenMobile(value: unknown): boolean {
  // A + or 00 that isn't followed by 91 is another country's number, such as +971.
  if (/^(\+|00)(?!\s*91)/.test(trimmed(value))) return false;
  const typed = digits(value);
  // Only a number that is too long or has an international prefix can hold the country code; in
  // 9198765432 the 91 belongs to the number.
  const isLong = typed.length > 10 || /^(\+|00)/.test(trimmed(value));
  // The country code goes before the 0, which may stand behind it: +91 098765 4321 leaves
  // 987654321, nine digits and so broken.
  const number = isLong ? typed.replace(/^(00)?91/, '').replace(/^0/, '') : typed.replace(/^0/, '');
  // A landline without its code can begin with 6, and has eight digits at most.
  return number.length !== 10 && (/^[7-9]/.test(number) || (number.startsWith('6') && number.length > 8));
}

export const validatePAN = (value: unknown) =>
  check(trimmed(value).toUpperCase(), [
    [GIVEN, 'Enter your PAN.'],
    [/^.{10}$/s, 'PAN should be exactly 10 characters.'],
    [/^[A-Z]{5}\d{4}[A-Z]$/, 'PAN format is 5 letters + 4 digits + 1 letter (e.g. ABCDE1234F).'],
  ]);

/**
 * The check digit comes last, so it is calculated for twelve digits only.
 */
export const validateAadhaar = (value: unknown) =>
  check(digits(value), [
    [GIVEN, 'Enter your Aadhaar number.'],
    [/^\d{12}$/, 'Aadhaar must be 12 digits.'],
    [/^[2-9]/, "Aadhaar numbers don't start with 0 or 1."],
    [{ test: hasVerhoeffDigit }, "That doesn't look like a valid Aadhaar number — please re-check."],
  ]);

/** The sum of two places of a ten-sided figure that can be turned (0 to 4) and turned over (5 to 9). */
function combine(a: number, b: number): number {
  // Turning the figure over reverses the direction of later turns, hence the minus. The order of a
  // and b therefore matters: (7, 2) gives 5, but (2, 7) gives 9.
  const turned = a < 5 ? a + b : a - b;
  // The remainder of a negative number is negative in JavaScript, so 5 is added: for 7 and 9, -2
  // becomes 3. Two places of the same half give 0 to 4, two of different halves 5 to 9.
  return (((turned % 5) + 5) % 5) + (a < 5 === b < 5 ? 0 : 5);
}

/** The Verhoeff scheme: one wrong digit or two swapped neighbours don't pass. */
function hasVerhoeffDigit(number: string): boolean {
  const SHUFFLE = [1, 5, 7, 6, 2, 8, 3, 0, 9, 4];
  let sum = 0;
  // Places count from the right, so the check digit has place 0 and isn't shuffled.
  for (const [place, digit] of [...number].reverse().entries()) {
    let shuffled = Number(digit);
    // Eight shuffles bring every digit back to itself, so the remainder by 8 saves rounds without
    // changing the result.
    for (let times = place % 8; times > 0; times--) shuffled = SHUFFLE[shuffled] as number;
    sum = combine(sum, shuffled);
  }
  return sum === 0;
}

function readDate(value: unknown): Date | null {
  if (value instanceof Date) return Number.isNaN(value.getTime()) ? null : value;
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text(value)) ?? [];
  // `setUTCFullYear` takes the year literally, where `Date.UTC` would read 0050 as 1950. A day
  // past the month's end runs over into the next month.
  return year ? new Date(new Date(0).setUTCFullYear(Number(year), Number(month) - 1, Number(day))) : null;
}

export function validateDob(value: unknown): Validation {
  const born = readDate(value);
  if (!born) return refuse('Enter your date of birth (YYYY-MM-DD).');
  const now = rightDate();
  // The days count only where the months are equal. Below zero, this year's birthday is still to
  // come: on 15 March 2026, someone born on 16 March 2008 has -1 and is 17.
  const sinceBirthday = now.getUTCMonth() - born.getUTCMonth() || now.getUTCDate() - born.getUTCDate();
  const age = now.getUTCFullYear() - born.getUTCFullYear() - (sinceBirthday < 0 ? 1 : 0);
  if (age < 0 || age > 130) return refuse("That date doesn't look right.");
  if (age < 18) return refuse('You must be 18 or older to use Nuvato.');
  // Written from the date and not from the text, so a time of day is dropped and 1991-02-31 comes
  // out as 1991-03-03.
  return { valid: true, normalized: born.toISOString().slice(0, 10), error: null };
}

export const validatePincode = (value: unknown) =>
  check(digits(value), [
    [GIVEN, 'Enter your pincode.'],
    [/^[1-9]\d{5}$/, 'Pincode must be 6 digits and not start with 0.'],
  ]);

export const validateGSTIN = (value: unknown) =>
  check(trimmed(value).toUpperCase(), [
    [GIVEN, 'Enter your GSTIN.'],
    [/^.{15}$/s, 'GSTIN should be 15 characters.'],
    [/^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[0-9A-Z]$/, 'GSTIN format invalid (e.g. 22AAAAA0000A1Z5).'],
  ]);

export const validateHandle = (value: unknown) =>
  check(trimmed(value).toLowerCase(), [
    [GIVEN, 'Pick a username.'],
    [/^.{3}/s, 'Username must be at least 3 characters.'],
    [/^.{0,20}$/s, 'Username must be 20 characters or less.'],
    [/^[a-z0-9_]+$/, 'Use only lowercase letters, numbers and underscore.'],
  ]);

/**
 * The keys must match those of the password rules, by which the messages are looked up.
 */
const PASSWORD_ERRORS = {
  len: 'Password must be at least 8 characters.',
  lower: 'Add at least one lowercase letter (a-z).',
  upper: 'Add at least one uppercase letter (A-Z).',
  digit: 'Add at least one number (0-9).',
  sym: 'Add at least one symbol (e.g. ! @ # $).',
};

/**
 * Not trimmed, as a space may be part of a password. The messages follow the order of the shared
 * rules.
 */
export const validatePassword = (value: unknown) =>
  check(text(value), [
    [GIVEN, 'Pick a password.'],
    ...PASSWORD_RULES.map((rule) => [rule, PASSWORD_ERRORS[rule.key]] as const),
  ]);
