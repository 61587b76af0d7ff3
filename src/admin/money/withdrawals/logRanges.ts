import { rightNow } from '@/lib/clock';
import { indiaDay } from '@/lib/values/dates';

export const LOG_RANGES = [
  { value: '30d', label: '30 days' },
  { value: '90d', label: '90 days' },
  { value: 'fy', label: 'This FY' },
  { value: 'all', label: 'All time' },
] as const;
export type LogRange = (typeof LOG_RANGES)[number]['value'];

/** The first and the last day of a range, by India's calendar. The financial year begins on 1 April. */
export function rangeToDates(range: LogRange, now = rightNow()): { from: string | null; to: string | null } {
  if (range === 'all') return { from: null, to: null };
  const to = indiaDay(now);
  if (range !== 'fy') return { from: indiaDay(now - Number.parseInt(range, 10) * 86_400_000), to };
  const year = Number(to.slice(0, 4));
  return { from: `${to.slice(5) >= '04-01' ? year : year - 1}-04-01`, to };
}
