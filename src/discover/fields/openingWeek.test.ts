/*
 * Checks that whatever was stored becomes a full week, and that a time is split into two-digit
 * parts, with the usual hours in place of what can't be used.
 */
import { expect, test } from 'vitest';
import { DAYS, likeMonday, partsOf, weekOf } from './openingWeek';

const USUAL = { open: '09:00', close: '18:00', closed: false };

test('a week holds every day, whatever was stored', () => {
  const night = { open: '18:00', close: '02:00' };
  // Three oddities at once: a day stored as a plain string, a short day name that weekOf doesn't
  // read, and a day with nothing but its closed flag, which still gets the usual times.
  const week = weekOf({ monday: night, tuesday: 'closed' as never, mon: night, sunday: { closed: true } });
  expect(week).toMatchObject({
    monday: { ...night, closed: false },
    tuesday: USUAL,
    wednesday: USUAL,
    sunday: { ...USUAL, closed: true },
  });
  expect(Object.values(likeMonday(week))).toEqual(DAYS.map(() => ({ ...night, closed: false })));
});

test.each([
  ['9:05', '09', '05'],
  ['27:00', '23', '00'],
  ['', '09', '00'],
  ['noon', '09', '00'],
])('the time %j opens at %s and %s', (time, ...parts) => {
  expect(partsOf(time)).toEqual(parts);
});
