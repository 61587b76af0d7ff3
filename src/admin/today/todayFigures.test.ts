/*
 * Checks how the figures of the day are worded and toned: the change since yesterday, the lateness
 * of a queue and the age of an item.
 */
import { expect, test } from 'vitest';
import { ageVerdict, delta, lateness } from './todayFigures';

// The last case is a drop too small to show after rounding, so it must not be toned as bad.
test.each([
  [5, 0, 'new', 'ok'],
  [0, 0, '—', 'neutral'],
  [3, 1, '+200%', 'ok'],
  [100, 100, '0%', 'neutral'],
  [1, 3, '-66.7%', 'bad'],
  [99_999, 100_000, '0%', 'neutral'],
])('%i today against %i yesterday reads %s', (today, yesterday, label, tone) => {
  expect(delta(today, yesterday)).toEqual({ label, tone });
});

test('a queue is as late as its worst item', () => {
  const [places, events] = [
    { breach: 0, warn: 2 },
    { breach: 1, warn: 0 },
  ];
  expect(lateness([places, events]).label).toBe('1 breached');
  expect(lateness([places]).label).toBe('2 over 24h');
  expect(lateness([]).label).toBe('On time');
  expect([24, 30, 49].map((hours) => ageVerdict(hours).label)).toEqual(['within SLA', 'over 24h', 'critical']);
});
