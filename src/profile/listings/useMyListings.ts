import { useEffect, useState } from 'react';
import { getSellerStats } from '@/lib/api/market/selling';
import {
  countMyOtherPosts,
  countMyPosts,
  listMyEventPosts,
  listMyGoods,
  listMyNewsPosts,
  listMyRentals,
  type PostPage,
} from '@/lib/api/profile/myPosts';
import { rightDate } from '@/lib/clock';
import { useItem } from '@/lib/loading/useItem';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { MODULE_IDS, MODULE_VIEWS, type ModuleId, moduleNamed } from './modules';

const PAGE_SIZE = 30;

type Shown = { userId?: string; tab: string | null };

function useTab<Row extends { id: string }>({ userId, tab }: Shown, read: (page: PostPage) => Promise<Row[]>) {
  const loadRows = async (from: number, count: number) => (userId && tab ? read({ tab, from, count }) : []);
  return usePagedList([userId, tab], tab ? { loadRows, pageSize: PAGE_SIZE } : null);
}

export type MyListings = ReturnType<typeof useMyListings>;

/** One's own posts in four modules, and which module and tab of them is shown. */
export function useMyListings(params: { module?: string } | undefined) {
  const userId = useAuth().user?.id;
  const counts = useItem(userId, userId ? countMyPosts : async () => []);
  const sales = useItem(userId, getSellerStats);
  const otherPosts = useItem(userId, userId ? () => countMyOtherPosts(userId) : null).item;
  const [chosen, setChosen] = useState(moduleNamed(params?.module));
  const [tabs, setTabs] = useState<Partial<Record<ModuleId, string>>>({});
  useEffect(() => setChosen((held) => moduleNamed(params?.module) ?? held), [params]);

  /** Of a module's tab, or of all that it has. Undefined until it is known. */
  const countOf = (of: ModuleId, tab?: string) =>
    counts.item
      ?.filter((row) => row.module === MODULE_VIEWS[of].key && (!tab || row.tab === tab))
      .reduce((sum, { posts }) => sum + posts, 0);

  // Once a visit, the screen goes to where there is something to see.
  if (!chosen && counts.status !== 'loading') setChosen(MODULE_IDS.find((id) => countOf(id)) ?? 'RENTALS');
  const module = chosen ?? 'RENTALS';
  const view = MODULE_VIEWS[module];
  const setTab = (tab: string, of = module) => setTabs((held) => ({ ...held, [of]: tab }));
  if (chosen && !tabs[module] && counts.item)
    setTab((view.tabs.find(({ id }) => countOf(module, id)) ?? view.tabs[0]).id);
  const tabOf = (id: ModuleId) => MODULE_VIEWS[id].tabs.find((tab) => tab.id === tabs[id]) ?? MODULE_VIEWS[id].tabs[0];

  // A module is read once it is shown.
  const shown = (id: ModuleId) => ({ userId, tab: id === module || tabs[id] ? tabOf(id).id : null });
  const lists = {
    RENTALS: useTab(shown('RENTALS'), listMyRentals),
    MARKETPLACE: useTab(shown('MARKETPLACE'), listMyGoods),
    EVENTS: useTab(shown('EVENTS'), listMyEventPosts),
    NEWS: useTab(shown('NEWS'), listMyNewsPosts),
  };

  const load = (id: ModuleId, how: 'reload' | 'refresh' = 'reload') =>
    Promise.all([lists[id][how](), counts.reload(), id === 'MARKETPLACE' && sales.reload()]);
  useReloadOnReturn({ reload: () => load(module) });

  return {
    lists,
    sales: sales.item,
    otherPosts,
    now: rightDate(),
    module,
    view,
    tab: tabOf(module),
    countOf,
    setTab,
    choose(id: ModuleId) {
      setChosen(id);
      if (id !== module) load(id);
    },
    load: () => load(module),
    refresh: () => load(module, 'refresh'),
  };
}
