import { rightDate } from '../clock';
import { indiaClock, type Moment, partOfDay, toDate } from '../values/dates';
import { daysBetween, isInSmallHours, isSameDay, isTomorrow } from './days';

export type TextOptions = {
  now?: Date;
  lang?: string;
  /** For words that somebody reads on another day, as in a message: they name the date, never "tomorrow". */
  isDated?: boolean;
};

const ENGLISH = {
  weekdays: 'Sunday Monday Tuesday Wednesday Thursday Friday Saturday'.split(' '),
  shortWeekdays: 'Sun Mon Tue Wed Thu Fri Sat'.split(' '),
  months: 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' '),
  today: 'Today',
  tomorrow: 'Tomorrow',
  yesterday: 'Yesterday',
};
const HINDI: typeof ENGLISH = {
  weekdays: 'रविवार सोमवार मंगलवार बुधवार गुरुवार शुक्रवार शनिवार'.split(' '),
  shortWeekdays: 'रवि सोम मंगल बुध गुरु शुक्र शनि'.split(' '),
  months: 'जन फ़र मार्च अप्रैल मई जून जुल अग सित अक्तू नव दिस'.split(' '),
  today: 'आज',
  tomorrow: 'कल',
  yesterday: 'बीता कल',
};

export const words = (lang?: string) => (lang === 'hi' ? HINDI : ENGLISH);

function periodWord(time: Date, lang?: string): string {
  const { hours } = indiaClock(time);
  if (lang === 'hi') return partOfDay(hours);
  return hours < 12 ? 'AM' : 'PM';
}

function clock(time: Date): string {
  const { hours, minutes } = indiaClock(time);
  return `${hours % 12 || 12}${minutes ? `:${String(minutes).padStart(2, '0')}` : ''}`;
}

/** "7:05 PM", "शाम 7:05" */
export function formatTime(moment: Moment, lang = 'en'): string {
  const time = toDate(moment);
  if (!time) return '';
  return lang === 'hi' ? `${periodWord(time, lang)} ${clock(time)}` : `${clock(time)} ${periodWord(time, lang)}`;
}

/** "5 – 7 PM", "शाम 5 – 7" */
export function formatTimeRange(from: Moment, to: Moment, lang = 'en'): string {
  const [start, end] = [toDate(from), toDate(to)];
  if (!start || !end || end <= start) return formatTime(start, lang);
  if (periodWord(start, lang) !== periodWord(end, lang) || !isSameDay(start, end))
    return `${formatTime(start, lang)} – ${formatTime(end, lang)}`;
  return lang === 'hi' ? `${formatTime(start, lang)} – ${clock(end)}` : `${clock(start)} – ${formatTime(end, lang)}`;
}

/** "6 Jan", with the year if it isn't this one. */
export function formatDayMonth(moment: Moment, { now = rightDate(), lang }: TextOptions = {}): string {
  const time = toDate(moment);
  if (!time) return '';
  const { year, month, day } = indiaClock(time);
  return `${day} ${words(lang).months[month]}${year === indiaClock(now).year ? '' : ` ${year}`}`;
}

export const shortWeekday = (time: Date, lang?: string) => words(lang).shortWeekdays[indiaClock(time).weekday] ?? '';

/** "Tomorrow", within a week "Saturday", else "Sun, 5 Jan". So is what begins before four in the morning. */
export function formatDay(moment: Moment, options: TextOptions & { short?: boolean } = {}): string {
  const { now = rightDate(), short = false, lang } = options;
  const time = toDate(moment);
  if (!time) return '';
  const { today, tomorrow, yesterday, weekdays } = words(lang);
  const days = options.isDated || isInSmallHours(time) ? Number.NaN : daysBetween(now, time);
  if (days === 0) return today;
  if (days === 1 && isTomorrow(time, now)) return tomorrow;
  if (days === -1) return yesterday;
  if (days >= 2 && days <= 6) return short ? shortWeekday(time, lang) : (weekdays[indiaClock(time).weekday] ?? '');
  return `${shortWeekday(time, lang)}, ${formatDayMonth(time, { now, lang })}`;
}

/** For the middle of a sentence. */
export function formatDayInline(moment: Moment, options: TextOptions = {}): string {
  const day = formatDay(moment, options);
  return [ENGLISH.today, ENGLISH.tomorrow, ENGLISH.yesterday].includes(day) ? day.toLowerCase() : day;
}
