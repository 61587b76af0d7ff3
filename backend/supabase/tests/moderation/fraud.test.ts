import { expect, test } from 'vitest';
import { ADMIN, desk, MODERATORS } from './support';

const { backend, as, call, rows, one, number, idOf, balance, addPlace, expectBooksToBalance } = desk();
const SEEDED_CASE = '70000000-0000-4000-8000-000000000001';

const suspect = (id: string) => ({ p_module: 'discover', p_content_id: id });
const open = async (id: string) => (await call(ADMIN, 'admin_open_fraud_investigation', suspect(id))).case_id;
const resolve = (id: string) => call(ADMIN, 'admin_fraud_case_resolve', { p_case_id: id });
const propose = async (by: string, id: string, target: string, type: string, amount = 0) =>
  call(by, 'fraud_case_propose_action', {
    p_case_id: id,
    p_target: await idOf(target),
    p_action_type: type,
    p_cp_amount: amount,
  });
const isFrozen = async (handle: string) =>
  one('select bool_and(is_frozen) from wallets where user_id = $1', await idOf(handle));
const approve = async (handle: string, places: string[]) =>
  rows(
    `insert into item_reviews (module, item_id, reviewer_id, vote, weight, is_local)
     select 'discover', unnest($2::uuid[]), $1, 'approve', 1, false`,
    await idOf(handle),
    places,
  );

test('three upholds at once open one case, which hides all modules until it is resolved', async () => {
  const poster = await idOf('vikram_singh');
  const [place, waiting] = [await addPlace('vikram_singh'), await addPlace('vikram_singh', 'pending')];
  await rows(`update market_listings set seller_id = $1 where id = '48000000-0000-4000-8000-000000000030'`, poster);
  await rows(`update city_events set pioneer_id = $1 where id = '42000000-0000-4000-8000-000000000002'`, poster);
  await rows(
    `insert into city_news_posts (city_id, author_id, title, tag, category_key, description)
     values ('prayagraj', $1, 'Road closed', 'Traffic', 'traffic', 'Until noon')`,
    poster,
  );
  const reader = await as('yash_khanna');
  const seen = () =>
    Promise.all([
      ...[
        ['discover_places', 'pioneer_id'],
        ['events', 'pioneer_id'],
        ['city_news_posts', 'author_id'],
        ['v_rental_items_card', 'owner_id'],
        ['marketplace_listings', 'seller_id'],
        ['job_cards_v2', 'employer_id'],
      ].map(async ([table = '', column = '']) => {
        const { data, error } = await reader
          .from(table)
          .select('id')
          .eq(column, poster)
          .in('status', ['live', 'active', 'available']);
        expect(error).toBeNull();
        return data?.length;
      }),
      number('select count(*) from live_items join module_entries on id = item_id where poster_id = $1', poster),
    ]);
  const before = await seen();
  expect(before).not.toContain(0);

  const replies = await Promise.all(MODERATORS.map((handle) => call(handle, 'mod_uphold_report', suspect(place))));
  expect(replies.map(({ upholds }) => upholds).sort()).toEqual([1, 2, 3]);
  expect(await call('rashmi_mod', 'mod_uphold_report', suspect(place))).toBe('fraud_case_exists');
  expect(await seen()).toEqual([0, 0, 0, 0, 0, 0, 0]);
  expect(await call('yash_khanna', 'unlock_discover_place', { p_place_id: place })).toBe('place_not_live');
  expect(await call('yash_khanna', 'discover_cast_vote', { p_place_id: waiting, p_vote: 'approve' })).toBe(
    'review_over',
  );
  const other = await addPlace('usha_rani', 'pending');
  const vote = () => call('vikram_singh', 'discover_cast_vote', { p_place_id: other, p_vote: 'unsure' });
  expect(await vote()).toBe('account_frozen');
  expect(await call('vikram_singh', 'unlock_discover_place', { p_place_id: await addPlace('usha_rani') })).toMatch(
    /frozen/,
  );

  expect(await resolve(replies.find(({ consensus }) => consensus).case_id)).toEqual({
    ok: true,
    status: 'resolved_no_action',
  });
  expect(await seen()).toEqual(before);
  expect(await vote()).toMatchObject({ ok: true });
});

test("a case names its members' money in paise, and what resolving it will set free", async () => {
  const handle = await one(
    `select handle from profiles where home_city_id is not null and not is_admin and not is_moderator and not is_frozen
      and not exists (select from module_entries where poster_id = profiles.id) order by id limit 1`,
  );
  const poster = await idOf(handle);
  await rows(
    `update inr_withdraw_requests set user_id = $1, gross_inr = 570, destination_hash = 'own'
    where id = (select id from inr_withdraw_requests where is_open order by id limit 1)`,
    poster,
  );
  const [place] = [await addPlace(handle), await addPlace(handle)];
  const p_case_id = await open(place);
  const detail = await call(ADMIN, 'staff_fraud_case_detail', { p_case_id });
  expect(detail.members).toMatchObject([{ user_id: poster, pending_withdraw_paise: 57_000 }]);
  expect(await one(`select summary -> 'money_involved_paise' from fraud_cases where id = $1`, p_case_id)).toBe(57_000);
  expect(detail.to_release).toEqual({ people: 1, listings: 2 });
  await call(ADMIN, 'admin_freeze_user_wallets', { p_user_id: poster, p_is_frozen: true });
  expect((await call(ADMIN, 'staff_fraud_case_detail', { p_case_id })).to_release).toEqual({ people: 0, listings: 2 });
  await resolve(p_case_id);
  expect(
    await number('select count(*) from live_items join places on id = item_id where pioneer_id = $1', poster),
  ).toBe(2);
});

test('a frozen poster cannot bring back what was off the lists when the case opened', async () => {
  const poster = await idOf('nitin_khare');
  const listing = await one(
    `update market_listings set seller_id = $1, status = 'unlisted' where id = '48000000-0000-4000-8000-000000000032' returning id`,
    poster,
  );
  const card = await one(
    `update job_cards_v2 set employer_id = $1, status = 'filled'
     where id = (select id from job_live_cards order by id limit 1) returning id`,
    poster,
  );
  const fraudCase = await open(await addPlace('nitin_khare'));
  expect(await call('nitin_khare', 'marketplace_relist', { p_listing_id: listing })).toBe('account_frozen');
  expect(await call('nitin_khare', 'job_v3_repost_card', { p_card_id: card })).toBe('account_frozen');
  await resolve(fraudCase);
});

test('three approvals make a member and two do not; it holds nobody who has shown an ID, and no member decides', async () => {
  const places = [await addPlace('anjali_bind'), await addPlace('anjali_bind'), await addPlace('anjali_bind')];
  await approve('rashmi_mod', places);
  await approve('juhi_singh', places.slice(1));
  expect(await call('rashmi_mod', 'mod_uphold_report', suspect(String(places[0])))).toBe('concerns_you');
  const id = await open(String(places[0]));
  expect([await isFrozen('rashmi_mod'), await isFrozen('juhi_singh')]).toEqual([false, false]);
  expect(await propose('rashmi_mod', id, 'rashmi_mod', 'unfreeze')).toBe('concerns_you');
  expect(await propose('tariq_mod', id, 'rashmi_mod', 'warn')).toBe('not_your_city');
  expect(await propose(ADMIN, id, 'juhi_singh', 'warn')).toBe('not_case_member');

  const second = await open(String(places[1]));
  await resolve(id);
  expect([await isFrozen('anjali_bind'), await one('select is_pulled from places where id = $1', places[2])]).toEqual([
    true,
    true,
  ]);
  await resolve(second);
  expect(await isFrozen('anjali_bind')).toBe(false);
  expect(await propose(ADMIN, id, 'anjali_bind', 'warn')).toBe('fraud_case_resolved');
});

test('a deduction runs once at three net votes, and later points pay what is owed', async () => {
  const monu = await idOf('monu_deals');
  const earn = (points: number) =>
    rows(
      `select award_points($1, 'discover', gen_random_uuid(), 'prayagraj', 'review_correct', $2, null)`,
      monu,
      points,
    );
  const standing = async () => [
    await number('select sum(points) from contribution_points where user_id = $1', monu),
    await number('select points from owed_points where user_id = $1', monu),
  ];
  await earn(30);
  expect(await propose('imran_s', SEEDED_CASE, 'monu_deals', 'deduct_cp')).toBe('amount_not_positive');
  const proposal = await propose('imran_s', SEEDED_CASE, 'monu_deals', 'deduct_cp', 50);
  expect(proposal).toMatchObject({ executed: false, net: 1, need: 3 });
  const vote = (handle: string) => call(handle, 'fraud_case_vote_action', { p_action_id: proposal.action_id });
  expect(await vote('imran_s')).toBe('action_voted');
  const votes = await Promise.all(['shalini_mod', 'naveen_mod', 'rashmi_mod'].map(vote));
  expect(votes.map((reply) => reply.executed ?? reply).sort()).toEqual(['action_executed', false, true]);
  expect(await standing()).toEqual([0, 20]);
  await earn(25);
  expect(await standing()).toEqual([5, 0]);
  expect(await call(ADMIN, 'admin_fraud_user', { p_user_id: monu })).toMatchObject({ fraud_score: 40, band: 'medium' });
  expect((await call(ADMIN, 'admin_fraud_list', { p_min_score: 40 })).items).toContainEqual(
    expect.objectContaining({ user_id: monu }),
  );
  // A no takes a yes away.
  const { action_id } = await propose('imran_s', SEEDED_CASE, 'monu_deals', 'deduct_cp', 50);
  await call('shalini_mod', 'fraud_case_vote_action', { p_action_id: action_id, p_approve: false });
  for (const handle of ['naveen_mod', 'rashmi_mod'])
    expect(await call(handle, 'fraud_case_vote_action', { p_action_id: action_id })).toMatchObject({ executed: false });
  expect(await standing()).toEqual([5, 0]);
});

test('whoever is let back in has their money and their paid time again', async () => {
  const handle = 'nitin_khare';
  const id = await idOf(handle);
  await rows(
    `select ledger_move('r1', system_wallet('ADMIN_MONEY'), user_wallet($1, 'MONEY'), 900, 'pool_reward')`,
    id,
  );
  const before = [await balance(handle), await balance(handle, 'MONEY')];
  const place = await addPlace(handle);
  const card = await one(
    `update job_cards_v2 set employer_id = $1 where id = (select id from job_live_cards order by id limit 1) returning id`,
    id,
  );
  const rental = await one(
    `update rental_items set owner_id = $1, active_until = india_day() + 10
     where id = (select id from rental_items where is_active and taken_down_at is null order by id limit 1) returning id`,
    id,
  );
  await rows(`update places set subscription_end = now() + interval '10 days' where id = $1`, place);
  const left = async () =>
    (
      await rows(
        `select extract(day from subscription_end - now() + interval '1 minute')::int as days from places where id = $1
         union all select extract(day from expires_at - now() + interval '1 minute')::int from job_cards_v2 where id = $2
         union all select active_until - india_day() from rental_items where id = $3`,
        place,
        card,
        rental,
      )
    ).map(({ days }) => days);
  const paidFor = await left();
  const fraudCase = await open(place);
  await propose(ADMIN, fraudCase, handle, 'ban');
  await resolve(fraudCase);
  expect([await balance(handle), await balance(handle, 'MONEY')]).toEqual([0, 0]);

  // Twenty days go by.
  await rows(`update away_items set since = since - interval '20 days' where item_id = any ($1)`, [
    place,
    card,
    rental,
  ]);
  await rows(`update places set subscription_end = subscription_end - interval '20 days' where id = $1`, place);
  await rows(`update job_cards_v2 set expires_at = expires_at - interval '20 days' where id = $1`, card);
  await rows('update rental_items set active_until = active_until - 20 where id = $1', rental);
  for (const p_is_banned of [false, true, false])
    await call(ADMIN, 'admin_set_user_flags', { p_user_id: id, p_is_banned });
  expect([await balance(handle), await balance(handle, 'MONEY')]).toEqual(before);
  expect(await left()).toEqual(paidFor);
  await expectBooksToBalance();
});

test('what somebody banned has added for the city goes with a case that bans them too, and else comes back', async () => {
  const place = await addPlace('rekha_devi');
  const userId = await idOf('rekha_devi');
  const leftUp = () => call(ADMIN, 'admin_posts_left_up', { p_user_id: userId });
  const isUp = () => one('select not is_pulled from places where id = $1', place);
  await call(ADMIN, 'admin_set_user_flags', { p_user_id: userId, p_is_banned: true });
  const left = await leftUp();
  expect(left).toMatchObject({ count: expect.any(Number), module: 'discover' });
  expect(await isUp()).toBe(true);

  const first = await open(left.item_id);
  expect([await leftUp(), await isUp()]).toEqual([{ count: 0, module: null, item_id: null }, false]);
  expect(await propose(ADMIN, first, 'rekha_devi', 'warn')).toBe('member_banned');
  await resolve(first);
  expect(await isUp()).toBe(true);

  const second = await open(place);
  expect(await propose(ADMIN, second, 'rekha_devi', 'ban')).toMatchObject({ executed: true });
  expect(await propose(ADMIN, second, 'rekha_devi', 'ban')).toBe('member_banned');
  expect(await resolve(second)).toMatchObject({ status: 'resolved_banned' });
  expect([await isUp(), (await leftUp()).count]).toEqual([false, 0]);
  await expectBooksToBalance();
  await call(ADMIN, 'admin_set_user_flags', { p_user_id: userId, p_is_banned: false });
  expect(await isUp()).toBe(true);
});

test('a ban forfeits both wallets, outlasts the case and refuses the address and number', async () => {
  const id = await idOf('pankaj_yadav');
  await rows(`update profiles set phone_e164 = '+915550009999' where id = $1`, id);
  await rows(
    `select ledger_move('gift', system_wallet('ADMIN_MONEY'), user_wallet($1, 'MONEY'), 900, 'pool_reward')`,
    id,
  );
  const place = await addPlace('pankaj_yadav');
  const fraudCase = await open(place);
  expect(await propose(ADMIN, fraudCase, 'pankaj_yadav', 'ban')).toMatchObject({ executed: true });
  expect([await balance('pankaj_yadav'), await balance('pankaj_yadav', 'MONEY')]).toEqual([0, 0]);
  expect(
    await one(
      `select translations -> 'en' ->> 'body' from notifications where user_id = $1 and type = 'fraud_ban'`,
      id,
    ),
  ).toMatch(/Your ₹9 is held\. You get it back if the ban is lifted within 180 days\.$/);
  await expectBooksToBalance();
  expect(await resolve(fraudCase)).toMatchObject({ status: 'resolved_banned' });
  expect([await isFrozen('pankaj_yadav'), await one('select is_pulled from places where id = $1', place)]).toEqual([
    true,
    true,
  ]);

  await rows('delete from auth.users where id = $1', id);
  const asked = await backend().guest().rpc('check_signup_eligibility', { p_email: 'pankaj_yadav@nuvato.test' });
  expect(asked.data).toEqual({ eligible: false, reason: 'CONTACT_BANNED' });
  const signUp = await backend().guest().auth.signUp({ email: 'Pankaj_Yadav@nuvato.test', password: 'A-long-one-42' });
  expect(signUp.error).not.toBeNull();
  expect(await number(`select count(*) from auth.users where email ilike 'pankaj_yadav@%'`)).toBe(0);
  await expect(rows(`update profiles set phone_e164 = '+915550009999' where handle = 'rekha_devi'`)).rejects.toThrow(
    'contact_banned',
  );
});
