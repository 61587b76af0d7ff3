import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { countWaiting, expectAccessibleConsole, openConsole, setCityScope } from './support';

const app = openApp();

test('an admin pages through places, penalises a poster and removes the listing, which leaves the Review badge', async () => {
  const { db } = app.backend;
  const poster = `(select id from profiles where handle = 'monu_deals')`;
  await db.query(`
    update profiles set reputation = 10 where id = ${poster};
    update wallets set balance_paise = 30 where id = user_wallet(${poster});
    insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
    select 'prayagraj', 'cafe', 'Chai Stall No. ' || n, ${poster}, 'general', 'live', now() - n * interval '1 hour'
    from generate_series(10, 54) as n;
    update places set is_flagged = true where place_name = 'Chai Stall No. 10'`);
  const waiting = await countWaiting(app, 'prayagraj');
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  async function answer(says: string | RegExp, choice = 'OK') {
    const alert = page.getByRole('alertdialog').filter({ hasText: says });
    await alert.getByRole('button', { name: choice, exact: true }).click();
    await alert.waitFor({ state: 'detached' });
  }
  const badge = (total: number) => button(`Review ${total > 99 ? '99+' : total}`).waitFor();
  await setCityScope(page, 'Prayagraj');
  await badge(waiting);
  await button(/^Discover/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();

  const search = page.getByPlaceholder('Search place, area, details…');
  await search.fill('chai stall no.');
  await search.press('Enter');
  await page.getByText('45 listings · showing 20').waitFor();
  await button('Load more (25)').click();
  await button('Load more (5)').click();
  await page.getByText('45 listings', { exact: true }).waitFor();
  expect(await button(/Chai Stall No\./).count()).toBe(45);

  await button(/Chai Stall No\. 10/).click();
  await button('Penalize').click();
  await button('50 NC').click();
  await page.getByRole('textbox', { name: 'REPUTATION' }).fill('25');
  await button('Apply penalty').click();
  await answer(/NC deducted: 30\s*Reputation: -10/);
  await page.getByText('NC: 0', { exact: true }).waitFor();

  await page.getByRole('dialog').getByRole('button', { name: 'Remove', exact: true }).click();
  await answer('Remove listing?', 'Remove');
  await answer('Action applied: remove');
  await page.getByText('44 listings · showing 20').waitFor();
  await badge(waiting - 1);
  await expectAccessibleConsole(page);
});
