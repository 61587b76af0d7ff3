/*
 * Runs the permission, channel, registration and diagnostics code together against a simulated
 * phone and a local backend with a database. The `phone` object holds what the mocked Expo modules
 * answer, and keeps the handlers that the app registers so that tests can call them. Before each
 * test the storage, tables and phone are reset, the app's modules are loaded afresh and `ASHA`
 * signs in. Results are read from return values, from the requests that the backend saw and from
 * its rows.
 */
import { AppState } from 'react-native';
import { afterAll, afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

type Channel = { importance: number; sound?: string | null; groupId?: string };
type Handler = { handleNotification(notification: object): Promise<{ shouldShowBanner: boolean }> };
/**
 * Has the form and the length that registration asks for; the cases under 'needs %s' break one or
 * the other.
 */
const TOKEN = 'ExponentPushToken[asha-and-imran]';

/** A phone as far as its notifications go. */
const phone = vi.hoisted(() => ({
  answer: { granted: true, status: 'granted', canAskAgain: true },
  nextAnswer: { granted: true, status: 'granted', canAskAgain: true },
  prompts: 0,
  state: 'active',
  token: '',
  channels: new Map<string, Channel>(),
  // Tests replace this to make the phone reject certain channels.
  refuses: (_channel: Channel): boolean => false,
  handler: undefined as Handler | undefined,
  // Does nothing until the app registers its own listener, which then takes this place.
  tap: (_response: object) => {},
  launchTap: null as object | null,
}));
// Vitest lifts these mocks above the imports, which is why `phone` has to come from `vi.hoisted`.
vi.mock('expo-constants', () => ({ default: { expoConfig: { extra: { eas: { projectId: 'nuvato' } } } } }));
vi.mock('expo-device', () => ({ isDevice: true }));
// `NONE: 2` shifts the importances: the app's 5 reaches the phone as 7, and a 3 on the phone is
// read back as 1.
vi.mock('expo-notifications', () => ({
  AndroidImportance: { NONE: 2 },
  AndroidNotificationVisibility: { PUBLIC: 1, PRIVATE: 2, SECRET: 3 },
  // Reads `phone` at the time of the call, so a test can change the permission midway.
  getPermissionsAsync: async () => phone.answer,
  requestPermissionsAsync: async () => {
    phone.prompts += 1;
    // The answer stays, so later readings of the permission agree with what the dialog gave.
    phone.answer = phone.nextAnswer;
    return phone.answer;
  },
  setNotificationChannelGroupAsync: async () => {},
  setNotificationChannelAsync: async (id: string, channel: Channel) => {
    // Refused before it is stored, so `phone.channels` holds accepted channels only.
    if (phone.refuses(channel)) throw new Error('refused');
    phone.channels.set(id, channel);
  },
  getNotificationChannelsAsync: async () => [...phone.channels].map(([id, channel]) => ({ id, ...channel })),
  getExpoPushTokenAsync: async () => {
    // A phone without a token plays a push service that fails.
    if (!phone.token) throw new Error('no answer from the push service');
    return { data: phone.token };
  },
  setNotificationHandler: (handler: Handler) => {
    phone.handler = handler;
  },
  addNotificationResponseReceivedListener: (tap: typeof phone.tap) => {
    phone.tap = tap;
    return { remove: () => {} };
  },
  getLastNotificationResponse: () => phone.launchTap,
  // Acts like a phone with the app in front: the registered handler decides, and a notification
  // that it keeps back, or that meets no handler, throws. A successful local test therefore proves
  // that the handler let it through.
  scheduleNotificationAsync: async ({ content, trigger }: { content: object; trigger: object }) => {
    const shown = await phone.handler?.handleNotification({ request: { content } });
    if (!shown?.shouldShowBanner) throw new Error(`kept back: ${JSON.stringify(trigger)}`);
  },
}));
// The browser form knows no phone.
vi.mock('@/platform/notifications', () => vi.importActual('@/platform/notifications.ts'));

/**
 * The app's listeners for coming to the front and leaving it; `bring` calls them.
 */
const follow = new Set<(state: string) => void>();
// A getter, so that `currentState` follows `phone.state` as it changes.
vi.spyOn(AppState, 'currentState', 'get').mockImplementation(() => phone.state as 'active');
vi.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
  follow.add(listener as never);
  return { remove: () => follow.delete(listener as never) };
});
/**
 * Moves the app through the given states in order, telling all listeners of each.
 */
const bring = (...states: string[]) => {
  for (const state of states) {
    phone.state = state;
    // Goes over a copy, since a Set would also visit listeners that are added during the loop.
    for (const listener of [...follow]) listener(state);
  }
};

const ASHA = { email: 'resident@nuvato.test', password: PASSWORD };
const IMRAN = { email: 'moderator@nuvato.test', password: PASSWORD };
/**
 * One backend serves the whole file; `beforeEach` empties the tables that matter here.
 */
const backend = await appBackend();
afterAll(() => backend.close());

/**
 * Starts the app as if anew: resetting the modules drops what they hold in memory, such as the
 * made channels and the last permission. `localStorage` survives, as it would on a phone.
 */
async function launch() {
  vi.resetModules();
  // Imported after the reset, so that the session used by the tests is the one that the app's
  // modules see.
  const { supabase } = await import('../supabase');
  return {
    auth: supabase.auth,
    ...(await import('./permission')),
    ...(await import('./channels')),
    ...(await import('./push')),
    ...(await import('./diagnostics')),
  };
}

let app: Awaited<ReturnType<typeof launch>>;
beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  localStorage.clear();
  // Undoes a `cut` that an earlier test left behind.
  backend.mend();
  await backend.db.query('truncate push_tokens, notification_open_events');
  const granted = { granted: true, status: 'granted', canAskAgain: true };
  // Set before the launch, so that the fresh modules find the phone in its normal state.
  Object.assign(phone, { answer: granted, prompts: 0, state: 'active', token: TOKEN, launchTap: null });
  phone.channels.clear();
  phone.refuses = () => false;
  app = await launch();
  await app.auth.signInWithPassword(ASHA);
  // Forgets the requests of the sign-in, so that tests count only their own.
  backend.requests.length = 0;
});
// Done here too, so that a test failing under fake timers doesn't pass them on.
afterEach(() => vi.useRealTimers());

/**
 * Counts attempts, including those that a cut backend refused.
 */
const saves = () => backend.requests.filter((request) => request.includes('save_push_token'));
/**
 * Who holds each stored token, and whether it is in use.
 */
const owners = async () =>
  (await backend.db.query('select handle, is_active from push_tokens join profiles on id = user_id')).rows;

describe('registration', () => {
  test('reaches the backend once a run, and later only when something is new', async () => {
    // Two calls at once have to share one registration, hence the single save below.
    const [first, second] = await Promise.all([app.syncPushRegistration(), app.syncPushRegistration()]);
    expect([first, second]).toEqual([TOKEN, TOKEN]);
    // Registration makes the channels as well, all seven of them.
    expect(phone.channels.size).toBe(7);
    await app.syncPushRegistration();
    expect(saves()).toHaveLength(1);
    expect(await owners()).toEqual([{ handle: 'asha_tripathi', is_active: true }]);
    // `force` sends the token although nothing has changed.
    await app.syncPushRegistration({ force: true });
    expect(saves()).toHaveLength(2);

    // The stored token is still the same, but a new run sends it once more.
    app = await launch();
    await app.syncPushRegistration();
    expect(saves()).toHaveLength(3);
    // Makes the last sync a day old, which is enough for another one within the same run.
    localStorage.setItem('@nuvato/push/token_synced_at_v1', String(Date.now() - 24 * 60 * 60 * 1000));
    await app.syncPushRegistration();
    expect(saves()).toHaveLength(4);
    phone.token = 'ExponentPushToken[another-one]';
    expect(await app.syncPushRegistration()).toBe(phone.token);
    // A new token adds a row and leaves the old one in place.
    expect(await owners()).toHaveLength(2);
  });

  // Each case takes away one thing that registration depends on, and leaves the rest in order.
  test.each<[string, () => unknown]>([
    ['a permission', () => Object.assign(phone, { answer: { granted: false, status: 'denied', canAskAgain: true } })],
    ['a token of the right form', () => Object.assign(phone, { token: 'fcm:0123456789012345678901234567890' })],
    ['a long enough token', () => Object.assign(phone, { token: 'ExponentPushToken[x]' })],
    ['the push service', () => Object.assign(phone, { token: '' })],
    ['anybody signed in', () => app.auth.signOut()],
  ])('needs %s', async (_, take) => {
    await take();
    // Forced, so that a null can't come from a registration skipped as recent.
    expect(await app.syncPushRegistration({ force: true })).toBeNull();
    expect(saves()).toEqual([]);
    expect(localStorage.getItem('@nuvato/push/token_v1')).toBeNull();
  });

  test('follows the person, also through a sign-out without a connection', async () => {
    const stop = app.initializeNotifications({ navRef: { current: null } });
    await vi.waitFor(() => expect(localStorage.getItem('@nuvato/push/token_v1')).toBe(TOKEN));
    // Cut before the sign-out, so that the request to clear the token fails and has to be made up
    // for later.
    backend.cut();
    await app.auth.signOut();
    await vi.waitFor(() => expect(backend.requests.join()).toContain('clear_push_token'));
    backend.mend();
    await vi.waitFor(async () => {
      // Coming back to the front makes the app try the clearing again. It is repeated until the
      // row has changed.
      bring('background', 'active');
      expect(await owners()).toEqual([{ handle: 'asha_tripathi', is_active: false }]);
    });

    await app.auth.signInWithPassword(IMRAN);
    // Still one row: the same phone's token has passed from one person to the other.
    await vi.waitFor(async () => expect(await owners()).toEqual([{ handle: 'imran_s', is_active: true }]));
    stop();
  });

  test('ends with a sign-out that comes in the middle of it', async () => {
    // Used as a hook rather than a cut: it starts the sign-out when the save arrives, and false
    // lets every request through.
    backend.cut((request) => {
      if (request.includes('save_push_token')) void app.auth.signOut();
      return false;
    });
    const stop = app.initializeNotifications({ navRef: { current: null } });
    // The row exists, so the save did arrive, yet it ends inactive: the sign-out has the last
    // word.
    await vi.waitFor(async () => expect(await owners()).toEqual([{ handle: 'asha_tripathi', is_active: false }]));
    stop();
  });

  test('is tried three times, after one second and after two more', async () => {
    // Only the saves fail; the rest of the backend keeps answering.
    backend.cut((request) => request.includes('save_push_token'));
    // Also fakes `Date`, so the waits can be measured below, and `vi.waitFor` moves the faked
    // clock on while it polls.
    vi.useFakeTimers();
    const start = Date.now();
    const registered = app.syncPushRegistration();
    await vi.waitFor(() => expect(saves()).toHaveLength(6));
    // One second and then two make 3000 ms. It is a lower bound because polling moves the clock in
    // steps.
    expect(Date.now() - start).toBeGreaterThanOrEqual(3000);
    expect(await registered).toBeNull();
    expect(localStorage.getItem('@nuvato/push/token_v1')).toBeNull();
  });
});

/**
 * A tap as Expo reports it; the identifier tells one notification from another.
 */
const response = (identifier: string, data: object) => ({
  notification: { request: { identifier, content: { data } } },
});

test('a tap opens its screen once, also the one that opened the app', async () => {
  const navigate = vi.fn();
  // Has to be there before the app starts listening, as it stands for the tap that launched it.
  phone.launchTap = response('1', { deep_link: '/wallet' });
  vi.useFakeTimers();
  const stop = app.initializeNotifications({ navRef: { current: { navigate } } });
  // The launching tap is not followed at once; its screen opens within the 400 ms that are
  // advanced next.
  expect(navigate).not.toHaveBeenCalled();
  vi.advanceTimersByTime(400);
  // The same identifier as the launching tap, so it must not open the wallet a second time.
  phone.tap(response('1', { deep_link: '/wallet' }));
  phone.tap(response('2', { category: 'rentals' }));
  vi.useRealTimers();
  expect(navigate.mock.calls.map(([route]) => route)).toEqual(['Wallet', 'Rentals']);
  await vi.waitFor(async () => {
    // Three taps were reported but two are recorded, each with the way it came in.
    const { rows } = await backend.db.query('select source from notification_open_events order by source');
    expect(rows).toEqual([{ source: 'push_cold_start' }, { source: 'push_tap' }]);
  });
  stop();
});

// Only critical notifications are shown by the phone, by category or by priority in any case.
// Being silent, by flag or by channel, outweighs both.
test.each([
  [{ category: 'chat' }, false],
  [{ category: 'chat', priority: 'CRITICAL' }, true],
  [{ category: 'urgent_hire' }, true],
  [{ category: 'urgent_hire', silent: true }, false],
  [{ priority: 'critical', channel: 'silent' }, false],
])('while the app is in front the phone itself shows %o: %s', async (data, shown) => {
  // Stopped at once: the handler stays registered, and that is all this test needs.
  app.initializeNotifications({ navRef: { current: null } })();
  expect(await phone.handler?.handleNotification({ request: { content: { data } } })).toEqual({
    shouldShowBanner: shown,
    shouldShowList: shown,
    shouldPlaySound: shown,
    shouldSetBadge: true,
  });
});

describe('channels', () => {
  test('are made once, with the importance and the sounds that they need', async () => {
    expect(await Promise.all([app.ensureChannels(), app.ensureChannels()])).toEqual([true, true]);
    expect([...phone.channels].map(([id, { importance, sound }]) => [id, importance, sound])).toEqual([
      ['urgent', 7, 'nuvato_notif.wav'],
      ['chat', 6, 'nuvato_notif_short.wav'],
      ['transactional_v2', 6, 'nuvato_notif.wav'],
      ['default', 5, 'nuvato_notif.wav'],
      ['social_v2', 5, 'nuvato_notif_short.wav'],
      ['marketing_v2', 4, null],
      ['silent_v2', 3, null],
    ]);
    // Emptied behind the app's back, so that any channel made by the next call would show up.
    phone.channels.clear();
    expect(await app.ensureChannels()).toBe(true);
    expect(phone.channels.size).toBe(0);
  });

  // Without sounds all seven are accepted at the second attempt. Without groups only the plain
  // fallback is, as all the others name one. The last column is the number of channels left.
  test.each([
    ['sounds of its own', ({ sound }: Channel) => Boolean(sound), 7],
    ['groups', ({ groupId }: Channel) => Boolean(groupId), 1],
    ['any', () => true, 0],
  ])('work on a phone that refuses %s', async (_, refuses, made) => {
    phone.refuses = refuses;
    expect(await app.ensureChannels()).toBe(made > 0);
    expect(phone.channels.size).toBe(made);
    phone.refuses = () => false;
    expect(await app.ensureChannels()).toBe(true);
    // Only a complete failure is tried again and then gives seven; after a partial success the
    // first result stands.
    expect(phone.channels.size).toBe(made || 7);
  });
});

describe('the permission', () => {
  const undecided = { granted: false, status: 'undetermined', canAskAgain: true };
  const denied = { granted: false, status: 'denied', canAskAgain: true };
  // Asks twice at the same time and expects one shared answer, which it returns.
  const ask = async (options = {}) => {
    // Only the timeouts are faked, so `Date` stays real for the check of the last asking.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const answers = Promise.all([
      app.requestNotificationPermission(options),
      app.requestNotificationPermission(options),
    ]);
    // As long as the app waits at most to be in front, which also covers the 600 ms it must have
    // stood there.
    await vi.advanceTimersByTimeAsync(5000);
    vi.useRealTimers();
    const [first, second] = await answers;
    expect(second).toEqual(first);
    return first;
  };

  test('is asked for once, and the phone registered when it is given', async () => {
    phone.answer = undecided;
    expect(await app.hasBeenAsked()).toBe(false);
    const given = { state: 'granted', changed: true, prompted: true, granted: true, token: TOKEN };
    expect(await ask({ source: 'first_run_auto' })).toEqual(given);
    // Two callers, but a single dialog.
    expect(phone.prompts).toBe(1);
    expect(await app.hasBeenAsked()).toBe(true);
    expect(await ask()).toMatchObject({ state: 'granted', prompted: false });
  });

  test('is asked for only by an interactive call, whose answer is kept', async () => {
    Object.assign(phone, { answer: undecided, nextAnswer: denied });
    // Without `interactive` the permission is only read, so no decision is stored.
    expect(await app.ensurePermission()).toMatchObject({ state: 'undetermined', prompted: false });
    expect(await app.getStoredDecision()).toBeNull();
    await ask();
    expect(await app.getStoredDecision()).toBe('denied');
  });

  test('counts as explained after the third primer', async () => {
    await app.markPrimed();
    // The first showing was `markPrimed`, which counts like `recordPrimerShown`; this one is the
    // second, and three are needed.
    expect([await app.recordPrimerShown(), await app.hasBeenPrimed()]).toEqual([2, false]);
    await app.markPrimed();
    expect(await app.hasBeenPrimed()).toBe(true);
  });

  test('is not asked for again and again', async () => {
    Object.assign(phone, { answer: undecided, nextAnswer: denied });
    expect(await ask()).toMatchObject({ state: 'denied', prompted: true, granted: false, token: null });
    expect(await ask()).toMatchObject({ state: 'denied', prompted: false, suppressed: 'already_asked' });
    // `allowReask` lifts the first bar, but the last asking was only moments ago.
    expect(await ask({ allowReask: true })).toMatchObject({ prompted: false, suppressed: 'cooldown' });
    const fortnight = 14 * 24 * 60 * 60 * 1000;
    // Exactly fourteen days back is no longer within the waiting time.
    localStorage.setItem('@nuvato/notif/permission_last_ask_at_v1', String(Date.now() - fortnight));
    expect(await ask({ allowReask: true })).toMatchObject({ prompted: true });
    phone.answer = { ...denied, canAskAgain: false };
    // With the record of earlier askings gone, only the phone's own answer can hold back the
    // dialog.
    localStorage.clear();
    expect(await ask({ allowReask: true })).toMatchObject({ state: 'blocked', prompted: false });
    // The first asking and the one after the fortnight.
    expect(phone.prompts).toBe(2);
  });

  test('may be asked for again after a dialog that was only dismissed', async () => {
    Object.assign(phone, { answer: undecided, nextAnswer: undecided });
    await ask();
    // An undecided answer is not recorded as asked, so neither `already_asked` nor the waiting
    // time applies.
    expect(await ask()).toMatchObject({ state: 'undetermined', changed: false, prompted: true });
  });

  test('is not asked for behind another app', async () => {
    // The app never becomes active here, so the wait for the front runs out and the phone is not
    // asked.
    Object.assign(phone, { answer: undecided, state: 'background' });
    expect(await ask()).toMatchObject({ state: 'undetermined', prompted: false });
    expect(phone.prompts).toBe(0);
  });

  test('may change in the phone’s settings, and registers the phone then', async () => {
    phone.answer = { ...denied, canAskAgain: false };
    const told: string[] = [];
    const stop = app.initializeNotifications({ navRef: { current: null } });
    await vi.waitFor(async () => expect(await app.getPermissionState()).toBe('blocked'));
    // A new subscriber gets the last known state at once, so `told` starts with `blocked`.
    const stopTelling = app.subscribeToPermissionState((state) => told.push(state));
    expect(saves()).toEqual([]);
    // The app has to leave first, or there would be no return at which it reads the permission
    // again.
    bring('background');
    phone.answer = { granted: true, status: 'granted', canAskAgain: true };
    bring('active');
    await vi.waitFor(async () => expect(await owners()).toEqual([{ handle: 'asha_tripathi', is_active: true }]));
    expect(told[0]).toBe('blocked');
    expect(told.at(-1)).toBe('granted');
    stopTelling();
    stop();
  });
});

describe('people who wonder', () => {
  test('can send themselves a notification, and see it though the app is in front', async () => {
    // Registers the handler, without which the simulated phone keeps every notification back.
    app.initializeNotifications({ navRef: { current: null } })();
    expect(await app.sendLocalTestNotification()).toEqual({ ok: true });
    phone.answer = { granted: false, status: 'denied', canAskAgain: true };
    expect(await app.sendLocalTestNotification()).toEqual({ ok: false, error: 'permission is "denied"' });
  });

  test('learn what is missing', async () => {
    // The diagnostics read the channels but don't make them.
    await app.ensureChannels();
    expect(await app.getNotificationDiagnostics()).toMatchObject({
      ...{ permission: 'granted', projectId: 'nuvato', token: TOKEN, signedIn: true, serverSaved: true },
      channels: expect.arrayContaining([{ id: 'silent_v2', importance: 1, sound: null }]),
    });
    // The token still comes from the push service, and only saving it fails.
    backend.cut();
    expect(await app.getNotificationDiagnostics()).toMatchObject({ serverError: 'server refused the token' });
    phone.token = '';
    // `serverSaved` is null and not false, because without a token the backend is never tried.
    const error = { token: null, tokenError: 'no answer from the push service', serverSaved: null };
    expect(await app.getNotificationDiagnostics()).toMatchObject(error);
  });
});
