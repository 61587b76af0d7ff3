/*
 * Follows the city from the button on the main screen into the picker and back, and tries the
 * postal code field in the gallery. Every test opens the app with the same resident's session, and
 * the first three expect Prayagraj as the home city at the start. Changes come through the picker,
 * through the database rights or from a second client, and each test ends with a check of
 * accessibility.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';

const app = openApp();

/** The app on a phone of Asha's, who lives in Prayagraj. */
const openAsAsha = async () => app.open('/', await app.sessionOf('resident@nuvato.test'));
/**
 * The name holds the city in view, so finding this button already proves which city is shown.
 */
const cityButton = (page: Page, city: string) => page.getByRole('button', { name: `शहर: ${city}` });

test('another city is found in either script, and stays in view after a reload', async () => {
  const page = await openAsAsha();
  await cityButton(page, 'प्रयागराज').dblclick(); // an impatient finger
  // If the double click had opened two pickers, this locator would match both and Playwright would
  // refuse to act on it.
  const picker = page.getByRole('dialog', { name: 'अपना शहर चुनें' });
  const search = picker.getByRole('textbox');
  await search.fill('bangalore');
  await picker.getByRole('button', { name: 'बेंगलुरु' }).waitFor();
  await search.fill('लखनऊ');
  await picker.getByRole('button', { name: 'लखनऊ' }).click();
  await picker.waitFor({ state: 'detached' });
  // The mark for "another city" shows that the choice changes what is in view and not where the
  // resident lives.
  await cityButton(page, 'लखनऊ').getByText('दूसरा शहर').waitFor();

  await reload(page);
  await cityButton(page, 'लखनऊ').getByText('दूसरा शहर').waitFor();
  await expectAccessible(page);
});

test('a picker that gets no cities says so, and tries again', async () => {
  const page = await openAsAsha();
  await cityButton(page, 'प्रयागराज').waitFor();
  // With the right to read gone, the picker's own request fails in the database. The main screen
  // has to stand before that, and the right must be back before the second try.
  await app.backend.db.query('revoke select on cities from authenticated');
  await cityButton(page, 'प्रयागराज').click();
  const again = page.getByRole('button', { name: 'फिर कोशिश करें' });
  await again.waitFor();
  await app.backend.db.query('grant select on cities to authenticated');
  await again.click();
  await page.getByRole('button', { name: 'आगरा' }).waitFor();
  await expectAccessible(page);
});

test('a home city that was changed on another phone shows after a reload', async () => {
  const page = await openAsAsha();
  await cityButton(page, 'प्रयागराज').waitFor();
  // A second client with a session of its own changes the profile without the open page taking
  // part.
  const other = await app.backend.as('resident@nuvato.test');
  const { data } = await other.from('my_profile').select('id').single();
  const { error } = await other
    .from('my_profile')
    .update({ home_city_id: 'indore' })
    .eq('id', data?.id ?? '');
  expect(error).toBeNull();

  await reload(page);
  // The new home city stands with its state and not with the mark for another city.
  await cityButton(page, 'इंदौर').getByText('मध्य प्रदेश').waitFor();
  await expectAccessible(page);
});

test('a home city is found as soon as the last digit of its postal code is typed', async () => {
  const page = await app.open('/gallery/trust', await app.sessionOf('resident@nuvato.test'));
  await page.getByRole('button', { name: 'शहर चुनें', exact: true }).click();
  // Sends the digits key by key. No button is pressed afterwards, so the sixth digit alone has to
  // start the search.
  await page.getByPlaceholder('6 अंकों का पिनकोड').pressSequentially('211002');
  await page.getByText('मिल गया: प्रयागराज').waitFor();
  await expectAccessible(page);
});
