import { base64ToUint8Array, uriToBase64 } from '../imageUtils';
import { getCachedUserId } from '../session/authCache';
import { supabase } from '../supabase';
import { safeErr } from './result';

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

type Stored = {
  bucket: string;
  path: string;
  uri?: string;
  /** Taken in place of the file at `uri`. */
  bytes?: Uint8Array;
  contentType: string;
  kind: 'photo' | 'video';
  /** The largest file that is taken. */
  megabytes: number;
};

/** Where the upload worker can't be reached. Not every phone lets a file be read in the same way. */
export async function intoStorage(file: Stored): Promise<string | null> {
  const { bucket, path, uri = '', bytes: given, contentType, kind, megabytes } = file;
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
      if (bytes.length > megabytes * 1024 * 1024) fail(`File too large. Maximum ${megabytes}MB for ${kind}.`);
      const { error } = await supabase.storage.from(bucket).upload(path, bytes, { contentType, upsert: false });
      if (error) throw error;
      return supabase.storage.from(bucket).getPublicUrl(path).data.publicUrl || null;
    } catch (error) {
      first ??= error;
    }
  }
  return fail(safeErr(first, 'Upload failed. Check file size and try again.'));
}

function fail(message: string): never {
  throw new Error(message);
}
