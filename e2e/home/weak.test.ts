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

test('a face that got lost is asked for again by its small copy, not only by the large photo', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  const face = `${app.url}/profile-photos/00000000-0000-4000-8000-000000000001/face.jpg`;
  await app.backend.db.query(
    `update profiles set avatar_url = $1 from auth.users where users.id = profiles.id and email = 'resident@nuvato.test'`,
    [face],
  );
  await page.route(face, (route) => route.abort());
  let isLost = true;
  await page.route(face.replace('.jpg', '-thumb.jpg'), (route) =>
    isLost
      ? route.abort()
      : route.fulfill({
          contentType: 'image/svg+xml',
          body: '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>',
        }),
  );
  await Promise.all([page.waitForRequest(face), page.reload()]);
  isLost = false;
  const inHeader = page.getByRole('button', { name: /की प्रोफ़ाइल$/ }).locator('img');
  await expect.poll(() => inHeader.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(9);
});
