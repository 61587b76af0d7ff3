/*
 * Runs the deletion of a listing and its photos against a local backend. Two users store three
 * photos, one listing names them all, and an admin then deletes it. The signed-in user is shared
 * state of the one `supabase` client, so the order of the `signIn` calls decides who owns each
 * upload and who may delete.
 */
import { afterAll, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';

/**
 * The modules below are loaded with `await import` because static imports would be evaluated
 * before this backend is up.
 */
const backend = await appBackend();
const { deleteRental, listNewestRentals, removeRentalPhotos } = await import('./rentalListings');
const { uploadToR2 } = await import('../../r2Storage');
const { supabase } = await import('../../supabase');
afterAll(() => backend.close());

const BUCKET = 'rental-photos';
const JPEG = { bucket: BUCKET, contentType: 'image/jpeg', base64: btoa('\xff\xd8\xff') };

/**
 * Replaces the session of the shared client, so whatever follows runs as this user until the next
 * call.
 */
async function signIn(name: string) {
  const email = `${name}@nuvato.test`;
  const { data } = await supabase.auth.signInWithPassword({ email, password: PASSWORD });
  return data.user?.id ?? '';
}

test("a deleted listing's photos go from both stores, but not a stranger's that it names", async () => {
  const stranger = await signIn('kabir_dg');
  const strangers = await uploadToR2({ ...JPEG, path: `${stranger}/a.jpg` });
  const owner = await signIn('resident');
  const own = await uploadToR2({ ...JPEG, path: `${owner}/a.jpg` });
  const stored = supabase.storage.from(BUCKET);
  await stored.upload(`${owner}/b.jpg`, new Blob([new Uint8Array([0xff, 0xd8, 0xff])], { type: 'image/jpeg' }));
  // One photo in each store from the owner, then the stranger's. The last expectation relies on
  // this order.
  const addresses = [own.url, stored.getPublicUrl(`${owner}/b.jpg`).data.publicUrl, strangers.url];
  await backend.db.query(
    `insert into rental_items (owner_id, category, city_id, title, photos, pricing_unit, price_per_day_paise)
     values ($1, 'electronics', 'prayagraj', 'Test tripod', $2, 'day', 100)`,
    [owner, addresses],
  );
  const statuses = () => Promise.all(addresses.map(async (address) => (await fetch(address)).ok));
  expect(await statuses()).toEqual([true, true, true]);

  await signIn('admin');
  // The row is fetched before the deletion, since `removeRentalPhotos` needs its photo list and
  // owner afterwards.
  const [listing] = await listNewestRentals();
  if (listing?.title !== 'Test tripod') throw new Error('The newest listing is another one.');
  await deleteRental(listing.id);
  // The stranger's photo counts neither as removed nor as left: it is filtered out beforehand, and
  // its address must still answer.
  expect(await removeRentalPhotos(listing)).toMatchObject({ removed: 2, left: 0 });
  expect(await statuses()).toEqual([false, false, true]);
});
