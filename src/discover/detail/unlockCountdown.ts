import { getI18nMode } from '@/design/language/text';
import { rightNow } from '@/lib/clock';
import { formatDuration } from '@/lib/values/ages';
import { formatDate, toDate } from '@/lib/values/dates';

export type Countdown = { text: string; expiresOn: string; expired: boolean };

/**
 * How long a paid look at a contact still lasts. The units are the same letters in both languages, but
 * words in easy mode, as its readers may not know the letters.
 */
export function formatUnlockCountdown(until: string | null | undefined, lang = 'en'): Countdown {
  const end = toDate(until);
  if (!end) return { text: '', expiresOn: '', expired: false };
  const left = end.getTime() - rightNow();
  if (left <= 0) return { text: 'expired', expiresOn: formatDate(end, lang, 'digits'), expired: true };
  return {
    text: formatDuration(left, getI18nMode() === 'easy' ? lang : 'en'),
    expiresOn: formatDate(end, lang),
    expired: false,
  };
}
