import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { atHome, moduleTile } from '../support/home';

const app = openApp();
const POLL = /rpc\/hire_get_pending_urgent_alerts/;

/** What the page asks the backend for, until `twice` tells what it has asked more than once. */
function listen(page: Page) {
  const asked: string[] = [];
  page.on('request', (request) => {
    const [, question] = request.url().split('/rest/v1/');
    if (question && request.method() !== 'OPTIONS') asked.push(`${question} ${request.postData() ?? ''}`);
  });
  return {
    async twice() {
      // The app asks every four seconds whether an employer calls. By the second time all else has been asked for.
      for (let poll = 0; poll < 2; poll++) await page.waitForResponse(POLL);
      const all = asked.splice(0).filter((question) => !POLL.test(question));
      return all.filter((question, place) => all.indexOf(question) !== place);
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
