import { AppState } from 'react-native';
import {
  DEFAULT_NOTIFICATION_PREFS,
  getPreferences,
  getStatus,
  getUnreadCount,
  listenForNotifications,
  listNotifications,
  markAllRead,
  markOpened,
  markRead,
  type NotificationPrefs,
  type NotificationRecord,
  updatePreferences,
} from '@/lib/api/notifications';
import { leadsToThreadInView, onThreadRead } from '@/lib/chat/threadInView';
import { rightDate } from '@/lib/clock';
import { createListeners } from '@/lib/listeners';
import { tellArrival } from '@/lib/notifications/arrivals';
import { setBadgeCount } from '@/lib/notifications/badge';
import { getPermissionState, type PermissionState, subscribeToPermissionState } from '@/lib/notifications/permission';
import { allowPresentation, isWithinQuietHours, resolvePresentation } from '@/lib/notifications/policy';
import { getCachedUserId } from '@/lib/session/authCache';
import { supabase } from '@/lib/supabase';
import { onReturn } from '@/platform/foreground';
import { signals } from '@/platform/signals';

const PAGE = 30;
const COUNT_EVERY_MS = 30_000;
const QUIET_CHECK_MS = 60_000;
const JUST_COUNTED_MS = 2000;
const TOAST_MS = 4000;
const MOST_TOASTS = 3;

type Shown = {
  /** What is new arrives by itself. Without it, whoever waits for something has to ask often. */
  isLive: boolean;
  unreadCount: number;
  /** The newest first; loaded when somebody asks for them with `refresh`. */
  notifications: NotificationRecord[];
  loading: boolean;
  /** The last page failed to load. */
  failed: boolean;
  /** That was one below those that are listed. */
  nextFailed: boolean;
  preferences: NotificationPrefs;
  /** What is announced on screen now, the oldest first. */
  toastQueue: NotificationRecord[];
  dropdownOpen: boolean;
  quietHoursActive: boolean;
};

/** The phone's own, so they outlast a change of person. */
type OfPhone = { permissionState: PermissionState; notificationsBlocked: boolean };

export type NotificationContextValue = Shown &
  OfPhone & {
    setDropdownOpen(open: boolean): void;
    refresh(): Promise<void>;
    loadMore(): Promise<void>;
    markRead(id: string): Promise<void>;
    markAllRead(): Promise<void>;
    /** Marks what leads to a place that the person has opened; `linksTo` knows the links of a route. */
    markOpened(links: string[]): Promise<void>;
    dismissToast(id: string): void;
    /** Holds at once. The answer says whether it was saved; if not, the saved preferences are back. */
    updatePreferences(patch: Partial<NotificationPrefs>): Promise<boolean>;
  };

const NOTHING: Shown = {
  isLive: false,
  unreadCount: 0,
  notifications: [],
  loading: false,
  failed: false,
  nextFailed: false,
  preferences: DEFAULT_NOTIFICATION_PREFS,
  toastQueue: [],
  dropdownOpen: false,
  quietHoursActive: false,
};

/** One person's time in the app. Whatever arrives for an earlier one is dropped. */
type Stay = { userId: string; received: number; more: boolean; end(): void };

const idOf = ({ id }: NotificationRecord) => id;

/** What the signed-in person is told, live. */
export function createNotificationStore() {
  const { subscribe, tell } = createListeners();
  let stay: Stay | null = null;
  let saving = Promise.resolve(true);
  let countedAt = 0;

  let state: NotificationContextValue = {
    ...NOTHING,
    permissionState: 'undetermined',
    notificationsBlocked: false,
    setDropdownOpen: (dropdownOpen) => show({ dropdownOpen }),
    refresh: async () => void (await Promise.all([count(), load('first page')])),
    loadMore: async () => (stay?.more ? load('next page') : undefined),
    async markRead(id) {
      const { notifications, unreadCount } = state;
      if (notifications.some((row) => row.id === id && !row.is_read)) {
        const read = { is_read: true, read_at: rightDate().toISOString() };
        show({
          notifications: notifications.map((row) => (row.id === id ? { ...row, ...read } : row)),
          unreadCount: Math.max(unreadCount - 1, 0),
        });
      }
      if (!(await markRead({ notificationId: id }))) await count();
    },
    async markAllRead() {
      show({ notifications: state.notifications.map((row) => ({ ...row, is_read: true })), unreadCount: 0 });
      if (!(await markAllRead())) await count();
    },
    async markOpened(links) {
      const mine = stay;
      // A tap on a push opens a page before anything was counted.
      if (!links.length || (countedAt && !state.unreadCount) || !(await getCachedUserId())) return;
      const unreadCount = await markOpened(links);
      if (stay === mine && unreadCount !== null) show({ unreadCount });
    },
    dismissToast: (id) => show({ toastQueue: state.toastQueue.filter((row) => row.id !== id) }),
    async updatePreferences(patch) {
      const mine = stay;
      const before = state.preferences;
      // Of a whole record only what the person changed: the rest may be unread defaults, which must not be saved.
      const changes = Object.entries(patch).filter(([name, value]) => before[name as keyof typeof before] !== value);
      show({ preferences: { ...before, ...patch } });
      saving = updatePreferences(Object.fromEntries(changes)).then(
        () => true,
        () => false,
      );
      if (await saving) return true;
      const saved = await getPreferences();
      if (stay === mine) show({ preferences: saved ?? before });
      return false;
    },
  };

  function show(change: Partial<Shown & OfPhone>) {
    state = { ...state, ...change };
    state.quietHoursActive = isWithinQuietHours(state.preferences);
    if (change.unreadCount !== undefined) void setBadgeCount(change.unreadCount);
    tell();
  }

  async function count(): Promise<void> {
    const mine = stay;
    if (!mine) return;
    // On a weak line the first try may have failed, and nobody could save a preference.
    if (state.preferences === DEFAULT_NOTIFICATION_PREFS) return catchUp();
    const before = state.unreadCount;
    const unreadCount = await getUnreadCount();
    if (stay !== mine || unreadCount === null) return;
    // Something was read or arrived meanwhile, and the answer may not know of it.
    if (state.unreadCount !== before) return count();
    countedAt = Date.now();
    show({ unreadCount });
  }

  /** Called once the channel for new notifications is open, to count what came before. */
  async function catchUp(): Promise<void> {
    const mine = stay;
    await saving;
    const before = state;
    const status = await getStatus();
    if (stay !== mine || !status) return;
    const isLate = state.unreadCount !== before.unreadCount || state.preferences !== before.preferences;
    if (isLate) return catchUp();
    countedAt = Date.now();
    show(status);
  }

  async function load(which: 'first page' | 'next page') {
    const mine = stay;
    if (!mine || state.loading) return;
    const first = which === 'first page';
    const before = new Set(state.notifications.map(idOf));
    show({ loading: true });
    try {
      const page = await listNotifications({ limit: PAGE, offset: first ? 0 : mine.received });
      if (stay !== mine) return;
      const listed = first ? state.notifications.filter(({ id }) => !before.has(id)) : state.notifications;
      const ids = new Set(listed.map(idOf));
      mine.received = page.length + (first ? 0 : mine.received);
      mine.more = page.length === PAGE;
      const notifications = [...listed, ...page.filter(({ id }) => !ids.has(id))];
      show({ notifications, loading: false, failed: false, nextFailed: false });
    } catch {
      if (stay === mine) show({ loading: false, failed: true, nextFailed: !first });
    }
  }

  function arrive(row: NotificationRecord) {
    const { notifications, unreadCount, toastQueue, preferences, dropdownOpen } = state;
    // The open chat shows the message and marks this as read; a toast would only cover it.
    if (row.category === 'chat' && leadsToThreadInView(row.action_data?.deep_link)) return;
    // The list has just read it by itself, of which whoever waits for it elsewhere hasn't heard.
    if (notifications.some(({ id }) => id === row.id)) return tellArrival(row.category);
    const isCritical = row.is_critical || row.priority === 'critical';
    const { toast, sound, vibrate } = resolvePresentation({ prefs: preferences, category: row.category, isCritical });
    const allowed = allowPresentation(row.category);
    // The newest stands for all of its chat, or below its post. Those may not be listed here: the backend counts.
    const thread = row.group_key === row.deep_link && row.group_key;
    const isFollowedUp = (older: NotificationRecord) => thread && older.group_key === thread;
    const listed = notifications.filter((older) => !isFollowedUp(older));
    const followedUp = notifications.filter((older) => isFollowedUp(older) && !older.is_read).length;
    show({ notifications: [row, ...listed], unreadCount: unreadCount + 1 - followedUp });
    tellArrival(row.category);
    // The last count may have included it already.
    if (thread || Date.now() - countedAt < JUST_COUNTED_MS) void count();
    if (!allowed) return;
    if (toast && !dropdownOpen && AppState.currentState === 'active') {
      show({ toastQueue: [...toastQueue.filter((older) => !isFollowedUp(older)), row].slice(-MOST_TOASTS) });
      setTimeout(state.dismissToast, TOAST_MS, row.id);
    }
    try {
      if (sound) signals.chime();
      if (vibrate) signals.shake();
    } catch {
      // It is on the list all the same.
    }
  }

  function follow(userId?: string) {
    if (userId === stay?.userId) return;
    stay?.end();
    stay = null;
    show(NOTHING);
    if (userId) stay = enter(userId);
  }

  function enter(userId: string): Stay {
    let answered = false;
    const stopListening = listenForNotifications(
      `notif-ctx-${userId}`,
      userId,
      (row) => stay === mine && arrive(row),
      (status) => {
        if (stay === mine) show({ isLive: status === 'SUBSCRIBED' });
        // Without a connection, only the first time.
        if (status === 'CLOSED' || (answered && status !== 'SUBSCRIBED')) return;
        // Nobody repeats what came meanwhile.
        if (answered) tellArrival();
        answered = true;
        void catchUp();
      },
    );
    const counting = setInterval(() => AppState.currentState === 'active' && count(), COUNT_EVERY_MS);
    const mine: Stay = {
      userId,
      received: 0,
      more: true,
      end() {
        stopListening();
        clearInterval(counting);
      },
    };
    return mine;
  }

  return {
    get: () => state,
    subscribe,
    /** Follows whoever is signed in, until stopped. */
    start() {
      let started = true;
      const { data } = supabase.auth.onAuthStateChange((_event, session) => {
        // The client waits for its listeners: what asks the backend comes after them.
        setTimeout(() => started && follow(session?.user.id), 0);
      });
      const stopPermission = subscribeToPermissionState((permissionState) => {
        if (permissionState === state.permissionState) return;
        show({ permissionState, notificationsBlocked: permissionState === 'blocked' || permissionState === 'denied' });
      });
      void getPermissionState();
      const quietCheck = setInterval(() => {
        if (isWithinQuietHours(state.preferences) !== state.quietHoursActive) show({});
      }, QUIET_CHECK_MS);
      const stopReturns = onReturn(() => void count());
      const stopReading = onThreadRead(() => void (state.unreadCount > 0 && count()));
      const away = AppState.addEventListener('change', (next) => {
        if (next !== 'background') return;
        show({ toastQueue: [] });
        signals.release();
      });
      return () => {
        started = false;
        data.subscription.unsubscribe();
        stopReturns();
        stopReading();
        stopPermission();
        clearInterval(quietCheck);
        away.remove();
        follow();
        signals.release();
      };
    },
  };
}
