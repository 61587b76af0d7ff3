/*
 * Pins down the pure rules behind three system pages: how the city form turns text into a record
 * or an error message, how lift is measured against a control, and how health figures are graded
 * and worded. Nothing is rendered or fetched.
 */
import { expect, test } from 'vitest';
import { readCityForm } from './cities/cityForm';
import { liftOf } from './experiments/lift';
import { fmtHours, toneAbove, until } from './health/measures';

/**
 * Padded and with compass letters, so the first case also proves that names are trimmed and 28.6N
 * reads as 28.6. The other cases spoil one field each.
 */
const DELHI = { name: ' New Delhi ', stateId: ' IN-DL ', lat: '28.6N', lng: '77.2' };

test.each([
  [{}, { id: 'IN-DL-NEW', name: 'New Delhi', stateId: 'IN-DL', lat: 28.6, lng: 77.2 }],
  [{ name: '  ' }, 'City name required'],
  [{ stateId: '' }, 'State ID required (e.g. IN-UP)'],
  [{ lng: 'east' }, 'Valid latitude and longitude required'],
  [{ lat: '90.1' }, 'Coordinates out of range'],
])('the city form with %j', (change, read) => {
  expect(readCityForm({ ...DELHI, ...change })).toEqual(read);
});

test('lift is against the first control, and there is none against a rate of 0', () => {
  const lifts = (...rates: [number, boolean?][]) =>
    rates
      .map(([conv_rate_pct, is_control = false]) => ({ conv_rate_pct, is_control }))
      .map((one, _, all) => liftOf(one, all));
  // The first control has rate 4, so 5 gives (5 - 4) / 4 = 25% and 3 gives -25%; controls
  // themselves get null.
  expect(lifts([5], [4, true], [8, true], [3])).toEqual([25, null, null, -25]);
  expect(lifts([0, true], [5])).toEqual([null, null]);
});

test('limits are strict, and waits are told in their largest unit', () => {
  expect([1500, 1501, 3000, 3001].map((ms) => toneAbove(ms, 1500, 3000))).toEqual(['ok', 'warn', 'warn', 'bad']);
  expect([0.5, 23.96, 47.9].map(fmtHours)).toEqual(['30m', '24.0h', '1d']);
  const inHours = (hours: number) => until(new Date(hours * 3_600_000).toISOString(), 0);
  expect([36, 10, -1].map(inHours)).toEqual(['in 2 days', 'within a day', 'due now']);
});
