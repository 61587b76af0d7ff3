import type { REALTIME_SUBSCRIBE_STATES } from '@supabase/supabase-js';
import type { Database, Json } from '../database';
import { openChannel } from '../liveChannel';
import { rpc } from '../rpc';
import { dataOf } from './result';

type Tables = Database['public']['Tables'];

/** Something that a person was told. Its action says what a tap opens. */
export type NotificationRecord = Omit<
  Tables['notifications']['Row'],
  'translations' | 'broadcast_id' | 'related_id' | 'repeat_key' | 'action_data'
> & {
  action_data: { [field: string]: Json | undefined } | null;
};
/** One switch a category, and how and when notifications may be heard. */
export type NotificationPrefs = Omit<Tables['notification_prefs']['Row'], 'user_id'>;

/** What holds for somebody who has never chosen. */
export const DEFAULT_NOTIFICATION_PREFS: NotificationPrefs = {
  rentals: true,
  marketplace: true,
  jobs: true,
  chat: true,
  events: true,
  discover: true,
  social: true,
  reviews: true,
  wallet: true,
  city_news: true,
  contest: true,
  civic: true,
  admin: true,
  admin_broadcast: true,
  account_security: true,
  system: true,
  marketing: false,
  sound_enabled: true,
  vibration_enabled: true,
  quiet_start: null,
  quiet_end: null,
  snooze_until: null,
};

type Page = {
  limit?: number;
  offset?: number;
  category?: string | null;
  /** Only these categories. */
  categories?: string[];
  /** All but these. */
  otherThan?: string[];
  lang?: string | null;
};

/** The newest first. */
export function listNotifications({ limit = 30, offset = 0, category = null, lang = null, ...of }: Page = {}) {
  const page = { p_limit: limit, p_offset: offset, p_category: category, p_lang: lang };
  const asked = { ...page, p_categories: of.categories, p_other_than: of.otherThan };
  return dataOf(rpc('notifications_list', asked), 'Failed to load notifications');
}

/** Null when it can't be told. */
export async function getUnreadCount(): Promise<number | null> {
  const { data, error } = await rpc('notifications_unread_count');
  return error ? null : data;
}

export const getUnreadByCategory = () => dataOf(rpc('notifications_unread_by_category'));

/** Marking never fails for the caller; the answer says whether the backend has taken it. */
export async function markRead({ notificationId }: { notificationId: string }): Promise<boolean> {
  const { error } = await rpc('notifications_mark_read', { p_notification_ids: [notificationId] });
  return !error;
}

/** Marks all that leads to these places, and answers how many are still unread; null when it can't be told. */
export async function markOpened(links: string[]): Promise<number | null> {
  const { data, error } = await rpc('notifications_mark_opened', { p_links: links });
  return error ? null : data;
}

export async function markAllRead(): Promise<boolean> {
  const { error } = await rpc('notifications_mark_all_read');
  return !error;
}

const withDefaults = (prefs: NotificationPrefs | null) => ({ ...DEFAULT_NOTIFICATION_PREFS, ...prefs });

/** Null when they can't be read. */
export async function getPreferences(): Promise<NotificationPrefs | null> {
  const { data, error } = await rpc('notification_prefs_get');
  return error ? null : withDefaults(data);
}

/** The unread count and the preferences in one request, or null when they can't be read. */
export async function getStatus() {
  const { data } = await rpc('notifications_status');
  return data && { unreadCount: data.unread_count, preferences: withDefaults(data.preferences) };
}

export async function updatePreferences(patch: Partial<NotificationPrefs>) {
  await dataOf(rpc('notification_prefs_update', { p_prefs: patch }), 'Failed to update preferences');
}

/** Calls the listener for each new notification of a person. Returns a function that stops it. */
export function listenForNotifications(
  channelName: string,
  userId: string,
  onInsert: (row: NotificationRecord) => void,
  onAnswer?: (status: `${REALTIME_SUBSCRIBE_STATES}`) => void,
): () => void {
  const rows = { event: 'INSERT', schema: 'public', table: 'notifications', filter: `user_id=eq.${userId}` } as const;
  return openChannel(
    channelName,
    (channel) => channel.on<NotificationRecord>('postgres_changes', rows, (change) => onInsert(change.new)),
    onAnswer,
  );
}

export const subscribeToNotifications = (userId: string, onInsert: (row: NotificationRecord) => void) =>
  listenForNotifications(`notifications-${userId}`, userId, onInsert);
