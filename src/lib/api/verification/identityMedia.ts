import { fileAsBase64 } from '@/platform/files';
import { base64ToUint8Array } from '../../imageUtils';
import { R2_WORKER_URL } from '../../r2Config';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { sendOnce, uploadPath } from '../uploads';

const BUCKET = 'verification-media';
const BUCKET_MARKER = `/storage/v1/object/public/${BUCKET}/`;
const PRIVATE_AT_WORKER = /\/(verification-media|job-documents|hire-chat-media|rental-handover-audio)\//;
const WORKER_HOST = /\/\/([^/]+)/.exec(R2_WORKER_URL)?.[1];
const MEDIA_FIELDS = ['doc1_image_url', 'pan_image_url', 'selfie_image_url', 'selfie_url', 'passport_photo_url'];
const VIEWABLE_SECONDS = 600;

type Upload = {
  uid: string;
  localUri: string;
  pathPrefix: string;
  /** As the picker told it: a browser's address has no ending to go by. */
  mimeType?: string;
};

/** Stores a photo in the private bucket. The address that it answers opens only through `signRowKyc`. */
export async function uploadToVerificationBucket({ uid, localUri, pathPrefix, mimeType }: Upload): Promise<string> {
  if (!uid) throw new Error('Missing user id');
  if (!localUri) throw new Error('Missing image');
  return sendOnce([pathPrefix, uid, localUri].join(' '), async () => {
    const isPng = mimeType ? mimeType === 'image/png' : localUri.toLowerCase().includes('.png');
    const path = `${pathPrefix}/${uploadPath(uid, isPng ? 'png' : 'jpg')}`;
    const bytes = base64ToUint8Array(await fileAsBase64(localUri));

    const bucket = supabase.storage.from(BUCKET);
    // No upsert: the name is new, and the buckets let nobody overwrite a file.
    await dataOf(bucket.upload(path, bytes, { contentType: isPng ? 'image/png' : 'image/jpeg' }));
    const { publicUrl } = bucket.getPublicUrl(path).data;
    if (!publicUrl) throw new Error('Upload succeeded but URL missing');
    return publicUrl;
  });
}

const isAtWorker = (stored: string) =>
  Boolean(WORKER_HOST && stored.includes(WORKER_HOST) && PRIVATE_AT_WORKER.test(stored) && !stored.includes('token='));

/** Whether a file opens only through `signedFile`. */
export const isPrivateFile = (stored: string) => stored.includes(BUCKET_MARKER) || isAtWorker(stored);

async function viewableAddress(stored: string): Promise<string | undefined> {
  const [, inBucket] = stored.split(BUCKET_MARKER);
  if (inBucket) {
    const [path = ''] = decodeURIComponent(inBucket).split('?');
    return (await supabase.storage.from(BUCKET).createSignedUrl(path, VIEWABLE_SECONDS)).data?.signedUrl;
  }
  if (isAtWorker(stored))
    return (await supabase.functions.invoke<{ url?: string }>('kyc-view-url', { body: { url: stored } })).data?.url;
}

/** An address that shows the file for ten minutes. One that is public, or can't be signed, stays as it is. */
export const signedFile = async (stored: string) => (await viewableAddress(stored).catch(() => undefined)) || stored;

/** A copy whose photos can be shown. */
export async function signRowKyc<Row>(row: Row): Promise<Row> {
  if (!row || typeof row !== 'object') return row;
  const copy = { ...row } as Record<string, unknown>;
  await Promise.all(
    MEDIA_FIELDS.filter((field) => copy[field]).map(async (field) => {
      copy[field] = await signedFile(String(copy[field]));
    }),
  );
  return copy as Row;
}
