import { tDay, tDayShort, tWord } from '@/constants/discover/discoverI18n';
import { rightDate } from '../clock';
import { indiaClock } from '../values/dates';

const DAYS = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'] as const;
type DayKey = (typeof DAYS)[number];
const LONG_KEY: Record<DayKey, string> = {
  mon: 'monday',
  tue: 'tuesday',
  wed: 'wednesday',
  thu: 'thursday',
  fri: 'friday',
  sat: 'saturday',
  sun: 'sunday',
};

type Stored = Record<string, unknown>;
type Day = { closed: true } | { closed: false; open: unknown; close: unknown } | { closed: false; words: string };

const asRecord = (value: unknown): Stored | undefined =>
  typeof value === 'object' && value ? (value as Stored) : undefined;

/** A time as it was typed. What is none at all, in a place that a tampered phone has posted, must not break a list. */
const typed = (time: unknown): string => (typeof time === 'object' ? '' : String(time ?? '').trim());

const weekdayOf = (moment: Date) => (indiaClock(moment).weekday + 6) % 7;

/** What is stored for a day, counted from Monday. Older places have it under short names, as words or in flat fields. */
function dayOf(hours: Stored, weekday: number): Day | undefined {
  const short = DAYS[(weekday + 7) % 7] as DayKey;
  const long = LONG_KEY[short];
  const entry = hours[short] || hours[long];
  if (typeof entry === 'string' && entry.trim()) {
    const words = entry.trim();
    return words.toLowerCase() === 'closed' ? { closed: true } : { closed: false, words };
  }
  const flat = (ending: string) => hours[`${short}_${ending}`] ?? hours[`${long}_${ending}`];
  const day = asRecord(entry) ?? { open: flat('open'), close: flat('close'), closed: flat('closed') };
  if (day.closed === true || day.is_closed === true) return { closed: true };
  const [open, close] = [day.open || day.from, day.close || day.to];
  return open || close ? { closed: false, open, close } : undefined;
}

const CLOCK = /^(\d{1,2})\s*[:.]?\s*(\d{2})?$/;
const HALF_DAY = /^(\d.*?)\s*([ap])\.?m\.?$/i;

/** "18:00" as "6:00 PM". What is no time stays as it is. */
export function formatTime12h(time: unknown): string {
  const text = typed(time);
  const halves = HALF_DAY.exec(text);
  if (halves) return `${halves[1]} ${halves[2]?.toUpperCase()}M`;
  const [, hours, minutes = '00'] = CLOCK.exec(text) ?? [];
  if (!hours || Number(hours) > 24 || Number(minutes) > 59) return text;
  const hour = Number(hours) % 24;
  return `${hour % 12 || 12}:${minutes} ${hour < 12 ? 'AM' : 'PM'}`;
}

export const formatTimeRange = (open: unknown, close: unknown): string =>
  [formatTime12h(open), formatTime12h(close)].filter(Boolean).join(' – ');

export type HoursRow = { key: DayKey; day: string; text: string; closed: boolean; isToday: boolean };

/** A place's week from Monday on, without the days that it says nothing of. */
export function normalizeOperatingHours(operatingHours: unknown, lang = 'en'): { is24x7: boolean; rows: HoursRow[] } {
  const hours = asRecord(operatingHours);
  if (!hours) return { is24x7: false, rows: [] };
  const today = weekdayOf(rightDate());
  const rows = DAYS.flatMap((key, weekday) => {
    const stored = dayOf(hours, weekday);
    if (!stored) return [];
    const text = stored.closed
      ? tWord('closed', lang)
      : 'words' in stored
        ? stored.words
        : formatTimeRange(stored.open, stored.close);
    return [{ key, day: tDay(key, lang), text, closed: stored.closed, isToday: weekday === today }];
  });
  return { is24x7: [hours.is24_7, hours.is_24_7, hours.open_24_7].includes(true), rows };
}

/** "Mon–Sat" or "Mon, Wed–Fri": who reads that a shop is open must not stand before a closed door. */
function daysInWords(days: DayKey[], lang: string): string {
  if (days.length === 7) return tWord('daily', lang);
  const runs: DayKey[][] = [];
  for (const day of days) {
    const before = runs.at(-1)?.at(-1);
    if (before && DAYS.indexOf(day) === DAYS.indexOf(before) + 1) runs.at(-1)?.push(day);
    else runs.push([day]);
  }
  const ends = (run: DayKey[]) => [...new Set([run[0], run.at(-1)])];
  return runs
    .map((run) =>
      ends(run)
        .map((day) => day && tDayShort(day, lang))
        .join('–'),
    )
    .join(', ');
}

/** The days of a doctor, stored as "Mon" in the order in which they were chosen. */
export function doctorDays(days: unknown, lang = 'en'): string {
  const chosen = Array.isArray(days) ? days.map((day) => typed(day).toLowerCase()) : [];
  return daysInWords(
    DAYS.filter((day) => chosen.includes(day)),
    lang,
  );
}

/** A place's whole week, for whoever checks it. */
export function weekInWords(operatingHours: unknown, lang = 'en'): string {
  const { is24x7, rows } = normalizeOperatingHours(operatingHours, lang);
  return is24x7 ? tWord('open24', lang) : rows.map(({ day, text }) => `${day}: ${text}`).join('\n');
}

/** A place's hours in a few words, for a card. */
export function summarizeOperatingHours(operatingHours: unknown, lang = 'en'): string {
  const { is24x7, rows } = normalizeOperatingHours(operatingHours, lang);
  if (is24x7) return tWord('open24', lang);
  if (rows.length === 0) return '';
  const open = rows.filter(({ closed }) => !closed);
  const [first] = open;
  if (!first) return tWord('tempClosed', lang);
  if (open.every(({ text }) => text === first.text)) {
    const days = open.map(({ key }) => key);
    return `${daysInWords(days, lang)} · ${first.text}`;
  }
  const today = rows.find(({ isToday }) => isToday);
  return today ? `${tWord('today', lang)} · ${today.text}` : `${tDayShort(first.key, lang)} · ${first.text}`;
}

function minutesOf(time: unknown): number | undefined {
  const [, hours, minutes = 0] = CLOCK.exec(typed(time)) ?? [];
  return hours ? Number(hours) * 60 + Number(minutes) : undefined;
}

function spanOf(day: Day | undefined) {
  if (!day || !('open' in day)) return undefined;
  const [from, to] = [minutesOf(day.open), minutesOf(day.close)];
  return from === undefined || to === undefined ? undefined : { from, to, pastMidnight: to <= from };
}

/**
 * Whether such hours are open at a moment; null where they don't say. Hours that end at or before their beginning run
 * past midnight, so that the morning belongs to the day before. The backend's own form of this rule is is_open_at().
 */
export function isOpenAt(operatingHours: unknown, moment: Date): boolean | null {
  const hours = asRecord(operatingHours);
  if (!hours) return null;
  if (hours.is24_7 === true || hours.is_24_7 === true) return true;
  const { hours: hour, minutes } = indiaClock(moment);
  const now = hour * 60 + minutes;
  const before = dayOf(hours, weekdayOf(moment) - 1);
  const night = spanOf(before);
  if (night?.pastMidnight && now < night.to) return true;
  const today = dayOf(hours, weekdayOf(moment));
  if (today?.closed) return false;
  const span = spanOf(today);
  if (!span) return null;
  if (!span.pastMidnight) return now >= span.from && now < span.to;
  return now >= span.from || (!before && now < span.to);
}

export const isOpenNow = (operatingHours: unknown): boolean | null => isOpenAt(operatingHours, rightDate());

/** The owner's switch closes a place whatever its hours say, and opens one whose hours say nothing. */
export function resolvePlaceOpenState(
  place: { isOpen?: boolean | null; operatingHours?: unknown } | null | undefined,
): boolean | null {
  if (!place) return null;
  if (place.isOpen === false) return false;
  return isOpenNow(place.operatingHours) ?? (place.isOpen || null);
}
