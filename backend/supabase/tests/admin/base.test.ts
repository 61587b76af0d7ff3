/*
 * Checks the base of the admin reports and tools: time windows, credit flows, settings, the
 * moderation queue and the list of cities. Data is put in place and checked through `rows`, on the
 * database connection, while the tools themselves are called as a signed-in admin. Expected
 * figures come from rows the tests add or rearrange, or from a count made on the spot.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());

test("a day begins at India's midnight, the other windows count back from now, and an unknown one is refused", async () => {
  const [since] = await rows(`
    select to_char(report_since('day') at time zone 'UTC', 'HH24:MI') as midnight,
      now() - report_since('day') between '0' and '24 hours' as is_today,
      (now() - report_since('6m'))::text as half_year,
      report_since('all')::text as ever`);
  // Midnight in India, at UTC+5:30, is 18:30 UTC on the day before. Six months count as 180 days,
  // whatever the calendar says, and `all` reaches back without end.
  expect(since).toEqual({ midnight: '18:30', is_today: true, half_year: '180 days', ever: '-infinity' });
  await expect(rows(`select report_since('fortnight')`)).rejects.toThrow('unknown_window');
});

test('purchases and moves between system wallets are neither minted nor spent', async () => {
  const [{ one, other } = {}] = await rows(`
    select user_wallet((select id from auth.users where email = 'resident@nuvato.test')) as one,
      user_wallet((select id from auth.users where email = 'moderator@nuvato.test')) as other`);
  // The amounts all differ, which keeps the key of each move unique, and `flows` marks the moves
  // so that the sum below leaves out others.
  await rows(
    `
    select ledger_move('flow:' || amount, payer, payee, amount, type, 'flows') from (values
      (system_wallet('OUTSIDE_NC'), system_wallet('ADMIN_NC'), 1000, 'adjustment'),
      (system_wallet('ADMIN_NC'), $1::uuid, 30, 'welcome_bonus'),
      (system_wallet('OUTSIDE_NC'), $1, 100, 'purchase'),
      ($1, system_wallet('ADMIN_NC'), 2, 'contact_unlock'),
      ($1, $2::uuid, 5, 'dispute_compensation')
    ) as moves (payer, payee, amount, type)`,
    one,
    other,
  );
  // Of the five moves only the bonus of 30 is minted and only the unlock of 2 is spent. Circulated
  // are the payments out of a person's wallet, 2 + 5 = 7. The purchase of 100 and the 1000 between
  // system wallets count nowhere.
  expect(
    await rows(`select sum(minted)::int as minted, sum(spent)::int as spent, sum(circulated)::int as circulated
      from credit_flows where related_table = 'flows'`),
  ).toEqual([{ minted: 30, spent: 2, circulated: 7 }]);
});

// Each case gives the value before, the value sent and the value held afterwards. A setting keeps
// its kind: `'3'` becomes the number 3 for a number, and 7 becomes the text `'7'` for a text. What
// cannot be converted, like `'many'` for a number, is refused and the old value stays.
test.each([
  [5, '3', 3],
  [5, 0, 0],
  ['6', '7', '7'],
  ['6', 7, '7'],
  ['6', '', ''],
  [true, false, false],
  [true, 'false', false],
  [{ a: 1 }, { b: 2 }, { b: 2 }],
  [5, 'many', 5],
  [{ a: 1 }, 4, { a: 1 }],
])('a setting of %j that is given %j holds %j', async (before, given, after) => {
  // A fresh key for each case, so that neither earlier settings nor their log entries get mixed
  // in.
  const key = crypto.randomUUID();
  await admin.rpc('admin_set_config', { p_key: key, p_value: before });
  const { error } = await admin.rpc('admin_set_config', { p_key: key, p_value: given });
  // Tells a refusal by the value staying the same, so a new case must not send the value that is
  // already there.
  const isKept = JSON.stringify(before) === JSON.stringify(after);
  expect(error?.message.split(':')[0]).toBe(isKept ? 'invalid_setting' : undefined);
  expect(await rows('select value from app_config where key = $1', key)).toEqual([{ value: after }]);
  // The first setting is logged as well: one entry after a refusal, two when the change went
  // through.
  expect(await rows('select from audit_log where target like $1 and actor_id is not null', `%${key}%`)).toHaveLength(
    isKept ? 1 : 2,
  );
});

test('the queue of a city lists the oldest first, grades their wait, and counts past its limit', async () => {
  // Only three places get an age, since a fourth row number lies outside the array and gives null.
  // They wait 2, 50 and 30 hours, deliberately not in order of age, so the queue has to sort them.
  await rows(`
    update places set city_id = 'agra', neighborhood_id = null, status = 'pending', created_at = now() - hours * interval '1 hour'
    from (
      select id, (array[2, 50, 30])[row_number() over (order by id)] as hours from places where status = 'live'
    ) as aged where aged.id = places.id and hours is not null`);
  const queue = async (p_limit: number) =>
    (await admin.rpc('admin_mod_queue', { p_kind: 'discover', p_city_id: 'agra', p_limit })).data;
  // The 50 hours are a breach, the 30 a warning and the 2 still fine.
  expect(await queue(200)).toMatchObject({
    rows: [{ sla_state: 'breach', city_name: 'Agra' }, { sla_state: 'warn' }, { sla_state: 'ok' }],
  });
  // The limit shortens only the rows. The total and the counts still cover all three places, and
  // the one row left is the oldest.
  expect(await queue(1)).toMatchObject({
    total: 3,
    counts_by_kind: { discover: 3 },
    late_by_kind: { discover: { breach: 1, warn: 1 } },
    rows: [{ sla_state: 'breach' }],
  });
});

test('the list of cities is whole', async () => {
  const [{ count } = {}] = await rows('select count(*)::int from cities');
  // Compared with a count taken from the table, so a list cut short by some limit on rows would
  // fail.
  expect((await admin.rpc('list_cities_for_form')).data).toHaveLength(count);
});
