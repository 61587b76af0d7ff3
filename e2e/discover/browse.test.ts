/*
 * Goes through the list of places as a signed-in resident does: filtering, searching, saving,
 * scrolling to the end and changing the city. Each test starts from openPlaces, which returns once
 * the first places have loaded. Requests are held back or broken on the way to see that late
 * answers and lost connections leave the list right.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();

/** The places of Prayagraj as Asha sees them. */
async function openPlaces() {
  const page = await app.open('/gallery/screens', await app.sessionOf('resident@nuvato.test'));
  await page.getByRole('button', { name: 'Discover', exact: true }).click();
  await page.getByText('15+ जगहें').waitFor();
  return page;
}

/**
 * The button's name contains the current city, so the caller has to know which one is chosen.
 */
const chooseCity = async (page: Page, from: string, to: string) => {
  await page.getByRole('button', { name: `शहर: ${from}` }).click();
  const cities = page.getByRole('dialog', { name: 'अपना शहर चुनें' });
  await cities.getByRole('textbox').fill(to);
  await cities.getByRole('button', { name: to }).click();
};

test('places are narrowed down by area, category and opening hours', async () => {
  const page = await openPlaces();
  await page.getByRole('heading', { name: 'ज़रूर देखें' }).waitFor();
  // The button's name counts the active filters, which the test uses to follow them: 0 here, 2
  // after the sheet is confirmed, and 1 once one is removed.
  await page.getByRole('button', { name: 'फ़िल्टर, 0 चालू' }).click();
  const sheet = page.getByRole('dialog', { name: 'फ़िल्टर' });
  await sheet.getByRole('switch', { name: 'अभी खुला' }).click();
  await sheet.getByRole('button', { name: 'मोहल्ला चुनें' }).click();
  // Latin letters have to find the area, whose name is written in Hindi.
  await sheet.getByRole('textbox').fill('nai');
  await sheet.getByRole('button', { name: /^नैनी/ }).click();
  await sheet.getByRole('button', { name: /दिखाएँ$/ }).click();
  await page.getByText(/· नैनी/).first().waitFor();
  // The first pattern counts the texts where something other than this area follows a dot. Those
  // may only be lines with opening hours, so their number has to equal that of the texts with AM
  // or PM.
  expect(await page.getByText(/· (?!नैनी)\S/).count()).toBe(await page.getByText(/(AM|PM)/).count());
  expect(await page.getByText('अभी बंद है').count()).toBe(0);
  expect(await page.getByRole('heading', { name: 'ज़रूर देखें' }).count()).toBe(0);

  // A sheet that is closed without its button changes nothing.
  await page.getByRole('button', { name: 'फ़िल्टर, 2 चालू' }).click();
  await sheet.getByRole('button', { name: 'फ़िल्टर हटाएँ' }).click();
  // Closed this way, the clearing inside the sheet is dropped, and both filters are still there to
  // be removed one by one.
  await sheet.getByRole('button', { name: 'बंद करें', exact: true }).first().click();
  await page.getByRole('button', { name: 'फ़िल्टर हटाएँ: अभी खुला' }).click();
  await page.getByRole('button', { name: 'फ़िल्टर, 1 चालू' }).waitFor();

  await page.getByRole('button', { name: 'श्रेणी चुनें' }).click();
  await page.getByRole('dialog', { name: 'श्रेणी चुनें' }).getByRole('button', { name: /^कैफ़े,/ }).click();
  await page.getByText('कैफ़े · नैनी').first().waitFor();
  await page.getByRole('button', { name: 'सब हटाएँ' }).click();
  await page.getByRole('heading', { name: 'ज़रूर देखें' }).waitFor();
  await expectAccessible(page);
});

test('a place is found by name, saved, opened from the saved ones and taken off again', async () => {
  const page = await openPlaces();
  await page.getByRole('textbox').fill('station road chai');
  const card = page.getByRole('button', { name: /^Station Road Chai/ });
  await card.waitFor();
  await page.getByRole('button', { name: 'सेव करें' }).click();
  await page.getByRole('button', { name: 'सेव की हुई जगहें' }).click();
  const saved = page.getByRole('dialog', { name: 'सेव की हुई जगहें' });
  const row = saved.getByRole('button', { name: /Station Road Chai/ });
  await row.click();
  await page.getByRole('heading', { name: 'Station Road Chai' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'सेव की हुई जगहें' }).click();
  // The saved ones are opened afresh after going back, so the row must still be there after a
  // visit to the place.
  await row.waitFor();
  await saved.getByRole('button', { name: 'सेव से हटाएँ' }).first().click();
  await row.waitFor({ state: 'detached' });
  await saved.getByRole('button', { name: 'बंद करें', exact: true }).first().click();
  // The card's own button offers saving again, so the list has to hear of what was removed in the
  // dialog.
  await page.getByRole('button', { name: 'सेव करें' }).waitFor();
  await expectAccessible(page);
});

test('forty places of one score show once each, and another city leaves none of them', async () => {
  // The city is emptied first so that it holds exactly these forty. They share a category and a
  // time of creation, so nothing among these values tells which comes first; the names run from
  // Stall 01 to Stall 40.
  await app.backend.db.query(`
    delete from places where city_id = 'lucknow';
    insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
    select 'lucknow', 'cafe', 'Stall ' || lpad(n::text, 2, '0'), (select id from profiles order by id limit 1),
      'general', 'live', '2026-01-01' from generate_series(1, 40) as n`);
  const page = await openPlaces();
  await chooseCity(page, 'प्रयागराज', 'लखनऊ');
  const stalls = page.getByRole('button', { name: /^Stall/ });
  await stalls.first().waitFor();
  expect(await page.getByText(/Triveni/).count()).toBe(0);

  const seen: string[] = [];
  const end = page.getByText('लखनऊ की सारी जगहें आपने देख लीं।');
  await page.mouse.move(180, 500);
  // The end is reached when its line lies wholly above the window's lower edge. While the line
  // doesn't exist the list of matches is empty, and some gives false.
  const isAtEnd = () =>
    end.evaluateAll((lines) => lines.some((line) => line.getBoundingClientRect().bottom <= innerHeight));
  while (!(await isAtEnd())) {
    // Names are gathered before every turn of the wheel, so a card counts even if it is gone from
    // the page by the end. A name seen in several rounds is kept once.
    for (const name of await stalls.evaluateAll((cards) => cards.map((card) => card.getAttribute('aria-label') ?? '')))
      if (!seen.includes(name)) seen.push(name);
    await page.mouse.wheel(0, 400);
  }
  expect(seen).toHaveLength(40);

  // Whoever looks at one of them and comes back finds their place in the list.
  const last = page.getByRole('button', { name: seen.at(-1) });
  await last.scrollIntoViewIfNeeded();
  // The box is relative to the window, so an equal one after coming back means that the list
  // stands at the same scroll position.
  const place = await last.boundingBox();
  await last.click();
  await page.getByRole('heading', { name: /^Stall/ }).waitFor();
  await page.goBack();
  await last.waitFor();
  expect(await last.boundingBox()).toEqual(place);

  // The old city's next answer comes after the new city was chosen.
  let answer = () => {};
  // Requests for the old city wait for this promise, which is settled only by the call of answer
  // further down.
  const held = new Promise<void>((go) => {
    answer = go;
  });
  await page.route(/discover_places.*lucknow/, async (route) => {
    await held;
    await route.continue();
  });
  await page.getByRole('button', { name: 'खोज और फ़िल्टर दिखाएँ' }).click();
  await page.getByRole('button', { name: 'श्रेणी चुनें' }).click();
  // Choosing a category asks for the old city's places again, and that request is now held while
  // the city changes.
  await page.getByRole('dialog', { name: 'श्रेणी चुनें' }).getByRole('button', { name: /^कैफ़े,/ }).click();
  await chooseCity(page, 'लखनऊ', 'प्रयागराज');
  await page
    .getByText(/Triveni/)
    .first()
    .waitFor();
  // Listening has to start before the answer is let go, or the response could pass unnoticed.
  const late = page.waitForResponse(/discover_places.*lucknow/);
  answer();
  // Waits for the whole body, so that the late places have reached the browser before the cards
  // are counted.
  await (await late).finished();
  expect(await stalls.count()).toBe(0);
  await expectAccessible(page);
});

test('a screen that is cut off says so, and fills once the line is back', async () => {
  const page = await openPlaces();
  const line = page.context();
  await line.setOffline(true);
  await page.getByRole('textbox').fill('station road');
  await page.getByRole('heading', { name: 'इंटरनेट नहीं है' }).waitFor();
  // The search typed while offline has to run by itself now, as nothing is pressed.
  await line.setOffline(false);
  await page.getByRole('button', { name: /^Station Road Chai/ }).waitFor();

  // This time only the requests fail and the browser stays online, so no return of the network
  // will be announced and the retry button has to be pressed.
  await page.route(/discover_places/, (route) => route.abort());
  await page.getByRole('textbox').fill('');
  await page.getByRole('button', { name: 'श्रेणी चुनें' }).click();
  await page.getByRole('dialog', { name: 'श्रेणी चुनें' }).getByRole('button', { name: /^कैफ़े,/ }).click();
  await page.getByRole('heading', { name: 'इंटरनेट नहीं है' }).waitFor();
  // Lifted before the press, or the retry would fail as well.
  await page.unroute(/discover_places/);
  await page.getByRole('button', { name: 'फिर कोशिश करें' }).click();
  await page.getByText(/^कैफ़े ·/).first().waitFor();
  await expectAccessible(page);
});
