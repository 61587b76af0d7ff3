import { rightNow } from '@/lib/clock';
import { formatDuration } from '@/lib/values/ages';
import { formatDate, toDate } from '@/lib/values/dates';

export type Countdown = { text: string; expiresOn: string; expired: boolean };

/** How long a paid look at a contact still lasts. The units are the same letters in both languages. */
export function formatUnlockCountdown(until: string | null | undefined, lang = 'en'): Countdown {
  const end = toDate(until);
  if (!end) return { text: '', expiresOn: '', expired: false };
  const left = end.getTime() - rightNow();
  if (left <= 0) return { text: 'expired', expiresOn: formatDate(end, lang, 'digits'), expired: true };
  return { text: formatDuration(left, 'en'), expiresOn: formatDate(end, lang), expired: false };
}
