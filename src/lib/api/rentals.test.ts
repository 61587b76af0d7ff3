import { readFileSync } from 'node:fs';
import { afterAll, afterEach, expect, test, vi } from 'vitest';
import { RENTAL_CAT_HI } from '@/constants/categoryLabelsHi';
import { RENTAL_CATEGORIES } from '@/constants/rentals/rentalCategories';
import { friendlyError } from '@/design/language/friendlyError';
import { appBackend } from '../testing';
import type { RentalRequest } from './rentals/records';

const seeded = (group: string) => (n: number) => `46000000-0000-4000-${group}-${String(n).padStart(12, '0')}`;
const [listing, request, dispute] = [seeded('8000'), seeded('9000'), seeded('a000')];
const VIKRAM = '00000000-0000-4000-8000-000000000009';

const backend = await appBackend();
const rentals = {
  ...(await import('./rentals/categories')),
  ...(await import('./rentals/disputes')),
  ...(await import('./rentals/events')),
  ...(await import('./rentals/fees')),
  ...(await import('./rentals/listings')),
  ...(await import('./rentals/messages')),
  ...(await import('./rentals/requestLists')),
  ...(await import('./rentals/saved')),
  ...(await import('./rentals/stock')),
  ...(await import('./rentals/unlocks')),
};
const { auth } = (await import('../supabase')).supabase;
const signIn = (handle: string) => auth.signInWithPassword({ email: `${handle}@nuvato.test`, password: 'nuvato-demo' });
afterEach(() => {
  backend.mend();
  vi.useRealTimers();
});
afterAll(() => backend.close());

test('the category tree holds every id that has a Hindi name; without a network the built-in list stands in', async () => {
  const { parents, byParent } = await rentals.fetchRentalCategoryTree();
  const ids = [...parents, ...Object.values(byParent).flat()].map(({ id }) => id);
  expect(ids.sort()).toEqual(Object.keys(RENTAL_CAT_HI).sort());
  expect(await rentals.fetchRentalCategories()).toEqual(expect.arrayContaining(RENTAL_CATEGORIES));
  backend.cut();
  expect(await rentals.fetchRentalCategories()).toBe(RENTAL_CATEGORIES);
});

test("an item type has its own questions or its category's, in the reader's language", async () => {
  const hostel = await rentals.getCategorySchema({ category: 'residential ', subcategory: 'pg_room', lang: 'hi' });
  expect(hostel).toMatchObject({ inventoryMode: 'units', pricingUnit: 'month', unitTemplate: { noun: 'कमरा' } });
  expect(hostel?.fields[0]).toMatchObject({ label: 'किसके लिए', options: ['Boys', 'Girls', 'Anyone'] });
  const flat = await rentals.getCategorySchema({ category: 'residential', subcategory: 'flat_rental' });
  expect(flat?.fields[0]?.label).toBe('Bathrooms');
  expect(await rentals.getCategorySchema({ category: 'nothing' })).toBeNull();
});

test('fees are those of the item type, and relisting falls back on listing', async () => {
  const cycle = { category: ' Vehicles ', subcategory: 'cycle' };
  expect(await rentals.getCategoryMonthlyFee(cycle)).toEqual({ publishPerMonth: 3, unlockContact: 2 });
  expect(await rentals.getCategoryRelistFee({ category: 'electronics' })).toBe(8);
  expect(await rentals.getCategoryMonthlyFee({ category: 'nothing' })).toBeNull();
  expect(await rentals.getUnlockPriceForCategory({ category: 'commercial' })).toBe(8);
  backend.cut((asked) => asked.includes('rental_get_pricing'));
  expect(await rentals.getUnlockPriceForCategory({ category: 'commercial' })).toBe(8);
});

test("a city's list holds the live listings; a saved one that is paused has no card", async () => {
  const listed = await rentals.listRentalsForCity({ cityId: 'prayagraj', offset: -5 });
  // Of the 120 numbered listings, the last eight are paused or expired.
  expect(listed.filter(({ id }) => id >= listing(1) && id <= listing(120))).toHaveLength(112);
  await signIn('neha_agarwal');
  for (const n of [113, 2]) expect(await rentals.setRentalSaved(listing(n), true)).toBe(true);
  expect(await rentals.getMySavedRentals()).toMatchObject([
    { state: 'live', card: { id: listing(2) } },
    { state: 'paused', card: null },
  ]);
  await expect(rentals.getRentalFullItem({ id: listing(2) })).rejects.toMatchObject({
    message: 'locked',
    locked: true,
  });
  await rentals.unlockRentalOwner({ ownerId: VIKRAM });
  const [unlock, ...more] = await rentals.listMyRentalContactUnlocks();
  expect([(await rentals.getRentalFullItem({ id: unlock?.item_id }))?.owner_id, more]).toEqual([VIKRAM, []]);
});

test('the lists of requests have their statuses, listings and people, and throw when they fail', async () => {
  await signIn('vikram_singh');
  const statuses = (rows: { status: string }[]) => rows.map(({ status }) => status).sort();
  const underWay = ['active', 'deposit_paid', 'handoff_unverified', 'return_initiated'];
  expect(statuses(await rentals.listActiveEnriched())).toEqual(underWay);
  expect(statuses(await rentals.listMyActiveRentals())).toEqual([...underWay, 'approved'].sort());
  // Called off, it only waits for its deposit.
  await backend.db.query(`update rental_requests set cancel_requested_at = now() where status = 'deposit_paid'`);
  expect(statuses(await rentals.listActiveEnriched())).toEqual(underWay.filter((status) => status !== 'deposit_paid'));
  expect((await rentals.listMyIncomingRequests())[0]?.profiles?.full_name).toBe('Swati Bajpai');
  const [incoming] = await rentals.listMyIncomingEnriched();
  const people = { owner_profile: { full_name: 'Vikram Singh' }, renter_profile: { full_name: 'Swati Bajpai' } };
  expect(incoming).toMatchObject({ ...people, rental_items: { subcategory: 'camera' } });
  // A chat that a notification opens has nothing but this.
  expect(await rentals.getRentalRequestById({ requestId: incoming?.id })).toMatchObject(people);
  backend.cut((asked) => asked.includes('rental_requests'));
  await expect(rentals.listMyIncomingEnriched()).rejects.toThrow();
});

test('a landlady reaches each tenant and each request, and what waits for the reader comes first', async () => {
  await backend.db.query(readFileSync('backend/supabase/tests/rentals/landlady.sql', 'utf8'));
  await signIn('priya_pandey');
  const rooms = (requests: RentalRequest[]) =>
    requests.flatMap(({ rental_items: item }) => (item?.title.startsWith('Room') ? item.title : []));
  const named = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, n) => `Room ${from + n}`);
  const counts = await rentals.countMyRentals();

  const waiting = await rentals.listMyIncomingEnriched({ limit: counts.incoming });
  expect([new Set(waiting.map(({ status }) => status)), rooms(waiting)]).toEqual([
    new Set(['pending']),
    named(66, 125),
  ]);
  expect(rooms(await rentals.listMyIncomingEnriched({ limit: 65, offset: counts.incoming }))).toEqual(named(1, 65));
  expect(rooms(await rentals.listActiveEnriched({ limit: 1000 }))).toEqual(named(1, 65));
  expect(await rentals.listActiveEnriched({ limit: 1000 })).toHaveLength(counts.active);

  // What is agreed to waits for the tenant.
  await signIn('neha_agarwal');
  for (const [status, title] of [
    ['completed', 'Room 1'],
    ['approved', 'Room 125'],
  ])
    await backend.db.query(
      'update rental_requests set status = $1 where item_id = (select id from rental_items where title = $2)',
      [status, title],
    );
  const asked = await rentals.listMyRequestsEnriched({ limit: 1000 });
  expect(rooms(asked)).toEqual([...named(2, 65), 'Room 125', ...named(66, 124), 'Room 1']);
  expect(await rentals.countMyRentals()).toMatchObject({ requests: asked.length });
});

test('whoever marks more as taken than there are reads both numbers, in their own language', async () => {
  await signIn('vikram_singh');
  const refused = await rentals.setItemUnits({ itemId: listing(2), total: 3, occupied: 5 }).catch((error) => error);
  expect(friendlyError(refused, 'hi')).toMatch(/^आपके पास 3 हैं। आप 5 को/);
});

test("marking a chat as read leaves one's own messages unread", async () => {
  const chat = { requestId: request(1) };
  await signIn('vikram_singh');
  await rentals.sendRentalMessage({ ...chat, message: ' जी ' });
  expect(await rentals.getUnreadMessageCount(chat)).toBe(2);
  await rentals.markMessagesRead(chat);
  expect((await rentals.loadRentalMessages(chat)).map((row) => row.is_read)).toEqual([false, true, true]);
});

test('staff have no seat in a disputed request, and count its votes by the side that filed', async () => {
  await signIn('moderator');
  expect(await rentals.getRentalRequestById({ requestId: request(6) })).toBeNull();
  await backend.db.query(
    `insert into rental_dispute_votes (dispute_id, vote) select $1, unnest('{favour_filer,favour_filer,favour_accused,split}'::text[])`,
    [dispute(2)],
  );
  expect(await rentals.getDisputeVoteSummary({ disputeId: dispute(2) })).toEqual({
    for_owner: 1,
    for_renter: 2,
    neutral: 1,
  });
});

test('trackRental drops a repeat for 60 seconds from the last one sent, but never a key event', async () => {
  await signIn('neha_agarwal');
  const start = Date.now();
  for (const seconds of [0, 40, 70]) {
    vi.useFakeTimers({ toFake: ['Date'], now: start + seconds * 1000 });
    for (const kind of ['card_tap', 'rated']) await rentals.trackRental(kind, { item_id: listing(1) });
  }
  const { rows } = await backend.db.query(
    `select event_kind, category, count(*)::int from rental_events where created_at > now() - interval '12 hours' group by 1, 2 order by 1`,
  );
  expect(rows).toEqual([
    { event_kind: 'card_tap', category: 'electronics', count: 2 },
    { event_kind: 'rated', category: 'electronics', count: 3 },
  ]);
});
