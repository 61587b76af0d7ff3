import { MODULES } from '@/constants/modules';
import type { NotificationRecord } from '@/lib/api/notifications';

const ACTIVITY = [...Object.values(MODULES).map(({ topic }) => topic), 'civic', 'contest', 'social', 'marketing'];

export const INBOX_TABS = [
  { key: 'all', labelKey: 'nib_all', icon: 'list-outline', cats: [] },
  { key: 'activity', labelKey: 'nib_activity', icon: 'compass-outline', cats: ACTIVITY },
  { key: 'chat', labelKey: 'nib_chat', icon: 'chatbubbles-outline', cats: ['chat'] },
  { key: 'wallet', labelKey: 'nib_wallet', icon: 'wallet-outline', cats: ['wallet'] },
  { key: 'system', labelKey: 'nib_system', icon: 'shield-checkmark-outline', cats: [] },
] as const;
export type InboxTab = (typeof INBOX_TABS)[number]['key'];
export type InboxEntry = NotificationRecord & { _stackCount: number };

/** Whatever no tab names is the system's. */
export const bucketKeyFor = (category: string): InboxTab =>
  INBOX_TABS.find(({ cats }) => cats.some((name) => name === category))?.key ?? 'system';

export const isOfTab = (tab: InboxTab, category: string) => tab === 'all' || bucketKeyFor(category) === tab;

/** What a tab asks the backend for. */
export function categoriesOf(tab: InboxTab): { categories?: string[]; otherThan?: string[] } {
  if (tab === 'all') return {};
  if (tab === 'system') return { otherThan: INBOX_TABS.flatMap(({ cats }) => [...cats]) };
  return { categories: INBOX_TABS.flatMap(({ key, cats }) => (key === tab ? [...cats] : [])) };
}

export const unreadOf = (tab: InboxTab, byCategory: Record<string, number>) =>
  Object.entries(byCategory).reduce((sum, [category, unread]) => sum + (isOfTab(tab, category) ? unread : 0), 0);

/** Of each chat or post the newest message alone, as the backend lists them: it may have come after the others were read. */
export function newestOfThreads(rows: NotificationRecord[]): NotificationRecord[] {
  const threads = new Set<string>();
  return rows.filter(({ group_key, deep_link }) => {
    if (!group_key || group_key !== deep_link) return true;
    const isNewest = !threads.has(group_key);
    threads.add(group_key);
    return isNewest;
  });
}

/** Neighbours of one group become one entry, which is unread while any of them is. */
export function collapseByGroup(rows: NotificationRecord[]): InboxEntry[] {
  const entries: InboxEntry[] = [];
  for (const row of rows) {
    const last = entries[entries.length - 1];
    if (row.group_key && last?.group_key === row.group_key) {
      last._stackCount += 1;
      last.is_read &&= row.is_read;
    } else entries.push({ ...row, _stackCount: 1 });
  }
  return entries;
}
