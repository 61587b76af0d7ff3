import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const MEERA = '00000000-0000-4000-8000-000000000003';

let backend: TestBackend;
let guest: SupabaseClient;
let asha: SupabaseClient;
let admin: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  await backend.db.query('truncate user_events, app_perf_events');
  guest = backend.guest();
  asha = await backend.as('resident@nuvato.test');
  admin = await backend.as('admin@nuvato.test');
  await asha.rpc('consent_set', { p_category: 'behavior_analytics', p_value: true, p_notice_version: 'v2' });
});
afterAll(() => backend.close());

const rows = async (sql: string) => (await backend.db.query(sql)).rows;

test('only admins set a number, everybody reads it', async () => {
  const read = async (p_key: string) => (await guest.rpc('config_get_num', { p_key, p_default: 7 })).data;
  const set = { p_key: 'home_layout_grid', p_value: 1 };
  for (const who of [guest, asha]) {
    expect((await who.rpc('config_set_num', set)).error?.code).toBe('42501');
    expect((await who.from('app_config').insert({ key: 'x', value: 1 })).error?.code).toBe('42501');
    await who.from('app_config').update({ value: 1 }).eq('key', 'home_layout_grid');
  }
  expect(await read('home_layout_grid')).toBe(0);

  expect((await admin.rpc('config_set_num', set)).data).toMatchObject({
    value: 1,
    description: expect.stringContaining('grid of modules'),
  });
  expect(await read('home_layout_grid')).toBe(1);
  expect(await read('no_such_number')).toBe(7);
  await admin.rpc('config_set_num', set);
  expect(await rows(`select * from audit_log where module = 'settings' and target = 'home_layout_grid'`)).toMatchObject(
    [{ actor_id: MEERA, action: 'app_config_update', meta: { before: { value: 0 }, after: { value: 1 } } }],
  );

  // Who farms points would stay just below what is watched.
  const watched = async (who: SupabaseClient) =>
    (await who.from('app_config').select('key').like('key', 'same_voters_%')).data;
  expect([await watched(guest), await watched(asha), (await watched(admin))?.length]).toEqual([[], [], 2]);
  expect(await read('same_voters_posts')).toBe(7);

  await backend.db.query('update profiles set is_banned = true where id = $1', [MEERA]);
  expect((await admin.rpc('config_set_num', set)).error?.code).toBe('42501');
});

test('everybody reads fees and prices, nobody writes them directly', async () => {
  const fee = { module: 'jobs', side: 'list', category_id: 'default' };
  const { data } = await guest.from('app_fees').select('fee_nc').match(fee);
  expect(data).toEqual([{ fee_nc: 20 }]);
  const prices = await guest.from('marketplace_category_pricing').select('chat_unlock_nc, unlock_contact_nc');
  expect(prices.data).toContainEqual({ chat_unlock_nc: 5, unlock_contact_nc: 5 });
  for (const table of ['app_fees', 'marketplace_category_pricing']) {
    expect((await admin.from(table).insert({ category_id: 'default' })).error?.code).toBe('42501');
    expect((await admin.from(table).delete().eq('category_id', 'default')).error?.code).toBe('42501');
  }
});

test('the version policy is what the operators have set for the platform', async () => {
  const policy = async (p_platform: string) => (await guest.rpc('app_version_policy', { p_platform })).data;
  expect(await policy('android')).toEqual({});
  await backend.db.query(`insert into app_config (key, value) values
    ('app_min_version_android', '"1.0.28"'), ('app_recommended_version_android', '"1.0.30"'),
    ('app_update_note', '{"en": "Faster", "hi": ""}')`);
  const note = { en: 'Faster', hi: '' };
  expect(await policy('android')).toEqual({ min: '1.0.28', recommended: '1.0.30', note });
  expect(await policy('ios')).toEqual({ note });
});

test('an event belongs to whoever sent it, and stays small', async () => {
  const event = { p_event_type: 'search', p_module: 'jobs', p_payload: { query: 'प्लंबर' }, p_session_id: 's1' };
  expect((await guest.rpc('track_event', event)).error?.code).toBe('42501');
  expect((await asha.rpc('track_event', event)).error).toBeNull();
  const large = { ...event, p_payload: { query: 'x'.repeat(5000) } };
  expect((await asha.rpc('track_event', large)).error?.code).toBe('23514');
  const forged = { event_type: 'search', user_id: MEERA };
  expect((await asha.from('user_events').insert(forged)).error?.code).toBe('42501');
  expect((await asha.from('user_events').select('payload')).error?.code).toBe('42501');
  expect(await rows('select user_id, module, payload, city_id from user_events')).toEqual([
    { user_id: ASHA, module: 'jobs', payload: { query: 'प्लंबर' }, city_id: null },
  ]);
});

test('the first campaign stays', async () => {
  for (const p_utm_source of ['poster', 'friend']) await asha.rpc('capture_attribution', { p_utm_source });
  expect(await rows('select user_id, utm_source from user_attributions')).toEqual([
    { user_id: ASHA, utm_source: 'poster' },
  ]);
});

test('a batch of timings keeps its sound samples, forty at most', async () => {
  const sample = { k: 'upload', m: 'rental-photos', ms: 120, v: '1.0.0', p: 'android', u: null, n: 'wifi', ok: false };
  const broken = [null, 5, 'x', {}, { ...sample, ms: '9' }, { ...sample, ms: -1 }, { ...sample, ms: 120001 }];
  expect((await asha.rpc('app_perf_log_batch', { p_events: [...broken, sample] })).error).toBeNull();
  expect(await rows('select * from app_perf_events')).toMatchObject([
    { event_key: 'upload', module: 'rental-photos', ms: 120, ui_mode: null, network: 'wifi', ok: false },
  ]);
  await asha.rpc('app_perf_log_batch', { p_events: Array(500).fill({ ...sample, m: 'x'.repeat(9000) }) });
  expect(await rows('select count(*), max(length(module)) as longest from app_perf_events')).toEqual([
    { count: 41, longest: 40 },
  ]);
});

test('without the consent to analytics only what running the app takes is kept, and no timings', async () => {
  const rahul: SupabaseClient = await backend.as('rahul_mishra@nuvato.test');
  await rows('truncate user_events, app_perf_events');
  const needed = ['session_start', 'app_foreground', 'onboarding_step', 'push_token_registered', 'offer_seen'];
  for (const p_event_type of [...needed, 'search', 'screen_open'])
    expect((await rahul.rpc('track_event', { p_event_type })).error).toBeNull();
  await rahul.from('user_events').insert({ event_type: 'search' });
  await rahul.rpc('app_perf_log_batch', { p_events: [{ k: 'upload', ms: 120 }] });
  const kept = async () => (await rows('select event_type from user_events order by id')).map((row) => row.event_type);
  expect(await kept()).toEqual(needed);
  expect(await rows('select from app_perf_events')).toEqual([]);

  await rows(`update profiles set is_banned = true where handle = 'rahul_mishra'`);
  expect((await rahul.rpc('track_event', { p_event_type: 'session_start' })).error).toBeNull();
  expect(await kept()).toEqual(needed);
});
