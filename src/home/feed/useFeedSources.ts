import { useMemo, useState } from 'react';
import { useRetryWhenOnline } from '@/design/basics/useRetryWhenOnline';
import { getFeedEventsByPreferences } from '@/lib/api/events/eventFeeds';
import { listEventCategories } from '@/lib/api/events/eventLists';
import { getFeedReviewCards } from '@/lib/api/events/eventReviews';
import { getCityEarningPromo, isWorthShowing } from '@/lib/api/home/cityRewards';
import { type HomeModule, isModuleHidden } from '@/lib/api/home/homePrefsService';
import { fetchNewsPosts, type NewsPost } from '@/lib/api/home/newsPages';
import type { LearnedInterest } from '@/lib/api/profile';
import { type FilterKey, MAX_PAGES, PAGE_SIZE } from '@/lib/feed/feedConstants';
import { buildInterestBoostMap, sortFeed } from '@/lib/feed/feedRanking';
import { getAllModuleFeedItems } from '@/lib/feed/feedSources';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useMyProfile } from '@/state/useMyProfile';
import { type FeedBlock, feedBlocks, loneRow } from './feedBlocks';
import type { FeedPrefs } from './useFeedPrefs';
import type { Thoughts } from './useThoughts';

export type FeedSources = ReturnType<typeof useFeedSources>;

type Inputs = {
  cityId: string | undefined;
  filter: FilterKey;
  prefs: FeedPrefs;
  /** Null until they are known. */
  interests: LearnedInterest[] | null;
  thoughts: Thoughts;
};

const NONE: never[] = [];

/**
 * Reads everything that the feed shows and makes rows of it. Each source fails by itself. The news come first, as soon as
 * the reader's choices are known; the larger lists wait for them, to leave a weak network to what is drawn first.
 */
export function useFeedSources({ cityId, filter, prefs, interests, thoughts }: Inputs) {
  const { homePrefs, newsPrefs, shelfFilters: filters } = prefs;
  const neighborhoodId = useMyProfile()?.home_neighborhood_id;
  const newsHidden = isModuleHidden(homePrefs, 'news');

  const news = usePagedList<NewsPost>(
    [cityId, newsPrefs.categoryKeys, newsHidden],
    cityId && prefs.isKnown && interests
      ? {
          pageSize: PAGE_SIZE,
          async load(number) {
            const page = number - 1;
            if (newsHidden || page > MAX_PAGES) return [];
            return sortFeed(await fetchNewsPosts({ cityId, prefs: newsPrefs, page }), buildInterestBoostMap(interests));
          },
        }
      : null,
  );
  const [firstLoadDone, setFirstLoadDone] = useState(false);
  if (!firstLoadDone && news.status !== 'loading') setFirstLoadDone(true);
  const later = <Item>(read: (cityId: string) => Promise<Item>) =>
    cityId && firstLoadDone ? () => read(cityId) : null;

  const promo = useItem(cityId, cityId ? () => getCityEarningPromo(cityId) : null);
  const eventFeed = useItem([cityId, prefs.eventCategoryIds], later(readEventFeed));
  const listings = useItem(
    [cityId, neighborhoodId, filters],
    later((cityId) => getAllModuleFeedItems({ cityId, neighborhoodId, interests: interests ?? NONE, filters })),
  );
  const sources = [news, thoughts.list, eventFeed, listings];
  useReloadOnReturn(news, eventFeed, listings);
  // These two answer a lost network with empty lists, so they wouldn't ask again by themselves.
  useRetryWhenOnline(() => Promise.all([eventFeed.reload(), listings.reload()]));

  const blocks = useMemo(() => {
    const shown = <Item>(module: HomeModule, items: Item[] = NONE) =>
      isModuleHidden(homePrefs, module) ? NONE : items;
    return feedBlocks(filter, {
      newsPosts: news.items,
      newsPrefs,
      events: shown('events', eventFeed.item?.events),
      reviewCards: eventFeed.item?.reviewCards ?? NONE,
      thoughts: thoughts.list.item ?? NONE,
      moduleItems: {
        rentals: shown('rentals', listings.item?.rentals),
        marketplace: shown('market', listings.item?.marketplace),
        jobs: shown('jobs', listings.item?.jobs),
      },
      earningPromo: promo.item && isWorthShowing(promo.item) ? promo.item : null,
      interests: interests ?? NONE,
    });
  }, [
    filter,
    homePrefs,
    newsPrefs,
    news.items,
    eventFeed.item,
    thoughts.list.item,
    listings.item,
    promo.item,
    interests,
  ]);

  const error = news.error ?? thoughts.list.error;
  function rowsToShow(): FeedBlock[] {
    if (!firstLoadDone) return [loneRow('skeleton')];
    if (!blocks.some(({ type }) => type === 'empty' || type === 'prefs_cta')) return blocks;
    // "Nothing here" is said only when it is known to be true.
    if (sources.some(({ status }) => status === 'loading')) return [loneRow('skeleton')];
    return error ? [loneRow('failed')] : blocks;
  }

  const reload = () => Promise.all(sources.map((source) => source.reload()));
  const dropReviewCard = (id: string) =>
    eventFeed.change((feed) => ({ ...feed, reviewCards: feed.reviewCards.filter((card) => card.id !== id) }));
  return { rows: rowsToShow(), firstLoadDone, news, error, reload, dropReviewCard };
}

async function readEventFeed(cityId: string) {
  const [reviewCards, events] = await Promise.all([
    getFeedReviewCards({ cityId, limit: 3 }),
    getFeedEventsByPreferences({ cityId, limit: 10 }),
    // It registers the names of the categories that the cards show.
    listEventCategories().catch(() => []),
  ]);
  return { reviewCards, events };
}
