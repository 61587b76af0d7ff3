import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { unlockPromises as marketPromises } from '../../../../src/market/detail/unlockPromises';
import { groupSpecs } from '../../../../src/rentals/detail/specs';
import { unlockPromises as rentalPromises } from '../../../../src/rentals/detail/unlockPromises';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
  await backend.db.query(`update wallets set balance_paise = 5000 where currency = 'NC' and user_id is not null`);
});
afterAll(() => backend.close());

const [OWNER, BUYER, STRANGER] = ['sanjay_kesar', 'neha_agarwal', 'alok_shukla'];
async function must(who: string, name: string, args: object) {
  const client: SupabaseClient = await backend.as(`${who}@nuvato.test`);
  const { data, error } = await client.rpc(name, args);
  expect(error ?? data?.error, name).toBeFalsy();
  return data;
}
async function photos(bucket: string) {
  const { rows } = await backend.db.query('select id from profiles where handle = $1', [OWNER]);
  return ['a', 'b', 'c'].map((name) => `http://localhost:1/files/${bucket}/${rows[0]?.id}/${name}.jpg`);
}

type Form = {
  /** The parameter that names a post. */
  id: string;
  /** Posts with nothing but what the form insists on. */
  post(): Promise<string>;
  unlock: string;
  /** What the offer promises to somebody who hasn't paid. */
  offer(id: string): Promise<string[]>;
  /** What the page shows to somebody who has. */
  page(id: string): Promise<unknown>;
  /** An optional field: how its owner fills it later, what then shows, and what the offer adds. */
  fields: Record<string, [edit: string, given: object, shown: string, promise?: string]>;
};

const RENTAL: Form = {
  id: 'p_item_id',
  post: async () =>
    (
      await must(OWNER, 'rentals_create_item_v2', {
        p_category: 'residential',
        p_subcategory: 'flat_rental',
        p_title: 'Flat',
        p_photos: await photos('rental-photos'),
        p_price_per_day_paise: 700_000,
        p_city_id: 'prayagraj',
      })
    ).item_id,
  unlock: 'rentals_unlock_contact',
  offer: async (id) => rentalPromises(await must(STRANGER, 'rentals_item_detail', { p_item_id: id }), 'en'),
  async page(id) {
    const item = await must(BUYER, 'rentals_item_detail', { p_item_id: id });
    return [item.pickup_location, item.terms_text, item.address_fuzzy_lat, groupSpecs(null, item.specifications, 'en')];
  },
  fields: {
    'pickup place': [
      'rentals_edit_item',
      { p_pickup_location: '4 Lake Road' },
      '4 Lake Road',
      'The exact pickup location (needs Level 2)',
    ],
    pin: ['rentals_edit_item', { p_moves_pin: true, p_lat: 25.4, p_lng: 81.8 }, '25.'],
    answers: [
      'rentals_edit_item',
      { p_specifications: { rules: 'No smoking' } },
      'No smoking',
      '1 more detail about this listing',
    ],
    terms: ['rentals_edit_item', { p_terms_text: 'Bring an ID' }, 'Bring an ID'],
  },
};

const MARKET: Form = {
  id: 'p_listing_id',
  post: async () =>
    must(OWNER, 'marketplace_create_listing', {
      p_city_id: 'prayagraj',
      p_title: 'Chair',
      p_category_id: 'furniture_decor',
      p_images: await photos('marketplace-photos'),
    }),
  unlock: 'marketplace_unlock_chat',
  offer: async (id) =>
    marketPromises((await must(STRANGER, 'marketplace_get_listing_detail', { p_listing_id: id })).listing, 'en'),
  page: (id) => must(BUYER, 'marketplace_get_listing_detail', { p_listing_id: id }),
  fields: {
    price: ['marketplace_edit_listing', { p_price_inr: 7317 }, '7317', 'The exact price'],
    'meeting place': ['marketplace_edit_listing', { p_pickup_location: 'Neem tree' }, 'Neem tree', 'The meeting place'],
    pin: [
      'marketplace_edit_listing',
      { p_moves_pin: true, p_latitude: 25.4567, p_longitude: 81.8 },
      '25.4567',
      'The exact address on the map',
    ],
    phone: ['marketplace_set_listing_contact', { p_contact_phone: '5550001234' }, '5550001234', 'The phone number'],
    area: ['marketplace_edit_listing', { p_neighborhood_id: 'AREA' }, 'AREA'],
  },
};

const CASES = Object.entries({ RENTAL, MARKET }).flatMap(([name, form]) =>
  Object.entries(form.fields).map(([field, row]) => [name, field, form, row] as const),
);
test.each(CASES)('%s: the %s is sold only where it is given, and can be given later', async (_, __, form, row) => {
  const areas = await backend.db.query(`select min(id) as id from neighborhoods where city_id = 'prayagraj'`);
  const [edit, given, shown, promise] = JSON.parse(JSON.stringify(row).replaceAll('AREA', areas.rows[0]?.id));
  const id = await form.post();
  const before = await form.offer(id);
  expect(before).toHaveLength(1); // the chat
  await must(BUYER, form.unlock, { [form.id]: id });
  expect(JSON.stringify(await form.page(id))).not.toContain(shown);

  await must(OWNER, edit, { [form.id]: id, ...given });
  expect((await form.offer(id)).filter((said) => !before.includes(said))).toEqual(promise ? [promise] : []);
  expect(JSON.stringify(await form.page(id))).toContain(shown);
});

test('a rental’s page shows the answer to every question of its form', async () => {
  const { rows } = await backend.db.query(
    `select distinct field ->> 'key' as key from rental_categories, jsonb_array_elements(questions) as field`,
  );
  const answers = Object.fromEntries(rows.map(({ key }) => [key, 'x']));
  expect(groupSpecs(null, answers, 'en').others.map(({ key }) => key)).toEqual(Object.keys(answers));
});
