// What a few patient accounts can do to others in a small town, beside the honest who do the same: five neighbours who are
// right have as many votes as five cheats.
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: string;
beforeAll(async () => {
  backend = await testBackend();
  admin = await one("select id from profiles where handle = 'meera_joshi'");
});
afterAll(() => backend.close());

const CITY = 'agra';
// biome-ignore lint/suspicious/noExplicitAny: rows of any table
const rows = async (text: string, ...values: unknown[]): Promise<any[]> => (await backend.db.query(text, values)).rows;
const one = async (text: string, ...values: unknown[]) =>
  Object.values((await rows(text, ...values))[0] ?? {})[0] as string;

/** What a procedure answers to somebody. */
const call = async (person: string | undefined, name: string, ...values: unknown[]) =>
  (
    await rows(
      `select ${name}(${values.map((_, at) => `$${at + 2}`)}) as answer
       from set_config('request.jwt.claims', jsonb_build_object('sub', $1::text, 'role', 'authenticated')::text, true)`,
      person,
      ...values,
    )
  )[0].answer;

async function people(count: number, level = 1, days = 90) {
  const made = await rows(
    `insert into auth.users (id, email) select gen_random_uuid(), gen_random_uuid() || '@nuvato.test' from generate_series(1, $1) returning id`,
    count,
  );
  const ids: string[] = made.map(({ id }) => id);
  await rows(
    `update profiles set home_city_id = $2, verification_level = $3, created_at = now() - $4 * interval '1 day' where id = any ($1)`,
    ids,
    CITY,
    level,
    days,
  );
  await rows('insert into reward_program_acks (user_id, version) select unnest($1::uuid[]), 1', ids);
  return ids;
}

async function shops(owner: string | undefined, count = 1, status = 'live'): Promise<string[]> {
  const added = await rows(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status)
     select $1, (select min(id) from discover_categories), 'A shop of the town ' || n, $2, case $4 when 'live' then 'owner' else 'general' end, $4
     from generate_series(1, $3) as n returning id`,
    CITY,
    owner,
    count,
    status,
  );
  return added.map(({ id }) => id);
}

const report = (place: string | undefined, by: string[], reason = 'scam') =>
  Promise.all(by.map((person) => call(person, 'discover_report_place', place, reason)));
const stay = (places: string[]) =>
  one(`select count(*)::int from places where id = any ($1) and status = 'live' and not is_pulled`, places);
const aDayGoesBy = () => rows('delete from counted_tries');
const isWaiting = async (id: string | undefined) =>
  (await rows('select from waiting_items where id = $1', id)).length > 0;

test('five accounts hide one shop at a time, and none once staff have found them wrong twice', async () => {
  const [rival] = await people(1);
  const cheats = await people(5, 1, 4);
  const all = await shops(rival, 20);
  const left: unknown[] = [];
  for (let day = 1; day <= 4; day++) {
    for (const shop of all) await report(shop, cheats);
    left.push(await stay(all));
    const hidden = await rows("select id from places where id = any ($1) and status = 'removed'", all);
    for (const { id } of hidden) await call(admin, 'admin_moderate_discover', id, 'approve');
    await aDayGoesBy();
  }
  expect(left).toEqual([19, 19, 20, 20]);
});

test.each([
  ['given back', ['relist']],
  ['removed and given back', ['remove', 'relist']],
])('who has hidden a shop cannot do it again once it is %s', async (_, decisions) => {
  const cheats = await people(5);
  const [shop = ''] = await shops((await people(1))[0]);
  await report(shop, cheats);
  expect(await stay([shop])).toBe(0);
  for (const decision of decisions) await call(admin, 'admin_moderate_discover', shop, decision);
  await report(shop, cheats);
  expect([await stay([shop]), await isWaiting(shop)]).toEqual([1, true]);
});

test('a scam goes at the fifth neighbour’s report, and so does the next; a decoy binds them for a week', async () => {
  const neighbours = await people(5);
  const [decoy = '', scam = '', next = ''] = await shops((await people(1))[0], 3);
  await report(decoy, neighbours.slice(1));
  expect(await stay([decoy])).toBe(1);
  await report(decoy, neighbours);
  expect(await stay([decoy])).toBe(0);

  await report(scam, neighbours);
  expect([await stay([scam]), await isWaiting(scam)]).toEqual([1, true]);
  await rows(`update item_reports set acted_at = acted_at - interval '8 days'`);
  await report(scam, neighbours);
  expect(await stay([scam])).toBe(0);

  // Its seller has put it right, so it comes back. Once is forgiven.
  await call(admin, 'admin_moderate_discover', scam, 'approve');
  await call(admin, 'admin_moderate_discover', decoy, 'remove');
  await report(next, neighbours, 'closed');
  expect(await stay([next])).toBe(1);
  await report(next, neighbours); // they have learned more
  expect(await stay([next])).toBe(0);
});

const vote = async (shop: string, by: (string | undefined)[], side: string, procedure = 'discover_cast_vote') => {
  let outcome = 'pending_consensus';
  for (const person of by)
    if (outcome === 'pending_consensus') ({ outcome } = await call(person, procedure, shop, side));
  return outcome;
};
const pointsOf = (whose: (string | undefined)[]) =>
  Promise.all(
    whose.map((id) => one('select coalesce(sum(points), 0)::int from contribution_points where user_id = $1', id)),
  );

test('three friends with free accounts refuse no shop of a checked scout, and pay for having tried', async () => {
  const [scout] = await people(1, 2);
  const friends = [...(await people(5)), ...(await people(3, 2))];
  const [shop = ''] = await shops(scout, 1, 'pending');
  expect([await vote(shop, friends, 'reject'), await isWaiting(shop)]).toEqual(['pending_consensus', true]);
  await rows(`update places set review_deadline = now() - interval '1 minute' where id = $1`, shop);
  await backend.runJob('expire_place_reviews');
  expect([await one('select status from places where id = $1', shop), await isWaiting(shop)]).toEqual([
    'expired_review',
    true,
  ]);
  await call(admin, 'admin_moderate_discover', shop, 'approve');
  expect(await pointsOf([scout, ...friends.slice(5)])).toEqual([50, -2, -2, expect.any(Number)]);
  const { signals } = await call(admin, 'admin_fraud_user', friends[5]);
  expect(signals).toEqual({ wrong_vote: 1 });
});

test('what friends have refused comes to the staff once it is posted again and a checked neighbour says yes, or its scout is checked', async () => {
  const [scout] = await people(1);
  const friends = [...(await people(5)), ...(await people(3, 2))];
  const [first = '', second = '', third = ''] = await shops(scout, 3, 'pending');
  expect(await vote(first, friends, 'reject')).toBe('rejected');
  await vote(second, await people(1, 2), 'approve');
  expect(await vote(second, friends, 'reject')).toBe('pending_consensus');
  await rows('update profiles set verification_level = 2 where id = $1', scout);
  expect(await vote(third, friends, 'reject')).toBe('pending_consensus');
});

/** The votes are over, and so many days later nobody of the staff has decided. */
const staffSleep = async (shop: string, days: number) => {
  await rows(`update places set review_deadline = now() - interval '1 minute' where id = $1`, shop);
  await backend.runJob('expire_place_reviews');
  await rows(`update places set decided_at = decided_at - $2 * interval '1 day' where id = $1`, shop, days);
  await backend.runJob('expire_place_reviews');
  return one('select status from places where id = $1', shop);
};

test.each([
  { refuse: 2, approve: 4, free: 0, at: 'approved', later: 'live' },
  { refuse: 3, approve: 6, free: 0, at: 'pending_consensus', later: 'live' },
  { refuse: 5, approve: 1, free: 0, at: 'pending_consensus', later: 'rejected' },
  { refuse: 2, approve: 1, free: 6, at: 'pending_consensus', later: 'expired_review' },
])(
  '$refuse checked neighbours and $free free accounts refuse a shop that $approve approve: $at, and $later after a week without staff',
  async ({ refuse, approve, free, at, later }) => {
    const [scout, ...friends] = await people(1 + approve, 2);
    const [shop = ''] = await shops(scout, 1, 'pending');
    const refused = await vote(shop, [...(await people(refuse, 2)), ...(await people(free))], 'reject');
    expect([refused, await vote(shop, friends, 'approve')]).toEqual(['pending_consensus', at]);
    if (at === 'pending_consensus') expect(await staffSleep(shop, 6)).toBe('expired_review');
    expect(await staffSleep(shop, 2)).toBe(later);
  },
);

async function fairs(poster: string | undefined, lasting: number[]): Promise<string[]> {
  const added = await rows(
    `insert into city_events (city_id, category_id, title, event_date, last_occurrence_end, pioneer_id, poster_type)
     select $1, (select min(id) from event_categories), 'Fair ' || days, now() + interval '1 day', now() + days * interval '1 day', $2, 'scout'
     from unnest($3::int[]) as days returning id`,
    CITY,
    poster,
    lasting,
  );
  return added.map(({ id }) => id);
}

test('an event that neighbours refuse and staff never decide is refused after a week, while it is still to come', async () => {
  const [poster] = await people(1, 2);
  const neighbours = await people(4, 2);
  const both = await fairs(poster, [1, 30]);
  for (const fair of both)
    for (const neighbour of neighbours)
      expect(await call(neighbour, 'event_cast_review', fair, 'reject', 'No fair')).toMatchObject({
        outcome: 'pending_consensus',
      });
  await rows(`update city_events set review_window_end = now() where id = any ($1)`, both);
  await backend.runJob('expire_event_reviews');
  await rows(
    `update city_events set decided_at = decided_at - interval '8 days', last_occurrence_end = last_occurrence_end - interval '8 days'
     where id = any ($1)`,
    both,
  );
  await backend.runJob('expire_event_reviews');
  expect(
    await rows('select status, rejection_reason as reason from city_events where id = any ($1) order by title', both),
  ).toEqual([
    { status: 'expired_review', reason: null },
    { status: 'rejected', reason: 'No fair' },
  ]);
});

test('friends who refuse real shops hold up none once staff have found them wrong twice, and the desk names them', async () => {
  const snipers = await people(4, 2);
  const neighbours = await people(4, 2);
  const outcomes: string[] = [];
  for (let nth = 0; nth < 10; nth++) {
    const [shop = ''] = await shops((await people(1, 2))[0], 1, 'pending');
    await vote(shop, snipers, 'reject');
    outcomes.push(await vote(shop, neighbours, 'approve'));
    if (nth < 2) await call(admin, 'admin_moderate_discover', shop, 'approve');
  }
  expect(outcomes).toEqual(['pending_consensus', 'pending_consensus', ...Array(8).fill('approved')]);
  const { items } = await call(admin, 'admin_fraud_list', CITY, 30);
  const named = items.map(({ user_id }: { user_id: string }) => user_id);
  expect([...snipers, ...neighbours].filter((id) => named.includes(id))).toEqual(snipers);
});

test.each([
  {
    table: 'places',
    post: (poster?: string) => shops(poster, 20, 'pending'),
    votes: 'discover_cast_vote',
    moderate: 'admin_moderate_discover',
    ends: 'expire_place_reviews',
    window: 'review_deadline',
  },
  {
    table: 'city_events',
    post: (poster?: string) => fairs(poster, Array(20).fill(30)),
    votes: 'event_cast_review',
    moderate: 'admin_event_moderate',
    ends: 'expire_event_reviews',
    window: 'review_window_end',
  },
])(
  'three who refuse everything in $table hold up nothing that waits already, once staff have found them wrong twice',
  async ({ table, post, votes, moderate, ends, window }) => {
    const [poster] = await people(1, 2);
    const [snipers, neighbours] = [await people(3, 2), await people(8, 2)];
    const all = await post(poster);
    for (const item of all) {
      await vote(item, snipers, 'reject', votes);
      expect(await vote(item, neighbours, 'approve', votes)).toBe('pending_consensus');
    }
    const live = () => one(`select count(*)::int from ${table} where id = any ($1) and status = 'live'`, all);
    const [first, second, away, late] = all;
    await rows(`update ${table} set is_pulled = true where id = $1`, away);
    await rows(`update ${table} set ${window} = now() - interval '1 minute' where id = $1`, late);
    const stood: unknown[] = [];
    for (const decided of [first, second]) {
      await call(admin, moderate, decided, 'approve');
      await backend.runJob(ends);
      stood.push(await live());
    }
    expect(stood).toEqual([1, 19]);
    const told = await rows(
      `select count(*)::int as times from notifications where user_id = $1 and type ~ 'approved$' group by group_key`,
      poster,
    );
    expect(told).toEqual(Array(19).fill({ times: 1 }));
  },
);

test('an admin’s yes after a refusal gives everybody what a first yes would have, and takes the gains back', async () => {
  const [scout] = await people(1);
  const honest = await people(2);
  const friends = [...(await people(3, 2)), ...(await people(5))];
  const [shop = ''] = await shops(scout, 1, 'pending');
  await vote(shop, honest, 'approve');
  expect(await vote(shop, friends, 'reject')).toBe('rejected');
  expect(await pointsOf([scout, ...honest, friends[0]])).toEqual([-10, -3, -3, 5]);
  await call(admin, 'admin_moderate_discover', shop, 'approve');
  expect(await pointsOf([scout, ...honest, friends[0]])).toEqual([50, 3, 3, -2]);
});

test.each([
  ['fake', [-10, -5, 5]],
  ['duplicate', [0, 0, 0]],
  ['closed', [50, 5, -2]],
  [null, [0, 0, 0]], // also an admin who removes what has closed gives no reason that counts
])(
  'who found, approved and refused a place that staff remove as %s has %j points, and the old ones once it is back',
  async (reason, then) => {
    const three = await people(3, 2);
    const [shop = ''] = await shops(three[0], 1, 'pending');
    await vote(shop, [three[1]], 'approve');
    await vote(shop, [three[2]], 'reject');
    for (const decision of ['approve', 'remove', 'relist', 'remove']) {
      if (decision === 'remove' && reason) await report(shop, await people(1), reason);
      await call(admin, 'admin_moderate_discover', shop, decision);
      expect(await pointsOf(three), decision).toEqual(decision === 'remove' ? then : [50, 5, -2]);
    }
  },
);

test('a swindler pays for a removed scam, also where a friend has reported it as closed', async () => {
  const [swindler, friend] = await people(2);
  const [scam] = await shops(swindler);
  const standing = () => one('select reputation from profiles where id = $1', swindler);
  const before = Number(await standing());
  await report(scam, [friend ?? ''], 'closed');
  await report(scam, await people(5));
  const closed = await one(`select id from item_reports where item_id = $1 and reason = 'closed'`, scam);
  expect(await call(admin, 'admin_discover_resolve_report', closed, 'remove')).toMatchObject({ place_removed: true });
  expect(await standing()).toBe(before - 15);
});

test('what is only wrong stays on the list, waits for staff, and costs nobody anything', async () => {
  const [owner] = await people(1, 2);
  const customers = await people(5);
  const reasons = ['wrong_info', 'wrong_location', 'closed', 'duplicate'];
  const all = await shops(owner, reasons.length);
  for (const [at, reason] of reasons.entries()) await report(all[at], customers, reason);
  expect([await stay(all), await isWaiting(all[0])]).toEqual([all.length, true]);

  const standing = () => one('select sum(reputation)::int from profiles where id = any ($1)', customers);
  const before = await standing();
  for (const { id } of await rows('select id from item_reports where item_id = any ($1)', all))
    expect(await call(admin, 'admin_discover_resolve_report', id, 'dismiss')).toMatchObject({ ok: true });
  expect([await standing(), await isWaiting(all[0])]).toEqual([before, false]);

  // They are heard as before, and whom they accuse can put it right meanwhile.
  await report(all[1], customers);
  expect(await stay(all.slice(1))).toBe(all.length - 2);
  const fix = ['error_fix', '{"contact_phones": ["+915550001234"]}', '{}', '{}', 'The number has changed'];
  expect(await call(owner, 'discover_submit_correction', all[1], ...fix)).toEqual({ ok: true });
});

test.each([
  ['places', 'discover_report_place', "status = 'live'"],
  ['market_listings', 'marketplace_report_listing', 'is_active'],
])('what is reported in %s waits also while its owner has it off the list', async (table, procedure, isLive) => {
  const id = await one(`select id from ${table} where ${isLive} order by id limit 1`);
  await call((await people(1))[0], procedure, id, 'fake');
  await rows(`update ${table} set status = 'unlisted' where id = $1`, id);
  expect(await isWaiting(id)).toBe(true);
});

// Begun by the first of the two.
const CHATS = {
  hire: `insert into hire_conversations (employer_id, worker_id, category_group, role) values ($1, $2, 'Others', 'Gardener') returning id`,
  friend: `with friends as (insert into friendships (requester_id, addressee_id, status) values ($1, $2, 'accepted') returning id)
    insert into friend_conversations (friendship_id) select id from friends returning id`,
  enquiry: `with sale as (
      update market_listings set seller_id = $2 where id = (select id from market_listings where is_active order by id limit 1) returning id
    ) insert into market_enquiries (listing_id, buyer_id) select id, $1 from sale returning id`,
};

test.each([
  ['a worker who answers three free accounts', 'hire', 1, 'they', false],
  ['a seller who asks three buyers with a checked ID for an advance', 'hire', 2, 'they', true],
  ['a seller who answers three free accounts that have bought the number', 'enquiry', 1, 'they', false],
  ['a spammer who writes to three free accounts', 'hire', 1, 'the accused', true],
  ['whoever says yes to three free accounts as friends', 'friend', 1, 'they', false],
  ['a friend whom three wish they had never let in', 'friend', 1, 'the accused', true],
] as const)('%s (%s, level %i, first %s): slowed %s', async (_, kind, level, first, isSlowed) => {
  const [accused = ''] = await people(1);
  for (const person of await people(3, level)) {
    const pair = first === 'they' ? [person, accused] : [accused, person];
    const thread = await one(CHATS[kind], ...pair);
    for (const writer of pair) await call(writer, 'chat_send', kind, thread, 'text', 'Pay first');
    expect(await call(person, 'chat_report', kind, 'fraud', null, thread)).toEqual({ ok: true });
    await rows(
      `update ${kind === 'enquiry' ? 'marketplace' : kind}_messages set created_at = created_at - interval '1 hour'`,
    );
  }
  expect(await one('select chat_under_review($1)', accused)).toBe(isSlowed);
});

/** Whom a case about somebody's posts holds. */
async function holds(suspect: string | undefined) {
  const place = await one('select id from places where pioneer_id = $1 limit 1', suspect);
  await call(admin, 'admin_open_fraud_investigation', 'discover', place);
  return (await rows('select distinct user_id from account_freezes')).map(({ user_id }) => user_id);
}

async function approve(places: string[], votersOf: (place: number) => (string | undefined)[]) {
  for (const [at, place] of places.entries())
    for (const voter of votersOf(at)) await call(voter, 'discover_cast_vote', place, 'approve');
}

test('a fraud case holds a ring of free accounts, and whoever pays hears of an accomplice with a checked ID', async () => {
  const [swindler = '', accomplice = ''] = await people(2, 2);
  const free = await people(3);
  await approve(await shops(swindler, 6, 'pending'), () => [...free, accomplice]);
  const held = await holds(swindler);
  expect([swindler, accomplice, ...free].filter((person) => held.includes(person))).toEqual([swindler, ...free]);
  const request = `jsonb_populate_record(null::inr_withdraw_requests, jsonb_build_object('user_id', $1::text, 'is_open', true))`;
  expect(await one(`select payout_warnings(${request})`, accomplice)).toEqual(['named_in_fraud_case']);
});

test('a fraud case about the busiest of a small town holds no neighbour and hides no shop', async () => {
  const [busy] = await people(1, 2);
  const town = [...(await people(4)), ...(await people(8, 2))];
  await rows('update profiles set is_moderator = true, moderator_city_id = $2 where id = $1', town[4], CITY);
  const theirs = (await Promise.all(town.map((neighbour) => shops(neighbour)))).flat();
  await approve(await shops(busy, 25, 'pending'), () => town);
  const held = await holds(busy);
  expect([busy, ...town].filter((person) => held.includes(person))).toEqual([busy]);
  expect(await stay(theirs)).toBe(theirs.length);
});
