/*
 * Uploads files to the worker, deletes them there, and translates between a file's place (bucket
 * and path) and its public address. An upload is checked against the bucket's rules before
 * anything is sent, then goes out under the sender's token and is timed. Photos take the same way
 * after being shrunk. Uploads throw when they fail, whereas deletions return a reason, so that a
 * list of them can run to its end.
 */
import { bucketOf, bytesIn, R2_BUCKETS, thumbnailOf } from '@/constants/buckets';
import { dropFile, fileSize, makeFile, postFile } from '@/platform/files';
import type { Answer } from '@/platform/sending';
import { compressImage, createThumbnail } from './imageUtils';
import { perfTimed } from './perf';
import { R2_UPLOAD_SECRET, R2_WORKER_URL } from './r2Config';
import { supabase, tokenAfter } from './supabase';

export { R2_BUCKETS };

/**
 * Where both `fileUri` and `base64` are given, the file is sent and the text ignored.
 */
type Upload = { bucket: string; path: string; contentType: string; fileUri?: string; base64?: string };
type UploadResult = { ok: true; url: string; key: string };
type ImageUpload = { bucket: string; path: string; uri: string; compress?: boolean; thumbnail?: boolean };
type Deletion = { ok: true } | { ok: false; reason: string };

/**
 * One trailing slash is removed because addresses are joined with their own. Without a configured
 * worker this is empty, and then no address is built or recognised.
 */
const BASE = R2_WORKER_URL.replace(/\/$/, '');
const PATIENCE_MS = 60_000;

/** Asks the worker in the sender's name, once more where only their token was refused: it may expire on the way. */
async function asSender<Reply extends { status: number }>(ask: (authorization: string) => Promise<Reply>) {
  // A configured secret goes before the person's own token.
  const token = R2_UPLOAD_SECRET || (await supabase.accessToken());
  const reply = await ask(`Bearer ${token}`);
  // Without a new token the caller gets the first 401. `ask` can run twice, so it has to build a
  // complete request each time.
  const next = reply.status === 401 && (await tokenAfter(token));
  return next ? ask(`Bearer ${next}`) : reply;
}

/** Sends one file to the upload worker. Fails with a message; many callers then turn to the backend's own bucket. */
export async function uploadToR2({ bucket, path, contentType, fileUri, base64 }: Upload): Promise<UploadResult> {
  if (!R2_WORKER_URL) throw new Error('R2 Worker not configured. Set R2_WORKER_URL in r2Config');
  if (!bucket || !path || !contentType) throw new Error('bucket, path, and contentType are required');
  if (!fileUri && !base64) throw new Error('Either fileUri or base64 must be provided');
  const rules = bucketOf(bucket);
  if (!rules) throw new Error(`Unknown bucket: "${bucket}". Valid: ${Object.keys(R2_BUCKETS).join(', ')}`);
  const { types, megabytes } = rules;
  if (!types.includes(contentType))
    throw new Error(`MIME "${contentType}" not allowed in "${bucket}". Allowed: ${types.join(', ')}`);
  // Four base64 characters carry three bytes, so 8 MB of text counts as 6 MB. Padding is counted
  // too, which can make the result a byte or two high.
  const size = fileUri ? await fileSize(fileUri) : Math.ceil(((base64 ?? '').length * 3) / 4);
  if (size === undefined) throw new Error(`File not found: ${fileUri}`);
  if (size > bytesIn(megabytes))
    throw new Error(`File ${(size / bytesIn(1)).toFixed(1)}MB exceeds ${megabytes}MB limit for "${bucket}"`);

  // Text becomes a file only after all checks, so a refused upload leaves nothing to clear away.
  const uri = fileUri || (await makeFile(base64 ?? '', contentType));
  const file = { uri, name: path.split('/').pop() || 'file', type: contentType };
  try {
    // The timing spans a repeat under a new token, and an answer that isn't `ok` is recorded as a
    // failure.
    const answer = await perfTimed('upload', bucket, () =>
      asSender((signed) => postFile(R2_WORKER_URL, signed, file, { bucket, path, contentType }, size)),
    );
    const { ok, url, key, error } = said(answer);
    // The HTTP status and the body must both report success. A 200 with an unreadable body
    // therefore fails as "HTTP 200".
    if (!answer.ok || !ok) throw new Error(`R2 upload failed: ${error || `HTTP ${answer.status}`}`);
    return { ok: true, url: url ?? '', key: key || `${bucket}/${path}` };
  } finally {
    // Only the file made here is dropped; the caller's own stays.
    if (!fileUri) dropFile(uri);
  }
}

function said({ text }: Answer): { ok?: boolean; url?: string; key?: string; error?: string } {
  try {
    // The text `null` is valid JSON but can't be destructured, hence the empty object.
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

/** Sends a photo, shrunk unless `compress` is false, and with `thumbnail` a small square of it beside it. */
export async function uploadImageToR2({ bucket, path, uri, compress = true, thumbnail = false }: ImageUpload) {
  if (!bucket || !path || !uri) throw new Error('bucket, path, and uri are required');
  const photo = compress
    ? await compressImage(uri).catch((error) => {
        warn('Compression failed, using original:', error.message);
        return { uri };
      })
    : { uri };
  // The test is case-sensitive: "a.png" stays, while "a" becomes "a.jpg" and "a.JPG" becomes
  // "a.JPG.jpg".
  const place = { bucket, path: /\.(jpg|png)$/.test(path) ? path : `${path}.jpg`, contentType: 'image/jpeg' };
  const { url } = await uploadToR2({ ...place, fileUri: photo.uri });
  if (!thumbnail) return { ok: true as const, url };
  // The photo is already stored, so from here on a failure costs just the thumbnail. It is made
  // from the original, not from the shrunk copy.
  try {
    const small = await createThumbnail(uri);
    const beside = await uploadToR2({ ...place, path: thumbnailOf(place.path), fileUri: small.uri });
    return { ok: true as const, url, thumbnailUrl: beside.url };
  } catch (error) {
    warn('Thumbnail failed:', (error as Error).message);
    return { ok: true as const, url };
  }
}

export const getR2PublicUrl = (bucket: string, path: string): string => (BASE ? `${BASE}/${bucket}/${path}` : '');

export async function deleteFromR2(bucket: string, path: string): Promise<Deletion> {
  if (!R2_WORKER_URL) return { ok: false, reason: 'r2_not_configured' };
  if (!bucket || !path) return { ok: false, reason: 'bad_args' };
  const file = `${bucket}/${path}`;
  try {
    // The time limit is created inside the callback, so a repeat gets its full minute.
    const reply = await asSender((Authorization) =>
      fetch(getR2PublicUrl(bucket, path), {
        method: 'DELETE',
        headers: { Authorization },
        signal: AbortSignal.timeout(PATIENCE_MS),
      }),
    );
    if (reply.ok) return { ok: true };
    // Reading the body may fail as well; catching that here keeps the reason an HTTP status
    // instead of "network".
    warn('delete', file, '->', reply.status, (await reply.text().catch(() => '')).slice(0, 120));
    return { ok: false, reason: `http_${reply.status}` };
  } catch (error) {
    warn('delete', file, 'failed:', (error as Error).message);
    return { ok: false, reason: 'network' };
  }
}

/** The place of a file by its address, if it is one of the worker's. */
export function parseR2Url(url: string): { bucket: string; path: string } | null {
  // The slash after the base matters: a host whose name merely begins the same way must not match.
  if (!BASE || !url?.startsWith(`${BASE}/`)) return null;
  const [place = ''] = url.slice(BASE.length + 1).split(/[?#]/);
  // The bucket ends at the first slash and the rest is the path: "avatars/a/b.jpg" gives "avatars"
  // and "a/b.jpg".
  const [, bucket, path] = /^([^/]+)\/(.+)$/s.exec(place) ?? [];
  return bucket && path && bucketOf(bucket) ? { bucket, path } : null;
}

export async function deleteR2Urls(urls: string | string[]) {
  const counts = { deleted: 0, skipped: 0, failed: 0 };
  // One address and a list are treated alike. They go one after another, and a failed deletion is
  // counted without stopping the rest.
  for (const url of [urls].flat()) {
    const place = parseR2Url(url);
    if (!place) counts.skipped++;
    else if ((await deleteFromR2(place.bucket, place.path)).ok) counts.deleted++;
    else counts.failed++;
  }
  return counts;
}

const warn = (...words: unknown[]) => console.warn('[r2Storage]', ...words);
