/*
 * Checks the map picker in a browser whose position and map tiles are both faked. openPicker
 * brings a phone to the point where the pin stands at the given position, with tiles that load or
 * fail. The tests then move the pin by keys and touch, or by typed text when there is no map.
 */
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();
const TILE = '<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"/>';

/** The picker on a phone that says where it is, with a server for its map that answers or not. */
async function openPicker(hasTiles: boolean): Promise<Page> {
  const phone = await app.phone();
  await phone.grantPermissions(['geolocation']);
  await phone.setGeolocation({ latitude: 25.45, longitude: 81.83 });
  await phone.addInitScript(() => {
    // The page's own settings are merged into this object instead of replacing it, so the tile
    // address stays unless they bring one too. The accessors read the constant below only when
    // they are called, by which time it is set.
    Object.defineProperty(globalThis, 'nuvatoSettings', {
      set: (given) => Object.assign(settings, given),
      get: () => settings,
    });
    const settings = { MAP_TILES_URL: 'https://tiles.example/{z}/{x}/{y}' };
  });
  await phone.route('https://tiles.example/**', (route) =>
    hasTiles ? route.fulfill({ contentType: 'image/svg+xml', body: TILE }) : route.abort(),
  );
  const page = await phone.newPage();
  await page.goto(`${app.url}/gallery/maps`);
  await page.getByRole('button', { name: 'नक्शे पर जगह दिखाएँ' }).click();
  // The page writes five decimals, so 25.45 shows as 25.45000.
  await page.getByText('25.45000, 81.83000').waitFor();
  return page;
}

test('the pin follows the map’s keys and a finger', async () => {
  const page = await openPicker(true);
  const map = page.getByRole('application');
  // Reads the pin from the page as numbers: '25.45000, 81.83000' gives [25.45, 81.83], latitude
  // first.
  const pin = async () => (await page.getByText(/^\d+\.\d{5}, \d+\.\d{5}$/).innerText()).split(', ').map(Number);
  await map.focus();
  const moveUp = async () => {
    await map.press('ArrowUp');
    await map.press('Enter');
    return (await pin())[0];
  };
  // The keys are pressed again on every try, since the map may not listen yet at the first one.
  await vi.waitFor(async () => expect(await moveUp()).toBeGreaterThan(25.4501));
  await map.click({ position: { x: 250, y: 130 } });
  await vi.waitFor(async () => expect((await pin())[1]).toBeGreaterThan(81.8301));
});

test('without a map the pin is set by typing', async () => {
  const page = await openPicker(false);
  await page.getByText('नक्शा नहीं दिख पा रहा').first().waitFor();
  await page.getByRole('button', { name: 'लिखकर पिन लगाएँ' }).click();
  const field = page.getByLabel('नक्शे के नंबर या Google Maps का लिंक');
  await field.fill('सिविल लाइंस');
  await field.press('Enter');
  await page.getByText('कोई जगह नहीं मिली').waitFor();
  // %2C is an encoded comma, so the query holds 25.4358,81.8463, which the page pads to five
  // decimals.
  await field.fill('https://www.google.com/maps/search/?api=1&query=25.4358%2C81.8463');
  await field.press('Enter');
  await page.getByText('25.43580, 81.84630').waitFor();
  await page.getByLabel('पता', { exact: true }).fill('सिविल लाइंस');
  await page.getByText('{"lat":25.4358,"lng":81.8463,"address":"सिविल लाइंस"}').waitFor();
});
