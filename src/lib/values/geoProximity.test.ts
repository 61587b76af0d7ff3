/*
 * Checks how near a city's centre the phone is judged to be, and when it is asked for its position
 * at all. A stubbed browser geolocation plays the phone, while a test backend holds the cities and
 * the consent records. The stub is shared by the tests, so its reply is set where one is needed,
 * and its recorded calls are cleared before a test claims that none was made.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

let backend: Awaited<ReturnType<typeof appBackend>>;
let geo: typeof import('./geoProximity');
const getCurrentPosition = vi.fn();
beforeAll(async () => {
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } });
  backend = await appBackend();
  await backend.db.query(`update cities set center_lat = 25, center_lng = 81 where id = 'prayagraj'`);
  // One missing coordinate is enough for a city to count as having no centre.
  await backend.db.query(`update cities set center_lat = null where id = 'agra'`);
  // Imported only now, so that the module and what it loads start with the stub and the backend in
  // place.
  geo = await import('./geoProximity');
});
afterAll(() => backend.close());

// The radius is compared before rounding: 0.45 degrees of latitude are about 50.04 km, which reads
// as 50 and is still outside.
test.each([
  [25, 81.2, true, 20.2],
  [26, 81, false, 111.2],
  [25.45, 81, false, 50],
])('at %d, %d', async (latitude, longitude, isNearby, distanceKm) => {
  const coords = { latitude, longitude, accuracy: 12 };
  getCurrentPosition.mockImplementation((found) => found({ coords }));
  expect(await geo.checkCityProximity('prayagraj')).toEqual({ isNearby, distanceKm, geoVerified: true, coords });
});

test('nobody is asked where they are for a city without a centre', async () => {
  getCurrentPosition.mockClear();
  const unknown = { isNearby: null, distanceKm: null, geoVerified: false, coords: null };
  expect(await geo.checkCityProximity('agra')).toEqual(unknown);
  expect(getCurrentPosition).not.toHaveBeenCalled();
  getCurrentPosition.mockImplementation((_, fail) => fail({ code: 1 }));
  expect(await geo.checkCityProximity('prayagraj')).toEqual(unknown);
});

test('who has taken back the consent to their location is not located, and nobody else is held back', async () => {
  const { supabase } = await import('../supabase');
  const { setConsent } = await import('../api/consent');
  const coords = { latitude: 25, longitude: 81, accuracy: 12 };
  getCurrentPosition.mockImplementation((found) => found({ coords }));
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
  const locate = () => geo.getCurrentPosition({ askPermission: true });

  // Without a record nobody has refused, so the position is given; a stored false withholds it.
  await backend.db.query(`delete from consent_records where category = 'location'`);
  expect(await locate()).toEqual(coords);
  await setConsent({ category: 'location', value: false });
  getCurrentPosition.mockClear();
  expect(await locate()).toBeNull();
  expect(getCurrentPosition).not.toHaveBeenCalled();
  await setConsent({ category: 'location', value: true });
  expect(await locate()).toEqual(coords);

  // Whether they have can't be told: the position stays on the phone.
  backend.cut();
  expect(await locate()).toBeNull();
  backend.mend();
});
