/*
 * Exercises the rental listings backend through its database functions, from posting, editing and
 * relisting to unlocks, browsing, stock, waitlists and offers. Tests act as the people in one
 * shared `world`, then check the reply, the wallet balance or the rows left in the tables. Direct
 * SQL sets up states such as a frozen wallet, an expired listing or an owner of a lower level.
 * Because that world is shared, a test that freezes a wallet, disables a trigger, turns a category
 * off or lowers the owner's level puts it back before it ends. Several tests send the same call
 * twice at once to show that it is charged once.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, test } from 'vitest';
import { day, HOSTEL, refused, rentalsWorld, STAY } from './support';

const { world, one, rows, must, form, post, photosOf, balance, told, requestIn, request, ask } = rentalsWorld();
/**
 * Returns the listing as this person may see it, so calling it for different people on one id
 * compares their rights.
 */
const detail = (person: typeof world.owner, id: string) => person.call('rentals_item_detail', { p_item_id: id });
/**
 * A null reply becomes undefined rather than an empty list, so a failed browse can't pass for one
 * that found nothing.
 */
const idsOf = (cards: { id: string }[] | null) => cards?.map(({ id }) => id);

test('every photo of the seed has been drawn', async () => {
  // The part of each photo URL after '/files/' is its path below seed/files. Listing the paths
  // without a file, instead of counting them, makes a failure name the missing photos.
  const named = await rows(`select distinct split_part(unnest(photos), '/files/', 2) as path from rental_items`);
  expect(named.filter(({ path }) => !existsSync(join(import.meta.dirname, '../../seed/files', path)))).toEqual([]);
});

describe('posting', () => {
  test('a hostel for 3 months at 20 NC costs 60 once, however often the form is sent', async () => {
    const before = await balance(world.owner);
    // The form claims a fee of 1 in its own specifications. The stored value must come out as 60,
    // 3 months at 20 NC, so the server's figure replaces the sender's.
    const hostel = form({ ...HOSTEL, p_duration_months: 3, p_specifications: { total_fee_nc: 1 } });
    // Both sends carry the same form and run at the same time. Equal replies mean the second one
    // returned the first listing instead of creating another.
    const [first, second] = await Promise.all([1, 2].map(() => must(world.owner, 'rentals_create_item_v2', hostel)));
    expect(second).toEqual(first);
    expect(await balance(world.owner)).toBe(before - 60);
    expect(await detail(world.owner, first.item_id)).toMatchObject({
      is_live: true,
      listing_scope: 'multi',
      units_total: 5,
      units_available: 4,
      price_min_paise: 500_000,
      price_max_paise: 800_000,
      specifications: { total_fee_nc: 60 },
    });
    // Finds which system wallet received the money for this listing. Exactly one row also shows
    // that the double send made a single transfer.
    const paid =
      'select system_key from wallet_transactions join wallets on wallets.id = to_wallet_id where related_id = $1';
    expect(await rows(paid, first.item_id)).toEqual([{ system_key: 'ADMIN_NC_RENTALS_01' }]);
  });

  test('a month from 31 January ends on the last day of February', async () => {
    // There is no 31 February, so the date falls back to the month's last day, 28 in 2027, instead
    // of spilling over into March.
    expect(await one(`select rental_last_day('2027-01-31', 1)::text as last`)).toEqual({ last: '2027-02-28' });
  });

  // The changes are functions so that `photosOf` and `world` are read when each test runs, not
  // while the table of cases is being built. The photo cases mark both ends of the range: 2 is too
  // few and 11 too many.
  test.each<[string, () => object, string]>([
    ['two photos', () => ({ p_photos: photosOf(world.owner, 2) }), 'at least 3 photos'],
    ['eleven photos', () => ({ p_photos: photosOf(world.owner, 11) }), 'rental_photos_needed'],
    ["another person's photos", () => ({ p_photos: photosOf(world.renter) }), 'rental_photos_needed'],
    ['seven months', () => ({ p_duration_months: 7 }), 'rental_months_invalid'],
    ['the item type of another category', () => ({ p_subcategory: 'cycle' }), 'rental_category_unknown'],
    ['a neighbourhood elsewhere', () => ({ p_city_id: 'lucknow', p_neighborhood_id: 'katra' }), 'rental_place_unknown'],
    ['a unit type without a name', () => ({ p_units: [{ price_paise: 100, units_total: 1 }] }), 'needs a name'],
  ])('is refused, and costs nothing, with %s', async (_, more, words) => {
    const before = await balance(world.owner);
    expect(await world.owner.call('rentals_create_item_v2', form(more()))).toEqual(refused(words));
    expect(await balance(world.owner)).toBe(before);
  });

  test('leaves no listing where the fee cannot be paid', async () => {
    const { levelOne } = world;
    // Freezing the wallet makes the payment fail after a form that is otherwise valid. It is
    // unfrozen below because later tests have the same person pay for an unlock.
    await one('update wallets set is_frozen = true where user_id = $1', levelOne.id);
    const asked = form({ p_photos: photosOf(levelOne), p_title: 'Unpaid' });
    expect(await levelOne.call('rentals_create_item_v2', asked)).toEqual(refused('wallet_frozen'));
    await one('update wallets set is_frozen = false where user_id = $1', levelOne.id);
    // The row must be gone along with the failed payment: posting and paying succeed or fail
    // together. `select from` without columns still returns one entry for each match, which is
    // enough to count.
    expect(await rows(`select from rental_items where title = 'Unpaid'`)).toEqual([]);
  });

  test('relisting charges once, and not for what is live or taken down', async () => {
    const id = await post();
    // The default of 16 NC is exactly the fee for the 2 months asked, so a relist with the default
    // passes the limit and one with 15 is refused as `price_changed`.
    const relist = (p_max_fee_nc = 16) =>
      world.owner.call('rentals_relist_item', { p_item_id: id, p_duration_months: 2, p_max_fee_nc });
    expect(await relist()).toEqual(refused('rental_already_live'));
    await must(world.owner, 'rentals_unlist_item', { p_item_id: id });
    expect(await rows('select from live_items where item_id = $1', id)).toHaveLength(0);

    const before = await balance(world.owner);
    expect(await relist(15)).toEqual(refused('price_changed'));
    // Only the balance and the live row are checked, not the two replies, since either call may
    // come second and find the listing live again. One charge of 16 and one live row must remain.
    await Promise.all([relist(), relist()]);
    expect(await balance(world.owner)).toBe(before - 16);
    expect(await rows('select from live_items where item_id = $1', id)).toHaveLength(1);

    // The listing is made inactive as well, so the refusal comes from the take-down and not from
    // its still being live.
    await one('update rental_items set is_active = false, taken_down_at = now() where id = $1', id);
    expect(await relist()).toEqual(refused('removed by the Nuvato team'));
  });

  test('an edit sets both prices and leaves a request as it was; a booking holds the listing up', async () => {
    const id = await post({ p_pricing_unit: 'month' });
    // The approved request serves twice: it holds the price agreed before the edit, and it stops
    // the owner from unlisting at the end.
    const booking = await requestIn('approved', id);
    const edit = { p_item_id: id, p_price_per_day_paise: 70_000 };
    expect(await world.renter.call('rentals_edit_item', edit)).toEqual(
      refused('Only the owner can change this listing'),
    );
    await must(world.owner, 'rentals_edit_item', edit);
    // The edit names only the daily price, yet the period price must follow, or a listing by the
    // month would show two different amounts.
    expect(await detail(world.owner, id)).toMatchObject({
      price_per_day_paise: 70_000,
      price_per_period_paise: 70_000,
    });
    // The request keeps the 50,000 paise it was made at, although the listing now asks 70,000.
    // `Number` lets the comparison hold if the driver returns the column as a string.
    expect(Number((await request(booking)).unit_price_paise)).toBe(50_000);
    expect(await world.owner.call('rentals_unlist_item', { p_item_id: id })).toEqual(refused('active rentals'));
  });

  test('a renter accepts the fee for a late return with the terms, which the owner edits without it', async () => {
    const id = await post({ p_terms_text: 'Bring an ID.', p_specifications: { late_fee_per_day_rupees: 1250 } });
    const booking = await requestIn('pending', id);
    // The owner gets the bare terms to edit. If the fee sentence were included, saving the form
    // would write it into the terms, and it would then appear twice to renters.
    expect((await detail(world.owner, id)).terms_text).toBe('Bring an ID.');
    // A dot doesn't match a line break, so the pattern wants the fee on a line of its own,
    // directly above the owner's terms. The request must hold the same text that the renter saw.
    expect((await detail(world.renter, id)).terms_text).toMatch(/₹1,250 a day.*\nBring an ID\.$/);
    expect((await request(booking)).terms_text).toMatch(/₹1,250 a day.*\nBring an ID\.$/);
  });
});

describe('what is not paid for', () => {
  // The marker words sit in every field that has to stay hidden, so one search through the replies
  // catches a leak from any of them. The brand is the one value here that may be shown.
  const SECRETS = {
    p_description_text: 'Comes with a zebrawood tripod, flat 4711',
    p_terms_text: 'zebrawood terms',
    p_pickup_location: 'Behind the banyan',
    p_specifications: {
      brand: 'Canon',
      model: 'zebrawood 5',
      included: 'zebrawood',
      pickup_location: 'Behind the banyan',
    },
    p_lat: 25.451234,
    p_lng: 81.841234,
  };

  test('is found by its whole words, and is in no reply', async () => {
    const id = await post(SECRETS);
    // A guest and a signed-in person who hasn't unlocked must both be kept out, so the same checks
    // run for each client.
    for (const client of [world.backend.guest() as typeof world.renter.client, world.renter.client]) {
      const found = await client.rpc('rentals_browse', { p_city_id: 'prayagraj', p_search: 'ZebraWood' });
      expect(idsOf(found.data)).toContain(id);
      // Part of a hidden word finds nothing, or the text could be worked out letter by letter.
      // Numbers find nothing even when whole: 4711 stands in the description, and flat numbers
      // would be easy to try in turn.
      for (const guess of ['zebraw', '4711', '47']) {
        const guessed = await client.rpc('rentals_browse', { p_city_id: 'prayagraj', p_search: guess });
        expect(idsOf(guessed.data), guess).not.toContain(id);
      }
      const shown = await client.rpc('rentals_item_detail', { p_item_id: id });
      // Of the four specifications, the brand is shown and the pickup place is reported by its own
      // flag. That leaves model and included, which gives the count of 2.
      expect(shown.data).toMatchObject({
        specifications: { brand: 'Canon' },
        hidden_spec_count: 2,
        has_pickup_location: true,
      });
      // These are the other ways to the same row: the full-item function, the teaser view and the
      // table's own columns. They may fail or come back empty, as long as the text below holds
      // none of the markers.
      const others = await Promise.all([
        client.rpc('rentals_get_full_item', { p_item_id: id }),
        client.from('v_rental_items_teaser').select('*').eq('id', id),
        client.from('rental_items').select('terms_text').eq('id', id),
        client.from('rental_items').select('description_text').eq('id', id),
      ]);
      expect(JSON.stringify([found, shown, others])).not.toMatch(/zebrawood|banyan|25\.451234|81\.841234/i);
    }
  });

  test('two unlocks at once cost 5 NC once; the pickup place takes level 2 and a free listing', async () => {
    const { levelOne, renter, owner } = world;
    const id = await post(SECRETS);
    const before = await balance(levelOne);
    // Both calls must succeed, but only the first may charge. The second finds the listing already
    // unlocked.
    await Promise.all([1, 2].map(() => must(levelOne, 'rentals_unlock_contact', { p_item_id: id })));
    expect(await balance(levelOne)).toBe(before - 5);
    const opened = await detail(levelOne, id);
    expect(opened.description_text).toContain('zebrawood');
    // The unlock opens the description but not the pickup place for this person, while the renter
    // below does get the place, though still without coordinates.
    expect(JSON.stringify(opened)).not.toContain('banyan');

    await must(renter, 'rentals_unlock_listing', { p_item_id: id });
    expect(await detail(renter, id)).toMatchObject({ pickup_location: 'Behind the banyan', lat: null });
    await must(owner, 'rentals_set_availability', { p_item_id: id, p_state: 'unavailable' });
    // Having paid isn't enough for the pickup place: it disappears again as soon as the listing is
    // unavailable.
    expect(JSON.stringify(await detail(renter, id))).not.toContain('banyan');

    // Any later call has a later `now()`, so the unlock counts as expired at once and the
    // description is hidden again.
    await one('update item_unlocks set expires_at = now() where item_id = $1', id);
    expect(await detail(renter, id)).toMatchObject({ has_access: false, description_text: null });
  });

  test('the price is that of the item type before the category, and of the city before all, rounded; 0 still leaves an unlock', async () => {
    const id = await post({ p_subcategory: 'drone' });
    const quoted = () => world.renter.call('rentals_get_unlock_price', { p_category: 'electronics', p_item_id: id });
    // The city's price for the whole category is 500 paise and the drone price for all cities is
    // 750. The item type wins over the city, and 7.5 NC is rounded up to 8.
    await one(`insert into rental_pricing values
      ('prayagraj', 'electronics', '*', 'unlock_listing', 500), ('*', 'electronics', 'drone', 'unlock_listing', 750)`);
    expect(await quoted()).toBe(8);
    // With two prices for drones, the one for the city wins over the one for all cities: 600
    // paise, so 6 NC. That is above the limit of 5 sent below, hence `price_changed`.
    await one(`insert into rental_pricing values ('prayagraj', 'electronics', 'drone', 'unlock_listing', 600)`);
    expect(await quoted()).toBe(6);
    expect(await world.renter.call('rentals_unlock_contact', { p_item_id: id, p_max_fee_nc: 5 })).toEqual(
      refused('price_changed'),
    );

    // A price of 0 must not be taken for a missing price or skip the unlock: the record is still
    // written, as the check afterwards shows.
    await one(`update rental_pricing set price_per_period_paise = 0 where subcategory = 'drone'`);
    await must(world.renter, 'rentals_unlock_contact', { p_item_id: id });
    expect(await world.renter.call('rentals_check_unlock', { p_item_id: id })).toMatchObject({ unlocked: true });
    expect(await world.owner.call('rentals_unlock_contact', { p_item_id: id })).toEqual(refused('own listing'));
  });
});

test('35 listings of one moment each show once while paging, and no paused or expired one does', async () => {
  // One statement creates all the rows, so sorting by time alone leaves them tied, and pages could
  // repeat or miss some. Number 36 is inactive, and number 37 ended yesterday because `(n =
  // 37)::int` takes off one day. That leaves 35.
  await one(
    `
    insert into rental_items (owner_id, category, city_id, title, photos, pricing_unit, price_per_day_paise, is_active, active_until)
    select $1, 'sports', 'varanasi', 'Bat ' || n, '{}', 'day', 100, n <> 36, india_day() - (n = 37)::int
    from generate_series(1, 37) as n`,
    world.owner.id,
  );
  const pages = await Promise.all(
    [0, 10, 20, 30].map((p_offset) =>
      world.renter.call('rentals_browse', { p_city_id: 'varanasi', p_offset, p_limit: 10 }),
    ),
  );
  const titles = pages.flat().map(({ title }) => title);
  // Four pages of 10 have room for 40, so the last holds 5. Both sides are sorted as text, which
  // ignores the order shown but still catches a repeated or missing title.
  expect(titles.sort()).toEqual(Array.from({ length: 35 }, (_, i) => `Bat ${i + 1}`).sort());
});

test('what people would pay a day finds a room by the month, whose cheapest kind stands first', async () => {
  const id = await post({ ...HOSTEL, p_city_id: 'lucknow', p_neighborhood_id: null });
  const upTo = async (rupees: number) =>
    idsOf(
      await world.renter.call('rentals_browse', {
        p_city_id: 'lucknow',
        p_max_price_paise: rupees * 100,
        p_limit: 200,
      }),
    );
  // The cheapest bed costs 500,000 paise a month. Over 30 days, 500 rupees a day comes to
  // 1,500,000 paise and covers it, while 166 comes to 498,000 and just misses.
  expect([(await upTo(500))?.includes(id), (await upTo(166))?.includes(id)]).toEqual([true, false]);

  const labels = async (person: typeof world.owner) =>
    (await person.call('rentals_get_units', { p_item_id: id })).map(({ label }: { label: string }) => label);
  // Renters see the cheapest type first, and the owner sees the types in the listing's own order.
  // Other tests here rely on the owner's order when they take the single first and the double
  // second.
  expect([await labels(world.renter), await labels(world.owner)]).toEqual([
    ['Double', 'Single'],
    ['Single', 'Double'],
  ]);
});

test('the job takes an expired listing out of the live items', async () => {
  const id = await post();
  // With the trigger on, the update itself would already adjust the live items and leave the job
  // nothing to do. It has to be enabled again, as later tests need edits to reach the live items.
  await one('alter table rental_items disable trigger follow_item');
  await one('update rental_items set active_until = india_day() - 1 where id = $1', id);
  await one('alter table rental_items enable trigger follow_item');
  // The detail is hidden even before the job has run, so an expired listing doesn't stay visible
  // until the next run.
  expect(await detail(world.renter, id)).toBeNull();
  expect(await world.backend.runJob('rentals_follow_live')).toBe(1);
});

test('a category that is switched off hides its listings and sells no contact, while a running rental goes on', async () => {
  const { owner, renter, other } = world;
  const id = await post();
  const { request_id } = await ask(id);
  const found = async () =>
    (await one(`select count(*)::int as n from search_index where module = 'rentals' and item_id = $1`, id))?.n;
  // Changing the category row isn't enough for the search index here: the job runs after each
  // switch and brings the listings in line, both off and on.
  const switchTo = async (isOn: boolean) => {
    await one(`update rental_categories set is_active = $1 where id = 'electronics'`, isOn);
    await world.backend.runJob('rentals_follow_live');
  };
  expect(await found()).toBe(1);
  await switchTo(false);
  expect([await detail(other, id), await found()]).toEqual([null, 0]);
  expect(await other.call('rentals_unlock_contact', { p_item_id: id })).toEqual(refused('rental_not_found'));
  // The renter still sees the listing because of the request made before the switch, and the owner
  // can still approve it. Someone without a request gets null.
  expect(await detail(renter, id)).toMatchObject({ id });
  await must(owner, 'rentals_request_owner_decide', { p_request_id: request_id, p_approve: true });
  await switchTo(true);
  expect([await detail(other, id), await found()]).toMatchObject([{ id }, 1]);
});

describe('stock', () => {
  test('two people wait for a taken scooter; freed twice, each is told once and can join again', async () => {
    const { owner, renter, other } = world;
    const id = await post();
    const set = (p_state: string) =>
      must(owner, 'rentals_set_availability', { p_item_id: id, p_state, p_expected_free_on: day(9) });
    await set('unavailable');
    expect(await detail(renter, id)).toMatchObject({ is_available_now: false, expected_free_on: day(9) });
    await must(renter, 'rentals_waitlist_join', { p_item_id: id });
    expect(await other.call('rentals_waitlist_join', { p_item_id: id })).toMatchObject({ waiting_count: 2 });
    // The count tells how many are waiting, but reading the table gives each person only their own
    // row.
    expect((await other.client.from('rental_waitlist').select('user_id').eq('item_id', id)).data).toEqual([
      { user_id: other.id },
    ]);

    // The first return to available tells both and uses up their places. The second finds nobody
    // waiting, so each still has one notice.
    for (const state of ['available', 'unavailable', 'available']) await set(state);
    for (const person of [renter, other]) expect(await told(person, `/rentals/${id}`)).toHaveLength(1);

    await must(owner, 'rentals_item_set_units', { p_item_id: id, p_total: 1, p_occupied: 1 });
    // A count of 1, not 2 or 3, shows that the earlier places were cleared. Raising the total to 2
    // with 1 taken frees a unit, which brings the second notice.
    expect(await renter.call('rentals_waitlist_join', { p_item_id: id })).toMatchObject({ waiting_count: 1 });
    await must(owner, 'rentals_item_set_units', { p_item_id: id, p_total: 2 });
    expect(await told(renter, `/rentals/${id}`)).toHaveLength(2);
  });

  test('who waits for a full room type is not told when the listing returns, but once a room of that type is free', async () => {
    const { owner, renter, other } = world;
    const id = await post(HOSTEL);
    const [single, double] = await owner.call('rentals_get_units', { p_item_id: id });
    const setTaken = (p_occupied: number) =>
      must(owner, 'rentals_unit_set_occupied', { p_unit_id: single.id, p_occupied });
    const heard = () =>
      Promise.all([renter, other].map(async (person) => (await told(person, `/rentals/${id}`)).length));
    await setTaken(single.units_total);
    await must(renter, 'rentals_waitlist_join', { p_item_id: id, p_unit_id: single.id });
    await must(other, 'rentals_waitlist_join', { p_item_id: id, p_unit_id: double.id });
    // Pulling the listing and putting it back makes it return as a whole. The double still has
    // free beds, so its waiter is told, while the single is full and its waiter must go on
    // waiting.
    for (const isPulled of [true, false]) await one(`select set_pulled('rentals', $1, $2)`, id, isPulled);
    expect(await heard()).toEqual([0, 1]);
    await setTaken(single.units_total - 1);
    expect(await heard()).toEqual([1, 1]);
  });

  test('replacing the unit types keeps ids and taken counts, and only deactivates one that a request names', async () => {
    const id = await post(HOSTEL);
    const units = () => world.owner.call('rentals_get_units', { p_item_id: id });
    const replace = (...p_units: object[]) => world.owner.call('rentals_units_replace', { p_item_id: id, p_units });
    const [single, double] = await units();
    await ask(id, { p_unit_id: single.id });
    // `double` was read before these 3 were taken, so the copy sent back below holds an older
    // count. The reply must still say 3: taken counts come from the database, not from the sender.
    await must(world.owner, 'rentals_unit_set_occupied', { p_unit_id: double.id, p_occupied: 3 });

    expect(await replace({ ...double, units_total: 2 })).toEqual(refused('You have 2 of these and cannot mark 3'));
    expect(await replace()).toEqual(refused('rental_units_needed'));
    const dorm = { id: null, label: 'Dorm', price_paise: 200_000, units_total: 6 };
    // The twin room keeps its id and its 4 beds, and the null id adds a dorm with 6, which makes
    // 10. The single isn't in the list and so drops out of the active types.
    expect(await replace({ ...double, label: 'Twin' }, dorm)).toMatchObject({ units_total: 10, units_occupied: 3 });
    expect(await units()).toMatchObject([{ id: double.id, label: 'Twin', units_occupied: 3 }, { label: 'Dorm' }]);

    await replace(double);
    // The dorm is deleted outright because no request names it. The single is named by one, so its
    // row stays, only inactive.
    expect(await rows('select label, is_active from rental_units where item_id = $1 order by 1', id)).toEqual([
      { label: 'Double', is_active: true },
      { label: 'Single', is_active: false },
    ]);
  });
});

test('an offer is resolved by its scope and redeemed as often as it allows', async () => {
  await one(`insert into rental_offers (offer_kind, title, category, max_redemptions_per_user)
    values ('category_promo', 'All', '*', null), ('category_promo', 'Vehicles', 'vehicles', 1)`);
  const best = async () =>
    (await world.renter.call('rental_offers_resolve', { p_offer_kind: 'category_promo', p_category: 'vehicles' }))[0];
  const offer = await best();
  // Both offers fit vehicles, but the one made for the category goes before the one for all.
  expect(offer.title).toBe('Vehicles');
  expect(await world.renter.call('rental_offers_redeem', { p_offer_id: offer.id })).toEqual({
    ok: true,
    redemptions: 1,
  });
  expect(await world.renter.call('rental_offers_redeem', { p_offer_id: offer.id })).toEqual(
    refused('rental_offer_over'),
  );
  // The narrower offer is used up for this person, so resolving passes over it and falls back to
  // the general one.
  expect((await best()).title).toBe('All');
});

test('a made-up saving takes from an offer’s budget no more than the discount on one’s own rent, and once', async () => {
  const { id: p_offer_id } = await one(`insert into rental_offers (offer_kind, title, discount_pct, total_budget_paise)
    values ('rent_promo', 'A tenth off', 10, 1000000) returning id`);
  const { request_id: p_request_id } = await ask(await post());
  // Each call claims a saving of 999,999 paise, nearly the whole budget of 1,000,000, so trusting
  // the claim even once would all but empty it.
  const redeem = (person: typeof world.renter, of: object) =>
    must(person, 'rental_offers_redeem', { p_offer_id, p_saved_paise: 999_999, ...of });
  await redeem(world.renter, { p_request_id });
  await redeem(world.renter, { p_request_id });
  await redeem(world.other, { p_request_id });
  // The renter's two calls leave one row of 15,000, which is 10 percent of a rent of 150,000
  // paise. The other person's call names a rent that isn't theirs and is recorded with a saving of
  // 0.
  expect(
    await rows('select saved_paise from rental_offer_redemptions where offer_id = $1 order by 1', p_offer_id),
  ).toEqual([{ saved_paise: 0 }, { saved_paise: 15_000 }]);
});

test('an unlock is refused where it would open nothing: a bare listing whose owner can’t read requests', async () => {
  const { owner, renter } = world;
  const item = await post();
  const setLevel = (level: number) => one('update profiles set verification_level = $2 where id = $1', owner.id, level);
  const before = await balance(renter);
  // At level 1 the owner can't read requests, so contact alone is worth nothing. A single answer
  // such as the included lenses is enough to make the unlock sellable.
  await setLevel(1);
  expect(await renter.call('rentals_unlock_contact', { p_item_id: item })).toEqual(refused('nothing_to_unlock'));
  expect(await balance(renter)).toBe(before);
  await must(owner, 'rentals_edit_item', { p_item_id: item, p_specifications: { included: 'Two lenses' } });
  expect(await renter.call('rentals_unlock_contact', { p_item_id: item })).toMatchObject({ ok: true });
  // A form that was only clicked through has answered these by itself.
  for (const { parent_id, id, questions } of await rows(
    `select parent_id, id, questions from rental_categories where questions @? '$[*].default'`,
  )) {
    // Comparing with undefined keeps defaults such as false or 0, which a plain truth test would
    // drop.
    const byItself = (questions as { key: string; default?: unknown }[]).flatMap(({ key, default: answer }) =>
      answer === undefined ? [] : [[key, answer]],
    );
    // A top-level category has no parent and is posted under its own id without an item type. Any
    // other is posted under its parent, with its own id as the type.
    const kind = { p_category: parent_id ?? id, p_subcategory: parent_id && id };
    const bare = await post({ ...kind, p_specifications: Object.fromEntries(byItself) });
    expect(await renter.call('rentals_unlock_contact', { p_item_id: bare }), id).toEqual(refused('nothing_to_unlock'));
  }
  await setLevel(2);
});

test('whoever waits for an owner whose ID isn’t checked hears once it is, and not before; the owner hears of the first', async () => {
  const { owner, renter, other, levelOne } = world;
  const setLevel = (level: number) => one('update profiles set verification_level = $2 where id = $1', owner.id, level);
  const setState = (p_item_id: string, p_state: string) =>
    must(owner, 'rentals_set_availability', { p_item_id, p_state });
  const pull = (id: string, isPulled: boolean) => one(`select set_pulled('rentals', $1, $2)`, id, isPulled);
  const heard = (person: typeof owner, ...ids: string[]) =>
    Promise.all(ids.map(async (id) => (await told(person, `/rentals/${id}`)).length));
  await setLevel(1);
  const items = [await post(), await post(), await post()] as const;
  const [free, paused, inReview] = items;
  for (const p_item_id of items) await must(renter, 'rentals_waitlist_join', { p_item_id });
  for (const person of [other, levelOne]) await must(person, 'rentals_waitlist_join', { p_item_id: free });
  // The query isn't limited to these listings, so the exact count relies on no earlier test having
  // caused such a notice. Five people joined across three listings, and only the first on each
  // gives one.
  const wanted = `select count(*)::int as notices from notifications where user_id = $1 and type = 'rental_wanted'`;
  expect(await one(wanted, owner.id)).toEqual({ notices: 3 });

  // The listing becomes free again, but the owner's ID still isn't checked, so nobody is told and
  // everyone keeps their place.
  for (const state of ['unavailable', 'available']) await setState(free, state);
  expect(await heard(renter, ...items)).toEqual([0, 0, 0]);

  await setState(paused, 'unavailable');
  await pull(inReview, true);
  await must(owner, 'chat_block_user', { p_other: levelOne.id });
  // The level goes up, down and up again to show that the second rise tells nobody twice. Only the
  // free listing counts: the other two are paused or pulled, and the blocked person hears nothing.
  for (const level of [2, 1, 2]) await setLevel(level);
  expect(await heard(renter, ...items)).toEqual([1, 0, 0]);
  expect([await heard(other, free), await heard(levelOne, free)]).toEqual([[1], [0]]);
  await must(owner, 'chat_block_user', { p_other: levelOne.id, p_block: false });

  await setState(paused, 'available');
  await pull(inReview, false);
  // The two held-back listings tell their waiter once their own obstacle is gone, so a place on
  // the list survives the rise in level.
  expect(await heard(renter, ...items)).toEqual([1, 1, 1]);
  await must(renter, 'rentals_waitlist_join', { p_item_id: free });

  // Where an address can be unlocked, nobody waits for the ID: only for what is taken.
  await setLevel(1);
  const reachable = await post({ p_pickup_location: '4 Lake Road' });
  await setState(reachable, 'unavailable');
  await must(renter, 'rentals_waitlist_join', { p_item_id: reachable });
  await setState(reachable, 'available');
  expect(await heard(renter, reachable)).toEqual([1]);
  expect(await one(wanted, owner.id)).toEqual({ notices: 3 });
  await setLevel(2);
});

test('whoever still has to come there reads in the chat that the place has changed', async () => {
  const { owner, renter } = world;
  const item = await post({ p_pickup_location: '4 Lake Road' });
  const [running, over] = [await requestIn('deposit_paid', item), await requestIn('cancelled', await post())];
  const edit = (changes: object) => must(owner, 'rentals_edit_item', { p_item_id: item, ...changes });
  const cards = async (id: string) =>
    (
      await rows(
        `select payload ->> 'place' as place from rental_messages where request_id = $1 and payload ->> 'kind' = 'place_changed'
         order by created_at`,
        id,
      )
    ).map(({ place }) => place);
  // The place is sent again unchanged alongside new terms. Only a real change of place may write a
  // card, not its mere presence in the edit.
  await edit({ p_terms_text: 'Bring an ID', p_pickup_location: '4 Lake Road' });
  expect(await cards(running)).toEqual([]);
  await edit({ p_pickup_location: '9 Lake Road' });
  expect([await cards(running), await cards(over)]).toEqual([['9 Lake Road'], []]);

  // Over a block the notice stays, and carries no words.
  await must(renter, 'chat_block_user', { p_other: owner.id });
  const before = await told(renter, `/chat/rental/${running}`);
  // The place is free text and could carry a message past the block. The card is still written,
  // but its place is null, and the renter gets one more notice.
  await edit({ p_pickup_location: 'I know where you live' });
  await must(renter, 'chat_block_user', { p_other: owner.id, p_block: false });
  expect(await cards(running)).toEqual(['9 Lake Road', null]);
  expect(await told(renter, `/chat/rental/${running}`)).toEqual([...before, 'rental_request_accepted']);
});

test('the answer that a form insists on can be changed, and not taken away; a hostel’s price is that of a free bed', async () => {
  const { owner, other } = world;
  const item = await post({ ...HOSTEL, p_specifications: { for_whom: 'Girls' } });
  const edit = (p_specifications: object) => owner.call('rentals_edit_item', { p_item_id: item, p_specifications });
  // Null would remove the required answer and is refused, while changing it to another value is
  // fine.
  expect(await edit({ for_whom: null })).toEqual(refused('rental_answer_needed'));
  expect(await edit({ for_whom: 'Anyone', rules: '' })).toMatchObject({ ok: true });

  const price = async () => (await other.call('rentals_item_detail', { p_item_id: item })).effective_price_paise;
  expect(await price()).toBe(500_000);
  const double = (await owner.call('rentals_get_units', { p_item_id: item }))[1];
  // Taking all 4 beds of the double leaves only the single free, so the price shown rises from
  // 500,000 to 800,000 paise.
  await must(owner, 'rentals_unit_set_occupied', { p_unit_id: double.id, p_occupied: 4 });
  expect(await price()).toBe(800_000);
});

test('nobody pays for months that end before the flat is free again', async () => {
  const { owner } = world;
  const item = await post(STAY);
  await requestIn('active', item, { p_start_date: day(1), p_end_date: day(91) });
  // The listing is left with one day to run, since a freshly posted one is refused as already live
  // when relisted.
  await one('update rental_items set active_until = india_day() + 1 where id = $1', item);
  const renew = (p_duration_months: number) =>
    owner.call('rentals_relist_item', { p_item_id: item, p_duration_months });
  const before = await balance(owner);
  // Two months end well before the booking does on day 91, so the listing would run out while the
  // flat is still let. Four months reach past it and leave time that is worth paying for.
  expect(await renew(2)).toEqual(refused('rental_let_longer'));
  expect(await balance(owner)).toBe(before);
  expect(await renew(4)).toMatchObject({ ok: true });
});
