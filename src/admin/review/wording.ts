import type { Moment } from '@/lib/values/dates';
import { dateLabel } from '../kit/formats';

export const withBlanks = (key: string) => key.replace(/_/g, ' ');

/** "05 Mar 25" */
export const fmtDateOnly = (moment: Moment) => dateLabel(moment, { day: '2-digit', month: 'short', year: '2-digit' });

/** "05 Mar 2025, 06:30 pm" */
export const fmtDT = (moment: Moment) =>
  dateLabel(moment, { day: '2-digit', month: 'short', year: 'numeric', hour: '2-digit', minute: '2-digit' });

/** How often each value occurs, in the order in which they first do. */
export function tally(values: readonly string[]): [value: string, count: number][] {
  const counts = new Map<string, number>();
  for (const value of values) counts.set(value, (counts.get(value) ?? 0) + 1);
  return [...counts];
}
