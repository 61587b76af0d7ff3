import { at, atf } from '@/design/texts/events';
import { daysApart } from '@/lib/events/days';
import { formatDay, formatDayMonth, formatTime } from '@/lib/events/timeTexts';
import { combine, fromKey } from './dayKeys';
import type { ScheduleChoice } from './scheduleValue';

/** What has been chosen, in one line. */
export function scheduleSummary({ days, startTime, endTime, sameTime }: ScheduleChoice, lang: string): string {
  const [first, last, n] = [days[0], days[days.length - 1], days.length];
  if (!first || !last) return at('evs_pick_date', lang);
  if (!startTime) return at('evs_pick_time', lang);
  const start = combine(first, startTime);
  const time = formatTime(start, lang) + (endTime ? ` – ${formatTime(combine(first, endTime), lang)}` : '');
  const day = formatDay(start, { lang });
  if (n === 1) return `${day} · ${time}`;
  if (daysApart(start, fromKey(last)) === n - 1) {
    const dates = `${formatDayMonth(start, { lang })} – ${formatDayMonth(fromKey(last), { lang })}`;
    const daily = sameTime ? `${time} ${at('evs_each_day', lang)}` : at('evs_times_per_date', lang);
    return `${dates} · ${daily} ${atf('evs_days_count', lang, { n })}`;
  }
  const times = sameTime ? time : at('evs_times_per_date', lang);
  return [atf('evs_n_dates', lang, { n }), atf('evs_next_date', lang, { day }), times].join(' · ');
}
