/*
 * Opens Home with an expired session and swallows the first request to renew it, then measures how
 * long the first thought takes to appear. The session, the trap and the watcher must all be in
 * place before the page is opened. A run in which no renewal was asked for throws instead of
 * giving a figure.
 */
import { launchBrowser } from '../browser';
import { type Backend, type Figure, seconds } from './figure';
import { watchFirstThought } from './firstThought';
import { signIn } from './signIn';

/** Somebody who comes back after an hour, while the line loses the first request: the renewal of their sign-in. */
export async function comeBack({ site, url, publicKey }: Backend): Promise<Figure[]> {
  const browser = await launchBrowser();
  try {
    const context = await browser.newContext({ viewport: { width: 360, height: 3000 }, hasTouch: true });
    const session = JSON.stringify({ ...(await signIn(url, publicKey)), expires_at: Date.now() / 1000 - 60 });
    await context.addInitScript((session) => localStorage.setItem('@nuvato/session', session), session);
    const page = await context.newPage();
    let isLost = false;
    const loseIt = () => {
      isLost = true;
    };
    // The handler neither continues nor aborts the request, so the page gets no answer and no
    // error. With `times: 1` the next attempt goes through.
    await page.route('**/token?grant_type=refresh_token', loseIt, { times: 1 });
    const thought = await watchFirstThought(page);
    await page.goto(site);
    const drawn = await thought.drawn();
    if (!isLost) throw new Error('The sign-in was not renewed.');
    return [
      {
        what: "Home's first thought, where a sign-in's renewal got lost",
        found: seconds(drawn),
        aim: '12 s or less',
        met: drawn <= 12_000,
      },
    ];
  } finally {
    await browser.close();
  }
}
