import { tl } from '@/design/texts/notifications';

const MINUTE = 60_000;

/** A notification's age in the fewest letters, such as "5m" or "2w". */
export function timeAgo(timestamp: string, now = Date.now()): string {
  const minutes = Math.floor((now - Date.parse(timestamp)) / MINUTE);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (minutes < 1) return tl('od_just_now');
  if (hours < 1) return `${minutes}m`;
  if (days < 1) return `${hours}h`;
  return days < 7 ? `${days}d` : `${Math.floor(days / 7)}w`;
}
