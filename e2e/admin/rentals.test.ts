/*
 * Tests the rentals part of the admin console: prices and the tools of its hub, disputes and
 * signals that concern the admin personally, and the hiding of a reported chat message. The
 * starting state is mostly arranged by SQL, and the outcome is read from the console, from the
 * database or from the residents' open pages. The checks that something is absent first wait for a
 * notice that shows the list has loaded.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole } from './support';

const app = openApp();

test('an admin sets a rental price and finds it in the audit log', async () => {
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/^Rentals/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  await button(/vehicles · /).click();
  await page.getByLabel(/^Unlock listing, /).fill('17');
  await button('Save').last().click();
  // The question's name carries the old and the new price, so this matches only if the form
  // understood 17 as the new one.
  const question = page.getByRole('alertdialog', { name: /Unlock listing \d+ → 17 NC/ });
  await question.getByText(/Applies to \d+ of \d+ leaves/).waitFor();
  await question.getByRole('button', { name: 'Save' }).click();
  await page.getByText(/Unlock NC 17/).waitFor();
  // The price is read through the database function that works out fees, which shows that the
  // saved number is also the one in force when no narrower choice is given.
  const { rows } = await app.backend.db.query(`select rental_fee('unlock_listing', 'vehicles', null, null) as fee`);
  expect(rows).toEqual([{ fee: 17 }]);

  // A price that is saved under a rule doesn't look unsaved: its field shows the one in force.
  await app.backend.db.query(`insert into app_fees (module, side, fee_nc) values ('rentals', 'unlock', 3)`);
  // Two different prices, neither of them the 3 from the rule, show that a second save works after
  // the field has jumped back.
  for (const price of ['8', '9']) {
    // The prices are read again after a save, and then take the place of what was typed.
    const save = async () => {
      // The re-reading can wipe the typed price between filling and clicking and leave nothing to
      // save. The click therefore gets one second and gives true or false instead of throwing, and
      // the poll below types and clicks again until it lands.
      await page.getByLabel(/^Unlock listing, /).fill(price);
      const asks = button('Save').last().click({ timeout: 1000 });
      return asks.then(
        () => true,
        () => false,
      );
    };
    await expect.poll(save).toBe(true);
    await page.getByRole('alertdialog').getByRole('button', { name: 'Save' }).click();
    // After saving 8 the field goes back to 3, the fee from the rule. Waiting for that also keeps
    // the next round from typing before the prices have been read again.
    await expect.poll(() => page.getByLabel(/^Unlock listing, /).inputValue()).toBe('3');
  }

  await page.getByText(/^V2 admin hub/).click();
  await page.getByText(/^\d+ listings/).waitFor();
  // Each tool is paired with words that appear once its content is there. The audit log looks for
  // 1700 paise, which is the price of 17 saved at the start of this test times 100.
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

test("what concerns the admin isn't in their queues, which say that somebody else decides it", async () => {
  // One open dispute and one open signal are turned against the admin in a single statement.
  // PostgreSQL carries out both updates although the final select reads just the first, whose item
  // title is needed to check that it stays hidden.
  const { rows } = await app.backend.db.query(`
    with me as (select id from auth.users where email = 'admin@nuvato.test'),
    accused as (
      update rental_disputes set filed_against = me.id from me where rental_disputes.id = (
        select id from rental_disputes where resolved_at is null order by id limit 1
      )
      returning item_id
    ),
    suspected as (
      update rental_signals set user_id = me.id from me where rental_signals.id = (
        select id from rental_signals where status = 'open' order by id limit 1
      )
    )
    select title from accused join rental_items on id = item_id`);
  const page = await openConsole(app, 'Review', 'Payouts');
  const notice = page.getByText('One more concerns you, so another admin decides it.');
  await notice.waitFor();
  // Counting doesn't wait, so an unloaded queue would pass as well. The notice awaited before it
  // shows that the queue is there.
  expect(await page.getByText(String(rows[0]?.title)).count()).toBe(0);
  await goTo(page, 'Modules');
  await page.getByRole('button', { name: /^Rentals/ }).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  await page.getByText(/^V2 admin hub/).click();
  await page.getByRole('button', { name: 'Fraud', exact: true }).click();
  // The locator is evaluated anew at each use, so this looks for the notice in the fraud tool and
  // not for the one seen under Payouts.
  await notice.waitFor();
});

// Three phones: on a busy computer that outlasts the usual limit.
test('a message that an admin hides leaves both open chats without a reload', { timeout: 300_000 }, async () => {
  // The open report is turned to a new message, whose chat then heads both inboxes.
  await app.backend.db.query(
    `with sent as (
       insert into rental_messages (request_id, sender_id, message_text)
       select id, renter_id, 'You will regret this' from rental_requests where status = 'active' order by id limit 1
       returning id, request_id, message_text
     )
     update chat_reports set thread_id = sent.request_id, message_id = sent.id, message_text = sent.message_text
     from sent where module = 'rental' and status = 'open'`,
  );
  // The join on owner or renter gives one row per person in the chat, so a single reported message
  // yields two rows: the same title and text with two emails.
  const { rows } = await app.backend.db.query(
    `select person.email, item.title, report.message_text
     from chat_reports as report
     join rental_requests as request on request.id = report.thread_id
     join rental_items as item on item.id = request.item_id
     join auth.users as person on person.id in (request.owner_id, request.renter_id)
     where report.module = 'rental' and report.message_id is not null`,
  );
  expect(rows).toHaveLength(2);
  const chats = [];
  for (const { email, title, message_text } of rows as Record<'email' | 'title' | 'message_text', string>[]) {
    // The language is set because the tab and the dialog are looked up by their English names.
    const chat = await app.open('/', { '@nuvato_app_language': 'en', ...(await app.sessionOf(email)) });
    await chat.getByRole('tab', { name: /Chats/ }).click();
    await chat.getByRole('button', { name: title }).first().click();
    const words = chat.getByRole('dialog', { name: 'Rental chat' }).getByText(message_text);
    await words.waitFor();
    // The locator is kept along with its page, so the same words can be looked for again after the
    // admin has acted.
    chats.push({ chat, words });
  }

  const page = await openConsole(app, 'Modules');
  await page.getByRole('button', { name: /^Rentals/ }).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  await page.getByText(/^V2 admin hub/).click();
  // The three presses build on each other: open the tool, choose the action, confirm it.
  for (const name of ['Moderation', 'Resolve + Hide msg', 'Confirm'])
    await page.getByRole('button', { name, exact: true }).click();

  // Neither page was touched since its chat was opened. The replacement text must turn up by
  // itself, and the original words must go.
  for (const { chat, words } of chats) {
    await chat.getByText('Message hidden by an admin').waitFor();
    await words.waitFor({ state: 'hidden' });
  }
});
