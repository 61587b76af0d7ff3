import { expect, test } from 'vitest';
import type { NewsPost } from '@/lib/api/home/feedNews';
import type { LearnedInterest } from '@/lib/api/profile';
import type { ModuleFeedItem } from '@/lib/feed/feedItems';
import { buildInterestBoostMap, newsShelf, sortFeed } from './feedRanking';
import { applyUserFilter, interestCategoriesForModule, rankByInterest } from './itemRanking';
import { rankShelves } from './shelfPlacement';

const ago = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();
const ids = (items: { id: string }[]) => items.map(({ id }) => id).join(' ');
const interest = (given: Partial<LearnedInterest>) => ({ module: 'rentals', weight: 1, ...given }) as LearnedInterest;
const item = (id: string, given: Partial<ModuleFeedItem>) => ({ id, ...given }) as ModuleFeedItem;
const QUIET = { category_key: 'other', tags: [], feed_score: 0, helpful_score: 0, like_count: 0, comment_count: 0 };
const post = (id: string, hours: number, given: Partial<NewsPost> = {}) =>
  ({ id, created_at: ago(hours), ...QUIET, ...given }) as NewsPost;

test('sortFeed lets interests outweigh a higher and newer score', () => {
  const posts = [
    post('high', 1, { feed_score: 9 }),
    post('mine', 10, { feed_score: 5, category_key: 'Water', tags: ['pipe'] }),
  ];
  const interests = [interest({ category: 'water', weight: 2 }), interest({ category: 'water', subcategory: 'pipe' })];
  expect(ids(sortFeed(posts, buildInterestBoostMap(interests)))).toBe('mine high');
  expect(ids(sortFeed(posts, buildInterestBoostMap(interests.slice(0, 1))))).toBe('high mine');
});

test('newsShelf opens with the week’s top stories, and holds each post once', () => {
  const posts = [
    post('quiet', 1),
    post('old', 192, { like_count: 90 }),
    post('liked', 2, { like_count: 4 }),
    post('talked', 48, { comment_count: 3 }),
  ];
  expect(ids(newsShelf(posts))).toBe('talked liked quiet old');
});

test('rankShelves weighs interest above freshness, and freshness above fill', () => {
  const shelf = (count: number, hours: number) => Array(count).fill(item('', { createdAt: ago(hours) }));
  const sources = { rentals: shelf(12, 100), market: shelf(1, 100), jobs: shelf(1, 5), events: [], news: [] };
  const order = (interests: LearnedInterest[]) => rankShelves(sources, interests).map(({ kind }) => kind);
  expect(order([])).toEqual(['jobs', 'rentals', 'market']);
  expect(order([interest({ module: 'marketplace' })])).toEqual(['market', 'jobs', 'rentals']);
});

const ITEMS = [
  item('plain', { category: 'homes' }),
  item('near', { category: 'homes', neighborhoodId: 'katra' }),
  item('sub', { category: 'vehicles', subcategory: 'bike', neighborhoodId: 'naini' }),
  item('cat', { category: 'Tools', neighborhoodId: 'naini' }),
];

test.each([
  [[], [], 'plain near sub cat'],
  [[' tools ', 'bike'], [], 'sub cat'],
  [[], ['katra'], 'near'],
  [['homes'], ['naini'], ''],
])('applyUserFilter with %j in %j', (categories, neighborhoods, kept) => {
  expect(ids(applyUserFilter(ITEMS, { categories, neighborhoods }))).toBe(kept);
});

test('rankByInterest counts only this module’s interests, of this city or of none', () => {
  const interests = [
    interest({ category: 'tools', city_id: 'prayagraj' }),
    interest({ category: 'cycles', subcategory: 'bike' }),
    interest({ category: 'homes', city_id: 'lucknow' }),
    interest({ category: 'homes', module: 'jobs' }),
  ];
  const liked = interestCategoriesForModule(interests, 'rentals', 'prayagraj');
  expect(ids(rankByInterest(ITEMS, liked, 'katra'))).toBe('cat sub near plain');
});
