import { rightDate } from '../clock';
import { indiaClock, type Moment, toDate } from '../values/dates';
import { daysApart, daysBetween, HOUR_MS, isSameDay, logicalDayStart } from './days';

const ASSUMED_LENGTH_MS = 3 * HOUR_MS;

export type Occurrence = { startsAt: Date; endsAt: Date | null };
type GivenOccurrence = { startsAt?: Moment; endsAt?: Moment; starts_at?: Moment; ends_at?: Moment };
/** An event with all its dates: from fewer nobody can say when it is. One that was called off keeps those behind it. */
export type Scheduled = { occurrences?: readonly GivenOccurrence[] | null; calledOffAt?: Moment };

export const occurrenceEnd = ({ startsAt, endsAt }: Occurrence) => endsAt ?? new Date(+startsAt + ASSUMED_LENGTH_MS);

/** Earliest first. */
export const getOccurrences = ({ occurrences }: Scheduled): Occurrence[] =>
  (occurrences ?? [])
    .flatMap((given) => {
      const startsAt = toDate(given.startsAt ?? given.starts_at);
      return startsAt ? [{ startsAt, endsAt: toDate(given.endsAt ?? given.ends_at) }] : [];
    })
    .sort((a, b) => +a.startsAt - +b.startsAt);

/** The first and the last of some days, counted from today. */
export type Days = readonly [first: number, last: number];
const ALL_DAYS: Days = [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY];

/**
 * A night out belongs to the day on which it began. What begins after midnight is on its own date, and before that date's
 * four o'clock also "today" for whoever is still up.
 */
const firstDay = ({ startsAt }: Occurrence, now: Date) =>
  isSameDay(now, startsAt) ? 0 : daysApart(logicalDayStart(now), startsAt);
const lastDay = (one: Occurrence, now: Date) =>
  Math.max(daysApart(logicalDayStart(now), one.startsAt), daysBetween(now, occurrenceEnd(one)));

export type ScheduleState = ReturnType<typeof getScheduleState>;

/** `days` are those that somebody asks for: the current and the next date are then of these. */
export function getScheduleState(event: Scheduled, now = rightDate(), days = ALL_DAYS) {
  const occurrences = getOccurrences(event);
  const first = occurrences[0] ?? null;
  const last = occurrences[occurrences.length - 1] ?? null;
  const asked = occurrences.filter((one) => firstDay(one, now) <= days[1] && lastDay(one, now) >= days[0]);
  const current = asked.find((one) => one.startsAt <= now && now <= occurrenceEnd(one)) ?? null;
  const next = asked.find((one) => occurrenceEnd(one) > now) ?? null;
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

export function getFeedBucket(event: Scheduled, now = rightDate(), days?: Days): FeedBucket | 'past' {
  const { isOver, isRunning, next } = getScheduleState(event, now, days);
  if (isOver) return 'past';
  if (isRunning) return 'now';
  if (!next) return 'past';
  const ahead = firstDay(next, now);
  if (ahead <= 0) return 'today';
  if (ahead === 1) return 'tomorrow';
  if (ahead <= 6 && !isFridayToSunday(now) && isFridayToSunday(next.startsAt)) return 'weekend';
  return ahead <= 7 ? 'week' : 'later';
}
