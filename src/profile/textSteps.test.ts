/*
 * Checks the step marked for sizes on a step, between two and beyond the last.
 */
import { expect, it } from 'vitest';
import { nearestStep } from './textSteps';

it.each([
  [0.85, 's'],
  [0.925, 'm'],
  [1.075, 'm'],
  [1.2, 'l'],
  [1.225, 'l'],
  [1.4, 'xl'],
  [2, 'xxl'],
])('a text size of %f marks %s', (fontScale, key) => {
  expect(nearestStep(fontScale).key).toBe(key);
});
