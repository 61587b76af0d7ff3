/*
 * Checks which samples the perf module delivers by reading the rows of `app_perf_events` back
 * through SQL. The module keeps its queue, timer and context in module variables, so each test
 * begins with a newly loaded copy, an emptied table and a signed-in resident. Tests then record
 * durations, flush by hand or let a timer do it, and compare what arrived. The backend can be cut
 * and mended in between to lose or delay a request.
 */
import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../backend/local/testing';
import { appBackend } from './testing';

const backend = await appBackend();
await backend.db.query(`update consent_records set new_value = true where category = 'behavior_analytics'`);
afterAll(() => backend.close());

async function launch() {
  // Both imports follow the same reset, so the returned `auth` belongs to the client that this
  // copy of perf asks for its session.
  vi.resetModules();
  const { supabase } = await import('./supabase');
  return { auth: supabase.auth, ...(await import('./perf')) };
}

let app: Awaited<ReturnType<typeof launch>>;
beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  backend.mend();
  await backend.db.query('truncate app_perf_events');
  // Storage is emptied before the launch, so the new client finds no session of an earlier test.
  // Signing in goes last because it uses `app`.
  localStorage.clear();
  app = await launch();
  await signIn();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const signIn = () => app.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
const samples = async () => (await backend.db.query('select * from app_perf_events order by id')).rows;
const lengths = async () => (await samples()).map((sample) => sample.ms);
/**
 * Both ends are included. Each duration doubles as the sample's number, so `lengths` shows which
 * samples arrived and in what order.
 */
const record = (from: number, to: number) => {
  for (let ms = from; ms <= to; ms++) app.perfOnce('upload', 'avatars', ms);
};

test('a duration is whole milliseconds, up to two minutes', async () => {
  // The limit is tested before rounding: 120,000.1 is dropped although it would round to 120,000,
  // and 12.6 is stored as 13.
  for (const ms of [12.6, 120_000, 120_000.1, -1, Number.NaN]) app.perfOnce('upload', 'avatars', ms);
  await app.perfFlush();
  expect(await lengths()).toEqual([13, 120_000]);
});

test('nineteen samples wait half a minute, the twentieth sends them', async () => {
  vi.useFakeTimers();
  record(1, 19);
  vi.advanceTimersByTime(29_999);
  // The real clock must be back before the database is asked, and the fake timer then no longer
  // fires. Sample 20 needs no timer, as it fills the queue to the sending mark.
  vi.useRealTimers();
  expect(await samples()).toEqual([]);
  record(20, 20);
  await vi.waitFor(async () => expect((await samples()).length).toBe(20));

  app = await launch(); // the other may still wait for its answer
  // The new copy starts with an empty queue and the stored session, so sample 21 leaves by the
  // timer alone and joins the 20 rows already there.
  vi.useFakeTimers();
  record(21, 21);
  vi.advanceTimersByTime(30_000);
  vi.useRealTimers();
  await vi.waitFor(async () => expect((await samples()).length).toBe(21));
});

test('while nobody is signed in the newest 120 wait; then forty leave at a time', async () => {
  await app.auth.signOut();
  backend.requests.length = 0;
  record(1, 130);
  await app.perfFlush();
  expect(backend.requests.filter((request) => request.includes('/rest/'))).toEqual([]);
  await signIn();
  await app.perfFlush();
  // Of 130 samples the queue keeps 11 to 130, and one flush takes the oldest forty, 11 to 50.
  expect(await lengths()).toEqual(Array.from({ length: 40 }, (_, index) => 11 + index));
});

test('samples that push a travelling batch out of the queue neither vanish nor go twice', async () => {
  await app.auth.signOut();
  record(1, 120);
  await signIn();
  // While samples 1 to 40 travel, thirty new ones push 1 to 30 out of the queue. Success then
  // removes 31 to 40, which leaves 110 for three more flushes. Mending first keeps the callback
  // from recording again on later batches.
  backend.cut((request) => {
    if (request.includes('app_perf_log_batch')) {
      backend.mend();
      record(121, 150);
    }
    return false;
  });
  for (let batch = 0; batch < 4; batch++) await app.perfFlush();
  expect(await lengths()).toEqual(Array.from({ length: 150 }, (_, index) => index + 1));
});

test('a batch that did not arrive is sent again', async () => {
  record(1, 3);
  backend.cut();
  await app.perfFlush();
  backend.mend();
  await app.perfFlush();
  expect(await lengths()).toEqual([1, 2, 3]);
});

test('a measured operation gives or throws what it would, and is failed by what it says', async () => {
  const results = [{ ok: false }, { error: 'no' }, { error: null }, undefined, 7];
  for (const result of results) expect(await app.perfTimed('search', 'jobs', async () => result)).toBe(result);
  const failure = new Error('gone');
  await expect(app.perfTimed('search', 'jobs', () => Promise.reject(failure))).rejects.toBe(failure);
  // Calling `stop` twice must add one row, so seven are expected: five results, one rejection and
  // this one.
  const stop = app.perfStart('search');
  stop({ ok: false });
  stop();
  await app.perfFlush();
  expect((await samples()).map((sample) => sample.ok)).toEqual([false, false, true, true, true, false, false]);
});

test('a sample tells the version, the mode and the kind of connection; the start is told once', async () => {
  const connection = Object.assign(new EventTarget(), { type: 'wifi' });
  vi.stubGlobal('window', new EventTarget());
  vi.stubGlobal('navigator', { onLine: true, connection });
  vi.stubEnv('APP_MANIFEST', JSON.stringify({ version: '12.34.56-preview.7' }));
  // Version and connection are picked up when the module loads, so it is launched again after the
  // stubs are in place.
  app = await launch();
  app.perfAppReady();
  app.perfAppReady();
  app.perfSetContext({ mode: 'easy' });
  app.perfSetContext({ mode: 'huge' });
  connection.type = 'ethernet';
  connection.dispatchEvent(new Event('change'));
  record(1, 1);
  await app.perfFlush();
  expect(await samples()).toMatchObject([
    { event_key: 'cold_start', module: 'app', app_version: '12.34.56-preview', ui_mode: null, network: 'wifi' },
    { event_key: 'upload', platform: 'android', ui_mode: 'easy', network: 'other' },
  ]);
});
