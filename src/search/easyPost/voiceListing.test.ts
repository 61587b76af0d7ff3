/*
 * Tests voice drafts from upload to reply against a local backend and two scripted services, one
 * for speech to text and one for drafting. All tests share them, so settings and answers carry
 * over until they are set again. The groups go from no speech service, through speech alone, to
 * speech with drafting, and each sets the service addresses it needs. The last table checks
 * `draftReadback` without any service.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { appBackend } from '@/lib/testing';
import { PASSWORD } from '../../../backend/local/testing';
import { standInService } from '../../../backend/voice-proxy/testing';

const [backend, speech, drafting] = await Promise.all([appBackend(), standInService(), standInService()]);
/**
 * Loaded dynamically because static imports are hoisted and would run before `appBackend()` has
 * resolved.
 */
const { supabase } = await import('@/lib/supabase');
const { draftListingFromVoice, draftReadback, voiceListingAvailable } = await import('./voiceListing');

/**
 * The user ids also serve as folder names in the bucket: a clip's path starts with its owner's id.
 */
const RESIDENT = '00000000-0000-4000-8000-000000000001';
const MODERATOR = '00000000-0000-4000-8000-000000000002';
const SAID = 'Red Hero cycle with a basket and bell, 2 years old, for 1,500 rupees';
const uri = URL.createObjectURL(new Blob(['sound'], { type: 'audio/mp4' }));
/**
 * The draft travels as a JSON string inside the first choice's message.
 */
const modelSays = (draft: object) => drafting.answers({ choices: [{ message: { content: JSON.stringify(draft) } }] });

beforeAll(() => supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: PASSWORD }));
afterAll(async () => {
  speech.close();
  drafting.close();
  await backend.close();
});

test('without speech to text a draft is refused, and so is the ping', async () => {
  backend.setFunctionSettings({ SPEECH_URL: undefined });
  expect(await voiceListingAvailable()).toBe(false);
  expect(await draftListingFromVoice(uri)).toEqual({ ok: false, error: 'no_speech_service' });
});

describe('with speech to text', () => {
  beforeAll(() => backend.setFunctionSettings({ SPEECH_URL: speech.url, DRAFT_URL: undefined }));

  test('the first words are the title, the seller is asked to check, and the clip is gone', async () => {
    speech.answers({ text: SAID });
    // Counts are compared because the bucket may hold other clips; an equal count afterwards shows
    // that the uploaded one was removed.
    const clips = async () => (await supabase.storage.from('voice-listings').list(RESIDENT)).data?.length;
    const before = await clips();
    expect(await voiceListingAvailable()).toBe(true);
    // With no drafting service the draft comes from the transcript alone: its first words as
    // title, `1,500 rupees` as 1500, and no category although `vehicles` was sent. The confidence
    // of 0.3 is below the 0.5 under which `DraftCard` shows its note.
    expect(await draftListingFromVoice(uri, { lang: 'hi', categories: ['vehicles'] })).toEqual({
      ok: true,
      title: 'Red Hero cycle with a basket',
      description: SAID,
      price_inr: 1500,
      category: null,
      fields: {},
      confidence: 0.3,
    });
    const { file, language } = await speech.lastForm();
    expect([file.name, await file.text(), language]).toEqual(['clip.m4a', 'sound', 'hi']);
    expect(await clips()).toBe(before);
  });

  // A number makes the service answer with that status, an object is its reply. A transcript of
  // blanks counts as nothing heard.
  test.each([
    [502, 'transcribe_failed'],
    [{ text: ' ' }, 'nothing_heard'],
  ])('a speech service that answers %j gives no draft', async (answer, error) => {
    speech.answers(answer);
    expect(await draftListingFromVoice(uri)).toEqual({ ok: false, error });
  });

  test('a failed upload is a record, and throws nothing', async () => {
    backend.cut();
    // `finally` restores the backend even if the call rejects, or the tests after this one would
    // fail too.
    const draft = await draftListingFromVoice(uri).finally(backend.mend);
    expect(draft).toEqual({ ok: false, error: expect.stringMatching(/^upload_failed: /) });
  });

  test('a stranger’s clip and an outside address are refused, and nothing is fetched', async () => {
    // Both users first store a real clip, so the refusals below can't come from a missing file.
    const moderator = await backend.as('moderator@nuvato.test');
    for (const [who, id] of [
      [supabase, RESIDENT],
      [moderator, MODERATOR],
    ] as const) {
      const stored = await who.storage.from('voice-listings').upload(`${id}/a.m4a`, 'x', { contentType: 'audio/m4a' });
      expect(stored.error).toBeNull();
    }
    speech.answers({ text: SAID });
    const bucket = '/storage/v1/object/public/voice-listings';
    const statusFor = async (audio_url: string, who = moderator) =>
      (await who.functions.invoke('listing-from-voice', { body: { audio_url } })).response?.status;

    expect(await statusFor(`${backend.url}${bucket}/${RESIDENT}/a.m4a`)).toBe(403);
    // This path begins with the caller's own folder, but `..` leads into the resident's, so
    // comparing the beginning alone would not be enough.
    expect(await statusFor(`${backend.url}${bucket}/${MODERATOR}/../${RESIDENT}/a.m4a`)).toBe(403);
    expect(await statusFor(`${speech.url}${bucket}/${MODERATOR}/a.m4a`)).toBe(403);
    expect(await statusFor(`${backend.url}${bucket}/${MODERATOR}/a.m4a`, backend.guest())).toBe(401);
    // Has to stand before the last call, the valid one, which does reach the speech service.
    expect(speech.requests).toEqual([]);
    expect(await statusFor(`${backend.url}${bucket}/${MODERATOR}/a.m4a`)).toBe(200);
  });

  test('a clip’s address opens for nobody, and only its speaker can read it', async () => {
    const clips = supabase.storage.from('voice-listings');
    const path = `${RESIDENT}/private.m4a`;
    await clips.upload(path, 'sound', { contentType: 'audio/m4a' });
    // `getPublicUrl` only builds an address without asking the server, so it has to be fetched to
    // show that it is closed.
    expect((await fetch(clips.getPublicUrl(path).data.publicUrl)).ok).toBe(false);
    expect((await clips.download(path)).error).toBeNull();
    // Even the admin account can't download another user's clip.
    const admin = await backend.as('admin@nuvato.test');
    expect((await admin.storage.from('voice-listings').download(path)).error).not.toBeNull();
  });
});

describe('with a drafting service', () => {
  // One speech answer serves the whole group; its tests change only what the drafting service
  // says.
  beforeAll(() => {
    backend.setFunctionSettings({ SPEECH_URL: speech.url, DRAFT_URL: drafting.url });
    speech.answers({ text: SAID });
  });
  // Sends two categories, which is why `vehicles` is kept below and `weapons` is not.
  const draft = () => draftListingFromVoice(uri, { categories: ['vehicles', 'fashion'] });

  test('its draft is handed on', async () => {
    const written = { title: 'Hero cycle', description: 'Red.', price_inr: 1500, category: 'vehicles' };
    modelSays({ ...written, fields: { brand: 'Hero' }, confidence: 0.9 });
    expect(await draft()).toEqual({ ok: true, ...written, fields: { brand: 'Hero' }, confidence: 0.9 });
    expect(await drafting.requests[0]?.text()).toContain(SAID);
  });

  test('a category that was not sent, and whatever else is out of bounds, is dropped', async () => {
    // Each value is handled by itself: -5 and `weapons` become null, the field holding an object
    // goes, 7 is cut to 1, and the missing description is filled with the transcript. The model's
    // own `ok: false` doesn't turn the draft into a refusal.
    modelSays({ title: 'Cycle', price_inr: -5, category: 'weapons', fields: { a: {} }, confidence: 7, ok: false });
    const kept = { ok: true, title: 'Cycle', description: SAID, price_inr: null, category: null, confidence: 1 };
    expect(await draft()).toEqual({ ...kept, fields: {} });
  });

  test('while it fails, the plain draft is given', async () => {
    drafting.answers(502);
    expect(await draft()).toMatchObject({ ok: true, description: SAID, confidence: 0.3 });
  });
});

// Empty parts are left out and the rest joined by full stops. A price of 0 is read as a price, a
// missing one is named as missing, and `mr` falls back to English.
test.each([
  [{ title: 'Cycle', price_inr: 1500 }, 'en', 'Cycle. Price 1500 rupees'],
  [{ title: 'Cycle', price_inr: 1500 }, 'hi', 'Cycle. कीमत 1500 रुपये'],
  [{ description: 'Red' }, 'en', 'No price given. Red'],
  [{ price_inr: 0 }, 'mr', 'Price 0 rupees'],
  [null, 'en', ''],
])('draftReadback(%j, %s) is %j', (draft, lang, text) => {
  expect(draftReadback(draft, lang)).toBe(text);
});
