/*
 * Turns a time into a phrase of minutes, hours or days ago, and into month and year from 30 days
 * on.
 */
import { atf } from '@/design/texts/profile';
import { rightNow } from '@/lib/clock';
import { formatDate } from '@/lib/values/dates';

export function timeAgoText(time: string, lang: 'en' | 'hi', now = rightNow()): string {
  // Each unit rounds down: 90 minutes read as 1 hour. A time still ahead counts as just now.
  const mins = Math.floor((now - Date.parse(time)) / 60_000);
  const hrs = Math.floor(mins / 60);
  const days = Math.floor(hrs / 24);
  if (mins < 1) return atf('ppx_just_now', lang);
  if (hrs < 1) return atf('ppsx_m_ago', lang, { mins });
  if (days < 1) return atf('ppsx_h_ago', lang, { hrs });
  return days < 30 ? atf('ppsx_d_ago', lang, { days }) : formatDate(time, lang, { month: 'short', year: 'numeric' });
}
