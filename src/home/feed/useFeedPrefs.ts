import { useMemo } from 'react';
import type { ItemModule } from '@/constants/modules';
import { getEventPreferences, saveEventCategories } from '@/lib/api/events/eventPreferences';
import type { NewsPrefs } from '@/lib/api/home/feedNews';
import {
  EMPTY_HOME_PREFS,
  type FeedFilter,
  feedFiltersFor,
  filterForModule,
  getHomePrefs,
  saveModuleFilter,
  setModuleHidden,
  withHidden,
} from '@/lib/api/home/homePrefsService';
import { getMyNewsInterests, saveMyNewsInterests } from '@/lib/api/news/newsInterests';
import { orThrow } from '@/lib/api/result';
import { useItem } from '@/lib/loading/useItem';
import { useAuth } from '@/state/AuthProvider';

export type FeedPrefs = ReturnType<typeof useFeedPrefs>;

const NO_NEWS_PREFS: NewsPrefs = { categoryKeys: [], tags: [] };

/** What the reader has chosen for their feed. It is kept in three places; here it reads as one. */
export function useFeedPrefs(cityId: string | undefined) {
  const userId = useAuth().user?.id;
  const home = useItem(userId, async () => (userId ? getHomePrefs() : EMPTY_HOME_PREFS));
  const news = useItem(userId, async () => (userId ? getMyNewsInterests() : NO_NEWS_PREFS));
  const events = useItem(userId, async () => (userId ? (await getEventPreferences()).category_ids : []));
  const homePrefs = home.item ?? EMPTY_HOME_PREFS;
  const newsPrefs = news.item ?? NO_NEWS_PREFS;
  const eventCategoryIds = events.item ?? [];

  function filterOf(module: ItemModule): FeedFilter {
    if (module === 'news') return { categories: newsPrefs.categoryKeys, neighborhoods: [] };
    if (module === 'events') return { categories: eventCategoryIds, neighborhoods: [] };
    return filterForModule(homePrefs, module, cityId);
  }

  async function saveFilter(module: ItemModule, filter: FeedFilter) {
    const { categories } = filter;
    if (module === 'news') {
      orThrow(await saveMyNewsInterests({ categoryKeys: categories }));
      news.change((chosen) => ({ ...chosen, categoryKeys: categories }));
    } else if (module === 'events') {
      await saveEventCategories(categories);
      events.change(() => categories);
    } else {
      const saved = await saveModuleFilter(module, cityId, filter);
      home.change(() => saved);
    }
  }

  /** Shows at once, and is put back when it throws. */
  async function setHidden(module: ItemModule, isHidden: boolean) {
    home.change((prefs) => withHidden(prefs, module, isHidden));
    try {
      const saved = await setModuleHidden(module, isHidden);
      home.change(() => saved);
    } catch (error) {
      home.change(() => homePrefs);
      throw error;
    }
  }

  return {
    isKnown: [home, news, events].every(({ status }) => status !== 'loading'),
    homePrefs,
    newsPrefs,
    eventCategoryIds,
    shelfFilters: useMemo(() => feedFiltersFor(homePrefs, cityId), [homePrefs, cityId]),
    filterOf,
    saveFilter,
    setHidden,
  };
}
