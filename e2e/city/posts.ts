/*
 * Fills in the forms for new posts as a resident would, one exported function for each kind of
 * post. Each begins with startPost, so it can be called from wherever goHome works, and then
 * answers the steps strictly in the order in which the form shows them. The name or title comes
 * from the caller, while the other answers are fixed. The functions that return a fee read it off
 * the form just before they press the button that posts.
 */
import type { Page } from 'playwright-core';
import { setTime, tapDay } from '../events/support';
import { press } from '../profile/support';
import { agree } from '../rentals/dealSupport';
import { chooseFiles } from '../support/files';
import { priceOn, SAMPLES, startPost } from './people';

// What one resident posts in each module, by its form. Where the city lists neighbourhoods, the form asks for one; where it
// lists none, these go on without, and would wait in vain at a form that asked. The fee is answered, in credits.

type Where = { area?: string };
const PHOTO = `${SAMPLES}/restaurant-1.jpg`;

/**
 * The match has to be exact, because 'आगे' is also the beginning of 'आगे बढ़ें'. If several
 * buttons bear the name, the last one in the page is pressed.
 */
const next = (page: Page, name = 'आगे') => page.getByRole('button', { name, exact: true }).last().click();
const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).click();
const gallery = (page: Page) => page.getByRole('button', { name: 'गैलरी', exact: true });

/**
 * Without an area the form is left untouched. Otherwise it returns only when the dialog has gone,
 * so that the caller's next press cannot meet the sheet on its way out.
 */
async function chooseArea(page: Page, { area }: Where, button = /^मोहल्ला चुनें/) {
  if (!area) return;
  await press(page, button);
  await page.getByRole('dialog').getByText(area, { exact: true }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
}

export async function postPlace(page: Page, name: string, where: Where = {}) {
  await startPost(page, /^जगह जोड़ें/);
  await press(page, /मेरी जानी-पहचानी जगह/);
  await choose(page, 'कैफ़े');
  await next(page);
  await page.getByLabel('जगह का नाम').fill(name);
  await page.getByLabel('पता', { exact: true }).fill('12, महात्मा गांधी मार्ग');
  await chooseArea(page, where);
  await next(page);
  // The step after the address is passed with nothing filled in.
  await next(page);
  await chooseFiles(gallery(page), PHOTO);
  await next(page);
  await press(page, 'भेजें');
  await press(page, 'मैंने समझ लिया, आगे बढ़ें');
  await page.getByText('पहले आपके शहर के लोग इसे जाँचेंगे').waitFor();
  await press(page, 'हो गया');
}

export async function postEvent(page: Page, title: string, where: Where = {}) {
  await startPost(page, /^इवेंट जोड़ें/);
  await choose(page, 'संगीत');
  await next(page);
  await page.getByLabel('इवेंट का नाम').fill(title);
  await page.getByRole('textbox', { name: 'पता', exact: true }).fill('7, कमला नेहरू रोड');
  await tapDay(page, 2);
  await setTime(page, /^शुरू/, '7', 'दोपहर बाद (PM)');
  await chooseArea(page, where, /^किस मोहल्ले में/);
  await next(page);
  await chooseFiles(gallery(page), PHOTO);
  await next(page);
  await page.getByLabel('फ़ोन', { exact: true }).fill('5550100123');
  await next(page);
  await press(page, 'इवेंट पोस्ट करें');
  await press(page, 'हो गया');
}

export async function postRental(page: Page, title: string, where: Where = {}): Promise<number> {
  await startPost(page, /^किराये पर दें/);
  await press(page, 'किताबें और पढ़ाई');
  await press(page, 'संगीत के साज़');
  await next(page, 'आगे बढ़ें');
  // Each photo has to be counted before the next is chosen: the form reads 1/1, then 2/2, then
  // 3/3. The button is looked up by either of two names, as its label differs between the first
  // photo and further ones.
  for (const count of [1, 2, 3]) {
    await chooseFiles(page.getByRole('button', { name: /फ़ोटो जोड़ें|और जोड़ें/ }), PHOTO);
    await page.getByText(`${count}/${count}`, { exact: true }).waitFor();
  }
  await next(page, 'आगे बढ़ें');
  await page.getByRole('textbox', { name: 'नाम', exact: true }).fill(title);
  await chooseArea(page, where);
  await next(page, 'आगे बढ़ें');
  await page.getByLabel('महीने का किराया (₹)').fill('600');
  await page.getByLabel('सिक्योरिटी डिपॉज़िट (₹)').fill('500');
  await next(page, 'आगे बढ़ें');
  // From a text such as "20 NC/महीना × 1" priceOn takes the 20 before NC, not the 1 at the end. A
  // text without an amount beside NC would give NaN, not an error.
  const fee = await priceOn(page.getByText(/NC\/महीना × 1/));
  await press(page, /^लिस्टिंग पोस्ट करें/);
  await agree(page);
  return fee;
}

export async function postForSale(page: Page, title: string, where: Where = {}): Promise<number> {
  await startPost(page, /^कुछ बेचें/);
  await page.getByRole('textbox', { name: 'नाम', exact: true }).fill(title);
  await press(page, /^श्रेणी चुनें/);
  await press(page, 'खेल और शौक');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await choose(page, 'संगीत');
  await page.getByRole('textbox', { name: 'कीमत', exact: true }).fill('3000');
  await chooseArea(page, where);
  await chooseFiles(gallery(page), PHOTO);
  // The cover label shows that the first photo has arrived; only then is the second chosen.
  await page.getByText('कवर', { exact: true }).waitFor();
  await chooseFiles(gallery(page), `${SAMPLES}/restaurant-2.jpg`);
  // The hint about two photos goes once both count, and the fee and the button are used after
  // that.
  await page.getByText('कम से कम 2 फ़ोटो जोड़ें').waitFor({ state: 'detached' });
  const fee = await priceOn(page.getByRole('button', { name: /^पोस्ट करें \(/ }));
  // The bracket in the pattern belongs to the label with the price, which sets this button apart
  // from the plain 'पोस्ट करें' that startPost presses.
  await press(page, /^पोस्ट करें \(/);
  await agree(page);
  return fee;
}

/**
 * There is no Where here, as this form is filled without a neighbourhood in any city.
 */
export async function postJob(page: Page, title: string): Promise<number> {
  await startPost(page, /^काम पर रखें/);
  await choose(page, 'इलेक्ट्रीशियन');
  await next(page);
  await page.getByRole('textbox', { name: 'काम का शीर्षक' }).fill(title);
  await page.getByRole('textbox', { name: 'विवरण' }).fill('एक बोर्ड रसोई में, एक छत पर। सामान घर में है।');
  await page.getByLabel('न्यूनतम', { exact: true }).fill('600');
  await next(page);
  const fee = await priceOn(page.getByRole('button', { name: /^दैनिक काम पोस्ट करें/ }));
  await press(page, /^दैनिक काम पोस्ट करें/);
  await press(page, 'हो गया');
  return fee;
}
