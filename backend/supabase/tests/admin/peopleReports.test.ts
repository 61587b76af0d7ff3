// The seed's people are hidden, so that every figure can be counted by hand from the four below.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
  await backend.db.query(`
    delete from user_events;
    update profiles set is_deleted = true where id <> (select id from auth.users where email = 'admin@nuvato.test');
    update profiles set created_at = now() - interval '400 days' where not is_deleted;
    create table cast_of (handle, joined, id) as
      values ('keen', 10, gen_random_uuid()), ('fading', 20, gen_random_uuid()), ('fresh', 0, gen_random_uuid());
    insert into auth.users (id, email, email_confirmed_at) select id, handle || '@nuvato.test', now() from cast_of;
    update profiles set handle = cast_of.handle, home_city_id = 'agra', created_at = now() - joined * interval '24 hours'
    from cast_of where cast_of.id = profiles.id;

    insert into user_events (user_id, created_at, event_type, module, payload)
    select id, now() - ago * interval '24 hours', type, module, payload::jsonb from cast_of join (values
      ('keen', 9, 'search', 'market', '{"query": "Cycle ", "results_count": 0, "lang": "en"}'),
      ('keen', 3, 'search', 'market', '{"query": "cycle", "results_count": 4}'),
      ('keen', 2, 'pagination', 'marketplace', '{"page": 3, "lang": "hi", "ui_mode": "easy"}'),
      ('fading', 19, 'pagination', 'marketplace', '{"page": "not a number"}'),
      ('fresh', 0, 'session_start', 'unknown', '{}')
    ) as done (handle, ago, type, module, payload) using (handle);

    select ledger_move('report:' || type, payer, payee, amount, type) from cast_of, lateral (values
      (system_wallet('ADMIN_NC'), user_wallet(id), 30, 'welcome_bonus'),
      (system_wallet('OUTSIDE_NC'), user_wallet(id), 100, 'purchase'),
      (user_wallet(id), system_wallet('ADMIN_NC'), 6, 'contact_unlock')
    ) as moves (payer, payee, amount, type) where handle = 'keen'`);
});
afterAll(() => backend.close());

const daysAgo = (days: number) => new Date(Date.now() - days * 86_400_000).toISOString();

test.each<[string, object, object]>([
  [
    'admin_analytics_user_growth',
    { p_from: daysAgo(30) },
    {
      totals: { new_users: 3, wau: 2, mau: 3, dau_avg: 0.2 },
      retention: { cohort_size: 3, d1: 100, d7: 50, d30: null },
    },
  ],
  [
    'admin_analytics_user_growth',
    { p_city_id: 'kanpur' },
    { totals: { new_users: 0, dau_avg: 0, mau: 0 }, series: [] },
  ],
  [
    'admin_analytics_completeness',
    { p_city_id: 'agra' },
    { total_profiles: 3, tiers: [{ tier: 'bronze', pct: 100 }, { count: 0 }, {}, {}] },
  ],
  ['admin_analytics_verification', { p_city_id: 'agra' }, { levels: [{ level: 0, count: 3 }, { pct: 0 }, {}, {}] }],
  ['admin_analytics_top_earners', { p_city_id: 'agra' }, { rows: [{ handle: 'keen', city: 'Agra', amount: 30 }] }],
  ['admin_analytics_top_spenders', { p_city_id: 'agra' }, { rows: [{ handle: 'keen', amount: 6 }] }],
  ['admin_cohort_retention_matrix', {}, { weeks: 8, rows: [{ cohort_size: 1, retention: { w0: 100 } }, {}, {}] }],
  ['admin_stickiness_ratio', {}, { mau: 3 }],
  ['admin_activation_rate', {}, { cohort: 1, activated: 0, rate_pct: 0 }],
  ['admin_lapsed_users', {}, { total: 2, rows: [{ handle: 'fading' }, { last_event: null }] }],
  ['admin_activity_heatmap', {}, { matrix: Array(7).fill({ hours: Array(24).fill({}) }) }],
  ['admin_feature_adoption', {}, { total_users: 4, rows: [{ module: 'marketplace', users: 2 }] }],
  ['admin_power_users', {}, { rows: [{ handle: 'keen', event_count: 2, modules_touched: 1 }, { modules_touched: 0 }] }],
  ['admin_mode_lang_mix', {}, { active_users: 3, mode: { easy: 1, unknown: 2 }, lang: { hi: 1, en: 0, unknown: 2 } }],
  ['admin_top_searches', {}, { rows: [{ query: 'cycle', count: 2, zero_result_pct: 50 }] }],
  ['admin_zero_result_searches', { p_window: 'week' }, { rows: [] }],
  ['admin_top_filters', {}, { rows: [] }],
  ['admin_onboarding_funnel', {}, { rows: [] }],
  ['admin_pagination_depth', {}, { rows: [{ module: 'marketplace', p2_pct: 50, p3_pct: 50, p5_pct: 0 }] }],
  ['admin_attribution_summary', {}, { total_signups: 3, by_source: [], by_campaign: [] }],
  [
    'admin_city_pnl',
    {},
    {
      rows: expect.arrayContaining([
        { city_id: 'agra', city_name: 'Agra', revenue_paise: 6, signups: 3, active_users: 3 },
      ]),
    },
  ],
  [
    'admin_auto_segments',
    {},
    {
      rows: [
        { segment: 'growing', count: 2 },
        { segment: 'at_risk', count: 1 },
        { segment: 'dormant', count: 1 },
      ],
    },
  ],
  [
    'admin_churn_risk',
    {},
    {
      rows: [
        { handle: 'fading', risk_score: 76 },
        { handle: 'keen', risk_score: 38 },
      ],
    },
  ],
  ['admin_ltv_top', { p_limit: 1 }, { rows: [{ handle: 'keen', tenure_days: 10, projected_ltv_paise: 73 }] }],
])('%s counts what the rows say: %j', async (name, parameters, report) => {
  expect((await admin.rpc(name as never, parameters as never).throwOnError()).data).toMatchObject(report);
});

test('whom the app only showed its Home is not activated, who opened a module is', async () => {
  const activatedAfter = async (module: string) => {
    await backend.db.query(
      `insert into user_events (user_id, event_type, module) select id, 'screen_open', $1 from cast_of where handle = 'fresh'`,
      [module],
    );
    return ((await admin.rpc('admin_activation_rate')).data as { activated: number }).activated;
  };
  expect([await activatedAfter('home'), await activatedAfter('discover')]).toEqual([0, 1]);
});
