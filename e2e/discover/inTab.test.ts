/*
 * Measures where things stand in the open app, to prove that the parts fixed at the foot of the
 * screen cover nothing. Both tests open the discover module, read positions through edgesOf and
 * compare them from top to bottom, with the Post button as the common mark. Each ends with the
 * accessibility check on the page it has reached.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

const LONG_NAME = 'अग्रवाल फ़िज़ियोथेरेपी और पुनर्वास केंद्र, सिविल लाइंस';

/**
 * Positions are in pixels from the top of the viewport, so a larger number is lower down. An
 * element without a box gives NaN for both edges, and as no comparison with NaN holds, the test
 * then fails instead of passing on a made-up zero.
 */
async function edgesOf(element: Locator) {
  const { y = Number.NaN, height = 0 } = (await element.boundingBox()) ?? {};
  return { top: y, bottom: y + height };
}

const postButton = (page: Page) => page.getByRole('button', { name: /पोस्ट/ });

test.each(['full', 'easy'])(
  'opened from the list, a place shows its whole name and its own bar above the tab bar: %s',
  async (uiMode) => {
    await app.backend.db.query(`update places set place_name = $1 where place_name = 'Agarwal Physiotherapy'`, [
      LONG_NAME,
    ]);
    const page = await app.open('/', {
      '@nuvato_a11y_v1': JSON.stringify({ uiMode }),
      ...(await app.sessionOf('resident@nuvato.test')),
    });
    await openModule(page, 'discover');
    await page.getByRole('textbox', { name: 'नाम से जगह खोजें' }).fill('पुनर्वास केंद्र');
    await page.getByRole('button', { name: LONG_NAME }).first().click();

    const name = await edgesOf(page.getByRole('heading', { name: LONG_NAME }));
    const bar = await edgesOf(page.getByRole('button', { name: 'इस जगह का रास्ता' }));
    expect(name.bottom).toBeLessThanOrEqual(bar.top);
    expect(bar.bottom).toBeLessThanOrEqual((await edgesOf(postButton(page))).top);
    expect((await edgesOf(page.getByRole('tab', { name: 'होम' }))).bottom).toBeLessThanOrEqual(640);
    await expectAccessible(page);
  },
);

test('what scrolls in a tab ends above the Post button, so that it covers no button', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await openModule(page, 'discover');
  const count = page.getByText('15+ जगहें');
  const listEnd = await count.evaluate((line) => {
    let list: Element = line;
    // Climbs from the count line to the nearest element that scrolls by itself, or to the root if
    // there is none. The text line's own bottom would say nothing about where the scrolled area
    // ends.
    while (list.parentElement && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
    return list.getBoundingClientRect().bottom;
  });
  expect(listEnd).toBeLessThanOrEqual((await edgesOf(postButton(page))).top);
  await expectAccessible(page);
});
