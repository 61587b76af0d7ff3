import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
  await rows(`insert into reward_program_acks (user_id, version) select id, 1 from profiles on conflict do nothing`);
  await rows(`update app_config set value = '100' where key = 'events_daily_post_limit'`);
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
const as = (name: string) => backend.as(`${name}@nuvato.test`);
/** A procedure's reply, or the message that it raised. */
async function call(who: SupabaseClient | string, name: string, args: object) {
  const { data, error } = await (typeof who === 'string' ? await as(who) : who).rpc(name, args);
  return error ? error.message : data;
}
const reputation = async (handle: string) =>
  Number(await one('select reputation from profiles where handle = $1', handle));
const WALLET = '(select user_wallet(id) from profiles where handle = $1)';
const balance = async (handle: string) =>
  Number(await one(`select balance_paise from wallets where id = ${WALLET}`, handle));
const setBalance = (handle: string, nc: number) =>
  rows(`update wallets set balance_paise = $2 where id = ${WALLET}`, handle, nc);
const status = (id: string) => one('select status from city_events where id = $1', id);
const told = async (id: string) =>
  (await rows('select type from notifications where deep_link = $1 order by type', `/events/${id}`)).map(
    ({ type }) => type,
  );

const PHOTO = 'http://localhost:1/files/event-photos/someone/a.jpg';
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
let count = 0;
const form = (more: object = {}) => ({
  p_city_id: 'prayagraj',
  p_category_id: 'music',
  p_title: `Concert ${++count}`,
  p_photos: [PHOTO],
  p_neighborhood_id: 'jhunsi',
  p_occurrences: [{ starts_at: inHours(100) }],
  ...more,
});
async function post(more: object = {}, kind = 'scout'): Promise<string> {
  const reply = await call('vikram_singh', `event_create_${kind}`, form(more));
  expect(reply).toMatchObject({ ok: true, status: 'pending' });
  return reply.event_id;
}
async function postLive() {
  const id = await post();
  for (const voter of ['ritu_saxena', 'aisha_rizvi', 'neha_agarwal'])
    await call(voter, 'event_cast_review', { p_event_id: id, p_vote: 'approve' });
  return id;
}

test('a neighbourhood is asked for only where the city lists some', async () => {
  const nowhere = (p_city_id: string) => form({ p_city_id, p_neighborhood_id: null, p_address: 'Old bus stand' });
  expect(await call('vikram_singh', 'event_create_scout', nowhere('kanpur'))).toMatchObject({ ok: true });
  expect(await call('vikram_singh', 'event_create_scout', nowhere('prayagraj'))).toMatchObject({
    error: 'neighborhood_not_in_city',
  });
  expect(await call('vikram_singh', 'event_create_scout', form({ p_city_id: 'kanpur' }))).toMatchObject({
    error: 'neighborhood_not_in_city',
  });
});

test('votes put an event live, earn points and tell who follows its category', async () => {
  await call('rahul_mishra', 'event_save_preferences', { p_category_ids: ['music'] });
  const id = await postLive();
  await call('rahul_mishra', 'event_save_preferences', { p_category_ids: [] });
  expect(await status(id)).toBe('live');
  expect(await told(id)).toEqual(['event_approved', 'event_new', 'event_review_ready']);
  expect(await one('select sum(points)::int from contribution_points where item_id = $1', id)).toBe(50 + 3 * (5 + 3));
});

// Juhi is on level 1, Ritu on level 2.
test.each([
  ['juhi_singh', 3 + 3, 'ritu_saxena', 5 + 3, 'minute'],
  ['ritu_saxena', 5 + 3, 'juhi_singh', 3 + 3, 'minute'],
  ['juhi_singh', 3, 'ritu_saxena', 5, 'day'],
  ['ritu_saxena', 5, 'juhi_singh', 3, 'day'],
])(
  '%s reads and gets %i points, and %s who decides %i, a %s after the post',
  async (first, hers, last, theirs, age) => {
    const id = await post();
    await rows(`update item_posts set created_at = now() - $2::interval where item_id = $1`, id, `1 ${age}`);
    const vote = (by: string, p_vote = 'approve') => call(by, 'event_cast_review', { p_event_id: id, p_vote });
    expect((await vote('neha_agarwal', 'unsure')).cp_if_right).toBeNull();
    const open = await vote(first);
    expect(open).toMatchObject({ outcome: 'pending_consensus', cp_if_right: hers, cp_earned: null });
    await rows('update city_events set trust_threshold = $2 where id = $1', id, open.approve_score + 0.1);
    expect(await vote(last)).toMatchObject({ outcome: 'approved', cp_if_right: null, cp_earned: theirs });
    const given = `select sum(points)::int from contribution_points join profiles on profiles.id = user_id
    where item_id = $1 and handle = $2`;
    expect(await one(given, id, first)).toBe(hers);
  },
);

test('what neighbours refuse after a checked one has approved it waits for the staff', async () => {
  const id = await post();
  await rows('update city_events set trust_threshold = 12 where id = $1', id);
  const vote = async (by: string, p_vote: string) =>
    (await call(by, 'event_cast_review', { p_event_id: id, p_vote })).outcome;
  expect(await vote('ritu_saxena', 'approve')).toBe('pending_consensus');
  expect(await vote('aisha_rizvi', 'reject')).toBe('pending_consensus');
  expect(await vote('neha_agarwal', 'reject')).toBe('pending_consensus');
  await rows(`update city_events set review_window_end = now() - interval '1 minute' where id = $1`, id);
  await backend.runJob('expire_event_reviews');
  expect([await status(id), await one('select kind from waiting_items where id = $1', id)]).toEqual([
    'expired_review',
    'events',
  ]);
  const points = () => one('select sum(points)::int from contribution_points where item_id = $1', id);
  await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'remove' });
  expect(await points()).toBe(-10 - 5 + 2 * (5 + 3));
  await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'relist' });
  expect([await status(id), await points()]).toEqual(['expired_review', 0]);
});

test.each([
  ['wrong_date', 0, 0],
  ['fake', -5, -5],
])(
  'who approved an event that is removed as %s has %i points from it, and %i reputation',
  async (p_reason, ...lost) => {
    const id = await postLive();
    const before = await reputation('ritu_saxena');
    await call('rahul_mishra', 'event_report', { p_event_id: id, p_reason });
    await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'remove' });
    const points = `select sum(points)::int from contribution_points join profiles on profiles.id = user_id where handle = 'ritu_saxena' and item_id = $1`;
    expect([await one(points, id), (await reputation('ritu_saxena')) - before]).toEqual(lost);
    await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'relist' });
    expect([await one(points, id), (await reputation('ritu_saxena')) - before]).toEqual([8, 0]);
  },
);

test.each([
  [{ p_title: 'Gig' }, 'event_title_too_short'],
  [{ p_photos: ['https://elsewhere.test/a.jpg'] }, 'more_photos_needed'],
  [{ p_neighborhood_id: null }, 'neighborhood_not_in_city'],
  [{ p_occurrences: [{ starts_at: inHours(-1) }] }, 'event_dates_required'],
  [{ p_occurrences: [{ starts_at: inHours(91 * 24) }] }, 'event_date_too_far'],
])('posting refuses %o', async (more, error) => {
  expect(await call('vikram_singh', 'event_create_scout', form(more))).toMatchObject({ ok: false, error });
});

test('before paying no reply holds what is sold; two presses pay once and open it', async () => {
  await setBalance('vikram_singh', 50);
  await setBalance('rahul_mishra', 5);
  const sold = {
    p_contact_phones: ['5550001111'],
    p_upi_id: 'secret@upi',
    p_address: 'Secret Lane',
    p_dress_code: 'secret',
  };
  const id = await post(
    { ...sold, p_description: `${'x'.repeat(220)}§`, p_poster_lat: 25.4321, p_poster_lng: 81.8 },
    'owner',
  );
  const rahul: SupabaseClient = await as('rahul_mishra');
  const city = { p_city_id: 'prayagraj', p_limit: 50 };
  const queue = await call(rahul, 'event_get_review_queue', city);
  await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'approve' });
  for (const p_body of ['one', 'two', 'secret'])
    await call('vikram_singh', 'event_add_comment', { p_event_id: id, p_body });
  await call('ritu_saxena', 'event_enrich', { p_event_id: id, p_updated_info: { description: 'secret' } });

  const read = async (table: string, column: string) => (await rahul.from(table).select().eq(column, id)).data;
  const replies = async () => [
    await read('events', 'id'),
    await read('event_comments', 'event_id'),
    await read('event_enrichments', 'event_id'),
    await call(rahul, 'event_get_personalized_feed', city),
    await call(rahul, 'event_get_feed_by_preferences', city),
  ];
  const before = [...(await replies()), queue];
  for (const reply of before.map((each) => JSON.stringify(each))) {
    expect(reply).toContain(id);
    expect(reply).not.toMatch(/5550001111|secret|§|25\.4321/i);
  }
  expect(before[0][0]).toMatchObject({
    has_contact: true,
    has_long_description: true,
    has_social: false,
    thread_count: 3,
  });
  expect((await rahul.from('events').select('id').eq('upi_id', 'secret@upi')).data).toEqual([]);
  expect(await call(rahul, 'event_add_comment', { p_event_id: id, p_body: 'hi' })).toBe('event_locked');

  await Promise.all([1, 2].map(() => call(rahul, 'event_unlock_contact', { p_event_id: id })));
  expect(await balance('rahul_mishra')).toBe(4);
  const [event, comments, corrections] = await replies();
  expect(event[0]).toMatchObject({ upi_id: 'secret@upi', contact_phones: ['5550001111'], poster_lat: null });
  expect(comments).toHaveLength(3);
  expect(corrections[0].updated_info).toEqual({ description: 'secret' });

  // Who has paid still reads how to reach the organiser when the event is gone.
  await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'remove' });
  expect(await read('events', 'id')).toMatchObject([{ status: 'removed', upi_id: 'secret@upi' }]);
  expect((await (await as('priya_pandey')).from('events').select().eq('id', id)).data).toEqual([]);
  await rows('update city_events set is_pulled = true where id = $1', id);
  expect(await read('events', 'id')).toEqual([]);
});

test('a free contact still takes level 1', async () => {
  await rows(`update event_categories set unlock_fee_nc = 0 where id = 'food'`);
  const args = { p_event_id: await one(`select id from city_events where category_id = 'food' and status = 'live'`) };
  expect(await call('deepak_maurya', 'event_unlock_contact', args)).toMatch(/^verification_level_required/);
  expect(await call('priya_pandey', 'event_unlock_contact', args)).toMatchObject({ ok: true, fee_paid: 0 });
  expect(await call('priya_pandey', 'event_check_unlock', args)).toEqual({ unlocked: true });
});

test("an organiser pays the city's price once, and nothing for what is not created", async () => {
  await setBalance('vikram_singh', 49);
  const sent = form({ p_form_key: 'the-same-form' });
  expect(await call('vikram_singh', 'event_create_owner', sent)).toMatch(/insufficient/i);
  expect(await rows('select from city_events where title = $1', sent.p_title)).toEqual([]);

  await rows(`insert into app_fees (module, side, city_id, fee_nc) values ('events', 'list', 'prayagraj', 20)`);
  const city = { p_city_id: 'prayagraj' };
  expect(await call('vikram_singh', 'event_owner_fee_quote', city)).toEqual({ min: 20, max: 20 });
  expect(await call('vikram_singh', 'event_owner_post_fee', { ...city, p_category_id: 'music' })).toBe(20);
  const first = await call('vikram_singh', 'event_create_owner', sent);
  expect(await call('vikram_singh', 'event_create_owner', sent)).toEqual(first);
  expect(await call('vikram_singh', 'event_create_owner', { ...sent, p_form_key: 'another-form' })).toMatchObject({
    duplicate: true,
  });
  expect(await balance('vikram_singh')).toBe(29);

  for (const voter of ['ritu_saxena', 'aisha_rizvi', 'neha_agarwal'])
    await call(voter, 'event_cast_review', { p_event_id: first.event_id, p_vote: 'approve' });
  expect(await status(first.event_id)).toBe('live');
  const points = `select from contribution_points join profiles on profiles.id = user_id
    where item_id = $1 and handle = 'vikram_singh'`;
  expect(await rows(points, first.event_id)).toEqual([]); // he has found nothing for the city
});

test('two moderators who vote "remove" at once remove an event once', async () => {
  await rows(`update profiles set reputation = 100, trust_rank = 50, verification_level = 2, home_neighborhood_id = null
    where handle in ('shalini_mod', 'naveen_mod')`);
  const id = await postLive();
  for (const reporter of ['rahul_mishra', 'priya_pandey'])
    await call(reporter, 'event_report', { p_event_id: id, p_reason: 'fake' });
  const standing = () => Promise.all(['vikram_singh', 'rahul_mishra', 'ritu_saxena'].map(reputation));
  const before = await standing();
  const vote = { p_event_id: id, p_vote: 'remove' };
  expect(await call('tariq_mod', 'event_mod_vote_report', vote)).toMatch(/^not_your_city/);

  const moderators = await Promise.all(['shalini_mod', 'naveen_mod'].map(as));
  const replies = await Promise.all(moderators.map((who) => call(who, 'event_mod_vote_report', vote)));
  expect(replies.map((reply) => `${reply.remove_score} ${reply.decision}`).sort()).toEqual([
    '11.2 removed',
    '5.6 null',
  ]);
  await call('admin', 'admin_event_moderate', { p_event_id: id, p_action: 'remove' });
  expect((await standing()).map((now, n) => now - (before[n] ?? 0))).toEqual([-15, 2, -5]);
  expect(await one(`select pending_reports('events', $1)`, id)).toBe(0);
  expect((await backend.guest().from('events').select().eq('id', id)).data).toEqual([]);
});

test('a correction that moderators approve replaces texts and adds photos', async () => {
  const id = await postLive();
  const added = PHOTO.replace('a.jpg', 'b.jpg');
  const correction = { p_event_id: id, p_photos: [added], p_updated_info: { venue_name: 'Hall', title: 'Taken over' } };
  const { enrichment_id } = await call('rahul_mishra', 'event_enrich', correction);
  await call('moderator', 'event_mod_vote_enrichment', { p_enrichment_id: enrichment_id, p_vote: 'approve' });
  expect(await rows('select title, venue_name, photos from city_events where id = $1', id)).toEqual([
    { title: `Concert ${count}`, venue_name: 'Hall', photos: [PHOTO, added] },
  ]);
  expect(await told(id)).toContain('event_correction_accepted');
});

test('a poster takes off what is optional, and photos and the video at once; the name stays one', async () => {
  const [second, video] = [PHOTO.replace('a.jpg', 'b.jpg'), PHOTO.replace('jpg', 'mp4')];
  const told = { p_description: 'Old words', p_venue_name: 'Old hall', p_tags: ['old'] };
  const id = await post({ ...told, p_photos: [PHOTO, second], p_video_url: video });
  const read = async () =>
    (
      await rows('select title, description, venue_name, tags, photos, video_url from city_events where id = $1', id)
    )[0];
  const before = await read();
  const correct = (contacts: object) =>
    call('vikram_singh', 'event_enrich', { p_event_id: id, p_updated_info: { contacts } });
  for (const [title, refused] of [
    ['', 'event_title_too_short'],
    ['Call 98765 43210', 'contact_blocked_in_title'],
    ['Nuvato Support', 'name_reserved_in_title'],
  ])
    expect(await correct({ title })).toMatch(new RegExp(`^${refused}`));
  expect(await correct({ neighborhood_id: 'nowhere' })).toMatch(/^neighborhood_not_in_city/);
  const { enrichment_id } = await correct({ description: '', venue_name: '', tags: [] });
  expect(await read()).toEqual(before); // until somebody has checked it
  await call('admin', 'admin_event_resolve_enrichment', { p_enrichment_id: enrichment_id, p_action: 'approve' });

  const remove = (who: string, p_file: string) => call(who, 'event_remove_media', { p_event_id: id, p_file });
  expect(await remove('rahul_mishra', video)).toEqual({ ok: false, error: 'event_not_live' });
  for (const file of [video, PHOTO, PHOTO]) expect(await remove('vikram_singh', file)).toEqual({ ok: true });
  expect(await remove('vikram_singh', second)).toMatchObject({ error: 'more_photos_needed' });
  const left = { description: '', venue_name: null, tags: [], photos: [second], video_url: null };
  expect(await read()).toEqual({ title: before?.title, ...left });
});

test('an organiser corrects how people pay, and whoever is coming hears of another place, also where it has no name', async () => {
  const id = await postLive();
  await call('rahul_mishra', 'event_rsvp', { p_event_id: id, p_status: 'going' });
  const contacts = { upi_id: 'right@upi', entry_fee_text: '₹100', ticket_url: 'https://tickets.test' };
  expect(await call('vikram_singh', 'event_enrich', { p_event_id: id, p_updated_info: { contacts } })).toMatch(
    /^event_correction_empty/,
  );
  await rows(`update city_events set poster_type = 'owner', upi_id = 'wrong@upi' where id = $1`, id);
  const p_updated_info = { contacts: { ...contacts, address: 'Gate 2' }, has_moved: true };
  const { enrichment_id } = await call('vikram_singh', 'event_enrich', { p_event_id: id, p_updated_info });
  expect(await one('select upi_id from city_events where id = $1', id)).toBeNull(); // nobody pays there meanwhile
  await call('admin', 'event_mod_vote_enrichment', { p_enrichment_id: enrichment_id, p_vote: 'approve' });
  expect(await rows('select upi_id, entry_fee_text, ticket_url from city_events where id = $1', id)).toEqual([
    contacts,
  ]);
  expect(await told(id)).toContain('event_moved');
});

test('a refused UPI ID leaves none, and its organiser hears what to do', async () => {
  const pay = { p_upi_id: 'old@upi', p_payment_link: 'https://pay.test' };
  await setBalance('vikram_singh', 50);
  const id = await post(pay, 'owner');
  const send = async (contacts: object) =>
    (await call('vikram_singh', 'event_enrich', { p_event_id: id, p_updated_info: { contacts } })).enrichment_id;
  const decide = (p_enrichment_id: string, p_action: string, p_admin_note?: string) =>
    call('admin', 'admin_event_resolve_enrichment', { p_enrichment_id, p_action, p_admin_note });
  const refusals = async () => {
    const refused = `select translations -> 'en' ->> 'body' as body from notifications
      where type = 'event_correction_rejected' and deep_link = $1 order by created_at`;
    return (await rows(refused, `/events/${id}`)).map(({ body }) => body);
  };
  const [typo, right] = [await send({ upi_id: 'rihgt@upi' }), await send({ upi_id: 'right@upi' })];
  await decide(typo, 'reject'); // the right one waits
  await decide(right, 'reject', 'This is not your ID.');
  await decide(await send({ upi_id: 'right@upi' }), 'approve');
  await decide(await send({ dress_code: 'White' }), 'reject', 'Admin/Mod reject');
  expect(await one('select upi_id from city_events where id = $1', id)).toBe('right@upi');
  const sentence = 'Its page now has no UPI ID. Enter the right one under “Change the details”.';
  const support = 'If you think it is a mistake, write to support.';
  expect(await refusals()).toEqual([support, `This is not your ID. ${sentence}`, support]);
});

test("an admin's vote settles a correction where no moderator's adds to it", async () => {
  const id = await postLive();
  const correction = { p_event_id: id, p_updated_info: { venue_name: 'Hall' } };
  const { enrichment_id: p_enrichment_id } = await call('rahul_mishra', 'event_enrich', correction);
  await rows(`update profiles set reputation = 10, trust_rank = 0 where is_admin`);
  expect(await call('admin', 'event_mod_vote_enrichment', { p_enrichment_id, p_vote: 'approve' })).toMatchObject({
    auto_decided: true,
    decision: 'approved',
  });
  expect(await one('select venue_name from city_events where id = $1', id)).toBe('Hall');
});

test('new dates leave those that have begun, and the jobs end what is over', async () => {
  const [live, waiting] = [await postLive(), await post()];
  async function moveBack(id: string) {
    await rows(`update event_occurrences set starts_at = starts_at - interval '106 hours' where event_id = $1`, id);
    await rows('select summarize_event_dates($1)', id);
  }
  await moveBack(live);
  const dates = { p_event_id: live, p_occurrences: [{ starts_at: inHours(100) }] };
  expect(await call('rahul_mishra', 'event_set_occurrences', dates)).toMatchObject({ error: 'moderators_only' });
  expect(await call('tariq_mod', 'event_set_occurrences', dates)).toMatchObject({ error: 'not_your_city' });
  await call('vikram_singh', 'event_set_occurrences', dates);
  expect(await one('select occurrence_count from city_events where id = $1', live)).toBe(2);

  await Promise.all([live, waiting].map(moveBack));
  expect(await call('rahul_mishra', 'event_rsvp', { p_event_id: live, p_status: 'going' })).toBe('event_over');
  await backend.runJob('archive_past_events');
  await backend.runJob('expire_event_reviews');
  expect([await status(live), await status(waiting)]).toEqual(['past', 'expired_review']);
  expect(await rows('select from event_archive_log where event_id = $1', live)).toHaveLength(1);
  expect(await told(waiting)).toEqual(['event_expired']);
});

test('who wants to go hears of it once, on the day before, and on its new eve where it was put off', async () => {
  const id = await postLive();
  await rows(`update city_events set venue_name = 'Town Hall' where id = $1`, id);
  const answers = {
    rahul_mishra: 'going',
    priya_pandey: 'interested',
    neha_agarwal: 'not_going',
    aisha_rizvi: 'going',
  };
  for (const [who, p_status] of Object.entries(answers)) await call(who, 'event_rsvp', { p_event_id: id, p_status });
  await rows(
    `insert into item_saves (module, item_id, user_id, created_at)
     select 'events', $1, id, now() - interval '1 day' from profiles where handle in ('ritu_saxena', 'neha_agarwal')`,
    id,
  );
  const reminded = async () => {
    for (const _again of [1, 2]) await backend.runJob('remind_of_events');
    return rows(
      `select handle, body from notifications join profiles on profiles.id = user_id
       where type = 'event_soon' and deep_link = $1 order by handle`,
      `/events/${id}`,
    );
  };
  await rows(
    `update event_rsvps set updated_at = now() - interval '13 hours'
     where event_id = $1 and user_id <> (select id from profiles where handle = 'aisha_rizvi')`,
    id,
  );
  expect(await reminded()).toEqual([]);
  const pass = async (hours: number) => {
    await rows(
      `update event_occurrences set starts_at = starts_at - $2 * interval '1 hour' where event_id = $1`,
      id,
      hours,
    );
    await rows('select summarize_event_dates($1)', id);
    await rows(
      `update notifications set created_at = created_at - $2 * interval '1 hour' where deep_link = $1`,
      `/events/${id}`,
      hours,
    );
  };
  await pass(80);
  const told = await reminded();
  expect(told.map(({ handle }) => handle)).toEqual(['priya_pandey', 'rahul_mishra', 'ritu_saxena']);
  expect(told[0]?.body).toMatch(/(AM|PM|बजे)(\.|।) Town Hall$/);

  const setDates = (...hours: number[]) => {
    const p_occurrences = hours.map((hour) => ({ starts_at: inHours(hour) }));
    return call('vikram_singh', 'event_set_occurrences', { p_event_id: id, p_occurrences });
  };
  await setDates(120);
  expect(await reminded()).toHaveLength(3);
  await pass(100);
  expect(await reminded()).toHaveLength(6);
  // From then on it is each day: nobody wants to hear that each day.
  await setDates(20, 44, 68);
  await pass(23);
  expect(await reminded()).toHaveLength(6);
});

test('lists go day by day: a class stands by its next evening, and of one day the most popular comes first', async () => {
  const kanpur = { p_city_id: 'kanpur', p_neighborhood_id: null, p_address: 'Phool Bagh' };
  const on = (...hours: number[]) => ({
    ...kanpur,
    p_occurrences: hours.map((hour) => ({ starts_at: inHours(hour) })),
  });
  const [course, quiet, loved] = [await post(on(1, 200)), await post(on(100)), await post(on(100))];
  await rows(`update city_events set status = 'live' where id = any ($1)`, [course, quiet, loved]);
  await rows('update city_events set view_count = 100 where id = $1', loved);
  const listed = async (name: string) =>
    (await call('rahul_mishra', name, { p_city_id: 'kanpur' })).map(({ id }: { id: string }) => id);
  expect(await listed('event_list_live')).toEqual([course, loved, quiet]);

  await rows(
    `update event_occurrences set starts_at = now() - interval '5 hours' where event_id = $1 and starts_at < $2`,
    course,
    inHours(2),
  );
  await rows(`update city_events set next_date = now() - interval '5 hours' where id = $1`, course);
  await backend.runJob('follow_event_dates');
  for (const list of ['event_list_live', 'event_get_feed_by_preferences'])
    expect(await listed(list)).toEqual([loved, quiet, course]);
});

test('a class is called off by its organiser on the day itself, at no cost, and can take place after all', async () => {
  const id = await postLive();
  await call('rahul_mishra', 'event_rsvp', { p_event_id: id, p_status: 'going' });
  const before = await reputation('vikram_singh');
  const dates = async () => (await backend.guest().from('events').select('event_occurrences').eq('id', id)).data?.[0];
  const setDates = (...hours: number[]) => {
    const p_occurrences = hours.map((hour) => ({ starts_at: inHours(hour) }));
    return call('vikram_singh', 'event_set_occurrences', { p_event_id: id, p_occurrences });
  };
  await rows(`update event_occurrences set starts_at = now() - interval '1 hour' where event_id = $1`, id);
  await rows(`insert into event_occurrences (event_id, starts_at) values ($1, now() - interval '7 days')`, id);
  await rows('select summarize_event_dates($1)', id);
  expect(await setDates()).toMatchObject({ error: 'event_not_yours' }); // a scout's
  await rows(`update city_events set poster_type = 'owner' where id = $1`, id);
  expect([await setDates(), await setDates()]).toEqual([{ ok: true }, { ok: true }]);
  const held = await dates();
  expect([await status(id), held?.event_occurrences]).toEqual(['past', [expect.anything()]]);
  // One that had paused for long, and was called off by mistake.
  await rows(`update city_events set last_occurrence_end = now() - interval '50 days' where id = $1`, id);
  expect([await setDates(50), await status(id)]).toEqual([{ ok: true }, 'live']);
  expect((await dates())?.event_occurrences).toHaveLength(2);
  const p_occurrences = await rows(
    `select date_trunc('minute', starts_at) as starts_at from event_occurrences where event_id = $1 and starts_at > now()`,
    id,
  );
  await call('vikram_singh', 'event_set_occurrences', { p_event_id: id, p_occurrences });
  expect(await reputation('vikram_singh')).toBe(before);
  const heard = await rows(
    `select title from notifications where deep_link = $1 and title like 'This event%' order by created_at`,
    `/events/${id}`,
  );
  expect(heard).toEqual([{ title: 'This event was called off' }, { title: 'This event goes on' }]);
});

test('what was posted by mistake is taken back before it is live, and can come back', async () => {
  const id = await post();
  const setDates = (p_occurrences: object[]) =>
    call('vikram_singh', 'event_set_occurrences', { p_event_id: id, p_occurrences });
  const seen = async () => (await (await as('rahul_mishra')).from('events').select('id').eq('id', id)).data?.length;
  const waits = () => one('select count(*)::int from waiting_items where id = $1', id);
  expect([await seen(), await waits()]).toEqual([1, 1]);
  expect([await setDates([]), await setDates([])]).toEqual([{ ok: true }, { ok: true }]);
  expect([await seen(), await waits()]).toEqual([0, 0]);
  expect(await call('ritu_saxena', 'event_cast_review', { p_event_id: id, p_vote: 'approve' })).toMatchObject({
    error: 'review_over',
  });
  // Days later its vote goes on, with what it had left.
  await rows(
    `update city_events set called_off_at = called_off_at - interval '5 days', review_window_end = review_window_end - interval '5 days'
     where id = $1`,
    id,
  );
  expect(await setDates([{ starts_at: inHours(80) }])).toEqual({ ok: true });
  await backend.runJob('expire_event_reviews');
  expect([await status(id), await seen(), await waits()]).toEqual(['pending', 1, 1]);
  expect(await call('ritu_saxena', 'event_cast_review', { p_event_id: id, p_vote: 'approve' })).toMatchObject({
    ok: true,
  });

  // What our team decides on stays with it.
  await rows(`update city_events set review_window_end = now() - interval '1 minute' where id = $1`, id);
  await backend.runJob('expire_event_reviews');
  await setDates([]);
  await setDates([{ starts_at: inHours(80) }]);
  expect([await status(id), await waits()]).toEqual(['expired_review', 1]);
});

test('an evening that begins late is moved, not doubled; what is over stays, and what is on while others are planned', async () => {
  const id = await postLive();
  const morning = inHours(8);
  await rows('delete from event_occurrences where event_id = $1', id);
  await rows(
    `insert into event_occurrences (event_id, starts_at, ends_at) values
      ($1, now() - interval '40 minutes', null), ($1, now() - interval '35 minutes', now() - interval '31 minutes'), ($1, $2, null)`,
    id,
    morning,
  );
  const begunAfterSending = async (...dates: string[]) => {
    const p_occurrences = dates.map((starts_at) => ({ starts_at }));
    await call('vikram_singh', 'event_set_occurrences', { p_event_id: id, p_occurrences });
    return rows(
      `select ends_at is null as is_open, starts_at > now() - interval '30 minutes' as is_new
      from event_occurrences where event_id = $1 and starts_at < now() order by starts_at`,
      id,
    );
  };
  const over = { is_open: false, is_new: false };
  expect(await begunAfterSending(morning, inHours(200))).toEqual([{ is_open: true, is_new: false }, over]);
  expect(await begunAfterSending(inHours(-1 / 3), morning)).toEqual([over, { is_open: true, is_new: true }]);
});

test('a removed comment takes its replies out of the counts, also where one of them goes at the same moment', async () => {
  const event = await one(`select id from city_events where status = 'live' order by id limit 1`);
  const counts = () => rows('select comment_count, thread_count from city_events where id = $1', event);
  const before = await counts();
  const add = (body: string, parent: unknown = null) =>
    one('insert into event_comments (event_id, parent_id, body) values ($1, $2, $3) returning id', event, parent, body);
  const remove = (id: unknown) => rows(`update event_comments set status = 'removed' where id = $1`, id);
  for (let round = 0; round < 10; round++) {
    const thread = await add('Is there parking?');
    const replies = [await add('Yes', thread), await add('By the gate', thread)];
    await Promise.all([...replies, thread].map(remove));
    expect(await counts()).toEqual(before);
  }
});
