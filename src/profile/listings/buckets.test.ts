import { expect, test } from 'vitest';
import { eventBucket, marketBucket, newsBucket, rentalBucket } from './buckets';
import { moduleNamed } from './modules';
import { patchRow } from './patchRow';

// Late in the evening of the 10th in India.
const NOW = new Date('2026-03-10T18:00:00Z');

test.each([
  [{ is_active: true, status: 'available', active_until: '2026-03-10' }, 'ACTIVE'],
  [{ is_active: true, status: 'available', active_until: '2026-03-09' }, 'EXPIRED'],
  [{ is_active: false, status: 'paused', active_until: '2026-04-01' }, 'INACTIVE'],
  [{ is_active: true, status: 'draft' }, 'INACTIVE'],
])('the rental %j is %s', (row, bucket) => expect(rentalBucket(row, NOW)).toBe(bucket));

test.each([
  [{ status: 'LIVE', occurrences: [{ startsAt: '2026-03-01' }, { startsAt: '2026-03-12' }] }, 'LIVE'],
  [{ status: 'live', occurrences: [{ startsAt: '2026-03-01' }] }, 'CLOSED'],
  [{ status: 'in_review', occurrences: [{ startsAt: '2026-03-01' }] }, 'REVIEW'],
  [{ status: 'past' }, 'CLOSED'],
])('the event %j is %s', (row, bucket) => expect(eventBucket(row, NOW)).toBe(bucket));

test('hidden news is gone, and goods that wait for review are in no tab', () => {
  expect(newsBucket({ status: 'active' })).toBe('LIVE');
  expect(newsBucket({ status: 'active', moderationStatus: 'hidden' })).toBe('GONE');
  expect(marketBucket({ status: 'active', is_active: false })).toBeNull();
});

test('a route names a module only by its known spellings', () => {
  expect(['market', 'marketplace', 'NEWS', 'Market', undefined].map(moduleNamed)).toEqual([
    'MARKETPLACE',
    'MARKETPLACE',
    'NEWS',
    undefined,
    undefined,
  ]);
});

test('undoing a patch leaves other changes alone, and brings back no dropped row', () => {
  const [a, b] = [
    { id: 'a', isOn: true },
    { id: 'b', isOn: true },
  ];
  let rows = [a, b];
  const change = (changed: (held: typeof rows) => typeof rows) => {
    rows = changed(rows);
  };
  const [undoA, undoB] = [patchRow(change, a, { isOn: false }), patchRow(change, b, { isOn: false })];
  undoA();
  expect(rows).toEqual([a, { id: 'b', isOn: false }]);
  rows = [a];
  undoB();
  expect(rows).toEqual([a]);
});
