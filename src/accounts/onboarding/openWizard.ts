import type { Lang } from '@/design/language/language';
import { supabase } from '@/lib/supabase';
import { readDraft } from './draft';
import {
  LAST_STEP,
  NEW_RECORD,
  type Profile,
  type Progress,
  type SignupWizardState,
  withProfile,
} from './signupRecord';

type Wanted = { mode?: 'complete'; email?: string };
const LONGEST_READ_MS = 6000;

/**
 * Begins where the same person left off, else with what is known of them. None means that there is nothing left to ask:
 * a link in a mail opens a second tab, and the first one may be faster.
 */
export async function openWizard({ mode, email = '' }: Wanted = {}, lang: Lang): Promise<Progress | null> {
  const draft = await readDraft();
  const blank = { ...NEW_RECORD, preferredLanguage: lang };
  if (mode !== 'complete') {
    const isTheirs = draft && (!email || draft.state.email === email);
    return isTheirs
      ? { state: { ...draft.state, completeMode: false }, step: draft.step }
      : { state: { ...blank, email }, step: 0 };
  }
  const { session } = (await supabase.auth.getSession()).data;
  const signedIn = { ...blank, completeMode: true, email: session?.user.email ?? '' };
  const profile = session && (await readProfile(session.user.id));
  if (profile?.onboarding_completed) return null;
  const state = profile ? withProfile(signedIn, profile) : signedIn;
  return draft?.state.email === state.email ? withDraft(state, draft) : { state, step: 0 };
}

async function readProfile(id: string): Promise<Profile | null> {
  const { data, error } = await supabase
    .from('my_profile')
    .select(
      'handle, handle_is_provisional, first_name, last_name, full_name, dob, preferred_language, avatar_url, onboarding_completed',
    )
    .eq('id', id)
    .abortSignal(AbortSignal.timeout(LONGEST_READ_MS))
    .maybeSingle();
  if (error) console.warn('[signup] the profile could not be read:', error.message);
  return data;
}

/** What was typed on this phone is newer than the profile; only a username that is for good stays. */
function withDraft(state: SignupWizardState, { state: draft, step }: Progress): Progress {
  const { originalHandle, handle, handleChecked, handleAvailable, ...typed } = draft;
  const given = Object.fromEntries(Object.entries(typed).filter(([, value]) => value));
  const chosen = state.originalHandle ? {} : { handle, handleChecked, handleAvailable };
  // Somebody who had reached the code has confirmed the address by now.
  return { state: { ...state, ...given, ...chosen, codeSent: false, emailVerified: step === LAST_STEP }, step };
}
