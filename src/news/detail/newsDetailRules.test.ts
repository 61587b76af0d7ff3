/*
 * Checks the pure rules behind the news page with small tables of input and expected output: vote
 * shares, residence, tags and gallery.
 */
import { expect, test } from 'vitest';
import { galleryOf, isResident, shownTags, voteShares } from './newsDetailRules';

// Counts of 1 and 7 are 12.5% and 87.5%, which would round to 13 and 88. The second is held at 87
// to keep the sum at 100.
test.each([
  [
    [5, 2, 0],
    [71, 29, 0],
  ],
  [
    [1, 1, 1],
    [33, 33, 34],
  ],
  [
    [1, 7, 0],
    [13, 87, 0],
  ],
  [[0, 0, 0], null],
] as const)('voteShares of %j are %j', ([helpful, misleading, outdated], shares) => {
  const found = voteShares({ helpful, misleading, outdated });
  expect(found && [found.helpful, found.misleading, found.outdated]).toEqual(shares);
});

test.each([
  [{ home_city_id: 'lucknow', current_city_id: 'prayagraj' }, 'prayagraj', false],
  [{ current_city_id: 'prayagraj' }, 'prayagraj', true],
  [{ home_city_id: 'lucknow' }, '', true],
  [{}, '', false],
  [null, 'prayagraj', false],
])('isResident of %j in "%s" is %s', (profile, city, answer) => {
  expect(isResident(profile, city)).toBe(answer);
});

test('shownTags drops what repeats the category, and everything after the eighth', () => {
  // The first three repeat the category in different forms, and the second "a" is a duplicate.
  // Nine letters remain, so "i" falls beyond the limit.
  const tags = ['traffic_grid', ' ट्रैफिक ', 'Traffic Grid 🚦', '', ...'aabcdefghi'];
  expect(shownTags({ tags, categoryKey: 'traffic_grid' }, 'hi').join('')).toBe('abcdefgh');
});

test('galleryOf shows the thumbnail only where there is nothing else', () => {
  const post = { images: [''], video: null, thumbnailUrl: 'cover', videoThumbnailUrl: null };
  expect(galleryOf(post).map(({ uri }) => uri)).toEqual(['cover']);
  expect(galleryOf({ ...post, video: 'clip' }).map(({ uri }) => uri)).toEqual(['clip']);
});
