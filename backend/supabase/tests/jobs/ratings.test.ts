import { expect, test } from 'vitest';
import { hiringBackend, refused } from './hiringSupport';

const { rows, idOf, as, call, meet, finishWork, runJob } = hiringBackend();
const [BOSS, STRANGER] = ['ritu_saxena', 'nitin_khare'];
const OF_WORKER = {
  p_direction: 'employer_rates_worker',
  p_scores: { skill: 10, punctuality: 8, communication: 6, professionalism: 8, value: 6 },
  p_review_text: 'Neat work',
};
const OF_EMPLOYER = {
  p_direction: 'worker_rates_employer',
  p_scores: { payment: 9, respect: 9, clarity: 9, environment: 9 },
};
const cardOf = async (worker: string, viewer = STRANGER) =>
  call(viewer, 'job_v3_worker_card', { p_user_id: await idOf(worker) });

test('the first rating shows nowhere until the second is given', async () => {
  const worker = 'abhi_tiwari';
  const { engagement } = await finishWork(BOSS, worker);
  const rate = (who: string, rating: object) => call(who, 'job_v3_submit_rating', { ...engagement, ...rating });
  const badge = async () =>
    (await call(STRANGER, 'get_user_rating_summary', { p_user_id: await idOf(worker) })).modules.jobs;

  expect(await rate(STRANGER, OF_WORKER)).toEqual(refused('engagement_not_found'));
  expect(await rate(worker, OF_WORKER)).toEqual(refused('wrong_direction'));
  for (const skill of [0, 11, 7.5, 'x', null]) {
    expect(await rate(BOSS, { ...OF_WORKER, p_scores: { ...OF_WORKER.p_scores, skill } })).toEqual(
      refused('bad_scores'),
    );
  }
  expect(await rate(BOSS, OF_WORKER)).toEqual({ ok: true, overall: 8, both_rated: false });
  expect(await rate(BOSS, OF_WORKER)).toEqual(refused('already_rated'));
  expect(await cardOf(worker, worker)).toMatchObject({
    worker: { total_ratings: 0 },
    reviews: [],
    mine: { earnings: 50_000 },
  });
  expect(
    (await (await as(worker)).from('job_ratings_v2').select().eq('engagement_id', engagement.p_engagement_id)).data,
  ).toEqual([]);
  expect(await badge()).toMatchObject({ count: 0 });

  await rate(worker, OF_EMPLOYER);
  const card = await cardOf(worker);
  expect(card).toMatchObject({ reviews: [{ overall: 8, review_text: 'Neat work' }], mine: null });
  // A third of 32 for the rating, as one employer's alone; 1 for the job, 10 for having answered, 3.3 for the level and 4.6
  // for the card.
  expect(card.worker).toMatchObject({ rating_overall: 8, rating_skill: 10, profile_completeness: 91, skill_score: 30 });
  expect(await badge()).toMatchObject({ avg_5: 4, count: 1, axes: { skill: 5 } });
  expect(await call(STRANGER, 'job_v3_employer_card', { p_user_id: await idOf(BOSS) })).toMatchObject({
    employer: { rating_overall: 9, rating_payment: 9 },
  });
  expect(await call(worker, 'user_activity_counts', { p_user_id: await idOf(worker) })).toMatchObject({
    jobs_completed: 1,
  });
});

test('a worker has a day to answer before an enquiry lowers the response rate', async () => {
  const worker = 'harish_patel';
  const rate = async () => (await cardOf(worker)).worker.response_rate;
  const ask = async (employer: string) => {
    const job = await meet(employer, worker);
    await job.propose(employer, 500);
    return job;
  };
  const answered = await ask(BOSS);
  expect(await rate()).toBeNull();
  await call(worker, 'hire_send_message', { ...answered.here, p_content: 'Yes' });
  const late = await ask('vikram_singh');
  expect([await runJob('count_unanswered_enquiries'), await rate()]).toEqual([0, 1]);
  await rows(`update hire_conversations set employer_wrote_at = now() - interval '1 day' where id = $1`, late.chat);
  expect([await runJob('count_unanswered_enquiries'), await rate()]).toEqual([1, 0.5]);
  await call(worker, 'hire_send_message', { ...late.here, p_content: 'Sorry, only now' });
  expect([await runJob('count_unanswered_enquiries'), await rate()]).toEqual([0, 1]);

  // Who is hired and just comes has answered too.
  const silent = await meet(BOSS, worker);
  await silent.move('hired', { p_message: 'Come at nine' });
  await rows(`update hire_conversations set employer_wrote_at = now() - interval '1 day' where id = $1`, silent.chat);
  expect([await runJob('count_unanswered_enquiries'), await rate()]).toEqual([0, 1]);
  await rows(
    `update job_engagements set status = 'completed', completed_at = now() where conversation_id = $1`,
    silent.chat,
  );
  expect([await runJob('count_unanswered_enquiries'), await rate()]).toEqual([1, 1]);
});

test('after seven days the missing side gets one default, and the given rating shows', async () => {
  const worker = 'anjali_bind';
  const { engagement } = await finishWork(BOSS, worker);
  await call(BOSS, 'job_v3_submit_rating', { ...engagement, ...OF_WORKER });
  await rows(
    `update job_engagements set completed_at = now() - interval '8 days' where id = $1`,
    engagement.p_engagement_id,
  );
  expect(await call(worker, 'job_v3_submit_rating', { ...engagement, ...OF_EMPLOYER })).toEqual(
    refused('window_expired'),
  );

  expect([await runJob('close_job_ratings'), await runJob('close_job_ratings')]).toEqual([1, 0]);
  const defaults = 'select rating_direction, overall_score::int from job_ratings_v2 where is_default_rating';
  expect(await rows(defaults)).toEqual([{ rating_direction: 'worker_rates_employer', overall_score: 7 }]);
  expect(await cardOf(worker)).toMatchObject({ worker: { rating_overall: 8 }, reviews: [{ overall: 8 }] });
  const { reviews } = await call(STRANGER, 'job_v3_employer_card', { p_user_id: await idOf(BOSS) });
  expect(reviews).not.toContainEqual(expect.objectContaining({ overall: 7 }));
});

test('the most specific active questions are asked, and only after the work', async () => {
  const job = await meet(BOSS, 'rajesh_pal');
  await job.move('hired');
  const early = { p_engagement_id: (await job.engagements())[0]?.id };
  expect(await call(BOSS, 'job_v3_engagement_rating_schema', early)).toEqual(refused('not_completed'));
  const startingWith = (first: string) =>
    `'${JSON.stringify([first, 'other'].map((key) => ({ key, label_en: key, weight: 50 })))}'`;
  await rows(`insert into app_rating_schemas (module, rater_role, scope_key, role_key, active, parameters) values
    ('jobs', 'employer', 'Others', null, true, ${startingWith('group')}),
    ('jobs', 'employer', 'Others', 'Priest', true, ${startingWith('role')}),
    ('jobs', 'employer', 'Others', 'Clown', false, ${startingWith('off')})`);
  const asked = async (p_category_group: string, p_role: string) =>
    (await call(BOSS, 'job_v3_rating_schema', { p_rater_role: 'employer', p_category_group, p_role })).parameters[0]
      .key;
  expect([
    await asked('Others', 'Priest'),
    await asked('Others', 'Clown'),
    await asked('Legal & Admin', 'Typist'),
  ]).toEqual(['role', 'group', 'skill']);
});

test('a comment needs finished work and bears the profile’s name; a like and a reply count once', async () => {
  const worker = 'rekha_devi';
  const { engagement } = await finishWork(BOSS, worker);
  const comment = {
    ...engagement,
    p_target_type: 'worker',
    p_target_user_id: await idOf(worker),
    p_comment_text: 'Always on time',
  };
  const add = (who: string, more = {}) => call(who, 'job_v2_add_profile_comment', { ...comment, ...more });
  expect(await add(STRANGER)).toEqual(refused('not_participant'));
  expect(await add(worker)).toEqual(refused('wrong_target'));
  const p_comment_id = (await add(BOSS, { p_commenter_display: 'The Mayor' })).id;
  await Promise.all([1, 2].map(() => call(STRANGER, 'job_v2_like_comment', { p_comment_id })));
  const reply = (who: string) => call(who, 'job_v2_reply_to_comment', { p_comment_id, p_reply_text: 'Thanks' });
  expect([await reply(BOSS), await reply(worker), await reply(worker)]).toEqual([
    refused('only_target_can_reply'),
    { ok: true },
    refused('already_replied'),
  ]);
  expect(
    await rows(
      'select comment.commenter_display, like_count from job_profile_comments as comment where id = $1',
      p_comment_id,
    ),
  ).toEqual([{ commenter_display: 'Ritu Saxena', like_count: 1 }]);
});

test('a rating shows the rater’s own photo, and a penalty shows on the employer’s card', async () => {
  const [employer, worker] = ['nitin_khare', 'suresh_gaud'];
  const { engagement } = await finishWork(employer, worker);
  const rate = async (ownerOfPhoto: string) =>
    call(worker, 'job_v3_submit_rating', {
      ...engagement,
      ...OF_EMPLOYER,
      p_review_photo: `http://localhost:8765/storage/v1/object/public/profile-photos/${await idOf(ownerOfPhoto)}/a.jpg`,
    });
  expect(await rate(employer)).toEqual(refused('attachment_refused'));
  expect(await rate(worker)).toMatchObject({ ok: true });

  await call(employer, 'job_v3_submit_rating', { ...engagement, ...OF_WORKER });
  const who = await idOf(employer);
  const card = () => call(worker, 'job_v3_employer_card', { p_user_id: who });
  expect((await card()).reviews[0].review_photo).toContain(await idOf(worker));
  const shown = async () => (await card()).employer.rating_overall;
  const before = await shown();
  await rows(`select job_apply_config($1, 'fraud_upheld', 'a test')`, who);
  expect(await shown()).toBeCloseTo(before - 1);
});

test('five accounts of today are one opinion, and one star from a single one counts', async () => {
  const [worker, known, miser] = ['ravi_bharti', 'vikram_singh', 'ruchi_awasthi'];
  const newcomers = ['ritu_saxena', 'nitin_khare', 'pooja_gupta', 'tanya_m', 'rohan_kapoor'];
  const setAge = (handles: string[], age: string) =>
    rows('update profiles set created_at = now() - $2::interval where handle = any ($1)', handles, age);
  await setAge(newcomers, '1 hour');
  await rows('delete from job_engagements where worker_id = $1', await idOf(worker));
  const rate = async (employer: string, by: string, score: number) => {
    const { engagement } = await finishWork(employer, by);
    const scored = ({ p_direction, p_scores }: typeof OF_WORKER | typeof OF_EMPLOYER, n: number) => ({
      ...{ ...engagement, p_direction },
      p_scores: Object.fromEntries(Object.keys(p_scores).map((key) => [key, n])),
    });
    await call(employer, 'job_v3_submit_rating', scored(OF_WORKER, score));
    return call(by, 'job_v3_submit_rating', scored(OF_EMPLOYER, score));
  };
  await rate(known, worker, 4);
  for (const newcomer of newcomers) await rate(newcomer, worker, 10);
  const { worker: card, skills } = await cardOf(worker, miser);
  expect(card).toMatchObject({ rating_overall: 7, total_ratings: 6 });
  expect(skills).toContainEqual(expect.objectContaining({ role: 'Electrician', rating: 7, total_ratings: 6 }));

  await setAge([worker], '1 hour');
  await rate(miser, worker, 1);
  const { employer } = await call(known, 'job_v3_employer_card', { p_user_id: await idOf(miser) });
  expect(employer).toMatchObject({ rating_overall: 1, total_ratings: 1 });
  await setAge([worker, ...newcomers], '90 days');
});
