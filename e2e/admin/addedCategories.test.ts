/*
 * Two categories are added while the app runs, a Discover one through an RPC and a rental one by a
 * plain insert, and residents then use both. Each resident page is opened after the two writes.
 * The first page picks the new kind of place while posting, the second filters the list by it, and
 * the third posts a whole rental under the new category. The saved row is then read from the
 * database.
 */
import { expect, test } from 'vitest';
import { openAs, press } from '../events/support';
import { agree } from '../rentals/dealSupport';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';

const app = openApp();
const PHOTO = 'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg';

test('a kind of place that an admin adds can be posted and found, and a rental category asks for its spec fields', async () => {
  const admin = await app.backend.as('admin@nuvato.test');
  await admin.rpc('admin_crud_discover_category', {
    p_action: 'create',
    p_id: 'night_market',
    p_label: 'Night markets',
    p_icon: 'moon',
    p_sort_order: 2,
  });
  // The field ids drive the form further down: brand is asked for under its Hindi label, while
  // grip_size has no such label and appears as "Grip Size".
  await admin
    .from('rental_categories')
    .insert({ id: 'gym_gear', label: 'Gym gear', rent_type: 'monthly', fields: ['brand', 'grip_size'] });

  const places = await openAs(app, 'resident', '/gallery/screens');
  await press(places, 'PostDiscover');
  await press(places, /मेरी जानी-पहचानी जगह/);
  await places.getByRole('radio', { name: 'Night markets' }).click();
  await press(places, 'आगे');
  await places.getByText('Night markets').waitFor();

  const list = await openAs(app, 'resident', '/');
  await openModule(list, 'discover');
  await press(list, 'श्रेणी चुनें, सभी श्रेणियाँ');
  await list.getByRole('dialog').getByText('Night markets').click();
  await list.getByRole('button', { name: 'फ़िल्टर हटाएँ: Night markets' }).waitFor();

  const page = await openAs(app, 'resident', '/');
  await openModule(page, 'rentals');
  await press(page, 'किराये में पोस्ट करें');
  await press(page, 'Gym gear');
  await press(page, 'आगे बढ़ें');
  for (const count of [1, 2, 3]) {
    // The button may carry either of two names, so the pattern accepts both. Waiting for 1/1, then
    // 2/2, then 3/3 keeps one upload from overlapping the next.
    await chooseFiles(page.getByRole('button', { name: /फ़ोटो जोड़ें|और जोड़ें/ }), PHOTO);
    await page.getByText(`${count}/${count}`, { exact: true }).waitFor();
  }
  await press(page, 'आगे बढ़ें');
  await page.getByRole('textbox', { name: 'नाम', exact: true }).fill('डंबल');
  await press(page, /^मोहल्ला चुनें/);
  await page.getByRole('dialog').getByText('कटरा', { exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await press(page, 'आगे बढ़ें');
  await page.getByLabel('ब्रांड').fill('Cosco');
  await page.getByLabel('Grip Size').fill('28 mm');
  await page.getByLabel('महीने का किराया (₹)').fill('50');
  await page.getByLabel(/डिपॉज़िट \(₹\)/).fill('0');
  await press(page, 'आगे बढ़ें');
  await press(page, /^लिस्टिंग पोस्ट करें/);
  await agree(page);
  await page.getByRole('dialog').getByText(/लाइव/).first().waitFor();
  const { rows } = await app.backend.db.query(`select specifications from rental_items where category = 'gym_gear'`);
  // Specifications are stored under the field ids, not the labels shown. The array must match in
  // length, so exactly one listing may exist in this category.
  expect(rows).toMatchObject([{ specifications: { brand: 'Cosco', grip_size: '28 mm' } }]);
});
