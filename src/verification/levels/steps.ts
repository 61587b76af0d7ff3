/*
 * Derives from the profile and the latest request which step should be open and what the head of
 * each step shows. The verification level outranks the other facts: contact flags matter below
 * level 1, and the request status matters below level 2.
 */
import type { TextKey } from '@/design/texts/verification';
import type { MyProfile } from '@/lib/api/myProfile';
import { areContactsVerified } from './details';

export type Step = 0 | 1 | 2;
export type StepState = 'done' | 'pending' | 'active' | 'locked';
type Head = { state: StepState; summary: TextKey };

/** The step that needs the person. It is never a locked one. */
export const automaticStep = (profile: MyProfile): Step =>
  profile.verification_level >= 1 ? 2 : areContactsVerified(profile) ? 1 : 0;

/** The step that the route asks for, if any. */
export function focusedStep(focusLevel: unknown, focus: unknown): Step | undefined {
  // Comparing as strings lets a route parameter of '1' or 1 match step 1; anything else, such as
  // '3' or undefined, finds nothing.
  const level = ([0, 1, 2] as const).find((step) => String(step) === String(focusLevel));
  // `??` keeps a found step 0, which `||` would throw away. Without a level, a focus on phone or
  // email leads to step 0, where contacts are verified.
  return level ?? (focus === 'phone' || focus === 'email' ? 0 : undefined);
}

export function level0Head(profile: MyProfile): Head {
  if (areContactsVerified(profile)) return { state: 'done', summary: 'x2_verify_account_phone_and_email_verified' };
  // Reached when at most one contact is verified, so true here means exactly one is left.
  const hasOne = profile.phone_verified || profile.email_verified;
  return {
    state: 'active',
    summary: hasOne ? 'va_one_contact_left' : 'x2_verify_account_verify_your_phone_and_email_2',
  };
}

/** A finished level 1 is summed up by name and city, not by a text. */
export function level1Head(profile: MyProfile): Head | { state: 'done'; summary?: undefined } {
  // The level is checked before the contacts, so a finished level 1 stays done even if a contact
  // flag is unset.
  if (profile.verification_level >= 1) return { state: 'done' };
  if (areContactsVerified(profile)) return { state: 'active', summary: 'x2_verify_account_add_your_name_username_and' };
  return { state: 'locked', summary: 'x2_verify_account_complete_level_0_first' };
}

export function level2Head({ verification_level: level }: MyProfile, requestStatus?: string): Head {
  // The level comes first: a person at level 2 sees the step as done whatever the last request
  // says.
  if (level >= 2) return { state: 'done', summary: 'x2_verify_account_id_verified_full_access_unlocked' };
  if (requestStatus === 'PENDING') return { state: 'pending', summary: 'x2_verify_account_under_review_by_your_city' };
  const state = level >= 1 ? 'active' : 'locked';
  // A rejected request keeps the step active from level 1 on, so evidence can be sent again.
  if (requestStatus === 'REJECTED') return { state, summary: 'x2_verify_account_not_approved_you_can_re' };
  return {
    state,
    summary: level >= 1 ? 'x2_verify_account_verify_your_id_with_a' : 'x2_verify_account_complete_level_1_first',
  };
}
