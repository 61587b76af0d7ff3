import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { earlier } from '../community/earlier';

export const [SELLER, BUYER, RIVAL, STRANGER] = ['sanjay_kesar', 'neha_agarwal', 'aisha_rizvi', 'alok_shukla'];
export const PHOTOS = ['a', 'b', 'c'].map((name) => `http://localhost:1/files/marketplace-photos/someone/${name}.jpg`);

/** A backend in which everybody has credits and room to post, and the deeds that the market's tests share. */
export function openMarket() {
  let backend: TestBackend;
  beforeAll(async () => {
    backend = await testBackend();
    await set('marketplace_daily_post_limit', 1000);
    await set('conversations_a_day', 1000);
    await set('marketplace_max_active_listings_per_city', 1000);
    await rows(`update wallets set balance_paise = 100000 where currency = 'NC' and user_id is not null`);
  });
  afterAll(() => backend.close());

  const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
  const one = async (sql: string, ...values: unknown[]) => Object.values((await rows(sql, ...values))[0] ?? {})[0];
  const set = (key: string, value: number) => rows('select config_set_num($1, $2)', key, value);
  const as = (handle: string): Promise<SupabaseClient> => backend.as(`${handle}@nuvato.test`);
  const balance = async (handle: string) =>
    Number(
      await one(
        'select balance_paise from wallets, profiles where handle = $1 and wallets.id = user_wallet(profiles.id)',
        handle,
      ),
    );

  /** The reply of `marketplace_<name>`, or the code with which it refused. */
  async function call(handle: string, name: string, args: object = {}) {
    const { data, error } = await (await as(handle)).rpc(`marketplace_${name}`, args);
    return error ? error.message.split(':')[0] : data;
  }
  const list = (more: object = {}, seller = SELLER): Promise<string> =>
    call(seller, 'create_listing', {
      p_city_id: 'prayagraj',
      p_title: 'Chair',
      p_category_id: 'furniture_decor',
      p_price_inr: 1517,
      p_images: PHOTOS,
      ...more,
    });
  async function offer(listing: string, buyer = BUYER, more: object = {}): Promise<string> {
    await call(buyer, 'unlock_chat', { p_listing_id: listing });
    return call(buyer, 'offer_from_chat', { p_listing_id: listing, p_offered_price: 1000, ...more });
  }
  const accept = (id: string, price = 1000) => call(SELLER, 'accept_offer', { p_offer_id: id, p_seen_price: price });
  const confirm = (id: string) =>
    Promise.all([BUYER, SELLER].map((who) => call(who, 'offer_complete', { p_offer_id: id })));
  const status = (id: string) => one('select status from marketplace_offers where id = $1', id);

  /** So many days go by for one offer, and the clock's jobs run whenever `leap` of them are over. */
  async function letPass(id: string, days: number, leap = 1) {
    for (let passed = 0; passed < days; passed += leap) {
      await earlier(backend.db, 'marketplace_offers', 'id', id, leap);
      for (const table of ['marketplace_messages', 'marketplace_disputes'])
        await earlier(backend.db, table, 'offer_id', id, leap);
      for (const job of [
        ...['expire_market_offers', 'review_market_disputes', 'dismiss_market_disputes'],
        ...['remind_of_market_deadlines', 'end_silent_market_deals'],
      ])
        await backend.runJob(job);
    }
  }

  return { backend: () => backend, letPass, rows, one, set, as, balance, call, list, offer, accept, confirm, status };
}
