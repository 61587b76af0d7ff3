/*
 * Gives a notification under a minute old its age in words, and an older one its date and time.
 */
import { rightNow } from '@/lib/clock';
import { formatAge } from '@/lib/values/ages';
import { formatDate } from '@/lib/values/dates';

/** When a notification came, in full. */
export function formatWhen(timestamp: string, lang: string): string {
  // A timestamp ahead of the clock gives a negative age and counts as new. One that can't be
  // parsed gives NaN, fails the comparison and goes to formatDate.
  const isNew = rightNow() - Date.parse(timestamp) < 60_000;
  return isNew ? formatAge(timestamp, lang, 'weeks') : formatDate(timestamp, lang, 'dayTime');
}
