import { at, atf } from '@/design/texts/events';
import { rightDate } from '../clock';
import { indiaClock, indiaMonth } from '../values/dates';
import { HOUR_MS, isInSmallHours, isSameDay, isTomorrow } from './days';
import { type Days, FEED_BUCKET_KEYS, getScheduleState, occurrenceEnd, type Scheduled } from './occurrences';
import {
  formatDay,
  formatDayInline,
  formatDayMonth,
  formatTime,
  formatTimeRange,
  shortWeekday,
  type TextOptions,
} from './timeTexts';

const SOON_MS = 3 * HOUR_MS;

/** `days` are those that the reader has asked for. */
type WhenOptions = TextOptions & { days?: Days };

/** When an event is, in one line. `omitDay` is for a card whose badge or heading names the day already. */
export function formatScheduleLine(event: Scheduled, options: WhenOptions & { omitDay?: boolean } = {}): string {
  const { now = rightDate(), lang, days, isDated } = options;
  const state = getScheduleState(event, now, days);
  const { first, last, isMultiDay } = state;
  if (event.calledOffAt) return at('ev_called_off', lang);
  if (!first || !last) return '';
  if (state.isRunning && isMultiDay && !isDated) {
    const progress = atf('ev_day_x_of_y', lang, { n: state.dayIndex, total: state.dayCount });
    return `${progress} · ${atf('ev_ends_word', lang, { day: formatDayInline(last.startsAt, { now, lang }) })}`;
  }
  if (isMultiDay && !state.isSeries) return formatRun(first.startsAt, last.startsAt, { now, lang });

  const { startsAt, endsAt } = state.next ?? last;
  const omitDay = options.omitDay && !isInSmallHours(startsAt);
  const time = formatTime(startsAt, lang);
  const dayAndTime = `${formatDay(startsAt, { now, lang, isDated })}, ${time}`;
  if (!isMultiDay) return omitDay ? formatTimeRange(startsAt, endsAt, lang) : dayAndTime;
  const more = state.remainingCount - 1;
  return (omitDay ? time : dayAndTime) + (more > 0 ? ` ${atf('ev_plus_more', lang, { n: more })}` : '');
}

function formatRun(first: Date, last: Date, options: TextOptions): string {
  const end = formatDayMonth(last, options);
  if (indiaMonth(first) !== indiaMonth(last)) return `${formatDayMonth(first, options)} – ${end}`;
  return `${shortWeekday(first, options.lang)} – ${shortWeekday(last, options.lang)}, ${indiaClock(first).day}–${end}`;
}

export type WhenBadge = { label: string; tone: 'live' | 'urgent' | 'soon' | 'neutral' };

export function getWhenBadge(event: Scheduled, { now = rightDate(), lang, days }: WhenOptions = {}): WhenBadge | null {
  const { isOver, isRunning, next } = getScheduleState(event, now, days);
  if (event.calledOffAt) return { label: at('ev_called_off', lang), tone: 'neutral' };
  if (isOver) return null;
  if (isRunning) return { label: at('ev_happening_now', lang), tone: 'live' };
  if (!next) return null;
  if (+next.startsAt - +now < SOON_MS) return { label: at('ev_starting_soon2', lang), tone: 'urgent' };
  if (isSameDay(next.startsAt, now) && !isInSmallHours(next.startsAt))
    return { label: at('ev_bucket_today', lang), tone: 'urgent' };
  if (isTomorrow(next.startsAt, now)) return { label: at('ev_bucket_tomorrow', lang), tone: 'soon' };
  return { label: formatDayMonth(next.startsAt, { now, lang }), tone: 'neutral' };
}

export type ScheduleRow = ReturnType<typeof getScheduleRows>[number];

export function getScheduleRows(event: Scheduled, { now = rightDate(), lang }: TextOptions = {}) {
  const { occurrences, current } = getScheduleState(event, now);
  return occurrences.map((occurrence, place) => {
    const { startsAt, endsAt } = occurrence;
    return {
      key: startsAt.toISOString(),
      index: place + 1,
      day: formatDay(startsAt, { now, lang }),
      dayShort: `${shortWeekday(startsAt, lang)} ${formatDayMonth(startsAt, { now: startsAt, lang })}`,
      time: formatTimeRange(startsAt, endsAt, lang),
      isToday: isSameDay(startsAt, now),
      isPast: occurrenceEnd(occurrence) < now,
      isCurrent: occurrence === current,
      startsAt,
      endsAt,
    };
  });
}

/** When an event is, on a page of its own: a single date says there until when, which has no row below. */
export function formatWholeSchedule(event: Scheduled, options: TextOptions = {}): string {
  const [only, ...others] = getScheduleRows(event, options);
  return only && others.length === 0 && !event.calledOffAt
    ? `${only.day}, ${only.time}`
    : formatScheduleLine(event, options);
}

/** Says that an event is on, between two of its days, over or called off. Nothing before it has begun. */
export function getLiveStatusLine(event: Scheduled, { now = rightDate(), lang }: TextOptions = {}): string | null {
  const { current, next, isMultiDay, hasStarted, isOver, dayIndex: n, dayCount: total } = getScheduleState(event, now);
  if (event.calledOffAt) return at('ev_called_off', lang);
  if (current) {
    const time = formatTimeRange(current.startsAt, current.endsAt, lang);
    return atf(isMultiDay ? 'ev_on_now_day' : 'ev_on_now_time', lang, { n, total, time });
  }
  if (isMultiDay && hasStarted && next) {
    const day = formatDayInline(next.startsAt, { now, lang });
    return atf('ev_session_ended', lang, { n, total, day, time: formatTime(next.startsAt, lang) });
  }
  return isOver ? at('ev_ended', lang) : null;
}

export const getFeedBuckets = (lang = 'en') =>
  FEED_BUCKET_KEYS.map((key) => ({ key, label: at(`ev_bucket_${key}`, lang) }));
