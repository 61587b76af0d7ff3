// One area alone: npm run test:android -- -t 'discover:'
import type { Script } from 'node:vm';
import { afterAll, beforeAll, expect, onTestFailed, test } from 'vitest';
import { type TestBackend, testBackend } from '../../backend/local/testing';
import { androidBundle } from './androidBundle';
import type { Phone } from './startPhone';
import { RESIDENT, visits } from './visits';
import { launch, navigationOf, walk } from './walk';

let bundle: Script;
let backend: TestBackend;
let running: { person: string; phone: Phone } | undefined;

beforeAll(async () => {
  [bundle, backend] = await Promise.all([androidBundle(), testBackend()]);
}, 600_000); // the bundler's first run on a busy machine
afterAll(async () => {
  switchOff();
  await backend?.close();
});

function switchOff() {
  running?.phone.stop();
  running = undefined;
}

/** A start takes seconds, so the app keeps running until the person changes or a test has failed. */
async function phoneOf(person = RESIDENT) {
  onTestFailed(switchOff);
  if (running?.person !== person) {
    switchOff();
    running = { person, phone: await launch(bundle, backend, person) };
  }
  return running.phone;
}

test('every route has a visit in scripts/phone/routes', async () => {
  const phone = await phoneOf();
  const { screens } = phone.exportsOf<{ screens: Record<string, object> }>('src/shell/screens.tsx');
  const routes = new Set([
    ...Object.keys(screens),
    ...(navigationOf(phone).navigationRef.getRootState()?.routeNames ?? []),
  ]);
  const visited = new Set(['Splash', ...visits.map(({ route }) => route)]); // every launch goes through the splash
  expect([...routes].filter((name) => !visited.has(name))).toEqual([]);
});

for (const { title, route, visit } of visits)
  test(title, async () => {
    await walk(await phoneOf(visit.as), backend, route, visit);
    if (visit.taps) switchOff(); // what they opened may lie above every route
  });
