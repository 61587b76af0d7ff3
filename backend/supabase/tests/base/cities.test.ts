/*
 * Checks the stored states, cities and neighbourhoods, and how a resident's home neighbourhood
 * depends on the home city. Guest, admin and resident each go through the client, so the tests see
 * what such a caller may read. The last test leaves the resident's home city changed to Indore.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test('every state has a city, and every city a place in India and a name in Hindi, as its neighbourhoods have', async () => {
  const { data: states } = await backend.guest().from('states').select('name, name_hi, cities (id)');
  expect(states).toHaveLength(36);
  expect(states?.filter(({ cities }) => !cities.length)).toEqual([]);
  const { data: cities } = await backend.guest().from('cities').select();
  expect(cities?.length).toBeGreaterThan(500);
  // A name must consist of Devanagari letters, spaces and hyphens, and a missing one fails, since
  // the pattern wants at least one character. A missing coordinate becomes 0, which lies outside
  // the bounds.
  const wrong = cities?.filter(({ name_hi, center_lat, center_lng }) => {
    const [lat, lng] = [Number(center_lat), Number(center_lng)];
    return !/^[\u0900-\u097f -]+$/.test(name_hi ?? '') || lat < 8 || lat > 36 || lng < 68 || lng > 98;
  });
  expect(wrong).toEqual([]);
  const { data: unnamed } = await backend.guest().from('neighborhoods').select('id').is('name_hi', null);
  expect(unnamed).toEqual([]);
});

test('the names of state and country read like columns', async () => {
  const admin = await backend.as('admin@nuvato.test');
  const { data } = await admin.from('cities').select('name, state, country').eq('id', 'prayagraj');
  expect(data).toEqual([{ name: 'Prayagraj', state: 'Uttar Pradesh', country: 'India' }]);
});

test('a home neighbourhood lies in the home city, and goes when that changes', async () => {
  const asha = await backend.as('resident@nuvato.test');
  const choose = async (p_neighborhood_id: string) =>
    (await asha.rpc('quiz_save_home_neighborhood', { p_neighborhood_id })).data;
  const own = asha.from('my_profile');
  const home = async () => (await own.select('id, home_neighborhood_id').single()).data;

  expect(await choose('katra')).toEqual({ ok: true });
  const refusal = { ok: false, error: 'neighborhood_not_in_home_city' };
  // A neighbourhood of another city and one that does not exist get the same refusal, and the
  // earlier choice stays.
  expect([await choose('indore_rajwada'), await choose('nowhere')]).toEqual([refusal, refusal]);
  const before = await home();
  expect(before?.home_neighborhood_id).toBe('katra');
  // Only the city is sent. The database itself has to clear the neighbourhood, which would
  // otherwise lie in the wrong city.
  await own.update({ home_city_id: 'indore' }).eq('id', before?.id ?? '');
  expect((await home())?.home_neighborhood_id).toBeNull();

  // Postgres reports 42501 when a privilege is lacking, so a guest is stopped before the procedure
  // can answer with a refusal of its own.
  const guest = await backend.guest().rpc('quiz_save_home_neighborhood', { p_neighborhood_id: 'katra' });
  expect(guest.error?.code).toBe('42501');
});
