type Routes = ReactNavigation.RootParamList;
type Place = { [Screen in keyof Routes]: { name: Screen; params: Routes[Screen] } }[keyof Routes];
type Module = {
  /** The screen that lists what it has, open to guests. */
  screen: keyof Routes;
  /** Where a tile leads that stands for the whole module. */
  start: keyof Routes;
  /** The screen of one item. */
  item(id: string): Place;
  /** Where people find what they have posted. */
  mine: Place;
  /** What stands before an item's id in links and quoted messages. The first is the one that the app shares. */
  linkWords: [ItemModule, ...string[]];
  /** What chats call an item that was shared into them. */
  shareKind: string;
  /** Its name among the categories of notifications, and in the console's reports. */
  topic: string;
  /** What the console, which is in English only, calls it. */
  name: string;
  canSave: boolean;
};

export type ItemModule = 'discover' | 'market' | 'rentals' | 'jobs' | 'events' | 'news';

/**
 * Every module and the ways into it, in the console's order. What else differs by module is a `Record<ItemModule, …>` too,
 * with null for "not here": a new name above then fails to compile wherever the app must still say what it does with the
 * module.
 */
export const MODULES = {
  discover: {
    screen: 'Discover',
    start: 'Discover',
    item: (id) => ({ name: 'DiscoverDetail', params: { placeId: id } }),
    mine: { name: 'OwnerDashboard', params: undefined },
    linkWords: ['discover'],
    shareKind: 'discover_place',
    topic: 'discover',
    name: 'Discover',
    canSave: true,
  },
  market: {
    screen: 'Marketplace',
    start: 'Marketplace',
    item: (id) => ({ name: 'MarketplaceDetail', params: { id } }),
    mine: { name: 'Listings', params: { module: 'market' } },
    linkWords: ['market', 'marketplace'],
    shareKind: 'marketplace_listing',
    topic: 'marketplace',
    name: 'Marketplace',
    canSave: true,
  },
  rentals: {
    screen: 'Rentals',
    start: 'Rentals',
    item: (id) => ({ name: 'RentalDetail', params: { id } }),
    mine: { name: 'Listings', params: { module: 'rentals' } },
    linkWords: ['rentals', 'rental'],
    shareKind: 'rental_item',
    topic: 'rentals',
    name: 'Rentals',
    canSave: true,
  },
  jobs: {
    screen: 'Jobs',
    start: 'JobsIntent',
    item: (id) => ({ name: 'JobCardDetail', params: { cardId: id } }),
    mine: { name: 'MyApplications', params: { initialTab: 'posted' } },
    linkWords: ['jobs'],
    shareKind: 'job_card',
    topic: 'jobs',
    name: 'Jobs',
    canSave: true,
  },
  events: {
    screen: 'Events',
    start: 'Events',
    item: (id) => ({ name: 'EventDetail', params: { eventId: id } }),
    mine: { name: 'Listings', params: { module: 'events' } },
    linkWords: ['events', 'event'],
    shareKind: 'event',
    topic: 'events',
    name: 'Events',
    canSave: true,
  },
  news: {
    screen: 'CityNews',
    start: 'CityNews',
    item: (id) => ({ name: 'NewsDetail', params: { id, postId: id } }),
    mine: { name: 'Listings', params: { module: 'news' } },
    linkWords: ['news', 'city_news'],
    shareKind: 'city_news_post',
    topic: 'city_news',
    name: 'City News',
    canSave: false,
  },
} as const satisfies Record<ItemModule, Module>;

/** The modules' names among the categories of notifications. */
export type ModuleTopic = (typeof MODULES)[ItemModule]['topic'];
