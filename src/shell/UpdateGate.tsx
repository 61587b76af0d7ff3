import { createContext, type ReactNode, useEffect, useState } from 'react';
import { dismiss, getVersionPolicy, wasDismissed } from '@/lib/appVersion';
import { onReturn } from '@/platform/foreground';
import { isOutdated } from '@/platform/update';
import { offerNewVersion } from '@/shared/navigation/missingCode';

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
      const loaded = await import('./UpdateNotice').catch(() => null); // in a browser it comes over the network
      if (!loaded) return (await isOutdated()) ? offerNewVersion() : undefined;
      const { UpdateNotice } = loaded;
      const later = () => {
        setNotice(null);
        void dismiss(recommended);
      };
      if (here) setNotice(<UpdateNotice policy={policy} onLater={later} />);
    }
    void check();
    const stop = onReturn(() => {
      if (Date.now() - checkedAt > CHECK_AGAIN_MS) void check();
    });
    return () => {
      here = false;
      stop();
    };
  }, [onBlock]);
  return notice;
}
