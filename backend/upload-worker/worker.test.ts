import { randomUUID } from 'node:crypto';
import { readdirSync } from 'node:fs';
import { request } from 'node:http';
import { join } from 'node:path';
import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, afterEach, beforeAll, describe, expect, test, vi } from 'vitest';
import { bytesIn, R2_BUCKETS } from '../../src/constants/buckets';
import { PASSWORD, type TestBackend, testBackend } from '../local/testing';

const ASHA = '00000000-0000-4000-8000-000000000001';
const IMRAN = '00000000-0000-4000-8000-000000000002';

const JPEG = Buffer.from('\xff\xd8\xff\xe0 a photo', 'latin1');
const MP4 = Buffer.from('\0\0\0\x18ftypisom\0\0\x02\0isommp41 a video', 'latin1');

let backend: TestBackend;
let asha: SupabaseClient;
let imran: SupabaseClient;
let admin: SupabaseClient;
beforeAll(async () => {
  backend = await testBackend();
  asha = await backend.as('resident@nuvato.test');
  imran = await backend.as('moderator@nuvato.test');
  admin = await backend.as('admin@nuvato.test');
});
afterAll(() => backend.close());
afterEach(() => vi.useRealTimers());

const stored = () => readdirSync(join(backend.files, 'uploads')).length;
const worker = () => `${backend.url}/files`;
const tokenOf = async (who: SupabaseClient) => (await who.auth.getSession()).data.session?.access_token ?? '';
const authorized = async (who: SupabaseClient) => ({ authorization: `Bearer ${await tokenOf(who)}` });

async function upload(who: SupabaseClient, bucket: string, path: string, content: Uint8Array = JPEG) {
  const body = new FormData();
  body.append('file', new Blob([content as BlobPart], { type: 'image/jpeg' }), 'x.jpg');
  body.append('bucket', bucket);
  body.append('path', path);
  body.append('contentType', 'image/jpeg');
  const reply = await fetch(worker(), { method: 'POST', headers: await authorized(who), body });
  return {
    status: reply.status,
    ...((await reply.json()) as { ok: boolean; url: string; key: string; error: string }),
  };
}
const remove = async (who: SupabaseClient, url: string) =>
  (await fetch(url, { method: 'DELETE', headers: await authorized(who) })).status;

test('a file comes back at the address that was reported, whole or in parts, until its owner deletes it', async () => {
  const before = stored();
  const { url, ...reply } = await upload(asha, 'hire-chat-media', `${ASHA}/बात/रसीद (1).mp4`, MP4);
  expect(reply).toEqual({ status: 200, ok: true, key: `hire-chat-media/${ASHA}/बात/रसीद (1).mp4` });
  const whole = await fetch(url);
  expect(whole.headers.get('content-type')).toBe('video/mp4');
  expect(Buffer.from(await whole.arrayBuffer()).equals(MP4)).toBe(true);
  const same = await fetch(url, { headers: { 'if-none-match': whole.headers.get('etag') ?? '' } });
  expect(same.status).toBe(304);
  const size = MP4.length;
  for (const [range, status, told, text] of [
    ['bytes=4-7', 206, `bytes 4-7/${size}`, 'ftyp'],
    ['bytes=-5', 206, `bytes ${size - 5}-${size - 1}/${size}`, 'video'],
    [`bytes=${size - 2}-`, 206, `bytes ${size - 2}-${size - 1}/${size}`, 'eo'],
    [`bytes=${size}-`, 416, `bytes */${size}`, ''],
  ] as const) {
    const part = await fetch(url, { headers: { range } });
    expect([part.status, part.headers.get('content-range'), await part.text()]).toEqual([status, told, text]);
  }
  expect(await remove(imran, url)).toBe(403);
  expect(await remove(asha, url)).toBe(200);
  expect((await fetch(url)).status).toBe(404);
  expect(stored()).toBe(before);
});

const REQUEST = '30000000-0000-4000-8000-000000000001';
const HERS = [
  ['profile-photos', `${ASHA}/avatar_1.jpg`],
  ['discover-photos', `${ASHA}/1_ab.jpg`],
  ['rental-evidence', `${ASHA}/${REQUEST}/1_photo.jpg`],
  ['job-documents', `${ASHA}/evidence/evidence_1_a.jpg`],
  ['city-news-media', `prayagraj/${ASHA}/${REQUEST}/1-photo.jpg`],
  ['verification-media', `level2/doc1/${ASHA}/1_ab.jpg`],
  ['rental-photos', `handover/${REQUEST}/${ASHA}/1.jpg`],
] as const;

test('a file can be sent again, after an answer that was lost', async () => {
  const first = await upload(asha, 'discover-photos', `${ASHA}/again.jpg`);
  expect(await upload(asha, 'discover-photos', `${ASHA}/again.jpg`)).toEqual({ ...first, status: 200 });
});

/** Somebody new, who is signed in. */
async function newcomer() {
  const [id, email] = [randomUUID(), `${randomUUID()}@nuvato.test`];
  await backend.db.query(
    `insert into auth.users (id, email, email_confirmed_at, encrypted_password)
    values ($1, $2, now(), crypt($3, gen_salt('bf', 4)))`,
    [id, email, PASSWORD],
  );
  return { id, who: await backend.as(email) };
}

describe.each([
  {
    store: 'the upload worker',
    put: async (who: SupabaseClient, bucket: string, path: string, content = JPEG) =>
      (await upload(who, bucket, path, content)).ok,
    addressOf: (bucket: string, path: string) => `${worker()}/${bucket}/${path}`,
    drop: (who: SupabaseClient, bucket: string, path: string) => remove(who, `${worker()}/${bucket}/${path}`),
  },
  {
    store: 'the bucket of the backend',
    put: async (who: SupabaseClient, bucket: string, path: string, content = JPEG) =>
      !(await who.storage.from(bucket).upload(path, content, { contentType: 'image/jpeg', upsert: true })).error,
    addressOf: (bucket: string, path: string) => asha.storage.from(bucket).getPublicUrl(path).data.publicUrl,
    drop: (who: SupabaseClient, bucket: string, path: string) => who.storage.from(bucket).remove([path]),
  },
])('$store', ({ put, addressOf, drop }) => {
  const PHOTOS = 'discover-photos';
  const isThere = async (path: string) => (await fetch(addressOf(PHOTOS, path))).ok;

  test('a photo is never replaced, not by deleting it first either', async () => {
    const path = `${ASHA}/approved.jpg`;
    const other = Buffer.concat([JPEG, Buffer.from(' of something else')]);
    expect([await put(asha, PHOTOS, path), await put(asha, PHOTOS, path, other)]).toEqual([true, false]);
    expect(await (await fetch(addressOf(PHOTOS, path))).text()).not.toContain('something else');
    await drop(asha, PHOTOS, path);
    expect([await put(asha, PHOTOS, path, other), await isThere(path)]).toEqual([false, false]);
  });

  test.each([
    'update profiles set is_banned = true where id = $1',
    'update profiles set is_deleted = true where id = $1',
    'delete from auth.users where id = $1',
  ])('a token that still lasts uploads and deletes nothing after: %s', async (change) => {
    const { id, who } = await newcomer();
    expect(await put(who, PHOTOS, `${id}/before.jpg`)).toBe(true);
    await backend.db.query(change, [id]);
    expect(await put(who, PHOTOS, `${id}/after.jpg`)).toBe(false);
    expect(await put(who, 'rental-evidence', `disputes/${REQUEST}/${id}.jpg`)).toBe(false);
    await drop(who, PHOTOS, `${id}/before.jpg`);
    expect(await isThere(`${id}/before.jpg`)).toBe(true);
  });

  test('the files of a deleted account go, but for those that a place still shows', async () => {
    const { id, who } = await newcomer();
    const paths = ['unused.jpg', 'shown.jpg', 'shown-thumb.jpg'].map((name) => `${id}/${name}`);
    for (const path of paths) await put(who, PHOTOS, path);
    await backend.db.query(`update places set photos = array[$1] where id = (select id from places limit 1)`, [
      addressOf(PHOTOS, `${id}/shown.jpg`),
    ]);
    await who.rpc('account_request_deletion');
    await backend.db.query('update account_deletion_requests set scheduled_deletion_at = now() where user_id = $1', [
      id,
    ]);
    expect(await backend.runJob('delete_due_accounts')).toBe(1);
    await backend.runJob('delete-left-files');
    expect(await Promise.all(paths.map(isThere))).toEqual([false, true, true]);
  });

  test.each(HERS)('%s takes a file into the own folder and no other: %s', async (bucket, path) => {
    expect(await put(imran, bucket, path)).toBe(false);
    expect(await put(asha, bucket, path)).toBe(true);
    expect(await put(asha, bucket, path.replace(ASHA, IMRAN))).toBe(false);
    expect(await put(asha, bucket, path.replace(ASHA, `${IMRAN}/${ASHA}`))).toBe(false);
  });

  test('offers are pictured by the operators alone', async () => {
    expect(await put(asha, 'offer-media', 'offer-1-abc.jpg')).toBe(false);
    expect(await put(asha, 'offer-media', `${ASHA}/offer.jpg`)).toBe(false);
    expect(await put(admin, 'offer-media', 'offer-1-abc.jpg')).toBe(true);
  });
});

test('nobody keeps music among the texts that were read aloud', async () => {
  const file = asha.storage.from('speech').upload(`${ASHA}/song.mp3`, 'a song', { contentType: 'audio/mpeg' });
  expect((await file).error?.message).toMatch(/row-level security/);
});

test('both sides add to the proofs of a dispute, and nobody replaces or deletes one', async () => {
  const dispute = '46000000-0000-4000-a000-000000000001';
  const path = `disputes/${dispute}/response_0_1.jpg`;
  expect(await upload(asha, 'rental-evidence', path)).toMatchObject({ status: 403 });
  await backend.db.query(
    `update rental_disputes set filed_by = $1, filed_against = (select id from profiles where handle = 'imran_s') where id = $2`,
    [ASHA, dispute],
  );
  const { url } = await upload(asha, 'rental-evidence', path);
  expect(await upload(imran, 'rental-evidence', path)).toMatchObject({ status: 409, ok: false });
  expect(await upload(imran, 'rental-evidence', path.replace('_1', '_2'))).toMatchObject({ status: 200 });
  expect(await remove(asha, url)).toBe(403);
});

describe('nothing is left of', () => {
  const path = `${ASHA}/photo.jpg`;
  const limit = bytesIn(5);
  const filled = (size: number) => Buffer.concat([JPEG, Buffer.alloc(size - JPEG.length)]);

  test.each<[what: string, status: number, bucket: string, path: string, content?: () => Buffer]>([
    ['a file one byte too large', 413, 'rental-photos', path, () => filled(limit + 1)],
    ['a file far too large', 413, 'rental-photos', path, () => filled(bytesIn(32))],
    ['an empty file', 415, 'rental-photos', path, () => Buffer.alloc(0)],
    ['a page that says it is a photo', 415, 'rental-photos', path, () => Buffer.from('<html><script>')],
    ['a drawing with a script in it', 415, 'rental-photos', path, () => Buffer.from('<svg onload="alert(1)">')],
    ['a video among photos', 415, 'rental-photos', path, () => MP4],
    ['a way up and out', 400, 'rental-photos', `${ASHA}/../../secret.jpg`],
    ['an absolute path', 400, 'rental-photos', `/${path}`],
    ['another system’s path', 400, 'rental-photos', `${ASHA}\\..\\photo.jpg`],
    ['a doubled slash', 400, 'rental-photos', `${ASHA}//photo.jpg`],
    ['a folder without a name', 400, 'rental-photos', `${ASHA}/`],
    ['a hidden end', 400, 'rental-photos', `${ASHA}/photo.jpg\0.png`],
    ['an escaped path', 400, 'rental-photos', `${ASHA}/%2e%2e/photo.jpg`],
    ['an endless name', 400, 'rental-photos', `${ASHA}/${'ई'.repeat(333)}.jpg`],
    ['an unknown bucket', 400, 'secrets', path],
    ['a bucket that every object has', 400, 'constructor', path],
  ])('%s', async (_, status, bucket, place, content) => {
    const before = stored();
    expect(await upload(asha, bucket, place, content?.())).toMatchObject({ status, ok: false });
    expect(stored()).toBe(before);
  });

  test('an upload that breaks off, or that nobody signed for', async () => {
    const before = stored();
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const headers = { ...(await authorized(asha)), 'content-type': 'multipart/form-data; boundary=x' };
    const half = `--x\r\ncontent-disposition: form-data; name="file"; filename="x.jpg"\r\n\r\n${JPEG.toString('latin1')}`;
    const cut = request(worker(), { method: 'POST', headers: { ...headers, 'content-length': 5000 } });
    const broken = new Promise((ended) => cut.on('error', ended));
    cut.write(half, () => cut.destroy(new Error('no network')));
    await broken;
    const short = await fetch(worker(), { method: 'POST', headers, body: half });
    expect(short.status).toBe(400);

    for (const person of [
      backend.guest(),
      { auth: { getSession: async () => ({ data: { session: { access_token: 'x.y.z' } } }) } },
    ])
      expect(await upload(person as SupabaseClient, 'rental-photos', path)).toMatchObject({ status: 401, ok: false });
    expect((await fetch(`${worker()}/rental-photos/${path}`, { method: 'DELETE' })).status).toBe(401);
    expect(stored()).toBe(before);
  });

  test('but a file of just the limit stays', async () => {
    expect(await upload(asha, 'rental-photos', path, filled(limit))).toMatchObject({ status: 200 });
  });
});

test('a private file shows only by a link for it, and that not for ever', async () => {
  const { url } = await upload(asha, 'verification-media', `pan/card/${ASHA}/1_a.jpg`);
  const { url: other } = await upload(asha, 'verification-media', `pan/selfie/${ASHA}/1_b.jpg`);
  const linkFor = async (who: SupabaseClient) => {
    const reply = await fetch(url, { method: 'POST', headers: await authorized(who) });
    return ((await reply.json()) as { url?: string }).url;
  };
  const statusOf = async (address = '') => (await fetch(address)).status;
  const link = (await linkFor(asha)) ?? '';
  expect(await linkFor(await backend.as('sunita_yadav@nuvato.test'))).toBeUndefined();
  expect(await linkFor(imran)).toBeUndefined(); // he moderates, but no request names it yet
  await backend.db.query(`insert into identity_photos (path, user_id, city_id) values ($1, $2, 'prayagraj')`, [
    `pan/card/${ASHA}/1_a.jpg`,
    ASHA,
  ]);
  const { data } = await imran.functions.invoke('kyc-view-url', { body: { url } });
  expect(await statusOf(data.url)).toBe(200);
  expect(await statusOf(link)).toBe(200);

  const token = link.split('token=')[1] ?? '';
  const forged = token.replace(/^\d+/, (until) => `${Number(until) + 9999}`);
  for (const address of [url, `${url}?token=`, `${url}?token=${forged}`, `${other}?token=${token}`])
    expect(await statusOf(address)).toBe(403);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 601_000 });
  expect(await statusOf(link)).toBe(403);
});

test('of private job papers, moderators see only the evidence of reports that they may judge', async () => {
  const seesBoth = async (path: string) => {
    const url = `${worker()}/job-documents/${path}`;
    const { data } = await imran.functions.invoke('kyc-view-url', { body: { url } });
    const bucket = await imran.storage.from('job-documents').createSignedUrl(path, 60);
    return [Boolean(data?.url), Boolean(bucket.data?.signedUrl)];
  };
  const [licence, evidence] = [`${ASHA}/license/1.jpg`, `${ASHA}/evidence/1.jpg`];
  for (const path of [licence, evidence]) {
    await upload(asha, 'job-documents', path);
    await asha.storage.from('job-documents').upload(path, JPEG, { contentType: 'image/jpeg' });
  }
  await backend.db.query(
    `insert into job_reports_v2 (reporter_id, target_type, target_id, target_owner_id, city_id, reason, description, evidence_urls)
    select $1, 'job_card', id, employer_id, 'prayagraj', 'fraud', 'Look at this', array[$2] from job_cards_v2 limit 1`,
    [ASHA, `${worker()}/job-documents/${evidence}`],
  );
  expect([await seesBoth(licence), await seesBoth(evidence)]).toEqual([
    [false, false],
    [true, true],
  ]);
  expect((await imran.storage.from('job-documents').list(`${ASHA}/license`)).data).toEqual([]);
  for (const change of [`city_id = 'lucknow'`, `city_id = 'prayagraj', status = 'valid', decided_at = now()`]) {
    await backend.db.query(`update job_reports_v2 set ${change} where evidence_urls[1] like '%' || $1`, [evidence]);
    expect(await seesBoth(evidence), change).toEqual([false, false]);
  }
});

test("the link to a private file is on the worker's own address, whichever host was named", async () => {
  const { url, key } = await upload(asha, 'verification-media', `pan/card/${ASHA}/2_a.jpg`);
  const { data } = await asha.functions.invoke('kyc-view-url', { body: { url: `https://thief.example/${key}` } });
  expect(data.url.split('?')[0]).toBe(url);
});

test.each(['kyc-view-url', 'tts-speak'])('%s refuses what is no JSON object', async (name) => {
  for (const body of ['{', 'null', '{"url": ["x:/job-documents/a"], "text": 1}'])
    expect((await asha.functions.invoke(name, { body })).error?.context.status).toBe(400);
});

test('the buckets of the backend have the same rules', async () => {
  const { rows } = await backend.db.query('select * from storage.buckets');
  const rules = rows.map(({ id, public: open, file_size_limit, allowed_mime_types }) => [
    id,
    { megabytes: Number(file_size_limit) / bytesIn(1), types: allowed_mime_types, public: open },
  ]);
  // News videos that the worker won't take go into the backend's bucket.
  const news = {
    megabytes: 100,
    types: expect.arrayContaining([...R2_BUCKETS['city-news-media'].types, 'video/x-m4v']),
  };
  expect(Object.fromEntries(rules)).toMatchObject({ ...R2_BUCKETS, 'city-news-media': { ...news, public: true } });
});
