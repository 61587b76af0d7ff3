import type { Page } from 'playwright-core';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { standInService } from '../../backend/voice-proxy/testing';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { FAKE_MICROPHONE, listeningIn, microphones, openVoicePage, recogniserReports } from './gallery';

const app = openApp(FAKE_MICROPHONE);
const speech = await standInService();
// Set anew each time, because one case below takes the address away.
beforeEach(() => app.backend.setFunctionSettings({ SPEECH_URL: speech.url }));
afterAll(speech.close);

/**
 * In the order of the page: a field's index here also picks its microphone button.
 */
const FIELDS = ['शीर्षक', 'कीमत'] as const;
type Name = (typeof FIELDS)[number];
const field = (page: Page, name: Name = 'शीर्षक') => page.getByRole('textbox', { name });
/**
 * Matches the button's name both idle and recording, so the same locator starts and stops.
 */
const micButton = (page: Page, name: Name = 'शीर्षक') =>
  page.getByRole('button', { name: /^(बोलकर लिखें|रिकॉर्डिंग रोकें)/ }).nth(FIELDS.indexOf(name));

/**
 * Returns only once a track is live; a stop before that would test something else. Ended tracks of
 * earlier recordings stay in the list, hence `toContain`.
 */
async function startRecording(page: Page, name?: Name) {
  await micButton(page, name).click();
  await vi.waitFor(async () => expect(await microphones(page)).toContain('live'));
}

async function dictate(page: Page, name?: Name) {
  await startRecording(page, name);
  await page.waitForTimeout(800); // the length of the clip
  await micButton(page, name).click();
}

test('dictated words are added to a text, and a spoken amount becomes a number', async () => {
  const page = await openVoicePage(app);
  await field(page).fill('Red cycle ');
  speech.answers({ text: 'with basket' });
  await dictate(page);
  await vi.waitFor(async () => expect(await field(page).inputValue()).toBe('Red cycle with basket'));
  const { file } = await speech.lastForm();
  // The first four bytes as hex: a WebM file starts with these, so the clip arrived whole at its
  // head and not as text.
  const firstBytes = Buffer.from(await file.arrayBuffer()).toString('hex', 0, 4);
  expect([file.name, file.type, firstBytes]).toEqual(['clip.webm', 'audio/webm', '1a45dfa3']);

  // The title ends at 60 characters: 21 are there, a space makes 22, and 38 of the 53 new ones
  // still fit.
  speech.answers({ text: 'x'.repeat(53) });
  await dictate(page);
  await vi.waitFor(async () => expect(await field(page).inputValue()).toBe(`Red cycle with basket ${'x'.repeat(38)}`));

  // Letters are dropped from a price. The spoken amount then replaces the 12 and isn't added to
  // it, which would give 125000.
  await field(page, 'कीमत').fill('12abc');
  expect(await field(page, 'कीमत').inputValue()).toBe('12');
  speech.answers({ text: 'paanch hazaar' });
  await dictate(page, 'कीमत');
  await vi.waitFor(async () => expect(await field(page, 'कीमत').inputValue()).toBe('5000'));
  // One microphone for each of the three dictations, all let go.
  expect(await microphones(page)).toEqual(['ended', 'ended', 'ended']);
  await expectAccessible(page);
});

test('a stop after 200 ms shows the alert and sends nothing', async () => {
  const page = await openVoicePage(app, { hasRecogniser: true });
  speech.answers({ text: 'never asked' });
  const now = Date.now();
  // The page's clock stands still, so the recording lasts exactly 200 ms however slow the computer
  // is.
  await page.clock.setFixedTime(now);
  await startRecording(page);
  await page.clock.setFixedTime(now + 200);
  await micButton(page).click();
  await page.getByRole('alertdialog', { name: 'माइक थोड़ा देर दबाए रखें' }).waitFor();
  expect(await microphones(page)).toEqual(['ended']);
  expect(speech.requests).toEqual([]);
});

test.each([
  ['no service', () => app.backend.setFunctionSettings({ SPEECH_URL: undefined })],
  ['a slow service', () => speech.answers('never')],
  ['a service that answers 502', () => speech.answers(502)],
])('with %s the field keeps its text and can be typed in', async (_, prepare) => {
  // Runs after `beforeEach`, whose setting it may override for this case.
  prepare();
  const page = await openVoicePage(app);
  await field(page).fill('Red cycle');
  await dictate(page);
  await page.getByRole('alertdialog', { name: 'लिखा नहीं जा सका' }).getByRole('button').click();
  // Puts the cursor behind the text, so that the mark lands at the end.
  await field(page).press('End');
  await field(page).pressSequentially('!');
  expect(await field(page).inputValue()).toBe('Red cycle!');
});

test('where the service fails, the browser’s own recogniser takes the next try', async () => {
  speech.answers(502);
  const page = await openVoicePage(app, { hasRecogniser: true });
  await field(page).fill('लाल');
  await dictate(page);
  // The 502 of the first try makes this tap start the recogniser, in Hindi, instead of a
  // recording.
  await micButton(page).click();
  await vi.waitFor(async () => expect(await listeningIn(page)).toEqual(['hi-IN']));
  await recogniserReports(page, { words: 'साइकिल', isFinal: true });
  await vi.waitFor(async () => expect(await field(page).inputValue()).toBe('लाल साइकिल'));
  // After the recogniser's turn, a tap opens the microphone again.
  await startRecording(page);
});

test('tapping twice at once, and leaving while recording, leave no microphone open', async () => {
  const page = await openVoicePage(app);
  // Both clicks happen within one task of the page, before it can draw the button anew; two clicks
  // from outside would leave time between them.
  await micButton(page).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await vi.waitFor(async () => expect(await microphones(page)).toEqual(['ended']));
  await page.getByRole('alertdialog').getByRole('button').click();

  await startRecording(page);
  // Leaves the screen without a stop, which must end the second microphone too.
  await page.getByRole('button', { name: '←' }).click();
  await vi.waitFor(async () => expect(await microphones(page)).toEqual(['ended', 'ended']));
});

test('a refused microphone is explained', async () => {
  const page = await openVoicePage(app);
  await page.evaluate(() => {
    // Rejects as a browser does when the person says no.
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('Denied', 'NotAllowedError'));
  });
  await micButton(page).click();
  await page.getByRole('alertdialog', { name: 'माइक की अनुमति चाहिए' }).waitFor();
});
