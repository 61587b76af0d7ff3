import { expect, test } from 'vitest';
import { earlier } from '../community/earlier';
import { BUYER, openMarket, PHOTOS, RIVAL, SELLER, STRANGER } from './support';

const { backend, rows, one, set, as, balance, call, list, offer, accept, confirm, status } = openMarket();
const listingStatus = (id: string) => one('select status from market_listings where id = $1', id);

const SECRETS = /7317|Neem tree|Gate 4|25\.4567|5550001234|IMEI-SECRET/g;
const phone = (more: object = {}) =>
  list({
    p_title: 'Rare handset',
    p_category_id: 'electronics',
    p_subcategory_id: 'mobiles',
    p_price_inr: 7317,
    p_pickup_location: 'Neem tree',
    p_latitude: 25.4567,
    p_longitude: 81.8,
    p_location_label: 'Gate 4',
    p_contact_phone: '5550001234',
    p_fields: { brand: 'Lava', serial_number: 'IMEI-SECRET' },
    ...more,
  });

async function secretsSeen(handle: string, id: string) {
  const client = await as(handle);
  await client.rpc('item_toggle_save', { p_module: 'market', p_item_id: id, p_saved: true });
  const saved = await client.from('marketplace_saved').select('marketplace_listings(*)').eq('listing_id', id);
  expect(saved.data).toMatchObject([{ marketplace_listings: { title: 'Rare handset' } }]);
  const read = JSON.stringify([
    saved.data,
    (await client.from('marketplace_listings').select('*').eq('id', id)).data,
    (await client.from('market_listings').select('*')).data,
    (await client.from('marketplace_listing_contacts').select('*')).data,
    await call(handle, 'get_listing_detail', { p_listing_id: id }),
    await call(handle, 'get_listing_contact', { p_listing_id: id }),
  ]);
  // Ids and times are random, and may hold any digits.
  return new Set(read.replace(/[\da-f-]{36}|\d{4}-\d\d-\d\dT[\d:.]+/g, '').match(SECRETS)).size;
}

test('price, place, pin, number and locked answers come only with the unlock, which two presses pay once', async () => {
  const id = await phone();
  expect(await secretsSeen(BUYER, id)).toBe(0);
  expect(await call(BUYER, 'get_listing_detail', { p_listing_id: id })).toMatchObject({
    listing: { price_inr: null, price_band: '₹5,000–₹10,000', has_map_pin: true },
    fields: [
      { id: 'brand', value: 'Lava', masked: false },
      { id: 'serial_number', label: 'IMEI', value: null, masked: true },
    ],
    quote: { ok: true, cost_nc: 3 },
  });

  const before = await balance(BUYER);
  expect(await call(BUYER, 'unlock_chat', { p_listing_id: id, p_max_fee_nc: 2 })).toBe('price_changed');
  await Promise.all([1, 2].map(() => call(BUYER, 'unlock_chat', { p_listing_id: id })));
  expect(await balance(BUYER)).toBe(before - 3);
  expect(await secretsSeen(BUYER, id)).toBe(6);
  expect(await secretsSeen(STRANGER, id)).toBe(0);

  await set('marketplace_min_level_contact', 3);
  expect(await secretsSeen(BUYER, id)).toBe(2);
  await set('marketplace_min_level_contact', 1);
  await rows('update item_unlocks set expires_at = now() where item_id = $1', id);
  expect(await secretsSeen(BUYER, id)).toBe(0);
});

test('no filter, sort, search or price signal tells two prices of one band apart', async () => {
  const inVaranasi = { p_city_id: 'varanasi' };
  const cheap = await phone({ ...inVaranasi, p_price_inr: 5001 });
  const client = await as(STRANGER);
  const priceSignals = async () => {
    await backend().runJob('count_market_prices');
    return (await client.from('v_listing_price_signals').select('*').eq('city_id', 'varanasi')).data;
  };
  expect(await priceSignals()).toEqual([]);
  const dear = await phone({ ...inVaranasi, p_price_inr: 9999 });
  const found = async (more: object) =>
    (await call(STRANGER, 'search_listings', { ...inVaranasi, ...more })).items.map(({ id }: { id: string }) => id);

  for (const more of [{ p_sort: 'price_low' }, { p_sort: 'price_high' }, { p_price_max: 6000 }, { p_price_min: 9000 }])
    expect(await found(more)).toEqual([dear, cheap]);
  expect(await found({ p_price_max: 5000 })).toEqual([]);
  expect(await found({ p_q: 'IMEI-SECRET' })).toEqual([]);
  expect(
    (await client.from('marketplace_listings').select('id').gt('price_inr', 0).eq('city_id', 'varanasi')).data,
  ).toEqual([]);
  const signals = await priceSignals();
  expect(signals?.[0]).toMatchObject({ sample_count: 2, min_inr: 5000, max_inr: 10000, median_inr: 7500 });
  await rows('update market_listings set price_inr = 5001 where id = $1', dear);
  expect(new Set(await priceSignals())).toEqual(new Set(signals));

  const [unnamed, free] = [
    await phone({ ...inVaranasi, p_price_inr: null }),
    await phone({ ...inVaranasi, p_price_inr: 0 }),
  ];
  expect(await found({ p_sort: 'price_low' })).toEqual([free, dear, cheap, unnamed]);
  expect(await found({ p_sort: 'price_high' })).toEqual([dear, cheap, free, unnamed]);
  expect(new Set(await found({ p_price_max: 10000 }))).toEqual(new Set([dear, cheap, free]));
  expect(await found({ p_price_min: 5001 })).toEqual([dear, cheap]);
});

test('what is given away is free to everybody, and is asked for without a price', async () => {
  const [free, unnamed] = [await list({ p_price_inr: 0 }), await list({ p_price_inr: null })];
  const shown = async (id: string) => (await call(STRANGER, 'get_listing_detail', { p_listing_id: id })).listing;
  expect([await shown(free), await shown(unnamed)]).toMatchObject([
    { price_inr: 0, price_band: null },
    { price_inr: null, price_band: null },
  ]);
  expect(await offer(unnamed, BUYER, { p_offered_price: 0 })).toBe('offer_price_invalid');
  const asked = await offer(free, BUYER, { p_offered_price: 0 });
  expect(await call(SELLER, 'counter_offer', { p_offer_id: asked, p_new_price: 500 })).toBe('listing_not_negotiable');
  expect(await call(SELLER, 'offer_decide', { p_offer_id: asked, p_accept: true, p_final_price: 0 })).toMatchObject({
    ok: true,
  });

  await call(SELLER, 'edit_listing', { p_listing_id: free, p_has_no_price: true });
  expect(await one('select price_inr from market_listings where id = $1', free)).toBeNull();
});

test('the answers of a category are corrected, but none that its form requires is taken away', async () => {
  const id = await list({
    p_category_id: 'vehicles',
    p_subcategory_id: 'bicycles',
    p_fields: { brand: 'Hiro', model_year: 2019 },
  });
  const edit = (p_fields: object) => call(SELLER, 'edit_listing', { p_listing_id: id, p_fields });
  const answers = () => one('select fields from market_listings where id = $1', id);
  expect([await edit({ brand: ' ' }), await answers()]).toEqual([
    'listing_field_required',
    { brand: 'Hiro', model_year: 2019 },
  ]);
  expect([await edit({ brand: 'Hero' }), await answers()]).toEqual([{ ok: true }, { brand: 'Hero' }]);
});

test('the seller moves the meeting place during a deal: its buyer reads that in the chat, and hears it', async () => {
  const id = await list({ p_pickup_location: 'Old gate', p_quantity: 5 });
  const [deal, ownPlace] = [await offer(id), await offer(id, RIVAL)];
  for (const one of [deal, ownPlace]) await accept(one);
  await call(RIVAL, 'offer_set_meetup', { p_offer_id: ownPlace, p_location: 'Chowk' });
  for (const p_pickup_location of ['New gate', 'New gate'])
    await call(SELLER, 'edit_listing', { p_listing_id: id, p_pickup_location });
  const told = (offer: string) =>
    rows(
      `select payload ->> 'location' as said from marketplace_messages where offer_id = $1 and payload ->> 'cause' = 'place_changed'
       union all select body from notifications where action_data ->> 'offer_id' = $1::text and title ~ 'place has changed'`,
      offer,
    );
  expect([await told(deal), await told(ownPlace)]).toEqual([[{ said: 'New gate' }, { said: 'Chair: New gate' }], []]);

  // Over a block only that it has changed, once a day.
  const p_other = await one('select id from profiles where handle = $1', SELLER);
  await (await as(BUYER)).rpc('chat_block_user', { p_other });
  for (const words of ['I know where you live', 'I will come'])
    await call(SELLER, 'edit_listing', { p_listing_id: id, p_pickup_location: words, p_title: words });
  await (await as(BUYER)).rpc('chat_block_user', { p_other, p_block: false });
  const said = (await told(deal)).map(({ said }) => said ?? 'another place').sort();
  expect(said).toEqual(['Chair: New gate', 'New gate', 'Your deal · ₹1,000', 'another place', 'another place']);
});

test('a free unlock still asks for the level, and a category without a price takes no post and no unlock', async () => {
  const id = await list({ p_category_id: 'kids_baby' });
  await rows(
    `insert into app_fees (module, side, category_id, city_id, fee_nc) values ('marketplace', 'unlock', 'kids_baby', 'prayagraj', 0)`,
  );
  expect(await call('deepak_maurya', 'unlock_chat', { p_listing_id: id })).toBe('verification_level_required');
  expect(await call(BUYER, 'unlock_chat', { p_listing_id: id })).toMatchObject({ unlocked: true, fee_paid: 0 });
  await rows(`update marketplace_category_pricing set is_active = false where category_id = 'kids_baby'`);
  expect(await call(STRANGER, 'unlock_chat', { p_listing_id: id })).toBe('category_not_priced');
  expect(await list({ p_category_id: 'kids_baby' })).toBe('category_not_priced');
});

test('nobody pays to reach a seller who has blocked them or is banned, and leaving a banned one’s deal costs nothing', async () => {
  const [id, sold] = [await list({}, RIVAL), await list({}, RIVAL)];
  const deal = await offer(sold);
  await call(RIVAL, 'accept_offer', { p_offer_id: deal, p_seen_price: 1000 });
  const standing = async () => [
    await balance(BUYER),
    await one('select reputation from profiles where handle = $1', BUYER),
  ];
  const before = await standing();
  const block = async (isBlocked: boolean) =>
    (await as(RIVAL)).rpc('chat_block_user', {
      p_other: await one('select id from profiles where handle = $1', BUYER),
      p_block: isBlocked,
    });
  const unlock = () => call(BUYER, 'unlock_chat', { p_listing_id: id });
  const detail = () => call(BUYER, 'get_listing_detail', { p_listing_id: id });
  await block(true);
  expect([await unlock(), (await detail()).quote.reason]).toEqual(['person_unreachable', 'person_unreachable']);
  await block(false);
  expect((await detail()).quote.ok).toBe(true);

  const ban = (isBanned: boolean) => rows('update profiles set is_banned = $1 where handle = $2', isBanned, RIVAL);
  await ban(true);
  expect([await unlock(), await detail()]).toEqual(['listing_not_live', null]);
  expect(await one('select count(*)::int from search_index where item_id = $1', id)).toBe(0);
  await call(BUYER, 'offer_cancel', { p_offer_id: deal });
  expect([await status(deal), await standing()]).toEqual(['cancelled', before]);
  await ban(false);
  expect((await detail()).listing.is_active).toBe(true);
});

test.each([
  ['more_photos_needed', { p_images: ['https://elsewhere.test/a.jpg', 'https://elsewhere.test/b.jpg'] }, SELLER],
  ['listing_field_required', { p_category_id: 'vehicles', p_fields: { brand: ' ' } }, SELLER],
  ['verification_level_required', {}, 'deepak_maurya'],
])('a post is refused with %s, and costs nothing', async (code, more, seller) => {
  const before = await balance(seller);
  expect(await list(more, seller)).toBe(code);
  expect(await balance(seller)).toBe(before);
});

test('no fee is charged above the one that was shown', async () => {
  const [listed, unlisted] = [await list(), await list()];
  await call(SELLER, 'unlist', { p_listing_id: unlisted });
  const deal = await offer(listed);
  await accept(deal);
  const complaint = { p_offer_id: deal, p_reason: 'other', p_description: 'The buyer never came.' };
  const deeds: [number, (shown: object) => Promise<unknown>][] = [
    [15, (shown) => list({ p_quantity: 25, ...shown })],
    [5, (shown) => call(SELLER, 'update_quantity', { p_listing_id: listed, p_new_total: 11, ...shown })],
    [5, (shown) => call(SELLER, 'relist', { p_listing_id: unlisted, ...shown })],
    [10, (shown) => call(SELLER, 'file_dispute', { ...complaint, ...shown })],
  ];
  for (const [fee, deed] of deeds) {
    const before = await balance(SELLER);
    expect(await deed({ p_max_fee_nc: fee - 1 })).toBe('price_changed');
    await deed({ p_max_fee_nc: fee });
    expect(await balance(SELLER)).toBe(before - fee);
  }
});

test('an admin, to whom nothing is locked, is not asked to unlock before an offer', async () => {
  const id = await call('admin', 'offer_from_chat', { p_listing_id: await list(), p_offered_price: 900 });
  expect(await status(id)).toBe('pending');
});

test('a listing that needs a review is hidden from buyers', async () => {
  await rows(`update marketplace_category_pricing set requires_review = true where category_id = 'health_medical'`);
  const id = await list({ p_category_id: 'health_medical' });
  expect(await call(BUYER, 'get_listing_detail', { p_listing_id: id })).toBeNull();
  expect(await call(BUYER, 'unlock_chat', { p_listing_id: id })).toBe('listing_not_live');

  const isShown = async () => Boolean(await call(BUYER, 'get_listing_detail', { p_listing_id: id }));
  for (const [change, stays] of [
    [{ p_price_inr: 900, p_title: 'Chair' }, true],
    [{ p_title: 'Pills without a prescription' }, false],
    [{ p_description: 'Call me for pills' }, false],
    [{ p_images: PHOTOS.slice(1) }, false],
  ] as const) {
    await rows(`update market_listings set moderation_status = 'approved' where id = $1`, id);
    expect(await call(SELLER, 'edit_listing', { p_listing_id: id, ...change })).toEqual({ ok: true });
    expect([change, await isShown()]).toEqual([change, stays]);
  }
});

test('a thing is sold by phone and taken off the list: whoever has paid or written hears it an hour later, and once', async () => {
  const id = await list();
  await call(RIVAL, 'unlock_chat', { p_listing_id: id });
  await offer(id, BUYER);
  const told = async (minutes: number) => {
    await earlier(backend().db, 'market_listings', 'id', id, minutes / 1440);
    await earlier(backend().db, 'marketplace_offers', 'listing_id', id, minutes / 1440);
    await backend().runJob('tell_of_sales');
    return rows(
      `select handle, type, title, body from notifications join profiles on profiles.id = user_id
       where type in ('listing_sold', 'marketplace_offer_rejected') and (deep_link like '%' || $1 or group_key = $1) order by 1, 2`,
      id,
    );
  };
  await call(SELLER, 'unlist', { p_listing_id: id });
  const answered = expect.objectContaining({ handle: BUYER, type: 'marketplace_offer_rejected' });
  const gone = (handle: string) => ({ handle, type: 'listing_sold', title: 'No longer for sale', body: 'Chair' });
  expect(await told(50)).toEqual([answered]);
  await call(SELLER, 'relist', { p_listing_id: id });
  expect(await told(70)).toEqual([answered]);
  const remove = async () => (await as(SELLER)).from('marketplace_listings').update({ status: 'removed' }).eq('id', id);
  await call(SELLER, 'unlist', { p_listing_id: id });
  const all = [gone(RIVAL), gone(BUYER), answered];
  expect(await told(70)).toEqual(all);
  await remove();
  expect(await told(70)).toEqual(all);
});

test('stock is paid for in batches of ten, never falls below sold and promised, and revives what is sold out', async () => {
  const before = await balance(SELLER);
  const form = { p_quantity: 25, p_form_key: 'one-form-key' };
  const [id = '', again] = await Promise.all([list(form), list(form)]);
  expect([again, await balance(SELLER)]).toEqual([id, before - 15]);

  const stock = (total: number) => call(SELLER, 'update_quantity', { p_listing_id: id, p_new_total: total });
  const deal = await offer(id, BUYER, { p_quantity: 3 });
  await accept(deal);
  expect(await stock(2)).toBe('stock_below_sold');
  await stock(3);
  await confirm(deal);
  expect(await listingStatus(id)).toBe('sold_out');
  expect(await stock(8)).toMatchObject({ available: 5, extra_fee_charged: 0 });
  expect(await stock(9)).toMatchObject({ available: 6, extra_fee_charged: 5 });
  expect(await listingStatus(id)).toBe('active');
});

test('unlisting ends the pending offers alone: what is agreed runs on and costs nothing, and its buyer still sees the title', async () => {
  const id = await list({ p_quantity: 2 });
  const [deal, asked] = [await offer(id), await offer(id, RIVAL)];
  await accept(deal);
  const reputation = async () => Number(await one('select reputation from profiles where handle = $1', SELLER));
  const before = await reputation();
  expect(await call(BUYER, 'unlist', { p_listing_id: id })).toBe('listing_not_yours');
  expect(await call(SELLER, 'unlist', { p_listing_id: id })).toMatchObject({ offers_cancelled: 1 });
  expect([await status(deal), await status(asked), await reputation()]).toEqual(['accepted', 'cancelled', before]);
  const seen = await (await as(BUYER)).from('marketplace_offers').select('marketplace_listings(title)').eq('id', deal);
  expect(seen.data).toEqual([{ marketplace_listings: { title: 'Chair' } }]);
  expect(await call(STRANGER, 'get_listing_detail', { p_listing_id: id })).toBeNull();

  expect(await call(SELLER, 'relist', { p_listing_id: id })).toMatchObject({ fee_charged: 5 });
  expect(await call(SELLER, 'relist', { p_listing_id: id })).toMatchObject({ fee_charged: 0 });
  await rows(`update market_listings set status = 'admin_removed' where id = $1`, id);
  expect(await call(SELLER, 'relist', { p_listing_id: id })).toBe('listing_taken_down');
});

test('the quota, and a hold on the account, bind posting, resuming, relisting and restocking', async () => {
  const [paused, unlisted, soldOut] = [await list(), await list(), await list()];
  const write = async (who: string, id: string, to: string) => {
    const { data, error } = await (await as(who))
      .from('marketplace_listings')
      .update({ status: to })
      .eq('id', id)
      .select('status');
    return error?.message.split(':')[0] ?? data;
  };
  expect(await write(BUYER, paused, 'paused')).toEqual([]);
  expect(await write(SELLER, paused, 'paused')).toEqual([{ status: 'paused' }]);
  await call(SELLER, 'unlist', { p_listing_id: unlisted });
  expect(await write(SELLER, unlisted, 'active')).toBe('listing_status_refused');
  await rows(`update market_listings set status = 'sold_out', quantity_sold = 1 where id = $1`, soldOut);

  const tryAll = async () => [
    await list(),
    await write(SELLER, paused, 'active'),
    await call(SELLER, 'relist', { p_listing_id: unlisted }),
    await call(SELLER, 'update_quantity', { p_listing_id: soldOut, p_new_total: 2 }),
  ];
  await set('marketplace_max_active_listings_per_city', 1);
  const full = await tryAll();
  await set('marketplace_max_active_listings_per_city', 1000);
  await rows(`select freeze_account(id, 'a test') from profiles where handle = $1`, SELLER);
  const held = await tryAll();
  await rows(`select thaw_account(id, 'a test') from profiles where handle = $1`, SELLER);
  expect([full, held]).toEqual([Array(4).fill('listing_quota_reached'), Array(4).fill('account_frozen')]);
  // Only what was unlisted costs something to bring back, and the quote says so.
  const quotes = [paused, unlisted].map((id) => call(SELLER, 'quote_relist', { p_listing_id: id }));
  expect(await Promise.all(quotes)).toMatchObject([{ fee_nc: 0 }, { fee_nc: 5 }]);
});

test('a question bears the profile’s name and takes five replies', async () => {
  const id = await list();
  const asked = await (await as(BUYER))
    .from('marketplace_comments')
    .insert({ listing_id: id, text: 'Teak?', user_name: 'a@b.c' })
    .select()
    .single();
  expect(asked.data.user_name).toBe('Neha Agarwal');
  const reply = () => call(SELLER, 'add_comment', { p_listing_id: id, p_text: 'Yes', p_parent_id: asked.data.id });
  const replies = await Promise.all(Array.from({ length: 7 }, reply));
  expect(replies.filter((answer) => answer === 'question_replies_full')).toHaveLength(2);
});

test('when a seller’s account goes, the buyer keeps the deal and its title', async () => {
  const id = await list({ p_pickup_location: 'Home' }, 'swati_bajpai');
  const deal = await offer(id);
  await rows(`delete from auth.users where email = 'swati_bajpai@nuvato.test'`);
  expect(await status(deal)).toBe('cancelled');
  const { listing } = await call(BUYER, 'get_listing_detail', { p_listing_id: id });
  expect(listing).toMatchObject({ title: 'Chair', status: 'removed', seller_id: null, pickup_location: null });
});

test('detect-language counts letters', async () => {
  const client = await backend().as('resident@nuvato.test');
  const { data } = await client.functions.invoke('detect-language', {
    body: { title: 'LED टीवी', description: '123' },
  });
  expect(data).toEqual({ title_lang: 'hi', description_lang: 'und' });
});

test('a seller deletes the account: who has paid, asked or offered hears that once, and not of each listing too', async () => {
  const seller = 'priya_pandey';
  const gone = await one('select id::text from profiles where handle = $1', seller);
  const id = await list({}, seller);
  await call(RIVAL, 'unlock_chat', { p_listing_id: id });
  await call(STRANGER, 'unlock_chat', { p_listing_id: id });
  await call(STRANGER, 'send_listing_message', { p_listing_id: id, p_message_text: 'Still there?' });
  await offer(id, BUYER); // or nothing would be left of the listing
  await rows('delete from auth.users where id = (select id from profiles where handle = $1)', seller);
  await earlier(backend().db, 'market_listings', 'id', id, 1);
  await backend().runJob('tell_of_sales');
  const heard = await rows(
    `select handle, type from notifications join profiles on profiles.id = user_id
     where group_key in ($1, $2) and (type = 'partner_gone' or type ~ 'sold|rejected') and handle in ($3, $4, $5) order by 1`,
    ...[id, gone, BUYER, RIVAL, STRANGER],
  );
  expect(heard).toEqual([RIVAL, STRANGER, BUYER].map((handle) => ({ handle, type: 'partner_gone' })));
});
