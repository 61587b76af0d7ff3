import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { PASSWORD } from '../../../backend/local/testing';
import { appBackend } from '../testing';

const backend = await appBackend();
/**
 * Loaded after the backend has started, which a static import at the top wouldn't wait for.
 */
const { supabase } = await import('../supabase');
const { maybePlayAudioTour, resetAudioTour, tourPath } = await import('./audioTour');

const played: string[] = [];
/** A browser's player: what it can't load, it doesn't play. */
class Audio {
  constructor(readonly url: string) {}
  async play() {
    const file = await fetch(this.url);
    // A failed play rejects, as in a browser, and the tour then reports false.
    if (!file.ok) throw new Error('No supported source was found.');
    played.push(await file.text());
  }
}

const putTour = async (email: string, path: string) =>
  (await backend.as(email)).storage.from('tts-tours').upload(path, path, { contentType: 'audio/mpeg' });
const signIn = (email: string) => supabase.auth.signInWithPassword({ email, password: PASSWORD });

beforeAll(async () => {
  vi.stubGlobal('Audio', Audio);
  for (const path of ['rentals/en.mp3', 'rentals/hi.mp3']) await putTour('admin@nuvato.test', path);
});
beforeEach(async () => {
  // Emptied in place, because the player keeps adding to this same array.
  played.length = 0;
  await backend.db.query('truncate first_seen_screens');
  await signIn('resident@nuvato.test');
});
afterAll(() => backend.close());

test('a tour plays at the first visit only, until it is forced or reset', async () => {
  expect(await maybePlayAudioTour({ screen: 'Rentals', lang: 'en' })).toBe(true);
  expect(await maybePlayAudioTour({ screen: 'Rentals' })).toBe(false);
  // Forcing skips the look at earlier visits. No language is given, so the Hindi recording plays.
  expect(await maybePlayAudioTour({ screen: 'Rentals', force: true })).toBe(true);
  expect(await resetAudioTour({ screen: 'Rentals' })).toBe(true);
  expect(await maybePlayAudioTour({ screen: 'Rentals', lang: 'en' })).toBe(true);
  expect(played).toEqual(['rentals/en.mp3', 'rentals/hi.mp3', 'rentals/en.mp3']);
});

test('of two overlapping calls one plays', async () => {
  // The first call marks the screen as busy before it waits for anything, so the second finds the
  // mark and returns at once.
  await Promise.all(['hi', 'en'].map((lang) => maybePlayAudioTour({ screen: 'Rentals', lang })));
  expect(played).toEqual(['rentals/hi.mp3']);
});

test('without a file nothing plays, and the visit counts', async () => {
  // The visit is stored before the sound is tried, so a missing recording doesn't undo it.
  expect(await maybePlayAudioTour({ screen: 'Marketplace' })).toBe(false);
  expect((await supabase.from('first_seen_screens').select('screen_name')).data).toEqual([
    { screen_name: 'Marketplace' },
  ]);
});

test('visits are each person’s own, and a guest hears no tour', async () => {
  await maybePlayAudioTour({ screen: 'Rentals' });
  await supabase.auth.signOut();
  expect(await maybePlayAudioTour({ screen: 'Rentals' })).toBe(false);
  await signIn('moderator@nuvato.test');
  // The query has no filter, so the empty result shows that the resident's visit is hidden from
  // the moderator.
  expect((await supabase.from('first_seen_screens').select()).data).toEqual([]);
  expect(await maybePlayAudioTour({ screen: 'Rentals' })).toBe(true);
});

test('residents add no recordings, not in a folder of their own either', async () => {
  for (const path of ['marketplace/hi.mp3', '00000000-0000-4000-8000-000000000001/hi.mp3'])
    expect((await putTour('resident@nuvato.test', path)).error).not.toBeNull();
});

test('tourPath keeps to plain letters and two languages', () => {
  // Spaces and signs are dropped, and any language but Hindi takes the English file.
  expect(tourPath('City News!', 'mr')).toBe('citynews/en.mp3');
});
