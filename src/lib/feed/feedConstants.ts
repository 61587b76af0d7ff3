/** News posts in a page. A full page means that more may follow. */
export const PAGE_SIZE = 15;
/** The last page that scrolling reads; pages count from 0. */
export const MAX_PAGES = 10;
/** A count of this many stands for "or more". */
export const MODULE_COUNT_CAP = 50;
/** What a news post's score loses with every hour. */
export const SCORE_DECAY = 0.08;

export const FILTER_TABS = [
  { key: 'all', label: 'feed_only_all', icon: 'grid-outline' },
  { key: 'news', label: 'feed_only_news', icon: 'newspaper-outline' },
  { key: 'events', label: 'feed_only_events', icon: 'calendar-outline' },
  { key: 'market', label: 'feed_only_market', icon: 'cart-outline' },
  { key: 'jobs', label: 'feed_only_jobs', icon: 'briefcase-outline' },
  { key: 'discover', label: 'feed_only_discover', icon: 'compass-outline' },
  { key: 'rentals', label: 'feed_only_rentals', icon: 'home-outline' },
] as const;
export type FilterTab = (typeof FILTER_TABS)[number];
export type FilterKey = FilterTab['key'];
