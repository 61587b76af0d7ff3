/*
 * Tries two guards on one gallery screen: the question before unsaved input is thrown away, and
 * the notice with two ticks before a risky step. Each test opens the screen afresh and goes
 * through both the way out and the way on.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();

const button = (page: Page | Locator, name: string) => page.getByRole('button', { name });
const alert = (page: Page) => page.getByRole('alertdialog', { name: 'पोस्ट किए बिना जाना है?' });

test('a screen with unsaved input is not left by accident', async () => {
  const page = await app.open('/gallery/guards');
  const title = page.getByLabel('शीर्षक');
  await title.fill('साइकिल');
  await page.goBack();
  await button(alert(page), 'यहीं रहें').click();
  expect(await title.inputValue()).toBe('साइकिल');

  // The wait starts before the close, or the event could be missed. Closing with runBeforeUnload
  // does not wait for the page to go, and dismissing the browser's question keeps the page open
  // for the steps below.
  const asked = page.waitForEvent('dialog');
  void page.close({ runBeforeUnload: true });
  expect((await asked).type()).toBe('beforeunload');
  await (await asked).dismiss();

  await page.goBack();
  await button(alert(page), 'मिटाकर जाएँ').click();
  await title.waitFor({ state: 'detached' });
});

test('after a save the screen is left without a question', async () => {
  const page = await app.open('/gallery/guards');
  const title = page.getByLabel('शीर्षक');
  await title.fill('साइकिल');
  await button(page, 'सेव करके जाएँ').click();
  await title.waitFor({ state: 'detached' });
  // Counted only after the form has gone, since count() does not wait and would be zero too early.
  expect(await alert(page).count()).toBe(0);
});

test('a risky step waits for both ticks, and is agreed to once for all phones', async () => {
  const session = await app.sessionOf('resident@nuvato.test');
  const page = await app.open('/gallery/guards', session);
  const publish = button(page, 'प्रकाशित करें');
  const notice = page.getByRole('dialog', { name: 'लिस्टिंग प्रकाशित करने से पहले' });
  const agree = button(notice, 'सहमत हूँ, आगे बढ़ें');

  await publish.click();
  await notice.getByRole('checkbox').first().press('Space');
  // isEnabled() reads the state at once, so the first tick must have landed before it can prove
  // that one is not enough.
  await notice.getByRole('checkbox', { checked: true }).waitFor();
  expect(await agree.isEnabled()).toBe(false);
  await page.goBack();
  await page.getByText('cancelled').waitFor();

  await publish.click();
  // These clicks toggle, so they work only if the cancelled attempt left no tick behind.
  for (const tick of [0, 1]) await notice.getByRole('checkbox').nth(tick).click();
  await agree.click();
  await page.getByText('accepted').waitFor();

  // The same resident opens the screen again, and this time publishing is accepted with no tick at
  // all.
  const other = await app.open('/gallery/guards', session);
  await button(other, 'प्रकाशित करें').click();
  await other.getByText('accepted').waitFor();
});
