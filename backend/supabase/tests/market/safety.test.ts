import { randomUUID } from 'node:crypto';
import { expect, onTestFinished, test } from 'vitest';
import { BUYER, openMarket, RIVAL, SELLER, STRANGER } from './support';

const { backend, rows, one, set, as, call, list, offer, accept } = openMarket();
const idOf = (handle: string) => one('select id from profiles where handle = $1', handle);
// Undone also where the test fails, or the next one would find them on hold.
async function hold(...handles: string[]) {
  const each = (change: string) =>
    rows(`select ${change}_account(id, 'a test') from profiles where handle = any ($1)`, handles);
  onTestFinished(() => each('thaw').then(() => undefined));
  await each('freeze');
}
async function block(by: string, other: string) {
  const change = async (p_block: boolean) =>
    (await as(by)).rpc('chat_block_user', { p_other: await idOf(other), p_block });
  onTestFinished(() => change(false).then(() => undefined));
  await change(true);
}
const counter = (who: string, id: string, price: number, note?: string) =>
  call(who, 'counter_offer', { p_offer_id: id, p_new_price: price, p_note: note });
const write = async (who: string, id: string, to: string) =>
  (await (await as(who)).from('marketplace_listings').update({ status: to }).eq('id', id)).error?.message.split(':')[0];

test('on hold, people end what has begun, and begin nothing new', async () => {
  const [sold, asked, unlocked, other] = [await list(), await list(), await list(), await list()];
  const [deal, waiting] = [await offer(sold), await offer(asked)];
  await accept(deal);
  await call(BUYER, 'unlock_chat', { p_listing_id: unlocked });
  await hold(BUYER, SELLER);

  const begun = [
    list(),
    call(SELLER, 'edit_listing', { p_listing_id: other, p_price_inr: 5 }),
    accept(waiting),
    counter(SELLER, waiting, 1200),
    call(BUYER, 'offer_from_chat', { p_listing_id: unlocked, p_offered_price: 900 }),
    call(BUYER, 'send_listing_message', { p_listing_id: unlocked, p_message_text: 'Still there?' }),
    call(BUYER, 'add_comment', { p_listing_id: unlocked, p_text: 'Teak?' }),
  ];
  expect(await Promise.all(begun)).toEqual(begun.map(() => 'account_frozen'));

  expect([await write(SELLER, other, 'paused'), await write(SELLER, other, 'removed')]).toEqual([undefined, undefined]);
  expect(await call(SELLER, 'unlist', { p_listing_id: unlocked })).toMatchObject({ ok: true });
  for (const [who, step, id, more] of [
    [SELLER, 'decline_offer', waiting, {}],
    [BUYER, 'offer_set_meetup', deal, { p_location: 'Chowk' }],
    [SELLER, 'handover_issue_secret', deal, {}],
    [BUYER, 'offer_complete', deal, {}],
    [SELLER, 'offer_complete', deal, {}],
    [BUYER, 'rate_user', deal, { p_overall_score: 9 }],
  ] as const)
    expect(typeof (await call(who, step, { p_offer_id: id, ...more })), step).toBe('object');
  const rated = await (await as(BUYER))
    .from('marketplace_product_ratings')
    .insert({ offer_id: deal, listing_id: sold, condition_score: 8 });
  expect(rated.error).toBeNull();
});

test('offers that are made and cancelled, and counter offers, reach one person so often a day; a deal always does', async () => {
  const heard = async (who: string) =>
    (await rows('select from notifications where user_id = $1', await idOf(who))).length;
  const before = [await heard(SELLER), await heard(STRANGER)];
  const listing = await list({ p_quantity: 50 });
  for (let times = 0; times < 10; times++) {
    const id = await offer(listing, STRANGER, { p_offered_price: 1000 + times });
    await call(STRANGER, 'offer_cancel', { p_offer_id: id });
  }
  expect(await heard(SELLER)).toBe(Number(before[0]) + 15);
  expect(await one('select offer_count from market_listings where id = $1', listing)).toBe(0);

  const id = await offer(listing, STRANGER);
  for (let price = 1001; price < 1020; price++) await counter(SELLER, id, price);
  expect(await heard(STRANGER)).toBe(Number(before[1]) + 15);
  await counter(STRANGER, id, 1019);
  await accept(id, 1019);
  await call(STRANGER, 'offer_set_meetup', { p_offer_id: id, p_location: 'Chowk' });
  const toldOf = async (who: string) =>
    (
      await rows(
        `select type from notifications where user_id = $1 and action_data ->> 'offer_id' = $2 order by created_at`,
        await idOf(who),
        id,
      )
    ).map(({ type }) => type);
  expect([(await toldOf(STRANGER)).at(-1), await toldOf(SELLER)]).toEqual([
    'marketplace_offer_accepted',
    ['marketplace_meetup_set'],
  ]);

  await set('conversations_a_day', 1);
  const next = await list();
  expect(await offer(next, STRANGER)).toBe('enough_for_today');
  expect(await call(STRANGER, 'send_listing_message', { p_listing_id: next, p_message_text: 'Hello' })).toBe(
    'enough_for_today',
  );
  await set('conversations_a_day', 1000);
});

test('nobody offers or writes to a seller who has blocked them, nor answers their questions', async () => {
  const [unlocked, offered, elsewhere] = [await list({}, RIVAL), await list({}, RIVAL), await list()];
  await call(BUYER, 'unlock_chat', { p_listing_id: unlocked });
  const id = await offer(offered);
  const question = await call(RIVAL, 'add_comment', { p_listing_id: elsewhere, p_text: 'Teak?' });
  await block(RIVAL, BUYER);
  const client = await as(BUYER);
  const inserted = await client.from('marketplace_comments').insert({ listing_id: unlocked, text: 'Answer me!' });
  expect([
    await call(BUYER, 'offer_from_chat', { p_listing_id: unlocked, p_offered_price: 900 }),
    await counter(BUYER, id, 900, 'Answer me!'),
    await call(BUYER, 'add_comment', { p_listing_id: unlocked, p_text: 'Answer me!' }),
    await call(BUYER, 'add_comment', { p_listing_id: elsewhere, p_text: 'Answer me!', p_parent_id: question }),
    inserted.error?.message.split(':')[0],
  ]).toEqual(Array(5).fill('person_unreachable'));
  expect(await call(BUYER, 'offer_cancel', { p_offer_id: id, p_reason: 'Answer me!' })).toEqual({ ok: true });
  expect(await rows(`select from marketplace_messages where message_text like 'Answer%'`)).toEqual([]);
});

test('what is sent again after a lost answer is done once, and answered as the first', async () => {
  const [listing, sold] = [await list(), await list()];
  const deal = await offer(sold);
  await accept(deal);
  for (const who of [BUYER, SELLER]) await call(who, 'offer_complete', { p_offer_id: deal });
  await call(BUYER, 'unlock_chat', { p_listing_id: listing });
  const client = await as(BUYER);
  const procedures: [string, object][] = [
    ['send_listing_message', { p_listing_id: listing, p_message_text: 'Still there?' }],
    ['add_comment', { p_listing_id: listing, p_text: 'Teak?' }],
    ['rate_user', { p_offer_id: deal, p_overall_score: 9 }],
    ['offer_from_chat', { p_listing_id: listing, p_offered_price: 900 }],
  ];
  for (const [name, args] of procedures) {
    const key = randomUUID();
    const send = () => client.rpc(`marketplace_${name}`, args).setHeader('x-write-key', key);
    const first = await send();
    // What happens between the two must not make a second offer of the repeat.
    if (name === 'offer_from_chat') await call(SELLER, 'decline_offer', { p_offer_id: first.data });
    expect([name, first.error, (await send()).data]).toEqual([name, null, first.data]);
  }
  const rating = { offer_id: deal, listing_id: sold, condition_score: 8 };
  const key = randomUUID();
  const rate = () => client.from('marketplace_product_ratings').insert(rating).setHeader('x-write-key', key);
  expect((await rate()).error).toBeNull();
  // The app takes this for the first row: see src/lib/fetchOnce.ts.
  expect((await rate()).error?.message).toContain('write_key');
});

test('a guest reads no name of who has hidden their profile', async () => {
  const listing = await list();
  await call(BUYER, 'add_comment', { p_listing_id: listing, p_text: 'Teak?' });
  await rows(`update profiles set profile_visibility = 'private' where handle = any ($1)`, [BUYER, SELLER]);
  const guest = backend().guest();
  const read = async (client: typeof guest) =>
    JSON.stringify([
      (await client.from('marketplace_listings').select('*').eq('id', listing)).data,
      (await client.rpc('marketplace_get_listing_detail', { p_listing_id: listing })).data,
      (await client.rpc('marketplace_search_listings', { p_city_id: 'prayagraj', p_q: 'Chair' })).data,
      (await client.from('marketplace_comments').select('*, profiles(full_name)').eq('listing_id', listing)).data,
      (await client.from('marketplace_comments').select('text, profiles(full_name)').eq('listing_id', listing)).data,
    ]);
  expect(await read(guest)).toContain('Teak?');
  expect(await read(guest)).not.toMatch(/Sanjay|Neha/);
  expect(await read(await as(STRANGER))).toMatch(/Sanjay.*Neha/);
  await rows(`update profiles set profile_visibility = 'public' where handle = any ($1)`, [BUYER, SELLER]);
});
