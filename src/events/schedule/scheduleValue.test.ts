import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { scheduleSummary } from './scheduleSummary';
import {
  emptySchedule,
  pickInRange,
  scheduleOf,
  startingAt,
  toggleDay,
  weekly,
  withOccurrences,
} from './scheduleValue';

/** By India's clock. */
const jan = (day: number, hour: number, minute = 0) => new Date(Date.UTC(2025, 0, day, hour - 5, minute - 30));
const at = (h: number, m = 0) => ({ h, m });

beforeEach(() => void vi.useFakeTimers({ now: jan(10, 23, 15), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

test('nothing is posted until somebody has chosen each date and its time', () => {
  const dated = withOccurrences({ ...emptySchedule(), days: ['2025-01-11', '2025-01-12'] });
  const half = withOccurrences({
    ...dated,
    sameTime: false,
    perDayTimes: { '2025-01-11': { start: at(18), end: null } },
  });
  expect([emptySchedule(), dated, half].map(({ occurrences }) => occurrences)).toEqual([[], [], []]);
  expect([emptySchedule(), dated].map((value) => scheduleSummary(value, 'en'))).toEqual([
    'Pick a date',
    'Now choose when it starts',
  ]);
  expect(withOccurrences({ ...half, startTime: at(7) }).occurrences).toHaveLength(2);
});

test('an end before the start lies on the next day, and what began over an hour ago is not reported', () => {
  const value = withOccurrences({
    ...emptySchedule(),
    days: ['2025-01-11', '2025-01-10'],
    startTime: at(22),
    endTime: at(2),
  });
  expect(value.days).toEqual(['2025-01-10', '2025-01-11']);
  expect(value.occurrences).toEqual([{ startsAt: jan(11, 22), endsAt: jan(12, 2) }]);
  expect(scheduleSummary(value, 'en')).toBe('10 Jan – 11 Jan · 10 PM – 2 AM each day (2 days)');
});

test.each([
  ['moved by hours', at(18), at(20), at(7), at(9)],
  ['from an evening that ends after midnight', at(22), at(1, 30), at(17, 15), at(20, 45)],
  ['without an end', at(18), null, at(7), null],
])('an event lasts as long as before when its start is %s', (_, start, end, moved, ends) => {
  expect(startingAt(moved, { start, end })).toEqual({ start: moved, end: ends });
});

test('stored dates with different times come through a change as they were', () => {
  const stored = [
    { startsAt: jan(12, 18), endsAt: jan(12, 21) },
    { startsAt: jan(13, 9, 30), endsAt: null },
    { startsAt: jan(20, 22), endsAt: jan(21, 2) },
  ];
  const value = scheduleOf(stored);
  expect(withOccurrences(value).occurrences).toEqual(stored);
  const inARow = scheduleOf(stored.slice(0, 2));
  expect(scheduleSummary(inARow, 'en')).toBe('12 Jan – 13 Jan · each at its own time (2 days)');
});

test('a tap moves the date of a single evening, and adds one to a class, also to its last evening', () => {
  const [evening, next] = [
    { startsAt: jan(12, 18), endsAt: null },
    { startsAt: jan(19, 18), endsAt: null },
  ];
  const modes = [scheduleOf([evening]), scheduleOf([evening, next]), scheduleOf([evening], true), scheduleOf([], true)];
  expect(modes.map(({ mode }) => mode)).toEqual(['single', 'custom', 'custom', 'custom']);
});

test('a range waits for a later date, and ends after 60', () => {
  expect(pickInRange({ first: '2025-01-15' }, '2025-01-12').edges).toEqual({ first: '2025-01-12' });
  expect(pickInRange({ first: '2025-01-15', last: '2025-01-16' }, '2025-01-20').days).toEqual(['2025-01-20']);
  const { edges, days } = pickInRange({ first: '2025-01-10' }, '2025-04-10');
  expect([edges.last, days.length]).toEqual(['2025-03-10', 60]);
  expect(toggleDay(days, '2025-04-01')).toHaveLength(60);
  expect(toggleDay(['2025-01-12'], '2025-01-12')).toEqual(['2025-01-12']);
});

test('weekly dates join the others, and stop where the calendar does', () => {
  expect(weekly(['2025-03-21', '2025-03-23'], 8)).toEqual(['2025-03-21', '2025-03-23', '2025-03-28', '2025-04-04']);
});
