import { createContext, type ReactNode, useEffect, useState } from 'react';
import { dismiss, getVersionPolicy, wasDismissed } from '@/lib/appVersion';
import { onReturn } from '@/platform/foreground';

const CHECK_AGAIN_MS = 30 * 60_000;

/** Whether this build is blocked. Nothing may open on top of that. */
export const IsBlocked = createContext(false);

/** Blocks a build that no longer works, and asks for an update of one that is merely old. */
export function UpdateGate({ onBlock }: { onBlock(blocked: boolean): void }) {
  const [notice, setNotice] = useState<ReactNode>(null);
  useEffect(() => {
    let here = true;
    let checkedAt = 0;
    async function check() {
      checkedAt = Date.now();
      const policy = await getVersionPolicy();
      // Without an answer nothing changes: nobody is blocked, and losing the network lifts no block.
      if (policy.min === undefined) return;
      const { status, recommended } = policy;
      if (here) onBlock(status === 'hard');
      if (status === 'ok' || (status === 'soft' && (await wasDismissed(recommended)))) return setNotice(null);
      const { UpdateNotice } = await import('./UpdateNotice');
      const later = () => {
        setNotice(null);
        void dismiss(recommended);
      };
      if (here) setNotice(<UpdateNotice policy={policy} onLater={later} />);
    }
    const tryCheck = () => void check().catch(() => {}); // in a browser the notice's code comes over the network
    tryCheck();
    const stop = onReturn(() => {
      if (Date.now() - checkedAt > CHECK_AGAIN_MS) tryCheck();
    });
    return () => {
      here = false;
      stop();
    };
  }, [onBlock]);
  return notice;
}
