import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { useHasNetwork } from '@/lib/loading/useHasNetwork';

type List = { items: unknown[]; reload(): Promise<void> };

/**
 * Reads a paged list when its screen opens, when somebody comes back to it, and when it becomes another list. One that is
 * still empty when the network returns is read once more.
 */
export function useReadWhenFocused({ items, reload }: List) {
  useFocusEffect(useCallback(() => void reload(), [reload]));

  const hasNetwork = useHasNetwork();
  const wasCutOff = useRef(false);
  const readIfEmpty = useEffectEvent(() => {
    if (items.length === 0) void reload();
  });
  useEffect(() => {
    if (hasNetwork && wasCutOff.current) readIfEmpty();
    wasCutOff.current = !hasNetwork;
  }, [hasNetwork]);
}
