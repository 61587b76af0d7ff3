/*
 * Plays whole sign-ups in the browser, and the places where they can break off: a closed app, a
 * lost network, a taken username, a refused column. The helpers each cover one stretch of the
 * wizard, from the address through name, city and password to the code from the mail, so a test
 * can step in between two of them. signUp stops while the code is waiting, typeCode hands it in,
 * and welcome waits for the first screen after that. What was really saved is then read from the
 * database.
 */
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';

const app = openApp();

const inMode = (uiMode: 'full' | 'easy') => ({ '@nuvato_a11y_v1': JSON.stringify({ uiMode, easyOffered: true }) });
/** Hindi is what every phone begins with. */
const openPhone = (kept = {}) => app.open('/', { ...inMode('full'), ...kept });

/**
 * Shared by all tests here, so addresses and usernames do not repeat. Names such as kamla_3 are
 * built from the current count, so newAddress has to be called before the name is put together.
 */
let people = 0;
const newAddress = () => `person${++people}@example.com`;

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const type = (page: Page, field: string | RegExp, text: string) =>
  page.getByRole('textbox', { name: field }).fill(text);

/**
 * Goes from the first screen to the first step of the wizard. The patterns allow for the wording
 * of both display modes, as in the other helpers.
 */
async function openWizard(page: Page, email: string) {
  await press(page, /^(लॉग इन|साइन इन करें)$/);
  await type(page, 'ईमेल', email);
  await press(page, /^आगे बढ़ें$/);
  await press(page, /मेरा खाता बनाएँ|सेटअप पूरा करें/);
}

/**
 * The birthday is picked as year, month and day, one after the other. These presses make 15 August
 * 1984, which the first test finds again as 1984-08-15.
 */
async function fillIdentity(page: Page, handle: string) {
  await type(page, 'आपका नाम', 'कमला देवी');
  await type(page, 'यूज़रनेम', handle);
  await press(page, /^जन्म (तिथि|की तारीख)/);
  await press(page, '1984');
  await press(page, 'अगस्त');
  await press(page, '15');
  await press(page, /^आगे बढ़ें$/);
}

/**
 * Types only the beginning of the city's name, which must be enough to find it. The neighbourhood
 * pressed here is stored as katra.
 */
async function pickCity(page: Page) {
  await press(page, 'अपना शहर चुनें');
  const cities = page.getByRole('dialog');
  await cities.getByRole('textbox').fill('प्रयाग');
  await cities.getByRole('button', { name: 'प्रयागराज' }).click();
  await press(page, 'कटरा');
  await press(page, /^आगे बढ़ें$/);
}

/**
 * Gives the first match in the newest mail, or an empty text if there is no mail or no match. One
 * test relies on the latter to show that a mail has no link.
 */
async function inLastMail(email: string, wanted: RegExp) {
  const mail = (await app.backend.mails(email)).at(-1);
  return wanted.exec(mail?.text ?? '')?.[0] ?? '';
}
const codeFor = (email: string) => inLastMail(email, /\d{8}/);
const linkFor = (email: string) => inLastMail(email, /https?:\/\/\S+/);

/**
 * Fits "verification code" as well as "code" alone, but no longer label that merely contains the
 * word.
 */
const CODE = /^(सत्यापन )?कोड$/;
async function typeCode(page: Page, email: string) {
  await type(page, CODE, await codeFor(email));
  // Bound only at its end, so it fits the button of either mode, whatever comes before "finish".
  await press(page, /पूरा करें$/);
}

/** Up to the code that waits in the mailbox. */
async function signUp(page: Page, email: string, handle: string) {
  await openWizard(page, email);
  await answer(page, handle);
}
/**
 * Kept apart from openWizard, so that the first test can add a photo in between.
 */
async function answer(page: Page, handle: string) {
  await fillIdentity(page, handle);
  await pickCity(page);
  await choosePassword(page);
}
/**
 * Returns only when the code field is there, so callers can then look for the code in the mailbox.
 */
async function choosePassword(page: Page) {
  await type(page, 'पासवर्ड बनाएँ', 'Sangam#2024');
  await press(page, /^(सत्यापन कोड भेजें|मुझे कोड भेजें)$/);
  await page.getByRole('textbox', { name: CODE }).waitFor();
}

/**
 * The button for skipping is the sign that the sign-up is over and the welcome has begun.
 */
const welcome = (page: Page) => page.getByRole('button', { name: 'छोड़ें' }).waitFor();

/** Somebody who has confirmed an address, and no more. */
async function newcomer(email: string) {
  // Goes past the app: a client asks for a code and confirms it, which leaves a signed-in account
  // that has answered nothing in the wizard.
  const person = app.backend.guest();
  await person.auth.signInWithOtp({ email });
  await person.auth.verifyOtp({ email, token: await codeFor(email), type: 'email' });
  return person;
}

/**
 * The date of birth is also fetched as text, so it can be compared as a plain date. An address
 * without a profile gives an empty list, and the length of the list counts in the comparisons.
 */
const profileOf = async (email: string) => {
  const { rows } = await app.backend.db.query(
    `select profiles.*, dob::text as born from profiles join auth.users using (id) where email = $1`,
    [email],
  );
  return rows;
};

/**
 * Gives undefined as long as there is no wallet, so a caller that tries repeatedly simply goes on.
 */
const creditsOf = async (email: string) => {
  const { rows } = await app.backend.db.query(
    'select balance_paise from auth.users join wallets on wallets.id = user_wallet(users.id) where email = $1',
    [email],
  );
  return rows[0]?.balance_paise;
};

// The first case starts with an empty storage, so full mode is what the app takes by itself,
// unlike in openPhone.
test.each([
  ['full', {}],
  ['easy', inMode('easy')],
])('a new person signs up, gets to the main screen, and is never asked again (%s mode)', async (_, kept) => {
  const page = await app.open('/', kept);
  const email = newAddress();
  await openWizard(page, email);
  // The wait for the file chooser has to begin before the press that opens it.
  const choosing = page.waitForEvent('filechooser');
  await press(page, 'फ़ोटो जोड़ें');
  await (await choosing).setFiles('assets/icon.png');
  await page.getByRole('button', { name: 'फ़ोटो बदलें' }).waitFor();
  await answer(page, `kamla_${people}`);
  // The credits of the welcome are lost on a weak line, and come later.
  await page.route('**/grant_verification_bonus', (route) => route.abort(), { times: 1 });
  // One read of the profile breaks as well, and only one: the sign-up has to reach the welcome all
  // the same.
  await page.route(/my_profile.*select=home_neighborhood_id/, (route) => route.abort(), { times: 1 });
  await typeCode(page, email);
  await welcome(page);
  // The one name that was typed must arrive whole and also split into first and last name. Columns
  // that are not listed here are not compared.
  expect(await profileOf(email)).toMatchObject([
    {
      handle: `kamla_${people}`,
      full_name: 'कमला देवी',
      first_name: 'कमला',
      last_name: 'देवी',
      born: '1984-08-15',
      home_city_id: 'prayagraj',
      preferred_language: 'hi',
      signup_method: 'email_otp',
      onboarding_completed: true,
      email_verified: true,
      avatar_url: expect.stringContaining('/profile-photos/'),
    },
  ]);

  await press(page, 'छोड़ें');
  await press(page, /^सहेजें|^सेव/);
  await page.getByRole('dialog').getByRole('button', { name: 'छोड़ें' }).click();
  // The first request for the credits was cut off, so the balance is read repeatedly until the
  // later one has brought them.
  await vi.waitFor(async () => expect(await creditsOf(email)).toBe(30));
  await page.getByRole('button', { name: 'शहर: प्रयागराज' }).waitFor();
  // The guide has brought a part of this sheet's code, and not the rest.
  await press(page, 'पोस्ट करें');
  await page.getByRole('dialog').getByRole('button', { name: /बेचें/ }).waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'बंद करें' }).first().click();
  await reload(page);
  await page.getByRole('button', { name: 'शहर: प्रयागराज' }).waitFor();
  // The label of the first step would be here if the wizard had come back after the reload.
  expect(await page.getByText('चरण 1').count()).toBe(0);
});

test('a username is for good, so nobody is given one: they are asked', async () => {
  const page = await openPhone();
  await press(page, 'खाता बनाएँ');
  await type(page, 'आपका नाम', 'कमला देवी');
  // The name and the address are filled in, and the username is left out on purpose. The app must
  // ask for it and must not propose one, so the field is still empty at the end.
  await type(page, 'ईमेल', newAddress());
  await press(page, /^आगे बढ़ें$/);
  await page.getByText('कम से कम 3 अक्षर का यूज़रनेम चुनें।').waitFor();
  expect(await page.getByRole('textbox', { name: 'यूज़रनेम' }).inputValue()).toBe('');
});

test('a guest’s city stands there, the way on stays in sight, and the end is what was wanted', async () => {
  const page = await openPhone();
  await press(page, 'अभी छोड़ें');
  // The city is chosen while still a guest. The wizard has to take it over, which is why pickCity
  // is not called in this test.
  await page.getByRole('button', { name: 'शहर चुनें', exact: true }).click();
  const cities = page.getByRole('dialog');
  await cities.getByRole('textbox').fill('प्रयाग');
  await cities.getByRole('button', { name: 'प्रयागराज' }).click();
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  const email = newAddress();
  await openWizard(page, email);
  await fillIdentity(page, 'sangam_wali');
  await page.getByText('प्रयागराज', { exact: true }).waitFor();
  await page.getByRole('button', { name: 'कटरा' }).waitFor();
  // The lower edge of the button has to lie above 640 pixels: a top of 580 and a height of 48 give
  // 628 and pass. A button that is not visible has no box, and the comparison fails.
  const next = await page.getByRole('button', { name: /^आगे बढ़ें$/ }).boundingBox();
  expect(next && next.y + next.height).toBeLessThan(640);
  await expectAccessible(page);

  // No neighbourhood has been pressed, so this also shows that the step can be left without one.
  await press(page, /^आगे बढ़ें$/);
  await choosePassword(page);
  await typeCode(page, email);
  await press(page, 'छोड़ें');
  await press(page, /^सहेजें|^सेव/);
  // The sign-up began with a press on the wallet, so it has to end there and not on the main
  // screen.
  await page.getByRole('heading', { name: 'वॉलेट', exact: true }).waitFor();
});

test('an app that ends while its owner looks for the code goes on where it was', async () => {
  const first = await openPhone();
  const email = newAddress();
  await signUp(first, email, `kamla_${people}`);
  await first.close();

  // A new page in the same context finds the storage of the closed one, like an app that is
  // started again on the same phone.
  const page = await first.context().newPage();
  await page.goto(app.url);
  await press(page, 'खाता बनाएँ');
  await typeCode(page, email);
  // The password has to be chosen again, while the username and the neighbourhood are not asked
  // for: the check below finds them as they were typed before the app was closed.
  await type(page, 'पासवर्ड बनाएँ', 'Sangam#2024');
  await press(page, 'सेव करें और पूरा करें');
  await welcome(page);
  expect(await profileOf(email)).toMatchObject([{ handle: `kamla_${people}`, home_neighborhood_id: 'katra' }]);
  await expectAccessible(page);
});

test('who quits after the code finds the same account finished on coming back', async () => {
  const first = await openPhone();
  const email = newAddress();
  await signUp(first, email, `kamla_${people}`);
  // Every request to the profile fails from here on, so the code is accepted but the answers
  // cannot be saved.
  await first.route('**/rest/v1/my_profile*', (route) => route.abort());
  await typeCode(first, email);
  await first.getByText(/आपकी जानकारी सेव नहीं हो सकी|इंटरनेट देखें और फिर कोशिश करें/).waitFor();
  // The account and its profile exist by now, but the profile is not finished. This is the state
  // in which the person leaves.
  expect(await profileOf(email)).toMatchObject([{ onboarding_completed: false }]);
  await first.close();

  // The blocked route belonged to the closed page, so this one reaches the profile again.
  const page = await first.context().newPage();
  await page.goto(app.url);
  // Nothing is typed or pressed on the new page: the app has to save the kept answers by itself.
  await welcome(page);
  expect(await profileOf(email)).toMatchObject([
    { handle: `kamla_${people}`, full_name: 'कमला देवी', home_city_id: 'prayagraj', onboarding_completed: true },
  ]);
  await expectAccessible(page);
});

test('two people who race for one username: one has it, the other is asked once', async () => {
  // Counts up by itself, because the name is needed before the two addresses are made.
  const handle = `ganga_${++people}`;
  const emails = [newAddress(), newAddress()];
  const pages = await Promise.all(emails.map(() => openPhone()));
  // Both get as far as the code with the same username, so it is not yet reserved at that point.
  // The race begins only when the two codes are handed in together below.
  for (const [n, page] of pages.entries()) await signUp(page, emails[n] as string, handle);
  await Promise.all(pages.map((page, n) => typeCode(page, emails[n] as string)));

  // The page that shows the loss first decides the race. The same wait on the winner's page runs
  // into its time limit later, which the settled race ignores.
  const lost = await Promise.race(
    pages.map(async (page) => {
      await page.getByText(/आपका यूज़रनेम ले लिया गया|यह नाम किसी और ने ले लिया/).waitFor();
      return page;
    }),
  );
  await welcome(pages.find((page) => page !== lost) as Page);
  await press(lost, 'दूसरा यूज़रनेम चुनें');
  await lost.getByText(/यह यूज़रनेम ले लिया गया है|यह नाम किसी और का है/).waitFor();
  // Only the username is typed again. The two presses after it pass through both steps with the
  // other answers still in place.
  await type(lost, 'यूज़रनेम', `${handle}_2`);
  await press(lost, /^आगे बढ़ें$/);
  await press(lost, /^आगे बढ़ें$/);
  await press(lost, 'सेव करें और पूरा करें');
  await welcome(lost);
  const handles = (await Promise.all(emails.map(profileOf))).flat().map((profile) => profile.handle);
  // Sorted, because either of the two may have won; the shorter name comes first.
  expect(handles.sort()).toEqual([handle, `${handle}_2`]);
});

test('what the backend refuses is named, and all else is kept', async () => {
  const page = await openPhone();
  const email = newAddress();
  await signUp(page, email, `kamla_${people}`);
  const { db } = app.backend;
  // Takes away the rights to this single column, so the database refuses the neighbourhood while
  // the rest of the profile could still be saved.
  await db.query(
    'revoke insert (home_neighborhood_id), update (home_neighborhood_id) on my_profile from authenticated',
  );
  await typeCode(page, email);
  // The message has to name the neighbourhood as the answer that was refused.
  await page.getByRole('alertdialog').getByText('मोहल्ला').waitFor();
  // The right is back before the message is closed. The neighbourhood is still empty at the end,
  // so the app went on without it and did not send it again.
  await db.query('grant insert (home_neighborhood_id), update (home_neighborhood_id) on my_profile to authenticated');
  await press(page, 'ठीक है');
  await welcome(page);
  expect(await profileOf(email)).toMatchObject([
    { handle: `kamla_${people}`, home_city_id: 'prayagraj', home_neighborhood_id: null, onboarding_completed: true },
  ]);
  await expectAccessible(page);
});

test('a sign-in link after a sign-up that was left half-way leads to what is missing: the password', async () => {
  const first = await openPhone();
  const email = newAddress();
  await signUp(first, email, `kamla_${people}`);
  await first.close();
  // Opened late, a link in this mail would use up the code and sign nobody in.
  expect(await linkFor(email)).toBe('');

  const { auth } = app.backend.guest();
  // Confirms the address with the code outside the app, so the app on the phone knows nothing of
  // it. Only then is a sign-in link asked for, and that mail does have a link.
  await auth.verifyOtp({ email, token: await codeFor(email), type: 'email' });
  await auth.signInWithOtp({ email, options: { emailRedirectTo: app.url } });
  const page = await first.context().newPage();
  await page.goto(await linkFor(email));
  // The link does not sign in by itself; the app asks first.
  await press(page, 'हाँ, साइन इन करें');
  await page.getByText(/आपका ईमेल पुष्ट हो गया|अब अपना पासवर्ड सेव करें/).waitFor();
  // Differs from the password of the first attempt, so the sign-in at the end proves that this one
  // was saved.
  await type(page, 'पासवर्ड बनाएँ', 'Triveni#2024');
  await press(page, 'सेव करें और पूरा करें');
  await welcome(page);
  await app.backend.as(email, 'Triveni#2024');
  await expectAccessible(page);
});

test('without a network nothing is lost and nobody is told that a name is taken', async () => {
  const page = await openPhone();
  const phone = page.context();
  const email = newAddress();
  const offline = page.getByText('अभी इंटरनेट नहीं मिल रहा।');
  // Does one step offline, waits until no button is busy and the message is there, and then
  // restores the network. The message can be given, because a failed check of the username is
  // worded differently from the others.
  async function withoutNetwork(pressed: () => Promise<void>, said = offline) {
    await phone.setOffline(true);
    await pressed();
    // The field's own check may have said so before the press did: that one must find no network, too.
    await page.locator('[role=button][aria-busy=true]').first().waitFor({ state: 'detached' });
    await said.waitFor();
    await phone.setOffline(false);
  }

  await openWizard(page, email);
  await page.getByRole('textbox', { name: 'आपका नाम' }).waitFor();
  await withoutNetwork(() => fillIdentity(page, `kamla_${people}`), page.getByText('यूज़रनेम जाँच नहीं सके।'));
  // Pressing on is all that is needed after the network returns, so what was typed must still be
  // there.
  await press(page, /^आगे बढ़ें$/);
  await pickCity(page);
  // choosePassword cannot be used here: it waits for the code field, which does not come without a
  // network.
  await withoutNetwork(async () => {
    await type(page, 'पासवर्ड बनाएँ', 'Sangam#2024');
    await press(page, /कोड भेजें$/);
  });
  await press(page, /कोड भेजें$/);
  await page.getByRole('textbox', { name: /कोड$/ }).waitFor();
  // The code is read from the mailbox by the test and not by the browser, so this works although
  // the phone is offline.
  await withoutNetwork(() => typeCode(page, email));
  await press(page, /^(जाँचें और )?पूरा करें$/);
  await welcome(page);
  expect(await profileOf(email)).toMatchObject([{ handle: `kamla_${people}`, full_name: 'कमला देवी' }]);
  await expectAccessible(page);
});

test('an account without a profile gets one, and another username if somebody was faster', async () => {
  const email = newAddress();
  const handle = `yamuna_${people}`;
  // The session of somebody who has only confirmed an address is put into the phone's storage, so
  // the app starts signed in but without a finished profile.
  const { data } = await (await newcomer(email)).auth.getSession();
  const page = await openPhone({ '@nuvato/session': JSON.stringify(data.session) });
  await page.getByText('चरण 1/2').waitFor();
  // The address is confirmed already and must not be changed here. There are two steps in all,
  // since neither a password nor a code is asked for on this way.
  expect(await page.getByRole('textbox', { name: 'ईमेल' }).isEditable()).toBe(false);
  // Going back would leave the setup, so the app asks first, and this person decides to go on.
  await press(page, 'पीछे जाएँ');
  await page.getByRole('alertdialog').getByRole('button', { name: 'सेटअप जारी रखें' }).click();

  await fillIdentity(page, handle);
  await page.getByText('चरण 2/2').waitFor();
  // Somebody else claims the username after it has passed the first step, and before this person's
  // answers are saved. Any earlier, the first step would have refused it.
  await (await newcomer(newAddress())).rpc('auth_claim_handle', { p_handle: handle });
  await pickCity(page);
  await press(page, 'दूसरा यूज़रनेम चुनें');
  await page.getByText(/यह यूज़रनेम ले लिया गया है|यह नाम किसी और का है/).waitFor();
  await type(page, 'यूज़रनेम', `${handle}_2`);
  // The first press leaves the step with the name, the second the one with the city, whose answer
  // is still there.
  await press(page, /^आगे बढ़ें$/);
  await press(page, /^आगे बढ़ें$/);
  await welcome(page);
  expect(await profileOf(email)).toMatchObject([{ handle: `${handle}_2`, home_neighborhood_id: 'katra' }]);
  await expectAccessible(page);
});

test('who has an account after all signs in to that one, without typing the address again', async () => {
  const page = await openPhone();
  await openWizard(page, newAddress());
  // The wizard was opened with a new address, which is now replaced by one that has an account.
  // Only here does the app find out that a sign-in is what is needed.
  await type(page, 'ईमेल', 'admin@nuvato.test');
  await fillIdentity(page, `kamla_${people}`);
  await press(page, 'साइन इन करें');
  // The address has to be on the sign-in screen already, so only the password is left to type.
  await page.getByText('admin@nuvato.test').waitFor();
  await type(page, 'पासवर्ड', 'Sangam#2024');
  await expectAccessible(page);
});
