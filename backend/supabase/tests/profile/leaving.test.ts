import { expect, test } from 'vitest';
import { DEAL_TABLES, openDeals } from './support';

const { backend, rows, stranger, listing, rentalItem, deal, complete, rateSale } = await openDeals();
const as = (id: string) => backend.as(`${id}@nuvato.test`);
const askToLeave = async (id: string) => (await (await as(id)).rpc('account_request_deletion')).data;
/** Of the rupees too little to withdraw, as more would keep the account for a while. */
const giveMoney = (id: string) =>
  rows(
    `select ledger_move('gift:' || $1, system_wallet('ADMIN_NC'), user_wallet($1::uuid), 40, 'coupon'),
       ledger_move('share:' || $1, system_wallet('ADMIN_MONEY'), user_wallet($1::uuid, 'MONEY'), 90, 'pool_reward')`,
    id,
  );
async function deleteIfDue(id: string) {
  await rows('update account_deletion_requests set scheduled_deletion_at = now() where user_id = $1', id);
  return backend.runJob('delete_due_accounts');
}

test.each(DEAL_TABLES)('a running one of %s holds both people, also when it began after the request', async (table) => {
  const [one, other] = [await stranger(), await stranger()];
  expect(await askToLeave(one)).toMatchObject({ ok: true });
  const id = await deal[table](one, other);
  expect(await askToLeave(other)).toEqual({ ok: false, error: 'has_pending_payments' });
  expect(await deleteIfDue(one)).toBe(0);
  await complete(table, id);
  expect(await deleteIfDue(one)).toBe(1);
  expect(await rows(`select status from ${table} where id = $1`, id)).toEqual([{ status: 'completed' }]);
});

test('a parcel on its way holds its sender and its rider for a month, but nobody who was only named as its receiver', async () => {
  const people = [await stranger(), await stranger(), await stranger()];
  const [parcel] = await rows(
    `insert into job_delivery_requests (sender_id, rider_id, receiver_id, status, pickup_address, drop_address, item_description, delivery_fee_paise)
     values ($1, $2, $3, 'picked_up', 'Katra', 'Naini', 'A lamp', 5000) returning id`,
    ...people,
  );
  const answers = () => Promise.all(people.map(async (one) => ((await askToLeave(one)) as { ok: boolean }).ok));
  expect(await answers()).toEqual([false, false, true]);
  await rows(`update job_delivery_requests set created_at = now() - interval '31 days' where id = $1`, parcel?.id);
  expect(await answers()).toEqual([true, true, true]);
});

test('an unreturned deposit holds the owner who has it, and not the renter who waits for it', async () => {
  const [owner, renter] = [await stranger(), await stranger()];
  const id = await deal.rental_requests(owner, renter);
  await rows('update rental_requests set deposit_due_at = now() where id = $1', id);
  expect(await askToLeave(owner)).toEqual({ ok: false, error: 'has_pending_payments' });
  expect(await askToLeave(renter)).toMatchObject({ ok: true });
});

test('an open fraud case holds its members', async () => {
  const suspect = await stranger();
  await rows(
    `insert into fraud_case_members select id, $1, 'reviewer', 90 from fraud_cases where status = 'open' limit 1`,
    suspect,
  );
  expect(await askToLeave(suspect)).toEqual({ ok: false, error: 'has_pending_reports' });
});

test('who is on hold stays; where the sign-in service deletes them, their money holds nobody else up', async () => {
  const [held, leaver] = [await stranger(), await stranger()];
  await giveMoney(held);
  await rows(`select freeze_account($1, 'admin')`, held);
  expect(await askToLeave(held)).toEqual({ ok: false, error: 'has_pending_payments' });
  await rows('delete from auth.users where id = $1', held);
  await askToLeave(leaver);
  expect(await deleteIfDue(leaver)).toBe(1);
});

test('an account that can’t be erased holds up nobody, shows in the console, and is tried again a day later', async () => {
  const [stuck, leaver] = [await stranger(), await stranger()];
  await rows('create table public.pins (user_id uuid references auth.users)');
  await rows('insert into public.pins values ($1)', stuck);
  for (const id of [stuck, leaver]) await askToLeave(id);
  // Ten others have asked before them, and stay until they have withdrawn their rupees.
  for (let n = 0; n < 10; n++) {
    const rich = await stranger();
    await rows(
      `select ledger_move('rich:' || $1, system_wallet('ADMIN_MONEY'), user_wallet($1::uuid, 'MONEY'), 100000, 'pool_reward')`,
      rich,
    );
    await rows(
      `insert into account_deletion_requests (user_id, scheduled_deletion_at) values ($1, now() - interval '1 day')`,
      rich,
    );
  }
  await rows(
    `update account_deletion_requests set scheduled_deletion_at = now() - interval '1 hour' where user_id = $1`,
    stuck,
  );
  await expect(deleteIfDue(leaver)).rejects.toThrow(`${stuck} can't be deleted. 23503`);
  expect(await rows('select id from profiles where id = any ($1)', [stuck, leaver])).toEqual([{ id: stuck }]);

  const failures = () => rows(`select error from job_health where name = 'delete_due_accounts' and error is not null`);
  await rows('drop table public.pins');
  await expect(backend.runJob('delete_due_accounts')).rejects.toThrow(stuck);
  expect(await failures()).toHaveLength(1);
  await rows(`update account_deletion_requests set failed_at = failed_at - interval '1 day' where user_id = $1`, stuck);
  expect(await backend.runJob('delete_due_accounts')).toBe(1);
  expect(await failures()).toEqual([]);
});

test('a seller leaves once the dispute is closed, and the buyer loses nothing', async () => {
  const [seller, buyer] = [await stranger(), await stranger()];
  const sale = await deal.marketplace_offers(seller, buyer);
  await complete('marketplace_offers', sale);
  await rateSale(sale, buyer, seller, 7);
  await rateSale(sale, seller, buyer, 9);
  const unanswered = await deal.rental_requests(seller, buyer, 'pending');
  const unwanted = [await listing(seller), await rentalItem(seller)];
  await giveMoney(seller);
  await rows(
    `insert into marketplace_disputes (offer_id, city_id, filed_by, filed_against, reason, description, offer_status)
     values ($1, 'prayagraj', $2, $3, 'other', 'The lamp is dented.', 'completed')`,
    sale,
    buyer,
    seller,
  );
  expect(await askToLeave(seller)).toEqual({ ok: false, error: 'has_pending_reports' });

  await rows(`update marketplace_disputes set status = 'dismissed' where offer_id = $1`, sale);
  await askToLeave(seller);
  await (await as(seller)).rpc('account_cancel_deletion');
  expect(await deleteIfDue(seller)).toBe(0);
  await askToLeave(seller);
  expect(await backend.runJob('delete_due_accounts')).toBe(0);
  expect(await deleteIfDue(seller)).toBe(1);

  await expect(as(seller)).rejects.toThrow();
  expect(
    await rows(
      'select id from market_listings where id = any ($1) union select id from rental_items where id = any ($1)',
      unwanted,
    ),
  ).toEqual([]);
  expect(
    await rows(
      'select request.status, description_text from rental_requests as request join rental_items on rental_items.id = item_id where request.id = $1',
      unanswered,
    ),
  ).toEqual([{ status: 'cancelled', description_text: null }]);
  const remaining = await as(buyer);
  expect((await remaining.from('marketplace_offers').select('id, status, seller_id')).data).toEqual([
    { id: sale, status: 'completed', seller_id: null },
  ]);
  expect((await remaining.from('marketplace_ratings').select('overall').eq('offer_id', sale)).data).toHaveLength(2);
  expect(await rows('select currency from wallets group by currency having sum(balance_paise) <> 0')).toEqual([]);
  expect(await rows('select from wallets where user_id is null and system_key is null and balance_paise <> 0')).toEqual(
    [],
  );
});

test('the seed’s busiest accounts can be erased, and their listings are found no more', async () => {
  const leavers = await rows(
    `select id from profiles
     where not exists (select from inr_withdraw_requests where user_id = profiles.id and is_open) and handle in ('ritu_saxena', 'swati_bajpai', 'vikram_singh', 'thomas_dsouza', 'irfan_carpenter', 'farheen_k')`,
  );
  const ids = leavers.map(({ id }) => id);
  const listed = await rows(
    'select id from rental_items where owner_id = any ($1) union select id from market_listings where seller_id = any ($1)',
    ids,
  );
  await rows('delete from auth.users where id = any ($1)', ids);
  expect(
    await rows(
      'select from live_items where item_id = any ($1)',
      listed.map(({ id }) => id),
    ),
  ).toEqual([]);
  expect(await rows('select from city_news_posts where author_id is null and author_name is not null')).toEqual([]);
});

test('what a leaver wrote for the other side stays, without the name or the photo', async () => {
  const [leaver, other] = [await stranger(), await stranger()];
  await rows(`update profiles set full_name = 'Gone Away', avatar_url = 'http://x/gone.jpg' where id = $1`, leaver);
  const hire = await deal.job_engagements(leaver, other);
  await complete('job_engagements', hire);
  await rows(`update job_engagements set work_place = '12, Katra' where id = $1`, hire);
  await (await as(leaver)).rpc('job_v2_add_profile_comment', {
    p_target_type: 'worker',
    p_target_user_id: other,
    p_engagement_id: hire,
    p_comment_text: 'Very neat work.',
  });
  const rental = await deal.rental_requests(other, leaver, 'pending');
  await rows(
    `insert into rental_messages (request_id, kind, payload)
     select id, 'request_opened', rental_opened_payload(request, 'For Sunday') from rental_requests as request where id = $1`,
    rental,
  );

  await rows('delete from auth.users where id = $1', leaver);
  expect(
    await rows(
      'select comment_text, comment.commenter_display from job_profile_comments as comment where target_user_id = $1',
      other,
    ),
  ).toEqual([{ comment_text: 'Very neat work.', commenter_display: null }]);
  expect(await rows('select work_place from job_engagements where id = $1', hire)).toEqual([{ work_place: null }]);
  const chat = JSON.stringify(await rows('select payload from rental_messages where request_id = $1', rental));
  expect(chat).toContain('For Sunday');
  expect(chat).not.toMatch(/gone/i);
});

test('of an organiser who has left, only events to come still tell how to reach them', async () => {
  const organiser = await stranger();
  const events = await rows(
    `update city_events set pioneer_id = $1, poster_type = 'owner', contact_phones = '{5550001111}', upi_id = 'gone@upi'
     where id in (select id from city_events where status = 'live' order by last_occurrence_end desc limit 2) returning id`,
    organiser,
  );
  const [over, toCome] = events.map(({ id }) => id);
  await rows(`update city_events set last_occurrence_end = now() - interval '1 day' where id = $1`, over);
  await rows('delete from auth.users where id = $1', organiser);
  const left = (id: string) => rows('select pioneer_id, contact_phones, upi_id from city_events where id = $1', id);
  expect(await left(over)).toEqual([{ pioneer_id: null, contact_phones: [], upi_id: null }]);
  expect(await left(toCome)).toEqual([{ pioneer_id: null, contact_phones: ['5550001111'], upi_id: 'gone@upi' }]);
});

test('identity photos are deleted before all other files, however many wait, and those of ten people at a time', async () => {
  await rows(
    `insert into left_files (folder, store, bucket, path)
     select ('00000000-0000-4000-9000-0000000000' || 10 + n / 3)::uuid, 'project',
       case n when 150 then 'verification-media' else 'rental-photos' end, n || '.jpg'
     from generate_series(1, 150) as n`,
  );
  const [batch] = await rows(
    `select count(distinct file ->> 'folder')::integer as people, min(file ->> 'bucket') filter (where place = 1) as first
     from jsonb_array_elements(next_left_files() -> 'files') with ordinality as left_file (file, place)`,
  );
  expect(batch).toEqual({ people: 10, first: 'verification-media' });
});
