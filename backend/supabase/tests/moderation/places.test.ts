/*
 * Runs the moderation of places against a test backend: reports and votes go through procedures
 * under a person's own sign-in, while SQL prepares the data and reads the outcome. A typical test
 * adds a place, files reports, settles them with decide and compares status, reputation or the
 * decision log. The tests share one backend, so what one changes remains for the next.
 */
import { expect, test } from 'vitest';
import { desk } from './support';

const { call, rows, one, number, addPlace } = desk();
const reputations = (...handles: string[]) =>
  Promise.all(handles.map((handle) => number('select reputation from profiles where handle = $1', handle)));
async function report(handle: string, place: string) {
  await call(handle, 'discover_report_place', { p_place_id: place, p_reason: 'fake' });
  // The id is looked up as the newest report on the place, so reports on one place must be filed
  // one after another, as the tests do.
  return one('select id from item_reports where item_id = $1 order by created_at desc', place);
}
const decide = (handle: string, id: unknown, resolution: string) =>
  call(handle, 'admin_discover_resolve_report', { p_report_id: id, p_resolution: resolution, p_note: 'Not there' });

test('a dismissal costs its reporter 2; of two removals at once one settles all reports', async () => {
  const place = await addPlace('usha_rani');
  const [first, second, third] = [
    await report('juhi_singh', place),
    await report('tanya_m', place),
    await report('kabir_dg', place),
  ];
  expect(await decide('tariq_mod', first, 'dismiss')).toBe('not_your_city');
  await decide('imran_s', first, 'dismiss');
  // Both removals start together on different reports of one place. Whichever comes first settles
  // both reports, so the other is told report_decided; the order is not fixed, hence
  // arrayContaining.
  const replies = await Promise.all([decide('imran_s', second, 'remove'), decide('naveen_mod', third, 'remove')]);
  expect(replies).toEqual(expect.arrayContaining(['report_decided', { ok: true, place_removed: true }]));
  // The poster loses 15 for the removed place and the dismissed reporter loses 2. The other two
  // reporters gain 2 each, although one removal settled both of their reports.
  expect(await reputations('usha_rani', 'juhi_singh', 'tanya_m', 'kabir_dg')).toEqual([
    270 - 15,
    125 - 2,
    160 + 2,
    150 + 2,
  ]);
  // One dismissal and one removal make 2 rows: a report settled along with the removal adds none.
  expect(await number(`select count(*) from moderator_decisions where queue = 'reports'`)).toBe(2);
});

test('a removal that cannot remove confirms nothing, and nobody decides their own report', async () => {
  const place = await addPlace('usha_rani', 'pending');
  const id = await report('imran_s', place);
  expect(await decide('naveen_mod', id, 'remove')).toBe('place_not_live');
  expect(await one('select status from item_reports where id = $1', id)).toBe('pending');
  await rows(`update places set status = 'live' where id = $1`, place);
  expect(await decide('imran_s', id, 'remove')).toBe('concerns_you');
  const listed = async (handle: string) =>
    (await call(handle, 'admin_discover_list_reports')).some((row: { report_id: string }) => row.report_id === id);
  expect([await listed('imran_s'), await listed('naveen_mod'), await listed('tariq_mod')]).toEqual([
    false,
    true,
    false,
  ]);
});

test('a moderator may vote on their own place, and it goes into the log', async () => {
  const place = await addPlace('imran_s', 'pending');
  expect(await call('imran_s', 'discover_cast_vote', { p_place_id: place, p_vote: 'approve' })).toMatchObject({
    ok: true,
  });
  // A resident's vote leaves no row in the log, so the single row expected below is the
  // moderator's.
  await call('juhi_singh', 'discover_cast_vote', { p_place_id: place, p_vote: 'unsure' });
  expect(await rows('select queue, decision from moderator_decisions where target = $1', place)).toEqual([
    { queue: 'places', decision: 'approve' },
  ]);
});

test('a moderator earns for settling a split vote, but not on their own place', async () => {
  const earned = async (poster: string) => {
    const place = await addPlace(poster, 'pending');
    await rows(
      `insert into item_posts (user_id, module, form_key, item_id) select pioneer_id, 'discover', id::text, id from places where id = $1`,
      place,
    );
    await rows('update places set trust_threshold = 5 where id = $1', place);
    await call('juhi_singh', 'discover_cast_vote', { p_place_id: place, p_vote: 'reject', p_reason: 'Not there' });
    return (await call('imran_s', 'discover_cast_vote', { p_place_id: place, p_vote: 'approve' })).cp_earned;
  };
  // Someone else's place earns 15 and the moderator's own 5: the 10 for settling the split is left
  // out.
  expect([await earned('asha_tripathi'), await earned('imran_s')]).toEqual([15, 5]);
});

test('reports remove a place by their number only where their votes count, and moderators can bring it back', async () => {
  await rows(`insert into app_config (key, value) values ('discover_auto_remove_reports', '2')
    on conflict (key) do update set value = excluded.value`);
  const place = await addPlace('usha_rani');
  const status = () => one('select status from places where id = $1', place);
  const newcomers =
    await rows(`select handle from profiles where verification_level = 0 and not (is_banned or is_deleted)
    and handle like '%\\_%' order by id limit 2`);
  for (const { handle } of newcomers) await report(handle, place);
  expect(await status()).toBe('live');
  // The two newcomers' reports left the place live; these two reach the configured 2.
  await report('tanya_m', place);
  await report('kabir_dg', place);
  expect(await status()).toBe('removed');
  const waiting = (await call('imran_s', 'admin_discover_list_reports')).filter(
    (row: { place_id: string }) => row.place_id === place,
  );
  expect(waiting).toHaveLength(4);
  // The place stays removed through the first three dismissals and returns with the fourth, so the
  // newcomers' reports must be settled too, although they did not count towards the removal.
  for (const { report_id } of waiting) {
    expect(await status()).toBe('removed');
    await decide('imran_s', report_id, 'dismiss');
  }
  expect(await status()).toBe('live');
});
