/*
 * Checks that two decisions of an admin can be undone without loss: a ban and a payout marked as
 * sent. Each test picks its person or request from the database, acts in the console and then
 * looks where the effect must show, on another user's page or in the wallet. The state before is
 * taken first, because the end is compared with it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { openConsole } from './support';

const app = openApp();
const rows = async (sql: string, ...values: unknown[]) => (await app.backend.db.query(sql, values)).rows;

async function answer(page: Page, says: string | RegExp, choice = 'OK') {
  const alert = page.getByRole('alertdialog').filter({ hasText: says });
  await alert.getByRole('button', { name: choice, exact: true }).click();
  await alert.waitFor({ state: 'detached' });
}

test('a ban by mistake is lifted, and the seller’s listing stands where it stood', async () => {
  // Any live market listing will do if its poster is no admin. The order makes the choice the same
  // on each run.
  const [seller] = await rows(
    `select handle, entry.id, title from module_entries as entry join profiles on profiles.id = poster_id
     where module = 'market' and is_live and not is_admin order by entry.id limit 1`,
  );
  const page = await openConsole(app, 'People');
  await page.getByPlaceholder('Search name, handle').fill(seller?.handle);
  await page.getByRole('button', { name: `${seller?.handle}@nuvato` }).click();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();

  // A second user keeps the listing open, so the ban is seen from outside the console. The reader
  // must reload after each change.
  const reader = await app.open(`/marketplace/${seller?.id}`, await app.sessionOf('resident@nuvato.test'));
  const title = reader.getByRole('heading', { name: seller?.title });
  await title.waitFor();
  await press('Ban');
  await answer(page, 'User banned');
  await reader.reload();
  await reader
    .getByText(/अब मौजूद नहीं है/)
    .first()
    .waitFor();
  // Asked only after the notice has come, as `count()` would not wait for the heading to go.
  expect(await title.count()).toBe(0);
  await press('Unban');
  await answer(page, 'User unbanned');
  await reader.reload();
  await title.waitFor();
});

test('the bank returns a transfer that was marked as sent, and its rupees are back', async () => {
  const [request] = await rows(
    `select id, user_id from inr_withdraw_requests where status = 'approved' order by requested_at limit 1`,
  );
  // Brings the payout time to now, so that the button that marks it as sent is no longer disabled.
  await rows(`update inr_withdraw_requests set earliest_payout_at = now() where id = $1`, request?.id);
  const earnings = async () =>
    Number(
      (await rows(`select balance_paise from wallets where id = user_wallet($1, 'MONEY')`, request?.user_id))[0]
        ?.balance_paise,
    );
  // Read while the request is approved, when the amount has already left the balance.
  const before = await earnings();
  const page = await openConsole(app, 'Money', 'Withdrawals');
  await page.getByRole('button', { name: 'Approved', exact: true }).click();
  // `disabled: false` passes over requests whose button is still locked.
  await page
    .getByRole('button', { name: /^Mark ₹\d+ sent to /, disabled: false })
    .first()
    .click();
  await answer(page, 'paid');
  await page.getByRole('button', { name: 'Paid', exact: true }).click();
  await page.getByRole('button', { name: 'Payment failed' }).first().click();
  await answer(page, 'Has the bank sent it back?', 'Refund');
  await answer(page, 'rejected');
  const [after] = await rows('select status, gross_inr from inr_withdraw_requests where id = $1', request?.id);
  expect(after?.status).toBe('rejected');
  // The balance is in paise and the request in rupees: a request of ₹500 must raise it by 50,000.
  expect(await earnings()).toBe(before + Number(after?.gross_inr) * 100);
});
