import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { ASHA, answer, openProfile, press, shows } from './support';

const app = openApp();
const PHOTO = 'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg';
const rows = async (sql: string, ...values: unknown[]) => (await app.backend.db.query(sql, values)).rows;
const balance = async () =>
  (await rows('select balance_paise from wallets where id = user_wallet($1)', ASHA))[0]?.balance_paise;

test('a rental is relisted in two tabs and paid for once; an unlisting that fails is taken back', async () => {
  await rows(`update rental_pricing set price_per_period_paise = 2000 where fee_kind in ('listing', 'relist')`);
  const before = await balance();
  const tabs = [await openProfile(app, 'My Listings'), await openProfile(app, 'My Listings')] as const;
  for (const page of tabs) {
    await page.getByRole('tab', { name: 'Expired, 1' }).click();
    await press(page, 'Relist');
    await page.getByRole('radio', { name: /^4/ }).click();
    await shows(page, '80 NC');
  }
  await Promise.all(tabs.map((page) => press(page, 'Confirm relist')));
  for (const page of tabs) await page.getByRole('tab', { name: 'Active, 2', selected: true }).waitFor();
  expect(await balance()).toBe(before - 80);

  const [page] = tabs;
  await page.route('**/rpc/rentals_unlist_item', (route) => route.abort());
  await press(page, 'Unlist');
  await answer(page, 'Unlist this item?', 'Unlist');
  await answer(page, 'No answer came');
  await page.getByRole('tab', { name: 'Active, 2' }).waitFor();

  // What has been opened stays at hand on a weak line.
  await page.route('**/rpc/my_posts', (route) => route.abort());
  await page.getByRole('tab', { name: /^Expired/ }).click();
  await page.getByRole('tab', { name: /^Active/ }).click();
  await page.getByRole('button', { name: 'Unlist' }).first().waitFor();
  await expectAccessible(page);
});

test('a rental that staff have taken down says so, and offers no relisting that would be refused', async () => {
  const [item] = await rows(
    `update rental_items set taken_down_at = now() where id = (
       select id from rental_items where owner_id = $1 and not is_active order by active_until desc limit 1
     ) returning title`,
    ASHA,
  );
  const page = await openProfile(app, 'My Listings');
  await page.getByRole('tab', { name: /^Paused/ }).click();
  await shows(page, 'Taken down by our team');
  const paused = await rows(
    'select from rental_items where owner_id = $1 and not is_active and taken_down_at is null',
    ASHA,
  );
  expect(await page.getByRole('button', { name: 'Relist' }).count()).toBe(paused.length);
  await page.getByText(String(item?.title)).first().click();
  await shows(page, /^Our team took this listing down/);
});

test('editing a rental with types leads to them, as its own price is nobody’s', async () => {
  await rows(
    `with item as (
       update rental_items set inventory_mode = 'units', category = 'residential', subcategory = 'pg_room', pricing_unit = 'month'
       where owner_id = $1 and is_active returning id
     )
     insert into rental_units (item_id, label, price_paise) select id, 'Single with balcony', 500000 from item`,
    ASHA,
  );
  const page = await openProfile(app, 'My Listings');
  await press(page, 'Edit');
  await press(page, 'Change the types');
  await page.getByText('Single with balcony').or(page.locator('input[value="Single with balcony"]')).first().waitFor();
});

test('of two removed rentals the second comes back by Undo, on a slow line too', async () => {
  const saved = async () =>
    (await rows(`select item_id from item_saves where user_id = $1 and module = 'rentals' order by item_id`, ASHA)).map(
      (row) => row.item_id,
    );
  const withoutNewest = (await saved()).slice(1);
  const page = await openProfile(app, 'Saved Items');
  await shows(page, '4 saved · 2 available');

  // The removals hang until Undo has been pressed, whose five seconds are stretched for a busy machine.
  let clearLine = () => {};
  const line = new Promise<void>((resolve) => {
    clearLine = resolve;
  });
  let answered = 0;
  await page.route('**/rpc/item_toggle_save', async (route) => {
    await line;
    await route.fulfill({ response: await route.fetch() });
    answered++;
  });
  await page.evaluate(() => {
    const { setTimeout: later } = window;
    Object.assign(window, { setTimeout: (run: () => void, ms?: number) => later(run, ms === 5000 ? 600_000 : ms) });
  });
  await press(page, 'Saved. Tap to remove');
  await shows(page, '3 saved · 1 available');
  await press(page, 'Saved. Tap to remove');
  await press(page, 'Undo');
  clearLine();
  await expect.poll(() => answered, { timeout: 30_000 }).toBe(3);
  expect(await saved()).toEqual(withoutNewest);

  const again = await openProfile(app, 'Saved Items');
  await shows(again, '3 saved · 1 available');
  await again.getByRole('tab', { name: 'Jobs' }).click();
  await shows(again, 'No longer live');
  await expectAccessible(again);
});

test('a page of a long list that fails is asked for once, and again by a press', async () => {
  await rows(
    `insert into city_news_posts (city_id, author_id, title, description, tag, category_key, created_at)
     select 'prayagraj', $1, 'Lost cat ' || n, 'Grey, answers to Mili.', 'Update', 'traffic', now() - n * interval '1 minute'
     from generate_series(1, 30) as n`,
    ASHA,
  );
  const page = await openProfile(app, 'My Listings');
  let asked = 0;
  await page.route('**/rpc/my_posts', (route) => {
    if (route.request().postDataJSON().p_offset === 0) return route.continue();
    asked++;
    return route.fulfill({ status: 500, json: { message: 'Out of memory' } });
  });
  await page.getByRole('tab', { name: /^City News/ }).click();
  await shows(page, 'Lost cat 1');
  await page.mouse.move(180, 450);
  const again = page.getByRole('button', { name: 'Try again' });
  const scroll = async () => {
    await page.mouse.wheel(0, 1500);
    return again.isEnabled({ timeout: 100 }).catch(() => false);
  };
  await expect.poll(scroll).toBe(true);
  for (let more = 0; more < 5; more += 1) await scroll();
  expect(asked).toBe(1);
  await again.press('Enter');
  await expect.poll(() => asked).toBe(2);
  await expect.poll(scroll).toBe(true);
  await expectAccessible(page);

  await page.unroute('**/rpc/my_posts');
  await again.press('Enter');
  await again.waitFor({ state: 'detached' });
  await expect.poll(() => scroll().then(() => page.getByText('Lost cat 30', { exact: true }).count())).toBe(1);
  expect(asked).toBe(2);
});

test('whoever opens the last of many saved places comes back to it', async () => {
  await rows(
    `with added as (
       insert into places (city_id, category_id, place_name, poster_type, status)
       select 'prayagraj', 'clinic', 'Clinic ' || n, 'general', 'live' from generate_series(1, 70) as n
       returning id, place_name
     )
     insert into item_saves (module, item_id, user_id, created_at)
     select 'discover', id, $1, now() - interval '9 years' - split_part(place_name, ' ', 2)::integer * interval '1 day' from added`,
    ASHA,
  );
  const page = await openProfile(app, 'Saved Items');
  await page.getByRole('tab', { name: 'Places' }).click();
  const last = page.getByRole('button', { name: 'Clinic 70', exact: true });
  await shows(page, 'Clinic 1');
  await page.mouse.move(180, 450);
  const reach = async () => {
    await page.mouse.wheel(0, 1500);
    return last.count();
  };
  await expect.poll(reach).toBe(1);
  await last.click();
  await last.waitFor({ state: 'hidden' });
  await page.goBack();
  await last.waitFor();
});

test('a seller changes the number and adds a photo while the thing is for sale', async () => {
  // A question that was added since holds up nothing else.
  await rows(
    `update marketplace_categories set fields = fields || '[{"id": "new_one", "type": "text", "label": "New", "required": true}]'`,
  );
  const page = await openProfile(app, 'My Listings');
  await page.getByRole('tab', { name: /^Marketplace/ }).click();
  await press(page, 'More options');
  await press(page, 'Edit');
  const photos = page.getByRole('button', { name: /^Remove photo/ });
  const before = await photos.count();
  await chooseFiles(page.getByRole('dialog').getByRole('button', { name: /Gallery/ }), PHOTO);
  await expect.poll(() => photos.count()).toBe(before + 1);
  await page.getByRole('textbox', { name: 'Mobile number for buyers' }).fill('5550007788');
  await expectAccessible(page);
  await press(page, 'Save changes');
  await answer(page, 'Saved');
  const listing = `select is_active, cardinality(images) as photos
    from marketplace_listing_contacts join market_listings on id = listing_id`;
  expect(await rows(`${listing} where contact_phone like '%5550007788'`)).toEqual([
    { is_active: true, photos: before + 1 },
  ]);
});

test('more stock and a relisting take the fee that was shown, and a risen one only once it is agreed to', async () => {
  const setFee = (nc: number) => rows('update marketplace_category_pricing set listing_fee_nc = $1', nc);
  await setFee(2);
  const before = await balance();
  const page = await openProfile(app, 'My Listings');
  await page.getByRole('tab', { name: /^Marketplace/ }).click();
  const asks = (words: string) => page.getByRole('alertdialog').filter({ hasText: words }).waitFor();

  await press(page, 'Stock');
  await page.getByRole('textbox', { name: 'New qty' }).fill('25');
  await press(page, 'Save');
  await asks('Stock fee required');
  await setFee(3);
  await answer(page, 'Stock fee required', 'Pay 4 NC');
  await answer(page, 'The price has changed', 'Cancel');
  expect(await balance()).toBe(before);
  await press(page, 'Save');
  await answer(page, 'Stock fee required', 'Pay 6 NC');
  await answer(page, 'Fee charged: 6 NC');

  await page.getByRole('tab', { name: 'Unlisted, 1' }).click();
  await press(page, 'Relist');
  await asks('Relist this item?');
  await setFee(5);
  await answer(page, 'Relist this item?', 'Relist for 3 NC');
  await answer(page, 'The price has changed', 'Pay 5 NC');
  await answer(page, '5 NC deducted');
  await page.getByRole('tab', { name: 'Active, 2', selected: true }).waitFor();
  expect(await balance()).toBe(before - 11);
  await expectAccessible(page);
});
