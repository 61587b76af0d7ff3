import { useEffect, useState } from 'react';
import { listMyEvents } from '@/lib/api/events/eventLists';
import { listMyListings } from '@/lib/api/market/listings';
import { getSellerStats } from '@/lib/api/market/selling';
import { listMyCityNews } from '@/lib/api/news/newsReading';
import { countMyOtherPosts, getMyRentalsWithStock } from '@/lib/api/profile/myPosts';
import { rightDate } from '@/lib/clock';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { eventBucket, marketBucket, newsBucket, rentalBucket } from './buckets';
import { MODULE_IDS, MODULE_VIEWS, type ModuleId, moduleNamed } from './modules';

const NEWEST = { limit: 100 };

export type MyListings = ReturnType<typeof useMyListings>;

/** One's own posts in four modules, and which module and tab of them is shown. */
export function useMyListings(params: { module?: string } | undefined) {
  const userId = useAuth().user?.id;
  const lists = {
    RENTALS: useItem(userId, getMyRentalsWithStock),
    MARKETPLACE: useItem(userId, () => listMyListings(NEWEST)),
    EVENTS: useItem(userId, () => listMyEvents(NEWEST)),
    NEWS: useItem(userId, () => listMyCityNews(NEWEST)),
  };
  const sales = useItem(userId, getSellerStats);
  const otherPosts = useItem(userId, userId ? () => countMyOtherPosts(userId) : null).item;
  const [chosen, setChosen] = useState(moduleNamed(params?.module));
  const [tabs, setTabs] = useState<Partial<Record<ModuleId, string>>>({});
  useEffect(() => setChosen((held) => moduleNamed(params?.module) ?? held), [params]);

  const now = rightDate();
  const buckets: Record<ModuleId, (string | null)[] | undefined> = {
    RENTALS: lists.RENTALS.item?.map((row) => rentalBucket(row, now)),
    MARKETPLACE: lists.MARKETPLACE.item?.map(marketBucket),
    EVENTS: lists.EVENTS.item?.map((row) => eventBucket(row, now)),
    NEWS: lists.NEWS.item?.map(newsBucket),
  };

  // Once a visit, the screen goes to where there is something to see.
  if (!chosen && MODULE_IDS.every((id) => lists[id].status !== 'loading'))
    setChosen(MODULE_IDS.find((id) => buckets[id]?.length) ?? 'RENTALS');
  const module = chosen ?? 'RENTALS';
  const view = MODULE_VIEWS[module];
  /** Undefined until it is known. */
  const countOf = (tab: string) => buckets[module]?.filter((bucket) => bucket === tab).length;
  const setTab = (tab: string, of = module) => setTabs((held) => ({ ...held, [of]: tab }));
  if (!tabs[module] && buckets[module]) setTab((view.tabs.find(({ id }) => countOf(id)) ?? view.tabs[0]).id);
  const tab = view.tabs.find(({ id }) => id === tabs[module]) ?? view.tabs[0];

  const load = (id: ModuleId, how: 'reload' | 'refresh' = 'reload') =>
    Promise.all([lists[id][how](), id === 'MARKETPLACE' && sales.reload()]);
  useReloadOnReturn({ reload: () => load(module) });

  return {
    lists,
    sales: sales.item,
    otherPosts,
    now,
    module,
    view,
    tab,
    countOf,
    setTab,
    /** Those of a module's rows that belong to the tab. */
    inTab: <Row>(rows: Row[] | null) => (rows ?? []).filter((_, place) => buckets[module]?.[place] === tab.id),
    choose(id: ModuleId) {
      setChosen(id);
      if (id !== module) load(id);
    },
    load: () => load(module),
    refresh: () => load(module, 'refresh'),
  };
}
