import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';
import { FAKE_MICROPHONE } from '../voice/gallery';
import { agree, OWNER, RENTER, rentalDeals } from './dealSupport';

const app = openApp(FAKE_MICROPHONE);
const PHOTO = 'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg';

const { sql, call, post, requestCamera } = rentalDeals(app);
const balances = () => sql('select id, balance_paise from wallets order by id');

const openAs = async (email: string, path = '/') =>
  app.open(path, { '@nuvato_app_language': 'en', ...(await app.sessionOf(email)) });

async function openMyRentals(email: string) {
  const page = await openAs(email);
  await openModule(page, 'rentals');
  await press(page, 'My deals');
  return page;
}

/** Of the request that the person sent last. */
async function openChat(email: string) {
  const page = await openMyRentals(email);
  await page
    .getByRole('button', { name: /^Open chat/ })
    .first()
    .click();
  return page;
}

/** Answers the alert that says this. */
async function answer(page: Page, says: string, button = 'OK') {
  const alert = page.getByRole('alertdialog').filter({ hasText: says });
  await alert.getByRole('button', { name: button, exact: true }).click();
  await alert.waitFor({ state: 'hidden' });
}

async function giveStars(page: Page, rows: string[]) {
  for (const name of rows)
    await page.getByRole('radiogroup', { name }).getByRole('radio', { name: '4 of 5 stars' }).click();
  await press(page, 'Submit rating');
  await answer(page, 'Thank you for your rating!');
}

// Two phones and some fifty presses: on a busy computer that outlasts the usual limit.
test('a camera goes from approval to both ratings in two browsers, and no wallet moves', {
  timeout: 420_000,
}, async () => {
  const requestId = await requestCamera('Canon 200D with two lenses');
  const before = await balances();
  const renter = await openChat(RENTER);
  const owner = await openAs(OWNER);
  await owner.getByRole('tab', { name: /Chats/ }).click();
  await press(owner, /Canon 200D with two lenses/);

  await owner.getByText('Total rent: ₹1,500').waitFor();
  await press(owner, 'Approve');
  await answer(owner, 'Approve this request?', 'Approve');
  await answer(owner, 'Request approved');
  await press(renter, 'I agree — continue');
  await press(renter, "I'll hand over the deposit directly");
  await agree(renter);
  await answer(renter, 'Noted');
  await press(owner, 'Cash received — acknowledge');
  await agree(owner);
  await answer(owner, 'Deposit acknowledged');

  await press(owner, 'Verify pickup code');
  await agree(owner);
  await press(renter, 'Show pickup code');
  const code = await renter.getByText(/^\d{3} \d{3}$/).innerText();
  for (const [place, digit] of [...code.replace(' ', '')].entries())
    await owner.getByLabel(`Digit ${place + 1} of 6`).fill(digit);
  await press(owner, 'Verify now');
  await press(renter, 'Done');
  await renter.getByText('Your pickup code', { exact: true }).waitFor({ state: 'hidden' });

  await press(renter, 'Pickup photos');
  await press(renter, 'Add photo');
  await chooseFiles(renter.getByRole('button', { name: /Choose from Gallery/ }), PHOTO);
  await renter.getByText('1/10', { exact: true }).waitFor();
  await press(renter, 'Done');
  await renter.getByText('1/10', { exact: true }).waitFor({ state: 'hidden' });

  await press(renter, 'Initiate return');
  await answer(renter, 'Start the return?', 'Return');
  await press(owner, 'Mark completed');
  await answer(owner, 'Is it back with you?', 'Yes, it is back');
  await agree(owner);
  await answer(owner, 'Confirmed');
  await press(renter, 'Money not received');
  await answer(renter, 'Noted');
  await press(owner, 'I returned the cash');
  await answer(owner, 'Cash return logged');
  await press(renter, 'Yes, got my cash back');
  await renter.getByText('₹1,500 (settled directly)').first().waitFor();

  await press(renter, 'Rate the Owner & Item');
  await giveStars(renter, ['The owner', 'Condition']);
  await press(owner, 'Rate');
  await giveStars(owner, ['The renter']);
  await expectAccessible(owner);

  expect(await sql('select score from rental_person_ratings where request_id = $1', requestId)).toEqual([
    { score: 8 },
    { score: 8 },
  ]);
  expect(await balances()).toEqual(before);
});

test('without a deposit the terms lead to the pickup code; a rental that nobody ends is closed, and can be reported', {
  timeout: 240_000,
}, async () => {
  const requestId = await requestCamera('Tripod', 0);
  await call(OWNER, 'rentals_request_owner_decide', { p_request_id: requestId, p_approve: true });
  const renter = await openChat(RENTER);
  await press(renter, 'I agree — continue');
  await renter.getByRole('button', { name: 'Show pickup code' }).waitFor();
  expect(await renter.getByRole('dialog', { name: 'Rental chat' }).innerText()).not.toMatch(/deposit/i);

  await sql(
    `update rental_requests set status = 'return_initiated', start_date = start_date - 20, end_date = end_date - 20 where id = $1`,
    requestId,
  );
  // Both hear of it a day before.
  await app.backend.runJob('rental_remind_of_deadlines');
  await sql(`update rental_requests set reminded_at = reminded_at - interval '1 day' where id = $1`, requestId);
  await app.backend.runJob('rentals_auto_complete_stale');
  await renter.getByText('Rental closed').first().waitFor();
  await renter.getByRole('button', { name: 'Report problem' }).first().waitFor();
});

test('a renter files a dispute from a closed chat, and the owner answers it with a photo', async () => {
  const requestId = await requestCamera('Nikon D5600');
  await call(OWNER, 'rentals_request_owner_decide', { p_request_id: requestId, p_approve: true });
  await call(OWNER, 'rentals_request_cancel', { p_request_id: requestId });

  const renter = await openChat(RENTER);
  await press(renter, 'Report problem');
  await renter.getByRole('radio', { name: 'Suspected scam' }).click();
  const description = renter.getByLabel(/^Description/);
  await description.fill('He asked for an advance and then cancelled.');
  // A look at the chat behind the sheet doesn't cost the words.
  await renter.keyboard.press('Escape');
  await description.waitFor({ state: 'detached' });
  await press(renter, 'Report problem');
  await press(renter, 'File dispute (10 NC)');
  await answer(renter, 'Dispute filed');

  const owner = await openMyRentals(OWNER);
  await owner.getByRole('tab', { name: /^Incoming/ }).click();
  await owner.getByRole('tab', { name: /^Disputes/ }).click();
  await owner.getByRole('button', { name: 'Submit your response' }).first().click();
  await owner.getByRole('textbox', { name: 'Your response' }).fill('I asked for nothing. The camera broke.');
  await press(owner, /Add evidence photo/);
  await chooseFiles(owner.getByRole('button', { name: 'Gallery' }), PHOTO);
  await owner.getByText('1/5', { exact: true }).waitFor();
  await press(owner, 'Submit response');
  await answer(owner, 'Response submitted');
  await owner.getByText('I asked for nothing. The camera broke.').waitFor();
  await expectAccessible(owner);

  expect(
    await sql(
      'select status, cardinality(response_evidence_urls) as photos from rental_disputes where request_id = $1',
      requestId,
    ),
  ).toEqual([{ status: 'responded', photos: 1 }]);
});

test('a voice note reaches the owner, who opens the chat by its link', async () => {
  const requestId = await requestCamera('Sony A6000');
  const renter = await openAs(RENTER, `/chat/rental/${requestId}`);
  const mic = renter.getByRole('button', { name: /^Hold to record/ });
  await mic.hover();
  await renter.mouse.down();
  await mic.and(renter.getByRole('button', { pressed: true })).waitFor();
  // The length of the recording.
  await renter.waitForTimeout(2200);
  await renter.mouse.up();
  await renter.getByRole('button', { name: 'Play', exact: true }).waitFor();

  const owner = await openAs(OWNER, `/chat/rental/${requestId}`);
  await owner.getByRole('button', { name: 'Play', exact: true }).waitFor();
  await press(owner, 'Close');
  await owner.getByRole('tab', { name: /^Incoming/, selected: true }).waitFor();
  expect(await sql(`select from rental_messages where request_id = $1 and kind = 'voice'`, requestId)).toHaveLength(1);
});

test('the inventory panel offers no Save while the units cannot be read, and then counts one as taken', async () => {
  const itemId = await post(OWNER, {
    p_category: 'residential',
    p_subcategory: 'pg_room',
    p_title: 'Girls hostel',
    p_listing_scope: 'multi',
    p_units: [{ label: 'Single', specs: { sharing: 'Single' }, price_paise: 800_000, units_total: 3 }],
  });
  const page = await openAs(OWNER, '/gallery/rentalForms');
  await page.route('**/rpc/rentals_get_units*', (route) => route.fulfill({ status: 400, json: { message: 'No.' } }));
  await press(page, /Manage availability/);
  await page.getByText("Couldn't load this listing's stock").waitFor();
  expect(await page.getByRole('button', { name: 'Save', exact: true }).count()).toBe(0);

  await page.unrouteAll();
  await press(page, /^(Retry|Try again)/);
  await press(page, 'Increase taken');
  await page.getByText('2 of 3 available').waitFor();
  await expect
    .poll(() => sql('select units_occupied from rental_units where item_id = $1', itemId), { timeout: 30_000 })
    .toEqual([{ units_occupied: 1 }]);
  await expectAccessible(page);
});
