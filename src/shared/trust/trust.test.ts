import { expect, test } from 'vitest';
import { ratedModules, starsOf } from './ratings';
import { tierInfo } from './tiers';

test.each([
  [null, 'unverified'],
  [1, 'basic'],
  [1.5, 'unverified'],
  ['2', 'verified'],
  [7, 'verified'],
])('level %j is tagged %s', (level, key) => expect(tierInfo(level).key).toBe(key));

test('half a star needs half a point', () => {
  expect(starsOf(3.6).slice(2)).toEqual(['star', 'star-half', 'star-outline']);
  expect(starsOf(3.4).slice(2)).toEqual(['star', 'star-outline', 'star-outline']);
});

test('the sheet lists only rated modules, and of their own aspects the scored ones', () => {
  const axes = { skill: 4, clarity: 0, charm: 5 };
  expect(
    ratedModules({
      overall_5: 4,
      total_count: 3,
      modules: {
        rentals: { avg_5: 4, count: 1, axes },
        marketplace: { avg_5: 0, count: 0 },
        jobs: { avg_5: 4, count: 2, axes },
      },
    }),
  ).toMatchObject([
    { key: 'rentals', aspects: [] },
    { key: 'jobs', aspects: [{ name: 'skill', score: 4 }] },
  ]);
});
