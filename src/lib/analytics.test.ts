import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../backend/local/testing';
import { appBackend } from './testing';

const backend = await appBackend();
await backend.db.query(`update consent_records set new_value = true where category = 'behavior_analytics'`);
afterAll(() => backend.close());

const TRACK = 'POST /rest/v1/rpc/track_event';

async function launch() {
  vi.resetModules();
  const { supabase } = await import('./supabase');
  return { auth: supabase.auth, ...(await import('./analytics')) };
}

let app: Awaited<ReturnType<typeof launch>>;
beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  backend.mend();
  await backend.db.query('truncate user_events, user_attributions');
  localStorage.clear();
  app = await launch();
  await app.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  backend.requests.length = 0;
});
afterEach(() => vi.useRealTimers());

const events = async () => (await backend.db.query('select * from user_events order by id')).rows;
const types = async () => (await events()).map((event) => event.event_type);

test('a burst is sent together, a second after its first event', async () => {
  vi.useFakeTimers();
  app.trackEvent('at_0');
  vi.advanceTimersByTime(500);
  app.trackEvent('at_500');
  vi.advanceTimersByTime(499);
  app.trackEvent('at_999');
  expect(backend.requests).toEqual([]);
  vi.advanceTimersByTime(1);
  vi.useRealTimers();
  await vi.waitFor(async () => expect(await types()).toEqual(['at_0', 'at_500', 'at_999']));
  expect(backend.requests).toEqual(['GET /auth/v1/user', TRACK, TRACK, TRACK]);
});

test('the tenth event is not kept waiting', async () => {
  vi.useFakeTimers();
  for (let n = 1; n <= 10; n++) app.trackEvent(`event_${n}`);
  vi.useRealTimers();
  await vi.waitFor(async () => expect((await types()).length).toBe(10));
});

test('events say what happened, where, in which mode and language', async () => {
  app.setTrackContext({ uiMode: 'easy', lang: 'hi' });
  app.setTrackContext({ uiMode: 'huge', lang: 'mr' });
  const details = { ui_mode: 'full' };
  app.trackEvent('opened', '', details);
  app.track('seen', { module: 'home', cityId: 'prayagraj', neighborhoodId: '', position: 3 });
  app.trackMarket('sold', { module: 'rentals' });
  app.trackSearch('jobs', 'क'.repeat(250), Number.NaN);
  app.trackFilter('rentals', 'price', 5000);
  app.trackFilter('rentals', 'category', null);
  app.trackPagination('rentals', 'x');
  app.trackOnboarding('city', 'skipped');
  for (const nothing of [
    () => app.trackEvent(''),
    () => app.trackSearch('jobs', ''),
    () => app.trackPagination('rentals', 0),
    () => app.trackOnboarding('city', ''),
  ])
    nothing();
  await app.flushAnalytics();

  const context = { ui_mode: 'easy', lang: 'hi' };
  const sent = (await events()).map((event) => [event.event_type, event.module, event.payload]);
  expect(sent).toEqual([
    ['opened', 'unknown', { ui_mode: 'full', lang: 'hi' }],
    ['seen', 'home', { ...context, position: 3 }],
    ['sold', 'marketplace', context],
    ['search', 'jobs', { ...context, query: 'क'.repeat(200), results_count: 0 }],
    ['filter_apply', 'rentals', { ...context, filter_key: 'price', filter_value: '5000' }],
    ['filter_apply', 'rentals', { ...context, filter_key: 'category', filter_value: null }],
    ['pagination', 'rentals', { ...context, page: 1 }],
    ['onboarding_step', 'onboarding', { ...context, step: 'city', action: 'skipped' }],
  ]);
  expect((await events())[1]).toMatchObject({ city_id: 'prayagraj', neighborhood_id: null });
  expect(details).toEqual({ ui_mode: 'full' });
});

test('without a connection events wait in their order, whenever it breaks', async () => {
  for (const type of ['one', 'two', 'three', 'four']) app.trackEvent(type);
  backend.cut();
  await app.flushAnalytics();
  let passed = 0;
  backend.cut((request) => request === TRACK && ++passed > 2);
  await app.flushAnalytics();
  expect(await types()).toEqual(['one', 'two']);
  backend.mend();
  await app.flushAnalytics();
  expect(await types()).toEqual(['one', 'two', 'three', 'four']);
});

test('an event that the backend refuses holds up no other', async () => {
  app.trackEvent('x'.repeat(101));
  app.trackEvent('next');
  await app.flushAnalytics();
  expect(await types()).toEqual(['next']);
});

test('what a guest does is not kept for whoever signs in next', async () => {
  await app.auth.signOut();
  app.trackEvent('as_guest');
  await app.flushAnalytics();
  await app.auth.signInWithPassword({ email: 'moderator@nuvato.test', password: PASSWORD });
  app.trackEvent('signed_in');
  await app.flushAnalytics();
  expect(await types()).toEqual(['signed_in']);
});

test('the next launch is a new session on the same device', async () => {
  app.trackEvent('first');
  await app.flushAnalytics();
  const next = await launch();
  next.trackEvent('second');
  await next.flushAnalytics();
  const [first, second] = await events();
  const uuid = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;
  expect(first?.session_id).toMatch(uuid);
  expect(first?.device_id).toMatch(uuid);
  expect(second?.device_id).toBe(first?.device_id);
  expect(second?.session_id).not.toBe(first?.session_id);
});

test('a campaign is noted from its link', async () => {
  const links = ['no link', 'https://nuvato.example/?utm_medium=poster', 'https://nuvato.example/?utm_source='];
  for (const link of links) await app.captureAttributionFromUrl(link);
  expect(backend.requests).toEqual([]);
  await app.captureAttributionFromUrl('https://nuvato.example/?utm_campaign=diwali&utm_term=&referrer=');
  expect((await backend.db.query('select * from user_attributions')).rows).toMatchObject([
    { utm_campaign: 'diwali', utm_source: null, utm_term: '', referrer: null },
  ]);
});
