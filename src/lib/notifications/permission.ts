import { AppState } from 'react-native';
import { openAppSettings } from '@/platform/appSettings';
import { onReturn } from '@/platform/foreground';
import { notificationService } from '@/platform/notifications';
import { storage } from '@/platform/storage';

export const PERMISSION = {
  GRANTED: 'granted',
  /** Refused, but the phone would ask again. */
  DENIED: 'denied',
  /** Refused for good: only the phone's settings can change it. */
  BLOCKED: 'blocked',
  UNDETERMINED: 'undetermined',
  /** The phone, or the browser, has no notifications. */
  UNSUPPORTED: 'unsupported',
} as const;
export type PermissionState = (typeof PERMISSION)[keyof typeof PERMISSION];

export type PermissionResult = {
  state: PermissionState;
  changed: boolean;
  prompted: boolean;
  /** Why the phone was not asked. */
  suppressed?: 'already_asked' | 'cooldown';
};

type Answer = { granted: boolean; status: string; canAskAgain: boolean };

const ASKED = '@nuvato/notif/permission_asked_v1';
const LAST_ASKED_AT = '@nuvato/notif/permission_last_ask_at_v1';
const DECISION = '@nuvato/notif/permission_decision_v1';
const PRIMER_SHOWS = '@nuvato/notif/permission_primer_shows_v1';
/** Older versions kept only that a primer was shown. */
const PRIMED = '@nuvato/notif/permission_primed_v1';
const PRIMED_AFTER_SHOWS = 3;
const ASK_AGAIN_AFTER_MS = 14 * 24 * 60 * 60 * 1000;
const SETTLED_AFTER_MS = 600;

const listeners = new Set<(state: PermissionState) => void>();
let lastState: PermissionState | undefined;
let prompt: Promise<PermissionResult> | undefined;

function readAnswer({ granted, status, canAskAgain }: Answer): PermissionState {
  if (granted || status === 'granted') return PERMISSION.GRANTED;
  if (status === 'undetermined') return PERMISSION.UNDETERMINED;
  return canAskAgain ? PERMISSION.DENIED : PERMISSION.BLOCKED;
}

function tell(state: PermissionState): PermissionState {
  lastState = state;
  for (const listener of listeners) listener(state);
  return state;
}

/** Asks the phone again, without troubling the person. */
export async function getPermissionState({ useCache = false } = {}): Promise<PermissionState> {
  if (useCache && lastState) return lastState;
  if (!notificationService) return tell(PERMISSION.UNSUPPORTED);
  return tell(await notificationService.readPermission().then(readAnswer, () => PERMISSION.UNSUPPORTED));
}

/** Calls the listener with the last known state at once, and with every state that is read from now on. */
export function subscribeToPermissionState(listener: (state: PermissionState) => void): () => void {
  listeners.add(listener);
  if (lastState) listener(lastState);
  return () => void listeners.delete(listener);
}

const kept = (key: string) => storage.get(key).catch(() => null);
const keep = (key: string, value: string) => storage.set(key, value).catch(() => {});

/** Whether the person has ever decided about notifications when the phone asked. */
export const hasBeenAsked = async (): Promise<boolean> => (await kept(ASKED)) === '1';

/** How the phone's last question was answered. */
export const getStoredDecision = () => kept(DECISION) as Promise<PermissionState | null>;

/** How often the app has explained, before the phone's question, why it asks. */
export async function getPrimerShowCount(): Promise<number> {
  const count = Number.parseInt((await kept(PRIMER_SHOWS)) ?? '', 10);
  return count >= 0 ? count : Number((await kept(PRIMED)) === '1');
}

export async function recordPrimerShown(): Promise<number> {
  const count = (await getPrimerShowCount()) + 1;
  await keep(PRIMER_SHOWS, String(count));
  return count;
}

export const markPrimed = recordPrimerShown;
export const hasBeenPrimed = async () => (await getPrimerShowCount()) >= PRIMED_AFTER_SHOWS;

/** With `interactive`, makes the phone ask the person, unless that is pointless or would be a nuisance. */
export async function ensurePermission({ interactive = false, allowReask = false } = {}): Promise<PermissionResult> {
  const state = await getPermissionState();
  const unasked = { state, changed: false, prompted: false };
  if (!interactive || (state !== PERMISSION.DENIED && state !== PERMISSION.UNDETERMINED)) return unasked;
  if (await hasBeenAsked()) {
    if (!allowReask) return { ...unasked, suppressed: 'already_asked' };
    if (Date.now() - Number(await kept(LAST_ASKED_AT)) < ASK_AGAIN_AFTER_MS)
      return { ...unasked, suppressed: 'cooldown' };
  }
  prompt ??= ask(state)
    .catch(async () => ({ ...unasked, state: await getPermissionState() }))
    .finally(() => {
      prompt = undefined;
    });
  return prompt;
}

async function ask(before: PermissionState): Promise<PermissionResult> {
  const unasked = { state: before, changed: false, prompted: false };
  if (!notificationService || !(await inFront(5000))) return unasked;
  await keep(LAST_ASKED_AT, String(Date.now()));
  const state = readAnswer(await notificationService.askPermission());
  if (state !== PERMISSION.UNDETERMINED) await keep(ASKED, '1');
  await keep(DECISION, state);
  tell(state);
  return { state, changed: state !== before, prompted: true };
}

export const openNotificationSettings = async (): Promise<boolean> => (await inFront(2500)) && openAppSettings();

/** Waits until the app has stood in front for a moment: behind another screen the phone's dialogs would get lost. */
function inFront(limit: number): Promise<boolean> {
  return new Promise((resolve) => {
    let settled: ReturnType<typeof setTimeout> | undefined;
    const follow = (state: string) => {
      clearTimeout(settled);
      if (state === 'active') settled = setTimeout(end, SETTLED_AFTER_MS, true);
    };
    const subscription = AppState.addEventListener('change', follow);
    const limited = setTimeout(end, limit, false);
    function end(result: boolean) {
      subscription.remove();
      clearTimeout(settled);
      clearTimeout(limited);
      resolve(result);
    }
    follow(AppState.currentState);
  });
}

/** Tells of a permission that changed in the phone's settings while the app was away. */
export function watchPermissionOnResume(listener: (now: PermissionState, before?: PermissionState) => void) {
  let watching = true;
  void getPermissionState();
  const stop = onReturn(async () => {
    const before = lastState;
    const state = await getPermissionState();
    if (watching && state !== before) listener(state, before);
  });
  return () => {
    watching = false;
    stop();
  };
}
