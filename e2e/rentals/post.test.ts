import { expect, test } from 'vitest';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';
import { loseAnswers } from '../support/line';
import { refuseNewPrice } from '../support/price';
import { agree } from './dealSupport';

const app = openApp();
const PHOTO = 'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg';
const TITLE = 'गंगा छात्रावास, कटरा';

test('an owner posts a hostel with two room types for three months, and pays once though the answer is lost', async () => {
  const sql = async (text: string) => (await app.backend.db.query(text)).rows;
  const balance = async () =>
    (
      await sql(
        `select balance_paise::int as nc from wallets where user_id = '00000000-0000-4000-8000-000000000001' and currency = 'NC'`,
      )
    )[0]?.nc;
  const before = await balance();
  const page = await openAs(app, 'resident', '/');
  const next = () => press(page, 'आगे बढ़ें');
  await openModule(page, 'rentals');
  await press(page, 'किराये में पोस्ट करें');

  await press(page, 'घर / PG / फ़्लैट');
  await press(page, 'PG / हॉस्टल का कमरा');
  await next();
  for (const count of [1, 2, 3]) {
    await chooseFiles(page.getByRole('button', { name: /फ़ोटो जोड़ें|और जोड़ें/ }), PHOTO);
    await page.getByText(`${count}/${count}`, { exact: true }).waitFor();
  }
  await next();

  await page.getByRole('textbox', { name: 'नाम', exact: true }).fill(TITLE);
  await press(page, /^मोहल्ला चुनें/);
  await page.getByRole('dialog').getByText('कटरा', { exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await page.getByRole('radio', { name: 'लड़के', exact: true }).click();
  await next();

  await page.getByRole('radio', { name: /^3m/ }).click();
  // Not three minutes, as an age would be read.
  expect(await page.getByRole('img', { name: /मिनट/ }).count()).toBe(0);
  await page.getByLabel('महीने का किराया (₹)').fill('8000');
  await press(page, /^अकेले/);
  await press(page, /^दो लोग/);
  await page
    .getByRole('textbox', { name: /₹\/माह/ })
    .last()
    .fill('5,000');
  await page.getByText('₹5,000 – ₹8,000/माह').waitFor();
  await expectAccessible(page);
  await next();
  await page.getByText('20 NC/महीना × 3 = वॉलेट से 60 NC').waitFor();
  await sql(`insert into app_fees (module, side, city_id, fee_nc) values ('rentals', 'list', 'prayagraj', 25)`);
  await refuseNewPrice(app, page, 75, async () => {
    await press(page, /^लिस्टिंग पोस्ट करें/);
    await agree(page);
  });
  await page.getByText('25 NC/महीना × 3 = वॉलेट से 75 NC').waitFor();

  await loseAnswers(page, '**/rpc/rentals_create_item_v2');
  await press(page, /^लिस्टिंग पोस्ट करें/);
  await answer(page, 'ठीक है');
  await page.getByRole('alertdialog').waitFor({ state: 'hidden' });
  await page.unrouteAll({ behavior: 'wait' });
  await press(page, /^लिस्टिंग पोस्ट करें/);
  await page.getByRole('dialog').getByText(/लाइव/).first().waitFor();
  await expectAccessible(page);

  expect(before - (await balance())).toBe(75);
  expect(
    await sql(`select pricing_unit, cardinality(photos) as photos,
      (select array_agg(price_paise::int order by sort_order) from rental_units where item_id = item.id) as prices,
      (select array_agg(label order by sort_order) from rental_units where item_id = item.id) as rooms
    from rental_items item where title = '${TITLE}'`),
  ).toEqual([{ pricing_unit: 'month', photos: 3, prices: [800_000, 500_000], rooms: ['Single', 'Double sharing'] }]);
});
