/*
 * Exercises the event list in a browser: its filters, its empty, failed and offline states, the
 * home feed's review card and the way to the posting chooser. Most tests reach the list through
 * `openEvents`, which starts on a gallery screen and presses the Events button, and then narrow it
 * down with `choose`. Where a test needs certain data it changes the database of the shared `app`
 * first and opens the page afterwards. Texts are awaited before anything is counted, because a
 * count does not wait.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

/**
 * `before` runs when the page is open but the Events button is not yet pressed. A route set there
 * is in place for the list's very first request, which the test of the failing list depends on.
 */
async function openEvents(before?: (page: Page) => Promise<unknown>) {
  const page = await app.open('/gallery/screens', await app.sessionOf('resident@nuvato.test'));
  await before?.(page);
  await page.getByRole('button', { name: 'Events', exact: true }).click();
  return page;
}

async function choose(page: Page, pill: string, option: RegExp) {
  // Where the list has been scrolled, also to reach a card, the filters have made room for it.
  const filter = page.getByRole('button', { name: pill });
  const showFilters = page.getByRole('button', { name: 'खोज और फ़िल्टर दिखाएँ' });
  // Either button may be the one on screen, so the wait takes whichever comes first. `first()` is
  // needed because Playwright refuses to wait on a locator that matches two elements. Only after
  // this wait does the immediate `isVisible` check mean anything.
  await filter.or(showFilters).first().waitFor();
  if (await showFilters.isVisible()) await showFilters.click();
  await filter.click();
  await page.getByRole('dialog').getByRole('radio', { name: option }).click();
}

test('events stand under their days, and are narrowed down by area and kind', async () => {
  const page = await openEvents();
  await page.getByText('कबीर भजन संध्या').waitFor();
  await choose(page, 'सभी मोहल्ले', /^कटरा/);
  await choose(page, 'हर तरह के', /^संगीत/);
  await page.getByText('कटरा में 1 इवेंट').waitFor();
  await page.getByText('Open Mic Night').waitFor();
  await expectAccessible(page);

  // The one event left in कटरा is not today's, so a third filter empties the list. Clearing the
  // filters has to bring back an event that the first two had removed.
  await choose(page, 'कभी भी', /^आज/);
  await page.getByText('ऐसा कोई इवेंट नहीं मिला').waitFor();
  await page.getByRole('button', { name: 'फ़िल्टर हटाएँ' }).last().click();
  await page.getByText('कबीर भजन संध्या').waitFor();
});

test('opened from the list, a running event shows its title above its own bar and the tab bar', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await openModule(page, 'events');
  await page.getByRole('button', { name: /^कबीर भजन संध्या/ }).click();
  await page.getByText(/^अभी चल रहा है · /).waitFor();
  const title = await page.getByRole('heading', { name: 'कबीर भजन संध्या' }).boundingBox();
  const bar = await page.getByRole('button', { name: /^सब अनलॉक करें/ }).boundingBox();
  // The title's lower edge may touch the bar's upper edge but not pass it: a title at 300 with a
  // height of 40 needs a bar at 340 or lower. A bar that has no box counts as 0, so a title on the
  // screen then fails.
  expect((title?.y ?? 640) + (title?.height ?? 0)).toBeLessThanOrEqual(bar?.y ?? 0);
  await expectAccessible(page);
});

test('a list that fails says so, and does not claim that there are no events', async () => {
  const page = await openEvents((page) =>
    page.route('**/rpc/event_list_live*', (route) => route.fulfill({ status: 500, json: {} })),
  );
  await page.getByText('इवेंट लोड नहीं हो पाए').waitFor();
  // This is read after the failure message has appeared. Before that the count would be 0 for a
  // page that is still loading, and would prove nothing.
  expect(await page.getByText('अभी कोई इवेंट नहीं है').count()).toBe(0);
});

test('without a connection an event opens from the list, an answer is told to have failed, and the list comes back', async () => {
  const page = await openEvents();
  const event = page.getByRole('button', { name: /^कबीर भजन संध्या/ });
  await event.waitFor();
  // The event has been awaited first, so the list is loaded when the connection goes. What opens
  // after the click has to come from what the page already holds.
  await page.context().setOffline(true);
  await event.click();
  await page.getByRole('checkbox', { name: 'शायद' }).click();
  await page.getByRole('alertdialog').getByText('अभी इंटरनेट नहीं मिल रहा').waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.goBack();
  // Picking an area while offline asks for a list that cannot be fetched, which brings up the
  // message below.
  await choose(page, 'सभी मोहल्ले', /^कटरा/);
  await page.getByText('इंटरनेट नहीं मिल रहा').waitFor();
  await page.context().setOffline(false);
  // Nothing is pressed after the connection is back: the list has to load by itself, with the
  // chosen area still applied.
  await page.getByText('Open Mic Night').waitFor();
  await expectAccessible(page);
});

test("the home feed's review card takes a vote and thanks for it; a skipped one stays away", async () => {
  const { db } = app.backend;
  // Gives each profile version 1 of the acknowledgement and leaves existing rows alone. The test
  // presses Approve directly and has no step for acknowledging anything.
  await db.query(
    'insert into reward_program_acks (user_id, version) select id, 1 from profiles on conflict do nothing',
  );
  const page = await app.open('/gallery/eventCards', await app.sessionOf('ritu_saxena@nuvato.test'));
  await page.getByRole('button', { name: 'Approve' }).first().click();
  await page.getByText('vote has been recorded.').waitFor();
  // The thanks have to be gone before Skip is pressed, so that the press meets the next card and
  // not the one just voted on.
  await page.getByText('vote has been recorded.').waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Skip' }).click();
  await page.getByRole('button', { name: 'Approve' }).waitFor({ state: 'hidden' });
  // PostgreSQL allows a select without columns. The rows come back empty, but their number is
  // still right.
  expect((await db.query('select from event_review_skips')).rows).toHaveLength(1);
});

test("tomorrow's only event is found on the second page, and the chooser names the city's price", async () => {
  // Everything moves 400 days away, then one event is brought back to tomorrow at 18:00. At 20:00
  // on a Monday, four hours less is still Monday, and 42 hours from its start is Tuesday 18:00. At
  // 01:00 on Tuesday, four hours less is Monday again, so the result is the same Tuesday evening.
  // With 0 views against 500 for the others, the event ranks behind them.
  await app.backend.db.query(`
    update event_occurrences set starts_at = starts_at + interval '400 days', ends_at = ends_at + interval '400 days';
    -- To somebody who is still up after midnight, tomorrow is the coming evening.
    update event_occurrences set ends_at = null,
      starts_at = india_day_start(now() - interval '4 hours') + interval '42 hours'
    where event_id = (select id from city_events where title = 'Startup Meetup');
    update city_events set view_count = case title when 'Startup Meetup' then 0 else 500 end;
    select summarize_event_dates(id) from city_events;
    insert into app_fees (module, side, city_id, fee_nc) values ('events', 'list', 'prayagraj', 20)`);
  const page = await openEvents();
  await choose(page, 'कभी भी', /^कल/);
  await page.getByText('Startup Meetup').waitFor();
  await page.getByRole('button', { name: 'इवेंट डालें' }).click();
  // The amount is that of the `app_fees` row inserted above for this city, so the chooser has to
  // look up the city's price.
  await page.getByRole('dialog').getByText(/20 NC/).waitFor();
  await expectAccessible(page);
});
