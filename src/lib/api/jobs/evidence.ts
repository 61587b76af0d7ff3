import { compressImage } from '../../imageUtils';
import { uploadToR2 } from '../../r2Storage';
import { supabase } from '../../supabase';
import { intoStorage } from '../uploads';
import { requireAuth, safeArr } from './values';

const bucket = 'job-documents';
const contentType = 'image/jpeg';
const YEAR_SECONDS = 365 * 24 * 60 * 60;

async function uploadPhoto(photo: string, path: string): Promise<string | undefined> {
  const uri = (await compressImage(photo).catch(() => null))?.uri || photo;
  const uploaded = await uploadToR2({ bucket, path, contentType, fileUri: uri }).catch((error) =>
    console.warn('[jobs]', error),
  );
  if (uploaded?.url) return uploaded.url;
  await intoStorage({ bucket, path, uri, contentType, kind: 'photo', megabytes: 30 });
  return (await supabase.storage.from(bucket).createSignedUrl(path, YEAR_SECONDS)).data?.signedUrl;
}

/** The addresses of the first five photos, in their order; one that fails is left out. */
export async function v2UploadReportEvidence(photos: unknown): Promise<string[]> {
  const user = await requireAuth();
  const urls: string[] = [];
  for (const photo of safeArr<string>(photos).slice(0, 5)) {
    const path = `${user.id}/evidence/evidence_${Date.now()}_${Math.random().toString(36).slice(2, 8)}.jpg`;
    const url = await uploadPhoto(photo, path).catch(() => undefined);
    if (url) urls.push(url);
  }
  return urls;
}
