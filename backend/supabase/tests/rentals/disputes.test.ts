import { expect, test } from 'vitest';
import { depositReturn } from '../../../../src/admin/review/disputes/disputeWords';
import { type Person, signedIn } from '../chat/people';
import { day, refused, rentalsWorld, STAY } from './support';

const { world, one, rows, must, post, requestIn, balance, letPass } = rentalsWorld();
const file = (person: Person, id: string, p_description = 'The lens is cracked', p_max_fee_nc = 10) =>
  person.call('rentals_file_dispute', {
    p_request_id: id,
    p_reason: 'item_damaged',
    p_description,
    p_max_fee_nc,
  });
const dispute = (id: string) => one('select * from rental_disputes where id = $1', id);

test('pressed twice it costs 10 NC once; after 48 hours it is under review and still takes one reply', async () => {
  const { owner, renter, other } = world;
  const request = await requestIn('active');
  expect(await file(other, request)).toEqual(refused('not party'));
  const before = await balance(owner);
  expect(await file(owner, request, 'The lens is cracked', 9)).toEqual(refused('price_changed'));
  const [first, second] = await Promise.all([file(owner, request), file(owner, request)]);
  const id = first.dispute_id;
  expect([second.dispute_id, await balance(owner)]).toEqual([id, before - 10]);
  expect(await file(owner, request, 'The lens is lost too')).toEqual(refused('filed_already'));

  expect(await world.backend.runJob('rental_disputes_auto_close_stale')).toBe(0);
  await one(`update rental_disputes set auto_close_at = auto_close_at - interval '48 hours' where id = $1`, id);
  expect(await world.backend.runJob('rental_disputes_auto_close_stale')).toBe(1);
  expect((await dispute(id)).status).toBe('under_review');

  const proof = `http://localhost:1/files/rental-evidence/disputes/${id}/response_0_1.jpg`;
  const reply = (person: Person, p_response_text: string) =>
    person.call('rentals_respond_dispute', {
      p_dispute_id: id,
      p_response_text,
      p_evidence_urls: [proof, 'https://elsewhere.test/a.jpg'],
    });
  expect(await reply(owner, 'It was like that before')).toEqual(refused('rental_dispute_not_found'));
  expect(await reply(renter, 'It was like that before')).toMatchObject({ status: 'responded' });
  expect(await reply(renter, 'I have changed my mind')).toEqual(refused('rental_dispute_answered'));
  expect((await dispute(id)).response_evidence_urls).toEqual([proof]);
});

test("only the city's staff read a dispute and its request, and vote once", async () => {
  const [request, undisputed] = [await requestIn('active'), await requestIn('active')];
  const id = (await file(world.renter, request)).dispute_id;
  const [moderator, elsewhere] = [
    await signedIn(world.backend, 'moderator'),
    await signedIn(world.backend, 'tariq_mod'),
  ];
  const seenBy = async ({ client }: Person) =>
    (
      await client
        .from('rental_requests')
        .select('id, rental_items(title), rental_disputes(id)')
        .in('id', [request, undisputed])
    ).data;
  expect(await seenBy(moderator)).toEqual([
    { id: request, rental_items: { title: 'Camera' }, rental_disputes: [{ id }] },
  ]);
  expect([await seenBy(elsewhere), await seenBy(world.other)]).toEqual([[], []]);

  const vote = (person: Person) => person.call('rentals_moderator_vote_dispute', { p_dispute_id: id, p_vote: 'split' });
  expect(await vote(world.other)).toEqual(refused('moderators_only'));
  expect(await vote(elsewhere)).toEqual(refused('not_your_city'));
  expect(await vote(moderator)).toEqual({ ok: true });
  expect(await vote(moderator)).toEqual(refused('already_voted'));
  expect((await dispute(id)).status).toBe('open');
  expect((await world.renter.client.from('rental_dispute_votes').select('id')).data).toEqual([]);

  await one('update rental_disputes set filed_against = $2 where id = $1', id, moderator.id);
  expect(await vote(moderator)).toEqual(refused('concerns_you'));
});

test.each([
  ['favour_filer', 'resolved', 0],
  ['dismiss', 'dismissed', -10],
])('an admin closes it with %s, once, and both are told', async (p_outcome, status, change) => {
  const { owner, renter } = world;
  const request = await requestIn('completed');
  const id = (await file(renter, request)).dispute_id;
  const reputation = async () => (await one('select reputation from profiles where id = $1', renter.id)).reputation;
  const before = [await reputation(), await balance(owner), await balance(renter)];
  const decision = { p_dispute_id: id, p_outcome, p_resolution_note: 'Seen both sides' };
  const [moderator, admin] = [await signedIn(world.backend, 'moderator'), await signedIn(world.backend, 'admin')];

  expect(await moderator.call('rentals_admin_resolve_dispute', decision)).toEqual(refused('admins_only'));
  await must(admin, 'rentals_admin_resolve_dispute', decision);
  expect(await admin.call('rentals_admin_resolve_dispute', decision)).toEqual(refused('rental_dispute_closed'));
  expect((await dispute(id)).status).toBe(status);
  expect([(await reputation()) - change, await balance(owner), await balance(renter)]).toEqual(before);
  expect(await rows('select from audit_log where target = $1', id)).toHaveLength(1);
  // Its chat is closed: the dispute is read in the list.
  const told = `select deep_link, action_data ->> 'initialTab' as tab from notifications
    where user_id = $1 and type = 'rental_disputed' and action_data ->> 'request_id' = $2 order by created_at desc limit 1`;
  for (const person of [owner, renter])
    expect(await one(told, person.id, request)).toEqual({ deep_link: null, tab: 'disputes' });
});

test('what an owner rightly said was never returned stays out of the stock; a wrong word that all is done is taken back', async () => {
  const { owner, renter } = world;
  const decide = async (person: Person, id: string, p_reason: string) => {
    const words = { p_request_id: id, p_reason, p_description: 'It is not here' };
    const { dispute_id } = await must(person, 'rentals_file_dispute', words);
    const decision = { p_dispute_id: dispute_id, p_outcome: 'favour_filer' };
    await must(await signedIn(world.backend, 'admin'), 'rentals_admin_resolve_dispute', decision);
    return one('select * from rental_requests where id = $1', id);
  };
  const item = await post();
  const lost = await requestIn('active', item);
  expect(await decide(owner, lost, 'item_not_returned')).toMatchObject({
    status: 'completed',
    renter_completed: false,
    owner_completed: false,
  });
  expect(await renter.call('rentals_item_detail', { p_item_id: item })).toMatchObject({ is_available_now: false });

  const other = await post();
  const closed = await requestIn('return_initiated', other);
  await letPass(closed, 20, 4);
  const isFree = async () => (await renter.call('rentals_item_detail', { p_item_id: other })).is_available_now;
  expect(await isFree()).toBe(true);
  await decide(owner, closed, 'item_not_returned');
  expect(await isFree()).toBe(false);

  const damaged = await requestIn('active', await post(STAY));
  await must(renter, 'rentals_request_complete', { p_request_id: damaged });
  expect(await decide(owner, damaged, 'item_damaged')).toMatchObject({
    status: 'active',
    renter_completed: false,
    first_completed_at: null,
  });
});

test.each<
  [what: string, reason: string, outcome: string, returned: 'before' | 'meanwhile' | null, isOwed: boolean | null]
>([
  ['a scratch, once the deposit is back', 'item_not_as_described', 'favour_filer', 'before', false],
  ['a scratch, before', 'item_not_as_described', 'favour_filer', null, true],
  ['a deposit that the owner only says is back', 'deposit_not_returned', 'favour_filer', 'before', true],
  ['a deposit that the owner then returns', 'deposit_not_returned', 'favour_filer', 'meanwhile', false],
  ['a deposit of which each bears a part', 'deposit_not_returned', 'split', null, true],
  ['a scratch that nobody else sees', 'item_not_as_described', 'dismiss', null, true],
  ['the rent, rightly', 'payment_issue', 'favour_filer', null, true],
  ['the rent, wrongly', 'payment_issue', 'dismiss', null, true],
  ['a deposit that the owner rightly keeps', 'deposit_not_returned', 'favour_accused', null, null],
])('a renter complains about %s: what is owed stays owed', async (_, p_reason, p_outcome, returned, isOwed) => {
  const { owner, renter } = world;
  const p_request_id = await requestIn('return_initiated');
  await must(owner, 'rentals_request_complete', { p_request_id });
  if (returned === 'before') await must(owner, 'rentals_request_owner_returned_cash', { p_request_id });
  const words = { p_request_id, p_reason, p_description: 'Not as agreed' };
  const { dispute_id: p_dispute_id } = await must(renter, 'rentals_file_dispute', words);
  if (returned === 'meanwhile') await must(owner, 'rentals_request_owner_returned_cash', { p_request_id });
  const admin = await signedIn(world.backend, 'admin');
  await must(admin, 'rentals_admin_resolve_dispute', { p_dispute_id, p_outcome });
  const request = await one('select * from rental_requests where id = $1', p_request_id);
  expect([request.is_closed, request.deposit_returned_at === null]).toEqual([isOwed === null, isOwed !== false]);
  expect(depositReturn(request)).toBe(isOwed === false ? 'Only the owner says so' : 'Nobody says so');
});

test.each([
  ['at once', 0, true],
  ['after weeks of silence', 28, true],
  ['never having said that it came', 3, false],
  ['never having said that it came, after weeks', 28, false],
])(
  'an owner says nothing, and the renter wins a complaint about the deposit %s: it has to come back',
  async (_, days, isOut) => {
    const { owner, renter } = world;
    const p_request_id = await requestIn(isOut ? 'return_initiated' : 'approved');
    if (!isOut)
      for (const step of ['accept_agreement', 'promise_cash_deposit'])
        await must(renter, `rentals_request_${step}`, { p_request_id });
    await letPass(p_request_id, days, 4);
    const words = { p_request_id, p_reason: 'deposit_not_returned', p_description: 'He still has my deposit' };
    const { dispute_id: p_dispute_id } = await must(renter, 'rentals_file_dispute', words);
    const admin = await signedIn(world.backend, 'admin');
    await must(admin, 'rentals_admin_resolve_dispute', { p_dispute_id, p_outcome: 'favour_filer' });
    await letPass(p_request_id, 20, 4);
    expect(await owner.call('rentals_request_not_over', { p_request_id })).toEqual(refused('no pending'));
    await must(owner, 'rentals_request_owner_returned_cash', { p_request_id });
    expect(await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id })).toMatchObject({
      status: isOut ? 'completed' : 'cancelled',
    });
    const ended = await one('select * from rental_requests where id = $1', p_request_id);
    expect(depositReturn(ended)).toBe('Confirmed by the renter');
  },
);

test.each<[what: string, steps: string[], days: number, reason: string, isOwed: boolean]>([
  [
    'the rent, with a deposit that was only promised',
    ['accept_agreement', 'promise_cash_deposit'],
    0,
    'payment_issue',
    false,
  ],
  ['the rent, weeks after a rental without a tap', [], 28, 'payment_issue', false],
  ['the deposit, on the last day of a rental without a tap', [], 5, 'deposit_not_returned', true],
  ['the deposit, weeks after a rental without a tap', [], 28, 'deposit_not_returned', true],
  ['the deposit, which was sent before the first day', ['accept_agreement'], 0, 'deposit_not_returned', true],
])('a renter wins a complaint about %s: is the deposit owed?', async (_, steps, days, p_reason, isOwed) => {
  const { owner, renter } = world;
  const p_request_id = await requestIn('approved');
  for (const step of steps) await must(renter, `rentals_request_${step}`, { p_request_id });
  await letPass(p_request_id, days);
  const words = { p_request_id, p_reason, p_description: 'He keeps my money' };
  const { dispute_id } = await must(renter, 'rentals_file_dispute', words);
  const decision = { p_dispute_id: dispute_id, p_outcome: 'favour_filer' };
  await must(await signedIn(world.backend, 'admin'), 'rentals_admin_resolve_dispute', decision);
  await letPass(p_request_id, 20, 4);
  const request = await one('select * from rental_requests where id = $1', p_request_id);
  expect([!request.is_closed, request.deposit_received_at !== null]).toEqual([isOwed, isOwed]);
  if (!isOwed) return;
  // From the second day on it may have taken place.
  expect(request.cancel_requested_at !== null).toBe(days === 0);
  expect(await renter.call('rentals_request_promise_cash_deposit', { p_request_id })).toEqual(
    refused('rental_step_not_now'),
  );
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id });
  expect(await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id })).toMatchObject({
    status: 'cancelled',
  });
});

test('a tenant who has left without a tap wins the deposit back; on the second day of a rental it isn’t due', async () => {
  const { renter } = world;
  const won = async (id: string) => {
    const words = { p_request_id: id, p_reason: 'deposit_not_returned', p_description: 'She keeps my deposit' };
    const { dispute_id } = await must(renter, 'rentals_file_dispute', words);
    const decision = { p_dispute_id: dispute_id, p_outcome: 'favour_filer' };
    await must(await signedIn(world.backend, 'admin'), 'rentals_admin_resolve_dispute', decision);
    return (await one('select * from rental_requests where id = $1', id)).deposit_due_at !== null;
  };
  const stay = await requestIn('active', await post(STAY), { p_start_date: day(1), p_end_date: day(31) });
  await letPass(stay, 32, 4);
  expect([await won(stay), await won(await requestIn('active'))]).toEqual([true, false]);
});

test('an owner who never returns the deposit can be rated, and stands in nobody’s way', async () => {
  const { owner, renter } = world;
  const item = await post();
  const p_request_id = await requestIn('return_initiated', item);
  await must(owner, 'rentals_request_complete', { p_request_id });
  const rate = (person: Person) => person.call('rentals_rate_person', { p_request_id, p_score: 2 });
  expect(await rate(renter)).toEqual(refused('rental_step_not_now'));
  await must(renter, 'rentals_request_not_yet', { p_request_id });
  expect(await rate(owner)).toEqual(refused('rental_step_not_now'));
  expect(await rate(renter)).toMatchObject({ recorded: true });

  const anew = { p_item_id: item, p_start_date: day(8), p_end_date: day(9) };
  expect(await renter.call('rentals_request_create_v2', anew)).toMatchObject({ status: 'pending' });
  expect(await renter.call('rentals_request_create_v2', anew)).toEqual(refused('duplicate_request'));
  // The old one neither starts again nor loses its claim.
  expect(await owner.call('rentals_request_not_over', { p_request_id })).toEqual(refused('no pending'));
  await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id });
});

test("a rental and its dispute outlive the owner's account, the address does not", async () => {
  const request = await requestIn('active');
  await file(world.renter, request);
  await one(`update rental_items set pickup_location = 'Behind the banyan' where owner_id = $1`, world.owner.id);
  await one('delete from inr_withdraw_requests where user_id = $1', world.owner.id); // an open one holds the account
  await one('delete from auth.users where id = $1', world.owner.id);
  const { data } = await world.renter.client
    .from('rental_requests')
    .select('item_id, rental_disputes(status)')
    .eq('id', request)
    .single();
  expect(data?.rental_disputes).toEqual([{ status: 'open' }]);
  expect(await world.renter.call('rentals_item_detail', { p_item_id: data?.item_id })).toMatchObject({
    is_live: false,
    has_pickup_location: false,
  });
});
