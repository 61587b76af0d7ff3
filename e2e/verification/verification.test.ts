/*
 * Walks people through verification in the browser: phone, address and city for level 1, ID and
 * selfie for level 2, then PAN, DigiLocker and the trust badges. The page does what a person does,
 * while SQL prepares and checks the rows and a moderator's client decides on requests. After such
 * a decision the page must be refreshed to show it. All tests share one backend and run in order,
 * so what one leaves in the database is there for the next.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openConsole } from '../admin/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { loseAnswers } from '../support/line';

const app = openApp();
/**
 * Relative to the folder that the tests are run from.
 */
const SAMPLES = 'backend/supabase/seed/files/verification-media/samples';

/**
 * A string must match the whole name, so that "सेव करें" doesn't also find "सेव करें और लेवल 1
 * चालू करें". A pattern may match a part.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();
/**
 * Runs any statement, updates too. Without a row it answers `{}`, so a caller that takes a column
 * gets `undefined` instead of an exception.
 */
const row = async (sql: string) => (await app.backend.db.query(sql)).rows[0] ?? {};

/**
 * Signs the person in before the app loads, then picks the screen by its route name from the
 * gallery's list.
 */
async function open(handle: string, route: string) {
  const page = await app.open('/gallery/screens', await app.sessionOf(`${handle}@nuvato.test`));
  await press(page, route);
  return page;
}

/**
 * Expects an alert with a single button, as a click on one of several would fail. It waits until
 * the alert is gone, so that the next step doesn't meet it.
 */
async function dismiss(page: Page, name: string) {
  const alert = page.getByRole('alertdialog', { name });
  await alert.getByRole('button').click();
  await alert.waitFor({ state: 'detached' });
}

/**
 * Chooses the document's photo, then the selfie, and agrees last. Inside the loop `row` is the
 * button's name and hides the SQL helper.
 */
async function takePhotos(page: Page, document: string) {
  const consent = page.getByRole('checkbox');
  for (const [row, file] of [
    [/^कैमरा खोलें: .*फ़ोटो/, document],
    [/^कैमरा खोलें: लाइव सेल्फ़ी/, 'selfie'],
  ] as const) {
    // Listens before the press, or a chooser that opens at once would be missed.
    const choosing = page.waitForEvent('filechooser');
    await press(page, row);
    const chooser = await choosing;
    // Measured while the chooser is open, and compared once the row's button is gone: the checkbox
    // may not move by a pixel in between.
    const place = await consent.boundingBox();
    await chooser.setFiles(`${SAMPLES}/${file}.png`);
    await page.getByRole('button', { name: row }).waitFor({ state: 'detached' });
    // Who taps on while the photo is still coming must not miss.
    expect(await consent.boundingBox()).toEqual(place);
  }
  await consent.click();
}

// One account goes the whole way, so each step relies on the one before: level 1, a refused
// document, an approved one, and then a level that is set back.
test('from level 0 to level 2, with a rejection on the way', async () => {
  const { id } = await row(`select id from profiles where handle = 'deepak_maurya'`);
  // Without a home city, the person has to choose one below.
  await row(`update profiles set home_city_id = null where id = '${id}'`);
  // What was paid for levels 1 and 2, in paise and in the order of the keys. It is null, not an
  // empty list, while nothing was paid.
  const bonuses = async () =>
    (
      await row(
        `select array_agg(amount_paise::int order by key) as paid from wallet_transactions where key ~ '^welcome_bonus:[12]:${id}'`,
      )
    ).paid;
  const moderator = await app.backend.as('moderator@nuvato.test');
  // Decides the pending request past the admin's screens, then refreshes the person's page, which
  // is to show the outcome.
  async function decide(p_approve: boolean, p_note?: string) {
    const request = await row(
      `select id from verification_level2_requests where user_id = '${id}' and status = 'PENDING'`,
    );
    // An error would otherwise come back as a value, and the test would fail only later, at a text
    // that never appears.
    await moderator
      .rpc('moderator_decide_level2_request', { p_request_id: request.id, p_approve, p_note })
      .throwOnError();
    await press(page, 'ताज़ा करें');
  }
  // Used for the first try, after the rejection and after the level was set back. Of the number
  // 0000 1111 9876 the page shows only the last four digits.
  async function sendDocument() {
    await page.getByLabel('आधार नंबर').fill('0000 1111 9876');
    await takePhotos(page, 'document');
    await press(page, 'वेरिफ़िकेशन के लिए जमा करें');
    await dismiss(page, 'जमा हो गया');
    await page.getByText('AADHAAR ····9876').waitFor();
  }

  const page = await open('deepak_maurya', 'VerifyAccount');
  await page.getByLabel('मोबाइल नंबर').fill('5550009001');
  await press(page, 'नंबर वेरिफ़ाई करें');
  await page.getByText('+915550009001 सेव हो गया।').waitFor();
  await dismiss(page, 'नंबर वेरिफ़ाई हो गया');

  await page.getByLabel('मकान और गली').fill('4, गंगा विहार');
  await page.getByLabel('पिनकोड', { exact: true }).fill('211002');
  // Refreshes while the address is typed but not saved; the check after the city is saved proves
  // that the text outlived both.
  await press(page, 'ताज़ा करें');
  await press(page, 'शहर चुनें');
  await page.getByText('मिल गया: प्रयागराज').waitFor();
  await expectAccessible(page);
  await press(page, 'प्रयागराज सेव करें');
  await dismiss(page, 'अपना शहर सेव हो गया');
  expect(await page.getByLabel('मकान और गली').inputValue()).toBe('4, गंगा विहार');
  await press(page, 'सेव करें और लेवल 1 चालू करें');
  await dismiss(page, 'आप लेवल 1 पर हैं');
  // The box is measured from the top of the window, so a `y` above 0 means that the next step's
  // top edge hasn't scrolled out above.
  const nextStep = await page.getByRole('button', { name: /^ID और सेल्फ़ी/ }).boundingBox();
  expect(nextStep?.y).toBeGreaterThan(0);
  expect(await bonuses()).toEqual([50]);

  await sendDocument();
  await decide(false, 'नंबर कटा हुआ है।');
  await page.getByText('नंबर कटा हुआ है।', { exact: true }).last().waitFor();
  await expectAccessible(page);
  await sendDocument();
  await decide(true);
  await page.getByText('ID वेरिफ़ाइड — सब कुछ खुल गया').waitFor();
  // Waits for the answer of a second claim, which the refresh sends. Only then does the list prove
  // something: still 50 and 100, with neither paid twice.
  const claimedAgain = page.waitForResponse(/grant_verification_bonus/);
  await press(page, 'ताज़ा करें');
  await claimedAgain;
  expect(await bonuses()).toEqual([50, 100]);
  await page.getByText('AADHAAR ····9876').waitFor();
  await expectAccessible(page);

  // The approval was a mistake: the papers can be sent again.
  const desk = await openConsole(app, 'People');
  // A moderator's console, in a page of its own, puts the person back to level 1; the open page
  // learns of it by the refresh.
  await desk.getByPlaceholder('Search name, handle').fill('deepak_maurya');
  await desk.getByRole('button', { name: 'deepak_maurya@nuvato' }).click();
  await desk.getByPlaceholder('Level (0-3)').fill('1');
  await press(desk, 'Set Level');
  await desk.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await press(page, 'ताज़ा करें');
  await sendDocument();
});

test('who wants to post at level 0 is led from the locked step to the one that comes first', async () => {
  const page = await app.open('/', await app.sessionOf('rekha_devi@nuvato.test'));
  await press(page, 'पोस्ट करें');
  // With its lock, which comes a moment after the choices.
  await press(page, /^जगह जोड़ें.*लेवल 1/);
  await press(page, 'पहले अपना फ़ोन और ईमेल वेरिफ़ाई करें।');
  await page.getByLabel('मोबाइल नंबर').waitFor();
  await expectAccessible(page);
});

test('a surname that was left out can still be added, which moderators need', async () => {
  const surname = async () => (await row(`select last_name from profiles where handle = 'pooja_gupta'`)).last_name;
  // The seed's surname is taken away, while level 1 stays.
  await row(`update profiles set last_name = null where handle = 'pooja_gupta'`);
  const page = await open('pooja_gupta', 'VerifyAccount');
  await press(page, /^नाम और पता/);
  await page.getByText('लेवल 1 चालू है।').waitFor();
  // `count` doesn't wait, so the text above must have come first. The button is there only while
  // something is unsaved: it appears with the surname and goes after saving.
  expect(await page.getByRole('button', { name: 'सेव करें', exact: true }).count()).toBe(0);
  await page.getByLabel(/^सरनेम/).fill('Gupta');
  await press(page, 'सेव करें');
  await dismiss(page, 'आपकी जानकारी सेव हो गई');
  expect(await surname()).toBe('Gupta');
  await page.getByRole('button', { name: 'सेव करें', exact: true }).waitFor({ state: 'detached' });
});

test('a request that can’t be read shows the failure, not the form', async () => {
  const page = await app.open('/gallery/screens', await app.sessionOf('rajesh_pal@nuvato.test'));
  // Set before the screen opens, so that its first request already fails. The header lets the page
  // read the status from another origin; without it the browser would report a network error
  // instead.
  await page.route(/level2/, (route) =>
    route.fulfill({ status: 500, json: {}, headers: { 'access-control-allow-origin': '*' } }),
  );
  await press(page, 'VerifyAccount');
  const retry = page.getByRole('button', { name: /फिर/ });
  await retry.waitFor();
  expect(await page.getByLabel('आधार नंबर').count()).toBe(0);
  // From here on requests reach the backend, so the retry finds the request that was there all
  // along.
  await page.unroute(/level2/);
  await retry.click();
  await page.getByText('AADHAAR ····2203').waitFor();
});

/**
 * Goes by the wallet's withdrawal button, whose words depend on whether withdrawals are unlocked.
 */
async function openPanForm() {
  const page = await app.open('/', await app.sessionOf('swati_bajpai@nuvato.test'));
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await page
    .getByRole('button', { name: /निकालें|निकासी अनलॉक/ })
    .first()
    .click();
  await press(page, 'PAN जोड़ें');
  return page;
}

test('a PAN that another account holds is refused; the own one waits for three votes', async () => {
  const page = await openPanForm();
  // Small letters, a space and a hyphen must not hide that the number is taken.
  await page.getByLabel('आपका PAN').fill('zzzzz 1001-z');
  await takePhotos(page, 'pan');
  await press(page, 'वेरिफ़िकेशन के लिए जमा करें');
  await page.getByText('यह PAN किसी और Nuvato खाते पर वेरिफ़ाई है।').waitFor();
  await expectAccessible(page);

  // Only the number is typed anew: photos and consent must have outlasted the refusal.
  await page.getByLabel('आपका PAN').fill('ZZZZZ7007Z');
  await press(page, 'वेरिफ़िकेशन के लिए जमा करें');
  await dismiss(page, 'PAN जमा हो गया');
  const { id } = await row(`select id from pan_verification_requests where pan_number = 'ZZZZZ7007Z'`);
  await (await app.backend.as('moderator@nuvato.test')).rpc('moderator_vote_pan_request', {
    p_request_id: id,
    p_vote: 'approve',
  });
  await press(page, 'स्थिति ताज़ा करें');
  // One vote of three is 33.3 percent, given as 33.
  expect(await page.getByRole('progressbar', { name: '3 में से 1 जाँच पूरी' }).getAttribute('aria-valuenow')).toBe('33');
  await expectAccessible(page);
});

test('a PAN whose answer got lost on the way waits for its votes, and is not asked for again', async () => {
  // The test before left a request for this person, which would keep the form from being needed.
  // The dollar signs are Postgres quotes.
  await row(
    'delete from pan_verification_requests using profiles where profiles.id = user_id and handle = $$swati_bajpai$$',
  );
  const page = await openPanForm();
  await page.getByLabel('आपका PAN').fill('ZZZZZ7007Z');
  await takePhotos(page, 'pan');
  // The backend stores the request but the page never gets the answer, so it has to find out by
  // itself that the PAN was sent.
  await loseAnswers(page, '**/rpc/user_submit_pan_verification');
  await press(page, 'वेरिफ़िकेशन के लिए जमा करें');
  await page.getByRole('button', { name: 'स्थिति ताज़ा करें' }).waitFor();
  // Counted after the waiting state has appeared, when an error would stand beside it.
  expect(await page.getByRole('alert').count()).toBe(0);
});

test('asking for DigiLocker records a pending attempt, and a photo serves until it works', async () => {
  const page = await open('deepak_maurya', 'VerifyDigiLocker');
  await press(page, 'मुझे यह चाहिए');
  await dismiss(page, 'अनुरोध दर्ज हो गया');
  await page.getByText('इंतज़ार में').waitFor();
  await expectAccessible(page);
  await press(page, 'अपनी ID की फ़ोटो से वेरिफ़ाई करें');
  await page.getByRole('heading', { name: 'खाता वेरिफ़ाई करें' }).waitFor();
});

test('the badges and the sheet of ratings can be read out', async () => {
  const page = await app.open('/gallery/trust');
  await page.getByRole('img', { name: 'आधार: सत्यापित' }).waitFor();
  await press(page, 'Sheet');
  await page.getByRole('progressbar', { name: 'बातचीत' }).waitFor();
  await expectAccessible(page);
});
