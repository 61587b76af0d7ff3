import { expect, test } from 'vitest';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();
const [DESCRIPTION, PICKUP] = ['पीछे झरबेरी का बगीचा है', 'पीली कोठी का गेट'];

async function postRental(listing: {
  p_title: string;
  p_category: string;
  p_subcategory: string;
  p_units?: { label: string }[];
  p_description_text?: null;
  p_pickup_location?: null;
}) {
  const owner = await app.backend.as('moderator@nuvato.test');
  const folder = `${app.backend.url}/files/rental-photos/${(await owner.auth.getUser()).data.user?.id}`;
  const { data, error } = await owner.rpc('rentals_create_item_v2', {
    p_city_id: 'prayagraj',
    p_neighborhood_id: 'katra',
    p_photos: [1, 2, 3].map((n) => `${folder}/${n}.jpg`),
    p_price_per_day_paise: 40_000,
    p_description_text: DESCRIPTION,
    p_pickup_location: PICKUP,
    ...listing,
  });
  expect(error).toBeNull();
  return { owner, id: (data as { item_id: string }).item_id };
}

test('a hostel is found by a word of its unpaid description, unlocked, and asked for: three months, ₹24,000', async () => {
  const rooms = [
    { label: 'साझा कमरा', price_paise: 450_000, units_total: 4 },
    { label: 'अकेला कमरा', price_paise: 800_000, units_total: 2 },
  ];
  const { id, owner } = await postRental({
    p_title: 'गंगा हॉस्टल',
    p_category: 'residential',
    p_subcategory: 'pg_room',
    p_units: rooms,
  });
  const page = await openAs(app, 'resident', '/');
  const replies: Promise<string>[] = [];
  page.on('response', (reply) => reply.url().includes('/rest/') && replies.push(reply.text().catch(() => '')));
  await openModule(page, 'rentals');
  await page.getByPlaceholder('किराये की चीज़ें खोजें…').fill('झरबेरी');
  await page.getByText('1 लिस्टिंग', { exact: true }).waitFor();
  await page
    .getByRole('button', { name: /गंगा हॉस्टल/ })
    .first()
    .click();
  await page.getByRole('radio', { name: /अकेला कमरा/ }).click();
  expect((await Promise.all(replies)).join()).not.toMatch(new RegExp(`${DESCRIPTION}|${PICKUP}`));

  await press(page, /^अनुरोध के लिए अनलॉक करें/);
  await answer(page, 'NC देकर अनलॉक करें');
  await answer(page, 'ठीक है');
  await page.getByText(DESCRIPTION).waitFor();
  await page.getByText(PICKUP).waitFor();

  await press(page, /^किराये का अनुरोध करें/);
  await press(page, 'बढ़ाएँ');
  await press(page, 'बढ़ाएँ');
  await page.getByText('₹24,000').waitFor();
  // What the owner writes while the sheet is open has to be read and accepted too.
  await owner.rpc('rentals_edit_item', { p_item_id: id, p_terms_text: 'रात 9 बजे के बाद गेट बंद' });
  const accept = page.getByRole('checkbox', { name: /शर्तें मंज़ूर/ });
  await accept.click();
  await press(page, 'अनुरोध भेजें');
  await page.getByRole('alertdialog').getByText('शर्तें बदल गई हैं').waitFor();
  await answer(page, 'ठीक है');
  await page.getByText('रात 9 बजे के बाद गेट बंद').last().waitFor();
  await accept.click();
  await press(page, 'अनुरोध भेजें');
  await answer(page, 'ठीक है');
  await page.getByText('मालिक के जवाब का इंतज़ार').waitFor();
  const { rows } = await app.backend.db.query(
    'select total_rent_paise::int as paise, end_date - start_date as days from rental_requests where item_id = $1',
    [id],
  );
  expect(rows).toEqual([{ paise: 2_400_000, days: 90 }]);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expectAccessible(page);
});

test('whoever can’t write to the owner yet is told so before paying, and sees the credits that a level has brought', async () => {
  const { id } = await postRental({ p_title: 'दरियाँ', p_category: 'event_gear', p_subcategory: 'tents_chairs' });
  await app.backend.db.query(`update profiles set verification_level = 0 where handle = 'pooja_gupta'`);
  const page = await openAs(app, 'pooja_gupta', `/rentals/${id}`);
  const credits = page.getByText('आपके पास').locator('..');
  await expect.poll(() => credits.innerText()).toMatch(/\d/);
  const before = Number.parseInt((await credits.innerText()).replace(/\D+/, ''), 10);
  await press(page, /^अनुरोध के लिए अनलॉक करें/);
  await answer(page, 'अभी वेरिफ़ाई करें');
  await app.backend.db.query(`update profiles set verification_level = 1 where handle = 'pooja_gupta'`);
  await app.backend.db.query(`select ledger_move('level', system_wallet('ADMIN_NC'), user_wallet(id), 50, 'admin_adjust')
    from profiles where handle = 'pooja_gupta'`);
  await press(page, 'पीछे जाएँ');
  await expect.poll(() => credits.innerText()).toContain(String(before + 50));

  expect(await page.getByText('ऐप में मालिक से चैट').count()).toBe(0);
  await press(page, /^अनुरोध के लिए अनलॉक करें/);
  await page.getByRole('alertdialog').getByText('अनुरोध भेजने और मालिक से चैट के लिए लेवल 2 भी चाहिए').waitFor();
});

test('a payment without a network takes nothing, and the page knows the credits again once it is back', async () => {
  const { id } = await postRental({ p_title: 'चाँदनी', p_category: 'event_gear', p_subcategory: 'tents_chairs' });
  const page = await openAs(app, 'resident', `/rentals/${id}`);
  const credits = page.getByText('आपके पास').locator('..');
  await expect.poll(() => credits.innerText()).toMatch(/\d/);
  await press(page, /^अनुरोध के लिए अनलॉक करें/);
  await page.context().setOffline(true);
  await answer(page, 'NC देकर अनलॉक करें');
  await page.getByRole('alertdialog').getByText('इंटरनेट नहीं मिल रहा').waitFor();
  await expect.poll(() => credits.innerText(), { timeout: 30_000 }).not.toMatch(/\d/);
  await page.context().setOffline(false);
  await expect.poll(() => credits.innerText(), { timeout: 30_000 }).toMatch(/\d/);
});

test('a taken scooter says when it is free, and whoever asks is put on its waiting list', async () => {
  const { id, owner } = await postRental({ p_title: 'नीली स्कूटी', p_category: 'vehicles', p_subcategory: 'scooter' });
  const taken = { p_item_id: id, p_state: 'unavailable', p_expected_free_on: `${new Date().getFullYear() + 2}-01-05` };
  expect((await owner.rpc('rentals_set_availability', taken)).error).toBeNull();

  const page = await openAs(app, 'resident', `/rentals/${id}`);
  await page.getByText(/5 जन.* से खाली/).waitFor();
  // Nobody is asked to pay first for what can't be had.
  expect(await page.getByRole('button', { name: 'अनुरोध के लिए अनलॉक करें' }).count()).toBe(0);
  await press(page, 'खाली होने पर बताएँ');
  await answer(page, 'खाली होने पर बताएँ');
  await answer(page, 'ठीक है');
  const { rows } = await app.backend.db.query('select from rental_waitlist where item_id = $1', [id]);
  expect(rows).toHaveLength(1);
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  await expectAccessible(page);
});

test('a bare flat whose owner’s ID isn’t checked sells nothing: people wait for the answer there, and can leave the list', async () => {
  const { id } = await postRental({
    p_title: 'दो कमरे',
    p_category: 'residential',
    p_subcategory: 'flat_rental',
    p_description_text: null,
    p_pickup_location: null,
  });
  const setLevel = (level: number) =>
    app.backend.db.query(
      'update profiles set verification_level = $2 where id = (select owner_id from rental_items where id = $1)',
      [id, level],
    );
  await setLevel(1);
  const page = await openAs(app, 'resident', `/rentals/${id}`);
  const join = async () => {
    await press(page, /^जब पूछ सकूँ, तब बताएँ/);
    await answer(page, 'ठीक है');
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  };
  await join();
  await press(page, /सूची से हटें$/);
  await answer(page, 'सूची से हटें');
  await join();
  await page.getByRole('button', { name: /सूची से हटें$/ }).waitFor();
  await expectAccessible(page);

  await setLevel(2);
  await page.reload();
  await page.getByRole('button', { name: /^अनुरोध के लिए अनलॉक करें/ }).waitFor();
});

test('who has asked for a flat reads a month later that it is gone, and is sold nothing there', async () => {
  const { id } = await postRental({ p_title: 'छत वाला कमरा', p_category: 'residential', p_subcategory: 'flat_rental' });
  const renter = await app.backend.as('resident@nuvato.test');
  expect((await renter.rpc('rentals_unlock_contact', { p_item_id: id })).error).toBeNull();
  const [stay] = (await app.backend.db.query('select india_day()::text as day, (india_day() + 30)::text as until'))
    .rows;
  const request = { p_item_id: id, p_start_date: stay?.day, p_end_date: stay?.until };
  expect((await renter.rpc('rentals_request_create_v2', request)).error).toBeNull();
  await app.backend.db.query('update rental_items set active_until = india_day() - 1 where id = $1', [id]);
  await app.backend.db.query('update item_unlocks set expires_at = now() where item_id = $1', [id]);
  await app.backend.db.query(`update rental_requests set status = 'cancelled' where item_id = $1`, [id]);

  const page = await openAs(app, 'resident', `/rentals/${id}`);
  await page.getByText('अब किराये पर नहीं है').waitFor();
  await page.getByText('इसके बारे में', { exact: true }).waitFor();
  expect(await page.getByRole('button', { name: /अनलॉक करें$/ }).count()).toBe(0);
  await expectAccessible(page);
});

test('a comment that is not sent yet outlives its sheet, and then stands above the others', async () => {
  const { id } = await postRental({ p_title: 'तंबू', p_category: 'event_gear', p_subcategory: 'tents_chairs' });
  await app.backend.db.query(
    `insert into rental_comments (rental_id, user_id, text, created_at)
    select $1, id, 'राय ' || n, now() - n * interval '1 hour' from profiles, generate_series(1, 12) as n where handle = 'rahul_mishra'`,
    [id],
  );
  const page = await openAs(app, 'resident', `/rentals/${id}`);
  await press(page, 'कमेंट (12)');
  const sheet = page.getByRole('dialog', { name: 'कमेंट' });
  const box = sheet.getByRole('textbox');
  await box.fill('क्या इसमें दस लोग आएँगे?');
  await page.keyboard.press('Escape');
  await sheet.waitFor({ state: 'detached' });

  await press(page, 'कमेंट (12)');
  await sheet.getByText('राय 1', { exact: true }).waitFor();
  await box.press('Enter');
  const own = sheet.getByText('क्या इसमें दस लोग आएँगे?', { exact: true });
  await expect.poll(async () => (await own.boundingBox())?.y).toBeGreaterThan((await sheet.boundingBox())?.y ?? 0);
  expect(await box.inputValue()).toBe('');
  await expectAccessible(page);
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: 'कमेंट (13)' }).waitFor();
});
