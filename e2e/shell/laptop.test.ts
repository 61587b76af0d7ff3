/*
 * Checks the app in a laptop's window with a mouse, where it stands as a column of 480 px in the
 * middle of 1440. Most expected positions follow from that: the column begins at (1440 - 480) / 2
 * = 480 and ends at 960. The tests drag, turn the wheel, click and go back, then compare boxes,
 * addresses and widths with these numbers. Layout that may still be moving is polled, not read
 * once.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { LAPTOP, openApp } from '../support/app';
import { atHome } from '../support/home';

const app = openApp();

/**
 * The language comes after the session in the object, so English wins even if the session brings a
 * language of its own.
 */
const openOn = async (path: string, email = 'resident@nuvato.test') =>
  app.open(path, { ...(await app.sessionOf(email)), '@nuvato_app_language': 'en' }, LAPTOP);
const width = (page: Page) => page.evaluate(() => document.body.clientWidth);
const find = async (sql: string) => Object.values((await app.backend.db.query(sql)).rows[0] ?? {})[0] as string;
/**
 * A locator without a box counts as an empty one at 0, so a poll can go on asking instead of
 * failing on null.
 */
const boxOf = async (locator: Locator) => (await locator.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };

/** Presses, moves so far to the left and lets go. */
async function drag(page: Page, on: Locator, by: number) {
  // Starts in the middle of the element, so the press surely lands on it.
  const { x, y, width, height } = await boxOf(on);
  const [fromX, fromY] = [x + width / 2, y + height / 2];
  await page.mouse.move(fromX, fromY);
  await page.mouse.down();
  // Moves in five steps, as a hand would: a drag of 300 px passes the page as five moves of 60.
  await page.mouse.move(fromX - by, fromY, { steps: 5 });
  await page.mouse.up();
}

test('a mouse reaches what lies to the right, and presses and marks nothing on its way', async () => {
  const page = await openOn('/');
  const [chip, last] = ['Only news', 'Only places'].map((name) => page.getByRole('button', { name, exact: true }));
  // The two locators are there at run time. The check is for TypeScript, to which a destructured
  // array item may be undefined.
  if (!chip || !last) throw new Error();
  const thought = page.getByText('आज भोर में संगम');
  await thought.waitFor(); // the row is drawn anew when the feed comes
  const endOf = async (locator: Locator) => {
    const { x, width } = await boxOf(locator);
    return x + width;
  };
  // The last chip must first reach beyond the column's right edge at 960. Otherwise there would be
  // nothing to scroll and the drag would prove nothing.
  await expect.poll(() => endOf(last)).toBeGreaterThan(960);
  await drag(page, chip, 300);
  expect(await endOf(last)).toBeLessThanOrEqual(960);
  // Dragging over text normally selects it, and letting go over a button may press it. Neither may
  // have happened here.
  expect(await page.evaluate(() => `${getSelection()}`)).toBe('');
  expect(await chip.getAttribute('aria-pressed')).not.toBe('true');

  // The wheel turns the page beside the column, too.
  const { y } = await boxOf(thought);
  // At x = 100 the pointer is well to the left of the column, which begins at 480.
  await page.mouse.move(100, 500);
  await page.mouse.wheel(0, 150);
  // The wheel turns by 150, but 50 px are enough to show that the page moved.
  await expect.poll(async () => (await boxOf(thought)).y).toBeLessThan(y - 50);
});

test('an item’s photos turn under the mouse, and enlarge where it is pressed twice', async () => {
  // Exactly two photos and no video, so that the labels read 1 / 2 and 2 / 2.
  const id = await find(
    `select id from places where status = 'live' and cardinality(photos) = 2 and video_urls = '{}' order by id`,
  );
  const page = await openOn(`/discover/${id}`);
  const photo = (number: number) => page.getByRole('button', { name: `Photos ${number} / 2` });
  await drag(page, photo(1), 200);
  await page.getByText('2/2').waitFor();
  // The second photo has come to rest when its left edge is that of the column.
  await expect.poll(async () => (await boxOf(photo(2))).x).toBe(480);
  // The drag must not count as the press that enlarges a photo. The click below is what opens the
  // dialog.
  expect(await page.getByRole('dialog').count()).toBe(0);

  await photo(2).click();
  const large = page.getByRole('dialog').getByRole('button', { name: '2 / 2' });
  const { x } = await boxOf(large);
  expect(x).toBe(480);
  // The left edge stays where it is.
  await large.dblclick({ position: { x: 1, y: 450 } });
  // 1200 is 2.5 times the column's 480. With -1 as precision, a difference of less than 5 px is
  // let pass.
  await expect.poll(async () => (await boxOf(large.getByRole('img'))).width).toBeCloseTo(1200, -1);
  expect((await boxOf(large.getByRole('img'))).x).toBeCloseTo(480, -1);
});

test('the address names the item that is open: for a reload, and until one leaves it', async () => {
  const id = await find(`select id from events where status = 'live' order by id`);
  const page = await openOn(`/events/${id}`);
  const title = await find(`select title from events where id = '${id}'`);
  const name = page.getByRole('heading', { name: title });
  await name.waitFor();
  await name.click(); // a browser makes entries for Back only after a touch
  await page.reload();
  await name.waitFor();
  expect(new URL(page.url()).pathname).toBe(`/events/${id}`);
  // The item's address was the first one opened, yet Back has to lead to Home and not out of the
  // app.
  await page.goBack();
  await atHome(page);
  // Polled, since the address may change a little later than the screen.
  await expect.poll(() => new URL(page.url()).pathname).toBe('/');
});

test('the console fills the window, and what lies behind it is a column again', async () => {
  const page = await openOn('/', 'admin@nuvato.test');
  expect(await width(page)).toBe(480);
  // Seven clicks in one go are the way into the console.
  await page.getByRole('button', { name: 'Nuvato: go to Home' }).click({ clickCount: 7 });
  await page.getByText('Needs you now').waitFor();
  expect(await width(page)).toBe(1440);
  await page.getByRole('button', { name: 'Leave admin' }).click();
  // Home must be back before the width is measured, or the console's 1440 could still be read.
  await atHome(page);
  expect(await width(page)).toBe(480);
});
