/*
 * Turns POST requests whose path ends in transcribe or translate into calls to a speech or a
 * translation service. Each handler first checks that its service has an address, then reads and
 * checks the body, and calls admit only after that, so a malformed request is refused before it
 * reaches admission. Refusals are thrown from any depth and become a JSON answer with their own
 * status in fetch; any other error is logged and answered with a plain 500.
 */
import { CLIP_ENDINGS, type SpeechSettings, speechToText } from '../supabase/functions/_shared/speechToText';
import { admit, type BackendSettings } from './admit';
import { Refusal } from './refusal';
import { type TranslationSettings, translateText } from './translateText';

export type Env = BackendSettings & SpeechSettings & TranslationSettings;
type Body = Record<string, unknown>;

/** Four minutes of speech. */
const LARGEST_CLIP = 2 * 1024 * 1024;
/**
 * Base64 makes 4 letters of 3 bytes, so a full clip of 2,097,152 bytes arrives as about 2,796,000
 * letters. The limit of about 2,936,000 leaves room for the JSON around them.
 */
const LARGEST_BODY = LARGEST_CLIP * 1.4;
const LONGEST_TEXT = 5000;
const MOST_TARGETS = 4;
/** The app waits 20 seconds. */
const SERVICE_TIMEOUT_MS = 18_000;

const CORS = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'POST',
  'access-control-allow-headers': 'authorization, content-type',
  'access-control-max-age': '86400',
};
const answer = (body: object, status = 200) => Response.json(body, { status, headers: CORS });

export default {
  async fetch(request: Request, env: Env): Promise<Response> {
    // A preflight has to be answered before the method check, which would refuse it with 405.
    if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers: CORS });
    try {
      const action = new URL(request.url).pathname.split('/').pop();
      if (action !== 'transcribe' && action !== 'translate') throw new Refusal(404, 'not_found');
      if (request.method !== 'POST') throw new Refusal(405, 'post_only');
      return answer({ ok: true, ...(await (action === 'transcribe' ? transcribe : translate)(request, env)) });
    } catch (error) {
      if (error instanceof Refusal) return answer({ ok: false, error: error.message }, error.status);
      console.error('[voice]', error);
      return answer({ ok: false, error: 'proxy_failed' }, 500);
    }
  },
};

async function transcribe(request: Request, env: Env) {
  if (!env.SPEECH_URL) throw new Refusal(501, 'no_speech_service');
  const { audio_b64, mime, lang } = await bodyOf(request);
  const ending = CLIP_ENDINGS.find((ending) => mime === `audio/${ending}`);
  if (!ending) throw new Refusal(415, 'unsupported_audio');
  const bytes = bytesOf(audio_b64);
  // The limit on the body has some room to spare, so a clip slightly above 2 MiB can get past it
  // and is caught here by its decoded size.
  if (bytes.length > LARGEST_CLIP) throw new Refusal(413, 'too_large');
  await admit(request, env);
  const clip = { bytes, ending, lang: String(lang) };
  return { text: await speechToText(clip, env, SERVICE_TIMEOUT_MS).catch(failedAs('speech_service')) };
}

async function translate(request: Request, env: Env) {
  if (!env.TRANSLATE_URL) throw new Refusal(501, 'no_translation_service');
  const { text, targets, source } = await bodyOf(request);
  if (typeof text !== 'string' || !text.trim()) throw new Refusal(400, 'bad_text');
  if (text.length > LONGEST_TEXT) throw new Refusal(413, 'too_large');
  if (!Array.isArray(targets) || !targets.length || targets.length > MOST_TARGETS || !targets.every(isLanguage))
    throw new Refusal(400, 'bad_targets');
  await admit(request, env);
  // An unusable source is dropped, not refused, unlike an unusable target.
  const from = isLanguage(source) ? source : undefined;
  const into = async (target: string) => [target, await translateText({ text, from, target }, env, SERVICE_TIMEOUT_MS)];
  // The targets run side by side, and one that fails makes the whole request fail. A target named
  // twice is sent twice but ends up as one key.
  const translations = await Promise.all(targets.map(into)).catch(failedAs('translation_service'));
  return { translations: Object.fromEntries(translations) };
}

/**
 * Takes "hi" but not "HI" or "en-IN".
 */
const isLanguage = (code: unknown): code is string => typeof code === 'string' && /^[a-z]{2,3}$/.test(code);

async function bodyOf(request: Request): Promise<Body> {
  // A missing header becomes 0 and an unreadable one NaN, so both are refused with 411.
  const length = Number(request.headers.get('content-length'));
  if (!length) throw new Refusal(411, 'length_required');
  if (length > LARGEST_BODY) throw new Refusal(413, 'too_large');
  const body = await request.json().catch(() => null);
  if (!body) throw new Refusal(400, 'bad_json');
  return body;
}

function bytesOf(base64: unknown) {
  if (typeof base64 !== 'string' || !base64) throw new Refusal(400, 'bad_audio');
  try {
    // atob gives one letter per byte, with codes from 0 to 255, and throws on text that is not
    // base64.
    return Uint8Array.from(atob(base64), (letter) => letter.charCodeAt(0));
  } catch {
    throw new Refusal(400, 'bad_audio');
  }
}

/**
 * Makes a handler for catch that always throws: failedAs('speech_service') gives 504
 * speech_service_timeout for a TimeoutError, and 502 speech_service_failed for all else. The cause
 * is only logged.
 */
const failedAs = (service: string) => (error: Error) => {
  console.error('[voice]', error.message);
  throw error.name === 'TimeoutError' ? new Refusal(504, `${service}_timeout`) : new Refusal(502, `${service}_failed`);
};
