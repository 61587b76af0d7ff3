import { expect, test } from 'vitest';
import { type Person, signedIn } from '../chat/people';
import { earlier } from '../community/earlier';
import { day, refused, rentalsWorld, STAY } from './support';

const { world, one, rows, must, post, ask, requestIn, request, letPass, told } = rentalsWorld();
const take = (person: Person, name: string, id: string, more = {}) => person.call(name, { p_request_id: id, ...more });
const taken = async (itemId: string) =>
  (await one('select units_occupied from rental_items where id = $1', itemId)).units_occupied;
const reputationOf = async ({ id }: Person) =>
  (await one('select reputation from profiles where id = $1', id)).reputation;
const titles = async (person: Person, id: string) =>
  (
    await rows(
      `select translations -> 'en' ->> 'title' as title from notifications
       where user_id = $1 and action_data ->> 'request_id' = $2 order by created_at`,
      person.id,
      id,
    )
  ).map(({ title }) => title);

const FREE = { p_deposit_mode: 'none' };
const daysFrom = (start: number, days: number) => ({ p_start_date: day(start), p_end_date: day(start + days) });

test.each([
  ['a camera for five days', {}, 5],
  ['a stay of 90 days', STAY, 90],
])('without a code, %s is over on day 2 only for who has said that it began; then at once', async (_, form, days) => {
  const { owner, renter } = world;
  const item = await post(form);
  const id = await requestIn('deposit_paid', item, daysFrom(1, days));
  await letPass(id, 2);
  expect(await take(owner, 'rentals_request_complete', id)).toEqual(refused('rental_step_not_now'));
  await must(owner, 'rentals_request_activate', { p_request_id: id });
  if (form === STAY) await must(renter, 'rentals_request_complete', { p_request_id: id });
  else await must(renter, 'rentals_request_initiate_return', { p_request_id: id });
  expect(await take(owner, 'rentals_request_complete', id)).toMatchObject({ deposit_due: true });
  expect(await taken(item)).toBe(0);
});

test("a wheelchair by the month: both are asked once whether it is back, and its owner's word alone frees it", async () => {
  const { owner, renter, other } = world;
  const WHEELCHAIR = { p_category: 'medical', p_subcategory: 'wheelchair', p_pricing_unit: 'month' };
  const item = await post({ ...WHEELCHAIR, ...FREE });
  const id = await requestIn('active', item, daysFrom(1, 30));
  await letPass(id, 80, 4);
  expect((await request(id)).status).toBe('active');
  const heard = async (person: Person, about: string) =>
    (await titles(person, about)).filter((title) => /due back|Is .* back/.test(title));
  expect([await heard(owner, id), await heard(renter, id)]).toEqual([['Is Camera back?'], ['It was due back. Is it?']]);
  expect(await take(owner, 'rentals_request_complete', id)).toMatchObject({ both_done: true });
  expect(await ask(item, daysFrom(1, 30), other)).toMatchObject({ ok: true });

  // Without a word that it began, it counts as taken by nobody.
  const unsaid = await requestIn('deposit_paid', await post(WHEELCHAIR), daysFrom(1, 30));
  await letPass(unsaid, 40, 4);
  expect(await heard(owner, unsaid)).toEqual(['It was due back. Is it?']);
});

test('an owner calls off a tenancy that runs without its code: for a week one tap of the tenant takes it up again', async () => {
  const { owner, renter, other } = world;
  const item = await post(STAY);
  const id = await requestIn('deposit_paid', item, daysFrom(1, 90));
  await letPass(id, 40, 10);
  expect(await request(id)).toMatchObject({ status: 'handoff_unverified', freed_at: null });
  await must(owner, 'rentals_request_cancel', { p_request_id: id });
  expect((await titles(renter, id)).at(-1)).toMatch('never began');

  const { request_id: letAgain } = await ask(item, daysFrom(1, 30), other);
  await must(owner, 'rentals_request_owner_decide', { p_request_id: letAgain, p_approve: true });
  expect(await take(renter, 'rentals_request_activate', id)).toMatchObject({ status: 'active', cancel_pending: false });
  expect(await request(id)).toMatchObject({ deposit_due_at: null, freed_at: null, ended_by: null });
  expect((await titles(owner, letAgain)).at(-1)).toMatch('Booked twice');

  const late = await requestIn('deposit_paid', await post(STAY), daysFrom(1, 90));
  await letPass(late, 10, 5);
  await must(owner, 'rentals_request_cancel', { p_request_id: late });
  await letPass(late, 8, 4);
  expect(await take(renter, 'rentals_request_activate', late)).toEqual(refused('rental_code_needed'));
});

test('whoever called it off themselves, or had called it off before the first day, has nothing to take up', async () => {
  const { owner, renter } = world;
  const [byRenter, inTime] = [await requestIn('handoff_unverified'), await requestIn('deposit_paid')];
  await must(renter, 'rentals_request_cancel', { p_request_id: byRenter });
  await must(owner, 'rentals_request_cancel', { p_request_id: inTime });
  await letPass(inTime, 3);
  for (const id of [byRenter, inTime])
    expect(await take(renter, 'rentals_request_activate', id)).toEqual(refused('rental_code_needed'));
});

test('where only the owner says that it has begun, the renter can still say no', async () => {
  const { owner, renter } = world;
  const item = await post(FREE);
  const id = await requestIn('handoff_unverified', item);
  await must(owner, 'rentals_request_activate', { p_request_id: id });
  expect(await taken(item)).toBe(1);
  expect(await take(owner, 'rentals_request_cancel', id)).toEqual(refused('rental_started'));
  expect(await take(renter, 'rentals_request_cancel', id)).toMatchObject({ status: 'cancelled' });
  expect(await taken(item)).toBe(0);

  // Also once the clock has called its return overdue.
  const overdue = await requestIn('handoff_unverified', item);
  await must(owner, 'rentals_request_activate', { p_request_id: overdue });
  await letPass(overdue, 4);
  expect((await request(overdue)).status).toBe('return_initiated');
  expect(await take(renter, 'rentals_request_cancel', overdue)).toMatchObject({ status: 'cancelled' });

  const theirs = await requestIn('handoff_unverified', item);
  await must(renter, 'rentals_request_activate', { p_request_id: theirs });
  expect(await take(renter, 'rentals_request_cancel', theirs)).toEqual(refused('rental_started'));
});

test("a no-show's things are free by day 4: by themselves without a deposit, with one at the owner's tap", async () => {
  const { owner, renter, other } = world;
  const [without, held] = [await post(FREE), await post()];
  const ids = [
    await requestIn('deposit_paid', without, daysFrom(1, 9)),
    await requestIn('deposit_paid', held, daysFrom(1, 9)),
  ];
  for (const id of ids) await letPass(id, 4);
  expect(await ask(without, daysFrom(1, 2), other)).toMatchObject({ ok: true });
  expect(await ask(held, daysFrom(1, 2), other)).toEqual(refused('rental_dates_taken'));
  expect(await take(owner, 'rentals_request_cancel', ids[1] ?? '')).toMatchObject({ cancel_pending: true });
  expect(await ask(held, daysFrom(1, 2), other)).toMatchObject({ ok: true });
  expect(await take(renter, 'rentals_request_renter_confirmed_cash_return', ids[1] ?? '')).toMatchObject({
    status: 'cancelled',
  });
});

test('one "not yet" keeps a rental open for its deposit, until the owner says that it is back', async () => {
  const { owner, renter } = world;
  const id = await requestIn('return_initiated');
  await must(owner, 'rentals_request_complete', { p_request_id: id });
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  const before = await titles(owner, id);
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  expect(await titles(owner, id)).toEqual(before);
  await letPass(id, 40, 4);
  expect((await request(id)).is_closed).toBe(false);
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: id });
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  await letPass(id, 12, 4);
  expect((await request(id)).is_closed).toBe(false);
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: id });
  await letPass(id, 12, 4);
  expect(await request(id)).toMatchObject({ status: 'completed', ended_by: 'clock' });
});

test('once the deposit is back after a "not yet", an owner can still say that a rental without a code took place', async () => {
  const { owner, renter } = world;
  const id = await requestIn('deposit_paid');
  await letPass(id, 13);
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: id });
  for (let day = 0; day < 20 && !(await request(id)).is_closed; day += 1) await letPass(id, 1);
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  expect(await take(owner, 'rentals_request_complete', id)).toEqual(refused('rental_step_not_now'));
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: id });
  await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id: id });
  expect(await take(renter, 'rentals_request_activate', id)).toEqual(refused('rental_code_needed'));
  await must(owner, 'rentals_request_complete', { p_request_id: id });
  expect(await request(id)).toMatchObject({ status: 'completed' });
});

test('who has written that the deposit isn’t back is asked for it, though nobody taps anything', async () => {
  const { renter } = world;
  const id = await requestIn('return_initiated');
  await letPass(id, 11);
  await must(renter, 'rentals_send_message', { p_request_id: id, p_message: 'My deposit is still with you' });
  await letPass(id, 8);
  expect(await request(id)).toMatchObject({ is_closed: false, deposit_due_at: expect.anything() });
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  await letPass(id, 20, 4);
  expect((await request(id)).is_closed).toBe(false);
});

test('what the clock has ended is taken up again for a week: by the owner the thing, by the renter the deposit', async () => {
  const { owner, renter } = world;
  const item = await post();
  const silent = async () => {
    const id = await requestIn('return_initiated', item);
    while (!(await request(id)).is_closed) await letPass(id, 1);
    return id;
  };
  const out = await silent();
  expect(await taken(item)).toBe(0);
  expect(await take(owner, 'rentals_request_not_over', out)).toMatchObject({ status: 'active' });
  expect(await taken(item)).toBe(1);
  await must(owner, 'rentals_request_complete', { p_request_id: out });
  await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id: out });
  expect(await take(renter, 'rentals_request_not_yet', out)).toEqual(refused('rental_nothing_pending'));

  const owed = await silent();
  expect(await take(renter, 'rentals_request_not_yet', owed)).toMatchObject({ status: 'return_initiated' });
  expect(await taken(item)).toBe(0);
  await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id: owed });

  const hall = await requestIn('active', await post({ p_pricing_unit: 'oneoff' }), daysFrom(1, 1));
  while (!(await request(hall)).is_closed) await letPass(hall, 1);
  await must(owner, 'rentals_request_not_over', { p_request_id: hall });
  await letPass(hall, 2);
  expect((await request(hall)).status).toBe('active');

  const past = await silent();
  await letPass(past, 7);
  expect(await take(renter, 'rentals_request_not_yet', past)).toEqual(refused('rental_nothing_pending'));
  for (const person of [owner, renter]) {
    expect(await take(person, 'rentals_request_not_over', past)).toEqual(refused('rental_nothing_pending'));
    expect(await take(person, 'rentals_send_message', past, { p_message: 'Hello?' })).toEqual(refused('chat_closed'));
  }
});

test('a scooter that is kept longer by word of mouth stays taken, until its owner frees it with one tap', async () => {
  const { owner, renter } = world;
  const kept = async () => {
    const item = await post();
    const id = await requestIn('active', item);
    await letPass(id, 14);
    expect([await taken(item), (await request(id)).deposit_due_at !== null]).toEqual([1, true]);
    // Only its owner is asked for the thing.
    const asked = /^Is .* back\?|^The return|^Not over/;
    const heard = async (person: Person) => (await titles(person, id)).filter((title) => asked.test(title));
    expect(await heard(owner)).toEqual(['Is Camera back?', 'Is Camera back?']);
    expect(await heard(renter)).toEqual(['The return is overdue', 'Not over yet, or no deposit back? Say so']);
    return [id, item] as const;
  };
  const [back, itsItem] = await kept();
  await must(owner, 'rentals_request_complete', { p_request_id: back });
  expect([await taken(itsItem), (await request(back)).is_closed]).toEqual([0, false]);
  const [paidBack, another] = await kept();
  await must(owner, 'rentals_request_owner_returned_cash', { p_request_id: paidBack });
  expect(await taken(another)).toBe(0);

  const [out, scooter] = await kept();
  await must(owner, 'rentals_request_not_over', { p_request_id: out });
  await letPass(out, 40, 4);
  expect([await taken(scooter), (await request(out)).status]).toEqual([1, 'active']);
  expect(await take(renter, 'rentals_request_not_yet', out)).toEqual(refused('rental_nothing_pending'));
  await must(renter, 'rentals_request_initiate_return', { p_request_id: out });
  await letPass(out, 1);
  await must(renter, 'rentals_request_not_yet', { p_request_id: out });
  await must(owner, 'rentals_request_complete', { p_request_id: out });
  expect([await taken(scooter), (await request(out)).is_closed]).toEqual([0, false]);
});

test('one of two scooters is back early, and only counted by hand: nobody loses their steps, their deposit or is called late', async () => {
  const { owner, renter, other } = world;
  const item = await post({ p_units_total: 2 });
  const ids = [await requestIn('active', item), (await ask(item, daysFrom(1, 9), other)).request_id] as const;
  await one(
    `update rental_requests set status = 'active', approved_at = now(), picked_up_at = now() where id = $1`,
    ids[1],
  );
  const count = async (p_occupied: number) => {
    await must(owner, 'rentals_item_set_units', { p_item_id: item, p_total: 2, p_occupied });
    return Promise.all(ids.map(async (id) => (await request(id)).status));
  };
  expect(await count(1)).toEqual(['active', 'active']);
  await letPass(ids[0], 6);
  expect((await titles(renter, ids[0])).filter((title) => /due back|overdue/.test(title))).toEqual([]);

  expect(await count(0)).toEqual(['active', 'active']);
  const words = { p_reason: 'deposit_not_returned', p_description: 'He still has my deposit' };
  const { dispute_id: p_dispute_id } = await must(other, 'rentals_file_dispute', { p_request_id: ids[1], ...words });
  const admin = await signedIn(world.backend, 'admin');
  await must(admin, 'rentals_admin_resolve_dispute', { p_dispute_id, p_outcome: 'favour_filer' });
  expect((await request(ids[1])).deposit_due_at).not.toBe(null);
});

/** A scooter that should have been back, on the first day of whoever comes next. */
async function handedOn() {
  const { owner, other } = world;
  const item = await post();
  const { request_id: next } = await ask(item, daysFrom(5, 9), other);
  await must(owner, 'rentals_request_owner_decide', { p_request_id: next, p_approve: true });
  const before = await requestIn('active', item);
  await letPass(next, 6);
  return { item, before, next };
}

test('a tap of the next one doesn’t bring back what its owner says is still out', async () => {
  const { owner, other } = world;
  const { before, next } = await handedOn();
  await letPass(before, 6);
  await must(owner, 'rentals_request_not_over', { p_request_id: before });
  await must(other, 'rentals_request_activate', { p_request_id: next });
  expect(await request(before)).toMatchObject({ status: 'active', freed_at: null, still_out_at: expect.anything() });
});

test('an owner who hands the scooter to the next one has it back from the one before, though nobody has tapped', async () => {
  const { owner, renter, other } = world;
  const { item, before, next } = await handedOn();
  await must(other, 'rentals_request_activate', { p_request_id: next });
  await letPass(before, 6);
  expect((await titles(renter, before)).filter((title) => /due back|overdue/.test(title))).toEqual([]);
  await must(owner, 'rentals_request_complete', { p_request_id: before });
  expect(await taken(item)).toBe(1);
});

test('from the last day on a renter says that the money isn’t back, and the owner that the thing isn’t', async () => {
  const { owner, renter } = world;
  const item = await post();
  const id = await requestIn('active', item);
  await letPass(id, 4);
  expect(await take(renter, 'rentals_request_not_yet', id)).toEqual(refused('rental_nothing_pending'));
  expect(await take(owner, 'rentals_request_not_over', id)).toMatchObject({ ok: true });
  expect((await request(id)).still_out_at).toBe(null);
  await letPass(id, 1);
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  expect([await taken(item), (await request(id)).deposit_due_at !== null]).toEqual([1, true]);
  await must(owner, 'rentals_request_not_over', { p_request_id: id });
  expect(await request(id)).toMatchObject({ status: 'active', deposit_due_at: null, still_out_at: expect.anything() });
});

test('a renter who says that the deposit is back ends the rental, but not the word of an owner whose drone is out', async () => {
  const { owner, renter } = world;
  const item = await post();
  const id = await requestIn('active', item);
  await letPass(id, 5);
  const before = await reputationOf(renter);
  await must(renter, 'rentals_request_not_yet', { p_request_id: id });
  await must(renter, 'rentals_request_renter_confirmed_cash_return', { p_request_id: id });
  expect(await request(id)).toMatchObject({ status: 'completed', owner_completed: false });
  expect(await take(owner, 'rentals_request_not_over', id)).toMatchObject({ status: 'active' });
  expect([await taken(item), await reputationOf(renter)]).toEqual([1, before]);
  // The chat doesn't go on saying that she has returned it.
  const asked = `select payload ->> 'is_off' as is_off from rental_messages
    where request_id = $1 and payload ->> 'mode' = 'cash_return_pending'`;
  expect(await rows(asked, id)).toEqual([{ is_off: 'true' }]);
});

test("what only its owner says has taken place frees the thing, and is the renter's to confirm or deny", async () => {
  const { owner, renter } = world;
  const item = await post(FREE);
  const ended = async () => {
    const id = await requestIn('deposit_paid', item, daysFrom(1, 2));
    await letPass(id, 5);
    expect(await take(owner, 'rentals_request_complete', id)).toMatchObject({ status: 'active', both_done: false });
    expect(await taken(item)).toBe(0);
    return id;
  };
  const before = await reputationOf(renter);
  expect(await take(renter, 'rentals_request_cancel', await ended())).toMatchObject({ status: 'cancelled' });
  expect(await reputationOf(renter)).toBe(before);
  expect(await take(renter, 'rentals_request_complete', await ended())).toMatchObject({ both_done: true });
  const tooEarly = await ended();
  expect(await take(owner, 'rentals_request_not_over', tooEarly)).toMatchObject({ status: 'active' });
  expect(await taken(item)).toBe(1);
  expect(await take(owner, 'rentals_request_complete', tooEarly)).toMatchObject({ both_done: false });
  await must(renter, 'rentals_request_complete', { p_request_id: tooEarly });
  const silent = await ended();
  await letPass(silent, 9);
  expect(await request(silent)).toMatchObject({ status: 'completed', ended_by: 'clock' });
});

test('a stay that its landlord has ended goes on at one word of the tenant, also where they had been silent', async () => {
  const { owner, renter } = world;
  const item = await post(STAY);
  const id = await requestIn('active', item, daysFrom(1, 90));
  await must(owner, 'rentals_request_complete', { p_request_id: id });
  expect(await take(renter, 'rentals_request_not_over', id)).toMatchObject({ status: 'active' });
  expect([(await request(id)).first_completed_at, await taken(item)]).toEqual([null, 1]);

  await must(owner, 'rentals_request_complete', { p_request_id: id });
  await letPass(id, 8);
  expect([(await request(id)).deposit_due_at !== null, await taken(item)]).toEqual([true, 0]);
  expect(await take(renter, 'rentals_request_not_over', id)).toMatchObject({ status: 'active' });
  expect([(await request(id)).deposit_due_at, await taken(item)]).toEqual([null, 1]);
});

test("a deposit that was promised is the owner's word, also once the renter has said that it began; silence is a yes", async () => {
  const { owner, renter } = world;
  const begun = async () => {
    const id = await requestIn('approved', undefined, daysFrom(1, 2));
    await letPass(id, 2);
    await must(renter, 'rentals_request_accept_agreement', { p_request_id: id });
    await must(renter, 'rentals_request_promise_cash_deposit', { p_request_id: id });
    await must(renter, 'rentals_request_activate', { p_request_id: id });
    return id;
  };
  const [said, silent] = [await begun(), await begun()];
  expect((await request(said)).deposit_received_at).toBe(null);
  expect(await take(owner, 'rentals_request_confirm_cash_received', said)).toMatchObject({ status: 'active' });
  await letPass(silent, 2);
  expect(await take(owner, 'rentals_request_complete', silent)).toMatchObject({ deposit_due: true });
});

test('a photographer whose code nobody typed: the wedding counts, and both can rate', async () => {
  const { owner, renter } = world;
  const wedding = { p_category: 'event_gear', p_subcategory: 'photographer', ...FREE };
  const id = await requestIn('deposit_paid', await post(wedding), daysFrom(1, 1));
  expect((await request(id)).flow_bucket).toBe('one_off');
  await letPass(id, 12);
  expect(await request(id)).toMatchObject({ status: 'cancelled', cancel_reason: 'Nobody said that it had begun' });
  for (const person of [renter, owner]) await must(person, 'rentals_request_complete', { p_request_id: id });
  expect(await take(renter, 'rentals_rate_person', id, { p_score: 10 })).toMatchObject({ recorded: true });
});

test('silence earns reputation; whoever keeps the drone loses what the clock had given, and gets no stars by default', async () => {
  const { owner, renter } = world;
  await one(`delete from standing_changes where cause = 'deal_completed'`); // each further deal of the same two gives less
  const before = [await reputationOf(owner), await reputationOf(renter)];
  const item = await post();
  const id = await requestIn('return_initiated', item);
  await letPass(id, 20, 4);
  expect((await request(id)).status).toBe('completed');
  expect(await reputationOf(renter)).toBeGreaterThan(before[1]);

  await must(owner, 'rentals_request_not_over', { p_request_id: id });
  expect([await reputationOf(owner), await reputationOf(renter)]).toEqual(before);
  await letPass(id, 20, 4);
  expect([(await request(id)).status, await reputationOf(renter)]).toEqual(['active', before[1]]);

  const words = { p_request_id: id, p_reason: 'item_not_returned', p_description: 'My drone is gone' };
  const { dispute_id } = await must(owner, 'rentals_file_dispute', words);
  const decision = { p_dispute_id: dispute_id, p_outcome: 'favour_filer' };
  await must(await signedIn(world.backend, 'admin'), 'rentals_admin_resolve_dispute', decision);
  expect([await reputationOf(owner), await reputationOf(renter)]).toEqual(before);
  expect(await taken(item)).toBe(1);
  await letPass(id, 8);
  await world.backend.runJob('rental_ratings_apply_default_three_star');
  expect(await rows('select from rental_person_ratings where request_id = $1', id)).toEqual([]);

  // Nobody typed the code, and the clock had closed it.
  const handedOver = await post(FREE);
  const closed = await requestIn('deposit_paid', handedOver);
  await letPass(closed, 20, 4);
  expect((await request(closed)).status).toBe('cancelled');
  const lost = await must(owner, 'rentals_file_dispute', { ...words, p_request_id: closed });
  await must(await signedIn(world.backend, 'admin'), 'rentals_admin_resolve_dispute', {
    ...decision,
    p_dispute_id: lost.dispute_id,
  });
  expect([(await request(closed)).status, await taken(handedOver)]).toEqual(['completed', 1]);

  const decided = await requestIn('active');
  const filed = await must(owner, 'rentals_file_dispute', { ...words, p_request_id: decided });
  const admin = await signedIn(world.backend, 'admin');
  await must(admin, 'rentals_admin_resolve_dispute', { ...decision, p_dispute_id: filed.dispute_id });
  expect((await request(decided)).status).toBe('completed');
  expect([await reputationOf(owner), await reputationOf(renter)]).toEqual(before);
});

test('nobody pays for a room that is promised for months, and whoever has paid can ask for later days', async () => {
  const { renter, other } = world;
  const item = await post(STAY);
  await must(other, 'rentals_unlock_contact', { p_item_id: item });
  const promised = await requestIn('approved', item, daysFrom(3, 90));
  const third = await signedIn(world.backend, 'rahul_mishra');
  expect(await third.call('rentals_item_detail', { p_item_id: item })).toMatchObject({
    is_booked: true,
    is_available_now: false,
    expected_free_on: day(93),
  });
  expect(await third.call('rentals_unlock_contact', { p_item_id: item })).toEqual(refused('rental_booked'));
  expect(await ask(item, daysFrom(93, 30), other)).toMatchObject({ ok: true });
  await must(third, 'rentals_waitlist_join', { p_item_id: item });
  await must(renter, 'rentals_request_cancel', { p_request_id: promised });
  expect(await told(third, `/rentals/${item}`)).toEqual(['rental_available']);

  const camera = await post();
  await requestIn('approved', camera);
  expect(await renter.call('rentals_item_detail', { p_item_id: camera })).toMatchObject({ is_booked: false });
  expect(await third.call('rentals_unlock_contact', { p_item_id: camera })).toMatchObject({ ok: true });
});

test('an owner who cancels in time owes the whole rent that was paid, the renter what the tiers say; both read who it was', async () => {
  const { owner, renter, other } = world;
  const refund = async (person: Person, id: string) => {
    await must(person, 'rentals_request_cancel', { p_request_id: id });
    const { cancel_refund_pct, cancel_reason } = await request(id);
    return [cancel_refund_pct, cancel_reason];
  };
  await one(`insert into rental_cancellation_policy (category, subcategory, refund_pct) values ('*', '*', 50)`);
  const soon = () => requestIn('approved', undefined, daysFrom(1, 3));
  expect(await refund(owner, await soon())).toEqual([100, 'Cancelled by the owner']);
  expect(await refund(renter, await soon())).toEqual([50, 'Cancelled by the renter']);
  const noShow = await requestIn('handoff_unverified');
  expect(await refund(owner, noShow)).toEqual([null, 'It never began']);

  // It comes back on the next one's first day. Only its owner's word that it hasn't gives all of the rent back.
  const item = await post();
  const { request_id: next } = await ask(item, daysFrom(5, 3), other);
  await must(owner, 'rentals_request_owner_decide', { p_request_id: next, p_approve: true });
  const out = await requestIn('active', item);
  await one('update rental_requests set start_date = start_date - 5, end_date = end_date - 5 where item_id = $1', item);
  const seen = async () =>
    (await other.client.from('rental_requests').select('rental_still_out').eq('id', next).single()).data
      ?.rental_still_out;
  expect([await world.backend.runJob('rental_tell_still_out'), await seen()]).toEqual([0, null]);
  expect(
    (await one('select rental_refund_pct(request) as pct from rental_requests as request where id = $1', next)).pct,
  ).toBe(50);
  await one('update rental_requests set end_date = end_date - 1 where id = $1', out);
  expect(await seen()).toBe('maybe');
  await must(owner, 'rentals_request_not_over', { p_request_id: out });
  for (const told of [1, 0]) expect(await world.backend.runJob('rental_tell_still_out')).toBe(told);
  expect([(await titles(other, next)).at(-1), await seen()]).toEqual([
    expect.stringContaining("isn't free yet"),
    'said',
  ]);
  expect(await refund(other, next)).toEqual([100, 'Cancelled by the renter']);
});

test("a new landlord's two days to answer begin once her papers are decided on", async () => {
  const { owner, renter } = world;
  const [id, without] = [await requestIn('pending'), await requestIn('pending')];
  const waits = async () =>
    (await renter.client.from('rental_requests').select('rental_wait').eq('id', id).single()).data?.rental_wait;
  await letPass(without, 4);
  expect((await request(without)).status).toBe('cancelled');

  await one(
    `insert into verification_level2_requests
       (user_id, city_id, doc1_type, doc1_number, doc1_image_url, selfie_image_url, consent)
     values ($1, 'prayagraj', 'DL', 'UP70', 'a', 'b', true)`,
    owner.id,
  );
  await letPass(id, 4);
  expect([(await request(id)).status, await waits()]).toEqual(['pending', { step: 'rental_papers', ends_at: null }]);
  await one(
    `update verification_level2_requests set status = 'APPROVED', decided_at = now() where user_id = $1`,
    owner.id,
  );
  expect(await waits()).toMatchObject({ step: 'rental_answer', ends_at: expect.any(String) });
  for (const status of ['pending', 'cancelled', 'cancelled']) {
    await earlier(world.backend.db, 'verification_level2_requests', 'user_id', owner.id, 1);
    await letPass(id, 1);
    expect((await request(id)).status).toBe(status);
  }
});
