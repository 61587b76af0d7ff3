import { at, type TextKey } from '@/design/texts/events';
import { rightDate } from '@/lib/clock';
import { logicalDayStart } from '@/lib/events/days';
import {
  type Days,
  FEED_BUCKET_KEYS,
  type FeedBucket,
  getFeedBucket,
  getScheduleState,
  type Scheduled,
} from '@/lib/events/occurrences';
import { indiaClock } from '@/lib/values/dates';

const WHEN = {
  any: { label: 'evf_any_date', days: () => [0, Number.POSITIVE_INFINITY] },
  today: { label: 'evf_opt_today', days: () => [0, 0] },
  tomorrow: { label: 'evf_opt_tomorrow', days: () => [1, 1] },
  weekend: { label: 'evf_opt_weekend', days: (sunday) => [sunday - 2, sunday] },
  week: { label: 'evf_opt_next7', days: () => [0, 7] },
} satisfies Record<string, { label: TextKey; days(sunday: number): Days }>;
export type When = keyof typeof WHEN;

export type EventFilterValue = {
  neighborhoodId: string | null;
  neighborhoodName: string;
  when: When;
  categoryId: string;
};

export const EMPTY_EVENT_FILTER: EventFilterValue = {
  neighborhoodId: null,
  neighborhoodName: '',
  when: 'any',
  categoryId: 'all',
};

export const isFilterActive = ({ neighborhoodId, when, categoryId }: EventFilterValue) =>
  neighborhoodId !== null || when !== 'any' || categoryId !== 'all';

export const getWhenOptions = (lang = 'en') =>
  (Object.keys(WHEN) as When[]).map((id) => ({ id, label: at(WHEN[id].label, lang) }));

/** Fewer events read better as one list. */
const SECTION_MIN_EVENTS = 8;

/** The first event of a section carries its heading. */
export type EventRow<Event> = { id: string; event: Event; heading?: { bucket: FeedBucket; count: number } };

/** The events of a time window: bucket by bucket where there are enough for that, else in the order given. */
export function arrangeEvents<Event extends Scheduled & { id: string }>(
  events: Event[],
  when: When,
  now = rightDate(),
) {
  const days: Days = WHEN[when].days((7 - indiaClock(logicalDayStart(now)).weekday) % 7);
  const visible = events
    .filter((event) => getScheduleState(event, now, days).next)
    .map((event) => ({ id: event.id, event, bucket: getFeedBucket(event, now, days) }));
  const grouped = visible.length >= SECTION_MIN_EVENTS && new Set(visible.map(({ bucket }) => bucket)).size > 1;
  const section = (bucket: FeedBucket) =>
    visible
      .filter((row) => row.bucket === bucket)
      .map((row, place, { length }) => (place === 0 ? { ...row, heading: { bucket, count: length } } : row));
  const rows: EventRow<Event>[] = grouped ? FEED_BUCKET_KEYS.flatMap(section) : visible;
  return { rows, grouped, days };
}
