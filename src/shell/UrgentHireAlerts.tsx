import { useNavigationState, useRoute } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import type { HireUrgentAlertOverlay } from '@/jobs/HireUrgentAlertOverlay';
import { afterStart } from '@/lib/afterStart';
import { type HireUrgentAlert, hireGetPendingUrgentAlerts } from '@/lib/api/hireAlerts';
import { useIsInFront } from '@/platform/foreground';
import { isOutdated } from '@/platform/update';
import { offerNewVersion } from '@/shared/navigation/missingCode';
import { useAuth } from '@/state/AuthProvider';
import { useRinging } from './ringing';
import { IsBlocked } from './UpdateGate';

const POLL_MS = 4000;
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
  const [shown, setShown] = useState<Shown>();
  const answer = useRef<Promise<unknown>>(undefined);
  const shownId = shown?.alert.id;
  useRinging(shownId !== undefined);

  useEffect(() => {
    if (!isInFront) return;
    let here = true;
    let next: ReturnType<typeof setTimeout>;
    async function poll() {
      if (!here) return;
      try {
        // Until it has arrived, the backend still lists the alert as ringing.
        await answer.current;
        const alerts = await hireGetPendingUrgentAlerts();
        const alert = alerts?.find(({ status }) => status === 'ringing');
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
      if (here) next = setTimeout(poll, POLL_MS);
    }
    afterStart(poll);
    return () => {
      here = false;
      clearTimeout(next);
    };
  }, [isInFront, shownId]);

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
