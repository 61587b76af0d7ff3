/*
 * A buyer's chat stays open on one page while an admin works in the console on another. The admin
 * changes a category's prices, adds a form field, takes down the bed the buyer is asking about and
 * deletes a second listing that has disputes. The chat must be open before the takedown, because
 * its closing is expected to show there without a reload.
 */
import { expect, test } from 'vitest';
import { openAs } from '../events/support';
import { openApp } from '../support/app';
import { expectAccessibleConsole, openConsole } from './support';

const app = openApp();

test('an admin prices a category, adds a field, takes a listing down under its buyer’s eyes, and deletes another', async () => {
  const buyer = await openAs(app, 'ritu_saxena', '/');
  await buyer.getByRole('tab', { name: /चैट|Chat/ }).click();
  await buyer.getByRole('button', { name: /शीशम का डबल बेड/ }).click();
  await buyer.getByText('नमस्ते, क्या यह अभी भी है?').last().waitFor();

  const page = await openConsole(app, 'Modules');
  // The second argument narrows the search to one group or alert, which matters for names like
  // Save that appear in several places.
  const button = (name: string | RegExp, within = page.locator('body')) =>
    within.getByRole('button', { name, exact: true });
  async function answer(says: string | RegExp, choice = 'OK') {
    const alert = page.getByRole('alertdialog').filter({ hasText: says });
    await button(choice, alert).click();
    await alert.waitFor({ state: 'detached' });
  }
  await button(/^Marketplace/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();

  const electronics = page.getByRole('group', { name: 'Electronics' });
  // The second character is a letter, not a zero, so the value is no whole number and nothing is
  // saved.
  await electronics.getByLabel('Chat Fee (NC)').fill('4o');
  await button('Save', electronics).click();
  await answer('must be a whole number');
  await electronics.getByLabel('Chat Fee (NC)').fill('4');
  await electronics.getByLabel('Min Photos').fill('');
  await electronics.getByRole('switch', { name: /Electronics/ }).click();
  await button('Save', electronics).click();
  await answer(
    /Chat Fee \(NC\): 3 → 4\s*Min Photos: 2 → 1\s*Active: on → off\s*In all \d+ cities: \d+ live posts/,
    'Save',
  );
  await answer('Pricing updated for Electronics');
  // The field was emptied, and the confirmation already read that as 2 → 1. After saving, the
  // field shows the 1 that was stored.
  await expect.poll(() => electronics.getByLabel('Min Photos').inputValue()).toBe('1');
  expect(await button('Save', electronics).isDisabled()).toBe(true);
  await page.getByText('1 category is not priceable').waitFor();

  await button('Vehicles').click();
  await button('Add field').click();
  await button('Locked (paid)', page.getByRole('group', { name: 'New field' })).click();
  // The ID is checked only after the save is confirmed, so both passes answer the same question
  // first. 2nd is refused and the form stays open, which lets the second pass overwrite it with
  // Chassis No.
  for (const [id, outcome] of [
    ['2nd', 'has an invalid ID'],
    ['Chassis No', 'Vehicles now has 4 fields, 2 of them locked'],
  ] as const) {
    await page.getByLabel('FIELD ID (snake_case)').fill(id);
    await button('Save changes').click();
    await answer('Save form fields?', 'Save');
    await answer(outcome);
  }

  const search = page.getByPlaceholder('Search title, description…');
  await search.fill('शीशम का डबल बेड');
  await search.press('Enter');
  // Seller and price are part of the name, so another listing with the same title would not be
  // opened.
  await button(/शीशम का डबल बेड.*Thomas.*₹9500/).click();
  await button('Take down').click();
  await answer('Take down listing?', 'Take down');
  await answer('Listing taken down.');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await buyer.getByText(/This chat is closed|यह चैट बंद है/).waitFor();

  await button('Remove दुकान की पुरानी साइकिलें').click();
  await page.getByText('- Open disputes: 2').waitFor();
  await page.getByLabel('Reason (3+ chars, visible to seller)').fill('Stolen goods');
  // A reason alone is not enough while disputes are open: the button stays disabled until the
  // switch is turned on too.
  expect(await button('Delete anyway').isDisabled()).toBe(true);
  await page.getByRole('switch', { name: /I understand/ }).click();
  await button('Delete anyway').click();
  await answer(/4 offers \/ 4 disputes\.\s*5 users notified/);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expectAccessibleConsole(page);
});
