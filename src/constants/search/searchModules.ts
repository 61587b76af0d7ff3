export const SEARCH_MODULES = [
  { key: 'rentals', theme: 'rentals', label: 'home_rentals' },
  { key: 'market', theme: 'market', label: 'home_marketplace' },
  { key: 'jobs', theme: 'jobs', label: 'home_jobs' },
  { key: 'workers', theme: 'jobs', label: 'srch_workers' },
  { key: 'events', theme: 'events', label: 'home_events' },
  { key: 'discover', theme: 'discover', label: 'home_discover' },
  { key: 'news', theme: 'news', label: 'home_citynews' },
  { key: 'people', theme: 'feed', label: 'srch_people' },
  { key: 'posts', theme: 'feed', label: 'srch_posts' },
] as const;

export const SEARCH_MODULE_BY_KEY: Record<string, (typeof SEARCH_MODULES)[number] | undefined> = Object.fromEntries(
  SEARCH_MODULES.map((module) => [module.key, module]),
);

type BrowseRoute = 'Rentals' | 'Marketplace' | 'Jobs' | 'Events' | 'Discover' | 'CityNews' | 'FriendsList';

export const SEARCH_MODULE_ROUTE: Record<string, BrowseRoute | null | undefined> = {
  rentals: 'Rentals',
  market: 'Marketplace',
  jobs: 'Jobs',
  workers: 'Jobs',
  events: 'Events',
  discover: 'Discover',
  news: 'CityNews',
  people: 'FriendsList',
  posts: null,
};
