import { type Moment, toDate } from '@/lib/values/dates';
import { rightNow } from '../../clock';
import { safeArr } from '../rowValues';

/** One date of an event. It need not have an end. */
export type EventOccurrence = { startsAt: string; endsAt: string | null };
export type OccurrenceEntry = { starts_at: string; ends_at: string | null };
type Dated = { startsAt?: Moment; endsAt?: Moment; starts_at?: Moment; ends_at?: Moment };
export type OccurrenceInput = Dated | Moment;

const GRACE_MS = 30 * 60_000;
const HORIZON_MS = 90 * 86_400_000;
const MOST_DATES = 60;

/** Dates as the backend takes them: in order, each once, and none that is past, unreadable or too far ahead. */
export function toOccurrencePayload(items: readonly OccurrenceInput[] | null | undefined): OccurrenceEntry[] {
  const now = rightNow();
  const byStart = new Map<number, OccurrenceEntry>();
  for (const item of safeArr<OccurrenceInput>(items)) {
    const dated: Dated = item && typeof item === 'object' && !(item instanceof Date) ? item : { startsAt: item };
    const start = toDate(dated.startsAt ?? dated.starts_at);
    const end = toDate(dated.endsAt ?? dated.ends_at);
    if (!start || +start <= now - GRACE_MS || +start > now + HORIZON_MS || byStart.has(+start)) continue;
    byStart.set(+start, { starts_at: start.toISOString(), ends_at: end && end > start ? end.toISOString() : null });
  }
  return [...byStart]
    .sort(([a], [b]) => a - b)
    .slice(0, MOST_DATES)
    .map(([, entry]) => entry);
}

/** When an event begins and ends as a whole. The caller's own dates count only where there are no entries. */
export function summarizeSchedule(
  entries: readonly OccurrenceEntry[],
  eventDate?: string | null,
  eventEndDate?: string | null,
) {
  if (entries.length === 0) return { eventDate, eventEndDate: eventEndDate ?? null };
  const starts = entries.map((entry) => Date.parse(entry.starts_at));
  const ends = entries.map((entry) => Date.parse(entry.ends_at ?? entry.starts_at));
  return {
    eventDate: new Date(Math.min(...starts)).toISOString(),
    eventEndDate: new Date(Math.max(...ends)).toISOString(),
  };
}
