import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { at, type TextKey } from '@/design/texts/market';
import { BUBBLE } from '@/design/theme/chat';
import { earlier } from '../../backend/supabase/tests/community/earlier';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();
const PHOTOS = ['a', 'b'].map((name) => `http://localhost:1/files/marketplace-photos/someone/${name}.jpg`);
beforeAll(() => app.backend.db.query(`update profiles set preferred_language = 'hi'`));

/** Listing, unlocking and offering on the screens is the journey of listing.test.ts. */
async function offerOnChairs(sellerName: string, buyerName: string) {
  const [seller, buyer] = [
    await app.backend.as(`${sellerName}@nuvato.test`),
    await app.backend.as(`${buyerName}@nuvato.test`),
  ];
  const listed = await seller.rpc('marketplace_create_listing', {
    p_city_id: 'prayagraj',
    p_title: 'शादी की कुर्सियाँ',
    p_category_id: 'furniture_decor',
    p_price_inr: 1500,
    p_quantity: 25,
    p_images: PHOTOS,
  });
  const listing = { p_listing_id: String(listed.data) };
  await buyer.rpc('marketplace_unlock_chat', listing);
  const offered = await buyer.rpc('marketplace_offer_from_chat', { ...listing, p_offered_price: 4000, p_quantity: 3 });
  return { listingId: listing.p_listing_id, offerId: String(offered.data), buyer };
}

async function agree(page: Page) {
  await page.getByRole('checkbox', { name: 'मैंने यह पढ़ लिया है' }).click();
  await page.getByRole('checkbox', { name: 'पूरी ज़िम्मेदारी मेरी है' }).click();
  await press(page, 'सहमत हूँ, आगे बढ़ें');
  await page.getByText('सहमत हूँ, आगे बढ़ें').waitFor({ state: 'detached' });
}
const sheetGone = (page: Page) => page.getByRole('dialog').first().waitFor({ state: 'detached' });
async function dismiss(page: Page, words: string) {
  await page.getByRole('alertdialog').getByText(words).waitFor();
  await answer(page, 'ठीक है');
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
}
async function openChat(page: Page) {
  await page.getByRole('tab', { name: /चैट/ }).click();
  await page.getByRole('button', { name: /शादी की कुर्सियाँ/ }).click();
}
async function openDeals(page: Page, tab: RegExp) {
  await page.goto(app.url);
  await openModule(page, 'market');
  await press(page, /सौदे/);
  await page.getByRole('tab', { name: tab }).click();
}

test('seller and buyer bargain, meet, check the code, confirm and rate; 22 chairs are left', {
  timeout: 240_000,
}, async () => {
  const { listingId } = await offerOnChairs('resident', 'moderator');
  const [seller, buyer] = [await openAs(app, 'resident', '/'), await openAs(app, 'moderator', '/')];
  for (const page of [seller, buyer]) await openChat(page);

  await press(seller, 'अपना दाम दें');
  await seller.getByRole('textbox', { name: 'नया दाम' }).fill('4200');
  await press(seller, 'भेजें');
  await agree(seller);
  await seller.getByText('फिर आप मंज़ूर कर सकते हैं').waitFor();
  expect(await seller.getByRole('button', { name: 'मंज़ूर करें' }).count()).toBe(0);

  await buyer.getByText('नए दाम पर जवाब बाकी — ₹4,200').waitFor();
  await press(buyer, 'अपना दाम दें');
  await press(buyer, 'भेजें');
  await agree(buyer);
  await seller.getByText('₹4,200 · 3 पीस').nth(1).waitFor();
  await press(seller, 'मंज़ूर करें');
  await dismiss(seller, 'ऑफ़र मंज़ूर हुआ');

  await press(buyer, 'मिलना तय करें');
  await buyer.getByRole('textbox', { name: 'जगह' }).fill('सुभाष चौराहा');
  await buyer.getByRole('dialog').getByRole('button', { name: 'मिलना तय करें' }).click();
  await agree(buyer);
  await seller.getByText('📍 सुभाष चौराहा').waitFor();
  await sheetGone(buyer);

  for (const page of [seller, buyer]) {
    await openDeals(page, /^चालू/);
    await press(page, 'मिलने का कोड');
  }
  await press(buyer, 'उनका कोड डालें');
  await press(seller, 'मेरा कोड दिखाएँ');
  const code = (await seller.getByText(/^\d{3} \d{3}$/).innerText()).replace(' ', '');
  for (const [place, digit] of [...code].entries()) await buyer.getByLabel(`6 में से अंक ${place + 1}`).fill(digit);
  await press(buyer, 'कोड जाँचें');
  await buyer.getByText('कोड सही है').waitFor();

  for (const [page, done, told] of [
    [buyer, 'सौदा पूरा हुआ', 'सामने वाले के पक्का करने पर सौदा पूरा होगा'],
    [seller, 'नकद मिल गया', 'सौदा पूरा हुआ।'],
  ] as const) {
    await page.goto(app.url);
    await openChat(page);
    await press(page, done);
    await answer(page, 'पक्का करें');
    await agree(page);
    await dismiss(page, told);
  }
  await buyer.getByText(/^आप यहाँ .* तक बात कर सकते हैं/).waitFor();
  await expectAccessible(buyer, { brandColours: [BUBBLE.muted] });
  await press(buyer, /^Asha.*शादी की कुर्सियाँ$/);
  await buyer.getByRole('heading', { name: 'शादी की कुर्सियाँ', exact: true }).waitFor();

  for (const page of [seller, buyer]) {
    await openDeals(page, /^पूरे हुए/);
    await press(page, /^रेटिंग दें/);
    await press(page, 'रेटिंग भेजें');
    await dismiss(page, 'रेटिंग भेज दी गई');
    await sheetGone(page);
  }
  expect(await seller.getByRole('button', { name: 'सामान को रेटिंग दें' }).count()).toBe(0);
  await press(buyer, 'सामान को रेटिंग दें');
  await press(buyer, 'सामान की रेटिंग भेजें');
  await dismiss(buyer, 'धन्यवाद');
  await buyer.getByRole('button', { name: 'सामान को रेटिंग दें' }).waitFor({ state: 'detached' });

  const { rows } = await app.backend.db.query(
    `select quantity_total - quantity_sold as left, final_price_inr as price,
       (select count(*)::int from marketplace_ratings where offer_id = offer.id) as ratings
     from market_listings join marketplace_offers as offer on listing_id = market_listings.id where listing_id = $1`,
    [listingId],
  );
  expect(rows).toEqual([{ left: 22, price: 4200, ratings: 2 }]);
  await expectAccessible(buyer, { brandColours: [BUBBLE.muted] });
});

test('a level-1 seller takes the steps of a deal in the chat, or in the list where that takes level 2', async () => {
  const levelForChat = (level: number) =>
    app.backend.db.query(`select config_set_num('marketplace_min_level_chat_open', $1)`, [level]);
  await levelForChat(2);
  const { offerId, buyer } = await offerOnChairs('rahul_mishra', 'neha_agarwal');
  await buyer.rpc('marketplace_send_message', { p_offer_id: offerId, p_message_text: 'कल आकर देख लूँ?' });
  const page = await openAs(app, 'rahul_mishra', '/');
  await openChat(page);
  await page.getByText('कल आकर देख लूँ?').last().waitFor();
  expect(await page.getByRole('button', { name: 'अपना दाम दें' }).count()).toBe(0);
  await press(page, 'मेरे सौदे');
  await press(page, 'मंज़ूर करें');
  await answer(page, 'मंज़ूर करें');
  await agree(page);
  await dismiss(page, 'ऑफ़र मंज़ूर हुआ');
  // The buyer says that it is done: a “no” answers the question that stands there.
  await buyer.rpc('marketplace_offer_complete', { p_offer_id: offerId });
  await page.getByText(/पैसे मिल गए\?/).waitFor();
  await press(page, 'नहीं मिले');
  await dismiss(page, 'सौदा खुला रहेगा');

  await levelForChat(1);
  await page.goto(app.url);
  await openChat(page);
  await page.getByRole('button', { name: 'मिलना तय करें' }).waitFor();
  await page.getByText('कल आकर देख लूँ?').last().waitFor();
  await expectAccessible(page, { brandColours: [BUBBLE.muted] });
});

test('a question about a listing leads its seller from the bell into the conversation', async () => {
  const { listingId, buyer } = await offerOnChairs('priya_pandey', 'neha_agarwal');
  const question = { p_listing_id: listingId, p_message_text: 'कुर्सियाँ लोहे की हैं?' };
  await buyer.rpc('marketplace_send_listing_message', question);
  const page = await openAs(app, 'priya_pandey', '/');
  await press(page, /^सूचनाए/);
  const bell = page.getByRole('dialog', { name: 'सूचनाएँ' });
  // Until the seller has answered, the notice names the listing and not the question.
  await bell.getByRole('button', { name: /चैट.*Neha.*शादी की कुर्सियाँ/ }).click();
  await page.getByText(question.p_message_text).waitFor();
});

test('a shop scrolls to its oldest question behind a hundred newer ones, and finds its place again', async () => {
  await app.backend.db.query(readFileSync('backend/supabase/tests/market/shop.sql', 'utf8'));
  const page = await openAs(app, 'priya_pandey', '/');
  await openDeals(page, new RegExp(`^${at('mm_tab_enquiries', 'hi')}`));
  await page.getByText('Lamp 1', { exact: true }).hover();
  const oldest = page.getByRole('button', { name: /Lamp 130/ });
  const scrollOn = async () => {
    await page.mouse.wheel(0, 2000);
    return oldest.count();
  };
  await expect.poll(scrollOn, { timeout: 60_000, interval: 200 }).toBe(1);
  await oldest.click();
  await page.getByText('Does lamp 130 work?').last().waitFor();
  await page.goBack();
  await oldest.waitFor();
});

test('cancelling a deal warns of lost reputation, but not whom the buyer has blocked', async () => {
  const { offerId, buyer } = await offerOnChairs('resident', 'moderator');
  const seller = await app.backend.as('resident@nuvato.test');
  await seller.rpc('marketplace_accept_offer', { p_offer_id: offerId, p_seen_price: 4000, p_seen_quantity: 3 });
  const page = await openAs(app, 'resident', `/chat/marketplace/${offerId}`);
  const question = page.getByRole('alertdialog', { name: 'यह सौदा रद्द करें?' });
  await press(page, 'रद्द करें');
  await question.getByText('आपकी रेपुटेशन घटेगी').waitFor();
  await answer(page, 'नहीं');
  await question.waitFor({ state: 'detached' });

  const { data } = await seller.auth.getUser();
  await buyer.rpc('chat_block_user', { p_other: data.user?.id ?? '' });
  await press(page, 'रद्द करें');
  await question.getByText('यह वापस नहीं होगा।', { exact: true }).waitFor();
});

test('the buyer doesn’t come: two days later the seller cancels for nothing, and both read who it was', async () => {
  const { offerId } = await offerOnChairs('sanjay_kesar', 'neha_agarwal');
  const seller = await app.backend.as('sanjay_kesar@nuvato.test');
  await seller.rpc('marketplace_accept_offer', { p_offer_id: offerId, p_seen_price: 4000, p_seen_quantity: 3 });
  const page = await openAs(app, 'sanjay_kesar', `/chat/marketplace/${offerId}`);
  await press(page, 'मिलना तय करें');
  await page.getByRole('textbox', { name: 'जगह' }).fill('सुभाष चौराहा, कल 5 बजे');
  await page.getByRole('dialog').getByRole('button', { name: 'मिलना तय करें' }).click();
  await agree(page);
  await sheetGone(page);
  await earlier(app.backend.db, 'marketplace_offers', 'id', offerId, 2);

  const reputation = async () =>
    (await app.backend.db.query(`select reputation from profiles where handle = 'sanjay_kesar'`)).rows[0]?.reputation;
  const before = await reputation();
  await press(page, 'रद्द करें');
  await page.getByRole('alertdialog').getByText('यह वापस नहीं होगा।', { exact: true }).waitFor();
  await answer(page, 'हाँ, रद्द करें');
  for (const reader of [page, await openAs(app, 'neha_agarwal', `/chat/marketplace/${offerId}`)])
    await reader.getByText('विक्रेता ने रद्द किया।').waitFor();
  expect(await reputation()).toBe(before);
});

test.each(['hi', 'en'])(
  'a seller takes an advance and cancels: the buyer complains, and reads the decision (%s)',
  async (lang) => {
    const say = (key: TextKey) => at(key, lang);
    await app.backend.db.query('update profiles set preferred_language = $1', [lang]);
    const { offerId } = await offerOnChairs('sanjay_kesar', 'neha_agarwal');
    const seller = await app.backend.as('sanjay_kesar@nuvato.test');
    await seller.rpc('marketplace_accept_offer', { p_offer_id: offerId, p_seen_price: 4000, p_seen_quantity: 3 });
    const openChat = async (handle: string) =>
      app.open(`/chat/marketplace/${offerId}`, {
        '@nuvato_app_language': lang,
        ...(await app.sessionOf(`${handle}@nuvato.test`)),
      });

    const sellers = await openChat('sanjay_kesar');
    await press(sellers, say('cancel'));
    await answer(sellers, say('mc_yes_cancel'));
    await sellers.getByText(say('mc_cause_seller_cancelled')).waitFor();

    const page = await openChat('neha_agarwal');
    await press(page, say('mc_dispute'));
    await page.getByRole('radio', { name: say('mm_dr_payment') }).click();
    await page.getByLabel(say('rm_desc_required')).fill('She has my ₹500 in advance.');
    await press(page, say('mm_file_dispute'));
    await page.getByRole('alertdialog').getByText(say('mm_dispute_filed')).waitFor();
    await page.getByRole('alertdialog').getByRole('button').click();

    const disputes =
      'select id, (select status from marketplace_offers where id = offer_id) from marketplace_disputes where offer_id = $1';
    const [dispute] = (await app.backend.db.query(disputes, [offerId])).rows;
    expect(dispute?.status).toBe('cancelled');
    const admin = await app.backend.as('admin@nuvato.test');
    await admin.rpc('marketplace_dispute_resolve', { p_dispute_id: dispute?.id, p_resolution: 'favour_filer' });
    await page.getByRole('tab', { name: new RegExp(`^${say('mm_tab_disputes')}`) }).click();
    await page.getByText(say('dsp_for_you')).first().waitFor();
    await expectAccessible(page, { brandColours: [BUBBLE.muted] });
  },
);
