/*
 * Walks through the frame of the app: tabs, sign-in, links, the Post button, signing out, the
 * brand mark and the way to the console. Small locator helpers find things by role and by their
 * Hindi names, as a person or a screen reader would. The tests press their way to a screen, wait
 * for its heading or tab, and often end with a check of accessibility on the screen they have
 * reached. The last test measures the tab bar for several languages, modes and letter sizes.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessibleConsole } from '../admin/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { atHome } from '../support/home';

const app = openApp();

const openAsAsha = async (path?: string, kept = {}) =>
  app.open(path, { ...(await app.sessionOf('resident@nuvato.test')), ...kept });
/**
 * A plain name matches part of a longer one too. Headings are asked for exactly, so that a longer
 * heading with the same word doesn't pass.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const button = (page: Page, name: string) => page.getByRole('button', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/** Without the pictures above them. */
const tabs = async (page: Page) => (await page.getByRole('tab').allInnerTexts()).map((text) => text.split('\n').at(-1));

test('a guest who wants the wallet signs in and gets it', async () => {
  const page = await app.open();
  await button(page, 'अभी छोड़ें').click();
  // As a guest one has 'जगहें' as the third tab. After signing in, the same place holds 'समीक्षा'.
  expect(await tabs(page)).toEqual(['होम', 'चैट', 'जगहें', 'वॉलेट']);
  await tab(page, 'वॉलेट').click();
  await heading(page, 'जारी रखने के लिए साइन इन करें').waitFor();
  await atHome(page);

  await button(page, 'लॉग इन').click();
  await page.getByLabel('ईमेल').fill('resident@nuvato.test');
  await button(page, 'आगे बढ़ें').click();
  await page.getByLabel('पासवर्ड', { exact: true }).fill('nuvato-demo');
  await button(page, 'साइन इन करें').click();
  // Nobody presses the wallet again: signing in has to lead on to what was wanted before.
  await heading(page, 'वॉलेट').waitFor();
  expect(await tabs(page)).toEqual(['होम', 'चैट', 'समीक्षा', 'वॉलेट']);
  await expectAccessible(page);
});

test('a link to an item opens it above the main screen', async () => {
  // No listing has this id. The link must still open a screen of its own that says so, with Home
  // underneath for Back.
  const page = await openAsAsha('/rentals/00000000-0000-4000-8000-000000000001');
  await heading(page, 'यह लिस्टिंग अब मौजूद नहीं है').waitFor();
  await page.goBack();
  await atHome(page);
  await expectAccessible(page);
});

test('the Post button asks what to post, and in a module posts there', async () => {
  const page = await openAsAsha();
  await tab(page, 'वॉलेट').click();
  // On the wallet tab the button can't know what is meant, so a dialog asks.
  await button(page, 'पोस्ट करें').click();
  await page.getByRole('dialog').getByRole('button', { name: 'कुछ बेचें' }).click();
  await heading(page, 'आप क्या बेच रहे हैं?').waitFor();
  await page.goBack();
  // Back from the form leads to the tab from which it was opened, not to Home.
  await heading(page, 'वॉलेट').waitFor();

  const guest = await app.open();
  await button(guest, 'अभी छोड़ें').click();
  await tab(guest, 'जगहें').click();
  // In the places tab the button carries the module's name and asks nothing more. A guest gets the
  // sign-in here in place of the form.
  await button(guest, 'जगहों में पोस्ट करें').click();
  await heading(guest, 'जारी रखने के लिए साइन इन करें').waitFor();
  await expectAccessible(page);
});

test('whoever logs out leaves a guest’s app behind', async () => {
  const page = await openAsAsha();
  await button(page, 'Asha Tripathi की प्रोफ़ाइल').click();
  await tab(page, 'खाता').click();
  await button(page, 'साइन आउट करें').click();
  await page.getByRole('dialog').getByRole('button', { name: 'अभी छोड़ें' }).click();
  // This tab belongs to guests, so its arrival shows that the sign-out is through. Only then is
  // the storage worth reading.
  await tab(page, 'जगहें').waitFor();
  expect(await page.evaluate(() => localStorage.getItem('@nuvato/session'))).toBeNull();
  await expectAccessible(page);
});

test('the brand mark leads home, to the one main screen', async () => {
  const page = await openAsAsha();
  await button(page, 'Asha Tripathi की प्रोफ़ाइल').click();
  await heading(page, 'प्रोफ़ाइल').waitFor();
  // Pressed several times on purpose: no press may lay another main screen on top of the last.
  for (let press = 0; press < 5; press++) await button(page, 'Nuvato: होम पर जाएँ').click();
  await atHome(page);
  // Screens that lie under others are hidden, and a normal search would pass over them. Counting
  // hidden ones too brings a second main screen to light.
  expect(await page.getByRole('tablist', { includeHidden: true }).filter({ hasText: 'वॉलेट' }).count()).toBe(1);
  await expectAccessible(page);
});

test('seven taps on the brand mark take an admin to the console', async () => {
  const session = await app.sessionOf('admin@nuvato.test');
  const page = await app.open('/', { ...session, '@nuvato_app_language': 'hi' });
  // Waits until the app shows whose profile it is before the taps begin.
  await button(page, 'की प्रोफ़ाइल').waitFor();
  await button(page, 'Nuvato: होम पर जाएँ').click({ clickCount: 7 });
  await page.getByRole('button', { name: 'Leave admin' }).waitFor();
  // In English, though the app is in Hindi.
  await page.getByText('Needs you now').waitFor();
  await expectAccessibleConsole(page);
});

// Each row is a language, a mode, a letter size and the five labels from left to right. Modes can
// differ in their words: English says 'Discover' in full mode and 'Places' in easy mode.
test.each([
  ['hi', 'full', 1, ['होम', 'चैट', 'पोस्ट करें', 'जगहें', 'वॉलेट']],
  ['hi', 'easy', 2, ['होम', 'चैट', 'पोस्ट करें', 'जगहें', 'वॉलेट']],
  ['en', 'full', 2, ['Home', 'Chats', 'Post', 'Discover', 'Wallet']],
  ['en', 'easy', 1.3, ['Home', 'Chats', 'Post', 'Places', 'Wallet']],
])('the tab bar fits a small phone: %s, %s, letters × %d', async (lang, uiMode, fontScale, labels) => {
  const page = await app.open('/', {
    '@nuvato_app_language': lang,
    '@nuvato_a11y_v1': JSON.stringify({ uiMode, fontScale }),
  });
  for (const label of labels) {
    // Four of the five are tabs, but Post is a button. The filter leaves the button side empty for
    // the other labels, so one element remains in each round.
    const pressed = page.getByRole('tab', { name: label }).or(button(page, label).filter({ hasText: /Post|पोस्ट/ }));
    const area = await pressed.boundingBox();
    // A range around the contents measures the letters themselves. The element's own box could be
    // as wide as the tab while the text runs out of it.
    const letters = await pressed.getByText(label).evaluate((text) => {
      const range = document.createRange();
      range.selectNodeContents(text);
      return range.getBoundingClientRect();
    });
    // The shorter side counts, so an area of 90 × 40 would fail. A missing box becomes 0 and fails
    // as well.
    expect(Math.min(area?.width ?? 0, area?.height ?? 0)).toBeGreaterThanOrEqual(48);
    expect(letters.width).toBeLessThanOrEqual(area?.width ?? 0);
    // Nothing of the label may hang below the screen's lower edge at 640.
    expect(letters.bottom).toBeLessThanOrEqual(640);
  }
});
