/*
 * Pure rules for the text fields of levels 0 and 1. Saved values flow into the form through
 * `prefilled`, the typed text is compared with the profile, and the blockers decide whether level
 * 1 can be saved. The caller holds the state and passes in the typed details and the profile.
 */
import type { TextKey } from '@/design/texts/verification';
import type { MyProfile } from '@/lib/api/myProfile';
import { isValidPincode } from '@/lib/api/pincodeLookup';

/** What is typed in the steps of levels 0 and 1. */
export const NO_DETAILS = {
  phone_e164: '',
  email: '',
  first_name: '',
  middle_name: '',
  last_name: '',
  username: '',
  address_line1: '',
  address_line2: '',
  address_line3: '',
  pincode: '',
};
export type Details = typeof NO_DETAILS;

/**
 * Null, undefined and text made of blanks alone count as no value.
 */
export const hasAnyValue = (text?: string | null) => Boolean(text?.trim());
const isAllDigits = (text: string) => /^[0-9]+$/.test(text.trim());

/**
 * A provisional handle reads as no username, so the field starts blank and `level1Blocker` asks
 * for one.
 */
export const chosenUsername = (profile: MyProfile) => (profile.handle_is_provisional ? '' : profile.handle);
export const areContactsVerified = (profile: MyProfile) => Boolean(profile.phone_verified && profile.email_verified);

/**
 * Missing or blank parts drop out before the join, so 'Asha', null and 'Rao' give 'Asha Rao'
 * without a double space.
 */
export const fullName = ({ first_name, middle_name, last_name }: MyProfile) =>
  [first_name, middle_name, last_name]
    .map((name) => name?.trim())
    .filter(Boolean)
    .join(' ');

export function initialsOf({ first_name, last_name, handle }: MyProfile) {
  const initial = (name: string | null) => name?.trim()[0] ?? '';
  // `+` binds tighter than `||`, so the handle counts only when both names are blank: 'asha' with
  // no last name gives 'A', no names with handle 'usha1' gives 'U'.
  return (initial(first_name) + initial(last_name) || initial(handle) || '?').toUpperCase();
}

type Saved = { profile: MyProfile; email: string };
const savedDetails = ({ profile, email }: Saved) => ({ ...profile, email, username: chosenUsername(profile) });

/** Blank fields take what is saved, once: what was there `before` has been emptied since, to write something else. */
export function prefilled(typed: Details, now: Saved, before?: Saved): Details {
  const saved = savedDetails(now);
  const known = before && savedDetails(before);
  // The copy leaves the caller's object untouched, and looping over its keys keeps the other
  // profile columns out of the form.
  const details = { ...typed };
  for (const field of Object.keys(details) as (keyof Details)[])
    if (!hasAnyValue(details[field]) && !hasAnyValue(known?.[field])) details[field] = saved[field] ?? '';
  return details;
}

const SAVED_WITH_LEVEL_1 = [
  ...(['first_name', 'middle_name', 'last_name'] as const),
  ...(['address_line1', 'address_line2', 'address_line3', 'pincode'] as const),
];

/**
 * Both sides are trimmed and null equals blank, so 'Asha ' against a saved 'Asha' is no change.
 * Username, phone and email are not compared.
 */
export const hasUnsavedDetails = (details: Details, profile: MyProfile) =>
  SAVED_WITH_LEVEL_1.some((field) => details[field].trim() !== (profile[field] ?? '').trim());

/** The first thing that keeps level 1 from being saved, of those that can be mended on this screen. */
export function level1Blocker(details: Details, profile: MyProfile): TextKey | undefined {
  // The order is the order in which the person is told: contacts first, home city last.
  if (!areContactsVerified(profile)) return 'x2_verify_account_verify_your_phone_and_email';
  if (!hasAnyValue(details.first_name)) return 'x2_verify_account_enter_your_first_name';
  if (!hasAnyValue(details.username)) return 'x2_verify_account_choose_a_username';
  if (isAllDigits(details.username)) return 'x2_verify_account_username_can_t_be_only';
  if (!hasAnyValue(details.address_line1)) return 'x2_verify_account_enter_address_line_1';
  if (!isValidPincode(details.pincode)) return 'x2_verify_account_enter_a_valid_6_digit';
  if (!profile.home_city_id) return 'hcp_title_set';
}

/**
 * Phone and email must also be filled in here, though a blank one yields no blocker text.
 */
export const canSaveLevel1 = (details: Details, profile: MyProfile) =>
  !level1Blocker(details, profile) && hasAnyValue(details.phone_e164) && hasAnyValue(details.email);
