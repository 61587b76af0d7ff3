import { rightNow } from '@/lib/clock';
import { indiaDay } from '@/lib/values/dates';

const DAYS = { week: 7, month: 30, '6m': 180, '1y': 365 };
const DAY_MS = 86_400_000;

/** How far a report looks back. */
export type WindowKey = 'day' | keyof typeof DAYS | 'all';

export const WINDOW_LABELS: Record<WindowKey, string> = {
  day: 'Today',
  week: 'Week',
  month: 'Month',
  '6m': '6 mo',
  '1y': '1 yr',
  all: 'All',
};

/** For the procedures that take two moments, not a window's key. It counts as the database's `report_since` does. */
export function spanOf(window: WindowKey, now = rightNow()): { p_from: string | null; p_to: null } {
  if (window === 'all') return { p_from: null, p_to: null };
  const from = window === 'day' ? new Date(`${indiaDay(now)}T00:00:00+05:30`) : new Date(now - DAYS[window] * DAY_MS);
  // The end stays open: the phone's clock may be behind, and would hide the newest rows.
  return { p_from: from.toISOString(), p_to: null };
}
