import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const CITY = 'agra';
// biome-ignore lint/suspicious/noExplicitAny: rows of any table
const rows = async (text: string, ...values: unknown[]): Promise<any[]> => (await backend.db.query(text, values)).rows;

/** People of the town who have lived there for months. */
async function people(count: number, level: number) {
  const made = await rows(
    `insert into auth.users (id, email) select gen_random_uuid(), gen_random_uuid() || '@nuvato.test' from generate_series(1, $1) returning id`,
    count,
  );
  const ids: string[] = made.map(({ id }) => id);
  await rows(
    `update profiles set home_city_id = $2, verification_level = $3, created_at = now() - interval '90 days' where id = any ($1)`,
    ids,
    CITY,
    level,
  );
  await rows('insert into reward_program_acks (user_id, version) select unnest($1::uuid[]), 1', ids);
  return ids;
}

/** What a procedure answers to one of them. */
async function call(person: string | undefined, name: string, ...values: unknown[]) {
  const [{ answer }] = await rows(
    `select ${name}(${values.map((_, at) => `$${at + 2}`)}) as answer
     from set_config('request.jwt.claims', jsonb_build_object('sub', $1::text, 'role', 'authenticated')::text, true)`,
    person,
    ...values,
  );
  return answer;
}

const pointsOf = async (person: string) =>
  (await rows('select sum(points)::int as points from contribution_points where user_id = $1', person))[0].points;

async function addEvents(poster: string | undefined, count: number): Promise<string[]> {
  const added = await rows(
    `insert into city_events (city_id, category_id, title, event_date, last_occurrence_end, pioneer_id, poster_type)
     select $1, (select min(id) from event_categories), 'A fair of the town ' || n, now() + interval '9 days',
       now() + interval '10 days', $2, 'scout'
     from generate_series(1, $3) as n returning id`,
    CITY,
    poster,
    count,
  );
  return added.map(({ id }) => id);
}

async function addPlaces(poster: string | undefined, count: number): Promise<string[]> {
  const added = await rows(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type)
     select $1, (select min(id) from discover_categories), 'A shop of the town ' || n, $2, 'general'
     from generate_series(1, $3) as n returning id`,
    CITY,
    poster,
    count,
  );
  return added.map(({ id }) => id);
}

/** Each post is voted on until it is decided. Answers what has become of them. */
async function approveAll(
  posts: string[],
  voters: (post: number) => string[],
  procedure = 'discover_cast_vote',
  vote = 'approve',
) {
  const outcomes: string[] = [];
  for (const [at, post] of posts.entries()) {
    let outcome = 'pending_consensus';
    for (const voter of voters(at)) {
      ({ outcome } = await call(voter, procedure, post, vote));
      if (outcome !== 'pending_consensus') break;
    }
    outcomes.push(outcome);
  }
  return outcomes;
}

test('a month of an honest town beside a student, a family and a moderator’s friend', async () => {
  const [admin] = await rows("select id from profiles where handle = 'meera_joshi'");
  const town = await people(12, 2);
  const [busy = ''] = await people(1, 2);
  // A dozen people vote, each on what they come across.
  const inTown = (at: number) => Array.from({ length: 6 }, (_, nth) => town[(at * 5 + nth * 7) % 12] as string);
  expect(new Set(await approveAll(await addPlaces(busy, 100), inTown))).toEqual(new Set(['approved']));

  const [student = ''] = await people(1, 2);
  const free = await people(5, 1);
  const invented = await addPlaces(student, 25);
  expect(new Set(await approveAll(invented, () => free))).toEqual(new Set(['pending_consensus']));
  for (const place of invented) await call(admin.id, 'admin_moderate_discover', place, 'reject');

  const family = await people(4, 2);
  await rows('update profiles set reputation = 300 where id = any ($1)', family); // three of them suffice
  for (const member of family) {
    const others = family.filter((other) => other !== member);
    await approveAll(await addPlaces(member, 10), () => others);
    await approveAll(await addEvents(member, 15), () => others, 'event_cast_review');
  }

  const [moderator = '', friend = ''] = await people(2, 2);
  await rows(
    'update profiles set is_moderator = true, moderator_city_id = $2, reputation = 1000 where id = $1',
    moderator,
    CITY,
  );
  const fixes = await rows(
    `with event as (
       insert into city_events (city_id, category_id, title, event_date, last_occurrence_end, pioneer_id, poster_type, status)
       select $1, (select min(id) from event_categories), 'Fair number ' || n, now() + interval '9 days', now() + interval '10 days',
         $2, 'scout', 'live'
       from generate_series(1, 20) as n returning id
     )
     insert into event_corrections (event_id, city_id, enricher_id, note)
     select event.id, $1, $3, 'nice event ' || n from event, generate_series(0, 2) as n returning id`,
    CITY,
    busy,
    friend,
  );
  for (const { id } of fixes)
    expect(await call(moderator, 'event_mod_vote_enrichment', id, 'approve')).toMatchObject({ ok: true });

  const points = new Map(
    (await rows('select user_id, sum(points)::int as points from contribution_points group by user_id')).map((row) => [
      row.user_id,
      row.points,
    ]),
  );
  expect(points.get(busy)).toBe(100 * 50);
  for (const id of [student, ...free, ...family, moderator, friend])
    expect(points.get(id) ?? 0).toBeLessThan(points.get(busy));
  expect(points.get(friend)).toBeUndefined();
  expect(
    await rows('select from contribution_points where user_id = any ($1) and points <= 0', [busy, ...town]),
  ).toEqual([]);

  // The desk names all of them before anybody honest.
  await backend.runJob('find_own_circles');
  const { items } = await call(admin.id, 'admin_fraud_list', CITY, 1);
  const named: string[] = items.map((person: { user_id: string }) => person.user_id);
  for (const group of [free, family, [moderator, friend]]) expect(named).toEqual(expect.arrayContaining(group));
  for (const id of [busy, ...town]) expect(named).not.toContain(id);
});

test('a student with free accounts takes nothing from her whose posts he approves, and lives on no junk of his own', async () => {
  const town = await people(12, 2);
  const [busy = '', student = ''] = await people(2, 2);
  const free = await people(5, 1);
  await approveAll(await addPlaces(busy, 50), (at) => [student, ...free, ...town.slice(at % 12), ...town]);
  expect(await pointsOf(busy)).toBe(50 * 50);

  const before = await pointsOf(student);
  await approveAll(
    await addEvents(free[0], 25),
    () => [student, ...free.slice(1), ...town],
    'event_cast_review',
    'reject',
  );
  expect((await pointsOf(student)) - before).toBe(15 * 5);
});

test('three who alone review a young town’s newcomers are no suspects, and beside a moderator all that they do counts', async () => {
  const three = await people(3, 2);
  await rows('update profiles set reputation = 300 where id = any ($1)', three);
  const newcomers = await people(20, 1);
  const review = async (voters: string[]) => {
    for (const newcomer of newcomers) await approveAll(await addPlaces(newcomer, 1), () => voters);
    return Promise.all(three.map(pointsOf));
  };
  expect(await review(three)).toEqual(Array(3).fill(15 * 5));
  const [admin] = await rows("select id from profiles where handle = 'meera_joshi'");
  const { items } = await call(admin.id, 'admin_fraud_list', CITY, 1, 200);
  for (const id of three) expect(items.map((person: { user_id: string }) => person.user_id)).not.toContain(id);

  const [moderator = ''] = await people(1, 2);
  await rows('update profiles set is_moderator = true, moderator_city_id = $2 where id = $1', moderator, CITY);
  expect(await review([moderator, ...three])).toEqual([35 * 5, 35 * 5, expect.any(Number)]);
});

test.each([
  ['places', addPlaces, 'discover_cast_vote', 'discover_report_place', 'admin_moderate_discover'],
  ['events', addEvents, 'event_cast_review', 'event_report', 'admin_event_moderate'],
] as const)(
  'who settles a split vote as moderator, and who rightly reports a fake, earn the same for %s',
  async (_, add, cast, report, moderate) => {
    const [moderator = '', scout, critic, reporter = '', ...neighbours] = await people(6, 2);
    await rows(
      'update profiles set is_moderator = true, moderator_city_id = $2, reputation = 1000 where id = $1',
      moderator,
      CITY,
    );
    const [post = ''] = await add(scout, 1);
    await call(critic, cast, post, 'reject');
    expect(await approveAll([post], () => [...neighbours, moderator], cast)).toEqual(['approved']);
    expect(await pointsOf(moderator)).toBe(5 + 10);

    expect(await call(reporter, report, post, 'fake')).toMatchObject({ ok: true });
    const [admin] = await rows("select id from profiles where handle = 'meera_joshi'");
    await call(admin.id, moderate, post, 'remove');
    expect([await pointsOf(reporter), await pointsOf(moderator)]).toEqual([8, -5]);

    // It was none after all.
    await call(admin.id, moderate, post, 'relist');
    expect(await pointsOf(reporter)).toBe(0);
    expect((await rows('select reputation from profiles where id = $1', reporter))[0].reputation).toBe(100);
  },
);

/** All groups of so many people. */
const groupsOf = (people: string[], size: number): string[][] =>
  size === 0
    ? [[]]
    : people.flatMap((first, at) => groupsOf(people.slice(at + 1), size - 1).map((rest) => [first, ...rest]));

// An honest neighbour earns 50 points by a place that stands, and a busy one thousands in a month.
test.each([
  { module: 'events', vote: 'approve', ring: 4, checked: 3, free: 2, most: 1110 },
  { module: 'events', vote: 'approve', ring: 5, checked: 2, free: 6, most: 1900 },
  { module: 'events', vote: 'approve', ring: 6, checked: 2, free: 6, most: 3000 },
  { module: 'events', vote: 'approve', ring: 6, checked: 4, free: 0, most: 3000 },
  { module: 'discover', vote: 'approve', ring: 6, checked: 3, free: 4, most: 3000 },
  { module: 'events', vote: 'reject', ring: 6, checked: 4, free: 0, most: 2000 },
  { module: 'discover', vote: 'reject', ring: 5, checked: 2, free: 6, most: 0 },
])(
  '$ring checked people who invent 20 posts each and take turns at their votes earn little: $module, $vote, $checked at a time',
  async ({ module, vote, ring, checked, free, most }) => {
    const friends = await people(ring, 2);
    const accounts = await people(free, 1);
    const posts: string[] = [];
    for (const friend of friends) {
      const invented = await (module === 'events' ? addEvents : addPlaces)(friend, 20);
      const groups = groupsOf(
        friends.filter((other) => other !== friend),
        checked,
      );
      const procedure = module === 'events' ? 'event_cast_review' : 'discover_cast_vote';
      const outcomes = await approveAll(
        invented,
        (at) => [...(groups[at % groups.length] ?? []), ...accounts],
        procedure,
        vote,
      );
      expect(new Set(outcomes)).toEqual(new Set([vote === 'approve' ? 'approved' : 'pending_consensus']));
      posts.push(...invented);
    }
    const [admin] = await rows("select id from profiles where handle = 'meera_joshi'");
    const decide = async (decision: string) => {
      for (const post of posts)
        await call(admin.id, module === 'events' ? 'admin_event_moderate' : 'admin_moderate_discover', post, decision);
    };
    if (vote === 'reject') await decide(module === 'events' ? 'remove' : 'reject');
    const earned = async () =>
      (await rows('select sum(points)::int as points from contribution_points where user_id = any ($1)', friends))[0]
        .points;
    expect(await earned()).toBeLessThanOrEqual(most);
    if (vote === 'reject') return;

    const { items } = await call(admin.id, 'admin_fraud_list', CITY, 1, 200);
    expect(items.map((person: { user_id: string }) => person.user_id)).toEqual(expect.arrayContaining(friends));
    const had = await earned();
    for (const [decision, left] of [
      ['remove', 0],
      ['relist', had],
    ]) {
      await decide(decision);
      expect(await earned(), decision).toBe(left);
    }
  },
);

// How many friends invent how many posts each.
test.each([
  { town: 13, rings: { 4: 9, 7: 9 } },
  { town: 30, rings: { 4: 5, 7: 9, 12: 9 } },
  { town: 60, rings: { 4: 5, 8: 9, 12: 9 } },
])('in a town of $town the desk names rings who invent posts, and nobody honest: $rings', async ({ town, rings }) => {
  const [admin] = await rows("select id from profiles where handle = 'meera_joshi'");
  await rows('delete from contribution_points'); // whoever else has cheated here
  const honest = await people(town, 2);
  let seed = town;
  const random = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  /** Each has posted some places. Of three who vote on one, the first in the list come most often. */
  const play = async (scouts: string[], voters: string[], posts: number, busyness: number) => {
    for (const scout of scouts) {
      const others = voters.filter((voter) => voter !== scout);
      await approveAll(await addPlaces(scout, posts), () => {
        const three = new Set<string>();
        while (three.size < 3) three.add(others[Math.floor(others.length * random() ** busyness)] as string);
        return [...three];
      });
    }
  };
  const named = async (): Promise<string[]> => {
    await backend.runJob('find_own_circles');
    const { items } = await call(admin.id, 'admin_fraud_list', CITY, 30, 200);
    return items.map(({ user_id }: { user_id: string }) => user_id);
  };
  const before = await named();
  await rows('update profiles set reputation = 300 where id = any ($1)', honest); // three of them suffice
  await play(honest.slice(-Math.ceil(town / 6)), honest, 12, 2);
  expect(await named()).toEqual(before);

  for (const [size, posts] of Object.entries(rings)) {
    const ring = await people(Number(size), 2);
    await rows('update profiles set reputation = 300 where id = any ($1)', ring);
    await rows('update profiles set is_moderator = true, moderator_city_id = $2 where id = $1', ring[0], CITY); // hides nobody
    await play(ring, ring, posts, 1);
    expect((await named()).filter((id) => !before.includes(id)).sort(), `${size} friends`).toEqual(ring.sort());
    await rows('delete from contribution_points where user_id = any ($1)', ring);
  }
});

test('a place that is taken down takes its points back, as often as it is, whether its month waits for its rupees or is paid', async () => {
  const [admin] = await rows("select id from profiles where handle = 'meera_joshi'");
  const voters = await people(4, 2);
  const [poster = ''] = await people(1, 2);
  const [place = ''] = await addPlaces(poster, 1);
  await approveAll([place], () => voters);
  const month = "india_month(india_month_start() - interval '1 day')";
  await rows(`update contribution_points set month_key = ${month} where item_id = $1`, place);
  await rows(`insert into city_pools (city_id, month_key, recurring_paise) values ($1, ${month}, 100000)`, CITY);
  await rows(`select close_month($1, ${month})`, CITY);
  const held = async () =>
    (await rows(`select points::int from pool_contributors($1, ${month}) where user_id = $2`, CITY, poster))[0]?.points;

  for (const _ of [1, 2]) {
    expect(await held()).toBe(50);
    await call(admin.id, 'admin_moderate_discover', place, 'remove');
    expect(await held()).toBeUndefined();
    await call(admin.id, 'admin_moderate_discover', place, 'relist');
  }
  expect(await held()).toBe(50);
  await rows('update profiles set is_banned = true where id = $1', poster);
  expect(await held()).toBeUndefined();
  await rows('update profiles set is_banned = false where id = $1', poster);

  // Once it is paid, the next month bears it.
  await rows(`select share_pool($1, ${month})`, CITY);
  const next = () =>
    rows('select sum(points)::int from contribution_points where user_id = $1 and month_key = india_month()', poster);
  await call(admin.id, 'admin_moderate_discover', place, 'remove');
  expect(await next()).toEqual([{ sum: -50 }]);
  await call(admin.id, 'admin_moderate_discover', place, 'relist');
  expect(await next()).toEqual([{ sum: 0 }]);
});
