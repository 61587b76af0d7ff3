// The figures are those of Ranchi, where the seed has nobody.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Throws the client's error as it is, so a refused call fails the test at once instead of giving
 * back null data.
 */
async function call(name: string, args: object = {}) {
  const { data, error } = await admin.rpc(name as never, args as never);
  if (error) throw error;
  return data as Record<string, unknown>;
}

const RANCHI = { p_city_id: 'ranchi' };
/**
 * n must be a single digit, or the id would be too long for a uuid.
 */
const person = (n: number) => `91000000-0000-4000-8000-00000000000${n}`;

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
  // n / 4 is a whole-number division: 0 for people 1 to 3, who sign up exactly at India's
  // midnight, and 1 for person 4, who does so a second earlier. Person 4 has two events today,
  // person 1 one in the last second of yesterday. The update counts on each new user having a
  // profile already. Each move's key ends in its amount, such as ranchi:2, and a later test looks
  // it up by that.
  await backend.db.query(`
    insert into auth.users (id, email, created_at)
    select ('91000000-0000-4000-8000-00000000000' || n)::uuid, 'ranchi' || n || '@nuvato.test',
      india_day_start() - interval '1 second' * (n / 4)
    from generate_series(1, 4) as n;
    update profiles set home_city_id = 'ranchi' where id::text like '91000000-%';
    insert into user_events (user_id, event_type, created_at) values
      ('${person(4)}', 'session_start', india_day_start()), ('${person(4)}', 'screen_open', india_day_start()),
      ('${person(1)}', 'session_start', india_day_start() - interval '1 second');
    select ledger_move('ranchi:' || amount, payer, payee, amount, type, related)
    from user_wallet('${person(1)}') as own, lateral (values
      (system_wallet('ADMIN_NC'), own, 30, 'welcome_bonus', null),
      (system_wallet('OUTSIDE_NC'), own, 100, 'purchase', null),
      (own, system_wallet('ADMIN_NC'), 2, 'contact_unlock', 'rental_items')
    ) as moves (payer, payee, amount, type, related)`);
});
afterAll(() => backend.close());

test("sign-ups and active people count from India's midnight, the same in the tile and its list", async () => {
  // The spark holds whole days with today last, so the sign-up and the visit of yesterday's last
  // second show there as 1. The yesterday figure stops at the present time of day and is still 0.
  // Person 4's two events make one active person.
  expect((await call('admin_pulse_today', RANCHI)).kpis).toMatchObject({
    signups: { today: 3, yesterday: 0, spark: [0, 0, 0, 0, 0, 0, 1, 3] },
    dau: { today: 1, yesterday: 0, spark: [0, 0, 0, 0, 0, 0, 1, 1] },
  });
  // The list for the day leaves out person 4, who signed up a second too early, and so agrees with
  // the 3 of the tile.
  expect(await call('admin_signup_cohort', { p_window: 'day', ...RANCHI })).toMatchObject({
    total: 3,
    rows: [1, 2, 3].map((n) => ({ user_id: person(n), city_name: 'Ranchi', completeness_tier: 'bronze' })),
  });
  expect(await call('admin_active_users', RANCHI)).toMatchObject({ total: 1, rows: [{ user_id: person(4) }] });
});

// Moves both to the first moment of yesterday, which the same time of day has passed at whatever
// hour the test runs. India has no summer time, so 24 hours are exactly one day. The test before
// needs the old times and has to run first.
test('yesterday counts up to the same time of day', async () => {
  // Both came in its last second until now.
  await backend.db.query(`
    update profiles set created_at = india_day_start() - interval '24 hours' where id = '${person(4)}';
    update user_events set created_at = india_day_start() - interval '24 hours' where user_id = '${person(1)}'`);
  expect((await call('admin_pulse_today', RANCHI)).kpis).toMatchObject({
    signups: { today: 3, yesterday: 1 },
    dau: { today: 1, yesterday: 1 },
  });
});

test("a list's total and splits ignore its limit", async () => {
  // toMatchObject wants arrays of equal length, so [{}] means exactly one row, whatever is in it.
  // The total and the age split still count all 4.
  expect(await call('admin_signup_cohort', { p_window: 'all', p_limit: 1, ...RANCHI })).toMatchObject({
    total: 4,
    rows: [{}],
    by_age_bucket: [{ bucket: 'Unknown', count: 4 }],
  });
  expect(await call('admin_users_by_city', RANCHI)).toMatchObject({
    total: 4,
    by_city: [{ name: 'Ranchi', count: 4 }],
  });
  expect(await call('admin_users_by_filter', { p_verification_level: 0, ...RANCHI })).toMatchObject({ total: 4 });
  // The people of Ranchi are bronze, so a filter for gold must give a total of 0 and an empty
  // list, not an error.
  expect(await call('admin_users_by_filter', { p_tier: 'gold', ...RANCHI })).toMatchObject({ total: 0, rows: [] });
});

test('a bonus of 30, an unlock of 2 and a purchase of 100 are the same in tile, list and city drill', async () => {
  // Seen from the system: the unlock brings 2 in, the bonus takes 30 out, and 2 - 30 = -28. The
  // purchase comes from OUTSIDE_NC and counts as neither.
  const net = { in_paise: 2, out_paise: 30, net_paise: -28 };
  const list = (p_direction: string, more = {}) => call('admin_tx_list_window', { p_direction, ...RANCHI, ...more });

  expect((await call('admin_pulse_today', RANCHI)).kpis).toMatchObject({
    nc_minted: { today: 30 },
    nc_spent: { today: 2 },
  });
  expect(await list('mints')).toMatchObject({
    total_amount_paise: 30,
    rows: [{ is_mint: true, to_user_id: person(1) }],
  });
  expect(await list('spends')).toMatchObject({ total_amount_paise: 2, rows: [{ is_mint: false }] });
  // 'all' means mints and spends, here 2 moves. The second page has one row, yet the count and the
  // city's sums cover both.
  expect(await list('all', { p_limit: 1, p_offset: 1 })).toMatchObject({ total_count: 2, rows: [{}], by_city: [net] });
  // The type narrows the count to 1, but by_kind keeps both kinds.
  expect(await list('all', { p_tx_type: 'contact_unlock' })).toMatchObject({ total_count: 1, by_kind: [{}, {}] });
  // 'every' adds the purchase: 30 + 100 + 2 = 132 in 3 moves.
  expect(await list('every')).toMatchObject({ total_count: 3, total_amount_paise: 132 });
  // The bonus was made with null as its related value, so its module is null, while the unlock
  // goes under rental_items. Person 1 is on both sides and tops both lists.
  expect(await call('admin_tx_city_breakdown', { p_window: 'day', ...RANCHI })).toMatchObject({
    ...net,
    tx_count: 2,
    daily_series: [{ net_paise: -28 }],
    by_neighborhood: [],
    by_module: [{ module: null }, { module: 'rental_items', net_paise: 2 }],
    top_in_users: [{ user_id: person(1), amount_paise: 2 }],
    top_out_users: [{ user_id: person(1), amount_paise: 30 }],
  });

  // Without a city the tile covers the whole system, so it must equal the wallet summary, whatever
  // the seed put there.
  const [pulse, wallet] = [await call('admin_pulse_today'), await call('admin_system_wallet_summary')];
  expect(pulse.kpis).toMatchObject({
    nc_minted: { today: wallet.nc_minted_today },
    nc_spent: { today: wallet.nc_spent_today },
  });
});

test("the whole log has the moves between the system's wallets too, and rupees, which no sum counts", async () => {
  // The seed's own moves are in this log, so the test compares with the figures from before and
  // does not expect fixed totals.
  const log = () => call('admin_tx_list_window', { p_direction: 'every', p_limit: 2 });
  const before = await log();
  // 5 rupees are logged as 500 paise and raise the count but not the sum. The 7 NC are logged as 7
  // and raise both, hence +2 and +7. The newest move comes first, so the later credit heads the
  // rows.
  await call('admin_adjust_system_wallet', { p_system_key: 'ADMIN_MONEY', p_amount: 5, p_action: 'credit' });
  await call('admin_adjust_system_wallet', { p_system_key: 'COUPON_RESERVE_NC', p_amount: 7, p_action: 'credit' });
  expect(await log()).toMatchObject({
    total_count: Number(before.total_count) + 2,
    total_amount_paise: Number(before.total_amount_paise) + 7,
    rows: [
      { to_system_key: 'COUPON_RESERVE_NC', currency: 'NC', amount_paise: 7 },
      { to_system_key: 'ADMIN_MONEY', currency: 'MONEY', amount_paise: 500 },
    ],
  });
});

test("a person's log and the ledger's reports hold the purchase too", async () => {
  // The direction narrows the rows to the unlock but not the totals: 30 + 100 in, 2 out, 128 net.
  // The other side of the unlock is a system wallet, so there is no handle to show.
  expect(await call('admin_user_nc_log', { p_user_id: person(1), p_direction: 'out' })).toMatchObject({
    city_name: 'Ranchi',
    totals: { in: 130, out: 2, net: 128 },
    rows: [{ kind: 'contact_unlock', peer_handle: null }],
  });
  const all = { currency: 'NC', count: 3, amount_paise: 132 };
  // Person 1 is the one payer and the one payee, since system wallets are not counted as people.
  expect(await call('admin_tx_kpis', RANCHI)).toEqual({ NC: { count: 3, amount_paise: 132, payers: 1, payees: 1 } });
  expect(await call('admin_tx_daily', RANCHI)).toMatchObject([all]);
  // The largest amount comes first: the purchase of 100, the bonus of 30, the unlock of 2.
  expect(await call('admin_tx_breakdown', RANCHI)).toMatchObject([{ key: 'purchase' }, {}, { amount_paise: 2 }]);
  expect(await call('admin_tx_top_users', { p_direction: 'received', ...RANCHI })).toMatchObject([
    { amount_paise: 130 },
  ]);
  expect(await call('admin_tx_by_city')).toContainEqual({ city_id: 'ranchi', name: 'Ranchi', ...all });
  expect(await call('admin_list_cities_with_tx')).toContainEqual({ id: 'ranchi', name: 'Ranchi', count: 3 });
  // Finds the unlock by the key it was given in beforeAll; its payee is ADMIN_NC.
  const [{ id } = {}] = await rows(`select id from wallet_transactions where key = 'ranchi:2'`);
  expect(await call('admin_tx_detail', { p_tx_id: id })).toMatchObject({ to_system_key: 'ADMIN_NC' });
  expect(await call('admin_list_wallet_transactions', { p_limit: 3 })).toContainEqual(
    expect.objectContaining({ tx_id: id }),
  );
  expect(await call('admin_get_dashboard')).toHaveProperty('system_wallets.ADMIN_NC');
});

test("a module's score falls with what is reported and left waiting", async () => {
  // Picks the entry of city_news out of the list of modules, and is asked before and after the
  // posts are added.
  const news = async () =>
    ((await call('admin_module_health', RANCHI)).modules as { module: string }[]).find(
      ({ module }) => module === 'city_news',
    );
  // With no posts the score is full. delta_pct is null and not 0, as there is no earlier count to
  // compare with.
  expect(await news()).toEqual({
    module: 'city_news',
    score: 100,
    count: 0,
    prev_count: 0,
    delta_pct: null,
    backlog: 0,
    conversions: 0,
  });
  // Posts 1 to 10 are 4 days old and 11 to 15 are 40 days old, so the present window has 10 and
  // the one before it 5, a rise of 100 percent. The report is on 'News 1' alone and has waited 3
  // days.
  await backend.db.query(`
    insert into city_news_posts (city_id, title, tag, category_key, description, created_at)
    select 'ranchi', 'News ' || n, 'Roads', 'ranchi_roads', 'A road.', now() - interval '1 day' * case when n > 10 then 40 else 4 end
    from generate_series(1, 15) as n;
    insert into item_reports (module, item_id, city_id, reason, created_at)
    select 'news', id, city_id, 'spam', now() - interval '3 days' from city_news_posts where title = 'News 1'`);
  // One waits, it is overdue, and one in ten is reported.
  expect(await news()).toMatchObject({ score: 100 - 1 - 5 - 10, count: 10, prev_count: 5, delta_pct: 100, backlog: 1 });
  // The total is 10 and not 15, as the posts of 40 days ago are outside its window too.
  expect(await call('admin_module_category_breakdown', { p_kind: 'city_news', ...RANCHI })).toMatchObject({
    total: 10,
    top_categories: [{ category: 'ranchi_roads', count: 10 }],
  });
  const { total } = await call('admin_module_category_breakdown', { p_kind: 'rentals' });
  // A tap on a rental's card is its view.
  const resident = await backend.as('resident@nuvato.test');
  const viewed = async () => (await call('admin_module_funnel', { p_kind: 'rentals' })).views as number;
  const before = await viewed();
  // Takes a rental less than 29 days old, so that the tap is on a recent one.
  const [item] = await rows(`select id from rental_items where created_at > now() - interval '29 days' limit 1`);
  // The client returns an error instead of throwing it, so without throwOnError a refused tap
  // would show up only as a view that is missing below.
  await resident.rpc('rental_events_post', { p_event_kind: 'card_tap', p_item_id: item?.id }).throwOnError();
  expect(await viewed()).toBe(before + 1);
  // Two procedures count the rentals posted, and they must agree.
  expect(await call('admin_module_funnel', { p_kind: 'rentals' })).toMatchObject({ posted: total });
  // Nothing counts the views of news.
  expect(await call('admin_module_funnel', { p_kind: 'city_news' })).toMatchObject({ views: null });
});
