import { useEffect } from 'react';

const POLL_MS = 3000;

/**
 * Reads again and again while a chat can be seen, as a weak network drops realtime without a word. The pause starts after the
 * answer, so that slow reads don't pile up.
 */
export function usePoll(read: () => Promise<unknown>, isOn: boolean, everyMs = POLL_MS) {
  useEffect(() => {
    if (!isOn) return;
    let isStopped = false;
    let timer = setTimeout(async function tick() {
      await read();
      if (!isStopped) timer = setTimeout(tick, everyMs);
    }, everyMs);
    return () => {
      isStopped = true;
      clearTimeout(timer);
    };
  }, [read, isOn, everyMs]);
}
