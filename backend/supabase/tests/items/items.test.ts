/*
 * Exercises saving, sharing, trending and the saved-jobs list through the procedures that clients
 * call, as a guest and as two signed-in people. The three clients and the database are shared, and
 * rows written by one test remain for the next, so the tests use separate item numbers where
 * leftovers would matter. Direct SQL is used only to prepare what the procedures read, such as
 * live items and the age of a save.
 */
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

const IMRAN = '00000000-0000-4000-8000-000000000002';
/**
 * Pads the number to the last twelve digits of a valid UUID, so item(11) ends in 000000000011.
 */
const item = (n: number) => `10000000-0000-4000-8000-${String(n).padStart(12, '0')}`;

let backend: TestBackend;
let guest: SupabaseClient;
let asha: SupabaseClient;
let imran: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  await backend.db.query('delete from item_saves');
  guest = backend.guest();
  asha = await backend.as('resident@nuvato.test');
  imran = await backend.as('moderator@nuvato.test');
  await backend.db.query(
    `delete from item_saves where user_id = (select id from profiles where handle = 'asha_tripathi')`,
  );
});
afterAll(() => backend.close());

/**
 * p_saved is the state wanted, not a request to flip it, so repeating a call with the same value
 * changes nothing.
 */
const save = (who: SupabaseClient, p_module: string, p_item_id: string, p_saved = true) =>
  who.rpc('item_toggle_save', { p_module, p_item_id, p_saved });
const share = (who: SupabaseClient, p_module: string, p_item_id: string) =>
  who.rpc('item_record_share', { p_module, p_item_id, p_channel: 'copy_link' });
const savedBy = async (who: SupabaseClient, p_module: string) =>
  (await who.rpc('item_my_saved_ids', { p_module })).data;

test('people save for themselves, as often as they like', async () => {
  // Saving twice and removing twice both succeed, and the last true leaves one entry, not three.
  for (const saved of [true, true, false, false, true])
    expect((await save(asha, 'events', item(1), saved)).data).toEqual({ ok: true, saved });
  expect(await savedBy(asha, 'events')).toEqual([item(1)]);
  expect(await savedBy(asha, 'discover')).toEqual([]);

  expect(await savedBy(imran, 'events')).toEqual([]);
  // Imran removes a save that he never made; Asha's save of the same item has to survive it.
  await save(imran, 'events', item(1), false);
  expect(await savedBy(asha, 'events')).toEqual([item(1)]);
});

test('guests are told to sign in', async () => {
  // Saving reports the missing sign-in inside its reply, whereas sharing is refused by the
  // database with 42501, insufficient privilege.
  expect((await save(guest, 'events', item(1))).data).toEqual({ ok: false, error: 'not_authenticated' });
  expect(await savedBy(guest, 'events')).toEqual([]);
  expect((await share(guest, 'events', item(1))).error?.code).toBe('42501');
});

test('only what can be saved is saved', async () => {
  // 23514 is a failed check constraint, and 22P02 is text that the column or parameter type cannot
  // parse, as with the id 'x'.
  expect((await save(asha, 'news', item(1))).error?.code).toBe('23514');
  expect((await save(asha, 'offers', item(1))).error?.code).toBe('22P02');
  expect((await save(asha, 'events', 'x')).error?.code).toBe('22P02');
});

test('nobody learns or changes what others saved and shared', async () => {
  await share(asha, 'events', item(1));
  // Asha's save from the first test is still there, so an empty list means that her rows are
  // hidden from Imran. The next two tables refuse the query itself.
  expect((await imran.from('item_saves').select()).data).toEqual([]);
  expect((await imran.from('item_shares').select('item_id')).error?.code).toBe('42501');
  expect((await imran.from('live_items').select()).error?.code).toBe('42501');
  // Asha sends this row under Imran's id, to show that a share cannot be written past the
  // procedure.
  const forged = { user_id: IMRAN, module: 'events', item_id: item(1), channel: 'x' };
  expect((await asha.from('item_shares').insert(forged)).error?.code).toBe('42501');
});

test('a share counts once, on whatever channel', async () => {
  expect((await share(asha, 'news', item(2))).data).toEqual({ ok: true, counted: true });
  expect((await share(asha, 'news', item(2))).data).toEqual({ ok: true, counted: false });
  // Counting is per person: Asha's second share adds nothing, but Imran's first one does.
  expect((await share(imran, 'news', item(2))).data).toEqual({ ok: true, counted: true });
});

test('what trends in a city is live there, and as many people want it as its score says', async () => {
  await backend.db.query(`insert into live_items (module, item_id, city_id, category_id) values
    ('rentals', '${item(11)}', 'prayagraj', 'vehicles'),
    ('rentals', '${item(12)}', 'prayagraj', 'residential'),
    ('rentals', '${item(13)}', 'lucknow', 'vehicles'),
    ('rentals', '${item(14)}', 'prayagraj', 'vehicles')`);
  // Item 13 is in another city, 14 gets only an outdated save, and 15 has no live row, so just 11
  // and 12 can trend.
  for (const n of [11, 12, 13, 14, 15]) await save(asha, 'rentals', item(n));
  // Asha has already saved item 11, so sharing it too keeps its score at 1. Item 12 reaches 2
  // because two different people saved it.
  await share(asha, 'rentals', item(11));
  await save(imran, 'rentals', item(12));
  await backend.db.query("update item_saves set created_at = now() - interval '15 days' where item_id = $1", [
    item(14),
  ]);

  const trending = async (more: object = {}) =>
    (await guest.rpc('item_trending', { p_module: 'rentals', p_city_id: 'prayagraj', ...more })).data;
  const [residence, vehicle] = [
    { item_id: item(12), score: 2 },
    { item_id: item(11), score: 1 },
  ];
  expect(await trending()).toEqual([residence, vehicle]);
  expect(await trending({ p_limit: 1 })).toEqual([residence]);
  expect(await trending({ p_category: 'vehicles' })).toEqual([vehicle]);
  expect(await trending({ p_module: 'market' })).toEqual([]);
});

test('a saved job card says whether it is still live', async () => {
  await backend.db.query(`insert into live_items values ('jobs', '${item(21)}', 'prayagraj')`);
  // Item 22 has no live row and so reads as closed. It is saved last and expected first in the
  // list.
  for (const n of [21, 22]) await save(asha, 'jobs', item(n));
  expect((await asha.rpc('item_my_saved_jobs')).data).toMatchObject([
    { card_id: item(22), status: 'closed' },
    { card_id: item(21), status: 'active' },
  ]);
  expect((await imran.rpc('item_my_saved_jobs')).data).toEqual([]);
});
