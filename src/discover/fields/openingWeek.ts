import type { DayHours, OperatingHours } from '@/lib/api/discover/placeRecords';

/** The days as they are stored, with the names under which their texts stand. */
export const DAYS = [
  ['monday', 'mon'],
  ['tuesday', 'tue'],
  ['wednesday', 'wed'],
  ['thursday', 'thu'],
  ['friday', 'fri'],
  ['saturday', 'sat'],
  ['sunday', 'sun'],
] as const;
export type Day = (typeof DAYS)[number][0];
export type Week = Record<Day, Required<DayHours>>;

const eachDay = (hours: (day: Day) => Required<DayHours>) =>
  Object.fromEntries(DAYS.map(([day]) => [day, hours(day)])) as Week;

/** Every day's hours, the usual ones where none are stored. */
export const weekOf = (stored: OperatingHours): Week =>
  eachDay((day) => {
    const hours = stored[day];
    const { open, close, closed } = typeof hours === 'object' && hours ? hours : ({} as DayHours);
    return { open: open || '09:00', close: close || '18:00', closed: closed === true };
  });

/** The first day's hours for all days. */
export const likeMonday = ({ monday }: Week): Week => eachDay(() => ({ ...monday }));

/** The hour and the minutes of a stored time, each in two digits. */
export function partsOf(time: string): [hour: string, minutes: string] {
  const [, hour, minutes] = /^(\d{1,2}):(\d{2})$/.exec(time || '09:00') ?? [];
  return hour && minutes ? [String(Math.min(Number(hour), 23)).padStart(2, '0'), minutes] : ['09', '00'];
}
