/*
 * Takes guests and returning people through every way in that the sign-in screen offers here: a
 * code or link from the mail, a password, and Google, and then through links that carry tokens.
 * Many paths start at openGate, where a guest has pressed the wallet, so arriving at the wallet's
 * heading also proves that the app remembered the wish. Codes and links are read from the
 * backend's mailbox, and so only after the page has confirmed the sending.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { PASSWORD } from '../../backend/local/testing';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Looks only at the newest mail to this address and gives the first match in its text. An older
 * code is therefore out of reach once another mail has come.
 */
const inMailTo = async (email: string, wanted: RegExp) =>
  wanted.exec((await app.backend.mails(email)).at(-1)?.text ?? '')?.[0] ?? '';
const linkTo = (email: string) => inMailTo(email, /https?:\S+/);

/** A guest who has pressed the wallet and is asked to sign in first. */
async function openGate() {
  const page = await app.open();
  await press(page, 'अभी छोड़ें');
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await heading(page, 'जारी रखने के लिए साइन इन करें').waitFor();
  return page;
}
async function typeEmail(page: Page, email: string) {
  await page.getByLabel('ईमेल').fill(email);
  await press(page, 'आगे बढ़ें');
}
/**
 * Ends with the code field open and the mail sent. Without the wait for the confirmation, a caller
 * could read the mailbox too early.
 */
async function askForCode(email: string) {
  const page = await openGate();
  await press(page, 'लॉग इन');
  await typeEmail(page, email);
  await press(page, 'इसके बजाय मुझे कोड भेजें');
  await press(page, 'मुझे कोड भेजें');
  await page.getByText('कोड भेज दिया।').waitFor();
  return page;
}
async function typeCode(page: Page, code: string) {
  await page.getByLabel('ईमेल से मिला कोड').fill(code);
  await press(page, 'जाँचें और साइन इन करें');
}

test('the code from the mail leads to what was wanted, but not after five wrong ones', async () => {
  const email = 'rahul_mishra@nuvato.test';
  const page = await askForCode(email);
  // A function and not a value, because the code is read again after a new one has been sent.
  const codeIn = () => inMailTo(email, /\d{8}/);
  const locked = await codeIn();
  // Five codes that surely differ from the right one: it is raised by 1 to 5, starts over at
  // 100,000,000 and is filled up to eight digits. From 99999998 come 99999999, 00000000, 00000001
  // and so on.
  for (const code of [1, 2, 3, 4, 5].map((n) => String((Number(locked) + n) % 1e8).padStart(8, '0'))) {
    await typeCode(page, code);
    await page.getByText('यह कोड गलत है').waitFor();
  }
  // This is the right code, and it must be refused now because the five wrong ones have used it
  // up.
  await typeCode(page, locked);
  await page.getByText('यह कोड गलत है').waitFor();

  await press(page, 'नया कोड भेजें');
  await page.getByText('कोड भेज दिया।').waitFor();
  // The field has to be empty again, or the old digits would stand where the new code belongs.
  expect(await page.getByLabel('ईमेल से मिला कोड').inputValue()).toBe('');
  await typeCode(page, await codeIn());
  await heading(page, 'वॉलेट').waitFor();
  await expectAccessible(page);
});

test('the link in the mail opens a new tab, and both show what was wanted', async () => {
  const page = await askForCode('farheen_k@nuvato.test');
  // A tab in the same browser context shares the storage with the first page, which is how that
  // page can move on without a press of its own.
  const tab = await page.context().newPage();
  await tab.goto(await linkTo('farheen_k@nuvato.test'));
  await heading(tab, 'वॉलेट').waitFor();
  await heading(page, 'वॉलेट').waitFor();
  await expectAccessible(page);
});

test('a link that is opened on another phone says what to do, in the language of that phone', async () => {
  await askForCode('farheen_k@nuvato.test');
  // The link was asked for in Hindi, but this phone is set to English, and the message has to
  // follow the phone.
  const other = await app.open('/', { '@nuvato_app_language': 'en' });
  await other.goto(await linkTo('farheen_k@nuvato.test'));
  await other.getByRole('alertdialog', { name: 'This link does not work here' }).waitFor();
});

test('a link that is opened on a line that breaks says that another one is needed', async () => {
  const page = await askForCode('farheen_k@nuvato.test');
  // The link itself still opens; only the request that would exchange it for a session is cut off.
  await page.route('**/auth/v1/token*', (route) => route.abort());
  await page.goto(await linkTo('farheen_k@nuvato.test'));
  await page.getByRole('alertdialog', { name: 'यह लिंक अब काम नहीं करता' }).waitFor();
  await expectAccessible(page);
});

test('Google’s page leads back to what was wanted, also after a first change of mind', async () => {
  const page = await openGate();
  await press(page, 'लॉग इन');
  await press(page, 'Google से जारी रखें');
  // Cancelling has to lead back to a screen where the same button works again, with the wallet
  // still remembered.
  await press(page, 'रद्द करें · Cancel');
  await press(page, 'Google से जारी रखें');
  await page.getByRole('button', { name: 'resident@nuvato.test' }).click();
  await heading(page, 'वॉलेट').waitFor();
  await expectAccessible(page);
});

/**
 * Each way starts on the sign-in screen and ends when the proof has been handed in; what follows
 * is left to the test. The keys appear in the titles of the tests.
 */
const WAYS: Record<string, (page: Page, email: string) => Promise<void>> = {
  async password(page, email) {
    await typeEmail(page, email);
    await page.getByLabel('पासवर्ड', { exact: true }).fill(PASSWORD);
    await press(page, 'साइन इन करें');
  },
  async code(page, email) {
    await typeEmail(page, email);
    await press(page, 'इसके बजाय मुझे कोड भेजें');
    await press(page, 'मुझे कोड भेजें');
    await page.getByText('कोड भेज दिया।').waitFor();
    await typeCode(page, await inMailTo(email, /\d{8}/));
  },
  async google(page, email) {
    await press(page, 'Google से जारी रखें');
    await page.getByRole('button', { name: email }).click();
  },
};
test.each(Object.entries(WAYS))(
  'who comes back by %s before the account is deleted can keep it',
  async (_way, signIn) => {
    const email = 'resident@nuvato.test';
    // A request that is there already is set back to pending, so each of the three ways starts
    // from the same state.
    await app.backend.db.query(
      `insert into account_deletion_requests (user_id) select id from auth.users where email = $1
       on conflict (user_id) do update set status = 'pending'`,
      [email],
    );
    const page = await app.open();
    await press(page, 'लॉग इन');
    await signIn(page, email);
    const sheet = page.getByRole('dialog', { name: 'खाता हटने वाला है' });
    await sheet.waitFor();
    await expectAccessible(page);
    await press(page, 'खाता न हटाएँ');
    await page.getByRole('alertdialog').filter({ hasText: 'आपका खाता अब नहीं हटेगा।' }).getByRole('button').click();
    await sheet.waitFor({ state: 'detached' });
    // There is no condition in this query, so it also shows that no second request exists.
    const { rows } = await app.backend.db.query('select status from account_deletion_requests');
    expect(rows).toEqual([{ status: 'cancelled' }]);
  },
);

test('a line that breaks loses nothing', async () => {
  const page = await openGate();
  await press(page, 'लॉग इन');
  await page.getByLabel('ईमेल').waitFor();
  // The line breaks before the address is typed, so the address and the password are both entered
  // offline.
  await page.context().setOffline(true);
  await typeEmail(page, 'resident@nuvato.test');
  // Without a network the way to the password leads through the button with which people say that
  // they have an account already.
  await press(page, 'मेरा पहले से खाता है');
  await page.getByLabel('पासवर्ड', { exact: true }).fill(PASSWORD);
  await page.keyboard.press('Enter');
  await page.getByText('अभी इंटरनेट नहीं मिल रहा।').waitFor();
  await page.context().setOffline(false);
  // Nothing is typed again: the second Enter succeeds only if the address and the password are
  // still in place.
  await page.keyboard.press('Enter');
  await heading(page, 'वॉलेट').waitFor();
  await expectAccessible(page);
});

test('a link into another account asks before it replaces who is signed in', async () => {
  // What sessionOf gives is meant for the phone's storage, with the session as JSON text under its
  // first key.
  const sessionOf = async (email: string) => JSON.parse(Object.values(await app.sessionOf(email))[0] ?? '');
  const { access_token, refresh_token } = await sessionOf('farheen_k@nuvato.test');
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  const signedIn = () => page.evaluate(() => JSON.parse(localStorage['@nuvato/session']).user.email);
  const open = async (token: string) => {
    // Two addresses that differ only after the # do not make a browser load the page again. The
    // blank page in between forces a full start.
    await page.goto('about:blank');
    await page.goto(`${app.url}/auth/callback#${new URLSearchParams({ access_token: token, refresh_token })}`);
  };
  // The second token says that it is the resident's own, but nobody has signed it.
  const [head, , mark] = access_token.split('.');
  const { user } = await sessionOf('resident@nuvato.test');
  // A token has three parts: head, content and signature. This one keeps the first and the last
  // but names the resident in the middle, with an end one second after the start of 1970. The
  // signature no longer fits the content, so the app must ask here just as for the real token.
  const forged = [head, btoa(JSON.stringify({ sub: user.id, exp: 1 })), mark].join('.');
  for (const token of [access_token, forged]) {
    await open(token);
    await page.getByRole('alertdialog', { name: 'किसी और खाते का लिंक' }).waitFor();
    await press(page, 'नहीं, यहीं रहें');
    // Staying must leave the stored session as it was, for the real token and for the forged one.
    expect(await signedIn()).toBe('resident@nuvato.test');
  }
  await open(access_token);
  await press(page, 'खाता बदलें');
  // The session is replaced some time after the press, so the storage is read repeatedly until the
  // new address is there.
  await expect.poll(signedIn).toBe('farheen_k@nuvato.test');

  // A guest could write into somebody else's account without noticing.
  const guest = await app.open();
  await guest.goto('about:blank');
  await guest.goto(`${app.url}/auth/callback#${new URLSearchParams({ access_token, refresh_token })}`);
  await guest.getByRole('alertdialog').getByText('farheen_k@nuvato.test').waitFor();
  await press(guest, 'नहीं, वापस जाएँ');
  // After the guest's refusal nothing of the offered session may be left in the storage.
  expect(await guest.evaluate(() => localStorage['@nuvato/session'] ?? null)).toBeNull();
});
