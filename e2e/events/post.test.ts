/*
 * Takes the posting form from the chooser to the last button, once for somebody else's event,
 * which neighbours vote live, and otherwise for an own event with a fee. `openList` brings a
 * person to the list, `fillBasics` and `addPhoto` fill the steps that both ways share, and
 * `fillAsOwner` runs the whole paid form up to the final press. What the screens claim is then
 * compared with the rows in the database, above all that a fee is taken once or not at all.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';
import { loseAnswers } from '../support/line';
import { refuseNewPrice } from '../support/price';
import { answer, chargesFor, openAs, press, setTime, tapDay } from './support';

const app = openApp();
/**
 * They approve through the API. With the vote that `ananya_sri` gives on the page, the event gets
 * six approvals.
 */
const VOTERS = ['ritu_saxena', 'arjun_verma', 'aisha_rizvi', 'vikram_singh', 'neha_agarwal'];

const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();
// The calendar's button for the next month has the same name.
const next = (page: Page) => page.getByRole('button', { name: 'आगे', exact: true }).last().click();

async function openList(handle: string): Promise<Page> {
  const page = await openAs(app, handle, '/');
  await openModule(page, 'events');
  return page;
}

/**
 * Expects the form at the choice of a kind and leaves it on the step that also holds the calendar.
 * Callers therefore tap a day next, without pressing for another step.
 */
async function fillBasics(page: Page, title: string) {
  await choose(page, 'संगीत');
  await next(page);
  await page.getByLabel('इवेंट का नाम').fill(title);
  await page.getByRole('textbox', { name: 'पता', exact: true }).fill('7, कमला नेहरू रोड');
  await press(page, /^किस मोहल्ले में/);
  await page.getByRole('dialog').getByText('कटरा', { exact: true }).click();
}

async function addPhoto(page: Page) {
  const photo = 'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg';
  await chooseFiles(page.getByRole('button', { name: 'गैलरी', exact: true }), photo);
}

test("a scout's three evenings are voted live, and somebody else finds them, answers, pays once and comments", async () => {
  const title = 'कव्वाली की तीन रातें';
  const scout = await openList('resident');
  await press(scout, /में पोस्ट करें/);
  await press(scout, /^किसी और का इवेंट/);
  await fillBasics(scout, title);
  await choose(scout, 'लगातार दिन');
  // For days in a row, only the first and the last are tapped. Days 2 and 4 stand for days 2, 3
  // and 4, the three evenings counted below.
  await tapDay(scout, 2);
  await tapDay(scout, 4);
  await setTime(scout, /^शुरू/, '10', 'दोपहर बाद (PM)');
  // 2 in the morning is earlier on the clock than 10 at night, so the end has to fall on the
  // following day. Each evening then lasts four hours.
  await setTime(scout, /^खत्म/, '2', 'सुबह (AM)');
  await scout.getByText('रात 10 – रात 2 रोज़ (3 दिन)').waitFor();
  await expectAccessible(scout);
  await next(scout);
  await addPhoto(scout);
  await next(scout);
  await scout.getByLabel('फ़ोन', { exact: true }).fill('5550100123');
  await next(scout);
  await press(scout, 'इवेंट पोस्ट करें');
  await press(scout, 'मैंने समझ लिया, आगे बढ़ें');
  await scout.getByText('पहले आपके शहर के लोग इसे जाँचेंगे').waitFor();

  const id = (await sql('select id from events where title = $1', title))[0]?.id;
  // The start is turned into India's time inside the query, so the result does not depend on the
  // time zone of the connection. Start and length together would reveal an end put on the wrong
  // day.
  const evenings = await sql(
    `select (starts_at at time zone 'Asia/Kolkata')::time::text as start, (ends_at - starts_at)::text as length
      from event_occurrences where event_id = $1`,
    id,
  );
  expect(evenings).toEqual(Array(3).fill({ start: '22:00:00', length: '04:00:00' }));

  // Done before the page is opened, as the vote is pressed without any step for it. The scout went
  // through the same notice on screen while posting.
  await (await app.backend.as('ananya_sri@nuvato.test')).rpc('reward_program_acknowledge', { p_version: 1 });
  const first = await openAs(app, 'ananya_sri', `/events/${id}`);
  await press(first, 'सही है');
  await first.getByText('समीक्षा जारी').waitFor();
  for (const name of VOTERS) {
    const voter = await app.backend.as(`${name}@nuvato.test`);
    await voter.rpc('reward_program_acknowledge', { p_version: 1 });
    await voter.rpc('event_cast_review', { p_event_id: id, p_vote: 'approve' });
  }
  const poster = await app.backend.as('resident@nuvato.test');
  // The last of the three is the one that both tabs have to show after the unlock, next to the
  // address.
  for (const body of ['पहला', 'दूसरा', 'दरी साथ लाएँ'])
    await poster.rpc('event_add_comment', { p_event_id: id, p_body: body });

  const finder = await openList('sunita_yadav');
  await press(finder, 'सभी मोहल्ले');
  await finder.getByRole('radio', { name: /^कटरा/ }).click();
  await press(finder, 'हर तरह के');
  await choose(finder, 'संगीत');
  await finder
    .getByRole('button', { name: new RegExp(title) })
    .first()
    .click();
  await finder.getByRole('checkbox', { name: 'जाएँगे', exact: true }).click();
  await finder.getByRole('checkbox', { name: 'जाएँगे', exact: true, checked: true }).waitFor();
  await finder.getByText('जाने वाले: 1').waitFor();
  // A second tab in the same browser context shares its storage, so it is the same person who is
  // signed in there.
  const tab = await finder.context().newPage();
  await tab.goto(`${app.url}/events/${id}`);
  const tabs = [finder, tab];
  for (const one of tabs) await press(one, 'सब अनलॉक करें (1 NC)');
  // Both tabs have been brought to the question first, and only then are both confirmed at once.
  // Confirming one after the other would let the second tab learn of the unlock before it pays.
  await Promise.all(tabs.map((one) => answer(one, '1 NC दें')));
  for (const one of tabs) for (const text of ['7, कमला नेहरू रोड', 'दरी साथ लाएँ']) await one.getByText(text).waitFor();
  // One entry of 1, although two tabs paid: the second payment must not leave a row of its own.
  expect(await chargesFor(app, title, 'contact_unlock')).toEqual([1]);

  await finder.getByLabel('कमेंट लिखें').fill('बच्चे आ सकते हैं?');
  await press(finder, 'भेजें');
  await finder.getByRole('heading', { name: 'कमेंट (4)' }).waitFor();
  await expectAccessible(finder);
});

/**
 * Lowers a wallet to `balance` by moving the surplus to the system's wallet: from 120 down to 49
 * it moves 71. A wallet that holds no more than that is left alone, so this cannot raise a
 * balance. The tests count the stored amounts as whole NC.
 */
const setBalance = (handle: string, balance: number) =>
  sql(
    `select ledger_move(gen_random_uuid()::text, wallet, system_wallet('ADMIN_NC'), balance_paise::int - $2, 'adjustment')
    from profiles, user_wallet(profiles.id) as wallet join wallets on wallets.id = wallet
    where handle = $1 and balance_paise > $2`,
    handle,
    balance,
  );

/** From the chooser to the last button, which have to name the same fee. */
async function fillAsOwner(handle: string, title: string, fee: number): Promise<Page> {
  await (await app.backend.as(`${handle}@nuvato.test`)).rpc('reward_program_acknowledge', { p_version: 1 });
  const page = await openList(handle);
  await press(page, /में पोस्ट करें/);
  // The fee is part of the pattern, so a chooser that quotes another price fails right here.
  await press(page, new RegExp(`^मेरा अपना इवेंट.*फ़ीस: ${fee} NC`));
  await fillBasics(page, title);
  await page.getByText('तारीख चुनें', { exact: true }).waitFor();
  await tapDay(page, 2);
  // Only the start is set. An end is not required, unlike in the scout's event, which gives both.
  await setTime(page, /^शुरू/, '7', 'दोपहर बाद (PM)');
  await next(page);
  await addPhoto(page);
  await next(page);
  // This is the step where the scout entered a phone number. The owner passes it with the field
  // empty.
  await page.getByText(`पोस्ट करने की फ़ीस: NC ${fee}`).waitFor();
  await next(page);
  await page.getByText(`वॉलेट से ${fee} NC कटेंगे`).waitFor();
  return page;
}

test('with 49 NC and a fee of 50 nothing is created, and the form stays', async () => {
  await setBalance('rahul_mishra', 49);
  const page = await fillAsOwner('rahul_mishra', 'गिटार की शाम', 50);
  await press(page, 'फ़ीस देकर पोस्ट करें');
  await page
    .getByRole('alertdialog')
    .getByText(/NC|क्रेडिट/)
    .first()
    .waitFor();
  // Turning the offer down must lead back to the filled form. The title on the page shows that
  // nothing typed was lost, and the query that no event was left behind unpaid.
  await answer(page, 'नहीं');
  await page.getByText('गिटार की शाम').waitFor();
  expect(await sql(`select id from events where title = 'गिटार की शाम'`)).toEqual([]);
  await expectAccessible(page);
});

test("the city's own price is quoted, shown and charged, once although the answer gets lost", async () => {
  await sql(`insert into app_fees (module, side, city_id, fee_nc) values ('events', 'list', 'prayagraj', 20)`);
  const page = await fillAsOwner('rahul_mishra', 'तबले की महफ़िल', 20);
  // The price rises from 20 to 35 while the form is open and still names 20. The press is handed
  // to `refuseNewPrice` as a function, and afterwards the last step has to show the new amount
  // before anything is paid.
  await sql(`update app_fees set fee_nc = 35 where module = 'events' and city_id = 'prayagraj'`);
  await refuseNewPrice(app, page, 35, () => press(page, 'फ़ीस देकर पोस्ट करें'));
  await page.getByText('वॉलेट से 35 NC कटेंगे').waitFor();
  await loseAnswers(page, '**/rpc/event_create_owner');
  await press(page, 'फ़ीस देकर पोस्ट करें');
  await answer(page, 'ठीक है');
  await page.unroute('**/rpc/event_create_owner');
  // The same form is sent a second time, now with its answer getting through. One charge of 35
  // must remain: two would mean that the repeat was taken for a new event, and 20 that the old
  // price was used.
  await press(page, 'फ़ीस देकर पोस्ट करें');
  await page.getByText('पहले आपके शहर के लोग इसे जाँचेंगे').waitFor();
  expect(await chargesFor(app, 'तबले की महफ़िल', 'posting_fee')).toEqual([35]);
  await expectAccessible(page);
});
