import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { atHome } from '../support/home';

const app = openApp();
const SHELF = 'प्रयागराज के इवेंट';

test('on a line that loses every first request Home comes whole', async () => {
  const phone = await app.phone();
  const kept = await app.sessionOf('resident@nuvato.test');
  const lost = new Set<string>();
  // Also the code that comes after the start.
  await phone.route(/\/rest\/v1\/|\/js\/web\/(?!index-)/, async (route) => {
    const { pathname } = new URL(route.request().url());
    if (route.request().method() === 'OPTIONS' || lost.has(pathname)) return route.fallback();
    lost.add(pathname);
    await route.abort();
  });
  const page = await phone.newPage();
  await page.addInitScript((kept) => {
    for (const [key, value] of Object.entries(kept)) localStorage.setItem(key, value);
  }, kept);
  await page.setViewportSize({ width: 360, height: 6000 });
  await page.goto(app.url);
  await page.getByText(SHELF).first().waitFor();
  await atHome(page);
  expect(lost.size).toBeGreaterThan(10);
});

test('what Home lacks for want of an answer it says, and gets by itself', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await page.setViewportSize({ width: 360, height: 6000 });
  await page.getByText(SHELF).first().waitFor();
  await page.route('**/rpc/event_get_feed_by_preferences*', (route) => route.abort());
  await page.reload();
  await page.getByText('इंटरनेट नहीं मिल रहा').first().waitFor();
  expect(await page.getByText(SHELF).count()).toBe(0);
  await page.unroute('**/rpc/event_get_feed_by_preferences*');
  await page.getByText(SHELF).first().waitFor({ timeout: 90_000 });
});
