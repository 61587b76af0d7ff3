import { expect, it } from 'vitest';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { isToReturn } from './requestFacts';

it.each<[string, string, object, boolean]>([
  ['a camera', 'short_term', {}, true],
  ['a flat', 'long_term', {}, false],
  ['a day of work', 'one_off', {}, false],
  ['a camera that is back, but not its deposit', 'short_term', { freed_at: '2026-01-05' }, false],
])('%s is brought back on its last day, or not', (_, flow_bucket, more, expected) => {
  const request = { status: 'active', flow_bucket, ...more };
  expect(isToReturn(request as unknown as RentalRequest)).toBe(expected);
});
