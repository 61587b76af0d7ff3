import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { openApp } from '../support/app';
import { FAKE_MICROPHONE, microphones, openVoicePage } from '../voice/gallery';

const app = openApp(FAKE_MICROPHONE);
beforeAll(() => app.backend.db.query(`update profiles set preferred_language = 'hi' where handle = 'farheen_k'`));
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a voice note is recorded by holding the microphone or by two presses of a key, and a slip of the finger sends none', async () => {
  const page = await openVoicePage(app);
  await page.goto(`${app.url}/gallery/chat`);
  const mic = button(page, 'वॉइस नोट के लिए दबाए रखें');
  await mic.click({ delay: 100 });
  await expect.poll(() => microphones(page), { timeout: 15_000 }).toEqual(['ended']);

  await page.mouse.down();
  await mic.and(page.getByRole('button', { pressed: true })).waitFor();
  // The length of the recording.
  await page.waitForTimeout(2200);
  await page.mouse.up();
  await button(page, 'चलाएँ').click();
  await page.getByText(/^0:01 \//).waitFor();
  await page.getByText(/^0:00 \//).waitFor();
  expect(await button(page, 'चलाएँ').count()).toBe(1);
  expect(await microphones(page)).toEqual(['ended', 'ended']);

  await mic.press('Enter');
  await mic.and(page.getByRole('button', { pressed: true })).waitFor();
  await page.waitForTimeout(1200);
  await mic.press('Enter');
  await expect.poll(() => page.getByRole('group', { name: /^आप, वॉइस नोट, \d सेकंड$/ }).count()).toBe(2);
  expect(await microphones(page)).toEqual(['ended', 'ended', 'ended']);
});

test('a deal’s chat warns of scams, sends a document, tells of the partner and can be deleted', async () => {
  const page = await app.open('/gallery/chat', await app.sessionOf('farheen_k@nuvato.test'));
  await page.getByText('0 सौदे पूरे').waitFor();
  await page.getByText(/सावधान: पैसे पाने के लिए/).waitFor();
  await page.getByRole('textbox').fill('OTP बताऊँ?');
  await page.getByText(/^धोखे से बचें/).waitFor();
  await button(page, 'भेजें').click();
  await page.getByText(/^धोखे से बचें/).waitFor({ state: 'hidden' });
  expect(await page.getByText('OTP बताऊँ?').count()).toBe(1);

  await button(page, 'जोड़ें').click();
  const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, 'दस्तावेज़ जोड़ें').click()]);
  await chooser.setFiles({ name: 'rasid.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') });
  await button(page, 'rasid.pdf').waitFor();

  await button(page, 'और विकल्प').click();
  await button(page, 'चैट हटाएं').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'हटाएं' }).click();
  await expect.poll(async () => (await app.backend.db.query('select from chat_deletions')).rowCount).toBe(1);
});
