import type { Page } from 'playwright-core';
import type { App } from '../support/app';

export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();

export const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();

export const openAs = async (app: App, handle: string, path: string) =>
  app.open(path, { '@nuvato_app_language': 'hi', ...(await app.sessionOf(`${handle}@nuvato.test`)) });

/** What people have been charged for an event. */
export async function chargesFor(app: App, title: string, type: 'contact_unlock' | 'posting_fee') {
  const { rows } = await app.backend.db.query(
    `select amount_paise::int as paid from wallet_transactions
    where tx_type = $2 and related_id::text in (select id::text from events where title = $1)`,
    [title, type],
  );
  return rows.map(({ paid }) => paid);
}
