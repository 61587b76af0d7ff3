// Turns the clip in which a seller describes a thing into a draft of its listing.
import { bodyOf } from '../_shared/bodyOf.ts';
import { asCaller, callerOf, rpc } from '../_shared/project.ts';
import { CLIP_ENDINGS, speechToText } from '../_shared/speechToText.ts';
import { draftByService, plainDraft } from './draft.ts';

const settings = Deno.env.toObject();
const { SUPABASE_URL = '', SPEECH_URL, DRAFT_URL } = settings;
const SPEECH_TIMEOUT_MS = 30_000;
const CLIP_ADDRESS = /^https?:\/\/([^/]+)\/storage\/v1\/object\/public\/voice-listings\/([\w-]+)\/([\w-]+)\.(\w+)$/;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};
const refuse = (status: number, error: string) => Response.json({ ok: false, error }, { status, headers });
/**
 * Returns nothing, so a promise that ends in `.catch(logFailure)` gives undefined where it failed.
 * The callers below rely on that.
 */
const logFailure = (error: Error) => console.error('[listing-from-voice]', error.message);

/** Where in the bucket a clip of the caller's lies. The address only names it, and is never opened. */
function ownClip(address: unknown, caller: string, request: Request) {
  // An address of another form, or a missing one, leaves every part undefined, and so ends as not
  // the caller's own.
  const [, host, owner, name, ending = ''] = CLIP_ADDRESS.exec(String(address)) ?? [];
  // An address may name the project's configured host or the one through which this request came.
  const ownHosts = [new URL(SUPABASE_URL).host, request.headers.get('host'), request.headers.get('x-forwarded-host')];
  const isOwn = host && ownHosts.includes(host) && owner === caller && CLIP_ENDINGS.includes(ending);
  // The path is put together from the matched parts alone: `.../voice-listings/u1/c7.webm` gives
  // `u1/c7.webm`, if the caller is `u1` and the ending is a known one.
  return isOwn ? { path: `${owner}/${name}.${ending}`, ending } : undefined;
}

/** Reads a clip in its speaker's name, and deletes it: it is good for nothing else. */
async function takeClip(path: string, request: Request) {
  const bucket = `${SUPABASE_URL}/storage/v1/object/voice-listings`;
  const headers = asCaller(request);
  const file = await fetch(`${bucket}/${path}`, { headers });
  if (!file.ok) return undefined;
  const bytes = new Uint8Array(await file.arrayBuffer());
  // The bytes are already in memory, so a deletion that throws is logged and the draft still goes
  // on. Once the clip is deleted, a second request with its address gets `no_such_clip`.
  await fetch(bucket, { method: 'DELETE', headers, body: JSON.stringify({ prefixes: [path] }) }).catch(logFailure);
  return bytes;
}

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  if (!SPEECH_URL) return refuse(501, 'no_speech_service');
  const body = await bodyOf(request);
  // Answered before the sign-in and the count: a ping tells whether speech is configured
  // (otherwise 501 above) and uses up no call.
  if (body.ping) return Response.json({ ok: true }, { headers });

  const caller = await callerOf(request);
  if (!caller) return refuse(401, 'not_signed_in');
  const clip = ownClip(body.audio_url, caller, request);
  if (!clip) return refuse(403, 'not_your_clip');
  const { module = 'marketplace' } = body;
  if (module !== 'marketplace' && module !== 'rentals') return refuse(400, 'unsupported_module');
  // Null lets the call pass. Counting comes after the checks that cost little, so a foreign clip
  // or an unknown module uses up no call, but before the clip is fetched and transcribed, so a
  // failure there has been counted.
  const refused = await rpc<{ error: string } | null>('count_voice_call', { p_user_id: caller });
  if (refused) return refuse(refused.error === 'too_many_requests' ? 429 : 403, refused.error);

  const bytes = await takeClip(clip.path, request);
  if (!bytes) return refuse(404, 'no_such_clip');
  const lang = body.lang === 'hi' ? 'hi' : 'en';
  const said = await speechToText({ bytes, ending: clip.ending, lang }, settings, SPEECH_TIMEOUT_MS).catch(logFailure);
  // Undefined means that the service failed, whereas an empty string means that it worked and
  // heard no words. Hence two different answers.
  if (typeof said !== 'string') return refuse(502, 'transcribe_failed');
  if (!said) return refuse(422, 'nothing_heard');

  // Takes a list, a single id or nothing: `'cars'` becomes `['cars']`, and a missing value becomes
  // `[undefined]`, which the filter empties.
  const categories = [body.categories].flat().filter((id): id is string => typeof id === 'string' && id.length <= 60);
  // The ids go into the model's instructions, so this bounds them to 100 of at most 60 characters.
  const order = { said, module, lang, categories: categories.slice(0, 100) };
  // A seller who has spoken gets a draft also while the drafting service is down.
  const draft = (DRAFT_URL && (await draftByService(order, settings).catch(logFailure))) || plainDraft(said);
  return Response.json({ ok: true, ...draft }, { headers });
});
