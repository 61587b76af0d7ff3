import { afterAll, expect, test, vi } from 'vitest';
import { setI18nMode } from '@/design/language/text';
import { formatAge, formatDuration, timeAgo } from './ages';

vi.useFakeTimers({ now: new Date(2026, 2, 14, 12) });
afterAll(() => vi.useRealTimers());

const before = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();
const [hour, day] = [60, 60 * 24];

test.each([
  [-5, 'now', 'Just now', 'just now', 'अभी'],
  [0.9, 'now', 'Just now', 'just now', 'अभी'],
  [59, '59m', '59m', '59m ago', '59 मिनट पहले'],
  [hour, '1h', '1h', '1h ago', '1 घंटे पहले'],
  [day - 1, '23h', '23h', '23h ago', '23 घंटे पहले'],
  [day, '1d', '1d', '1d ago', '1 दिन पहले'],
  [6 * day, '6d', '6d', '6d ago', '6 दिन पहले'],
  [7 * day, '1w', '1w', '7d ago', '7 दिन पहले'],
  [20 * day, '2w', '2w', '20d ago', '20 दिन पहले'],
  [34 * day, '4w', '4w', '34d ago', '34 दिन पहले'],
  [35 * day, '1mo', '5w', '35d ago', '35 दिन पहले'],
])('formatAge of %d minutes in each style', (minutes, ...ages) => {
  const time = before(minutes);
  expect([timeAgo(time), formatAge(time, 'en', 'weeks'), formatAge(time, 'en'), formatAge(time, 'hi')]).toEqual(ages);
});

test('timeAgo keeps its letters in Hindi, and is empty without a readable time', () => {
  expect([before(0), before(5), null, '', 'soon'].map((time) => timeAgo(time, 'hi'))).toEqual([
    'अभी',
    '5m',
    '',
    '',
    '',
  ]);
});

test('easy mode spells the letters of a short age out in Hindi', () => {
  setI18nMode('easy');
  const ages = [5, hour, 2 * day, 7 * day].map((minutes) => timeAgo(before(minutes), 'hi'));
  const english = timeAgo(before(5));
  setI18nMode('full');
  expect(ages).toEqual(['5 मिनट', '1 घंटा', '2 दिन', '1 हफ़्ता']);
  expect(english).toBe('5m');
});

test('formatAge shows the date past the last unit of a style', () => {
  expect(formatAge(before(2 * day), 'hi', { now: 'now', upTo: { m: 60, h: 24 } })).toBe('12 मार्च');
});

test.each([
  [30 * day - 1, '29d 23h', '29 दिन 23 घंटे'],
  [hour + 5, '1h 5m', '1 घंटा 5 मिनट'],
  [-3, '0m', '0 मिनट'],
])('formatDuration of %d minutes', (minutes, ...texts) => {
  expect(['en', 'hi'].map((lang) => formatDuration(minutes * 60_000, lang))).toEqual(texts);
});
