import { afterStart } from '@/lib/start';

/** Sends the handover codes that an owner typed offline, whenever there is a connection. Gives back how to stop. */
export function sendQueuedHandoverCodes(): () => void {
  let isWanted = true;
  let stop = () => {};
  afterStart(() => {
    import('@/lib/rental/handoffQueue')
      .then((queue) => {
        if (isWanted) stop = queue.startTotpOfflineFlusher();
      })
      .catch(() => {}); // the codes stay queued for the next start
  });
  return () => {
    isWanted = false;
    stop();
  };
}
