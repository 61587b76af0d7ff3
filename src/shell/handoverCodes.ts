// Not on demand: that would make every start download all that the areas share.
import { startTotpOfflineFlusher } from '@/lib/handover/handoffQueue';
import { afterStart } from '@/lib/start';

/** Sends the handover codes that an owner typed offline, whenever there is a connection. Gives back how to stop. */
export function sendQueuedHandoverCodes(): () => void {
  let isWanted = true;
  let stop = () => {};
  afterStart(() => {
    if (isWanted) stop = startTotpOfflineFlusher();
  });
  return () => {
    isWanted = false;
    stop();
  };
}
