/*
 * Checks how the console finds its way: the badge and its city scope, the search, the remembered
 * tabs, and both its own Back button and the browser's history. Each test goes some steps deep and
 * then returns one at a time, waiting at every stop for something that is shown there.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { atHome } from '../support/home';
import { countWaiting, expectAccessibleConsole, find, goTo, openConsole, setCityScope } from './support';

const app = openApp();

test("the badge follows the city scope, and a person's record gives back the tab and the scope", async () => {
  // The expected number comes from the support helper and not from the page, so the badge is
  // measured against something other than itself.
  const waiting = await countWaiting(app, 'prayagraj');
  const { rows } = await app.backend.db.query(
    `select handle from profiles join auth.users using (id) where email = 'resident@nuvato.test'`,
  );
  const [{ handle } = {}] = rows;
  const page = await openConsole(app);
  const review = (name: string) => page.getByRole('navigation').getByRole('button', { name, exact: true });

  // Agra comes first because its badge is empty. The number seen afterwards can then only come
  // from the change of scope.
  await setCityScope(page, 'Agra');
  await review('Review').waitFor();
  await setCityScope(page, 'Prayagraj');
  // Above 99 the badge is cut short: 100 waiting items read "99+", while 99 are shown as they are.
  await review(`Review ${waiting > 99 ? '99+' : waiting}`).waitFor();

  await find(page, 'coupons & direct', 'Coupons & direct NC grants');
  await page.getByRole('tab', { name: 'Coupons & NC', selected: true }).waitFor();
  // The record is opened from the Audit tab, so the second Back below has a definite place to
  // return to.
  await goTo(page, 'System', 'Audit');
  await find(page, `@${handle}`, `@${handle}`);
  const back = page.getByRole('button', { name: 'Back', exact: true });
  const openLog = page.getByRole('button', { name: 'Open full NC log' });
  await openLog.click();
  await page.getByRole('heading', { name: `@${handle} · NC log` }).waitFor();
  await back.click();
  await openLog.waitFor();
  await back.click();
  await page.getByText('Audit trails').waitFor();
  expect(await page.getByRole('button', { name: 'City scope: Prayagraj' }).isVisible()).toBe(true);
  await expectAccessibleConsole(page);

  // No tab is named here, yet the one used before the visits to System and the record must be
  // selected again.
  await goTo(page, 'Money');
  await page.getByRole('tab', { name: 'Coupons & NC', selected: true }).waitFor();
});

test('Back leads one step back inside the console, and a reload stays in it', async () => {
  const page = await openConsole(app, 'System', 'Audit');
  await find(page, 'asha_tripathi', '@asha_tripathi');
  await page.getByRole('button', { name: 'Open full NC log' }).click();
  await page.getByRole('heading', { name: '@asha_tripathi · NC log' }).waitFor();
  // This is the browser's own history, where the test above used the console's button. The first
  // step closes the log and the second closes the record.
  await page.goBack();
  await page.getByRole('button', { name: 'Open full NC log' }).waitFor();
  await page.goBack();
  await page.getByText('Audit trails').waitFor();

  await goTo(page, 'Modules');
  await page
    .getByRole('button', { name: /^Rentals/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'All modules' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'All modules' }).waitFor({ state: 'detached' });

  // The reload comes after several steps back, so it also shows that the address still belongs to
  // the console.
  await page.reload();
  await page.getByRole('navigation', { name: 'Sections' }).waitFor();
  await page.getByRole('button', { name: 'Leave admin' }).click();
  await atHome(page);
  expect(new URL(page.url()).pathname).toBe('/');
});
