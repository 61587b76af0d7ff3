/*
 * Covers the first level of verification: the person's name, address, email and phone. Reading
 * combines the profile with the signed-in account, and writing goes through database procedures.
 * Confirming the email takes two calls, one that sends the link and one that marks the address as
 * verified.
 */
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { getMyProfile } from '../myProfile';
import { dataOf } from '../result';
import { type Text, trimmed } from './calls';

export type VerificationBundle = Awaited<ReturnType<typeof getMyVerificationBundle>>;
export type Level1Details = {
  [Field in
    | `${'first' | 'middle' | 'last'}_name`
    | 'username'
    | `address_line${1 | 2 | 3}`
    | 'pincode'
    | 'phone_e164']?: Text;
};

/**
 * Null when nobody is signed in, which the bundle passes on as it is, with an empty email.
 */
const sessionUser = async () => (await supabase.auth.getSession()).data.session?.user ?? null;

export async function getMyVerificationBundle() {
  const profile = await getMyProfile();
  const authUser = await sessionUser();
  return { profile, authUser, email: authUser?.email ?? '' };
}

/** Only to the account's own address: the link signs in whoever opens it, and for another address as somebody else. */
export async function sendEmailVerificationLink(address: Text) {
  const email = trimmed(address);
  if (!email) throw new Error('Email required');
  // Upper and lower case don't count. Without a session the right side is undefined, which no
  // address equals, so a signed-out caller is refused as well.
  if (email.toLowerCase() !== (await sessionUser())?.email?.toLowerCase())
    throw new Error("email_not_own: Use this account's own email address.");
  // An address without an account gets no new one.
  await dataOf(supabase.auth.signInWithOtp({ email, options: { shouldCreateUser: false } }));
  return { ok: true };
}

export const markEmailVerifiedServerSide = () => dataOf(rpc('user_mark_email_verified'));

/** Records the number as verified on the person's word: no code is sent. */
export async function markPhoneSelfDeclared(phone: Text) {
  if (!trimmed(phone)) throw new Error('Phone required');
  return dataOf(rpc('user_mark_phone_verified', { p_phone_e164: trimmed(phone) }));
}

/**
 * `trimmed` turns a missing field into an empty text, so the procedure gets every parameter and a
 * number arrives as text. Nothing is checked here.
 */
export const saveLevel1ServerSide = (details: Level1Details) =>
  dataOf(
    rpc('user_save_level1', {
      p_first_name: trimmed(details.first_name),
      p_middle_name: trimmed(details.middle_name),
      p_last_name: trimmed(details.last_name),
      p_username: trimmed(details.username),
      p_address_line1: trimmed(details.address_line1),
      p_address_line2: trimmed(details.address_line2),
      p_address_line3: trimmed(details.address_line3),
      p_pincode: trimmed(details.pincode),
      p_phone_e164: trimmed(details.phone_e164),
    }),
  );
