/*
 * Tests the monthly earnings recap against the seeded pool rewards. The first test reads it
 * unchanged; the second alters profiles and shares, so it has to stay last.
 */
import { expect, test } from 'vitest';
import { homeBackend } from './support';

const { call, sql } = homeBackend();
type Promo = {
  top_earners: { rank: number; name: string | null; inr: number }[];
  city_last_month_inr: number;
  me: unknown;
};
const promo = (who: string, p_city_id = 'prayagraj') => call<Promo>(who, 'get_city_earning_promo', { p_city_id });

test('the recap tells what the ledger paid for last month', async () => {
  // The expected sum comes from the ledger itself, in rupees, so other seed amounts don't break
  // the test. A reward belongs to last month when the month after its key is the current one.
  const [paid] = await sql(`select sum(amount_paise) / 100.0 as rupees from wallet_transactions
    where tx_type = 'pool_reward' and month_after(meta ->> 'month_key') = india_month()`);
  const seen = await promo('guest');
  expect(seen).toMatchObject({
    has_data: true,
    city_last_month_inr: Number(paid?.rupees),
    city_earners_count: 12,
    me: null,
  });
  expect(seen.top_earners.map(({ rank }) => rank)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  // The list stops at ten of twelve earners; who ranks lower still learns their own place.
  expect((await promo('farheen_k')).me).toMatchObject({ rank: 12 });
  expect(await promo('guest', 'lucknow')).toMatchObject({ has_data: false, top_earners: [] });
});

test("an earner whose profile isn't public has neither name nor picture, and an unpaid share doesn't count", async () => {
  const [best, second] = (await promo('guest')).top_earners;
  // A picture is set as well, so a null one proves that it is hidden.
  await sql(
    `update profiles set profile_visibility = 'friends', avatar_url = 'https://a.test/a.jpg' where full_name = $1`,
    [best?.name],
  );
  await sql(`update pool_shares set paid_at = null where user_id = (select id from profiles where full_name = $1)`, [
    second?.name,
  ]);
  const seen = await promo('guest');
  expect(seen.top_earners[0]).toMatchObject({ name: null, avatar_url: null, inr: best?.inr });
  expect(seen).toMatchObject({ city_earners_count: 11 });
});
