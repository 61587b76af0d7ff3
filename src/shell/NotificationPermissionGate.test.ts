/*
 * Runs askOnFirstRun against a local backend and a made-up phone that counts how often its
 * permission is read and asked for. Each test signs in with real time, then moves fake timers
 * along to check when attempts start, stop and start over. The phone object is shared by both
 * mocks and all the tests, so it is reset before each one.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../backend/local/testing';

// A phone of the test's own: a browser has neither its notifications nor other apps in front.
const phone = vi.hoisted(() => ({
  status: 'denied', // Android says so before it has ever asked
  canAskAgain: true,
  inFront: true,
  reads: 0,
  asked: 0,
  listeners: new Set<(state: string) => void>(),
  comeBack() {
    // Set before the listeners run, so that one that reads AppState.currentState already sees the
    // app in front.
    phone.inFront = true;
    for (const listener of phone.listeners) listener('active');
  },
  leave() {
    phone.inFront = false;
    for (const listener of phone.listeners) listener('background');
  },
}));
const answer = () => ({
  status: phone.status,
  granted: phone.status === 'granted',
  canAskAgain: phone.canAskAgain,
});
vi.mock('@/platform/notifications', () => ({
  notificationService: {
    addGroup: async () => {},
    addChannel: async () => {},
    async readPermission() {
      phone.reads += 1;
      return answer();
    },
    async askPermission() {
      phone.asked += 1;
      phone.status = 'granted';
      return answer();
    },
  },
}));
vi.mock('react-native', async (original) => ({
  ...(await original<object>()),
  AppState: {
    get currentState() {
      return phone.inFront ? 'active' : 'background';
    },
    addEventListener(_: string, listener: (state: string) => void) {
      phone.listeners.add(listener);
      return { remove: () => phone.listeners.delete(listener) };
    },
  },
}));

const backend = await appBackend();
/**
 * Imported only after the backend is up, as are the functions under test.
 */
const { supabase } = await import('@/lib/supabase');
const { askOnFirstRun } = await import('./NotificationPermissionGate');
afterAll(() => backend.close());

/**
 * Does nothing at first, so afterEach can call it even if a test fails before it has started the
 * gate.
 */
let stop = () => {};
beforeEach(async () => {
  localStorage.clear();
  Object.assign(phone, { status: 'denied', canAskAgain: true, inFront: true, reads: 0, asked: 0 });
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  // Only now, so that the sign-in above runs on the real clock.
  vi.useFakeTimers();
});
afterEach(() => {
  stop();
  vi.useRealTimers();
});
const wait = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test('on a new phone it asks once, shortly after the start, and says so', async () => {
  stop = askOnFirstRun();
  // Shorter than both the 2500 ms first delay and the 1500 ms delay after a session event.
  await wait(1400);
  expect(phone.reads).toBe(0);
  await wait(60_000);
  phone.comeBack();
  await wait(60_000);
  expect(phone.asked).toBe(1);
  // The polling below waits for the backend, which needs real time to pass.
  vi.useRealTimers();
  await vi.waitFor(async () => {
    const { rows } = await backend.db.query(
      "select payload from user_events where event_type = 'push_permission_auto_asked'",
    );
    expect(rows).toEqual([{ payload: expect.objectContaining({ state: 'granted', prompted: true }) }]);
  });
});

test('behind another app it gives up after twelve attempts, until the person comes back', async () => {
  phone.leave();
  stop = askOnFirstRun();
  // Twelve attempts 2000 ms apart take some 24 seconds, so this leaves ample time for a thirteenth
  // to show up.
  await wait(120_000);
  expect(phone).toMatchObject({ reads: 12, asked: 0 });
  phone.comeBack();
  // The delay after a return is 1200 ms: nothing may be read at 1100, and the question must have
  // come by 2100.
  await wait(1100);
  expect(phone.reads).toBe(12);
  await wait(1000);
  expect(phone.asked).toBe(1);
});

test('who has decided before is left alone', async () => {
  phone.canAskAgain = false;
  stop = askOnFirstRun();
  await wait(60_000);
  stop();
  // Allowed again, so that only the stored mark can hold the question back in the second half.
  phone.canAskAgain = true;
  localStorage.setItem('@nuvato/notif/permission_asked_v1', '1');
  stop = askOnFirstRun();
  await wait(60_000);
  expect(phone.asked).toBe(0);
});

test('a sign-in puts the question off, and a gate that went away asks nothing', async () => {
  stop = askOnFirstRun();
  await wait(1400);
  await supabase.auth.signInWithPassword({ email: 'moderator@nuvato.test', password: PASSWORD });
  // 2800 ms have passed since the start but only 1400 since the second sign-in, which began the
  // 1500 ms delay anew.
  await wait(1400);
  expect(phone.reads).toBe(0);
  stop();
  await wait(60_000);
  expect(phone.reads).toBe(0);
});
