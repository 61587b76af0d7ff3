import { expect, test } from 'vitest';
import type { CityEvent } from '@/lib/api/events/eventRecords';
import { namesAnotherPlace } from './ownDetails';

const nowhere = { venueName: null, address: null, latitude: null, has: { location: false } as CityEvent['has'] };
const hall = { ...nowhere, venueName: 'Town Hall' };
const lane = { ...nowhere, address: 'Old Lane', has: { location: true } as CityEvent['has'] };

test.each([
  ['the first venue', nowhere, { venue_name: 'Town Hall' }, false],
  ['the first address', hall, { address: 'Gate 2' }, false],
  ['a venue taken off', hall, { venue_name: '' }, false],
  ['the same venue', hall, { venue_name: 'Town Hall' }, false],
  ['another venue', hall, { venue_name: 'Company Bagh' }, true],
  ['a venue beside an address', lane, { venue_name: 'Company Bagh' }, true],
  ['another address', lane, { address: 'New Lane' }, true],
])('%s: the event may have moved', (_, event, change, may) => expect(namesAnotherPlace(event, change)).toBe(may));
