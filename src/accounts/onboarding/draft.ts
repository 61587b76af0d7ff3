import { storage } from '@/platform/storage';
import type { Progress, SignupWizardState } from './signupRecord';

const KEY = '@nuvato/signup_draft';
/** As long as a mailed code works. Phones are shared, so nobody's birthday stays here for longer. */
const KEPT_MS = 60 * 60_000;

/** A phone short of memory ends the app while its owner looks for the code in their mail. */
export async function keepDraft({ state, step }: Progress): Promise<void> {
  const kept: SignupWizardState = {
    ...state,
    password: '',
    otp: '',
    // It holds as long as the session does, which may have ended by then.
    emailVerified: false,
    // A browser forgets a picked photo together with the page.
    avatarLocalUri: state.avatarLocalUri?.startsWith('blob:') ? null : state.avatarLocalUri,
  };
  const draft = { state: kept, step, until: Date.now() + KEPT_MS };
  await storage.set(KEY, JSON.stringify(draft)).catch(() => {});
}

export async function readDraft(): Promise<Progress | null> {
  try {
    const { state, step, until } = JSON.parse((await storage.get(KEY)) ?? '{}');
    if (until > Date.now()) return { state, step };
    await dropDraft();
  } catch {
    // Then there is no draft.
  }
  return null;
}

export const dropDraft = () => storage.remove(KEY).catch(() => {});
