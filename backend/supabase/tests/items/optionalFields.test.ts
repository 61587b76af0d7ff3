import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { getFormSchema } from '../../../../src/constants/discover/discoverCatalog';
import { correctionOf } from '../../../../src/discover/correction/correction';
import { buildDetailGroups } from '../../../../src/discover/detail/placeDetailFormat';
import { contactAnswers, quickFacts, splitCategoryData } from '../../../../src/discover/detail/placeDetails';
import { unlockPromises as placePromises } from '../../../../src/discover/detail/unlockPromises';
import { ownDetailsOf, pinOf } from '../../../../src/events/detail/ownDetails';
import { unlockPromises as eventPromises } from '../../../../src/events/detail/unlockPromises';
import { unlockPromises as jobPromises } from '../../../../src/jobs/detail/unlockPromises';
import { normalizePlace } from '../../../../src/lib/api/discover/placeRecords';
import { toCityEvent } from '../../../../src/lib/api/events/eventRecords';
import { unlockPromises as marketPromises } from '../../../../src/market/detail/unlockPromises';
import { groupSpecs } from '../../../../src/rentals/detail/specs';
import { unlockPromises as rentalPromises } from '../../../../src/rentals/detail/unlockPromises';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
  await backend.db.query(`update wallets set balance_paise = 5000 where currency = 'NC' and user_id is not null`);
  await backend.db.query(
    `update app_config set value = (case when key like '%cooldown%' then '0' else '100' end)::jsonb
    where key in ('events_daily_post_limit', 'discover_daily_post_limit', 'discover_post_cooldown_minutes')`,
  );
  await backend.db.query(`insert into app_config (key, value) values ('event_corrections_a_day', '100')`);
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
  unlocks?: object;
  /** What the offer promises to somebody who hasn't paid. */
  offer(id: string): Promise<string[]>;
  /** How many promises are kept without any optional field: the chat is one. */
  always: number;
  /** Where others decide on a change: accepts it. */
  accept?(answer: { enrichment_id: string }): Promise<unknown>;
  /** What the owner's form holds, to be changed. */
  form?(id: string): Promise<unknown>;
  /** What the page shows to somebody who has. */
  page(id: string): Promise<unknown>;
  /** Where a post can't be changed: another one, with the field. */
  another?(given: object): Promise<string>;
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
  always: 1,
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
  always: 1,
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
    answers: ['marketplace_edit_listing', { p_fields: { material: 'Cane' } }, 'Cane'],
  },
};

async function eventAs(who: string, id: string) {
  const client: SupabaseClient = await backend.as(`${who}@nuvato.test`);
  return toCityEvent((await client.from('events').select().eq('id', id).single()).data);
}
const detail = (column: string, given: string | string[], promise?: string): Form['fields'][string] => [
  'event_enrich',
  { p_updated_info: { contacts: { [column]: given } } },
  [given].flat().join(),
  promise,
];
let concerts = 0;
const EVENT: Form = {
  id: 'p_event_id',
  async post() {
    const { event_id } = await must(OWNER, 'event_create_owner', {
      p_city_id: 'prayagraj',
      p_category_id: 'music',
      p_title: `Concert ${++concerts}`,
      p_photos: await photos('event-photos'),
      p_neighborhood_id: 'jhunsi',
      p_occurrences: [{ starts_at: new Date(Date.now() + 360_000_000).toISOString() }],
    });
    await must('admin', 'admin_event_moderate', { p_event_id: event_id, p_action: 'approve' });
    return event_id;
  },
  unlock: 'event_unlock_contact',
  always: 0,
  accept: ({ enrichment_id }) =>
    must('admin', 'admin_event_resolve_enrichment', { p_enrichment_id: enrichment_id, p_action: 'approve' }),
  offer: async (id) => eventPromises(await eventAs(STRANGER, id)),
  page: (id) => eventAs(BUYER, id),
  async form(id) {
    const event = await eventAs(OWNER, id);
    return [ownDetailsOf(event), pinOf(event), event.videoUrl];
  },
  fields: {
    name: detail('title', 'Raga Night'),
    description: detail('description', 'Bring a cushion'),
    tags: detail('tags', ['raga']),
    area: detail('neighborhood_id', 'katra'),
    venue: detail('venue_name', 'Gandhi Hall'),
    video: ['event_enrich', { p_video_url: 'http://localhost:1/files/event-photos/a/raga.mp4' }, 'raga.mp4'],
    ages: detail('target_age_buckets', ['55+']),
    occupations: detail('target_occupations', ['retired']),
    address: detail('address', '4 Lake Road', 'ed_lock_address'),
    'maps link': detail('google_maps_url', 'https://maps.test/4', 'ed_lock_address'),
    pin: [
      'event_enrich',
      { p_updated_info: { contacts: { latitude: 25.4567, longitude: 81.8 } } },
      '25.4567',
      'ed_lock_address',
    ],
    phone: detail('contact_phones', ['5550001234'], 'ed_lock_contact'),
    email: detail('contact_email', 'hall@nuvato.test', 'ed_lock_contact'),
    website: detail('contact_website', 'https://hall.test', 'ed_lock_contact'),
    WhatsApp: detail('social_whatsapp', '5550004321', 'ed_lock_social'),
    Instagram: detail('social_instagram', '@the_hall', 'ed_lock_social'),
    Facebook: detail('social_facebook', 'the.hall', 'ed_lock_social'),
    Telegram: detail('social_telegram', '@hall_news', 'ed_lock_social'),
    YouTube: detail('social_youtube', '@hall_films', 'ed_lock_social'),
    parking: detail('parking_info', 'Behind gate 2', 'ed_lock_extras'),
    'dress code': detail('dress_code', 'White', 'ed_lock_extras'),
    'entry fee': detail('entry_fee_text', '₹150'),
    tickets: detail('ticket_url', 'https://tickets.test', 'ed_lock_links'),
    registration: detail('registration_url', 'https://register.test', 'ed_lock_links'),
    'payment link': detail('payment_link', 'https://pay.test', 'ed_lock_links'),
    UPI: detail('upi_id', 'hall@upi', 'ed_lock_links'),
  },
};

async function placeAs(who: string, id: string) {
  const client: SupabaseClient = await backend.as(`${who}@nuvato.test`);
  const { data } = await client.from('discover_places').select('*, discover_doctors (*)').eq('id', id).single();
  return { ...normalizePlace(data), doctors: data.discover_doctors };
}
const correction = (fields: object, shown: string, promise?: string): Form['fields'][string] => [
  'discover_submit_correction',
  { p_correction_type: 'info_update', p_correction_note: 'It is new since today', p_updated_fields: fields },
  shown,
  promise,
];
let shops = 0;
const PLACE: Form = {
  id: 'p_place_id',
  async post() {
    const { place_id } = await must(OWNER, 'discover_create_owner', {
      p_city_id: 'prayagraj',
      p_category_id: 'shopping',
      p_place_name: `Shop ${++shops}`,
      p_address: '12 Mission Road',
      p_photos: await photos('discover-photos'),
      p_neighborhood_id: 'katra',
    });
    await backend.db.query('select decide_place($1, true)', [place_id]);
    return place_id;
  },
  unlock: 'unlock_discover_place',
  always: 1, // the address
  async accept() {
    const { rows } = await backend.db.query(
      `select id from discover_corrections where status = 'pending' and corrector_id = (
      select id from profiles where handle = $1
    )`,
      [OWNER],
    );
    for (const { id } of rows)
      await must('admin', 'admin_discover_resolve_correction', { p_correction_id: id, p_resolution: 'approve' });
  },
  offer: async (id) => placePromises(await placeAs(STRANGER, id)),
  async page(id) {
    const place = await placeAs(BUYER, id);
    const { categoryData, categoryId, priceRange, photos, ...shown } = place;
    const { publicData } = splitCategoryData(categoryData);
    const details = buildDetailGroups(publicData, categoryId, { hasPrice: Boolean(priceRange) });
    return [shown, quickFacts(place, 'en'), details, contactAnswers(place)];
  },
  async form(id) {
    const place = await placeAs(OWNER, id);
    return [correctionOf(place), place.categoryData, place.operatingHours, place.doctors];
  },
  fields: {
    phone: correction({ contact_phones: ['5550001234'] }, '5550001234', 'dd_lock_number'),
    WhatsApp: correction({ whatsapp: '5550004321' }, '5550004321', 'dd_lock_number'),
    email: correction({ email: 'shop@nuvato.test' }, 'shop@nuvato.test', 'dd_lock_links'),
    website: correction({ website: 'https://shop.test' }, 'https://shop.test', 'dd_lock_links'),
    Instagram: correction({ social_instagram: '@the_shop' }, '@the_shop', 'dd_lock_links'),
    Facebook: correction({ social_facebook: 'https://fb.test/shop' }, 'https://fb.test/shop', 'dd_lock_links'),
    YouTube: correction({ social_youtube: 'https://yt.test/shop' }, 'https://yt.test/shop', 'dd_lock_links'),
    X: correction({ social_twitter: '@shop_news' }, '@shop_news', 'dd_lock_links'),
    'owner’s name': correction({ owner_name: 'Sanjay Kesarwani' }, 'Sanjay Kesarwani', 'dd_lock_owner'),
    description: correction({ long_description: 'Since 1962' }, 'Since 1962'),
    tags: correction({ tags: ['handloom'] }, 'handloom'),
    hours: correction({ operating_hours: { monday: { open: '07:15', close: '20:00' } } }, '07:15'),
    offer: correction({ special_offers: 'Diwali: 20% off' }, 'Diwali: 20% off'),
    doctor: ['discover_doctor_upsert', { p_doctor_name: 'Dr. Rao' }, 'Dr. Rao', 'dd_lock_doctors'],
  },
};

const postJob = async (given: object = {}) =>
  (
    await must(OWNER, 'job_v3_create_card', {
      p_city_id: 'prayagraj',
      p_title: 'Rewire a shop',
      p_description: 'Two rooms and a new board.',
      p_category_group: 'Technicians & Repairs (Blue Collar)',
      p_role: 'Electrician',
      ...given,
    })
  ).id;
let bareJob: Promise<string> | undefined; // there is a limit a day
const JOB: Form = {
  id: 'p_target_id',
  post: () => (bareJob ??= postJob()),
  another: postJob,
  unlock: 'job_v2_unlock_card',
  unlocks: { p_unlock_type: 'job_card' },
  always: 2, // the employer's number, and the way to apply
  offer: async (id) =>
    jobPromises(await must(STRANGER, 'job_v3_unlock_quote', { p_unlock_type: 'job_card', p_target_id: id })),
  page: (id) => must(BUYER, 'job_v3_card_detail', { p_card_id: id }),
  fields: {
    pay: ['', { p_pay_max_paise: 731_700 }, '731700'],
    area: ['', { p_neighborhood_id: 'AREA' }, 'AREA'],
    pin: ['', { p_latitude: 25.4567, p_longitude: 81.8 }, '25.4567', 'ujsx_opens_place'],
    hours: ['', { p_work_hours: '11 to 1' }, '11 to 1'],
    benefits: ['', { p_benefits: ['food'] }, 'food'],
    'long description': [
      '',
      { p_description: `${'Two rooms and a new board. '.repeat(12)}Ring twice.` },
      'Ring twice.',
      'ujsx_opens_details',
    ],
  },
};

const CASES = Object.entries({ RENTAL, MARKET, EVENT, PLACE, JOB }).flatMap(([name, form]) =>
  Object.entries(form.fields).map(([field, row]) => [name, field, form, row] as const),
);
test.each(CASES)('%s: the %s is sold only where it is given, and can be given later', async (_, __, form, row) => {
  const areas = await backend.db.query(`select min(id) as id from neighborhoods where city_id = 'prayagraj'`);
  const [edit, given, shown, promise] = JSON.parse(JSON.stringify(row).replaceAll('AREA', areas.rows[0]?.id));
  let id = await form.post();
  const before = await form.offer(id);
  expect(before).toHaveLength(form.always);
  const buyer: SupabaseClient = await backend.as(`${BUYER}@nuvato.test`);
  const unlock = () => buyer.rpc(form.unlock, { [form.id]: id, ...form.unlocks });
  expect(JSON.stringify(await unlock())).toContain(form.always ? '"ok":true' : 'nothing_to_unlock');
  expect(JSON.stringify(await form.page(id))).not.toContain(shown);

  if (form.another) id = await form.another(given);
  else {
    const answer = await must(OWNER, edit, { [form.id]: id, ...given });
    await form.accept?.(answer);
  }
  expect((await form.offer(id)).filter((said) => !before.includes(said))).toEqual(promise ? [promise] : []);
  if (form.another || (promise && !form.always)) await unlock();
  expect(JSON.stringify(await form.page(id))).toContain(shown);
  if (form.form) expect(JSON.stringify(await form.form(id))).toContain(shown);
});

test('a rental’s page shows the answer to every question of its form', async () => {
  const { rows } = await backend.db.query(
    `select distinct field ->> 'key' as key from rental_categories, jsonb_array_elements(questions) as field`,
  );
  const answers = Object.fromEntries(rows.map(({ key }) => [key, 'x']));
  expect(groupSpecs(null, answers, 'en').others.map(({ key }) => key)).toEqual(Object.keys(answers));
});

test('every question of a place’s form can be answered later, and each answer taken away again', async () => {
  const id = await PLACE.post();
  const answer = async (fields: object) => {
    const [edit, given] = correction(fields, '');
    await must(OWNER, edit, { p_place_id: id, ...given });
    await PLACE.accept?.({ enrichment_id: '' });
    return (await placeAs(OWNER, id)).categoryData;
  };
  const questions = getFormSchema('shopping', 'owner').filter(({ key, type }) => key !== 'phone' && type !== 'hours');
  const answers = Object.fromEntries(
    questions.map(({ key, type, options }) => {
      const choice = options?.[0]?.value;
      return [key, type === 'boolean' ? true : type === 'multiselect' ? [choice] : (choice ?? 'x')];
    }),
  );
  expect(Object.keys(answers)).toContain('price_range');
  expect(await answer(answers)).toEqual(answers);
  const emptied = Object.fromEntries(questions.map(({ key, type }) => [key, type === 'multiselect' ? [] : '']));
  expect(await answer(emptied)).toEqual({});
});
