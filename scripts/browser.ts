import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';

// The headless shell first: a whole browser draws its own address bar for every phone of a test, in two more processes.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'microsoft-edge',
];

/** A Chromium for tests: the one named in CHROMIUM, Playwright's own, an installed one, else one from an npm package. */
export async function launchBrowser(options: LaunchOptions = {}): Promise<Browser> {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const installed = () => NAMES.flatMap((name) => folders.map((folder: string) => join(folder, name))).find(existsSync);
  const own = chromium.executablePath();
  const found = process.env.CHROMIUM || (existsSync(own) ? own : installed());
  if (found) return chromium.launch({ ...options, executablePath: found });
  const chrome = await chromium.launch({ ...options, channel: 'chrome' }).catch(() => null); // macOS, Windows
  if (chrome) return chrome;
  if (process.platform === 'linux' && process.arch === 'x64') {
    process.env.AWS_EXECUTION_ENV ??= 'AWS_Lambda_nodejs20.x'; // makes the package unpack the libraries it ships, too
    const { default: packed } = await import('@sparticuz/chromium');
    const args = [...packed.args, ...(options.args ?? [])];
    return chromium.launch({ ...options, args, executablePath: await packed.executablePath() });
  }
  throw new Error('No browser for the tests: install Chrome, or run "npx playwright-core install chromium".');
}
