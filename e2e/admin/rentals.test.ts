import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, openConsole } from './support';

const app = openApp();

test('an admin sets a rental price and finds it in the audit log', async () => {
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/^Rentals/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  await button(/vehicles · /).click();
  await page.getByLabel(/^Unlock listing, /).fill('17');
  await button('Save').last().click();
  await page.getByText(/Unlock NC 17/).waitFor();
  const { rows } = await app.backend.db.query(`select rental_fee('unlock_listing', 'vehicles', null, null) as fee`);
  expect(rows).toEqual([{ fee: 17 }]);

  await page.getByText(/^V2 admin hub/).click();
  await page.getByText(/^\d+ listings/).waitFor();
  for (const [tool, shows] of [
    ['Offers', 'माघ मेला छूट'],
    ['Analytics', 'impressions'],
    ['Fraud', 'phone_in_photo'],
    ['Reconcile', 'In sync'],
    ['Surge', 'EXPIRED'],
    ['Listings', 'Delete listing'],
    ['Moderation', 'Resolve + Hide msg'],
    ['Audit log', '"price_paise":1700'],
  ] as const) {
    await button(tool).click();
    await page.getByText(shows).first().waitFor();
  }
  await expectAccessibleConsole(page);
});
