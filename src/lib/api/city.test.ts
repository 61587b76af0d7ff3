import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { appBackend } from '../testing';

const backend = await appBackend();
const { fetchAllCities, fetchCityById, fetchCityNames, listNeighborhoodsForCity } = await import('./city');
const { neighborhoodStore, neighborhoodsOf } = await import('./neighborhoods');
const { getCityNameById, listCitiesByState, listCountries, listNeighborhoodsByCity, listStates } = await import(
  './geo'
);
afterAll(() => backend.close());

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
beforeEach(() => {
  warn.mockClear();
  backend.requests.length = 0;
});

test('cities come by name with their states, all of them for the picker', async () => {
  const cities = await fetchAllCities({ limit: 800 });
  expect(cities[0]?.name).toBe('Abohar');
  expect(cities.at(-1)).toEqual({
    id: 'zirakpur',
    name: 'Zirakpur',
    name_hi: 'ज़ीरकपुर'.normalize('NFC'),
    other_names: null,
    country_id: 'IN',
    state_id: 'IN-PB',
    state_name: 'Punjab',
    state_name_hi: 'पंजाब',
    state_code: 'PB',
  });
  expect(await fetchCityById('zirakpur')).toEqual(cities.at(-1));
  expect(await fetchAllCities()).toHaveLength(500);
});

test('names of cities are read once, at most 200 at a time', async () => {
  const cities = await fetchAllCities({ limit: 250 });
  const ids = ['', ...cities.map(({ id }) => id), 'agra', null, 'atlantis'];
  backend.requests.length = 0;
  expect((await fetchCityNames(ids)).size).toBe(200);
  const names = await fetchCityNames(ids);
  expect([names.size, names.get('agra'), names.has('atlantis')]).toEqual([250, 'Agra', false]);
  expect((await fetchCityNames(['agra', 'agra'], 'hi')).get('agra')).toBe('आगरा');
  await fetchCityNames(['', undefined]);
  expect(backend.requests).toHaveLength(2);
});

test('a list of cards reads the names of its city’s neighbourhoods once, and again after a failure', async () => {
  await backend.db.query('revoke select on neighborhoods from anon');
  await expect(neighborhoodsOf('lucknow')).rejects.toThrow('permission denied');
  await backend.db.query('grant select on neighborhoods to anon');
  backend.requests.length = 0;
  await Promise.all([neighborhoodsOf('lucknow'), neighborhoodsOf('lucknow')]);
  expect(neighborhoodStore.get('lucknow')?.map(({ name_hi }) => name_hi)).toEqual(['गोमती नगर', 'हज़रतगंज']);
  expect(backend.requests).toHaveLength(1);
});

test('a city without neighbourhoods of its own falls back to those that the app knows', async () => {
  expect(await listNeighborhoodsForCity('indore')).toEqual([
    { id: 'indore_rajwada', label: 'Rajwada' },
    { id: 'indore_vijay_nagar', label: 'Vijay Nagar' },
  ]);
  await backend.db.query('update neighborhoods set is_active = false');
  expect((await listNeighborhoodsForCity('prayagraj')).map(({ label }) => label)).toEqual([
    'Civil Lines',
    'Mumfordganj',
    'Kareli',
    'George Town',
  ]);
  expect(await listNeighborhoodsForCity('indore')).toEqual([]);
  expect(await listNeighborhoodsByCity(' indore ')).toHaveLength(2);
});

test('lists for pickers never fail: countries and states are known without an answer', async () => {
  expect(await listCountries()).toMatchObject([{ id: 'IN', name: 'India', iso2: 'IN' }]);
  expect(await listStates('IN')).toHaveLength(36);
  expect((await listCitiesByState('IN-GA')).map(({ name }) => name)).toEqual(['Margao', 'Panaji', 'Vasco da Gama']);
  expect(await getCityNameById('agra')).toBe('Agra');
  expect(warn).not.toHaveBeenCalled();

  await backend.db.query('revoke select on countries, states, cities, neighborhoods from anon');
  expect((await listCountries()).map(({ name }) => name)).toContain('Canada');
  expect((await listStates(' India '))[23]).toMatchObject({ id: 'West Bengal', country_id: 'India', raw: null });
  expect(await Promise.all([getCityNameById('agra'), listCitiesByState('IN-GA'), fetchAllCities()])).toEqual([
    '',
    [],
    [],
  ]);
  expect(await Promise.all([fetchCityById('agra'), listNeighborhoodsByCity('indore')])).toEqual([null, []]);
  expect(warn).toHaveBeenCalledTimes(7);
});
