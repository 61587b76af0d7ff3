import { randomUUID } from 'node:crypto';
import { AppState } from 'react-native';
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../backend/local/testing';

const ASHA = { email: 'resident@nuvato.test', password: PASSWORD, id: '00000000-0000-4000-8000-000000000001' };
const IMRAN = { email: 'moderator@nuvato.test', password: PASSWORD, id: '00000000-0000-4000-8000-000000000002' };

const backend = await appBackend();
afterAll(() => backend.close());

const phone = { played: vi.fn(), shaken: vi.fn(), state: 'active' };
vi.stubGlobal('__DEV__', false);
vi.stubGlobal(
  'Audio',
  class {
    pause() {}
    play = async () => phone.played();
  },
);
vi.stubGlobal('navigator', { onLine: true, vibrate: phone.shaken });
const follow = new Set<(state: string) => void>();
vi.spyOn(AppState, 'currentState', 'get').mockImplementation(() => phone.state as 'active');
vi.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
  follow.add(listener as never);
  return { remove: () => follow.delete(listener as never) };
});
const bring = (state: string) => {
  phone.state = state;
  for (const listener of [...follow]) listener(state);
};

async function launch() {
  vi.resetModules();
  const { supabase } = await import('@/lib/supabase');
  const { createNotificationStore } = await import('./notificationStore');
  const store = createNotificationStore();
  return { auth: supabase.auth, channels: () => supabase.getChannels(), store, stop: store.start() };
}

let app: Awaited<ReturnType<typeof launch>>;
beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.clear();
  backend.mend();
  await backend.db.query('truncate notifications, notification_prefs cascade');
  app = await launch();
  vi.clearAllMocks();
  phone.state = 'active';
});
afterEach(() => {
  vi.useRealTimers();
  app.stop();
});

const now = () => app.store.get();
const titles = () => now().notifications.map(({ title }) => title);
const toasts = () => now().toastQueue.map(({ title }) => title);

async function tell(title: string, { id = ASHA.id, category = 'jobs', priority = 'normal' } = {}) {
  const words = [id, category, title, priority];
  await backend.db.query(`select notify($1, $2, 'x', $3, p_priority => $4)`, words);
}

const hearsNews = ({ id } = ASHA) =>
  vi.waitFor(() => expect(app.channels().find(({ topic }) => topic.endsWith(id))?.state).toBe('joined'));

async function signIn(person = ASHA) {
  backend.requests.length = 0;
  await app.auth.signInWithPassword(person);
  await hearsNews(person);
  await vi.waitFor(() => expect(backend.requests).toContain('POST /rest/v1/rpc/notifications_status'));
}

test('what people are told arrives at once, and nobody else’s does', async () => {
  await tell('before');
  await signIn();
  await vi.waitFor(() => expect(now().unreadCount).toBe(1));
  await tell('for Imran', { id: IMRAN.id });
  await tell('for Asha');
  await vi.waitFor(() => expect(titles()).toEqual(['for Asha']));
  await vi.waitFor(() => expect(now().unreadCount).toBe(2));
  expect(toasts()).toEqual(['for Asha']);
  expect([phone.played, phone.shaken].map((signal) => signal.mock.calls.length)).toEqual([1, 1]);
  await now().refresh();
  expect(titles()).toEqual(['for Asha', 'before']);
});

test.each([
  ['an urgent call rings once', 'hire_urgent', ['hire_urgent', 'jobs']],
  ['a message of the chat in view rings for nobody', 'chat', ['jobs']],
])('%s, also where the list has read it before the line brings it', async (_, category, rung) => {
  await signIn();
  const { holdInView } = await import('@/lib/chat/threadInView');
  const id = randomUUID();
  const heard = vi.fn();
  (await import('@/lib/notifications/arrivals')).onArrival(heard);
  holdInView({ module: 'hire', threadId: '1' });
  const add = () =>
    backend.db.query(
      `insert into notifications (id, user_id, category, type, title, body, action_data)
       values ($1, $2, $3, 'x', 'early', '', '{"deep_link": "/chat/hire/1"}')`,
      [id, ASHA.id, category],
    );
  await backend.db.query('alter table notifications disable trigger user');
  await add();
  await now().refresh();
  await backend.db.query('delete from notifications');
  await backend.db.query('alter table notifications enable trigger user');
  await add();
  await now().markRead(id);
  await tell('later');
  await vi.waitFor(() => expect(titles()).toEqual(['later', 'early']));
  expect(heard.mock.calls.flat()).toEqual(rung);
  expect(toasts()).toEqual(['later']);
});

const clock = (hours: number) => new Date(Date.now() + hours * 3_600_000).toTimeString().slice(0, 5);
const QUIET = { quiet_start: clock(-1), quiet_end: clock(1) };

test.each<[string, object | undefined, string, string, number]>([
  ['an ordinary one', undefined, 'jobs', 'normal', 1],
  ['one in quiet hours', QUIET, 'jobs', 'normal', 0],
  ['an urgent one in quiet hours', QUIET, 'jobs', 'urgent', 1],
  ['one without sound', { sound_enabled: false }, 'jobs', 'normal', 0],
])('%s is announced on screen', async (_, prefs, category, priority, sounds) => {
  await signIn();
  if (prefs) expect(await now().updatePreferences(prefs)).toBe(true);
  await tell('news', { category, priority });
  await vi.waitFor(() => expect(toasts()).toEqual(['news']));
  expect(phone.played).toHaveBeenCalledTimes(sounds);
});

test.each<[string, object, () => void, number]>([
  ['a category that is off', { jobs: false }, () => {}, 0],
  ['a snooze', { snooze_until: '2099-01-01T00:00:00Z' }, () => {}, 0],
  ['the open list', {}, () => now().setDropdownOpen(true), 1],
  ['the app in the background', {}, () => bring('background'), 1],
])('%s keeps an announcement off the screen, but not off the list', async (_, prefs, prepare, sounds) => {
  await signIn();
  await now().updatePreferences(prefs);
  prepare();
  await tell('news');
  await vi.waitFor(() => expect(titles()).toEqual(['news']));
  await vi.waitFor(() => expect(now().unreadCount).toBe(1));
  expect([toasts(), phone.played.mock.calls.length]).toEqual([[], sounds]);
});

test('the three newest announcements stay for four seconds, or until the app is left', async () => {
  await signIn();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  for (const title of ['one', 'two', 'three', 'four']) await tell(title, { category: 'civic' });
  await vi.waitFor(() => expect(toasts()).toEqual(['two', 'three', 'four']));
  now().dismissToast(String(now().toastQueue[1]?.id));
  expect(toasts()).toEqual(['two', 'four']);
  vi.advanceTimersByTime(4000);
  expect(toasts()).toEqual([]);
  await tell('five', { category: 'contest' });
  await vi.waitFor(() => expect(toasts()).toEqual(['five']));
  bring('background');
  expect(toasts()).toEqual([]);
});

test('a burst is listed whole, but announced only as far as the budget goes', async () => {
  await signIn();
  for (let n = 1; n <= 7; n++) await tell(`${n}`);
  await vi.waitFor(() => expect(now().notifications).toHaveLength(7));
  expect(toasts()).toEqual(['3', '4', '5']);
  expect(phone.played).toHaveBeenCalledTimes(5);
});

test('opening a page marks all that leads there, and asks nothing while all is read', async () => {
  await signIn();
  const notices = () => backend.requests.filter((request) => request.endsWith('/notifications_mark_opened'));
  // Until the first count has come it does ask.
  await vi.waitFor(async () => {
    backend.requests.length = 0;
    await now().markOpened(['/jobs/1']);
    expect(notices()).toEqual([]);
  });
  for (const link of ['/jobs/1', '/jobs/1', '/jobs/2'])
    await backend.db.query(
      `select notify($1, 'jobs', 'x', 'Applied', p_action => jsonb_build_object('deep_link', $2::text))`,
      [ASHA.id, link],
    );
  await vi.waitFor(() => expect(now().unreadCount).toBe(3));
  await now().markOpened(['/jobs/1']);
  expect(now().unreadCount).toBe(1);
});

test('a chat’s newest message takes the place of its unread one, in the count and on screen', async () => {
  const write = (words: string, thread: string) =>
    backend.db.query(
      `select follow_up(notify(
        $1, 'chat', 'x', $2, p_action => jsonb_build_object('deep_link', $3::text), p_group_key => $3
      ))`,
      [ASHA.id, words, thread],
    );
  await signIn();
  await write('Coming', '/chat/1');
  await write('Hello', '/chat/2');
  await write('At the gate', '/chat/1');
  await vi.waitFor(() => expect(toasts()).toEqual(['Hello', 'At the gate']));
  await vi.waitFor(() => expect(now().unreadCount).toBe(2));
  expect(titles()).toEqual(['At the gate', 'Hello']);
  await now().refresh();
  expect(titles()).toEqual(['At the gate', 'Hello']);
});

test('reading holds at once, and the backend has the last word when it refuses', async () => {
  for (const title of ['one', 'two', 'three']) await tell(title);
  await signIn();
  await now().refresh();
  const [first, second] = now().notifications.map(({ id }) => id) as [string, string];
  const marking = now().markRead(first);
  expect(now().unreadCount).toBe(2);
  expect(now().notifications[0]).toMatchObject({ is_read: true, read_at: expect.any(String) });
  await marking;
  await now().markRead(first);
  expect(now().unreadCount).toBe(2);

  backend.cut((request) => request.includes('notifications_mark'));
  await now().markRead(second);
  expect(now().unreadCount).toBe(2);
  await now().markAllRead();
  expect(now().unreadCount).toBe(2);
  backend.mend();
  await now().markAllRead();
  await now().refresh();
  expect(now().unreadCount).toBe(0);
});

test('the list grows page by page, without doubles or gaps when something arrives meanwhile', async () => {
  // Unheard, as a busy line would bring some of them only once she listens.
  await backend.db.query('alter table notifications disable trigger user');
  await backend.db.query(`select notify($1, 'jobs', 'x', lpad(n::text, 2, '0')) from generate_series(1, 40) as n`, [
    ASHA.id,
  ]);
  await backend.db.query('alter table notifications enable trigger user');
  await backend.db.query(`update notifications set created_at = now() - (100 - title::int) * interval '1 minute'`);
  await signIn();
  await now().refresh();
  expect(titles()).toHaveLength(30);
  await tell('41');
  await vi.waitFor(() => expect(titles()[0]).toBe('41'));
  await now().loadMore();
  const all = Array.from({ length: 41 }, (_, index) => String(41 - index).padStart(2, '0'));
  expect(titles()).toEqual(all);

  backend.requests.length = 0;
  await now().loadMore();
  expect(backend.requests).toEqual([]);
});

test('without a connection the list says so, keeps what it has, and recovers', async () => {
  await tell('one');
  await signIn();
  await now().refresh();
  backend.cut();
  await now().refresh();
  expect(now()).toMatchObject({ failed: true, loading: false, unreadCount: 1 });
  expect(titles()).toEqual(['one']);
  backend.mend();
  await now().refresh();
  expect(now().failed).toBe(false);
});

test('the list tells a missing page below it from a failed reading of its top', async () => {
  await backend.db.query(`select notify($1, 'jobs', 'x', n::text) from generate_series(1, 31) as n`, [ASHA.id]);
  await signIn();
  await now().refresh();
  backend.cut((request) => request.includes('notifications_list'));
  await now().refresh();
  expect(now().nextFailed).toBe(false);
  await now().loadMore();
  expect(now().nextFailed).toBe(true);
  backend.mend();
  await now().loadMore();
  expect(now().nextFailed).toBe(false);
  expect(titles()).toHaveLength(31);
});

test('only what somebody changed is saved, and what can’t be saved is taken back', async () => {
  const saved = async () => (await backend.db.query('select chat, jobs, quiet_start from notification_prefs')).rows;
  await signIn();
  await now().updatePreferences({ quiet_start: '22:00', chat: false });

  // The next start can't read them, and shows the defaults.
  app.stop();
  backend.cut((request) => request.includes('notifications_status'));
  backend.requests.length = 0;
  app = await launch();
  await vi.waitFor(() => expect(backend.requests.join()).toContain('notifications_status'));
  expect(now().preferences).toMatchObject({ chat: true, quiet_start: null });
  await now().updatePreferences({ ...now().preferences, jobs: false });
  expect(await saved()).toEqual([{ chat: false, jobs: false, quiet_start: '22:00' }]);

  backend.mend();
  backend.cut((request) => request.includes('prefs_update'));
  expect(await now().updatePreferences({ jobs: true })).toBe(false);
  expect(now().preferences).toMatchObject({ chat: false, jobs: false, quiet_start: '22:00' });
});

test('preferences that a weak line kept back are read with the next count', async () => {
  await signIn();
  await now().updatePreferences({ chat: false });
  app.stop();
  backend.cut((request) => request.includes('notifications_status'));
  backend.requests.length = 0;
  app = await launch();
  await vi.waitFor(() => expect(backend.requests.join()).toContain('notifications_status'));
  expect(now().preferences.chat).toBe(true);
  backend.mend();
  bring('background');
  bring('active');
  await vi.waitFor(() => expect(now().preferences.chat).toBe(false));
});

test('nothing of one person is left for the next', async () => {
  await tell('for Asha');
  await signIn();
  await now().refresh();
  await now().updatePreferences({ chat: false });
  now().setDropdownOpen(true);
  const late = now().refresh();
  await signIn(IMRAN);
  await late;
  await vi.waitFor(() => expect(titles()).toEqual([]));
  expect(now()).toMatchObject({ unreadCount: 0, dropdownOpen: false, preferences: { chat: true } });

  await tell('for Asha');
  await tell('for Imran', { id: IMRAN.id });
  await vi.waitFor(() => expect(titles()).toEqual(['for Imran']));
  await app.auth.signOut();
  await vi.waitFor(() => expect(titles()).toEqual([]));
});

test('a guest’s app asks for nothing', async () => {
  backend.requests.length = 0;
  bring('background');
  bring('active');
  await now().refresh();
  expect(backend.requests).toEqual([]);
});

test('coming back to the app counts anew', async () => {
  await signIn();
  await backend.db.query('alter table notifications disable trigger user');
  bring('background');
  await tell('unheard');
  bring('active');
  await vi.waitFor(() => expect(now().unreadCount).toBe(1));
  await backend.db.query('alter table notifications enable trigger user');
});

test('the app is live again after a lost connection, counts what it has missed, and reads again what is looked at', async () => {
  await signIn();
  await vi.waitFor(() => expect(now().isLive).toBe(true));
  const readAgain = vi.fn();
  (await import('@/lib/notifications/arrivals')).onArrival(readAgain);
  backend.cut();
  await vi.waitFor(() => expect(now().isLive).toBe(false));
  await tell('missed');
  expect(readAgain).not.toHaveBeenCalled();
  backend.mend();
  await vi.waitFor(() => expect(now().unreadCount).toBe(1));
  expect(now().isLive).toBe(true);
  expect(readAgain).toHaveBeenCalledOnce();
  await tell('heard');
  await vi.waitFor(() => expect(titles()).toEqual(['heard']));
});

test('an app that opens with a session from yesterday hears of the news', async () => {
  await signIn();
  app.stop();
  app = await launch();
  await hearsNews();
  await tell('heard');
  await vi.waitFor(() => expect(titles()).toEqual(['heard']));
});
