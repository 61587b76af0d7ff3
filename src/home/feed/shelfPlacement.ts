import type { ItemModule } from '@/constants/modules';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { NewsPost } from '@/lib/api/home/feedNews';
import type { LearnedInterest } from '@/lib/api/profile';
import { rightDate } from '@/lib/clock';
import type { ModuleFeedItem } from '@/lib/feed/feedItems';
import { hoursSince } from './feedRanking';

export const SHELF_FIRST_AFTER = 3;
export const SHELF_EVERY = 5;
const DAY_MS = 86_400_000;

/** The names under which interests are learned for each shelf. Places have none. */
const SHELF_MODULE_ALIASES = {
  rentals: ['rentals'],
  market: ['marketplace', 'market'],
  jobs: ['jobs'],
  events: ['events'],
  news: ['news', 'city_news', 'citynews'],
} satisfies Record<ShelfKind, string[]>;
export type ShelfKind = Exclude<ItemModule, 'discover'>;
export type ShelfItem = ModuleFeedItem | CityEvent | NewsPost;
export type Shelf = { kind: ShelfKind; items: ShelfItem[] };

const KINDS = Object.keys(SHELF_MODULE_ALIASES) as ShelfKind[];

const weightOf = (kind: ShelfKind, interests: LearnedInterest[]) =>
  interests
    .filter(({ module }) => SHELF_MODULE_ALIASES[kind].includes(module.toLowerCase()))
    .reduce((sum, { weight }) => sum + Math.max(0, Number(weight) || 1), 0);

function freshness(items: ShelfItem[], now: Date): number {
  const ages = items.map((item) => hoursSince('createdAt' in item ? item.createdAt : item.created_at, now.getTime()));
  const newest = Math.min(...ages);
  if (newest <= 24) return 1;
  return newest <= 72 ? 0.5 : 0;
}

/** A shelf for every source with items, the best first: by the reader's interest, freshness and fill. */
export function rankShelves(
  sources: Record<ShelfKind, ShelfItem[]>,
  interests: LearnedInterest[],
  now = rightDate(),
): Shelf[] {
  const total = KINDS.reduce((sum, kind) => sum + weightOf(kind, interests), 0);
  const year = now.getFullYear();
  const dayOfYear = (Date.UTC(year, now.getMonth(), now.getDate()) - Date.UTC(year, 0, 0)) / DAY_MS;
  return KINDS.map((kind, place) => {
    const items = sources[kind];
    const interest = total && (3 * weightOf(kind, interests)) / total;
    // Equal shelves take turns from day to day.
    const rotation = ((place + dayOfYear) % KINDS.length) / 200;
    return { kind, items, score: interest + freshness(items, now) + Math.min(items.length, 10) / 20 + rotation };
  })
    .filter(({ items }) => items.length > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ kind, items }) => ({ kind, items }));
}
