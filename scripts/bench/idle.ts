import { launchBrowser } from '../browser';
import { type Backend, type Figure, SLOWER, seconds } from './figure';
import { signIn } from './signIn';

const IDLE_MS = 20_000;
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
    const before = await worked();
    await page.waitForTimeout(IDLE_MS);
    const work = (await worked()) - before;
    return [
      {
        what: `Work of an idle Home in ${seconds(IDLE_MS, 0)}, slowed ${SLOWER} times`,
        found: seconds(work, 2),
        aim: '0.5 s or less',
        met: work <= 500,
      },
    ];
  } finally {
    await browser.close();
  }
}
