/*
 * Follows places and events that got too few votes, from the end of their review to the decision
 * of an admin or the end of the event itself. The tests move dates in the database and then run
 * the scheduled job by hand, so that nothing has to wait for real time. One backend serves them
 * all and keeps its data between tests, so the last test counts what waits at that moment instead
 * of expecting a fixed number.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
/**
 * Signs in by name for each call. A refusal comes back as an object with the message under error
 * instead of being thrown, so a test can compare it like any other answer.
 */
async function call(name: string, procedure: string, args: object = {}) {
  const person: SupabaseClient = await backend.as(`${name}@nuvato.test`);
  const { data, error } = await person.rpc(procedure, args);
  return error ? { error: error.message } : data;
}

/**
 * What differs between the two modules, so that one test body serves both. In moderate stand the
 * procedure, the name of its id parameter and the action that turns a post down; in forms the
 * general form comes first and the owner's second, which is how the test picks them by 0 or 1.
 */
const MODULES = {
  discover: {
    table: 'places',
    ends: 'expire_place_reviews',
    moderate: ['admin_moderate_discover', 'p_place_id', 'reject'],
    forms: ['discover_create_general', 'discover_create_owner'],
    form: {
      p_city_id: 'prayagraj',
      p_category_id: 'cafe',
      p_neighborhood_id: 'katra',
      p_photos: ['http://localhost:1/files/discover-photos/someone/a.jpg'],
    },
    named: (name: string) => ({ p_place_name: name }),
  },
  events: {
    table: 'city_events',
    ends: 'expire_event_reviews',
    moderate: ['admin_event_moderate', 'p_event_id', 'remove'],
    forms: ['event_create_scout', 'event_create_owner'],
    form: {
      p_city_id: 'prayagraj',
      p_category_id: 'music',
      p_neighborhood_id: 'katra',
      p_photos: ['http://localhost:1/files/event-photos/someone/a.jpg'],
      p_occurrences: [{ starts_at: new Date(Date.now() + 6 * 86_400_000).toISOString() }],
    },
    named: (name: string) => ({ p_title: name }),
  },
} as const;

test.each([
  ['discover', 'approve', 'live'],
  ['discover', 'reject', 'rejected'],
  ['events', 'approve', 'live'],
  ['events', 'remove', 'removed'],
] as const)('in %s, what too few have voted on waits until an admin says “%s”', async (module, action, then) => {
  const { table, ends, moderate, forms, form, named } = MODULES[module];
  const name = `Too few for ${action}`;
  const post = (who: string, kind: 0 | 1 = 0) => call(who, forms[kind], { ...form, ...named(name) });
  const posted = await post('vikram_singh');
  const id = posted.place_id ?? posted.event_id;
  // The post is made older and its review ends now, so the job run below finds it due with hardly
  // a vote.
  await rows(`update ${table} set created_at = now() - interval '49 hours' where id = $1`, id);
  await rows(
    module === 'discover'
      ? `update places set review_deadline = now() where id = $1`
      : `update city_events set review_window_end = now() where id = $1`,
    id,
  );
  await backend.runJob(ends);

  const [told] = await rows(
    `select title from notifications where deep_link like '%' || $1 and user_id =
    (select id from profiles where handle = 'vikram_singh') order by created_at desc limit 1`,
    id,
  );
  expect(told?.title).toContain('our team decides now');
  // Looks the post up in the queue anew at each call and gives undefined once it is no longer
  // there, which is what the test expects after the decision.
  const waits = async () =>
    (await call('admin', 'admin_mod_queue', { p_kind: module, p_limit: 500 })).rows.find(
      (row: { id: string }) => row.id === id,
    );
  expect(await waits()).toMatchObject({ stage: 'new', sla_state: 'breach' });

  // Meanwhile nobody posts it a second time, except whose it is.
  expect(await post('rahul_mishra')).toMatchObject({ ok: false, duplicate: true });
  await rows(`update wallets set balance_paise = 1000 where currency = 'NC' and user_id =
    (select id from profiles where handle = 'farheen_k')`);
  expect(await post('farheen_k', 1)).toMatchObject({ ok: true });
  // Takes away the owner's post of the same name, so that the one under test is the only one left
  // with it.
  await rows(
    `delete from ${table} where id <> $1 and ${module === 'discover' ? 'place_name' : 'title'} = $2`,
    id,
    name,
  );

  const [procedure, item] = moderate;
  const decide = () =>
    call('admin', procedure, { [item]: id, p_action: action, p_reason: 'I went there', p_seen_stage: 'new' });
  expect(await decide()).toMatchObject({ ok: true });
  expect(await rows(`select status from ${table} where id = $1`, id)).toEqual([{ status: then }]);
  expect(await waits()).toBeUndefined();
  // The same call again still says it saw the stage "new". As the first one has settled the case,
  // it is refused and does not decide twice.
  expect((await decide()).error).toMatch(/^case_decided/);
  await rows(`update item_posts set created_at = created_at - interval '1 day'`);
});

test('an event whose last date has passed undecided waits no more, and goes with its poster', async () => {
  const { event_id: id } = await call('priya_pandey', 'event_create_scout', {
    ...MODULES.events.form,
    p_title: 'Nobody came to look',
  });
  await rows(`update city_events set review_window_end = now() where id = $1`, id);
  await backend.runJob('expire_event_reviews');
  // Only the date of the occurrence is moved here. The summary is made again afterwards, before
  // the job runs, so that the event does not keep its old dates.
  await rows(`update event_occurrences set starts_at = now() - interval '4 hours' where event_id = $1`, id);
  await rows('select summarize_event_dates($1)', id);
  // Two runs, yet the list below holds one notice that it was over: the second run must not tell
  // the poster again.
  for (const _ of [1, 2]) await backend.runJob('expire_event_reviews');
  // A select without columns still returns an empty object for each row found, so an empty list
  // means that there is no such row.
  expect(await rows(`select from waiting_items where id = $1`, id)).toEqual([]);
  const told = await rows(
    `select translations -> 'en' ->> 'title' as title from notifications
     where deep_link = $1 and type = 'event_expired' order by created_at`,
    `/events/${id}`,
  );
  expect(told).toEqual([
    { title: 'Nobody came to look: our team decides now' },
    { title: 'Nobody came to look was over before it could be checked' },
  ]);
  await rows(`delete from auth.users where email = 'priya_pandey@nuvato.test'`);
  expect(await rows('select from city_events where id = $1', id)).toEqual([]);
});

test('every admin hears once a day that something waits', async () => {
  const admins = await rows('select id from profiles where is_admin and not is_banned');
  const [{ items }] = (await rows('select count(*)::int as items from waiting_decisions')) as [{ items: number }];
  const tell = async () => {
    await backend.runJob('tell_admins_what_waits');
    return rows(`select translations -> 'en' ->> 'title' as title, count(*)::int as admins from notifications
      where type = 'decisions_waiting' group by 1`);
  };
  const told = [{ title: `${items} things wait for a decision`, admins: admins.length }];
  // The job runs twice in a row and the count stays the same, so the second run has told nobody
  // again.
  expect([await tell(), await tell()]).toEqual([told, told]);
  // Stands in for the passing of a day: the notices sent so far no longer carry today's key, so
  // the job may send again. The old ones still count, so 3 admins make 3 notices first and 6 now.
  await rows(`update notifications set repeat_key = 'yesterday' where type = 'decisions_waiting'`);
  expect(await tell()).toEqual([{ ...told[0], admins: 2 * admins.length }]);
});
