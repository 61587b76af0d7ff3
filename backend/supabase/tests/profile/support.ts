import { randomUUID } from 'node:crypto';
import { afterAll } from 'vitest';
import { testBackend } from '../../../local/testing';

export const person = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;

/** A backend, and deals of each module between any two people, put straight into the state that a test needs. */
export async function openDeals() {
  const backend = await testBackend();
  afterAll(() => backend.close());
  const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;
  const added = async (sql: string, ...values: unknown[]): Promise<string> =>
    (await rows(`${sql} returning id`, ...values))[0]?.id;

  async function stranger() {
    const id = randomUUID();
    await rows(
      `insert into auth.users (id, email, encrypted_password, email_confirmed_at, aud, role)
       select $1, $2, encrypted_password, now(), aud, role from auth.users where id = $3`,
      id,
      `${id}@nuvato.test`,
      person(1),
    );
    await rows(`update profiles set created_at = now() - interval '9 days', verification_level = 1 where id = $1`, id);
    return id;
  }
  const listing = (seller: string) =>
    added(
      `insert into market_listings (seller_id, city_id, title, category_id, category_label, price_inr, quantity_total)
       select $1, city_id, 'Brass lamp', category_id, category_label, 500, 9 from market_listings limit 1`,
      seller,
    );
  const rentalItem = (owner: string) =>
    added(
      `insert into rental_items (owner_id, category, city_id, title, photos, description_text, pricing_unit, price_per_day_paise)
       select $1, category, city_id, 'Ladder', '{}', 'Ask for Ramesh', 'day', 100 from rental_items limit 1`,
      owner,
    );
  const deal = {
    marketplace_offers: async (seller: string, buyer: string, status = 'accepted') =>
      added(
        `insert into marketplace_offers (listing_id, seller_id, buyer_id, status, offered_price_inr, listing_price_inr)
         values ($1, $2, $3, $4, 500, 500)`,
        await listing(seller),
        seller,
        buyer,
        status,
      ),
    rental_requests: async (owner: string, renter: string, status = 'active') =>
      added(
        `insert into rental_requests (
           item_id, owner_id, renter_id, status, pricing_unit, flow_bucket, unit_price_paise, qty_units, total_rent_paise,
           deposit_amount_paise, deposit_mode, payment_mode
         ) values ($1, $2, $3, $4, 'day', 'short_term', 100, 1, 100, 0, 'none', 'direct')`,
        await rentalItem(owner),
        owner,
        renter,
        status,
      ),
    job_engagements: (employer: string, worker: string, status = 'active') =>
      added(
        `insert into job_engagements (employer_id, worker_id, status, category_group, role) values ($1, $2, $3, 'Trades', 'Mason')`,
        employer,
        worker,
        status,
      ),
  };
  const complete = (table: keyof typeof deal, id: string) =>
    rows(
      `update ${table} set status = 'completed', ${
        {
          rental_requests: 'renter_completed = true, owner_completed = true, closed_at',
          marketplace_offers: 'buyer_confirmed = true, seller_confirmed = true, completed_at',
          job_engagements: 'employer_confirmed = true, worker_confirmed = true, completed_at',
        }[table]
      } = now() where id = $1`,
      id,
    );
  const rateSale = (offer: string, by: string, of: string, score: number) =>
    rows(
      `insert into marketplace_ratings (offer_id, listing_id, rater_id, rated_user_id, overall)
       select id, listing_id, $2, $3, $4 from marketplace_offers where id = $1`,
      offer,
      by,
      of,
      score,
    );
  return { backend, rows, stranger, listing, rentalItem, deal, complete, rateSale };
}

export const DEAL_TABLES = ['rental_requests', 'marketplace_offers', 'job_engagements'] as const;
