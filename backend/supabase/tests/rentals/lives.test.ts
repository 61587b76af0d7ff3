import { expect, test } from 'vitest';
import { type Person, signedIn } from '../chat/people';
import { HOSTEL, refused, rentalsWorld, STAY } from './support';

const { world, one, rows, must, post, ask, requestIn, finish, request, codeOf, letPass } = rentalsWorld();
const take = (person: Person, name: string, id: string, more = {}) => person.call(name, { p_request_id: id, ...more });
const taken = async (itemId: string) =>
  (await one('select units_occupied from rental_items where id = $1', itemId)).units_occupied;
const roomOf = async (itemId: string) => (await world.owner.call('rentals_get_units', { p_item_id: itemId }))[0].id;

test.each<[string, object, { rent: number; deposit: number }]>([
  ['without a deposit', { p_deposit_mode: 'none' }, { rent: 150_000, deposit: 0 }],
  ['with room types', HOSTEL, { rent: 800_000, deposit: 500_000 }],
  ['by the hour', { p_pricing_unit: 'hour', p_price_per_day_paise: 1000 }, { rent: 24_000, deposit: 200_000 }],
  ['with stock', { p_units_total: 3 }, { rent: 150_000, deposit: 200_000 }],
])('a listing %s goes from the request to the rating, and is free again', async (_, form, { rent, deposit }) => {
  const item = await post(form);
  const before = await taken(item);
  const more = form === HOSTEL ? { p_unit_id: await roomOf(item) } : {};
  const id = await requestIn('active', item, more);
  expect(await request(id)).toMatchObject({ total_rent_paise: rent, deposit_amount_paise: deposit });
  expect(await taken(item)).toBe(before + 1);
  await take(world.renter, 'rentals_request_initiate_return', id);
  await finish(id);
  expect(await take(world.renter, 'rentals_rate_person', id, { p_score: 8 })).toMatchObject({ recorded: true });
  expect(await taken(item)).toBe(before);
  expect(await ask(item, more, world.other)).toMatchObject({ ok: true });
});

test('without a deposit, accepting the terms fixes the price and opens the pickup; nobody is told of a deposit', async () => {
  const { owner, renter } = world;
  const id = await requestIn('approved', await post({ p_security_deposit_paise: 0 }));
  expect(await take(owner, 'rentals_request_deposit_reminder', id)).toEqual(refused('rental_nothing_pending'));
  expect(await take(renter, 'rentals_request_accept_agreement', id)).toMatchObject({ status: 'deposit_paid' });
  expect(await take(renter, 'rentals_request_accept_offer', id)).toEqual(refused('rental_price_fixed'));
  expect(await take(renter, 'rental_handover_issue_secret', id, { p_stage: 'pickup' })).toHaveProperty('secret_b32');
  expect(
    await rows(
      `select from notifications where action_data ->> 'request_id' = $1 and concat(title, body, translations) ~* 'deposit|डिपॉज़िट'`,
      id,
    ),
  ).toEqual([]);
});

const remindersOf = async (id: string) =>
  (
    await one(
      `select count(*)::int as count from notifications join deal_deadlines on notice = translations -> 'en' ->> 'title'
      where user_id = $2 and action_data ->> 'request_id' = $1`,
      id,
      world.renter.id,
    )
  ).count;

test.each<
  [from: string, form: object, lastStep: [side: 'owner' | 'renter', name: string] | null, to: string, days: number]
>([
  ['pending', {}, null, 'cancelled', 2],
  ['approved', {}, null, 'cancelled', 12],
  ['approved', {}, ['renter', 'rentals_request_accept_agreement'], 'cancelled', 12],
  ['deposit_paid', { p_security_deposit_paise: 0 }, null, 'cancelled', 12],
  ['active', { p_deposit_mode: 'none' }, null, 'completed', 13],
  // Then the deposit is asked for.
  ['active', {}, null, 'completed', 20],
  // Pressed too early, it takes nothing of the days that were rented.
  ['active', {}, ['renter', 'rentals_request_initiate_return'], 'completed', 12],
  ['return_initiated', {}, ['owner', 'rentals_request_complete'], 'completed', 7],
  ['active', STAY, ['owner', 'rentals_request_complete'], 'completed', 14],
])('nobody acts on what is %s %o %o: it is %s after %i days, not before', async (from, form, lastStep, to, days) => {
  const item = await post(form);
  const id = await requestIn(from, item);
  if (lastStep) await must(world[lastStep[0]], lastStep[1], { p_request_id: id });
  await letPass(id, days - 1);
  expect((await request(id)).is_closed).toBe(false);
  const marked = await request(id);
  expect(await remindersOf(id)).toBeGreaterThan(0);
  await letPass(id, 1);
  // The clock says for nobody that the thing has come back.
  const { renter_completed, owner_completed } = marked;
  expect(await request(id)).toMatchObject({ status: to, renter_completed, owner_completed });
  expect(await taken(item)).toBe(0);
  if (from !== 'pending')
    expect(
      await take(world.owner, 'rentals_file_dispute', id, {
        p_reason: 'item_not_returned',
        p_description: 'It never came back',
      }),
    ).toMatchObject({ ok: true });
});

test('an owner who approves at the last moment leaves the renter two days for the pickup', async () => {
  const id = await requestIn('pending');
  await one('update rental_requests set start_date = india_day() - 2, end_date = india_day() + 5 where id = $1', id);
  await must(world.owner, 'rentals_request_owner_decide', { p_request_id: id, p_approve: true });
  await letPass(id, 1);
  expect((await request(id)).freed_at).toBe(null);
  await letPass(id, 1);
  expect(await request(id)).toMatchObject({ status: 'approved', freed_at: expect.anything() });
});

test.each(['the renter has it', 'the renter says nothing more'])(
  'a deposit for what was never picked up stays owed until it is returned, also once the renter has won a dispute: %s',
  async (end) => {
    const { owner, renter } = world;
    const id = await requestIn('deposit_paid');
    await letPass(id, 13);
    expect(await request(id)).toMatchObject({ status: 'handoff_unverified', deposit_due_at: expect.anything() });
    await letPass(id, 30);
    expect((await request(id)).is_closed).toBe(false);
    await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: id });
    await letPass(id, 6);
    expect((await request(id)).is_closed).toBe(false);
    const dispute = { p_reason: 'deposit_not_returned', p_description: 'He has not returned it' };
    const { dispute_id } = await take(renter, 'rentals_file_dispute', id, dispute);
    await letPass(id, 10);
    expect((await request(id)).is_closed).toBe(false);
    const admin = await signedIn(world.backend, 'admin');
    await must(admin, 'rentals_admin_resolve_dispute', { p_dispute_id: dispute_id, p_outcome: 'favour_filer' });
    await letPass(id, 20, 4);
    expect((await request(id)).is_closed).toBe(false);
    await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: id });
    if (end === 'the renter has it')
      await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id: id });
    else for (let day = 0; day < 20 && !(await request(id)).is_closed; day += 1) await letPass(id, 1);
    expect((await request(id)).status).toBe('cancelled');
    // Staff have decided it, so it can't begin after all.
    expect(await renter.call('rentals_request_activate', { p_request_id: id })).toEqual(refused('rental_code_needed'));
    // That the deposit is back, only the owner has said.
    if (end !== 'the renter has it') await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  },
);

test.each([
  ['with a deposit', {}],
  ['without one', { p_deposit_mode: 'none' }],
])('a pickup code typed offline before the renter cancelled starts the rental, %s', async (_, form) => {
  const { owner, renter } = world;
  const item = await post(form);
  const typedThenCancelled = async (renterId: string) => {
    await one(
      `update rental_handover_secrets set issued_at = now() - interval '1 hour' where request_id = $1`,
      renterId,
    );
    await must(renter, 'rentals_request_cancel', { p_request_id: renterId });
  };
  const send = async (id: string, minutesAgo: number) =>
    take(owner, 'rental_handover_verify_code', id, {
      p_stage: 'pickup',
      p_code: await codeOf(id, 'pickup', `${minutesAgo} minutes`),
      p_was_offline: true,
      p_client_ts: new Date(Date.now() - minutesAgo * 60_000),
    });
  const heard = async () =>
    (
      await one(
        `select translations -> 'en' as said from notifications where user_id = $1 order by created_at desc limit 1`,
        owner.id,
      )
    ).said;

  const id = await requestIn('deposit_paid', item);
  await typedThenCancelled(id);
  await one(`update rental_requests set cancel_requested_at = now() - interval '10 minutes' where id = $1`, id);
  expect(await send(id, 5)).toEqual(refused('rental_cancel_pending'));
  expect(await heard()).toMatchObject({
    title: expect.stringContaining('not accepted'),
    body: 'The rental had been cancelled.',
  });
  expect(await send(id, 20)).toMatchObject({ status: 'active', cancel_pending: false });
  expect(await heard()).toMatchObject({ title: expect.stringContaining('has started the rental') });
  expect(await taken(item)).toBe(1);
});

test('not once the deposit has gone back, or the days are let again', async () => {
  const { owner, renter, other } = world;
  const send = async (id: string) =>
    take(owner, 'rental_handover_verify_code', id, {
      p_stage: 'pickup',
      p_code: await codeOf(id, 'pickup', '5 minutes'),
      p_was_offline: true,
      p_client_ts: new Date(Date.now() - 5 * 60_000),
    });
  const withDeposit = await requestIn('deposit_paid');
  const item = await post({ p_deposit_mode: 'none' });
  const letAgain = await requestIn('deposit_paid', item);
  await one(`update rental_handover_secrets set issued_at = now() - interval '1 hour'`);
  for (const id of [withDeposit, letAgain]) await must(renter, 'rentals_request_cancel', { p_request_id: id });
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: withDeposit });
  const { request_id } = await ask(item, {}, other);
  await must(owner, 'rentals_request_owner_decide', { p_request_id: request_id, p_approve: true });
  expect(await send(withDeposit)).toEqual(refused('rental_cancel_pending'));
  expect(await send(letAgain)).toEqual(refused('rental_dates_taken'));
  expect((await request(letAgain)).status).toBe('cancelled');
});

test('a request whose last day is over cannot be approved', async () => {
  const id = await requestIn('pending');
  await one('update rental_requests set start_date = india_day() - 3, end_date = india_day() where id = $1', id);
  expect(await take(world.owner, 'rentals_request_owner_decide', id, { p_approve: true })).toEqual(
    refused('rental_days_over'),
  );
});

test('a hostel posted without room types can take them later; its running stay keeps its room, and their deposit counts', async () => {
  const plain = {
    p_category: 'residential',
    p_subcategory: 'pg_room',
    p_pricing_unit: 'month',
    p_deposit_mode: 'none',
  };
  const item = await post({ ...plain, p_price_per_day_paise: 500_000, p_units_total: 5 });
  const stay = await requestIn('active', item);
  const types = [
    { label: 'Single', price_paise: 800_000, security_deposit_paise: 300_000, units_total: 1 },
    { label: 'Double', price_paise: 500_000, units_total: 1 },
  ];
  const reply = await must(world.owner, 'rentals_units_replace', { p_item_id: item, p_units: types });
  expect(reply).toMatchObject({ units_total: 2, units_occupied: 1 });
  const [single, double] = await world.owner.call('rentals_get_units', { p_item_id: item });
  expect((await request(stay)).unit_id).toBe(double.id);
  expect(await ask(item, { p_unit_id: double.id }, world.other)).toEqual(refused('no_units_left'));
  const { request_id } = await ask(item, { p_unit_id: single.id }, world.other);
  expect((await request(request_id)).deposit_amount_paise).toBe(300_000);
  await finish(stay);
  expect(await taken(item)).toBe(0);

  const camera = await post();
  expect(await world.owner.call('rentals_units_replace', { p_item_id: camera, p_units: types })).toEqual(
    refused('rental_has_no_unit_types'),
  );
});
