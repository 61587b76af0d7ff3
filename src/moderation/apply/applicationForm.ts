/*
 * Holds the rules of a four-step application form, apart from any screen. `prefilled` builds the
 * starting form from a profile, `errorsOf` judges what was typed, and `isComplete` combines those
 * errors with the fields that `STEPS` lists. `payloadOf` turns the form into the data to send.
 * Form values are strings except consent, so a blank string is what marks a field as unanswered.
 */
import type { MyProfile } from '@/lib/api/myProfile';

const EMPTY = {
  first_name: '',
  last_name: '',
  mobile: '',
  email: '',
  address_line1: '',
  address_line2: '',
  address_line3: '',
  aadhar_number: '',
  pan_number: '',
  /** These two are addresses on the phone. */
  selfie: '',
  passport: '',
  bank_name: '',
  account_number: '',
  account_again: '',
  ifsc: '',
  account_holder_name: '',
};
/**
 * Derived from `EMPTY`, so a field added there can be listed in `STEPS` at once; it isn't checked
 * for blanks until a step lists it.
 */
export type FieldName = keyof typeof EMPTY;
export type ApplicationForm = typeof EMPTY & { consent: boolean };

export const STEPS: { title: string; titleHi: string; fields: FieldName[] }[] = [
  { title: 'Identity & contact', titleHi: 'पहचान और संपर्क', fields: ['first_name', 'last_name', 'mobile', 'email'] },
  { title: 'Address', titleHi: 'पता', fields: ['address_line1', 'address_line2', 'address_line3'] },
  { title: 'Documents', titleHi: 'दस्तावेज़', fields: ['aadhar_number', 'pan_number', 'selfie', 'passport'] },
  {
    title: 'Bank details & consent',
    titleHi: 'बैंक विवरण और सहमति',
    fields: ['bank_name', 'account_number', 'account_again', 'ifsc', 'account_holder_name'],
  },
];
export const LAST_STEP = STEPS.length - 1;

/**
 * Blank or missing parts are dropped before joining, so 'Asha', null, 'Verma' gives 'Asha Verma'
 * with a single space.
 */
export const levelOneName = ({ first_name, middle_name, last_name }: MyProfile) =>
  [first_name, middle_name, last_name]
    .map((name) => name?.trim())
    .filter(Boolean)
    .join(' ');

/** What the form holds until the person types. Documents and bank numbers are never filled in for them. */
export const prefilled = (profile: MyProfile, email = ''): ApplicationForm => ({
  ...EMPTY,
  first_name: profile.first_name ?? '',
  last_name: profile.last_name ?? '',
  mobile: profile.phone_e164 ?? '',
  email,
  address_line1: profile.address_line1 ?? '',
  address_line2: profile.address_line2 ?? '',
  address_line3: profile.address_line3 ?? '',
  account_holder_name: levelOneName(profile),
  consent: false,
});

/** What is filled in wrongly. `name` is the one that level 1 has verified. */
export function errorsOf(form: ApplicationForm, name: string): Partial<Record<FieldName, string>> {
  // An empty field gets no error here, since `isComplete` checks for blanks. PAN and holder name
  // are compared without outer spaces, but the Aadhaar length counts them: twelve digits and a
  // space make 13, which is an error.
  const pan = form.pan_number.trim();
  const holder = form.account_holder_name.trim();
  return {
    aadhar_number: form.aadhar_number && form.aadhar_number.length !== 12 ? 'Aadhaar must be 12 digits.' : '',
    pan_number: pan && pan.length !== 10 ? 'PAN must be 10 characters.' : '',
    account_again: form.account_again !== form.account_number ? "The two numbers don't match." : '',
    account_holder_name: holder && holder.toLowerCase() !== name.toLowerCase() ? `Must match: ${name || '—'}` : '',
  };
}

/** Whether a step and all before it are done. */
export function isComplete(form: ApplicationForm, name: string, step: number) {
  const errors = errorsOf(form, name);
  // Step 1 takes `STEPS` 0 and 1, hence `step + 1`. Consent is no `FieldName`, so it is asked for
  // separately, and only at the last step.
  const asked = STEPS.slice(0, step + 1).flatMap(({ fields }) => fields);
  return asked.every((field) => form[field].trim() && !errors[field]) && (step < LAST_STEP || form.consent);
}

/**
 * Leaves out the two document addresses and the repeated account number, which served only the
 * check. The time is taken at the call, so a second call gives another `ts`.
 */
export const payloadOf = ({ selfie, passport, account_again, ...fields }: ApplicationForm) => ({
  ...fields,
  device_meta: { platform: 'android', ts: new Date().toISOString() },
});
