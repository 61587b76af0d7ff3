import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { callAs } from '../community/callAs';

const ASHA = '00000000-0000-4000-8000-000000000001';
const RAHUL = '00000000-0000-4000-8000-000000000005';

let backend: TestBackend;
let guest: SupabaseClient;
let asha: SupabaseClient;
let rahul: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  guest = backend.guest();
  asha = await backend.as('resident@nuvato.test');
  rahul = await backend.as('rahul_mishra@nuvato.test');
});
afterAll(() => backend.close());

const rows = async (sql: string, values: unknown[] = []) => (await backend.db.query(sql, values)).rows;
const notify = async (who: string, ...words: (string | null)[]) =>
  (await rows(`select notify($1, 'rentals', 'rental_request_new', $2, $3, $4, $5) as id`, [who, ...words]))[0]?.id;
const unread = async (who: SupabaseClient) => (await who.rpc('notifications_unread_count')).data;

test('people see and mark only what they were told themselves, and tell nobody anything', async () => {
  const id = await notify(RAHUL, 'A request', 'For your scooter', null, null);
  const count = await unread(rahul);
  expect((await asha.from('notifications').select().eq('id', id)).data).toEqual([]);
  expect((await asha.rpc('notifications_mark_read', { p_notification_ids: [id] })).error).toBeNull();
  await asha.from('notifications').update({ is_read: true, read_at: new Date() }).eq('id', id);
  await asha.rpc('notifications_mark_all_read');
  expect(await unread(asha)).toBe(0);
  expect(await unread(rahul)).toBe(count);

  const forged = { p_user_id: RAHUL, p_category: 'system', p_type: 'x', p_title: 'Your account is closed' };
  for (const who of [guest, asha]) {
    expect((await who.rpc('notify', forged)).error?.code).toBe('42501');
    expect((await who.from('notifications').insert({ user_id: RAHUL, title: 'x' })).error?.code).toBe('42501');
  }
  expect((await rahul.from('notifications').update({ title: 'x' }).eq('id', id)).error?.code).toBe('42501');
  expect((await rahul.from('notifications').delete().eq('id', id)).error?.code).toBe('42501');
  expect((await guest.rpc('notifications_list')).error?.code).toBe('42501');

  await rahul.rpc('notifications_mark_read', { p_notification_ids: [id] });
  expect(await unread(rahul)).toBe(count - 1);
});

test('words come in the language that the person reads now, or in the one asked for', async () => {
  const [english, hindi] = ['A request', 'एक अनुरोध'];
  await notify(ASHA, english, 'For your scooter', hindi, 'आपके स्कूटर के लिए');
  const list = async (page = {}) => (await asha.rpc('notifications_list', { p_limit: 1, ...page })).data[0];
  expect((await asha.from('notifications').select('title, body').eq('title', hindi)).data).toHaveLength(1);
  expect(await list()).toMatchObject({ title: hindi, body: 'आपके स्कूटर के लिए', is_read: false, read_at: null });
  expect(await list({ p_lang: 'en' })).toMatchObject({ title: english, body: 'For your scooter' });
  await asha.from('my_profile').update({ preferred_language: 'en' }).eq('id', ASHA);
  expect(await list()).toMatchObject({ title: english });

  await notify(ASHA, 'Rahul Mishra', 'कल मिलते हैं', null, null);
  expect(await list({ p_lang: 'en' })).toMatchObject({ title: 'Rahul Mishra', body: 'कल मिलते हैं' });
  expect((await asha.rpc('notifications_list', { p_category: 'chat' })).data).toEqual([]);
});

test('no deed fails because nobody can be told of it', async () => {
  await backend.db.query(`update profiles set is_deleted = true where handle = 'amit_k_9'`);
  const [amit] = await rows(`select id from profiles where handle = 'amit_k_9'`);
  expect(await notify(amit?.id, 'Hello', null, null, null)).toBeNull();
  expect(await notify(RAHUL, 'x'.repeat(9000), null, 'x'.repeat(9000), 'x'.repeat(9000))).toBeTruthy();
  expect(await notify(RAHUL, null, null, null, null)).toBeTruthy();
});

test('one stranger tells a person fifteen things a day, and nothing once blocked; what is awaited arrives', async () => {
  const tell = (more = '') =>
    callAs(backend, 'rahul_mishra', `notify($1, 'rentals', 'rental_request_new', 'A request' ${more})`, ASHA);
  const told = [];
  for (let n = 0; n < 16; n++) told.push(await tell());
  expect(told.filter(Boolean)).toHaveLength(15);
  expect(await tell(', p_awaited => true')).toBeTruthy();

  await rows('delete from notification_senders');
  expect(await tell()).toBeTruthy();
  await asha.rpc('chat_block_user', { p_other: RAHUL });
  expect(await tell()).toBeNull();
  expect(await tell(', p_awaited => true')).toBeTruthy();
  await asha.rpc('chat_block_user', { p_other: RAHUL, p_block: false });
});

test('preferences change one by one and are nobody else’s', async () => {
  const update = (p_prefs: object) => asha.rpc('notification_prefs_update', { p_prefs });
  expect((await asha.rpc('notification_prefs_get')).data).toBeNull();
  await update({ quiet_start: '22:00', quiet_end: '07:00', marketing: true });
  await update({ chat: false, quiet_end: null, user_id: RAHUL, unheard_of: 1 });
  expect((await update({ quiet_start: '25:00' })).error?.code).toBe('23514');
  const kept = { chat: false, marketing: true, jobs: true, quiet_start: '22:00', quiet_end: null };
  expect((await asha.rpc('notification_prefs_get')).data).toMatchObject(kept);
  expect((await rahul.rpc('notification_prefs_get')).data).toBeNull();
  expect((await rahul.from('notification_prefs').select()).data).toEqual([]);
});

test('every switch can be turned', async () => {
  const prefs = async (): Promise<Record<string, unknown>> => (await asha.rpc('notification_prefs_get')).data;
  const turn = async () => {
    const switches = Object.entries(await prefs()).filter(([, on]) => typeof on === 'boolean');
    const p_prefs = Object.fromEntries(switches.map(([name, on]) => [name, !on]));
    await asha.rpc('notification_prefs_update', { p_prefs });
    expect(await prefs()).toMatchObject(p_prefs);
  };
  await turn();
  await turn();
});

test('a phone’s pushes go to whoever signed in on it last, and to nobody after a sign-out', async () => {
  const p_token = 'ExponentPushToken[phone-of-the-family]';
  const owners = () => rows('select user_id, is_active from push_tokens where token = $1', [p_token]);
  expect((await guest.rpc('save_push_token_v2', { p_token })).error?.code).toBe('42501');
  expect((await asha.rpc('save_push_token_v2', { p_token: 'no token' })).error?.code).toBe('23514');
  await asha.rpc('save_push_token_v2', { p_token, p_platform: 'android', p_device_id: 'd1', p_app_version: '1.0.0' });
  await rahul.rpc('save_push_token', { p_token });
  expect(await owners()).toEqual([{ user_id: RAHUL, is_active: true }]);

  // By then the phone has no session any more.
  await guest.rpc('clear_push_token_v2', { p_token });
  expect(await owners()).toEqual([{ user_id: RAHUL, is_active: false }]);

  for (const token of ['old', 'new'])
    await asha.rpc('save_push_token_v2', { p_token: `ExponentPushToken[${token}]`, p_device_id: 'd2' });
  expect(await rows(`select token from push_tokens where device_id = 'd2' and is_active`)).toEqual([
    { token: 'ExponentPushToken[new]' },
  ]);
  for (const who of [guest, asha]) expect((await who.from('push_tokens').select()).error?.code).toBe('42501');
});

test('people record only what they opened themselves', async () => {
  await rows('truncate notification_open_events');
  const opened = { category: 'chat', source: 'push_tap' };
  expect((await asha.from('notification_open_events').insert(opened)).error).toBeNull();
  const forged = { ...opened, user_id: RAHUL };
  expect((await asha.from('notification_open_events').insert(forged)).error?.code).toBe('42501');
  expect(await rows('select user_id, notif_id, category, source from notification_open_events')).toEqual([
    { user_id: ASHA, notif_id: null, ...opened },
  ]);
});

test('many are told at once, each in their language, and under one key only once', async () => {
  const sunita = '00000000-0000-4000-8000-000000000004';
  const tell = (people: string[]) =>
    rows(`select notify_many($1, 'events', 'soon', 'Tomorrow', p_title_hi => 'कल', p_key => 'soon:1')`, [people]);
  await Promise.all([tell([RAHUL, RAHUL]), tell([sunita, RAHUL]), tell([RAHUL, sunita])]);
  expect(await rows(`select user_id, title from notifications where type = 'soon' order by user_id`)).toEqual([
    { user_id: sunita, title: 'कल' },
    { user_id: RAHUL, title: 'Tomorrow' },
  ]);
});

test('a no to marketing turns its switch off, and a yes does not turn it on', async () => {
  const switchAfter = async (p_category: string, p_value: boolean) => {
    await asha.rpc('consent_set', { p_category, p_value, p_notice_version: 'v2' });
    return (await asha.rpc('notification_prefs_get')).data.marketing;
  };
  await asha.rpc('notification_prefs_update', { p_prefs: { marketing: true } });
  expect(await switchAfter('location', false)).toBe(true);
  expect(await switchAfter('marketing', false)).toBe(false);
  expect(await switchAfter('marketing', true)).toBe(false);
});
