/*
 * Turns a voice draft and its photos into the posting form's first values, and a refusal code into
 * a sentence for the seller.
 */
import { friendlyError } from '@/design/language/friendlyError';
import { at } from '@/design/texts/search';
import type { VoiceListingDraft } from './voiceListing';

/** What the posting form begins with. */
export const prefillOf = (draft: VoiceListingDraft, photos: string[]) => ({
  title: draft.title || '',
  description: draft.description || '',
  priceInr: String(draft.price_inr ?? ''),
  categoryId: draft.category ?? null,
  fields: draft.fields ?? {},
  photos,
  source: 'voice',
});

/** A quieter spot helps only where nothing was heard. */
export function whyNoDraft(code: string, lang: string): string {
  if (code === 'nothing_heard' || code === 'no_recording') return at('ezp_failed', lang);
  const serviceFailed = at('ezp_serviceFailed', lang);
  // Other codes, such as `not_signed_in`, go to `friendlyError`, which is also given the service
  // text.
  return code === 'transcribe_failed' ? serviceFailed : friendlyError(code, lang, serviceFailed);
}
