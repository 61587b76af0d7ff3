import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
let admin: Awaited<ReturnType<TestBackend['as']>>;
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const recordOf = async (p_kind: string, p_id: string) => (await admin.rpc('admin_queue_record', { p_kind, p_id })).data;

beforeAll(async () => {
  backend = await testBackend();
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());

test('every case that waits has a record to decide by', async () => {
  const waiting = await rows('select distinct on (kind) kind, id from waiting_decisions order by kind, id');
  expect(waiting.length).toBeGreaterThan(5);
  const without = [];
  for (const { kind, id } of waiting) if (!(await recordOf(kind, id))) without.push(kind);
  expect(without).toEqual([]);
});

test('a reported place shows its photos, words and poster, and who reported it, but never to the poster', async () => {
  const [place] = await rows(`
    update places set photos = '{https://photos.test/one.jpg}', address = '4 Civil Lines', street = null, area = 'Near the clock'
    where id = (select id from places where status = 'live' and pioneer_id is not null order by id limit 1)
    returning id, pioneer_id`);
  await rows('delete from item_reports where item_id = $1', place?.id);
  await rows(
    `insert into item_reports (module, item_id, city_id, person_id, reporter_id, reason, details)
    select 'discover', id, city_id, pioneer_id, (select id from profiles where handle = 'farheen_k'), 'closed', 'Shut for months'
    from places where id = $1`,
    place?.id,
  );
  expect(await recordOf('discover', place?.id)).toMatchObject({
    photos: ['https://photos.test/one.jpg'],
    item: { words: { Address: '4 Civil Lines, Near the clock' } },
    people: [{ role: 'Poster', id: place?.pioneer_id }],
    reports: [{ reason: 'closed', details: 'Shut for months', reporter: 'farheen_k' }],
  });
  await rows(
    `update item_reports set person_id = (select id from auth.users where email = 'admin@nuvato.test') where item_id = $1`,
    place?.id,
  );
  expect(await recordOf('discover', place?.id)).toMatchObject({ reports: [] });
});

test('whoever decides on a reported event reads that it was called off, and when', async () => {
  const [event] = await rows(`
    select event.id, email from city_events as event join auth.users on auth.users.id = pioneer_id
    where status = 'live' and poster_type = 'owner' and event_date > now() order by event.id limit 1`);
  const organiser = await backend.as(event?.email);
  await organiser.rpc('event_set_occurrences', { p_event_id: event?.id, p_occurrences: [] });
  await rows(`update city_events set called_off_at = '2026-03-05T18:30+05:30' where id = $1`, event?.id);
  expect(await recordOf('events', event?.id)).toMatchObject({
    item: { words: { When: 'Called off on 05 Mar 2026, 18:30' } },
  });
});

test.each([
  ['job_reports', 'job_reports_v2', 'target_owner_id'],
  ['post_reports', 'post_reports', 'poster_id'],
  ['chat_reports', 'chat_reports', 'reported_id'],
])('%s tell an admin nothing of reports about themselves', async (kind, table, reported) => {
  const [report] = await rows(`select id from ${table} where ${reported} is not null order by id limit 1`);
  expect(await recordOf(kind, report?.id)).toMatchObject({
    people: expect.arrayContaining([expect.objectContaining({ role: 'Reporter' })]),
  });
  const own = `update ${table} set ${reported} = (select id from auth.users where email = 'admin@nuvato.test')`;
  await rows(`${own} where id = $1`, report?.id);
  expect(await recordOf(kind, report?.id)).toBeNull();
});

test('who is on hold with a ring learns nothing of its case', async () => {
  const [ring] = await rows(`select id from fraud_cases limit 1`);
  expect(await recordOf('fraud_cases', ring?.id)).toMatchObject({ words: { 'Accounts on hold': expect.any(String) } });
  await rows(
    `insert into fraud_case_members (case_id, user_id, role, link_score)
    select $1, id, 'reviewer', 50 from auth.users where email = 'admin@nuvato.test'`,
    ring?.id,
  );
  expect(await recordOf('fraud_cases', ring?.id)).toBeNull();
});
