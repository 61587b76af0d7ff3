import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '../../testing';

let backend: Awaited<ReturnType<typeof appBackend>>;
let prefs: typeof import('./homePrefsService');
let news: typeof import('./feedNews');
let sources: typeof import('@/home/feed/feedSources');

beforeAll(async () => {
  backend = await appBackend();
  prefs = await import('./homePrefsService');
  news = await import('./feedNews');
  sources = await import('@/home/feed/feedSources');
  const { supabase } = await import('../../supabase');
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: 'nuvato-demo' });
});
afterAll(() => backend.close());

test('a saved filter leaves other modules, other cities and the hidden modules alone', async () => {
  const save = (key: string, city: string, categories: string[], neighborhoods: string[]) =>
    prefs.saveModuleFilter(key, city, { categories, neighborhoods });
  await prefs.setModuleHidden('news', true);
  await prefs.setModuleHidden('jobs', true);
  await save('market', 'prayagraj', ['books', ''], []);
  await save('rentals', 'lucknow', [], ['hazratganj']);
  await save('rentals', 'prayagraj', ['tools'], ['katra']);
  await save('rentals', 'prayagraj', [], []);
  expect(await prefs.getHomePrefs()).toEqual({
    hiddenModules: ['news', 'jobs'],
    filters: {
      market: { categories: ['books'], neighborhoods: {} },
      rentals: { categories: [], neighborhoods: { lucknow: ['hazratganj'] } },
    },
  });
  expect(Object.keys((await save('rentals', 'lucknow', [], [])).filters)).toEqual(['market']);
  await expect(save('news', 'lucknow', [], [])).rejects.toThrow('module has no module_filters store');
});

test('fetchNewsPosts pages equal posts without doubles, in the chosen categories only', async () => {
  await backend.db.query(`insert into city_news_posts (city_id, title, tag, category_key, description, is_pulled)
    select 'prayagraj', 'Post ' || n, 'paging', 'paging', 'The same', n = 1 from generate_series(1, 33) as n`);
  const chosen = { categoryKeys: ['paging'], tags: ['ignored'] };
  const pages = await Promise.all(
    [0, 1, 2].map((page) => news.fetchNewsPosts({ cityId: 'prayagraj', prefs: chosen, page })),
  );
  expect(pages.map(({ length }) => length)).toEqual([15, 15, 2]);
  expect(new Set(pages.flat().map(({ id }) => id)).size).toBe(32);
});

test('a shelf’s page counts as full however few rows its filter leaves', async () => {
  const rows = { cityId: 'prayagraj', limit: 12 };
  const page = await sources.getModuleShelfPage('marketplace', rows, { categories: ['unknown'], neighborhoods: [] });
  expect(page).toEqual({ items: [], raw: 12 });
});

test('saving categories keeps the news tags and the event switches, also when reads fail', async () => {
  const events = await import('../events/eventPreferences');
  const interests = await import('../news/newsInterests');
  await events.saveEventPreferences({ notifyNew: false });
  await interests.saveMyNewsInterests({ tags: ['fire'] });

  backend.cut((request) => /^GET|event_get_preferences/.test(request));
  await expect(events.saveEventCategories([])).rejects.toBeDefined();
  await interests.saveMyNewsInterests({ categoryKeys: ['traffic'] });
  backend.mend();

  await events.saveEventCategories([]);
  expect(await events.getEventPreferences()).toMatchObject({ notify_new_events: false, notify_review_ready: true });
  expect(await interests.getMyNewsInterests()).toEqual({ categoryKeys: ['traffic'], tags: ['fire'] });
});

test('Home asks for a neighbourhood only where the city lists some', async () => {
  const { getNeighborhoodWanted } = await import('./neighborhoodPrompt');
  const asked = () => Promise.all(['prayagraj', 'kanpur'].map(getNeighborhoodWanted));
  await backend.db.query(`update profiles set home_neighborhood_id = null where handle = 'asha_tripathi'`);
  expect(await asked()).toEqual(['home', null]);
});
