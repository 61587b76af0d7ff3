/*
 * Three tests share one app and cover the Manage pages of Discover and City News, plus the form
 * settings under System. Each puts its own rows in by SQL before it opens the console, so the
 * counts and messages it waits for are known. The first follows a flagged place until it leaves
 * the Review badge, the second a reported post until readers lose it, and the third a price that a
 * stronger rule overrides.
 */
import { expect, test } from 'vitest';
import { openAs } from '../events/support';
import { openApp } from '../support/app';
import { countWaiting, expectAccessibleConsole, goTo, openConsole, setCityScope } from './support';

const app = openApp();

test('an admin pages through places, penalises a poster and removes the listing, which leaves the Review badge', async () => {
  const { db } = app.backend;
  const poster = `(select id from profiles where handle = 'monu_deals')`;
  // Numbers 10 to 54 make 45 places, enough for three pages of 20. All have two digits, so a
  // search for No. 10 matches one place, which is also the newest and the flagged one. Reputation
  // 10 and balance 30 are set lower than the penalties applied later.
  await db.query(`
    update profiles set reputation = 10 where id = ${poster};
    update wallets set balance_paise = 30 where id = user_wallet(${poster});
    insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status, created_at)
    select 'prayagraj', 'cafe', 'Chai Stall No. ' || n, ${poster}, 'general', 'live', now() - n * interval '1 hour'
    from generate_series(10, 54) as n;
    update places set is_flagged = true where place_name = 'Chai Stall No. 10'`);
  // Counted after the flagged place was added, so that place is included and its removal must
  // lower the badge by one.
  const waiting = await countWaiting(app, 'prayagraj');
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  async function answer(says: string | RegExp, choice = 'OK') {
    const alert = page.getByRole('alertdialog').filter({ hasText: says });
    await alert.getByRole('button', { name: choice, exact: true }).click();
    await alert.waitFor({ state: 'detached' });
  }
  // The badge stops at 99+, so a drop from 101 to 100 would look the same, while 100 to 99 changes
  // it from 99+ to 99.
  const badge = (total: number) => button(`Review ${total > 99 ? '99+' : total}`).waitFor();
  await setCityScope(page, 'Prayagraj');
  await badge(waiting);
  await button(/^Discover/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();

  const search = page.getByPlaceholder('Search place, area, details…');
  await search.fill('chai stall no.');
  await search.press('Enter');
  await page.getByText('45 listings · showing 20').waitFor();
  // The number in brackets is what is still hidden: 45 - 20 = 25, and after another page 25 - 20 =
  // 5.
  await button('Load more (25)').click();
  await button('Load more (5)').click();
  await page.getByText('45 listings', { exact: true }).waitFor();
  expect(await button(/Chai Stall No\./).count()).toBe(45);

  await button(/Chai Stall No\. 10/).click();
  await button('Penalize').click();
  await button('50 NC').click();
  await page.getByRole('textbox', { name: 'REPUTATION' }).fill('25');
  await button('Apply penalty').click();
  // Penalties stop at zero. Of the 50 NC asked for, the wallet held 30, and of the 25 points, the
  // poster had 10.
  await answer(/NC deducted: 30\s*Reputation: -10/);
  await page.getByText('NC: 0', { exact: true }).waitFor();

  await page.getByRole('dialog').getByRole('button', { name: 'Remove', exact: true }).click();
  await answer('Remove listing?', 'Remove');
  await answer('Action applied: remove');
  // The list starts again from its first page after a removal, so it shows 20 once more although
  // all 45 had been loaded.
  await page.getByText('44 listings · showing 20').waitFor();
  await badge(waiting - 1);
  await expectAccessibleConsole(page);
});

test('a news post with one report is removed from the queue in one go, and a reader finds it no more', async () => {
  const { db } = app.backend;
  const { rows } = await db.query(`
    update city_news_posts set title = 'Bridge closed for a year', moderation_status = 'normal', report_count = 1
    where id = (select id from city_news_posts where city_id = 'prayagraj' and status = 'active' and not is_pinned
      order by created_at desc limit 1)
    returning id`);
  // Older news reports would keep the queue from reaching "No pending reports" at the end.
  await db.query(`delete from item_reports where module = 'news'`);
  await db.query(
    `insert into item_reports (module, item_id, city_id, reporter_id, reason)
     select 'news', $1, 'prayagraj', id, 'fake' from profiles where handle = 'ritu_saxena'`,
    [rows[0]?.id],
  );
  // Opens a fresh reader each time and waits for a pinned post, which proves that the feed has
  // loaded. The locator is returned without waiting for it, so the caller can ask for the post's
  // presence or its absence.
  async function openNews() {
    const reader = await openAs(app, 'resident', '/gallery/screens');
    await reader.getByRole('button', { name: 'CityNews', exact: true }).click();
    await reader.getByText('पिन की गई').first().waitFor();
    return reader.getByText('Bridge closed for a year').first();
  }
  await (await openNews()).waitFor();

  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/^City News/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  await button('Take Action').click();
  await button('🗑 Remove Post').click();
  await page.getByRole('dialog').getByRole('textbox').fill('The bridge is open');
  await button('Confirm').click();
  await page.getByText(/^Post removed\. TR delta: -30/).waitFor();
  await button('OK').click();
  await page.getByText('No pending reports').waitFor();

  // count() does not wait, so the zero means something only because openNews has already seen the
  // feed.
  expect(await (await openNews()).count()).toBe(0);
});

test('a price tells of the rule that goes before it, and a live form goes offline as it stands', async () => {
  const { db } = app.backend;
  // This rule is what the messages below refer to: it goes before the price typed on the page, so
  // a new price of 9 would not be the one charged.
  await db.query(
    `insert into app_fees (module, side, category_id, fee_nc) values ('discover', 'unlock', 'default', 3)`,
  );
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button(/^Discover/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
  const rule = 'A rule of 3 NC goes before this price. It stands under “Unlock Fee by City”.';
  await page.getByRole('textbox', { name: /^Unlock fee \(/ }).fill('9');
  await button(/^Save: Unlock fee/).click();
  const question = page.getByRole('alertdialog');
  await question.getByText(/A rule of 3 NC goes before this price in \d+ of them/).waitFor();
  // Cancelled, so the general price stays as it was. The same warning is then followed through to
  // a save for a single city.
  await question.getByRole('button', { name: 'Cancel' }).click();

  await button(/^Unlock: NC/)
    .first()
    .click();
  await page.getByRole('dialog').getByText(rule).waitFor();
  await page.getByRole('dialog').getByRole('textbox').fill('9');
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  await question.getByText(rule).waitFor();
  // Because the rule goes first, the new price applies to no live post.
  await question.getByText(/In all \d+ cities it holds for 0 live posts\./).waitFor();
  await question.getByRole('button', { name: 'Save' }).click();
  await button('OK').click();

  await goTo(page, 'System', 'V3 config');
  await button(/^employer · v/).click();
  await button('Save draft').click();
  await question.filter({ hasText: 'Take this live form offline?' }).getByRole('button', { name: 'Save' }).click();
  await page.getByText('Schema saved as draft.').waitFor();
  // No row at all may be left, so saving the draft took the live form offline instead of adding a
  // draft beside it.
  const { rows } = await db.query(`select from app_form_schemas where status = 'live'`);
  expect(rows).toEqual([]);
});
