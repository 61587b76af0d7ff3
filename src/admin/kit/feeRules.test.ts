/*
 * Holds the list behind isPaid against the prices that the database really computes. For each
 * combination in ROWS it stores one rule with a marker price, runs the pricing query and notes
 * whether the marker comes back. The test fails in both directions: when a row said to be paid
 * moves no price, and when one said to be unpaid does.
 */
import { afterAll, expect, test } from 'vitest';
import { FEE_MODULES, FEE_SIDES } from '@/lib/api/admin/moduleFees';
import { testBackend } from '../../../backend/local/testing';
import { isPaid } from './feeRules';

const backend = await testBackend();
afterAll(() => backend.close());

/**
 * These must be the categories that PRICES asks about. A rule for another one would not show up in
 * the query, and its row would count as unpaid.
 */
const CATEGORY: Record<string, string> = {
  jobs: 'driver',
  marketplace: 'vehicles',
  discover: 'cafe',
  events: 'food',
  rentals: 'vehicles',
};

/** Every price that the backend charges for something of these categories. */
const PRICES = `
  select array[
    fees.gig_post_fee_nc, fees.regular_post_fee_nc, fees.worker_unlock_fee_nc, fees.employer_unlock_fee_nc,
    app_fee_resolve('jobs', 'report', 'default', 'agra', 10),
    (marketplace_quote_city('vehicles', 'chat_unlock', 'agra') ->> 'cost_nc')::integer,
    (marketplace_quote_city('vehicles', 'chat_unlock', 'agra') ->> 'listing_fee_nc')::integer,
    place_unlock_fee('cafe', 'agra'), place_owner_fee('cafe', 'agra'),
    event_unlock_fee('food', 'agra'), event_owner_post_fee('food', 'agra'),
    rental_fee('unlock_listing', 'vehicles', 'car', 'agra'), rental_fee('listing', 'vehicles', 'car', 'agra')
  ] as prices
  from job_fees('agra', 'driver', null) as fees`;

/**
 * Each module is tried on each side with its sample category and with the default. Jobs have a
 * third, `default_regular`.
 */
const ROWS = FEE_MODULES.flatMap((module) =>
  FEE_SIDES.flatMap((side) =>
    [CATEGORY[module] ?? '', 'default', ...(module === 'jobs' ? ['default_regular'] : [])].map((category_id) => ({
      module,
      side,
      category_id,
    })),
  ),
);

test('a fee of the matrix says that nobody pays it exactly where it moves no price', async () => {
  // Starts from an empty table, so that no rule already there can stand before the one being
  // tried.
  await backend.db.query('delete from app_fees');
  const paid = [];
  for (const row of ROWS) {
    await backend.db.query('insert into app_fees (module, side, category_id, fee_nc) values ($1, $2, $3, 777)', [
      row.module,
      row.side,
      row.category_id,
    ]);
    const { rows } = await backend.db.query(PRICES);
    if (rows[0]?.prices.includes(777)) paid.push(row);
    // One rule at a time: if this one stayed, its 777 would be found again for the rows that
    // follow.
    await backend.db.query('delete from app_fees');
  }
  // The order counts in this comparison. Both lists keep that of ROWS, since the loop adds to
  // `paid` as it goes.
  expect(paid).toEqual(ROWS.filter(isPaid));
});
