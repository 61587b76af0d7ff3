import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const RESIDENT = `(select id from auth.users where email = 'resident@nuvato.test')`;

/** Whether all of it is in the window, and nothing lies over it. */
const isInSight = (words: Locator) =>
  words.evaluate((element) => {
    const { left, top, bottom } = element.getBoundingClientRect();
    return [top + 1, bottom - 1].every((y) => element.contains(document.elementFromPoint(left + 1, y)));
  });

test.each([
  [360, 640],
  [1280, 720],
])('at %i × %i, who can approve an event sees its name, time and place', async (width, height) => {
  const kept = { '@nuvato_app_language': 'hi', ...(await app.sessionOf('vikram_singh@nuvato.test')) };
  const page = await app.open('/', kept, { viewport: { width, height } });
  await page.getByRole('tab', { name: 'समीक्षा' }).click();
  await page.getByRole('button', { name: 'मंज़ूर' }).click({ trial: true });
  await page.getByRole('button', { name: 'फ़ोटो खोलें' }).first().waitFor();
  // After midnight nobody can tell which day "tomorrow" is, so its weekday stands there.
  for (const words of ['पुराने फ़िल्मी गीतों की महफ़िल', /^(कल|\S+वार), शाम 6$/, 'रेलवे क्लब'])
    expect([words, await isInSight(page.getByText(words, { exact: true }))]).toEqual([words, true]);
});

test('a resident accepts the reward terms, rejects the last event and is caught up; as a visitor her vote weighs half', async () => {
  const { db } = app.backend;
  await db.query(`
    update profiles set verification_level = 1, reputation = 100, trust_rank = 50, home_neighborhood_id = null where id = ${RESIDENT};
    insert into item_reviews (module, item_id, reviewer_id, vote, weight, is_local)
    select module::item_module, id, ${RESIDENT}, 'unsure', 1, false from (
      select 'discover' as module, id from places union all select 'events', id from city_events
    ) as others where id <> '42000000-0000-4000-8000-000000000043' on conflict do nothing`);
  const page = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf('resident@nuvato.test')) });
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const openTab = (name: string) => page.getByRole('tab', { name }).last().click();
  // The browser notes the bar as it first appears: a busy machine may look only after the three seconds.
  const firstBar = await page.evaluateHandle(() => {
    const seen = { wasShut: false };
    new MutationObserver(() => {
      const isShut = [...document.querySelectorAll('button')].some(
        (each) => each.disabled && each.textContent?.endsWith('Approve'),
      );
      seen.wasShut ||= isShut && Boolean(document.body.textContent?.includes('Review the evidence…'));
    }).observe(document.body, { childList: true, subtree: true });
    return seen;
  });
  await openTab('Review');

  await page.getByText('3.8/10').waitFor();
  await page.getByText('1/1', { exact: true }).waitFor();
  await button('Reject').click();
  expect(await firstBar.jsonValue()).toEqual({ wasShut: true });
  await page.getByPlaceholder('Reason for rejection…').fill('ab ');
  expect(await button('Submit Rejection').isDisabled()).toBe(true);
  await page.getByPlaceholder('Reason for rejection…').fill('abc');
  // Agreeing on a broken line says so, and nothing that was written is lost.
  await page.route('**/rpc/reward_program_acknowledge', (route) => route.abort(), { times: 1 });
  await button('Submit Rejection').click();
  await button("I understand, let's go").click();
  await page
    .getByRole('alertdialog', { name: /No answer came/ })
    .getByRole('button')
    .click();
  await button('Submit Rejection').click();
  await button("I understand, let's go").click();
  await page.getByText('All caught up!').waitFor();
  const { rows } = await db.query(
    `select weight::float, reason from item_reviews where reviewer_id = ${RESIDENT} and vote = 'reject'`,
  );
  expect(rows).toEqual([{ weight: 3.8, reason: 'abc' }]);
  await page.getByText('Thank you!').waitFor({ state: 'hidden' });

  await db.query(`
    update profiles set home_city_id = 'lucknow' where id = ${RESIDENT};
    delete from item_reviews where reviewer_id = ${RESIDENT} and vote = 'unsure'`);
  await openTab('Chat');
  await openTab('Review');
  await page.getByText('1.9/10').waitFor();
  await button('Approve').click({ trial: true });
  await expectAccessible(page);
});

test('by keyboard, a vote is said, and the focus goes on to the next item’s title', async () => {
  await app.backend.db.query(`update profiles set verification_level = 2 where handle = 'farheen_k'`);
  const page = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf('farheen_k@nuvato.test')) });
  await page.getByRole('tab', { name: 'Review' }).press('Enter');
  const title = page.getByTestId('review-title');
  const first = await title.textContent();
  const approve = page.getByRole('button', { name: 'Approve' });
  await approve.click({ trial: true });
  await approve.press('Enter');
  await page.locator('[aria-live=polite]', { hasText: 'Approved' }).waitFor({ state: 'attached' });
  await expect
    .poll(() => page.evaluate(() => document.activeElement?.getAttribute('data-testid')), { timeout: 20_000 })
    .toBe('review-title');
  expect(await title.textContent()).not.toBe(first);
});

test('behind the last place that was read come the others, also while events wait', async () => {
  await app.backend.db.query(`update profiles set verification_level = 2 where handle = 'farheen_k'`);
  const page = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf('farheen_k@nuvato.test')) });
  await page.route('**/rpc/discover_get_review_queue', (route) =>
    route.continue({ postData: { ...route.request().postDataJSON(), p_limit: 1 } }),
  );
  await page.getByRole('tab', { name: 'Review' }).click();
  await page.getByRole('tab', { name: /^Places, 1/ }).click();
  const title = page.getByTestId('review-title');
  const first = (await title.textContent()) ?? '';
  await page.getByRole('button', { name: 'Approve' }).click();
  await page.getByText(first, { exact: true }).waitFor({ state: 'detached' });
  await title.waitFor();
  await page.getByRole('tab', { name: /^Places, 1/ }).waitFor();
});
