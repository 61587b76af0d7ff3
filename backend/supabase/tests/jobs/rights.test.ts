import { expect, test } from 'vitest';
import { hiringBackend, refused } from './hiringSupport';

const { rows, one, idOf, as, call, postCard, meet } = hiringBackend();
const [BOSS, WORKER, STRANGER] = ['ritu_saxena', 'rajesh_pal', 'thomas_dsouza'];
const REPAIRS = 'Technicians & Repairs (Blue Collar)';

const mark = async (handle: string, change: string) =>
  rows(`update profiles set ${change} where id = $1`, await idOf(handle));
const heard = async (handle: string, type: string) =>
  one('select count(*)::int from notifications where user_id = $1 and type = $2', await idOf(handle), type);
/** 'done', or the code of the refusal, whether it was answered or raised. */
const outcome = async (reply: PromiseLike<{ error?: unknown }>) => {
  const { error } = await Promise.resolve(reply).catch((error: Error) => ({ error }));
  return error ? String((error as Error).message ?? error).split(':')[0] : 'done';
};
const offer = (worker: string, card: unknown) =>
  rows('insert into job_offers (job_card_id, worker_id) select $2, id from profiles where handle = $1', worker, card);

/** Tries what begins something new with the boss, and one thing with nobody in particular. */
async function begin(who: string) {
  const [p_card_id, old] = [await postCard(BOSS), await postCard(who)];
  await offer(who, p_card_id);
  await rows(`update job_cards_v2 set status = 'expired' where id = $1`, old);
  const client = await as(who);
  const work = { p_category_group: 'Others', p_role: 'Gardener' };
  const parcel = { pickup_address: 'Here', drop_address: 'There', item_description: 'A box', delivery_fee_paise: 5000 };
  return {
    ask: await outcome(call(who, 'job_v2_add_card_comment', { p_card_id, p_comment_text: 'Is it far?' })),
    apply: await outcome(call(who, 'job_v2_apply_to_card', { p_card_id })),
    hire: await outcome(call(who, 'hire_start_conversation', { ...work, p_worker_id: await idOf('harish_patel') })),
    parcel: await outcome(client.from('job_delivery_requests').insert({ ...parcel, receiver_id: await idOf(BOSS) })),
    repost: await outcome(call(who, 'job_v3_repost_card', { p_card_id: old })),
    post: await outcome(
      client.from('job_requests').insert({ side: 'want_work', city_id: 'prayagraj', title: 'Any work at all' }),
    ),
  };
}
const all = (told: string) => ({ ask: told, apply: told, hire: told, parcel: told, repost: told, post: told });

test('who is on hold or banned from jobs begins nothing new, and ends what is under way', async () => {
  const job = await meet(BOSS, WORKER);
  await job.move('hired');
  const other = await meet(WORKER, 'ravi_bharti');
  expect(await begin(WORKER)).toEqual(all('done'));

  await mark(WORKER, 'is_frozen = true');
  expect(await begin(WORKER)).toEqual(all('account_frozen'));
  expect(await other.propose(WORKER, 500)).toMatchObject(refused('account_frozen'));
  await mark(WORKER, 'is_frozen = false');

  const ban = async (banned: boolean) =>
    rows(
      `insert into job_employer_profiles (user_id, is_banned) values ($1, $2)
       on conflict (user_id) do update set is_banned = excluded.is_banned`,
      await idOf(WORKER),
      banned,
    );
  await ban(true);
  expect(await begin(WORKER)).toEqual(all('account_banned'));
  expect(await other.propose(WORKER, 500)).toMatchObject(refused('account_banned'));
  expect(await call(WORKER, 'hire_send_urgent_alert', other.here)).toMatchObject(refused('account_banned'));
  expect(await other.move('shortlisted')).toMatchObject({ ok: true });
  expect(await other.move('hired')).toMatchObject(refused('account_banned'));

  await mark(WORKER, 'is_frozen = true');
  expect(await call(WORKER, 'hire_send_message', { ...job.here, p_content: 'Done by noon' })).toMatchObject({
    ok: true,
  });
  const work = { p_engagement_id: (await job.engagements())[0]?.id };
  for (const who of [BOSS, WORKER])
    expect(await call(who, 'job_v2_complete_engagement', work)).toMatchObject({ ok: true });
  const scores = { payment: 9, respect: 9, clarity: 9, environment: 9 };
  const rating = { ...work, p_direction: 'worker_rates_employer', p_scores: scores };
  expect(await call(WORKER, 'job_v3_submit_rating', rating)).toMatchObject({ ok: true });
  await mark(WORKER, 'is_frozen = false');
  await ban(false);
});

test('no words, purchases or parcels reach whoever has blocked the sender', async () => {
  const buy = async (p_unlock_type: string, p_target_id: unknown) =>
    outcome(call(STRANGER, 'job_v2_unlock_card', { p_unlock_type, p_target_id }));
  await rows('update wallets set balance_paise = 100 where id = user_wallet($1)', await idOf(STRANGER));
  const worker = (await call(WORKER, 'job_v3_worker_card')).worker.worker_profile_id;
  await call(BOSS, 'chat_block_user', { p_other: await idOf(STRANGER) });
  await call(WORKER, 'chat_block_user', { p_other: await idOf(STRANGER) });
  expect([await buy('job_card', await postCard(BOSS)), await buy('worker_profile', worker)]).toEqual([
    'person_unreachable',
    'person_unreachable',
  ]);
  expect(await one('select balance_paise::int from wallets where id = user_wallet($1)', await idOf(STRANGER))).toBe(
    100,
  );

  // A number is sold with the post, unless its employer wants to be reached in the app alone.
  const posted = await postCard(BOSS);
  await offer('ravi_bharti', posted);
  const share = async (shares: boolean) =>
    rows(
      `insert into worker_contacts (user_id, share_contact) values ($1, $2)
       on conflict (user_id) do update set share_contact = excluded.share_contact`,
      await idOf(BOSS),
      shares,
    );
  const number = async () =>
    (await call('ravi_bharti', 'job_v3_card_detail', { p_card_id: posted })).card.contact_phone;
  await share(true);
  expect(await number()).toMatch(/^\+91/);
  await share(false);
  expect(await number()).toBeNull();

  expect(await begin(STRANGER)).toEqual({ ...all('person_unreachable'), hire: 'done', repost: 'done', post: 'done' });
  const card = await postCard(STRANGER);
  const invitation = { p_job_card_id: card, p_worker_user_id: await idOf(WORKER) };
  const opening = { p_worker_id: await idOf(WORKER), p_category_group: REPAIRS, p_role: 'Electrician' };
  expect([
    await outcome(call(STRANGER, 'job_v3_invite_worker', invitation)),
    await outcome(call(STRANGER, 'hire_start_conversation', opening)),
  ]).toEqual(['person_unreachable', 'person_unreachable']);
});

test('one stranger can’t flood another by questions, proposals, conversations or changes of mind', async () => {
  const card = await postCard('lakshmi_nair');
  await offer('ravi_bharti', card);
  const ask = () => call('ravi_bharti', 'job_v2_add_card_comment', { p_card_id: card, p_comment_text: 'And the pay?' });
  for (let nth = 0; nth < 30; nth++) await ask();
  expect(await ask()).toMatchObject(refused('enough_for_today'));
  expect(await heard('lakshmi_nair', 'comment_new')).toBe(15);

  const job = await meet('harish_patel', 'suresh_gaud');
  for (let nth = 0; nth < 20; nth++) await job.propose('harish_patel', 500 + nth);
  expect(await heard('suresh_gaud', 'hire_deal')).toBe(15);
  for (let nth = 0; nth < 10; nth++) await job.move(nth % 2 ? 'viewed' : 'shortlisted');
  expect([
    await heard('suresh_gaud', 'job_application_viewed'),
    await heard('suresh_gaud', 'job_application_shortlisted'),
  ]).toEqual([1, 1]);

  await rows(`insert into app_config (key, value) values ('conversations_a_day', '3')`);
  const start = async (nth: number) =>
    call('kabir_dg', 'hire_start_conversation', {
      p_worker_id: await idOf(WORKER),
      p_category_group: 'Others',
      p_role: `Work ${nth}`,
    });
  for (const nth of [1, 2, 3, 3]) expect(await start(nth)).toMatchObject({ ok: true });
  expect(await start(4)).toMatchObject(refused('enough_for_today'));
});
