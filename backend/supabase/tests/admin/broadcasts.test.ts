import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import type { NotifHealth } from '../../../../src/lib/api/admin/pushHealth';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const sql = async (text: string) => (await backend.db.query(text)).rows;
async function call<Reply = Record<string, unknown>>(name: string, args: object = {}) {
  const { data, error } = await admin.rpc(name as never, args as never);
  return (error ? { error: error.message.split(':')[0] } : data) as Reply;
}
const AGRA = { p_target_mode: 'city', p_city_id: 'agra' };
const send = (more: object) =>
  call('admin_send_broadcast', { ...AGRA, p_title: 'Mela', p_body: 'From today', ...more });

// Ten people in Agra, 20 to 28 years old but for the last, who gave no birth date. The first is banned. The first four
// have marketing on, the fourth without a phone; the fifth has announcements off.
beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
  await sql(`
    create table ten as select n, gen_random_uuid() as id from generate_series(1, 10) as n;
    insert into auth.users (id, email) select id, 'agra' || n || '@nuvato.test' from ten;
    update profiles set home_city_id = 'agra', is_banned = n = 1,
      dob = case when n < 10 then current_date - (19 + n) * 366 - 30 end
    from ten where ten.id = profiles.id;
    insert into notification_prefs (user_id, marketing, admin_broadcast) select id, n < 5, n < 5 from ten where n <= 5;
    insert into push_tokens select format('ExponentPushToken[agra-%s]', n), id from ten where n <= 3`);
});
afterAll(() => backend.close());
beforeEach(async () => {
  await backend.runJob('tell_broadcasts');
  await sql('truncate push_queue, notification_open_events');
});

test('marketing reaches those who have it on and leaves nothing with the others; system reaches all but the banned', async () => {
  expect(await call('admin_broadcast_estimate', AGRA)).toBe(9);
  const offer = { p_category: 'marketing', p_priority: 'urgent' };
  const pressedTwice = await Promise.all([send(offer), send(offer)]);
  expect(pressedTwice).toContainEqual({ error: 'broadcast_sent_already' });
  expect(pressedTwice).toContainEqual(expect.objectContaining({ recipients: 3 }));
  await backend.runJob('tell_broadcasts');
  await backend.runJob('send-push');
  expect(await call('admin_list_broadcasts', { p_limit: 1 })).toMatchObject([
    { title: 'Mela', recipients: 3, pushed_sent: 2, pushed_failed: 0, pushed_skipped: 1 },
  ]);
  expect(await sql('select n from ten join notifications on user_id = ten.id order by n')).toEqual([
    { n: 2 },
    { n: 3 },
    { n: 4 },
  ]);
  expect(await send({ p_category: 'admin_broadcast' })).toMatchObject({ recipients: 8 });
  expect(await send({ p_category: 'system' })).toMatchObject({ recipients: 9 });
  expect(await sql(`select from audit_log where module = 'broadcasts'`)).toHaveLength(3);

  const { opt_in } = await call<NotifHealth>('admin_notif_health', { p_city_id: 'agra' });
  expect(opt_in).toContainEqual({ category: 'marketing', opted_in: 3, opted_out: 6, total: 9, pct_in: 33.3 });
});

test.each<[object, unknown]>([
  [{ p_target_mode: 'segment', p_segment_filter: { city_id: 'agra', min_age: 22, max_age: 24 } }, 3],
  [{ p_target_mode: 'segment', p_city_id: 'agra', p_segment_filter: { min_age: 0 } }, 8],
  [{ p_target_mode: 'segment', p_segment_filter: { min_age: '1x' } }, { error: 'invalid_segment_filter' }],
  [{ p_target_mode: 'segment', p_segment_filter: { city: 'agra' } }, { error: 'invalid_segment_filter' }],
  [{ p_target_mode: 'city' }, { error: 'city_required' }],
  [{ p_target_mode: 'city', p_city_id: 'atlantis' }, { error: 'city_not_found' }],
  [{ p_target_mode: 'neighborhood', p_city_id: 'agra' }, { error: 'neighborhood_required' }],
  [{ p_target_mode: 'neighborhood', p_neighborhood_id: 'nowhere' }, { error: 'neighborhood_not_found' }],
])('the estimate and the send agree on %j', async (target, expected) => {
  const sent = await send({ p_city_id: null, p_category: 'system', ...target });
  expect([await call('admin_broadcast_estimate', target), sent.recipients ?? sent]).toEqual([expected, expected]);
});

test('a push that fails twice is one push with two retries, and opened twice it is opened once', async () => {
  const p_segment_filter = { min_age: 21, max_age: 21 };
  await send({ p_target_mode: 'segment', p_segment_filter, p_deep_link: '/wallet' });
  await backend.runJob('tell_broadcasts');
  await backend.troublePushes({ failTimes: 2 });
  for (let tries = 0; tries < 3; tries++) {
    await sql('update push_queue set next_try_at = now()');
    await backend.runJob('send-push');
  }
  expect((await backend.pushes('ExponentPushToken[agra-2]')).at(-1)).toMatchObject({ data: { deep_link: '/wallet' } });

  const now = Date.now() + 1000;
  const health = await call<NotifHealth>('admin_notif_health', {
    p_from: new Date(now - 86_400_000),
    p_to: new Date(now),
  });
  expect(health).toMatchObject({
    bucket: 'hour',
    totals: { sent: 1, failed: 0, retrying: 0, skipped: 0 },
    success_rate_pct: 100,
    retry_distribution: [{ attempts: 2, count: 1 }],
  });
  expect(health.series).toHaveLength(25);

  const open = (who: number, source = 'push_tap') =>
    sql(`insert into notification_open_events (user_id, notif_id, source)
      select ten.id, notification_id, '${source}' from ten, push_queue where n = ${who}`);
  await open(3);
  await open(2, 'inbox_tap');
  expect(await call('admin_notif_funnel')).toEqual({ sent_to_queue: 1, delivered: 1, opened: 0 });
  await open(2);
  await open(2, 'push_cold_start');
  expect(await call('admin_notif_funnel')).toMatchObject({ opened: 1 });
  expect(await call('admin_notif_best_time')).toMatchObject({ rows: [{ opens: 1 }] });
  expect(await call('admin_notif_fatigue', { p_threshold: 0 })).toMatchObject({
    distribution: { max: 1 },
    over_threshold: [{ peak: 1 }],
  });
  await sql(`update push_queue set created_at = now() - interval '8 days'`);
  expect(await call('admin_notif_funnel')).toEqual({ sent_to_queue: 0, delivered: 0, opened: 0 });
});

// How long it takes is measured in scripts/bench/broadcast.ts.
test('a broadcast to a crowd is told in batches, goes on where it stopped, and reaches nobody twice', async () => {
  await sql(`
    begin;
    set local session_replication_role = replica;
    insert into profiles (id, user_code, handle, home_city_id)
    select gen_random_uuid(), 'CROWD' || n, 'crowd' || n, 'pune' from generate_series(1, 4550) as n;
    commit`);
  const { recipients, broadcast_id } = await send({ p_city_id: 'pune' });
  expect(recipients).toBe(4550);
  // `xmin` and `cmin` name the transaction and the statement that wrote a row.
  const written = async (table: string) =>
    (
      await sql(`
        select count(*)::int as rows, count(distinct user_id)::int as people,
          count(distinct (xmin::text, cmin::text))::int as statements
        from ${table} where broadcast_id = '${broadcast_id}'`)
    )[0];
  expect(await written('notifications')).toMatchObject({ rows: 0 });

  await sql('begin; select tell_broadcasts(); rollback');
  await sql('select tell_broadcasts()');
  expect(await written('notifications')).toEqual({ rows: 100, people: 100, statements: 1 });
  expect(await backend.runJob('tell_broadcasts')).toBe(4450);
  for (const table of ['notifications', 'push_queue'])
    expect(await written(table)).toEqual({ rows: 4550, people: 4550, statements: 46 });
});
