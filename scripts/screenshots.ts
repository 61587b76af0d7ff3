// `npm run screenshots`: takes the README's pictures, docs/screens.jpg, anew from the app on its seed.
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser } from 'playwright-core';
import { command } from '../backend/local/command';
import { launch } from '../backend/local/launch';
import { freePort, temporaryFolder } from '../backend/local/postgres';
import { exportSite } from '../e2e/support/site';
import { launchBrowser } from './browser';
import { targetOf, visits } from './phone/visits';
import { serve } from './serve';

/** Each is opened as in its first visit in scripts/phone/routes. */
const SCREENS = [
  { route: 'HomeScreen', lang: 'hi' },
  { route: 'RentalDetail', lang: 'en' },
  { route: 'JobResults', lang: 'hi' },
  { route: 'Marketplace', lang: 'en' },
  { route: 'FriendChat', lang: 'hi' },
  { route: 'WalletScreen', lang: 'hi', isEasy: true },
];
const SITE = 'dist/screenshots';
const PHONE = { width: 360, height: 720 };

// The order is bound by what each step needs: the site must be listening before the backend can be
// given its address, and the backend must run before a page asks for its settings.
command(async () => {
  exportSite(SITE, { EXPO_PUBLIC_GALLERY: '1' });
  const folder = temporaryFolder();
  const port = await freePort();
  // The function is called on a request for the settings, not here, so it may name backend, which
  // is declared just below. No page may load before launch has finished.
  const site = await serve(SITE, () => ({ BACKEND_URL: backend.url, BACKEND_PUBLIC_KEY: backend.publicKey }));
  const backend = await launch({
    data: join(folder, 'data'),
    definition: 'backend/supabase',
    port,
    host: '127.0.0.1',
    site: site.url,
  });
  const browser = await launchBrowser();
  try {
    // Pictures are taken one after another, so they stand in the order of SCREENS.
    const pictures: string[] = [];
    for (const screen of SCREENS) pictures.push(await take(browser, site.url, backend, screen));
    await arrange(browser, pictures);
  } finally {
    // Runs after a failure too. The backend stops before the folder is removed, because its data
    // lies in there.
    await browser.close();
    site.close();
    await backend.stop();
    rmSync(folder, { recursive: true, force: true });
  }
});

type Nuvato = Awaited<ReturnType<typeof launch>>;

/**
 * Takes one screen in a browser context of its own, so session and language do not leak into the
 * next, and answers the PNG as base64. At a scale of 1.5 the picture measures 540 by 1080 pixels.
 */
async function take(
  browser: Browser,
  site: string,
  backend: Nuvato,
  { route, lang, isEasy }: (typeof SCREENS)[number],
) {
  const found = visits.find((one) => one.route === route);
  if (!found) throw new Error(`scripts/phone/routes has no visit of ${route}.`);
  const context = await browser.newContext({ viewport: PHONE, hasTouch: true, deviceScaleFactor: 1.5 });
  const page = await context.newPage();
  // Runs in the page before the app's own scripts, so the app starts already signed in and in the
  // right language. The function is sent to the browser and cannot see variables here, hence the
  // second argument. Its values are strings, as localStorage keeps nothing else.
  await page.addInitScript(
    (kept) => {
      for (const [key, value] of Object.entries(kept)) localStorage.setItem(key, value);
    },
    {
      '@nuvato/session': JSON.stringify(await signIn(backend, found.visit.as ?? 'resident@nuvato.test')),
      '@nuvato_app_language': lang,
      '@nuvato_a11y_v1': JSON.stringify({ uiMode: isEasy ? 'easy' : 'full', fontScale: 1, easyOffered: true }),
    },
  );
  await page.goto(site);
  // The app sets this global itself, so calling it straight after loading could come too early.
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  const target = await targetOf(backend, route, found.visit);
  await page.evaluate((to) => (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen(to), target);
  await page.waitForLoadState('networkidle');
  // A quiet network does not mean a still picture, so this also waits for running animations to
  // end and images to load. Animations that repeat forever are left out, or the wait would never
  // finish.
  await page.waitForFunction(() => {
    const isMoving = document.getAnimations().some(({ playState, effect }) => {
      return playState === 'running' && effect?.getComputedTiming().iterations !== Number.POSITIVE_INFINITY;
    });
    return !isMoving && [...document.images].every(({ complete }) => complete);
  });
  const picture = await page.screenshot({ type: 'png' });
  await context.close();
  return picture.toString('base64');
}

/**
 * Signs in by password at the backend; take stores the answer, as JSON, as the app's session.
 */
async function signIn({ url, publicKey }: Nuvato, email: string) {
  const reply = await fetch(`${url}/auth/v1/token?grant_type=password`, {
    method: 'POST',
    headers: { apikey: publicKey, 'content-type': 'application/json' },
    body: JSON.stringify({ email, password: 'nuvato-demo' }),
  });
  return reply.json();
}

/** Side by side, as wide as a page of text. */
async function arrange(browser: Browser, pictures: string[]) {
  // Six images of 226, five gaps of 12 and 20 of padding make 1436, which just fits 1440. A
  // further screen needs a wider viewport. 226 by 452 keeps the 1:2 shape of PHONE.
  const page = await browser.newPage({ viewport: { width: 1440, height: 470 } });
  const images = pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`).join('');
  await page.setContent(
    `<style>body{margin:0;padding:10px;display:flex;gap:12px;background:#fff}
    img{width:226px;height:452px;box-sizing:border-box;border:1px solid #d0d5dd;border-radius:14px}</style>${images}`,
  );
  // Waits until all images are decoded, so none is missing from the screenshot.
  await page.evaluate(() => Promise.all([...document.images].map((image) => image.decode())));
  await page.screenshot({ path: 'docs/screens.jpg', type: 'jpeg', quality: 80 });
}
