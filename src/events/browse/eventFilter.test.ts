import { expect, test } from 'vitest';
import { arrangeEvents } from './eventFilter';

/** By India's clock. */
const jan = (day: number, hour: number) => new Date(Date.UTC(2026, 0, day, hour - 5, -30));
const TUESDAY_NOON = jan(6, 12);
const dates = (...days: number[]) => days.map((day) => ({ startsAt: jan(day, 20) }));
const on = (...days: number[]) => days.map((day, n) => ({ id: `${n}`, occurrences: dates(day) }));

test.each([
  ['seven events in two buckets', on(7, 7, 7, 6, 6, 6, 6), []],
  ['eight in one bucket', on(7, 7, 7, 7, 7, 7, 7, 7), []],
  ['eight of which one is over', on(7, 7, 7, 6, 6, 6, 6, 5), []],
  ['eight in two buckets', on(7, 7, 7, 6, 6, 6, 6, 6), ['today 5', 'tomorrow 3']],
])('the headings of %s', (_, events, headings) => {
  const { rows } = arrangeEvents(events, 'any', TUESDAY_NOON);
  expect(rows.flatMap(({ heading }) => (heading ? `${heading.bucket} ${heading.count}` : []))).toEqual(headings);
});

test.each([
  ['today', [6]],
  ['tomorrow', [7]],
  ['weekend', [10]],
  ['week', [6, 7, 8, 10]],
] as const)('the date filter %s', (when, days) => {
  const { rows } = arrangeEvents(on(5, 6, 7, 8, 10, 20), when, TUESDAY_NOON);
  expect(rows.map(({ event }) => event.occurrences[0]?.startsAt.getDate())).toEqual(days);
});

// 9 January is a Friday.
test.each([
  [9, [9, 10, 11]],
  [10, [10, 11]],
  [11, [11]],
])('on the %i. the weekend is what is left of it', (today, days) => {
  const { rows } = arrangeEvents(on(8, 9, 10, 11, 12, 16), 'weekend', jan(today, 12));
  expect(rows.map(({ event }) => event.occurrences[0]?.startsAt.getDate())).toEqual(days);
});

test('a fair of several days is on in each window that one of them lies in', () => {
  const fair = [{ id: 'fair', occurrences: dates(6, 7, 8, 9, 10) }];
  const windows = ['today', 'tomorrow', 'weekend', 'week'] as const;
  const isShown = (now: Date) => windows.filter((when) => arrangeEvents(fair, when, now).rows.length > 0);
  expect([isShown(TUESDAY_NOON), isShown(jan(3, 12))]).toEqual([windows, ['week']]);
});

test('at 02:00 the evening of the same date is tomorrow', () => {
  expect(arrangeEvents(on(6), 'tomorrow', jan(6, 2)).rows).toHaveLength(1);
});
