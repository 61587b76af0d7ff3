import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { channelForCategory, prefColumnForCategory } from '../../../../src/lib/notifications/categories';
import { type TestBackend, testBackend } from '../../../local/testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const RAHUL = '00000000-0000-4000-8000-000000000005';
const PHONE = 'ExponentPushToken[phone-of-the-resident]';
const TABLET = 'ExponentPushToken[tablet-of-the-resident]';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const addPhone = (token: string, who = ASHA) => rows('insert into push_tokens values ($1, $2)', token, who);
beforeEach(async () => {
  await rows('truncate push_queue, push_tickets, push_tokens, notification_prefs, mailbox.pushes');
  await addPhone(PHONE);
  await backend.troublePushes({});
});

async function tell({ who = ASHA, category = 'events', priority = 'normal' } = {}): Promise<string> {
  const sql = `select notify($1, $2, 'x', 'Tomorrow', 'At six', 'कल', 'छह बजे', '{"deep_link": "/events/1"}', null, $3)`;
  return (await rows(sql, who, category, priority))[0]?.notify;
}
const send = () => backend.runJob('send-push');
async function sendAfterThePause() {
  await rows('update push_queue set next_try_at = now()');
  await send();
}
const queue = () => rows('select status, retries, last_error from push_queue order by id');
const activeTokens = async () => (await rows('select token from push_tokens where is_active')).map((row) => row.token);
const prefer = async (p_prefs: Record<string, string | boolean>) =>
  (await backend.as('resident@nuvato.test')).rpc('notification_prefs_update', { p_prefs }).throwOnError();

test('the sender and the app agree on every category that a notification may carry', async () => {
  const [rule] = await rows(
    `select pg_get_constraintdef(oid) as text from pg_constraint where conname = 'notifications_category_check'`,
  );
  const allowed = [...String(rule?.text).matchAll(/'(\w+)'/g)].map(([, category = '']) => category).sort();
  expect(allowed).toHaveLength(18);
  expect(await rows('select * from push_categories order by category collate "C"')).toEqual(
    allowed.map((category) => ({
      category,
      channel: channelForCategory(category),
      switch: prefColumnForCategory(category),
    })),
  );
});

test('a Hindi reader with two phones gets a Hindi push on both, once, and the mailbox page shows it', async () => {
  await addPhone(TABLET);
  await rows(`update profiles set preferred_language = 'en', pure_hindi_mode = false where id = $1`, ASHA);
  await send();
  const notificationId = await tell();
  expect(await rows(`select from due_jobs where name = 'send-push'`)).toHaveLength(1);
  await rows(`update profiles set preferred_language = 'hi' where id = $1`, ASHA);
  expect([await send(), await send()]).toEqual([1, 0]);

  const data = { deep_link: '/events/1', category: 'events', priority: 'normal', channel: 'social_v2', notificationId };
  expect(await backend.pushes()).toMatchObject(
    [PHONE, TABLET].map((to) => ({ to, title: 'कल', body: 'छह बजे', channelId: 'social_v2', data })),
  );
  expect(await queue()).toEqual([{ status: 'sent', retries: 0, last_error: null }]);
  expect(await (await fetch(backend.mailbox, { headers: { accept: 'text/html' } })).text()).toContain('छह बजे');
});

const NIGHT = { quiet_start: '22:00', quiet_end: '07:00' };
const SNOOZE = { snooze_until: '2100-01-01T12:00:00+05:30' };
test.each([
  [NIGHT, '23:30', 'events', 'normal', 'silent_v2'],
  [NIGHT, '06:59', 'chat', 'high', 'silent_v2'],
  [NIGHT, '07:00', 'events', 'normal', 'social_v2'],
  [NIGHT, '23:30', 'events', 'urgent', 'social_v2'],
  [NIGHT, '23:30', 'hire_urgent', 'normal', 'urgent'],
  [{ quiet_start: '13:00', quiet_end: '14:00' }, '13:00', 'chat', 'normal', 'silent_v2'],
  [{ quiet_start: '22:00', quiet_end: '22:00' }, '22:00', 'chat', 'normal', 'chat'],
  [{ quiet_start: '22:00' }, '23:30', 'chat', 'normal', 'chat'],
  [SNOOZE, '11:59', 'system', 'normal', 'silent_v2'],
  [SNOOZE, '11:59', 'wallet', 'critical', 'transactional_v2'],
  [SNOOZE, '12:00', 'chat', 'normal', 'chat'],
  [{ marketing: true }, '12:00', 'marketing', 'normal', 'marketing_v2'],
  [{ account_security: false }, '12:00', 'account_security', 'normal', 'transactional_v2'],
])('with %j, at %s in India, %s (%s) goes on the channel %s', async (prefs, time, category, priority, channel) => {
  await prefer(prefs);
  await tell({ category, priority });
  const at = `2100-01-01 ${time}+05:30`;
  await rows('update push_queue set created_at = $1, next_try_at = $1', at);
  const [taken] = await rows('select take_due_pushes($1) as due', at);
  expect(taken?.due.pushes).toMatchObject([{ channel, data: { channel } }]);
});

test('an outage ends quietly: the new ones first, late ones without a sound, yesterday’s and what was read not at all', async () => {
  const waited = async (title: string, minutes: number, category = 'rentals', sinceTried = minutes) => {
    const [told] = await rows(`select notify($1, $2, 'x', $3) as id`, ASHA, category, title);
    await rows(
      `update push_queue set created_at = now() - $2 * interval '1 minute', next_try_at = now() - $3 * interval '1 minute'
       where notification_id = $1`,
      told?.id,
      minutes,
      sinceTried,
    );
    return told?.id;
  };
  await waited('yesterday', 24 * 60 + 1);
  await waited('refused since Friday', 3 * 24 * 60, 'rentals', 0);
  await waited('this morning', 120);
  await waited('a call that is over', 3, 'hire_urgent');
  await waited('a call', 1, 'hire_urgent');
  await rows('update notifications set is_read = true, read_at = now() where id = $1', await waited('read', 5));
  await waited('now', 0);
  expect(await send()).toBe(7);
  expect((await backend.pushes()).map(({ title, channelId }) => [title, channelId])).toEqual([
    ['a call', 'urgent'],
    ['now', 'transactional_v2'],
    ['this morning', 'silent_v2'],
  ]);
  const ttls = (await backend.pushes()).map((push) => Math.round(push.ttl / 60));
  expect(ttls).toEqual([1, 24 * 60, 22 * 60]);
});

test.each([
  ['00:25', 'rentals', 'normal', '08:00'],
  ['07:59', 'rentals', 'normal', '08:00'],
  ['14:00', 'rentals', 'normal', '14:00'],
  ['22:30', 'rentals', 'normal', '08:00'],
  ['00:25', 'hire_urgent', 'normal', '00:25'],
  ['00:25', 'jobs', 'urgent', '00:25'],
])('what a timed job says at %s in India about %s (%s) rings at %s', async (time, category, priority, rings) => {
  const id = await tell({ category, priority });
  const hour = async (job: string) =>
    (
      await rows(
        `select to_char(india_time(push_hour(told, $2)), 'HH24:MI') as hour
         from notifications as told, (select set_config('nuvato.timed_job', $3, false)) as job where id = $1`,
        id,
        `2026-12-28 ${time}+05:30`,
        job,
      )
    )[0]?.hour;
  expect([await hour('renew_due_places'), await hour('')]).toEqual([rings, time]);
});

test('nothing passes a switch, and a skipped push leaves its row in the inbox', async () => {
  await tell({ category: 'marketing' });
  await send();
  const told = [
    await tell(),
    await tell({ category: 'hire_urgent', priority: 'critical' }),
    await tell({ who: RAHUL }),
  ];
  await rows('delete from notifications where id = $1', await tell({ category: 'chat' }));
  await prefer({ events: false, jobs: false });
  await send();
  const reasons = ['switched_off', 'switched_off', 'switched_off', 'no_token', 'withdrawn'];
  expect(await queue()).toEqual(reasons.map((last_error) => ({ status: 'skipped', retries: 0, last_error })));
  expect(await backend.pushes()).toEqual([]);
  expect(await rows('select from notifications where id = any ($1) and not is_read', told)).toHaveLength(3);
});

test.each([503, 429, 0])('the service fails twice (%i), then accepts: one push, after 2 retries', async (status) => {
  await backend.troublePushes({ failTimes: 2, status });
  await tell();
  await send();
  expect(await send()).toBe(0);
  await sendAfterThePause();
  expect(await queue()).toMatchObject([{ status: 'retry' }]);
  await sendAfterThePause();
  expect(await queue()).toMatchObject([{ status: 'sent', retries: 2 }]);
  expect(await backend.pushes()).toHaveLength(1);
});

test('the pauses grow, and after five retries a push is dead', async () => {
  await backend.troublePushes({ failTimes: 6 });
  await tell();
  for (const seconds of [30, 60, 120, 240, 480]) {
    await sendAfterThePause();
    const [push] = await rows('select extract(epoch from next_try_at - now())::float as pause from push_queue');
    expect(push?.pause).toBeGreaterThan(seconds / 2);
    expect(push?.pause).toBeLessThanOrEqual(seconds);
  }
  await sendAfterThePause();
  await sendAfterThePause();
  expect(await queue()).toEqual([{ status: 'dead', retries: 5, last_error: expect.stringContaining('503') }]);
});

test('a refused token becomes inactive; with the last one gone, the next push is skipped', async () => {
  await addPhone(TABLET);
  for (const refuse of [[TABLET], [PHONE], []]) {
    await backend.troublePushes({ refuse });
    await tell();
    await send();
  }
  expect(await queue()).toMatchObject([
    { status: 'sent' },
    { status: 'failed', last_error: 'DeviceNotRegistered' },
    { status: 'skipped', last_error: 'no_token' },
  ]);
  expect(await activeTokens()).toEqual([]);
});

test('a later receipt makes a token inactive too, even when the first asking fails', async () => {
  await addPhone(TABLET);
  await tell();
  await send();
  await backend.troublePushes({ refuseInReceipt: [TABLET], failTimes: 1 });
  await rows('update push_tickets set ask_at = now()');
  await expect(send()).rejects.toThrow('503');
  await rows('update push_tickets set ask_at = now()');
  await send();
  expect(await activeTokens()).toEqual([PHONE]);
  expect(await rows('select from push_tickets')).toEqual([]);
});

test('a wrong push key, of which only the receipts tell, shows in the job’s run', async () => {
  await tell();
  await send();
  await backend.troublePushes({ failInReceipt: 'InvalidCredentials' });
  await rows('update push_tickets set ask_at = now()');
  await expect(send()).rejects.toThrow('InvalidCredentials');
  expect(await activeTokens()).toEqual([PHONE]);
  expect(await rows('select from push_tickets')).toEqual([]);
});

test('another app’s token does not keep the rest of its request from going', async () => {
  await addPhone(TABLET, RAHUL);
  await backend.troublePushes({ foreign: [TABLET] });
  for (const who of [ASHA, RAHUL, ASHA]) await tell({ who });
  await send();
  expect(await queue()).toMatchObject([{ status: 'sent' }, { status: 'failed' }, { status: 'sent' }]);
});

const tellMany = () => rows(`select notify($1, 'chat', 'x', n::text) from generate_series(1, 250) as n`, ASHA);

test('two senders at once send each of 250 rows once to each phone', async () => {
  await addPhone(TABLET);
  await tellMany();
  await Promise.all([send(), send()]);
  const sent = (await backend.pushes()).map(({ to, title }) => to + title);
  expect([sent.length, new Set(sent).size]).toEqual([500, 500]);
  expect(await rows('select distinct status, retries from push_queue')).toEqual([{ status: 'sent', retries: 0 }]);
});

test('no row is taken twice, until the run that took it has died', async () => {
  await tellMany();
  const takes = await Promise.all([1, 2, 3, 4].map(() => rows('select take_due_pushes() as due')));
  const ids = takes.flatMap(([take]) => take?.due.pushes.map(({ id }: { id: number }) => id));
  expect([ids.length, new Set(ids).size]).toEqual([250, 250]);
  expect(await send()).toBe(0);
  await rows(`update push_queue set next_try_at = next_try_at - interval '5 minutes'`);
  expect(await send()).toBe(250);
});

test.each([true, false])('a phone that changes hands gets no waiting retry (sign-out heard: %s)', async (isHeard) => {
  await backend.troublePushes({ failTimes: 1 });
  await tell();
  await send();
  if (isHeard) await backend.guest().rpc('clear_push_token_v2', { p_token: PHONE });
  await (await backend.as('rahul_mishra@nuvato.test')).rpc('save_push_token_v2', { p_token: PHONE });
  await tell();
  const notificationId = await tell({ who: RAHUL });
  await sendAfterThePause();
  expect(await backend.pushes(PHONE)).toMatchObject([{ data: { notificationId } }]);
});

test('a resident can neither read the queue nor start the sender', async () => {
  await tell();
  const asha = await backend.as('resident@nuvato.test');
  expect((await asha.from('push_queue' as never).select()).error?.code).toBe('42501');
  expect((await asha.rpc('take_due_pushes' as never)).error?.code).toBe('42501');
  expect((await asha.functions.invoke('send-push')).error?.context.status).toBe(403);
  expect(await queue()).toMatchObject([{ status: 'pending' }]);
});

test('while the service refuses the access token the console says so, and each push arrives once afterwards', async () => {
  const troubled = async () =>
    (await rows(`select name from job_health where error like '%401%' and name = 'send-push'`)).length > 0;
  await rows(`delete from timed_job_runs`);
  await backend.troublePushes({ accessToken: 'of-the-operator' });
  backend.setFunctionSettings({ PUSH_ACCESS_TOKEN: undefined });
  await tell();
  await expect(send()).rejects.toThrow('401');
  expect(await send()).toBe(0); // what was refused waits, so this run proves nothing
  expect(await troubled()).toBe(true);
  await tell();
  await rows('update push_queue set next_try_at = now()');
  await expect(send()).rejects.toThrow('401');
  expect(await queue()).toMatchObject([{ status: 'pending' }, { status: 'pending' }]);

  backend.setFunctionSettings({ PUSH_ACCESS_TOKEN: 'of-the-operator' });
  await sendAfterThePause();
  await sendAfterThePause();
  expect(await queue()).toMatchObject([{ status: 'sent' }, { status: 'sent' }]);
  expect(await backend.pushes()).toHaveLength(2);
  expect(await troubled()).toBe(false);
});
