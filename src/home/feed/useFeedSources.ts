import { useMemo, useState } from 'react';
import type { ItemModule } from '@/constants/modules';
import { getCityEarningPromo, isWorthShowing } from '@/lib/api/home/cityRewards';
import { fetchNewsPosts, type NewsPost } from '@/lib/api/home/feedNews';
import { isModuleHidden } from '@/lib/api/home/homePrefsService';
import type { LearnedInterest } from '@/lib/api/profile';
import { type FilterKey, MAX_PAGES, PAGE_SIZE } from '@/lib/feed/feedConstants';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useMyProfile } from '@/state/useMyProfile';
import type { RestOfHome } from '../restOfHome';
import { type FeedBlock, feedBlocks, loneRow } from './feedBlocks';
import { buildInterestBoostMap, sortFeed } from './feedRanking';
import type { FeedPrefs } from './useFeedPrefs';
import { useRestOfHome } from './useRestOfHome';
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
  const code = useRestOfHome(firstLoadDone);
  const rest = code.item;
  const later = <Item>(read: (rest: RestOfHome, cityId: string) => Promise<Item>) =>
    cityId && rest ? () => read(rest, cityId) : null;

  const promo = useItem(cityId, cityId ? () => getCityEarningPromo(cityId) : null);
  const eventFeed = useItem(
    [cityId, prefs.eventCategoryIds],
    later((rest, cityId) => rest.readEventFeed(cityId)),
  );
  const listings = useItem(
    [cityId, neighborhoodId, filters],
    later((rest, cityId) =>
      rest.getAllModuleFeedItems({ cityId, neighborhoodId, interests: interests ?? NONE, filters }),
    ),
  );
  const sources = [news, thoughts.list, eventFeed, listings];
  useReloadOnReturn(news, eventFeed, listings);

  const blocks = useMemo(() => {
    const shown = <Item>(module: ItemModule, items: Item[] = NONE) =>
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
    }).filter(({ id }) => id !== `thought_${thoughts.list.item?.[0]?.id}`); // it stands in `FeedTop`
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

  const error = [...sources, code].find((source) => source.error)?.error;
  function rowsToShow(): FeedBlock[] {
    // Without a network the thoughts fail at once, while the news are still tried again for many seconds.
    if (!firstLoadDone) return [loneRow(thoughts.list.status === 'failed' ? 'failed' : 'skeleton')];
    const hasRows = filter === 'discover' || (filter === 'all' && Boolean(thoughts.list.item?.length));
    if (!rest && !hasRows) return [loneRow(code.error ? 'failed' : 'skeleton')];
    const isMissingSome = [eventFeed, listings].some(({ status }) => status === 'failed');
    if (!blocks.some(({ type }) => type === 'empty' || type === 'prefs_cta'))
      return isMissingSome ? [...blocks, loneRow('failed')] : blocks;
    // "Nothing here" is said only when it is known to be true.
    if (sources.some(({ status }) => status === 'loading')) return [loneRow('skeleton')];
    return error ? [loneRow('failed')] : blocks;
  }

  const reload = () => Promise.all([code, ...sources].map((source) => source.reload()));
  /** Of what the rows show; the spinner waits for the news alone. */
  const refresh = () => Promise.all([news.refresh(), thoughts.renew(), eventFeed.reload(), listings.reload()]);
  const dropReviewCard = (id: string) =>
    eventFeed.change((feed) => ({ ...feed, reviewCards: feed.reviewCards.filter((card) => card.id !== id) }));
  return { rows: rowsToShow(), rest, news, error, reload, refresh, dropReviewCard };
}
