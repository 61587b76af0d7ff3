/*
 * Tries the search against a test backend: other spellings of a query, the limits of a city,
 * suggestions and recent searches. The backend is started before the search modules are imported,
 * and its database is shared, so titles changed by one test stay changed for those after it.
 */
import { afterAll, expect, test } from 'vitest';
import { appBackend } from '../testing';

const backend = await appBackend();
const { searchAlternates, searchApp, searchVector } = await import('./search');
const { addRecentSearch, clearRecentSearches, removeRecentSearch } = await import('@/search/explore/recentSearches');
const { suggestTargets } = await import('@/search/explore/voiceTargets');
afterAll(() => backend.close());

const cityId = 'prayagraj';

// The Latin spellings come first, then the English words. In the second query each word is either
// its own or a single letter, so nothing is left.
test('searchAlternates gives Latin letters and English words, never the own ones', () => {
  expect(searchAlternates('सस्ती बाइक')).toEqual(['sastee', 'baik', 'cheap', 'bike']);
  expect(searchAlternates('i need a bike')).toEqual([]);
});

test('a search without a city fails with empty lists', async () => {
  expect(await searchApp({ q: 'bike' })).toMatchObject({ ok: false, error: 'city_required', items: [], total: 0 });
});

test('"बाइक" finds an English "bike", in its own city only', async () => {
  await backend.db.query(`update places set place_name = 'Sharma Bike Point' where id = (
    select id from places where city_id = 'prayagraj' and status = 'live' order by id limit 1)`);
  const titles = async (cityId: string) =>
    (await searchApp({ q: 'बाइक', cityId, module: 'discover' })).items.map(({ title }) => title);
  expect(await titles(cityId)).toContain('Sharma Bike Point');
  expect(await titles('lucknow')).not.toContain('Sharma Bike Point');
});

// The module must be defined before the search counts: without one `searchApp` looks in "all", and
// a missing suggestion could pass.
test.each(['ca', 'cars', 'baik', 'plumb', 'प्लंबर', 'traffic'])(
  'the first suggestion for "%s" finds something',
  async (q) => {
    const [target] = suggestTargets(q);
    const { module, categoryId: category, roleId, subcategoryId } = target ?? {};
    expect(module).toBeDefined();
    expect(
      (await searchApp({ q, cityId, module, category, subcategory: roleId ?? subcategoryId })).total,
    ).toBeGreaterThan(0);
  },
);

test('of a suggested example the listings that lack its word are found as well, below the others', async () => {
  const [target] = suggestTargets('road bike');
  expect(target).toMatchObject({ subcategoryId: 'bicycles', exampleOf: 'Bicycles' });
  // Takes the word out of titles and descriptions alike, so that the one listing renamed next is
  // the only bicycle here called "Road bike".
  const { rows } = await backend.db.query(`update market_listings set title = 'Old cycle ' || id, description = ''
    where subcategory_id = 'bicycles' and city_id = 'prayagraj' returning id`);
  await backend.db.query(`update market_listings set title = 'Road bike' where id = $1`, [rows.at(-1)?.id]);
  const found = await searchApp({
    q: 'road bike',
    cityId,
    module: 'market',
    subcategory: 'bicycles',
    also: 'bicycles',
  });
  expect(found.items[0]?.title).toBe('Road bike');
});

test('without a service no vector is made', async () => {
  expect(await searchVector('my tap leaks')).toBe('unavailable');
});

// The second spelling replaces the first, and "x" changes nothing. Eight rooms then push the flat
// out, so removing room 8 leaves seven, newest first.
test('recent searches keep the newest eight, each once whatever its case', async () => {
  await clearRecentSearches();
  await addRecentSearch('flat in indore');
  expect(await addRecentSearch('  Flat   in  Indore ')).toEqual(['Flat in Indore']);
  expect(await addRecentSearch('x')).toEqual(['Flat in Indore']);
  for (const n of [1, 2, 3, 4, 5, 6, 7, 8]) await addRecentSearch(`room ${n}`);
  expect(await removeRecentSearch('room 8')).toEqual([7, 6, 5, 4, 3, 2, 1].map((n) => `room ${n}`));
});
