import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();

/** The browser goes to the back and comes to the front again, so many seconds later by the phone's clock. */
const leaveFor = (page: Page, seconds: number) =>
  page.evaluate((seconds) => {
    const show = (state: string) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    show('hidden');
    const { now } = Date;
    Date.now = () => now() + seconds * 1000;
    show('visible');
  }, seconds);

test('after an hour in another app the screen shows what is new, after a moment nothing is asked', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await page.getByText('आज भोर में संगम').waitFor();
  let reads = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/rpc/social_feed_get') && request.method() === 'POST') reads++;
  });
  await leaveFor(page, 20);
  await app.backend.db.query(`update social_posts set body = 'The bridge is closed.' where body like 'आज भोर में संगम%'`);
  await leaveFor(page, 3600);
  await page.getByText('The bridge is closed.').waitFor();
  expect(reads).toBe(1);
});
