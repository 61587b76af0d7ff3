/*
 * Follows an admin and two newcomers through a town that starts out empty, on an installation made
 * for this run and removed after it. The newcomers post in the modules, the admin decides what too
 * few could vote on, and then one finds, buys and asks while the other sells and answers. The
 * three pages and the database are shared by all the tests, and titles built from a newcomer's
 * name link a post to the later steps that look for it. Where time has to pass, the tests move
 * dates in the database and run the jobs by hand. If PICTURES is set, screenshots are kept at
 * several stages.
 */
import { rmSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';
import { newInstallation } from '../../backend/local/testing';
import { goTo } from '../admin/support';
import { answer, press } from '../profile/support';
import { agree } from '../rentals/dealSupport';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload, tellWhatShows } from '../support/app';
import { openModule } from '../support/home';
import { goHome, openNotice, reachLevel1, search, signUp, startPost, takeStep } from './people';
import { postEvent, postForSale, postJob, postPlace, postRental } from './posts';

// A town that lists no neighbourhoods, on an installation as an operator makes it: no demo, no moderator, nobody else. Told in
// order: each test goes on where the one before it has stopped.
const installation = newInstallation();
const app = openApp(undefined, installation);
const LONG = { timeout: 420_000 };
/**
 * Names no neighbourhood, as the town has none to choose.
 */
const HOME = { typed: 'बलिया', city: /^बलिया/ };
const PASSWORD = 'Sangam#2024';
const QUESTION = 'रात में दवा की कौन सी दुकान खुली रहती है?';
/**
 * A folder for screenshots, from the environment. Without it look() returns at once and the run is
 * shorter.
 */
const PICTURES = process.env.PICTURES;

let admin: Page;
let kamla: Page;
let ravi: Page;
const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;

/**
 * Once a test has failed, those after it are skipped, as they build on its posts and accounts.
 */
let hasStopped = false;
beforeAll(async () => {
  // All three start without a session, since no account exists yet that could be signed in.
  [admin, kamla, ravi] = [await app.open(), await app.open(), await app.open()];
});
afterAll(() => rmSync(installation, { recursive: true, force: true }));
beforeEach(({ skip }) => skip(hasStopped, 'the month stopped earlier'));
afterEach(async ({ task }) => {
  if (task.result?.state !== 'fail') return;
  hasStopped = true;
  for (const page of [admin, kamla, ravi]) await tellWhatShows(page.context());
});

/** Keeps what people see of Home and of each list, to look at. */
async function look(page: Page, when: string) {
  if (!PICTURES) return;
  await goHome(page);
  // Tall enough to catch much of Home in one picture. The usual height is put back below, before
  // the lists are opened.
  await page.setViewportSize({ width: 360, height: 2400 });
  // A fixed wait, since there is no single thing on these pages whose arrival would mean that all
  // is drawn.
  await page.waitForTimeout(3000);
  await page.screenshot({ path: `${PICTURES}/${when}-home.png` });
  await page.setViewportSize({ width: 360, height: 640 });
  for (const module of ['discover', 'events', 'rentals', 'market', 'jobs', 'news'] as const) {
    // Goes back to Home in each round, because that is where the modules are opened from.
    await goHome(page);
    await openModule(page, module);
    await page.waitForTimeout(3000);
    await page.screenshot({ path: `${PICTURES}/${when}-${module}.png` });
  }
}

test('an admin is made, and two newcomers come to a town with nothing in it', LONG, async () => {
  // As docs/hosting.md has the operator do it.
  await sql(
    `update public.app_config set value = jsonb_build_array($1::text || '/files', $1 || '/storage/v1/object/public')
    where key = 'upload_addresses'`,
    app.backend.url,
  );
  // The admin signs up like anyone else. The rights are given by the update after it, which needs
  // her row to exist.
  await signUp(app, admin, { name: 'मीरा', handle: 'meera', email: 'meera@example.com', password: PASSWORD }, HOME);
  await sql(`update public.profiles set is_admin = true
    where id = (select id from auth.users where email = 'meera@example.com')`);
  await signUp(app, kamla, { name: 'कमला', handle: 'kamla', email: 'kamla@example.com', password: PASSWORD }, HOME);
  await reachLevel1(kamla, 'कमला', '5550009001', '277001');
  await signUp(app, ravi, { name: 'रवि', handle: 'ravi', email: 'ravi@example.com', password: PASSWORD }, HOME);
  await reachLevel1(ravi, 'रवि', '5550009002', '277001');
  await look(ravi, 'nothing');
});

/** Each of the two posts once in every module, and says something. What they sell is seen at once. */
async function postEverywhere(page: Page, name: string) {
  // No area is passed, and the helpers have to get through the forms without one. The name makes
  // the titles differ between the two, so 'कमला' gives 'कमला की चाय'.
  await postPlace(page, `${name} की चाय`);
  await postEvent(page, `${name} के भजन`);
  await postRental(page, `${name} का हारमोनियम`);
  await press(page, 'बाद में');
  await postForSale(page, `${name} की सितार`);
  await press(page, 'बढ़िया, धन्यवाद!');
  await postJob(page, `${name} के घर बोर्ड लगाना है`);
  await goHome(page);
  await press(page, 'विचार साझा करें');
  // Sought by name, and its button within it, so that nothing on Home behind it is pressed.
  const composer = page.getByRole('dialog', { name: 'विचार साझा करें' });
  await composer.getByRole('textbox').fill(`${name} को यहाँ अच्छा लगा`);
  await composer.getByRole('button', { name: 'पोस्ट करें', exact: true }).click();
  await answer(page, 'आपकी पोस्ट लग गई', 'ठीक है');
}

test('the first of them posts in every module, without being asked for a neighbourhood', LONG, async () => {
  await postEverywhere(kamla, 'कमला');
  await look(ravi, 'one');
});

test('the second does too, and is told at once why another post must wait, or is too dear', LONG, async () => {
  await postEverywhere(ravi, 'रवि');
  // He added a place moments ago in postEverywhere, so this second one meets the waiting time,
  // given in minutes.
  await startPost(ravi, /^जगह जोड़ें/);
  await ravi.getByText(/मिनट बाद/).waitFor();
  // So is what they can't pay, with the ways out of that.
  await press(ravi, /मेरी अपनी जगह/);
  // The price is fixed in the pattern, while his balance may be any number.
  await ravi.getByText(/^इसकी कीमत 100 NC है, और आपके पास \d+ NC हैं/).waitFor();
  await ravi.getByRole('button', { name: 'लेवल 2 वेरिफ़ाई करें: 100 NC पाएँ' }).waitFor();
  await expectAccessible(ravi);
  if (PICTURES) await ravi.screenshot({ path: `${PICTURES}/short.png` });
  await press(ravi, 'मुफ़्त में डालें');
  // The message about the price must go once the free way is chosen.
  await ravi.getByText(/^इसकी कीमत 100 NC/).waitFor({ state: 'detached' });
});

test('too few can vote; the admin hears of what waits, and decides it', LONG, async () => {
  // Ends the voting for all places and events at once, rather than waiting for it.
  await sql(`update places set review_deadline = now()`);
  await sql(`update city_events set review_window_end = now()`);
  // The order matters: the first two jobs close the votes that have run out, and the third then
  // tells the admin of what is left to decide.
  for (const job of ['expire_place_reviews', 'expire_event_reviews', 'tell_admins_what_waits'])
    await app.backend.runJob(job);
  await openNotice(kamla, /कमला की चाय: अब फ़ैसला हमारी टीम करेगी/);
  await kamla.getByText('हमारी टीम के पास').first().waitFor();

  await openNotice(admin, /\d मामले फ़ैसले का इंतज़ार कर रहे हैं/);
  await goTo(admin, 'Review');
  // Taken one at a time, so the button reads 'Approve 1' in each round. The form must be gone
  // before the next title is ticked.
  for (const title of ['कमला की चाय', 'रवि की चाय', 'कमला के भजन', 'रवि के भजन']) {
    await admin.getByRole('checkbox', { name: `Select ${title}` }).click();
    await press(admin, 'Approve');
    const reason = admin.getByRole('textbox', { name: 'Reason (recorded in the audit log)' });
    await reason.fill('I went there');
    await press(admin, 'Approve 1');
    await reason.waitFor({ state: 'detached' });
  }
  // Two places and two events make four rows. A plain union would fold equal rows into one, so
  // union all is needed to count them.
  expect(await sql(`select status from places union all select status from city_events`)).toEqual(
    Array(4).fill({ status: 'live' }),
  );
  await look(ravi, 'two');
});

test('the other finds, buys, asks and answers', LONG, async () => {
  for (const found of ['कमला की चाय', 'कमला के भजन', 'कमला का हारमोनियम']) {
    await search(ravi, found);
    await ravi.getByRole('heading', { name: found }).waitFor();
  }
  // He sells a sitar too, so the word alone finds both; the full title picks hers.
  await search(ravi, 'सितार', 'कमला की सितार');
  await press(ravi, /^चैट \(/);
  await agree(ravi);
  await press(ravi, 'ऑफ़र दें');
  await press(ravi, 'ऑफ़र भेजें');
  await agree(ravi);
  await answer(ravi, '');
  // She is on level 1, which answers offers in the list.
  await ravi.getByText('ऑफ़र बना').waitFor();
  await expectAccessible(ravi);
  await ravi.getByRole('dialog').getByRole('button', { name: 'बंद करें' }).first().click();
  await ravi.getByRole('dialog').waitFor({ state: 'detached' });
  await openNotice(kamla, /नया ऑफ़र/);
  // The third argument is the question that follows and the button that confirms it.
  await takeStep(kamla, 'मंज़ूर करें', ['यह ऑफ़र मंज़ूर करें?', 'मंज़ूर करें']);
  await answer(kamla, 'ऑफ़र मंज़ूर हुआ');
  // Also proves that there was just one offer, as a second would add a row.
  expect(await sql('select status from marketplace_offers')).toEqual([{ status: 'accepted' }]);

  await goHome(ravi);
  await press(ravi, 'स्थानीय लोगों से पूछें');
  const question = ravi.getByRole('dialog', { name: 'स्थानीय लोगों से पूछें' });
  await question.getByRole('textbox').fill(QUESTION);
  await question.getByRole('button', { name: 'पूछें', exact: true }).click();
  await answer(ravi, 'आपका सवाल पोस्ट हो गया', 'ठीक है');
  await goHome(kamla);
  // Her page was open before the question was asked, so it is loaded again to fetch it.
  await reload(kamla);
  await kamla.setViewportSize({ width: 360, height: 3500 });
  // Goes from the question's text to the element around it, so that the button pressed belongs to
  // this question and not to another post. The tall window above makes room for the feed down to
  // it.
  await kamla.getByText(QUESTION).locator('..').getByRole('button', { name: 'जवाब दें' }).click();
  const answers = kamla.getByRole('dialog', { name: 'लोगों के कमेंट' });
  await answers.getByRole('textbox').fill('स्टेशन के सामने वाली।');
  await answers.getByRole('button', { name: 'भेजें' }).click();
  await answers.getByText('स्टेशन के सामने वाली।').waitFor();
  await goHome(ravi);
  // The asker's page needs the same reload before the answer can be looked for.
  await reload(ravi);
  await ravi.setViewportSize({ width: 360, height: 3500 });
  await ravi.getByText(QUESTION).locator('..').getByRole('button', { name: 'जवाब दें' }).click();
  await ravi.getByRole('dialog', { name: 'लोगों के कमेंट' }).getByText('स्टेशन के सामने वाली।').waitFor();
});
