import pg from 'pg';
import { expect, test, vi } from 'vitest';
import { BUYER, openMarket, RIVAL, SELLER, STRANGER } from './support';

const { backend, rows, one, set, as, balance, call, list, offer, accept, confirm, status, letPass } = openMarket();
const counter = (who: string, id: string, price: number, more: object = {}) =>
  call(who, 'counter_offer', { p_offer_id: id, p_new_price: price, ...more });
const sold = (listing: string) => one('select quantity_sold from market_listings where id = $1', listing);
const cards = async (id: string) =>
  (await rows('select kind from marketplace_messages where offer_id = $1 order by created_at', id)).map(
    ({ kind }) => kind,
  );
const say = (who: string, id: string, p_message_text: string) =>
  call(who, 'send_message', { p_offer_id: id, p_message_text });
const waitingForLocks = () =>
  one(`select count(*)::int from pg_stat_activity where datname = current_database() and wait_event_type = 'Lock'`);
const COMPLAINT = { p_reason: 'scam', p_description: 'It never came at all.' };

// Each step with who may take it, and from which status it leads where. Everything else is refused.
const ACTIVE = { accepted: 'accepted', meetup_set: 'meetup_set' };
const STEPS: [step: string, args: object, parties: string[], moves: Record<string, string>][] = [
  ['counter_offer', { p_new_price: 900 }, [BUYER, SELLER], { pending: 'pending' }],
  ['accept_offer', { p_seen_price: 1000 }, [SELLER], { pending: 'accepted', accepted: 'accepted' }],
  ['offer_decide', { p_accept: true, p_final_price: 1000 }, [SELLER], { pending: 'accepted', accepted: 'accepted' }],
  ['decline_offer', {}, [SELLER], { pending: 'declined', declined: 'declined' }],
  ['offer_set_meetup', { p_location: 'Chowk' }, [BUYER, SELLER], { accepted: 'meetup_set', meetup_set: 'meetup_set' }],
  ['handover_issue_secret', {}, [BUYER, SELLER], ACTIVE],
  ['offer_complete', {}, [BUYER, SELLER], { ...ACTIVE, completed: 'completed' }],
  ['offer_deny', {}, [BUYER, SELLER], ACTIVE],
  [
    'offer_cancel',
    {},
    [BUYER, SELLER],
    Object.fromEntries(
      ['pending', 'accepted', 'meetup_set', 'disputed', 'cancelled'].map((from) => [from, 'cancelled']),
    ),
  ],
  ['file_dispute', COMPLAINT, [BUYER, SELLER], { accepted: 'disputed', meetup_set: 'disputed', completed: 'disputed' }],
  ['rate_user', { p_overall_score: 8 }, [BUYER, SELLER], { completed: 'completed' }],
  [
    'send_message',
    { p_message_text: 'Hello' },
    [BUYER, SELLER],
    { pending: 'pending', ...ACTIVE, disputed: 'disputed' },
  ],
];
const STATUSES = 'pending accepted meetup_set completed declined cancelled expired disputed admin_cancelled'.split(' ');

test.each(STEPS)('%s in every status, as buyer, seller and stranger', async (step, args, parties, moves) => {
  const listing = await list({ p_quantity: 10 });
  for (const from of STATUSES)
    for (const who of [BUYER, SELLER, STRANGER]) {
      const id = String(
        await one(
          `insert into marketplace_offers (
             listing_id, buyer_id, seller_id, status, offered_price_inr, listing_price_inr, buyer_confirmed, seller_confirmed
           )
           select $1, buyer.id, seller.id, $2, 1000, 1517, $2 = 'completed', $2 = 'completed'
           from profiles as buyer, profiles as seller where buyer.handle = $3 and seller.handle = $4 returning id`,
          ...[listing, from, BUYER, SELLER],
        ),
      );
      const reply = await call(who, step, { p_offer_id: id, ...args });
      const to = parties.includes(who) ? moves[from] : undefined;
      const isRefused = /^(offer_(moved_on|not_found|sellers_step)|not_participant|chat_closed)$/.test(String(reply));
      expect({ from, who, isRefused, now: await status(id) }).toEqual({ from, who, isRefused: !to, now: to ?? from });
      await rows('delete from marketplace_offers where id = $1', id);
    }
});

test('an offer needs an unlock, the units and a payment in rupees, and a buyer has one at a time', async () => {
  const listing = await list({ p_quantity: 2 });
  expect(await call(BUYER, 'offer_create', { p_listing_id: listing, p_offered_price: 5 })).toBe('listing_locked');
  expect(await offer(listing, SELLER)).toBe('offer_on_own_listing');
  expect(await offer(listing, BUYER, { p_quantity: 3 })).toBe('not_enough_units');
  expect(await offer(listing, BUYER, { p_payment_method: 'nc' })).toBe('offer_payment_refused');
  const [id = '', again] = await Promise.all([offer(listing), offer(listing)]);
  expect([again, await cards(id)]).toEqual([id, ['offer_opened']]);
  expect(await offer(listing, BUYER, { p_offered_price: 900 })).toBe('offer_already_open');
});

test('the seller cannot accept their own counter until the buyer has sent that price back', async () => {
  const id = await offer(await list());
  await counter(SELLER, id, 1200);
  await counter(SELLER, id, 1200);
  expect(await accept(id, 1200)).toBe('offer_own_counter');
  await counter(BUYER, id, 1200);
  await Promise.all([accept(id, 1200), accept(id, 1200)]);
  expect(
    await rows('select status, final_price_inr, negotiation_status from marketplace_offers where id = $1', id),
  ).toEqual([{ status: 'accepted', final_price_inr: 1200, negotiation_status: null }]);
  expect(await cards(id)).toEqual(['offer_opened', 'counter', 'counter', 'accept']);
});

test('the buyer changes the terms while the seller accepts: no deal on terms unseen', async () => {
  const listing = await list({ p_quantity: 10 });
  const id = await offer(listing);
  await counter(BUYER, id, 1000, { p_new_quantity: 5 });
  expect(await call(SELLER, 'accept_offer', { p_offer_id: id, p_seen_price: 1000, p_seen_quantity: 1 })).toBe(
    'offer_terms_changed',
  );
  const replies = await Promise.all([counter(BUYER, id, 10), accept(id)]);
  expect([
    [{ ok: true }, 'offer_terms_changed'],
    ['offer_moved_on', { ok: true, status: 'accepted' }],
  ]).toContainEqual(replies);
  expect([null, 1000]).toContain(await one('select final_price_inr from marketplace_offers where id = $1', id));
});

test('of two offers for the last unit accepted at once one wins, and two confirmations at once book one sale', async () => {
  const listing = await list();
  const [first, second] = [await offer(listing), await offer(listing, RIVAL)];
  const replies = await Promise.all([accept(first), accept(second)]);
  expect(replies.filter((reply) => reply === 'not_enough_units')).toHaveLength(1);

  const [won, lost, winner] = replies[0].ok ? [first, second, BUYER] : [second, first, RIVAL];
  const confirmations = await Promise.all(
    [winner, SELLER].map((who) => call(who, 'offer_complete', { p_offer_id: won })),
  );
  expect(confirmations.filter((reply) => reply.both_done)).toHaveLength(1);
  await call(SELLER, 'offer_complete', { p_offer_id: won });
  await call(SELLER, 'record_sale', { p_listing_id: listing });
  expect([await sold(listing), await status(won), await status(lost)]).toEqual([1, 'completed', 'cancelled']);
});

test('cancelling an accepted deal frees its units and costs 20 reputation, once', async () => {
  const listing = await list();
  const id = await offer(listing);
  await accept(id);
  // Nobody pays for what is promised to somebody else.
  expect(await call(RIVAL, 'unlock_chat', { p_listing_id: listing })).toBe('listing_promised');
  expect(await call(RIVAL, 'get_listing_detail', { p_listing_id: listing })).toMatchObject({
    units_free: 0,
    quote: { ok: false, reason: 'listing_promised' },
  });
  await Promise.all([1, 2].map(() => call(BUYER, 'offer_cancel', { p_offer_id: id })));
  expect(await rows('select cause, reputation_change from standing_changes where item_id = $1', listing)).toEqual([
    { cause: 'cancel_late', reputation_change: -20 },
  ]);
  expect(await status(await offer(listing, RIVAL))).toBe('pending');
});

const reputation = (handle: string) => one('select reputation from profiles where handle = $1', handle);
test.each<[string, [step: string, args: object][], days: number, to: string]>([
  ['the seller has accepted', [], 14, 'cancelled'],
  [
    'a meeting in 3 days is set',
    [['offer_set_meetup', { p_location: 'Chowk', p_time: new Date(Date.now() + 3 * 86_400_000) }]],
    17,
    'cancelled',
  ],
  ['the seller has confirmed', [['offer_complete', {}]], 7, 'completed'],
  [
    'the seller has confirmed before the meeting',
    [
      ['offer_set_meetup', { p_location: 'Chowk', p_time: new Date(Date.now() + 3 * 86_400_000) }],
      ['offer_complete', {}],
    ],
    10,
    'completed',
  ],
])('%s and the buyer is silent: the clock ends the deal, at nobody’s cost', async (_, steps, days, to) => {
  const listing = await list();
  const id = await offer(listing);
  await accept(id);
  for (const [step, args] of steps) await call(SELLER, step, { p_offer_id: id, ...args });
  const standing = async () => Number(await reputation(SELLER)) + Number(await reputation(BUYER));
  const before = await standing();
  await letPass(id, days - 1);
  expect(['accepted', 'meetup_set']).toContain(await status(id));
  const told = `select count(*)::int from notifications join deal_deadlines on notice = translations -> 'en' ->> 'title'
    where action_data ->> 'offer_id' = $1`;
  // Whoever has said that it is done isn't asked.
  expect(await one(told, id)).toBe(to === 'completed' ? 1 : 2);
  await letPass(id, 1);
  expect(await status(id)).toBe(to);
  expect(await standing()).toBeGreaterThanOrEqual(before);
  // On a screen that was loaded before.
  if (to === 'completed')
    expect(await call(BUYER, 'offer_complete', { p_offer_id: id })).toEqual({ ok: true, both_done: true });
  expect(await sold(listing)).toBe(to === 'completed' ? 1 : 0);
  if (to === 'cancelled') expect(await status(await offer(listing, RIVAL))).toBe('pending');
  else expect(await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT })).toMatch(/^[\w-]{36}$/);
});

test('what the clock has ended is taken up again for a week, and whoever knows better leaves it for nothing', async () => {
  const lapsed = async () => {
    const listing = await list();
    const id = await offer(listing);
    await accept(id);
    await letPass(id, 14, 7);
    await letPass(id, 1);
    expect(await status(id)).toBe('cancelled');
    return { id, listing };
  };
  const step = (who: string, name: string, id: string) => call(who, name, { p_offer_id: id });
  const [held, never, late, anew, disputed] = [
    await lapsed(),
    await lapsed(),
    await lapsed(),
    await lapsed(),
    await lapsed(),
  ];
  expect(await step(BUYER, 'offer_complete', held.id)).toMatchObject({ both_done: false });
  expect(await step(SELLER, 'offer_complete', held.id)).toMatchObject({ both_done: true });
  expect(await sold(held.listing)).toBe(1);

  const before = await reputation(SELLER);
  await step(BUYER, 'offer_complete', never.id);
  expect(await step(BUYER, 'offer_cancel', never.id)).toBe('offer_confirmed');
  expect(await step(SELLER, 'offer_cancel', never.id)).toEqual({ ok: true });
  expect([await step(BUYER, 'offer_complete', never.id), await reputation(SELLER)]).toEqual(['offer_moved_on', before]);

  await offer(anew.listing);
  await call(BUYER, 'file_dispute', { p_offer_id: disputed.id, ...COMPLAINT });
  for (const { id } of [anew, disputed]) expect(await step(SELLER, 'offer_complete', id)).toBe('offer_moved_on');
  const write = () => call(SELLER, 'send_message', { p_offer_id: late.id, p_message_text: 'Did you get it?' });
  await letPass(late.id, 6, 6);
  expect(await write()).toMatchObject({ message_text: 'Did you get it?' });
  await letPass(late.id, 2, 2);
  expect([await write(), await step(BUYER, 'offer_complete', late.id)]).toEqual(['chat_closed', 'offer_moved_on']);
});

// The days are those after the meeting was set, and its time lies so many days after that.
test.each([
  ['the buyer doesn’t come', 0, [20, 0]],
  ['it is still ahead', 2, [20, 20, 20, 0]],
  ['its time was set to last week', -7, [20, 0]],
  ['it has no time', null, [20, 20, 0]],
])('a meeting is over, nobody confirms, and cancelling is free a day later: %s', async (_, ahead, costs) => {
  const id = await offer(await list());
  await accept(id);
  const p_time = ahead === null ? null : new Date(Date.now() + ahead * 86_400_000);
  await call(SELLER, 'offer_set_meetup', { p_offer_id: id, p_location: 'Chowk', p_time });
  const cost = (who: string) => call(who, 'offer_cancel_cost', { p_offer_id: id });
  for (const expected of costs) {
    expect([await cost(SELLER), await cost(BUYER)]).toEqual([expected, expected]);
    await letPass(id, 1);
  }
  await call(BUYER, 'offer_complete', { p_offer_id: id });
  expect(await cost(SELLER)).toBe(20);
});

test('a meeting is only spoken of, and cancelling is free three days after the buyer’s last word', async () => {
  const id = await offer(await list());
  await accept(id);
  const cost = (who: string) => call(who, 'offer_cancel_cost', { p_offer_id: id });
  await letPass(id, 2);
  await call(BUYER, 'send_message', { p_offer_id: id, p_message_text: 'I come tomorrow at 5' });
  await letPass(id, 2);
  expect([await cost(SELLER), await cost(BUYER)]).toEqual([20, 0]); // she has never written a word
  await letPass(id, 1);
  expect(await cost(SELLER)).toBe(0);
});

test('the clock and a seller who confirms another deal don’t wait for each other', async () => {
  const listings = [await list(), await list()].sort();
  for (const listing of listings) {
    const id = await offer(listing);
    await accept(id);
    await rows(
      `update marketplace_offers set first_confirmed_at = now() - interval '8 days', seller_confirmed = true where id = $1`,
      id,
    );
  }
  await backend().runJob('remind_of_market_deadlines');
  await rows(`update marketplace_offers set reminded_at = reminded_at - interval '1 day'`);
  const tap = new pg.Client({ connectionString: backend().db.url });
  await tap.connect();
  await tap.query('begin');
  await tap.query('select from market_listings where id = $1 for no key update', [listings[1]]);
  const job = backend().runJob('end_silent_market_deals');
  await vi.waitFor(async () => expect(await waitingForLocks()).toBe(1));
  await tap.query('select from profiles where handle = $1 for no key update', [SELLER]);
  await tap.query('commit');
  await tap.end();
  await job;
  expect(await Promise.all(listings.map(sold))).toEqual([1, 1]);
});

test('a false complaint about a finished sale leaves its people the reputation that they have earned by it', async () => {
  const id = await offer(await list(), RIVAL);
  await accept(id);
  const before = Number(await reputation(SELLER));
  for (const who of [RIVAL, SELLER]) await call(who, 'offer_complete', { p_offer_id: id });
  const earned = await reputation(SELLER);
  expect(earned).toBeGreaterThan(before);
  const p_dispute_id = await call(RIVAL, 'file_dispute', { ...COMPLAINT, p_offer_id: id });
  await call('admin', 'dispute_resolve', { p_dispute_id, p_resolution: 'dismissed' });
  expect([await status(id), await reputation(SELLER)]).toEqual(['completed', earned]);
});

test('who was blocked, or right about a dispute, leaves the deal for nothing; a buyer who never came ends it', async () => {
  const agreed = async () => {
    const id = await offer(await list());
    await accept(id);
    return id;
  };
  const dispute = async (id: string, p_reason: string, p_resolution: string) => {
    const filed = await call(SELLER, 'file_dispute', { ...COMPLAINT, p_offer_id: id, p_reason });
    await call('admin', 'dispute_resolve', { p_dispute_id: filed, p_resolution });
  };
  const costOfLeaving = async (id: string) => {
    const before = Number(await reputation(SELLER));
    const foretold = await call(SELLER, 'offer_cancel_cost', { p_offer_id: id });
    await call(SELLER, 'offer_cancel', { p_offer_id: id });
    expect(foretold).toBe(before - Number(await reputation(SELLER)));
    return foretold;
  };
  const [noShow, won, lost] = [await agreed(), await agreed(), await agreed()];
  const [blocked, held, old] = [await agreed(), await agreed(), await agreed()];
  await dispute(noShow, 'buyer_no_show', 'favour_filer');
  expect(await status(noShow)).toBe('cancelled');
  await dispute(won, 'payment_issue', 'favour_filer');
  const before = Number(await reputation(SELLER));
  await dispute(lost, 'buyer_no_show', 'dismissed');
  expect(await reputation(SELLER)).toBe(before - 10);
  expect([await status(won), await status(lost)]).toEqual(['accepted', 'accepted']);
  expect([await costOfLeaving(won), await costOfLeaving(lost)]).toEqual([0, 20]);
  const buyer = await as(BUYER);
  const p_other = await one('select id from profiles where handle = $1', SELLER);
  await buyer.rpc('chat_block_user', { p_other });
  expect(await costOfLeaving(blocked)).toBe(0);
  // The seller could have changed the title.
  const told = `select body from notifications where type = 'marketplace_offer_rejected' and action_data ->> 'offer_id' = $1`;
  expect(await one(told, blocked)).toBe('Your deal · ₹1,000');
  await buyer.rpc('chat_block_user', { p_other, p_block: false });
  await rows(`update profiles set is_frozen = true where handle = $1`, BUYER);
  expect(await costOfLeaving(held)).toBe(0);
  await rows(`update profiles set is_frozen = false where handle = $1`, BUYER);
  await rows(`update marketplace_offers set accepted_at = now() - interval '14 days' where id = $1`, old);
  expect(await costOfLeaving(old)).toBe(0);
});

test('a fixed price is taken as it is, for all units; a listing without a price takes any', async () => {
  const fixed = await list({ p_is_negotiable: false, p_quantity: 3 });
  expect(await offer(fixed)).toBe('listing_not_negotiable');
  expect(await offer(fixed, BUYER, { p_offered_price: 1517, p_quantity: 2 })).toBe('listing_not_negotiable');
  expect(await status(await offer(fixed, BUYER, { p_offered_price: 3034, p_quantity: 2 }))).toBe('pending');
  expect(await status(await offer(await list({ p_is_negotiable: false, p_price_inr: 0 })))).toBe('pending');
});

test('an overdue offer cannot be accepted, and the job ends it', async () => {
  const id = await offer(await list());
  await rows('update marketplace_offers set expires_at = now() where id = $1', id);
  expect(await accept(id)).toBe('offer_expired');
  expect(await backend().runJob('expire_market_offers')).toBe(1);
  expect(await status(id)).toBe('expired');
});

test('a seller below the level for the chat reads and answers there, and is led to the list for the steps', async () => {
  await set('marketplace_min_level_chat_open', 2);
  const seller = 'rahul_mishra';
  const listing = await list({}, seller);
  const id = await offer(listing);
  const p_buyer_id = await one('select id from profiles where handle = $1', BUYER);
  const told = async (who: string) =>
    (await (await as(who)).from('notifications').select('deep_link, body').order('created_at')).data?.at(-1);
  expect(await told(seller)).toMatchObject({ deep_link: `/marketplace/offer/${id}` });
  expect(await call(seller, 'accept_offer', { p_offer_id: id, p_seen_price: 1000 })).toMatchObject({ ok: true });

  await call(BUYER, 'send_message', { p_offer_id: id, p_message_text: 'Shall I come at 5?' });
  expect(await told(seller)).toEqual({ deep_link: `/chat/marketplace/${id}`, body: 'Shall I come at 5?' });
  const [thread] = (await call(seller, 'list_listing_threads')).threads;
  expect(thread).toMatchObject({ last_message: 'Shall I come at 5?', offer_id: id });
  const answer = { p_listing_id: listing, p_buyer_id, p_message_text: 'Yes, ring 9876543210' };
  expect(await call(seller, 'send_listing_message', answer)).toMatchObject({ offer_id: id, enquiry_id: thread.id });
  expect(await told(BUYER)).toEqual({ deep_link: `/chat/marketplace/${id}`, body: answer.p_message_text });

  await set('marketplace_min_level_chat_open', 1);
  await call(BUYER, 'offer_set_meetup', { p_offer_id: id, p_location: 'Chowk' });
  expect(await told(seller)).toMatchObject({ deep_link: `/chat/marketplace/${id}` });
});

test('an enquiry is between its buyer and the seller, oldest first, and reading marks it read', async () => {
  const listing = await list();
  const say = (who: string, text: string, buyer?: unknown) =>
    call(who, 'send_listing_message', { p_listing_id: listing, p_message_text: text, p_buyer_id: buyer });
  expect(await say(BUYER, 'Unpaid')).toBe('listing_locked');
  for (const who of [BUYER, RIVAL]) await call(who, 'unlock_chat', { p_listing_id: listing });
  const { buyer_id } = await say(BUYER, 'First');
  await say(BUYER, 'Second');
  expect(await say(RIVAL, 'Mine now', buyer_id)).toBe('not_participant');
  expect((await (await as(RIVAL)).from('marketplace_messages').select('id').eq('listing_id', listing)).data).toEqual(
    [],
  );

  const thread = async () => (await call(SELLER, 'list_listing_threads')).threads[0];
  expect(await thread()).toMatchObject({
    other_name: 'Neha Agarwal',
    last_message: 'Second',
    unread: 2,
    i_am_seller: true,
  });
  const { messages } = await call(SELLER, 'get_listing_thread', { p_listing_id: listing, p_buyer_id: buyer_id });
  expect(messages).toMatchObject([{ message_text: 'First' }, { message_text: 'Second' }]);
  expect(await thread()).toMatchObject({ unread: 0 });
});

test('a buyer and the seller have one conversation, before an offer, about it, after it and about the next', async () => {
  const listing = await list();
  await call(BUYER, 'unlock_chat', { p_listing_id: listing });
  const p_buyer_id = await one('select id from profiles where handle = $1', BUYER);
  const thread = { p_listing_id: listing, p_buyer_id };
  const ask = (who: string, p_message_text: string) => call(who, 'send_listing_message', { ...thread, p_message_text });
  const unread = async (who: string) => {
    const notices = (await as(who)).from('notifications').select('title, body, deep_link').eq('is_read', false);
    return (await notices.eq('category', 'chat').order('created_at')).data;
  };
  await (await as(SELLER)).rpc('notifications_mark_all_read');
  await ask(BUYER, 'Still there?');
  const { id: enquiry } = await call(SELLER, 'get_listing_thread', thread);
  expect(await unread(SELLER)).toEqual([]);
  await ask(SELLER, 'Yes');
  await (await as(SELLER)).rpc('chat_state_set', { p_module: 'enquiry', p_thread_id: enquiry, p_muted: true });

  const first = await offer(listing);
  await call(BUYER, 'send_message', { p_offer_id: first, p_message_text: '1100?' });
  expect(await unread(SELLER)).toEqual([]); // muted before
  await (await as(SELLER)).rpc('chat_state_set', { p_module: 'marketplace', p_thread_id: first, p_muted: false });
  const answerLost = { ...thread, p_message_text: 'Too low', p_message_id: '48000000-0000-4000-8000-0000000000aa' };
  await call(SELLER, 'send_listing_message', answerLost); // her enquiry still stands open
  await call(BUYER, 'send_message', { p_offer_id: first, p_message_text: 'I am at your gate' });
  const link = `/chat/marketplace/${first}`;
  expect(await unread(SELLER)).toEqual([{ title: 'Neha Agarwal', body: 'I am at your gate', deep_link: link }]);
  await call(SELLER, 'decline_offer', { p_offer_id: first });
  expect(await call(BUYER, 'send_message', { p_offer_id: first, p_message_text: 'Why?' })).toBe('chat_closed');
  await ask(BUYER, '1200?');
  expect((await unread(SELLER))?.at(-1)).toMatchObject({ body: '1200?', deep_link: `/chat/enquiry/${enquiry}` });
  const counted = async () => (await call(SELLER, 'list_listing_threads')).threads[0].unread;
  expect(await counted()).toBeGreaterThan(0);
  // Whatever was said, and about which offer: it is read in one place.
  await call(SELLER, 'get_listing_thread', thread);
  expect([await unread(SELLER), await counted()]).toEqual([[], 0]);

  const next = await offer(listing);
  expect(await call(SELLER, 'send_listing_message', answerLost)).toMatchObject({ offer_id: first }); // not again
  await ask(SELLER, 'Come');
  await call(BUYER, 'send_message', { p_offer_id: next, p_message_text: 'At 5' });
  expect(await unread(SELLER)).toMatchObject([{ body: 'At 5', deep_link: `/chat/marketplace/${next}` }]);

  const said = [
    ['Still there?', 'Yes', '1100?', 'Too low', 'I am at your gate'],
    ['1200?', 'Come', 'At 5'],
  ];
  const wordsOf = (messages: { message_text: string | null }[] | null) =>
    messages?.flatMap(({ message_text }) => message_text ?? []);
  for (const who of [BUYER, SELLER]) {
    for (const [nth, id] of [first, next].entries()) {
      const chat = (await as(who)).from('marketplace_messages').select('message_text').eq('offer_id', id);
      expect(wordsOf((await chat.order('created_at')).data)).toEqual(said[nth]);
    }
    const all = await call(who, 'get_listing_thread', thread);
    expect([wordsOf(all.messages), all.offer_id]).toEqual([said.flat(), next]);
    const search = async (more = {}) => (await (await as(who)).rpc('chat_search', { p_query: '1200?', ...more })).data;
    expect(await search()).toMatchObject([{ module: 'marketplace', thread_id: next }]);
    expect(await search({ p_module: 'enquiry', p_thread_id: enquiry })).toHaveLength(1);
  }

  // Each mutes for themselves, in whichever chat.
  const mute = async (who: string, p_thread_id: string, p_muted: boolean) =>
    (await as(who)).rpc('chat_state_set', { p_module: 'marketplace', p_thread_id, p_muted });
  await mute(BUYER, first, false);
  await mute(BUYER, next, true);
  await mute(SELLER, first, true);
  const keeps = `select muted from chat_thread_state where user_id = $1 and thread_id = $2`;
  expect([await one(keeps, p_buyer_id, enquiry), await one(keeps, p_buyer_id, next)]).toEqual([true, true]);

  // They still settle a deal that was called off, until there is another offer.
  const talk = async () => (await call(BUYER, 'get_listing_thread', thread)).offer_id;
  await accept(next);
  await call(SELLER, 'offer_cancel', { p_offer_id: next });
  expect(await talk()).toBe(next);
  await call(SELLER, 'decline_offer', { p_offer_id: await offer(listing) });
  expect(await talk()).toBeNull();
});

test('a regular buys again and again: forgotten taps hold up no sale, and the two write on long afterwards', async () => {
  const listing = await list({ p_quantity: 10 });
  const thread = { p_listing_id: listing, p_buyer_id: await one('select id from profiles where handle = $1', BUYER) };
  const write = (who: string) => call(who, 'send_listing_message', { ...thread, p_message_text: 'One more box' });
  const says = (who: string, p_offer_id: string) => call(who, 'offer_complete', { p_offer_id });
  const buy = async () => {
    const id = await offer(listing);
    await accept(id);
    expect(await call(BUYER, 'get_listing_detail', { p_listing_id: listing })).toMatchObject({
      viewer: { my_offer: null, last_deal: { id }, my_talk: id },
    });
    return id;
  };
  const first = await buy();
  await says(SELLER, first);
  await letPass(first, 1);
  // Who orders again says first whether the last one came.
  expect(await offer(listing)).toBe('offer_already_open');
  await says(BUYER, first);
  const second = await buy();
  expect(await status(first)).toBe('completed');

  // The seller has forgotten it, and is asked while the next order runs.
  await says(BUYER, second);
  const third = await buy();
  await letPass(second, 8);
  expect([await status(second), await status(third)]).toEqual(['completed', 'accepted']);

  await says(SELLER, third);
  for (const _week of [1, 2]) {
    await letPass(third, 6);
    expect([await status(third), (await write(BUYER)).offer_id]).toEqual(['accepted', third]);
  }
  await letPass(third, 2);
  expect([await status(third), await sold(listing)]).toEqual(['completed', 3]);

  await letPass(first, 30, 30);
  await letPass(second, 30, 30);
  await letPass(third, 8);
  await rows('update item_unlocks set expires_at = now() where item_id = $1', listing);
  for (const who of [BUYER, SELLER]) {
    expect(await write(who)).toMatchObject({ offer_id: null });
    const { threads } = await call(who, 'list_listing_threads');
    expect(threads.filter((one: { listing_id: string }) => one.listing_id === listing)).toMatchObject([
      { last_message: 'One more box', offer_id: null, is_locked: false },
    ]);
  }
  // What a sale has opened isn't sold again.
  const unlock = call(BUYER, 'unlock_chat', { p_listing_id: listing });
  expect(await unlock).toMatchObject({ already_unlocked: true, fee_paid: 0 });
  expect(await offer(listing)).toMatch(/^[\w-]{36}$/);
});

test('whoever has bought nothing writes until the unlock is over, and answers what the seller writes later', async () => {
  const listing = await list();
  await call(BUYER, 'unlock_chat', { p_listing_id: listing });
  const say = (who: string, p_buyer_id?: unknown) =>
    call(who, 'send_listing_message', { p_listing_id: listing, p_message_text: 'Still there?', p_buyer_id });
  const { buyer_id } = await say(BUYER);
  await say(SELLER, buyer_id);
  await rows('update item_unlocks set expires_at = clock_timestamp() where item_id = $1', listing);
  const isLocked = async () => (await call(BUYER, 'get_listing_thread', { p_listing_id: listing })).is_locked;
  expect([await say(BUYER), await isLocked()]).toEqual(['listing_locked', true]);
  await say(SELLER, buyer_id);
  expect([await say(BUYER), await isLocked()]).toMatchObject([{ buyer_id }, false]);
});

test.each([
  ['buyer', SELLER, BUYER],
  ['seller', BUYER, SELLER],
])('one says that the deal is done, the %s says no: the clock makes no sale of it', async (side, claims, asked) => {
  const listing = await list();
  const id = await offer(listing);
  await accept(id);
  const before = await balance(asked);
  await call(claims, 'offer_complete', { p_offer_id: id });
  const claim = () =>
    one(`select ${claims === SELLER ? 'seller' : 'buyer'}_confirmed from marketplace_offers where id = $1`, id);
  const cards = `select payload ->> 'cause' as cause from marketplace_messages where offer_id = $1 order by created_at`;
  // Said too early, it is taken back: however often, the other side hears each of the two once a day.
  for (const _ of [1, 2, 3]) {
    await call(claims, 'offer_deny', { p_offer_id: id });
    expect(await claim()).toBe(false);
    expect((await rows(cards, id)).at(-1)).toEqual({ cause: `${claims === SELLER ? 'seller' : 'buyer'}_not_yet` });
    await call(claims, 'offer_complete', { p_offer_id: id });
  }
  const told = `select translations -> 'en' ->> 'title' as title from notifications join profiles on profiles.id = user_id
    where handle = $1 and type = 'marketplace_deal_confirmed' and action_data ->> 'offer_id' = $2 order by notifications.created_at`;
  const heard = ['Please confirm the deal', expect.stringContaining("isn't done yet")];
  expect((await rows(told, asked, id)).map(({ title }) => title)).toEqual(heard);
  await say(asked, id, 'कोई दिक्कत नहीं आई, ऐसा अचार कहीं नहीं मिला');
  expect(await claim()).toBe(true);
  await call(asked, 'offer_deny', { p_offer_id: id });
  expect(await claim()).toBe(false);
  expect((await rows(cards, id)).at(-1)).toEqual({ cause: `${side}_denied` });
  // After that “no”, it is a new question on the same day.
  for (const step of ['offer_complete', 'offer_deny']) await call(claims, step, { p_offer_id: id });
  expect((await rows(told, asked, id)).map(({ title }) => title)).toEqual([...heard, ...heard]);
  await letPass(id, 10);
  expect(await status(id)).toBe('accepted');
  await letPass(id, 6);
  expect([await status(id), await sold(listing), await balance(asked)]).toEqual(['cancelled', 0, before]);
});

test.each<[string, steps: [who: string, step: string, args?: object][], isOpen: boolean, sales: number]>([
  ['nobody said a word', [], true, 0],
  [
    'the seller said “done” too early',
    [
      [SELLER, 'offer_complete'],
      [SELLER, 'offer_deny'],
    ],
    true,
    0,
  ],
  [
    'nothing came',
    [
      [SELLER, 'offer_complete'],
      [BUYER, 'offer_deny'],
    ],
    false,
    0,
  ],
  ['the buyer called it off', [[BUYER, 'offer_cancel']], false, 0],
  [
    'the buyer complained about what came',
    [
      [SELLER, 'offer_complete'],
      [BUYER, 'offer_complete'],
      [BUYER, 'file_dispute', COMPLAINT],
    ],
    true,
    1,
  ],
])(
  'a buyer comes back once the unlock is over, and last time %s: is the listing still open?',
  async (_, steps, isOpen, sales) => {
    const listing = await list({ p_quantity: 2 });
    const id = await offer(listing);
    await accept(id);
    for (const [who, step, args] of steps) await call(who, step, { p_offer_id: id, ...args });
    await letPass(id, 14, 7);
    await letPass(id, 1);
    await rows('update item_unlocks set expires_at = now() where item_id = $1', listing);
    const sees = async () => (await call(BUYER, 'get_listing_detail', { p_listing_id: listing })).viewer.is_unlocked;
    expect([await sees(), await sold(listing)]).toEqual([isOpen, sales]);
    const p_other = await one('select id from profiles where handle = $1', BUYER);
    await (await as(SELLER)).rpc('chat_block_user', { p_other });
    expect(await sees()).toBe(false);
    await (await as(SELLER)).rpc('chat_block_user', { p_other, p_block: false });
  },
);

test('the seller can still say that no money has come once the buyer has ordered again', async () => {
  const listing = await list({ p_quantity: 3 });
  const unpaid = async () => {
    const id = await offer(listing);
    await accept(id);
    await call(BUYER, 'offer_complete', { p_offer_id: id });
    return id;
  };
  const first = await unpaid();
  const second = await unpaid();
  const third = await offer(listing);
  expect(await call(SELLER, 'offer_deny', { p_offer_id: first })).toEqual({ ok: true });
  const dispute = { p_offer_id: second, p_reason: 'payment_issue', p_description: 'They have never paid for it' };
  const p_dispute_id = await call(SELLER, 'file_dispute', dispute);
  expect(await call('admin', 'dispute_resolve', { p_dispute_id, p_resolution: 'favour_reporter' })).toEqual({
    ok: true,
  });
  expect([await status(first), await status(second), await status(third)]).toEqual(['accepted', 'accepted', 'pending']);
});

test('an offer takes along the message that is written in the same instant', async () => {
  const listing = await list();
  await call(BUYER, 'unlock_chat', { p_listing_id: listing });
  const buyer = await one('select id from profiles where handle = $1', BUYER);
  const slow = new pg.Client({ connectionString: backend().db.url });
  await slow.connect();
  await slow.query(
    `begin; select set_config('request.jwt.claims', jsonb_build_object('sub', '${buyer}', 'role', 'authenticated')::text, true)`,
  );
  await slow.query('select marketplace_send_listing_message($1, $2)', [listing, 'I offer you 1000']);
  const made = offer(listing);
  await vi.waitFor(async () => expect(await waitingForLocks()).toBe(1));
  await slow.query('commit');
  await slow.end();
  const id = await made;
  expect(
    await one(
      `select offer_id from marketplace_messages where message_text = 'I offer you 1000' and listing_id = $1`,
      listing,
    ),
  ).toBe(id);
});

test('whoever sees the price can ask, however they came to that, and a seller of level 0 answers but never begins', async () => {
  const listing = await list();
  const say = (who: string, text: string, buyer?: unknown) =>
    call(who, 'send_listing_message', { p_listing_id: listing, p_message_text: text, p_buyer_id: buyer });
  const idOf = (handle: string) => one('select id from profiles where handle = $1', handle);
  for (const who of [BUYER, RIVAL]) await call(who, 'unlock_chat', { p_listing_id: listing });
  // Such as those who paid before a thread had a row of its own.
  await rows('delete from market_enquiries');
  await rows('update profiles set verification_level = 0 where handle = $1', SELLER);

  for (const who of [BUYER, 'admin']) {
    const { id, messages } = await call(who, 'get_listing_thread', { p_listing_id: listing });
    expect(messages).toEqual([]);
    const asked = await say(who, 'Still there?');
    expect(asked).toMatchObject({ enquiry_id: id });
    expect(await say(SELLER, 'Yes', asked.buyer_id)).toMatchObject({ enquiry_id: id });
  }
  expect(await say(SELLER, 'Buy it', await idOf(RIVAL))).toBe('not_participant');
  expect(await call(STRANGER, 'get_listing_thread', { p_listing_id: listing })).toMatchObject({ id: null });

  await rows('insert into chat_blocks (blocker_id, blocked_id) values ($1, $2)', await idOf(SELLER), await idOf(BUYER));
  expect(await say(BUYER, 'Hello?')).toBe('chat_blocked');
  await rows(`delete from chat_blocks`);
  await rows(`update profiles set is_banned = true where handle = $1`, SELLER);
  expect(await say(BUYER, 'Hello?')).toBe('chat_closed');
  await rows(`update profiles set is_banned = false, verification_level = 2 where handle = $1`, SELLER);
});

test('a party can verify only the other’s code, by the server’s clock, and a match completes nothing', async () => {
  const id = await offer(await list());
  await accept(id);
  const verify = (who: string, code: unknown, more: object = {}) =>
    call(who, 'handover_verify_code', { p_offer_id: id, p_code: code, ...more });
  await call(SELLER, 'handover_issue_secret', { p_offer_id: id });
  const codeAt = (moment: Date) =>
    one('select handover_code(key, $2) from market_handover_keys where offer_id = $1', id, moment);
  const earlier = new Date(Date.now() - 120_000);
  expect(await verify(SELLER, await codeAt(new Date()))).toBe('deal_code_not_shown');
  expect(await verify(BUYER, await codeAt(earlier), { p_was_offline: true, p_client_ts: earlier })).toBe(
    'handover_code_wrong',
  );
  for (const _ of [1, 2]) expect(await verify(BUYER, await codeAt(new Date()))).toEqual({ ok: true });
  expect([await status(id), await cards(id)]).toEqual(['accepted', ['offer_opened', 'accept', 'handoff']]);
});

test('wrong handover codes are counted, and guessing shuts out only the guesser', async () => {
  const id = await offer(await list());
  await accept(id);
  const verify = (who: string) => call(who, 'handover_verify_code', { p_offer_id: id, p_code: 'wrong' });
  for (const who of [BUYER, SELLER]) await call(who, 'handover_issue_secret', { p_offer_id: id });
  // The quarter of an hour may end on the way, and the count with it.
  const replies = [];
  for (let tries = 0; tries < 21; tries++) replies.push(await verify(BUYER));
  expect(replies.slice(0, 10)).toEqual(Array(10).fill('handover_code_wrong'));
  expect(replies).toContain('deal_code_tries');
  expect(await verify(SELLER)).toBe('handover_code_wrong');
});

test('a dispute costs 10 NC once, goes under review, is dismissed in time, and books no second sale', async () => {
  const listing = await list({ p_quantity: 5 });
  const id = await offer(listing);
  await accept(id);
  await confirm(id);
  const before = await balance(BUYER);
  const [dispute] = await Promise.all([1, 2].map(() => call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT })));
  expect([await balance(BUYER), await status(id)]).toEqual([before - 10, 'disputed']);
  const corrected = { p_offer_id: id, ...COMPLAINT, p_description: 'It is broken as well' };
  expect(await call(BUYER, 'file_dispute', corrected)).toBe('filed_already');
  const told = `select action_data ->> 'initialTab' from notifications where type = 'marketplace_dispute' and action_data ->> 'offer_id' = $1`;
  expect(await one(told, id)).toBe('disputes');
  const respond = (who: string) =>
    call(who, 'dispute_respond', { p_dispute_id: dispute, p_response_text: 'It was handed over.' });
  const standing = () => one('select status from marketplace_disputes where id = $1', dispute);
  expect(await respond(BUYER)).toBe('deal_dispute_not_waiting');
  expect(await call(SELLER, 'dispute_resolve', { p_dispute_id: dispute, p_resolution: 'dismissed' })).toBe(
    'admins_only',
  );

  await rows('update marketplace_disputes set auto_close_at = now() where id = $1', dispute);
  await backend().runJob('review_market_disputes');
  expect([await respond(SELLER), await standing()]).toEqual([{ ok: true }, 'under_review']);
  await rows('update marketplace_disputes set dismiss_at = now() where id = $1', dispute);
  await backend().runJob('dismiss_market_disputes');
  expect([await standing(), await status(id), await sold(listing)]).toEqual(['dismissed', 'completed', 1]);

  // Nobody has decided it, so it can be filed again. What the staff have decided can't, but for the other side.
  const again = await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT });
  expect(await call(SELLER, 'file_dispute', { p_offer_id: id, ...COMPLAINT })).toBe('deal_already_disputed');
  await call('admin', 'dispute_resolve', { p_dispute_id: again, p_resolution: 'favour_accused' });
  expect(await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT })).toBe('deal_already_disputed');
  expect(await call(SELLER, 'file_dispute', { p_offer_id: id, ...COMPLAINT })).toMatch(/^[\w-]{36}$/);
});

test.each([
  ['the staff say that the buyer is right', 'favour_filer'],
  ['nobody decides it', null],
])(
  'a seller says that the sale is done, the buyer that nothing came, and %s: the clock completes no sale',
  async (_, won) => {
    const listing = await list();
    const id = await offer(listing);
    await accept(id);
    await call(SELLER, 'offer_complete', { p_offer_id: id });
    expect(await call(SELLER, 'offer_cancel', { p_offer_id: id })).toBe('offer_confirmed');
    const before = await reputation(SELLER);
    const filed = await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT, p_reason: 'payment_issue' });
    if (won) await call('admin', 'dispute_resolve', { p_dispute_id: filed, p_resolution: won });
    await letPass(id, 40, 4);
    expect([await status(id), await sold(listing), await reputation(SELLER)]).toEqual(['cancelled', 0, before]);
  },
);

test('after days without the clock, nobody loses a deal of which they haven’t been reminded', async () => {
  const id = await offer(await list());
  await accept(id);
  await letPass(id, 16, 16);
  expect(await status(id)).toBe('accepted');
  await letPass(id, 1);
  expect(await status(id)).toBe('cancelled');
});

test('a seller takes an advance and cancels: the buyer complains, the piece is free, and the sale stays cancelled', async () => {
  const listing = await list();
  const id = await offer(listing);
  await accept(id);
  await call(SELLER, 'offer_cancel', { p_offer_id: id });
  const filed = await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT, p_reason: 'payment_issue' });
  expect([await status(id), await status(await offer(listing, RIVAL))]).toEqual(['cancelled', 'pending']);
  await call('admin', 'dispute_resolve', { p_dispute_id: filed, p_resolution: 'favour_filer' });
  expect(await status(id)).toBe('cancelled');
});

test('inside a deal its terms stay open, also in a dispute, without an unlock and below the level for contacts', async () => {
  const listing = await list({ p_pickup_location: 'Behind the banyan', p_contact_phone: '+919876543210' });
  const id = await offer(listing);
  const seen = async () => {
    const { listing: shown, contact } = await call(BUYER, 'get_listing_detail', { p_listing_id: listing });
    return [shown.price_inr, shown.pickup_location, contact?.phone ?? null];
  };
  await accept(id);
  const open = [1517, 'Behind the banyan', '+919876543210'];
  await rows(`update item_unlocks set expires_at = now() - interval '1 day' where item_id = $1`, listing);
  await rows(`update market_listings set status = 'unlisted' where id = $1`, listing);
  expect(await seen()).toEqual(open);
  await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT });
  expect(await seen()).toEqual(open);
  await call(SELLER, 'offer_cancel', { p_offer_id: id });
  expect(await seen()).toEqual([null, null, null]);
});

test('a disputed deal does not go on where its listing was taken down meanwhile', async () => {
  const listing = await list();
  const id = await offer(listing);
  await accept(id);
  const dispute = await call(BUYER, 'file_dispute', { p_offer_id: id, ...COMPLAINT });
  await rows(`update market_listings set status = 'admin_removed' where id = $1`, listing);
  await rows('update marketplace_disputes set dismiss_at = now() where id = $1', dispute);
  await backend().runJob('dismiss_market_disputes');
  expect(await status(id)).toBe('admin_cancelled');
});

test('each party rates once, only the buyer rates the item, and listing and profile show it', async () => {
  const listing = await list();
  const id = await offer(listing);
  await accept(id);
  await confirm(id);
  const rate = () => call(BUYER, 'rate_user', { p_offer_id: id, p_overall_score: 9, p_accuracy_score: 6 });
  expect([await rate(), await rate()]).toEqual([{ ok: true }, 'deal_already_rated']);
  const rateItem = async (who: string) => {
    const scores = { offer_id: id, listing_id: listing, condition_score: 10, value_score: 6, comment: 'As new' };
    return (await (await as(who)).from('marketplace_product_ratings').insert(scores)).error?.code;
  };
  expect([await rateItem(SELLER), await rateItem(BUYER), await rateItem(BUYER)]).toEqual(['42501', undefined, '23505']);
  await call(SELLER, 'rate_user', { p_offer_id: id, p_overall_score: 9, p_comment: 'Came on time' });
  const told = await rows(
    `select handle, body from notifications join profiles on profiles.id = user_id
     where type = 'marketplace_rated' and action_data ->> 'offer_id' = $1 order by body`,
    id,
  );
  expect(told.map(({ handle, body }) => [handle, body.split(': ')[1]])).toEqual([
    [SELLER, 'As new'],
    [BUYER, 'Came on time'],
  ]);

  const { listing: shown, seller } = await call(BUYER, 'get_listing_detail', { p_listing_id: listing });
  expect(shown).toMatchObject({ rating_avg: 8, rating_count: 1 });
  const client = await as(BUYER);
  const summary = await client.rpc('get_user_rating_summary', { p_user_id: seller.id });
  expect(summary.data.modules.marketplace).toMatchObject({ avg_5: 4.5, count: 1, axes: { accuracy: 3 } });
  expect((await client.rpc('user_activity_counts', { p_user_id: seller.id })).data.marketplace_sold).toBeGreaterThan(0);
});
