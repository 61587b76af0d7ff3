import { launchBrowser } from '../browser';
import { type Backend, count, type Figure, seconds } from './figure';
import { watchPaint } from './paint';

const LINE = { latency: 400, downloadThroughput: 400_000 / 8, uploadThroughput: 400_000 / 8, offline: false };
/** Nothing more is asked for when the line has been silent for so long. */
const SILENT_MS = 6000;

/** The first start on a weak line: when it can be used, and when Home has asked for the last thing that it shows. */
export async function weakLine({ site }: Backend): Promise<Figure[]> {
  const browser = await launchBrowser();
  try {
    const context = await browser.newContext({
      viewport: { width: 360, height: 640 },
      hasTouch: true,
      locale: 'hi-IN',
    });
    const page = await context.newPage();
    const network = await context.newCDPSession(page);
    await network.send('Network.enable');
    await network.send('Network.emulateNetworkConditions', LINE);
    // Phones carry Hindi's letters. This computer's browser may lack them, and would download them first.
    await network.send('Network.setBlockedURLs', { urls: ['*devanagari*'] });
    let received = 0;
    network.on('Network.loadingFinished', ({ encodedDataLength }) => {
      received += encodedDataLength;
    });
    await watchPaint(page);
    await page.addInitScript(() => {
      void window
        .seen(() => {
          const tab = document.querySelector('[role=tab]');
          return !!tab && !tab.closest('[aria-hidden=true]'); // else it lies behind the splash
        })
        .then((usable) => Object.assign(window, { usable }));
    });
    const start = performance.now();
    let lastAsked = start;
    const pending = new Set<object>();
    let lastHeard = start;
    page.on('request', (request) => {
      pending.add(request);
      lastAsked = performance.now();
    });
    const end = (request: object) => {
      pending.delete(request);
      lastHeard = performance.now();
    };
    page.on('requestfinished', end);
    page.on('requestfailed', end);

    await page.goto(site, { timeout: 120_000 });
    const usable = () => (window as unknown as { usable?: number }).usable ?? 0;
    await page.waitForFunction(usable, undefined, { timeout: 120_000 });
    const needed = received;
    while (pending.size > 0 || performance.now() - lastHeard < SILENT_MS) await page.waitForTimeout(200);
    const [tabs, home] = [await page.evaluate(usable), lastAsked - start];
    return [
      {
        what: 'First start at 400 ms and 400 kbit/s: the tabs',
        found: seconds(tabs),
        aim: '12 s',
        met: tabs <= 12_000,
      },
      {
        what: 'Downloaded until then',
        found: count(needed / 1000, ' kB'),
        aim: '500 kB or less',
        met: needed <= 500_000,
      },
      { what: 'All of Home asked for', found: seconds(home), aim: '18 s', met: home <= 18_000 },
    ];
  } finally {
    await browser.close();
  }
}
