import { afterAll, expect, test } from 'vitest';
import { standInService } from '../../backend/voice-proxy/testing';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { atHome } from '../support/home';
import { FAKE_MICROPHONE, microphones } from '../voice/gallery';
import { button, openHome, PATIENT, saidAloud, speakInto } from './phone';

const app = openApp(FAKE_MICROPHONE);
const speech = await standInService();
afterAll(speech.close);

const MIC = 'Hold to speak, then let go';
const PHOTO = 'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg';

test('a spoken search is answered aloud, and two in vain bring the offer of easy mode, once', async () => {
  app.backend.setFunctionSettings({ SPEECH_URL: speech.url });
  const page = await openHome(app, 'resident@nuvato.test');
  const openSearch = () => button(page, /^Search people/).click();
  await openSearch();
  await page.getByText('Popular in Prayagraj').waitFor();

  await button(page, MIC).click();
  await page.getByText(/^Hold the button while you speak/).waitFor();
  await expect.poll(() => microphones(page), PATIENT).toEqual(['ended']);

  speech.answers({ text: 'plumber' });
  await speakInto(page, MIC);
  await expect
    .poll(() => saidAloud(page), PATIENT)
    .toContainEqual(expect.stringMatching(/^\d+ results for “plumber”$/));

  speech.answers({ text: 'zzyzx' });
  for (const times of [1, 2]) {
    await speakInto(page, MIC);
    await expect
      .poll(async () => (await saidAloud(page)).filter((text) => text.includes('zzyzx')), PATIENT)
      .toHaveLength(times);
  }
  await button(page, 'Go back').click();
  await button(page, 'Try easy mode').waitFor();
  // It counts as offered once somebody had the time to see it.
  await page.waitForFunction(() => JSON.parse(localStorage.getItem('@nuvato_a11y_v1') ?? '{}').easyOffered);

  await openSearch();
  await page.getByText('Recent searches').waitFor();
  await expectAccessible(page);
  await button(page, 'Go back').click();
  await atHome(page);
  expect(await button(page, 'Try easy mode').count()).toBe(0);
});

async function sellInEasyMode(SPEECH_URL: string | undefined) {
  app.backend.setFunctionSettings({ SPEECH_URL });
  const page = await openHome(app, 'sanjay_kesar@nuvato.test', { uiMode: 'easy' });
  await button(page, 'Post').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: /^Sell something/ }).click();
  await sheet.waitFor({ state: 'detached' });
  return page;
}

test('in easy mode a photo and a sentence fill in the selling form', async () => {
  const page = await sellInEasyMode(speech.url);
  await chooseFiles(button(page, 'Add photo'), PHOTO);
  await button(page, 'Close').waitFor();
  speech.answers({ text: 'cycle, 1500 rupees' });
  await speakInto(page, 'Hold and speak');
  await page.getByText('₹1,500', { exact: true }).filter({ visible: true }).waitFor();
  await expectAccessible(page);

  await button(page, 'Looks right — continue').click();
  const typed = () =>
    page.getByRole('textbox').evaluateAll((fields) => fields.map((field) => (field as HTMLInputElement).value));
  await expect.poll(typed, PATIENT).toContainEqual(expect.stringMatching(/^cycle/));
  expect(await typed()).toContain('1500');
});

test('without the speech service easy mode gets the plain form', async () => {
  const page = await sellInEasyMode(undefined);
  await page.getByRole('textbox').first().waitFor();
  expect(await button(page, 'Hold and speak').count()).toBe(0);
});
