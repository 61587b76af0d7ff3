/** "2025-03-05", a date on the phone's calendar. Sorted as text, keys are in the order of their dates. */
export type DayKey = string;
export type TimeOfDay = { h: number; m: number };

export const MAX_AHEAD_DAYS = 90;

export const twoDigits = (number: number) => String(number).padStart(2, '0');

export const keyOf = (date: Date): DayKey =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

export const timeOf = (date: Date): TimeOfDay => ({ h: date.getHours(), m: date.getMinutes() });

export function combine(key: DayKey, { h, m }: TimeOfDay): Date {
  const [year = 0, month = 1, day = 1] = key.split('-').map(Number);
  return new Date(year, month - 1, day, h, m);
}

export const fromKey = (key: DayKey) => combine(key, { h: 0, m: 0 });
