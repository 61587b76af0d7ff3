import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { callAs } from '../community/callAs';

let backend: TestBackend;
let people: string[];
beforeAll(async () => {
  backend = await testBackend();
  people = (
    await rows(`select user_id from job_worker_profiles join profiles on profiles.id = user_id
    where not profiles.is_banned and not is_deleted and not is_admin order by user_id`)
  ).map(({ user_id }) => user_id);
});
afterAll(() => backend.close());
beforeEach(() => rows('delete from notifications'));
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;
const told = async (link = '%') =>
  (await rows('select user_id from notifications where deep_link like $1 order by user_id', [link])).map(
    (row) => row.user_id,
  );

/** All that the column may hold, by the catalogue: a state that is added later is tried too. */
async function statesOf(table: string) {
  const [rule] = await rows('select pg_get_constraintdef(oid) as text from pg_constraint where conname = $1', [
    `${table}_status_check`,
  ]);
  return [...String(rule?.text).matchAll(/'(\w+)'::text/g)].map(([, state]) => String(state));
}

/** A post with an application in each state; answers who waits. */
async function postWithApplications() {
  const [card] = await rows(
    `update job_cards_v2 set expires_at = now() + interval '9 days' where id = (
       select id from job_cards_v2 where status = 'active' and not is_pulled and employer_id <> all ($1) order by id limit 1
     ) returning id, employer_id`,
    [people.slice(0, 9)],
  );
  await rows('delete from job_applications_v2 where job_card_id = $1', [card?.id]);
  const states = await statesOf('job_applications_v2');
  expect(states.length).toBeGreaterThan(4);
  for (const [n, state] of states.entries())
    await rows(
      `insert into job_applications_v2 (job_card_id, employer_id, applicant_id, worker_profile_id, status)
       select $1, $2, user_id, id, $4 from job_worker_profiles where user_id = $3`,
      [card?.id, card?.employer_id, people[n], state],
    );
  await rows('delete from notifications');
  const answered = ['hired', 'rejected', 'withdrawn'];
  return { id: String(card?.id), waiting: people.filter((_, n) => states[n] && !answered.includes(states[n])) };
}

test.each([
  ['filled', `update job_cards_v2 set status = 'filled' where id = $1`],
  ['removed', `update job_cards_v2 set status = 'removed' where id = $1`],
  ['run out', `update job_cards_v2 set expires_at = now() - interval '1 minute' where id = $1`],
])('when a job post is %s, each applicant without an answer hears it once', async (_, end) => {
  const { id, waiting } = await postWithApplications();
  await rows(end, [id]);
  await backend.runJob('expire_job_cards');
  expect(await told('/jobs/my-applications')).toEqual(waiting);
  await rows(`update job_cards_v2 set status = 'removed' where id = $1`, [id]);
  expect(await told('/jobs/my-applications')).toEqual(waiting);
});

async function eventWithGuests() {
  const [event] = await rows(
    `select city_events.id, pioneer_id, handle from city_events join profiles on profiles.id = pioneer_id
     where status = 'live' and not is_pulled and pioneer_id <> all ($1) and event_date > now() + interval '1 day' order by 1 limit 1`,
    [people.slice(0, 9)],
  );
  for (const table of ['event_rsvps where event_id', 'item_saves where item_id', 'item_unlocks where item_id'])
    await rows(`delete from ${table} = $1`, [event?.id]);
  const answers = await statesOf('event_rsvps');
  for (const [n, answer] of answers.entries())
    await rows('insert into event_rsvps (event_id, user_id, status) values ($1, $2, $3)', [
      event?.id,
      people[n],
      answer,
    ]);
  const [saver, buyer] = people.slice(answers.length);
  await rows(`insert into item_saves (module, item_id, user_id) values ('events', $1, $2), ('events', $1, $3)`, [
    event?.id,
    saver,
    people[0], // who also goes there
  ]);
  await rows(
    `insert into item_unlocks (module, item_id, user_id, fee_nc, expires_at) values ('events', $1, $2, 0, 'infinity')`,
    [event?.id, buyer],
  );
  await rows('delete from notifications');
  const waiting = people.filter((_, n) => n < answers.length + 2 && answers[n] !== 'not_going');
  return { id: String(event?.id), handle: String(event?.handle), waiting, buyer };
}
const inDays = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString();
const setDates = (handle: string, id: string, days: number[]) =>
  callAs(
    backend,
    handle,
    'event_set_occurrences($1, $2)',
    id,
    JSON.stringify(days.map((day) => ({ starts_at: inDays(day) }))),
  );

test('when an event moves, whoever goes, is interested, saved it or bought its contact hears which dates', async () => {
  const { id, handle, waiting } = await eventWithGuests();
  const [old] = await rows(
    'select * from spoken_times(array(select starts_at from event_occurrences where event_id = $1 order by 1))',
    [id],
  );
  expect(await setDates(handle, id, [5])).toEqual({ ok: true });
  expect(await told(`/events/${id}`)).toEqual(waiting);
  const [{ en, hi } = { en: '', hi: '' }] = await rows('select * from spoken_time($1)', [inDays(5)]);
  const [notice] = await rows('select translations from notifications');
  expect([notice?.translations.en.body, notice?.translations.hi.body]).toEqual([
    expect.stringContaining(`not on ${old?.en}; now on ${en}`),
    expect.stringContaining(`${old?.hi} नहीं; अब ${hi}`),
  ]);
});

test('a further evening moves nobody, and a removed event tells them all', async () => {
  const { id, handle, waiting, buyer } = await eventWithGuests();
  const [planned] = await rows('select array_agg(starts_at) as dates from event_occurrences where event_id = $1', [id]);
  const dates = [...(planned?.dates ?? []), new Date(Date.now() + 20 * 86_400_000)].map((starts_at) => ({ starts_at }));
  await callAs(backend, handle, 'event_set_occurrences($1, $2)', id, JSON.stringify(dates));
  expect(await told()).toEqual([]);
  await rows('update city_events set is_pulled = true where id = $1', [id]);
  expect(await told()).toEqual([]);
  await rows(`update city_events set is_pulled = false, status = 'removed' where id = $1`, [id]);
  // Who has paid still reads its page.
  expect([await told('/events'), await told(`/events/${id}`)]).toEqual([waiting.filter((id) => id !== buyer), [buyer]]);
});

test.each([
  [
    'a rental that staff take down',
    'rental_requests',
    `(select id from rental_items where taken_down_at is null order by id limit 1)`,
    `insert into rental_requests (item_id, renter_id, owner_id, status, pricing_unit, flow_bucket, unit_price_paise, qty_units,
       total_rent_paise, deposit_amount_paise, deposit_mode, payment_mode)
     select $1, $2, owner_id, $3, 'day', 'short_term', 100, 1, 100, 0, 'none', 'cash' from rental_items where id = $1`,
    'select rental_take_down($1)',
  ],
  [
    'a listing that its seller takes off',
    'marketplace_offers',
    `(select id from market_listings where status = 'active' order by id limit 1)`,
    `insert into marketplace_offers (listing_id, buyer_id, seller_id, status, offered_price_inr, listing_price_inr)
     select $1, $2, seller_id, $3, 100, 100 from market_listings where id = $1`,
    `select market_withdraw($1, 'unlisted')`,
  ],
])('%s is told to each who has asked and has no answer', async (_, table, find, ask, end) => {
  const [item] = await rows(`select id from ${find} as item`);
  await rows(`delete from ${table} where ${table === 'rental_requests' ? 'item_id' : 'listing_id'} = $1`, [item?.id]);
  const states = await statesOf(table);
  for (const [n, state] of states.entries()) await rows(ask, [item?.id, people[n], state]);
  await rows('delete from notifications');
  await rows(end, [item?.id]);
  const heard = await rows(`select user_id from notifications where user_id = any ($1)`, [people]);
  expect(heard).toEqual([{ user_id: people[states.indexOf('pending')] }]);
});

test('who has paid for a contact hears that the thing is sold, and who waits for a rental that it is gone', async () => {
  const [buyer, bidder, waiting] = people;
  const [sale] = await rows(`select id, seller_id from market_listings where status = 'active' order by id limit 1`);
  await rows('delete from item_unlocks where item_id = $1', [sale?.id]);
  await rows(
    `insert into item_unlocks (module, item_id, owner_id, user_id, fee_nc, expires_at)
     select 'market', $1, $2, unnest($3::uuid[]), 0, now() + interval '1 day'`,
    [sale?.id, sale?.seller_id, [buyer, bidder]],
  );
  await rows(
    `insert into marketplace_offers (listing_id, buyer_id, seller_id, status, offered_price_inr, listing_price_inr)
     values ($1, $2, $3, 'accepted', 100, 100)`,
    [sale?.id, bidder, sale?.seller_id],
  );
  await rows(`update market_listings set status = 'sold_out' where id = $1`, [sale?.id]);
  await backend.runJob('tell_of_sales');
  expect(await told(`/marketplace/${sale?.id}`)).toEqual([buyer]);

  const [rental] = await rows(`select id from rental_items where taken_down_at is null order by id desc limit 1`);
  await rows('delete from item_unlocks where item_id = $1', [rental?.id]);
  await rows('insert into rental_waitlist (item_id, user_id) values ($1, $2)', [rental?.id, waiting]);
  await rows('delete from notifications');
  await rows('select rental_take_down($1)', [rental?.id]);
  expect(await told('/rentals')).toEqual([waiting]);
});

test.each([
  ['banned', 'update profiles set is_banned = true where id = $1'],
  ['deleted', 'delete from auth.users where id = $1'],
])('when an account is %s, everybody with something open hears once that no answer will come', async (_, end) => {
  const [gone] = await rows(
    `select person_a as id from open_dealings join profiles on profiles.id = person_a
     where not is_agreed and not is_banned and not is_admin group by 1 order by count(distinct module) desc, 1 limit 1`,
  );
  const others = await rows(
    `select distinct case $1::uuid when person_a then person_b else person_a end as id from open_dealings
     where $1 in (person_a, person_b) order by 1`,
    [gone?.id],
  );
  expect(others.length).toBeGreaterThan(1);
  await rows('delete from notifications');
  await rows(end, [gone?.id]);
  const ofAbsence = `type = 'partner_gone' or type ~ 'offer|request'`;
  const heard = await rows(`select user_id as id from notifications where ${ofAbsence} order by 1`);
  expect(heard).toEqual(others);
});
