import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
const { supabase } = await import('../supabase');
const { invalidateConfigCache } = await import('../configKv');
const { formatModuleFee, getModulePostFees, getPostGates, invalidateModuleFees } = await import('./postGates');
afterAll(() => backend.close());

const signIn = (who: string) => supabase.auth.signInWithPassword({ email: `${who}@nuvato.test`, password: PASSWORD });
const PRESETS = { rentals: 1, market: 1, jobs: 1, events: 1, discover: 1, news: 2 };

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  backend.mend();
  await supabase.auth.signOut();
  invalidateConfigCache();
  invalidateModuleFees();
  backend.requests.length = 0;
});
afterEach(() => vi.useRealTimers());

test('the gates are whole levels from the operators’ numbers, beside the person’s own', async () => {
  await backend.db.query("update app_config set value = '1.5' where key = 'jobs_min_level_post'");
  await backend.db.query(`update app_config set value = '"high"' where key = 'citynews_min_level_post'`);
  expect(await getPostGates()).toEqual({ levels: { ...PRESETS, jobs: 2 }, myLevel: null });
  await signIn('rahul_mishra');
  expect((await getPostGates()).myLevel).toBe(1);
  await signIn('resident');
  expect((await getPostGates()).myLevel).toBe(2);
});

const FIXED = {
  rentals: { varies: true },
  events: { fee: 0, earns: true },
  discover: { fee: 0, earns: true },
  news: { fee: 0, trust: true },
  feed: { fee: 0 },
  offers: null,
};

test('fees come from the price tables', async () => {
  expect(await getModulePostFees()).toEqual({
    ...FIXED,
    jobs: { fee: 20, from: false },
    jobs_regular: { fee: 50, from: false },
    market: { fee: 2, from: true },
  });
  await backend.db.query("update app_fees set active = false where category_id = 'default'");
  await backend.db.query('update marketplace_category_pricing set is_active = false where listing_fee_nc < 5');
  expect(await getModulePostFees({ force: true })).toMatchObject({ jobs: null, market: { fee: 5 } });
});

test('who earns nothing by a post isn’t told that they do', () => {
  expect(formatModuleFee({ fee: 0, earns: true }, 'en', false)).toBe('Free');
});

test('out of reach, everything has its preset', async () => {
  backend.cut();
  const pump = setInterval(() => vi.advanceTimersByTime(500), 5);
  vi.useFakeTimers({ toFake: ['setTimeout'] }); // the client tries a lost read again, for seconds
  expect(await getModulePostFees()).toEqual({ ...FIXED, jobs: null, jobs_regular: null, market: null });
  expect(await getPostGates()).toEqual({ levels: PRESETS, myLevel: null });
  clearInterval(pump);
});

test('both are read once a minute', async () => {
  const ask = () => Promise.all([getPostGates(), getPostGates(), getModulePostFees()]);
  const [gates] = await ask();
  const asked = backend.requests.length;
  expect((await ask())[0]).toBe(gates);
  expect(backend.requests.length).toBe(asked);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  await ask();
  expect(backend.requests.length).toBe(2 * asked);
});

test.each([
  [null, '', ''],
  [{ varies: true }, 'Varies by category', 'श्रेणी के अनुसार'],
  [{ fee: 0, earns: true }, 'Free — and you earn', 'मुफ़्त — और कमाएँ'],
  [{ fee: 0, trust: true }, 'Free — builds VedavOvod', 'मुफ़्त — VedavOvod बढ़े'],
  [{ fee: 0, from: true }, 'Free', 'मुफ़्त'],
  [{ fee: 20, from: true }, 'from 20 NC', '20 NC से'],
  [{ fee: 20 }, '20 NC', '20 NC'],
])('the fee %o reads "%s"', (fee, english, hindi) => {
  expect([formatModuleFee(fee), formatModuleFee(fee, 'mr'), formatModuleFee(fee, 'hi')]).toEqual([
    english,
    english,
    hindi,
  ]);
});
