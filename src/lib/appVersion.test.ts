import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { appBackend } from './testing';

const backend = await appBackend();
afterAll(() => backend.close());
beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  backend.mend();
  localStorage.clear();
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

async function build(version?: string) {
  vi.resetModules();
  vi.stubEnv('APP_MANIFEST', JSON.stringify({ version }));
  return import('./appVersion');
}

async function setPolicy(policy: Record<string, unknown>) {
  await backend.db.query('truncate app_config');
  for (const [key, value] of Object.entries(policy))
    await backend.db.query('insert into app_config values ($1, $2)', [`app_${key}`, JSON.stringify(value)]);
}

const { compareVersions } = await build();
test.each([
  ['1.2', '1.2.0', 0],
  ['1.10.0', '1.9.9', 1],
  ['1.2.3-beta', '1.2.3', 0],
  ['1.2.3-4', '1.2.3', 1],
  ['1.2.3+7', '1.2.3', 1],
  ['2.3a', '2.3', 0],
  ['', '0.0.1', -1],
  [null, undefined, 0],
])('%s against %s is %i', (a, b, order) => {
  expect(compareVersions(a, b)).toBe(order);
  expect(compareVersions(b, a)).toBe(order && -order);
});

test.each([
  ['1.0.30', '1.0.30', 'hard'],
  ['1.0.20', '1.0.30', 'soft'],
  ['1.0.28', '1.0.28', 'ok'],
  [undefined, undefined, 'ok'],
])('with a minimum of %s and a recommended %s, build 1.0.28 is %s', async (min, recommended, status) => {
  await setPolicy({ ...(min && { min_version_android: min, recommended_version_android: recommended }) });
  const { getVersionPolicy, STORE_URL_FALLBACK } = await build('1.0.28');
  expect(await getVersionPolicy()).toEqual({
    status,
    current: '1.0.28',
    min: min ?? '0',
    recommended: recommended ?? '0',
    note: {},
    storeUrl: STORE_URL_FALLBACK,
  });
});

test('nobody is blocked without an answer, or without a version to ask about', async () => {
  await setPolicy({ min_version_android: '9' });
  const { getVersionPolicy } = await build('1.0.28');
  expect((await getVersionPolicy()).status).toBe('hard');
  backend.cut();
  expect(await getVersionPolicy()).toEqual({ status: 'ok', current: '1.0.28' });
  backend.mend();

  const asked = backend.requests.length;
  expect(await (await build()).getVersionPolicy()).toEqual({ status: 'ok', current: '' });
  expect(backend.requests.length).toBe(asked);
});

test('a "later" holds for one version and one day', async () => {
  const { dismiss, wasDismissed } = await build('1.0.28');
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-01T23:59:00Z') });
  expect(await wasDismissed('1.0.30')).toBe(false);
  await dismiss('1.0.30');
  expect([await wasDismissed('1.0.30'), await wasDismissed('1.0.31')]).toEqual([true, false]);
  vi.setSystemTime(new Date('2026-03-02T00:00:00Z'));
  expect(await wasDismissed('1.0.30')).toBe(false);
});
