import { useNavigationState, useRoute } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import type { HireUrgentAlertOverlay } from '@/jobs/HireUrgentAlertOverlay';
import { afterStart } from '@/lib/afterStart';
import { type HireUrgentAlert, hireGetPendingUrgentAlerts } from '@/lib/api/hireAlerts';
import { onArrival } from '@/lib/notifications/arrivals';
import { useIsInFront } from '@/platform/foreground';
import { isOutdated } from '@/platform/update';
import { offerNewVersion } from '@/shared/navigation/missingCode';
import { useAuth } from '@/state/AuthProvider';
import { useNotifications } from '@/state/NotificationProvider';
import { useRinging } from './ringing';
import { IsBlocked } from './UpdateGate';

const POLL_MS = 4000;
/** While nobody calls, and the bell rings for whoever does. */
const LIVE_POLL_MS = 30_000;
const MAIN_SCREENS = ['Main', 'Home', 'Feed', 'Wallet', 'Profile'];

/**
 * Tells a worker that an employer needs them at once. Of several main screens in the stack the topmost asks for all.
 */
export function UrgentHireAlerts() {
  const { key } = useRoute();
  const { isAuthed } = useAuth();
  const isBlocked = useContext(IsBlocked);
  const isTopmost = useNavigationState(
    ({ routes }) => routes.findLast(({ name }) => MAIN_SCREENS.includes(name))?.key === key,
  );
  return isAuthed && isTopmost && !isBlocked && <Poll />;
}

type Shown = { alert: HireUrgentAlert; Overlay: typeof HireUrgentAlertOverlay };

function Poll() {
  const isInFront = useIsInFront();
  const { isLive } = useNotifications();
  const [shown, setShown] = useState<Shown>();
  const answer = useRef<Promise<unknown>>(undefined);
  const shownId = shown?.alert.id;
  useRinging(shownId !== undefined);

  useEffect(() => {
    if (!isInFront) return;
    let here = true;
    let next: ReturnType<typeof setTimeout>;
    let newest = 0;
    async function poll() {
      if (!here) return;
      clearTimeout(next);
      const request = ++newest;
      let isQuiet = false;
      try {
        // Until it has arrived, the backend still lists the alert as ringing.
        await answer.current;
        const alerts = await hireGetPendingUrgentAlerts();
        if (request !== newest) return;
        const alert = alerts?.find(({ status }) => status === 'ringing');
        isQuiet = alerts !== null && !alert;
        if (alert && alert.id !== shownId) {
          const jobs = await import('@/jobs/HireUrgentAlertOverlay').catch(() => null);
          // After a new web build this page can show no alert any more, however often it asks.
          if (!jobs && (await isOutdated())) return here && offerNewVersion();
          if (jobs && here) setShown({ alert, Overlay: jobs.HireUrgentAlertOverlay });
        }
        // Answered on another phone, or too late to answer.
        if (alerts && !alert && here) setShown(undefined);
      } catch {
        // The next attempt may reach the backend.
      }
      if (here && request === newest) next = setTimeout(poll, isLive && isQuiet ? LIVE_POLL_MS : POLL_MS);
    }
    afterStart(poll);
    const stopHearing = onArrival((category) => category === 'hire_urgent' && void poll());
    return () => {
      here = false;
      stopHearing();
      clearTimeout(next);
    };
  }, [isInFront, shownId, isLive]);

  if (!shown) return null;
  const { alert, Overlay } = shown;
  return (
    <Overlay
      alert={alert}
      onAnswered={(arrived) => {
        setShown(undefined);
        answer.current = arrived;
      }}
      onClose={() => setShown(undefined)}
    />
  );
}
