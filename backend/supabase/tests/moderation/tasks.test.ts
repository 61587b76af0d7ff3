/*
 * Tests paid tasks from creation to payout, for residents' campaigns and moderators' tasks,
 * together with the fines and bad-post reports tied to them. Publishing moves the reward from the
 * admin wallet into escrow; entries or proofs are then counted and reviewed; settling pays what
 * was earned and returns the rest. campaign, join, post and settle walk that path, and task sets
 * up a moderators' task. The tests share one backend, so they compare balances with those read at
 * the start, and use fresh campaigns or distinct titles to keep apart from earlier rows.
 */
import { expect, test } from 'vitest';
import { callAs } from '../community/callAs';
import { ADMIN, desk, inDays, MODERATORS } from './support';

const { backend, call, rows, one, idOf, balance, held, addPlace, expectBooksToBalance } = desk();
const RESIDENT = 'yash_khanna';

/**
 * Creates and publishes a campaign. The terms are spread last and override the defaults. A refused
 * creation surfaces at the publishing check, as the refusal code would be passed on as the id.
 */
async function campaign(terms: object = {}) {
  const id = await call(ADMIN, 'admin_create_task_campaign', {
    ...{ p_title: 'Add places', p_ends_at: inDays(5), p_audience: 'USER', p_module_key: 'discover' },
    ...{ p_city_id: 'prayagraj', p_target_count: 5, p_reward_amount: 100, ...terms },
  });
  expect(await call(ADMIN, 'admin_publish_task_campaign', { p_id: id })).toEqual({ ok: true });
  return id;
}
const join = (handle: string, id: string) => call(handle, 'task_enroll', { p_campaign_id: id });
const settle = (id: string) => call(ADMIN, 'admin_settle_task_campaign', { p_id: id });
/**
 * addPlace writes the place alone; post_done, run as the poster, is what makes a campaign with
 * tracking on count it.
 */
async function post(handle: string) {
  const id = await addPlace(handle);
  await callAs(backend(), handle, `post_done('discover', null, $1)`, id);
  return id;
}
const fine = async (handle: string, amount: number, more: object = {}) =>
  call(ADMIN, 'admin_apply_mod_penalty', {
    p_user_id: await idOf(handle),
    p_kind: 'NC',
    p_amount: amount,
    p_reason: 'Careless',
    ...more,
  });

test('3 of 5 verified, less a penalty of 20, pays 40 and returns 960, once', async () => {
  const [treasury, escrow, wallet] = [await held('ADMIN_NC'), await held('TASK_ESCROW_NC'), await balance(RESIDENT)];
  const id = await campaign();
  expect(await held('ADMIN_NC')).toBe(treasury - 1000);
  await join(RESIDENT, id);
  for (let posted = 0; posted < 4; posted++) await post(RESIDENT);
  // Four entries are posted and the first one listed is held back from the bulk verdict, so 3 are
  // verified and one still waits.
  const units: { id: string }[] = await call(ADMIN, 'admin_list_task_submissions', { p_campaign_id: id });
  const verdict = { p_ids: units.slice(1).map((unit) => unit.id), p_verdict: 'VERIFIED' };
  expect(await call(ADMIN, 'admin_bulk_review_submissions', verdict)).toBe(3);
  const penalty = await fine(RESIDENT, 20, { p_campaign_id: id });
  // The resident sees 3/5 of 100 = 60 with the penalty of 20 beside it; the admin's detail below
  // shows the 40 that is left.
  expect(await call(RESIDENT, 'task_my_enrollments', { p_filter: 'ACTIVE' })).toMatchObject([
    { verified_count: 3, submitted_count: 4, projected_payout: 60, penalty_amount: 20 },
  ]);
  expect((await call(ADMIN, 'admin_task_campaign_detail', { p_id: id })).participants).toMatchObject([
    { projected: 40 },
  ]);

  // One entry still waits for its check, and settling would end it unpaid.
  expect(await settle(id)).toBe('task_units_waiting');
  await call(ADMIN, 'admin_review_submission', { p_submission_id: units[0]?.id, p_verdict: 'REJECTED' });
  // Two settlements race and one wins. Its 40 and 960 add up to the 1000 reserved at publishing,
  // so the penalty lowers the payout and is refunded with the unspent part.
  expect(await Promise.all([settle(id), settle(id)])).toEqual(
    expect.arrayContaining(['task_moved_on', { ok: true, participants: 1, total_paid: 40, refunded: 960 }]),
  );
  expect([await balance(RESIDENT), await held('TASK_ESCROW_NC')]).toEqual([wallet + 40, escrow]);
  expect(await call(ADMIN, 'admin_reverse_mod_penalty', { p_penalty_id: penalty.penalty_id })).toMatchObject({
    refunded: 20,
  });
  // Reversing the penalty pays the 20 back after settlement, so earnings end at 40 + 20 = 60.
  expect(await call(RESIDENT, 'task_my_scorecard')).toMatchObject({ contribution_score: 15, total_earned_nc: 60 });
  expect((await call(ADMIN, 'admin_task_dashboard')).paid_out).toBeGreaterThanOrEqual(60);
  await expectBooksToBalance();
});

test('an entry that was rejected by a slip can be verified until its campaign is settled', async () => {
  const id = await campaign();
  await join(RESIDENT, id);
  await post(RESIDENT);
  await post(RESIDENT);
  const [first, second]: { id: string }[] = await call(ADMIN, 'admin_list_task_submissions', { p_campaign_id: id });
  // A rejected entry is changed when the caller names the status it now has; without that, a stale
  // list could overturn a verdict by accident.
  const review = (unit: typeof first, p_verdict: string, seen: object = {}) =>
    call(ADMIN, 'admin_review_submission', { p_submission_id: unit?.id, p_verdict, ...seen });
  const seen = { p_seen_status: 'REJECTED' };
  for (const unit of [first, second]) await review(unit, 'REJECTED');
  // Another desk still has it in its list of what waits.
  expect(await review(first, 'VERIFIED')).toBe('unit_decided');
  expect(await review(first, 'VERIFIED', seen)).toEqual({ ok: true });
  expect(await settle(id)).toMatchObject({ total_paid: 20 });
  // After settlement even the right seen status is refused, since the payout of 1/5 of 100 = 20
  // has been made.
  expect(await review(second, 'VERIFIED', seen)).toBe('unit_decided');
});

// PROPORTIONAL gives 2/3 of 10, rounded down to 6. PER_UNIT pays 10 a unit up to the target of 3,
// so a fourth post adds nothing to the 30. ALL_OR_NOTHING pays at the full target of 3 and not at
// 2.
test.each([
  ['PROPORTIONAL', 2, 6],
  ['PER_UNIT', 4, 30],
  ['ALL_OR_NOTHING', 2, 0],
  ['ALL_OR_NOTHING', 3, 10],
  ['NONE', 3, 0],
])('%s of 10 with %i of 3 pays %i, and nothing to who left', async (mode, posts, paid) => {
  const id = await campaign({
    p_reward_mode: mode,
    p_reward_amount: 10,
    p_target_count: 3,
    p_require_verification: false,
  });
  // Both residents post the same number, so one participant and a single payout show that leaving
  // forfeits what was counted.
  for (const handle of ['juhi_singh', 'tanya_m']) {
    await join(handle, id);
    for (let posted = 0; posted < posts; posted++) await post(handle);
  }
  await call('tanya_m', 'task_leave', { p_campaign_id: id });
  expect(await settle(id)).toMatchObject({ participants: 1, total_paid: paid });
});

test('joining checks audience, city, level, end and the last slot', async () => {
  const id = await campaign({ p_max_assignees: 1 });
  expect(await join('rekha_devi', id)).toBe('verification_level_required');
  expect(await join('tariq_mod', id)).toBe('task_not_for_you');
  expect(await join(RESIDENT, await campaign({ p_audience: 'MODERATOR' }))).toBe('task_not_for_you');
  expect(await Promise.all([join('usha_rani', id), join('salman_q', id)])).toEqual(
    expect.arrayContaining(['task_full', { ok: true }]),
  );
  // The start is moved too, so that it stays before the end. The one slot is taken by now, yet the
  // reply is task_over: the end is checked before the slots.
  await rows(`update task_campaigns set starts_at = now() - interval '1 day', ends_at = now() where id = $1`, id);
  expect(await join(RESIDENT, id)).toBe('task_over');
});

test('the tasks that somebody has joined come after those that they can join', async () => {
  const first = await campaign();
  const last = await campaign();
  const list = async () => (await call('salman_q', 'task_list_open_campaigns')).map(({ id }: { id: string }) => id);
  // Among tasks still open to join, the newest comes first. Earlier tests may have left campaigns
  // in the list, so just its ends are compared.
  expect((await list()).slice(0, 2)).toEqual([last, first]);
  await join('salman_q', last);
  expect([(await list())[0], (await list()).at(-1)]).toEqual([first, last]);
});

test('a claim is the caller’s own entry from the campaign’s time, by id or link, once', async () => {
  const earlier = await addPlace('nitin_khare');
  // With tracking on, post would count the entry at once and the claims below would find it
  // already counted.
  const id = await campaign({ p_auto_track: false });
  await join('nitin_khare', id);
  const claim = (entry: string, table = 'discover_places') =>
    call('nitin_khare', 'task_submit_unit', { p_campaign_id: id, p_entry_table: table, p_entry_id: entry });
  const own = await post('nitin_khare');
  expect(await claim(earlier)).toBe('entry_outside_task');
  expect(await claim(await addPlace('usha_rani'))).toBe('entry_not_yours');
  expect(await claim(own, 'places; drop table wallets')).toBe('entry_not_found');
  // The id is picked out of the surrounding text and link, so claiming the same entry by its bare
  // id is then a repeat.
  expect(await claim(`Look: https://nuvato.example/discover/${own}?from=share`)).toEqual({ ok: true });
  expect(await claim(own)).toBe('entry_counted');
});

test('a task without entries is proven by notes: an admin reads each, a refused one frees its place, and one is paid', async () => {
  // Verification is switched off here, yet the notes wait for an admin all the same, as the
  // refused settlement below shows.
  const terms = { p_title: 'Put up posters', p_task_type: 'CUSTOM', p_module_key: null, p_require_verification: false };
  const id = await campaign({ ...terms, p_target_count: 2, p_city_id: null });
  const prove = (handle: string, p_note: string | null) =>
    call(handle, 'task_submit_unit', { p_campaign_id: id, p_note });
  for (const handle of ['juhi_singh', 'tanya_m']) await join(handle, id);
  expect(await prove('juhi_singh', '  ')).toBe('task_proof_empty');
  expect(await prove('juhi_singh', '10 at Katra')).toEqual({ ok: true });
  // Notes are compared without their outer spaces, and per person: tanya_m may hand in the same
  // words.
  expect(await prove('juhi_singh', ' 10 at Katra ')).toBe('task_proof_repeated');
  expect(await prove('juhi_singh', '10 at Naini')).toEqual({ ok: true });
  // Waiting notes hold a place, so with a target of 2 a third is refused until one is rejected.
  expect(await prove('juhi_singh', '10 at Jhunsi')).toBe('task_proofs_full');
  expect(await prove('tanya_m', '10 at Katra')).toEqual({ ok: true });
  expect(await settle(id)).toBe('task_units_waiting');

  const units: { id: string; user_handle: string; note: string; entry_title: string }[] = await call(
    ADMIN,
    'admin_list_task_submissions',
    { p_campaign_id: id },
  );
  const review = (handle: string, note: string, p_verdict: string) =>
    call(ADMIN, 'admin_review_submission', {
      p_submission_id: units.find((unit) => unit.user_handle === handle && unit.note === note)?.id,
      p_verdict,
    });
  expect(units.map((unit) => unit.entry_title)).toEqual(['', '', '']);
  expect(await review('juhi_singh', '10 at Katra', 'VERIFIED')).toEqual({ ok: true });
  expect(await review('juhi_singh', '10 at Naini', 'REJECTED')).toEqual({ ok: true });
  expect(await review('tanya_m', '10 at Katra', 'REJECTED')).toEqual({ ok: true });
  const told = await rows(`select distinct body from notifications where type like 'task_unit_%' and body ~ 'posters'`);
  expect(told).toEqual([{ body: 'Put up posters' }]);
  expect(await prove('juhi_singh', '10 at Jhunsi')).toEqual({ ok: true });
  const [waiting] = await call(ADMIN, 'admin_list_task_submissions', { p_campaign_id: id, p_status: 'PENDING' });
  await call(ADMIN, 'admin_review_submission', { p_submission_id: waiting.id, p_verdict: 'REJECTED' });
  // juhi_singh has 1 of 2 verified, which is 50 of 100; tanya_m has none and still counts as a
  // participant.
  expect(await settle(id)).toMatchObject({ participants: 2, total_paid: 50 });
});

test('residents get no task to find bad posts, which only moderators can report', async () => {
  const hunt = { p_title: 'Find fakes', p_task_type: 'REPORT_BAD_POSTS', p_ends_at: inDays(5), p_reward_amount: 10 };
  expect(await call(ADMIN, 'admin_create_task_campaign', { ...hunt, p_audience: 'USER' })).toBe(
    'task_hunt_is_moderators',
  );
  const draft = await call(ADMIN, 'admin_create_task_campaign', hunt);
  // The audience is changed behind the procedures' back, to show that publishing repeats the check
  // made at creation.
  await rows(`update task_campaigns set audience = 'USER' where id = $1`, draft);
  expect(await call(ADMIN, 'admin_publish_task_campaign', { p_id: draft })).toBe('task_hunt_is_moderators');
});

test('a published campaign is told to everybody whom it is for, once, and one that has ended to nobody', async () => {
  const told = () =>
    rows(
      `select user_id from notifications where type = 'task_published' and body = 'Paint the wall' order by user_id`,
    );
  await campaign({ p_title: 'Paint the wall' });
  // Publishing itself sends nothing; the job does. It runs twice because a second message would
  // show as an extra row in told.
  expect(await told()).toEqual([]);
  await backend().runJob('tell_task_campaigns');
  await backend().runJob('tell_task_campaigns');
  const people = await rows(`
    select id as user_id from profiles
    where home_city_id = 'prayagraj' and onboarding_completed and not (is_banned or is_deleted) order by id`);
  // Guards the comparison below, which two empty lists would also pass.
  expect(people.length).toBeGreaterThan(5);
  expect(await told()).toEqual(people);

  const ended = await campaign({ p_title: 'Sweep the lane' });
  await call(ADMIN, 'admin_cancel_task_campaign', { p_id: ended });
  await backend().runJob('tell_task_campaigns');
  expect(await rows(`select from notifications where type = 'task_published' and body = 'Sweep the lane'`)).toEqual([]);
});

test('publishing fails whole where the admin wallet is short', async () => {
  const id = await call(ADMIN, 'admin_create_moderator_task', {
    p_title: 'Dear',
    p_deadline_at: inDays(1),
    p_reward_amount: 1e9,
  });
  expect(await call(ADMIN, 'admin_publish_moderator_task', { p_task_id: id })).toBe('reserve_empty');
  // The failed reservation must leave the status untouched, or the task would be open without
  // money behind it.
  expect(await one('select status from moderator_tasks where id = $1', id)).toBe('DRAFT');
});

test('a fine takes what the wallet holds, once for its key, and its reversal gives that back', async () => {
  const wallet = await balance('imran_s');
  // The form is sent twice at once with one key. The fine exceeds the wallet by 7: the wallet
  // drops to 0, the shortfall is 7, and the repeat gets the same reply.
  const [first, again] = await Promise.all([1, 2].map(() => fine('imran_s', wallet + 7, { p_key: 'one form' })));
  expect([first.shortfall, again, await balance('imran_s')]).toEqual([7, first, 0]);
  const reverse = () => call(ADMIN, 'admin_reverse_mod_penalty', { p_penalty_id: first.penalty_id });
  await reverse();
  // What comes back is the amount taken, not the fine: the wallet returns to its old balance,
  // without the 7 more.
  expect([await reverse(), await balance('imran_s')]).toEqual(['penalty_reversed', wallet]);
});

test('three net votes uphold a report, for 10 contribution and a unit of its task', async () => {
  const id = await campaign({ p_audience: 'MODERATOR', p_task_type: 'REPORT_BAD_POSTS' });
  await join('rashmi_mod', id);
  const place = await addPlace('usha_rani');
  const report = () =>
    call('rashmi_mod', 'mod_report_bad_post', {
      ...{ p_module_key: 'discover', p_entry_table: 'discover_places', p_entry_id: place },
      ...{ p_reason: 'Fake', p_campaign_id: id },
    });
  const { report_id } = await report();
  expect(await report()).toBe('post_reported');
  const vote = (handle: string) => call(handle, 'mod_vote_report', { p_report_id: report_id, p_vote: 'UPHOLD' });
  expect([await vote('rashmi_mod'), await vote('tariq_mod')]).toEqual(['concerns_you', 'not_your_city']);
  // The votes run together, and just the third to be counted reaches the threshold; sorting the
  // replies removes the chance order.
  expect((await Promise.all(MODERATORS.map(vote))).map(({ status }) => status).sort()).toEqual([
    'OPEN',
    'OPEN',
    'UPHELD',
  ]);
  // Once the first report is decided the post can be reported again, and upheld again by an admin,
  // but the score stays at 10 and the task at one unit.
  await call(ADMIN, 'admin_resolve_report', { p_report_id: (await report()).report_id, p_verdict: 'UPHELD' });
  expect(await call('rashmi_mod', 'task_my_scorecard')).toMatchObject({ contribution_score: 10 });
  expect(await call('rashmi_mod', 'task_my_submissions', { p_campaign_id: id })).toMatchObject([
    { status: 'VERIFIED' },
  ]);
  expect(await one('select status from places where id = $1', place)).toBe('live');
});

test('reports that a moderator has filed or voted on come after those that wait for their vote', async () => {
  const list = async () =>
    (await call('imran_s', 'mod_list_open_reports')).map(({ reason }: { reason: string }) => reason);
  // Cleared so that the lists can be compared whole. No 1 is the caller's own report, the others
  // have no reporter, and the numbers follow their age, an hour apart, with No 1 the oldest.
  await rows('delete from post_reports');
  await rows(
    `insert into post_reports (module, entry_id, entry_title, city_id, reporter_id, reason, created_at)
     select 'discover', gen_random_uuid(), 'Stall', 'prayagraj', case n when 1 then $1::uuid end, 'No ' || n,
       now() - interval '9 days' + n * interval '1 hour'
     from generate_series(1, 4) as n`,
    await idOf('imran_s'),
  );
  expect(await list()).toEqual(['No 2', 'No 3', 'No 4', 'No 1']);
  await call('imran_s', 'mod_vote_report', {
    p_report_id: await one(`select id from post_reports where reason = 'No 2'`),
    p_vote: 'UPHOLD',
  });
  // The vote moves No 2 to the back; within both groups the oldest comes first, hence No 1 before
  // No 2.
  expect(await list()).toEqual(['No 3', 'No 4', 'No 1', 'No 2']);
});

test.each(['discover', 'events', 'market', 'news', 'rentals', 'jobs'])(
  'a post of %s that was found to be bad stays up, and waits once for an admin',
  async (module) => {
    const waiting = async () => (await call(ADMIN, 'admin_mod_queue', { p_limit: 0 })).total;
    const before = await waiting();
    // An entry that already waits for a decision is left out, since upholding a report on it could
    // not raise the total by 1. The columns are named after the procedure's arguments, so entry
    // can be spread into the call.
    const [{ id, ...entry } = {}] = await rows(
      `select id, module_key as p_module_key, entry_table as p_entry_table
    from module_entries join modules using (module)
    where module = $1::item_module and is_current and poster_id is not null
      and id not in (select id from waiting_decisions) order by id limit 1`,
      module,
    );
    for (const p_reason of ['Fake', 'Still fake']) {
      const { report_id } = await call('rashmi_mod', 'mod_report_bad_post', { ...entry, p_entry_id: id, p_reason });
      await call(ADMIN, 'admin_resolve_report', { p_report_id: report_id, p_verdict: 'UPHELD' });
    }
    expect(await waiting()).toBe(before + 1);
    expect(await rows('select is_current from module_entries where id = $1', id)).toEqual([{ is_current: true }]);
  },
);

test('news that was removed before its report was upheld waits for nobody', async () => {
  const [{ id, ...entry } = {}] = await rows(
    `select id, 'city_news' as p_module_key, 'city_news_posts' as p_entry_table from city_news_posts
    where status = 'active' and author_id is not null order by id desc limit 1`,
  );
  const { report_id } = await call('rashmi_mod', 'mod_report_bad_post', { ...entry, p_entry_id: id, p_reason: 'Fake' });
  // Removed between report and verdict, so upholding the report leaves an admin nothing to decide.
  await rows(`update city_news_posts set status = 'removed', deleted_at = now() where id = $1`, id);
  await call(ADMIN, 'admin_resolve_report', { p_report_id: report_id, p_verdict: 'UPHELD' });
  expect(await rows('select from waiting_decisions where id = $1', id)).toEqual([]);
});

/**
 * Creates and publishes a moderators' task. named is the argument object that the later calls
 * take, and status reads the row afresh at each call.
 */
async function task(terms: object) {
  const form = { p_title: 'Check', p_deadline_at: inDays(2), p_reward_amount: 101, p_max_assignees: 3, ...terms };
  const named = { p_task_id: await call(ADMIN, 'admin_create_moderator_task', form) };
  await call(ADMIN, 'admin_publish_moderator_task', named);
  return { named, status: () => one('select status from moderator_tasks where id = $1', named.p_task_id) };
}

// Split, the 101 is shared by the two who submit: 50 each, 1 returned. Unsplit, 101 is reserved
// for each of 3 slots: 303 - 202 = 101 returned.
test.each([
  [true, 100, 1],
  [false, 202, 101],
])('a moderators’ task (split: %s) pays only who submitted', async (split, paid, refunded) => {
  const escrow = await held('TASK_ESCROW_MONEY');
  const { named, status } = await task({ p_split_equally: split, p_reward_currency: 'MONEY' });
  for (const handle of MODERATORS) await call(handle, 'moderator_accept_task', named);
  expect(await call('rashmi_mod', 'moderator_accept_task', named)).toBe('task_full');
  for (const handle of MODERATORS.slice(1)) await call(handle, 'moderator_submit_task', named);
  expect(await status()).toBe('IN_PROGRESS');
  expect(await call(ADMIN, 'admin_verify_moderator_task', named)).toEqual({ ok: true, total_paid: paid, refunded });
  expect(await call(ADMIN, 'admin_cancel_moderator_task', named)).toBe('task_moved_on');
  expect(await held('TASK_ESCROW_MONEY')).toBe(escrow);
});

test('revoking frees a slot, and a task that nobody submitted expires with a refund', async () => {
  const treasury = await held('ADMIN_NC');
  const { named, status } = await task({});
  await call('tariq_mod', 'moderator_accept_task', named);
  await call(ADMIN, 'admin_revoke_moderator', { p_user_id: await idOf('tariq_mod') });
  // With its sole assignee revoked the task is open again, and the procedure that lists their
  // tasks now refuses them.
  expect([await status(), await call('tariq_mod', 'moderator_list_my_tasks')]).toEqual([
    'PUBLISHED',
    'moderators_only',
  ]);
  await rows('update moderator_tasks set deadline_at = now() where id = $1', named.p_task_id);
  expect(await backend().runJob('expire_moderator_tasks')).toBe(1);
  // A cancel after the expiry must not refund twice: the admin wallet ends at its starting
  // balance.
  await call(ADMIN, 'admin_cancel_moderator_task', named);
  expect([await status(), await held('ADMIN_NC')]).toEqual(['CANCELLED', treasury]);
});

test('who is on hold joins nothing, and leaves what they have joined', async () => {
  const [joined, other] = [await campaign(), await campaign()];
  await join('juhi_singh', joined);
  const juhi = await idOf('juhi_singh');
  await rows(`select freeze_account($1, 'admin')`, juhi);
  expect(await join('juhi_singh', other)).toBe('account_frozen');
  expect(await call('juhi_singh', 'task_leave', { p_campaign_id: joined })).toEqual({ ok: true });
  await rows(`select thaw_account($1, 'admin')`, juhi);
});
