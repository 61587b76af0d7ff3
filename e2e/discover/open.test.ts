/*
 * Walks through what can happen on the page of one place: paying for its contact, saving it,
 * voting on it and correcting it. Many of the tests disturb the page on purpose, by changing a
 * price, a balance or a status in the database while it is open, or by cutting or slowing chosen
 * requests. They then check what the person is told and, where money or written text is at stake,
 * which rows were stored. The order is the point of such tests: the page must first have loaded
 * the old state, and only then does the change come.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

const openPlace = async (name: string, handle: string) =>
  app.open(`/discover/${await idOf(name)}`, {
    '@nuvato_app_language': 'hi',
    ...(await app.sessionOf(`${handle}@nuvato.test`)),
  });
/**
 * Without exact, a string matches any part of the name, whatever its case, so labels used here
 * must be distinct enough to find one button.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name });
const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();

/**
 * The row type is only claimed by the caller and not checked, so it has to agree with the columns
 * selected.
 */
async function sql<Row>(text: string): Promise<Row[]> {
  const { rows } = await app.backend.db.query(text);
  return rows as Row[];
}
/**
 * Gives an empty string when no such place exists. The name goes into the statement as it is, so
 * it must hold no single quote.
 */
const idOf = async (name: string) =>
  (await sql<{ id: string }>(`select id from places where place_name = '${name}'`))[0]?.id ?? '';
/**
 * Returns one entry for each unlock payment on the place, by whomever it was made, and not a sum:
 * a double charge would show as [2, 2], and no charge as []. The cast makes each amount a plain
 * number to compare with.
 */
const paidFor = async (name: string) =>
  (
    await sql<{ paid: number }>(`
    select amount_paise::int as paid from wallet_transactions
    where tx_type = 'contact_unlock' and related_id = '${await idOf(name)}'
  `)
  ).map(({ paid }) => paid);

test('a contact is paid for once, though two tabs ask for it, and a saved place is still saved after a reload', async () => {
  const page = await openPlace('Agarwal Physiotherapy', 'resident');
  // A second page in the same browser context shares its storage, and so the session: one person
  // with two tabs.
  const tab = await page.context().newPage();
  await tab.goto(`${app.url}/discover/${await idOf('Agarwal Physiotherapy')}`);
  const tabs = [page, tab];
  // Both questions are opened before either is answered. If the first tab paid at once, the second
  // might find the contact already open and would not ask.
  for (const one of tabs) await button(one, '2 NC में अनलॉक करें').click();
  await Promise.all(tabs.map((one) => answer(one, '2 NC दें')));
  for (const one of tabs) {
    await answer(one, 'ठीक है');
    await one.getByRole('link', { name: '+91 555' }).first().waitFor();
  }
  expect(await paidFor('Agarwal Physiotherapy')).toEqual([2]);
  await page.getByText('BPT, MPT • Physiotherapy • सोम, बुध, शुक्र').waitFor();

  // The wait starts before the click, as an answer that came earlier would be missed. The page is
  // loaded again only once the answer is in, so that leaving cannot cut the saving short.
  const saving = page.waitForResponse('**/item_toggle_save');
  await button(page, 'यह जगह सेव करें').click();
  await saving;
  await page.goto(`${app.url}/discover/${await idOf('Agarwal Physiotherapy')}`);
  await button(page, 'इस जगह को सेव की हुई जगहों से हटाएँ').waitFor();
  await expectAccessible(page);
});

test('who is short of credits is led to more, and goes on where they were', async () => {
  await sql(`update discover_categories set unlock_fee_nc = 5 where id = 'cafe'`);
  // Takes away all but 3 credits: from a balance of 50, 47 would go. With a fee of 5 the person
  // lacks 5 - 3 = 2, the number on the button below.
  await sql(`
    select ledger_move('spent', wallet, system_wallet('ADMIN_NC'), balance_paise::int - 3, 'adjustment')
    from profiles, user_wallet(profiles.id) as wallet join wallets on wallets.id = wallet where handle = 'rahul_mishra'
  `);
  const page = await openPlace('Verandah Coffee', 'rahul_mishra');
  await button(page, '2 NC और लें').click();
  await page.getByRole('heading', { name: 'क्रेडिट खरीदें' }).waitFor();
  // Brings the balance to 3 + 2 = 5, just enough, as if the purchase had been made. Going back
  // must then offer the unlock itself.
  await sql(`
    select ledger_move('bought', system_wallet('OUTSIDE_NC'), user_wallet(id), 2, 'purchase')
    from profiles where handle = 'rahul_mishra'
  `);
  await page.goBack();
  await button(page, '5 NC में अनलॉक करें').click();

  // The line breaks between the payment and what it was for.
  await page.route('**/unlock_discover_place', async (route) => {
    // Reads of the place are cut from the moment the payment is sent and not before, so the page
    // is whole when the person pays, and only the read of the contact afterwards fails.
    await page.route('**/discover_places?*', (read) => read.abort());
    await route.continue();
  });
  await answer(page, '5 NC दें');
  await page.getByText('NC कट गए हैं').waitFor();
  await page.unroute('**/discover_places?*');
  // Trying again must only read. The single payment of 5 checked below proves that it does not pay
  // a second time.
  await button(page, 'फिर कोशिश करें').click();
  await answer(page, 'ठीक है');
  await page.getByRole('link', { name: /Civil Lines/ }).waitFor();
  expect(await paidFor('Verandah Coffee')).toEqual([5]);
  await expectAccessible(page);
});

test('who votes on a new place reads first how rewards work, and says why they reject it', async () => {
  const page = await openPlace('Waffle Window', 'resident');
  await button(page, 'गलत है').click();
  // Two letters between spaces are refused with a dialog. The next reason is long enough and is
  // stored without the spaces around it.
  await page.getByLabel('अस्वीकार क्यों?').fill(' no ');
  await button(page, 'जमा करें').click();
  await answer(page, 'ठीक है');
  await page.getByLabel('अस्वीकार क्यों?').fill(' बंद हो गई ');
  await button(page, 'जमा करें').click();
  // The vote is recorded only after the notice on rewards is accepted.
  await page.getByRole('dialog').getByRole('button', { name: 'मैंने समझ लिया' }).click();
  await page.getByText('वोट दर्ज हुआ (गलत है)').waitFor();
  // Reads the reasons of all votes, so the one row also shows that the refused attempt stored
  // nothing.
  expect(await sql(`select vote, reason from discover_reviews where reason is not null`)).toEqual([
    { vote: 'reject', reason: 'बंद हो गई' },
  ]);
  await expectAccessible(page);
});

test('a vote on a place that the others have just decided is refused, and not asked for again', async () => {
  const page = await openPlace('Campus Threads', 'sanjay_kesar');
  const approve = button(page, 'सही है');
  // Wait until the page shows the vote as open. Were the status changed earlier, the button might
  // not be there at all, and the refusal of a late vote would go untested.
  await approve.waitFor();
  await sql(`update places set status = 'rejected' where place_name = 'Campus Threads'`);
  await approve.click();
  await answer(page, 'ठीक है');
  await approve.waitFor({ state: 'detached' });
});

test('a place that is gone says so, and one that did not load can be tried again', async () => {
  const gone = await app.open(
    '/discover/00000000-0000-4000-8000-000000000000',
    await app.sessionOf('resident@nuvato.test'),
  );
  await gone.getByText('यह जगह अब सूची में नहीं है').waitFor();

  // The block is set before the page is opened, so the first read fails, and it is lifted before
  // the button is pressed. A failed read must offer another try and not claim that the place is
  // gone.
  await gone.route('**/discover_places?*', (read) => read.abort());
  await gone.goto(`${app.url}/discover/${await idOf('Verandah Coffee')}`);
  await gone.getByRole('heading', { name: 'इंटरनेट नहीं मिल रहा' }).waitFor();
  await gone.unroute('**/discover_places?*');
  await button(gone, 'फिर कोशिश करें').click();
  await gone.getByRole('heading', { name: 'Verandah Coffee' }).waitFor();
  await expectAccessible(gone);
});

test('a correction is sent as it was written, and nothing written is lost by accident', async () => {
  const page = await openPlace('The Reading Cup', 'rahul_mishra');
  await button(page, 'सुधार सुझाएँ').click();
  await page.getByRole('radio', { name: 'गलती ठीक करें' }).click();
  await page.getByLabel('जगह का नाम').fill('The Reading Mug');
  // Going back with something written raises a question. After staying, the new name must still be
  // in the form, as it is not typed again before sending.
  await page.goBack();
  await answer(page, 'यहीं रहें');
  await page.getByLabel('कम से कम 10 अक्षरों में समझाएँ').fill('नया नाम बोर्ड पर लिखा है');
  await button(page, 'सुधार भेजें').click();
  await page.getByRole('dialog').getByRole('button', { name: 'हो गया' }).click();
  await page.getByRole('heading', { name: 'The Reading Cup' }).waitFor();
  // Looks for the name or the note, so a second or half-filled correction would show up as another
  // row. Only the changed field is expected in updated_fields.
  const sent = `select correction_type, updated_fields, correction_note from discover_corrections
    where updated_fields::text like '%Reading%' or correction_note like 'नया नाम बोर्ड%'`;
  expect(await sql(sent)).toEqual([
    {
      correction_type: 'error_fix',
      updated_fields: { place_name: 'The Reading Mug' },
      correction_note: 'नया नाम बोर्ड पर लिखा है',
    },
  ]);
  await expectAccessible(page);
});

test('an owner closes one day, then another, and mends a number, though the last correction still waits', async () => {
  const page = await openPlace('Wasim Biryani', 'wasim_akhtar');
  // Runs the given change between the opening of the form and its sending, so that both
  // corrections differ in nothing else.
  const correct = async (change: () => Promise<void>) => {
    await button(page, 'सुधार सुझाएँ').click();
    await page.getByRole('radio', { name: 'जानकारी बदल गई है' }).click();
    await change();
    await page.getByLabel('कम से कम 10 अक्षरों में समझाएँ').fill('दुकान पर अब यही लिखा है');
    await button(page, 'सुधार भेजें').click();
    await page.getByRole('dialog').getByRole('button', { name: 'हो गया' }).click();
  };
  const close = async (day: string) => {
    await button(page, 'खुलने का समय भरें').click();
    await button(page, `${day} को बंद दिखाएँ`).click();
    await button(page, 'समय सेव करें').click();
  };
  await correct(async () => {
    await button(page, 'शाकाहारी/मांसाहारी').click();
    await page.getByRole('radio', { name: 'कोई जवाब नहीं' }).click();
    await close('सोमवार');
  });
  const waiting = '**/discover_corrections?*';
  // The read of earlier corrections is held back for three seconds, so that its answer arrives
  // when the form is already partly filled.
  await page.route(waiting, (route) => void setTimeout(() => route.continue(), 3000)); // a weak line
  const heard = page.waitForResponse(waiting);
  await correct(async () => {
    await page.getByLabel('फ़ोन / संपर्क').fill('9876501234');
    await close('रविवार');
    // Send only after the late answer has arrived. It must neither wipe what was typed meanwhile
    // nor add Monday from the waiting correction to this one.
    await heard;
  });
  const sent = `select updated_fields as fields from discover_corrections
    where place_id = '${await idOf('Wasim Biryani')}' order by created_at`;
  // A closed day keeps its hours beside the closed flag, so they are still there when the day is
  // opened again.
  const closed = { open: '16:00', close: '01:00', closed: true };
  // An answer taken back is sent as an empty string, and the empty second number as null. The new
  // phone also becomes the WhatsApp number, though only the phone field was filled.
  expect((await sql<{ fields: object }>(sent)).map(({ fields }) => fields)).toEqual([
    { veg_nonveg: '', operating_hours: { monday: closed } },
    { contact_phones: ['9876501234', null], whatsapp: '9876501234', operating_hours: { sunday: closed } },
  ]);
});

test('a price that rises behind the open question is asked for again', async () => {
  const page = await openPlace('Smile Dental Studio', 'resident');
  await button(page, '2 NC में अनलॉक करें').click();
  // The question already on the screen still says 2. Agreeing to it must not take 9: nothing is
  // paid until the person has agreed to the new price, which is why the payments are read both
  // before and after.
  await sql(`update discover_categories set unlock_fee_nc = 9 where id = 'clinic'`);
  await answer(page, '2 NC दें');
  await page.getByText('अब इसकी कीमत 2 NC नहीं, 9 NC है').waitFor();
  expect(await paidFor('Smile Dental Studio')).toEqual([]);
  await answer(page, '9 NC दें');
  await answer(page, 'ठीक है');
  expect(await paidFor('Smile Dental Studio')).toEqual([9]);
  await expectAccessible(page);
});
