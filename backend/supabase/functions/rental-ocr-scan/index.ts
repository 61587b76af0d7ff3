// Raises a signal where a listing's photo shows a phone number, with which renters could go round the unlock. It hides
// nothing, and doesn't tell the caller what it found.
import { rpc } from '../_shared/project.ts';
import { fetchPhoto, servePhotoCheck } from '../_shared/servePhotoCheck.ts';

// OCR_URL takes a picture's bytes and answers {text}.
const { OCR_URL, OCR_KEY = '' } = Deno.env.toObject();

/** Null where the photo or the service can't be reached. */
async function textIn(url: string, service: string): Promise<string | null> {
  const photo = await fetchPhoto(url);
  if (!photo) return null;
  const answer = await fetch(service, {
    method: 'POST',
    headers: { authorization: `Bearer ${OCR_KEY}`, 'content-type': 'application/octet-stream' },
    body: photo,
    signal: AbortSignal.timeout(20_000),
  })
    .then((reply) => (reply.ok ? reply.json() : null))
    .catch(() => null);
  return typeof answer?.text === 'string' ? answer.text : null;
}

servePhotoCheck(async (itemId, urls) => {
  if (!OCR_URL) return { ok: false, error: 'no_text_service' };
  const texts = await Promise.all(urls.map((url) => textIn(url, OCR_URL)));
  await rpc('rental_add_phone_signal', { p_item_id: itemId, p_texts: texts });
  return texts.includes(null) ? { ok: false, error: 'photos_unreadable' } : { ok: true };
});
