/*
 * Drives two gallery pages to check that a search band hides and returns with scrolling, and that
 * menus and sheets close at the right moment. Each test opens a page of its own from the shared
 * app.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();

test('a band gives way to its list, and comes back when asked', async () => {
  const page = await app.open('/gallery/band');
  const search = page.getByPlaceholder('क्या किराये पर चाहिए?');
  const pill = page.getByRole('button', { name: 'खोज और फ़िल्टर दिखाएँ' });
  await search.waitFor();
  expect(await pill.count()).toBe(0);
  // The wheel acts on what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(180, 500);
  await page.mouse.wheel(0, 300);
  await search.waitFor({ state: 'hidden' });
  await pill.click();
  await search.waitFor();
  // With words in the field, the same scroll of 300 must leave the band in view.
  await search.fill('बाइक 1');
  await page.mouse.wheel(0, 300);
  await page.getByText('बाइक 19').waitFor();
  expect(await search.isVisible()).toBe(true);
});

test('a menu runs its action once it has closed, and a busy sheet stays open', async () => {
  const page = await app.open('/gallery/listings');
  await page.getByRole('button', { name: 'और विकल्प' }).click();
  const menu = page.getByRole('dialog');
  await menu.getByRole('button', { name: 'हमेशा के लिए मिटाएँ' }).waitFor();
  expect(await menu.getByRole('button', { name: 'सूची से हटाएँ' }).count()).toBe(0);
  // The second press of the double click reaches a menu that may already be closing.
  await menu.getByRole('button', { name: 'कितनी बची हैं' }).dblclick();
  await menu.waitFor({ state: 'detached' });
  await page.getByText(/· stock\s*$/).waitFor();

  await page.getByRole('button', { name: 'बदलें', exact: true }).click();
  const sheet = page.getByRole('dialog', { name: 'लिस्टिंग बदलें' });
  await sheet.getByRole('button', { name: 'सेव करें' }).click();
  await page.keyboard.press('Escape');
  // Escape came during the save, so the sheet must still be here; it goes by itself afterwards.
  expect(await sheet.isVisible()).toBe(true);
  await sheet.waitFor({ state: 'detached' });
});
