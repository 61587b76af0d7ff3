import type { TextKey } from '@/design/texts/chat';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE } from '@/design/theme/theme';
import type { ListedThreads } from '@/lib/api/chat/inbox';
import { rightNow } from '@/lib/clock';
import { formatAge } from '@/lib/values/ages';
import { formatDate, toDate } from '@/lib/values/dates';

/** `dark` is for words and what lies behind them: the accents are too light for that. */
export const INBOX_KIND_STYLES = {
  friend: { ...MODULE.feed, icon: 'people' as Glyph, en: 'Friends', hi: 'दोस्त' },
  hire: { ...MODULE.jobs, en: 'Jobs', hi: 'नौकरी' },
  marketplace: { ...MODULE.market, en: 'Marketplace', hi: 'बाज़ार' },
  enquiry: { ...MODULE.market, en: 'Marketplace', hi: 'बाज़ार' },
  rental: { ...MODULE.rentals, en: 'Rentals', hi: 'किराया' },
};

export const outlined = (icon: Glyph) => `${icon}-outline` as Glyph;

export const INBOX_FILTERS = [
  { key: 'all', icon: 'chatbubbles', dark: COLOR.brandDeep, label: 'all' },
  { key: 'friend', ...INBOX_KIND_STYLES.friend, label: 'ci_friends' },
  { key: 'hire', ...INBOX_KIND_STYLES.hire, label: 'ci_jobs' },
  { key: 'marketplace', ...INBOX_KIND_STYLES.marketplace, label: 'ci_market' },
  { key: 'rental', ...INBOX_KIND_STYLES.rental, label: 'ci_rentals' },
  { key: 'archived', icon: 'archive', dark: COLOR.muted, label: 'cix_archived' },
] as const satisfies { key: string; icon: Glyph; dark: string; label: TextKey }[];
export type InboxFilter = (typeof INBOX_FILTERS)[number];

export function unreadOf(unread: ListedThreads['unread'], filter: InboxFilter['key']): number {
  if (filter === 'all') return Object.values(unread).reduce((sum, count) => sum + count, 0);
  return filter === 'archived' ? 0 : (unread[filter] ?? 0);
}

export const capped = (count: number, most: number) => (count > most ? `${most}+` : String(count));

const STATUS_COLORS = [
  [COLOR.successDark, ['active', 'approved', 'accepted', 'deal_accepted', 'deposit_paid']],
  [COLOR.warn, ['pending', 'proposed', 'countered', 'meetup_set', 'return_initiated']],
  [COLOR.dangerDark, ['cancelled', 'declined', 'rejected', 'disputed']],
] as [string, string[]][];

export const statusColor = (status: string) =>
  STATUS_COLORS.find(([, statuses]) => statuses.includes(status.toLowerCase()))?.[0] ?? COLOR.muted;

const WEEK_MS = 7 * 24 * 60 * 60_000;

/** "5m", "3h", "6d", then "05 Mar"; the same in both languages. */
export const timeLabel = (time: string | null) =>
  rightNow() - Number(toDate(time)) < WEEK_MS
    ? formatAge(time, 'en', { now: 'now', upTo: { m: 60, h: 24, d: 7 } })
    : formatDate(time, 'en', { day: '2-digit', month: 'short' });
