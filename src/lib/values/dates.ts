import { rightNow } from '../clock';

/** A time as it arrives: ISO text, a plain day ("2025-03-05"), epoch milliseconds or a date. */
export type Moment = string | number | Date | null | undefined;

function momentOf(moment: Moment, zone: '' | '+05:30'): Date | null {
  const isPlainDay = typeof moment === 'string' && /^\d{4}-\d\d-\d\d$/.test(moment);
  const date = new Date(isPlainDay ? `${moment}T00:00:00${zone}` : (moment ?? Number.NaN));
  return Number.isNaN(date.getTime()) ? null : date;
}

/** Null for what is missing or unreadable. A plain day is that day on the phone, not midnight in London. */
export const toDate = (moment: Moment): Date | null => momentOf(moment, '');

const DATE_STYLES = {
  /** 05 Mar 2025 */
  day: { day: '2-digit', month: 'short', year: 'numeric' },
  /** 5 Mar */
  dayMonth: { day: 'numeric', month: 'short' },
  /** 5/3/2025 */
  digits: { day: 'numeric', month: 'numeric', year: 'numeric' },
  /** March */
  month: { month: 'long' },
  /** March 2025 */
  monthYear: { month: 'long', year: 'numeric' },
  /** 6:30 pm */
  time: { hour: 'numeric', minute: '2-digit' },
  /** 06:30 pm, beside every message of a chat */
  chatTime: { hour: '2-digit', minute: '2-digit' },
  /** 5 Mar 2025, 6:30 pm */
  dayTime: { day: 'numeric', month: 'short', year: 'numeric', hour: 'numeric', minute: '2-digit' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

export type DateStyle = keyof typeof DATE_STYLES | Intl.DateTimeFormatOptions;

// Making a formatter takes milliseconds on Android, too long to do for each row of a list.
const formatters = new Map<string, Intl.DateTimeFormat>();

/** What Hindi says before the hour, where English has am or pm after it. */
export function partOfDay(hour: number): string {
  if (hour < 4 || hour >= 20) return 'रात';
  if (hour < 12) return 'सुबह';
  return hour < 16 ? 'दोपहर' : 'शाम';
}

// Android and browsers write the half of the day in Latin letters or in words that nobody says.
const HINDI_HALF_DAY = /(\d{1,2}:\d\d)\s*(?:am|pm|पूर्वाह्न|अपराह्न)/i;

function written(date: Date | null, lang: string, style: DateStyle, timeZone?: string): string {
  if (!date) return '';
  const locale = lang === 'hi' ? 'hi-IN' : 'en-IN';
  const options = { ...(typeof style === 'string' ? DATE_STYLES[style] : style), timeZone };
  const key = locale + JSON.stringify(options);
  const formatter = formatters.get(key) ?? new Intl.DateTimeFormat(locale, options);
  formatters.set(key, formatter);
  const text = formatter.format(date);
  if (lang !== 'hi') return text;
  const hour = timeZone ? indiaClock(date).hours : date.getHours();
  return text.replace(HINDI_HALF_DAY, `${partOfDay(hour)} $1`);
}

/** In the reader's language and the phone's time zone. Empty for a missing or unreadable time. */
export const formatDate = (moment: Moment, lang: string, style: DateStyle = 'day'): string =>
  written(toDate(moment), lang, style);

/** The same by India's clock wherever the phone is: for what takes place in the city, such as an event. */
export const formatIndiaDate = (moment: Moment, lang: string, style: DateStyle = 'day'): string =>
  written(momentOf(moment, '+05:30'), lang, style, 'Asia/Kolkata');

const INDIA_OFFSET_MS = 330 * 60_000;

/** "2025-03-05" by India's clock, which daily limits follow wherever the phone is. */
export const indiaDay = (at: Date | number = rightNow()): string =>
  new Date(Number(at) + INDIA_OFFSET_MS).toISOString().slice(0, 10);

/** "2025-03" by India's clock: the key of a month's reward pool. */
export const indiaMonth = (at?: Date | number): string => indiaDay(at).slice(0, 7);

/** What a calendar and a clock in India show. Months and weekdays count from 0, and the week begins on Sunday. */
export function indiaClock(at: Date | number = rightNow()) {
  const there = new Date(Number(at) + INDIA_OFFSET_MS);
  return {
    year: there.getUTCFullYear(),
    month: there.getUTCMonth(),
    day: there.getUTCDate(),
    weekday: there.getUTCDay(),
    hours: there.getUTCHours(),
    minutes: there.getUTCMinutes(),
  };
}

/** The moment at which India's clock shows such a time on a day such as "2025-03-05". */
export const indiaTime = (day: string, hours = 0, minutes = 0): Date =>
  new Date(Date.parse(`${day}T00:00:00+05:30`) + (60 * hours + minutes) * 60_000);
