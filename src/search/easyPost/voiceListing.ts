import { FunctionsHttpError } from '@supabase/supabase-js';
import { type Refusal, refusal, safeErr } from '@/lib/api/result';
import { getCachedUserId } from '@/lib/session/authCache';
import { supabase } from '@/lib/supabase';
import { uploadClip } from '@/lib/voice/uploadClip';
import { startRecording, stopRecording } from '@/lib/voice/voiceMessages';

export { startRecording, stopRecording };

export type VoiceListingDraft = {
  ok: true;
  title: string;
  description: string;
  /** Whole rupees; null where the seller named none. */
  price_inr: number | null;
  category: string | null;
  fields: Record<string, string | number | boolean>;
  /** From 0 to 1. Below 0.5 the seller is asked to check the draft. */
  confidence: number;
};

type Options = { module?: 'marketplace' | 'rentals'; lang?: 'en' | 'hi'; categories?: string[] };

const TIMEOUT_MS = 60_000;

async function callListingFromVoice(body: object): Promise<VoiceListingDraft | Refusal> {
  try {
    const { data, error } = await supabase.functions.invoke('listing-from-voice', { body, timeout: TIMEOUT_MS });
    if (error && !(error instanceof FunctionsHttpError)) throw error.context ?? error;
    // The client's message for a refusal says only "non-2xx"; the reason is in the reply.
    const reply = error ? await error.context.json().catch(() => null) : data;
    return !error && reply?.ok === true ? reply : refusal(reply?.error || 'transcribe_failed');
  } catch (error) {
    return refusal(safeErr(error, 'transcribe_failed'));
  }
}

export const voiceListingAvailable = async (): Promise<boolean> => (await callListingFromVoice({ ping: true })).ok;

/** Turns what a seller said into a draft of a listing. It never throws. */
export async function draftListingFromVoice(
  uri: string | null | undefined,
  { module = 'marketplace', lang = 'en', categories }: Options = {},
): Promise<VoiceListingDraft | Refusal> {
  if (!uri) return refusal('no_recording');
  const userId = await getCachedUserId().catch(() => null);
  if (!userId) return refusal('not_signed_in');
  try {
    const { error, url } = await uploadClip('voice-listings', userId, uri);
    if (error) return refusal(`upload_failed: ${error.message}`);
    return callListingFromVoice({ audio_url: url, module, lang, categories });
  } catch (error) {
    return refusal(`read_failed: ${safeErr(error)}`);
  }
}

const PRICE_SENTENCES = {
  en: { of: (rupees: number) => `Price ${rupees} rupees`, none: 'No price given' },
  hi: { of: (rupees: number) => `कीमत ${rupees} रुपये`, none: 'कीमत नहीं बताई' },
};

/** The draft as a text to read aloud. */
export function draftReadback(draft: Partial<VoiceListingDraft> | null | undefined, lang = 'en'): string {
  if (!draft) return '';
  const { title, price_inr = null, description } = draft;
  const price = PRICE_SENTENCES[lang === 'hi' ? 'hi' : 'en'];
  return [title, price_inr === null ? price.none : price.of(price_inr), description].filter(Boolean).join('. ');
}

export default { startRecording, stopRecording, voiceListingAvailable, draftListingFromVoice, draftReadback };
