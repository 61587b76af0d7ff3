import { afterAll, expect, test } from 'vitest';
import { RENTAL_CAT_HI } from '@/constants/categoryLabelsHi';
import { appBackend } from '@/lib/testing';
import { type CatalogueEntry, catalogueEntries } from '@/search/explore/catalogueEntries';
import { ASKED, type Box } from './asked';
import { MEASURED } from './measured';

const backend = await appBackend();
const { searchPlaces } = await import('@/lib/api/discover');
const { v3SearchCards, v3SearchWorkers } = await import('@/lib/api/jobs/search');
const { searchMarketplaceListings } = await import('@/lib/api/market/listings');
const { browseRentals } = await import('@/lib/api/rentals/listings');
const { searchApp } = await import('@/lib/api/search');
// At night most of the city is closed, and stands below what is open.
await backend.db.query(`update places set operating_hours = '{}'`);
afterAll(() => backend.close());

const { applyVoiceKeywords } = await import('@/lib/voice/voiceKeywords');

const cityId = 'prayagraj';

/** For each of the first five results, the names by which the table may ask for it. */
const BOXES: Record<Box, (q: string) => Promise<unknown[][]>> = {
  market: async (q) =>
    (await searchMarketplaceListings({ cityId, q, limit: 5 })).items.map((row) => [
      row.category_id,
      row.subcategory_id,
    ]),
  rentals: async (search) =>
    (await browseRentals({ cityId, search, limit: 5 })).map((row) => [row.category, row.subcategory]),
  jobs: async (q) => (await v3SearchCards({ cityId, q, limit: 5 })).rows.map((row) => [row.category_group, row.role]),
  workers: async (q) =>
    (await v3SearchWorkers({ cityId, q, limit: 5 })).rows.map((row) => [row.headline_group, row.headline_role]),
  discover: async (query) => (await searchPlaces({ cityId, query, limit: 5 })).map((place) => [place.categoryId]),
  home: askHome,
  sentences: askHome,
};

async function askHome(q: string) {
  return (await searchApp({ q, cityId })).groups
    .flatMap(({ items }) => items)
    .slice(0, 5)
    .map((item) => [item.module, item.category_id, item.subcategory_id, ...(item.extra?.roles ?? [])]);
}

/** What is typed, and what these two boxes make of the same words when they are spoken. */
function waysToSay(box: Box, queries: string) {
  const typed = queries.split(', ');
  const isRewritten = box === 'market' || box === 'rentals';
  return [...new Set([...typed, ...(isRewritten ? typed.map((q) => applyVoiceKeywords(q).query || q) : [])])];
}

test.each(Object.keys(ASKED) as Box[])('what people ask the box of %s for is among the first five', async (box) => {
  const missed: string[] = [];
  for (const [wanted, queries] of Object.entries(ASKED[box]))
    await Promise.all(
      waysToSay(box, queries).map(async (q) => {
        const found = await BOXES[box](q);
        const isThere = wanted === 'anything' ? found.length === 5 : found.some((names) => names.includes(wanted));
        if (!isThere) missed.push(`${q} → ${wanted}: ${found.map((names) => names.at(-1)).join(', ')}`);
      }),
    );
  expect(missed).toEqual([]);
});

test('most of what people ask in sentences is answered by the first three', async () => {
  const shares = await Promise.all(
    Object.entries(MEASURED).map(async ([language, lines]) => {
      const asked = lines.trim().split('\n');
      const answered = await Promise.all(
        asked.map(async (line) => {
          const [wanted = '', q = ''] = line.trim().split(': ');
          const { groups } = await searchApp({ q, cityId });
          const names = groups
            .flatMap(({ items }) => items)
            .slice(0, 3)
            .flatMap(({ module, title, category_id, subcategory_id, extra }) => [
              ...[category_id, subcategory_id, ...(extra?.roles ?? [])].map((id) => `${module}/${id}`),
              `"${title}"`,
            ]);
          return wanted.split(', ').some((name) => names.some((held) => held.includes(name.replaceAll('"', ''))));
        }),
      );
      return { language, asked: asked.length, answered: answered.filter(Boolean).length };
    }),
  );
  for (const { language, asked, answered } of shares)
    console.info(`${language}: ${answered} of ${asked} in the top three`);
  for (const { asked, answered } of shares) expect(answered / asked).toBeGreaterThan(0.7);
});

test.each([
  ['rentals', 'kamra', 'camera'],
  ['rentals', 'साड़ी', 'venue_banquet'],
  ['market', 'कार', 'home_care_equipment'],
  ['market', 'chai', 'dining'],
  ['market', 'sofa set', 'fitness'],
  ['jobs', 'car', 'Carpenter'],
  ['discover', 'ac', 'college'],
  ['home', 'railway coaching katra me', 'transport'],
  ['home', 'duty doctor', 'jobs'],
] as const)(
  'in the box of %s, “%s” finds no %s, which only looks, sounds or is called alike',
  async (box, q, other) => {
    expect((await BOXES[box](q)).flat()).not.toContain(other);
  },
);

test('every name that the app shows for a kind of thing finds some of it', async () => {
  const shown = [
    ...catalogueEntries().filter(({ module, exampleOf }) => module !== 'news' && !exampleOf),
    ...Object.entries(RENTAL_CAT_HI).map(([categoryId, hi]) => ({ module: 'rentals', categoryId, hi })),
  ].flatMap(({ module, en, hi, ...ids }: Omit<CatalogueEntry, 'module'> & { module: string }) => {
    const id = ids.roleId ?? ids.subcategoryId ?? ids.categoryId;
    return [en, hi].filter(Boolean).map((name) => ({ module, id, name }));
  });
  const { rows } = await backend.db.query(
    `with shown as (
      select *, search_found(module, $2, name) as found from json_to_recordset($1) as entry (module text, id text, name text)
      where exists (
        select from search_index as held
        where module = entry.module and city_id = $2 and ends_at > now() and id = any (category_ids || subcategory_ids)
      )
    )
    select name, found is null or exists (
      select from search_index where item_id = any (found) and id = any (category_ids || subcategory_ids)
    ) as finds from shown`,
    [JSON.stringify(shown), cityId],
  );
  expect(rows.length).toBeGreaterThan(200);
  expect(rows.filter(({ finds }) => !finds)).toEqual([]);
});
