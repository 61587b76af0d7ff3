/*
 * Compares the routes of the running app with the list of visits, so that a new screen can't go
 * unvisited.
 */
import { expect, test } from 'vitest';
import { androidApp } from './openScreens';
import { RESIDENT, visits } from './visits';
import { navigationOf } from './walk';

const start = androidApp();

test('every route has a visit in scripts/phone/routes', async () => {
  const { phone } = await start(RESIDENT);
  const { screens } = phone.exportsOf<{ screens: Record<string, object> }>('src/shell/screens.tsx');
  // The set merges names that both sources have.
  const routes = new Set([
    ...Object.keys(screens),
    ...(navigationOf(phone).navigationRef.getRootState()?.routeNames ?? []),
  ]);
  // Stopped before the check, which throws when a route is missing.
  phone.stop();
  const visited = new Set(['Splash', ...visits.map(({ route }) => route)]); // every launch goes through the splash
  expect([...routes].filter((name) => !visited.has(name))).toEqual([]);
});
