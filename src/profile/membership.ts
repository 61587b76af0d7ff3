import { rightNow } from '@/lib/clock';

export const DAY_MS = 86_400_000;

/** Whole days since then; 0 without a time. */
export const daysSince = (time: string | null | undefined, now = rightNow()) =>
  time ? Math.floor((now - Date.parse(time)) / DAY_MS) : 0;

/** What follows the date of joining: nothing on the first day. */
export function membershipDays(joinedAt: string | null | undefined, daysWord: string): string {
  const days = daysSince(joinedAt);
  return days > 0 ? ` · ${days} ${daysWord}` : '';
}
