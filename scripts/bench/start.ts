/*
 * Measures the app's first start in a slowed browser: when the main screen can be used, and what
 * was loaded until then. Each of five runs gets a fresh context, so no run finds the files of
 * another in its cache. Scripts put in before the app's own note two moments on the window, and
 * the run reads them once the second is there. The figures are medians over the runs.
 */
import type { Browser } from 'playwright-core';
import { launchBrowser } from '../browser';
import { type Backend, count, type Figure, median, SLOWER, seconds } from './figure';
import { watchPaint } from './paint';

const RUNS = 5;
/** The splash stands this long once the session is read. */
const SPLASH_MS = 1600;

/**
 * Both are milliseconds since the page began to load, noted inside the page.
 */
type Marks = { sessionRead: number; usable: number };
type Run = Marks & { requests: number; script: number; consoleScripts: number };

/** Words that only the console's code holds. */
const CONSOLE_MARKS = /admin_pulse_today|Leave admin/;

/** The app's start for a person who opens it in a browser for the first time. */
export async function start({ site }: Backend): Promise<Figure[]> {
  const browser = await launchBrowser();
  try {
    const runs: Run[] = [];
    for (let run = 0; run < RUNS; run++) runs.push(await open(browser, site));
    // Each field has its own median, so two figures may come from different runs.
    const of = (name: keyof Run) => median(runs.map((run) => run[name]));
    // A session read at 900 ms gives 900 + 1600 = 2500 ms.
    const splashEnds = of('sessionRead') + SPLASH_MS;
    return [
      {
        what: `Main screen usable in a browser slowed ${SLOWER} times`,
        found: seconds(of('usable')),
        aim: `${seconds(splashEnds)}, as the splash ends`,
        met: seconds(of('usable')) <= seconds(splashEnds),
      },
      {
        what: 'JavaScript loaded until then, gzipped',
        found: count(of('script') / 1000, ' kB'),
        aim: '400 kB or less',
        met: of('script') <= 400_000,
      },
      { what: 'Requests made until then', found: count(of('requests')), aim: '10 or fewer', met: of('requests') <= 10 },
      {
        what: "Scripts with the console's code among them",
        found: count(of('consoleScripts')),
        aim: 'none',
        met: of('consoleScripts') === 0,
      },
    ];
  } finally {
    await browser.close();
  }
}

async function open(browser: Browser, url: string): Promise<Run> {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, hasTouch: true, locale: 'hi-IN' });
  const page = await context.newPage();
  const phone = await context.newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  // Phones carry Hindi's letters. This computer's browser may lack them, and would download them first.
  await phone.send('Network.enable');
  // Blocked before the page opens, so these fonts count neither as requests nor as time.
  await phone.send('Network.setBlockedURLs', { urls: ['*devanagari*'] });
  await watchPaint(page);
  await page.addInitScript((splash) => {
    const marks = {} as Marks;
    Object.assign(window, { marks });
    // The browser's own function is kept under this name; without it, the replacement below would
    // call itself for ever.
    const { setTimeout } = window;
    Object.assign(window, {
      setTimeout(...[run, ms, ...rest]: Parameters<typeof setTimeout>) {
        // The splash's timer is known only by its delay, so SPLASH_MS has to equal the app's own
        // number. If they differ, sessionRead is never set.
        if (ms === splash) marks.sessionRead = performance.now();
        return setTimeout(run, ms, ...rest);
      },
    });
    window
      .seen(() => {
        const tab = document.querySelector('[role=tab]');
        return !!tab && !tab.closest('[aria-hidden=true]'); // else it lies behind the splash
      })
      .then((usable) => Object.assign(marks, { usable }));
  }, SPLASH_MS);
  await page.goto(url);
  // The mark is undefined until the tabs are painted, and the wait ends when it becomes a number.
  await page.waitForFunction(() => (window as unknown as { marks: Marks }).marks.usable);
  const { addresses, ...run } = await page.evaluate(() => {
    const { marks } = window as unknown as { marks: Marks };
    const loads = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    // What counts is when a load began: one that started before the tabs were usable is included
    // even if it ended later.
    const before = loads.filter(({ startTime }) => startTime < marks.usable);
    const scripts = before.filter(({ name }) => name.endsWith('.js'));
    // The encoded size is the body as it was sent, before unpacking.
    const script = scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0);
    const addresses = scripts.map(({ name }) => name);
    return { ...marks, requests: 1 + before.length, script, addresses }; // the page itself is one, too
  });
  await context.close();
  // Node fetches the scripts again to read their text. The context is closed by then, so these
  // loads aren't among the page's requests.
  const sources = await Promise.all(addresses.map(async (address) => (await fetch(address)).text()));
  return { ...run, consoleScripts: sources.filter((source) => CONSOLE_MARKS.test(source)).length };
}
