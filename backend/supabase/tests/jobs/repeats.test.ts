import { expect, test } from 'vitest';
import { hiringBackend } from './hiringSupport';

const { rows, one, idOf, as, call, postCard, meet, finishWork } = hiringBackend();
const [BOSS, WORKER] = ['ritu_saxena', 'rajesh_pal'];

/** How many rows each table holds, but for the ledger of repeats itself. */
async function contents() {
  const tables = await rows(
    `select relname from pg_stat_user_tables where schemaname = 'public' and relname <> 'counted_tries' order by relname`,
  );
  const counts = tables.map(({ relname }) => `select '${relname}' as name, count(*)::int from public."${relname}"`);
  return Object.fromEntries((await rows(counts.join(' union all '))).map(({ name, count }) => [name, count]));
}

test('what is sent again after a lost answer is written once, and answered as before', async () => {
  const [job, done, card] = [await meet(BOSS, WORKER), await finishWork(BOSS, WORKER), await postCard(BOSS)];
  await rows('insert into job_offers (job_card_id, worker_id) values ($1, $2)', card, await idOf(WORKER));
  await rows('update wallets set balance_paise = 100 where id = user_wallet($1)', await idOf(WORKER));
  const [boss, worker] = [await idOf(BOSS), await idOf(WORKER)];
  const work = { p_category_group: 'Others', p_role: 'Gardener' };
  const scores = { payment: 9, respect: 9, clarity: 9, environment: 9 };

  const [offered, invited] = [await meet(BOSS, 'suresh_gaud'), await postCard(BOSS)];
  const { deal_id } = await offered.propose(BOSS, 500);
  const invitation = { p_job_card_id: invited, p_worker_user_id: worker };
  const { invite_id } = await call(BOSS, 'job_v3_invite_worker', invitation);

  for (const [who, procedure, args] of [
    [WORKER, 'job_v2_add_card_comment', { p_card_id: card, p_comment_text: 'Is it far?' }],
    [WORKER, 'job_v2_apply_to_card', { p_card_id: card }],
    [BOSS, 'hire_propose_deal', { ...job.here, p_agreed_pay_paise: 50_000, p_pay_unit: 'per_day' }],
    [BOSS, 'hire_send_urgent_alert', job.here],
    ['suresh_gaud', 'hire_respond_deal', { p_deal_id: deal_id, p_action: 'accept' }],
    [WORKER, 'job_v3_respond_invite', { p_invite_id: invite_id, p_action: 'accepted' }],
    [BOSS, 'hire_start_conversation', { p_worker_id: worker, ...work, p_scoping_data: { work_desc: 'Dig' } }],
    [BOSS, 'job_v3_invite_worker', { p_job_card_id: card, p_worker_user_id: await idOf('ravi_bharti') }],
    [WORKER, 'job_v3_submit_rating', { ...done.engagement, p_direction: 'worker_rates_employer', p_scores: scores }],
    [
      WORKER,
      'job_v2_add_profile_comment',
      { ...done.engagement, p_target_type: 'employer', p_target_user_id: boss, p_comment_text: 'Paid at once' },
    ],
    [
      WORKER,
      'job_v2_submit_category_request',
      { p_city_id: 'prayagraj', p_action: 'add', ...work, p_role: 'Kite maker' },
    ],
  ] as const) {
    const client = await as(who);
    const send = async () => (await client.rpc(procedure, args).setHeader('x-write-key', procedure)).data;
    const first = await send();
    expect([procedure, first.ok]).toEqual([procedure, true]);
    const before = await contents();
    const second = await send();
    expect([procedure, { ...second, resumed: first.resumed }]).toEqual([
      procedure,
      { ...first, resumed: first.resumed },
    ]);
    expect([procedure, await contents()]).toEqual([procedure, before]);
  }
});

test('a post, a parcel, a document and an answered form go in once', async () => {
  const client = await as(WORKER);
  const { data } = await client
    .from('job_worker_profiles')
    .select('id')
    .eq('user_id', await idOf(WORKER))
    .single();
  const form = await client.from('app_form_schemas').select('id').limit(1).single();
  for (const [table, row] of [
    ['job_requests', { side: 'want_work', city_id: 'prayagraj', title: 'Any work at all' }],
    [
      'job_delivery_requests',
      {
        ...{ receiver_id: await idOf(BOSS), pickup_address: 'Here', drop_address: 'There' },
        ...{ item_description: 'A box', delivery_fee_paise: 5000 },
      },
    ],
    [
      'job_worker_documents',
      { worker_profile_id: data?.id, document_type: 'licence', title: 'Licence', file_url: 'https://files.test/a.jpg' },
    ],
    ['app_form_responses', { schema_id: form.data?.id, module: 'jobs', side: 'seeker' }],
  ] as const) {
    const send = async () => (await client.from(table).insert(row).setHeader('x-write-key', table)).error?.message;
    expect([table, await send(), await send()]).toEqual([table, undefined, expect.stringContaining('write_key')]);
  }
});

test('a ban whose answer was lost is told once, and laid again after it was lifted', async () => {
  const worker = await idOf(WORKER);
  const admin = await as('admin');
  const ban = () =>
    admin
      .rpc('job_v2_admin_ban_worker', { p_profile_id: worker, p_reason: 'Took the money' })
      .setHeader('x-write-key', 'ban')
      .throwOnError();
  const isBanned = () => one('select is_banned from job_worker_profiles where user_id = $1', worker);
  const told = () =>
    one(`select count(*)::int from notifications where type = 'job_worker_banned' and user_id = $1`, worker);
  await ban();
  await ban();
  expect([await isBanned(), await told()]).toEqual([true, 1]);
  await admin.rpc('job_v2_admin_lift_ban', { p_id: worker, p_reason: 'A mistake' }).throwOnError();
  await ban();
  expect(await isBanned()).toBe(true);
});
