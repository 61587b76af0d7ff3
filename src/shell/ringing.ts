import { useEffect, useSyncExternalStore } from 'react';

let rings = false;
const listeners = new Set<() => void>();

function set(now: boolean) {
  rings = now;
  for (const tell of listeners) tell();
}

function subscribe(tell: () => void) {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

/** An urgent call says here that it is on the screen. */
export function useRinging(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    set(true);
    return () => set(false);
  }, [isShown]);
}

/** Whether an urgent call is on the screen: what comes by itself would open over it. */
export const useIsRinging = () => useSyncExternalStore(subscribe, () => rings);
