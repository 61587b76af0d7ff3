import { rightDate } from '../clock';
import { indiaClock, type Moment, toDate } from '../values/dates';
import { daysBetween, HOUR_MS } from './days';

const ASSUMED_LENGTH_MS = 3 * HOUR_MS;

export type Occurrence = { startsAt: Date; endsAt: Date | null };
type GivenOccurrence = { startsAt?: Moment; endsAt?: Moment; starts_at?: Moment; ends_at?: Moment };
/** An event with all its dates: from fewer nobody can say when it is. */
export type Scheduled = { occurrences?: readonly GivenOccurrence[] | null };

export const occurrenceEnd = ({ startsAt, endsAt }: Occurrence) => endsAt ?? new Date(+startsAt + ASSUMED_LENGTH_MS);

/** Earliest first. */
export const getOccurrences = ({ occurrences }: Scheduled): Occurrence[] =>
  (occurrences ?? [])
    .flatMap((given) => {
      const startsAt = toDate(given.startsAt ?? given.starts_at);
      return startsAt ? [{ startsAt, endsAt: toDate(given.endsAt ?? given.ends_at) }] : [];
    })
    .sort((a, b) => +a.startsAt - +b.startsAt);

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

/** Whether any date still to come lies in these days, counted from today. */
export const isOnWithin = (event: Scheduled, [from, to]: readonly [number, number], now = rightDate()): boolean =>
  getOccurrences(event).some((one) => {
    const end = occurrenceEnd(one);
    return end > now && daysBetween(now, one.startsAt) <= to && daysBetween(now, end) >= from;
  });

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
