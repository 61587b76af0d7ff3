import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
  await rows(`update wallets set balance_paise = 5000 where currency = 'NC' and user_id is not null`);
});
afterAll(() => backend.close());

const [OWNER, BUYER, STRANGER] = ['sanjay_kesar', 'neha_agarwal', 'alok_shukla'];
const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
const as = (who: string): Promise<SupabaseClient> => backend.as(`${who}@nuvato.test`);
const idOf = async (who: string) => (await rows('select id from profiles where handle = $1', who))[0]?.id;

async function ask(who: string, name: string, args: object) {
  const { data, error } = await (await as(who)).rpc(name, args);
  return error ? { error: error.message } : data;
}
/** For what must not be refused. */
async function must(who: string, name: string, args: object) {
  const reply = await ask(who, name, args);
  expect(reply?.error, name).toBeUndefined();
  return reply;
}

/** So many days go by for a listing. No trigger sees it, as none sees time pass. */
const letPass = (module: string, table: string, ends: string, id: string, days: number) =>
  rows(
    `do $$ begin
      set local session_replication_role = replica;
      update ${table} set ${ends} = ${ends} - ${days} * interval '1 day' where id = '${id}';
      update search_index set ends_at = ends_at - ${days} * interval '1 day' where module = '${module}' and item_id = '${id}';
    end $$`,
  );

const photos = (bucket: string, owner: string) =>
  ['a', 'b', 'c'].map((name) => `http://localhost:1/files/${bucket}/${owner}/${name}.jpg`);

type Found = { id: string } & Record<string, unknown>;
type Kind = {
  module: string;
  title: string;
  console: string;
  /** The price that strangers read, on the page, in the module's own list and in the search. */
  page(id: string): Promise<unknown>;
  list(): Promise<Found[]>;
  price(found: Found): unknown;
  searched(found: Found): unknown;
  /** What only who has paid can read. */
  paid(id: string): Promise<unknown[]>;
  /** Status and price in the console. */
  record(found: Found): unknown[];
};

/** What everybody reads of a listing: strangers in three places, the old buyer, and the console. */
async function standing(kind: Kind, id: string) {
  const q = { p_q: kind.title, p_city_id: 'prayagraj', p_module: kind.module };
  const inList = (await kind.list()).find((found) => found.id === id);
  const inSearch = (await ask(STRANGER, 'app_search', q)).items.find((found: Found) => found.id === id);
  const [record] = await ask('admin', kind.console, { p_listing_id: id, p_status: 'all' });
  return {
    strangers: [await kind.page(id), inList && kind.price(inList), inSearch && kind.searched(inSearch)],
    buyer: (await kind.paid(id)).filter(Boolean),
    console: kind.record(record),
  };
}
const everywhere = (price: unknown) => [price, price, price];
const NOWHERE = everywhere(undefined);

const RENTAL: Kind = {
  module: 'rentals',
  title: 'Yearlong Projector',
  console: 'admin_rentals_search',
  page: async (id) => (await ask(STRANGER, 'rentals_item_detail', { p_item_id: id }))?.price_per_day_paise,
  list: () => ask(STRANGER, 'rentals_browse', { p_city_id: 'prayagraj', p_search: RENTAL.title }),
  price: (found) => found.price_per_day_paise,
  searched: (found) => found.price_paise,
  paid: async (id) => {
    const item = await ask(BUYER, 'rentals_get_full_item', { p_item_id: id });
    return [item?.pickup_location, item?.terms_text];
  },
  record: (found) => [found.status, found.price_per_day_paise],
};

test('through a rental’s months its page, the lists, an old buyer and the console agree', async () => {
  const { item_id: id } = await must(OWNER, 'rentals_create_item_v2', {
    p_category: 'electronics',
    p_subcategory: 'camera',
    p_title: RENTAL.title,
    p_photos: photos('rental-photos', await idOf(OWNER)),
    p_price_per_day_paise: 50_000,
    p_city_id: 'prayagraj',
    p_duration_months: 1,
    p_pickup_location: '4 Lake Road',
    p_terms_text: 'Ask for Ravi',
  });
  const item = { p_item_id: id };
  const now = () => standing(RENTAL, id);
  const pass = (days: number) => letPass('rentals', 'rental_items', 'active_until', id, days);
  const daysLeft = async () =>
    (await rows('select active_until - india_day() as days from rental_items where id = $1', id))[0]?.days;
  await must(BUYER, 'rentals_unlock_contact', item);
  const first = ['4 Lake Road', 'Ask for Ravi'];
  expect(await now()).toEqual({ strangers: everywhere(50_000), buyer: first, console: ['available', 50_000] });

  await must(OWNER, 'rentals_edit_item', { ...item, p_price_per_day_paise: 70_000, p_terms_text: 'Ask for Mina' });
  const buyer = ['4 Lake Road', 'Ask for Mina'];
  const live = { strangers: everywhere(70_000), buyer, console: ['available', 70_000] };
  expect(await now()).toEqual(live);

  await must(OWNER, 'rentals_unlist_item', item);
  expect(await now()).toEqual({ strangers: NOWHERE, buyer, console: ['paused', 70_000] });
  await must(OWNER, 'rentals_relist_item', { ...item, p_duration_months: 1 });
  expect(await now()).toEqual(live);
  // A month has 28 days or more. The first one, which was paid for, runs on behind the pause.
  expect(await daysLeft()).toBeGreaterThanOrEqual(2 * 28);

  await pass((await daysLeft()) - 2);
  await must(OWNER, 'rentals_relist_item', { ...item, p_duration_months: 1 });
  expect(await daysLeft()).toBeGreaterThanOrEqual(2 + 28);
  await pass((await daysLeft()) + 1);
  const expired = { strangers: NOWHERE, buyer, console: ['expired', 70_000] };
  expect(await now()).toEqual(expired);
  await backend.runJob('rentals_follow_live');
  expect(await now()).toEqual(expired);

  const block = async (p_block: boolean) => must(OWNER, 'chat_block_user', { p_other: await idOf(BUYER), p_block });
  await block(true);
  expect((await now()).buyer).toEqual([]);
  await block(false);
  expect((await now()).buyer).toEqual(buyer);
  await must(OWNER, 'rentals_relist_item', { ...item, p_duration_months: 1 });
  expect(await now()).toEqual(live);
  await must('admin', 'admin_rentals_moderate', { ...item, p_action: 'unlist' });
  expect(await now()).toMatchObject({ strangers: NOWHERE, buyer: [] });
  await must('admin', 'admin_rentals_moderate', { ...item, p_action: 'relist' });
  expect(await now()).toEqual(live);

  await must(OWNER, 'rentals_unlist_item', item);
  await rows('update item_unlocks set expires_at = now() where item_id = $1', id);
  expect((await now()).buyer).toEqual([]);
});

const LISTING: Kind = {
  module: 'market',
  title: 'Yearlong Armchair',
  console: 'admin_marketplace_search',
  page: async (id) => {
    const listing = (await ask(STRANGER, 'marketplace_get_listing_detail', { p_listing_id: id }))?.listing;
    return listing?.price_band;
  },
  list: async () =>
    (await ask(STRANGER, 'marketplace_search_listings', { p_city_id: 'prayagraj', p_q: LISTING.title })).items,
  price: (found) => found.price_band,
  searched: (found) => (found.extra as Found).price_band,
  paid: async (id) => {
    const page = await ask(BUYER, 'marketplace_get_listing_detail', { p_listing_id: id });
    return [page?.listing.price_inr, page?.contact?.phone];
  },
  record: (found) => [found.status, found.price_inr],
};

test('through a marketplace listing’s life its page, the lists, an old buyer and the console agree', async () => {
  const id = await must(OWNER, 'marketplace_create_listing', {
    p_city_id: 'prayagraj',
    p_title: LISTING.title,
    p_category_id: 'furniture_decor',
    p_price_inr: 900,
    p_images: photos('marketplace-photos', await idOf(OWNER)),
    p_contact_phone: '9876543210',
  });
  const listing = { p_listing_id: id };
  const now = () => standing(LISTING, id);
  const write = async (status: string) =>
    expect((await (await as(OWNER)).from('marketplace_listings').update({ status }).eq('id', id)).error).toBeNull();
  await must(BUYER, 'marketplace_unlock_chat', listing);
  expect(await now()).toEqual({
    strangers: everywhere('₹500–₹1,000'),
    buyer: [900, '9876543210'],
    console: ['active', 900],
  });

  await must(OWNER, 'marketplace_edit_listing', { ...listing, p_price_inr: 1500 });
  await must(OWNER, 'marketplace_set_listing_contact', { ...listing, p_contact_phone: '9876500000' });
  const buyer = [1500, '9876500000'];
  const live = { strangers: everywhere('₹1,000–₹2,000'), buyer, console: ['active', 1500] };
  expect(await now()).toEqual(live);

  await write('paused');
  expect(await now()).toEqual({ strangers: NOWHERE, buyer, console: ['paused', 1500] });
  await write('active');
  expect(await now()).toEqual(live);
  await must(OWNER, 'marketplace_unlist', listing);
  expect(await now()).toEqual({ strangers: NOWHERE, buyer, console: ['unlisted', 1500] });
  await must(OWNER, 'marketplace_relist', listing);
  expect(await now()).toEqual(live);

  await must('admin', 'marketplace_admin_remove_listing', listing);
  expect(await now()).toEqual({
    strangers: NOWHERE,
    buyer: [],
    console: ['admin_removed', 1500],
  });
  await must('admin', 'admin_marketplace_moderate', { ...listing, p_action: 'relist' });
  expect(await now()).toEqual(live);
  await write('removed');
  expect(await now()).toEqual({ strangers: NOWHERE, buyer, console: ['removed', 1500] });
  await rows('update item_unlocks set expires_at = now() where item_id = $1', id);
  expect((await now()).buyer).toEqual([]);
});

const JOB: Kind = {
  module: 'jobs',
  title: 'Yearlong Wiring',
  console: 'admin_jobs_search',
  // The page of a job that is over stays, and says so.
  page: async (id) => {
    const { card } = await ask(STRANGER, 'job_v3_card_detail', { p_card_id: id });
    return card?.status === 'active' ? card.pay_min_paise : undefined;
  },
  list: () => ask(STRANGER, 'job_v3_search_cards', { p_city_id: 'prayagraj', p_q: JOB.title }),
  price: (found) => found.pay_min_paise,
  searched: (found) => (found.extra as Found).pay_min_paise,
  paid: async (id) => {
    const { card, company } = await ask(BUYER, 'job_v3_card_detail', { p_card_id: id });
    return [card?.contact_phone, company?.contact_email];
  },
  record: (found) => [found.status, found.pay_min_paise],
};

test('through a job post’s months its page, the lists, who has unlocked it and the console agree', async () => {
  const user_id = await idOf(OWNER);
  const save = async (contact_email: string) => {
    const named = { company_name: 'Sangam Electric', company_address: '1 Old Road', year_established: 2001 };
    const saved = (await as(OWNER))
      .from('job_company_profiles')
      .upsert({ ...named, user_id, contact_email }, { onConflict: 'user_id' });
    expect((await saved).error).toBeNull();
  };
  const number = (phone: string) => rows('update profiles set phone_e164 = $2 where id = $1', user_id, phone);
  await number('+919876543210');
  await save('old@sangam.test');
  const { id } = await must(OWNER, 'job_v3_create_card', {
    p_city_id: 'prayagraj',
    p_title: JOB.title,
    p_description: 'Wiring the rooms of a school, floor after floor.',
    p_category_group: 'Technicians & Repairs (Blue Collar)',
    p_role: 'Electrician',
    p_employer_type: 'regular',
    p_pay_min_paise: 60_000,
  });
  const card = { p_card_id: id };
  const now = () => standing(JOB, id);
  const pass = (days: number) => letPass('jobs', 'job_cards_v2', 'expires_at', id, days);
  const daysLeft = async () =>
    (
      await rows(
        'select round(extract(epoch from expires_at - now()) / 86400)::int as days from job_cards_v2 where id = $1',
        id,
      )
    )[0]?.days;
  await must(BUYER, 'job_v2_unlock_card', { p_unlock_type: 'job_card', p_target_id: id });
  expect(await now()).toEqual({
    strangers: everywhere(60_000),
    buyer: ['+919876543210', 'old@sangam.test'],
    console: ['active', 60_000],
  });

  await number('+919876500000');
  await save('new@sangam.test');
  const buyer = ['+919876500000', 'new@sangam.test'];
  const live = { strangers: everywhere(60_000), buyer, console: ['active', 60_000] };
  expect(await now()).toEqual(live);

  await (await as(OWNER)).from('job_cards_v2').update({ status: 'filled' }).eq('id', id);
  expect(await now()).toEqual({ strangers: NOWHERE, buyer, console: ['filled', 60_000] });
  await must(OWNER, 'job_v3_repost_card', card);
  expect(await now()).toEqual(live);

  await pass(28);
  await must(OWNER, 'job_v3_repost_card', card);
  expect(await daysLeft()).toBe(32);
  await pass(33);
  const expired = { strangers: NOWHERE, buyer, console: ['expired', 60_000] };
  expect(await now()).toEqual(expired);
  await backend.runJob('expire_job_cards');
  expect(await now()).toEqual(expired);
  await must(OWNER, 'job_v3_repost_card', card);
  expect(await now()).toEqual(live);

  await must('admin', 'admin_jobs_moderate', { ...card, p_action: 'remove' });
  expect(await now()).toEqual({ strangers: NOWHERE, buyer: [], console: ['removed', 60_000] });
  await must('admin', 'admin_jobs_moderate', { ...card, p_action: 'relist' });
  expect(await now()).toEqual(live);
});
