/*
 * One admin goes through the Money section in a single session: ledger, redemption rates,
 * withdrawals, earnings pool, credits, coupons and a fraud case. Order matters in places. The rate
 * is changed before the withdrawal is paid, which shows that the request keeps its own amount, and
 * the payment is made before its trail is read in the log. The Fees page is visited twice, the
 * second time with the stored rates changed behind its back.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole, pickCity } from './support';

const app = openApp();
/**
 * Lets the database check name the very request that the buttons on screen are expected to pay.
 */
const SANJAY_REQUEST = '25000000-0000-4000-8000-000000000006';

test('an admin pays a withdrawal at its own rate, shares a pool, grants credits and works a fraud case', async () => {
  const page = await openConsole(app, 'Money');
  const one = async (sql: string) => (await app.backend.db.query(sql)).rows[0];
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  async function answer(says: string | RegExp, choice = 'OK') {
    const alert = page.getByRole('alertdialog').filter({ hasText: says });
    await alert.getByRole('button', { name: choice, exact: true }).click();
    await alert.waitFor({ state: 'detached' });
  }

  // Stops at the confirmation, so the caller has to answer it and can check what it says about
  // that city.
  async function addCityRate(city: string, rate: string) {
    await button('Pick a city').click();
    await pickCity(page, city);
    await field('City rate').fill(rate);
    await button('Add').click();
  }

  await page.getByText('Minted in window').waitFor();
  await page.getByText('NC velocity').waitFor();
  await goTo(page, 'Money', 'Ledger', 'Adjustments');
  await field('Amount').fill('1000');
  await button('Apply Adjustment').click();
  await answer('credit of 1000 NC on ADMIN_NC');

  await goTo(page, 'Money', 'Fees');
  // Nothing has been edited yet, so Save has to be disabled at this point.
  await button('Save').and(page.locator('[aria-disabled=true]')).waitFor();
  await field('Redemption rate').fill('90');
  await button('Save').click();
  await answer(/In all \d+ cities: \d+ residents/, 'Save');
  await answer('Redemption rate is now 90%');
  // What is typed above and not saved stays out of it.
  await field('Redemption rate').fill('70');
  await addCityRate('Lucknow', '80');
  await answer(/^Lucknow: 80%.*\d+ residents?/s, 'Save');
  await answer('lucknow now redeems at 80%');
  // The general rate is still the saved 90 and not the 70 left in the field, so adding a city
  // writes no other unsaved input.
  expect(await one(`select value from app_config where key = 'payout_redemption_rate'`)).toEqual({
    value: { payable_percent: 90, by_city: { lucknow: 80 } },
  });
  await field('Min per request (₹)').fill('20000');
  await button('Save rules').click();
  await answer('Min > Max per request');

  // Only Sanjay's request is both pending and past its hold, and his is the younger of the two approved ones.
  await goTo(page, 'Money', 'Withdrawals');
  // Enabled buttons only. The click needs a single match, so it would fail if a second request
  // could be approved.
  await page.getByRole('button', { name: 'Approve', exact: true, disabled: false }).click();
  await answer('approved');
  const markPaid = button(/^Mark ₹\d+ sent to /);
  // Waits until two approved requests are listed, since the next line takes the second of them.
  await markPaid.nth(1).waitFor();
  await button('Show account number to pay').nth(1).click();
  await page.getByText('00000056787310').waitFor();
  // The masked number ends in the same four digits as the account shown above, which ties this
  // button to the right request.
  await button('Mark ₹570 sent to ••7310').click();
  await answer('paid');
  // The cast makes the amount an integer, so it compares equal to the number 570.
  expect(await one(`select status, net_inr::int from inr_withdraw_requests where id = '${SANJAY_REQUEST}'`)).toEqual({
    status: 'paid',
    net_inr: 570,
  });

  await goTo(page, 'Money', 'Withdrawal log');
  await page.getByText('Paid out').waitFor();
  await page.getByText(/ · ₹570$/).click();
  const trail = page.getByRole('dialog', { name: 'Request detail' });
  // Showing the account number leaves an entry of its own, next to the approval and the payment.
  for (const step of ['approve → approved', 'reveal_account', 'mark_paid → paid'])
    await trail.getByText(step).waitFor();
  await page.keyboard.press('Escape');
  await trail.waitFor({ state: 'detached' });

  await goTo(page, 'Money', 'Earnings pool');
  await page.getByRole('textbox', { name: /^Lucknow, .*₹5,00,000$/ }).fill('5000');
  await button('Correct').click();
  await answer(/₹5,00,000 → ₹5,000.*Shared by \d+ contributors?\./s, 'Save');
  // The field's name contains its current amount, so finding it under ₹5,000 proves that the page
  // took up the correction.
  await page.getByRole('textbox', { name: /^Lucknow, .*₹5,000$/ }).waitFor();
  await page.getByText('All Cities', { exact: true }).last().click();
  await pickCity(page, 'Prayagraj');
  await button(/^Distribute .* pool$/).click();
  await answer('This is irreversible.', 'Distribute');
  await answer(/Paid ₹.* users\./);
  await button('Already distributed').waitFor();

  await goTo(page, 'Money', 'Coupons & NC');
  await field('User UUID').fill('00000000-0000-4000-8000-000000000005');
  // Only whole credits are sent: 2.7 goes out as 2 NC. Two forms on this page have a field of this
  // name, so first() means the grant and last() below means the coupon.
  await field('NC Amount').first().fill('2.7');
  await field('Transaction Note (Why)').fill('For the map of Katra');
  await button('Send NC').click();
  await answer('Sent: 2 NC');
  // The code is tidied before it is stored: the space goes and the letters become capitals, giving
  // HOLI10.
  await field('Coupon Code').fill('holi 10');
  await field('NC Amount').last().fill('10');
  await button('Create Coupon').click();
  await answer('Coupon created');
  await page.getByText('HOLI10').waitFor();

  await goTo(page, 'Money', 'Fees');
  // Runs after the Fees page has been opened, so the page may still hold the earlier rates. The ||
  // operator replaces the whole by_city object, which drops Lucknow and leaves Agra alone. Agra
  // must survive the next save, so adding Varanasi has to merge into the stored value and not
  // write back the page's copy.
  await one(`update app_config set value = value || '{"by_city": {"agra": 80}}' where key = 'payout_redemption_rate'`);
  await addCityRate('Varanasi', '90');
  await answer('Varanasi: 90%', 'Save');
  await answer('varanasi now redeems at 90%.');
  expect(await one(`select value -> 'by_city' as rates from app_config where key = 'payout_redemption_rate'`)).toEqual({
    rates: { agra: 80, varanasi: 90 },
  });

  await goTo(page, 'Money', 'Fraud');
  await page.getByText('listings pulled').first().click();
  await button('Deduct CP').first().click();
  // The amount was left empty, so nothing is deducted and the case stays open for the release that
  // follows.
  await answer('Enter a whole amount above 0.');
  await button(/^Release \d+ people, republish \d+ listings?$/).click();
  await answer('Case resolved');
  await page.getByRole('dialog', { name: 'Case detail' }).waitFor({ state: 'detached' });
  await page.getByRole('tab', { name: 'Fraud Scores' }).click();
  await button('How the fraud score works').click();
  await page.getByText('bands: low').waitFor();
  await expectAccessibleConsole(page);
});
