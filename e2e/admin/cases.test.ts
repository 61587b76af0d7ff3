/*
 * One console session settles three matters in turn: a sale dispute, a lost account and a frozen
 * wallet. SQL prepares the dispute and reads back the offer it cancels, while the other two are
 * judged by what the console shows. The account that is recovered is also the one whose wallet is
 * frozen, and the wallet is released again before the accessibility check.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole } from './support';

const app = openApp();

test('an admin decides a dispute about a sale, files a lost account and gives a frozen wallet back', async () => {
  const one = async (sql: string) => (await app.backend.db.query(sql)).rows[0];
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  // Picks the alert by its text, so an unexpected message fails the test instead of being clicked
  // away. Waiting until it is gone lets two answers follow each other without the second finding
  // the first alert.
  async function answer(says: string, choice = 'OK') {
    const alert = page.getByRole('alertdialog').filter({ hasText: says });
    await alert.getByRole('button', { name: choice, exact: true }).click();
    await alert.waitFor({ state: 'detached' });
  }

  // Postgres arrays start at 1, so the evidence becomes the listing's own first image, which gives
  // the dispute one photo to show. The returned title and offer id find the case on screen and the
  // offer afterwards.
  const dispute = await one(`
    update marketplace_disputes set reason = 'seller_no_show', created_at = now(), evidence_urls = array[images[1]]
    from marketplace_offers as offer join market_listings as listing on listing.id = listing_id
    where offer.id = offer_id and marketplace_disputes.status = 'open' returning marketplace_disputes.id, offer_id, title`);
  await button(/^Marketplace/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  await button(/^Use the Disputes tab/)
    .first()
    .click();
  await button('Back').click();
  await page.getByRole('button', { name: new RegExp(`Marketplace.*${dispute?.title}`) }).click();
  await button("Filer's Photos 1").waitFor();
  await button('Resolve Dispute (Admin)').click();
  await page.getByRole('button', { name: /^Favour Filer/ }).click();
  await page.getByRole('textbox', { name: /^Admin Notes/ }).fill('The seller has admitted it.');
  await button('Confirm Resolution').click();
  await answer('FAVOUR_FILER', 'Confirm');
  await answer('Dispute resolved.');
  expect(await one(`select status from marketplace_offers where id = '${dispute?.offer_id}'`)).toEqual({
    status: 'cancelled',
  });

  await goTo(page, 'Review', 'Recovery');
  await button('New request').click();
  await page.getByRole('textbox', { name: 'Handle' }).fill('imran_s');
  await page.getByRole('textbox', { name: 'Identity document sent' }).fill('aadhaar');
  await button('File request').click();
  await page.getByText('imran_s').waitFor();
  await button('Approve').first().click();
  await page.getByRole('textbox', { name: 'New phone' }).fill('+919800000001');
  // The list behind has Approve buttons too, so this one is looked up inside the dialog.
  await page.getByRole('dialog').getByRole('button', { name: 'Approve', exact: true }).click();
  // Approving with just the new phone brings an alert and leaves the dialog open. The email is
  // then added and Approve pressed again, and this time the dialog goes away.
  await answer('people sign in with it');
  await page.getByRole('textbox', { name: 'New email' }).fill('imran@new.example');
  await page.getByRole('dialog').getByRole('button', { name: 'Approve', exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await goTo(page, 'People');
  await page.getByPlaceholder('Search name, handle').fill('imran_s');
  await page.getByRole('button', { name: /imran_s@nuvato/ }).click();
  await button('Freeze Wallet').click();
  await answer('Wallets frozen');
  await page.getByText('FROZEN').first().waitFor();
  await button('Unfreeze Wallet').click();
  await answer('Wallets unfrozen');
  await button('Freeze Wallet').waitFor();
  await expectAccessibleConsole(page);
});
