import { readFile } from 'node:fs/promises';
import glyphs from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { BUBBLE } from '@/design/theme/chat';
import { earlier } from '../../backend/supabase/tests/community/earlier';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const PHOTOS = ['a', 'b'].map((name) => `http://localhost:1/files/marketplace-photos/someone/${name}.jpg`);

async function write(page: Page, words: string) {
  await page.getByPlaceholder('संदेश लिखें').last().fill(words);
  await page.getByRole('button', { name: 'भेजें', exact: true }).last().click();
}
async function say(from: Page, to: Page, words: string) {
  await write(from, words);
  await to.getByText(words).last().waitFor();
}

async function makeOffer(page: Page, price: string) {
  await press(page, 'ऑफ़र दें');
  await page.getByRole('textbox', { name: /^आपकी कीमत|^कुल ऑफ़र/ }).fill(price);
  await press(page, 'ऑफ़र भेजें');
  const terms = page.getByRole('checkbox', { name: 'मैंने यह पढ़ लिया है' });
  const sent = page.getByRole('alertdialog').getByRole('button', { name: 'ठीक है' });
  await terms.or(sent).waitFor();
  if (await terms.count()) {
    await terms.click();
    await page.getByRole('checkbox', { name: 'पूरी ज़िम्मेदारी मेरी है' }).click();
    await press(page, 'सहमत हूँ, आगे बढ़ें');
  }
  await sent.click();
}

/** From the inbox, which has one row for the two. */
async function openChat(page: Page, partner: string) {
  await page.goto(app.url);
  await page.getByRole('tab', { name: /चैट/ }).click();
  const row = page.getByRole('button', { name: /पुराना सोफ़ा/ });
  await row.waitFor();
  expect(await row.count()).toBe(1);
  await row.click();
  await page.getByText(partner).first().waitFor();
}

test.each([
  ['a seller', 2],
  ['a seller of level 1', 1],
])(
  '%s and a buyer read each other before an offer, during it, after a “no”, in the next and long after the sale',
  {
    timeout: 240_000,
  },
  async (_, level) => {
    const { db } = app.backend;
    await db.query(
      `update profiles set preferred_language = 'hi', verification_level = $1 where handle = 'priya_pandey'`,
      [level],
    );
    const [hers, his] = [
      await app.backend.as('priya_pandey@nuvato.test'),
      await app.backend.as('neha_agarwal@nuvato.test'),
    ];
    await db.query('delete from market_listings where title = $1', ['पुराना सोफ़ा']);
    await db.query('delete from notifications');
    const listed = await hers.rpc('marketplace_create_listing', {
      p_city_id: 'prayagraj',
      p_title: 'पुराना सोफ़ा',
      p_category_id: 'furniture_decor',
      p_price_inr: 9000,
      p_images: PHOTOS,
    });
    const id = String(listed.data);
    await his.rpc('marketplace_unlock_chat', { p_listing_id: id });
    const [seller, buyer] = [
      await openAs(app, 'priya_pandey', '/'),
      await openAs(app, 'neha_agarwal', `/market/${id}`),
    ];

    await press(buyer, 'विक्रेता से चैट करें');
    await write(buyer, 'सोफ़ा अभी है?');
    await press(seller, /^सूचनाए/);
    await seller
      .getByRole('dialog', { name: 'सूचनाएँ' })
      .getByRole('button', { name: /पुराना सोफ़ा/ })
      .click();
    await seller.getByRole('dialog').getByText('सोफ़ा अभी है?').waitFor();
    await say(seller, buyer, 'हाँ, देख लीजिए');

    // His panel now writes about the offer, and her sheet still stands open.
    await makeOffer(buyer, '8000');
    await say(seller, buyer, '8000 कम है');
    await say(buyer, seller, 'फिर 8300?');
    await openChat(seller, 'Neha');
    await seller.getByText('सोफ़ा अभी है?').waitFor();
    await say(seller, buyer, '8500 से कम नहीं');

    const offers = await hers.from('marketplace_offers').select('id').eq('listing_id', id);
    const offerId = String(offers.data?.[0]?.id);
    await hers.rpc('marketplace_decline_offer', { p_offer_id: offerId });
    await buyer.getByRole('button', { name: 'ऑफ़र दें' }).waitFor();
    await say(buyer, seller, 'ठीक है, 8500');
    await say(seller, buyer, 'तो ऑफ़र भेज दीजिए');
    await openChat(seller, 'Neha');

    await makeOffer(buyer, '8500');
    await say(buyer, seller, 'कल 5 बजे आऊँ?');
    // An old notice leads to where they are now.
    await seller.goto(`${app.url}/chat/marketplace/${offerId}`);
    await say(seller, buyer, 'आ जाइए');
    await openChat(buyer, 'Priya');
    await buyer.getByText('8500 से कम नहीं').waitFor();
    await say(buyer, seller, 'मैं गेट पर हूँ');
    await expectAccessible(seller, { brandColours: [BUBBLE.muted] });

    // Her chat lies open below another screen.
    await press(seller, /की प्रोफ़ाइल$/);
    await write(buyer, 'कहाँ हैं?');
    await seller.getByRole('button', { name: /Neha.*कहाँ हैं/ }).waitFor();
    await press(seller, /^सूचनाए/);
    await seller.getByRole('dialog', { name: 'सूचनाएँ' }).getByRole('button', { name: /कहाँ हैं/ }).click();

    const left = () =>
      db.query(`select handle, title, body from notifications join profiles on profiles.id = user_id
      where not is_read and handle in ('priya_pandey', 'neha_agarwal') and type <> 'marketplace_offer_new'`);
    await expect.poll(async () => (await left()).rows).toEqual([]);
    const rung = await db.query(`select body from notifications where category = 'chat' order by created_at`);
    expect(rung.rows.map(({ body }) => body)).toEqual([
      ...['इस बारे में संदेश: पुराना सोफ़ा', 'हाँ, देख लीजिए', '8000 कम है', 'फिर 8300?', '8500 से कम नहीं'],
      ...['ठीक है, 8500', 'तो ऑफ़र भेज दीजिए', 'कल 5 बजे आऊँ?', 'आ जाइए', 'मैं गेट पर हूँ', 'कहाँ हैं?'],
    ]);

    const sale = await hers
      .from('marketplace_offers')
      .select('id')
      .match({ listing_id: id, status: 'pending' })
      .single();
    const p_offer_id = String(sale.data?.id);
    await hers.rpc('marketplace_accept_offer', { p_offer_id, p_seen_price: 8500, p_seen_quantity: 1 });
    for (const side of [hers, his]) await side.rpc('marketplace_offer_complete', { p_offer_id });
    await earlier(db, 'marketplace_offers', 'id', p_offer_id, 8);
    await openChat(seller, 'Neha');
    await openChat(buyer, 'Priya');
    await say(buyer, seller, 'एक कुर्सी भी है?');
    await say(seller, buyer, 'अगले हफ़्ते');
  },
);

const MUTED = String.fromCodePoint(glyphs['notifications-off']);

test('a talk about an offer takes photos; once that is declined, it is found, muted, put away and deleted as any other', async () => {
  const { db } = app.backend;
  await db.query(`update profiles set preferred_language = 'hi', verification_level = 2 where handle = 'priya_pandey'`);
  const [hers, his] = [
    await app.backend.as('priya_pandey@nuvato.test'),
    await app.backend.as('neha_agarwal@nuvato.test'),
  ];
  const listing = {
    p_city_id: 'prayagraj',
    p_title: 'पुरानी साइकिल',
    p_category_id: 'sports_hobbies',
    p_price_inr: 3000,
  };
  const p_listing_id = String((await hers.rpc('marketplace_create_listing', { ...listing, p_images: PHOTOS })).data);
  await his.rpc('marketplace_unlock_chat', { p_listing_id });
  const offer = (p_offered_price: number) => his.rpc('marketplace_offer_from_chat', { p_listing_id, p_offered_price });
  const first = String((await offer(2000)).data);

  const seller = await openAs(app, 'priya_pandey', `/chat/marketplace/${first}`);
  async function attach(file: { name: string; mimeType: string; buffer: Buffer }) {
    await press(seller, 'जोड़ें');
    const [chooser] = await Promise.all([seller.waitForEvent('filechooser'), press(seller, 'दस्तावेज़ जोड़ें')]);
    await chooser.setFiles(file);
  }
  await attach({ name: 'bill.png', mimeType: 'image/png', buffer: await readFile('assets/icon.png') });
  const sent = () => db.query('select message_type from marketplace_messages where attachment_url is not null');
  await expect.poll(async () => (await sent()).rows).toEqual([{ message_type: 'photo_url' }]);
  await attach({ name: 'bill.doc', mimeType: 'application/msword', buffer: Buffer.from('doc') });
  await seller.getByText('इस तरह की फ़ाइल यहाँ नहीं जोड़ी जा सकती।').waitFor();
  await answer(seller, 'ठीक है');

  await hers.rpc('marketplace_decline_offer', { p_offer_id: first });
  const { data: buyer } = await his.auth.getUser();
  const say = { p_listing_id, p_buyer_id: buyer.user?.id, p_message_text: 'अगले महीने पक्का लूँगा' };
  await his.rpc('marketplace_send_listing_message', say).throwOnError();

  const row = seller.getByRole('button', { name: /पुरानी साइकिल/ });
  const inbox = async () => {
    await seller.goto(app.url);
    await seller.getByRole('tab', { name: /चैट/ }).click();
  };
  const choose = async (action: string) => {
    await press(seller, 'और विकल्प');
    await press(seller, action);
  };
  await seller.goto(app.url);
  await press(seller, /^सूचनाए/);
  const bell = seller.getByRole('dialog', { name: 'सूचनाएँ' });
  await bell.getByRole('button', { name: /पक्का लूँगा/ }).click();
  await seller.getByRole('log').getByText('अगले महीने पक्का लूँगा').waitFor();
  await press(seller, 'और विकल्प');
  await seller.getByRole('button', { name: 'आर्काइव करें' }).waitFor();

  await inbox();
  await seller.getByPlaceholder(/सभी चैट में खोजें/).fill('अगले महीने');
  const hit = seller.getByRole('button', { name: /पक्का लूँगा/ });
  await hit.waitFor();
  expect(await hit.count()).toBe(1);
  await hit.click();
  await seller.getByRole('log').getByText('अगले महीने पक्का लूँगा').waitFor();
  const next = String((await offer(2500)).data);
  await seller.getByRole('button', { name: 'मंज़ूर करें' }).waitFor();
  await hers.rpc('marketplace_decline_offer', { p_offer_id: next });

  await choose('सूचनाएँ बंद करें');
  const muted = () => db.query('select from chat_thread_state where muted and thread_id = $1', [next]);
  await expect.poll(async () => (await muted()).rowCount).toBe(1);
  await inbox();
  await row.getByText(MUTED).waitFor();
  await row.click();
  await choose('आर्काइव करें');
  await answer(seller, 'ठीक है');
  await inbox();
  await seller.getByRole('button', { name: 'आर्काइव', exact: true }).click();
  await row.click();
  await choose('चैट हटाएं');
  await press(seller, 'हटाएं');
  await row.waitFor({ state: 'hidden' });
});
