/*
 * Goes through a user's friend lists in Hindi: requests, friends and blocked people. Each test
 * opens its list from the profile with `openList`, acts through `press` and `answer`, and waits
 * for the list to show the result. `statusWith` then reads the friendship's row, which tells apart
 * endings that look alike on the screen.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
// Must be done before a page opens, since labels are looked up by their Hindi words.
beforeAll(() => app.backend.db.query(`update profiles set preferred_language = 'hi' where handle = 'farheen_k'`));

async function openList(name: string) {
  const page = await app.open('/', await app.sessionOf('farheen_k@nuvato.test'));
  await press(page, 'Farheen Khan की प्रोफ़ाइल');
  await page.getByRole('tab', { name: 'खाता' }).click();
  await page.getByText(name, { exact: true }).click();
  return page;
}
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).first().click();
/**
 * Without a name it fits an alert with a single button. With two, the click would fail as
 * ambiguous, so a choice has to be named.
 */
const answer = (page: Page, name?: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
const statusWith = async (handle: string) => {
  // Looks at both ends of the friendship, so it does not matter who asked whom. Without a row the
  // status is undefined.
  const sql = `select status from friendships join profiles on profiles.id in (requester_id, addressee_id) where handle = $1`;
  return (await app.backend.db.query(sql, [handle])).rows[0]?.status;
};

test('requests are accepted, declined and withdrawn', async () => {
  const page = await openList('दोस्ती के अनुरोध');
  await page.getByText('Priya Pandey').waitFor();
  await expectAccessible(page);
  await press(page, 'मंज़ूर करें');
  await answer(page);
  await press(page, 'मना करें');
  await answer(page);
  await page.getByText('कोई नया अनुरोध नहीं').waitFor();
  await page.getByRole('tab', { name: /भेजे हुए/ }).click();
  await press(page, 'अनुरोध वापस लें');
  await answer(page, 'हाँ, वापस लें');
  await page.getByText('कोई भेजा हुआ अनुरोध नहीं').waitFor();
  // A declined request keeps its row, while a withdrawn one leaves none.
  expect(await Promise.all(['priya_pandey', 'shabana_b', 'gurpreet_kaur'].map(statusWith))).toEqual([
    'accepted',
    'declined',
    undefined,
  ]);
});

test('a friend is found, her reputation explained, and she is removed', async () => {
  const page = await openList('मेरे दोस्त');
  await page.getByText('Zoya Ansari').waitFor();
  await expectAccessible(page);
  // Spaces around the name and capitals must not matter. The message below quotes the search
  // without the spaces.
  await page.getByPlaceholder(/नाम, यूज़रनेम/).fill(' POOJA ');
  await page.getByText('Zoya Ansari').waitFor({ state: 'hidden' });
  await press(page, 'रेपुटेशन 145, नया');
  await page.getByText('145 / 1000 · नया').waitFor();
  await page.keyboard.press('Escape');
  await press(page, 'हटाएँ');
  // The button in the list only asks, and the one of the same name in the alert removes her.
  await answer(page, 'हटाएँ');
  await page.getByText('आपके दोस्तों में “POOJA” नहीं मिला').waitFor();
  // The row stays after a removal, marked as declined.
  expect(await statusWith('pooja_gupta')).toBe('declined');
});

test('somebody blocked is listed by name, and unblocked', async () => {
  const page = await openList('ब्लॉक किए गए लोग');
  await page.getByText('Mohit Jaiswal').waitFor();
  await expectAccessible(page);
  await press(page, 'अनब्लॉक करें');
  await answer(page, 'अनब्लॉक करें');
  await page.getByText('कोई ब्लॉक नहीं है').waitFor();
  // Unblocking does not make them friends again.
  expect(await statusWith('mohit_jaiswal')).toBe('declined');
});
