import type { NotificationPrefs, NotificationRecord } from '../api/notifications';
import type { AppSearchResult } from '../search/searchResult';
import type { Reply } from './reply';

/** What belongs to no area: notifications, the search, saving and sharing, settings. */
export interface SystemReplies {
  app_search: Reply<Omit<AppSearchResult, 'ok' | 'error'>>;
  app_search_log: Reply;
  /** Without what the operators haven't set. */
  app_version_policy: {
    min?: string | number;
    recommended?: string | number;
    store_url?: string;
    note?: Record<string, string>;
  };
  /** The words and the pay are null once the job is gone. */
  item_my_saved_jobs: (Record<'card_id' | 'status', string> &
    Record<'title' | 'role' | 'custom_role' | 'pay_unit', string | null> &
    Record<'pay_min_paise' | 'pay_max_paise', number | null>)[];
  item_record_share: { ok: true; counted: boolean };
  item_toggle_save: Reply<{ saved: boolean }>;
  may_post_now: Reply<unknown, { needed_level: number; wait_minutes: number }>;
  /** Null for somebody who has never chosen. */
  notification_prefs_get: NotificationPrefs | null;
  notifications_list: NotificationRecord[];
  notifications_unread_by_category: Record<string, number>;
  notifications_status: { unread_count: number; preferences: NotificationPrefs | null };
}
