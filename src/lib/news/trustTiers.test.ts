/*
 * Pins the edges of the trust tiers, the vote weight at each rank and the bounds of vote power.
 */
import { expect, test } from 'vitest';
import { computeVoteWeight, trustTone, vpTone } from './trustTiers';

// Text that is no number becomes NaN, fits no tier and falls back to the newcomer.
test.each([
  ['abc', 'cn_newcomer', 1],
  [0.5, 'cn_newcomer', 1],
  [49, 'cn_rising', 1],
  [99, 'cn_active', 1],
  [100, 'cn_trusted', 2],
  [299, 'cn_veteran', 3],
  [1000, 'cn_elder', 4],
])('the trust rank %s is %s and weighs %d', (rank, key, weight) => {
  expect([trustTone(rank).key, computeVoteWeight(rank)]).toEqual([key, weight]);
});

test('vpTone takes its bounds as exclusive', () => {
  expect([1.9, 2, 7.99, 8].map((power) => vpTone(power).key)).toEqual([
    'vp_newcomer',
    'vp_active',
    'vp_trusted',
    'vp_expert',
  ]);
});
