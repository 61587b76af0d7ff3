/*
 * Drives the posting form from its first question to the stored place, and then what follows: the
 * city's votes, the search by another person, and the owner's dashboard with its states and
 * subscription. Most tests enter through the gallery of screens, which opens a screen by its name.
 * The helpers fill the form in step order, so each must start on the step it expects: kind of
 * place, details, map, photos, preview. Rows are changed in the database to set up prices,
 * balances and statuses, and read back to prove that lost answers and repeated sending leave one
 * place and not two.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { loseAnswers } from '../support/line';
import { refuseNewPrice } from '../support/price';

const app = openApp();
const PHOTOS = 'backend/supabase/seed/files/discover-photos/samples';

/**
 * The order counts: they vote one after another, the first three leave the place in review and the
 * fourth makes it live. With one name fewer it would never be found by the search below.
 */
const VOTERS = ['ananya_sri', 'ritu_saxena', 'arjun_verma', 'aisha_rizvi'];

/**
 * The exact match keeps a short label such as "आगे" from also hitting "मैंने समझ लिया, आगे बढ़ें".
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();

/**
 * Takes the whole address of the account, and leaves the page on the form's first question.
 */
async function openForm(email: string): Promise<Page> {
  const page = await app.open('/gallery/screens', await app.sessionOf(email));
  await press(page, 'PostDiscover');
  return page;
}

async function addPhoto(page: Page, name: string) {
  await chooseFiles(page.getByRole('button', { name: 'गैलरी', exact: true }), `${PHOTOS}/${name}`);
}

/** From the first question to the last step, where it is sent. */
async function fillOwnCafe(page: Page, title: string) {
  await press(page, /मेरी अपनी जगह/);
  await page.getByRole('radio', { name: 'कैफ़े' }).click();
  await press(page, 'आगे');
  await page.getByLabel('जगह का नाम').fill(title);
  await page.getByLabel('पता', { exact: true }).fill('5, दारागंज');
  await press(page, 'मोहल्ला चुनें');
  await press(page, /^चौक/);
  await press(page, 'आगे');
  // Passes the map step without setting a pin, so the place is posted with its written address
  // only.
  await press(page, 'आगे');
  for (const name of ['restaurant-1.jpg', 'restaurant-2.jpg']) await addPhoto(page, name);
  await press(page, 'आगे');
}

test('a restaurant is posted, voted live by its city, and found by somebody else', async () => {
  const page = await openForm('resident@nuvato.test');
  await press(page, /मेरी जानी-पहचानी जगह/);
  await page.getByRole('radio', { name: 'रेस्टोरेंट' }).click();
  await press(page, 'आगे');

  await page.getByLabel('जगह का नाम').fill('तुलसी भोजनालय');
  await page.getByLabel('पता', { exact: true }).fill('12, महात्मा गांधी मार्ग');
  await press(page, 'मोहल्ला चुनें');
  await press(page, /^सिविल लाइन्स/);
  await press(page, 'खुलने का समय भरें');
  // Each day's button carries its hours in its name, hence the pattern for Monday's closing time.
  // Only the hour is changed, to two at night, which is earlier on the clock than the opening at
  // nine and has to be accepted as the next morning.
  await press(page, /^सोमवार, .* बंद होता है/);
  await page.getByRole('radio', { name: '02', exact: true }).click();
  await press(page, 'समय चुनें');
  // Copies Monday's hours to the whole week. That is why the summary says daily, and why Sunday,
  // which was never touched, is checked in the stored row.
  await press(page, 'सोमवार का समय हर दिन के लिए');
  await press(page, 'समय सेव करें');
  await page.getByText('रोज़ाना · 9:00 AM – 2:00 AM').waitFor();
  // The comma ends the tag and is not part of it: the row below holds "छत पर" alone.
  await page.getByLabel('टैग लिखें').fill('छत पर,');
  await page.getByRole('switch', { name: 'उत्तर भारतीय' }).click();
  await page.getByRole('switch', { name: 'चाइनीज़' }).click();
  await press(page, 'आगे');
  await press(page, 'आगे');
  await addPhoto(page, 'restaurant-1.jpg');
  await addPhoto(page, 'restaurant-2.jpg');
  await press(page, 'फ़ोटो 2 को कवर बनाएँ');
  await press(page, 'आगे');

  // The line breaks when everything is on its way: the answer is lost, and the form stays.
  await loseAnswers(page, '**/rpc/discover_create_general');
  await press(page, 'भेजें');
  await press(page, 'मैंने समझ लिया, आगे बढ़ें');
  await page.getByRole('alertdialog').getByText('"मेरी जगहें" में देखें').waitFor();
  await press(page, 'ठीक है');
  await page.unroute('**/rpc/discover_create_general');
  // Sends the same form again after the lost answer. The notice on rewards was accepted the first
  // time and is not pressed again here.
  await press(page, 'भेजें');
  await page.getByText('पहले आपके शहर के लोग इसे जाँचेंगे').waitFor();

  const { rows } = await app.backend.db.query(`select * from places where place_name = 'तुलसी भोजनालय'`);
  // The array must hold exactly one row, so this also proves that the second sending made no
  // second place. The fields not named in the object are left open.
  expect(rows).toEqual([
    expect.objectContaining({
      status: 'pending',
      tags: ['छत पर'],
      category_data: { cuisine_types: ['north_indian', 'chinese'] },
      photos: [expect.stringMatching(/^http/), expect.stringMatching(/^http/)],
      operating_hours: expect.objectContaining({ sunday: { open: '09:00', close: '02:00', closed: false } }),
    }),
  ]);

  // Each has its small copy, as any may become the cover.
  const copies = rows[0]?.photos.map((photo: string) => fetch(photo.replace('.jpg', '-thumb.jpg')));
  // Both copies are fetched by their public address, which is the photo's own with "-thumb" before
  // the ending: a.jpg has a-thumb.jpg.
  expect((await Promise.all<Response>(copies)).map(({ status }) => status)).toEqual([200, 200]);

  const states = [];
  // One at a time and not in parallel, as each answer gives the status right after that vote, and
  // the expected list depends on the order.
  for (const name of VOTERS) {
    const voter = await app.backend.as(`${name}@nuvato.test`);
    await voter.rpc('reward_program_acknowledge', { p_version: 1 });
    const { data } = await voter.rpc('discover_cast_vote', { p_place_id: rows[0]?.id, p_vote: 'approve' });
    states.push((data as { place_status: string }).place_status);
  }
  expect(states).toEqual(['in_review', 'in_review', 'in_review', 'live']);

  // Somebody who neither posted nor voted looks for the place, so what is found is what the public
  // list shows.
  const finder = await app.open('/gallery/screens', await app.sessionOf('sunita_yadav@nuvato.test'));
  await press(finder, 'Discover');
  await finder.getByRole('textbox', { name: 'नाम से जगह खोजें' }).fill('तुलसी');
  await finder.getByRole('button', { name: /तुलसी भोजनालय/ }).click();
  await finder.getByRole('heading', { name: 'तुलसी भोजनालय' }).waitFor();
  await expectAccessible(finder);
});

test('an owner agrees to a raised price, loses the answer, corrects the name and is led to what was posted', async () => {
  const sql = async (text: string) => (await app.backend.db.query(text)).rows;
  // Gives the owner enough credits for either price, so that a lack of money cannot be what stops
  // the posting.
  await sql(`select ledger_move('rich', system_wallet('ADMIN_NC'), user_wallet(id), 500, 'test')
    from profiles where handle = 'sunita_yadav'`);
  const page = await openForm('sunita_yadav@nuvato.test');
  await fillOwnCafe(page, 'संगम कैफ़');
  await page.getByText('हर महीने 100 NC').waitFor();

  // The price changes when the form is complete and still shows 100. The owner has to see 120
  // before the sending that counts.
  await sql(`update discover_categories set posting_fee_nc = 120 where id = 'cafe'`);
  await refuseNewPrice(app, page, 120, () => press(page, 'भेजें'));
  await page.getByText('हर महीने 120 NC').waitFor();
  // From here the place is posted at 120, but the page does not learn of it. All that follows
  // tests how the form recovers from that.
  await loseAnswers(page, '**/rpc/discover_create_owner');
  await press(page, 'भेजें');
  await press(page, 'ठीक है');
  await page.unroute('**/rpc/discover_create_owner');

  // The names say which step each press leads to: back from the preview over photos and map to the
  // details, and below the same way forward.
  for (const _step of ['photos', 'map', 'details']) await press(page, 'पीछे');
  // One vowel sign more than before, so the second sending is not the same as the first. It must
  // still be known as the same posting, and not become a second paid place.
  await page.getByLabel('जगह का नाम').fill('संगम कैफ़े');
  for (const _step of ['map', 'photos', 'preview']) await press(page, 'आगे');
  await press(page, 'भेजें');
  await page.getByRole('alertdialog').getByText('यह पहले ही पोस्ट हो चुकी है').waitFor();
  await expectAccessible(page);
  await press(page, 'मेरी पोस्ट देखें');
  // Exact, because the corrected name begins with the old one and would match too. What was posted
  // keeps its first name.
  await page.getByRole('heading', { name: 'संगम कैफ़', exact: true }).waitFor();
  // The pattern covers both spellings, so a place stored under the corrected name would show here
  // as a second row.
  expect(await sql(`select place_name, subscription_fee_nc from places where place_name like 'संगम कैफ़%'`)).toEqual([
    { place_name: 'संगम कैफ़', subscription_fee_nc: 120 },
  ]);
});

test('the owner of a shop that a resident has added says so, and an admin decides', async () => {
  // Any live place added by a resident will do, and the order by id makes the choice the same each
  // time. The area is read as well because the dialog names the place together with its
  // neighbourhood.
  const { rows } = await app.backend.db.query(
    `select places.id, place_name as name, area.name_hi as area
     from places join neighborhoods as area on area.id = neighborhood_id
     where poster_type = 'general' and status = 'live' order by id limit 1`,
  );
  await app.backend.db.query(`select ledger_move('rich2', system_wallet('ADMIN_NC'), user_wallet(id), 500, 'test')
    from profiles where handle = 'alok_shukla'`);
  const page = await openForm('alok_shukla@nuvato.test');
  // Only the name comes from the listed place. The kind, address and neighbourhood are those that
  // fillOwnCafe writes, so the name is what leads to the question.
  await fillOwnCafe(page, rows[0]?.name);
  await press(page, 'भेजें');
  await page.getByRole('alertdialog').getByText(`${rows[0]?.name}, ${rows[0]?.area} को`).waitFor();
  await expectAccessible(page);
  await press(page, 'यह मेरी है');
  await page.getByRole('heading', { name: 'आपकी जगह सेव हो गई' }).waitFor();
  // Asks the database again until the row is as expected or the time runs out. The owner's place
  // is a row of its own that points to the resident's through replaces_id, and it waits in a
  // review status instead of going live.
  await expect
    .poll(async () => {
      const own = `select status from places where replaces_id = $1`;
      return (await app.backend.db.query(own, [rows[0]?.id])).rows;
    })
    .toEqual([{ status: 'expired_review' }]);
});

test('in a city whose neighbourhoods are not listed, people write theirs', async () => {
  // Moves the account to the other city and clears its neighbourhood before the page opens, as the
  // form takes the city from the account.
  await app.backend.db.query(`update profiles set home_city_id = 'kanpur', home_neighborhood_id = null
    where handle = 'swati_bajpai'`);
  const page = await openForm('swati_bajpai@nuvato.test');
  await press(page, /मेरी जानी-पहचानी जगह/);
  await page.getByRole('radio', { name: 'कैफ़े' }).click();
  await press(page, 'आगे');
  await page.getByLabel('जगह का नाम').fill('गंगा कैफ़े');
  await page.getByLabel('पता', { exact: true }).fill('माल रोड');
  // Here the neighbourhood is a text field, where the other tests press a button and choose from a
  // list. Reaching the map step shows that the written one is accepted.
  await page.getByRole('textbox', { name: 'मोहल्ला' }).fill('सिविल लाइंस');
  await press(page, 'आगे');
  await page.getByRole('heading', { name: 'जगह कहाँ है?' }).waitFor();
  await expectAccessible(page);

  // What is typed beside the map stays, though there is no pin.
  await page.getByLabel('पता', { exact: true }).fill('माल रोड, फूलबाग के सामने');
  await press(page, 'पीछे');
  // The address is one value shared by both steps: what was written beside the map replaces the
  // "माल रोड" typed in the details.
  expect(await page.getByLabel('पता', { exact: true }).inputValue()).toBe('माल रोड, फूलबाग के सामने');
});

test('the form asks for as many photos as the operators do, and offers no kind of place that they have closed', async () => {
  // Raises the least number of photos for a café to two and closes schools, before the form is
  // opened, so both rules must come from the table.
  await app.backend.db.query(`
    update discover_categories set min_photos_general = 2 where id = 'cafe';
    update discover_categories set is_active = false where id = 'school'`);
  const page = await openForm('sunita_yadav@nuvato.test');
  await press(page, /मेरी जानी-पहचानी जगह/);
  // Waiting for detached passes at once if the choice is not there, and otherwise gives the list
  // time to drop it.
  await page.getByRole('radio', { name: 'स्कूल' }).waitFor({ state: 'detached' });
  await page.getByRole('radio', { name: 'कैफ़े' }).click();
  await press(page, 'आगे');
  await page.getByLabel('जगह का नाम').fill('घंटाघर कैफ़े');
  await page.getByLabel('पता', { exact: true }).fill('घंटाघर के पास');
  await press(page, 'मोहल्ला चुनें');
  await press(page, /^चौक/);
  await press(page, 'आगे');
  await press(page, 'आगे');
  // One photo where two are needed. The message that names the shortage is a link, and it has to
  // give the number from the table.
  await addPhoto(page, 'restaurant-1.jpg');
  await page.getByRole('link', { name: 'कम से कम 2 फ़ोटो जोड़ें।' }).waitFor();
  await expectAccessible(page);
});

test('a shop that its owner closes is closed for everybody', async () => {
  const owner = await app.open('/gallery/screens', await app.sessionOf('neha_agarwal@nuvato.test'));
  await press(owner, 'OwnerDashboard');
  await owner.getByRole('switch', { name: 'Open for customers' }).click();
  // The finder's page is opened only after the owner is told of the change, so the search cannot
  // run ahead of it. This owner sees the app in English and the finder in Hindi, hence the
  // different labels.
  await owner.getByText('People now see the place as closed.').waitFor();

  const finder = await app.open('/gallery/screens', await app.sessionOf('sunita_yadav@nuvato.test'));
  await press(finder, 'Discover');
  await finder.getByRole('textbox', { name: 'नाम से जगह खोजें' }).fill('Agarwal Physio');
  await finder.getByText('अभी बंद है').waitFor();
  await expectAccessible(finder);
});

test('an owner reads why a paid place is off the list, and what came of it', async () => {
  // Puts all places of this owner into one state and then opens a new dashboard, which thus reads
  // that state from the start. The argument state is a piece of SQL for the set clause. What a
  // call does not name stays from the one before: the last call replaces the reason but keeps the
  // subscription's end from the first.
  async function dashboardOnce(state: string, status = 'removed') {
    const mine = `pioneer_id = (select id from profiles where handle = 'sanjay_kesar')`;
    await app.backend.db.query(`update places set status = '${status}', ${state} where ${mine}`);
    const page = await app.open('/gallery/screens', await app.sessionOf('sanjay_kesar@nuvato.test'));
    await press(page, 'OwnerDashboard');
    return page;
  }
  const reported = await dashboardOnce(`is_auto_removed = true, subscription_end = now() + interval '9 days'`);
  await reported.getByText('कई लोगों ने इसकी शिकायत की है।').waitFor();
  // count() looks once without waiting, so it has to follow the message that shows the dashboard
  // is drawn.
  expect(await reported.getByText('पहला महीना').count()).toBe(0);
  await press(reported, 'सुधारें');
  await reported.getByRole('radio', { name: /गलती ठीक करें/ }).waitFor();
  const removed = await dashboardOnce(`is_auto_removed = false, reject_reason = 'It sells fakes'`);
  await removed.getByText('It sells fakes').waitFor();
  const refused = await dashboardOnce(`reject_reason = 'Never heard of it'`, 'rejected');
  await refused.getByText('Never heard of it').waitFor();
  await expectAccessible(refused);
  // The two states lead to different places: a reported shop is mended through a correction, a
  // rejected one starts again at the first question of the form.
  await press(refused, 'दोबारा जोड़ें');
  await refused.getByRole('heading', { name: 'यह किस तरह की जगह है?' }).waitFor();
});

test('an owner is told what cancelling ends, and can take it back', async () => {
  const page = await app.open('/gallery/screens', await app.sessionOf('neha_agarwal@nuvato.test'));
  // Looks inside the dialog only, since the page behind it has buttons with the same words,
  // "Cancel subscription" and "Renew".
  const answer = (name: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
  await press(page, 'OwnerDashboard');
  await press(page, 'Cancel subscription');
  await page.getByText('It stays until the end of the paid month').waitFor();
  await answer('Cancel subscription');
  await answer('OK');
  // Cancelling leaves the place its paid time and only turns the date into an end. Renewing must
  // bring back the line that says until when it is paid.
  await page.getByText(/^Ends on/).waitFor();
  await press(page, 'Renew');
  await answer('Renew');
  await answer('OK');
  await page.getByText(/^Paid until/).waitFor();
  await expectAccessible(page);
});
