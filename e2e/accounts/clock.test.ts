/*
 * Runs the app in a browser whose Date is shifted by a fixed amount, and checks that the session
 * survives with exactly one renewal. The shifted clock and the stored session are put in place
 * before any script of the app runs, and renewals are counted from the first request on. The test
 * then loads the app a second time, where a needless renewal would show up in the count.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();
const ASHA = 'resident@nuvato.test';
const MINUTE = 60_000;

/** The app on a phone whose clock is wrong, with a session that is due for its renewal by that clock. */
async function openWith(wrongBy: number): Promise<{ page: Page; renewals: string[] }> {
  const phone = await app.phone();
  const session = JSON.parse((await app.sessionOf(ASHA))['@nuvato/session'] ?? '');
  // The session ends at the present moment of the wrong clock, in seconds. At 70 minutes fast that
  // is 4,200 seconds after the true time, so only the phone takes it for due.
  const kept = JSON.stringify({ ...session, expires_at: (Date.now() + wrongBy) / 1000 });
  await phone.addInitScript(
    ({ wrongBy, kept }) => {
      // The script runs in every document, the blank one included, where localStorage cannot be
      // used.
      if (location.protocol === 'about:') return;
      const RightDate = Date;
      globalThis.Date = class extends RightDate {
        constructor(...given: []) {
          // Only a Date made without arguments is shifted; one made from a given time keeps it.
          super(...(given.length ? given : ([RightDate.now() + wrongBy] as unknown as [])));
        }
        static override now = () => RightDate.now() + wrongBy;
      } as DateConstructor;
      // This runs again on the second load. Storing the session unconditionally would put the old
      // one back over the renewed one.
      if (!localStorage.getItem('@nuvato/session')) localStorage.setItem('@nuvato/session', kept);
    },
    { wrongBy, kept },
  );
  const page = await phone.newPage();
  const renewals: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('grant_type=refresh_token')) renewals.push(request.url());
  });
  await page.goto(app.url);
  return { page, renewals };
}

test.each([
  ['70 minutes fast', 70 * MINUTE],
  ['two hours slow', -120 * MINUTE],
])('with a clock %s people stay signed in, and their session is renewed once', async (_, wrongBy) => {
  const { page, renewals } = await openWith(wrongBy);
  await openModule(page, 'discover');
  await page.getByText('Triveni Sangam').first().waitFor();
  await page.goto(app.url);
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await page
    .getByText(/\d+ NC/)
    .first()
    .waitFor();
  expect(renewals).toHaveLength(1);
});
