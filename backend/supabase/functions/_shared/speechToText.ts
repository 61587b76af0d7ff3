// Used by the voice proxy too, so it reads no environment by itself.

export type SpeechSettings = { SPEECH_URL?: string; SPEECH_KEY?: string; SPEECH_MODEL?: string };

/** The formats that phones and browsers record in. */
export const CLIP_ENDINGS = ['m4a', 'webm', 'ogg'];

type Clip = { bytes: Uint8Array<ArrayBuffer>; ending: string; lang: string };

/** Has the operator's speech service write a clip out. Throws where it fails or takes longer than `timeoutMs`. */
export async function speechToText({ bytes, ending, lang }: Clip, settings: SpeechSettings, timeoutMs: number) {
  const { SPEECH_URL = '', SPEECH_KEY, SPEECH_MODEL } = settings;
  const form = new FormData();
  form.append('file', new Blob([bytes], { type: `audio/${ending}` }), `clip.${ending}`);
  if (SPEECH_MODEL) form.append('model', SPEECH_MODEL);
  // Where languages are mixed ("hi-en"), the service finds out by itself.
  const language = /^([a-z]{2})(-IN)?$/.exec(lang)?.[1];
  if (language) form.append('language', language);

  const reply = await fetch(SPEECH_URL, {
    method: 'POST',
    headers: SPEECH_KEY ? { authorization: `Bearer ${SPEECH_KEY}` } : {},
    body: form,
    signal: AbortSignal.timeout(timeoutMs),
  });
  const text: unknown = (await reply.json().catch(() => null))?.text;
  if (!reply.ok || typeof text !== 'string') throw new Error(`The speech service gave no text (${reply.status}).`);
  return text.trim();
}
