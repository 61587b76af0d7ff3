import type { Page } from 'playwright-core';
import { watchPaint } from './paint';

/** The start of a thought is enough to know it by. */
const KNOWN_BY = 20;

/** Home's list, for a page that isn't open yet: then `drawn` tells when its first thought could be seen. */
export async function watchFirstThought(page: Page): Promise<{ drawn(): Promise<number> }> {
  await watchPaint(page);
  await page.addInitScript((knownBy) => {
    const { fetch } = window;
    let words: string | undefined;
    window.fetch = async (...request) => {
      const reply = await fetch(...request);
      if (/rpc\/social_\w*feed/.test(reply.url)) words = (await reply.clone().json()).posts[0].body.slice(0, knownBy);
      return reply;
    };
    window
      .seen(() => Boolean(words && document.body.textContent?.includes(words)))
      .then((drawn) => Object.assign(window, { drawn }));
  }, KNOWN_BY);
  return {
    async drawn() {
      await page.waitForFunction(() => 'drawn' in window, undefined, { timeout: 120_000 });
      return page.evaluate(() => (window as unknown as { drawn: number }).drawn);
    },
  };
}
