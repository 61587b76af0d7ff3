/*
 * Keeps a badge number current from two sources, its own recount and the totals handed to
 * onCounts, with a shared request number deciding which answer still counts.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { adminModQueue, type ModQueueRow } from '@/lib/api/admin/modQueue';
import { useAfterWrites } from '../kit/useWrite';

/** How many decisions wait in the city scope. A count that fails keeps the last. */
export function useReviewBadge(cityId: string | null) {
  const [total, setTotal] = useState(0);
  const newest = useRef(0);

  const recount = useCallback(() => {
    const request = ++newest.current;
    adminModQueue(cityId, 1).then(
      (queue) => request === newest.current && setTotal(queue.total),
      (error) => console.warn('[useReviewBadge]', error.message),
    );
  }, [cityId]);
  useEffect(recount, [recount]);
  useAfterWrites(recount);

  const onCounts = useCallback((queue: ModQueueRow) => {
    // Makes a recount still under way stale, so its older total cannot overwrite this one.
    newest.current++;
    setTotal(queue.total);
  }, []);

  // Zero gives an empty string, 99 gives 99 and 100 gives 99+.
  return { badge: total > 99 ? '99+' : String(total || ''), onCounts };
}
