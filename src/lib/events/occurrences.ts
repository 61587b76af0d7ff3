import { rightDate } from '../clock';
import { indiaClock, type Moment, toDate } from '../values/dates';
import { addDays, daysBetween, HOUR_MS, logicalDayStart, spanInDays, startOfDay } from './days';

const ASSUMED_LENGTH_MS = 3 * HOUR_MS;
const MOST_DAYS = 60;

export type Occurrence = { startsAt: Date; endsAt: Date | null };
type GivenOccurrence = { startsAt?: Moment; endsAt?: Moment; starts_at?: Moment; ends_at?: Moment };
/** What is read of an event. */
export type Scheduled =
  { occurrences?: readonly GivenOccurrence[] | null; eventDate?: Moment; eventEndDate?: Moment } | null | undefined;

export const occurrenceEnd = ({ startsAt, endsAt }: Occurrence) => endsAt ?? new Date(+startsAt + ASSUMED_LENGTH_MS);

/** Earliest first. An event that was read without them gets one for each day from its start to its end. */
export function getOccurrences(event: Scheduled): Occurrence[] {
  const stored = (event?.occurrences ?? []).flatMap((given) => {
    const startsAt = toDate(given.startsAt ?? given.starts_at);
    return startsAt ? [{ startsAt, endsAt: toDate(given.endsAt ?? given.ends_at) }] : [];
  });
  if (stored.length > 0) return stored.sort((a, b) => +a.startsAt - +b.startsAt);

  const [start, end] = [toDate(event?.eventDate), toDate(event?.eventEndDate)];
  if (!start) return [];
  if (!end || spanInDays(start, end) <= 0) return [{ startsAt: start, endsAt: end }];
  return Array.from({ length: Math.min(spanInDays(start, end) + 1, MOST_DAYS) }, (_, day) => {
    const startsAt = addDays(start, day);
    const endsAt = new Date(+startOfDay(startsAt) + +end - +startOfDay(end));
    return { startsAt, endsAt: endsAt > startsAt ? endsAt : addDays(endsAt, 1) };
  });
}

export type ScheduleState = ReturnType<typeof getScheduleState>;

export function getScheduleState(event: Scheduled, now = rightDate()) {
  const occurrences = getOccurrences(event);
  const first = occurrences[0] ?? null;
  const last = occurrences[occurrences.length - 1] ?? null;
  const current = occurrences.find((one) => one.startsAt <= now && now <= occurrenceEnd(one)) ?? null;
  const next = occurrences.find((one) => occurrenceEnd(one) > now) ?? null;
  const shown = current ?? next;
  return {
    occurrences,
    dayCount: occurrences.length,
    isMultiDay: occurrences.length > 1,
    /** There are days without it in between. */
    isSeries: occurrences.some(({ startsAt }, place) => {
      const before = occurrences[place - 1];
      return before !== undefined && daysBetween(before.startsAt, startsAt) > 1;
    }),
    current,
    next,
    first,
    last,
    hasStarted: first !== null && now >= first.startsAt,
    isRunning: current !== null,
    isOver: last === null || occurrenceEnd(last) < now,
    dayIndex: shown ? occurrences.indexOf(shown) + 1 : occurrences.length,
    remainingCount: occurrences.filter(({ startsAt }) => startsAt > now).length,
  };
}

export const FEED_BUCKET_KEYS = ['now', 'today', 'tomorrow', 'weekend', 'week', 'later'] as const;
export type FeedBucket = (typeof FEED_BUCKET_KEYS)[number];

const isFridayToSunday = (date: Date) => [5, 6, 0].includes(indiaClock(date).weekday);

/** Once the weekend has begun, its events are today's and tomorrow's. Who asks for the weekend means them. */
export function isThisWeekend(event: Scheduled, now = rightDate()): boolean {
  const today = logicalDayStart(now);
  const { next } = getScheduleState(event, now);
  if (!next || !isFridayToSunday(today)) return false;
  return daysBetween(now, next.startsAt) <= (7 - indiaClock(today).weekday) % 7;
}

export function getFeedBucket(event: Scheduled, now = rightDate()): FeedBucket | 'past' {
  const { isOver, isRunning, next } = getScheduleState(event, now);
  if (isOver) return 'past';
  if (isRunning) return 'now';
  if (!next) return 'past';
  const days = daysBetween(now, next.startsAt);
  if (days <= 0) return 'today';
  if (days === 1) return 'tomorrow';
  if (days <= 6 && !isFridayToSunday(now) && isFridayToSunday(next.startsAt)) return 'weekend';
  return days <= 7 ? 'week' : 'later';
}
