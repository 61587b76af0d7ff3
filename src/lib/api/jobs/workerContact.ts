/*
 * Reads and saves the contact details that a worker shares. The read fills a form from the saved
 * row or, before there is one, from the profile and the account. The save expects that form back,
 * verifiedPhone included, checks each field and writes them all as one row per person.
 */
import { CONTACT_REFUSALS } from '@/constants/jobs/hiringRefusals';
import { requireCachedUser } from '../../session/authCache';
import { supabase } from '../../supabase';
import { type Validation, validateEmail, validateIndianMobile } from '../../values/validators';
import { dataOf } from '../result';
import { JobsError } from './JobsError';
import { nowIso, safeStr } from './values';

const SIGNED_OUT = 'Sign in to edit your contact details.';

export type WorkerContact = Awaited<ReturnType<typeof v3GetMyWorkerContact>>;

/** A failed read throws: taken for "nothing saved", it would switch sharing on for somebody who has switched it off. */
export async function v3GetMyWorkerContact() {
  const user = await requireCachedUser(SIGNED_OUT);
  // The two reads don't depend on each other and run together. Only the first goes through dataOf;
  // without a profile the fields below fall back to null, false or ''.
  const [saved, { data: profile }] = await Promise.all([
    dataOf(supabase.from('worker_contacts').select().eq('user_id', user.id).maybeSingle()),
    supabase.from('my_profile').select('phone_e164, phone_verified').maybeSingle(),
  ]);
  // Once a row is saved it decides alone, even where it holds null: a phone number that was
  // cleared stays '' and isn't filled in from the profile again.
  return {
    saved: saved !== null,
    phone: (saved ? saved.contact_phone : profile?.phone_e164) ?? '',
    whatsapp: saved?.contact_whatsapp ?? '',
    email: (saved ? saved.contact_email : user.email) ?? '',
    share: saved?.share_contact ?? true,
    verifiedPhone: profile?.phone_e164 ?? null,
    phoneVerified: profile?.phone_verified === true,
    accountEmail: user.email ?? null,
  };
}

function cleaned(label: string, typed: unknown, validate: (value: unknown) => Validation): string | null {
  // An empty field is allowed and is stored as null, without being validated.
  if (!safeStr(typed)) return null;
  const { normalized, error } = validate(typed);
  // The validator returns a sentence and no code, so the code is found backwards by comparing
  // sentences. They must match exactly, or the error goes out without a code.
  const code = Object.keys(CONTACT_REFUSALS).find((known) => CONTACT_REFUSALS[known]?.[0] === error);
  if (error) throw new JobsError(`${label}: ${error}`, code);
  return normalized;
}

type Typed = Partial<Pick<WorkerContact, 'phone' | 'whatsapp' | 'email' | 'share' | 'verifiedPhone'>>;

export async function v3SaveMyWorkerContact({ share = true, ...typed }: Typed = {}) {
  const user = await requireCachedUser(SIGNED_OUT);
  // The profile's own number, which the form starts with, has been checked by its verification.
  const isProfilePhone = Boolean(typed.phone) && typed.phone === typed.verifiedPhone;
  const phone = isProfilePhone ? safeStr(typed.phone) : cleaned('Phone', typed.phone, validateIndianMobile);
  const whatsapp = cleaned('WhatsApp', typed.whatsapp, validateIndianMobile);
  const email = cleaned('Email', typed.email, validateEmail);
  // Reached only when all three fields have passed, so one bad field leaves the stored row as it
  // was.
  const row = { contact_phone: phone, contact_whatsapp: whatsapp, contact_email: email, share_contact: share };
  await dataOf(
    supabase
      .from('worker_contacts')
      .upsert({ ...row, user_id: user.id, updated_at: nowIso() }, { onConflict: 'user_id' }),
    'Could not save your contact details.',
  );
  // The values as stored, so an empty field is null here, while the read above gives ''.
  return { phone, whatsapp, email, share };
}
