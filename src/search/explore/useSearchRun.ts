/*
 * Debounced input goes through an effect that builds one run object, asks `firstPage` for results
 * and stores them as the answer on show. That run object, held in `current`, is also the token of
 * freshness: a reply is used only while `current` still points to the run that asked for it.
 * `loadMore` reuses the same run's request with an offset, so further pages always belong to the
 * query and filters on show. Replies to a non-empty query are also handed to `onAnswer`.
 */
import { useEffect, useRef, useState } from 'react';
import { type SearchRequest, searchApp, searchVector } from '@/lib/api/search';
import { type AppSearchResult, itemKey } from '@/lib/search/searchResult';
import { useEffectEvent } from '@/platform/useEffectEvent';
import { type Filters, isValidQuery } from './filters';

const EXPLORE_DEBOUNCE_MS = 260;
const EXPLORE_PAGE_SIZE = 20;
const MOST_ITEMS = 400;
const FEW_RESULTS = 5;

/** A reply with the query that it answers, which the field may no longer hold. */
export type Answer = { q: string; reply: AppSearchResult };
type Run = {
  answer: Answer | null;
  status: 'ready' | 'loading' | 'loadingMore' | 'failed';
  /** The results are shown, but their next page failed. */
  nextFailed?: boolean;
};

/**
 * May search twice. With 3 hits for a five-letter query and no semantic reply, the first reply is
 * shown at once; if `searchVector` then reports 'created', the same request is sent again. A
 * failed second search falls back to the first reply, so this step can't lose results.
 */
async function firstPage(
  request: SearchRequest,
  isCurrent: () => boolean,
  showMeanwhile: (reply: AppSearchResult) => void,
) {
  const { q = '' } = request;
  const reply = await searchApp(request);
  const mayGainByMeaning = reply.ok && q.length >= 4 && !reply.semantic && reply.total < FEW_RESULTS;
  if (!mayGainByMeaning || !isCurrent()) return reply;
  // On a weak network the next request takes seconds, and mostly adds nothing.
  showMeanwhile(reply);
  if ((await searchVector(q)) !== 'created' || !isCurrent()) return reply;
  const second = await searchApp(request);
  return second.ok ? second : reply;
}

/** Searches whenever the query or a filter changes. What answers an earlier input is dropped. */
export function useSearchRun(
  typed: string,
  filters: Filters,
  cityId: string | null,
  also: string | undefined,
  onAnswer: (answer: Answer) => void,
) {
  const q = isValidQuery(typed) ? typed : '';
  const { module, category, subcategory } = filters;
  const [{ answer, status, nextFailed = false }, setRun] = useState<Run>({ answer: null, status: 'ready' });
  const [round, setRound] = useState(0);
  const current = useRef<{ request: SearchRequest; isPaging?: boolean }>(null);
  const answered = useEffectEvent(onAnswer);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new round searches for the same once more
  useEffect(() => {
    // Nothing to search for. The previous effect's cleanup has already emptied `current`, so a
    // late reply can't bring the old answer back.
    if (!q && module === 'all') return setRun({ answer: null, status: 'ready' });
    const run = { request: { q, cityId, module, category, subcategory, also, limit: EXPLORE_PAGE_SIZE } };
    const isCurrent = () => current.current === run;
    current.current = run;
    // The old answer stays on show while the new one loads, and also if it fails.
    setRun((held) => ({ answer: held.answer, status: 'loading' }));

    async function search() {
      const reply = await firstPage(run.request, isCurrent, (first) =>
        setRun({ answer: { q, reply: first }, status: 'loading' }),
      );
      if (!isCurrent()) return;
      if (!reply.ok) return setRun((held) => ({ ...held, status: 'failed' }));
      setRun({ answer: { q, reply }, status: 'ready' });
      if (q) answered({ q, reply });
    }
    const timer = setTimeout(search, q ? EXPLORE_DEBOUNCE_MS : 0);
    return () => {
      clearTimeout(timer);
      current.current = null;
    };
  }, [q, cityId, module, category, subcategory, also, round]);

  async function loadMore() {
    const run = current.current;
    if (!run || run.isPaging || !answer || status !== 'ready' || module === 'all') return;
    const { items, total } = answer.reply;
    if (items.length >= Math.min(total, MOST_ITEMS)) return;
    // Set on the run itself, as a second call may come before the new status is drawn. With 45 in
    // total, the offsets are 20 and 40, and then the length check ends it.
    run.isPaging = true;
    setRun({ answer, status: 'loadingMore', nextFailed });
    const page = await searchApp({ ...run.request, offset: items.length });
    run.isPaging = false;
    if (current.current !== run) return;
    if (!page.ok) return setRun({ answer, status: 'ready', nextFailed: true });
    // Results may shift between two requests, so items already held are left out of the new page.
    const held = new Set(items.map(itemKey));
    const reply = { ...answer.reply, items: [...items, ...page.items.filter((item) => !held.has(itemKey(item)))] };
    setRun({ answer: { q, reply }, status: 'ready' });
  }

  return { answer, status, nextFailed, loadMore, searchAgain: () => setRound((last) => last + 1) };
}
