/*
 * Runs the same checks over the different kinds of chat: friend, rental, enquiry, marketplace and
 * hire. `KINDS` says who opens which screen and how to find the thread, `openChat` takes a page
 * there, and the tests then cut the network, put the line to sleep or shrink the window. They look
 * for two things: that typed words are not lost, and that messages still arrive. The tests share
 * one database, so what a case changes there can reach the next.
 */
import type { Page, WebSocketRoute } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { sleepyLine } from '../support/line';

const app = openApp();
const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const field = (page: Page) => page.getByRole('textbox', { name: /^(Type a|Edit) message/ });
const OFFER = '48000000-0000-4000-8001-000000000001';

async function openChat(handle: string, name: string, params: object, prepare?: (page: Page) => Promise<unknown>) {
  const page = await app.open('/', {
    '@nuvato_app_language': 'en',
    ...(await app.sessionOf(`${handle}@nuvato.test`)),
  });
  // What `prepare` sets up on the page, such as a socket route, catches only connections made
  // after it. The reload makes the app connect anew under it.
  if (prepare) {
    await prepare(page);
    await page.reload();
  }
  // The app sets this function itself, some time after the page has loaded. A call before that
  // would fail.
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  const route = { name, params };
  // The function runs in the browser and can't see variables from here, so the route is handed
  // over as an argument.
  await page.evaluate((route) => (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen(route), route);
  return page;
}

const FRIENDS = '38000000-0000-4000-8000-000000000002';
const HIRE = '52000000-0000-4000-8000-000000000203';
/**
 * `find` selects the thread's id and `paramsOf` puts it under the name that the screen expects.
 * Friend, marketplace and hire use fixed ids, the other two look for a fitting row.
 */
const KINDS = [
  {
    ...{ kind: 'friend', handle: 'farheen_k', route: 'FriendChat', find: `select '${FRIENDS}' as id` },
    paramsOf: (conversationId: string) => ({ conversationId }),
  },
  {
    ...{ kind: 'rental', handle: 'vikram_singh', route: 'RentalManagement' },
    find: `select id from rental_requests where status = 'approved'`,
    paramsOf: (openChatRequestId: string) => ({ openChatRequestId }),
  },
  {
    ...{ kind: 'enquiry', handle: 'thomas_dsouza', route: 'MarketplaceManagement' },
    find: 'select enquiry_id as id from marketplace_messages where offer_id is null',
    paramsOf: (openEnquiry: string) => ({ initialTab: 'enquiries', openEnquiry }),
  },
  {
    ...{ kind: 'marketplace', handle: 'thomas_dsouza', route: 'MarketplaceChat', find: `select '${OFFER}' as id` },
    paramsOf: (offerId: string) => ({ offerId }),
  },
  {
    ...{ kind: 'hire', handle: 'aisha_rizvi', route: 'HireChat', find: `select '${HIRE}' as id` },
    paramsOf: (conversationId: string) => ({ conversationId }),
  },
];
const row = async (text: string, ...values: unknown[]) => (await sql(text, ...values))[0] ?? {};

test.each(KINDS)('a $kind chat keeps what was not sent, also during an edit, and ends at a block', async (chat) => {
  const { handle, route } = chat;
  const params = chat.paramsOf((await row(chat.find)).id);
  const page = await openChat(handle, route, params);
  await field(page).fill('See you at five');
  await press(page, 'Send');
  // Waits until the message is stored, because it is edited further down.
  await page
    .getByRole('button', { name: /, Sent,/ })
    .last()
    .waitFor();

  // Sending fails without a network. The alert says so, and the words must stay in the field as a
  // draft.
  await page.context().setOffline(true);
  await field(page).fill('Bring the papers');
  await press(page, 'Send');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.context().setOffline(false);

  // Holding the button down for a second makes it a long press, which opens the message's options.
  await page.getByText('See you at five').last().click({ delay: 1000 });
  await press(page, 'Edit');
  await field(page).fill('See you at six');
  await page.context().setOffline(true);
  await press(page, 'Save edit');
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.context().setOffline(false);
  // Nothing is typed again: the edit that failed offline must still be in the field.
  await press(page, 'Save edit');
  await page.getByText('See you at six').last().waitFor();
  // The edit used the same field, so the unsent draft has to come back once it is saved.
  expect(await field(page).inputValue()).toBe('Bring the papers');

  // Makes all others block this person, which saves finding out who the partner is in each kind of
  // thread.
  await sql(
    `insert into chat_blocks (blocker_id, blocked_id)
    select other.id, me.id from profiles as me join profiles as other on other.id <> me.id where me.handle = $1`,
    handle,
  );
  const again = await openChat(handle, route, params);
  await again.getByText("You can't message this person.").waitFor();
  expect(await field(again).count()).toBe(0);
  // The blocks would otherwise close the chats of the cases that follow.
  await sql('delete from chat_blocks');
});

/** What the other one writes in a thread of any kind. */
async function hear({ kind, handle }: (typeof KINDS)[number], thread: string, words: string) {
  // This row names the tables and columns of the kind. They go into the text of the statement
  // because parameters can stand for values only.
  const stored = await row('select * from chat_kinds where kind = $1', kind);
  const two = await row(`select * from ${stored.threads} where id = $1`, thread);
  const { id } = await row('select id from profiles where handle = $1', handle);
  // The sender is whichever of the two is not the person whose page is open.
  await sql(
    `insert into ${stored.messages} (${stored.thread_column}, sender_id, ${stored.text_column}) values ($1, $2, $3)`,
    ...[thread, two.person_a === id ? two.person_b : two.person_a, words],
  );
}

test.each(KINDS)('an open $kind chat hears again after the phone has slept past its session', async (chat) => {
  const { id } = await row(chat.find);
  const line = { sleep() {} };
  const page = await openChat(chat.handle, chat.route, chat.paramsOf(id), async (page) =>
    Object.assign(line, await sleepyLine(page)),
  );
  await field(page).waitFor();
  for (const words of ['Are you awake?', 'Sleep well', 'Good morning']) {
    await hear(chat, id, words);
    await page.getByText(words).last().waitFor();
    // The first words show that the line works, then it sleeps. The other two must arrive after
    // that, the second of them to show that the line lasts.
    if (words === 'Are you awake?') line.sleep();
  }
});

test('a message reaches a deal’s chat although realtime is cut', async () => {
  // Closes each realtime socket as soon as it opens, so the message has to reach the page by
  // another way.
  const cut = (line: WebSocketRoute) => void line.close();
  const page = await openChat('thomas_dsouza', 'MarketplaceChat', { offerId: OFFER }, (page) =>
    page.routeWebSocket(/realtime/, cut),
  );
  await field(page).waitFor();
  const buyer = await app.backend.as('ritu_saxena@nuvato.test');
  await buyer.rpc('marketplace_send_message', { p_offer_id: OFFER, p_message_text: 'Is Sunday fine?' });
  await page.getByText('Is Sunday fine?').last().waitFor();
});

const MENU = ['More options', 'Report'];
/**
 * The helpers add the end of an id, so `hire('204')` is the conversation ending in 0204. `as
 * const` keeps the pair a tuple, which the test takes apart as route and params.
 */
const hire = (end: string) => ['HireChat', { conversationId: `52000000-0000-4000-8000-000000000${end}` }] as const;
const rental = (end: number) =>
  ['RentalManagement', { openChatRequestId: `46000000-0000-4000-9000-00000000000${end}` }] as const;
const offer = (end: number) => ['MarketplaceChat', { offerId: `48000000-0000-4000-8001-00000000000${end}` }] as const;
const friends = ['FriendChat', { conversationId: FRIENDS }] as const;

test.each([
  ['work', 'a report', 'geeta_vishwa', hire('204'), ['Report a problem']],
  ['work', "the menu's report", 'geeta_vishwa', hire('204'), MENU],
  ['work', 'a proposal', 'aisha_rizvi', hire('203'), ['Deal']],
  ['work', 'a rating', 'sunita_yadav', hire('205'), []],
  ['rental', 'a report', 'vikram_singh', rental(5), ['Report problem']],
  ['rental', "the menu's report", 'vikram_singh', rental(5), MENU],
  ['rental', 'a rating', 'vikram_singh', rental(7), ['Rate']],
  ['market', 'a price', 'thomas_dsouza', offer(1), ['Counter']],
  ['market', 'a meetup', 'thomas_dsouza', offer(2), ['Set meetup']],
  ['market', 'a report', 'thomas_dsouza', offer(2), ['Dispute']],
  ['market', "the menu's report", 'thomas_dsouza', offer(2), MENU],
  ['friends', "the menu's report", 'farheen_k', friends, MENU],
  ['friends', 'a note', 'farheen_k', friends, ['Save as note']],
])('%s: %s that is written in a chat outlives the keyboard', async (_, form, handle, [route, params], steps) => {
  // A rating needs finished work that both sides confirmed, and a rental that has not been rated
  // yet. Postgres runs the update in `with` although the delete never refers to it.
  if (form === 'a rating')
    await sql(`with work as (
      update job_engagements set status = 'completed', completed_at = now(), employer_confirmed = true, worker_confirmed = true
      where conversation_id = '52000000-0000-4000-8000-000000000205')
      delete from rental_person_ratings`);
  const page = await openChat(handle, route, params);
  if (form === 'a note') {
    await field(page).fill('Platform four');
    await press(page, 'Send');
    const sent = page.getByRole('group', { name: 'You' }).filter({ hasText: 'Platform four' });
    await sent.getByRole('button', { name: /, Sent,/ }).waitFor(); // one on its way has no options yet
    await sent.getByText('Platform four').click({ delay: 1000 });
  }
  for (const step of steps) await press(page, step);
  // Leaves out the chat's own message field, and takes the last of the others, which is the
  // form's.
  const words = page.getByRole('textbox', { name: /^(?!Type a message)/ }).last();
  // Digits suit fields for prices as well as those for words.
  await words.fill('12');
  // The low window stands for the space that an open keyboard leaves.
  await page.setViewportSize({ width: 360, height: 360 });
  // A sheet that is still rising takes the keyboard's focus once.
  const typeOn = async () => {
    await words.pressSequentially('3');
    return words.inputValue();
  };
  // Each try types one more 3, so 123 and 1233 both pass. If the form were built anew, the 12
  // would be gone and no number of tries could bring it back.
  await expect.poll(typeOn).toMatch(/^123/);
});
