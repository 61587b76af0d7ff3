import { appVersion } from '@/platform/appInfo';
import { onReturn } from '@/platform/foreground';
import { notificationService, type PushData, type Tap } from '@/platform/notifications';
import { storage } from '@/platform/storage';
import { getDeviceId, trackEvent } from '../analytics';
import { rpc } from '../rpc';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';
import { CHANNEL, channelForCategory } from './categories';
import { ensureChannels } from './channels';
import { ensurePermission, getPermissionState, PERMISSION, watchPermissionOnResume } from './permission';
import { type NavigationRef, navigateForNotification } from './routing';

// What the backend has accepted last.
const TOKEN = '@nuvato/push/token_v1';
const TOKEN_USER = '@nuvato/push/token_uid_v1';
const TOKEN_TIME = '@nuvato/push/token_synced_at_v1';

const FRESH_MS = 24 * 60 * 60 * 1000;
const SAVE_PAUSES_MS = [0, 1000, 2000];
const LAUNCH_TAP_AFTER_MS = 400;

let initialized = false;
let registering: Promise<string | null> | undefined;
let registeredInThisRun = false;
let lastTurn: Promise<unknown> = Promise.resolve();

/** Clearing and saving a token take turns, in the order in which they were asked for. */
function inTurn<T>(step: () => Promise<T>): Promise<T> {
  const turn = lastTurn.then(step);
  lastTurn = turn.catch(() => {});
  return turn;
}

const kept = (key: string) => storage.get(key).catch(() => null);
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * Tells the backend where to send the signed-in person's pushes. The first call of a run and forced ones always reach
 * it, others only when something changed or a day has passed. Returns the registered token, and never fails.
 */
export function syncPushRegistration({ force = false } = {}): Promise<string | null> {
  if (registering && !force) return registering;
  const next = (registering ?? Promise.resolve()).then(() => register(force)).catch(() => null);
  registering = next;
  void next.then(() => {
    if (registering === next) registering = undefined;
  });
  return next;
}

export const registerForPushNotifications = () => syncPushRegistration();

async function register(force: boolean): Promise<string | null> {
  const userId = await getCachedUserId();
  if (!userId) await clearPushToken();
  if (!userId || !notificationService?.isDevice || !notificationService.projectId) return null;
  if ((await getPermissionState()) !== PERMISSION.GRANTED) return null;
  await ensureChannels();
  const token = await notificationService.pushToken(notificationService.projectId).catch((error: Error) => {
    const payload = { platform: 'android', error: error.message.slice(0, 200) };
    trackEvent('push_token_fetch_failed', 'notifications', payload);
    return '';
  });
  if (!isPushToken(token)) return null;

  const mustReachBackend = force || !registeredInThisRun;
  registeredInThisRun = true;
  const [before, beforeUser, time] = await Promise.all([TOKEN, TOKEN_USER, TOKEN_TIME].map(kept));
  const same = before === token && beforeUser === userId;
  if (same && !mustReachBackend && Date.now() - Number(time) < FRESH_MS) return token;
  if (before && !same) await inTurn(() => clearOnBackend(before));
  if (!(await inTurn(() => save(token)))) return null;
  await Promise.all([
    storage.set(TOKEN, token),
    storage.set(TOKEN_USER, userId),
    storage.set(TOKEN_TIME, String(Date.now())),
  ]).catch(() => {});
  trackEvent('push_token_registered', 'notifications', { platform: 'android' });
  return token;
}

const isPushToken = (token: string) => /^Expo(nent)?PushToken\[.+\]$/.test(token) && token.length > 20;

async function save(token: string): Promise<boolean> {
  for (const ms of SAVE_PAUSES_MS) {
    await pause(ms);
    if (await saveOnBackend(token)) return true;
  }
  return false;
}

export async function saveOnBackend(p_token: string): Promise<boolean> {
  const phone = { p_platform: 'android', p_device_id: await getDeviceId(), p_app_version: appVersion || null };
  const { error } = await rpc('save_push_token_v2', { p_token, ...phone });
  return !error || !(await rpc('save_push_token', { p_token })).error;
}

const clearOnBackend = async (p_token: string) => !(await rpc('clear_push_token_v2', { p_token })).error;

/** Ends the pushes to this phone; without a connection, as soon as there is one. It never fails. */
export function clearPushToken(): Promise<void> {
  return inTurn(async () => {
    const token = await kept(TOKEN);
    if (!token) return;
    await Promise.all([storage.remove(TOKEN_USER), storage.remove(TOKEN_TIME)]);
    if (await clearOnBackend(token)) await storage.remove(TOKEN);
  }).catch(() => {});
}

/** Asks the person for the permission, where that is still possible, and registers the phone once it is there. */
export async function requestNotificationPermission({ allowReask = false, source = 'unknown' } = {}) {
  await ensureChannels();
  const result = await ensurePermission({ interactive: true, allowReask });
  const { state, prompted } = result;
  trackEvent('push_permission_result', 'notifications', { state, prompted, source });
  const granted = state === PERMISSION.GRANTED;
  return { ...result, granted, token: granted ? await syncPushRegistration({ force: true }) : null };
}

/** Empties the phone's notification shade of this app's entries. */
export const clearDeliveredNotifications = async () => notificationService?.dismissAll().catch(() => {});

/** In the foreground the app tells people itself; only what can't wait is shown by the phone as well. */
function showsInFront({ silent, category, channel, priority }: PushData): boolean {
  const id = channelForCategory(category, channel);
  if (silent === true || id === CHANNEL.SILENT) return false;
  return id === CHANNEL.URGENT || String(priority).toLowerCase() === 'critical';
}

const handledTaps = new Set<string>();

export function setupNotificationResponseHandler(navRef: NavigationRef): () => void {
  if (!notificationService) return () => {};
  const handle = ({ id, data }: Tap, source: string) => {
    // The tap that opens the app can be reported twice.
    if (handledTaps.has(id)) return;
    if (handledTaps.size >= 50) handledTaps.clear();
    handledTaps.add(id);
    navigateForNotification(navRef, { ...data, source });
  };
  const stop = notificationService.onTap((tap) => handle(tap, 'push_tap'));
  const launchTap = notificationService.launchTap();
  const timer = launchTap && setTimeout(handle, LAUNCH_TAP_AFTER_MS, launchTap, 'push_cold_start');
  return () => {
    stop();
    if (timer) clearTimeout(timer);
  };
}

type Wiring = { navRef: NavigationRef; onPermissionChange?: Parameters<typeof watchPermissionOnResume>[0] };

/**
 * Connects the phone's notifications with the app, once a run: what is shown in front, where a tap leads, and a
 * registration that follows whoever is signed in. Returns a function that undoes it.
 */
export function initializeNotifications({ navRef, onPermissionChange }: Wiring): () => void {
  if (initialized) return () => {};
  initialized = true;
  notificationService?.showInFront(showsInFront);
  const stopTaps = setupNotificationResponseHandler(navRef);
  void ensureChannels().then(() => syncPushRegistration({ force: true }));

  const { data } = supabase.auth.onAuthStateChange(() => {
    // The client waits for its listeners: what asks the backend comes after them.
    setTimeout(async () => {
      await registering; // perhaps for whoever was signed in before
      await syncPushRegistration();
    }, 0);
  });
  const stopPermission = watchPermissionOnResume((state, before) => {
    try {
      onPermissionChange?.(state, before);
    } catch {
      // The phone must be registered all the same.
    }
    if (state !== PERMISSION.GRANTED) return;
    void syncPushRegistration({ force: true });
    trackEvent('push_permission_enabled_via_settings', 'notifications');
  });
  const stopReturns = onReturn(() => {
    void syncPushRegistration();
    trackEvent('app_foreground');
  });
  return () => {
    initialized = false;
    registeredInThisRun = false;
    stopTaps();
    data.subscription.unsubscribe();
    stopPermission();
    stopReturns();
  };
}
