import { SHARE_BASE_URL } from '../settings';

export const SAVE_MODULES = ['rentals', 'market', 'events', 'discover', 'jobs'] as const;
export const SHARE_MODULES = [...SAVE_MODULES, 'news'] as const;
export type SaveModule = (typeof SAVE_MODULES)[number];
export type ItemModule = (typeof SHARE_MODULES)[number];
export type ItemLink = { module: ItemModule; id: string };

const WORDS: Record<string, ItemModule> = {
  rentals: 'rentals',
  rental: 'rentals',
  marketplace: 'market',
  market: 'market',
  events: 'events',
  event: 'events',
  discover: 'discover',
  city_news: 'news',
  news: 'news',
  jobs: 'jobs',
};
// What follows `/chat/rental/` is the id of a request, not of a listing.
const LINK = new RegExp(`(?<!/chat/)\\b(${Object.keys(WORDS).join('|')})[:/]+([0-9a-fA-F-]{36})`);

/** The first item that any text names: a share link, one of the app's own links, or an id quoted in a message. */
export function parseItemLink(text: string | null | undefined): ItemLink | null {
  const [, word, id] = LINK.exec(text ?? '') ?? [];
  const module = word && WORDS[word];
  return module && id ? { module, id } : null;
}

export const itemShareUrl = (module: string, id: string): string | null =>
  (SHARE_MODULES as readonly string[]).includes(module) && id ? `${SHARE_BASE_URL}/${module}/${id}` : null;

const ROUTES = {
  rentals: (id: string) => ({ name: 'RentalDetail', params: { id } }),
  market: (id: string) => ({ name: 'MarketplaceDetail', params: { id } }),
  events: (id: string) => ({ name: 'EventDetail', params: { eventId: id } }),
  discover: (id: string) => ({ name: 'DiscoverDetail', params: { placeId: id } }),
  news: (id: string) => ({ name: 'NewsDetail', params: { id, postId: id } }),
  jobs: (id: string) => ({ name: 'JobCardDetail', params: { cardId: id } }),
} satisfies Record<ItemModule, (id: string) => { name: keyof ReactNavigation.RootParamList; params: object }>;

/** The screen that shows an item, for a module key from anywhere. */
export function itemRoute(module: string, id: string | null | undefined) {
  return id && Object.hasOwn(ROUTES, module) ? ROUTES[module as ItemModule](id) : null;
}

const SHARE_KINDS: Record<ItemModule, string> = {
  rentals: 'rental_item',
  market: 'marketplace_listing',
  events: 'event',
  discover: 'discover_place',
  news: 'city_news_post',
  jobs: 'job_card',
};
export const shareKindOf = (module: ItemModule) => SHARE_KINDS[module];
/** The module of an item that was shared into a chat. */
export const moduleForShareKind = (kind: string): ItemModule | null =>
  SHARE_MODULES.find((module) => SHARE_KINDS[module] === kind) ?? null;

export function itemShareText(title: unknown, lines: unknown = [], link?: string): string {
  const text = (line: unknown) => String(line ?? '').trim();
  const shown = (Array.isArray(lines) ? lines : [lines]).map(text).filter(Boolean);
  return [text(title) || 'On Nuvato', ...shown, ...(link ? ['', link] : [])].join('\n');
}
