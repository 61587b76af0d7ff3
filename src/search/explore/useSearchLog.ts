import { useEffect, useRef } from 'react';
import { trackSearch } from '@/lib/analytics';
import { logSearch } from '@/lib/api/search';
import { useInterestTracker } from '@/lib/interests/useInterestTracker';
import { sumModules } from '@/lib/search/searchResult';
import type { Answer } from './useSearchRun';

const PAUSE_MS = 1800;

/** Logs a search, never twice in a row. `afterPause` is for typing, where only the last query of a burst counts. */
export function useSearchLog(cityId: string | null) {
  const interests = useInterestTracker('discover', cityId);
  const lastKey = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function now({ q, reply }: Answer) {
    const key = `${cityId}|${q.toLowerCase()}`;
    if (!q || key === lastKey.current) return;
    lastKey.current = key;
    const found = reply.mode === 'search' ? sumModules(reply) : reply.total;
    // What lacks some of the words counts as nothing: from such searches the operators learn what people call things.
    const results = reply.did_you_mean ? 0 : found;
    logSearch({ q, cityId, results, topModule: reply.modules[0]?.module });
    trackSearch('explore', q, results);
    if (found > 0) interests.trackSearch(q);
  }

  function afterPause(answer: Answer) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => now(answer), PAUSE_MS);
  }
  return { now, afterPause };
}
