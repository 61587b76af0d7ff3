import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';

const backend = await appBackend();
const listings = await import('./marketListings');
const settings = await import('./marketSettings');
const complaints = await import('./marketComplaints');
const { adminSetModuleFee } = await import('./moduleFees');
const { supabase } = await import('../../supabase');
afterAll(() => backend.close());

const [SELLER, BUYER, RIVAL] = ['sanjay_kesar', 'neha_agarwal', 'aisha_rizvi'];
const QUOTA = settings.LISTING_QUOTA_KEY;
const seeded = (n: number) => `90000000-0000-4000-8500-00000000000${n}`;
const signIn = (name: string) => supabase.auth.signInWithPassword({ email: `${name}@nuvato.test`, password: PASSWORD });
const column = async (sql: string, ...values: unknown[]) =>
  (await backend.db.query(sql, values)).rows.map((row) => Object.values(row)[0]);
const person = (handle: string) => `(select id from profiles where handle = '${handle}')`;
const balance = async (handle: string) =>
  Number(await column(`select balance_paise from wallets where id = user_wallet(${person(handle)})`));

/** What a resident gets from `marketplace_<name>`: its reply, or the code with which it refused. */
async function call(handle: string, name: string, args: object) {
  const client: SupabaseClient = await backend.as(`${handle}@nuvato.test`);
  const { data, error } = await client.rpc(`marketplace_${name}`, args);
  return error ? error.message.split(':')[0] : data;
}
const post = (more: object = {}): Promise<string> =>
  call(SELLER, 'create_listing', {
    p_city_id: 'prayagraj',
    p_title: 'Chair',
    p_category_id: 'furniture_decor',
    p_price_inr: 1500,
    p_quantity: 5,
    p_images: ['a', 'b', 'c'].map((name) => `http://localhost:1/files/marketplace-photos/someone/${name}.jpg`),
    ...more,
  });
const detail = (p_listing_id: string) => call(BUYER, 'get_listing_detail', { p_listing_id });
async function offer(p_listing_id: string, buyer: string): Promise<string> {
  await call(buyer, 'unlock_chat', { p_listing_id });
  return call(buyer, 'offer_from_chat', { p_listing_id, p_offered_price: 1000 });
}

beforeAll(() =>
  backend.db.query(`
    select config_set_num('marketplace_daily_post_limit', 1000);
    update wallets set balance_paise = 10000 where currency = 'NC' and user_id is not null`),
);
beforeEach(async () => {
  await signIn('admin');
  await settings.adminSetAppConfigInt(QUOTA, 500);
});

test('lock, quote and charge follow a saved fee and a city’s own, and a category that is off offers no unlock', async () => {
  const save = (change: object) =>
    settings.adminSaveMarketplaceCategoryPricing({ categoryId: 'electronics', ...change });
  await save({ chatUnlockNc: 4, unlockContactNc: 9 });
  await adminSetModuleFee({
    module: 'marketplace',
    side: 'unlock',
    categoryId: 'electronics',
    cityId: 'lucknow',
    feeNc: 0,
  });
  for (const fee of [-1, 2.5]) await expect(save({ chatUnlockNc: fee })).rejects.toThrow('whole number');
  await save({ listingFeeNc: 0, chatUnlockNc: 2, onlyIfMissing: true });
  expect(await settings.listAllMarketplaceCategoryPricing()).toContainEqual(
    expect.objectContaining({ category_id: 'electronics', listing_fee_nc: 8, unlock_contact_nc: 4, min_photos: 2 }),
  );

  for (const [p_city_id, fee] of Object.entries({ prayagraj: 4, lucknow: 0 })) {
    const place = { p_city_id, p_category_id: 'electronics' };
    const [p_listing_id, before] = [await post(place), await balance(BUYER)];
    const shown = [(await detail(p_listing_id)).quote.cost_nc, (await call(BUYER, 'quote_city', place)).cost_nc];
    await call(BUYER, 'unlock_chat', { p_listing_id });
    expect([...shown, before - (await balance(BUYER))]).toEqual([fee, fee, fee]);
  }

  const p_listing_id = await post({ p_category_id: 'electronics' });
  await save({ isActive: false });
  expect((await detail(p_listing_id)).quote.ok).toBe(false);
  expect(await call(BUYER, 'unlock_chat', { p_listing_id })).toBe('category_not_priced');
});

test('a required, locked field binds the next seller and shows only after paying; a save loses nothing', async () => {
  const forms = await settings.adminListCategories();
  for (const { id, fields } of forms)
    expect((await settings.adminSaveCategoryFields({ categoryId: id, fields })).fields).toMatchObject(fields);
  const chassis = { id: 'chassis', type: 'text', label: 'Chassis', required: true, locked: true };
  const fields = [...(forms.find(({ id }) => id === 'vehicles')?.fields ?? []), chassis];
  await settings.adminSaveCategoryFields({ categoryId: 'vehicles', fields });
  await expect(
    settings.adminSaveSubcategoryFields({ subcategoryId: 'cars', categoryId: 'electronics', fields }),
  ).rejects.toThrow("Couldn't save");

  expect(await post({ p_category_id: 'vehicles', p_fields: { brand: 'Hero' } })).toBe('listing_field_required');
  const p_listing_id = await post({ p_category_id: 'vehicles', p_fields: { brand: 'Hero', chassis: 'MB123' } });
  expect(JSON.stringify(await detail(p_listing_id))).not.toContain('MB123');
  await call(BUYER, 'unlock_chat', { p_listing_id });
  expect((await detail(p_listing_id)).listing.fields.chassis).toBe('MB123');
});

test('under a quota of 1 a seller keeps their live listings, and can neither post nor relist', async () => {
  const [p_listing_id, ...kept] = [await post(), await post(), await post(), await post()];
  await call(SELLER, 'unlist', { p_listing_id });
  await settings.adminSetAppConfigInt(QUOTA, 1.2);
  expect(await settings.readListingQuota()).toBe(1);
  expect([await post(), await call(SELLER, 'relist', { p_listing_id })]).toEqual(
    Array(2).fill('listing_quota_reached'),
  );
  expect(await column('select is_active from market_listings where id = any ($1)', kept)).toEqual([true, true, true]);
});

test('a level is stored as a number, for the twelve rules only', async () => {
  await settings.adminSetModuleVerification({ configKey: 'rental_min_level_contact', level: 0 });
  expect(await column(`select config_get_num('rental_min_level_contact', 9)::int`)).toEqual([0]);
  expect(await settings.readVerificationLevels()).toMatchObject({
    rental_min_level_contact: 0,
    marketplace_min_level_post: 1,
  });
  await expect(settings.adminSetModuleVerification({ configKey: QUOTA, level: 1 })).rejects.toThrow(
    'no verification rule',
  );
});

test('each of the six levels binds the deed that it names, from the next try on', async () => {
  const [fresh, unlocked, offered] = [await post(), await post(), await post()];
  await call(BUYER, 'unlock_chat', { p_listing_id: unlocked });
  const thread = await offer(offered, RIVAL);
  const seller: SupabaseClient = await backend.as(`${SELLER}@nuvato.test`);
  await backend.db.query(`update profiles set verification_level = 1 where handle in ('${SELLER}', '${BUYER}')`);
  let price = 1100;
  const deeds = {
    browse: async () => (await detail(fresh)) !== null,
    contact: async () => (await detail(unlocked)).contact !== null,
    offer: async () =>
      (await call(BUYER, 'offer_from_chat', { p_listing_id: unlocked, p_offered_price: 900 })).length > 30,
    unlock: async () => (await call(BUYER, 'unlock_chat', { p_listing_id: fresh })).ok === true,
    post: async () => (await post()).length === 36,
    // Below it a step's notice leads to the list of offers.
    chat_open: async () => {
      await call(RIVAL, 'counter_offer', { p_offer_id: thread, p_new_price: ++price });
      const told = seller.from('notifications').select('deep_link').like('deep_link', `%${thread}`);
      return (await told.order('created_at', { ascending: false }).limit(1)).data?.[0]?.deep_link.startsWith('/chat/');
    },
  };
  for (const [name, isOpen] of Object.entries(deeds)) {
    const configKey = `marketplace_min_level_${name}`;
    await settings.adminSetModuleVerification({ configKey, level: 2 });
    expect([name, await isOpen()]).toEqual([name, false]);
    await settings.adminSetModuleVerification({ configKey, level: 1 });
    expect([name, await isOpen()]).toEqual([name, true]);
  }
});

test('a takedown closes open offers, and only an admin relists, reviving none', async () => {
  const listingId = await post();
  const offers = [await offer(listingId, BUYER), await offer(listingId, RIVAL)];
  await call(SELLER, 'accept_offer', { p_offer_id: offers[0], p_seen_price: 1000 });
  await listings.adminRemoveListing({ listingId, reason: 'Prohibited' });
  expect(await column('select from live_items where item_id = $1', listingId)).toEqual([]);
  expect(
    await column(`select from marketplace_messages where listing_id = $1 and kind = 'cancel'`, listingId),
  ).toHaveLength(2);
  expect(await call(SELLER, 'relist', { p_listing_id: listingId })).toBe('listing_taken_down');
  expect((await listings.adminSearchMarketplace({ listingId, status: 'removed' })).rows).toMatchObject([
    { isActive: false },
  ]);

  await listings.adminMarketplaceModerate({ listingId, action: 'relist' });
  expect((await listings.adminSearchMarketplace({ listingId })).total).toBe(1);
  expect(await column('select status from marketplace_offers where id = any ($1)', offers)).toEqual(
    Array(2).fill('admin_cancelled'),
  );
});

test('a listing that is restored leaves its seller as they were; a later removal counts again', async () => {
  const listingId = await post();
  const standing = () =>
    column(
      `select array[reputation, trust_rank, (select count(*) from standing_changes where user_id = profiles.id and is_strike)]
       from profiles where handle = $1`,
      SELLER,
    );
  const before = await standing();
  for (const _again of [1, 2]) {
    await listings.adminRemoveListing({ listingId });
    expect(await standing()).not.toEqual(before);
    await listings.adminMarketplaceModerate({ listingId, action: 'relist' });
    expect(await standing()).toEqual(before);
  }
});

test.each(['active', 'paused', 'unlisted', 'removed'])(
  'no admin relists what its seller has left %s',
  async (status) => {
    const listingId = await post();
    await column('update market_listings set status = $2 where id = $1', listingId, status);
    await expect(listings.adminMarketplaceModerate({ listingId, action: 'relist' })).rejects.toThrow(
      /No admin has taken/,
    );
    expect(await column('select status from market_listings where id = $1', listingId)).toEqual([status]);
  },
);

test('an admin decides nothing about their own listing or dispute, and finds no such dispute in the console', async () => {
  const listingId = await post();
  const offerId = await offer(listingId, BUYER);
  await call(SELLER, 'accept_offer', { p_offer_id: offerId, p_seen_price: 1000 });
  const complaint = { p_offer_id: offerId, p_reason: 'other', p_description: 'The seller never came.' };
  const disputeId = await call(BUYER, 'file_dispute', complaint);
  const inConsole = async () =>
    (await supabase.from('v_admin_dispute_console').select('*').eq('dispute_id', disputeId)).data;
  expect(await inConsole()).toHaveLength(1);

  const asAdmin = (isAdmin: boolean) =>
    backend.db.query('update profiles set is_admin = $1 where handle = any ($2)', [isAdmin, [SELLER, BUYER]]);
  await asAdmin(true);
  for (const [who, decide] of [
    [SELLER, () => listings.adminMarketplaceModerate({ listingId, action: 'approve' })],
    [SELLER, () => listings.adminRemoveListing({ listingId })],
    [SELLER, () => listings.adminMarketplacePenalize({ listingId, ncAmount: 1 })],
    [SELLER, () => complaints.adminResolveDispute({ disputeId, resolution: 'dismissed' })],
    [BUYER, () => complaints.adminResolveDispute({ disputeId, resolution: 'refund', compensationNc: 1000 })],
    [BUYER, () => listings.adminMarketplacePenalize({ listingId, ncAmount: 1 })],
    [BUYER, () => listings.adminRemoveListing({ listingId })],
    [BUYER, () => listings.adminHardDeleteMarketplaceListing({ listingId, reason: 'Spam' })],
  ] as const) {
    await signIn(who);
    await expect(decide(), String(decide)).rejects.toThrow('concerns_you');
    expect(await inConsole()).toEqual([]);
  }
  await asAdmin(false);
});

test('a penalty of 50 on a balance of 30 takes 30, once for two presses', async () => {
  const listingId = '48000000-0000-4000-8000-000000000001';
  await backend.db.query(`update wallets set balance_paise = 30 where id = user_wallet(${person('thomas_dsouza')})`);
  const press = () => listings.adminMarketplacePenalize({ listingId, ncAmount: 50, key: 'one' });
  expect(await Promise.all([press(), press()])).toMatchObject([{ nc_deducted: 30 }, { nc_deducted: 30 }]);
  expect((await listings.adminSearchMarketplace({ listingId })).rows[0]?.seller.walletNc).toBe(0);
});

test('deleting takes what the preview counted, tells everybody once, and moves no money', async () => {
  const listingId = await post({ p_title: 'Doomed' });
  const thread = await offer(listingId, BUYER);
  await call(BUYER, 'send_listing_message', { p_listing_id: listingId, p_message_text: 'Still there?' });
  for (const reporter of [BUYER, RIVAL])
    await call(reporter, 'report_listing', { p_listing_id: listingId, p_reason: 'scam' });
  await backend.db.query(`
    insert into item_saves (user_id, module, item_id) values (${person(RIVAL)}, 'market', '${listingId}');
    insert into user_views (user_id, listing_id, kind) values (${person(RIVAL)}, '${listingId}', 'marketplace');
    insert into chat_thread_state (user_id, module, thread_id) values (${person(BUYER)}, 'marketplace', '${thread}')`);
  const money = () =>
    column(`select array[(select count(*) from credit_flows), balance_paise] from wallets order by id`);
  const before = await money();

  expect(await listings.adminMarketplaceListingBusinessSummary({ listingId })).toMatchObject({
    has_business: true,
    counts: {
      pending_offers: 1,
      total_messages: 2,
      active_chat_unlocks: 1,
      savers: 1,
      pending_reports: 2,
      distinct_chat_peers: 1,
    },
  });
  expect(await listings.adminHardDeleteMarketplaceListing({ listingId, reason: ' Spam ' })).toMatchObject({
    cascade_counts: { offers: 1, messages: 2, unlocks: 1, saves: 1, reports: 2 },
    notified_count: 3,
  });
  const remains = `select from (
    select listing_id from marketplace_offers union select listing_id from marketplace_messages
    union select item_id from item_saves union select item_id from item_unlocks union select listing_id from user_views
    union select thread_id from chat_thread_state) as rows where listing_id in ($1, $2)`;
  expect(await column(remains, listingId, thread)).toEqual([]);
  expect(await money()).toEqual(before);
  const told = `select body from notifications where type = 'marketplace_listing_deleted' order by 1`;
  expect(await column(told)).toEqual(['Doomed', 'Doomed', 'Doomed · Spam']);
});

test('no notification leads to a deleted listing or to its chats', async () => {
  const listingId = await post();
  const thread = await offer(listingId, BUYER);
  await call(SELLER, 'accept_offer', { p_offer_id: thread, p_seen_price: 1000 });
  await call(RIVAL, 'unlock_chat', { p_listing_id: listingId });
  const asked = await call(RIVAL, 'send_listing_message', { p_listing_id: listingId, p_message_text: 'Still there?' });
  await listings.adminRemoveListing({ listingId });
  const links = () =>
    column(
      'select distinct deep_link from notifications where deep_link in ($1, $2, $3) order by 1',
      `/chat/marketplace/${thread}`,
      `/chat/enquiry/${asked.enquiry_id}`,
      `/marketplace/${listingId}`,
    );
  expect(await links()).toHaveLength(3);
  await listings.adminHardDeleteMarketplaceListing({ listingId, reason: 'Spam' });
  expect(await links()).toEqual([]);
});

test.each([
  [{ sellerId: ' 90000000 ', q: 'कार' }, 1],
  [{ sellerId: 'nobody' }, 0],
  [{ q: '%' }, 0],
  [{ status: 'expired' }, 0],
])('the takedown filters %j find %i', async (filters, count) => {
  expect(await listings.adminListAllListings(filters)).toHaveLength(count);
});

test.each(['bunty_offers', 'moderator', 'guest'])('%s changes nothing and reads nothing private', async (who) => {
  const listingId = '48000000-0000-4000-8000-000000000020';
  await backend.db.query(`update market_listings set seller_id = ${person('bunty_offers')} where id = '${listingId}'`);
  await listings.adminMarketplaceModerate({ listingId, action: 'add_note', note: 'Watch him' });
  const disputeId = (await complaints.adminListAllDisputes({ status: 'open' }))[0]?.id ?? '';
  const tables = ['category_pricing', 'categories', 'subcategories', 'disputes'].map((name) => `marketplace_${name}`);
  const stored = () =>
    Promise.all(
      [...tables, 'market_listings', 'app_config', 'wallets'].map((table) =>
        column(`select row::text from ${table} as row order by 1`),
      ),
    );
  const before = await stored();
  await (who === 'guest' ? supabase.auth.signOut() : signIn(who));

  for (const refused of [
    () => settings.adminSaveMarketplaceCategoryPricing({ categoryId: 'vehicles', chatUnlockNc: 0 }),
    () => settings.adminSetModuleVerification({ configKey: 'marketplace_min_level_post', level: 0 }),
    () => settings.adminSetAppConfigInt(QUOTA, 7),
    () => settings.adminSaveCategoryFields({ categoryId: 'vehicles', fields: [] }),
    () => settings.adminSaveSubcategoryFields({ subcategoryId: 'cars', fields: [] }),
    () => listings.adminSearchMarketplace(),
    () => listings.adminMarketplaceModerate({ listingId, action: 'flag' }),
    () => listings.adminMarketplacePenalize({ listingId, ncAmount: 1 }),
    () => listings.adminRemoveListing({ listingId }),
    () => listings.adminMarketplaceListingBusinessSummary({ listingId }),
    () => listings.adminHardDeleteMarketplaceListing({ listingId, reason: 'Spam' }),
    () => complaints.adminResolveDispute({ disputeId, resolution: 'dismissed' }),
  ])
    await expect(refused(), String(refused)).rejects.toThrow(/admins_only|account_frozen|permission|Couldn't save/);
  expect(await stored()).toEqual(before);

  const read = await Promise.allSettled([
    listings.adminListAllListings({ limit: 500 }),
    listings.adminListFlaggedListings(),
    listings.adminGetListingContact({ listingId }),
    complaints.adminListAllDisputes(),
    complaints.adminListAllReports(),
    complaints.adminListMarketplaceReportsByCity(),
  ]);
  expect(JSON.stringify(read)).not.toMatch(/Watch him|"phone":"|filed_by|reporter_id/);
});

test('what needs review is found however old it is; approving closes the reports and makes a new listing live', async () => {
  const waiting = async () => (await listings.adminListFlaggedListings()).map(({ id }) => id);
  expect((await waiting()).sort()).toEqual([1, 2, 3].map(seeded).sort());
  expect(await complaints.adminListMarketplaceReportsByCity({ cityId: 'gwalior' })).toHaveLength(2);
  const reported = await complaints.adminListAllReports();
  const gone = reported[0]?.listing_id;
  const setStatus = (status: string) =>
    backend.db.query('update market_listings set status = $1 where id = $2', [status, gone]);
  await setStatus('removed');
  expect(await complaints.adminListAllReports()).toEqual(reported.filter(({ listing_id }) => listing_id !== gone));
  await setStatus('active');
  await expect(listings.adminMarketplaceModerate({ listingId: seeded(3), action: 'flag' })).rejects.toThrow('review');
  for (const listingId of await waiting()) await listings.adminMarketplaceModerate({ listingId, action: 'approve' });
  expect([await waiting(), await complaints.adminListAllReports()]).toEqual([[], []]);
  expect((await detail(seeded(3))).listing.is_active).toBe(true);
  expect(await column(`select from notifications where type = 'marketplace_listing_approved'`)).toHaveLength(1);
  expect((await listings.adminSearchMarketplace({ listingId: 'no id' })).total).toBe(0);
});
