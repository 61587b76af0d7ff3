import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const sql = async (text: string) => (await app.backend.db.query(text)).rows;
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
const text = (page: Page, words: string | RegExp) => page.getByText(words).filter({ visible: true }).first();

async function openWallet(email = 'resident@nuvato.test') {
  const page = await app.open('/', await app.sessionOf(email));
  await page.getByRole('tab', { name: /वॉलेट|Wallet/ }).click();
  await text(page, /₹5,000/).waitFor();
  return page;
}

const setRate = (percent: number) =>
  sql(`update app_config set value = '{"payable_percent": ${percent}}' where key = 'payout_redemption_rate'`);

test('earnings are withdrawn by UPI at the rate that was shown, and come back on cancelling', async () => {
  const page = await openWallet();
  await button(page, /मेरी कमाई/).click();
  await page.getByRole('tab', { name: 'कमाई' }).click();
  await button(page, /^₹.* निकालें$/).click();
  const balance = page.getByText('उपलब्ध कमाई').locator('+ *');
  const before = await balance.innerText();
  const amount = page.getByRole('textbox', { name: 'आप कितना निकालना चाहते हैं?' });
  await text(page, 'आपकी निकासी').waitFor();
  const isFocusedInSight = (field: Element) => {
    const { x, y, height } = field.getBoundingClientRect();
    return field === document.activeElement && field === document.elementFromPoint(x + 5, y + height / 2);
  };
  await expect.poll(() => amount.evaluate(isFocusedInSight)).toBe(true);
  await amount.fill('999');
  await text(page, '≈ ₹949').waitFor();
  await text(page, '₹50 आपके शहर में ही रहते हैं।').waitFor();

  await setRate(90);
  await text(page, '≈ ₹899').waitFor();
  await text(page, /₹250 निकाले, दर 95%/).waitFor();
  expect(await button(page, 'आगे बढ़ें · ₹999').isDisabled()).toBe(true);
  await page.getByRole('checkbox').click();
  await button(page, 'आगे बढ़ें · ₹999').click();
  await button(page, /बैंक चुनें/).click();
  await page.getByRole('textbox', { name: /RBI/ }).fill('sbi');
  await button(page, /State Bank of India/).click();
  expect(await page.getByRole('textbox', { name: 'IFSC कोड' }).inputValue()).toBe('SBIN');
  await page.getByRole('radio', { name: 'UPI' }).click();
  await page.getByRole('textbox', { name: 'UPI ID' }).fill('Asha@okbank');
  await button(page, 'पीछे जाएँ').click();
  await button(page, 'यहीं रहें').click();

  await setRate(95);
  await button(page, /रिक्वेस्ट जमा करें/).click();
  await text(page, 'दर अभी बदलकर 95% हो गई है, इसलिए आपको ₹949 मिलेंगे।').waitFor();
  await expectAccessible(page);
  await button(page, /रिक्वेस्ट जमा करें/).click();
  await text(page, '30 दिन की जाँच के बाद आपको UPI से ₹949 मिलेंगे').waitFor();
  await button(page, 'हो गया').click();

  await button(page, /^पैसे निकालें$/).click();
  await text(page, 'भुगतान में बाकी: 30 दिन').waitFor();
  expect(await balance.innerText()).not.toBe(before);
  await button(page, /^रद्द करें$/)
    .first()
    .click();
  await button(page, 'अनुरोध रद्द करें').click();
  await text(page, '₹999 आपकी कमाई में लौट आए।').waitFor();
  await button(page, 'ठीक है').click();
  await expect.poll(() => balance.innerText()).toBe(before);
  await expectAccessible(page);
});

test('a neighbourhood that is missing is chosen on the spot', async () => {
  await sql(`update profiles set home_neighborhood_id = null where handle = 'asha_tripathi'`);
  const page = await openWallet();
  await button(page, /^पैसे निकालें$/).click();
  const problem = text(page, 'प्रोफ़ाइल में अपना मोहल्ला चुनें।');
  await problem.waitFor();
  await button(page, 'मोहल्ला चुनें').click();
  await expectAccessible(page);
  await button(page, 'सिविल लाइन्स').click();
  await problem.waitFor({ state: 'hidden' });
  await expect.poll(() => page.getByRole('textbox').isEditable()).toBe(true);
});

test('points that don’t load are not shown as none', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await page.route('**/rpc/get_my_cp_breakdown', (route) =>
    route.fulfill({ status: 500, json: {}, headers: { 'access-control-allow-origin': '*' } }),
  );
  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  const retry = button(page, /आपकी कमाई लोड नहीं हो सकी।/);
  await retry.waitFor();
  expect(await page.getByText('0 CP').count()).toBe(0);
  await page.unroute('**/rpc/get_my_cp_breakdown');
  await retry.click();
  await text(page, /^\d+ CP$/).waitFor();
});

test('a single-use coupon in two tabs at once pays once, and stands in the list under its own label', async () => {
  await sql(`insert into credits_coupons (code, credits_amount) values ('EKBAAR', 17)`);
  const pages = await Promise.all([openWallet(), openWallet()]);
  for (const page of pages) {
    await button(page, 'कूपन भुनाएँ').click();
    await page.getByRole('textbox', { name: 'कूपन कोड' }).fill('ek baar');
  }
  await Promise.all(pages.map((page) => page.getByRole('textbox', { name: 'कूपन कोड' }).press('Enter')));
  const answers = await Promise.all(pages.map((page) => text(page, /17 NC जुड़ गए|पहले ही इस्तेमाल/).innerText()));
  expect(answers.toSorted()).toEqual(['आप यह कूपन पहले ही इस्तेमाल कर चुके हैं।', 'आपके वॉलेट में 17 NC जुड़ गए।']);

  const winner = pages[answers.findIndex((answer) => answer.includes('17'))] as Page;
  await button(winner, 'ठीक है').click();
  if (await button(winner, /मेरा हिसाब/).count()) await button(winner, /मेरा हिसाब/).click();
  await winner.mouse.move(180, 400);
  await winner.mouse.wheel(0, 700);
  await button(winner, /कूपन से मिले क्रेडिट.*\+ 17 NC/).click();
  await text(winner, /^NV-[0-9A-F]{8}$/).waitFor();
  await expectAccessible(winner);
  await winner.keyboard.press('Escape');
  await button(winner, /भाषा/).click();
  await button(winner, /Coupon redeemed.*\+ 17 NC/).waitFor();
});

test('somebody at level 1 is told what is in the way, and that credits are not on sale yet', async () => {
  const page = await openWallet('rahul_mishra@nuvato.test');
  await button(page, /^Withdraw$/).click();
  await text(page, 'Verify your identity to withdraw').waitFor();
  await button(page, 'Not now').click();
  await button(page, 'Buy NC').click();
  await text(page, 'Coming soon').waitFor();
  await button(page, /^Profile: /).click();
  await page.getByRole('tab', { name: 'Account' }).click();
  await button(page, 'Terms and conditions').click();
  await text(page, 'courts of Prayagraj, India').waitFor();
  await expectAccessible(page);
});

test('while the sign-in service is too busy to renew a session, lists say that they can’t load, and load afterwards', async () => {
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await text(page, /Prayagraj|प्रयागराज/).waitFor();
  const RENEWALS = '**/token?grant_type=refresh_token';
  await page.route(RENEWALS, (route) => route.fulfill({ status: 429, json: {} }));
  await page.evaluate(() => {
    const session = JSON.parse(localStorage.getItem('@nuvato/session') ?? '');
    localStorage.setItem('@nuvato/session', JSON.stringify({ ...session, expires_at: Date.now() / 1000 - 60 }));
  });
  await page.reload();
  if (process.env.PICTURES) {
    await page.waitForTimeout(12_000);
    await page.screenshot({ path: `${process.env.PICTURES}/busy-home.png` });
  }
  await page.getByRole('tab', { name: /वॉलेट|Wallet/ }).click();
  await button(page, /फिर कोशिश|Try again/)
    .first()
    .waitFor();
  if (process.env.PICTURES) await page.screenshot({ path: `${process.env.PICTURES}/busy-wallet.png` });
  await page.unroute(RENEWALS);
  await text(page, /₹5,000/).waitFor();
});
