/*
 * Describes the kinds of results that search can show, then derives a list and two lookup tables
 * from that one description. The order of `FOUND` carries over to `SEARCH_MODULES`, so moving a
 * row moves its tile. `satisfies` demands a row for each `ItemModule` and for the three kinds that
 * are not modules.
 */
import type { ModuleKey } from '@/design/theme/theme';
import { type ItemModule, MODULES } from '../modules';

/** What search finds, in the order of its tiles, and the screen that lists more of it. */
const FOUND = {
  rentals: { theme: 'rentals', label: 'home_rentals', route: MODULES.rentals.screen },
  market: { theme: 'market', label: 'srch_market', route: MODULES.market.screen },
  jobs: { theme: 'jobs', label: 'home_jobs', route: MODULES.jobs.screen },
  workers: { theme: 'jobs', label: 'srch_workers', route: MODULES.jobs.screen },
  events: { theme: 'events', label: 'home_events', route: MODULES.events.screen },
  discover: { theme: 'discover', label: 'srch_places', route: MODULES.discover.screen },
  news: { theme: 'news', label: 'home_citynews', route: MODULES.news.screen },
  people: { theme: 'feed', label: 'srch_people', route: 'FriendsList' },
  posts: { theme: 'feed', label: 'srch_posts', route: null },
} as const satisfies Record<
  ItemModule | 'workers' | 'people' | 'posts',
  { theme: ModuleKey; label: string; route: string | null }
>;
type Found = keyof typeof FOUND;

/**
 * Object.entries types its keys as plain strings, so the cast restores the exact names.
 */
export const SEARCH_MODULES = Object.entries(FOUND).map(([key, row]) => ({ key: key as Found, ...row }));
export type SearchModule = (typeof SEARCH_MODULES)[number];

export const SEARCH_MODULE_BY_KEY: Record<string, SearchModule | undefined> = Object.fromEntries(
  SEARCH_MODULES.map((module) => [module.key, module]),
);
/**
 * Null means a known kind with no screen for more, as with 'posts'; undefined means an unknown
 * key. 'jobs' and 'workers' lead to the same screen.
 */
export const SEARCH_MODULE_ROUTE: Record<string, SearchModule['route'] | undefined> = Object.fromEntries(
  SEARCH_MODULES.map(({ key, route }) => [key, route]),
);
