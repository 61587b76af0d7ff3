import { afterAll, beforeAll, expect, test } from 'vitest';
import type { AdminUserRecord } from '@/lib/api/admin/personRecord';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());

async function newPerson(): Promise<string> {
  const [person] = await rows(`insert into auth.users (id, email, email_confirmed_at)
    values (gen_random_uuid(), gen_random_uuid() || '@nuvato.test', now()) returning id`);
  return person?.id;
}

const recordOf = async (p_user_id: string) =>
  (await admin.rpc('admin_user_profile', { p_user_id }).throwOnError()).data as AdminUserRecord;

test('level 2 set twice, also at once, pays 100 once; no level is not level 0', async () => {
  const p_user_id = await newPerson();
  const setLevel = (p_level: number) => admin.rpc('admin_set_verification_level', { p_user_id, p_level });
  await Promise.all([setLevel(2).throwOnError(), setLevel(2).throwOnError()]);
  await setLevel(1).throwOnError();
  await setLevel(2).throwOnError();
  for (const level of [null as never, 4, -1])
    expect((await setLevel(level)).error?.message).toContain('Level must be 0-3.');

  expect(await recordOf(p_user_id)).toMatchObject({
    profile: { verification_level: 2 },
    wallet_nc: { balance_paise: 100 + 50 },
    engagement: { nc_in_paise: 150, nc_out_paise: 0, nc_net_paise: 150, contest_entries: 0 },
  });
  expect(await rows(`select from audit_log where person_id = $1 and module = 'people'`, p_user_id)).toHaveLength(4);
});

test('raising somebody to level 2 settles the request that waits for it, and nothing less does', async () => {
  const p_user_id = await newPerson();
  await rows(
    `insert into verification_level2_requests
      (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent)
    values ($1, 'prayagraj', 'DL', 'UP7020190099999', 'a', 'b', true)`,
    p_user_id,
  );
  const statusAt = async (p_level: number) => {
    await admin.rpc('admin_set_verification_level', { p_user_id, p_level }).throwOnError();
    return rows('select status from verification_level2_requests where user_id = $1', p_user_id);
  };
  expect(await statusAt(1)).toEqual([{ status: 'PENDING' }]);
  expect(await statusAt(2)).toEqual([{ status: 'APPROVED' }]);
  expect(await statusAt(1)).toEqual([{ status: 'APPROVED' }]);
  expect((await recordOf(p_user_id)).profile).toMatchObject({ verification_level: 1 });
});

test('a flag that is left out stays, and no admin bans themselves', async () => {
  const p_user_id = await newPerson();
  await admin.rpc('admin_set_user_flags', { p_user_id, p_is_banned: true }).throwOnError();
  await admin.rpc('admin_set_user_flags', { p_user_id, p_is_deleted: true }).throwOnError();
  expect((await recordOf(p_user_id)).profile).toMatchObject({ is_banned: true, is_deleted: true });
  await admin.rpc('admin_set_user_flags', { p_user_id, p_is_banned: false }).throwOnError();
  const { data } = await admin.rpc('admin_get_user_full_profile', { p_user_id });
  expect(data).toMatchObject({ profile: { is_banned: false, is_deleted: true }, activity_stats: { jobs_applied: 0 } });

  const [self] = await rows(`select id from auth.users where email = 'admin@nuvato.test'`);
  const { error } = await admin.rpc('admin_set_user_flags', { p_user_id: self?.id, p_is_banned: true });
  expect(error?.message).toContain('own_account');
});

test('whoever is banned, frozen or let back in is told, once', async () => {
  const p_user_id = await newPerson();
  const flag = (p_is_banned: boolean) => admin.rpc('admin_set_user_flags', { p_user_id, p_is_banned }).throwOnError();
  const freeze = (p_is_frozen: boolean) =>
    admin.rpc('admin_freeze_user_wallets', { p_user_id, p_is_frozen }).throwOnError();
  for (const step of [flag, freeze]) for (const isOn of [false, true, true, false, false]) await step(isOn);
  const told = `select type from notifications where user_id = $1 and type ~ '^account_' order by created_at`;
  expect((await rows(told, p_user_id)).map(({ type }) => type)).toEqual([
    'account_banned',
    'account_unbanned',
    'account_frozen',
    'account_thawed',
  ]);
});

test("a frozen wallet has nothing available, and unfreezing leaves a fraud case's freeze", async () => {
  const p_user_id = await newPerson();
  await admin.rpc('admin_set_verification_level', { p_user_id, p_level: 0 });
  const freeze = async (p_is_frozen: boolean) => {
    await admin.rpc('admin_freeze_user_wallets', { p_user_id, p_is_frozen }).throwOnError();
    return (await recordOf(p_user_id)).wallet_nc;
  };
  expect(await freeze(true)).toEqual({ is_frozen: true, balance_paise: 30, available_paise: 0, locked_paise: 30 });
  expect(await freeze(false)).toMatchObject({ is_frozen: false, available_paise: 30 });
  await rows(`select freeze_account($1, 'fraud')`, p_user_id);
  expect(await freeze(false)).toMatchObject({ is_frozen: true });
});

test('the record shows activity, searches and filters only while analytics are agreed to', async () => {
  const person = await newPerson();
  await rows(
    `insert into user_events (user_id, event_type, module, payload) values
      ($1, 'search', 'rentals', '{"query": "tent", "results_count": 2}'), ($1, 'filter_apply', 'rentals', '{"filter_key": "price"}')`,
    person,
  );
  const lengthsAfter = async (agrees: boolean) => {
    await rows(
      `insert into consent_records (user_id, category, new_value, notice_version) values ($1, 'behavior_analytics', $2, '1')`,
      person,
      agrees,
    );
    const record = await recordOf(person);
    return [record.activity_30d, record.recent_searches, record.top_filters, record.recent_acts].map(
      (list) => list.length,
    );
  };
  expect(await lengthsAfter(true)).toEqual([1, 1, 1, 2]);
  expect(await lengthsAfter(false)).toEqual([0, 0, 0, 0]);
});

test('reports count for both sides, whichever table keeps them', async () => {
  const countsOf = async (p_user_id: string) => {
    const { data } = await admin.rpc('admin_get_user_full_profile', { p_user_id });
    return (data as { activity_stats: Record<string, number> }).activity_stats;
  };
  const [reporter, reported] = [await newPerson(), await newPerson()];
  await rows(
    `insert into job_reports_v2 (reporter_id, target_owner_id, target_type, target_id, reason, description)
     values ($1, $2, 'employer_profile', $2, 'spam', 'Sends the same job every hour.')`,
    reporter,
    reported,
  );
  expect(await countsOf(reporter)).toMatchObject({ reports_filed: 1, reports_received: 0 });
  expect(await countsOf(reported)).toMatchObject({ reports_filed: 0, reports_received: 1 });
});

test('no whole number of an identity document leaves the database', async () => {
  const [{ user_id, pan_number } = {}] = await rows(
    'select user_id, pan_number from pan_verification_requests limit 1',
  );
  await rows(
    `insert into verification_level2_requests
      (user_id, city_id, status, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent, created_at)
    values ($1, 'prayagraj', 'REJECTED', 'DL', 'UP7020190012345', 'a', 'b', true, now() + '1 day')`,
    user_id,
  );
  const record = await recordOf(user_id);
  expect(record.l2_request).toMatchObject({
    doc1_number_masked: 'XXXXXXXXXXX2345',
    pan_number_masked: `XXXXXX${pan_number.slice(-4)}`,
  });
  expect(JSON.stringify(record)).not.toMatch(new RegExp(`UP7020190012345|${pan_number}`));
});

test('offers are sorted into those that somebody wants and those that they dismissed', async () => {
  const p_user_id = await newPerson();
  await rows(
    `insert into user_events (user_id, event_type, module, payload)
    select $1, 'offer_' || type, 'offers', jsonb_build_object('offer_id', offer)
    from (values ('viewed', 'a'), ('clicked', 'a'), ('clicked', 'a'), ('dismissed', 'b'), ('viewed', 'c')) as met (type, offer)`,
    p_user_id,
  );
  expect((await admin.rpc('admin_user_offer_preferences', { p_user_id })).data).toMatchObject({
    totals: { views: 2, clicks: 2, redemptions: 0, dismissals: 1 },
    engaged: [{ offer_id: 'a', clicks: 2 }],
    dismissed: [{ offer_id: 'b', dismissals: 1 }],
  });
});
