import { useEffect, useSyncExternalStore } from 'react';

let open = 0;
const listeners = new Set<() => void>();

function count(change: 1 | -1) {
  open += change;
  for (const tell of listeners) tell();
}

function subscribe(tell: () => void) {
  listeners.add(tell);
  return () => void listeners.delete(tell);
}

/** Every modal says here whether it shows. */
export function useCountedModal(isVisible: boolean) {
  useEffect(() => {
    if (!isVisible) return;
    count(1);
    return () => count(-1);
  }, [isVisible]);
}

/** Whether a sheet or dialog lies over the screens: one that opened now would open below it. */
export const useIsCovered = () => useSyncExternalStore(subscribe, () => open > 0);
