/*
 * Tests the basic widgets on the gallery's pages: loading states, buttons, text sizes and
 * accessibility. The network is cut and restored in the browser to see that screens recover
 * without a press. The last test is made once for each file in the gallery's folder, so a new page
 * there is covered without a change here.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { BUBBLE } from '@/design/theme/chat';
import { BRAND } from '@/design/theme/gates';
import { CONSOLE_COLOURS } from '../admin/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

test('LoadState says that the phone is offline, and retries by itself when the network returns', async () => {
  const page = await app.open('/gallery/primitives');
  await page.getByRole('radio', { name: 'failed' }).click();
  await page.getByRole('heading', { name: 'यह लोड नहीं हो पाया' }).waitFor();
  await page.context().setOffline(true);
  await page.getByRole('heading', { name: 'इंटरनेट नहीं मिल रहा' }).waitFor();
  await page.context().setOffline(false);
  // Nothing is pressed after the network returns, so the places can only come from a retry of its
  // own.
  await page.getByText('12 जगहें मिलीं').waitFor();
});

test('a screen whose code could not be downloaded opens by itself when the network returns', async () => {
  const phone = await app.phone();
  const page = await phone.newPage();
  const code = /GalleryScreen.*\.js/;
  // Set before the page is opened, so that the screen's code fails at its first download while the
  // phone itself is online.
  await page.route(code, (route) => route.abort());
  await page.goto(`${app.url}/gallery`);
  await page.getByRole('heading', { name: 'इंटरनेट नहीं मिल रहा' }).waitFor();
  // The phone really has to go offline and come back, because only that change makes the browser
  // announce a network. The code is let through in between, so that the next attempt succeeds.
  await phone.setOffline(true);
  await page.waitForFunction(() => !navigator.onLine);
  await page.unroute(code);
  await phone.setOffline(false);
  await page.getByRole('button', { name: 'primitives' }).waitFor();
});

test('a busy or disabled button ignores presses, and one that toggles says so', async () => {
  const page = await app.open('/gallery/primitives');
  const button = (name: string) => page.getByRole('button', { name });
  // Force skips the wait for an enabled button, which would otherwise never end here.
  await button('भेजें').click({ force: true });
  await button('मिटाएँ').click({ force: true });
  await button('दिशा, नक्शे में खोलें').click();
  // The count is 1 after three presses, so the busy and the disabled button added nothing.
  await page.getByText('Button, Tap · 1').waitFor();
  await button('सेव करें').click();
  await page.getByRole('button', { name: 'सेव करें', pressed: true }).waitFor();
});

test('Text grows with the text size and in easy mode, nested words with it', async () => {
  const page = await app.open('/gallery/primitives');
  const size = () => page.getByText('₹8,500', { exact: true }).evaluate((words) => getComputedStyle(words).fontSize);
  expect(await size()).toBe('13px');
  await page.getByRole('button', { name: '×2' }).click();
  // The size changes only after the next render, so it is polled: 13px times 2 gives 26px.
  await expect.poll(size).toBe('26px');
  await page.getByRole('button', { name: 'full' }).click();
  await expect.poll(size).toBe('28.9px');
});

/**
 * The path counts from the folder the tests are started in, and each file name without .tsx
 * becomes the name of a page.
 */
const pages = readdirSync('src/gallery/areas').map((file) => file.replace('.tsx', ''));

test.each(pages)('the widgets of the gallery page %s are accessible', async (name) => {
  const page = await app.open(`/gallery/${name}`);
  // The page has been drawn once this button is there; checked earlier, it might have no widgets
  // yet.
  await page.getByRole('button', { name: '×2' }).waitFor();
  await expectAccessible(page, { brandColours: [...Object.values(BRAND), BUBBLE.muted, ...CONSOLE_COLOURS] });
});
