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
