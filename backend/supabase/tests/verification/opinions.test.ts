/*
 * Checks that an average counts raters and not deals. One transaction fills the rating tables of
 * three modules from the same ten made-up deals, and the test then reads the summary of the person
 * and the averages of the listing and the rental item.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const rows = async (sql: string, ...values: unknown[]) => (await backend.db.query(sql, values)).rows;

/** Three buyers leave 2 of 10, and a friend who has dealt seven times leaves 10 each time. */
const OPINIONS = `
  create temporary table opinions as
  select gen_random_uuid() as deal, people.ids[least(n, 4)] as rater, people.ids[5] as rated, case when n < 4 then 2 else 10 end as score,
    (select id from market_listings order by id limit 1) as listing, (select id from rental_items order by id limit 1) as item
  from generate_series(1, 10) as n, (select array(select id from profiles order by id limit 5) as ids) as people;`;

// The raters' own averages are 2, 2, 2 and 10, which makes 16 / 4 = 4 of 10. Counting deals
// instead would give (3 × 2 + 7 × 10) / 10 = 7.6.
test('a friend who has dealt seven times is one opinion among four, for people and for what they offer', async () => {
  // Without the deals' own rules: only their ratings matter here.
  await rows(`
    begin; set local session_replication_role = replica; ${OPINIONS}
    delete from marketplace_ratings; delete from rental_person_ratings; delete from rental_product_ratings; delete from job_ratings_v2;
    insert into marketplace_offers (id, listing_id, buyer_id, seller_id, listing_price_inr, offered_price_inr, status)
    select deal, listing, rater, rated, 100, 100, 'completed' from opinions;
    insert into rental_person_ratings (request_id, rater_id, rated_id, score) select deal, rater, rated, score from opinions;
    insert into rental_product_ratings (request_id, rater_id, item_id, condition_score) select deal, rater, item, score / 2 from opinions;
    insert into job_ratings_v2 (engagement_id, rating_direction, rater_id, rated_id, scores, overall_score, is_visible)
    select deal, 'employer_rates_worker', rater, rated, jsonb_build_object('skill', score), score, true from opinions;
    set local session_replication_role = default;
    insert into marketplace_ratings (offer_id, listing_id, rater_id, rated_user_id, overall)
    select deal, listing, rater, rated, score from opinions;
    create table seen as select distinct rated, listing, item from opinions;
    commit`);
  // `seen` is an ordinary table, since it is read after the commit, outside the transaction that
  // made it.
  const [{ modules, listing, item } = {}] = await rows(`
    select get_user_rating_summary(rated) -> 'modules' as modules, rating_avg::float as listing, avg_rating::float as item
    from seen join market_listings on market_listings.id = listing join rental_listings on rental_listings.id = item`);
  // The 4 of 10 is 2 of 5 here. `count` still tells all ten ratings, although the average weighs
  // only four people.
  for (const module of ['marketplace', 'rentals', 'jobs'])
    expect(modules[module], module).toMatchObject({ avg_5: 2, count: 10 });
  // Both stay on the scale of ten, even though the item's scores were entered as halves, 1 and 5.
  expect([listing, item]).toEqual([4, 4]);
});
