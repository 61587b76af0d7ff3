import { rightDate, rightNow } from '@/lib/clock';
import { addDays, DAY_MS, daysApart, HOUR_MS } from '@/lib/events/days';
import type { Occurrence } from '@/lib/events/occurrences';
import { combine, type DayKey, fromKey, keyOf, MAX_AHEAD_DAYS, type TimeOfDay, timeOf } from './dayKeys';

export const MAX_DATES = 60;
const DAY_MINUTES = 24 * 60;
export const MODES = ['single', 'range', 'custom'] as const;
export type Mode = (typeof MODES)[number];

type Times = { start: TimeOfDay | null; end: TimeOfDay | null };

/** What somebody has chosen in the schedule field. */
export type ScheduleChoice = {
  mode: Mode;
  /** Earliest first. */
  days: DayKey[];
  /** Null until somebody says it: a proposed one would be posted unread. */
  startTime: TimeOfDay | null;
  endTime: TimeOfDay | null;
  /** Count only while `sameTime` is off. */
  perDayTimes: Record<DayKey, Times>;
  sameTime: boolean;
};
export type ScheduleValue = ScheduleChoice & { occurrences: Occurrence[] };

/** The two ends of a range of dates, as far as they have been tapped. */
export type Edges = { first?: DayKey; last?: DayKey };

export const emptySchedule = (): ScheduleValue => ({
  mode: 'single',
  days: [],
  startTime: null,
  endTime: null,
  perDayTimes: {},
  sameTime: true,
  occurrences: [],
});

export function timesOn(day: DayKey, { days, sameTime, perDayTimes, startTime, endTime }: ScheduleChoice): Times {
  // One date alone has no list in which a time of its own would show.
  const own = sameTime || days.length === 1 ? undefined : perDayTimes[day];
  return { start: own?.start ?? startTime, end: own?.end ?? endTime };
}

const minutesOf = ({ h, m }: TimeOfDay) => 60 * h + m;

/** A new start takes the end with it, so that an event lasts as long as it did. */
export function startingAt(start: TimeOfDay, before: Times): Times {
  if (!before.end || !before.start) return { start, end: before.end };
  const end = (minutesOf(before.end) + minutesOf(start) - minutesOf(before.start) + DAY_MINUTES) % DAY_MINUTES;
  return { start, end: { h: Math.floor(end / 60), m: end % 60 } };
}

/**
 * An end that isn't after its start lies on the next day. What began more than an hour ago is left out. There are none until
 * each date has its time.
 */
export function withOccurrences(choice: ScheduleChoice): ScheduleValue {
  const days = [...choice.days].sort();
  const occurrences = days.flatMap((day) => {
    const { start, end } = timesOn(day, choice);
    if (!start) return [];
    const startsAt = combine(day, start);
    const endsAt = end && combine(day, end);
    return { startsAt, endsAt: endsAt && endsAt <= startsAt ? addDays(endsAt, 1) : endsAt };
  });
  const isComplete = occurrences.length === days.length;
  const coming = occurrences.filter(({ startsAt }) => +startsAt > rightNow() - HOUR_MS);
  return { ...choice, days, occurrences: isComplete ? coming : [] };
}

/**
 * The value that shows an event's coming dates, each with its own times where they differ. Where it has or had several, a tap
 * adds one: on the eve of a class's last evening its organiser adds the next, and would else have moved tomorrow's.
 */
export function scheduleOf(occurrences: Occurrence[], hasSeveral = occurrences.length > 1): ScheduleValue {
  const times = occurrences.map(({ startsAt, endsAt }) => ({ start: timeOf(startsAt), end: endsAt && timeOf(endsAt) }));
  const [first] = times;
  const mode = hasSeveral ? 'custom' : 'single';
  if (!first) return { ...emptySchedule(), mode };
  const sameTime = new Set(times.map((one) => JSON.stringify(one))).size === 1;
  const days = occurrences.map(({ startsAt }) => keyOf(startsAt));
  return {
    mode,
    days: [...new Set(days)],
    startTime: first.start,
    // A date without an end of its own would take the shared one.
    endTime: times.every(({ end }) => end) ? first.end : null,
    perDayTimes: sameTime ? {} : Object.fromEntries(days.map((day, place) => [day, times[place] ?? first])),
    sameTime,
    occurrences,
  };
}

export const isTooFarAhead = ({ startsAt }: Occurrence) => +startsAt > rightNow() + MAX_AHEAD_DAYS * DAY_MS;

export const daysInMode = (mode: Mode, days: DayKey[]): DayKey[] => (mode === 'single' ? days.slice(0, 1) : days);

/** The last date stays, and one too many is ignored. */
export function toggleDay(days: DayKey[], day: DayKey): DayKey[] {
  if (!days.includes(day)) return days.length < MAX_DATES ? [...days, day] : days;
  return days.length > 1 ? days.filter((other) => other !== day) : days;
}

export function pickInRange({ first, last }: Edges, day: DayKey): { edges: Edges; days: DayKey[] } {
  if (!first || last || day < first) return { edges: { first: day }, days: [day] };
  const length = Math.min(daysApart(fromKey(first), fromKey(day)) + 1, MAX_DATES);
  const days = Array.from({ length }, (_, place) => keyOf(addDays(fromKey(first), place)));
  return { edges: { first, last: days[length - 1] }, days };
}

/** Adds the same weekday as the earliest date's, as far as the calendar goes. */
export function weekly(days: DayKey[], weeks: number): DayKey[] {
  const [earliest] = days;
  if (!earliest) return [];
  const now = rightDate();
  const added = Array.from({ length: weeks }, (_, week) => addDays(fromKey(earliest), 7 * week)).filter(
    (date) => daysApart(now, date) <= MAX_AHEAD_DAYS,
  );
  return [...new Set([...days, ...added.map(keyOf)])].slice(0, MAX_DATES);
}
