import { afterEach, expect, test } from 'vitest';
import { formatDate, formatIndiaDate, indiaClock, indiaDay, indiaMonth, indiaTime } from './dates';

const zone = process.env.TZ;
afterEach(() => {
  if (zone) process.env.TZ = zone;
  else delete process.env.TZ;
});

test("formatDate writes in the reader's language, and nothing for what is no time", () => {
  expect(['en', 'hi'].map((lang) => formatDate('2025-03-05', lang))).toEqual(['05 Mar 2025', '05 मार्च 2025']);
  expect([null, undefined, '', 'soon'].map((time) => formatDate(time, 'en'))).toEqual(['', '', '', '']);
});

test.each([
  [3, 'रात 3:05', '3:05 am'],
  [9, 'सुबह 9:05', '9:05 am'],
  [12, 'दोपहर 12:05', '12:05 pm'],
  [18, 'शाम 6:05', '6:05 pm'],
  [22, 'रात 10:05', '10:05 pm'],
])('formatDate says the part of the day at %d hours', (hour, hindi, english) => {
  const time = new Date(2025, 2, 5, hour, 5);
  expect([formatDate(time, 'hi', 'time'), formatDate(time, 'en', 'time')]).toEqual([hindi, english]);
  expect(formatDate(time, 'hi', 'dayTime')).toBe(`5 मार्च 2025, ${hindi}`);
});

test("India's day and month turn at 18:30 UTC", () => {
  const midnight = Date.parse('2025-03-31T18:30:00Z');
  expect([indiaDay(midnight - 1), indiaMonth(midnight - 1)]).toEqual(['2025-03-31', '2025-03']);
  expect([indiaDay(midnight), indiaMonth(new Date(midnight))]).toEqual(['2025-04-01', '2025-04']);
});

test.each(['UTC', 'Asia/Dubai', 'America/New_York'])("India's clock is the same on a device in %s", (elsewhere) => {
  process.env.TZ = elsewhere;
  const evening = indiaTime('2025-03-05', 18, 5);
  expect(evening.toISOString()).toBe('2025-03-05T12:35:00.000Z');
  expect(indiaClock(evening)).toEqual({ year: 2025, month: 2, day: 5, weekday: 3, hours: 18, minutes: 5 });
  expect(['en', 'hi'].map((lang) => formatIndiaDate(evening, lang, 'time'))).toEqual(['6:05 pm', 'शाम 6:05']);
  expect(formatIndiaDate('2025-03-05', 'en')).toBe('05 Mar 2025');
  expect(formatDate(evening, 'en', 'time')).not.toBe('6:05 pm');
});
