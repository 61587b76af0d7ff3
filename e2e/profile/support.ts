import type { Page } from 'playwright-core';
import type { App } from '../support/app';

export const ASHA = '00000000-0000-4000-8000-000000000001';

export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();
export const shows = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).first().waitFor();

/** Presses a button of the alert, and waits until that alert has gone. */
export async function answer(page: Page, words: string, name?: string) {
  const alert = page.getByRole('alertdialog').filter({ hasText: words });
  await alert.getByRole('button', { name, exact: true }).click();
  await alert.waitFor({ state: 'detached' });
}

export async function openInEnglish(app: App, email: string) {
  await app.backend.db.query(
    `update profiles set preferred_language = 'en' from auth.users where users.id = profiles.id and email = $1`,
    [email],
  );
  return app.open('/', { ...(await app.sessionOf(email)), '@nuvato_app_language': 'en' });
}

/** The own profile, or what a row of its account tab leads to. */
export async function openProfile(app: App, row?: string, email = 'resident@nuvato.test') {
  const page = await openInEnglish(app, email);
  await press(page, /^Profile: /);
  if (row) {
    await page.getByRole('tab', { name: 'Account' }).click();
    await press(page, new RegExp(`^${row}`));
  }
  return page;
}
