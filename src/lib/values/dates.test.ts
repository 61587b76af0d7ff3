import { expect, test } from 'vitest';
import { formatDate, indiaDay, indiaMonth } from './dates';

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
