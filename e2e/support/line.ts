import type { Page } from 'playwright-core';

/** Lets these requests through and loses their answers, until `page.unroute(requests)` or for so many times. */
export const loseAnswers = (page: Page, requests: string, times?: number) =>
  page.route(
    requests,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times },
  );

/**
 * A line on which the phone can sleep past its session: the service then closes all that it listens on. Call it before the
 * page opens.
 */
export async function sleepyLine(page: Page): Promise<{ sleep(): void }> {
  const closeAll = new Map<string, () => void>();
  await page.routeWebSocket(/realtime/, (phone) => {
    const service = phone.connectToServer();
    phone.onMessage((message) => {
      service.send(message);
      if (typeof message !== 'string') return;
      const [joinRef, , topic, event] = JSON.parse(message);
      const expired = JSON.stringify([joinRef, null, topic, 'access_token', { access_token: 'expired' }]);
      if (event === 'phx_join') closeAll.set(topic, () => service.send(expired));
    });
  });
  return {
    sleep() {
      for (const close of closeAll.values()) close();
      closeAll.clear();
    },
  };
}
