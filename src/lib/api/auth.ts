import type { Session, User } from '@supabase/supabase-js';
import { appLink } from '@/platform/links';
import { openSignInPage } from '@/platform/signInPage';
import type { Tables } from '../database';
import { rpc } from '../rpc';
import { keepIntentForLink } from '../session/authIntent';
import { fetchAuthSettings, supabase } from '../supabase';
import { type Refusal, refusal, replyOf, resultOf, safeErr } from './result';

/** As handles are stored: people also type the ending that the app shows. */
export const handleForm = (handle: string) =>
  handle
    .trim()
    .toLowerCase()
    .replace(/@nuvato$/, '');

type NewPerson = { email: string; handle?: string; firstName?: string };

/** Mails a one-time code. An address without an account gets one. */
export async function sendEmailOtp({
  email,
  handle = '',
  firstName,
}: NewPerson): Promise<{ ok: true; channel: 'email' } | Refusal> {
  if (!email) return refusal('email_required');
  const data = {
    ...(handleForm(handle).length >= 3 && { handle: handleForm(handle) }),
    ...(firstName && { first_name: firstName.trim() }),
  };
  const { error } = await supabase.auth.signInWithOtp({
    email,
    options: {
      shouldCreateUser: true,
      emailRedirectTo: appLink('auth/callback'),
      ...(Object.keys(data).length > 0 && { data }),
    },
  });
  return error ? refusal(error.message) : { ok: true, channel: 'email' };
}

type SignedIn = { ok: true; session: Session; user: User; channel: 'email' };

export async function verifyEmailOtp({ email, otp }: { email: string; otp: string }): Promise<SignedIn | Refusal> {
  const token = otp.replace(/\D/g, '');
  if (!email || !token) return refusal('missing_args');
  let { data, error } = await supabase.auth.verifyOtp({ email, token, type: 'email' });
  if (error) {
    const { message } = error;
    ({ data, error } = await supabase.auth.verifyOtp({ email, token, type: 'signup' }));
    if (error)
      return refusal(/expired|invalid|token/i.test(message) ? 'invalid_or_expired_code' : message || 'verify_failed');
  }
  const { session } = data;
  return session ? { ok: true, session, user: session.user, channel: 'email' } : refusal('no_session');
}

/** Whether an address has an account, and whether its sign-up was never finished. */
export async function emailAccountExists(email: string) {
  const p_email = email.trim().toLowerCase();
  return p_email ? resultOf(rpc('auth_email_exists', { p_email }), 'lookup_failed') : refusal('email_required');
}

type Begun = Pick<Tables<'my_profile'>, 'handle' | 'first_name' | 'home_city_id' | 'onboarding_completed'>;

export const isUnfinished = ({ handle, first_name, home_city_id, onboarding_completed }: Begun): boolean =>
  !onboarding_completed && (!first_name?.trim() || !home_city_id || !handle);

/** Whether a signed-in person must still finish signing up. A failure never sends anybody there. */
export async function profileNeedsCompletion(userId: string | null | undefined): Promise<boolean> {
  if (!userId) return false;
  try {
    const { data } = await supabase
      .from('my_profile')
      .select('handle, first_name, home_city_id, onboarding_completed')
      .eq('id', userId)
      .abortSignal(AbortSignal.timeout(6000))
      .maybeSingle();
    return data !== null && isUnfinished(data);
  } catch {
    return false;
  }
}

/** Which flow waits for the next sign-in link or code, so that nobody else takes it. */
type Handoff = 'oauth' | 'signup';
let handoff: Handoff | null = null;

export function beginAuthHandoff(tag: Handoff | null) {
  handoff = tag;
}
export function endAuthHandoff(tag?: Handoff) {
  if (!tag || handoff === tag) handoff = null;
}
export const currentAuthHandoff = () => handoff;

type GoogleResult = { ok: true; userId: string } | { ok: false; cancelled: true; error?: undefined } | Refusal;

/** In a browser the page leaves for Google, and what follows begins with the link back. */
export async function signInWithGoogle(): Promise<GoogleResult> {
  beginAuthHandoff('oauth');
  try {
    return await googleFlow();
  } catch (error) {
    console.warn('[Google sign-in]', safeErr(error));
    return refusal('google_failed');
  } finally {
    endAuthHandoff('oauth');
  }
}

async function googleFlow(): Promise<GoogleResult> {
  const settings = await fetchAuthSettings();
  if (settings?.external?.google === false) return refusal('google_off');

  const redirectTo = appLink('auth/callback');
  const { data, error } = await supabase.auth.signInWithOAuth({
    provider: 'google',
    options: { redirectTo, skipBrowserRedirect: true },
  });
  if (error && /provider.*(disabled|not enabled)/i.test(error.message)) return refusal('google_off');
  if (!data.url) return refusal(error?.message || 'google_failed');

  await keepIntentForLink();
  const link = await openSignInPage(data.url, redirectTo);
  if (!link) return { ok: false, cancelled: true };

  const code = firstParameter(link, 'code');
  if (!code) return refusal(firstParameter(link, 'error_description|error') || 'google_failed');
  const exchanged = await supabase.auth.exchangeCodeForSession(code);
  // The code may have been exchanged by now, and then there is a session.
  if (exchanged.error && !/verifier|already|used/i.test(exchanged.error.message))
    return refusal(exchanged.error.message || 'google_failed');
  const { session } = (await supabase.auth.getSession()).data;
  return session ? { ok: true, userId: session.user.id } : refusal('google_failed');
}

function firstParameter(link: string, names: string): string {
  const value = new RegExp(`[?&#](?:${names})=([^&#]*)`).exec(link)?.[1] ?? '';
  return decodeURIComponent(value.replaceAll('+', ' '));
}

/** `taken` means that the handle is somebody else's. */
export async function authClaimHandle(handle: string) {
  const p_handle = handleForm(handle);
  if (p_handle.length < 3) return refusal('handle_required');
  return resultOf(rpc('auth_claim_handle', { p_handle }), 'claim_failed');
}

/** Whether somebody born on a day is old enough for an account. */
export async function checkAgeEligible(dob: Date | string | null) {
  const day = dob instanceof Date ? dob.toISOString() : dob;
  if (typeof day !== 'string') return refusal('dob_required');
  return replyOf(rpc('auth_check_age_eligible', { p_dob: day.slice(0, 10) }));
}
