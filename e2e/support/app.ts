import type { BrowserContext, BrowserContextOptions, LaunchOptions, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect } from 'vitest';
import { type TestBackend, testBackend } from '../../backend/local/testing';
import { launchBrowser } from '../../scripts/browser';
import { serve } from '../../scripts/serve';
import { SITE } from './site';

export type App = {
  backend: TestBackend;
  /** The address of the web app. */
  url: string;
  /** A phone with nothing on it yet but what is given, and the app open in its browser. */
  open(path?: string, kept?: Record<string, string>, options?: BrowserContextOptions): Promise<Page>;
  /** What a phone keeps while one of the seed's people is signed in. */
  sessionOf(email: string): Promise<Record<string, string>>;
  /** The phone alone, for a test that prepares it before the app opens. */
  phone(options?: BrowserContextOptions): Promise<BrowserContext>;
};

/** A window in place of a phone's screen, and a mouse in place of fingers. */
export const LAPTOP = { viewport: { width: 1440, height: 900 }, hasTouch: false };

/** The web app on a backend of its own, for all tests of a file. Another `definition` stands in place of the demo's city. */
export function openApp(browserOptions?: LaunchOptions, definition?: string): App {
  const app = {} as App;
  const closing: (() => unknown)[] = [];
  const phones: BrowserContext[] = [];
  const errors: Error[] = [];
  beforeAll(async () => {
    const site = await serve(SITE, () => ({
      BACKEND_URL: app.backend.url,
      BACKEND_PUBLIC_KEY: app.backend.publicKey,
      R2_WORKER_URL: `${app.backend.url}/files`,
      PINCODE_URL: `${app.backend.url}/postal`,
      VOICE_PROXY_URL: `${app.backend.url}/voice`,
    }));
    const [browser, backend] = await Promise.all([
      launchBrowser(browserOptions),
      testBackend({ site: site.url, ...(definition && { definition }) }),
    ]);
    closing.push(() => browser.close(), backend.close, site.close);
    app.backend = backend;
    app.url = site.url;
    app.phone = async (options) => {
      const context = await browser.newContext({
        viewport: { width: 360, height: 640 },
        hasTouch: true,
        locale: 'hi-IN',
        ...options,
      });
      context.setDefaultTimeout(30_000);
      phones.push(context);
      context.on('page', findOnlyWhatShows);
      context.on('weberror', (error) => errors.push(error.error()));
      return context;
    };
    app.open = async (path = '/', kept = {}, options = {}) => {
      const phone = await app.phone(options);
      await phone.addInitScript((kept) => {
        if (location.protocol === 'about:') return;
        for (const [key, value] of Object.entries(kept))
          if (!localStorage.getItem(key)) localStorage.setItem(key, value);
      }, kept);
      const page = await phone.newPage();
      await page.goto(site.url + path);
      return page;
    };
    app.sessionOf = async (email) => {
      const { data } = await (await backend.as(email)).auth.getSession();
      return { '@nuvato/session': JSON.stringify(data.session) };
    };
  });
  // What a test has opened would go on asking and drawing beside the next one. What a file opens for all its tests stays.
  beforeEach(() => void phones.splice(0));
  afterEach(async ({ task }) => {
    for (const phone of phones.splice(0)) {
      if (task.result?.state === 'fail') await tellWhatShows(phone);
      await phone.close();
    }
    // The app draws itself anew after one, so that people may see nothing of it.
    expect(errors.splice(0)).toEqual([]);
  });
  afterAll(async () => {
    for (const close of closing) await close();
  });
  return app;
}

/**
 * The screens below the open one stay in the page, hidden, and the feed holds a name or a title of everything. So a
 * journey finds words as it finds roles: only where a person could see them.
 */
function findOnlyWhatShows(page: Page) {
  for (const way of ['getByText', 'getByLabel'] as const) {
    const find = page[way].bind(page);
    page[way] = (...words) => find(...words).filter({ visible: true });
  }
}

/** A journey that ends too soon on somebody else's computer can't be looked at. */
export async function tellWhatShows(phone: BrowserContext) {
  for (const page of phone.pages())
    console.log(page.url(), await page.locator('body').ariaSnapshot({ timeout: 5000 }).catch(String));
}

/**
 * Opens the app once more, from its home screen. A sheet that has closed takes its steps out of the browser's history a
 * moment later, which would call the reload off.
 */
export async function reload(page: Page) {
  await page.waitForFunction(() => !history.state?.nuvatoPlace);
  await page.reload();
}
