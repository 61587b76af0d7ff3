import type { ItemModule } from '@/constants/modules';
import type { Glyph } from '@/design/theme/icons';

/** News posts in a page. A full page means that more may follow. */
export const PAGE_SIZE = 15;
/** The last page that scrolling reads; pages count from 0. */
export const MAX_PAGES = 10;
/** A count of this many stands for "or more". */
export const MODULE_COUNT_CAP = 50;
/** What a news post's score loses with every hour. */
export const SCORE_DECAY = 0.08;

const TABS = {
  all: { label: 'feed_only_all', icon: 'grid-outline' },
  news: { label: 'feed_only_news', icon: 'newspaper-outline' },
  events: { label: 'feed_only_events', icon: 'calendar-outline' },
  market: { label: 'feed_only_market', icon: 'cart-outline' },
  jobs: { label: 'feed_only_jobs', icon: 'briefcase-outline' },
  discover: { label: 'feed_only_discover', icon: 'compass-outline' },
  rentals: { label: 'feed_only_rentals', icon: 'home-outline' },
} as const satisfies Record<'all' | ItemModule, { label: string; icon: Glyph }>;
export type FilterKey = keyof typeof TABS;
export const FILTER_TABS = Object.entries(TABS).map(([key, tab]) => ({ key: key as FilterKey, ...tab }));
export type FilterTab = (typeof FILTER_TABS)[number];
