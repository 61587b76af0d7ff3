import { useEffect } from 'react';
import { AppState } from 'react-native';
import { trackEvent } from '@/lib/analytics';
import { getPermissionState, hasBeenAsked, PERMISSION, type PermissionState } from '@/lib/notifications/permission';
import { requestNotificationPermission } from '@/lib/notifications/push';
import { supabase } from '@/lib/supabase';
import { onReturn } from '@/platform/foreground';

const FIRST_AFTER_MS = 2500;
const AFTER_RETURN_MS = 1200;
const AFTER_SIGN_IN_MS = 1500;
const RETRY_AFTER_MS = 2000;
const MOST_ATTEMPTS = 12;
/** Android says "denied", too, before it has ever asked. */
const CAN_ASK: PermissionState[] = [PERMISSION.UNDETERMINED, PERMISSION.DENIED];

/** On a new phone it asks once whether the app may show notifications. */
export function NotificationPermissionGate({ enabled = true }) {
  useEffect(() => (enabled ? askOnFirstRun() : undefined), [enabled]);
  return null;
}

/** Tries until the phone has really asked: its question gets lost while another screen is in front. */
export function askOnFirstRun(): () => void {
  let attempts = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let done = false;
  let prompting = false;
  const free = () => !done && !prompting;

  function schedule(ms: number) {
    clearTimeout(timer);
    if (free()) timer = setTimeout(attempt, ms);
  }
  function startAgain(ms: number) {
    attempts = 0;
    schedule(ms);
  }

  async function attempt() {
    attempts += 1;
    try {
      if ((await hasBeenAsked()) || !free()) return;
      if (!CAN_ASK.includes(await getPermissionState()) || !free()) return;
      if (AppState.currentState === 'active') {
        prompting = true;
        const { state, prompted } = await requestNotificationPermission({ source: 'first_run_auto' });
        trackEvent('push_permission_auto_asked', 'notifications', { state, prompted });
        if (prompted) return;
      }
    } catch {
      // The next attempt may go better.
    }
    prompting = false;
    if (attempts < MOST_ATTEMPTS) schedule(RETRY_AFTER_MS);
  }

  schedule(FIRST_AFTER_MS);
  const stopReturns = onReturn(() => startAgain(AFTER_RETURN_MS));
  const { data } = supabase.auth.onAuthStateChange((event) => {
    if (event === 'SIGNED_IN' || event === 'INITIAL_SESSION') startAgain(AFTER_SIGN_IN_MS);
  });
  return () => {
    done = true;
    clearTimeout(timer);
    stopReturns();
    data.subscription.unsubscribe();
  };
}
