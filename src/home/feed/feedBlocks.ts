import type { CityEvent } from '@/lib/api/events/eventRecords';
import type { CityEarningPromo } from '@/lib/api/home/cityRewards';
import type { NewsPost, NewsPrefs } from '@/lib/api/home/feedNews';
import type { SocialPost } from '@/lib/api/home/socialApi';
import type { LearnedInterest } from '@/lib/api/profile';
import { type FilterKey, PAGE_SIZE } from '@/lib/feed/feedConstants';
import type { ModuleFeedItem } from '@/lib/feed/feedItems';
import { hasPrefs, newsShelf } from './feedRanking';
import type { ModuleItems } from './feedSources';
import { rankShelves, SHELF_EVERY, SHELF_FIRST_AFTER, type Shelf } from './shelfPlacement';

type LoneType = 'skeleton' | 'failed' | 'prefs_cta' | 'discover_cta' | 'empty';

/** One row of the home feed. */
export type FeedBlock = { id: string } & (
  | { type: LoneType }
  | { type: 'rewards_recap'; promo: CityEarningPromo }
  | { type: 'news_post'; post: NewsPost }
  | { type: 'event_review' | 'event_card'; event: CityEvent }
  | { type: 'thought'; post: SocialPost }
  | { type: 'shelf'; shelf: Shelf }
  | { type: 'listing'; item: ModuleFeedItem }
);

/** The rows that show something of another module. */
export type CardBlock = Exclude<FeedBlock, { type: LoneType | 'thought' }>;

export type FeedContent = {
  newsPosts: NewsPost[];
  newsPrefs: NewsPrefs;
  events: CityEvent[];
  reviewCards: CityEvent[];
  thoughts: SocialPost[];
  moduleItems: ModuleItems;
  earningPromo: CityEarningPromo | null;
  interests: LearnedInterest[];
};

/** A third one waits, and moves up when one of these is voted on or skipped. */
const REVIEW_ROWS = 2;

export const loneRow = (type: LoneType): FeedBlock => ({ type, id: type });
const orEmpty = (rows: FeedBlock[]) => (rows.length > 0 ? rows : [loneRow('empty')]);

export function feedBlocks(filter: FilterKey, content: FeedContent): FeedBlock[] {
  const { rentals, marketplace, jobs } = content.moduleItems;
  const listings = (items: ModuleFeedItem[]) =>
    orEmpty(items.map((item) => ({ type: 'listing', id: `${filter}_${item.id}`, item })));
  switch (filter) {
    case 'discover':
      return [loneRow('discover_cta')];
    case 'rentals':
      return listings(rentals);
    case 'market':
      return listings(marketplace);
    case 'jobs':
      return listings(jobs);
    case 'all':
    case 'news':
    case 'events':
      return mixedRows(filter, content);
  }
}

function mixedRows(filter: 'all' | 'news' | 'events', content: FeedContent): FeedBlock[] {
  const { newsPosts, events, thoughts, moduleItems, earningPromo: promo } = content;
  const recap: FeedBlock[] = filter === 'all' && promo ? [{ type: 'rewards_recap', id: 'rewards_recap', promo }] : [];
  const hasNothing = [newsPosts, events, thoughts, ...Object.values(moduleItems)].every(({ length }) => length === 0);
  if (hasNothing && !hasPrefs(content.newsPrefs)) return [...recap, loneRow('prefs_cta')];
  if (filter === 'news') return orEmpty(newsPosts.map((post) => ({ type: 'news_post', id: post.id, post })));

  const reviews = content.reviewCards
    .slice(0, REVIEW_ROWS)
    .map((event): FeedBlock => ({ type: 'event_review', id: `review_${event.id}`, event }));
  if (filter === 'events')
    return [...reviews, ...orEmpty(events.map((event) => ({ type: 'event_card', id: `event_${event.id}`, event })))];

  if (hasNothing && reviews.length === 0) return [...recap, loneRow('empty')];
  const main = thoughts.map((post): FeedBlock => ({ type: 'thought', id: `thought_${post.id}`, post }));
  main.splice(2, 0, ...recap);
  return [...reviews, ...withShelves(main, content)];
}

function withShelves(main: FeedBlock[], { moduleItems, events, newsPosts, interests }: FeedContent): FeedBlock[] {
  const { rentals, marketplace: market, jobs } = moduleItems;
  const news = newsShelf(newsPosts.slice(0, PAGE_SIZE));
  const shelves = rankShelves({ rentals, market, jobs, events, news }, interests).map(
    (shelf): FeedBlock => ({ type: 'shelf', id: `shelf_${shelf.kind}`, shelf }),
  );
  const rows = main.flatMap((row, before) => {
    const past = before + 1 - SHELF_FIRST_AFTER;
    return past >= 0 && past % SHELF_EVERY === 0 ? [row, ...shelves.splice(0, 1)] : [row];
  });
  return [...rows, ...shelves];
}
