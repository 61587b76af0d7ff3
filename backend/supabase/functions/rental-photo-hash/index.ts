// Raises a signal where the same picture stands in another owner's listing. It hides nothing, and doesn't tell the caller
// what it found.
import { rpc } from '../_shared/project.ts';
import { fetchPhoto, servePhotoCheck } from '../_shared/servePhotoCheck.ts';

async function sha256(bytes: ArrayBuffer): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', bytes));
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

servePhotoCheck(async (itemId, urls) => {
  const photos = (await Promise.all(urls.map(fetchPhoto))).filter((photo) => photo !== null);
  await rpc('rental_add_photo_hashes', { p_item_id: itemId, p_hashes: await Promise.all(photos.map(sha256)) });
  return photos.length === urls.length ? { ok: true } : { ok: false, error: 'photos_unreadable' };
});
