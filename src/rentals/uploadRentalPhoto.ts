import { intoStorage, photoType } from '@/lib/api/uploads';
import { compressImage, getFileSizeBytes } from '@/lib/imageUtils';
import { uploadToR2 } from '@/lib/r2Storage';

export const MOST_PHOTO_MB = 5;

export class PhotoTooLarge extends Error {
  constructor() {
    super(`File too large. Maximum ${MOST_PHOTO_MB}MB for photo.`);
  }
}

type Photo = {
  bucket: 'rental-photos' | 'rental-evidence';
  /** The path without its ending, which depends on what the photo becomes. */
  name: string;
  uri: string;
};

/** Shrinks a photo and stores it, in the backend's bucket if the upload worker fails. Gives its address. */
export async function uploadRentalPhoto({ bucket, name, uri: picked }: Photo): Promise<string> {
  const shrunk = await compressImage(picked).catch(() => null);
  const uri = shrunk?.uri ?? picked;
  const { ending, contentType } = shrunk ? { ending: 'jpg', contentType: 'image/jpeg' } : photoType(picked);
  if (((await getFileSizeBytes(uri)) ?? 0) > MOST_PHOTO_MB * 1024 * 1024) throw new PhotoTooLarge();

  const place = { bucket, path: `${name}.${ending}`, contentType };
  const stored = await uploadToR2({ ...place, fileUri: uri }).catch((error: Error) => {
    console.warn('[uploadRentalPhoto] R2 upload failed, using storage:', error.message);
  });
  const url = stored?.url || (await intoStorage({ ...place, uri, kind: 'photo', megabytes: MOST_PHOTO_MB }));
  if (!url) throw new Error('Could not get public URL');
  return url;
}
