import type { SupabaseClient } from '@supabase/supabase-js';
import { expect, test } from 'vitest';
import { hiringBackend } from './hiringSupport';

const { rows, one, idOf, as, guest, call, postCard, apply, meet, runJob } = hiringBackend();
const [BOSS, WORKER, ADMIN] = ['ritu_saxena', 'rajesh_pal', 'admin'];

test('a cleared or refiled post reaches the alerts that it fits, each person once', async () => {
  const alert = (role: string) =>
    call(WORKER, 'job_v3_save_search', { p_label: role, p_city_id: 'prayagraj', p_filters: { role } });
  await alert('Electrician');
  await alert('Plumber');
  const card = await postCard(BOSS);
  await rows('update job_cards_v2 set is_flagged = true where id = $1', card);
  const worker = await idOf(WORKER);
  const told = () => one(`select count(*)::int from notifications where user_id = $1 and type = 'job_alert'`, worker);
  const refile = (p_role: string) =>
    call(ADMIN, 'job_v3_reclassify_card', {
      p_card_id: card,
      p_category_group: 'Technicians & Repairs (Blue Collar)',
      p_role,
    });
  await refile('Plumber');
  expect(await told()).toBe(0);
  await call(ADMIN, 'admin_jobs_moderate', { p_card_id: card, p_action: 'unflag' });
  expect(await told()).toBe(1);
  await refile('Electrician');
  expect(await told()).toBe(1);
});

test('an alert for a night guard stays silent about a guard for the day', async () => {
  await call('tanya_m', 'job_v3_save_search', { p_label: 'Night', p_city_id: 'prayagraj', p_query: 'night guard' });
  const told = async (title: string) => {
    const card = await postCard(BOSS);
    await rows('update job_cards_v2 set title = $2 where id = $1', card, title);
    await rows('select job_send_alerts(card) from job_cards_v2 as card where id = $1', card);
    return one(
      `select count(*)::int from notifications where user_id = $1 and type = 'job_alert'`,
      await idOf('tanya_m'),
    );
  };
  expect([await told('Guard for a bank'), await told('रात का गार्ड')]).toEqual([0, 1]);
});

test('a job for tomorrow that went up an hour ago stands above last week’s, in the search and on the hub', async () => {
  const [lastWeek, today] = [await postCard(BOSS), await postCard(BOSS)];
  await rows(
    `update job_cards_v2 set went_up_at = now() - interval '7 days', urgency = 'urgent' where id = $1`,
    lastWeek,
  );
  await rows(
    `update job_cards_v2 set went_up_at = now() + interval '1 minute', urgency = 'urgent', expires_at = now() + interval '1 day'
     where id = $1`,
    today,
  );
  const ids = (cards: { id: string }[]) => cards.map(({ id }) => id).filter((id) => id === lastWeek || id === today);
  const recent = { p_city_id: 'prayagraj', p_limit: 100 };
  for (const p_sort of ['recent', 'smart'])
    expect(ids(await call(WORKER, 'job_v3_search_cards', { ...recent, p_sort }))).toEqual([today, lastWeek]);
  expect((await call(WORKER, 'job_v3_hub', { p_city_id: 'prayagraj', p_mode: 'jobs' })).urgent[0].id).toBe(today);
});

test('a filled job takes nobody else, and looks for one more when it is posted again', async () => {
  const job = await meet(BOSS, WORKER);
  await job.move('hired');
  const openings = () => one('select openings from job_cards_v2 where id = $1', job.card);
  const next = 'nitin_khare';
  await call(next, 'item_toggle_save', { p_module: 'jobs', p_item_id: job.card, p_saved: true });
  const saved = async () => (await call(next, 'item_my_saved_jobs'))[0];
  const unlock = { p_unlock_type: 'job_card', p_target_id: job.card };
  await rows('update wallets set balance_paise = 1000 where id = user_wallet($1)', await idOf(next));
  expect(await call(next, 'job_v2_unlock_card', unlock)).toMatchObject({ error: 'job_not_active' });
  expect((await call(next, 'job_v3_card_detail', { p_card_id: job.card })).card.status).toBe('filled');
  expect(await saved()).toMatchObject({ card_id: job.card, status: 'closed' });
  expect(await call(BOSS, 'job_v3_repost_card', { p_card_id: job.card })).toMatchObject({ status: 'active' });
  expect([await openings(), (await saved()).status]).toEqual([2, 'active']);
  expect(await call(next, 'job_v2_unlock_card', unlock)).toMatchObject({ ok: true });
  await rows('update job_cards_v2 set openings = 1 where id = $1', job.card);
  await (await as(BOSS)).from('job_cards_v2').update({ status: 'filled' }).eq('id', job.card);
  expect(await openings()).toBe(1);
  expect(await call(BOSS, 'job_v3_repost_card', { p_card_id: job.card })).toMatchObject({ status: 'active' });
  expect(await openings()).toBe(2);
});

test.each([
  ['gig', 'per_day', 'immediate', 2],
  ['gig', 'per_hour', 'urgent', 10],
  ['gig', 'per_day', 'normal', 30],
  ['gig', 'per_month', 'immediate', 30],
  ['full_time', 'per_day', 'immediate', 30],
])(
  '%s work %s whose start is %s is looked for over %i days, also when it is posted again',
  async (type, unit, urgency, days) => {
    const card = await postCard(BOSS);
    const left = () =>
      one('select round(extract(epoch from expires_at - now()) / 86400)::int from job_cards_v2 where id = $1', card);
    await rows(
      'update job_cards_v2 set job_type = $2, pay_unit = $3, urgency = $4, went_up_at = now() where id = $1',
      ...[card, type, unit, urgency],
    );
    expect(await left()).toBe(days);
    await expect(call(BOSS, 'job_v3_repost_card', { p_card_id: card })).rejects.toThrow('already_active');
    await rows('update job_cards_v2 set expires_at = now() where id = $1', card);
    await call(BOSS, 'job_v3_repost_card', { p_card_id: card });
    expect(await left()).toBe(days);
  },
);

test('a number that was paid for stays open once its worker stops looking, but not over a block or a ban', async () => {
  const [worker, buyer] = [await idOf(WORKER), await idOf('nitin_khare')];
  const card = await one('select id from job_worker_profiles where user_id = $1', worker);
  await rows('delete from job_engagements where worker_id = $1', worker);
  await rows(
    `insert into item_unlocks (module, kind, item_id, owner_id, user_id, fee_nc, expires_at)
     values ('jobs', 'profile', $1, $2, $3, 0, 'infinity')`,
    ...[card, worker, buyer],
  );
  const read = (who: string) => call(who, 'job_v3_worker_card', { p_worker_profile_id: card });
  const set = (what: string) => rows(`update job_worker_profiles set ${what} where id = $1`, card);
  await set(`is_active = false, deactivated_at = now() - interval '1 year'`);
  expect(await read('nitin_khare')).toMatchObject({
    can_see_contact: true,
    contact: { phone: expect.any(String) },
    worker: { is_active: false },
  });
  expect(await read('lakshmi_nair')).toMatchObject({ error: 'card_unavailable' });
  await set('is_banned = true');
  expect(await read('nitin_khare')).toMatchObject({ error: 'card_unavailable' });
  await set('is_banned = false');
  await call(WORKER, 'chat_block_user', { p_other: buyer });
  expect(await read('nitin_khare')).toMatchObject({ error: 'card_unavailable' });
  await call(WORKER, 'chat_block_user', { p_other: buyer, p_block: false });
  await set('is_active = true, deactivated_at = null');
});

test('the unlock names only what a job has and what isn’t free', async () => {
  const card = await postCard(BOSS);
  const opens = async () =>
    (await call('nitin_khare', 'job_v3_unlock_quote', { p_unlock_type: 'job_card', p_target_id: card })).opens;
  await rows('update profiles set phone_e164 = null where id = $1', await idOf(BOSS));
  expect(await opens()).toEqual([]);
  await rows(`update profiles set phone_e164 = '+919876500001' where id = $1`, await idOf(BOSS));
  await rows(
    `update job_cards_v2 set latitude = 25.4, longitude = 81.8, description = repeat('Rewire all rooms. ', 30) where id = $1`,
    card,
  );
  expect(await opens()).toEqual(['details', 'place', 'contact']);
});

test('a job’s page shows what its employer has answered to the extra questions, without numbers and documents', async () => {
  const card = await postCard(BOSS);
  const extras = async () => (await call(WORKER, 'job_v3_card_detail', { p_card_id: card })).card.extras;
  expect(await extras()).toBeNull();
  const payload = {
    ...{ vehicle: 'own', fuel_paid: false, load: 20, pay: { min: 12_000, max: 15_000, unit: 'per_month' } },
    ...{ note: 'Ring 9876543210 first', other: ['9876543210'], licence: { url: 'https://files.test/a.jpg' } },
  };
  const form = { schema_id: await one('select id from app_form_schemas limit 1'), module: 'jobs', side: 'employer' };
  const insert = async (who: string) =>
    (await as(who)).from('app_form_responses').insert({ ...form, card_id: card, payload });
  expect((await insert(WORKER)).error).not.toBeNull();
  expect((await insert(BOSS)).error).toBeNull();
  const { vehicle, fuel_paid, load, pay } = payload;
  expect((await extras()).answers).toEqual({
    vehicle,
    fuel_paid,
    load,
    pay,
    note: expect.not.stringContaining('9876'),
  });
});

test('a question bears the name that its author has now, to guests only if it is public', async () => {
  const card = await postCard(BOSS);
  await rows('insert into job_offers (job_card_id, worker_id) values ($1, $2)', card, await idOf(WORKER));
  await call(WORKER, 'job_v2_add_card_comment', { p_card_id: card, p_comment_text: 'Is it far?' });
  await rows(
    `update profiles set full_name = 'Raju Pal', profile_visibility = 'friends' where id = $1`,
    await idOf(WORKER),
  );
  const asked = async (reader: SupabaseClient) =>
    (await reader.from('job_card_comments').select('commenter_display').eq('card_id', card)).data;
  expect(await asked(await as(BOSS))).toEqual([{ commenter_display: 'Raju' }]);
  expect(await asked(guest())).toEqual([{ commenter_display: null }]);
});

test('a worker hears what became of a document', async () => {
  const document = await one(
    `insert into job_worker_documents (worker_profile_id, user_id, document_type, title, file_url)
    select id, user_id, 'licence', 'Licence', 'https://files.test/licence.jpg' from job_worker_profiles where user_id = $1 returning id`,
    await idOf(WORKER),
  );
  await call(ADMIN, 'job_v2_admin_verify_document', { p_document_id: document, p_approve: false, p_note: 'Too dark' });
  const told = `select body, action_data from notifications where user_id = $1 and type = 'job_document_rejected'`;
  expect(await rows(told, await idOf(WORKER))).toEqual([
    { body: 'Licence: Too dark', action_data: { screen: 'MyWorkerProfile' } },
  ]);
});

test('whoever has applied hears when a full job closes by itself, and when it is open again; its employer, when it runs out', async () => {
  const job = await meet(BOSS, WORKER);
  await apply('suresh_gaud', job.card);
  const told = async (who: string) =>
    (
      await rows(
        `select type from notifications where user_id = $1 and (group_key = $2 or deep_link = $3) and type ~ '^job_(ended|open|place)'
         order by created_at, type`,
        ...[await idOf(who), job.card, `/jobs/${job.card}`],
      )
    ).map(({ type }) => type);
  const status = () => one('select status from job_cards_v2 where id = $1', job.card);
  const inbox = async () =>
    (await call(BOSS, 'job_v3_inbox_folders')).find(
      ({ job_card_id }: { job_card_id: string }) => job_card_id === job.card,
    );
  await job.move('hired');
  await runJob('expire_job_cards');
  expect([await status(), (await inbox()).status, await told('suresh_gaud')]).toEqual(['active', 'filled', []]);

  await rows(
    `update job_applications_v2 set updated_at = updated_at - interval '2 days' where job_card_id = $1`,
    job.card,
  );
  await runJob('expire_job_cards');
  expect([await status(), (await inbox()).new_count, await told('suresh_gaud')]).toEqual(['filled', 0, ['job_ended']]);
  expect(await told(WORKER)).toEqual([]);

  // Who was hired never came.
  await job.move('rejected', { p_force: true });
  expect(await told(BOSS)).toEqual(['job_place_free']);
  await call(BOSS, 'job_v3_repost_card', { p_card_id: job.card });
  expect([(await inbox()).new_count, await told('suresh_gaud')]).toEqual([1, ['job_ended', 'job_open_again']]);
  await rows('update job_cards_v2 set expires_at = now() where id = $1', job.card);
  await runJob('expire_job_cards');
  expect([await status(), await told(BOSS)]).toEqual(['expired', ['job_place_free', 'job_ended']]);
  await rows(
    `update job_applications_v2 set applied_at = now() - interval '4 months' where job_card_id = $1`,
    job.card,
  );
  expect((await inbox()).new_count).toBe(0);
});

test('"within 2 km" names what is near first, and what says no place last, without a distance', async () => {
  const [near, far, nowhere] = [await postCard(BOSS), await postCard(BOSS), await postCard(BOSS)];
  const at = (id: string, lat: number) =>
    rows(
      'update job_cards_v2 set latitude = $2, longitude = 81.84, went_up_at = now() - interval $$1 hour$$ where id = $1',
      id,
      lat,
    );
  await at(near, 25.44);
  await at(far, 25.6);
  const place = { p_city_id: 'prayagraj', p_lat: 25.44, p_lng: 81.84, p_max_distance_km: 2, p_limit: 100 };
  for (const p_sort of ['smart', 'recent', 'pay_high']) {
    const found = await call(WORKER, 'job_v3_search_cards', { ...place, p_sort });
    const kms = found.map(({ distance_km }: { distance_km: number | null }) => distance_km);
    expect(kms.indexOf(null)).toBeGreaterThan(kms.findLastIndex((km: number | null) => km !== null));
    const ids = found.map(({ id }: { id: string }) => id);
    expect([near, far, nowhere].map((id) => ids.includes(id))).toEqual([true, false, true]);
  }
});
