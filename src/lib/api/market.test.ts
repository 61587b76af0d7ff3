/*
 * Runs the marketplace API against a local backend with seeded listings, offers and people.
 * Browsing is tested as a guest, then the buyer's and the seller's side, with `signIn` changing
 * who the shared client acts for. `backend.db` prepares states that the API isn't asked to make
 * and looks at rows directly. Changes stay in the one database, so later tests build on what
 * earlier ones left.
 */
import { readFileSync } from 'node:fs';
import { afterAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';
import type { OfferListRow } from './market/types';

const backend = await appBackend();
/**
 * Loaded after the backend has started, which static imports could not wait for.
 */
const api = {
  ...(await import('./market/comments')),
  ...(await import('./market/enquiries')),
  ...(await import('./market/errors')),
  ...(await import('./market/fees')),
  ...(await import('./market/insights')),
  ...(await import('./market/listings')),
  ...(await import('./market/offerLists')),
  ...(await import('./market/posting')),
  ...(await import('./market/priceSignals')),
  ...(await import('./market/selling')),
  ...(await import('./market/views')),
};
const { supabase } = await import('../supabase');
afterAll(() => backend.close());

const cityId = 'prayagraj';
/**
 * `sample(1, 1)` gives 48000000-0000-4000-8001-000000000001. Series 0 is used for listings below
 * and series 1 for an offer.
 */
const sample = (series: number, n: number) => `48000000-0000-4000-800${series}-${String(n).padStart(12, '0')}`;
const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });

test('a guest pages through bands and photos, and the seed is enough for the price chip', async () => {
  // Two pages of 20 must give the same ids in the same order as one list of 40, so nothing is
  // skipped or repeated where the pages meet.
  const pages = await Promise.all([0, 20].map((offset) => api.searchMarketplaceListings({ cityId, offset })));
  const listed = await api.listMarketplaceListings({ cityId, limit: 40 });
  expect(pages.flatMap((page) => page.items.map(({ id }) => id))).toEqual(listed.map(({ id }) => id));
  // The filter collects offenders: a listing that shows its exact price, or one without a band.
  expect(listed.filter((listing) => listing.price_inr !== null || !listing.price_band)).toEqual([]);
  expect((await fetch(listed[0]?.images[0] ?? '')).headers.get('content-type')).toBe('image/jpeg');

  const asked = {
    module: 'marketplace',
    cityId,
    categoryId: 'electronics',
    subcategoryId: 'mobiles',
    condition: 'used',
  };
  // The signals are counted by this job, so it has to run before they are asked for.
  await backend.runJob('count_market_prices');
  // Too narrow a question is widened: the unknown neighbourhood is dropped and reported as null,
  // while subcategory and condition stay in force.
  const signals = await api.getPriceSignals({ ...asked, neighborhoodId: 'nowhere' });
  expect(signals?.used_filters).toEqual({ neighborhood: null, subcategory: 'mobiles', condition: 'used' });
  expect((await api.loadCategoryFields('vehicles')).fields[0]?.id).toBe('brand');
  expect(await api.loadCategoryFields(null)).toEqual({ fields: [], label: null });
  expect(await api.getCategoryFees({ categoryId: 'vehicles', cityId })).toMatchObject({ listingFee: 15, unlockFee: 5 });
});

test('a buyer’s lists carry the listing and both parties, also where the listing was taken down', async () => {
  await signIn('ritu_saxena');
  const sent = await api.listMySentOffers();
  expect(new Set(sent.map(({ status }) => status)).size).toBe(9);
  // The last offer in the list belongs to a listing that was taken down, yet its title and seller
  // still come along.
  expect(sent.at(-1)).toMatchObject({
    _listing_id: sample(0, 9),
    marketplace_listings: { status: 'admin_removed', title: '32 इंच का LED टीवी' },
    seller_profile: { full_name: "Thomas D'Souza" },
  });
  expect([(await api.listActiveDeals()).length, (await api.listCompletedDeals()).length]).toEqual([2, 1]);
  // Saving a listing doesn't reveal its price. The check below shows that this buyer has no chat
  // unlock for it.
  expect(await api.listSavedListings()).toContainEqual(expect.objectContaining({ id: sample(0, 27), price_inr: null }));
  expect([
    await api.hasChatUnlock({ listingId: sample(0, 1) }),
    await api.hasChatUnlock({ listingId: sample(0, 27) }),
  ]).toEqual([true, false]);
  // `toMatchObject` compares array lengths too, so there is exactly one thread with one reply.
  expect(await api.loadThreadedComments({ listingId: sample(0, 1) })).toMatchObject([
    { replies: [{ user_name: "Thomas D'Souza" }] },
  ]);
  await expect(api.removeMyListing({ listingId: sample(0, 1) })).rejects.toThrow('Not your listing');

  // Awaited one by one, because the order of viewing is what is tested. Listing 1 is seen three
  // times, listings 2 and 3 once.
  for (const n of [1, 1, 2, 1, 3]) await api.recordView({ kind: 'marketplace', listingId: sample(0, n), cityId });
  // A listing appears once, at its latest view: 3 was seen last, and 1 after 2.
  expect(await api.listMyRecentViews({ limit: 2 })).toMatchObject([
    { listing_id: sample(0, 3) },
    { listing_id: sample(0, 1) },
  ]);
  // Three views by the same person count as three views but one viewer.
  expect((await api.listTrendingInCity({ kind: 'marketplace', cityId }))[0]).toMatchObject({
    views_24h: 3,
    unique_viewers_24h: 1,
  });
  // One row is kept for each listing with a counter, so five views leave three rows. `buyer_id` of
  // a sent offer is the signed-in buyer's own id.
  const { rows: kept } = await backend.db.query('select times from user_views where user_id = $1 order by times', [
    sent[0]?.buyer_id,
  ]);
  expect(kept).toEqual([{ times: 1 }, { times: 1 }, { times: 3 }]);
  // A view of a listing that doesn't exist is dropped quietly: no error, and still three entries.
  await api.recordView({ kind: 'marketplace', listingId: '00000000-0000-4000-8000-00000000dead', cityId });
  expect(await api.listMyRecentViews()).toHaveLength(3);
  expect(await api.getResponseTime({ userId: sent[0]?.seller_id })).toMatchObject({ bucket: 'within_1_hour' });
});

test('a shop of some years reaches its oldest question, offer and sale, and counts what waits behind a hundred newer ones', async () => {
  // The path is relative to the working directory, so the tests have to be started from the root
  // of the project.
  await backend.db.query(readFileSync('backend/supabase/tests/market/shop.sql', 'utf8'));
  await signIn('priya_pandey');
  const titles = (offers: OfferListRow[]) => offers.map((offer) => offer.marketplace_listings?.title);
  // Both ends are included: `lamps(121, 130)` gives ten titles.
  const lamps = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, n) => `Lamp ${from + n}`);
  const counts = await api.countMyDeals();

  const incoming = await api.listMyIncomingOffers({ limit: 30, withCompleted: false });
  // Thirty lamps in two runs, 121 to 130 ahead of 1 to 20. Other offers in the answer are left out
  // of the comparison.
  expect(titles(incoming).filter((title) => title?.startsWith('Lamp'))).toEqual([...lamps(121, 130), ...lamps(1, 20)]);
  expect(counts.incoming).toBe(incoming.filter(({ status }) => status === 'pending').length);
  // Skipping all but one of the completed deals must land on exactly the last, so the count and
  // the list have to agree.
  expect(titles(await api.listCompletedDeals({ offset: counts.completed - 1 }))).toEqual(['Lamp 120']);

  const asked = await api.listListingThreads({ limit: 1000 });
  expect(asked.reduce((sum, { unread }) => sum + unread, 0)).toBe(counts.enquiries);
  // `none` takes whatever follows the first thread and must be empty, as the offset points at the
  // last one.
  const [oldest, ...none] = await api.listListingThreads({ offset: asked.length - 1 });
  expect([oldest?.listing_title, none]).toEqual(['Lamp 130', []]);
  // A thread asked for by its id comes back without paging to it, and is the same object as in the
  // list. Another user gets an empty list for that id.
  expect(await api.listListingThreads({ enquiryId: oldest?.id })).toEqual([oldest]);
  await signIn('ritu_saxena');
  expect(await api.listListingThreads({ enquiryId: oldest?.id })).toEqual([]);
});

test('a seller edits, pauses, and is charged for new stock what was quoted', async () => {
  await signIn('thomas_dsouza');
  const listingId = sample(0, 10);
  // Both values are tidied on saving: 12.6 becomes 13 and a blank pickup place becomes null. The
  // title isn't named and stays.
  await api.editMarketplaceListing({ listingId, priceInr: 12.6, pickupLocation: ' ' });
  // Without `paused` the call flips the state. With it the state is set, so a repeated request
  // can't undo the first.
  expect(await api.toggleListingPause({ listingId })).toEqual({ status: 'paused' });
  // Sent again for want of an answer.
  expect(await api.toggleListingPause({ listingId, paused: true })).toEqual({ status: 'paused' });
  expect(await api.getMarketplaceListingById({ id: listingId })).toMatchObject({
    title: 'DSLR कैमरा, दो लेंस',
    price_inr: 13,
    pickup_location: null,
    is_active: false,
  });
  // Nine more units make 11, so the listing had 2. They fit into one extra batch, which costs 8.
  const quote = await api.calculateStockFee({ listingId, newTotal: 11 });
  expect(quote).toMatchObject({ fee: 8, message: 'Adding 9 units costs 8 NC (1 extra batch × 8 NC)' });
  // The charge is compared with the quote itself, not with a second fixed number.
  expect(await api.updateListingQuantity({ listingId, newTotal: 11 })).toMatchObject({ extra_fee_charged: quote.fee });
  // Ten new units are paid for, also where some were taken off meanwhile.
  expect(await api.updateListingQuantity({ listingId, newTotal: 1 })).toMatchObject({ extra_fee_charged: 0 });
  // Going from 1 to 11 costs 8 again: the stock paid for before it was reduced gives no credit.
  expect(await api.calculateStockFee({ listingId, newTotal: 11 })).toMatchObject({ fee: 8 });
  expect(await api.updateListingQuantity({ listingId, newTotal: 11 })).toMatchObject({ extra_fee_charged: 8 });
  const sales = { totalListings: 10, completedDeals: 1, totalUnitsSold: 1, totalEarnings: 2500 };
  expect(await api.getSellerStats()).toMatchObject(sales);
  // A buyer complains about it: what was sold is still sold.
  await backend.db.query("update marketplace_offers set status = 'disputed' where status = 'completed'");
  expect(await api.getSellerStats()).toMatchObject(sales);
});

// The first case holds two known phrases, and the one about permission wins. The next two strip
// 'ERROR:' and what follows 'CONTEXT:', with a general sentence if nothing is left. An empty
// message gives way to `details`, and null to the caller's own fallback.
test.each([
  ['duplicate key … permission denied', "You don't have permission to do that. Try signing in again."],
  ['ERROR: Sold already\nCONTEXT: line 3', 'Sold already'],
  ['ERROR:  ', 'Something went wrong. Please try again.'],
  [{ message: '', details: 'numeric field overflow' }, 'That amount is too large. Please enter a smaller number.'],
  [null, 'Failed'],
])('safeErr words %j', (error, sentence) => expect(api.safeErr(error, 'Failed')).toBe(sentence));

test('a seller is premier by the homes and shops that they sell or let, wherever those are', async () => {
  const userId = '00000000-0000-4000-8000-000000000009';
  // Sorted by id, so the same three are picked at each run. The text is placed inside the update
  // below and shares its `$1`.
  const owned = 'select id from rental_items where owner_id = $1 and is_active order by id limit 3';
  // Clears the verification first, so the status at the end comes from the date set there.
  await backend.db.query('update profiles set verified_seller_until = null where id = $1', [userId]);
  const count = async () => (await api.getPremierStatus({ userId }))?.active_property_count;
  const before = (await count()) ?? 0;
  // The count rises by the full three, so none of these items was counted under its former
  // category.
  await backend.db.query(`update rental_items set category = 'commercial', subcategory = null where id in (${owned})`, [
    userId,
  ]);
  expect(await count()).toBe(before + 3);
  await backend.db.query(`update profiles set verified_seller_until = now() + interval '1 day' where id = $1`, [
    userId,
  ]);
  expect(await api.getPremierStatus({ userId })).toMatchObject({ is_premier: true });
});

test('a list of offers is read again where one has changed since it was read, and not for merely listening', async () => {
  await signIn('ritu_saxena');
  const touch = () =>
    backend.db.query('update marketplace_offers set updated_at = now() where id = $1', [sample(1, 1)]);
  // Waits until the one channel has joined. A second channel left over from an earlier watcher
  // would make the comparison fail.
  const listen = async () => {
    const told = vi.fn();
    const stop = api.watchOffers('test', told);
    await vi.waitFor(() => expect(supabase.getChannels().map(({ state }) => state)).toEqual(['joined']), 20_000);
    return { told, stop };
  };
  const quiet = await listen();
  // Two round trips give a mistaken notice time to arrive before the check that there was none.
  for (const _ of [1, 2]) await api.listMySentOffers(); // by then it has asked
  expect(quiet.told).not.toHaveBeenCalled();
  // The service listens to the database a moment after it has let somebody join.
  const heard = async () => {
    // The change is made anew at each try, since one made before the database is being listened to
    // would go unheard and a single touch could wait in vain.
    await touch();
    expect(quiet.told).toHaveBeenCalled();
  };
  await vi.waitFor(heard, { timeout: 20_000, interval: 500 });
  quiet.stop();
  // The old channel has to be gone before `listen` is called again, because that expects exactly
  // one.
  await vi.waitFor(() => expect(supabase.getChannels()).toEqual([]), 20_000);

  await touch(); // while nobody listens yet
  const late = await listen();
  // No further change is made after joining, so the notice must be about the one made while nobody
  // was listening.
  await vi.waitFor(() => expect(late.told).toHaveBeenCalled(), 20_000);
  late.stop();
});
