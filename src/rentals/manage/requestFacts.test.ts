import { expect, it } from 'vitest';
import type { RentalRequest } from '@/lib/api/rentals/records';
import { isToReturn } from './requestFacts';

it.each<[string, string, string, object, boolean]>([
  ['a camera by the day', 'electronics', 'short_term', {}, true],
  ['a wheelchair by the month', 'medical', 'long_term', {}, true],
  ['a flat', 'residential', 'long_term', {}, false],
  ['a shop', 'commercial', 'long_term', {}, false],
  ['household help by the month', 'manpower', 'long_term', {}, false],
  ['a day of work', 'manpower', 'one_off', {}, false],
  ['a camera that is back, but not its deposit', 'electronics', 'short_term', { freed_at: '2026-01-05' }, false],
])('%s is brought back on its last day, or not', (_, category, flow_bucket, more, expected) => {
  const request = { status: 'active', flow_bucket, rental_items: { category }, ...more };
  expect(isToReturn(request as unknown as RentalRequest)).toBe(expected);
});
