/*
 * Covers the home screen: its module tiles and filters, the feed across a change of city, sharing
 * into chats, the grid layout and the way to the phone and email check. `sql` prepares the data
 * and looks up the texts to expect, while `openAs` signs somebody in with Hindi as their language.
 * The slow and failing cases work by catching requests in the browser, and there the order counts:
 * a route or a wait has to stand before the step that sends the request.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';
import { atHome, moduleTile, openModule } from '../support/home';

const app = openApp();

const sql = async (query: string, ...values: unknown[]) => (await app.backend.db.query(query, values)).rows;
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

async function openAs(handle: string) {
  // The language is kept in the profile, so it has to be set before the app opens. The labels
  // below are Hindi.
  await sql(`update profiles set preferred_language = 'hi' where handle = $1`, handle);
  return app.open('/', await app.sessionOf(`${handle}@nuvato.test`));
}

/** Until the rail answers: a busy browser hears a release before its own timer, and takes a timed press for a tap. */
async function holdTile(page: Page, module: 'jobs' | 'market') {
  // `mouse.down` acts wherever the pointer is, so the pointer is moved onto the tile first.
  await moduleTile(page, module).hover();
  await page.mouse.down();
  await button(page, 'हो गया').waitFor();
  await page.mouse.up();
}

test('a hidden module and a narrowed one hold after a reload; offline, hiding is put back', async () => {
  const page = await openAs('sunita_yadav');
  await moduleTile(page, 'rentals').click();
  await button(page, /^अपने मुताबिक करें/).click();
  const sheet = page.getByRole('dialog', { name: 'मुझे सिर्फ़ यह दिखाएं · किराया' });
  await sheet.getByRole('checkbox').first().click();
  await button(page, 'सहेजें').click();
  await sheet.waitFor({ state: 'detached' });
  await holdTile(page, 'jobs');
  // The wait starts before the click that causes the reply. Asking for POST leaves out the
  // browser's preflight request, which goes to the same address but carries no data.
  const hiding = page.waitForResponse(
    (reply) => reply.url().includes('home_prefs_update') && reply.request().method() === 'POST',
  );
  await button(page, 'होम से हटाएँ: काम').click();
  // The category was picked on screen only as the first checkbox. The saved settings tell which
  // one it was, so that listings inside and outside it can be prepared.
  const [category] = (await (await hiding).json()).module_filters.rentals.categories;

  await reload(page);
  // Waiting for the tile marked as filtered makes sure that the saved settings are applied. The
  // two counts after it do not wait by themselves.
  await button(page, /^किराया, .*छाँटा हुआ/).waitFor();
  expect(await moduleTile(page, 'jobs').count()).toBe(0);
  expect(await button(page, 'सिर्फ़ काम').count()).toBe(0);
  // The newest listing of all would stand first without the filter.
  const bringUp = (title: string, ofCategory: string, age: string) =>
    sql(
      `update rental_items set title = $1, created_at = now() - $3::interval where id = (
        select id from rental_listings where is_live and status = 'available' and city_id = 'prayagraj' and (category = $2) = ${ofCategory} order by id limit 1
      )`,
      title,
      category,
      age,
    );
  // The listing of another category is a second newer than the one of the chosen category. Sorted
  // by age alone it would come first, so its absence can only be the filter's doing.
  await bringUp('दूसरी श्रेणी का सामान', 'false', '0 seconds');
  await bringUp('चुनी श्रेणी का सामान', 'true', '1 second');
  await reload(page);
  // The window is made very tall so that the sections further down come into view without
  // scrolling.
  await page.setViewportSize({ width: 360, height: 6000 });
  await button(page, 'सिर्फ़ किराया').click();
  await page.getByText('आपके पास किराये पर नया').first().waitFor();
  await page.getByText('चुनी श्रेणी का सामान').waitFor();
  expect(await page.getByText('दूसरी श्रेणी का सामान').count()).toBe(0);
  // Nothing else of the city stands in the way of the one module.
  expect(await page.getByText('प्रयागराज घूमें').count()).toBe(0);

  await holdTile(page, 'market');
  // From here on neither reading nor saving the settings gets through. The tile disappears at the
  // press and has to return once saving has failed.
  await page.route('**/rpc/home_prefs_*', (route) => route.abort());
  await button(page, 'होम से हटाएँ: बाज़ार').click();
  await page.getByRole('alertdialog', { name: 'यह सहेजा नहीं जा सका' }).getByRole('button').click();
  await moduleTile(page, 'market').waitFor();
  await expectAccessible(page);
});

test('a city that is changed in the middle of a slow load leaves nothing of the old one', async () => {
  const NEWS = 'हज़रतगंज में नई पार्किंग खुली';
  await sql(
    `insert into city_news_posts (city_id, title, tag, category_key, description)
      values ('lucknow', $1, 'traffic', 'traffic', $1)`,
    NEWS,
  );
  const page = await openAs('vikram_singh');
  await atHome(page);
  await page.setViewportSize({ width: 360, height: 6000 });
  const newest = async (city: string): Promise<string> =>
    (
      await sql(
        `select body from social_posts where city_id = $1 and audience = 'city' and status = 'active' order by created_at desc`,
        city,
      )
    )[0]?.body;
  // Both texts are read from the database, so the test knows which post belongs to which city
  // whatever the data holds.
  const [old, other] = [await newest('prayagraj'), await newest('lucknow')];
  await page.getByText(old).waitFor();

  let letThrough = () => {};
  // A promise that is settled by hand. The function passed to it runs at once, so `letThrough`
  // already holds the real `resolve` when the route below is set.
  const slow = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  await page.route('**/rest/**', async (route) => {
    const request = route.request();
    // Holds back only the posts and news of the old city. The city can stand in the address or in
    // the body of a call, so both are searched. Requests for the new city pass without delay.
    if (/social_|city_news_posts/.test(request.url()) && `${request.url()}${request.postData()}`.includes('prayagraj'))
      await slow;
    await route.continue();
  });
  const asking = page.waitForRequest(/rpc\/social_/);
  await reload(page);
  // The city is changed only after a request for the old one is under way. Otherwise there would
  // be no late answer to test.
  const late = await asking;
  await page.getByRole('button', { name: 'शहर: प्रयागराज' }).click();
  const picker = page.getByRole('dialog', { name: 'अपना शहर चुनें' });
  await picker.getByRole('textbox').fill('लखनऊ');
  await picker.getByRole('button', { name: 'लखनऊ' }).click();
  await picker.waitFor({ state: 'detached' });
  await page.getByText(other).waitFor();
  letThrough();
  // The old answers are let go once the new city is on screen, and one of them is awaited to its
  // end so that it has its chance to overwrite the feed. `response()` gives null for a request
  // that failed, hence the `?.`.
  await (await late.response())?.finished();

  await page.getByRole('radio', { name: 'यहाँ रहने आ रहे हैं' }).click();
  await expectAccessible(page);
  await button(page, 'लखनऊ की पूरी फ़ीड देखें').click();
  await page.getByText(NEWS).waitFor();
  await page.getByText(other).waitFor();
  // Both texts of the new city have been seen by now, so the feed is loaded and a 0 really means
  // that nothing old is left.
  expect(await page.getByText(old).count()).toBe(0);
  expect(await page.getByRole('heading', { name: 'प्रयागराज' }).count()).toBe(0);
});

test('a rental that is shared with two friends arrives as a card in both chats', async () => {
  const id = '46000000-0000-4000-8000-000000000002';
  const title: string = (await sql('select title from rental_items where id = $1', id))[0]?.title;
  await sql(`update profiles set preferred_language = 'hi' where handle = 'farheen_k'`);
  const page = await app.open(`/rentals/${id}`, await app.sessionOf('farheen_k@nuvato.test'));
  await page.getByRole('heading', { name: title }).waitFor();
  await button(page, 'शेयर करें').click();
  const friends = page.getByRole('dialog').getByRole('checkbox');
  const handles: string[] = [];
  // Takes whichever two friends come first and reads their handles from the labels, so the test
  // does not depend on who they are. These handles are then used to sign in as each of them.
  for (const friend of [friends.nth(0), friends.nth(1)]) {
    await friend.click();
    handles.push((await friend.innerText()).match(/@(\w+)/)?.[1] ?? '');
  }
  await expectAccessible(page);
  await button(page, '2 को भेजें').click();
  await page.getByRole('alertdialog').getByText('2 दोस्तों को शेयर किया।').waitFor();

  for (const handle of handles) {
    const friend = await openAs(handle);
    await friend.getByRole('tab', { name: 'चैट' }).click();
    await friend
      .getByRole('button', { name: /Farheen Khan/ })
      .first()
      .click();
    // The message box shows that the chat itself is open. Only then is the link looked for, as the
    // card has to be found inside the conversation.
    await friend.getByRole('textbox', { name: /^संदेश/ }).waitFor();
    await friend.getByRole('link', { name: title }).click();
    await friend.getByRole('heading', { name: title }).waitFor();
  }
});

test('operators can have a grid of the modules in the feed’s place', async () => {
  const setLayout = (grid: number) =>
    sql(`update app_config set value = to_jsonb($1::int) where key = 'home_layout_grid'`, grid);
  await setLayout(1);
  // The layout is a setting of the whole app, not of one person. `finally` puts the feed back even
  // when a step fails, so the grid does not outlast this test.
  try {
    const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
    await button(page, 'जगहें. कैफ़े और घूमने की जगहें').click();
    await page.getByText('15+ जगहें').waitFor();
    await page.goBack();

    // The feed is one press away, and Back leads from it to the grid, not out of the app.
    await page.getByRole('link', { name: 'फ़ीड' }).click();
    await atHome(page);
    // Back from the feed has to end on the grid, which is recognised by its button for the feed.
    await page.goBack();
    await button(page, 'फ़ीड').click();
    await atHome(page);
    await page.getByRole('tab', { name: 'होम' }).click();
    await button(page, 'फ़ीड').waitFor();
    await expectAccessible(page);
  } finally {
    await setLayout(0);
  }
});

test('the first of its kind in a town is counted as soon as people come back to Home', async () => {
  // The neighborhood is cleared together with the change of city, so the profile does not keep one
  // that belongs to the old town.
  await sql(`update profiles set home_city_id = 'kanpur', home_neighborhood_id = null where handle = 'ruchi_awasthi'`);
  const page = await openAs('ruchi_awasthi');
  await button(page, 'जगहें, पहले आप डालें').waitFor();
  await openModule(page, 'discover');
  // The place is added while the module is open, after Home has already shown that there is none.
  // Home is then reached by a press and not by a reload, so the tile has to fetch its number again
  // to show 1.
  await sql(`insert into places (city_id, category_id, place_name, poster_type, status)
    values ('kanpur', 'cafe', 'First of Kanpur', 'general', 'live')`);
  await page.getByRole('button', { name: /^Nuvato: / }).click();
  await button(page, 'जगहें, 1 उपलब्ध').waitFor();
});

test('an invitation to vote leads whoever has shown no number yet to the check', async () => {
  // Takes away each sign of a verified contact, so that voting leads to the check.
  await sql(
    `update profiles set verification_level = 0, phone_verified = false, email_verified = false where handle = 'kabir_dg'`,
  );
  const page = await openAs('kabir_dg');
  // Two ways to vote are tried in turn, and Back returns to Home in between. Locators are looked
  // up at the click, so the second still works after the page has changed.
  for (const vote of [page.getByText('वोट दें'), button(page, 'मंज़ूर करें')]) {
    await vote.first().click();
    await button(page, /^फ़ोन और ईमेल/).waitFor();
    await page.goBack();
  }
});
