import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { BUBBLE } from '@/design/theme/chat';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const rows = async (sql: string, ...values: unknown[]) => (await app.backend.db.query(sql, values)).rows;

/** From the bell: its toast is gone before a busy computer has pressed it. */
async function openNotice(page: Page, words: RegExp) {
  await page.getByRole('button', { name: /^सूचनाएँ, \d/ }).click();
  await page.getByRole('dialog', { name: 'सूचनाएँ' }).getByRole('button', { name: words }).click();
}

test('a question about a listing stands in both people’s inbox, and its sheet leads to the listing and blocks', async () => {
  await rows(`update profiles set preferred_language = 'hi' where handle in ('isha_dwivedi', 'ritu_saxena')`);
  await rows('delete from market_enquiries');
  const [asked] = await rows(`
    with listing as (
      update market_listings set seller_id = (select id from profiles where handle = 'ritu_saxena')
      where id = (select id from market_listings where is_active order by id limit 1) returning id, title
    ), enquiry as (
      insert into market_enquiries (listing_id, buyer_id)
      select listing.id, profiles.id from listing, profiles where handle = 'isha_dwivedi' returning *
    ), message as (
      insert into marketplace_messages (enquiry_id, sender_id, message_text)
      select id, buyer_id, 'क्या यह अभी है?' from enquiry
    ) select * from listing`);

  const buyer = await app.open('/', await app.sessionOf('isha_dwivedi@nuvato.test'));
  await buyer.getByRole('tab', { name: /चैट/ }).click();
  await buyer.getByRole('button', { name: /लिस्टिंग पर पूछताछ/ }).waitFor();

  const seller = await app.open('/', await app.sessionOf('ritu_saxena@nuvato.test'));
  await seller.getByRole('tab', { name: /चैट/ }).click();
  const row = seller.getByRole('button', { name: /लिस्टिंग पर पूछताछ/ });
  await row.getByLabel('नए संदेश: 1').waitFor();
  await row.click();
  await seller.getByRole('button', { name: /Isha Dwivedi/ }).waitFor();
  const next = await app.backend.as('admin@nuvato.test');
  const question = { p_listing_id: asked?.id, p_message_text: 'कल आ जाऊँ?' };
  await next.rpc('marketplace_send_listing_message', question).throwOnError();
  await openNotice(seller, /इस बारे में संदेश/);
  await seller.getByRole('log').getByText('कल आ जाऊँ?').waitFor();
  await seller.getByRole('dialog').getByRole('button', { name: 'बंद करें' }).first().click();
  await seller.getByRole('button', { name: /Isha Dwivedi/ }).click();
  await seller.getByText('क्या यह अभी है?').last().waitFor();
  await seller.getByText(/सामान देखकर ही भुगतान करें/).waitFor();
  await expectAccessible(seller, { brandColours: [BUBBLE.muted] });
  if (process.env.PICTURES) await seller.screenshot({ path: `${process.env.PICTURES}/enquiry.png` });
  await seller.getByRole('button', { name: 'और विकल्प' }).click();
  await seller.getByRole('button', { name: 'ब्लॉक करें' }).click();
  await seller.getByRole('alertdialog').getByRole('button', { name: 'ब्लॉक', exact: true }).click();
  await seller.getByRole('button', { name: 'अनब्लॉक करें' }).waitFor();
  await expect.poll(() => rows('select from chat_blocks').then((blocks) => blocks.length)).toBe(1);
  await seller
    .getByRole('button', { name: String(asked?.title) })
    .last()
    .click();
  await seller
    .getByRole('heading', { name: String(asked?.title) })
    .last()
    .waitFor();

  const later = await app.open('/', await app.sessionOf('ritu_saxena@nuvato.test'));
  await later.getByRole('button', { name: 'Ritu Saxena की प्रोफ़ाइल' }).click();
  await later.getByRole('tab', { name: 'खाता' }).click();
  await later.getByText('ब्लॉक किए गए लोग', { exact: true }).click();
  await later.getByText('Isha Dwivedi').waitFor();
  await later.getByRole('button', { name: 'अनब्लॉक करें' }).click();
  await later.getByRole('alertdialog').getByRole('button', { name: 'अनब्लॉक करें' }).click();
  await later.getByText('कोई ब्लॉक नहीं है').waitFor();
  expect(await rows('select from chat_blocks')).toEqual([]);
});

test('an answer to a question on Home is told, and the notice opens it', async () => {
  const [question] = await rows(`
    insert into social_posts (author_id, city_id, post_kind, body, poster_relation)
    select id, home_city_id, 'question', 'पानी कब आएगा?', 'local' from profiles where handle = 'isha_dwivedi' returning id`);
  const page = await app.open('/', await app.sessionOf('isha_dwivedi@nuvato.test'));
  await page.getByRole('tab', { name: /चैट/ }).click();
  const neighbour = await app.backend.as('neha_agarwal@nuvato.test');
  await neighbour.rpc('social_comment_add', { p_post_id: question?.id, p_body: 'शाम छह बजे' }).throwOnError();
  await openNotice(page, /पानी कब आएगा\?/);
  await page.getByText('शाम छह बजे').waitFor();
  if (process.env.PICTURES) await page.screenshot({ path: `${process.env.PICTURES}/answer.png` });
});
