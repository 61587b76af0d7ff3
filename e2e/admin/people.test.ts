/*
 * Drives the admin console from a directory search to a ban, then turns to the banned resident's
 * own backend client to see that posting is refused. Page and client work on the same app, so the
 * ban made in the one is what the other runs into.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, openConsole } from './support';

const app = openApp();

test('somebody is found in the directory and banned, and may post no more', async () => {
  const { rows } = await app.backend.db.query(
    `select handle from profiles join auth.users using (id) where email = 'resident@nuvato.test'`,
  );
  // This client is made before the ban, so the post at the end comes from a session that was
  // already there when the ban fell.
  const resident = await app.backend.as('resident@nuvato.test');
  const page = await openConsole(app, 'People');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  async function expectAlert(words: string | RegExp) {
    await page.getByRole('alertdialog').getByText(words).waitFor();
    await press('OK');
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  }

  await page.getByPlaceholder('Search name, handle').fill('resident@nuvato.test');
  await page.getByText('End of results').waitFor();
  // The search goes by email but the result is named by its handle, hence the lookup in the
  // database.
  const row = page.getByRole('button', { name: `${rows[0]?.handle}@nuvato` });
  await row.click();
  await page.getByText('Reward terms accepted').waitFor();
  await press('Set Level');
  await expectAlert('Level must be 0-3.');
  await press('Ban');
  await expectAlert(/^User banned\. \d+ places and events that they added for the city stay up\./);
  await page.getByRole('button', { name: 'Unban' }).waitFor();
  await expectAccessibleConsole(page);
  await press('Close');
  await row.getByText('BANNED').waitFor();

  // Result and error are turned into one string, so the check holds whichever of the two carries
  // the refusal.
  const { data, error } = await resident.rpc('social_post_create', { p_body: 'Hello, neighbours', p_ack: true });
  expect(JSON.stringify([data, error])).toContain('account_banned');
});
