/*
 * Opens the site several times in a slowed browser and notes, for each run, when the first thought
 * was drawn and what had been requested by then. Every run has its own sign-in and its own
 * context, so nothing cached or stored by one helps the next. The report takes the median of each
 * figure on its own, so its lines may come from different runs.
 */
import type { Browser } from 'playwright-core';
import { launchBrowser } from '../browser';
import { type Backend, count, type Figure, median, SLOWER, seconds } from './figure';
import { watchFirstThought } from './firstThought';
import { signIn } from './signIn';

const RUNS = 3;

type Run = { drawn: number; requests: number; script: number; screens: number };

/** From the start to the first thought of the home feed, for somebody who is signed in. */
export async function feed({ url, publicKey, site }: Backend): Promise<Figure[]> {
  const browser = await launchBrowser();
  try {
    const runs: Run[] = [];
    for (let run = 0; run < RUNS; run++) runs.push(await open(browser, site, await signIn(url, publicKey)));
    const of = (name: keyof Run) => median(runs.map((run) => run[name]));
    return [
      {
        what: `First thought drawn in a browser slowed ${SLOWER} times`,
        found: seconds(of('drawn')),
        aim: '5 s or less',
        met: of('drawn') <= 5000,
      },
      {
        what: 'JavaScript loaded until then',
        found: count(of('script') / 1000, ' kB'),
        aim: '2,100 kB or less',
        met: of('script') <= 2_100_000,
      },
      { what: 'Other areas whose screens are among it', found: count(of('screens')), aim: 'none', met: !of('screens') },
      { what: 'Requests made until then', found: count(of('requests')), aim: '50 or fewer', met: of('requests') <= 50 },
    ];
  } finally {
    await browser.close();
  }
}

async function open(browser: Browser, site: string, signedIn: Record<string, string>) {
  // So high that the first thought needs no scrolling: the list draws only what is near the window.
  const context = await browser.newContext({ viewport: { width: 360, height: 3000 }, hasTouch: true, locale: 'hi-IN' });
  const session = JSON.stringify(signedIn);
  // Init scripts run before the page's own, so the app finds the session at its very start.
  await context.addInitScript((session) => localStorage.setItem('@nuvato/session', session), session);
  const page = await context.newPage();
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  const thought = await watchFirstThought(page);
  await page.goto(site);
  // The argument `thought.drawn()` is awaited first, so the page is asked for its loads only once
  // the thought is there.
  const run: Run = await page.evaluate(
    (drawn) => {
      const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      // Counts what had started by then, even if it finished later. With `drawn` at 3000, a load
      // that began at 2900 is in and one at 3100 is out.
      const before = loads.filter(({ startTime }) => startTime < drawn);
      const scripts = before.filter(({ name }) => name.endsWith('.js'));
      return {
        drawn,
        requests: 1 + before.length, // the page itself is one, too
        script: scripts.reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
        screens: scripts.filter(({ name }) => name.includes('/screens-')).length,
      };
    },
    await thought.drawn(),
  );
  await context.close();
  return run;
}
