/*
 * Loads a city's review queue with the reader's profile and stats, and keeps a filter and a
 * position in it. The items on show are worked out afresh on each render: those already voted on
 * drop out first, then those of other modules. A vote therefore moves the reader on without
 * touching the position, while a skip raises it.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { fetchUnifiedReviewQueue, getUnifiedReviewStats, type ReviewModule } from '@/lib/api/moderation/reviewQueue';
import { getMyProfile, type MyProfile } from '@/lib/api/myProfile';
import { useItem } from '@/lib/loading/useItem';
import { useKeyed } from '@/lib/loading/useKeyed';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';

export type ReviewFilter = 'all' | ReviewModule;

const EMPTY_RELOAD_MS = 400;

/** What waits for the reader's vote in a city, and which item of it they look at. */
export function useReviewQueue(cityId: string | undefined, firstFilter: ReviewFilter) {
  const { user } = useAuth();
  const isFocused = useIsFocused();
  const [filter, setFilter] = useState(firstFilter);
  const [position, setPosition] = useState(0);
  const lastProfile = useRef<MyProfile | null>(null);
  // A load that began before a vote still has the item.
  const voted = useKeyed([user?.id], () => new Set<string>());

  async function read() {
    // Only the profile may fail, and then the last one read stands in; a failure of either other
    // call fails the whole load.
    const [queue, profile, stats] = await Promise.all([
      fetchUnifiedReviewQueue({ cityId }),
      getMyProfile().catch(() => lastProfile.current),
      getUnifiedReviewStats(),
    ]);
    lastProfile.current = profile;
    setPosition(0);
    return { ...queue, profile, stats };
  }
  const loaded = useItem([cityId, user?.id], cityId ? read : null);
  const { item: data, reload } = loaded;
  useReloadOnReturn(loaded);
  useRetryWhenOnline(() => data?.errors.length && reload());

  const all = data?.items.filter(({ key }) => !voted.has(key)) ?? [];
  const of = (shown: ReviewFilter) => all.filter(({ module }) => shown === 'all' || module === shown);
  const items = of(filter);
  // With 3 items left and a position of 3, this gives 2, the last one. With none left it gives -1,
  // and `items[-1]` is undefined.
  const place = Math.min(position, items.length - 1);

  // Each source gives only its first page, so more may wait behind the last item of a filter.
  const hasRunOut = isFocused && data !== null && items.length === 0;
  // The effect follows the flag and not the data, so a reload that again brings nothing does not
  // start another, as long as `reload` stays the same function.
  useEffect(() => {
    const timer = hasRunOut ? setTimeout(reload, EMPTY_RELOAD_MS) : undefined;
    return () => clearTimeout(timer);
  }, [hasRunOut, reload]);

  return {
    data,
    reload,
    filter,
    item: items[place],
    place,
    length: items.length,
    countOf: (shown: ReviewFilter) => of(shown).length,
    show(shown: ReviewFilter) {
      setFilter(shown);
      setPosition(0);
    },
    /** Returns whether there was another item. */
    skip() {
      const hasNext = place + 1 < items.length;
      if (hasNext) setPosition(place + 1);
      return hasNext;
    },
    countVote(key: string) {
      // Changing the set renders nothing by itself; the filter above sees the key on the next
      // render.
      voted.add(key);
      loaded.change((before) => ({ ...before, stats: { ...before.stats, monthTotal: before.stats.monthTotal + 1 } }));
    },
  };
}
