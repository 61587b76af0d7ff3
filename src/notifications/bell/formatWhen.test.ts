/*
 * Pins formatWhen's wording for a fresh, an older and an empty timestamp.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { formatWhen } from './formatWhen';

// Noon is built from local parts, so five minutes earlier ends in :55 in whatever time zone the
// test runs.
vi.useFakeTimers({ now: new Date(2026, 2, 14, 12) });
afterAll(() => vi.useRealTimers());

const before = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

test('formatWhen writes the time out in the language of the app', () => {
  expect(formatWhen(before(0.5), 'hi')).toBe('अभी');
  expect(formatWhen(before(5), 'en')).toMatch(/^14 Mar 2026, .*:55/);
  expect(formatWhen(before(5), 'hi')).toMatch(/^14 मार्च 2026, .*:55/);
  expect(formatWhen('', 'en')).toBe('');
});
