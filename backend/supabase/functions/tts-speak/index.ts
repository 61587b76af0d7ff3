// Reads a text aloud with a natural voice of Google's. It costs the operator money, so the same words are rendered once,
// only for people who are signed in, and neither at length nor without end; a quota on the key caps the rest.
import { bodyOf } from '../_shared/bodyOf.ts';
import { AS_OPERATOR, callerOf, rpc } from '../_shared/project.ts';

const { SUPABASE_URL, GOOGLE_TTS_KEY, GOOGLE_TTS_URL } = Deno.env.toObject();
const RENDER = `${GOOGLE_TTS_URL ?? 'https://texttospeech.googleapis.com'}/v1/text:synthesize`;
const FILES = `${SUPABASE_URL}/storage/v1/object`;
const LONGEST = 1000;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};
const refuse = (status: number, error: string) => Response.json({ error }, { status, headers });

/**
 * Hashing the parts as a JSON array keeps their borders, so `'ab', 'c'` and `'a', 'bc'` get
 * different names. An undefined voice is written as null and still holds its place.
 */
async function nameOf(...parts: unknown[]): Promise<string> {
  const digest = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(JSON.stringify(parts)));
  return `${[...new Uint8Array(digest)].map((byte) => byte.toString(16).padStart(2, '0')).join('')}.mp3`;
}

async function render(text: string, languageCode: string, name: string | undefined, speakingRate: number) {
  const reply = await fetch(RENDER, {
    method: 'POST',
    headers: { 'x-goog-api-key': GOOGLE_TTS_KEY ?? '', 'content-type': 'application/json' },
    body: JSON.stringify({
      input: { text },
      voice: { languageCode, name },
      audioConfig: { audioEncoding: 'MP3', speakingRate },
    }),
  });
  if (!reply.ok) {
    console.error(`[tts-speak] the voice service answered ${reply.status}: ${await reply.text()}`);
    return undefined;
  }
  const { audioContent } = await reply.json();
  // `atob` gives a string with one character for each byte, so the character codes are the MP3's
  // bytes.
  return Uint8Array.from(atob(audioContent), (letter) => letter.charCodeAt(0));
}

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const { text, locale, voice_name, speaking_rate } = await bodyOf(request);
  const words = typeof text === 'string' ? text.trim() : '';
  if (!words || words.length > LONGEST) return refuse(400, 'bad_text');

  const language = locale === 'hi' ? 'hi-IN' : 'en-IN';
  // A voice of another language would only spell the letters.
  const voice = String(voice_name ?? '').startsWith(language) ? String(voice_name) : undefined;
  // A missing, unreadable or zero rate becomes 1; the rest is held between 0.5 and 2, so 5 becomes
  // 2 and 0.1 becomes 0.5.
  const rate = Math.min(Math.max(Number(speaking_rate) || 1, 0.5), 2);
  // The name must cover everything that `render` is given, or a changed voice or rate would get
  // the old sound. It uses the adjusted values, so rates 3 and 5 share one file.
  const name = await nameOf(words, language, voice, rate);
  const audio_url = `${FILES}/public/speech/${name}`;
  // Words rendered before are answered here, ahead of the sign-in, the key and the count, since
  // they cost no new rendering.
  if ((await fetch(audio_url, { method: 'HEAD' })).ok) return Response.json({ audio_url }, { headers });

  const caller = await callerOf(request);
  if (!caller) return refuse(401, 'not_signed_in');
  if (!GOOGLE_TTS_KEY) return refuse(501, 'no_voice_service');
  // This is the same count that the voice listings use. It comes after the key check, so a missing
  // service uses up no call, and before rendering, so a failed rendering has been counted.
  const refused = await rpc<{ error: string } | null>('count_voice_call', { p_user_id: caller });
  if (refused) return refuse(refused.error === 'too_many_requests' ? 429 : 403, refused.error);
  const sound = await render(words, language, voice, rate);
  if (!sound) return refuse(502, 'voice_service_failed');
  // Two requests for the same new words can both miss the file and render it; `x-upsert` lets the
  // later one overwrite instead of being refused. Caching for 365 days suits a name that changes
  // with the words, voice and rate.
  const stored = await fetch(`${FILES}/speech/${name}`, {
    method: 'POST',
    headers: {
      ...AS_OPERATOR,
      'content-type': 'audio/mpeg',
      'cache-control': 'max-age=31536000',
      'x-upsert': 'true',
    },
    body: sound,
  });
  // Without this, the caller would get an address with no sound behind it.
  if (!stored.ok) throw new Error(`The sound was not stored: ${await stored.text()}`);
  return Response.json({ audio_url }, { headers });
});
