import type { Page } from 'playwright-core';
import type { App } from '../support/app';
import { atHome } from '../support/home';

declare const tracks: MediaStreamTrack[];
declare const spoken: string[];

/** Home on an English phone, whose voice only notes what it says and whose microphones can be counted. */
export async function openHome(app: App, email: string, preferences: object = {}): Promise<Page> {
  await app.backend.db.query(
    `update profiles set preferred_language = 'en' where id = (select id from auth.users where email = $1)`,
    [email],
  );
  const kept = {
    ...(await app.sessionOf(email)),
    '@nuvato_app_language': 'en',
    '@nuvato_a11y_v1': JSON.stringify(preferences),
  };
  const phone = await app.phone({ locale: 'en-IN' });
  await phone.addInitScript((kept) => {
    if (!navigator.mediaDevices) return;
    for (const [key, value] of Object.entries(kept)) if (!localStorage.getItem(key)) localStorage.setItem(key, value);
    const open = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
    const voice = { getVoices: () => [{ lang: 'en-IN' }], cancel() {}, speak: ({ text = '' }) => spoken.push(text) };
    Object.defineProperty(globalThis, 'speechSynthesis', { value: voice });
    class Utterance {
      text: string;
      constructor(text: string) {
        this.text = text;
      }
    }
    Object.assign(globalThis, { tracks: [], spoken: [], SpeechSynthesisUtterance: Utterance });
  }, kept);
  const page = await phone.newPage();
  await page.goto(app.url);
  await atHome(page);
  return page;
}

/** For `expect.poll`, which would give up after a second. */
export const PATIENT = { timeout: 30_000 };

export const saidAloud = (page: Page) => page.evaluate(() => spoken);

export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Holds a button for a second of speech. */
export async function speakInto(page: Page, name: string | RegExp) {
  await button(page, name).hover();
  await page.mouse.down();
  await page.waitForFunction(() => tracks.some((track) => track.readyState === 'live'));
  await page.waitForTimeout(1200);
  await page.mouse.up();
}
