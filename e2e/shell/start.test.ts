/*
 * Covers the first minutes with the app: its language, easy mode and the way from the home screen
 * to a module. The tests differ in what the phone has stored beforehand: nothing at all, easy mode
 * for a guest, or a resident's session. What is chosen on the page must take effect at once, and
 * the language must outlast a reload.
 */
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

test('the app opens in Hindi, switches to English at once, and remembers it', async () => {
  // A bare page without stored settings, so the app has to pick its first language by itself.
  const page = await (await app.phone()).newPage();
  // On a busy machine the splash may be over before the page counts as loaded.
  await Promise.all([page.getByText('YOUR CITY APP').waitFor(), page.goto(app.url)]);
  await page.getByRole('tab', { name: 'होम' }).waitFor();
  await page.getByRole('button', { name: 'अभी छोड़ें' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The package's whole font weighs 390 KB. `npm run icons` puts what the code names into one of 32.
  const loads = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  // No file with the font's name may have been fetched by now.
  expect(loads.filter((name) => name.includes('Ionicons'))).toEqual([]);
  // The brand mark is there once it could be drawn.
  await page.locator('img[src$=".svg"]').first().waitFor({ state: 'attached' });
  await page.getByRole('button', { name: 'भाषा बदलें' }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await page.getByRole('button', { name: 'Notifications' }).waitFor();
  // No Devanagari letter may be left, except in the sign 'हिं'. The lookbehinds test the text up
  // to and including the letter found: 'ह', 'हि' and 'हिं' are let pass one after the other, while
  // the second sign of 'होम' fits none of them and fails the test.
  expect(await page.locator('body').innerText()).not.toMatch(/[\u0900-\u097F](?<!ह)(?<!हि)(?<!हिं)/);

  await reload(page);
  await page.getByRole('tab', { name: 'Home' }).waitFor();
  await expectAccessible(page);
});

test('a guest leaves easy mode where it was offered', async () => {
  // Easy mode is on and counts as already offered, the state in which the card below must still
  // give a way out.
  const page = await app.open('/', { '@nuvato_a11y_v1': JSON.stringify({ uiMode: 'easy', easyOffered: true }) });
  await page.getByRole('button', { name: 'अभी छोड़ें' }).click();
  await page.getByText('आसान मोड चालू है').waitFor();
  await expectAccessible(page);
  await page.getByRole('button', { name: 'बंद करें', exact: true }).click();
  // The offer appears once the mode is off, and pressing it brings the first card back.
  await page.getByRole('button', { name: 'आसान मोड आज़माएँ' }).click();
  await page.getByText('आसान मोड चालू है').waitFor();
});

test('a signed-in person finds the places of the city from the home screen', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await openModule(page, 'discover');
  // The same name may also stand on a screen that is hidden underneath, so only visible ones
  // count.
  await page.getByText('Triveni Sangam').filter({ visible: true }).first().waitFor();
  await page.getByRole('tab', { name: 'होम', selected: true }).waitFor();
  await expectAccessible(page);
});
