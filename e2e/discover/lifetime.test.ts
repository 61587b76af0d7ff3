/*
 * Follows listed places and an event through the changes people make to them after posting:
 * corrections, a moderator's approval, and an owner hiding and showing a shop. The steps go
 * through the app's own screens, while the database is used to find or prepare rows and to check
 * what was stored. Tests that need several people open a page for each with that person's session.
 * The order of steps matters, since a correction must be sent before it can be accepted, and the
 * second correction builds on the numbers left by the first.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();
/**
 * A name given as a string must be the button's whole name, while a pattern may match a part of
 * it, which suits labels that go on with changing text such as the opening hours.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();
const answer = (page: Page, name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
const idOf = async (name: string) =>
  (await app.backend.db.query('select id from places where place_name = $1', [name])).rows[0]?.id;

test('somebody says that a shop has other hours and has moved, and the old pin goes only on their word', async () => {
  const id = await idOf('Kesarwani Kirana');
  const page = await app.open(`/discover/${id}`, await app.sessionOf('resident@nuvato.test'));
  await press(page, 'सुधार सुझाएँ');
  await page.getByRole('radio', { name: /गलती ठीक करें/ }).click();
  await page.getByLabel('पता', { exact: true }).fill('7, मेन रोड, नैनी');
  await press(page, /^खुलने का समय भरें/);
  await press(page, 'रविवार को बंद दिखाएँ');
  await press(page, 'समय सेव करें');
  await page.getByLabel(/कम से कम 10/).fill('दुकान अब नैनी में है');
  await press(page, 'सुधार भेजें');
  // The question comes only after the correction is sent, and the new address alone does not mark
  // the place as moved. The yes given here is what the has_moved flag below stands for.
  await page.getByText('क्या यह जगह कहीं और चली गई है?').waitFor();
  await answer(page, 'हाँ, जगह बदली है');
  await page.getByText('सुधार भेज दिया गया').waitFor();
  const { rows } = await app.backend.db.query('select updated_fields from discover_corrections where place_id = $1', [
    id,
  ]);
  expect(rows[0]?.updated_fields).toMatchObject({ has_moved: true, operating_hours: { sunday: { closed: true } } });
});

test('a stranger’s number for a shop is accepted, and its owner takes it off again', async () => {
  const id = await idOf('Kesarwani Kirana');
  // Reads the row afresh at each call, so the same helper serves for the numbers before, between
  // and after the two corrections.
  const listed = async () => {
    const { rows } = await app.backend.db.query('select contact_phones from places where id = $1', [id]);
    return rows[0]?.contact_phones as string[];
  };
  const own = await listed();
  const open = async (path: string, handle: string) =>
    app.open(path, { '@nuvato_app_language': 'hi', ...(await app.sessionOf(`${handle}@nuvato.test`)) });
  // Waits for the confirmation before it returns, so that the moderator's page, opened next, finds
  // the correction in the queue.
  const correct = async (handle: string, field: string, number: string) => {
    const page = await open(`/discover/${id}`, handle);
    await press(page, 'सुधार सुझाएँ');
    await page.getByRole('radio', { name: /गलती ठीक करें/ }).click();
    await page.getByLabel(field, { exact: true }).fill(number);
    await page.getByLabel(/कम से कम 10/).fill('दुकान पर पूछकर लिखा है');
    await press(page, 'सुधार भेजें');
    await page.getByText('सुधार भेज दिया गया').waitFor();
  };
  // The text in said is the proposed list, then the present one after the dot. It is built by
  // writing the array own into a string, which fits the card as long as the shop starts with one
  // number: from [A] the first card reads "A, 91234 56780 · अभी: A".
  const accept = async (said: string) => {
    const page = await open('/', 'moderator');
    await page
      .getByRole('button', { name: /प्रोफ़ाइल/ })
      .first()
      .click();
    await page.getByRole('tab', { name: /मॉडरेटर/ }).click();
    await page.getByTestId('queue-fixes').click();
    const card = page.getByTestId('item-card').filter({ hasText: 'गलती ठीक करना · Kesarwani Kirana' }).last();
    await card.getByRole('heading').click();
    await card.getByText(said).waitFor();
    await card.getByRole('button', { name: 'सुधार मंज़ूर' }).click();
    await page.getByText('हाँ, सुधार मंज़ूर').click();
    await page.getByText(/^सुधार मंज़ूर · /).waitFor();
  };

  await correct('rahul_mishra', 'फ़ोन / संपर्क', '91234 56780');
  await accept(`${own}, 91234 56780 · अभी: ${own}`);
  expect(await listed()).toEqual([...own, '91234 56780']);
  // An empty second number is a removal. The card then proposes A alone against the present "A,
  // 91234 56780", and the list ends as it began.
  await correct('sanjay_kesar', 'दूसरा नंबर', '');
  await accept(`${own} · अभी: ${own}, 91234 56780`);
  expect(await listed()).toEqual(own);
});

test('an owner who has since added many places for the city takes the shop off the list, and puts it there again', async () => {
  // The sixty copies belong to the same person but are of type general, so the dashboard has to
  // pick the owner's one shop out of a long list of finds.
  await app.backend.db.query(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status)
     select city_id, category_id, 'Found ' || n, pioneer_id, 'general', 'live'
     from places, generate_series(1, 60) as n where place_name = 'Kesarwani Kirana'`,
  );
  const page = await app.open('/gallery/screens', await app.sessionOf('sanjay_kesar@nuvato.test'));
  await press(page, 'OwnerDashboard');
  const shown = page.getByRole('switch', { name: /सूची में दिखाएँ/ });
  // One switch does both turns: the first pass must store unlisted, the second live. The row is
  // read straight after the dialog is answered, without polling, so the change has to be stored by
  // then.
  for (const status of ['unlisted', 'live']) {
    await shown.click();
    await page.getByRole('alertdialog').getByText('आपकी जगह').waitFor();
    await answer(page, 'ठीक है');
    const { rows } = await app.backend.db.query(`select status from places where place_name = 'Kesarwani Kirana'`);
    expect(rows).toEqual([{ status }]);
  }

  const { rows } = await app.backend.db.query(
    `select id from places where poster_type = 'owner' and place_name <> 'Kesarwani Kirana' limit 1`,
  );
  // Opens the dashboard with the id of another owner's place through the function that the page
  // keeps on its global object, a state the buttons on the screen would not lead to.
  await page.evaluate(
    (params) =>
      (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen({ name: 'OwnerDashboard', params }),
    { placeId: rows[0]?.id },
  );
  await page.getByText('यह जगह अब नहीं है, या आपकी नहीं है।').waitFor();
  // count() does not wait, so it has a meaning only after the message above has appeared.
  expect(await shown.count()).toBe(0);
  await page.getByText('Kesarwani Kirana').first().click();
  await shown.waitFor();
});

test('an organiser corrects the number of their own event', async () => {
  // Takes the first live event by id that is not over and whose organiser is not banned, and signs
  // in as that organiser, so the test depends on no fixed event.
  const { rows } = await app.backend.db.query(
    `select event.id, handle from city_events as event join profiles on profiles.id = pioneer_id
    where status = 'live' and last_occurrence_end > now() and not is_banned order by 1 limit 1`,
  );
  const page = await app.open(`/events/${rows[0]?.id}`, await app.sessionOf(`${rows[0]?.handle}@nuvato.test`));
  await press(page, 'जानकारी बदलें');
  const phone = page.getByLabel('फ़ोन 1');
  // Five digits bring up the message about ten. The full number is then accepted with a space in
  // its middle.
  await phone.fill('98765');
  await page.getByText('मोबाइल नंबर में 10 अंक होते हैं।').waitFor();
  await phone.fill('98765 43210');
  await press(page, 'सुधार भेजें');
  await answer(page, 'ठीक है');
  await page.getByText('दूसरी बातें').waitFor();
});
