/*
 * Reads and writes worker profiles together with their documents and service roles. Writes to the
 * tables take the user id from the session and never from the draft, and most of them ask for the
 * written row back with single(), so that a write which matched no row fails. Saving a profile
 * leaves out what wasn't given, whereas saving a service role writes its whole row. Cards,
 * dashboards and analytics come ready-made from backend functions.
 */
import type { Json, TablesInsert } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, resultOf } from '../result';
import { safeArr, textOrNull } from '../rowValues';
import { jobsError } from './JobsError';
import { type Maybe, nowIso, requireAuth, required, safeInt } from './values';

// Not "*": nobody may read a worker's position, and the traits only on the card.
const COLUMNS =
  'id, user_id, city_id, neighborhood_id, scope, highest_qualification, school_college_name, board_university, education_stream, education_year, certifications, work_experience, total_experience_months, current_status, available_for, work_hours, expected_pay_min_paise, expected_pay_max_paise, expected_pay_unit, available_now, languages, work_photos, work_videos, max_travel_km, open_to_relocate, is_active, deactivated_at, is_banned, profile_completeness, skill_score, rating_overall, total_ratings, total_jobs_completed, created_at, updated_at';

const profiles = () => supabase.from('job_worker_profiles');

/**
 * maybeSingle() makes a missing profile null and not an error, so callers must tell "no profile
 * yet" from a failed load, which throws.
 */
const readProfile = (column: 'id' | 'user_id', id: string) =>
  dataOf(profiles().select(COLUMNS).eq(column, id).maybeSingle(), jobsError('Failed to load worker profile'));
/**
 * Follows from the select, so adding a column to COLUMNS adds it to this type as well.
 */
export type WorkerProfileRow = NonNullable<Awaited<ReturnType<typeof readProfile>>>;

export const v2GetMyWorkerProfile = async () => readProfile('user_id', (await requireAuth()).id);
/**
 * Takes the profile's id, not the user's; without one it answers null and sends nothing.
 */
export const v2GetWorkerProfile = async (profileId: Maybe<string>) => (profileId ? readProfile('id', profileId) : null);

export type WorkerProfileDraft = {
  /**
   * The one field that every save must have, even when only something else has changed.
   */
  cityId: Maybe<string>;
  neighborhoodId?: string | null;
  scope?: string;
  highestQualification?: string;
  schoolCollegeName?: string | null;
  boardUniversity?: string | null;
  /**
   * May be the text of a form field; wholeOrNull turns it into a number, and '' into null.
   */
  educationYear?: number | string | null;
  educationStream?: string | null;
  certifications?: Json[];
  workExperience?: Json[];
  totalExperienceMonths?: number;
  currentStatus?: string;
  availableFor?: string[];
  workHours?: string;
  expectedPayMinPaise?: number | null;
  expectedPayMaxPaise?: number | null;
  expectedPayUnit?: string;
  availableNow?: boolean;
  languages?: string[];
  workPhotos?: Json[];
  workVideos?: Json[];
  /**
   * Decides whether the position is written at all; a longitude without it is ignored.
   */
  latitude?: number | null;
  longitude?: number | null;
};

/**
 * undefined stays undefined and drops out of the JSON that is sent, so the column isn't touched.
 * null counts as given and reaches store, which is how a value is cleared.
 */
const ifGiven = <Given, Stored>(value: Given | undefined, store: (given: Given) => Stored) =>
  value === undefined ? undefined : store(value);
/**
 * null and '' clear the column, while 0 is kept. Fractions are rounded down: 1500.7 becomes 1500.
 */
const wholeOrNull = (value: unknown) => (value === null || value === '' ? null : safeInt(value));
/**
 * A list that is given but empty gets the usual entry, so these columns aren't saved empty: [] for
 * languages becomes ['hindi'], while ['english'] stays as it is.
 */
const listOr = (usual: string) => (list: string[]) => (safeArr(list).length ? list : [usual]);

/** Writes only what is given: the rest keeps its stored value, or on a new card takes the database's default. */
export async function v2UpsertWorkerProfile(draft: WorkerProfileDraft) {
  const FAILED = jobsError('Failed to save worker profile');
  const user = await requireAuth();
  // There are two ways to leave a column out. Fields with || undefined treat '' like a missing
  // value, so they can be changed but not emptied. Fields with ifGiven skip only undefined, so
  // null or '' from the form does get written.
  const row: TablesInsert<'job_worker_profiles'> = {
    user_id: user.id,
    city_id: required(draft.cityId, 'City is required.'),
    neighborhood_id: ifGiven(draft.neighborhoodId, textOrNull),
    scope: draft.scope || undefined,
    highest_qualification: draft.highestQualification || undefined,
    school_college_name: ifGiven(draft.schoolCollegeName, textOrNull),
    board_university: ifGiven(draft.boardUniversity, textOrNull),
    education_year: ifGiven(draft.educationYear, wholeOrNull),
    education_stream: ifGiven(draft.educationStream, textOrNull),
    certifications: ifGiven(draft.certifications, safeArr<Json>),
    work_experience: ifGiven(draft.workExperience, safeArr<Json>),
    total_experience_months: ifGiven(draft.totalExperienceMonths, safeInt),
    current_status: draft.currentStatus || undefined,
    available_for: ifGiven(draft.availableFor, listOr('gig')),
    work_hours: draft.workHours || undefined,
    expected_pay_min_paise: ifGiven(draft.expectedPayMinPaise, wholeOrNull),
    expected_pay_max_paise: ifGiven(draft.expectedPayMaxPaise, wholeOrNull),
    expected_pay_unit: draft.expectedPayUnit || undefined,
    available_now: draft.availableNow,
    languages: ifGiven(draft.languages, listOr('hindi')),
    work_photos: ifGiven(draft.workPhotos, safeArr<Json>),
    work_videos: ifGiven(draft.workVideos, safeArr<Json>),
    updated_at: nowIso(),
  };
  const SAVED = 'id, user_id, profile_completeness';
  // The conflict on user_id turns a second save into an update, which keeps one profile per
  // person.
  const saved = await dataOf(profiles().upsert(row, { onConflict: 'user_id' }).select(SAVED).single(), FAILED);
  // A missing latitude keeps the stored position; null clears the latitude and the time that goes
  // with it.
  if (draft.latitude === undefined) return saved;

  // A write of its own, because an upsert has to read the columns that it writes.
  const position = {
    last_latitude: draft.latitude || null,
    last_longitude: draft.longitude || null,
    last_location_at: draft.latitude ? nowIso() : null,
  };
  // Runs second because a new worker has no row to update before the upsert. The two writes aren't
  // one transaction: if this one fails, the error is thrown although the rest of the profile is
  // already saved.
  return dataOf(profiles().update(position).eq('user_id', user.id).select(SAVED).single(), FAILED);
}

/** Photos that are on the card already go back as they are stored: only a new one is checked. */
export async function saveWorkPhotos(photos: Json[]) {
  const { id } = await requireAuth();
  // Replaces the whole list, so the caller has to pass the old photos along with the new one.
  const saved = profiles().update({ work_photos: photos, updated_at: nowIso() }).eq('user_id', id);
  return dataOf(saved.select('id').single(), jobsError('Failed to save worker profile'));
}

export async function v2DeactivateWorkerProfile() {
  const { id } = await requireAuth();
  // The row and everything in it stay; only the flag and the date change, which is what lets the
  // profile be switched on again.
  const off = { is_active: false, deactivated_at: nowIso() };
  const card = profiles().update(off).eq('user_id', id);
  // With single(), a person who has no profile gets the error and not { ok: true }.
  await dataOf(card.select('id').single(), jobsError('Failed to deactivate profile'));
  return { ok: true };
}

export async function v2ReactivateWorkerProfile() {
  const { id } = await requireAuth();
  // The date is cleared along with the flag, so that an active profile carries no date of
  // deactivation.
  const on = { is_active: true, deactivated_at: null };
  await dataOf(profiles().update(on).eq('user_id', id), jobsError('Failed to reactivate profile'));
  return { ok: true };
}

export async function v2GetMyWorkerCard() {
  // Somebody who isn't signed in gets the sign-in error before the backend is asked.
  await requireAuth();
  return resultOf(rpc('job_v2_get_my_worker_card'), jobsError('Failed to load worker card'));
}

export async function v2GetWorkerDashboard() {
  await requireAuth();
  return resultOf(rpc('job_v2_worker_dashboard'), jobsError('Failed to load worker dashboard'));
}

/**
 * Passes on the data alone: unlike the loads above, it doesn't turn an error in the reply into a
 * thrown one.
 */
export const v2GetWorkerPortfolio = async (workerProfileId: Maybe<string>) =>
  workerProfileId ? (await rpc('job_v2_worker_portfolio', { p_worker_profile_id: workerProfileId })).data : null;

export const v2GetEmployerAnalytics = async (employerId?: Maybe<string>) =>
  (await rpc('job_v2_employer_analytics', { p_employer_id: employerId || null })).data;

export async function v2GetWorkerDocuments(workerProfileId: Maybe<string>) {
  if (!workerProfileId) return [];
  const documents = supabase.from('job_worker_documents').select().eq('worker_profile_id', workerProfileId);
  return dataOf(documents.order('created_at', { ascending: false }), jobsError('Failed to load documents'));
}

type DocumentDraft = Partial<
  Record<'workerProfileId' | 'documentType' | 'relatedSkillId' | 'title' | 'fileUrl', string | null>
>;

export async function v2AddWorkerDocument(draft: DocumentDraft) {
  // The required texts are checked while the row is built, so a missing one throws before the
  // insert. The sign-in is checked before any of them.
  const row = {
    user_id: (await requireAuth()).id,
    worker_profile_id: required(draft.workerProfileId, 'Worker profile required.'),
    document_type: required(draft.documentType, 'Document type required.'),
    title: required(draft.title, 'Title required.'),
    file_url: required(draft.fileUrl, 'File URL required.'),
    related_skill_id: textOrNull(draft.relatedSkillId),
  };
  // The status isn't part of the row that is sent; it is read back as the database has set it.
  const added = supabase.from('job_worker_documents').insert(row).select('id, status').single();
  return dataOf(added, jobsError('Failed to save document'));
}

const serviceRoles = () => supabase.from('job_service_roles');

export async function v2GetServiceRoles(workerProfileId: Maybe<string>) {
  if (!workerProfileId) return [];
  const roles = serviceRoles().select().eq('worker_profile_id', workerProfileId).order('created_at');
  return dataOf(roles, jobsError('Failed to load service roles'));
}

type ServiceRoleDraft = Partial<
  Record<'workerProfileId' | 'roleType' | 'vehicleType' | 'equipmentDescription', string | null>
> & { serviceNeighborhoods?: string[] };

export async function v2UpsertServiceRole(draft: ServiceRoleDraft) {
  // A full write, unlike the profile's: a vehicle type that is left out overwrites the stored one
  // with null. Saving also sets is_active, so a role that was switched off comes back on.
  const row = {
    user_id: (await requireAuth()).id,
    worker_profile_id: required(draft.workerProfileId, 'Worker profile required.'),
    role_type: required(draft.roleType, 'Role type required.'),
    vehicle_type: textOrNull(draft.vehicleType),
    service_neighborhoods: safeArr<string>(draft.serviceNeighborhoods),
    equipment_description: textOrNull(draft.equipmentDescription),
    is_active: true,
    updated_at: nowIso(),
  };
  // One row for each role of a profile: saving 'rider' twice updates the first row, while another
  // role type adds a second. The upsert needs a unique constraint on exactly these two columns.
  const saved = serviceRoles().upsert(row, { onConflict: 'worker_profile_id,role_type' });
  return dataOf(saved.select('id, role_type').single(), jobsError('Failed to save service role'));
}

export async function v2ToggleServiceRoleAvailability(roleId: Maybe<string>, available: unknown) {
  await requireAuth();
  // The query is sent only when it is awaited below, so a missing role id throws while it is still
  // being built.
  const change = serviceRoles()
    .update({ is_available_now: Boolean(available), updated_at: nowIso() })
    .eq('id', required(roleId, 'Role ID required.'));
  // An id that matches no row the caller may change fails at single() and doesn't report success.
  await dataOf(change.select('id').single(), jobsError('Failed to toggle availability'));
  return { ok: true };
}

/**
 * Sets the state that is passed and doesn't flip the stored one: called without an argument, it
 * makes the rider unavailable. It goes by role type, so no role id is needed.
 */
export const v2ToggleRiderAvailability = (available?: unknown) =>
  resultOf(
    rpc('job_v2_toggle_role_availability', { p_role_type: 'rider', p_available: Boolean(available) }),
    jobsError('Toggle failed'),
  );
