import type { Page } from 'playwright-core';
import type { App } from '../support/app';

export const OWNER = 'vikram_singh@nuvato.test';
export const RENTER = 'sanjay_kesar@nuvato.test';

/** Ticks the notice before a risky step, and goes on. */
export async function agree(page: Page) {
  const ticks = page.getByRole('checkbox');
  await ticks.first().click();
  await ticks.last().click();
  await page.getByRole('button', { name: /I agree, go on|सहमत हूँ, आगे बढ़ें/ }).click();
  await ticks.first().waitFor({ state: 'hidden' });
}

/** What the tests of rentals prepare without a screen. */
export function rentalDeals(app: App) {
  const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;

  async function call(email: string, name: string, parameters: object) {
    const { data, error } = await (await app.backend.as(email)).rpc(name as never, parameters as never);
    if (error) throw new Error(error.message);
    return data as Record<string, string>;
  }

  async function post(email: string, listing: object) {
    const [owner] = await sql('select id from auth.users where email = $1', email);
    const { item_id } = await call(email, 'rentals_create_item_v2', {
      p_photos: [1, 2, 3].map((n) => `${app.backend.url}/files/rental-photos/${owner?.id}/${n}.jpg`),
      p_price_per_day_paise: 50_000,
      p_city_id: 'prayagraj',
      p_neighborhood_id: (await sql(`select id from neighborhoods where city_id = 'prayagraj'`))[0]?.id,
      p_duration_months: 1,
      ...listing,
    });
    return item_id;
  }

  /** A camera at ₹500 a day with a deposit of ₹2,000, asked for three days. */
  async function requestCamera(title: string, depositPaise = 200_000) {
    const item_id = await post(OWNER, {
      p_category: 'electronics',
      p_subcategory: 'camera',
      p_title: title,
      p_security_deposit_paise: depositPaise,
    });
    await call(RENTER, 'rentals_unlock_contact', { p_item_id: item_id });
    const [days] = await sql('select (india_day() + 1)::text as p_start_date, (india_day() + 4)::text as p_end_date');
    return (await call(RENTER, 'rentals_request_create_v2', { p_item_id: item_id, ...days })).request_id;
  }

  return { sql, call, post, requestCamera };
}
