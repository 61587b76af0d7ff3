import { afterAll, beforeAll, expect, test } from 'vitest';
import { DISCOVER_CATEGORIES } from '@/constants/discover/discoverCatalog';
import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { MODULES } from '@/constants/modules';
import { RENTAL_CATEGORIES } from '@/constants/rentals/rentalCategories';
import { TASK_MODULES } from '@/lib/api/moderation/campaignRecords';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());
const rows = async (sql: string) => (await backend.db.query(sql)).rows;

const EVERY = 'select module::text from unnest(enum_range(null::item_module)) as module';

test.each(['modules', 'module_entries', 'search_sources'])('%s names every module', async (source) => {
  expect(await rows(`${EVERY} except select module::text from ${source}`)).toEqual([]);
});

test('what is pulled can no longer be found, in any module, until it is back', async () => {
  const pull = (isPulled: boolean) => rows(`select set_pulled(module, id, ${isPulled}) from module_entries`);
  const live = () => rows('select module, item_id from live_items order by module, item_id');
  await pull(false);
  const all = await live();
  await pull(true);
  expect(await live()).toEqual([]);
  await pull(false);
  expect(await live()).toEqual(all);
  // Nobody saves news, and nothing asks which of it trends.
  expect(await rows(`${EVERY} except select module::text from live_items`)).toEqual([{ module: 'news' }]);
});

test('the app and the database know the same modules, by the same names', async () => {
  expect((await rows(EVERY)).map(({ module }) => module).sort()).toEqual(Object.keys(MODULES).sort());
  const categories = (await rows('select category from push_categories')).map(({ category }) => category);
  expect(categories).toEqual(expect.arrayContaining(Object.values(MODULES).map(({ topic }) => topic)));
  const names = Object.entries(MODULES).map(([module, { topic }]) => ({ module, report_name: topic }));
  expect(await rows('select module::text, report_name from modules order by modules.module')).toEqual(names);
  expect(await rows('select module_key as key, entry_table as table from modules order by key')).toEqual(
    TASK_MODULES.map(({ key, table }) => ({ key, table })).sort((one, other) => one.key.localeCompare(other.key)),
  );
});

const named = (categories: readonly { id: string; label: string }[]) =>
  categories.map(({ id, label }) => ({ id, label }));

test('the app and the database know the same categories', async () => {
  const inOrder = (table: string) => rows(`select id, label from ${table} order by sort_order`);
  expect(await inOrder('discover_categories')).toEqual(named(DISCOVER_CATEGORIES));
  expect(await inOrder('marketplace_categories')).toEqual(named(MARKETPLACE_CATEGORIES));
  expect(await inOrder('marketplace_subcategories')).toEqual(
    named(MARKETPLACE_CATEGORIES.flatMap(({ subcategories }) => subcategories)),
  );
  // The app's own list only stands in for the backend's until that has arrived.
  expect(await inOrder('rental_categories')).toEqual(expect.arrayContaining(named(RENTAL_CATEGORIES)));
});
