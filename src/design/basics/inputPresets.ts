import type { TextInputProps, ViewProps } from 'react-native';

/** For plain text: the phone neither fills it in nor corrects it. */
export const NO_AUTOFILL = {
  autoComplete: 'off',
  importantForAutofill: 'no',
  textContentType: 'none',
  autoCorrect: false,
} satisfies TextInputProps;
export default NO_AUTOFILL;

/** For the view around a whole form. Android hears it from fields only so far: each of them needs its own preset too. */
export const FORM_NO_AUTOFILL = { importantForAutofill: 'noExcludeDescendants' } satisfies ViewProps & TextInputProps;

export const PHONE_AUTOFILL = {
  autoComplete: 'tel',
  importantForAutofill: 'yes',
  textContentType: 'telephoneNumber',
  autoCorrect: false,
  keyboardType: 'phone-pad',
} satisfies TextInputProps;

export const EMAIL_AUTOFILL = {
  autoComplete: 'email',
  importantForAutofill: 'yes',
  textContentType: 'emailAddress',
  autoCorrect: false,
  autoCapitalize: 'none',
  keyboardType: 'email-address',
} satisfies TextInputProps;

/** For amounts, counts and codes, together with `digitsOnly`. */
export const NUMERIC_INPUT = {
  ...NO_AUTOFILL,
  keyboardType: 'number-pad',
  inputMode: 'numeric',
} satisfies TextInputProps;

/** For the numbers of identity documents and bank accounts. */
export const SENSITIVE_INPUT = {
  ...NO_AUTOFILL,
  autoCapitalize: 'characters',
  spellCheck: false,
} satisfies TextInputProps;

/** Hindi keyboards have digits of their own, of which neither the app nor the backend makes a number. */
export const inLatinDigits = (text: string) =>
  text.replace(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)));

/** What somebody typed or pasted into a field for numbers, without all else. */
export function digitsOnly(value: unknown, { maxLength }: { maxLength?: number } = {}): string {
  const digits = inLatinDigits(String(value ?? '')).replace(/[^0-9]/g, '');
  return maxLength ? digits.slice(0, maxLength) : digits;
}

/** Limits a field, and shows below it how much of that is used. */
export const counted = (text: string, maxLength: number) => ({ maxLength, hint: `${text.length}/${maxLength}` });
