import { useMemo, useState } from 'react';
import { FeedShelf } from '@/design/browse/FeedShelf';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/home';
import { getFeedEventsByPreferences } from '@/lib/api/events/eventFeeds';
import { fetchNewsPosts } from '@/lib/api/home/feedNews';
import { PAGE_SIZE } from '@/lib/feed/feedConstants';
import { useAction } from '@/lib/loading/useAction';
import { useAreaName } from '@/shared/city/useAreaName';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { getModuleShelfPage } from './feedSources';
import type { Shelf, ShelfItem } from './shelfPlacement';
import { shelfTile } from './shelfTiles';
import { useFeedCity } from './useFeedCity';
import type { FeedPrefs } from './useFeedPrefs';
import { useOpenFeedItem } from './useOpenFeedItem';

/** `full`: a shelf that is given this many items may have more. */
const SHELVES = {
  rentals: { route: 'Rentals', name: 'home_rentals', title: 'shelf_rentals_title', sub: 'shelf_sub_live', full: 12 },
  market: {
    route: 'Marketplace',
    name: 'home_marketplace',
    title: 'shelf_market_title',
    sub: 'shelf_sub_live',
    full: 12,
  },
  jobs: { route: 'Jobs', name: 'home_jobs', title: 'shelf_jobs_title', sub: 'shelf_sub_live', full: 12 },
  events: { route: 'Events', name: 'home_events', title: 'shelf_events_title', sub: 'shelf_sub_events', full: 10 },
  news: {
    route: 'CityNews',
    name: 'home_citynews',
    title: 'shelf_news_latest',
    sub: 'shelf_sub_news_latest',
    full: 10,
  },
} as const;
const MORE_ROWS = 12;

type Props = { shelf: Shelf; prefs: FeedPrefs };

/** One module's items side by side. More are loaded at the end. */
export function ModuleShelf({ shelf, prefs }: Props) {
  const { kind } = shelf;
  const { route, name, title, sub, full } = SHELVES[kind];
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const open = useOpenFeedItem();
  const { cityId, cityName } = useFeedCity();
  const areaName = useAreaName(cityId);
  const [paged, setPaged] = useState({ items: [] as ShelfItem[], offset: 0, hasMore: shelf.items.length >= full });

  const more = useAction(async () => {
    if (!cityId) return;
    const { offset } = paged;
    // The given items were picked from the first rows, so the first page starts over and reaches beyond those.
    const rows = offset === 0 ? 2 * shelf.items.length + MORE_ROWS : MORE_ROWS;
    const limit = kind === 'news' ? PAGE_SIZE : rows;
    const page = await readPage({ shelf, prefs }, { cityId, offset, limit }).catch(() => ({ items: [], raw: 0 }));
    setPaged({ items: [...paged.items, ...page.items], offset: offset + limit, hasMore: page.raw === limit });
  });

  const tiles = useMemo(
    () =>
      [...shelf.items, ...paged.items]
        .filter(({ id }, place, all) => all.findIndex((other) => other.id === id) === place)
        .map((item) => shelfTile(item, lang, areaName, (id) => open(kind, id))),
    [shelf.items, paged.items, lang, areaName, open, kind],
  );
  return (
    <FeedShelf
      moduleKey={kind}
      title={t(title, { city: cityName || t('your_city') })}
      subtitle={t(sub, { n: `${tiles.length}${paged.hasMore ? '+' : ''}` })}
      tiles={tiles}
      textLed={kind === 'jobs'}
      moduleName={t(name)}
      onSeeAll={() => navigate(route as 'Rentals')}
      hasMore={paged.hasMore}
      loadingMore={more.busy}
      onLoadMore={more.run}
    />
  );
}

async function readPage({ shelf: { kind }, prefs }: Props, rows: { cityId: string; offset: number; limit: number }) {
  const whole = (items: ShelfItem[]) => ({ items, raw: items.length });
  if (kind === 'events') return whole(await getFeedEventsByPreferences(rows));
  if (kind === 'news')
    return whole(await fetchNewsPosts({ cityId: rows.cityId, prefs: prefs.newsPrefs, page: rows.offset / PAGE_SIZE }));
  const module = kind === 'market' ? 'marketplace' : kind;
  return getModuleShelfPage(module, rows, prefs.shelfFilters[module]);
}
