/*
 * Checks where timeAgo moves from one unit to the next, and what formatWhen writes in two
 * languages.
 */
import { expect, it } from 'vitest';
import { setI18nLang } from '@/design/language/text';
import { formatWhen } from './formatWhen';
import { timeAgo } from './timeAgo';

/**
 * Without an offset this is read as local time.
 */
const now = Date.parse('2026-03-14T12:00:00');
const before = (minutes: number) => new Date(now - minutes * 60_000).toISOString();
const [hour, day] = [60, 60 * 24];

// The rows sit at the limits: 59 minutes are still minutes and 60 are an hour. Parts are cut off,
// not rounded, so 20 days are 2 weeks. A time in the future counts as just now.
it.each([
  [-5, 'Just now'],
  [0.9, 'Just now'],
  [59, '59m'],
  [hour, '1h'],
  [23 * hour, '23h'],
  [day, '1d'],
  [6 * day, '6d'],
  [7 * day, '1w'],
  [20 * day, '2w'],
])('%d minutes are "%s"', (minutes, age) => {
  // timeAgo takes no language of its own, so the shared one has to be set first.
  setI18nLang('en');
  expect(timeAgo(before(minutes), now)).toBe(age);
});

it('writes the time out in the language of the app', () => {
  expect(formatWhen(before(0.5), 'hi', now)).toBe('अभी');
  expect(formatWhen(before(5), 'en', now)).toMatch(/^14 Mar 2026, .*:55/);
  expect(formatWhen(before(5), 'hi', now)).toMatch(/^14 मार्च 2026, .*:55/);
});
