/*
 * Short steps that the event tests share: pressing a button, answering an alert dialog, opening
 * the app in Hindi as a given person, and setting a date or time in the pickers. They find
 * elements by their Hindi labels, so pages should be opened through `openAs`.
 */
import type { Page } from 'playwright-core';
import { formatIndiaDate, indiaClock } from '@/lib/values/dates';
import type { App } from '../support/app';

export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();

export const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();

export const openAs = async (app: App, handle: string, path: string) =>
  app.open(path, { '@nuvato_app_language': 'hi', ...(await app.sessionOf(`${handle}@nuvato.test`)) });

/** What people have been charged for an event. */
export async function chargesFor(app: App, title: string, type: 'contact_unlock' | 'posting_fee') {
  // Events are found by title, so a test needs a title of its own. Each transaction gives one
  // entry, which makes a double charge visible as two.
  const { rows } = await app.backend.db.query(
    `select amount_paise::int as paid from wallet_transactions
    where tx_type = $2 and related_id::text in (select id::text from events where title = $1)`,
    [title, type],
  );
  return rows.map(({ paid }) => paid);
}

export async function setTime(page: Page, button: RegExp, hour: string, half: string) {
  await press(page, button);
  await page.getByRole('radiogroup', { name: 'घंटा' }).getByRole('radio', { name: hour, exact: true }).click();
  await page.getByRole('radio', { name: half, exact: true }).click();
  await press(page, 'हो गया');
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
}

/** On India's calendar. Turns its page where the day lies in the next month. */
export async function tapDay(page: Page, ahead: number) {
  const date = Date.now() + ahead * 86_400_000;
  // Two characters of the month's name are enough to tell a day from the same number in a
  // neighbouring month.
  const month = formatIndiaDate(date, 'hi', 'month').slice(0, 2);
  const day = page.getByRole('checkbox', { name: new RegExp(`^${indiaClock(date).day} ${month}`) });
  // Turns one page at most, so `ahead` must not reach beyond the next month.
  if (!(await day.isVisible())) await page.getByRole('button', { name: 'अगला महीना' }).click();
  await day.click();
}
