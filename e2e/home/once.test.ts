import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { atHome, moduleTile } from '../support/home';

const app = openApp();
/** Whether an employer calls is asked anew whenever the line for notifications stands. */
const CALLS = /rpc\/hire_get_pending_urgent_alerts/;
/** What gets no answer is asked for again, and so is what the app watches. Neither comes sooner. */
const AGAIN_MS = 7000;
/** By then all has been asked for. */
const SILENT_MS = 5000;

/** What the page asks the backend for, until `twice` tells what it has asked more than once. */
function listen(page: Page) {
  const asked: { question: string; at: number }[] = [];
  let last = Date.now();
  page.on('request', (request) => {
    const [, question] = request.url().split('/rest/v1/');
    if (!question || request.method() === 'OPTIONS') return;
    last = Date.now();
    asked.push({ question: `${question} ${request.postData() ?? ''}`, at: last });
  });
  return {
    async twice() {
      await expect.poll(() => Date.now() - last, { timeout: 60_000 }).toBeGreaterThan(SILENT_MS);
      const all = asked.splice(0).filter(({ question }) => !CALLS.test(question));
      return all.filter(({ question, at }, place) =>
        all.slice(0, place).some((earlier) => earlier.question === question && at - earlier.at < AGAIN_MS),
      );
    },
  };
}

test('neither a start nor a return to Home asks for anything twice', async () => {
  const phone = await app.phone();
  const page = await phone.newPage();
  const questions = listen(page);
  const kept = await app.sessionOf('resident@nuvato.test');
  await page.addInitScript((kept) => {
    for (const [key, value] of Object.entries(kept)) localStorage.setItem(key, value);
  }, kept);
  await page.setViewportSize({ width: 360, height: 6000 });
  await page.goto(app.url);
  await atHome(page);
  await page.getByText('प्रयागराज घूमें').first().waitFor();
  expect(await questions.twice()).toEqual([]);

  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await page.getByRole('tab', { name: 'वॉलेट', selected: true }).waitFor();
  await questions.twice();
  await page.getByRole('tab', { name: 'होम' }).click();
  await moduleTile(page, 'news').waitFor();
  expect(await questions.twice()).toEqual([]);
});
