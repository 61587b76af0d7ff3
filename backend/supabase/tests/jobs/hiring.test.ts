import { expect, test } from 'vitest';
import { hiringBackend, refused } from './hiringSupport';

const { rows, one, idOf, as, call, postCard, apply, meet, finishWork, letPass, runJob } = hiringBackend();
const [BOSS, WORKER, STRANGER] = ['ritu_saxena', 'rajesh_pal', 'nitin_khare'];
const answer = (who: string, p_deal_id: string, p_action = 'accept') =>
  call(who, 'hire_respond_deal', { p_deal_id, p_action });
// biome-ignore lint/suspicious/noExplicitAny: rows as the tests find them
type Row = any;
const kinds = (view: { messages: { message_type: string }[] }) => view.messages.map((message) => message.message_type);

test('a counter offer is accepted, and confirmations in the chat and on the card complete one engagement', async () => {
  const job = await meet(BOSS, WORKER);
  await job.move('shortlisted', { p_message: 'Can you start on Monday?' });
  const first = (await job.propose(BOSS, 500)).deal_id;
  expect(await answer(BOSS, first)).toEqual(refused('own_deal'));
  const counter = (await job.propose(WORKER, 600, { p_parent_deal_id: first })).deal_id;
  expect(await answer(WORKER, first)).toEqual(refused('deal_not_open'));
  expect(await call(BOSS, 'hire_confirm_completion', { p_deal_id: counter })).toEqual(refused('engagement_not_active'));
  const { engagement_id } = await answer(BOSS, counter);
  expect(await job.propose(WORKER, 900)).toEqual(refused('deal_in_progress'));
  expect(await one('select status from job_applications_v2 where id = $1', job.application)).toBe('hired');
  const asked = `select count(*)::int from notifications where type = 'job_card_full' and deep_link = $1`;
  expect(await one(asked, `/jobs/${job.card}`)).toBe(1);

  for (const _press of [1, 2]) {
    expect(await call(WORKER, 'hire_confirm_completion', { p_deal_id: counter })).toMatchObject({
      both_confirmed: false,
    });
  }
  expect((await job.view()).active_deal).toMatchObject({ status: 'completed_by_worker', employer_confirmed: false });
  // The wage comes last, and only the worker knows whether it has come.
  for (const [who, completed] of [
    [BOSS, false],
    [WORKER, true],
  ] as const)
    expect(await call(who, 'job_v2_complete_engagement', { p_engagement_id: engagement_id })).toMatchObject({
      completed,
    });

  expect(await job.engagements()).toEqual([{ id: engagement_id, status: 'completed', agreed_pay_paise: 60_000 }]);
  const view = await job.view(WORKER);
  expect(view).toMatchObject({
    close_reason: 'completed',
    active_deal: { status: 'completed' },
    rating: { can_rate: true },
  });
  expect(kinds(view)).toEqual([
    ...['job_context', 'text', 'deal_proposal', 'deal_counter', 'deal_accepted'],
    ...['completion_request', 'completion_request', 'completion_request', 'rating_prompt'],
  ]);
  const told = `select count(*)::int from notifications where type = 'job_completed' and deep_link = $1`;
  expect(await one(told, `/jobs/chat/${job.chat}`)).toBe(2);
  expect(await call(WORKER, 'hire_send_message', { ...job.here, p_content: 'Thank you' })).toMatchObject({ ok: true });
  expect(await job.move('rejected', { p_force: true })).toEqual(refused('work_completed'));
});

test('an acceptance that races a new proposal and two hires leaves one deal and one engagement', async () => {
  for (let round = 0; round < 5; round++) {
    const job = await meet(BOSS, WORKER);
    const { deal_id } = await job.propose(BOSS, 500);
    const [accepted, replaced] = await Promise.all([
      answer(WORKER, deal_id),
      job.propose(BOSS, 400),
      job.move('hired'),
      job.move('hired'),
    ]);
    expect([accepted.ok, replaced.ok].sort()).toEqual([false, true]);
    if (replaced.ok) await answer(WORKER, replaced.deal_id);
    expect(await rows('select status from hire_deals where conversation_id = $1 and is_open', job.chat)).toEqual([
      { status: 'in_progress' },
    ]);
    expect(await job.engagements()).toMatchObject([
      { status: 'active', agreed_pay_paise: accepted.ok ? 50_000 : 40_000 },
    ]);
    expect(await job.hiredCount()).toBe(1);
  }
});

test('the work of a hire without a deal is confirmed in its chat', async () => {
  const job = await meet(BOSS, WORKER);
  expect(await job.propose(BOSS, 0)).toEqual(refused('amount_required'));
  expect((await job.view()).work).toBeNull();
  await job.move('hired');
  const { active_deal, work } = await job.view();
  expect([active_deal, work]).toMatchObject([null, { status: 'in_progress', agreed_pay_paise: 50_000 }]);
  await call(WORKER, 'job_v2_complete_engagement', { p_engagement_id: work.engagement_id });
  expect((await job.view()).work).toMatchObject({ status: 'completed_by_worker', employer_confirmed: false });
  for (const who of [BOSS, WORKER])
    await call(who, 'job_v2_complete_engagement', { p_engagement_id: work.engagement_id });
  expect(await job.view()).toMatchObject({ work: null, close_reason: 'completed', rating: { can_rate: true } });
});

test('undoing a hire needs force, and closes the chat a week later, unless they are hired again', async () => {
  const job = await meet(BOSS, WORKER);
  expect(await job.move('hired')).toMatchObject({ card_full: true, hired_count: 1, openings: 1 });
  await answer(WORKER, (await job.propose(BOSS, 500)).deal_id);
  expect(await job.move('rejected')).toEqual(refused('confirm_required'));
  await job.move('rejected', { p_force: true });
  expect(await job.view()).toMatchObject({ is_closed: false, close_reason: 'cancelled', active_deal: null });
  expect(await job.hiredCount()).toBe(0);
  await letPass(job.chat, 7);
  expect(await job.view()).toMatchObject({ is_closed: true, close_reason: 'cancelled' });

  await job.move('hired', { p_force: true });
  expect(await job.view()).toMatchObject({ is_closed: false });
  expect(await job.engagements()).toMatchObject([{ status: 'cancelled' }, { status: 'active' }]);
});

test('work that one side calls done can’t be undone, and ends a week later unless it is reported', async () => {
  const job = await meet(BOSS, WORKER);
  await job.move('hired');
  const id = (await job.engagements())[0]?.id;
  const isOver = async () => (await job.engagements())[0]?.status !== 'active';
  await call(WORKER, 'job_v2_complete_engagement', { p_engagement_id: id });
  for (const status of ['rejected', 'shortlisted'])
    expect(await job.move(status, { p_force: true })).toEqual(refused('work_confirmed'));
  await letPass(job.chat, 6);
  const report = [await idOf(BOSS), await idOf(WORKER)];
  await rows(
    `insert into job_reports_v2 (reporter_id, target_type, target_id, target_owner_id, engagement_id, reason, description)
    values ($1, 'worker_profile', $2, $2, $3, 'fraud', 'He never came, and says that he did.')`,
    ...report,
    id,
  );
  await letPass(job.chat, 9);
  expect(await isOver()).toBe(false);
  await rows('update job_reports_v2 set decided_at = now() where reporter_id = $1 and target_owner_id = $2', ...report);
  await letPass(job.chat, 6);
  expect(await isOver()).toBe(false);
  // The employer's silence says that it is done, the worker's that it is paid.
  await letPass(job.chat, 2);
  expect(await isOver()).toBe(false);
  await letPass(job.chat, 8);
  for (const who of [BOSS, WORKER])
    expect(await job.view(who)).toMatchObject({ close_reason: 'completed', rating: { can_rate: true } });
  expect(kinds(await job.view()).slice(-2)).toEqual(['completion_request', 'rating_prompt']);
});

test('work that only the employer has entered and called done is never done by the clock', async () => {
  const job = await meet(BOSS, WORKER);
  const work = { category_group: 'Others', role: 'General Helper', worker_id: await idOf(WORKER) };
  const { data } = await (await as(BOSS))
    .from('job_engagements')
    .insert({ ...work, job_card_id: job.card, application_id: job.application })
    .select('id')
    .single();
  await call(BOSS, 'job_v2_complete_engagement', { p_engagement_id: data?.id });
  for (const days of [8, 32, 2]) {
    await rows(
      `update job_engagements set first_confirmed_at = first_confirmed_at - $2 * interval '1 day',
         running_since = running_since - $2 * interval '1 day', reminded_of = reminded_of - $2 * interval '1 day',
         reminded_at = reminded_at - $2 * interval '1 day' where id = $1`,
      data?.id,
      days,
    );
    for (const name of ['end_silent_work', 'remind_of_hire_deadlines']) await runJob(name);
    expect((await job.engagements())[0]?.status).toBe(days === 2 ? 'cancelled' : 'active');
  }
});

test('the day and the place of a deal stay with the work', async () => {
  const job = await meet(BOSS, WORKER);
  await rows(`update job_cards_v2 set neighborhood_id = 'katra' where id = $1`, job.card);
  await job.move('hired');
  expect((await job.view()).work).toMatchObject({ work_place: 'Katra', start_date: null });
  const agreed = { p_start_date: '2031-03-05', p_work_address: 'Shop 4' };
  await answer(WORKER, (await job.propose(BOSS, 500, agreed)).deal_id);
  const kept = { start_date: '2031-03-05', work_place: 'Shop 4' };
  expect((await job.view(WORKER)).work).toMatchObject(kept);
  expect((await job.view()).messages.at(-1)).toMatchObject({ message_type: 'deal_accepted', metadata: kept });
});

test('a declined worker can no longer accept an earlier proposal', async () => {
  const job = await meet(BOSS, WORKER);
  const { deal_id } = await job.propose(BOSS, 500);
  await job.move('rejected');
  expect(await answer(WORKER, deal_id)).toEqual(refused('deal_not_open'));
});

test('the proposal of a worker who has withdrawn can no longer be accepted', async () => {
  const job = await meet(BOSS, WORKER);
  const { deal_id } = await job.propose(WORKER, 600);
  await call(WORKER, 'job_v2_withdraw_application', { p_application_id: job.application });
  expect(await answer(BOSS, deal_id)).toEqual(refused('deal_not_open'));
});

test('only the employer sees and moves applications, and a bulk change skips the hired and the withdrawn', async () => {
  const job = await meet(BOSS, WORKER);
  const [fresh, gone] = [await apply('ravi_bharti', job.card), await apply('suresh_gaud', job.card)];
  await rows(`update job_applications_v2 set status = 'withdrawn' where id = $1`, gone);
  const moving = { p_application_id: job.application, p_status: 'hired' };
  expect(await call(WORKER, 'job_v2_set_application_status', moving)).toEqual(refused('forbidden'));
  expect(await call(STRANGER, 'job_v3_applicant_card', { p_application_id: fresh })).toEqual(refused('forbidden'));
  expect(await job.move('hired', { p_application_id: gone })).toEqual(refused('application_withdrawn'));
  expect(await call(BOSS, 'job_v3_applicant_card', { p_application_id: fresh })).toMatchObject({
    application: { status: 'viewed' },
    skills: [{ is_match: true }],
  });

  await job.move('hired');
  const all = { p_application_ids: [job.application, fresh, gone], p_status: 'rejected' };
  expect(await call(BOSS, 'job_v2_bulk_set_application_status', all)).toEqual({ ok: true, count: 1 });
  const inbox: { status: string }[] = await call(BOSS, 'job_v2_employer_inbox', { p_card_id: job.card });
  expect(inbox.map(({ status }) => status)).toEqual(['withdrawn', 'rejected', 'hired']);
  expect((await call(BOSS, 'job_v3_inbox_folders'))[0]).toMatchObject({
    total_applicants: 3,
    hired_applicants: 1,
    needs_attention: 0,
  });
  expect(await call(STRANGER, 'job_v2_employer_inbox', { p_card_id: job.card })).toEqual([]);
});

test('a conversation is its two people’s, and a phone number passes only once the work is agreed', async () => {
  const job = await meet(BOSS, WORKER);
  const NUMBER = 'Ring me on 9876543210';
  const say = (who: string, more = {}) => call(who, 'hire_send_message', { ...job.here, p_content: NUMBER, ...more });
  expect(await job.view(STRANGER)).toEqual(refused('not_participant'));
  expect(await job.propose(STRANGER, 1)).toEqual(refused('not_participant'));
  expect((await (await as(STRANGER)).from('hire_messages').select()).data).toEqual([]);
  expect(await say(WORKER, { p_message_type: 'deal_accepted', p_content: 'Deal' })).toEqual(
    refused('message_type_refused'),
  );
  expect(await say(WORKER)).toEqual(refused('contact_blocked'));
  expect(await job.propose(WORKER, 500, { p_work_address: NUMBER })).toEqual(refused('contact_blocked'));
  expect(await job.move('shortlisted', { p_message: NUMBER })).toEqual(refused('contact_blocked'));
  await job.move('hired');
  expect(await say(WORKER)).toMatchObject({ ok: true });
});

test('a block holds for messages, deals and rings', async () => {
  const job = await meet('thomas_dsouza', WORKER);
  const { deal_id } = await job.propose(WORKER, 500);
  await call(WORKER, 'chat_block_user', { p_other: await idOf('thomas_dsouza') });
  for (const reply of [
    await call('thomas_dsouza', 'hire_send_message', { ...job.here, p_content: 'Hello' }),
    await call('thomas_dsouza', 'hire_send_urgent_alert', job.here),
    await job.propose('thomas_dsouza', 400),
    await answer('thomas_dsouza', deal_id),
  ]) {
    expect(reply).toEqual(refused('chat_blocked'));
  }
});

test('a pair has one open conversation for a role, which the worker sees once something is said', async () => {
  const opening = { p_worker_id: await idOf('usha_rani'), p_category_group: 'Others', p_role: 'General Helper' };
  expect(await call(BOSS, 'hire_start_conversation', opening)).toEqual(refused('card_unavailable'));
  opening.p_worker_id = await idOf('harish_patel');
  const started = await Promise.all([1, 2].map(() => call(BOSS, 'hire_start_conversation', opening)));
  expect(started.map(({ resumed }) => resumed).sort()).toEqual([false, true]);
  const listed = async () => (await call('harish_patel', 'hire_get_my_conversations')).conversations;
  expect(await listed()).toEqual([]);
  await call(BOSS, 'hire_start_conversation', { ...opening, p_scoping_data: { work_desc: 'Plough one bigha' } });
  expect(await listed()).toMatchObject([
    { id: started[0].conversation_id, other_party_name: 'Ritu Saxena', my_unread: 1 },
  ]);
});

test.each(['called off', 'finished'])(
  'after work was %s "Write" goes on in its chat, and opens another once that has closed',
  async (end) => {
    const job = await meet(BOSS, WORKER);
    const opening = {
      p_worker_id: await idOf(WORKER),
      p_category_group: 'Technicians & Repairs (Blue Collar)',
      p_role: 'Electrician',
    };
    const write = async () => (await call(BOSS, 'hire_start_conversation', opening)).conversation_id;
    await rows(`update hire_conversations set status = 'cancelled', closed_at = now() where id <> $1`, job.chat);
    await job.move('hired');
    const work = { p_engagement_id: (await job.engagements())[0]?.id };
    if (end === 'called off') await call(BOSS, 'job_v3_call_off_work', work);
    else for (const who of [BOSS, WORKER]) await call(who, 'job_v2_complete_engagement', work);

    expect(await write()).toBe(job.chat);
    await letPass(job.chat, 8);
    expect(await job.view()).toMatchObject({ is_closed: false });
    expect(await job.propose(BOSS, 500)).toMatchObject({ ok: true });
    await rows(`update hire_conversations set status = 'cancelled', closed_at = now() where id = $1`, job.chat);
    expect(await write()).not.toBe(job.chat);
  },
);

test('a chat brings what the worker asks for this work, wherever it is opened', async () => {
  const { chat, here } = await meet(BOSS, WORKER);
  const ask = (mode: string, unit: string) =>
    rows(
      `update job_worker_skills set pay_mode = $2, pay_min_paise = 400000, pay_unit = $3
       where user_id = (select worker_id from hire_conversations where id = $1) and role = 'Electrician'`,
      ...[chat, mode, unit],
    );
  await ask('from', 'per_month');
  const pay = async () => (await call(BOSS, 'hire_get_conversation', here)).worker_pay;
  expect(await pay()).toEqual({ pay_min_paise: 400_000, pay_unit: 'per_month' });
  await ask('negotiable', 'per_month');
  expect(await pay()).toBeNull();
});

test.each(['rejected', 'withdrawn'])(
  'a worker who was %s, is invited and says yes has applied again, and the employer hears of it',
  async (closed) => {
    const job = await meet(BOSS, WORKER);
    const isNow = () => one('select status from job_applications_v2 where id = $1', job.application);
    const close = () =>
      closed === 'rejected'
        ? job.move('rejected')
        : call(WORKER, 'job_v2_withdraw_application', { p_application_id: job.application });
    const invite = async () => {
      await rows('delete from job_invitations where job_card_id = $1', job.card);
      const invitation = { p_job_card_id: job.card, p_worker_user_id: await idOf(WORKER) };
      return (await call(BOSS, 'job_v3_invite_worker', invitation)).invite_id;
    };
    const accept = (p_invite_id: string) =>
      call(WORKER, 'job_v3_respond_invite', { p_invite_id, p_action: 'accepted' });
    const told = () =>
      one(
        `select count(*)::int from notifications where type = 'job_hire_request' and deep_link = $1`,
        `/jobs/applicant/${job.application}`,
      );

    await rows(`update job_applications_v2 set cover_note = 'Free on Monday' where id = $1`, job.application);
    // One that is still open stays as it is.
    await job.move('shortlisted');
    expect([await accept(await invite()), await isNow(), await told()]).toMatchObject([{ ok: true }, 'shortlisted', 1]);

    await close();
    const yes = await invite();
    // The card that the invitation leads to offers to apply.
    expect(await call(WORKER, 'job_v3_card_detail', { p_card_id: job.card })).toMatchObject({
      my_application_status: null,
    });
    for (const _press of [1, 2]) expect(await accept(yes)).toMatchObject({ ok: true });
    expect([await isNow(), await told()]).toEqual(['pending', 2]);
    // What they wrote the first time isn't said anew.
    const said = (await job.view()).messages.filter((message: Row) => message.message_type === 'job_context');
    expect(said.map(({ metadata }: Row) => metadata.cover_note)).toEqual([undefined, undefined]);
    expect(await job.propose(WORKER, 500)).toMatchObject({ ok: true });
  },
);

test('an employer hears the yes of a worker who has finished the job already', async () => {
  const job = await finishWork(BOSS, WORKER);
  await rows('update job_cards_v2 set openings = 2 where id = $1', job.card);
  const invitation = { p_job_card_id: job.card, p_worker_user_id: await idOf(WORKER) };
  const { invite_id: p_invite_id } = await call(BOSS, 'job_v3_invite_worker', invitation);
  for (const _press of [1, 2]) await call(WORKER, 'job_v3_respond_invite', { p_invite_id, p_action: 'accepted' });
  expect(
    await rows(`select title from notifications where deep_link = $1`, `/jobs/applicant/${job.application}`),
  ).toEqual([{ title: expect.stringMatching(/^(Invitation accepted|न्योता मान लिया): \S/) }]);
  expect(await one('select status from job_applications_v2 where id = $1', job.application)).toBe('hired');
});

test('who applies anew has a new note in the chat, and a place of their own beside the work that was called off', async () => {
  const job = await meet(BOSS, WORKER);
  const isNow = () =>
    one('select status from job_applications_v2 where id = $1', job.application) as Promise<string | undefined>;
  await job.move('hired');
  const engagement = { p_engagement_id: (await job.engagements())[0]?.id };
  await call(WORKER, 'job_v2_withdraw_application', { p_application_id: job.application });
  await call(BOSS, 'job_v3_invite_worker', { p_job_card_id: job.card, p_worker_user_id: await idOf(WORKER) });
  const anew = { p_card_id: job.card, p_cover_note: 'This time I bring my brother' };
  for (const _press of [1, 2]) await call(WORKER, 'job_v2_apply_to_card', anew);
  const said = (await job.view()).messages.filter((message: Row) => message.message_type === 'job_context');
  expect(said.map(({ metadata }: Row) => metadata.cover_note)).toEqual([undefined, anew.p_cover_note]);

  // The two find that it was done after all.
  for (const who of [BOSS, WORKER])
    expect(await call(who, 'job_v2_complete_engagement', engagement)).toMatchObject({ ok: true });
  expect(await job.engagements()).toMatchObject([{ status: 'completed' }]);
  expect([await isNow(), await job.hiredCount()]).toEqual(['pending', 0]);
  await job.move('hired');
  expect([await isNow(), await job.hiredCount()]).toEqual(['hired', 1]);
});

test('work that the clock had ended, and goes on after its worker applied anew, has the new application’s place', async () => {
  const job = await meet(BOSS, WORKER);
  await job.move('hired');
  await letPass(job.chat, 60);
  expect(await job.engagements()).toMatchObject([{ status: 'cancelled' }]);
  await call(WORKER, 'job_v2_withdraw_application', { p_application_id: job.application });
  await call(BOSS, 'job_v3_invite_worker', { p_job_card_id: job.card, p_worker_user_id: await idOf(WORKER) });
  expect(await call(WORKER, 'job_v2_apply_to_card', { p_card_id: job.card })).toMatchObject({ ok: true });
  await call(WORKER, 'job_v3_work_goes_on', { p_engagement_id: (await job.engagements())[0]?.id });
  expect([await job.hiredCount(), await job.engagements()]).toMatchObject([1, [{ status: 'active' }]]);
  // So nobody leaves the application without the work.
  const leave = { p_application_id: job.application };
  expect(await call(WORKER, 'job_v2_withdraw_application', leave)).toEqual(refused('work_runs'));
});

test('an invitation from before the employer declined opens nothing, nor does a switched-off card apply', async () => {
  const job = await meet(BOSS, WORKER);
  const invitation = { p_job_card_id: job.card, p_worker_user_id: await idOf(WORKER) };
  const { invite_id: p_invite_id } = await call(BOSS, 'job_v3_invite_worker', invitation);
  const isListed = async () =>
    (await call(WORKER, 'job_v3_my_invites')).some(({ invite_id }: { invite_id: string }) => invite_id === p_invite_id);
  expect(await isListed()).toBe(true);
  await job.move('rejected');
  expect(await isListed()).toBe(false);
  await expect(call(WORKER, 'job_v3_respond_invite', { p_invite_id, p_action: 'accepted' })).rejects.toThrow(
    'invite_not_found_or_closed',
  );
  const switchCard = async (isOn: boolean) =>
    rows('update job_worker_profiles set is_active = $1 where user_id = $2', isOn, await idOf(WORKER));
  await switchCard(false);
  const card = await postCard(BOSS);
  await rows('insert into job_offers (job_card_id, worker_id) values ($1, $2)', card, await idOf(WORKER));
  expect(await call(WORKER, 'job_v2_apply_to_card', { p_card_id: card })).toEqual(refused('own_card_off'));
  await rows(`update job_applications_v2 set status = 'pending' where id = $1`, job.application);
  // Who has steady work looks for none, and still agrees with whoever knows them.
  expect(await answer(WORKER, (await job.propose(BOSS, 500)).deal_id)).toMatchObject({ ok: true });
  await switchCard(true);
});

test('messages go 90 days after the chat closed, unless a report on them is open', async () => {
  const [old, reported, recent] = [
    await finishWork(BOSS, WORKER),
    await finishWork(BOSS, WORKER),
    await finishWork(BOSS, WORKER),
  ];
  await rows(`update hire_conversations set closed_at = now() - interval '91 days' where id = any ($1)`, [
    old.chat,
    reported.chat,
  ]);
  await rows(`insert into chat_reports (module, thread_id, reason_code) values ('hire', $1, 'abuse')`, reported.chat);
  expect(await runJob('purge_hire_messages')).toBe(1);
  const left = await Promise.all([old, reported, recent].map(async (job) => (await job.view()).messages.length > 0));
  expect(left).toEqual([false, true, true]);
});

test('an urgent card is offered and opened to the free workers of its role', async () => {
  await rows('update job_worker_profiles set available_now = false where user_id = $1', await idOf('ravi_bharti'));
  await rows('update job_engagements set start_date = india_day() - 1 where worker_id = $1', await idOf(WORKER));
  await rows('update wallets set balance_paise = 100 where id = user_wallet($1)', await idOf('lakshmi_nair'));
  for (const who of [WORKER, 'ravi_bharti'])
    await call(who, 'job_v3_save_search', {
      p_label: 'Wiring',
      p_city_id: 'prayagraj',
      p_filters: { role: 'Electrician' },
    });
  const { id } = await call('lakshmi_nair', 'job_v3_create_card', {
    p_city_id: 'prayagraj',
    p_title: 'The fuse box is sparking',
    p_description: 'It needs to be looked at today, please.',
    p_category_group: 'Technicians & Repairs (Blue Collar)',
    p_role: 'Electrician',
    p_urgency: 'immediate',
  });
  const offered = `select handle from notifications join profiles on profiles.id = user_id where related_id = $1 and type = 'job_push_offer'`;
  expect(await rows(offered, id)).toEqual([{ handle: WORKER }]);
  // One notice each: the alert speaks only to whom it wasn't offered.
  const told = `select handle, type from notifications join profiles on profiles.id = user_id
    where deep_link like '/jobs/%' || $1 and handle in ('ravi_bharti', $2) order by handle`;
  expect(await rows(told, id, WORKER)).toEqual(
    [
      { handle: WORKER, type: 'job_push_offer' },
      { handle: 'ravi_bharti', type: 'job_alert' },
    ].sort((one, other) => (one.handle < other.handle ? -1 : 1)),
  );
  expect(await call(WORKER, 'job_v2_apply_to_card', { p_card_id: id })).toMatchObject({ ok: true });
  expect(await call('ravi_bharti', 'job_v2_apply_to_card', { p_card_id: id })).toMatchObject(
    refused('unlock_required'),
  );
});
