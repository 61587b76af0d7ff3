import { expect, test } from 'vitest';
import { categoryLabel, priceLabel, setCategoryRegistry } from './labels';
import { getFeedBucket, getScheduleState } from './occurrences';
import { formatScheduleLine, formatWholeSchedule, getLiveStatusLine, getWhenBadge } from './scheduleTexts';
import { formatDay, formatTimeRange } from './timeTexts';

/** By India's clock. 1 January 2024 is a Monday. */
const jan = (day: number, hour: number, minute = 0) => new Date(Date.UTC(2024, 0, day, hour - 5, minute - 30));
const on = (...starts: Date[]) => ({ occurrences: starts.map((startsAt) => ({ startsAt })) });

test.each([
  [jan(5, 7, 5), null, '7:05 AM', 'सुबह 7:05'],
  [jan(5, 0, 30), jan(5, 0, 30), '12:30 AM', 'रात 12:30'],
  [jan(5, 19), jan(5, 21), '7 – 9 PM', 'शाम 7 – रात 9'],
  [jan(5, 17), jan(5, 19), '5 – 7 PM', 'शाम 5 – 7'],
  [jan(5, 23), jan(6, 1), '11 PM – 1 AM', 'रात 11 – 1'],
  [jan(5, 17), jan(6, 18), '5 PM – 6 PM', 'शाम 5 – शाम 6'],
])('formatTimeRange from %s to %s', (start, end, en, hi) => {
  expect([formatTimeRange(start, end), formatTimeRange(start, end, 'hi')]).toEqual([en, hi]);
});

test.each([
  [jan(6, 4), jan(7, 20), 'Tomorrow'],
  [jan(6, 2), jan(6, 20), 'Sat, 6 Jan'],
  [jan(6, 21), jan(7, 1), 'Sun, 7 Jan'],
  [jan(1, 12), jan(6, 12), 'Saturday'],
  [jan(1, 20), jan(3, 3, 45), 'Wed, 3 Jan'],
  [jan(1, 12), jan(8, 12), 'Mon, 8 Jan'],
  [jan(1, 12), new Date('2025-01-05T12:00+05:30'), 'Sun, 5 Jan 2025'],
])('formatDay at %s of %s', (now, time, day) => expect(formatDay(time, { now })).toBe(day));

test('an event without an end runs for three hours, and one without dates is over', () => {
  expect(getScheduleState(on(jan(5, 10)), jan(5, 13))).toMatchObject({ isRunning: true, next: null, isOver: false });
  expect(getScheduleState(on(jan(5, 10)), jan(5, 13, 1)).isOver).toBe(true);
  expect(getScheduleState(on())).toMatchObject({ isOver: true, dayIndex: 0, first: null });
});

const run = on(jan(5, 18), jan(6, 18), jan(7, 18));

test.each([
  [on(jan(2, 19)), jan(1, 12), 'Tomorrow, 7 PM', null],
  [run, jan(1, 12), 'Fri – Sun, 5–7 Jan', null],
  [run, jan(6, 12), 'Fri – Sun, 5–7 Jan', 'Next is day 2 of 3: today, 6 PM'],
  [run, jan(6, 19), 'Day 2 of 3 · ends tomorrow', 'On now · day 2 of 3 · 6 PM'],
  [on(jan(31, 18), jan(32, 18)), jan(40, 12), '31 Jan – 1 Feb', 'This event is over'],
  [on(jan(6, 18), jan(13, 18), jan(20, 18)), jan(3, 12), 'Saturday, 6 PM +2 more', null],
  [{ ...on(jan(1, 18)), calledOffAt: jan(2, 9) }, jan(3, 12), 'Called off', 'Called off'],
])('schedule line and live line, case %#', (event, now, line, live) => {
  expect([formatScheduleLine(event, { now }), getLiveStatusLine(event, { now })]).toEqual([line, live]);
});

test('what is sent to somebody names the date, which "tomorrow" is not when they read it', () => {
  const sent = (event: Parameters<typeof formatScheduleLine>[0], now: Date) =>
    formatScheduleLine(event, { now, isDated: true });
  expect([sent(on(jan(5, 19)), jan(4, 12)), sent(on(jan(5, 19)), jan(5, 20)), sent(run, jan(6, 19))]).toEqual([
    'Fri, 5 Jan, 7 PM',
    'Fri, 5 Jan, 7 PM',
    'Fri – Sun, 5–7 Jan',
  ]);
});

test('the page of an event with one date says until when it lasts', () => {
  const now = jan(4, 12);
  const evening = { occurrences: [{ startsAt: jan(5, 19), endsAt: jan(5, 21) }] };
  expect(formatWholeSchedule(evening, { now })).toBe('Tomorrow, 7 – 9 PM');
  expect(formatWholeSchedule(on(jan(5, 19)), { now })).toBe('Tomorrow, 7 PM');
  expect(formatWholeSchedule(on(jan(5, 18), jan(6, 18)), { now })).toBe('Fri – Sat, 5–6 Jan');
});

test.each([
  [jan(3, 12), jan(3, 11), 'now', 'Happening now'],
  [jan(3, 12), jan(3, 14, 59), 'today', 'Starting soon'],
  [jan(3, 12), jan(3, 15), 'today', 'Today'],
  [jan(3, 1), jan(3, 19), 'tomorrow', '3 Jan'],
  [jan(4, 12), jan(5, 12), 'tomorrow', 'Tomorrow'],
  [jan(1, 20), jan(3, 3, 45), 'week', '3 Jan'],
  [jan(2, 21), jan(3, 1), 'today', '3 Jan'],
  [jan(3, 12), jan(7, 12), 'weekend', '7 Jan'],
  [jan(5, 12), jan(7, 12), 'week', '7 Jan'],
  [jan(3, 12), jan(11, 12), 'later', '11 Jan'],
  [jan(3, 12), jan(2, 12), 'past', undefined],
])('bucket and badge at %s of %s', (now, start, bucket, badge) => {
  expect([getFeedBucket(on(start), now), getWhenBadge(on(start), { now })?.label]).toEqual([bucket, badge]);
});

test('categoryLabel keeps its names when a later load brings none', () => {
  expect(categoryLabel('LIVE_music')).toBe('Live music');
  setCategoryRegistry([{ id: 'music', label: 'Music', label_hi: 'संगीत' }]);
  setCategoryRegistry([]);
  expect(categoryLabel('music', 'hi')).toBe('संगीत');
});

test('priceLabel translates only what says nothing but "free"', () => {
  const labels = ['FREE', 'Rs. 0', 'Free entry', 'Rs 50'].map((entryFeeText) => priceLabel({ entryFeeText }, 'hi'));
  expect(labels).toEqual(['मुफ़्त', 'मुफ़्त', 'Free entry', 'Rs 50']);
});
