import { afterAll, beforeEach, expect, test } from 'vitest';
import { testBackend } from '../local/testing';
import { standInService } from './testing';
import worker, { type Env } from './worker';

const [backend, service] = await Promise.all([testBackend(), standInService()]);
const { session } = (await (await backend.as('resident@nuvato.test')).auth.getSession()).data;
const resident = { token: session?.access_token };
const CLIP = { audio_b64: btoa('sound'), mime: 'audio/m4a', lang: 'hi-en' };
const TEXT = { text: 'Cook', targets: ['hi', 'en'], source: 'auto' };

beforeEach(async () => {
  service.answers({ text: 'hello' });
  await backend.db.query('truncate counted_tries');
});
afterAll(async () => {
  service.close();
  await backend.close();
});

type Caller = { token?: string; address?: string; env?: Partial<Env> };

/**
 * An undefined token falls back to the public key, which makes the call a guest's. The env of a
 * case is spread last, so even an undefined value in it replaces the usual setting.
 */
async function call(path: string, json: object, { token = backend.publicKey, address = '10.0.0.1', env }: Caller = {}) {
  const body = JSON.stringify(json);
  const headers = { authorization: `Bearer ${token}`, 'cf-connecting-ip': address, 'content-length': `${body.length}` };
  const reply = await worker.fetch(new Request(`https://voice.test/${path}`, { method: 'POST', headers, body }), {
    BACKEND_URL: backend.url,
    BACKEND_PUBLIC_KEY: backend.publicKey,
    BACKEND_SECRET_KEY: backend.secretKey,
    SPEECH_URL: service.url,
    SPEECH_KEY: 'speech key',
    TRANSLATE_URL: service.url,
    ...env,
  });
  return { status: reply.status, ...(await reply.json()) };
}

// The mix hi-en is sent on without a language field, while a single language goes by its code.
test.each([
  ['hi-en', undefined],
  ['en', 'en'],
])('/transcribe forwards a clip in %s with the operator’s key', async (lang, language) => {
  expect(await call('transcribe', { ...CLIP, lang }, resident)).toEqual({ status: 200, ok: true, text: 'hello' });
  expect(service.requests[0]?.headers.get('authorization')).toBe('Bearer speech key');
  const form = await service.lastForm();
  expect([await form.file.text(), form.language]).toEqual(['sound', language]);
});

test('/translate answers a text for each target', async () => {
  service.answers((body: string) => ({
    data: { translations: [{ translatedText: JSON.parse(body).target === 'hi' ? 'रसोइया' : 'Cook' }] },
  }));
  expect((await call('translate', TEXT, resident)).translations).toEqual({ hi: 'रसोइया', en: 'Cook' });
});

test.each<[string, string, object, Caller]>([
  ['501 no_speech_service', 'transcribe', CLIP, { env: { SPEECH_URL: '' } }],
  ['501 no_translation_service', 'translate', TEXT, { env: { TRANSLATE_URL: undefined } }],
  ['401 not_authenticated', 'transcribe', CLIP, { token: 'a secret read out of the app' }],
  ['413 too_large', 'transcribe', { ...CLIP, audio_b64: btoa('x'.repeat(2 * 1024 * 1024 + 1)) }, {}],
  ['415 unsupported_audio', 'transcribe', { ...CLIP, mime: 'text/html' }, {}],
  ['400 bad_audio', 'transcribe', { ...CLIP, audio_b64: '%' }, {}],
  ['413 too_large', 'translate', { ...TEXT, text: 'x'.repeat(5001) }, {}],
  ['400 bad_targets', 'translate', { ...TEXT, targets: ['hi', 'en', 'mr', 'ta', 'te'] }, {}],
])('%s: /%s is refused before a service is asked', async (refusal, path, body, caller) => {
  const { status, ok, error } = await call(path, body, caller);
  expect([ok, `${status} ${error}`]).toEqual([false, refusal]);
  // The list was emptied before the test, so it stays empty only if the refusal came before any
  // request to a service.
  expect(service.requests).toEqual([]);
});

// The number is a failing status; the object arrives with status 200 but holds no text, and must
// fail in the same way.
test.each([502, { unexpected: true }])('a service that answers %j gives a failure, never a text', async (answer) => {
  service.answers(answer);
  expect(await call('transcribe', CLIP)).toEqual({ status: 502, ok: false, error: 'speech_service_failed' });
  expect(await call('translate', TEXT)).toEqual({ status: 502, ok: false, error: 'translation_service_failed' });
});

test('guests are limited by address and people by their token, whoever the body names', async () => {
  // Else an hour that ends during the test would start the count anew.
  const holdTheHour = () => backend.db.query(`update counted_tries set ends_at = now() + interval '1 day'`);
  const callsAllowed = async (caller: Caller) => {
    let count = 0;
    // Counts the calls that succeed: with 20 allowed, the 21st is refused and the loop ends at 20.
    // The bound of 200 stops it if no call is refused. A new user_id each time shows that the body
    // does not decide who is counted.
    while (count < 200 && (await call('transcribe', { ...CLIP, user_id: crypto.randomUUID() }, caller)).ok)
      if (count++ === 0) await holdTheHour();
    return count;
  };
  expect(await callsAllowed({})).toBe(20);
  expect(await call('transcribe', CLIP)).toMatchObject({ status: 429, error: 'too_many_requests' });
  expect((await call('transcribe', CLIP, { address: '10.0.0.2' })).ok).toBe(true);
  // Comes from the address whose guest calls are already spent, so reaching 120 shows that a
  // signed-in caller has a separate count.
  expect(await callsAllowed(resident)).toBe(120);
  // A new address does not help here, because the count follows the person.
  expect((await call('transcribe', CLIP, { ...resident, address: '10.0.0.3' })).status).toBe(429);
});
