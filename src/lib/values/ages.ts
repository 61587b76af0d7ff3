import { getI18nMode } from '@/design/language/text';
import { rightNow } from '../clock';
import { formatDate, type Moment, toDate } from './dates';

const DAY = 24 * 60;

const UNITS = {
  m: { minutes: 1, hi: 'मिनट', one: 'मिनट' },
  h: { minutes: 60, hi: 'घंटे', one: 'घंटा' },
  d: { minutes: DAY, hi: 'दिन', one: 'दिन' },
  w: { minutes: 7 * DAY, hi: 'हफ़्ते', one: 'हफ़्ता' },
  mo: { minutes: 30 * DAY, hi: 'महीने', one: 'महीना' },
};
type Unit = keyof typeof UNITS;

/** "1 घंटे पहले" is right, but "1 घंटा" where nothing follows. */
const inHindi = (unit: Unit, count: number, isFollowed = false) =>
  `${count} ${!isFollowed && count === 1 ? UNITS[unit].one : UNITS[unit].hi}`;

export type AgeStyle = {
  /** The English for less than a minute. */
  now: string;
  /** Units from the smallest, each with the count at which it ends. An age past the last is shown as its date. */
  upTo: Partial<Record<Unit, number>>;
  /**
   * "5m ago" and "5 मिनट पहले". Without it, for where there is little room, "5m" in both languages; easy mode has
   * "5 मिनट", as its readers may not know the letters.
   */
  ago?: boolean;
};

const AGE_STYLES = {
  /** 5m ago, 3h ago, 40d ago */
  ago: { now: 'just now', upTo: { m: 60, h: 24, d: Infinity }, ago: true },
  /** 5m, 3h, 6d, 4w, 12mo */
  compact: { now: 'now', upTo: { m: 60, h: 24, d: 7, w: 5, mo: Infinity } },
  /** 5m, 3h, 6d, 52w */
  weeks: { now: 'Just now', upTo: { m: 60, h: 24, d: 7, w: Infinity } },
} satisfies Record<string, AgeStyle>;

/** How long ago, in whole units. A time in the future counts as now; a missing or unreadable one gives ''. */
export function formatAge(moment: Moment, lang: string, style: keyof typeof AGE_STYLES | AgeStyle = 'ago'): string {
  const date = toDate(moment);
  if (!date) return '';
  const { now, upTo, ago }: AgeStyle = typeof style === 'string' ? AGE_STYLES[style] : style;
  const minutes = (rightNow() - date.getTime()) / 60_000;
  if (minutes < 1) return lang === 'hi' ? 'अभी' : now;
  for (const [unit, end] of Object.entries(upTo) as [Unit, number][]) {
    const count = Math.floor(minutes / UNITS[unit].minutes);
    if (count >= end) continue;
    if (lang === 'hi' && (ago || getI18nMode() === 'easy')) return inHindi(unit, count, ago) + (ago ? ' पहले' : '');
    return `${count}${unit}${ago ? ' ago' : ''}`;
  }
  return formatDate(date, lang, 'dayMonth');
}

/** The age on cards and rows: "now", "5m", "3h", "6d", "4w", "12mo". */
export const timeAgo = (moment: Moment, lang = 'en'): string => formatAge(moment, lang, 'compact');

/** A length of time in its two largest units: "29d 23h", "3h 5m", "5m"; in Hindi "29 दिन 23 घंटे". */
export function formatDuration(milliseconds: number, lang: string): string {
  const minutes = Math.max(0, Math.floor(milliseconds / 60_000));
  const counts = { d: Math.floor(minutes / DAY), h: Math.floor((minutes % DAY) / 60), m: minutes % 60 };
  const shown: (keyof typeof counts)[] = counts.d ? ['d', 'h'] : counts.h ? ['h', 'm'] : ['m'];
  return shown.map((unit) => (lang === 'hi' ? inHindi(unit, counts[unit]) : `${counts[unit]}${unit}`)).join(' ');
}
