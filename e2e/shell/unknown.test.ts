/*
 * Checks that a screen whose reading fails says that there is no connection, and doesn't state as
 * fact what it could not read. Requests are cut off just before the screen opens, and one shared
 * check looks for the message and for the words that would be untrue.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();

/**
 * Exact matters for names given as strings; a regular expression decides for itself what fits.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();

// The address to cut off goes with the words that must not follow from it. The second pattern
// means a label that ends in a count of zero, such as 'Items, 0': nothing was counted, so zero
// would be a claim.
test.each([
  { screen: 'CreateNews', unread: '**/my_profile*', untrue: /लॉगिन|होम सिटी/ },
  { screen: 'Listings', unread: '**/rest/v1/**', untrue: /, 0$/ },
])('without an answer $screen says so, and nothing that may be untrue', async ({ screen, unread, untrue }) => {
  const page = await app.open('/gallery/screens', await app.sessionOf('resident@nuvato.test'));
  await button(page, screen).waitFor();
  // Cut off only after the gallery is up, so that the gallery itself can still load.
  await page.route(unread, (route) => route.abort());
  await button(page, screen).click();
  await expectUnknown(page, untrue);
});

test('without an answer nobody is asked for a PAN that may be under review', async () => {
  const page = await app.open('/', await app.sessionOf('swati_bajpai@nuvato.test'));
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await button(page, /निकालें|निकासी अनलॉक/).click();
  await page.route('**/rpc/user_get_my_pan_status', (route) => route.abort());
  await button(page, 'PAN जोड़ें').click();
  await expectUnknown(page, /आपका PAN/);
});

async function expectUnknown(page: Page, untrue: RegExp) {
  // The message has to come first, with up to a minute for it. Before that, missing words would
  // prove nothing.
  await page
    .getByText(/इंटरनेट नहीं मिल रहा/)
    .first()
    .waitFor({ timeout: 60_000 });
  // An untrue claim could be visible text, a label for screen readers or the name of a tab, so it
  // is looked for in all three ways.
  for (const found of [page.getByText(untrue), page.getByLabel(untrue), page.getByRole('tab', { name: untrue })])
    expect(await found.count()).toBe(0);
}
