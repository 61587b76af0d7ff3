import { expect, test } from 'vitest';
import { type CityEvent, normalizeEvent } from '@/lib/api/events/eventRecords';
import type { MyProfile } from '@/lib/api/myProfile';
import { standingOf } from './standing';

const event = normalizeEvent({ id: '1', city_id: 'prayagraj', pioneer_id: 'asha', status: 'live' }) as CityEvent;

test.each([
  ['the poster', 'asha', {}, true],
  ['an admin', 'ravi', { is_admin: true }, true],
  ["the city's moderator", 'ravi', { is_moderator: true, moderator_city_id: 'prayagraj' }, true],
  ["another city's moderator", 'ravi', { is_moderator: true, moderator_city_id: 'lucknow' }, false],
])('%s may change the dates: %s %j %s', (_, userId, profile, may) => {
  expect(standingOf(event, userId, profile as MyProfile).canEditDates).toBe(may);
});
