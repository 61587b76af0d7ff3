import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Json } from '@/lib/database';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());

const ARCHIVED = '90000000-0000-4000-8000-00000000f001';
const DRAFT = '90000000-0000-4000-8000-00000000f003';
const publish = (p_id: string, p_schema_json: Json) =>
  admin.rpc('admin_publish_form_schema', { p_id, p_schema_json, p_ui_json: {} });

test("of two publishes at once one row is live, a role's own form stays, and residents get the published one", async () => {
  await rows(`insert into app_form_schemas (module, category_id, role, side, status)
    values ('jobs', 'Logistics & Delivery', 'Courier', 'employer', 'live')`);
  await Promise.all([ARCHIVED, DRAFT].map((id) => publish(id, { title: id }).throwOnError()));
  const resident = await backend.as('resident@nuvato.test');
  const live = async () =>
    (
      await resident
        .from('app_form_schemas_live')
        .select('role, schema_json')
        .eq('category_id', 'Logistics & Delivery')
        .order('role')
    ).data;
  expect(await live()).toMatchObject([
    { role: 'Courier' },
    { schema_json: { title: expect.stringMatching(/f00[13]$/) } },
  ]);

  await publish(DRAFT, { title: 'newest' }).throwOnError();
  expect((await publish(ARCHIVED, [])).error?.message).toContain('form_not_an_object');
  expect((await admin.from('app_form_schemas').update({ ui_json: 3 }).eq('id', DRAFT)).error?.code).toBe('23514');
  expect(await live()).toMatchObject([{ role: 'Courier' }, { schema_json: { title: 'newest' } }]);
  expect(await rows(`select from audit_log where module = 'forms' and target = $1`, DRAFT)).not.toEqual([]);
});

test.each<[Json[], boolean]>([
  [[33, '33', 34], true],
  [[100, null], true],
  [[100], false],
  [[33, 33, 33], false],
  [[110, -10], false],
  [[100, 'heavy'], false],
])('rating weights %j are taken: %s', async (weights, isTaken) => {
  const parameters = weights.map((weight, place) => ({ key: `k${place}`, label_en: 'Label', weight }));
  const { error } = await admin.from('app_rating_schemas').update({ parameters }).eq('rater_role', 'worker');
  expect(error?.code).toBe(isTaken ? undefined : '23514');
});

test('blanks are no kind of a bridge rule', async () => {
  const rule = { source_module: 'events', source_kind: '  ', target_role: 'Cook' };
  expect((await admin.from('app_module_bridge_rules').insert(rule)).error?.code).toBe('23514');
});

test("a module's offer goes to just those whom its reach counted in the chosen city", async () => {
  await rows(`
    create table cast_of (name, level, bio, marketing, id) as values
      ('fits', 1, 'Hello', true, gen_random_uuid()), ('bronze', 1, null, true, gen_random_uuid()),
      ('unverified', 0, 'Hello', true, gen_random_uuid()), ('unwilling', 1, 'Hello', false, gen_random_uuid());
    insert into auth.users (id, email, email_confirmed_at) select id, name || '@nuvato.test', now() from cast_of;
    update profiles set home_city_id = 'agra', full_name = name, gender = 'other', dob = '1990-01-01', bio = cast_of.bio,
      verification_level = level
    from cast_of where cast_of.id = profiles.id;
    insert into notification_prefs (user_id, marketing) select id, marketing from cast_of`);
  const { data: audience } = await admin.rpc('admin_module_audience', { p_kind: 'rentals', p_city_id: 'agra' });
  const { data: sent } = await admin.rpc('admin_send_broadcast', {
    p_target_mode: 'city',
    p_city_id: 'agra',
    p_title: 'Tents',
    p_body: 'New tents near you',
    p_category: 'marketing',
    p_notification_type: 'module_offer',
  });
  expect([audience, sent]).toMatchObject([{ reach: 1 }, { recipients: 1 }]);
  await backend.runJob('tell_broadcasts');
  const told = await rows(
    `select name from notifications join cast_of on cast_of.id = user_id where type = 'module_offer'`,
  );
  expect(told).toEqual([{ name: 'fits' }]);
});
