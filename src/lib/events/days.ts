// All on the phone's own clock.

export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;
/** To people, a night out still belongs to the day on which it began. */
const DAY_STARTS_AT = 4;

export const startOfDay = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate());

export function addDays(date: Date, days: number): Date {
  const moved = new Date(date);
  moved.setDate(moved.getDate() + days);
  return moved;
}

/** By the calendar. Rounded, as a day may have 23 or 25 hours. */
export const daysApart = (from: Date, to: Date) => Math.round((+startOfDay(to) - +startOfDay(from)) / DAY_MS);

export const logicalDayStart = (time: Date) => startOfDay(time.getHours() < DAY_STARTS_AT ? addDays(time, -1) : time);

/** In days that run from 04:00 to 04:00. */
export const daysBetween = (from: Date, to: Date) => daysApart(logicalDayStart(from), logicalDayStart(to));

export const isSameDay = (a: Date, b: Date) => daysBetween(a, b) === 0;

/** Only the end counts to the day before when it lies in the small hours. */
export const spanInDays = (start: Date, end: Date) => daysApart(start, logicalDayStart(end));
