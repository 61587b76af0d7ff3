/*
 * Checks that content which arrives late does not push away what people are already reading.
 * Chosen requests are held back, the position of a text is noted, the requests are let go, and the
 * position is compared once the late content is there. Holding them makes the order certain, where
 * a fast machine might load everything at once.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { press } from '../events/support';
import { openApp, reload } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

/** Holds back what the address names. The answer lets it through. */
async function hold(page: Page, address: string | RegExp) {
  // A promise runs its function at once, so the real resolve has replaced this empty one before
  // the function returns it.
  let letThrough = () => {};
  const held = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route(address, async (route) => {
    // Requests that match wait for the same promise. After the release, later ones pass without a
    // stop.
    await held;
    await route.continue();
  });
  return letThrough;
}

const placeOf = async (shown: Locator) => (await shown.boundingBox())?.y;

test('what Home loads after its first thought leaves that where people begin to read it', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  const letThrough = await hold(page, /discover_/);
  // The first opening ran without the hold. The reload repeats it with the requests held.
  await reload(page);
  const thought = page.getByText('आज भोर में संगम');
  await thought.waitFor();
  const place = await placeOf(thought);
  letThrough();
  // Without this wait the position could be compared before the late content had a chance to move
  // anything.
  await page.getByText('प्रयागराज घूमें').waitFor();
  expect(await placeOf(thought)).toBe(place);
  // The thought must not be drawn a second time by what came later.
  expect(await thought.count()).toBe(1);
});

test('the tiles of work come at once with what stands above them', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  // Set before the module opens, so that its first request is caught.
  const letThrough = await hold(page, '**/rpc/job_v3_hub');
  await openModule(page, 'jobs');
  await press(page, /^मुझे काम चाहिए/);
  await press(page, 'समझ लिया');
  const card = page.getByText('अपना कामगार कार्ड बनाएँ');
  await card.waitFor();
  const place = await placeOf(card);
  // While the answer is held, no tiles may stand there yet; they would come without what belongs
  // above them.
  expect(await page.getByText('आम काम').count()).toBe(0);
  letThrough();
  await page.getByText('सभी श्रेणियाँ').waitFor();
  expect(await placeOf(card)).toBe(place);
});
