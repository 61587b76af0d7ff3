import { expect, test } from 'vitest';
import { formatDate, indiaDay, indiaMonth } from './dates';

test("formatDate writes in the reader's language, and nothing for what is no time", () => {
  expect(['en', 'hi'].map((lang) => formatDate('2025-03-05', lang))).toEqual(['05 Mar 2025', '05 मार्च 2025']);
  expect([null, undefined, '', 'soon'].map((time) => formatDate(time, 'en'))).toEqual(['', '', '', '']);
});

test("India's day and month turn at 18:30 UTC", () => {
  const midnight = Date.parse('2025-03-31T18:30:00Z');
  expect([indiaDay(midnight - 1), indiaMonth(midnight - 1)]).toEqual(['2025-03-31', '2025-03']);
  expect([indiaDay(midnight), indiaMonth(new Date(midnight))]).toEqual(['2025-04-01', '2025-04']);
});
