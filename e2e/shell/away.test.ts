import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

/** The browser goes to the back and comes to the front again, so many seconds later by the phone's clock. */
const leaveFor = (page: Page, seconds: number) =>
  page.evaluate((seconds) => {
    const show = (state: string) => {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    show('hidden');
    const { now } = Date;
    Date.now = () => now() + seconds * 1000;
    show('visible');
  }, seconds);

test('after an hour in another app the screen shows what is new, after a moment nothing is asked', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await page.getByText('आज भोर में संगम').waitFor();
  let reads = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/rpc/social_feed_get') && request.method() === 'POST') reads++;
  });
  await leaveFor(page, 20);
  await app.backend.db.query(
    `insert into social_posts (author_id, city_id, poster_relation, body)
    select author_id, city_id, poster_relation, 'The bridge is closed.' from social_posts where body like 'आज भोर में संगम%'`,
  );
  await leaveFor(page, 3600);
  const placeOf = async (words: string) => (await page.getByText(words).boundingBox())?.y;
  expect(await placeOf('The bridge is closed.')).toBeLessThan(Number(await placeOf('प्रयागराज घूमें')));
  expect(reads).toBe(1);
});

test('events that were left open overnight are this morning’s, also below the page of one; going back alone asks nothing', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await openModule(page, 'events');
  await page.getByRole('button', { name: /^कबीर भजन संध्या/ }).click();
  await page.getByText(/^अभी चल रहा है · /).waitFor();
  let reads = 0;
  page.on('request', (request) => {
    if (request.url().endsWith('/rpc/event_list_live') && request.method() === 'POST') reads++;
  });
  await app.backend.db.query(`update city_events set title = 'Morning Walk' where title = 'कबीर भजन संध्या'`);
  await leaveFor(page, 8 * 3600);
  await expect.poll(() => reads).toBe(1);
  await page.goBack();
  await page.getByText('Morning Walk').waitFor();
  expect(reads).toBe(1);
});

test('whoever opens the app each day is found as free to work, though they write to nobody for weeks', async () => {
  const sql = async (text: string) => (await app.backend.db.query(text)).rows;
  const free = async () =>
    (
      await sql(`select handle from job_free_workers join profiles on id = user_id
        where handle in ('rajesh_pal', 'suresh_gaud')`)
    ).map(({ handle }) => handle);
  const letPass = async () => {
    await sql(`update presence set seen_at = seen_at - interval '40 days'`);
    await sql(`update job_worker_profiles set last_active_at = last_active_at - interval '40 days'`);
  };
  await sql('delete from job_engagements');
  await sql('update job_worker_profiles set available_now = true');
  expect(await free()).toHaveLength(2);
  await letPass();
  expect(await free()).toEqual([]);

  const page = await app.open('/', await app.sessionOf('rajesh_pal@nuvato.test'));
  await expect.poll(free).toEqual(['rajesh_pal']);
  // The backend's answer may be late, and would note it as today's again.
  await page.waitForFunction(() => Object.keys(localStorage).some((key) => key.includes('visit_noted')));

  // The app stays open, and comes to the front again on another day.
  await letPass();
  await page.evaluate(() => {
    for (const key of Object.keys(localStorage))
      if (key.includes('visit_noted')) localStorage.setItem(key, '2026-01-01');
  });
  await leaveFor(page, 20);
  await expect.poll(free).toEqual(['rajesh_pal']);
});
