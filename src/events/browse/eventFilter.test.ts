import { expect, test } from 'vitest';
import { formatScheduleLine } from '@/lib/events/scheduleTexts';
import { arrangeEvents } from './eventFilter';

/** By India's clock. */
const jan = (day: number, hour: number) => new Date(Date.UTC(2026, 0, day, 0, 60 * hour - 330));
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

const until = (startsAt: Date, endsAt: Date) => ({ startsAt, endsAt });
const ALL = 'today tomorrow weekend';
test.each([
  [
    'a fair from Thursday to Sunday',
    [8, 9, 10, 11].map((day) => until(jan(day, 10), jan(day, 22))),
    ['weekend', 'weekend', 'tomorrow weekend', ALL, ALL, ALL, 'today weekend'],
  ],
  [
    "Friday's concert, which ends after midnight",
    [until(jan(9, 22), jan(10, 1))],
    ['weekend', 'weekend', 'weekend', 'tomorrow weekend', 'today weekend', '', ''],
  ],
  ['a prayer on Wednesday at 3:45', [{ startsAt: jan(7, 3.75) }], ['', 'today tomorrow', '', '', '', '', '']],
  [
    'a prayer on Saturday at 3:45',
    [{ startsAt: jan(10, 3.75) }],
    ['weekend', 'weekend', 'weekend', 'weekend', ALL, '', ''],
  ],
])('%s is found from Monday to Sunday, at eight in the evening, as', (_, occurrences, found) => {
  const isFound = (now: Date) => (when: 'today' | 'tomorrow' | 'weekend') =>
    arrangeEvents([{ id: 'one', occurrences }], when, now).rows.length > 0;
  const evenings = [5, 6, 7, 8, 9, 10, 11].map((day) => jan(day, 20));
  const asked = ['today', 'tomorrow', 'weekend'] as const;
  expect(evenings.map((now) => asked.filter(isFound(now)).join(' '))).toEqual(found);
});

test('a class on Thursdays and Saturdays is named by the day that was asked for', () => {
  const course = { id: 'class', occurrences: dates(8, 10, 15, 17) };
  const line = (when: 'any' | 'weekend') => {
    const { rows, days } = arrangeEvents([course], when, TUESDAY_NOON);
    return rows.map(({ event }) => formatScheduleLine(event, { now: TUESDAY_NOON, days }));
  };
  expect([line('any'), line('weekend')]).toEqual([['Thursday, 8 PM +3 more'], ['Saturday, 8 PM +3 more']]);
});

test('at 02:00 the evening of the same date is tomorrow', () => {
  expect(arrangeEvents(on(6), 'tomorrow', jan(6, 2)).rows).toHaveLength(1);
});
