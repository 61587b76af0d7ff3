import { useEffect, useSyncExternalStore } from 'react';
import { createListeners } from '@/lib/listeners';

const { subscribe, tell } = createListeners();
let rings = false;

/** An urgent call says here that it is on the screen. */
export function useRinging(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    rings = true;
    tell();
    return () => {
      rings = false;
      tell();
    };
  }, [isShown]);
}

/** Whether an urgent call is on the screen: what comes by itself would open over it. */
export const useIsRinging = () => useSyncExternalStore(subscribe, () => rings);
