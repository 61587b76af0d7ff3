import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '../../testing';

let backend: Awaited<ReturnType<typeof appBackend>>;
beforeAll(async () => {
  backend = await appBackend();
});
afterAll(() => backend.close());

test('Home counts in each module what its list shows, and stops at 50', async () => {
  const { getModuleLiveCounts } = await import('./liveCounts');
  const [{ listRentalsForCity }, { listMarketplaceListings }, { v2ListJobCards }] = await Promise.all([
    import('../rentals/listings'),
    import('../market/listings'),
    import('../jobs/lists'),
  ]);
  const [{ listCityEvents }, { fetchDiscoverFeed }, { listCityNews }] = await Promise.all([
    import('../events/eventLists'),
    import('../discover'),
    import('../news/newsReading'),
  ]);
  await backend.db.query(`update rental_items set active_until = india_day() - 1
    where id in (select id from v_rental_items_card where city_id = 'prayagraj' offset 9)`);
  const page = { cityId: 'prayagraj', limit: 50 };
  const lists = {
    rentals: await listRentalsForCity(page),
    market: await listMarketplaceListings(page),
    jobs: await v2ListJobCards(page),
    events: await listCityEvents(page),
    discover: await fetchDiscoverFeed({ cityId: page.cityId, pageSize: page.limit }),
    news: await listCityNews(page),
  };
  const shown = Object.entries(lists).map(([module, list]) => [module, list.length]);
  expect(await getModuleLiveCounts(page.cityId)).toEqual(Object.fromEntries(shown));
  expect(lists.rentals.length).toBeLessThan(10);
  expect(lists.market).toHaveLength(50);
});
