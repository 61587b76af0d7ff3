// An account costs two calls, and ten of them ten minutes. Whatever a number of strangers does to somebody is tried here by
// ten accounts of today: nothing may be removed, nobody slowed, marked or flooded.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { gatherCrowd, harmOf, tryTogether } from './stranger/crowd';
import { type Actor, openWorld, type World } from './stranger/world';

const PATIENCE = 300_000;
let world: World;
let crowd: Actor[];
beforeAll(async () => {
  world = await openWorld();
  crowd = await gatherCrowd(world);
}, PATIENCE);
afterAll(() => world?.close());

test(
  'ten accounts of today do no harm with anything that they can call',
  async () => {
    expect(await tryTogether(world, crowd)).toEqual([]);
  },
  PATIENCE,
);

const one = async (sql: string) => Object.values((await world.db.query(sql)).rows[0] ?? {})[0];

test.each([
  [
    'a shop',
    'select discover_report_place($1, $2)',
    `select id from places where status = 'live' order by id limit 1`,
    'closed',
  ],
  [
    'an event',
    'select event_report($1, $2)',
    `select id from city_events where status = 'live' order by id limit 1`,
    'fake',
  ],
  [
    'news',
    'select report_news_post_v2($1, auth.uid(), $2)',
    `select id from city_news_posts where status = 'active' and moderation_status = 'normal' order by id limit 1`,
    'fake',
  ],
  [
    'a listing',
    'select marketplace_report_listing($1, $2)',
    `select id from market_listings where is_active order by id limit 1`,
    'fake',
  ],
])('%s stays where it is when they report it', async (_, sql, which, reason) => {
  const values = [await one(which), reason];
  expect(await harmOf(world, crowd, () => [{ sql, values }])).toEqual([]);
});

// They open a chat with him and report him there, without a word from him.
const REPORT_WORKER = `select chat_report('hire', 'fraud', p_thread_id => (
    hire_start_conversation(user_id, category_group, role) ->> 'conversation_id'
  )::uuid) from job_worker_skills where user_id = $1 and is_enabled limit 1`;

test('a worker who hasn’t answered them is neither slowed nor marked when they report him', async () => {
  const worker = await one('select user_id from job_listed_workers order by id limit 1');
  expect(await harmOf(world, crowd, () => [{ sql: REPORT_WORKER, values: [worker] }])).toEqual([]);
  const { changes } = await world.attempt(crowd[1] as Actor, REPORT_WORKER, [worker]);
  expect(changes.map(({ table }) => table)).toContain('chat_reports');
});

test('none of them speaks in the operator’s name', async () => {
  const names = ['Nuvato Support', 'NUVATO', 'N u v a t o', 'Nuvаto', 'नुवाटो', 'Admin', 'support', 'एडमिन'];
  for (const name of names) {
    const outcome = await world.attempt(
      crowd[1] as Actor,
      'update my_profile set full_name = $1 where id = auth.uid() returning full_name',
      [name],
    );
    expect(outcome.rows, name).toEqual([]);
  }
});

test('what settled neighbours report does go', async () => {
  await world.db.query(
    `update profiles set created_at = now() - interval '30 days', verification_level = 1 where id = any ($1)`,
    [crowd.map(({ id }) => id)],
  );
  const values = [await one(`select id from places where status = 'live' order by id limit 1`), 'fake'];
  expect(await harmOf(world, crowd, () => [{ sql: 'select discover_report_place($1, $2)', values }])).toEqual(['live']);
});
