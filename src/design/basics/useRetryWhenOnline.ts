import { useEffect, useRef, useState } from 'react';
import { onNetworkChange } from '@/platform/network';
import { useEffectEvent } from '@/platform/useEffectEvent';

/** Calls `retry` when the network returns. Returns false while the phone knows that it is offline. */
export function useRetryWhenOnline(retry?: () => unknown): boolean {
  const [isOnline, setOnline] = useState(true);
  useEffect(() => onNetworkChange((type) => setOnline(type !== 'none')), []);

  // In an effect, not in the listener: a loading hook that retries by itself has withdrawn `retry` by then.
  const wasOnline = useRef(true);
  const onReturn = useEffectEvent(() => void retry?.());
  useEffect(() => {
    if (isOnline && !wasOnline.current) onReturn();
    wasOnline.current = isOnline;
  }, [isOnline]);
  return isOnline;
}
