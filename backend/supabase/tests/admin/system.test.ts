/*
 * Sets a scene with plain SQL through rows, then asks the admin procedures through call and
 * compares their reports with what was put in. The tests share one backend and one signed-in
 * admin, and what a test writes stays for those after it, so several empty the tables they count
 * in first. Jobs are started by hand with runJob, and time is passed by moving timestamps back
 * instead of waiting. The last test takes files all the way from upload through the queue to the
 * sweep.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

const ASHA = '00000000-0000-4000-8000-000000000001';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Turns the error that the client returns into a thrown one, so that a test can match its message
 * with rejects.toThrow. The casts to never let a name and its arguments past the client's types.
 */
async function call(name: string, args: object = {}) {
  const { data, error } = await admin.rpc(name as never, args as never);
  if (error) throw new Error(error.message);
  return data as Record<string, unknown>;
}

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());

test('a failed or an overdue job makes the status "warn"', async () => {
  // Starts from a quiet state: no pushes wait, and each job has a run that ended just now without
  // an error.
  await rows(`delete from push_queue`);
  await rows(`insert into timed_job_runs (job, ended_at) select name, now() from timed_jobs`);
  expect(await call('admin_system_health')).toMatchObject({ overall_status: 'good', troubled_jobs: [] });

  // One job last started two days ago, which is enough for "warn" overall, while the edge
  // function's own status stays "good".
  await rows(`update timed_job_runs set started_at = now() - interval '2 days' where job = 'forget_old_job_runs'`);
  expect(await call('admin_system_health')).toMatchObject({
    overall_status: 'warn',
    edge_function: { status: 'good' },
  });

  // The new started_at ends the delay of the step before. A case without an else gives null, so
  // send-push is the one job left with an error, and both reports must show it.
  await rows(`update timed_job_runs set started_at = now(), error = case job when 'send-push' then 'No line' end`);
  expect(await call('admin_system_health')).toMatchObject({
    overall_status: 'warn',
    troubled_jobs: [{ name: 'send-push', error: 'No line' }],
    edge_function: { status: 'warn', recent_failures_24h: 1 },
  });
  expect(await call('admin_edge_fn_errors')).toMatchObject({
    failed: 1,
    top_errors: [{ error: 'send-push: No line', count: 1 }],
  });
});

// The 51 dead pushes count while they ended within the week; at 8 days they no longer do. The
// failed send-push run of the test before is still there, so the last line asks for "not bad" and
// not for "good".
test('many dead pushes make the status "bad" for a week, not for good', async () => {
  await rows(`
    insert into push_queue (notification_id, user_id, category, status, ended_at)
    select gen_random_uuid(), '${ASHA}', 'system', 'dead', now() from generate_series(1, 51)`);
  expect(await call('admin_system_health')).toMatchObject({ overall_status: 'bad' });
  await rows(`update push_queue set ended_at = now() - interval '8 days' where status = 'dead'`);
  expect(await call('admin_system_health')).not.toMatchObject({ overall_status: 'bad' });
});

test('pushes and timings go once no window of a report reaches them, and a report of all time says since when it is', async () => {
  await rows(`truncate push_queue, app_perf_events`);
  // Makes one push and one timing at each age, 364 and 367 days. Postgres runs the insert in timed
  // to its end even though nothing reads from it.
  await rows(`
    with aged as (select days, now() - days * interval '1 day' as at from unnest(array[364, 367]) as days),
    timed as (insert into app_perf_events (event_key, ms, ok, created_at) select 'upload', 1, true, at from aged)
    insert into push_queue (notification_id, user_id, category, status, created_at, ended_at)
    select gen_random_uuid(), '${ASHA}', 'system', 'sent', at, at from aged`);
  // The 2 are the push and the timing of 367 days. Those of 364 days stay, as a window of a year
  // still reaches them.
  expect(await backend.runJob('forget_old_figures')).toBe(2);
  // Both kept rows have the same created_at, so the join gives one row, and its time is what since
  // must say. With since taken off, the funnel of all time equals that of one year.
  const [kept] = await rows('select created_at from push_queue join app_perf_events using (created_at)');
  const { since, ...funnel } = await call('admin_notif_funnel', { p_window: 'all' });
  expect(funnel).toEqual({ sent_to_queue: 1, delivered: 1, opened: 0 });
  expect(new Date(since as string)).toEqual(kept?.created_at);
  expect(await call('admin_notif_funnel', { p_window: '1y' })).toEqual(funnel);
});

test('timings, sign-up attempts, strikes and experiments are reported as their tables hold them', async () => {
  // Whole-number division sets the groups. n / 11 is 0 up to 10 and 1 for 11, so the eleventh
  // timing is 8 days old and drops out of the pulse. n / 3 over 0 to 4 gives 0, 0, 0, 1, 1: three
  // attempts from one ip and two from another.
  await backend.db.query(`
    truncate app_perf_events;
    insert into app_perf_events (event_key, ms, ok, created_at)
    select 'upload', n * 100, n > 1, now() - interval '8 days' * (n / 11) from generate_series(1, 11) as n;
    insert into signup_attempts (ip) select '10.0.0.' || n / 3 from generate_series(0, 4) as n;
    select change_standing('${ASHA}', 'spam', p_is_strike => true) from generate_series(1, 9)`);

  // The ten samples are 100 to 1000 ms. The percentiles are values that occur, the fifth and the
  // ninth, not points between two samples. The sample with n = 1 failed, so the share is 1 in 10.
  expect(await call('app_perf_pulse')).toEqual([
    { event_key: 'upload', samples: 10, p50_ms: 500, p90_ms: 900, fail_share: 0.1 },
  ]);
  expect(await call('admin_bot_signups')).toEqual({ rows: [{ ip: '10.0.0.0', attempts: 3, distinct_users: 0 }] });
  expect(await call('admin_repeat_offenders', { p_min_strikes: 9 })).toMatchObject({
    rows: [{ user_id: ASHA, strikes: 9 }],
  });
  // 9 conversions of 45 exposed are 20 percent.
  expect(await call('admin_experiment_results', { p_experiment_key: 'home_cta_v2' })).toMatchObject({
    variants: [
      { variant: 'control', exposed: 45, conversions: 9, conv_rate_pct: 20 },
      { variant: 'treatment_a', exposed: 45 },
    ],
  });
  // The name is passed to expect as its message, so a failure tells which report came back empty.
  for (const name of ['admin_report_rate', 'admin_moderation_latency', 'admin_moderator_load'])
    expect((await call(name)).rows, name).not.toEqual([]);
});

test.each([
  ['city_news_posts', 'author_id', 'admin_moderate_news_post', 'p_post_id', { p_admin_id: null, p_action: 'remove' }],
  ['social_posts', 'author_id', 'social_admin_remove_post', 'p_post_id', {}],
  ['market_listings', 'seller_id', 'marketplace_admin_remove_listing', 'p_listing_id', {}],
  ['rental_items', 'owner_id', 'admin_rentals_moderate', 'p_item_id', { p_action: 'unlist' }],
  ['job_cards_v2', 'employer_id', 'admin_jobs_moderate', 'p_card_id', { p_action: 'remove' }],
])('one of the %s that an admin takes down is one strike for its %s', async (table, poster, procedure, name, args) => {
  // The item must be up and have a poster, or there would be nobody to give the strike to. The
  // order by id makes the choice the same on each run.
  const [item] = await rows(
    `select id, ${poster} as user_id from ${table}
     where status in ('active', 'available') and ${poster} is not null order by id limit 1`,
  );
  // Takes the item down twice, and the second time must not add a strike. It uses admin.rpc and
  // not call, so an error returned by the repeat does not end the test.
  for (const _twice of [1, 2])
    await admin.rpc(procedure as never, { ...args, [name]: item?.id, p_reason: 'A fake' } as never);
  expect(await rows('select user_id, is_strike from standing_changes where item_id = $1', item?.id)).toEqual([
    { user_id: item?.user_id, is_strike: true },
  ]);
});

test('a minimum version that an admin sets reaches every phone', async () => {
  await call('admin_set_config', { p_key: 'app_min_version_android', p_value: '7' });
  const { data } = await backend.guest().rpc('app_version_policy', { p_platform: 'android' });
  expect(data).toMatchObject({ min: '7' });
});

test('a city is added once, and only to a state that exists', async () => {
  const add = (p_id: string, p_name: string, p_state_id = 'IN-UP') =>
    call('admin_add_city', { p_id, p_name, p_state_id, p_lat: 25.1, p_lng: 82.9 });
  // The first city is refused over its name although its id is a new one, the last over its id
  // although the name is new.
  await expect(add('IN-UP-VAR', 'varanasi')).rejects.toThrow('duplicate_city: City ID "varanasi"');
  await expect(add('IN-XX-NAY', 'Nayapur', 'IN-XX')).rejects.toThrow('unknown_state');
  await add('IN-UP-NAY', 'Nayapur');
  await expect(add('IN-UP-NAY', 'Nayagaon')).rejects.toThrow('duplicate_city');

  // Postgres allows a select without columns, which is enough to count rows. The audit log holds
  // the one city that got in, so the refused attempts left no entry.
  expect((await call('admin_list_cities')).cities).toHaveLength((await rows('select from cities')).length);
  expect(await rows(`select target from audit_log where action = 'add_city'`)).toEqual([{ target: 'IN-UP-NAY' }]);
});

// Each change of its settings starts the edge function anew, which takes long on a busy machine.
test('a file that no row names goes after 30 days, unless it is named again or the token is missing', async () => {
  // The four files take different ways: left is named by nobody, named-late gets a row after it is
  // queued, shown is named from the start, and shown-thumb has no row of its own.
  const { data } = await (await backend.as('resident@nuvato.test')).auth.getSession();
  const address = (name: string) => `${backend.url}/files/rental-photos/${ASHA}/${name}.jpg`;
  const names = ['left', 'named-late', 'shown', 'shown-thumb'];
  for (const name of names) {
    const body = new FormData();
    // The latin1 encoding keeps each character one byte; as UTF-8 the first four would become two
    // bytes each.
    body.set('file', new Blob([Buffer.from('\xff\xd8\xff\xe0 a photo', 'latin1')], { type: 'image/jpeg' }));
    body.set('bucket', 'rental-photos');
    body.set('path', `${ASHA}/${name}.jpg`);
    body.set('contentType', 'image/jpeg');
    const headers = { authorization: `Bearer ${data.session?.access_token}` };
    expect((await fetch(`${backend.url}/files`, { method: 'POST', headers, body })).ok).toBe(true);
  }
  const areThere = () => Promise.all(names.map(async (name) => (await fetch(address(name))).ok));
  const show = (handle: string, url: string) =>
    rows('update profiles set avatar_url = $2 where handle = $1', handle, url);

  // The avatar's address has a query at its end and must still count as naming the file. It also
  // keeps shown-thumb, so 2 of the 4 are queued. The sweep takes neither yet, as they have only
  // just been queued.
  await show('asha_tripathi', `${address('shown')}?v=2`);
  await backend.runJob('queue_unused_files');
  expect(await backend.runJob('sweep-unused-files')).toBe(0);
  expect(await call('media_gc_status')).toMatchObject({ pending_r2: 2, r2_secret_present: true });

  // Both are now past the 30 days, but without the secret the sweep deletes nothing and leaves
  // them pending.
  await rows(`update media_gc_queue set queued_at = now() - interval '31 days'`);
  backend.setFunctionSettings({ R2_UPLOAD_SECRET: undefined });
  expect(await backend.runJob('sweep-unused-files')).toBe(0);
  expect(await call('media_gc_status')).toMatchObject({ pending_r2: 2, r2_secret_present: false });

  // named-late is in use again, so the sweep vetoes it. left is tried with the wrong secret, which
  // counts as failed and keeps it for another try.
  await show('imran_s', address('named-late'));
  backend.setFunctionSettings({ R2_UPLOAD_SECRET: 'wrong' });
  await backend.runJob('sweep-unused-files');
  expect(await call('media_gc_status')).toMatchObject({ failed: 1, vetoed: 1, errors: [{ n: 1 }] });

  // Puts the failed try a day into the past, so that the sweep with the right secret takes left up
  // again.
  await rows(`update media_gc_queue set tried_at = tried_at - interval '1 day'`);
  backend.setFunctionSettings({ R2_UPLOAD_SECRET: backend.secretKey });
  expect(await backend.runJob('sweep-unused-files')).toBe(1);
  // The order is that of names: left is gone and the other three still load. Queueing again finds
  // nothing, since each file that remains is in use.
  expect(await areThere()).toEqual([false, true, true, true]);
  expect(await backend.runJob('queue_unused_files')).toBe(0);
  expect(await call('media_gc_status')).toMatchObject({ pending_r2: 0, deleted: 1, vetoed: 1, failed: 0 });
}, 180_000);
