/*
 * Checks what somebody types while signing up, offers the places to choose from and saves the
 * resulting profile. The checks run locally on trimmed text; what depends on other accounts, such
 * as a free handle or a bonus, is asked of the backend. Profile writes all end in
 * upsertProfileIfAuthed, and the sign-up reaches it through a layer that retries lost requests and
 * then saves field by field what the backend accepts. Failures come back as values with a reason,
 * so callers have to look at the answer.
 */
import type { PostgrestSingleResponse } from '@supabase/supabase-js';
import { digitsOnly } from '@/design/basics/inputPresets';
import { isOffline } from '@/design/language/friendlyError';
import { COLOR, SIGNAL } from '@/design/theme/theme';
import { rightDate } from '../clock';
import type { Database } from '../database';
import { readPatiently } from '../loading/readPatiently';
import { rpc } from '../rpc';
import { supabase } from '../supabase';
import { handleForm } from './auth';
import { uploadAvatar } from './profile';
import { logged, refusal } from './result';

const trimmed = (value: unknown): string => (value === null || value === undefined ? '' : String(value).trim());

export function isValidEmail(text: unknown): boolean {
  const email = trimmed(text);
  return email.length >= 5 && email.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email);
}

/**
 * Expects the form that toE164Phone gives: a plus and 9 to 15 digits, without spaces or brackets.
 */
export const isValidPhone = (text: unknown): boolean => /^\+\d{9,15}$/.test(trimmed(text));

/** With the country's code in front, which is India's where none was typed. Nothing where a digit is missing. */
export function toE164Phone(text: unknown): string {
  const typed = trimmed(text);
  const digits = digitsOnly(typed);
  // A typed plus means that the country code is there, so no digit is added or dropped. A plus
  // alone gives '' and not '+'.
  if (typed.startsWith('+')) return digits && `+${digits}`;
  // Drops one leading 0, as used in front of national numbers: '098765 43210' becomes 9876543210,
  // which has ten digits and gets +91. '919876543210' has twelve and gets just the plus.
  const number = digits.replace(/^0/, '');
  if (number.length < 10) return '';
  return number.length === 10 ? `+91${number}` : `+${number}`;
}

const STRENGTHS = [
  ['Too short', COLOR.danger],
  ['Weak', SIGNAL.amber],
  ['Fair', SIGNAL.amber],
  ['Good', SIGNAL.green],
  ['Strong', COLOR.success],
] as const;

/** From 0 to 4. */
export function getPasswordStrength(text: unknown): number {
  const password = trimmed(text);
  if (password.length < 8) return 0;
  // Mixed case in either order, a digit, and anything other than a Latin letter or digit add a
  // point each to the 1 for sufficient length. '1bcdefgH' has the first two and scores 3.
  const signs = [/[a-z].*[A-Z]|[A-Z].*[a-z]/s, /\d/, /[^a-zA-Z0-9]/];
  return 1 + signs.filter((sign) => sign.test(password)).length;
}
/**
 * The score is the index into STRENGTHS. One outside 0 to 4 is shown as 'Too short'.
 */
export const getPasswordStrengthLabel = (score: number): string => (STRENGTHS[score] ?? STRENGTHS[0])[0];
export const getPasswordStrengthColor = (score: number): string => (STRENGTHS[score] ?? STRENGTHS[0])[1];

/**
 * Trimmed a second time because taking off the ending can leave a space that stood before the @.
 */
const bareHandle = (text: unknown) => handleForm(trimmed(text)).trim();

export type HandleCheck =
  { valid: true; handle: string; display: string; error?: undefined } | { valid: false; error: string };
/**
 * The rules are tried in this order and the first broken one gives the message, so a text of two
 * wrong characters is called too short. This says nothing about whether the handle is free;
 * checkHandleAvailable asks that.
 */
export function validateHandleLocal(text: unknown): HandleCheck {
  const handle = bareHandle(text);
  const refuse = (error: string) => ({ valid: false, error }) as const;
  if (handle.length < 3) return refuse('Username must be at least 3 characters.');
  if (handle.length > 20) return refuse('Username must be 20 characters or less.');
  if (/[^a-z0-9_]/.test(handle)) return refuse('Only letters, numbers, and underscores.');
  if (/^[0-9_]/.test(handle)) return refuse('Must start with a letter.');
  return { valid: true, handle, display: `${handle}@nuvato` };
}

export type NameCheck = { valid: true; name: string; error?: undefined } | { valid: false; error: string };
/**
 * Lengths are checked before characters, on the trimmed name. The digits need their own
 * alternative in the pattern because the Devanagari and Bengali ranges contain them.
 */
export function validateName(text: unknown): NameCheck {
  const name = trimmed(text);
  const refuse = (error: string) => ({ valid: false, error }) as const;
  if (!name) return refuse('Name is required.');
  if (name.length < 2) return refuse('Name must be at least 2 characters.');
  if (name.length > 50) return refuse('Name must be 50 characters or less.');
  // Latin, Devanagari and Bengali letters, without the digits of the latter two.
  if (/[^a-zA-Z\u0900-\u097F\u0980-\u09FF\s'.-]|[०-९০-৯]/.test(name))
    return refuse('Name can only contain letters, spaces, hyphens.');
  return { valid: true, name };
}

/**
 * Shared by the four place lists. It resolves to an empty list on failure, so a caller can't tell
 * a failed read from a place with no entries; the console has the difference.
 */
async function list<Row>(
  name: string,
  ids: Record<string, string>,
  read: () => PromiseLike<PostgrestSingleResponse<Row[]>>,
): Promise<Row[]> {
  // A list that hangs on a choice not yet made is answered without a request. Countries pass no
  // ids and so are always read.
  if (Object.values(ids).some((id) => !id)) return [];
  const { data } = await logged(`[signup] ${name}`, read());
  // A failed read has null data and doesn't come in here, which keeps the two kinds of warning
  // apart.
  if (data?.length === 0) console.warn(`[signup] ${name}: nothing found`, ids);
  return data ?? [];
}

export const fetchCountries = () =>
  list('fetchCountries', {}, () => supabase.from('countries').select('id, name, name_hi, iso2').order('name'));

export const fetchStatesByCountry = (country_id: string) =>
  list('fetchStatesByCountry', { country_id }, () =>
    supabase.from('states').select('id, name, name_hi, code, country_id').match({ country_id }).order('name'),
  );

export const fetchCitiesByState = (country_id: string, state_id: string) =>
  list('fetchCitiesByState', { country_id, state_id }, () =>
    supabase
      .from('cities')
      .select('id, name, name_hi, country_id, state_id')
      .match({ country_id, state_id })
      .order('name'),
  );

export const fetchNeighborhoodsByCity = (city_id: string) =>
  list('fetchNeighborhoodsByCity', { city_id }, () =>
    supabase
      .from('neighborhoods')
      .select('id, name, name_hi, city_id')
      .match({ city_id, is_active: true })
      .order('name'),
  );

type Missing = { cityId: string; name: string; createdBy?: string | null };

/** Asks for a neighbourhood that isn't in the list. */
export async function createNeighborhoodRequest({ cityId, name, createdBy = null }: Missing) {
  if (!cityId || !name) return { ok: false };
  const row = { city_id: cityId, name: trimmed(name), created_by: createdBy, status: 'pending' };
  const { error } = await logged('[signup] neighbourhood request', supabase.from('neighborhood_requests').insert(row));
  return { ok: !error };
}

type ProfileFields = Omit<Database['public']['Views']['my_profile']['Insert'], 'id' | 'updated_at'>;
type Unsaved = { ok: false; reason: 'NO_SESSION' | 'DB_ERROR'; error?: { message: string } };
export type ProfileWrite = { ok: true } | Unsaved;
export type ResilientWrite = { ok: true; degraded: boolean; failedFields?: string[] } | Unsaved;

const signedInUser = async () => (await supabase.auth.getSession()).data.session?.user.id;

/** Writes to the signed-in person's own profile. */
export async function upsertProfileIfAuthed(fields: ProfileFields): Promise<ProfileWrite> {
  // A session that can't be read counts as none, so nothing is sent.
  const id = await signedInUser().catch(() => undefined);
  if (!id) return { ok: false, reason: 'NO_SESSION' };
  // An upsert changes just the columns it is given, so fields left out keep their stored values.
  // The time is set last and can't be overridden by the fields.
  const row = { id, ...fields, updated_at: rightDate().toISOString() };
  const write = supabase.from('my_profile').upsert(row, { onConflict: 'id' });
  const { error } = await logged('[signup] profile', write);
  return error ? { ok: false, reason: 'DB_ERROR', error } : { ok: true };
}

/** What the backend may refuse: somebody else's handle, a place that is gone. Each of these is then written by itself. */
const ISOLATED = [
  'handle',
  'home_country_id',
  'home_state_id',
  'home_city_id',
  'current_city_id',
  'home_neighborhood_id',
  'avatar_url',
] as const;

/** Writes again when no answer came: only what the backend refuses may be left out. */
const upsertPatiently = (fields: ProfileFields): Promise<ProfileWrite> =>
  readPatiently(async () => {
    const write = await upsertProfileIfAuthed(fields);
    // Throwing is what makes readPatiently try again. A refusal is returned instead, because
    // sending the same value again would be refused again.
    if (!write.ok && isOffline(write.error)) throw write.error;
    return write;
  });

/** Saves what it can when one value is refused. */
export const upsertProfileResilient = (fields: ProfileFields): Promise<ResilientWrite> =>
  writeResilient(fields).catch((error) => ({ ok: false, reason: 'DB_ERROR', error }));

/**
 * Tries the whole record first, then the fields that aren't in ISOLATED together, then the
 * isolated ones singly. With a taken handle and a valid city, the handle ends in failedFields and
 * the city is saved. An error thrown once the retries are used up is caught by
 * upsertProfileResilient.
 */
async function writeResilient(fields: ProfileFields): Promise<ResilientWrite> {
  const whole = await upsertPatiently(fields);
  if (whole.ok) return { ok: true, degraded: false };
  if (whole.reason === 'NO_SESSION') return whole;

  const plain = Object.entries(fields).filter(([name]) => !ISOLATED.some((isolated) => isolated === name));
  // With isolated fields alone there is no remainder to save, and the first refusal is the answer.
  if (!plain.length) return whole;
  const rest = await upsertPatiently(Object.fromEntries(plain));
  // Neither write was accepted up to here, so this is a plain failure and not a degraded success.
  if (!rest.ok) return rest;

  const failedFields: string[] = [];
  const { home_city_id, current_city_id } = fields;
  // Goes by the order of ISOLATED, so the home city is written before its neighbourhood.
  for (const name of ISOLATED) {
    if (fields[name] === undefined || fields[name] === null) continue;
    // Has already gone in together with the home city below, or was refused with it.
    if (name === 'current_city_id' && home_city_id) continue;
    // Home and current city share one write, so they are accepted or refused together. A refusal
    // is listed under home_city_id alone.
    const withCity = name === 'home_city_id' && current_city_id ? { current_city_id } : {};
    const write = await upsertPatiently({ [name]: fields[name], ...withCity });
    if (!write.ok) failedFields.push(name);
  }
  // Degraded even when failedFields is empty, which can happen if a value passes when it is
  // written by itself.
  return { ok: true, degraded: true, failedFields };
}

export type SignupProfile = Partial<
  Record<
    | 'first_name'
    | 'last_name'
    | 'handle'
    | 'dob'
    | 'home_country_id'
    | 'home_state_id'
    | 'home_city_id'
    | 'home_neighborhood_id'
    | 'preferred_language'
    | 'signup_method'
    | 'avatar_url',
    string | null
  >
> & { password_strength_score?: number | null };

const completed = () => ({ onboarding_completed: true, onboarding_completed_at: rightDate().toISOString() });

/** Saves what the sign-up has asked for, and that it is complete. What is empty or malformed is left out. */
export async function saveSignupProfile(input: SignupProfile = {}): Promise<ResilientWrite> {
  const [first, last, handle, dob, city] = [
    trimmed(input.first_name),
    trimmed(input.last_name),
    bareHandle(input.handle),
    trimmed(input.dob),
    trimmed(input.home_city_id),
  ];
  // A missing score becomes NaN, which fails both comparisons below and is left out. A score of 0
  // is kept.
  const score = Number(input.password_strength_score ?? Number.NaN);
  // An empty text marks a field to leave out. A handle of fewer than three characters and a date
  // not written like 1999-02-03 are emptied here, so that they don't make the backend refuse the
  // whole record.
  const fields: ProfileFields = {
    first_name: first,
    last_name: last,
    full_name: [first, last].filter(Boolean).join(' '),
    handle: handle.length >= 3 ? handle : '',
    dob: /^\d{4}-\d\d-\d\d$/.test(dob) ? dob : '',
    home_country_id: trimmed(input.home_country_id),
    home_state_id: trimmed(input.home_state_id),
    home_city_id: city,
    current_city_id: city,
    home_neighborhood_id: trimmed(input.home_neighborhood_id),
    preferred_language: trimmed(input.preferred_language),
    signup_method: trimmed(input.signup_method),
    avatar_url: trimmed(input.avatar_url),
  };
  // Dropping the empty ones keeps an unanswered question from wiping a value that was stored
  // earlier.
  const given = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== ''));
  // The completion fields aren't in ISOLATED, so the sign-up is still marked complete when a
  // handle or place is refused.
  return upsertProfileResilient({
    ...given,
    ...(score >= 0 && score <= 4 && { password_strength_score: score }),
    ...completed(),
  });
}

const WRITTEN = [
  'full_name',
  'first_name',
  'last_name',
  'handle',
  'home_country_id',
  'home_state_id',
  'home_city_id',
  'work_country_id',
  'work_state_id',
  'work_city_id',
  'current_city_id',
  'city_id',
] as const;

/** Saves some of the names and places, without calling the sign-up complete. */
export function saveOnboardingProfile(fields: Partial<Record<(typeof WRITTEN)[number], string | null>>) {
  // Null and undefined both mean "leave as it is"; an empty text is written.
  const given = WRITTEN.filter((name) => fields?.[name] !== undefined && fields[name] !== null);
  const written = (name: (typeof WRITTEN)[number]) => {
    if (name === 'handle') return bareHandle(fields.handle);
    // An empty text is no place.
    return trimmed(fields[name]) || (name.endsWith('_id') ? null : '');
  };
  // Written in one piece without retries or a second try by field, so one refused value means that
  // none is saved.
  return upsertProfileIfAuthed(Object.fromEntries(given.map((name) => [name, written(name)])));
}

export const markOnboardingComplete = () => upsertProfileIfAuthed(completed());
export const markWelcomeGuideSeen = () => upsertProfileIfAuthed({ welcome_guide_seen: true });

export type Eligibility = { eligible: boolean; reason?: string; message?: string; resume?: boolean };

/** Whether an address and a number may sign up. Who can't be checked may. */
export async function checkSignupEligibility(email?: string, phone?: string): Promise<Eligibility> {
  const p_email = trimmed(email).toLowerCase() || null;
  const p_phone = trimmed(phone) || null;
  if (!p_email && !p_phone) return { eligible: false, reason: 'NO_INPUT', message: 'Provide email or phone.' };
  const { data } = await logged('[signup] eligibility', rpc('check_signup_eligibility', { p_email, p_phone }));
  // The reason RPC_ERROR lets a caller tell an unchecked person from one whom the backend has let
  // through.
  return data ?? { eligible: true, reason: 'RPC_ERROR', message: 'Could not verify. Proceeding.' };
}

export type HandleAvailability = { available: boolean; error?: string; message?: string; display?: string };

/** A handle is free only when the backend says so. */
export async function checkHandleAvailable(handle: string, email?: string): Promise<HandleAvailability> {
  const p_handle = bareHandle(handle);
  if (!p_handle) return { available: false, error: 'EMPTY', message: 'Enter a username.' };
  const p_email = trimmed(email).toLowerCase();
  const ask = (args: { p_handle: string; p_email?: string }) =>
    logged('[signup] handle', rpc('check_handle_available', args));
  // The address lets the owner of an unfinished sign-up have their own handle back, which is
  // otherwise reported as taken.
  let { data } = await ask(p_email ? { p_handle, p_email } : { p_handle });
  // Asks once more with the handle alone when no answer came. "Taken" is an answer too, and isn't
  // asked again.
  if (!data && p_email) ({ data } = await ask({ p_handle }));
  return data ?? { available: false, error: 'RPC_ERROR', message: 'Could not check username.' };
}

/** Asks for the credits of a verification level. The backend knows whether it was reached, and pays once. */
export async function claimWelcomeBonus(level: number | string) {
  const p_level = Number(level);
  // Levels may come as text: '1' becomes 1, while 'x' becomes NaN and is turned away without a
  // request.
  if (![0, 1, 2].includes(p_level)) return refusal('INVALID_LEVEL');
  const { data, error } = await logged('[signup] welcome bonus', rpc('grant_verification_bonus', { p_level }));
  // A level that wasn't reached is no error here; it arrives in data as the procedure's own
  // refusal.
  return error ? { ...refusal('RPC_ERROR'), message: error.message } : data;
}

type Photo = { ok: true; url: string } | { ok: false; error: string; message?: string };

export async function uploadProfilePhoto(uri: string): Promise<Photo> {
  if (!uri) return { ok: false, error: 'NO_FILE' };
  try {
    // Checked before the upload starts. A session read that throws ends in the catch below, as
    // does an address that can't be opened.
    if (!(await signedInUser())) return { ok: false, error: 'NOT_AUTHENTICATED' };
    // A photo picked in a browser has an address without an ending.
    const ext = /\.(\w+)$/.exec(uri)?.[1]?.toLowerCase() ?? 'jpg';
    const { ok, avatar_url } = await uploadAvatar({ uri, ext });
    return ok && avatar_url ? { ok, url: avatar_url } : { ok: false, error: 'UPLOAD_FAILED' };
  } catch (error) {
    console.warn('[signup] uploadProfilePhoto:', (error as Error).message);
    return { ok: false, error: 'EXCEPTION', message: 'Failed to upload photo.' };
  }
}

const PRESETS = {
  welcomeBonusL0: ['signup_welcome_bonus_l0_nc', 30],
  welcomeBonusL1: ['signup_welcome_bonus_l1_nc', 50],
  welcomeBonusL2: ['signup_welcome_bonus_l2_nc', 100],
  minPasswordLength: ['signup_min_password_length', 8],
  maxAccountsPerDay: ['signup_max_accounts_per_day', 100],
  photoMaxSizeMb: ['profile_photo_max_size_mb', 2],
  minHandleLength: ['profile_min_handle_length', 3],
  maxHandleLength: ['profile_max_handle_length', 20],
} as const;

export type SignupConfig = Record<keyof typeof PRESETS, number> & { requireEmail: boolean };

/** What the operators have set for signing up; what they haven't has its preset. */
export async function getSignupConfig(): Promise<SignupConfig> {
  const settings = supabase
    .from('app_config')
    .select('key, value')
    .or('key.like.signup_%,key.like.profile_photo_%,key.like.profile_min_%,key.like.profile_max_%');
  const { data } = await logged('[signup] settings', settings);
  const set = new Map(data?.map(({ key, value }) => [key, value]));
  // NaN and 0 both fall back, so a stored 0 can't switch a limit off. A number kept as text, such
  // as "75", counts.
  const numbers = Object.entries(PRESETS).map(([name, [key, preset]]) => [name, Number(set.get(key)) || preset]);
  // Only false, stored as a boolean or as text, turns this off. A missing setting becomes the text
  // 'undefined' and leaves the email required.
  return { ...Object.fromEntries(numbers), requireEmail: String(set.get('signup_require_email')) !== 'false' };
}
