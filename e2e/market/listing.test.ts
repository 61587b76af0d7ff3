import type { Page, Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';
import { loseAnswers } from '../support/line';
import { refuseNewPrice } from '../support/price';

const app = openApp();
const SAMPLES = 'backend/supabase/seed/files/discover-photos/samples';
const PHONE = '9876501234';

async function agree(page: Page) {
  await page.getByRole('checkbox', { name: 'मैंने यह पढ़ लिया है' }).click();
  await page.getByRole('checkbox', { name: 'पूरी ज़िम्मेदारी मेरी है' }).click();
  await press(page, 'सहमत हूँ, आगे बढ़ें');
  await page.getByText('सहमत हूँ, आगे बढ़ें').waitFor({ state: 'detached' });
}

const setListingFee = (nc: number) =>
  app.backend.db.query(
    `update marketplace_category_pricing set listing_fee_nc = $1 where category_id = 'furniture_decor'`,
    [nc],
  );

const CREATION = '**/rpc/marketplace_create_listing';

async function fillForm(page: Page, title: string) {
  await openModule(page, 'market');
  await press(page, /में पोस्ट करें$/);
  const name = page.getByRole('textbox', { name: 'नाम', exact: true });
  for (const wayThere of [
    page.getByRole('button', { name: /^पोस्ट करें/ }),
    page.getByRole('link', { name: 'नाम लिखें' }),
  ]) {
    await wayThere.click();
    await expect.poll(() => name.evaluate((field) => field === document.activeElement)).toBe(true);
    await name.blur();
  }
  await name.fill(title);
  await press(page, /^श्रेणी चुनें/);
  await press(page, 'फ़र्नीचर और सजावट');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByRole('radio', { name: 'ऑफ़िस / दुकान' }).click();
  await page.getByRole('textbox', { name: 'कीमत', exact: true }).fill('1457');
  await press(page, /^मोहल्ला चुनें/);
  await page.getByRole('dialog').getByRole('button', { name: 'सिविल लाइन्स' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByText('कम से कम 2 फ़ोटो जोड़ें').waitFor();
  const gallery = page.getByRole('button', { name: 'गैलरी', exact: true });
  await chooseFiles(gallery, `${SAMPLES}/restaurant-1.jpg`);
  await page.getByText('कवर', { exact: true }).waitFor();
  await chooseFiles(gallery, `${SAMPLES}/restaurant-2.jpg`);
  await page.getByText('कम से कम 2 फ़ोटो जोड़ें').waitFor({ state: 'detached' });
}

async function listChairs(page: Page) {
  await fillForm(page, 'शादी की कुर्सियाँ');
  await page.getByRole('textbox', { name: 'फ़ोन (चाहें तो)' }).fill(PHONE);
  await page.getByRole('textbox', { name: 'कितने पीस हैं?' }).fill('25');
  await page.getByRole('radio', { name: 'लकड़ी' }).click();

  await setListingFee(6);
  await refuseNewPrice(app, page, 18, async () => {
    await press(page, 'पोस्ट करें (15 NC)');
    await agree(page);
  });
  await setListingFee(5);

  // The line breaks as the answers are on their way. The listing is there, and pressed again, it's paid for once.
  await loseAnswers(page, CREATION);
  await press(page, 'पोस्ट करें (18 NC)');
  await page.getByRole('alertdialog').getByText('हो सकता है यह पोस्ट हो चुकी हो').waitFor();
  await expectAccessible(page);
  await answer(page, 'मेरी लिस्टिंग');
  await page.getByText('शादी की कुर्सियाँ').first().waitFor();
  // A small frame takes the small copy.
  await page.waitForFunction(() =>
    [...document.images].some(({ src, naturalWidth }) => src.endsWith('-thumb.jpg') && naturalWidth === 300),
  );
  await page.goBack();
  await page.unroute(CREATION);
  await press(page, /^पोस्ट करें \(1[58] NC\)$/);
  await page.getByText('आपकी लिस्टिंग लाइव है').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'बंद करें' }).first().click();
  await page.getByRole('button', { name: 'ऑफ़र देखें (0)' }).waitFor();
}

test('25 chairs are listed for 15 NC; a buyer sees a band, pays 2 NC, writes, and offers ₹4,000 for three', {
  timeout: 240_000,
}, async () => {
  await listChairs(await openAs(app, 'resident', '/'));
  const { db } = app.backend;
  const id = (await db.query(`select id from market_listings where title = 'शादी की कुर्सियाँ'`)).rows[0]?.id;

  const page = await openAs(app, 'moderator', '/');
  const replies: Promise<string>[] = [];
  page.on('response', (reply) => reply.url().includes('/rest/') && replies.push(reply.text().catch(() => '')));
  await page.goto(`${app.url}/market/${id}`);
  await page.getByText('सही कीमत अनलॉक करें').waitFor();
  await page.getByText('25 उपलब्ध', { exact: true }).waitFor();
  expect((await Promise.all(replies)).join()).not.toMatch(new RegExp(`: ?1457\\b|${PHONE}`));

  await press(page, 'चैट (2 NC)');
  await agree(page);
  await page.getByPlaceholder('संदेश लिखें').fill('कल देख सकते हैं?');
  await page.getByRole('dialog').getByRole('button', { name: 'भेजें' }).click();
  await page.getByText('इसे सिर्फ़ आप दोनों पढ़ सकते हैं।').waitFor({ state: 'detached' });
  await page.getByText('कल देख सकते हैं?').waitFor();

  await press(page, 'ऑफ़र दें');
  await page.getByRole('textbox', { name: 'कितने चाहिए?' }).fill('3');
  await page.getByRole('button', { name: '₹4,371 भरें' }).waitFor();
  await page.getByRole('textbox', { name: 'कुल ऑफ़र कीमत' }).fill('4000');
  await press(page, 'ऑफ़र भेजें');
  await agree(page);
  await answer(page, 'ठीक है');
  await page.getByRole('dialog').getByText('₹4,000 · 3 पीस').first().waitFor();
  await page.getByRole('dialog').getByText('कल देख सकते हैं?').waitFor(); // what was asked before the offer stays

  const fees = await db.query(
    `select amount_paise::int as paid from wallet_transactions
    where related_table like 'marketplace%' and created_at >= (select created_at from market_listings where id = $1)
    order by created_at`,
    [id],
  );
  expect(fees.rows).toEqual([{ paid: 15 }, { paid: 2 }]);
  await page.getByText('पैसे कैसे देंगे?').waitFor({ state: 'detached' });

  const seller = await app.backend.as('resident@nuvato.test');
  const offers = await seller.from('marketplace_offers').select('id').eq('listing_id', id);
  await seller.rpc('marketplace_counter_offer', { p_offer_id: offers.data?.[0]?.id ?? '', p_new_price: 4200 });
  await page.getByRole('dialog').getByText('₹4,200 · 3 पीस ·').waitFor();
  await expectAccessible(page);
});

test('whoever leaves while a listing is on its way is told that it is posted, and sees its photo without the small copy', async () => {
  const page = await openAs(app, 'ritu_saxena', '/');
  await page.route(/-thumb\.jpg$/, (route) => route.fulfill({ status: 404 }));
  await fillForm(page, 'पुरानी मेज़');
  await page.route(CREATION, async (route) => {
    const response = await route.fetch();
    await page.getByRole('textbox', { name: 'नाम', exact: true }).waitFor({ state: 'detached' });
    await route.fulfill({ response });
  });
  await press(page, 'पोस्ट करें (5 NC)');
  await Promise.all([page.waitForRequest(CREATION), agree(page)]);
  await page.goBack();
  await answer(page, 'मिटाकर जाएँ');
  await page.getByRole('alertdialog').getByText('आपके जाने से पहले ही यह भेजी जा चुकी थी').waitFor();
  await answer(page, 'मेरी लिस्टिंग');
  await page.getByText('पुरानी मेज़').first().waitFor();
  await page.waitForFunction(() =>
    [...document.images].some(
      ({ src, naturalWidth }) => /marketplace-photos\/[\da-f-]{36}\//.test(src) && naturalWidth > 300,
    ),
  );
});

test('whoever lacks a level that the operator asks for is told so, and led to verifying', async () => {
  const { db } = app.backend;
  const ask = (deeds: string[], level: number) =>
    Promise.all(
      deeds.map((deed) => db.query(`select config_set_num($1, $2)`, [`marketplace_min_level_${deed}`, level])),
    );
  await db.query(`update profiles set verification_level = 1 where handle = 'neha_agarwal'`);
  await ask(['contact', 'offer'], 2);
  const page = await openAs(app, 'neha_agarwal', '/market/48000000-0000-4000-8000-000000000021');
  await page.getByText('फ़ोन नंबर (लेवल 2 होने पर)').waitFor();
  await press(page, 'चैट (3 NC)');
  await agree(page);
  await press(page, 'ऑफ़र दें');
  await page.getByRole('alertdialog').getByText('ऑफ़र देने के लिए वेरिफ़िकेशन लेवल 2 चाहिए।').waitFor();
  await answer(page, 'नहीं');
  await page.getByText('नंबर और मिलने की जगह देखने के लिए वेरिफ़िकेशन लेवल 2 चाहिए।').waitFor();

  await ask(['browse'], 2);
  const other = await openAs(app, 'deepak_maurya', '/');
  await openModule(other, 'market');
  await other.getByText('बाज़ार वेरिफ़िकेशन लेवल 2 से खुलता है।').waitFor();
  await expectAccessible(other);
  await press(other, 'अभी वेरिफ़ाई करें');
  await other.getByRole('button', { name: 'नंबर वेरिफ़ाई करें' }).waitFor();
  await ask(['browse'], 0);
});

test('a question about a listing is answered below it', async () => {
  const { rows } = await app.backend.db.query(
    `select id from marketplace_listings where is_active and city_id = 'prayagraj' order by id limit 1`,
  );
  const page = await openAs(app, 'bhavna_mishra', `/marketplace/${rows[0]?.id}`);
  await page.getByPlaceholder('सवाल पूछें…').fill('कितना पुराना है?');
  await page.getByPlaceholder('सवाल पूछें…').press('Enter');
  const question = page.getByText('कितना पुराना है?', { exact: true }).locator('../..');
  await question.getByRole('button', { name: 'जवाब दें' }).click();
  await question.getByPlaceholder('जवाब लिखें…').fill('एक साल');
  await question.getByRole('button', { name: 'भेजें' }).click();
  await question.getByText('एक साल', { exact: true }).waitFor();
  await expectAccessible(page);
});

test('whoever reports their own listing is told that it is theirs', async () => {
  const { rows } = await app.backend.db.query(
    `select listing.id, handle from market_listings as listing join profiles on profiles.id = seller_id
    where listing.is_active and listing.city_id = 'prayagraj' and listing.id::text like '48000000-%'
    order by listing.id limit 1`,
  );
  const page = await openAs(app, rows[0]?.handle, `/marketplace/${rows[0]?.id}`);
  await press(page, 'रिपोर्ट करें');
  await page.getByRole('radio', { name: 'स्पैम' }).click();
  await press(page, 'शिकायत भेजें');
  await page.getByRole('alertdialog').getByText('यह आपकी अपनी पोस्ट है।').waitFor();
});

test('an unlock, a message, an offer and a report that lose their answer are done once when pressed again', async () => {
  const { db } = app.backend;
  const id = '48000000-0000-4000-8000-000000000021';
  const page = await openAs(app, 'aisha_rizvi', `/market/${id}`);
  const lose = (procedure: string) => loseAnswers(page, `**/rpc/${procedure}`, 1);
  async function readUnsure() {
    await page.getByRole('alertdialog').getByText('जवाब नहीं आया। हो सकता है यह हो चुका हो').waitFor();
    await answer(page, 'ठीक है');
  }

  await lose('marketplace_unlock_chat');
  await press(page, 'चैट (3 NC)');
  await agree(page);
  // It asks once more by itself, and the chat opens.

  // An open chat hears by itself that a message has arrived, and needs no answer then.
  const sent = page.getByRole('log').getByRole('button', { name: /, भेजा गया,/ });
  const sending = '**/rpc/marketplace_send_listing_message';
  const loseLate = async (route: Route) => {
    await route.fetch();
    await sent.waitFor();
    await route.abort();
  };
  await page.route(sending, loseLate, { times: 1 });
  await page.getByPlaceholder('संदेश लिखें').fill('क्या यह अभी है?');
  const lost = page.waitForEvent('requestfailed', (request) => request.url().includes('send_listing_message'));
  await page.getByRole('dialog').getByRole('button', { name: 'भेजें' }).click();
  await lost;

  await lose('marketplace_offer_from_chat');
  await press(page, 'ऑफ़र दें');
  await press(page, 'ऑफ़र भेजें');
  await agree(page);
  await readUnsure();
  await press(page, 'ऑफ़र भेजें');
  await answer(page, 'ठीक है');

  await page.goto(`${app.url}/market/${id}`);
  await lose('marketplace_report_listing');
  await press(page, 'रिपोर्ट करें');
  await page.getByRole('radio', { name: 'स्पैम' }).click();
  await press(page, 'शिकायत भेजें');
  await readUnsure();
  await press(page, 'शिकायत भेजें');
  await page.getByRole('alertdialog').waitFor();

  const me = `(select id from profiles where handle = 'aisha_rizvi')`;
  const { rows } = await db.query(
    `select
      (select count(*)::int from marketplace_chat_unlocks where listing_id = $1 and user_id = ${me}) as unlocks,
      (select count(*)::int from marketplace_messages where message_text = 'क्या यह अभी है?') as messages,
      (select count(*)::int from marketplace_offers where listing_id = $1 and buyer_id = ${me}) as offers,
      (select count(*)::int from item_reports where item_id = $1 and reporter_id = ${me}) as reports,
      (select array_agg(amount_paise::int) from wallet_transactions
        where created_at > now() - interval '10 minutes' and from_wallet_id = user_wallet(${me})) as paid`,
    [id],
  );
  expect(rows).toEqual([{ unlocks: 1, messages: 1, offers: 1, reports: 1, paid: [3] }]);
});
