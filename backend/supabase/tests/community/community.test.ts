import { randomUUID } from 'node:crypto';
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { callAs } from './callAs';

const [ASHA, VIKRAM, BANNED] = ['asha_tripathi', 'vikram_singh', 'amit_k_9'];

let backend: TestBackend;
let item: string;
beforeAll(async () => {
  backend = await testBackend();
});
beforeEach(() => {
  item = randomUUID();
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/** `$1` is the test's item. */
const call = (handle: string, what: string) => callAs(backend, handle, what, item);

test.each([
  `post_begin('events', $1)`,
  `review_cast('events', $1, null, 'prayagraj', null, 21, 'approve')`,
  `report_item('events', $1, null, 'prayagraj', 'spam')`,
  `unlock_item('events', $1, null, 'events', 0, 'A fair')`,
])('a refusal can’t be taken for success: %s', async (what) => {
  await expect(call(BANNED, what)).rejects.toThrow(/^account_banned/);
  await expect(call('nobody', what)).rejects.toThrow(/^not_authenticated/);
});

test('a module’s fee is found by either spelling, and a slip fails', async () => {
  await rows(`insert into app_fees (module, side, fee_nc) values ('marketplace', 'unlock', 9)`);
  const fee = (p_module: string, p_side = 'unlock') =>
    backend.guest().rpc('app_fee_resolve', { p_module, p_side, p_normal_nc: 2 });
  expect([(await fee('market')).data, (await fee('marketplace')).data]).toEqual([9, 9]);
  expect([(await fee('rental')).error?.code, (await fee('market', 'unlok')).error?.code]).toEqual(['22P02', '22P02']);
});

describe('votes', () => {
  test.each([
    [100, 50, 1, false, 3.8],
    [100, 50, 1, true, 4.9],
    [100, 50, 2, false, 5.6],
    [100, 50, 2, true, 7.3],
    [100, 50, 3, false, 7.5],
    [0, 0, 1, false, 0.5],
    [0, 900, 1, false, 5],
    [1000, 200, 1, false, 10],
    [1000, 200, 0, true, 0],
  ])('reputation %i, trust %i, level %i, local %s weigh %d', async (reputation, trust_rank, level, local, power) => {
    const person = JSON.stringify({ reputation, trust_rank, verification_level: level });
    expect(
      await rows(`select vote_power(jsonb_populate_record(null::profiles, $1), $2) as power`, person, local),
    ).toEqual([{ power }]);
  });

  test('a visitor weighs half, and a right vote on level 1 earns half, once', async () => {
    await rows(
      `update profiles set reputation = 100, trust_rank = 50, verification_level = 1 where handle = $1`,
      VIKRAM,
    );
    const vote = await call(VIKRAM, `review_cast('events', $1, null, 'lucknow', null, 21, 'approve')`);
    expect(vote).toMatchObject({ vote_weight: 1.9, outcome: 'pending_consensus' });
    for (const _ of [1, 2]) await rows(`select review_settle('events', $1, 'lucknow', true)`, item);
    const earned = `select points, month_key = india_month() as this_month from contribution_points where item_id = $1`;
    expect(await rows(earned, item)).toEqual([{ points: 3, this_month: true }]);
  });

  test('of another kind are counted apart', async () => {
    const vote = (kind: string) =>
      call('imran_s', `review_cast('events', $1, null, 'prayagraj', null, 15, 'reject', null, '${kind}')`);
    await vote('item');
    expect(await vote('report')).toMatchObject({ reject_score: 10, outcome: 'pending_consensus' });
    await expect(vote('report')).rejects.toThrow('already_voted');
  });
});

test('a report waits once for each kind, and can be made again after it was dismissed', async () => {
  const report = (kind = 'item') => call(ASHA, `report_item('news', $1, null, 'lucknow', 'spam', null, '${kind}')`);
  const first = (await report()) as object;
  expect(await report()).toEqual({ ...first, already_reported: true });
  expect(await report('comment')).toMatchObject({ already_reported: false });

  const dismiss = () => call('meera_joshi', `(select count(*) from reports_settle('news', $1, 'dismissed'))`);
  expect([await dismiss(), await dismiss()]).toEqual([1, 0]);
  expect(await report()).toMatchObject({ already_reported: false });
  expect(await call(ASHA, `pending_reports('news', $1)`)).toBe(1);

  const seenBy = async (who: string) =>
    (await (await backend.as(who)).from('item_reports').select('id').eq('item_id', item)).data?.length;
  expect([await seenBy('admin@nuvato.test'), await seenBy('moderator@nuvato.test')]).toEqual([3, 0]);
});

test('a moderator reads the reports of their city, but for those of their own posts', async () => {
  await call(
    ASHA,
    `report_item('events', $1, (select id from profiles where handle = 'imran_s'), 'prayagraj', 'spam')`,
  );
  const seenBy = async (handle: string) => {
    const client = await backend.as(`${handle}@nuvato.test`);
    const [ours, theModules] = await Promise.all([
      client.from('item_reports').select('reporter_id').eq('item_id', item),
      client.from('event_reports').select('reporter_id').eq('event_id', item),
    ]);
    return [ours.data?.length, theModules.data?.length];
  };
  expect([await seenBy('moderator'), await seenBy('shalini_mod')]).toEqual([
    [0, 0],
    [1, 1],
  ]);
});

describe('an unlock', () => {
  test('pays the wallet that the module names, and can last for ever', async () => {
    const unlock = () =>
      call(ASHA, `unlock_item('jobs', $1, null, 'job_cards', 3, 'Cook', null, 'COUPON_RESERVE_NC', null)`);
    expect(await unlock()).toMatchObject({ fee_paid: 3, expires_at: null });
    expect(await unlock()).toMatchObject({ fee_paid: 0, already_unlocked: true });
    const paid = `select system_key from wallet_transactions join wallets on wallets.id = to_wallet_id where related_id = $1`;
    expect(await rows(paid, item)).toEqual([{ system_key: 'COUPON_RESERVE_NC' }]);
  });

  test('at 0 is recorded only where the module asks for that', async () => {
    const recorded = () => rows(`select fee_nc, tx_id from item_unlocks where item_id = $1`, item);
    await call(ASHA, `unlock_item('rentals', $1, null, 'rental_items', 0, 'Room')`);
    expect(await recorded()).toEqual([]);
    for (const _ of [1, 2])
      await call(ASHA, `unlock_item('rentals', $1, null, 'rental_items', 0, 'Room', p_record_free => true)`);
    expect(await recorded()).toEqual([{ fee_nc: 0, tx_id: null }]);
  });
});

test('the reward terms show what a withdrawal would obey', async () => {
  await rows(`update app_config set value = value || '{"min_inr": 250}' where key = 'inr_withdraw_rules'`);
  await rows(
    `update app_config set value = value || '{"by_city": {"prayagraj": 80}}' where key = 'payout_redemption_rate'`,
  );
  const { data } = await (await backend.as('resident@nuvato.test')).rpc('reward_program_status');
  expect(data).toMatchObject({ redemption_percent: 80, min_inr: 250, hold_days: 30 });
});

test('new reward terms take no points from who has agreed to earlier ones, and give none to who never has', async () => {
  await rows(`insert into app_config (key, value) values ('reward_program_version', '2')
    on conflict (key) do update set value = excluded.value`);
  const award = async (handle: string) =>
    (
      await rows(
        `select award_points(id, 'events', $2, 'prayagraj', 'review_correct', 5, null) as given from profiles where handle = $1`,
        handle,
        item,
      )
    )[0]?.given;
  expect([await award(VIKRAM), await award(ASHA)]).toEqual([5, 0]);
});

describe('an uploaded file', () => {
  const MINE = '00000000-0000-4000-8000-000000000001';
  beforeAll(() => rows(`update app_config set value = '["https://files.app.test/"]' where key = 'upload_addresses'`));

  test.each([
    [`https://files.app.test/event-photos/${MINE}/1_a.jpg`, true],
    [`https://files.app.test/event-photos/somebody/a.jpg`, false],
    [`https://files.app.test/event-photos/somebody/a.jpg?/${MINE}/`, false],
    [`https://files.app.test/verification-media/${MINE}/a.jpg`, false],
    [`https://files.app.test/event-photos/${MINE}/../../avatars/a.jpg`, false],
    [`https://files.app.test.evil.test/event-photos/${MINE}/a.jpg`, false],
    [`https://filesxapp.test/event-photos/${MINE}/a.jpg`, false],
    [`https://evil.test/https://files.app.test/event-photos/${MINE}/a.jpg`, false],
  ])('at %s is taken as the caller’s own: %s', async (url, taken) => {
    expect(await callAs(backend, ASHA, `upload_urls(array[$1], 'event-photos', true)`, url)).toEqual(
      taken ? [url] : [],
    );
  });
});
