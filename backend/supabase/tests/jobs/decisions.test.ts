import { expect, test } from 'vitest';
import { hiringBackend } from './hiringSupport';

const { rows, one, idOf, call, postCard, as } = hiringBackend();
const POSTER = 'lakshmi_nair';

/** 'done', or the code of the refusal, whether it was answered or raised. */
const outcome = (reply: Promise<{ error?: string } | null>) =>
  reply.then(
    (answer) => answer?.error ?? 'done',
    ({ message }: Error) => message.split(':')[0],
  );

const standing = async (handle: string) =>
  (
    await rows(
      `select reputation, trust_rank, balance_paise::int as credits, rating_adjustment::float,
         (select count(*)::int from standing_changes where user_id = profiles.id and is_strike) as strikes
       from profiles join wallets on wallets.id = user_wallet(profiles.id)
       left join job_employer_profiles on job_employer_profiles.user_id = profiles.id
       where handle = $1`,
      handle,
    )
  )[0] as Record<'reputation' | 'trust_rank' | 'credits' | 'rating_adjustment' | 'strikes', number>;

async function report(who: string, p_target_id: unknown, p_reason = 'fraud', p_evidence_urls: string[] = []) {
  await rows('update wallets set balance_paise = 10 where id = user_wallet($1)', await idOf(who));
  const words = { p_reason, p_description: 'They asked me for money on the phone.', p_evidence_urls };
  return (await call(who, 'job_v2_file_report', { p_target_type: 'job_card', p_target_id, ...words })).report_id;
}

const resolve = (who: string, p_report_id: string, p_decision = 'valid') =>
  call(who, 'job_v2_admin_resolve_report', { p_report_id, p_decision });

test('a fine is told without a zero', async () => {
  const id = await idOf('mohit_jaiswal');
  await rows('update wallets set balance_paise = 200 where id = user_wallet($1)', id);
  await call('admin', 'job_v2_admin_penalty', { p_target_user_id: id, p_nc_amount: 5, p_reason: 'Spam' });
  const told = `select translations #>> '{en,body}' as said from notifications where type = 'job_penalty' and user_id = $1`;
  expect(await rows(told, id)).toEqual([{ said: 'Spam · -5 NC' }]);
});

test('three reports of one job are decided together, with one penalty, and undone whole when it comes back', async () => {
  await rows('update wallets set balance_paise = 200 where id = user_wallet($1)', await idOf(POSTER));
  await rows('insert into job_employer_profiles (user_id) values ($1) on conflict do nothing', await idOf(POSTER));
  const card = await postCard(POSTER);
  const before = await standing(POSTER);
  const reporters = ['nitin_khare', 'kabir_dg', 'harish_patel'];
  const reports: string[] = [];
  for (const who of reporters) reports.push(await report(who, card));

  const answers = await Promise.all(reports.map((id) => resolve('admin', id)));
  expect(answers.map(({ error }) => error).sort()).toEqual(['already_decided', 'already_decided', undefined]);
  expect(await standing(POSTER)).toEqual({
    ...before,
    reputation: before.reputation - 50,
    credits: before.credits - 50,
    rating_adjustment: before.rating_adjustment - 1,
    strikes: before.strikes + 1,
  });
  for (const who of reporters) expect(await standing(who)).toMatchObject({ credits: 15 });

  const moderate = (p_action: string) => call('admin', 'admin_jobs_moderate', { p_card_id: card, p_action });
  await moderate('relist');
  expect(await standing(POSTER)).toEqual(before);
  // A later removal counts again, and goes with the next return.
  await moderate('remove');
  expect(await standing(POSTER)).toEqual({ ...before, strikes: before.strikes + 1 });
  await moderate('relist');
  expect(await standing(POSTER)).toEqual(before);
});

test('a job that an admin flags waits for review until the flag is gone', async () => {
  const card = await postCard(POSTER);
  const waits = () => one('select exists (select from job_cards_to_review where id = $1)', card);
  for (const [p_action, isWaiting] of [
    ['flag', true],
    ['unflag', false],
  ]) {
    await call('admin', 'admin_jobs_moderate', { p_card_id: card, p_action });
    expect(await waits()).toBe(isWaiting);
  }
});

test('a report keeps the reporter’s own evidence, also by a signed address, and nobody else’s', async () => {
  const card = await postCard(POSTER);
  const store = 'http://localhost:8765/storage/v1/object/sign/job-documents';
  const evidence = async (owner: string) => `${store}/${await idOf(owner)}/evidence/a.jpg?token=a.b.c`;
  const own = await evidence('nitin_khare');
  const id = await report('nitin_khare', card, 'fraud', [await evidence(POSTER), own]);
  expect(await one('select evidence_urls from job_reports_v2 where id = $1', id)).toEqual([own]);
});

test('an application that is withdrawn counts no longer', async () => {
  const card = await postCard(POSTER);
  await rows('insert into job_offers (job_card_id, worker_id) values ($1, $2)', card, await idOf('rajesh_pal'));
  const counted = () => one('select total_applications from job_cards_v2 where id = $1', card);
  const { application_id } = await call('rajesh_pal', 'job_v2_apply_to_card', { p_card_id: card });
  expect(await counted()).toBe(1);
  await call('rajesh_pal', 'job_v2_withdraw_application', { p_application_id: application_id });
  expect(await counted()).toBe(0);
});

test('admins neither see nor decide what concerns them, but take down their own', async () => {
  const [admin, card] = [await idOf('meera_joshi'), await postCard('meera_joshi')];
  const p_report_id = await report('nitin_khare', card);
  const own = await one(
    `insert into job_worker_documents (user_id, worker_profile_id, document_type, title, file_url)
     select $1, id, 'licence', 'Driving licence', 'https://files.test/a.jpg' from job_worker_profiles limit 1 returning id`,
    admin,
  );
  const wish = await one(
    `insert into job_category_requests (requester_id, city_id, category_group, role)
     values ($1, 'prayagraj', 'Others', 'Kite maker') returning id`,
    admin,
  );
  expect((await (await as('admin')).from('job_reports_v2').select().eq('id', p_report_id)).data).toEqual([]);
  for (const [procedure, args] of [
    ['job_v2_admin_resolve_report', { p_report_id, p_decision: 'invalid' }],
    ['job_v2_mod_vote_report', { p_report_id, p_vote: 'invalid' }],
    ['admin_jobs_moderate', { p_card_id: card, p_action: 'flag' }],
    ['admin_jobs_penalize', { p_card_id: card, p_nc_amount: 1 }],
    ['job_v3_reclassify_card', { p_card_id: card, p_category_group: 'Others', p_role: 'General Helper' }],
    ['job_v2_admin_verify_document', { p_document_id: own, p_approve: true }],
    ['job_v2_admin_decide_category_request', { p_request_id: wish, p_decision: 'approved' }],
    ['job_v2_apply_config_penalty', { p_target_user_id: admin, p_config_key: 'valid_report_reward' }],
  ] as const) {
    expect([procedure, await outcome(call('admin', procedure, args))]).toEqual([procedure, 'concerns_you']);
  }
  await rows('insert into job_employer_profiles (user_id, is_banned) values ($1, true)', admin);
  expect(await outcome(call('admin', 'job_v2_admin_lift_ban', { p_id: admin, p_reason: 'It was me' }))).toBe(
    'concerns_you',
  );

  const before = await standing('meera_joshi');
  expect(await outcome(call('admin', 'admin_jobs_moderate', { p_card_id: card, p_action: 'remove' }))).toBe('done');
  expect(await standing('meera_joshi')).toEqual(before);
});
