/*
 * Lets a person apply to be a moderator and lets admins list and decide the applications.
 * Eligibility is asked of the database, with the same conditions worked out from the profile when
 * that call fails. Applying doesn't ask for eligibility itself, so a caller who wants the reasons
 * must do so first. Reads have the table as a second way; applying and deciding depend on their
 * procedures alone.
 */
import { digitsOnly } from '@/design/basics/inputPresets';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { getMyProfile, type MyProfile } from '../myProfile';
import { dataOf, resultOf } from '../result';
import {
  type DeviceMeta,
  deviceMetaOr,
  type ListFilter,
  listParams,
  readLatest,
  readList,
  type Text,
  tablePage,
  trimmed,
} from './calls';

export type ModeratorApplication = Tables<'moderator_applications'>;
/**
 * The two photo fields hold addresses, not local files: nothing here uploads them, so that must be
 * done before applying.
 */
export type ModeratorApplicationForm = {
  [Field in
    | 'first_name'
    | 'last_name'
    | 'mobile'
    | 'email'
    | `address_line${1 | 2 | 3}`
    | 'aadhar_number'
    | 'pan_number'
    | 'selfie_url'
    | 'passport_photo_url'
    | 'bank_name'
    | 'account_number'
    | 'ifsc'
    | 'account_holder_name']?: Text;
} & { consent?: boolean; device_meta?: DeviceMeta };
export type ModeratorEligibility = {
  eligible: boolean;
  reasons: string[];
  verification_level?: number;
  home_city_id?: string | null;
};
/**
 * Follows whatever `moderatorActivitySummary` answers, failures included if `resultOf` returns
 * them.
 */
export type ModeratorActivity = Awaited<ReturnType<typeof moderatorActivitySummary>>;

const applications = () => supabase.from('moderator_applications').select('*');
const ineligible = (reason: string) => ({ eligible: false, reasons: [reason] });

export const getMyModeratorApplicationStatus = () =>
  readLatest(
    () => rpc('user_get_my_moderator_application'),
    (userId) => tablePage(applications().eq('user_id', userId), { limit: 1 }),
  );

/** The conditions of `check_moderator_eligibility`, for when that can't be asked. */
function eligibilityOf(profile: MyProfile | null): ModeratorEligibility {
  // Without a profile the other conditions can't be tested, so this is the only reason given.
  if (!profile) return ineligible('Not logged in');
  const { verification_level, home_city_id } = profile;
  // A condition that doesn't apply leaves false or another value that isn't text, and the filter
  // drops it. Someone at level 0 without a home city, but with both names, gets two reasons, in
  // this order.
  const reasons = [
    verification_level < 1 && 'Must complete Level 1 verification first',
    !trimmed(home_city_id) && 'Home city must be set on your profile',
    !(trimmed(profile.first_name) && trimmed(profile.last_name)) && 'First name and last name required',
    profile.is_moderator && 'You are already a moderator',
    profile.is_banned && 'Account is restricted',
  ].filter((reason) => typeof reason === 'string');
  return { eligible: reasons.length === 0, reasons, verification_level, home_city_id };
}

/**
 * Uses the plain reply in place of `dataOf`, because a failed call must lead to the profile and
 * not throw. A reply that says "not eligible" is no error and is returned as it came.
 */
export async function checkModeratorEligibility(): Promise<ModeratorEligibility> {
  const { data, error } = await rpc('check_moderator_eligibility');
  return error ? eligibilityOf(await getMyProfile()) : data;
}

/**
 * Digits are all that remain of the Aadhaar number, so spaces typed between groups do no harm. PAN
 * and IFSC go out in upper case. The account number stays text, which keeps its leading zeros. A
 * missing consent is sent as false and not refused here.
 */
export const applyForModeratorServerSide = (form: ModeratorApplicationForm) =>
  dataOf(
    rpc('user_apply_moderator', {
      p_first_name: trimmed(form.first_name),
      p_last_name: trimmed(form.last_name),
      p_mobile: trimmed(form.mobile),
      p_email: trimmed(form.email),
      p_address_line1: trimmed(form.address_line1),
      p_address_line2: trimmed(form.address_line2),
      p_address_line3: trimmed(form.address_line3),
      p_aadhar_number: digitsOnly(form.aadhar_number),
      p_pan_number: trimmed(form.pan_number).toUpperCase(),
      p_selfie_url: trimmed(form.selfie_url),
      p_passport_photo_url: trimmed(form.passport_photo_url),
      p_bank_name: trimmed(form.bank_name),
      p_account_number: trimmed(form.account_number),
      p_ifsc: trimmed(form.ifsc).toUpperCase(),
      p_account_holder_name: trimmed(form.account_holder_name),
      p_consent: Boolean(form.consent),
      p_device_meta: deviceMetaOr(form.device_meta),
    }),
  );

/**
 * A missing, empty, zero or unreadable number of days becomes 30, while "7" becomes 7.
 */
export const moderatorActivitySummary = ({ days }: { days?: Text } = {}) =>
  resultOf(rpc('moderator_activity_summary', { p_days: Number(days) || 30 }), 'activity_summary_failed');

/**
 * An `id` narrows the list but doesn't replace the filter: status, city and page still apply. Left
 * undefined, `p_id` drops out of the JSON that is sent, and the table is read without that
 * condition.
 */
export const adminListModeratorApplications = ({ id, ...filter }: ListFilter & { id?: string } = {}) =>
  readList(
    () => rpc('admin_list_moderator_applications', { ...listParams(filter), p_id: id }),
    () => tablePage(id ? applications().eq('id', id) : applications(), filter),
  );

/**
 * Accepts the command as well as the resulting status, and gives the status that the procedure is
 * sent.
 */
const DECISIONS: Record<string, string> = {
  ACCEPT: 'ACCEPTED',
  ACCEPTED: 'ACCEPTED',
  REJECT: 'REJECTED',
  REJECTED: 'REJECTED',
  QUEUE: 'QUEUED',
  QUEUED: 'QUEUED',
};
type Decision = {
  applicationId: Text;
  action: Text;
  salaryMonthlyRupees?: Text;
  /** The application's status in the list that it is decided from. */
  seenStage?: string;
};

export async function adminDecideModeratorApplication({
  applicationId,
  action,
  salaryMonthlyRupees,
  seenStage,
}: Decision) {
  // " accept " is trimmed and raised to ACCEPT, which gives ACCEPTED. An unknown action gives
  // undefined and is refused below, after the check of the id.
  const decision = DECISIONS[trimmed(action).toUpperCase()];
  if (!trimmed(applicationId)) throw new Error('Missing application id');
  if (!decision) throw new Error('Invalid action. Use: ACCEPT, REJECT, or QUEUE.');
  // A missing salary stays null and is not turned into 0; "15000" goes out as the number 15000.
  // `p_seen_stage` tells the procedure which status the admin was looking at.
  return dataOf(
    rpc('admin_decide_moderator_application', {
      p_application_id: trimmed(applicationId),
      p_decision: decision,
      p_salary_monthly_rupees: salaryMonthlyRupees == null ? null : Number(salaryMonthlyRupees),
      p_seen_stage: seenStage ?? null,
    }),
  );
}
