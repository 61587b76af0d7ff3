// Not imported on demand: that would make every start download all that the areas share.

import { afterStart } from '@/lib/afterStart';
import { startTotpOfflineFlusher } from '@/lib/handover/handoffQueue';

/**
 * Sends the handover codes that an owner typed offline, whenever there is a connection. Returns a function that stops
 * it.
 */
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
