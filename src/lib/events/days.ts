import { indiaClock, indiaDay, indiaTime } from '../values/dates';

// All by India's clock, which knows no summer time: each day has 24 hours.

export const HOUR_MS = 3_600_000;
export const DAY_MS = 24 * HOUR_MS;
/** To people, a night out still belongs to the day on which it began. */
const DAY_STARTS_AT = 4;

export const startOfDay = (date: Date) => indiaTime(indiaDay(date));

export const addDays = (date: Date, days: number) => new Date(+date + days * DAY_MS);

/** By the calendar. */
export const daysApart = (from: Date, to: Date) => (+startOfDay(to) - +startOfDay(from)) / DAY_MS;

export const logicalDayStart = (time: Date) =>
  startOfDay(indiaClock(time).hours < DAY_STARTS_AT ? addDays(time, -1) : time);

/** In days that run from 04:00 to 04:00. */
export const daysBetween = (from: Date, to: Date) => daysApart(logicalDayStart(from), logicalDayStart(to));

/** After midnight nobody can tell which day "tomorrow" is, so the coming evening is called by its date. */
export const isTomorrow = (time: Date, now: Date) =>
  daysBetween(now, time) === 1 && indiaClock(now).hours >= DAY_STARTS_AT;

export const isSameDay = (a: Date, b: Date) => daysBetween(a, b) === 0;

/** Only the end counts to the day before when it lies in the small hours. */
export const spanInDays = (start: Date, end: Date) => daysApart(start, logicalDayStart(end));
