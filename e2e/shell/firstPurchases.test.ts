/*
 * Buys things with NC as a person at level 1 and checks both sides of the payment: what the page
 * promises before it, and what it opens after. A test opens a page under somebody's handle, waits
 * for the words shown before paying, presses through the payment and waits for what was bought, or
 * for the condition that still stands in the way. The wallet is filled once, before the first
 * test, and the purchases of the newcomer draw on that one sum. Some tests also change rows or
 * settings in the shared database, so their order matters.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { answer, openAs, press } from '../events/support';
import { openApp } from '../support/app';

const app = openApp();
/** At level 1, as everybody is in their first days, and without a worker card. */
const NEWCOMER = 'ananya_sri';

// Runs once for all tests here, so the 100 has to cover their purchases together: 1 for the place,
// 10 for the job, 10 for the worker, and the rest for the chat, the rental and the event. A new
// test that buys something needs its share too.
beforeAll(async () => {
  // The move is made for the profile row that the handle finds. With an unknown handle the select
  // has no rows, so nothing is paid in and no error is raised; the first purchase would show it.
  await app.backend.db.query(
    `select ledger_move('first', system_wallet('ADMIN_NC'), user_wallet(id), 100, 'admin_adjust') from profiles where handle = $1`,
    [NEWCOMER],
  );
});

/**
 * Takes the first column of the first row, whatever its name. The query should therefore select
 * one column and find at least one row.
 */
const stored = async (sql: string) => {
  const [row] = (await app.backend.db.query(sql)).rows;
  return Object.values(row ?? {})[0] as string;
};
/**
 * Waits for the words instead of looking once, and fails when the time runs out. Without first()
 * Playwright would refuse a text that occurs twice on the page.
 */
const sees = (page: Page, words: string | RegExp) => page.getByText(words).first().waitFor();

test('a place opens its number and address', async () => {
  const id = '40000000-0000-4000-8000-000000000051';
  const page = await openAs(app, NEWCOMER, `/discover/${id}`);
  await sees(page, 'फ़ोन या WhatsApp नंबर');
  await sees(page, 'पूरा पता और वहाँ का रास्ता');
  await press(page, '1 NC में अनलॉक करें');
  await answer(page, '1 NC दें');
  await answer(page, 'ठीक है');
  // Looked for as links, so the address and the number must be something one can press, not mere
  // text.
  await page.getByRole('link', { name: '178, Nyaya Marg, Ashok Nagar' }).waitFor();
  await page.getByRole('link', { name: /^\+91 / }).waitFor();
});

test('a thing for sale opens its price and a chat in which the seller, at level 1 too, answers', async () => {
  const id = '48000000-0000-4000-8000-000000000085';
  const page = await openAs(app, NEWCOMER, `/market/${id}`);
  await sees(page, 'सही कीमत');
  await sees(page, 'विक्रेता से निजी चैट');
  // The bracket is part of the name, which keeps other buttons that begin with the same word out.
  await press(page, /^चैट \(/);
  // Ticks the first and the last box. This needs at least two of them: with a single box the
  // second click would take back the first.
  await page.getByRole('checkbox').first().click();
  await page.getByRole('checkbox').last().click();
  await press(page, 'सहमत हूँ, आगे बढ़ें');
  const chat = page.getByRole('dialog');
  await chat.getByRole('textbox').fill('क्या यह अभी है?');
  // Exact, because a plain name also matches longer ones that contain it, such as 'आवेदन भेजें'.
  await chat.getByRole('button', { name: 'भेजें', exact: true }).click();

  // The seller gets a page of his own while the buyer's stays open with the chat. The answer must
  // then appear there without a reload.
  const seller = await openAs(app, 'dinesh_mitti', '/');
  await seller.getByRole('tab', { name: /चैट/ }).click();
  await seller.getByText('क्या यह अभी है?').click();
  await press(seller, /^Ananya Srivastava/); // in the list of questions
  await seller.getByRole('dialog').getByRole('textbox').fill('जी, आज शाम आ जाइए।');
  await seller.getByRole('dialog').getByRole('button', { name: 'भेजें', exact: true }).click();
  await sees(page, 'जी, आज शाम आ जाइए।');
});

test('a job opens the employer’s number, and says before that an application takes a worker card', async () => {
  const id = '51000000-0000-4000-8000-000000000001';
  const page = await openAs(app, NEWCOMER, `/jobs/${id}`);
  // Both notices are read before the payment below. If they came only afterwards, these waits
  // would time out.
  await sees(page, /नियोक्ता का संपर्क — और आप आवेदन कर सकते हैं/);
  await sees(page, /^आवेदन के लिए कामगार कार्ड भी चाहिए/);
  await press(page, '10 NC में खोलें');
  await sees(page, /^\+91/);
  await press(page, 'इस काम के लिए आवेदन करें');
  await press(page, 'आवेदन भेजें');
  // The newcomer has paid for the number but has no worker card, so sending the application ends
  // in the offer to make one.
  await answer(page, 'कार्ड बनाएँ');
});

test('whose worker card is switched off learns it before paying for a job', async () => {
  // Switches the card off in the database before the page opens, so that the page finds it that
  // way on its first read. It belongs to another person than the newcomer, whose tests it leaves
  // alone.
  await app.backend.db.query(`update job_worker_profiles set is_active = false
    where user_id = (select id from profiles where handle = 'harish_patel')`);
  const page = await openAs(app, 'harish_patel', '/jobs/51000000-0000-4000-8000-000000000001');
  await sees(page, /^आपका कामगार कार्ड बंद है/);
  // The button with the price is still there, so the warning above was shown to somebody who has
  // not paid yet.
  await page.getByRole('button', { name: /NC में खोलें/ }).waitFor();
});

test('a rental opens its description, and says before that a request takes level 2', async () => {
  // Takes whichever rental fits, with no order given. The expected description can't be written
  // down here for that reason and is read from the database further down.
  const id = await stored(
    `select id from rental_listings where city_id = 'prayagraj' and is_live and is_available_now and owner_verified limit 1`,
  );
  const page = await openAs(app, NEWCOMER, `/rentals/${id}`);
  await sees(page, /^अनुरोध भेजने और मालिक से चैट के लिए लेवल 2 भी चाहिए/);
  await page.getByRole('button', { name: 'अनुरोध के लिए अनलॉक करें. लेवल 2 भी चाहिए' }).click();
  await answer(page, 'NC देकर अनलॉक करें');
  await answer(page, 'ठीक है');
  // The first line of the description is enough to show that it is open: 'A', a line break and 'B'
  // give 'A'. The doubled backslash leaves \n for Postgres, which reads it as a line break inside
  // E''.
  await sees(page, await stored(`select split_part(description_text, E'\\n', 1) from rental_items where id = '${id}'`));
  await press(page, /^किराये का अनुरोध करें/);
  // Paying has opened the description but not the request: that one still ends in an alert which
  // names level 2.
  await page.getByRole('alertdialog').getByText('लेवल 2').waitFor();
});

test('an owner who can’t read requests yet is told of, by the level that the console has set', async () => {
  // Opens the page anew at each call, so the second look reads the changed setting.
  const look = () => openAs(app, NEWCOMER, '/rentals/46000000-0000-4000-8000-000000000013');
  const warning = /^मालिक का वेरिफ़िकेशन अभी बाकी है/;
  await sees(await look(), warning);
  // Nothing here sets this back, so tests placed below run with level 1 as the limit.
  await app.backend.db.query(`select config_set_num('rental_min_level_chat_open', 1)`);
  const page = await look();
  // Waited for first, so that the count of zero below is taken from a page that has loaded, not
  // from one that is still empty.
  await sees(page, /^अनुरोध भेजने और मालिक से चैट के लिए लेवल 2 भी चाहिए/);
  expect(await page.getByText(warning).count()).toBe(0);
});

test('an event opens what it has listed', async () => {
  const id = '42000000-0000-4000-8000-000000000025';
  const page = await openAs(app, NEWCOMER, `/events/${id}`);
  await sees(page, 'पूरा पता और रास्ता');
  await press(page, /^सब अनलॉक करें/);
  // The last button of the alert is the one that agrees. Going by its place keeps the price out of
  // the test.
  await page.getByRole('alertdialog').getByRole('button').last().click();
  await page.getByRole('button', { name: 'रास्ता देखें' }).first().waitFor();
  await page.getByRole('link', { name: /\+91/ }).waitFor();
});

test('a worker’s number can be called, and the worker is written to for nothing', async () => {
  const page = await openAs(app, NEWCOMER, '/');
  // The app puts this function on the global object while it starts. Calling it earlier would
  // throw.
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  // The function runs in the browser and can't see variables of the test, so the worker is put
  // together inside it.
  await page.evaluate(() => {
    const worker = { workerProfileId: '50000000-0000-4000-8000-000000000021' };
    (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen({ name: 'WorkerDetail', params: worker });
  });
  await press(page, 'नंबर अनलॉक करें');
  await sees(page, /^इनका फ़ोन और WhatsApp नंबर/);
  await press(page, '10 NC में खोलें');
  await sees(page, /^\+91/);
  // No payment is pressed between the number and the message: the text box has to come straight
  // away.
  await press(page, /^संदेश/);
  await page.getByRole('textbox').last().waitFor();
});
