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

export const logicalDayStart = (time: Date) => startOfDay(isInSmallHours(time) ? addDays(time, -1) : time);

/** In days that run from 04:00 to 04:00. */
export const daysBetween = (from: Date, to: Date) => daysApart(logicalDayStart(from), logicalDayStart(to));

/** Nobody can tell which day "today" or "tomorrow" is for what begins then, so it is called by its date. */
export const isInSmallHours = (time: Date) => indiaClock(time).hours < DAY_STARTS_AT;

/** Nor can anybody tell it then of the coming evening. */
export const isTomorrow = (time: Date, now: Date) =>
  daysBetween(now, time) === 1 && !isInSmallHours(time) && !isInSmallHours(now);

export const isSameDay = (a: Date, b: Date) => daysBetween(a, b) === 0;
