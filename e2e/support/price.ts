import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { App } from './app';

/**
 * Sends a form whose price was raised while its last page was open, and doesn't want the new one. Nothing is taken, and the
 * form stays.
 */
export async function refuseNewPrice(app: App, page: Page, cost: number, send: () => Promise<unknown>) {
  const payments = async () => (await app.backend.db.query('select count(*) from wallet_transactions')).rows;
  const before = await payments();
  await send();
  const question = page.getByRole('alertdialog', { name: 'कीमत बदल गई है' });
  await question.getByRole('button', { name: `${cost} NC दें` }).waitFor();
  await question.getByRole('button', { name: 'नहीं' }).click();
  await question.waitFor({ state: 'detached' });
  expect(await payments()).toEqual(before);
}
