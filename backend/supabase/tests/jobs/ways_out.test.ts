import { expect, test } from 'vitest';
import { PAY_UNIT_OPTIONS } from '../../../../src/constants/jobs/cardOptions';
import { PAY_UNITS } from '../../../../src/constants/jobs/skillVocabulary';
import { workSteps } from '../../../../src/jobs/engagement/workSteps';
import { hiringBackend, refused } from './hiringSupport';

const { rows, one, idOf, as, call, postCard, apply, meet, letPass, runJob } = hiringBackend();
const [BOSS, COOK, OTHER] = ['ritu_saxena', 'rajesh_pal', 'suresh_gaud'];
type Job = Awaited<ReturnType<typeof meet>>;

const answer = (who: string, p_deal_id: string, p_action = 'accept') =>
  call(who, 'hire_respond_deal', { p_deal_id, p_action });
const day = (ahead: number) => one('select to_char(india_day() + $1::integer, $2)', ahead, 'YYYY-MM-DD');
const say = async (who: string, procedure: string, job: Job) =>
  call(who, procedure, { p_engagement_id: (await job.view(who)).conversation.engagement_id });
const isDone = (who: string, job: Job) => say(who, 'job_v2_complete_engagement', job);
const no = (who: string, job: Job) => say(who, 'job_v3_dispute_work', job);
const callOff = (who: string, job: Job) => say(who, 'job_v3_call_off_work', job);
const giveIn = (who: string, job: Job) => say(who, 'job_v3_give_in', job);
const goesOn = (who: string, job: Job) => say(who, 'job_v3_work_goes_on', job);
const lastWords = async (job: Job) => (await job.view()).messages.at(-1).content;
const toldOf = async (who: string, type: string, job: Job) =>
  one(
    `select count(*)::int from notifications where type = $1 and user_id = $2 and deep_link = $3`,
    ...[type, await idOf(who), `/jobs/chat/${job.chat}`],
  );

/** How often somebody was reminded of a deadline. */
const reminders = async (who: string, step: string, job: Job) =>
  one(
    `select count(*)::int from notifications join deal_deadlines on notice = translations -> 'en' ->> 'title'
     where user_id = $1 and deep_link = $2 and step = $3`,
    ...[await idOf(who), `/jobs/chat/${job.chat}`, step],
  );

async function agreed(employer = BOSS, worker = COOK, more: object = {}) {
  const job = await meet(employer, worker);
  expect(await answer(worker, (await job.propose(employer, 500, more)).deal_id)).toMatchObject({ ok: true });
  return job;
}

test('who doesn’t come can be called off; the place is free, and the two agree on another day in the same chat', async () => {
  const job = await agreed(BOSS, COOK, { p_start_date: await day(0) });
  expect([await callOff(BOSS, job), await callOff(BOSS, job)]).toEqual([{ ok: true }, { ok: true }]);
  expect(await lastWords(job)).toBe('The employer has called the work off');
  expect(await toldOf(COOK, 'hire_called_off', job)).toBe(1);
  expect(await job.hiredCount()).toBe(0);
  expect(await job.view()).toMatchObject({ is_closed: false, work: null, active_deal: null });

  const { deal_id } = await job.propose(COOK, 500, { p_start_date: await day(1) });
  await answer(BOSS, deal_id);
  expect(await job.engagements()).toMatchObject([{ status: 'cancelled' }, { status: 'active' }]);
  await letPass(job.chat, 8);
  expect(await job.view()).toMatchObject({ is_closed: false, work: { status: 'in_progress' } });
  expect(await job.hiredCount()).toBe(1);
});

test('a worker who was hired leaves by withdrawing the application, and can come back', async () => {
  const job = await meet(BOSS, COOK);
  await job.move('hired');
  const withdraw = () => call(COOK, 'job_v2_withdraw_application', { p_application_id: job.application });
  expect([await withdraw(), await withdraw()]).toEqual([{ ok: true }, { ok: true }]);
  expect(await toldOf(BOSS, 'hire_called_off', job)).toBe(1);
  const counts = () => rows('select hired_count, total_applications from job_cards_v2 where id = $1', job.card);
  expect(await counts()).toEqual([{ hired_count: 0, total_applications: 0 }]);
  await answer(BOSS, (await job.propose(COOK, 450)).deal_id);
  expect(await counts()).toEqual([{ hired_count: 1, total_applications: 1 }]);
});

test('work called off after its first day can still be called done for a week, but not by who called it off', async () => {
  const [begun, ahead] = [
    await agreed(BOSS, COOK, { p_start_date: await day(0) }),
    await agreed(BOSS, COOK, { p_start_date: await day(3) }),
  ];
  await letPass(begun.chat, 2);
  for (const job of [begun, ahead]) await callOff(BOSS, job);
  expect(await isDone(COOK, ahead)).toEqual(refused('engagement_not_active'));
  expect(await isDone(BOSS, begun)).toEqual(refused('engagement_not_active'));
  expect((await begun.view(COOK)).work).toMatchObject({ status: 'cancelled', called_off_by: 'employer' });
  expect(await isDone(COOK, begun)).toMatchObject({ completed: false });
  expect((await begun.view()).work).toMatchObject({
    ...{ status: 'disputed', worker_confirmed: true, called_off_by: 'employer' },
  });
  expect(await begun.hiredCount()).toBe(0);
  expect(await isDone(BOSS, begun)).toMatchObject({ completed: false });
  expect(await isDone(COOK, begun)).toMatchObject({ completed: true });
  expect(await begun.hiredCount()).toBe(1);

  const late = await agreed(BOSS, COOK);
  await callOff(BOSS, late);
  await letPass(late.chat, 8);
  expect(await isDone(COOK, late)).toEqual(refused('engagement_not_active'));
  expect(await call(COOK, 'hire_send_message', { ...late.here, p_content: 'Hello' })).toEqual(refused('chat_closed'));
});

test('an unpaid worker says no: the clock never calls the work done, nothing is earned, and both rate', async () => {
  const job = await agreed();
  const earned = async () => (await call(COOK, 'job_v3_worker_card')).mine.earnings;
  const before = await earned();
  expect(await no(COOK, job)).toEqual(refused('engagement_not_active'));
  await isDone(BOSS, job);
  expect(await callOff(COOK, job)).toEqual(refused('work_confirmed'));
  expect([await no(BOSS, job), await no(COOK, job), await no(COOK, job)]).toEqual([
    refused('engagement_not_active'),
    { ok: true },
    { ok: true },
  ]);
  expect(await toldOf(BOSS, 'hire_confirmation', job)).toBe(1);
  await letPass(job.chat, 13);
  expect((await job.view()).work.status).toBe('disputed');
  await letPass(job.chat, 2);
  for (const who of [BOSS, COOK]) expect((await job.view(who)).rating).toMatchObject({ can_rate: true });
  expect(await job.engagements()).toMatchObject([{ status: 'cancelled' }]);
  expect(await earned()).toBe(before);

  const rating = {
    p_direction: 'worker_rates_employer',
    p_scores: { payment: 1, respect: 5, clarity: 5, environment: 5 },
  };
  const engagement = { p_engagement_id: (await job.engagements())[0]?.id };
  expect(await call(COOK, 'job_v3_submit_rating', { ...engagement, ...rating })).toMatchObject({ ok: true });
  await letPass(job.chat, 8);
  await runJob('close_job_ratings');
  const ratings = 'select rating_direction, is_visible from job_ratings_v2 where engagement_id = $1';
  expect(await rows(ratings, engagement.p_engagement_id)).toEqual([
    { rating_direction: 'worker_rates_employer', is_visible: true },
  ]);
});

test('a quarrel that the clock has ended is settled for a week by who had said no, and by nobody else', async () => {
  const [paid, owed] = [await agreed(), await agreed()];
  for (const job of [paid, owed]) {
    await isDone(BOSS, job);
    await no(COOK, job);
    await letPass(job.chat, 15);
    expect((await job.view()).work).toBeNull();
    expect(await isDone(BOSS, job)).toEqual(refused('engagement_not_active'));
  }
  expect((await paid.view(COOK)).work).toMatchObject({ status: 'cancelled', employer_confirmed: true });
  expect(await isDone(COOK, paid)).toMatchObject({ completed: true });
  await letPass(owed.chat, 8);
  expect(await isDone(COOK, owed)).toEqual(refused('engagement_not_active'));
});

test('one side gives way: paid after all, or not done after all', async () => {
  const [paid, undone] = [await agreed(), await agreed()];
  await isDone(BOSS, paid);
  await no(COOK, paid);
  expect(await isDone(COOK, paid)).toMatchObject({ completed: true });
  await isDone(COOK, undone);
  expect(await giveIn(COOK, undone)).toEqual(refused('engagement_not_active'));
  await no(BOSS, undone);
  expect([await callOff(COOK, undone), await giveIn(BOSS, undone)]).toEqual([
    refused('work_confirmed'),
    refused('engagement_not_active'),
  ]);
  // The answer to the first press was lost: the second calls nothing off.
  for (const _press of [1, 2]) expect(await giveIn(COOK, undone)).toEqual({ ok: true });
  expect([await paid.engagements(), await undone.engagements()]).toMatchObject([
    [{ status: 'completed' }],
    [{ status: 'active' }],
  ]);
});

test('an employer who admits that he owes the money and then calls the work off is rated by the worker', async () => {
  const job = await agreed(BOSS, COOK, { p_start_date: await day(0) });
  await isDone(BOSS, job);
  await no(COOK, job);
  await letPass(job.chat, 3);
  await giveIn(BOSS, job);
  await letPass(job.chat, 3);
  expect((await job.view(COOK)).work).toMatchObject({ status: 'in_progress' });
  await callOff(BOSS, job);
  expect((await job.view(COOK)).rating).toMatchObject({ can_rate: true });
  expect(await isDone(COOK, job)).toMatchObject({ completed: false });
  expect((await job.view()).work.status).toBe('disputed');
});

test('two who say "done" at the same moment haven’t said that the money has come', async () => {
  const job = await agreed();
  const { engagement_id: p_engagement_id } = (await job.view()).work;
  const done = (who: string) => call(who, 'job_v2_complete_engagement', { p_engagement_id, p_is_answer: false });
  for (const who of [BOSS, COOK, COOK]) expect(await done(who)).toMatchObject({ completed: false });
  expect((await job.view(COOK)).work).toMatchObject({ employer_confirmed: true, worker_confirmed: false });
  expect(await isDone(COOK, job)).toMatchObject({ completed: true });
});

test('who says "done" first is asked for the money, also after the employer’s silence, and only a "no" stops the clock', async () => {
  const [answered, silent] = [await agreed(), await agreed()];
  for (const job of [answered, silent]) await isDone(COOK, job);
  expect(await isDone(BOSS, answered)).toMatchObject({ completed: false });
  await letPass(silent.chat, 7);
  for (const job of [answered, silent]) {
    expect((await job.view(COOK)).work).toMatchObject({ employer_confirmed: true, worker_confirmed: false });
    expect(await reminders(COOK, 'job_wage', job)).toBe(0);
    await letPass(job.chat, 6);
    expect(await reminders(COOK, 'job_wage', job)).toBe(1);
  }
  expect(await no(COOK, answered)).toEqual({ ok: true });
  await letPass(silent.chat, 1);
  expect([await answered.engagements(), await silent.engagements()]).toMatchObject([
    [{ status: 'disputed' }],
    [{ status: 'completed' }],
  ]);
  // Who was silent can still say so for a week, and nobody else.
  await letPass(silent.chat, 6);
  expect([await no(BOSS, silent), await no(COOK, silent)]).toEqual([refused('engagement_not_active'), { ok: true }]);
  expect(await silent.view()).toMatchObject({ is_closed: false, work: { status: 'disputed' } });
  await isDone(COOK, silent);
  expect(await no(COOK, silent)).toEqual(refused('work_completed'));
});

test('a cook who forgets to answer is booked for next Sunday in the same chat, and can still say that she wasn’t paid', async () => {
  const job = await agreed(BOSS, COOK, { p_start_date: await day(0) });
  expect(await job.propose(BOSS, 500)).toEqual(refused('deal_in_progress'));
  await isDone(BOSS, job);
  const nextSunday = await job.propose(BOSS, 600, { p_start_date: await day(9) });
  expect(await answer(COOK, nextSunday.deal_id)).toMatchObject({ ok: true });
  const { earlier_work, work } = await job.view(COOK);
  expect([earlier_work, work]).toMatchObject([
    [{ status: 'completed_by_employer', agreed_pay_paise: 50_000 }],
    { status: 'in_progress', agreed_pay_paise: 60_000 },
  ]);
  expect(await job.hiredCount()).toBe(1);

  // What she writes is about next Sunday now.
  await letPass(job.chat, 5);
  await call(COOK, 'hire_send_message', { ...job.here, p_content: 'I come at six' });
  await letPass(job.chat, 3);
  const first = { p_engagement_id: earlier_work[0].engagement_id };
  expect(
    await one(
      `select body from notifications where type = 'job_completed' and deep_link = $1`,
      `/jobs/chat/${job.chat}`,
    ),
  ).not.toContain('सौदा');
  expect((await job.view(COOK)).rating).toMatchObject({ can_rate: true, engagement_id: first.p_engagement_id });
  expect(await call(COOK, 'job_v3_dispute_work', first)).toEqual({ ok: true });
  expect(await callOff(COOK, job)).toEqual({ ok: true });
  expect(await job.view()).toMatchObject({ conversation: { closed_at: null }, earlier_work: [{ status: 'disputed' }] });
  expect(await call(COOK, 'job_v2_complete_engagement', first)).toMatchObject({ completed: true });
  expect(await job.view()).toMatchObject({ close_reason: 'completed', earlier_work: [] });
});

test('a first day that both call unpaid stays open, however often the two agree on another', async () => {
  const job = await agreed();
  await isDone(BOSS, job);
  await answer(COOK, (await job.propose(BOSS, 600)).deal_id);
  const first = { p_engagement_id: (await job.view()).earlier_work[0].engagement_id };
  await call(COOK, 'job_v3_dispute_work', first);
  await call(BOSS, 'job_v3_give_in', first);
  await isDone(BOSS, job);
  await answer(COOK, (await job.propose(BOSS, 700)).deal_id);
  expect(await job.view(COOK)).toMatchObject({
    earlier_work: [
      { status: 'in_progress', agreed_pay_paise: 50_000 },
      { status: 'completed_by_employer', agreed_pay_paise: 60_000 },
    ],
    work: { status: 'in_progress', agreed_pay_paise: 70_000 },
  });
});

test('daily work of which nobody says a word for 60 days goes on at one tap, and then both can rate', async () => {
  const job = await agreed();
  await letPass(job.chat, 60);
  for (const who of [BOSS, COOK])
    expect(await job.view(who)).toMatchObject({ is_closed: false, work: { status: 'cancelled' }, rating: null });
  // The answer to the first press was lost.
  for (const _press of [1, 2]) expect(await goesOn(COOK, job)).toEqual({ ok: true });
  expect(await toldOf(BOSS, 'hire_confirmation', job)).toBe(2); // a day before it was counted as over, and now
  expect(await job.view()).toMatchObject({ active_deal: null, work: { status: 'in_progress' } });
  await letPass(job.chat, 28);
  expect((await job.view()).work.status).toBe('in_progress');
  for (const who of [BOSS, COOK]) await isDone(who, job);
  for (const who of [BOSS, COOK]) expect((await job.view(who)).rating).toMatchObject({ can_rate: true });
});

test('who is asked after a silent month answers with a tap, and silence alone opens no rating', async () => {
  const job = await agreed();
  await letPass(job.chat, 28);
  expect((await job.view()).work.reminded_at).toBeNull();
  await letPass(job.chat, 1);
  expect((await job.view()).work.reminded_at).not.toBeNull();
  expect(await goesOn(BOSS, job)).toEqual({ ok: true });
  expect((await job.view()).work).toMatchObject({ status: 'in_progress', reminded_at: null });
  await letPass(job.chat, 31);
  expect(await job.view()).toMatchObject({ work: { status: 'cancelled' }, rating: null });
  await letPass(job.chat, 60);
  expect(await job.view()).toMatchObject({ is_closed: true, work: null, rating: null });
  expect(await goesOn(BOSS, job)).toEqual(refused('engagement_not_active'));
});

test('"done" before the first day ends nothing: silence counts from that day, and the unpaid can say no', async () => {
  const [early, unpaid] = [
    await agreed(BOSS, COOK, { p_start_date: await day(10) }),
    await agreed(BOSS, COOK, { p_start_date: await day(10) }),
  ];
  for (const job of [early, unpaid]) expect(await isDone(BOSS, job)).toMatchObject({ completed: false });
  expect(await no(COOK, unpaid)).toEqual({ ok: true });
  await letPass(early.chat, 16);
  expect((await early.view()).work.status).toBe('completed_by_employer');
  await letPass(early.chat, 2);
  expect(await early.engagements()).toMatchObject([{ status: 'completed' }]);
});

test('who waits for an answer about the next time hears that the employer is gone', async () => {
  const employer = 'nitin_khare';
  const job = await agreed(employer, COOK);
  for (const who of [employer, COOK]) await isDone(who, job);
  expect(await job.propose(COOK, 500)).toMatchObject({ ok: true });
  await rows('update profiles set is_banned = true where handle = $1', employer);
  expect(
    await one(`select count(*)::int from notifications where type = 'partner_gone' and user_id = $1`, await idOf(COOK)),
  ).toBe(1);
});

test('two who end a maid’s job by mistake on payday read how to agree on it anew, and do', async () => {
  const job = await agreed(BOSS, COOK, { p_pay_unit: 'per_month', p_start_date: await day(0) });
  await letPass(job.chat, 40);
  expect(await callOff(BOSS, job)).toEqual(refused('work_runs'));
  for (const who of [BOSS, COOK]) await isDone(who, job);
  const told = await rows(
    `select translations -> 'hi' ->> 'body' as body from notifications
     where type = 'job_completed' and deep_link = $1 and user_id = $2`,
    ...[`/jobs/chat/${job.chat}`, await idOf(COOK)],
  );
  expect(told).toEqual([{ body: expect.stringMatching(/^Ritu Saxena। .*"सौदा" दबाकर फिर से तय करें/) }]);
  await answer(BOSS, (await job.propose(COOK, 500, { p_pay_unit: 'per_month' })).deal_id);
  await letPass(job.chat, 40);
  expect(await job.view()).toMatchObject({ is_closed: false, work: { status: 'in_progress' } });
});

test('a maid who says too early that her job has ended takes it back, also after the employer alone was reminded', async () => {
  const job = await agreed(BOSS, COOK, { p_pay_unit: 'per_month', p_start_date: await day(0) });
  await isDone(COOK, job);
  await letPass(job.chat, 6);
  for (const [who, times] of [
    [BOSS, 1],
    [COOK, 0],
  ] as const)
    expect(await reminders(who, 'job_second_mark', job), who).toBe(times);
  expect(await goesOn(BOSS, job)).toEqual(refused('engagement_not_active'));
  for (const _press of [1, 2]) expect(await goesOn(COOK, job)).toEqual({ ok: true });
  await letPass(job.chat, 20);
  expect((await job.view()).work).toMatchObject({ status: 'in_progress', worker_confirmed: false });
});

test('an employer’s silence or "yes" never lets them wipe out the worker’s "done"; where the work does go on, the worker says no', async () => {
  const [silent, answered] = [await agreed(), await agreed()];
  for (const job of [silent, answered]) await isDone(COOK, job);
  await letPass(silent.chat, 7);
  await isDone(BOSS, answered);
  for (const job of [silent, answered]) {
    expect(workSteps((await job.view()).work, 'employer')).toEqual([]);
    expect(await goesOn(BOSS, job)).toEqual(refused('engagement_not_active'));
  }
  await no(COOK, answered);
  expect(await giveIn(BOSS, answered)).toEqual({ ok: true });
  expect((await answered.view()).work.status).toBe('in_progress');
});

test('"done" and taken back all day rings once each; after a "no", or once it was called off, it is asked anew', async () => {
  const [job, unpaid] = [await agreed(), await agreed()];
  const told = async (who: string, title: string, { chat }: Job) =>
    one(
      `select count(*)::int from notifications where user_id = $1 and deep_link = $2 and translations -> 'en' ->> 'title' = $3`,
      ...[await idOf(who), `/jobs/chat/${chat}`, title],
    );
  for (let round = 0; round < 3; round++) for (const step of [isDone, goesOn]) await step(COOK, job);
  const isItDone = 'Is the work done? Please confirm';
  expect([await told(BOSS, isItDone, job), await told(BOSS, 'The work goes on', job)]).toEqual([1, 1]);
  await isDone(COOK, job);
  await no(BOSS, job);
  for (const step of [giveIn, isDone, goesOn]) await step(COOK, job);
  expect(await told(BOSS, isItDone, job)).toBe(2);
  await callOff(BOSS, job);
  await isDone(COOK, job);
  expect(await told(BOSS, isItDone, job)).toBe(3);

  // Said too early by the employer, and in the evening the worker is done.
  await isDone(BOSS, unpaid);
  await no(COOK, unpaid);
  await giveIn(BOSS, unpaid);
  for (const who of [COOK, BOSS]) await isDone(who, unpaid);
  expect(await told(COOK, 'Have you got your money? Please confirm', unpaid)).toBe(2);
});

test('a report decides the quarrel, and only one that was won counts against an employer', async () => {
  const employer = 'vikram_singh';
  const disputes = async () =>
    (await call(COOK, 'job_v3_employer_card', { p_user_id: await idOf(employer) })).employer.dispute_rate;
  const quarrel = async (p_decision: string | null) => {
    const job = await agreed(employer, COOK);
    await isDone(employer, job);
    await no(COOK, job);
    if (!p_decision) return job;
    // The quarrel is about the first day, though the next is done too.
    await answer(COOK, (await job.propose(employer, 600)).deal_id);
    await isDone(employer, job);
    return report(job, p_decision);
  };
  const report = async (job: Job, p_decision: string, who = COOK, p_reason = 'no_payment') => {
    await rows('update wallets set balance_paise = 100 where id = user_wallet($1)', await idOf(who));
    const { report_id: p_report_id } = await call(who, 'job_v2_file_report', {
      p_target_type: 'employer_profile',
      p_target_id: await idOf(employer),
      p_reason,
      p_description: 'He has not paid me for the whole day.',
    });
    await call('admin', 'job_v2_admin_resolve_report', { p_report_id, p_decision });
    return job;
  };
  const [open, lost, unclear] = [await quarrel(null), await quarrel('invalid'), await quarrel('inconclusive')];
  expect([await open.engagements(), await lost.engagements(), await unclear.engagements()]).toMatchObject([
    [{ status: 'disputed' }],
    [{ status: 'completed' }],
    [{ status: 'disputed' }],
  ]);
  expect(await disputes()).toBe(0);
  const won = await quarrel('valid');
  expect(await won.engagements()).toMatchObject([{ status: 'cancelled' }]);
  expect(await lastWords(won)).toContain('Rate each other');
  const share = await disputes();
  expect(share).toBeGreaterThan(0);

  const calledOff = await agreed(employer, OTHER);
  await callOff(employer, calledOff);
  await report(calledOff, 'valid', OTHER);
  expect((await calledOff.view(OTHER)).rating).toMatchObject({ can_rate: true });
  expect(await disputes()).toBeGreaterThan(share);

  // What else is reported of somebody gives them no say about work that never was.
  const neverBegan = await agreed(employer, OTHER);
  await callOff(OTHER, neverBegan);
  await report(neverBegan, 'valid', OTHER, 'harassment');
  expect((await neverBegan.view(employer)).rating).toBeNull();
});

test('an employer whose report does not hold has the work done, and the worker is still asked for the money', async () => {
  const job = await agreed(BOSS, COOK);
  await isDone(COOK, job);
  await no(BOSS, job);
  await rows('update wallets set balance_paise = 100 where id = user_wallet($1)', await idOf(BOSS));
  const { report_id: p_report_id } = await call(BOSS, 'job_v2_file_report', {
    p_target_type: 'worker_profile',
    p_target_id: await one('select id from job_worker_profiles where user_id = $1', await idOf(COOK)),
    p_reason: 'fraud',
    p_description: 'She never came, and says that she did.',
  });
  await call('admin', 'job_v2_admin_resolve_report', { p_report_id, p_decision: 'invalid' });
  expect((await job.view(COOK)).work).toMatchObject({ employer_confirmed: true, worker_confirmed: false });
  await isDone(COOK, job);
  expect(await job.engagements()).toMatchObject([{ status: 'completed' }]);
});

test('nine days after it was agreed on, work by the hour, day or month can’t be wiped out by a tap, and a painter who never came can', async () => {
  // A deal's own units, those of a worker's rate, and the none of a hire about which nothing was said.
  const units = new Set([...PAY_UNIT_OPTIONS, ...PAY_UNITS].map(({ value }) => value)).add('');
  for (const unit of units) {
    const job = await agreed(BOSS, COOK, unit ? { p_pay_unit: unit } : {});
    if (!unit) await rows('update job_engagements set pay_unit = null where conversation_id = $1', job.chat);
    await letPass(job.chat, 9);
    const runs = ['per_hour', 'per_day', 'per_month', ''].includes(unit);
    expect(workSteps((await job.view()).work, 'employer'), unit).toEqual(runs ? ['done'] : ['done', 'callOff']);
    expect(await job.move('rejected', { p_force: true }), unit).toMatchObject(
      runs ? refused('work_runs') : { ok: true },
    );
  }
});

test('who takes back that called-off work was done leaves it called off', async () => {
  const job = await agreed(BOSS, COOK, { p_start_date: await day(0) });
  await callOff(BOSS, job);
  await isDone(COOK, job);
  for (const _press of [1, 2]) expect(await giveIn(COOK, job)).toEqual({ ok: true });
  expect(await job.engagements()).toMatchObject([{ status: 'cancelled' }]);
  expect(await job.hiredCount()).toBe(0);
  expect(await isDone(COOK, job)).toEqual(refused('engagement_not_active'));
});

test('a proposal can be taken back, by who has made it', async () => {
  const job = await meet(BOSS, COOK);
  const { deal_id } = await job.propose(BOSS, 500);
  expect([await answer(COOK, deal_id, 'withdraw'), await answer(BOSS, deal_id, 'reject')]).toEqual([
    refused('invalid_action'),
    refused('own_deal'),
  ]);
  for (const _press of [1, 2]) expect(await answer(BOSS, deal_id, 'withdraw')).toMatchObject({ status: 'cancelled' });
  expect(await answer(COOK, deal_id)).toEqual(refused('deal_not_open'));
});

test('the last place taken, or the post closed, ends the proposals to all others, also at the same moment', async () => {
  const ask = async (card: unknown, worker: string) => {
    const { conversation_id } = await call(worker, 'job_v3_open_application_chat', {
      p_application_id: await apply(worker, card),
    });
    const proposal = { p_conversation_id: conversation_id, p_agreed_pay_paise: 50_000, p_pay_unit: 'per_day' };
    return (await call(BOSS, 'hire_propose_deal', proposal)).deal_id;
  };
  for (let round = 0; round < 4; round++) {
    const card = await postCard(BOSS);
    const [first, second] = [await ask(card, COOK), await ask(card, OTHER)];
    const answers = await Promise.all([answer(COOK, first), answer(OTHER, second)]);
    expect(answers.map(({ error }) => error ?? 'done').sort()).toEqual(['deal_not_open', 'done']);
    expect(await one('select hired_count from job_cards_v2 where id = $1', card)).toBe(1);
  }
  const card = await postCard(BOSS);
  const asked = await ask(card, COOK);
  await (await as(BOSS)).from('job_cards_v2').update({ status: 'filled' }).eq('id', card).throwOnError();
  expect(await answer(COOK, asked)).toEqual(refused('deal_not_open'));
});

test('nobody accepts a proposal whose day is over or whose author is banned; by the month it stands for a week', async () => {
  const today = { p_start_date: await day(0) };
  const daily = await meet(BOSS, COOK);
  const monthly = await meet(BOSS, COOK);
  const byTheDay = (await daily.propose(BOSS, 500, today)).deal_id;
  const byTheMonth = (await monthly.propose(BOSS, 9000, { ...today, p_pay_unit: 'per_month' })).deal_id;
  expect(await daily.propose(COOK, 500, { p_start_date: await day(-1) })).toEqual(refused('deal_day_over'));
  for (const job of [daily, monthly])
    await rows('update hire_deals set start_date = start_date - 1 where conversation_id = $1', job.chat);
  expect((await daily.view(COOK)).active_deal).toBeNull();
  expect(await answer(COOK, byTheDay)).toEqual(refused('deal_not_open'));
  await runJob('end_silent_proposals');
  expect(await one('select status from hire_deals where id = $1', byTheDay)).toBe('cancelled');

  const ban = (isBanned: boolean) => rows('update profiles set is_banned = $1 where handle = $2', isBanned, BOSS);
  await ban(true);
  expect(await answer(COOK, byTheMonth)).toEqual(refused('deal_not_open'));
  await ban(false);
  expect(await answer(COOK, byTheMonth)).toMatchObject({ ok: true });
});

test('a block keeps nobody in a deal, nor in a proposal', async () => {
  const [employer, worker] = ['thomas_dsouza', 'abhi_tiwari'];
  const [proposed, work] = [await meet(employer, worker), await agreed(employer, worker)];
  const { deal_id } = await proposed.propose(employer, 500);
  await call(employer, 'chat_block_user', { p_other: await idOf(worker) });
  expect(await answer(worker, deal_id, 'reject')).toMatchObject({ status: 'rejected' });
  expect(await callOff(worker, work)).toEqual({ ok: true });
});

test('while the work runs, its people reach each other whatever became of cards, posts and unlocks', async () => {
  const worker = 'ravi_bharti';
  const job = await agreed(BOSS, worker);
  const [boss, id] = [await idOf(BOSS), await idOf(worker)];
  await rows(
    `insert into worker_contacts (user_id, share_contact, contact_phone) values ($1, true, '+919876543210')
     on conflict (user_id) do update set share_contact = true, contact_phone = excluded.contact_phone`,
    id,
  );
  await rows(`delete from item_unlocks where user_id = any ($1)`, [boss, id]);
  await rows('update job_worker_profiles set is_active = false where user_id = $1', id);
  await rows(`update job_cards_v2 set status = 'filled' where id = $1`, job.card);
  const contact = () => call(BOSS, 'job_v3_worker_card', { p_user_id: id });
  const place = async () => (await call(worker, 'job_v3_card_detail', { p_card_id: job.card })).can_see_full;
  expect([await contact(), await place()]).toMatchObject([{ contact: { phone: '+919876543210' } }, true]);
  await callOff(worker, job);
  expect([await contact(), await place()]).toMatchObject([refused('card_unavailable'), false]);
  await rows('update job_worker_profiles set is_active = true where user_id = $1', id);
});

test('work that an employer has entered by hand opens nobody’s number, and the worker can end it', async () => {
  const worker = 'harish_patel';
  const id = await idOf(worker);
  await rows(
    `insert into worker_contacts (user_id, share_contact, contact_phone) values ($1, true, '+919876543211')
     on conflict (user_id) do update set share_contact = true, contact_phone = excluded.contact_phone`,
    id,
  );
  const job = await meet(BOSS, worker);
  const work = { worker_id: id, job_card_id: job.card, category_group: 'Others', role: 'Gardener' };
  const { data } = await (await as(BOSS)).from('job_engagements').insert(work).select('id').single().throwOnError();
  expect((await call(BOSS, 'job_v3_worker_card', { p_user_id: id })).contact).toBeNull();
  const engagement = { p_engagement_id: data?.id };
  await call(BOSS, 'job_v2_complete_engagement', engagement);
  expect(await call(worker, 'job_v3_dispute_work', engagement)).toEqual({ ok: true });
  expect(await job.engagements()).toMatchObject([{ status: 'cancelled' }]);
  expect(await call(BOSS, 'job_v2_get_engagement_rating_status', engagement)).toBeNull();
});

test('a chat whose other side has left is closed, and can be deleted', async () => {
  const job = await meet(BOSS, COOK);
  const deletable = () => call(BOSS, 'chat_thread_deletable', { p_thread_kind: 'hire', p_thread_id: job.chat });
  expect(await deletable()).toMatchObject({ deletable: false });
  await rows('update hire_conversations set worker_id = null where id = $1', job.chat);
  expect([await job.view(), await deletable()]).toMatchObject([
    { is_closed: true, other_party: null },
    { deletable: true },
  ]);
});
