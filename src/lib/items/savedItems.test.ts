import { afterAll, afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const IMRAN = '00000000-0000-4000-8000-000000000002';
const LIST = 'POST /rest/v1/rpc/item_my_saved_ids';
const item = (n: number) => `10000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [tea, boats, fair] = [item(1), item(2), item(3)];

const backend = await appBackend();
const { supabase } = await import('../supabase');
const store = await import('./savedItems');
afterAll(() => backend.close());

const signIn = (who: string) => supabase.auth.signInWithPassword({ email: `${who}@nuvato.test`, password: PASSWORD });
const saves = async () => (await backend.db.query('select user_id, item_id from item_saves order by 1, 2')).rows;

/** The backend's answers to a procedure arrive only when they are released. */
function hold(procedure: string) {
  const { fetch } = globalThis;
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  const answered = new Promise<void>((resolve) => {
    vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
      const reply = await fetch(...request);
      if (String(request[0]).endsWith(procedure)) {
        resolve();
        await held;
      }
      return reply;
    });
  });
  return { answered, release };
}
afterEach(() => vi.unstubAllGlobals());

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  backend.mend();
  await signIn('resident');
  await backend.db.query('truncate item_saves');
  await backend.db.query(
    `insert into item_saves (user_id, module, item_id) values ('${ASHA}', 'events', '${tea}'), ('${IMRAN}', 'events', '${boats}')`,
  );
  store.resetSavedStore();
  backend.requests.length = 0;
});

test('a module’s marks are read once, by all who ask', async () => {
  await Promise.all([store.loadSavedIds('events'), store.loadSavedIds('events')]);
  expect([...(await store.loadSavedIds('events'))]).toEqual([tea]);
  await store.loadSavedIds('news');
  expect(backend.requests).toEqual([LIST]);
});

test('a failed read keeps what is known and is made again', async () => {
  store.primeSaved('events', boats, true);
  backend.cut();
  expect([...(await store.loadSavedIds('events'))]).toEqual([boats]);
  backend.mend();
  expect([...(await store.loadSavedIds('events'))]).toEqual([tea]);
});

test('a tap shows at once and is put back when the backend refuses', async () => {
  const seen: boolean[] = [];
  const stop = store.subscribeSaved('events', () => seen.push(store.isSavedNow('events', fair)));
  const tap = store.setItemSaved('events', fair);
  expect(seen).toEqual([true]);
  expect(await tap).toEqual({ ok: true, saved: true });

  backend.cut();
  expect(await store.setItemSaved('events', fair)).toMatchObject({ ok: false, saved: true });
  expect(seen).toEqual([true, false, true]);
  backend.mend();
  stop();

  await supabase.auth.signOut();
  store.resetSavedStore();
  expect(await store.setItemSaved('events', fair)).toEqual({ ok: false, saved: false, error: 'not_authenticated' });
  expect(store.isSavedNow('events', fair)).toBe(false);
});

test('quick taps end as the last one wished, on the phone and in the backend', async () => {
  const seen: boolean[] = [];
  const stop = store.subscribeSaved('events', () => seen.push(store.isSavedNow('events', fair)));
  const taps = [store.setItemSaved('events', fair), store.setItemSaved('events', fair)];
  expect(await Promise.all(taps)).toEqual([
    { ok: true, saved: false },
    { ok: true, saved: false },
  ]);
  expect(seen).toEqual([true, false]);
  expect((await saves()).length).toBe(2);

  backend.cut();
  await Promise.all([store.setItemSaved('events', fair), store.setItemSaved('events', fair)]);
  expect(store.isSavedNow('events', fair)).toBe(false);
  stop();
});

test('a tap during a read outlives it', async () => {
  const reads = hold('item_my_saved_ids');
  const read = store.loadSavedIds('events');
  await reads.answered;
  await store.setItemSaved('events', fair);
  const taps = hold('item_toggle_save');
  const tap = store.setItemSaved('events', tea, false);
  reads.release();
  expect([...(await read)]).toEqual([fair]);
  taps.release();
  expect(await tap).toEqual({ ok: true, saved: false });
  expect([...(await store.loadSavedIds('events'))]).toEqual([fair]);
});

test('a list that is opened right after a tap on a slow line has what was saved', async () => {
  const { fetchSavedPlaces } = await import('../api/discover');
  const [place] = (await backend.db.query(`select id from places where status = 'live' limit 1`)).rows;
  const { fetch } = globalThis;
  vi.stubGlobal('fetch', async (...request: Parameters<typeof fetch>) => {
    if (String(request[0]).endsWith('item_toggle_save')) await new Promise((later) => setTimeout(later, 300));
    return fetch(...request);
  });
  void store.setItemSaved('discover', place?.id);
  void store.setItemSaved('jobs', boats);
  const lists = await Promise.all([fetchSavedPlaces(), store.getMySavedJobs()]);
  expect(lists).toMatchObject([[{ id: place?.id }], [{ card_id: boats }]]);
});

test('one person’s marks never become another’s', async () => {
  const { data } = supabase.auth.onAuthStateChange((event) => event === 'SIGNED_IN' && store.resetSavedStore());
  const [reads, changes] = [hold('item_my_saved_ids'), hold('item_toggle_save')];
  const read = store.loadSavedIds('events');
  const taps = [store.setItemSaved('events', tea, false), store.setItemSaved('events', tea, true)];
  await Promise.all([reads.answered, changes.answered]);
  await signIn('moderator');
  expect(store.isSavedNow('events', tea)).toBe(false);
  reads.release();
  expect([...(await read)]).toEqual([boats]);
  changes.release();
  await Promise.all(taps);
  expect([...(await store.loadSavedIds('events'))]).toEqual([boats]);
  expect(await saves()).toEqual([{ user_id: IMRAN, item_id: boats }]);
  data.subscription.unsubscribe();
});

test('what is no item of the app is refused without a request', async () => {
  expect(await store.setItemSaved('news', fair)).toEqual({ ok: false, error: 'bad_input' });
  expect(await store.setItemSaved('events', '')).toEqual({ ok: false, error: 'bad_input' });
  expect(await store.recordItemShare('feed', fair)).toEqual({ ok: false });
  expect(await store.getTrendingIds('rentals', null)).toEqual([]);
  expect(backend.requests).toEqual([]);
});

test('shares, popular items and saved jobs answer, or fail as their callers expect', async () => {
  await backend.db.query(
    `insert into live_items values ('events', '${tea}', 'prayagraj'), ('jobs', '${fair}', 'prayagraj')`,
  );
  await store.setItemSaved('jobs', fair);
  expect(await store.recordItemShare('events', tea, '')).toEqual({ ok: true, counted: true });
  expect((await backend.db.query('select channel from item_shares')).rows).toEqual([{ channel: 'external' }]);
  expect(await store.getTrendingIds('events', 'prayagraj')).toEqual([tea]);
  expect(await store.getMySavedJobs()).toMatchObject([{ card_id: fair, status: 'active' }]);

  backend.cut();
  expect(await store.recordItemShare('events', tea)).toEqual({ ok: false });
  expect(await store.getTrendingIds('events', 'prayagraj')).toEqual([]);
  await expect(store.getMySavedJobs()).rejects.toThrow();
});
