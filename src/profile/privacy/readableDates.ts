/*
 * Writes a time for people to read, with a word in place of the date for today and yesterday.
 */
import { at } from '@/design/texts/profile';
import { rightNow } from '@/lib/clock';
import { formatDate } from '@/lib/values/dates';
import { daysSince } from '../membership';

export const readableDate = (time: string, lang: 'en' | 'hi') =>
  formatDate(time, lang, { day: 'numeric', month: 'short', year: 'numeric' });

export function readableWhen(time: string, lang: 'en' | 'hi', now = rightNow()): string {
  const days = daysSince(time, now);
  // A count below zero is read as today too.
  if (days <= 0) return at('psx_today', lang);
  return days === 1 ? at('psx_yesterday', lang) : readableDate(time, lang);
}
