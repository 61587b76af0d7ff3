/*
 * Takes a seeded listing of each module down as an administrator, brings it back, and compares its
 * row with the one read beforehand. The case table supplies the SQL that picks and re-reads the
 * listing and the two procedures to call, so a single test body serves the five modules. The cases
 * share one database, and the market and rentals picks write to it, pausing an active listing
 * first so that a paused state has to survive the round trip.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

// biome-ignore lint/suspicious/noExplicitAny: rows of any table
type Answer = any;
let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const rows = async (text: string, values?: unknown[]) => (await backend.db.query(text, values)).rows as Answer[];

// Each module's own take-down, by the console's procedures, on something of the seed that its owner had live or paused.
const CASES = [
  {
    module: 'discover',
    pick: `select id, status, subscription_end as paid from places where status = 'live' and poster_type = 'owner' and subscription_end > now() + interval '2 days' limit 1`,
    now: 'select status, subscription_end as paid from places where id = $1',
    down: ['admin_moderate_discover', 'p_place_id', 'remove'],
    up: ['admin_moderate_discover', 'p_place_id', 'relist'],
  },
  {
    module: 'events',
    pick: `select id, status from city_events where status = 'live' and last_occurrence_end > now() + interval '1 day' limit 1`,
    now: 'select status from city_events where id = $1',
    down: ['admin_event_moderate', 'p_event_id', 'remove'],
    up: ['admin_event_moderate', 'p_event_id', 'relist'],
  },
  {
    module: 'market',
    pick: `update market_listings set status = 'paused' where id = (select id from market_listings where status = 'active' and seller_id is not null order by id limit 1) returning id, status`,
    now: 'select status from market_listings where id = $1',
    down: ['marketplace_admin_remove_listing', 'p_listing_id'],
    up: ['admin_marketplace_moderate', 'p_listing_id', 'relist'],
  },
  {
    module: 'rentals',
    pick: `update rental_items set is_active = false where id = (select id from rental_items where is_active and taken_down_at is null and active_until > current_date + 2 order by id limit 1) returning id, is_active, active_until::text as paid`,
    now: 'select is_active, active_until::text as paid from rental_items where id = $1',
    down: ['admin_rentals_moderate', 'p_item_id', 'unlist'],
    up: ['admin_rentals_moderate', 'p_item_id', 'relist'],
  },
  {
    module: 'jobs',
    pick: `select id, status, expires_at as paid from job_cards_v2 where status = 'active' and expires_at > now() + interval '2 days' order by id limit 1`,
    now: 'select status, expires_at as paid from job_cards_v2 where id = $1',
    down: ['admin_jobs_moderate', 'p_card_id', 'remove'],
    up: ['admin_jobs_moderate', 'p_card_id', 'relist'],
  },
];

test.each(CASES)('$module: what staff bring back stands as its owner had left it, who is told once', async (one) => {
  const admin = await backend.as('admin@nuvato.test');
  // What the pick returns besides the id is the expected end state. A pick that finds nothing
  // leaves undefined to destructure, so the case fails instead of passing on no data.
  const [{ id, ...before }] = await rows(one.pick);
  const [{ poster_id: owner }] = await rows('select poster_id from module_entries where id = $1', [id]);
  const standing = async () => (await rows('select reputation, trust_rank from profiles where id = $1', [owner]))[0];
  const hadBefore = await standing();
  // The third element is optional: for market's take-down the spread adds nothing, and the
  // arguments are just { p_listing_id: id }.
  const call = async ([name, key, action]: string[]) => {
    const { data, error } = await admin.rpc(
      name as never,
      { [key as string]: id, ...(action && { p_action: action }) } as never,
    );
    expect(error).toBeNull();
    // A reply without an ok field counts as success; only an explicit ok: false fails here.
    expect((data as { ok?: boolean } | null)?.ok ?? true).toBe(true);
  };

  await call(one.down);
  // Checked between the two calls, because the comparison of the row further down would also hold
  // if neither call had done anything.
  expect((await rows('select is_current from module_entries where id = $1', [id]))[0].is_current).toBe(false);
  await call(one.up);

  // The paid-until time is split off since it may come back later than it was, while the other
  // columns must match exactly. Events and market select no such column, so their check is
  // skipped.
  const [{ paid, ...after }] = await rows(one.now, [id]);
  const { paid: paidBefore, ...stood } = before as { paid?: string };
  expect(after).toEqual(stood);
  if (paidBefore) expect(+new Date(paid)).toBeGreaterThanOrEqual(+new Date(paidBefore));
  expect(await standing()).toEqual(hadBefore);
  // The select names no columns, as only the number of rows matters: none means the owner was not
  // told, two means told twice.
  const told = await rows(
    `select from notifications where user_id = $1 and action_data ->> 'deep_link' like '%' || $2
       and translations #>> '{en,title}' like '%back on the list'`,
    [owner, id],
  );
  expect(told).toHaveLength(1);
});
