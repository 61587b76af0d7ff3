import { indiaClock, indiaDay, indiaTime } from '@/lib/values/dates';

/** "2025-03-05", a date on India's calendar. Sorted as text, keys are in the order of their dates. */
export type DayKey = string;
export type TimeOfDay = { h: number; m: number };

export const MAX_AHEAD_DAYS = 90;

export const twoDigits = (number: number) => String(number).padStart(2, '0');

export const keyOf = (date: Date): DayKey => indiaDay(date);

export function timeOf(date: Date): TimeOfDay {
  const { hours, minutes } = indiaClock(date);
  return { h: hours, m: minutes };
}

export const combine = (key: DayKey, { h, m }: TimeOfDay): Date => indiaTime(key, h, m);

export const fromKey = (key: DayKey) => indiaTime(key);
