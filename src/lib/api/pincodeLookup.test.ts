/*
 * Runs postal codes through the whole lookup on a test backend, then calls the matcher alone. The
 * backend is started before the module is imported, so the module loads with it already up.
 */
import { afterAll, expect, test } from 'vitest';
import { appBackend } from '../testing';

const backend = await appBackend();
const { matchCity, matchPincodeToCity } = await import('./pincodeLookup');
afterAll(() => backend.close());

test.each([
  [' 211002 ', { ok: true, matchedBy: 'city_name', cityRow: { id: 'prayagraj' }, pincodeData: { pincode: '211002' } }],
  ['211008', { matchedBy: 'district_name', cityRow: { id: 'prayagraj' } }],
  ['110001', { matchedBy: 'partial_city', cityRow: { id: 'delhi' } }],
  ['172114', { ok: true, cityRow: null, pincodeData: { state: 'Himachal Pradesh' } }],
  ['999999', { ok: false, error: 'No results found for this pincode' }],
  ['21100a', { ok: false, error: 'Pincode must be 6 digits' }],
])('matchPincodeToCity(%j)', async (code, expected) => expect(await matchPincodeToCity(code)).toMatchObject(expected));

// `'spiti'.includes('')` is true, so without the guard the row named '' would win the district
// pass.
test('an empty name matches nothing', () => {
  const cities = ['', 'Agra'].map((name) => ({ id: name, name, state_id: 'IN-UP', country_id: 'IN' }));
  expect(matchCity({ city: '', district: 'Spiti' }, cities).cityRow).toBeNull();
});
