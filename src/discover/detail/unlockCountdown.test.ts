/*
 * Checks the countdown's text on both sides of its unit changes, its wording in easy mode, and its
 * answer to end times that can't be read.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { setI18nMode } from '@/design/language/text';
import { formatUnlockCountdown } from './unlockCountdown';

const [SECOND, MINUTE, HOUR, DAY] = [1000, 60_000, 3_600_000, 86_400_000];

test.each([
  [2 * DAY + 5 * HOUR + 10 * MINUTE, '2d 5h'],
  [DAY, '1d 0h'],
  [3 * HOUR + 7 * MINUTE, '3h 7m'],
  [HOUR, '1h 0m'],
  [45 * MINUTE + 30 * SECOND, '45m'],
  [40 * SECOND, '0m'],
  [0, 'expired'],
])('with %d ms left it says %s', (left, text) => {
  // The clock stands still while the end time is built and read, so the difference is exactly the
  // given number. If it moved on by a millisecond, the case of exactly one day would already fall
  // below a day.
  vi.useFakeTimers({ now: new Date('2026-03-01T12:00:00Z') });
  const countdown = formatUnlockCountdown(new Date(Date.now() + left).toISOString());
  vi.useRealTimers();
  expect(countdown).toMatchObject({ text, expired: text === 'expired' });
});

// The mode outlives a single test, so it is set back even when a test fails halfway.
afterEach(() => setI18nMode('full'));
test('its letters are words in easy mode', () => {
  // The extra minute is slack for the real clock, which runs on between the calls: without it, the
  // 5 hours could already read as 4.
  const inTwoDays = Date.now() + 2 * DAY + 5 * HOUR + MINUTE;
  expect(formatUnlockCountdown(new Date(inTwoDays).toISOString(), 'hi').text).toBe('2d 5h');
  setI18nMode('easy');
  expect(formatUnlockCountdown(new Date(inTwoDays).toISOString(), 'hi').text).toBe('2 दिन 5 घंटे');
});

test('a time that is none is no end', () => {
  for (const until of [null, '', 'soon'])
    expect(formatUnlockCountdown(until)).toEqual({ text: '', expiresOn: '', expired: false });
});
