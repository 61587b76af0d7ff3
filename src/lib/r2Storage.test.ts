/*
 * Runs uploads, deletions and address parsing against the local backend, with a signed-in
 * resident. Files are stored and then fetched again by their public address, so the tests see what
 * the worker really holds. Other tests look at the request log to prove that nothing was sent, or
 * cut the line to see how failures are told. The last one also reads the duration samples that
 * uploads leave behind.
 */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { friendlyError } from '@/design/language/friendlyError';
import { PASSWORD } from '../../backend/local/testing';
import { appBackend } from './testing';

const ASHA = '00000000-0000-4000-8000-000000000001';

const backend = await appBackend();
await backend.db.query(`update consent_records set new_value = true where category = 'behavior_analytics'`);
/**
 * Settings such as the worker's address are read while modules load, so these imports wait until
 * the backend has been set up.
 */
const { supabase } = await import('./supabase');
const r2 = await import('./r2Storage');
const { perfFlush } = await import('./perf');
await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD });
afterAll(() => backend.close());
beforeEach(() => {
  for (const method of ['warn', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  backend.mend();
  // The log is emptied in place, after the sign-in and between tests, because one test expects it
  // to be entirely empty.
  backend.requests.length = 0;
});

/**
 * The content begins with the three bytes that open a JPEG and is zero after that, so size is the
 * one thing that varies.
 */
const file = (size: number) => {
  const bytes = new Uint8Array(size);
  bytes.set([0xff, 0xd8, 0xff]);
  return URL.createObjectURL(new Blob([bytes]));
};
const MB = 1024 * 1024;
const photo = { bucket: 'rental-photos', path: `${ASHA}/1.jpg`, contentType: 'image/jpeg' };

test('a file is stored and found again, and can be deleted by its address', async () => {
  // Exactly 5 MB is the most this bucket takes, and it must still pass. The second round goes
  // through base64 instead of a file.
  for (const content of [
    { path: `${ASHA}/1.jpg`, fileUri: file(5 * MB) },
    { path: `${ASHA}/2.jpg`, base64: btoa('\xff\xd8\xff') },
  ]) {
    const stored = await r2.uploadToR2({ ...photo, ...content });
    expect(stored).toEqual({
      ok: true,
      key: `rental-photos/${content.path}`,
      url: r2.getR2PublicUrl('rental-photos', content.path),
    });
    expect((await fetch(stored.url)).status).toBe(200);
  }
  const url = r2.getR2PublicUrl('rental-photos', photo.path);
  // The query and fragment are cut off, so the first address deletes the file. The second isn't
  // the worker's and is skipped. The third names the file that has just gone, which counts as
  // failed.
  expect(await r2.deleteR2Urls([`${url}?size=small#top`, 'https://elsewhere.test/rental-photos/a.jpg', url])).toEqual({
    deleted: 1,
    skipped: 1,
    failed: 1,
  });
  expect((await fetch(url)).status).toBe(404);
});

// An address that ends after the bucket has no path and therefore gives null. A slash inside the
// query must not end up in the path.
test.each([
  ['a/b.jpg', { bucket: 'avatars', path: 'a/b.jpg' }],
  ['a.jpg?token=1/2#x', { bucket: 'avatars', path: 'a.jpg' }],
  ['', null],
])('the place behind the address of “%s”', (path, place) => {
  expect(r2.parseR2Url(r2.getR2PublicUrl('avatars', path))).toEqual(place);
});

// Each row spoils a valid upload, and its message need only be part of the error. The last one has
// 8 MB of base64 characters, which stand for 6 MB of bytes.
test.each<[string, object, string]>([
  ['no path', { path: '' }, 'bucket, path, and contentType are required'],
  ['no content', { fileUri: '' }, 'Either fileUri or base64 must be provided'],
  [
    'an unknown bucket',
    { bucket: 'photos' },
    'Unknown bucket: "photos". Valid: avatars, city-news-media, event-photos,',
  ],
  [
    'a type that is not allowed',
    { bucket: 'avatars', contentType: 'video/mp4' },
    'MIME "video/mp4" not allowed in "avatars". Allowed: image/jpeg, image/png, image/heic',
  ],
  ['a missing file', { fileUri: 'file:///gone.jpg' }, 'File not found: file:///gone.jpg'],
  ['a file that is too large', { fileUri: file(6 * MB) }, 'File 6.0MB exceeds 5MB limit for "rental-photos"'],
  ['a text that is too large', { fileUri: '', base64: 'A'.repeat(8 * MB) }, 'File 6.0MB exceeds 5MB limit'],
])('%s is refused before anything is sent', async (_, wrong, message) => {
  await expect(r2.uploadToR2({ ...photo, fileUri: file(9), ...wrong })).rejects.toThrow(message);
  expect(backend.requests).toEqual([]);
});

test('a photo that cannot be shrunk is sent as it is, under the name of a photo', async () => {
  for (const [path, sent] of [
    ['cover', 'cover.jpg'],
    ['cover.png', 'cover.png'],
  ]) {
    // A thumbnail is asked for, yet the result has none: its failure must not spoil the photo. The
    // 900 bytes found afterwards show that the original was sent.
    const upload = { bucket: 'rental-photos', path: `${ASHA}/${path}`, uri: file(900), thumbnail: true };
    const url = r2.getR2PublicUrl('rental-photos', `${ASHA}/${sent}`);
    expect(await r2.uploadImageToR2(upload)).toEqual({ ok: true, url });
    expect((await (await fetch(url)).blob()).size).toBe(900);
  }
});

test('what the worker refuses is told in its words', async () => {
  const upload = r2.uploadToR2({ ...photo, path: 'somebody/1.jpg', fileUri: file(9) });
  await expect(upload).rejects.toThrow('R2 upload failed: Access denied.');
});

test('a file whose sender’s token is refused goes out under a new one', async () => {
  const { session } = (await supabase.auth.getSession()).data;
  // The altered token draws a 401, which makes the sender renew it and ask a second time.
  const refused = { ...session, access_token: `${session?.access_token}0` }; // to the phone's clock it is good
  localStorage.setItem('@nuvato/session', JSON.stringify(refused));
  const late = { ...photo, path: `${ASHA}/late.jpg` };
  expect(await r2.uploadToR2({ ...late, fileUri: file(9) })).toMatchObject({ ok: true });
  // The refused session is put back so that the deletion, too, starts with a bad token.
  localStorage.setItem('@nuvato/session', JSON.stringify(refused));
  expect(await r2.deleteFromR2(late.bucket, late.path)).toEqual({ ok: true });
});

test('a line that breaks half-way gives a sentence that people understand, and the second try works', async () => {
  const upload = () => r2.uploadToR2({ ...photo, path: `${ASHA}/retried.jpg`, fileUri: file(4 * MB) });
  // Only the upload request breaks here; other requests still get through.
  backend.cut((request) => request === 'POST /files');
  const failure = await upload().catch((error) => error);
  expect(friendlyError(failure, 'hi')).toBe('अभी इंटरनेट नहीं मिल रहा। कनेक्शन जाँचकर फिर कोशिश करें।');
  backend.cut();
  // Unlike an upload, a deletion doesn't throw when the line is down but returns a reason.
  expect(await r2.deleteFromR2('rental-photos', photo.path)).toEqual({ ok: false, reason: 'network' });
  backend.mend();
  expect(await upload()).toMatchObject({ ok: true });

  // So few samples would otherwise wait for the timer. Earlier tests left rows as well, so just
  // the last two are compared: the broken try and the repeat.
  await perfFlush();
  const { rows } = await backend.db.query(
    `select module, ok from app_perf_events where event_key = 'upload' order by id`,
  );
  expect(rows.slice(-2)).toEqual([
    { module: 'rental-photos', ok: false },
    { module: 'rental-photos', ok: true },
  ]);
});
