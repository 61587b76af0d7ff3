/*
 * Runs the app's own upload code on the made-up phone against the local backend, then fetches each
 * stored file and compares its size in bytes.
 */
import { expect, test } from 'vitest';
import { androidApp } from './openScreens';
import { RESIDENT } from './visits';

const start = androidApp();
const sizeAt = async (url: string) => (await (await fetch(url)).arrayBuffer()).byteLength;

test('uploads: a photo arrives shrunk with its small copy, and whole in the project’s own bucket', async () => {
  const { phone } = await start(RESIDENT);
  const uploads = phone.exportsOf<typeof import('@/lib/api/uploads')>('src/lib/api/uploads.ts');
  const uri = phone.addPhoto(5000);
  const url = await uploads.uploadPhoto({ bucket: 'marketplace-photos', uri, thumbnail: true });
  // The added photo has 5000 bytes and a shrunk one has 3 here, so 5000 would mean that the
  // original was sent.
  expect([await sizeAt(url), await sizeAt(url.replace('.jpg', '-thumb.jpg'))]).toEqual([3, 3]);

  // The last two parts of the address are folder and file name. The second upload goes into the
  // same folder, that of the signed-in person.
  const [owner] = url.split('/').slice(-2);
  const path = `${owner}/whole.jpg`;
  const stored = await uploads.intoStorage({ bucket: 'marketplace-photos', path, uri, contentType: 'image/jpeg' });
  expect(await sizeAt(stored)).toBe(5000);
  expect(phone.faults).toEqual([]);
  phone.stop();
});
