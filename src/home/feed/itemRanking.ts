import type { FeedFilter } from '@/lib/api/home/homePrefsService';
import type { LearnedInterest } from '@/lib/api/profile';
import type { ModuleFeedItem } from '@/lib/feed/feedItems';

type Name = string | null | undefined;
type Liked = { cats: Set<string>; subs: Set<string> };

const plain = (name: Name) => (name ?? '').trim().toLowerCase();
const setOf = (names: Name[] = []) => new Set(names.map(plain).filter(Boolean));

/** An item must be of a chosen category and lie in a chosen neighbourhood, as far as any are chosen. */
export function applyUserFilter(items: ModuleFeedItem[], filter?: FeedFilter) {
  const allows = (chosen: Set<string>, ...names: Name[]) =>
    chosen.size === 0 || names.some((name) => chosen.has(plain(name)));
  const [categories, hoods] = [setOf(filter?.categories), setOf(filter?.neighborhoods)];
  return items.filter(
    (item) => allows(categories, item.category, item.subcategory) && allows(hoods, item.neighborhoodId),
  );
}

/** An interest without a city counts in every city. */
export function interestCategoriesForModule(interests: LearnedInterest[], module: string, cityId: string): Liked {
  const own = interests.filter((one) => plain(one.module) === module && (!one.city_id || one.city_id === cityId));
  return { cats: setOf(own.map((one) => one.category)), subs: setOf(own.map((one) => one.subcategory)) };
}

/** What the reader cares about comes first, then what lies near their home. Equals keep their order. */
export function rankByInterest(items: ModuleFeedItem[], { cats, subs }: Liked, homeNeighborhoodId: Name) {
  const score = ({ category, subcategory, neighborhoodId }: ModuleFeedItem) =>
    (cats.has(plain(category)) ? 3 : 0) +
    (subs.has(plain(subcategory)) ? 2 : 0) +
    (homeNeighborhoodId && plain(neighborhoodId) === plain(homeNeighborhoodId) ? 1 : 0);
  return [...items].sort((a, b) => score(b) - score(a));
}
