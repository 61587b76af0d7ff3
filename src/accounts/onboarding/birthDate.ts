import type { Lang } from '@/design/language/language';
import { formatDate } from '@/lib/values/dates';

const LEAST_AGE = 18;
const GREATEST_AGE = 100;

const upTo = (last: number) => Array.from({ length: last }, (_, n) => n + 1);

/**
 * What can follow the parts of a date that are chosen already: years, the latest first, then months, then days. Nobody
 * is offered a day on which an adult can't have been born.
 */
export function birthDateChoices([year, month]: number[], today = new Date()): number[] {
  const latest = new Date(today.getFullYear() - LEAST_AGE, today.getMonth(), today.getDate());
  const latestYear = latest.getFullYear();
  const latestMonth = latest.getMonth() + 1;
  if (!year) return upTo(GREATEST_AGE - LEAST_AGE + 1).map((n) => latestYear + 1 - n);
  if (!month) return upTo(year === latestYear ? latestMonth : 12);
  const isLatestMonth = year === latestYear && month === latestMonth;
  return upTo(isLatestMonth ? latest.getDate() : new Date(year, month, 0).getDate());
}

export const dateParts = (text: string): number[] => text.split('-').map((part) => Number.parseInt(part, 10));

export const dateText = (parts: number[]): string => parts.map((part) => String(part).padStart(2, '0')).join('-');

export const monthName = (month: number, lang: Lang): string => formatDate(new Date(2000, month - 1, 1), lang, 'month');

/** A date as it is stored, for reading. What is no date stays as it is. */
export function formatDob(text: string, lang: Lang = 'en'): string {
  const [year, month, day] = dateParts(text);
  if (!year || !month || !day) return text;
  return formatDate(new Date(year, month - 1, day), lang) || text;
}
