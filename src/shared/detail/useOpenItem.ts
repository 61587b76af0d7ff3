import { useCallback, useRef } from 'react';
import { handOver } from '@/lib/loading/handOver';

/** What a press on a card does: it hands the row over and opens its screen. The function stays the same, for `memo`. */
export function useOpenItem<Item extends { id: string }>(open: (id: string) => unknown) {
  const latest = useRef(open);
  latest.current = open;
  return useCallback((item: Item) => {
    handOver(item);
    latest.current(item.id);
  }, []);
}
