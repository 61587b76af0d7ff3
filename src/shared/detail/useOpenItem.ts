import { useCallback, useRef } from 'react';
import { passToDetail } from '@/lib/loading/passToDetail';

/** What a press on a card does: it hands the row over and opens its screen. The function stays the same, for `memo`. */
export function useOpenItem<Item extends { id: string }>(open: (id: string) => unknown) {
  const latest = useRef(open);
  latest.current = open;
  return useCallback((item: Item) => {
    passToDetail(item);
    latest.current(item.id);
  }, []);
}
