/*
 * Tests the list of all chats: its counts, archive, search and deletion, what it shows when it
 * can't be read, and how far it scrolls. The early tests use the chats that are there, the later
 * ones add over a hundred and put the sought one at the very end. Failures are made by aborting
 * the inbox request in the browser. The database is shared, so a test that archives puts that
 * right before it ends.
 */
import type { Locator, Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
beforeAll(() => app.backend.db.query(`update profiles set preferred_language = 'hi' where handle = 'farheen_k'`));
const WITH_NEHA = '38000000-0000-4000-8000-000000000001';

const signedIn = async () => app.open('/', await app.sessionOf('farheen_k@nuvato.test'));
const openInbox = (page: Page) => page.getByRole('tab', { name: /चैट|Chats/ }).click();
/**
 * The name may stand anywhere in the label, which leaves room for the last message and the count
 * beside it.
 */
const chatWith = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(name) });
const answer = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click();

test('the inbox counts, archives, searches and deletes, and a deleted chat returns at once with the next message', async () => {
  const page = await signedIn();
  await openInbox(page);
  const neha = chatWith(page, 'Neha Agarwal');
  await neha.getByLabel('नए संदेश: 5').waitFor();

  // Held long enough to count as a long press, which opens the choices instead of the chat.
  await neha.click({ delay: 600 });
  await answer(page, 'आर्काइव करें');
  await neha.waitFor({ state: 'hidden' });
  // An archived chat must not leave its unread count anywhere on the page.
  expect(await page.getByLabel(/नए संदेश/).count()).toBe(0);
  await page.getByRole('button', { name: 'आर्काइव', exact: true }).click();
  await neha.click({ delay: 600 });
  await answer(page, 'आर्काइव से निकालें');
  // The view is still the archive, which is empty once its one chat is taken out.
  await page.getByText('अभी कोई चैट नहीं').waitFor();

  await page.getByPlaceholder(/सभी चैट में खोजें/).fill('पाइनएप्पल');
  await page.getByText('उन्हें पाइनएप्पल पसंद है').waitFor();
  // Clears the search, so that the list with its filters is back for the next step.
  await page.getByPlaceholder(/सभी चैट में खोजें/).fill('');

  await page.getByRole('button', { name: /^सभी/ }).click();
  await neha.click({ delay: 600 });
  // The first answer chooses deletion, the second confirms it in another alert.
  await answer(page, 'चैट हटाएं');
  await answer(page, 'हटाएं');
  await neha.waitFor({ state: 'hidden' });
  const friend = await app.backend.as('neha_agarwal@nuvato.test');
  await friend.rpc('friend_send_message', { p_conversation_id: WITH_NEHA, p_content: 'सुनो तो' });
  // 5 unread and the new one make 6: neither archiving nor deleting has marked the old ones as
  // read. The page is not reloaded, so the chat has to come back by itself.
  await neha.getByLabel('नए संदेश: 6').waitFor();
  await expectAccessible(page);
});

test('without a long press, a chat is archived from its own menu', async () => {
  const page = await signedIn();
  await openInbox(page);
  const zoya = chatWith(page, 'Zoya Ansari');
  // The menu is quicker than the chat's marks.
  await page.route('**/rpc/chat_state_get', async (route) => {
    // Holds back the chat's state for three seconds, so the menu is used before it is known
    // whether the chat is archived.
    await new Promise((later) => setTimeout(later, 3000));
    await route.continue();
  });
  // Each step from here on uses the Enter key, so the way works for those who can't hold a pointer
  // down.
  await zoya.press('Enter');
  await page.getByRole('button', { name: 'और विकल्प' }).press('Enter');
  await page.getByRole('button', { name: 'आर्काइव करें' }).press('Enter');
  await page.getByRole('alertdialog', { name: 'आर्काइव' }).getByRole('button').press('Enter');
  await page.goBack();
  await page.getByRole('button', { name: 'आर्काइव', exact: true }).press('Enter');
  await zoya.waitFor();
  await page.getByRole('button', { name: /^सभी/ }).press('Enter');
  await zoya.waitFor({ state: 'hidden' });
  // Takes Zoya's chat out of the archive, as a later test looks for it in the main list.
  await app.backend.db.query('update chat_thread_state set archived = false');
});

test('chats that can’t be read again stay, until they can', async () => {
  // Gives the two a friendship and an empty conversation, into which a message is written later.
  await app.backend.db.query(`
    with tie as (
      insert into friendships (requester_id, addressee_id, status, accepted_at)
      select one.id, other.id, 'accepted', now() from profiles as one, profiles as other
      where one.handle = 'ritu_saxena' and other.handle = 'neha_agarwal' returning id
    )
    insert into friend_conversations (friendship_id) select id from tie`);
  const page = await app.open('/', await app.sessionOf('ritu_saxena@nuvato.test'));
  await openInbox(page);
  await chatWith(page, 'Thomas').first().waitFor();
  // Set only after the first read has worked, so there are chats on the page that a failed read
  // could wipe out.
  await page.route('**/rpc/chat_inbox', (route) => route.abort());
  await page.getByRole('tab', { name: /^(होम|Home)/ }).click();
  // Written while the inbox is out of sight and unreadable. Its words can appear only after a new
  // read succeeds.
  await app.backend.db.query(`
    insert into friend_messages (conversation_id, sender_id, content)
    select conversation.id, user_b, 'Are you there?' from friend_conversations as conversation
    join profiles on profiles.id = user_a where handle = 'ritu_saxena'`);
  // Must listen before the inbox opens, or the failure may already be over.
  const refused = page.waitForEvent('requestfailed', (request) => request.url().endsWith('chat_inbox'));
  await openInbox(page);
  await refused;
  expect(await chatWith(page, 'Thomas').count()).toBeGreaterThan(0);
  await page.unrouteAll();
  // Nothing is pressed here: the inbox has to try again of its own accord.
  await page.getByText('Are you there?').waitFor();
});

test('an inbox that can’t be read says so, and not that there are no chats', async () => {
  const page = await signedIn();
  await page.route('**/rpc/chat_inbox', (route) => route.abort());
  await openInbox(page);
  const retry = page.getByRole('button', { name: /कोशिश/ });
  await retry.waitFor();
  // The empty text would claim that there are no chats, though that is not known. It is checked
  // after the retry button shows that the failure has been drawn.
  expect(await page.getByText('अभी कोई चैट नहीं').count()).toBe(0);
  await page.unrouteAll();
  await retry.click();
  await chatWith(page, 'Zoya Ansari').waitFor();
});

/** Scrolls a list to its end, and on while that moves away, until the last row comes up. */
const scrollTo = (last: Locator, passing: Locator) =>
  expect
    .poll(
      async () => {
        // Climbs from a row to the nearest parent that scrolls, or to the root if there is none.
        // It starts from a drawn row on each try, since the list may have replaced its rows.
        await passing.first().evaluate((row) => {
          let list = row as HTMLElement;
          while (list.parentElement && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
          list.scrollTop = list.scrollHeight;
        });
        // 0 until the sought row is drawn, which ends the polling at exactly 1.
        return last.count();
      },
      // A list draws its next rows while the page rests.
      { interval: 500, timeout: 90_000 },
    )
    .toBe(1);

// Each has 130 newer talks that are over. What still runs is the oldest of all.
const BUSY = {
  'the shop': {
    who: 'thomas_dsouza',
    fill: `
      with pair as (
        insert into market_enquiries (listing_id, buyer_id)
        select thing.id, buyer.id
        from (select * from market_listings where seller_id = $1 order by id limit 5) as thing,
          (select id from profiles where id <> $1 and handle <> 'ritu_saxena' order by id limit 26) as buyer
        returning *
      ), offer as (
        insert into marketplace_offers (listing_id, buyer_id, seller_id, offered_price_inr, status, created_at)
        select listing_id, buyer_id, $1, 100, case when n = 130 then 'accepted' else 'declined' end, now() - n * interval '1 day'
        from (select *, row_number() over () as n from pair) as numbered returning *
      )
      select id, buyer_id as partner, created_at as at from offer`,
    say: 'insert into marketplace_messages (offer_id, sender_id, message_text, is_read, created_at)',
  },
  'the landlady': {
    who: 'vikram_singh',
    fill: `
      insert into rental_requests (
        item_id, renter_id, owner_id, status, pricing_unit, flow_bucket, unit_price_paise, qty_units, total_rent_paise,
        deposit_amount_paise, deposit_mode, payment_mode, created_at
      )
      select
        item_id, renter_id, owner_id, case when n = 130 then 'active' else 'declined' end, pricing_unit, flow_bucket,
        unit_price_paise, qty_units, total_rent_paise, deposit_amount_paise, deposit_mode, payment_mode, now() - n * interval '1 day'
      from (select * from rental_requests where owner_id = $1 limit 1) as model, generate_series(1, 130) as n
      returning id, renter_id as partner, created_at as at`,
    say: 'insert into rental_messages (request_id, sender_id, message_text, is_read, created_at)',
  },
  'the employer': {
    who: 'aisha_rizvi',
    fill: `
      insert into hire_conversations (employer_id, worker_id, category_group, role, status, closed_at, created_at)
      select
        $1, worker_id, category_group, role, case when n = 130 then 'in_progress' else 'completed' end,
        case when n < 130 then now() end, now() - n * interval '1 day'
      from (select * from hire_conversations where employer_id = $1 limit 1) as model, generate_series(1, 130) as n
      returning id, worker_id as partner, created_at as at`,
    say: 'insert into hire_messages (conversation_id, sender_id, content, is_read, created_at)',
  },
};
// `fill` takes the person's id and returns the id, partner and time of each talk. `say` starts an
// insert whose five columns are in the order of the select below. The shop pairs 5 listings with
// 26 buyers, which makes 130. Number 130 is both the oldest, at 130 days, and the one still
// running.
test.each(Object.entries(BUSY))('%s scrolls down to the oldest deal that still runs', async (_, { who, fill, say }) => {
  const [person] = (await app.backend.db.query('select id from profiles where handle = $1', [who])).rows;
  const { rows: talks } = await app.backend.db.query(fill, [person?.id]);
  // Found by its time, because the order of returned rows is not to be relied on.
  const oldest = talks.reduce((one, other) => (one.at < other.at ? one : other));
  // Sends all talks as one JSON parameter and turns them back into rows. Each partner says one
  // message at the time of the talk, already read, and only the oldest gets the sought words.
  await app.backend.db.query(
    `${say} select id, partner, case when id = $2 then 'I am waiting at the gate' else 'Thank you' end, true, at
     from jsonb_to_recordset($1) as talk (id uuid, partner uuid, at timestamptz)`,
    [JSON.stringify(talks), oldest.id],
  );
  const page = await app.open('/', await app.sessionOf(`${who}@nuvato.test`));
  await openInbox(page);
  // `scrollTo` starts from one of these rows, so one has to be drawn first.
  await page.getByText('Thank you').first().waitFor();
  const sought = page.getByText('I am waiting at the gate');
  await scrollTo(sought, page.getByText('Thank you'));
  await sought.click();
  await page.getByPlaceholder(/संदेश|message/i).waitFor();
  // The words must also stand in the opened chat, which shows that the row led to the right deal.
  await sought.waitFor();
});

test('a shop reaches its oldest question behind a hundred newer ones', async () => {
  const { rows } = await app.backend.db.query(`select id from profiles where handle = 'thomas_dsouza'`);
  // Up to 4 × 30 = 120 questions; pairs that exist already are skipped. The numbers are given
  // after the insert, so they have no gaps: number 1 is two years old, and number 120 would be two
  // hours old.
  await app.backend.db.query(
    `with asked as (
       insert into market_enquiries (listing_id, buyer_id)
       select thing.id, buyer.id
       from (select id from market_listings where seller_id = $1 order by id desc limit 4) as thing,
         (select id from profiles where id <> $1 order by id limit 30) as buyer
       on conflict do nothing returning *
     )
     insert into marketplace_messages (enquiry_id, sender_id, message_text, created_at)
     select id, buyer_id, case n when 1 then 'Do you deliver to Naini?' else 'Last price?' end, now() - case n when 1 then interval '2 years' else n * interval '1 minute' end
     from (select *, row_number() over () as n from asked) as numbered`,
    [rows[0]?.id],
  );
  const page = await app.open('/', await app.sessionOf('thomas_dsouza@nuvato.test'));
  await openInbox(page);
  // Questions are gathered behind a single row of the inbox, so the scrolling happens in the list
  // that this opens.
  await chatWith(page, 'Questions about listings').click();
  const sought = page.getByText('Do you deliver to Naini?');
  await scrollTo(sought, page.getByText(/^Buyer's enquiry/));
  await sought.click();
  // Searches inside the message log, so the same words in the list don't count.
  await page.getByRole('log').getByText('Do you deliver to Naini?').waitFor();
});
