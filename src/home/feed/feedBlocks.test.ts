import { expect, test } from 'vitest';
import type { FilterKey } from '@/lib/feed/feedConstants';
import { type FeedContent, feedBlocks } from './feedBlocks';
import { todayStats } from './todayStats';

const some = (name: string, count: number, more = {}) =>
  Array.from({ length: count }, (_, n) => ({ id: `${name}${n + 1}`, createdAt: null, ...more })) as never[];
const NOTHING: FeedContent = {
  newsPosts: [],
  newsPrefs: { categoryKeys: [], tags: [] },
  events: [],
  reviewCards: [],
  thoughts: [],
  moduleItems: { rentals: [], marketplace: [], jobs: [] },
  earningPromo: null,
  interests: [],
};
const earningPromo = {} as never;
const newsPrefs = { categoryKeys: ['traffic'], tags: [] };
const reviewCards = some('R', 3);
const moduleItems = { rentals: some('a', 2), marketplace: some('b', 9), jobs: some('c', 5) };

test.each<[FilterKey, Partial<FeedContent>, string]>([
  [
    'all',
    { reviewCards, thoughts: some('T', 10), earningPromo, moduleItems },
    'R1 R2 T1 T2 rewards_recap shelf_market T3 T4 T5 T6 T7 shelf_jobs T8 T9 T10 shelf_rentals',
  ],
  ['all', { thoughts: some('T', 1), earningPromo }, 'T1 rewards_recap'],
  ['all', { earningPromo, newsPrefs }, 'rewards_recap empty'],
  ['all', { earningPromo, reviewCards }, 'rewards_recap prefs_cta'],
  ['news', { newsPrefs, earningPromo }, 'empty'],
  ['events', { newsPrefs, reviewCards }, 'R1 R2 empty'],
  ['market', { reviewCards }, 'empty'],
  ['rentals', { reviewCards, moduleItems }, 'rentals_a1 rentals_a2'],
])('feedBlocks under "%s", case %#', (filter, content, rows) => {
  const ids = feedBlocks(filter, { ...NOTHING, ...content }).map(({ id }) => id.replace(/^(review|thought)_/, ''));
  expect(ids.join(' ')).toBe(rows);
});

test('todayStats counts since midnight, and shows each named author once', () => {
  const now = new Date(2026, 2, 5, 9);
  const at = (hour: number, author_id: string | null) => ({
    created_at: new Date(2026, 2, 5, hour).toISOString(),
    author_id,
    is_anonymous: !author_id,
  });
  const todays = [
    at(8, 'a'),
    at(7, null),
    at(6, 'a'),
    ...['b', 'c', 'd'].map((id) => at(1, id)),
    ...some('', 13, at(0, 'e')),
  ];
  const stats = todayStats([...todays, at(-1, 'f')] as never[], now);
  expect(stats).toMatchObject({ today: 19, capped: false });
  expect(stats.faces.map(({ author_id }) => author_id)).toEqual(['a', 'b', 'c']);
  expect(todayStats([...todays, at(0, 'f')] as never[], now)).toMatchObject({ today: 20, capped: true });
});
