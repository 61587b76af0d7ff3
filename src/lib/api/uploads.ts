import { bytesIn, PROJECT_BUCKETS, R2_BUCKETS, thumbnailOf } from '@/constants/buckets';
import { base64ToUint8Array, compressImage, createThumbnail, uriToBase64 } from '../imageUtils';
import { parseR2Url, uploadToR2 } from '../r2Storage';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';
import { dataOf, safeErr } from './result';

export type Upload = { uri: string | null | undefined; userId?: string | null; mimeType?: string | null };
type FileType = { ending: string; contentType: string };

export function photoType(uri: string, mimeType?: string | null): FileType {
  const [file, type] = [uri.toLowerCase(), mimeType?.toLowerCase() ?? ''];
  const ending = ['png', 'webp', 'gif'].find((each) => type.includes(each) || file.endsWith(`.${each}`));
  return ending ? { ending, contentType: `image/${ending}` } : { ending: 'jpg', contentType: 'image/jpeg' };
}

export function videoType(uri: string, mimeType?: string | null): FileType {
  const [file, type] = [uri.toLowerCase(), mimeType?.toLowerCase() ?? ''];
  if (type.includes('quicktime') || type.includes('mov')) return { ending: 'mov', contentType: 'video/quicktime' };
  if (type.includes('webm')) return { ending: 'webm', contentType: 'video/webm' };
  if (file.endsWith('.mov') || file.includes('.mov?')) return { ending: 'mov', contentType: 'video/quicktime' };
  if (file.endsWith('.webm')) return { ending: 'webm', contentType: 'video/webm' };
  return { ending: 'mp4', contentType: 'video/mp4' };
}

/** Whose file it is, and that there is one. */
export async function uploader({ uri, userId }: Upload) {
  const owner = userId || (await getCachedUserId());
  if (!owner) throw new Error('Not logged in.');
  if (!uri) throw new Error('No file selected.');
  return { owner, uri };
}

// Two in the same moment still get two names.
export const uploadPath = (owner: string, ending: string) =>
  `${owner}/${Date.now()}_${Math.random().toString(16).slice(2)}.${ending}`;

// Where files have arrived. A form that is sent again after a failure sends only what is missing.
const arrived = new Map<string, string>();

/** Sends a file that hasn't arrived yet, and answers its address. */
export async function sendOnce<Url extends string | null>(file: string, send: () => Promise<Url>) {
  const url = arrived.get(file) ?? (await send());
  if (url) arrived.set(file, url);
  return url;
}

type Bucket = keyof typeof R2_BUCKETS;
type Photo = Upload & {
  bucket: Bucket;
  /** Its path without the ending, which depends on what becomes of the photo. Without one it gets a new name. */
  name?: string;
  megabytes?: number;
  /** For a cover, which small cards show. */
  thumbnail?: boolean;
};

/** Sends a photo, shrunk for a weak network, and returns its address. */
export async function uploadPhoto({ bucket, name, megabytes, mimeType, thumbnail, ...file }: Photo): Promise<string> {
  const { owner, uri } = await uploader(file);
  return sendOnce([bucket, owner, uri].join(' '), async () => {
    const type = photoType(uri, mimeType);
    // Redrawn, a moving picture would stand still.
    const moves = type.ending === 'gif' && R2_BUCKETS[bucket].types.some((taken) => taken === type.contentType);
    const small = moves ? null : await compressImage(uri).catch(() => null);
    const { ending, contentType } = small ? { ending: 'jpg', contentType: 'image/jpeg' } : type;
    const path = name ? `${name}.${ending}` : uploadPath(owner, ending);
    const url = await sendFile({ bucket, path, uri: small?.uri ?? uri, contentType, megabytes });
    if (thumbnail) await sendThumbnail(url, { bucket, uri });
    return url;
  });
}

/** Puts a small copy of the photo at `uri` beside where it has arrived. Cards can do without it. */
export async function sendThumbnail(url: string, { bucket, uri }: { bucket: Bucket; uri: string }) {
  const [, photo = ''] = url.split(`/${bucket}/`);
  const path = thumbnailOf(photo);
  if (path === photo) return;
  try {
    const copy = { bucket, path, uri: (await createThumbnail(uri)).uri, contentType: 'image/jpeg' };
    await (parseR2Url(url) ? uploadToR2({ ...copy, fileUri: copy.uri }) : intoStorage(copy));
  } catch (error) {
    console.warn('[uploads] thumbnail:', safeErr(error));
  }
}

type Stored = {
  bucket: Bucket;
  path: string;
  uri?: string;
  /** Taken in place of the file at `uri`. */
  bytes?: Uint8Array;
  contentType: string;
  /** The largest file for the project's own bucket, where that is less than the bucket takes. */
  megabytes?: number;
};

/** Through the upload worker and, where that fails, into the project's own bucket. */
export async function sendFile(file: Stored & { uri: string }): Promise<string> {
  const { bucket, path, uri, contentType } = file;
  const sent = await uploadToR2({ bucket, path, contentType, fileUri: uri }).catch((error) =>
    console.warn('[uploads] not through the worker:', safeErr(error)),
  );
  return sent?.url || intoStorage(file);
}

export class FileTooLarge extends Error {}

const YEAR_SECONDS = 365 * 24 * 60 * 60;

/** Into the project's own bucket. Not every phone lets a file be read in the same way. */
export async function intoStorage({ bucket, path, uri = '', bytes: given, contentType, ...most }: Stored) {
  const rules = PROJECT_BUCKETS[bucket];
  const megabytes = most.megabytes ?? rules.megabytes;
  const files = supabase.storage.from(bucket);
  const ways = given
    ? [async () => given]
    : [
        async () => new Uint8Array(await (await fetch(uri)).arrayBuffer()),
        async () => base64ToUint8Array((await uriToBase64(uri)) || fail('Could not read file.')),
      ];
  let first: unknown;
  for (const read of ways) {
    try {
      const bytes = await read();
      const kind = contentType.startsWith('video/') ? 'video' : 'photo';
      if (bytes.length > bytesIn(megabytes))
        throw new FileTooLarge(`File too large. Maximum ${megabytes}MB for ${kind}.`);
      const { error } = await files.upload(path, bytes, { contentType, upsert: false });
      if (error) throw error;
      if (rules.public) return files.getPublicUrl(path).data.publicUrl;
      return (await dataOf(files.createSignedUrl(path, YEAR_SECONDS))).signedUrl;
    } catch (error) {
      // Nobody waits for a silent line twice.
      if (error instanceof FileTooLarge || /timed out/.test(safeErr(error))) throw error;
      first ??= error;
    }
  }
  return fail(safeErr(first, 'Upload failed. Check file size and try again.'));
}

function fail(message: string): never {
  throw new Error(message);
}
