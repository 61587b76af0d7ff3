import { launchBrowser } from '../browser';
import { type Backend, count, type Figure, median, SLOWER, seconds } from './figure';
import { signIn } from './signIn';

const IDLE_MS = 20_000;
const SPANS = 3;
const SETTLED_MS = 15_000;

/** What Home costs a phone that nobody touches. */
export async function idle({ site, url, publicKey }: Backend): Promise<Figure[]> {
  const browser = await launchBrowser();
  try {
    const context = await browser.newContext({ viewport: { width: 360, height: 640 }, hasTouch: true });
    const session = JSON.stringify(await signIn(url, publicKey));
    await context.addInitScript((session) => localStorage.setItem('@nuvato/session', session), session);
    const page = await context.newPage();
    await page.goto(site);
    await page.waitForLoadState('networkidle');
    await page.waitForTimeout(SETTLED_MS);

    const tools = await context.newCDPSession(page);
    await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    // The time of its own processor, which other work on this computer doesn't lengthen.
    await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
    const worked = async () => {
      const { metrics } = await tools.send('Performance.getMetrics');
      return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
    };
    // Several spans: what the start left in memory is cleaned up in one of them, and never again.
    const spans: number[] = [];
    let requests = 0;
    page.on('request', () => requests++);
    for (let span = 0; span < SPANS; span++) {
      const before = await worked();
      await page.waitForTimeout(IDLE_MS);
      spans.push((await worked()) - before);
    }
    const work = median(spans);
    const perMinute = (requests * 60_000) / (SPANS * IDLE_MS);
    return [
      {
        what: `Work of an idle Home in ${seconds(IDLE_MS, 0)}, slowed ${SLOWER} times`,
        found: seconds(work, 2),
        aim: '0.5 s or less',
        met: work <= 500,
      },
      { what: 'Its requests in a minute', found: count(perMinute), aim: '5 or fewer', met: perMinute <= 5 },
    ];
  } finally {
    await browser.close();
  }
}
