import { describe, expect, test } from 'vitest';
import { totpFromSecret } from '../../../../src/lib/handover/totpFromSecret';
import { monthsToEndDate, quote } from '../../../../src/rentals/public/rentalPricing';
import type { Person } from '../chat/people';
import { day, HOSTEL, refused, rentalsWorld } from './support';

const { world, one, rows, must, post, ask, requestIn, request, codeOf, balance, told, letPass } = rentalsWorld();
const take = (person: Person, name: string, id: string, more = {}) => person.call(name, { p_request_id: id, ...more });
const statusOf = async (id: string) => (await request(id)).status;
const cardsOf = async (id: string) =>
  (await rows('select kind from rental_messages where request_id = $1 order by created_at', id)).map(
    ({ kind }) => kind,
  );
const blockedDays = async (itemId: string) =>
  (
    await world.backend
      .guest()
      .from('rental_availability')
      .select('blocked_date')
      .eq('rental_item_id', itemId)
      .order('blocked_date')
  ).data?.map((row) => row.blocked_date);
const taken = async (itemId: string) =>
  (await one('select units_occupied from rental_items where id = $1', itemId)).units_occupied;

describe('sending', () => {
  test('three months in a room of ₹8,000 are ₹24,000; two sends at once leave one request and one notification', async () => {
    const id = await post(HOSTEL);
    const [, room] = await world.renter.call('rentals_get_units', { p_item_id: id });
    expect(await ask(id)).toEqual(refused('unit_required'));
    const dates = { p_start_date: day(1), p_end_date: monthsToEndDate(day(1), 3), p_unit_id: room.id };
    const replies = await Promise.all([ask(id, dates), ask(id, dates)]);
    expect(replies).toContainEqual(refused('duplicate_request'));

    const sheet = quote({
      item: { pricing_unit: 'month' },
      unitRow: room,
      startDate: day(1),
      endDate: dates.p_end_date,
    });
    expect(sheet).toMatchObject({ total: 24_000, days: 90 });
    const { data } = await world.owner.client.from('rental_requests').select('*').eq('item_id', id);
    expect(data).toMatchObject([
      { total_rent_paise: 2_400_000, deposit_amount_paise: 500_000, flow_bucket: 'long_term' },
    ]);
    expect(await told(world.owner, `/chat/rental/${data?.[0].id}`)).toEqual(['rental_request_new']);
  });

  test.each(['day', 'month', 'hour', 'oneoff'])('the sheet and the database count the same by the %s', async (unit) => {
    for (const days of [1, 30, 31]) {
      const { qty } = quote({ item: { pricing_unit: unit }, startDate: day(1), endDate: day(1 + days) });
      expect(await one('select rental_quantity($1, $2) as qty', unit, days)).toEqual({ qty });
    }
  });

  test.each<[string, object, string]>([
    ['a past start', { p_start_date: '2020-01-01', p_end_date: '2020-01-02' }, 'rental_start_past'],
    ['91 nights', { p_end_date: day(93) }, 'rental_too_long'],
    ['one date only', { p_end_date: null }, 'rental_dates_invalid'],
    ['a phone number in the note', { p_note: 'Call 9876543210' }, 'rental_words_contact'],
  ])('is refused with %s', async (_, more, words) => {
    expect(await ask(await post(), more)).toEqual(refused(words));
  });

  test("needs an unlock, level 2 and somebody else's free listing", async () => {
    const id = await post();
    const send = (person: Person) =>
      person.call('rentals_request_create', { p_item_id: id, p_start_date: day(1), p_end_date: day(2) });
    expect(await send(world.renter)).toEqual(refused('rental_locked'));
    expect(await send(world.owner)).toEqual(refused('Owner cannot'));
    expect(await ask(id, {}, world.levelOne)).toEqual(refused('verification'));
    await must(world.owner, 'rentals_set_availability', { p_item_id: id, p_state: 'unavailable' });
    expect(await ask(id)).toEqual(refused('no_units_left'));
  });

  test('an enquiry cannot be approved, and does not stand in the way of a request', async () => {
    const id = await post();
    const enquiry = await ask(id, { p_start_date: null, p_end_date: null });
    expect(await take(world.owner, 'rentals_request_owner_decide', enquiry.request_id, { p_approve: true })).toEqual(
      refused('rental_enquiry_only'),
    );
    expect(await ask(id)).toMatchObject({ status: 'pending' });
  });
});

describe('every step in every status', () => {
  type Side = 'renter' | 'owner';
  const AWAITING = ['deposit_paid', 'handoff_unverified'];
  const STARTED = ['active', 'return_initiated', 'completed'];
  const SETTLED = [...AWAITING, ...STARTED];
  const BOTH: Side[] = ['renter', 'owner'];
  // Who may take it; where it does something, and the status after; where it is a repeat. All else is refused.
  const STEPS: [name: string, more: object, sides: Side[], leadsTo: Record<string, string>, repeatIn: string[]][] = [
    ['rentals_request_owner_decide', { p_approve: true }, ['owner'], { pending: 'approved' }, ['approved', ...SETTLED]],
    ['rentals_request_owner_decide', { p_approve: false }, ['owner'], { pending: 'declined' }, ['declined']],
    ['rentals_request_accept_agreement', {}, ['renter'], { approved: 'approved' }, SETTLED],
    ['rentals_request_deposit_reminder', {}, ['owner'], { approved: 'approved' }, []],
    ['rentals_request_promise_cash_deposit', {}, ['renter'], {}, SETTLED],
    ['rentals_request_pay_deposit', {}, ['renter'], {}, SETTLED],
    ['rentals_request_confirm_cash_received', {}, ['owner'], {}, SETTLED],
    ['rentals_confirm_cash_deposit', {}, BOTH, {}, SETTLED],
    ['rental_handover_issue_secret', { p_stage: 'pickup' }, ['renter'], {}, AWAITING],
    ['rental_handover_issue_secret', { p_stage: 'return' }, ['renter'], {}, ['return_initiated']],
    [
      'rental_handover_verify_code',
      { p_stage: 'pickup' },
      ['owner'],
      { deposit_paid: 'active', handoff_unverified: 'active' },
      [],
    ],
    ['rental_handover_verify_code', { p_stage: 'return' }, ['owner'], { return_initiated: 'return_initiated' }, []],
    ['rentals_request_activate', {}, BOTH, { handoff_unverified: 'active' }, STARTED],
    ['rentals_request_not_yet', {}, ['renter'], {}, []],
    ['rentals_request_not_over', {}, BOTH, {}, ['active', 'return_initiated']],
    ['rentals_confirm_cash_rent', {}, BOTH, Object.fromEntries(STARTED.map((status) => [status, status])), []],
    [
      'rentals_request_initiate_return',
      {},
      ['renter'],
      { active: 'return_initiated' },
      ['return_initiated', 'completed'],
    ],
    [
      'rentals_request_confirm_return',
      {},
      ['owner'],
      { active: 'active', return_initiated: 'return_initiated' },
      ['completed'],
    ],
    [
      'rentals_request_complete',
      {},
      BOTH,
      { 'active owner': 'active', 'return_initiated owner': 'return_initiated' },
      ['completed'],
    ],
    [
      'rentals_request_cancel',
      {},
      BOTH,
      {
        pending: 'cancelled',
        approved: 'cancelled',
        deposit_paid: 'deposit_paid',
        handoff_unverified: 'handoff_unverified',
      },
      ['cancelled'],
    ],
    ['rentals_request_owner_returned_cash', {}, ['owner'], {}, ['completed']],
    ['rentals_request_renter_confirmed_cash_return', {}, ['renter'], {}, ['completed']],
    ['rentals_request_accept_offer', {}, BOTH, {}, []],
    ['rentals_request_confirm_visit', {}, BOTH, {}, []],
  ];

  const everything = (id: string) =>
    one(
      `select to_jsonb(request) as row,
        (select count(*) from rental_messages where request_id = $1) as cards,
        (select count(*) from notifications where action_data ->> 'request_id' = $1::text) as notices
      from rental_requests as request where id = $1`,
      id,
    );

  test.each(['pending', 'approved', ...SETTLED, 'declined', 'cancelled'])(
    '%s',
    { timeout: 120_000 },
    async (status) => {
      let id = await requestIn(status);
      for (const [name, more, sides, leadsTo, repeatIn] of STEPS)
        for (const side of ['other', 'renter', 'owner'] as const) {
          const what = `${name} ${JSON.stringify(more)} as ${side}`;
          const stage = (more as { p_stage?: string }).p_stage ?? '';
          const code = name.endsWith('verify_code') && { p_code: (await codeOf(id, stage)) ?? '000000' };
          const step = () => take(world[side], name, id, { ...more, ...code });
          const isTheirs = sides.includes(side as Side);
          const next = isTheirs && (leadsTo[status] ?? leadsTo[`${status} ${side}`]);

          const before = await everything(id);
          const reply = await step();
          const after = await everything(id);
          expect(!reply.error, what).toBe(Boolean(next) || (isTheirs && repeatIn.includes(status)));
          if (!next) {
            expect(after, what).toEqual(before);
            continue;
          }
          expect(after.row.status, what).toBe(next);
          expect(Number(after.notices), what).toBe(Number(before.notices) + 1);
          await step();
          expect(await everything(id), `${what}, again`).toEqual(after);
          id = await requestIn(status);
        }
    },
  );
});

test('a second reminder of the deposit on one day says that none was sent', async () => {
  const id = await requestIn('approved');
  const remind = () => take(world.owner, 'rentals_request_deposit_reminder', id);
  expect([await remind(), await remind()]).toMatchObject([{ already_reminded: false }, { already_reminded: true }]);
});

test('a camera for 3 days, from approval to both ratings, moves no wallet', async () => {
  const { owner, renter } = world;
  const item = await post();
  const id = await requestIn('active', item);
  const before = [await balance(owner), await balance(renter)];
  expect(await taken(item)).toBe(1);
  expect(await world.other.call('rentals_item_detail', { p_item_id: item })).toMatchObject({
    expected_free_on: day(5),
  });
  await must(world.other, 'rentals_waitlist_join', { p_item_id: item });

  await take(renter, 'rentals_request_initiate_return', id);
  expect(await take(owner, 'rentals_request_complete', id)).toMatchObject({ both_done: false });
  // The camera is back with its owner, and free. The rental ends once the deposit is back with its renter.
  expect(await taken(item)).toBe(0);
  expect(await take(renter, 'rentals_send_message', id, { p_message: 'And my deposit?' })).toMatchObject({
    kind: 'text',
  });
  expect(await take(renter, 'rentals_request_renter_confirmed_cash_return', id)).toMatchObject({ status: 'completed' });
  expect(Number((await request(id)).total_rent_paise)).toBe(150_000);
  expect(await taken(item)).toBe(0);
  expect(await told(world.other, `/rentals/${item}`)).toHaveLength(1);
  expect((await cardsOf(id)).join(' ')).toBe(
    'request_opened system approve accept deposit_prompt deposit_paid handoff_verified return_initiated deposit_prompt text complete',
  );
  expect(
    await rows(
      'select from rental_messages where request_id = $1 and requires_action_from is not null and action_taken_at is null',
      id,
    ),
  ).toEqual([]);

  const stars = { p_condition: 5, p_accuracy: 4, p_value: 0, p_cleanliness: 0 };
  expect(await take(owner, 'rentals_rate_product', id, stars)).toEqual(refused('Only the renter'));
  await take(renter, 'rentals_rate_product', id, { ...stars, p_comment: 'Runs well' });
  await take(owner, 'rentals_rate_person', id, { p_score: 8, p_comment: 'Careful' });
  expect(await take(owner, 'rentals_rate_person', id, { p_score: 2, p_comment: 'Late' })).toEqual({
    ok: true,
    recorded: false,
  });
  const opinions = await rows(
    `select user_id, body from notifications where type = 'rental_rated' and action_data ->> 'request_id' = $1`,
    id,
  );
  expect(opinions.map(({ user_id, body }) => [user_id, body.split(': ').at(-1)])).toEqual([
    [owner.id, 'Runs well'],
    [renter.id, 'Careful'],
  ]);
  expect(await renter.call('rentals_item_detail', { p_item_id: item })).toMatchObject({ avg_rating: 9 });
  expect((await owner.call('get_user_rating_summary', { p_user_id: renter.id })).modules.rentals).toMatchObject({
    avg_5: 4,
    count: 1,
  });
  expect((await owner.call('user_activity_counts', { p_user_id: renter.id })).rentals_completed).toBeGreaterThan(0);
  expect([await balance(owner), await balance(renter)]).toEqual(before);
});

test('a stay by the month is completed from active, and frees its room, never below 0', async () => {
  const item = await post(HOSTEL);
  const [room] = await world.owner.call('rentals_get_units', { p_item_id: item });
  const id = await requestIn('active', item, { p_unit_id: room.id });
  expect(await taken(item)).toBe(2);
  await must(world.owner, 'rentals_unit_set_occupied', { p_unit_id: room.id, p_occupied: 0 });
  await Promise.all([world.owner, world.renter].map((person) => take(person, 'rentals_request_complete', id)));
  await take(world.renter, 'rentals_request_renter_confirmed_cash_return', id);
  expect([await statusOf(id), await taken(item)]).toEqual(['completed', 1]);
});

test('a worker is taken on the days of the work, and free to be asked for all others', async () => {
  const item = await post({ p_category: 'manpower', p_subcategory: 'skilled_worker' });
  await requestIn('active', item);
  expect([await taken(item), await ask(item, {}, world.other)]).toEqual([0, refused('rental_dates_taken')]);
  expect(await ask(item, { p_start_date: day(6), p_end_date: day(7) }, world.other)).toMatchObject({ ok: true });
});

test('a stay that runs on past its month keeps its room', async () => {
  const item = await post({ ...HOSTEL, p_units: [{ label: 'Single', price_paise: 800_000, units_total: 2 }] });
  const [room] = await world.owner.call('rentals_get_units', { p_item_id: item });
  const stay = await requestIn('active', item, { p_unit_id: room.id });
  await one('update rental_requests set start_date = start_date - 40, end_date = end_date - 40 where id = $1', stay);
  expect(await blockedDays(item)).toEqual([]);
  const { request_id } = await ask(item, { p_unit_id: room.id }, world.other);
  await take(world.owner, 'rentals_request_owner_decide', request_id, { p_approve: true });
  expect([...new Set(await blockedDays(item))].slice(0, 3)).toEqual([day(2), day(3), day(4)]);
});

test('what its owner has counted as free by hand is not freed again by the older rental', async () => {
  const item = await post();
  const older = await requestIn('active', item);
  await must(world.owner, 'rentals_item_set_units', { p_item_id: item, p_total: 1, p_occupied: 0 });
  expect(await blockedDays(item)).toEqual([]);
  const { request_id } = await ask(item, {}, world.other);
  await one(`update rental_requests set status = 'active', picked_up_at = now() where id = $1`, request_id);
  await one('select rental_occupy(request, 1) from rental_requests as request where id = $1', request_id);
  await take(world.renter, 'rentals_request_initiate_return', older);
  for (const person of [world.owner, world.renter]) await take(person, 'rentals_request_complete', older);
  expect(await taken(item)).toBe(1);
});

test('of two overlapping requests for one scooter, approved at once, one is told that the dates are taken', async () => {
  const item = await post();
  const asked = [await ask(item), await ask(item, { p_start_date: day(4), p_end_date: day(6) }, world.other)];
  const replies = await Promise.all(
    asked.map(({ request_id }) => take(world.owner, 'rentals_request_owner_decide', request_id, { p_approve: true })),
  );
  expect(replies).toContainEqual(refused('already booked'));
  expect(replies).toContainEqual(expect.objectContaining({ status: 'approved' }));
});

const lastTold = async (person: Person, requestId: string) =>
  (
    await one(
      `select translations -> 'en' ->> 'title' as title from notifications
       where user_id = $1 and action_data ->> 'request_id' = $2 order by created_at desc limit 1`,
      person.id,
      requestId,
    )
  )?.title;

test('whoever asked for days that go to somebody else hears it, and nobody else', async () => {
  const { owner, renter, other } = world;
  const item = await post();
  const given = await ask(item);
  const overlapping = await ask(item, { p_start_date: day(4), p_end_date: day(6) }, other);
  const elsewhere = await ask(await post(), {}, other);
  await must(owner, 'rentals_request_owner_decide', { p_request_id: given.request_id, p_approve: true });
  expect(await lastTold(renter, given.request_id)).toBe('The owner said yes');
  expect(await lastTold(other, overlapping.request_id)).toBe('Your days went to somebody else');
  expect(await lastTold(other, elsewhere.request_id)).toBeUndefined();
});

test('a request that runs out says whether the owner has answered', async () => {
  const [silent, spoken] = [await requestIn('pending'), await requestIn('pending')];
  await take(world.owner, 'rentals_send_message', spoken, { p_message: 'Perhaps' });
  for (const id of [silent, spoken]) await letPass(id, 4);
  expect([await statusOf(silent), await statusOf(spoken)]).toEqual(['cancelled', 'cancelled']);
  expect(await lastTold(world.renter, silent)).toBe('No answer in time');
  expect(await lastTold(world.renter, spoken)).toBe('The request has run out');
});

test('whoever has a booking reads its terms and place, whatever became of the unlock, the stock and the listing', async () => {
  const item = await post({ p_terms_text: 'No beach', p_pickup_location: 'Behind the banyan' });
  const id = await requestIn('active', item);
  await one(`update item_unlocks set expires_at = now() - interval '1 day' where item_id = $1`, item);
  await one('update rental_items set is_active = false where id = $1', item);
  const seen = () => world.renter.call('rentals_item_detail', { p_item_id: item });
  expect(await seen()).toMatchObject({ has_deal: true, terms_text: 'No beach', pickup_location: 'Behind the banyan' });
  await take(world.renter, 'rentals_request_initiate_return', id);
  await take(world.owner, 'rentals_request_complete', id);
  expect(await seen()).toMatchObject({ has_deal: true });
  await take(world.renter, 'rentals_request_renter_confirmed_cash_return', id);
  expect(await seen()).toMatchObject({ has_deal: false, terms_text: null, pickup_location: null });
});

test('a listing that was taken down takes no promise of a deposit any more', async () => {
  const item = await post();
  const id = await requestIn('approved', item);
  await must(world.renter, 'rentals_request_accept_agreement', { p_request_id: id });
  await one('update rental_items set taken_down_at = now() where id = $1', item);
  expect(await take(world.renter, 'rentals_request_promise_cash_deposit', id)).toEqual(refused('rental_listing_gone'));
});

test('a booking blocks its days without the last, and only where no stock is left', async () => {
  const item = await post();
  await requestIn('approved', item);
  expect(await blockedDays(item)).toEqual([day(2), day(3), day(4)]);
  expect(await ask(item, { p_start_date: day(4), p_end_date: day(6) }, world.other)).toEqual(refused('already booked'));
  expect(await ask(item, { p_start_date: day(5), p_end_date: day(6) }, world.other)).toMatchObject({ ok: true });
  await must(world.owner, 'rentals_item_set_units', { p_item_id: item, p_total: 2 });
  expect(await blockedDays(item)).toEqual([]);
});

test('cancelled after the deposit, it stays until the renter has that back; its days are free at once', async () => {
  const { owner, renter } = world;
  const item = await post();
  const id = await requestIn('deposit_paid', item);
  expect(await take(renter, 'rentals_request_renter_confirmed_cash_return', id)).toEqual(refused('no pending'));
  expect(await take(renter, 'rentals_request_cancel', id)).toMatchObject({
    status: 'deposit_paid',
    cancel_pending: true,
  });
  const code = { p_stage: 'pickup', p_code: await codeOf(id, 'pickup') };
  expect(await take(owner, 'rental_handover_verify_code', id, code)).toEqual(refused('rental_cancel_pending'));
  expect(await blockedDays(item)).toEqual([]);
  expect(await take(renter, 'rentals_request_renter_confirmed_cash_return', id)).toMatchObject({ status: 'cancelled' });

  const withoutDeposit = await requestIn('deposit_paid', await post({ p_deposit_mode: 'none' }));
  expect(await take(owner, 'rentals_request_cancel', withoutDeposit)).toMatchObject({ status: 'cancelled' });
});

test('nobody is bound to a rent, a deposit, terms or an offer that they have not read', async () => {
  const seen = { p_seen_rent_paise: 50_000, p_seen_deposit_paise: 200_000, p_seen_terms: 'No beach' };
  for (const edit of [
    { p_price_per_day_paise: 60_000 },
    { p_security_deposit_paise: 9_000_000 },
    { p_terms_text: 'No beach, and I may keep the deposit' },
  ]) {
    const id = await post({ p_terms_text: 'No beach' });
    await must(world.owner, 'rentals_edit_item', { p_item_id: id, ...edit });
    expect(await ask(id, seen)).toEqual(refused('rental_terms_changed'));
  }
  const { request_id } = await ask(await post({ p_terms_text: 'No beach' }), seen);
  const offer = (total: number) =>
    one(
      `insert into rental_messages (request_id, kind, payload)
       values ($1, 'counter', jsonb_build_object('by', 'owner', 'offered_total_paise', $2::int))`,
      request_id,
      total,
    );
  const accept = (p_seen_total_paise: number) =>
    world.renter.call('rentals_request_accept_offer', { p_request_id: request_id, p_seen_total_paise });
  await offer(120_000);
  await offer(180_000);
  expect(await accept(120_000)).toEqual(refused('rental_offer_changed'));
  await accept(180_000);
  expect(Number((await request(request_id)).total_rent_paise)).toBe(180_000);
});

test("the other side's offer and visit are accepted, never one's own", async () => {
  const id = await requestIn('pending');
  await one(
    `insert into rental_messages (request_id, kind, payload) values
      ($1, 'offer', '{"by": "renter", "offered_total_paise": 120000}'), ($1, 'location', '{"by": "owner", "kind": "visit_proposal"}')`,
    id,
  );
  expect(await take(world.renter, 'rentals_request_accept_offer', id)).toEqual(refused('no open offer'));
  expect(await take(world.owner, 'rentals_request_confirm_visit', id)).toEqual(refused('rental_no_visit'));
  for (const _again of [1, 2]) {
    await take(world.owner, 'rentals_request_accept_offer', id);
    await take(world.renter, 'rentals_request_confirm_visit', id);
  }
  expect(Number((await request(id)).total_rent_paise)).toBe(120_000);
  expect((await cardsOf(id)).filter((kind) => kind === 'accept')).toHaveLength(2);
});

describe('handover codes', () => {
  test.each([
    [59, '287082'],
    [1111111109, '081804'],
    [1234567890, '005924'],
    [20000000000, '353130'],
  ])('the generator and the SQL give the value of RFC 6238 at %i', async (seconds, code) => {
    const made = await one(
      `select handover_code(key, to_timestamp($1)) as code, handover_secret(key) as secret
      from convert_to('12345678901234567890', 'utf8') as key`,
      seconds,
    );
    expect([made.code, totpFromSecret(made.secret).generate(seconds * 1000)]).toEqual([code, code]);
  });

  test("the phone's time counts only for a queued code, from the secret's issue on and at most a day back", async () => {
    const id = await requestIn('deposit_paid');
    const issue = () => take(world.renter, 'rental_handover_issue_secret', id, { p_stage: 'pickup' });
    const secret = await issue();
    expect(await issue()).toEqual(secret);
    const typed = (minutesAgo: number, p_was_offline: boolean) => {
      const at = Date.now() - minutesAgo * 60_000;
      const code = {
        p_stage: 'pickup',
        p_code: totpFromSecret(secret).generate(at),
        p_was_offline,
        p_client_ts: new Date(at),
      };
      return take(world.owner, 'rental_handover_verify_code', id, code);
    };
    expect(await typed(5, true)).toEqual(refused('expired'));
    await one(`update rental_handover_secrets set issued_at = now() - interval '2 days' where request_id = $1`, id);
    expect(await typed(25 * 60, true)).toEqual(refused('expired'));
    expect(await typed(-5, true)).toEqual(refused('code did not match'));
    expect(
      await one(
        `select count(*)::int as told from notifications where user_id = $1 and title ~ 'offline|बिना इंटरनेट'`,
        world.owner.id,
      ),
    ).toEqual({ told: 3 });
    expect(await typed(5, false)).toEqual(refused('code did not match'));
    expect(await typed(5, true)).toMatchObject({ status: 'active' });
    expect(await typed(5, true)).toEqual(refused('already verified'));
  });

  test('after ten wrong codes even the right one has to wait', async () => {
    const id = await requestIn('deposit_paid');
    const type = (p_code?: string) =>
      world.owner.client.rpc('rental_handover_verify_code', { p_request_id: id, p_stage: 'pickup', p_code });
    // Periods end by the clock. This one is held open, so that none ends between the tries.
    await one(
      `insert into counted_tries values ('rental_code', hashtextextended($1 || 'pickupf', 0), 0, now() + interval '1 hour')`,
      id,
    );
    for (let tries = 0; tries < 10; tries++)
      expect(await type('wrong')).toMatchObject({
        status: 400,
        error: { message: expect.stringContaining('code did not match') },
      });
    expect((await type(await codeOf(id, 'pickup'))).error?.message).toContain('rental_code_tries');
    await one(`update counted_tries set ends_at = now() where what = 'rental_code'`);
    expect(await type(await codeOf(id, 'pickup'))).toMatchObject({ status: 200, data: { status: 'active' } });
  });
});

describe('the chat', () => {
  const say = (person: Person, id: string, p_message = 'Hello') =>
    take(person, 'rentals_send_message', id, { p_message });
  const read = async (person: Person, id: string) =>
    (await person.client.from('rental_messages').select('id').eq('request_id', id)).data;

  test('takes text from its two sides while the request is open, and no card from a phone', async () => {
    const id = await requestIn('pending');
    expect(await say(world.renter, id)).toMatchObject({ kind: 'text' });
    expect(await say(world.renter, id, 'Call 9876543210')).toEqual(refused('contact_blocked'));
    expect(await say(world.other, id)).toEqual(refused('not_participant'));
    expect(await read(world.other, id)).toEqual([]);
    const card = { request_id: id, sender_id: world.renter.id, kind: 'approve', payload: {} };
    expect((await world.renter.client.from('rental_messages').insert(card)).error?.message).toBe(
      'message_type_refused',
    );
    await take(world.renter, 'rentals_request_cancel', id);
    expect(await say(world.owner, id)).toEqual(refused('chat_closed'));
  });

  test('is closed to an owner below level 2, who cannot decide either', async () => {
    const id = await requestIn('pending');
    await one('update profiles set verification_level = 1 where id = $1', world.owner.id);
    const [seen, decided] = [
      await read(world.owner, id),
      await take(world.owner, 'rentals_request_owner_decide', id, { p_approve: true }),
    ];
    await one('update profiles set verification_level = 2 where id = $1', world.owner.id);
    expect([seen, decided]).toEqual([[], refused('verification')]);
  });
});

test('the parties add up to 10 handover photos a stage, and change none', async () => {
  const id = await requestIn('active');
  const add = async (person: Person, name: number, folder = `handover/${id}/${person.id}`) =>
    (
      await person.client
        .from('rental_handover_photos')
        .insert({ request_id: id, photo_url: `http://localhost:1/files/rental-photos/${folder}/${name}.jpg` })
    ).error?.message;
  expect(await add(world.other, 0)).toContain('not party');
  expect(await add(world.renter, 0, world.renter.id)).toBe('rental_photo_refused');
  const refusals = await Promise.all(Array.from({ length: 11 }, (_, i) => add(i % 2 ? world.owner : world.renter, i)));
  expect(refusals.filter(Boolean)).toEqual(['rental_photo_limit']);
  expect((await world.renter.client.from('rental_handover_photos').delete().eq('request_id', id)).error).not.toBeNull();
});

describe('when nobody acts', () => {
  const change = (id: string, columns: string) => one(`update rental_requests set ${columns} where id = $1`, id);
  const startedDaysAgo = (days: number) => `start_date = india_day() - ${days}`;

  test.each<[job: string, from: string, notYet: string, due: string, to: string]>([
    [
      'rentals_auto_timeout_unactivated',
      'pending',
      `created_at = now() - interval '47 hours'`,
      `created_at = now() - interval '49 hours'`,
      'cancelled',
    ],
    [
      'rental_handover_mark_unverified',
      'deposit_paid',
      'start_date = india_day() + 1',
      startedDaysAgo(1),
      'handoff_unverified',
    ],
    [
      'rentals_auto_complete_stale',
      'return_initiated',
      `return_initiated_at = now() - interval '6 days', start_date = india_day() - 9, end_date = india_day() - 6`,
      `return_initiated_at = now() - interval '8 days', end_date = india_day() - 8`,
      'completed',
    ],
  ])('%s moves on from %s', async (job, from, notYet, due, to) => {
    const id = await requestIn(from);
    await change(id, notYet);
    await world.backend.runJob(job);
    expect(await statusOf(id)).toBe(from);
    await change(id, due);
    if (job !== 'rental_handover_mark_unverified') {
      // The clock stood still for days: first both hear of the deadline, and have a day left.
      expect(await world.backend.runJob(job)).toBe(0);
      await world.backend.runJob('rental_remind_of_deadlines');
      expect(await world.backend.runJob(job)).toBe(0);
      await change(id, `reminded_at = reminded_at - interval '1 day'`);
    }
    expect(await world.backend.runJob(job)).toBe(1);
    expect(await statusOf(id)).toBe(to);
  });

  test('a live dispute holds up the completion', async () => {
    const id = await requestIn('return_initiated');
    await take(world.owner, 'rentals_file_dispute', id, {
      p_reason: 'item_damaged',
      p_description: 'The lens is cracked',
    });
    await change(id, `first_completed_at = now() - interval '8 days'`);
    expect(await world.backend.runJob('rentals_auto_complete_stale')).toBe(0);
  });

  test('ratings not given within 7 days count as three stars, and given ones stay', async () => {
    const id = await requestIn('completed');
    await take(world.owner, 'rentals_rate_person', id, { p_score: 10 });
    await change(id, `closed_at = now() - interval '8 days'`);
    expect(await world.backend.runJob('rental_ratings_apply_default_three_star')).toBe(1);
    expect(
      await rows('select rated_id, score from rental_person_ratings where request_id = $1 order by score', id),
    ).toEqual([
      { rated_id: world.owner.id, score: 6 },
      { rated_id: world.renter.id, score: 10 },
    ]);
    expect(await one('select avg_score::int from rental_product_ratings where request_id = $1', id)).toEqual({
      avg_score: 6,
    });
  });
});
