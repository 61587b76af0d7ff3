import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appBackend } from './testing';

const backend = await appBackend();
const { configGetNum, configSetNum, invalidateConfigCache, listAllConfig } = await import('./configKv');
const { supabase } = await import('./supabase');
afterAll(() => backend.close());
beforeEach(() => {
  invalidateConfigCache();
  backend.mend();
  backend.requests.length = 0;
});
afterEach(() => vi.useRealTimers());

test('a number is read once in thirty seconds', async () => {
  expect(await configGetNum('citynews_min_level_post', 1)).toBe(2);
  expect(await configGetNum('citynews_min_level_post', 1)).toBe(2);
  expect(backend.requests.length).toBe(1);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 30_000 });
  await configGetNum('citynews_min_level_post', 1);
  expect(backend.requests.length).toBe(2);
});

test('a number that nobody has set is the default of the first who asks; no key needs no call', async () => {
  expect([await configGetNum('unheard_of', 7), await configGetNum('unheard_of', 8)]).toEqual([7, 7]);
  expect(backend.requests.length).toBe(1);
  expect(await configGetNum('', 3)).toBe(3);
  expect(backend.requests.length).toBe(1);
});

test('without an answer it is the default, until there is one', async () => {
  backend.cut();
  expect(await configGetNum('citynews_min_level_post', 1)).toBe(1);
  backend.mend();
  expect(await configGetNum('citynews_min_level_post', 1)).toBe(2);
});

test('only an admin changes a number, and sees the change at once', async () => {
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: 'nuvato-demo' });
  await expect(configSetNum('home_layout_grid', 1)).rejects.toThrow();
  await supabase.auth.signInWithPassword({ email: 'admin@nuvato.test', password: 'nuvato-demo' });
  expect(await configGetNum('home_layout_grid', 0)).toBe(0);
  await configSetNum('home_layout_grid', '1', 'A grid for the test');
  expect(await configGetNum('home_layout_grid', 0)).toBe(1);
  const rows = await listAllConfig();
  expect(rows.find(({ key }) => key === 'home_layout_grid')).toMatchObject({
    value: 1,
    description: 'A grid for the test',
  });
  const initials = rows.map(({ key }) => key[0]);
  expect(initials).toEqual([...initials].sort());
});
