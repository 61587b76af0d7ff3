/*
 * Runs the real search and view of four modules against a test backend, to check that a live item
 * reads HIDDEN once it is pulled.
 */
import { afterAll, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../../../backend/local/testing';
import { ANY_ONE } from './listings';

/**
 * The imports below are dynamic because static ones would be evaluated before the backend is up.
 */
const backend = await appBackend();
const { supabase } = await import('@/lib/supabase');
const { EVENT_LISTINGS } = await import('../../events/eventListings');
const { JOB_LISTINGS } = await import('../../jobs/jobListings');
const { PLACE_LISTINGS } = await import('../../places/placeListings');
const { RENTAL_LISTINGS } = await import('../../rentals/rentalListings');
afterAll(() => backend.close());

test.each([
  ['discover', PLACE_LISTINGS],
  ['events', EVENT_LISTINGS],
  ['jobs', JOB_LISTINGS],
  ['rentals', RENTAL_LISTINGS],
] as const)('of %s, what a fraud case hides is not called live', async (module, { search, view }) => {
  await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: PASSWORD });
  const { rows } = await backend.db.query('select item_id from live_items where module = $1 order by item_id limit 1', [
    module,
  ]);
  const listingId = rows[0]?.item_id;
  // Reads the label as the admin list would show it. A listing that isn't found gives an empty
  // array, which the last expectation refuses.
  const status = async () => {
    const found = await search({ ...ANY_ONE, cityId: null, listingId });
    return found.rows.map((row) => view(row as never).status.label);
  };
  // Checked before the pull as well, so that the label is known to come from it.
  expect(await status()).not.toEqual(['HIDDEN']);
  await backend.db.query('select set_pulled($1, $2, true)', [module, listingId]);
  expect(await status()).toEqual(['HIDDEN']);
});
