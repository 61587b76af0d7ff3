import { expect, test } from 'vitest';
import { type CityEvent, type EventRow, normalizeEvent } from '@/lib/api/events/eventRecords';
import type { MyProfile } from '@/lib/api/myProfile';
import { rightsOf } from './eventRights';

const event = normalizeEvent({
  id: '1',
  city_id: 'prayagraj',
  pioneer_id: 'asha',
  status: 'live',
} as EventRow) as CityEvent;

test.each([
  ['the poster', 'asha', {}, true],
  ['an admin', 'ravi', { is_admin: true }, true],
  ["the city's moderator", 'ravi', { is_moderator: true, moderator_city_id: 'prayagraj' }, true],
  ["another city's moderator", 'ravi', { is_moderator: true, moderator_city_id: 'lucknow' }, false],
])('%s may change the dates: %s %j %s', (_, userId, profile, may) => {
  expect(rightsOf(event, userId, profile as MyProfile).canEditDates).toBe(may);
});

test.each([
  ['its organiser', 'owner', 'live', 'asha', {}, true],
  ['whoever has only told the city of it', 'scout', 'live', 'asha', {}, false],
  ['the same before it is live', 'scout', 'in_review', 'asha', {}, true],
  ['the same while our team decides', 'scout', 'expired_review', 'asha', {}, true],
  ['an admin', 'scout', 'live', 'ravi', { is_admin: true }, true],
] as const)('%s may call the event off: %s %s %s %j %s', (_, posterType, status, userId, profile, may) => {
  const occurrences = [{ starts_at: new Date(Date.now() + 86_400_000).toISOString(), ends_at: null }];
  expect(rightsOf({ ...event, posterType, status, occurrences }, userId, profile as MyProfile).canCallOff).toBe(may);
});
