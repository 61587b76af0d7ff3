/*
 * Tests the file service from outside, through the Supabase client and, where that can't cut or
 * break a request, through raw ones. One backend serves the whole run, with two signed-in users,
 * hers and his, and a guest. Most tests write to a fresh path so that they don't meet each other's
 * files. Several compare the number of files on the disk before and after, which counts the whole
 * folder, so they can't run beside another test that writes.
 */
import { readdirSync } from 'node:fs';
import { request } from 'node:http';
import { join } from 'node:path';
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { type TestBackend, testBackend } from '../testing';

/**
 * First part of the paths that hers writes to in papers and photos; the tests expect his and
 * guests to be turned away there.
 */
const ASHA = '00000000-0000-0000-0000-00000000000a';

let backend: TestBackend;
let hers: SupabaseClient['storage'];
let his: SupabaseClient['storage'];
let guests: SupabaseClient['storage'];

beforeAll(async () => {
  backend = await testBackend({ definition: join(import.meta.dirname, 'fixture') });
  hers = (await backend.as('asha@mail.test')).storage;
  his = (await backend.as('bilal@mail.test')).storage;
  guests = backend.guest().storage;
});
afterAll(() => backend.close());

/**
 * Goes up over the whole run, so two calls of fresh never give the same path and an upload without
 * upsert doesn't meet an earlier file.
 */
let count = 0;
/** A new path in Asha's folder. */
const fresh = (end = 'txt') => `${ASHA}/deep/file ${++count}.${end}`;
/**
 * Counts the bytes on the disk and not the rows, so it shows content left behind even when the
 * database looks right.
 */
const stored = () => readdirSync(backend.files).length;

/**
 * Fails at once if the upload is refused, so later checks don't rest on a file that was never
 * stored. The path must be free, as nothing is replaced here.
 */
async function written(bucket: string, path: string, body: string | Uint8Array, contentType?: string) {
  const { error } = await hers.from(bucket).upload(path, body, { contentType });
  expect(error).toBeNull();
  return path;
}
/**
 * Null means that the download failed, while an empty file would give an empty text.
 */
async function content(storage: typeof hers, path: string, bucket = 'papers') {
  const { data } = await storage.from(bucket).download(path);
  return data ? data.text() : null;
}

describe('a file', () => {
  test('comes back as it was sent, as bytes, form or stream', async () => {
    // The values wrap at 256: 36 * 7 is 252, but 37 * 7 is 259 and becomes 3. All 256 byte values
    // occur, so a conversion to text on the way would show.
    const bytes = Buffer.from(Uint8Array.from({ length: 300_000 }, (_, i) => i * 7));
    const blob = new Blob([bytes]);
    // The client sends a Blob as a form and the other two as a plain body, so both ways through
    // receive are taken.
    for (const body of [bytes, blob, blob.stream()]) {
      const path = fresh('bin');
      const { data, error } = await hers.from('papers').upload(path, body as Blob, { metadata: { page: 'पन्ना' } });
      expect(error).toBeNull();
      expect(data).toEqual({ path, id: expect.any(String), fullPath: `papers/${path}` });
      const back = await hers.from('papers').download(path);
      expect(bytes.equals(Buffer.from((await back.data?.arrayBuffer()) ?? new ArrayBuffer(0)))).toBe(true);
      const info = await hers.from('papers').info(path);
      // The default of 3600 seconds comes as a bare number in a form and as a finished header with
      // a plain body; both must end as the same text. The Hindi word shows that notes survive the
      // base64 header too.
      const expected = { size: 300_000, bucketId: 'papers', cacheControl: 'max-age=3600', metadata: { page: 'पन्ना' } };
      expect(info.data).toMatchObject(expected);
    }
  });

  test('is replaced only on demand, and leaves no old bytes behind', async () => {
    const path = await written('papers', fresh(), 'first');
    // Taken after the first write: one refused upload and two replacements later, this path must
    // still account for a single file on the disk.
    const before = stored();
    const again = await hers.from('papers').upload(path, 'second');
    expect(again.error).toMatchObject({ statusCode: '409', message: 'The resource already exists' });
    expect(await content(hers, path)).toBe('first');
    await hers.from('papers').upload(path, 'third', { upsert: true });
    expect(await content(hers, path)).toBe('third');
    await hers.from('papers').update(path, 'fourth');
    expect(await content(hers, path)).toBe('fourth');
    expect(stored()).toBe(before);
  });

  test('is always whole, however many write and read it at once', async () => {
    const path = await written('papers', fresh(), 'x'.repeat(100_000));
    const letters = [...'abcdefghij'];
    // Ten writers and ten readers share one path. A read is fine if its first character is
    // followed by 99,999 more of the same, so a mix of two contents or a short one counts as
    // broken.
    const results = await Promise.all(
      letters.flatMap((letter) => [
        hers
          .from('papers')
          .update(path, letter.repeat(100_000))
          .then(({ error }) => error?.message ?? 'fine'),
        content(hers, path).then((text) => (/^(.)\1{99999}$/.test(text ?? '') ? 'fine' : 'broken')),
      ]),
    );
    // The set folds the twenty results together, so a single error message or broken read adds a
    // second member.
    expect(new Set(results)).toEqual(new Set(['fine']));
  });

  test('moves, is copied, listed and removed', async () => {
    const folder = `${ASHA}/box`;
    await written('papers', `${folder}/b.txt`, 'b');
    await written('papers', `${folder}/inner/c.txt`, 'c');
    const papers = hers.from('papers');
    expect((await papers.move(`${folder}/b.txt`, `${folder}/a.txt`)).error).toBeNull();
    expect((await papers.copy(`${folder}/a.txt`, `${folder}/z.txt`)).data).toEqual({ path: `papers/${folder}/z.txt` });
    // The target is taken, so the move must fail and leave both files; the listing below still
    // finds a.txt and z.txt.
    expect((await papers.move(`${folder}/a.txt`, `${folder}/z.txt`)).error).toMatchObject({ statusCode: '409' });
    expect((await papers.move(`${folder}/none`, `${folder}/n`)).error).toMatchObject({ statusCode: '404' });
    const names = async (...how: Parameters<typeof papers.list>) =>
      (await papers.list(...how)).data?.map(({ name }) => name);
    expect(await names(folder)).toEqual(['a.txt', 'inner', 'z.txt']);
    // Downwards the order is z.txt, inner, a.txt; the offset skips the first and the limit takes
    // the other two.
    expect(await names(folder, { sortBy: { column: 'name', order: 'desc' }, limit: 2, offset: 1 })).toEqual([
      'inner',
      'a.txt',
    ]);
    // The search ignores case and looks at the start of a name.
    expect(await names(folder, { search: 'Z' })).toEqual(['z.txt']);
    // The second entry is the folder inner, which exists only as a part of longer names and so has
    // no id or metadata of its own.
    expect((await papers.list(folder)).data?.[1]).toMatchObject({ id: null, metadata: null });

    const before = stored();
    // Of the two names just one has a file. The missing one is passed over without an error and
    // isn't in the answer.
    const removed = await papers.remove([`${folder}/a.txt`, `${folder}/none`]);
    expect(removed.data?.map(({ name }) => name)).toEqual([`${folder}/a.txt`]);
    expect(stored()).toBe(before - 1);
    expect((await papers.exists(`${folder}/a.txt`)).data).toBe(false);
    expect((await papers.exists(`${folder}/z.txt`)).data).toBe(true);
    // The copy was made from a.txt, which is gone by now, so this shows that a copy has bytes of
    // its own.
    expect(await content(hers, `${folder}/z.txt`)).toBe('b');
  });
});

test.each(['his', 'guests'])('a private file is closed to %s', async (who) => {
  // The clients are picked by name inside the test, because the table of cases is built before
  // beforeAll has signed anybody in.
  const papers = (who === 'guests' ? guests : his).from('papers');
  const path = await written('papers', fresh(), 'private');
  const before = stored();
  // To somebody without rights the file seems not to exist: listing and removing give empty
  // answers instead of errors.
  expect((await papers.list(`${ASHA}/deep`)).data).toEqual([]);
  expect((await papers.exists(path)).data).toBe(false);
  expect((await papers.remove([path])).data).toEqual([]);
  // The reply itself carries 400 even for a missing file; the finer status stands in its body.
  expect((await fetch(papers.getPublicUrl(path).data.publicUrl)).status).toBe(400);
  expect((await papers.createSignedUrls([path], 60)).data).toMatchObject([{ path, signedUrl: null }]);
  const refused = await Promise.all([
    papers.download(path),
    papers.info(path),
    papers.createSignedUrl(path, 60),
    papers.copy(path, `copy ${who}`),
    papers.move(path, `moved ${who}`),
    papers.upload(path, 'mine', { upsert: true }),
    papers.update(path, 'mine'),
    papers.upload(fresh(), 'planted'),
    papers.createSignedUploadUrl(path, { upsert: true }),
  ]);
  // In the order of the calls above: the five that must first find the file say 404, which doesn't
  // tell whether it exists, and the four that want to write there say 403.
  expect(refused.map(({ error }) => (error as { statusCode?: string } | null)?.statusCode)).toEqual([
    '404',
    '404',
    '404',
    '404',
    '404',
    '403',
    '403',
    '403',
    '403',
  ]);
  // Refusing isn't enough: neither the content nor the number of stored files may have changed.
  expect(await content(hers, path)).toBe('private');
  expect(stored()).toBe(before);
});

test('who may only add files adds them, and nothing else', async () => {
  const box = guests.from('letterbox');
  expect((await box.upload('hint.txt', 'psst')).error).toBeNull();
  expect((await box.download('hint.txt')).error).toMatchObject({ statusCode: '404' });
  // An upload that may replace also has to read its row back, which takes more rights than adding
  // one.
  expect((await box.upload('hint.txt', 'again', { upsert: true })).error).toMatchObject({ statusCode: '403' });
});

describe('signed addresses', () => {
  test('open one file to everybody, for a while', async () => {
    const path = await written('papers', fresh(), 'shown');
    const other = await written('papers', fresh(), 'other');
    const { data } = await hers.from('papers').createSignedUrl(path, 60, { download: 'tea rice.txt' });
    const url = data?.signedUrl ?? '';
    const answer = await fetch(url);
    expect(await answer.text()).toBe('shown');
    // The space in the name stands as %20 in the header.
    expect(answer.headers.get('content-disposition')).toBe(
      `attachment; filename*=UTF-8''${encodeURIComponent('tea rice.txt')}`,
    );
    // The token names the one path it was made for. Both paths are encoded first, because the
    // space in them is %20 in the address; otherwise nothing would be replaced and the old address
    // would still open.
    expect((await fetch(url.replace(encodeURI(path), encodeURI(other)))).status).toBe(400);
    // A path that can't be signed gets an error in its own entry and doesn't spoil the others.
    const many = await hers.from('papers').createSignedUrls([path, 'none'], 60);
    expect(many.data).toMatchObject([
      { path, error: null },
      { path: 'none', signedUrl: null, error: expect.any(String) },
    ]);
    expect(await (await fetch(many.data?.[0]?.signedUrl ?? '')).text()).toBe('shown');

    // Sets the clock 61 seconds on, one more than the address lasts. This reaches the backend only
    // because it runs in the same process, and the clock must be put back before the next call.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
    expect((await fetch(url)).status).toBe(400);
    clock.mockRestore();
    // JSON has no NaN and sends null in its place, which isn't a number of seconds.
    expect((await hers.from('papers').createSignedUrl(path, Number.NaN)).error).toMatchObject({ statusCode: '400' });
  });

  test('for an upload let somebody else send one file, but not read it', async () => {
    const path = fresh();
    const { data } = await hers.from('papers').createSignedUploadUrl(path);
    const token = data?.token ?? '';
    // The token is bound to its path, so a different fresh path is refused.
    expect((await guests.from('papers').uploadToSignedUrl(fresh(), token, 'elsewhere')).error).not.toBeNull();
    expect((await guests.from('papers').uploadToSignedUrl(path, token, 'sent')).error).toBeNull();
    // The token is still valid after its first use, but it was signed without the right to
    // replace, so the file that is there now stops a second upload.
    expect((await guests.from('papers').uploadToSignedUrl(path, token, 'again')).error).toMatchObject({
      statusCode: '409',
    });
    expect(await content(hers, path)).toBe('sent');
    // A token for writing carries no right to read, even for the same path.
    expect((await fetch(`${backend.url}/storage/v1/object/sign/papers/${path}?token=${token}`)).status).toBe(400);
  });
});

describe('a bucket', () => {
  test('that is public shows its files to all, but lets nobody else change them', async () => {
    const path = await written('photos', fresh('png'), 'pixels', 'image/png');
    const answer = await fetch(guests.from('photos').getPublicUrl(path).data.publicUrl);
    expect([answer.headers.get('content-type'), await answer.text()]).toEqual(['image/png', 'pixels']);
    expect(await content(guests, path, 'photos')).toBe('pixels');
    // His removal finds no row that he may delete, so it answers an empty list and no error.
    expect((await his.from('photos').remove([path])).data).toEqual([]);
    expect((await his.from('photos').update(path, 'x', { contentType: 'image/png' })).error).toMatchObject({
      statusCode: '403',
    });
  });

  // The empty name in the last case makes the upload go to the bucket none instead of photos.
  test.each([
    ['too large a file', 'a.png', 'image/png', 1_000_001, '413'],
    ['a type that it does not take', 'a.html', 'text/html', 10, '415'],
    ['a bucket that is not there', '', 'image/png', 10, '404'],
  ])('refuses %s', async (_, name, contentType, size, statusCode) => {
    const before = stored();
    const body = new Blob([new Uint8Array(size)], { type: contentType });
    const { error } = await hers.from(name ? 'photos' : 'none').upload(`${ASHA}/${name || 'a'}`, body, { contentType });
    expect(error).toMatchObject({ statusCode });
    expect(stored()).toBe(before);
  });

  test('answers a refused upload, and the next request on the same line', async () => {
    // The case above shows that 1,000,001 bytes are too many here, so about four million are still
    // unread when the refusal is made.
    const large = new Blob([new Uint8Array(5_000_000)], { type: 'image/png' });
    // The Blob goes as a form and the ArrayBuffer as a plain body, so a refusal is met both ways.
    for (const body of [large, await large.arrayBuffer(), large]) {
      const { error } = await hers.from('photos').upload(fresh('png'), body, { contentType: 'image/png' });
      expect(error).toMatchObject({ message: 'The object exceeded the maximum allowed size' });
      // If the rest of the refused body were left on a connection that is used again, this request
      // would suffer from it.
      expect((await hers.from('photos').list()).error).toBeNull();
    }
  });

  test.each(['a/../b', '../b', '/b', 'a//b', '.', 'a/', 'नमस्ते', 'a\\b', 'a?b', 'a\nb'])(
    'refuses the name %j',
    async (name) => {
      const path = await written('papers', fresh(), 'x');
      // A move carries the new name in its JSON body, so a/../b arrives as written; in an address
      // it would be resolved on the way.
      expect((await hers.from('papers').move(path, name)).error).toMatchObject({ statusCode: '400' });
    },
  );

  test('refuses a way out of it in the address', async () => {
    // With the slashes written as %2F the dots aren't a segment of their own, so fetch doesn't
    // resolve them and the service has to refuse the name.
    const address = `${backend.url}/storage/v1/object/letterbox/a%2F..%2F..%2Fb.txt`;
    expect((await fetch(address, { method: 'POST', body: 'x' })).status).toBe(400);
  });
});

describe('serving', () => {
  // The file has ten bytes, 0 to 9. A lone number after the dash counts from the end, so -2 gives
  // 8-9; an end beyond the file is cut to 9; a start at 10 lies outside; an unknown unit is
  // ignored and the whole file is sent.
  test.each([
    ['bytes=0-3', 206, '0123', 'bytes 0-3/10'],
    ['bytes=7-', 206, '789', 'bytes 7-9/10'],
    ['bytes=-2', 206, '89', 'bytes 8-9/10'],
    ['bytes=5-99', 206, '56789', 'bytes 5-9/10'],
    ['bytes=10-', 416, '', 'bytes */10'],
    ['lines=1-2', 200, '0123456789', null],
  ])('the part %s', async (range, status, body, shown) => {
    const path = await written('photos', fresh('mp4'), '0123456789', 'video/mp4');
    const answer = await fetch(hers.from('photos').getPublicUrl(path).data.publicUrl, { headers: { range } });
    expect([answer.status, await answer.text(), answer.headers.get('content-range')]).toEqual([status, body, shown]);
  });

  test('a file that is known already is not sent again', async () => {
    const path = await written('photos', fresh('png'), 'pixels', 'image/png');
    const url = hers.from('photos').getPublicUrl(path).data.publicUrl;
    const etag = (await fetch(url)).headers.get('etag') ?? '';
    expect((await fetch(url, { headers: { 'if-none-match': etag } })).status).toBe(304);
    // New content gets a new version and with it a new etag, so the old one no longer matches.
    await hers.from('photos').update(path, 'new', { contentType: 'image/png' });
    expect((await fetch(url, { headers: { 'if-none-match': etag } })).status).toBe(200);
    // The old etag makes the server ignore the range: it sends "new" and not "ew", so a client
    // can't join pieces of two contents.
    const changed = await fetch(url, { headers: { range: 'bytes=1-', 'if-range': etag } });
    expect(await changed.text()).toBe('new');
  });

  test.each([
    ['text/html', 'attachment'],
    ['image/svg+xml', 'attachment'],
    ['application/xhtml+xml', 'attachment'],
    ['image/jpeg', null],
    ['text/plain;charset=UTF-8', null],
  ])('%s never runs as a page', async (type, disposition) => {
    // The content is the same script in each case, so only the declared type decides; nosniff
    // keeps the browser to that type.
    const path = await written('papers', fresh(), '<script>alert(1)</script>', type);
    const { data } = await hers.from('papers').createSignedUrl(path, 60);
    const { headers } = await fetch(data?.signedUrl ?? '');
    expect([headers.get('content-disposition'), headers.get('x-content-type-options')]).toEqual([
      disposition,
      'nosniff',
    ]);
  });
});

/** Begins a request without signing in; what is written to it goes out at once. */
function begin(path: string, headers: Record<string, string>) {
  const call = request(`${backend.url}/storage/v1${path}`, { method: 'POST', headers });
  call.setNoDelay(true);
  // An error gives undefined instead of a rejection, because a test that breaks off its own call
  // doesn't wait for the status. The answer is drained so that the connection can finish.
  const status = new Promise<number | undefined>((done) => {
    call.on('response', (answer) => done(answer.resume().statusCode)).on('error', () => done(undefined));
  });
  return { call, status };
}

test.each([
  ['text/plain', 'half a'],
  [
    'multipart/form-data; boundary=edge',
    '--edge\r\nContent-Disposition: form-data; name=""; filename="a"\r\n\r\nhalf a',
  ],
])('an upload that breaks off leaves nothing: %s', async (type, half) => {
  const before = stored();
  // Promises 1000 bytes and sends far fewer, so the server goes on waiting for the rest.
  const { call } = begin('/object/letterbox/half.txt', { 'content-type': type, 'content-length': '1000' });
  call.write(half);
  // The first bytes must be on the disk before the line is cut, or the test would pass without
  // anything to clean up.
  await vi.waitFor(() => expect(stored()).toBe(before + 1));
  call.destroy();
  await vi.waitFor(() => expect(stored()).toBe(before));
  // The query names no columns, but a row that is found would still count as one.
  const { rows } = await backend.db.query(`select from storage.objects where name = 'half.txt'`);
  expect(rows).toEqual([]);
});

test('a form is read wherever the network cuts it', async () => {
  // Holds near misses of the boundary: a line break with two dashes, then --edg, one letter short
  // of --edge. They belong to the file and must come back whole.
  const lines = 'one\r\n--two\r\n--edg\r\n';
  const form = [
    '--edge\r\nContent-Disposition: form-data; name="cacheControl"\r\n\r\n60',
    `--edge\r\nContent-Disposition: form-data; name=""; filename="a.txt"\r\nContent-Type: text/plain\r\n\r\n${lines}`,
    '--edge--\r\n',
  ].join('\r\n');
  const { call, status } = begin('/object/letterbox/form.txt', {
    'content-type': 'multipart/form-data; boundary=edge',
  });
  // Writes one character at a time and waits for each, so a cut can fall at any place, even within
  // the boundary.
  for (const letter of form) await new Promise((sent) => call.write(letter, sent));
  call.end();
  expect(await status).toBe(200);
  // Guests can't read from this bucket, so the operator looks at what arrived.
  const box = backend.operator().storage.from('letterbox');
  expect(await (await box.download('form.txt')).data?.text()).toBe(lines);
  expect((await box.info('form.txt')).data).toMatchObject({ cacheControl: 'max-age=60', contentType: 'text/plain' });
});
