import type { Lang } from '@/design/language/language';
import { at } from '@/design/texts/notifications';

/** When a notification came, in full. */
export function formatWhen(timestamp: string, lang: Lang, now = Date.now()): string {
  const time = new Date(timestamp);
  if (now - time.getTime() < 60_000) return at('od_just_now', lang);
  return time.toLocaleString(lang === 'hi' ? 'hi-IN' : 'en-IN', {
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
  });
}
