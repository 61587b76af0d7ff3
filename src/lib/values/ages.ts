import { rightNow } from '../clock';
import { formatDate, type Moment, toDate } from './dates';

const DAY = 24 * 60;

const UNITS = {
  m: { minutes: 1, hi: 'मिनट' },
  h: { minutes: 60, hi: 'घंटे' },
  d: { minutes: DAY, hi: 'दिन' },
  w: { minutes: 7 * DAY, hi: 'हफ़्ते' },
  mo: { minutes: 30 * DAY, hi: 'महीने' },
};
type Unit = keyof typeof UNITS;

export type AgeStyle = {
  /** The English for less than a minute. */
  now: string;
  /** Units from the smallest, each with the count at which it ends. An age past the last is shown as its date. */
  upTo: Partial<Record<Unit, number>>;
  /** "5m ago" and "5 मिनट पहले". Without it, "5m" in both languages, for where there is little room. */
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
    if (!ago) return `${count}${unit}`;
    return lang === 'hi' ? `${count} ${UNITS[unit].hi} पहले` : `${count}${unit} ago`;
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
  const inHindi = (unit: Unit, count: number) => `${count} ${unit === 'h' && count === 1 ? 'घंटा' : UNITS[unit].hi}`;
  return shown.map((unit) => (lang === 'hi' ? inHindi(unit, counts[unit]) : `${counts[unit]}${unit}`)).join(' ');
}
