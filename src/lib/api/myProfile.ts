/*
 * Reads the signed-in user's row of `my_profile` by an explicit list of columns, which also shapes
 * the returned type. The first read asks for `handle_is_provisional` too. When the backend doesn't
 * know that column, a flag shared by all calls drops it for the rest of the run and the read is
 * repeated without it.
 */
import type { Tables } from '../database';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';
import { dataOf } from './result';

/**
 * `as const` keeps the names as literals, so that a column added here is both selected and typed.
 * `handle_is_provisional` stays out, because one unknown column makes the whole select fail.
 */
const COLUMNS = [
  'id',
  'full_name',
  'user_code',
  'handle',
  'avatar_url',
  'dob',
  'date_of_birth',
  'is_admin',
  'is_moderator',
  'is_banned',
  'is_deleted',
  'city_id',
  'current_city_id',
  'home_city_id',
  'home_neighborhood_id',
  'work_city_id',
  'phone_verified',
  'email_verified',
  'verification_level',
  'trust_rank',
  'reputation',
  'first_name',
  'middle_name',
  'last_name',
  'address_line1',
  'address_line2',
  'address_line3',
  'pincode',
  'phone_e164',
  'moderator_city_id',
  'moderator_salary_monthly_rupees',
  'moderator_accepted_at',
  'moderator_work_count',
  'onboarding_completed',
  'welcome_guide_seen',
  'preferred_language',
  'pure_hindi_mode',
] as const;

export type MyProfile = Pick<Tables<'my_profile'>, (typeof COLUMNS)[number]> & {
  // The generated types of a view allow null everywhere; these always have a value.
  id: string;
  user_code: string;
  handle: string;
  verification_level: number;
  trust_rank: number;
  reputation: number;
  /** Missing where the backend is older than the app. */
  handle_is_provisional?: boolean;
};

/**
 * Once false it stays false until the module is loaded anew, even if the backend gains the column
 * meanwhile.
 */
let provisionalKnown = true;

/** The signed-in user's own profile, private columns included; null when nobody is signed in. */
export async function getMyProfile(): Promise<MyProfile | null> {
  const id = await getCachedUserId();
  if (!id) return null;
  const read = (...columns: string[]) =>
    supabase.from('my_profile').select(columns.join()).eq('id', id).maybeSingle().overrideTypes<MyProfile>();

  if (provisionalKnown) {
    const { data, error } = await read(...COLUMNS, 'handle_is_provisional');
    if (!error) return data;
    // 42703 is the code of Postgres for an undefined column. Naming the column in the message is
    // enough too; only an error that does neither is thrown.
    if (error.code !== '42703' && !/handle_is_provisional/i.test(error.message)) throw error;
    // Asked again because another call may have cleared the flag during the `await`; two first
    // calls that overlap thus warn once.
    if (provisionalKnown)
      console.warn(
        'profiles.handle_is_provisional is missing: load backend/supabase/schemas/10_accounts/0_accounts.sql',
      );
    provisionalKnown = false;
  }
  return dataOf(read(...COLUMNS));
}
