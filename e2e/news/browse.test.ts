/*
 * Checks the city news feed, its ranking board, the way into the posting form and the card on the
 * home feed. The first three start from the screen gallery and press their way to the news; the
 * last opens the news gallery. Posts are reshaped by SQL before a page opens, so that what it
 * first reads already has the state under test.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

/**
 * A string must match the whole name, while a pattern matches wherever it fits.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });
const press = (page: Page, name: string | RegExp) => button(page, name).click();

const openScreens = async (email: string) => app.open('/gallery/screens', await app.sessionOf(email));

test('a failed feed offers a retry; then the pinned post leads, and a category narrows the list', async () => {
  // The two statements together empty the street category: its unpinned posts are deleted, and
  // pinned ones move to another category. The pinned post therefore still leads the full list,
  // while the narrowed list has nothing to show.
  await app.backend.db.query(`delete from city_news_posts where category_key = 'street_alert' and not is_pinned`);
  await app.backend.db.query(`update city_news_posts set category_key = 'lifeline' where is_pinned`);
  const page = await openScreens('resident@nuvato.test');
  const reads = /city_news_list_feed|city_news_posts/;
  // Set before the feed is opened, so that its first read fails, and lifted again before the retry
  // is pressed.
  await page.route(reads, (route) => route.fulfill({ status: 500, json: { message: 'XX000' } }));
  await press(page, 'CityNews');
  await page.getByText('खबरें लोड नहीं हो सकीं').waitFor();
  await page.unroute(reads);
  await press(page, 'फिर कोशिश करें');
  await page.getByText('पिन की गई').waitFor();

  await press(page, 'सड़क की शिकायत');
  await page.getByText('हाल की कोई खबर नहीं है').waitFor();
  await button(page, 'सारी खबरें देखें').first().click();
  await page.getByText('पिन की गई').waitFor();
  await expectAccessible(page);
});

test('the board ranks at least twenty, the most trusted first', async () => {
  const page = await openScreens('resident@nuvato.test');
  await press(page, 'CityNews');
  await press(page, 'टॉप लोग');
  const rows = page.getByRole('dialog').getByRole('listitem');
  // nth counts from zero, so this waits for the twentieth row.
  await rows.nth(19).waitFor();
  const ranks = (await rows.allInnerTexts()).map((row) => Number(/TR (\d+)/.exec(row)?.[1] ?? 0));
  // sort() changes the array it is called on, so a copy is sorted; otherwise the ranks would be
  // compared with themselves. Equal ranks may stand in either order.
  expect(ranks).toEqual([...ranks].sort((a, b) => b - a));
  await expectAccessible(page);
});

test('the posting button opens the form at level 2, and the way to verification at level 1', async () => {
  const verified = await openScreens('resident@nuvato.test');
  await press(verified, 'CityNews');
  await verified.getByText('पिन की गई').waitFor();
  await press(verified, 'खबर दें');
  await verified.getByRole('heading', { name: 'खबर दें' }).waitFor();

  const page = await openScreens('sunita_yadav@nuvato.test');
  await press(page, 'CityNews');
  await page.getByText('पिन की गई').waitFor();
  await press(page, 'खबर दें');
  await page.getByText('आपका लेवल 1 है। लेवल 2 चाहिए।').waitFor();
  await expectAccessible(page);
  await press(page, /^अभी वेरिफ़ाई करें/);
  await page.getByRole('heading', { name: /वेरिफ़/ }).first().waitFor();
});

test("the home feed's card badges by the balance of votes, and keeps a like", async () => {
  const first = `(select id from city_news_posts order by id limit 1)`;
  // Clears the votes of all posts, so that only the one set below, with 3 helpful against 30
  // misleading, has a balance to show.
  await app.backend.db.query(`update city_news_posts set helpful_score = 0, misleading_score = 0`);
  await app.backend.db.query(
    `update city_news_posts set helpful_score = 3, misleading_score = 30, like_count = 999 where id = ${first}`,
  );
  const page = await app.open('/gallery/news', await app.sessionOf('resident@nuvato.test'));
  await button(page, /पीपा पुल/)
    .getByText('लोग सहमत नहीं')
    .waitFor();
  // One more like takes 999 to 1000, which is where the label changes to the short form 1.0k.
  await press(page, /999/);
  await button(page, /1\.0k/).waitFor();
  const likes = async () =>
    (await app.backend.db.query(`select like_count from city_news_posts where id = ${first}`)).rows;
  // The button can change before the like is stored, so the database is polled rather than read
  // once.
  await expect.poll(likes).toEqual([{ like_count: 1000 }]);
});
