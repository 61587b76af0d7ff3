import { expect, test } from 'vitest';
import { previewReputationDelta, reputationDisplay } from './reputation';

test.each([
  [149.4, 149, 'new'],
  [149.5, 150, 'rising'],
  ['420', 420, 'trusted'],
  [849, 849, 'elite'],
  [1200, 1000, 'legend'],
  [null, 0, 'new'],
  [undefined, 100, 'new'],
])('a reputation of %s shows as %s, %s', (given, value, tier) => {
  expect(reputationDisplay(given)).toMatchObject({ value, tier });
});

test.each([
  [100, 'rating', 9, 0, 21.6],
  [850, 'rating', 9, 1, 1.8],
  [100, 'rating', 5, 0, 0],
  [900, 'rating', 4, 3, -14],
  [100, 'rating', 0, 0, -28],
  [0, 'completion', 0, 2, 1],
  [900, 'no_show', 0, 2, -40],
  [100, 'other', 0, 0, 0],
])('at %s a %s of %s, repeated %s times, changes it by %s', (current, event, rating, repeats, change) => {
  expect(previewReputationDelta(current, event, rating, repeats)).toBe(change);
});
