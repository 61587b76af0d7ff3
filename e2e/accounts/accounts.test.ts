/*
 * Plays what happens to accounts that exist already: a password reset, the steps after a sign-up,
 * a missing home city and an outdated consent. A test puts its person into the wanted state in the
 * database or through a stored session, goes on through the Hindi labels, and checks the screen
 * and partly the rows. Three of the tests run once in each display mode with a different person,
 * which is why some labels are patterns with two wordings.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';

const app = openApp();

/** Once for somebody in full mode, and once for somebody else in easy mode. */
const inBothModes = (one: string, another: string) =>
  test.each([
    ['full', one],
    ['easy', another],
  ]);
/**
 * What the phone has stored before the app starts. The labels in these tests are found only
 * because the language is set to Hindi here.
 */
const kept = (uiMode: string) => ({
  '@nuvato_app_language': 'hi',
  '@nuvato_a11y_v1': JSON.stringify({ uiMode }),
});
/**
 * Adds a session to the stored settings, so the app opens signed in and no sign-in screen is
 * passed.
 */
const openAs = async (handle: string, uiMode: string) =>
  app.open('/', { ...kept(uiMode), ...(await app.sessionOf(`${handle}@nuvato.test`)) });

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true });
const homeCity = (page: Page, city: string) => page.getByRole('button', { name: `शहर: ${city}` });

/**
 * The text goes into the statement as it is, so it can set several columns at once, separated by
 * commas.
 */
const change = (handle: string, what: string) =>
  app.backend.db.query(`update profiles set ${what} where handle = '${handle}'`);

async function pickCity(page: Page, city: string) {
  await press(page, 'अपना शहर चुनें');
  const cities = page.getByRole('dialog', { name: 'अपना शहर चुनें' });
  await cities.getByRole('textbox').fill(city);
  await cities.getByRole('button', { name: city }).click();
}

/** Opens the app once more: it has nothing left to say, and its main screen can be used. */
async function reloadInPeace(page: Page, city: string) {
  // The wait begins before the reload, so a quick answer cannot be missed. Only after this answer
  // can the app know whether it has to ask for consent, so looking earlier would prove nothing.
  await Promise.all([page.waitForResponse('**/consent_get_my', { timeout: 30_000 }), reload(page)]);
  // Playwright clicks only what nothing else covers, so this press fails if a notice lies above
  // the main screen. The count below then shows that the picker is the only dialog.
  await homeCity(page, city).click();
  await page.getByRole('dialog', { name: 'अपना शहर चुनें' }).waitFor();
  expect(await page.getByRole('dialog').count()).toBe(1);
}

inBothModes('farheen_k', 'priya_pandey')(
  'a reset link works once, and the new password ends all other sessions (%s)',
  async (uiMode, handle) => {
    const email = `${handle}@nuvato.test`;
    // A session that begins before the reset, to show later that the reset has ended it.
    const elsewhere = await app.backend.as(email);
    const first = await app.open('/', kept(uiMode));
    await press(first, /^(लॉग इन|साइन इन करें)$/);
    await first.getByLabel('ईमेल').fill(email);
    await press(first, /^आगे बढ़ें$/);
    await press(first, /^(खाते तक पहुँच नहीं है\?|खाता नहीं खुल रहा)$/);
    // Typed with spaces and in capitals on purpose: the mail must still reach the plain address.
    await first.getByLabel('आपके खाते का ईमेल').fill(` ${email.toUpperCase()} `);
    await press(first, 'रीसेट लिंक भेजें');
    await first.getByText('भेज दिया।').waitFor();
    const link = /https?:\S+/.exec((await app.backend.mails(email)).at(-1)?.text ?? '')?.[0] ?? '';
    // The mail opens it in a tab of its own.
    const page = await first.context().newPage();

    const password = page.getByLabel('नया पासवर्ड', { exact: true });
    const save = async (text: string, again: string) => {
      await password.fill(text);
      await page.getByLabel(/^फिर से लिखें|^वही पासवर्ड फिर से/).fill(again);
      await press(page, 'पासवर्ड सेव करें');
    };
    // On a slow line people type before the app has heard all that it asked for.
    let answer = () => {};
    const isTyped = new Promise<void>((resolve) => {
      answer = resolve;
    });
    // Each request for the user waits here until answer() is called, which leaves time to type
    // before the app hears who it is.
    await page.route('**/auth/v1/user', (route) => isTyped.then(() => route.continue()));
    await page.goto(link);
    await password.fill('sangam');
    // The wait for the response is set up before answer() lets the request go, so the order in
    // this list matters.
    await Promise.all([page.waitForResponse('**/auth/v1/user'), answer()]);
    await press(page, 'पासवर्ड सेव करें');
    await page.getByText('पासवर्ड में ऊपर लिखी हर बात होनी चाहिए।').waitFor();
    // Neither the late answer nor the refused password may empty the field.
    expect(await password.inputValue()).toBe('sangam');

    // The second one ends in a space, which is enough to make the two differ.
    await save('Sangam#2024', 'Sangam#2024 ');
    await page.getByText('दोनों पासवर्ड एक जैसे नहीं हैं।').waitFor();
    await save('Sangam#2024', 'Sangam#2024');
    await press(page, /^आगे बढ़ें$/);
    // The new password was typed in one tab only, yet the tab that asked for the link must get to
    // the main screen as well.
    for (const tab of [page, first]) await homeCity(tab, 'प्रयागराज').waitFor();

    // The older session can no longer be renewed, the former password is refused, and the new one
    // signs in: as() would throw otherwise.
    expect((await elsewhere.auth.refreshSession()).error).toBeTruthy();
    await expect(app.backend.as(email)).rejects.toThrow('Invalid login credentials');
    await app.backend.as(email, 'Sangam#2024');
    // The used link first brings the question about changing the account. Only after a yes does
    // the app say that the link is spent.
    await page.goto(link);
    await page.getByRole('alertdialog', { name: 'किसी और खाते का लिंक' }).getByText('खाता बदलें').click();
    await page.getByRole('alertdialog', { name: 'यह लिंक अब काम नहीं करता' }).waitFor();
  },
);

inBothModes('rahul_mishra', 'juhi_singh')(
  'after the sign-up come the guide, the consent and the main screen, each once (%s)',
  async (uiMode, handle) => {
    // Starts with the table and ends in an open condition, so it fits after "delete from" and can
    // be extended with "and new_value" further down.
    const mine = `consent_records where user_id = (select id from profiles where handle = '${handle}')`;
    // Takes the account back to the moment after its sign-up, whatever it had been through before.
    await change(handle, 'onboarding_completed = false, welcome_guide_seen = false, home_city_id = null');
    await app.backend.db.query(`delete from ${mine}`);
    const page = await openAs(handle, uiMode);
    await press(page, /^आगे बढ़ें$/);
    await pickCity(page, 'लखनऊ');
    await press(page, /^आगे बढ़ें$/);

    for (const card of ['शुरुआत एक तोहफ़े से', 'पूरा शहर एक ही ऐप में', 'भरोसे के लोग']) {
      await heading(page, card).waitFor();
      await press(page, 'आगे');
    }
    await heading(page, 'आपकी जानकारी आपकी है').waitFor();
    await press(page, 'शुरू करें');

    // Marketing is switched on by hand, while the basic profile is on and locked. These two are
    // the only rows with a true new_value that the query below may find.
    await page.getByText('प्रचार और ऑफ़र की सूचनाएं').click();
    expect(await page.getByRole('switch', { name: 'बुनियादी प्रोफ़ाइल' }).isDisabled()).toBe(true);
    await press(page, 'सेव करके आगे बढ़ें');
    const guide = page.getByRole('dialog', { name: 'Nuvato कैसे काम करता है' });
    // Listens before the guide is finished, because the request may leave with the last press. A
    // request without a body gives the text "null", which simply does not match.
    const seen = page.waitForResponse((answer) => `${answer.request().postData()}`.includes('welcome_guide_seen'));
    // Four presses lead from the first slide to the fifth.
    for (let slide = 1; slide < 5; slide++) await guide.getByRole('button', { name: 'आगे', exact: true }).click();
    await guide.getByText('कुल संभव बोनस: 180 NC').waitFor();
    await guide.getByRole('button', { name: 'हो गया' }).click();
    await guide.waitFor({ state: 'detached' });
    // Without this wait the reload could overtake the saving, and the guide would come up a second
    // time.
    await seen;
    const { rows } = await app.backend.db.query(`select category from ${mine} and new_value order by id`);
    expect(rows).toEqual([{ category: 'basic_profile' }, { category: 'marketing' }]);
    await reloadInPeace(page, 'लखनऊ');
  },
);

inBothModes('sunita_yadav', 'rekha_devi')(
  'who has no home city is asked for it, and finds it again after a reload (%s)',
  async (uiMode, handle) => {
    await change(handle, 'home_city_id = null');
    const page = await openAs(handle, uiMode);
    await heading(page, /^(आपकी होम सिटी कौन-सी|आपका शहर कौन-सा) है\?$/).waitFor();
    await pickCity(page, 'प्रयागराज');
    await press(page, 'कटरा');
    await press(page, /^मेरा शहर (सहेजें|सेव करें)$/);
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await reloadInPeace(page, 'प्रयागराज');
    // The reload has shown only the city, so the neighbourhood is looked up in the database.
    const { rows } = await app.backend.db.query(`select home_neighborhood_id from profiles where handle = '${handle}'`);
    expect(rows).toEqual([{ home_neighborhood_id: 'katra' }]);
  },
);

test('who agreed to an older privacy notice is asked again, and is back where they were', async () => {
  // Without a condition this makes every consent in the database an old one, the resident's
  // included.
  await app.backend.db.query(`update consent_records set notice_version = 'v1'`);
  const page = await openAs('resident', 'full');
  const notice = heading(page, 'आपकी जानकारी, आपकी मर्ज़ी');
  // Not below the sheet that somebody has opened meanwhile.
  let answer = () => {};
  const isOpen = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/rpc/consent_get_my', (route) => isOpen.then(() => route.continue()));
  await homeCity(page, 'प्रयागराज').click();
  await page.getByRole('dialog').waitFor();
  answer();
  // That something stays away cannot be waited for, so the notice gets two seconds to appear
  // wrongly after the answer was let go.
  await page.waitForTimeout(2000);
  expect(await notice.count()).toBe(0);
  await page.keyboard.press('Escape');
  await notice.waitFor();
  // Keeps hold of this very element. Going back removes it and a new one with the same heading
  // follows, so only the element itself can tell the two apart.
  const closed = await notice.elementHandle();
  await page.goBack();
  // It comes again at once, perhaps before anybody has seen it gone.
  await page.waitForFunction((heading) => !heading?.isConnected, closed);
  await notice.waitFor();
  await press(page, 'सेव करके आगे बढ़ें');
  await homeCity(page, 'प्रयागराज').waitFor();
  await reloadInPeace(page, 'प्रयागराज');
  await expectAccessible(page);
});
