import type { TextKey } from '@/design/texts/profile';

export type Tab = { id: string; label: TextKey; empty: TextKey };
type View = { key: 'rentals' | 'market' | 'events' | 'news'; label: TextKey; cta: TextKey; tabs: [Tab, ...Tab[]] };

export const MODULE_IDS = ['RENTALS', 'MARKETPLACE', 'EVENTS', 'NEWS'] as const;
export type ModuleId = (typeof MODULE_IDS)[number];

export const MODULE_VIEWS: Record<ModuleId, View> = {
  RENTALS: {
    key: 'rentals',
    label: 'mlist_rentals',
    cta: 'mlist_cta_rentals',
    tabs: [
      { id: 'ACTIVE', label: 'active', empty: 'ls_empty_active_rent' },
      { id: 'EXPIRED', label: 'ls_expired', empty: 'ls_empty_expired_rent' },
      { id: 'INACTIVE', label: 'ls_paused', empty: 'ls_empty_paused_rent' },
    ],
  },
  MARKETPLACE: {
    key: 'market',
    label: 'mlist_marketplace',
    cta: 'mlist_cta_market',
    tabs: [
      { id: 'active', label: 'active', empty: 'ls_empty_active_mkt' },
      { id: 'unlisted', label: 'ls_unlisted', empty: 'ls_empty_unlisted_mkt' },
      { id: 'sold_out', label: 'ls_sold_out', empty: 'ls_empty_soldout_mkt' },
    ],
  },
  EVENTS: {
    key: 'events',
    label: 'mlist_events',
    cta: 'mlist_cta_events',
    tabs: [
      { id: 'LIVE', label: 'mlist_ev_live', empty: 'mlist_ev_none_live' },
      { id: 'REVIEW', label: 'mlist_ev_review', empty: 'mlist_ev_none_review' },
      { id: 'CLOSED', label: 'mlist_ev_closed', empty: 'mlist_ev_none_closed' },
    ],
  },
  NEWS: {
    key: 'news',
    label: 'mlist_news',
    cta: 'mlist_cta_news',
    tabs: [
      { id: 'LIVE', label: 'mlist_news_live', empty: 'mlist_news_none_live' },
      { id: 'GONE', label: 'mlist_news_gone', empty: 'mlist_news_none_gone' },
    ],
  },
};

/** The module that a route's parameter names, if any. */
export const moduleNamed = (name: string | undefined) =>
  MODULE_IDS.find((id) => [id, id.toLowerCase(), MODULE_VIEWS[id].key].includes(name ?? ''));
