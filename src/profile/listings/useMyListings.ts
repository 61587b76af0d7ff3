/*
 * Gathers the signed-in user's posts for four modules and decides which module and tab is on show.
 * Counts come first: they pick the opening module and, within it, the opening tab, unless the
 * route or the user has already chosen. That choice becomes a place string, which joins the opened
 * places, and a tab's list counts as opened by having its place there. Reloading goes through one
 * function, which renews the lists of a module together with the counts, so the tab figures follow
 * the rows.
 */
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
import { useOpenedTabs, useTabList } from '@/shared/deals/useTabLists';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import { useAuth } from '@/state/AuthProvider';
import { MODULE_IDS, MODULE_VIEWS, type ModuleId, moduleNamed, type Tab } from './modules';

/**
 * Names one tab of one module, such as `RENTALS:` followed by the tab's id. Ids are only compared
 * within this pair, so two modules may use the same tab id.
 */
const placeOf = (module: ModuleId, tab?: Tab) => `${module}:${tab?.id}`;

type Read<Row> = (page: PostPage) => Promise<Row[]>;

/** The shown tab of a module. Each is read once it is opened, and kept while another is looked at. */
function useTabs<Row extends { id: string }>(module: ModuleId, shown: Tab, opened: string[], read: Read<Row>) {
  const userId = useAuth().user?.id;
  const [first, second, third] = MODULE_VIEWS[module].tabs;
  // A module with fewer than three tabs passes undefined here, whose place is never among the
  // opened ones.
  const isOpened = (tab?: Tab) => opened.includes(placeOf(module, tab));
  // Builds the arguments for one `useTabList` call: what the list depends on, whether it is
  // opened, and how to read a page. Without a user or a tab the read gives an empty list. `as
  // const` keeps it a tuple, so that it can be spread.
  const at = (tab?: Tab) =>
    [
      [userId, tab?.id],
      isOpened(tab),
      async (page: Omit<PostPage, 'tab'>) => (userId && tab ? read({ ...page, tab: tab.id }) : []),
    ] as const;
  // Written out as three calls because hooks must run in the same number and order on every
  // render. A fourth tab in a module would need its own entry here.
  const lists = [
    { tab: first, ...useTabList(...at(first)) },
    { tab: second, ...useTabList(...at(second)) },
    { tab: third, ...useTabList(...at(third)) },
  ] as const;
  // Compared by identity, which works because `tabOf` hands over the very objects held in
  // `MODULE_VIEWS`.
  const list = lists.find(({ tab }) => tab === shown) ?? lists[0];
  // What is done to a post can move it to another tab.
  return { ...list, reload: () => Promise.all(lists.map(({ tab, reload }) => isOpened(tab) && reload())) };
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
  // New params move the screen to their module; params without a known one leave the current
  // choice alone.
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
  // Runs during render until the module has a tab of its own, then stops, since `setTab` fills the
  // entry. With counts 0, 3 and 5 the second tab is taken; with nothing anywhere, the first.
  if (chosen && !tabs[module] && counts.item)
    setTab((view.tabs.find(({ id }) => countOf(module, id)) ?? view.tabs[0]).id);
  const tabOf = (id: ModuleId) => MODULE_VIEWS[id].tabs.find((tab) => tab.id === tabs[id]) ?? MODULE_VIEWS[id].tabs[0];

  const opened = useOpenedTabs(placeOf(module, tabOf(module)));
  const lists = {
    RENTALS: useTabs('RENTALS', tabOf('RENTALS'), opened, listMyRentals),
    MARKETPLACE: useTabs('MARKETPLACE', tabOf('MARKETPLACE'), opened, listMyGoods),
    EVENTS: useTabs('EVENTS', tabOf('EVENTS'), opened, listMyEventPosts),
    NEWS: useTabs('NEWS', tabOf('NEWS'), opened, listMyNewsPosts),
  };

  // `reload` covers each opened tab of the module, while `refresh` is that of the shown list
  // alone. Seller figures are renewed only with the marketplace.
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
    // Choosing the module already shown reads nothing. For another one, its tabs opened earlier
    // are read again; a tab not yet opened is skipped here and left to `useTabList`.
    choose(id: ModuleId) {
      setChosen(id);
      if (id !== module) load(id);
    },
    load: () => load(module),
    refresh: () => load(module, 'refresh'),
  };
}
