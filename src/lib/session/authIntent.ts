import { storage } from '@/platform/storage';

type Screens = ReactNavigation.RootParamList;

/** What somebody wanted when sign-in came in between. */
export type AuthIntent = { screen: keyof Screens; params?: object | null };

const KEPT = '@nuvato/auth_intent';
/** A sign-in link in a mail works as long. */
const KEPT_MS = 60 * 60_000;

let pending: AuthIntent | null = null;

export function setIntent(intent: AuthIntent | null) {
  pending = intent;
}

/** Gives the intent once. */
export function consumeIntent(): AuthIntent | null {
  const intent = pending;
  pending = null;
  return intent;
}

/**
 * For a sign-in that leaves the app, by a mail or by Google's page. The link back may open another tab, or find the app
 * ended by a phone short of memory.
 */
export async function keepIntentForLink(): Promise<void> {
  const kept = pending && JSON.stringify({ intent: pending, until: Date.now() + KEPT_MS });
  await (kept ? storage.set(KEPT, kept) : storage.remove(KEPT)).catch(() => {});
}

/** What was kept for the link that has just been opened. */
export async function takeKeptIntent(): Promise<AuthIntent | null> {
  try {
    const { intent, until } = JSON.parse((await storage.get(KEPT)) ?? '{}');
    await storage.remove(KEPT);
    return until > Date.now() ? intent : null;
  } catch {
    return null;
  }
}

type Route = { name: keyof Screens; params?: object };

/** Each opens the main screen on that tab. */
const TABS: (keyof Screens)[] = ['Home', 'Feed', 'Wallet', 'Profile'];

/** The screens, from bottom to top, that somebody gets who has just signed in. */
export function screensAfterSignIn(mustFinishSignUp: boolean, intent: AuthIntent | null): Route[] {
  if (mustFinishSignUp) return [{ name: 'Onboarding', params: { mode: 'complete' } }];
  const wanted = intent && { name: intent.screen, params: intent.params ?? undefined };
  if (wanted?.name === 'Main') return [wanted];
  if (wanted && TABS.includes(wanted.name)) return [{ name: 'Main', params: { screen: wanted.name } }];
  return wanted ? [{ name: 'Main' }, wanted] : [{ name: 'Main' }];
}
