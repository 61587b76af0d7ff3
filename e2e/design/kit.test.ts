/*
 * Tries the shared building blocks of the app on its gallery screens: cards, pictures, reading
 * aloud, reading settings, contacts, the sheet after posting, photo choice, long lists and large
 * letters. What a test browser or the network would not supply is replaced inside the page, by
 * routes for pictures and by giveVoice for speech. Such replacements in the page are lost when it
 * loads again, so giveVoice has to follow the last load. Checks for absence come after a wait for
 * something visible, as count() itself does not wait.
 */
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { openApp } from '../support/app';

const app = openApp();

test('a card opens by finger and by key, and the buttons on it do not open it', async () => {
  const page = await app.open('/gallery/cards');
  const opened = page.getByText(/^Opened: /);
  const everythingThatMatters = 'सिविल लाइंस, प्रयागराज, किराये पर, 1.2 किमी, 3 दिन पहले, 4.0 स्टार, सत्यापित';
  await page.getByRole('button', { name: everythingThatMatters }).first().waitFor();
  await page.getByRole('button', { name: 'सेव करें' }).first().click();
  await page.getByRole('button', { name: 'सेव है। हटाने के लिए दबाएँ' }).first().waitFor();
  expect(await opened.count()).toBe(0);
  // The click left the focus on the save button; one step back is the card itself, which Enter
  // must open.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Enter');
  await opened.getByText('विश्वविद्यालय').waitFor();
  await page
    .getByRole('button', { name: /^इलेक्ट्रीशियन चाहिए/ })
    .first()
    .click();
  await opened.getByText('इलेक्ट्रीशियन').waitFor();
});

test('a picture that does not come leaves the sign of its module, and comes when the line is back', async () => {
  const page = await app.open('/gallery');
  const body = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="6"/>';
  // Answers only the pictures that match. At first that is picture-1, so the request for picture-0
  // fails.
  const arrive = (picture: RegExp) =>
    page.route(picture, (route) => route.fulfill({ contentType: 'image/svg+xml', body }));
  await arrive(/picture-1$/);
  // Listening starts before the click that shows the cards, as the request may fail right after
  // it.
  const lost = page.waitForEvent('requestfailed', (request) => request.url().endsWith('/picture-0'));
  await page.getByRole('button', { name: 'cards', exact: true }).click();
  // The image lies beside the card's button and not inside it, hence the step up to the parent.
  // The numbers run crosswise: card 1 is the one that loses picture-0, while card 0 keeps its
  // image.
  const pictures = (card: number) =>
    page
      .getByRole('button', { name: /^विश्वविद्यालय/ })
      .nth(card)
      .locator('..')
      .locator('img');
  await pictures(0).waitFor();
  await lost;
  await pictures(1).waitFor({ state: 'detached' });
  expect(await pictures(0).count()).toBe(1);

  // The route must stand before the line returns, or the second try would fail like the first.
  // Going offline and online again makes the browser fire its online event.
  await arrive(/picture-0$/);
  await page.context().setOffline(true);
  await page.context().setOffline(false);
  await pictures(1).waitFor();
});

/** A browser for tests has no voice. This one writes down what it is to say. */
const giveVoice = (page: Page, lang: string) =>
  page.evaluate((lang) => {
    // Each call starts a new empty list, so what was said under an earlier voice is not carried
    // over.
    const said: string[] = [];
    const Utterance = class {
      constructor(public text: string) {}
    };
    Object.assign(globalThis, { said, SpeechSynthesisUtterance: Utterance });
    speechSynthesis.getVoices = () => [{ lang }] as SpeechSynthesisVoice[];
    speechSynthesis.speak = ({ text }) => said.push(text);
    // The dash records a cancel in the same list, which lets a test check the order of stopping
    // and speaking.
    speechSynthesis.cancel = () => said.push('—');
    // Browsers announce a changed list of voices with this event; here it tells the page that is
    // already drawn.
    speechSynthesis.dispatchEvent(new Event('voiceschanged'));
  }, lang);
/**
 * Empties the list while reading it, so each call returns only what was said since the one before.
 */
const said = (page: Page) => page.evaluate(() => (globalThis as unknown as { said: string[] }).said.splice(0));

test('what can be read aloud has a button for it, where there is a voice for the language', async () => {
  const page = await app.open('/gallery/cards');
  const flat = page.getByRole('button', { name: /^सुनें: विश्वविद्यालय/ }).first();
  const job = page.getByRole('button', { name: /^सुनें: इलेक्ट्रीशियन/ }).first();
  await page.getByText('layout row').waitFor();
  // A voice for another language is not enough: the button must stay away until a Hindi one
  // exists.
  await giveVoice(page, 'en-GB');
  expect(await flat.count()).toBe(0);
  await giveVoice(page, 'hi-IN');
  await flat.click();
  expect(await flat.getAttribute('aria-busy')).toBe('true');
  await job.click();
  expect(await flat.getAttribute('aria-busy')).not.toBe('true');
  // The first press speaks without a cancel before it. The second stops that reading and then
  // starts its own, which gives text, dash, text.
  expect(await said(page)).toEqual([expect.stringMatching(/^दो कमरों/), '—', expect.stringMatching(/^इलेक्ट्रीशियन/)]);
  await page.getByRole('button', { name: '←' }).click();
  // Leaving the screen has to silence the reading. Polling is harmless although said() empties the
  // list, because an early empty reading loses nothing.
  await vi.waitFor(async () => expect(await said(page)).toEqual(['—']));
});

test('the reading settings change the whole app at once, and stay', async () => {
  const page = await app.open('/gallery/screens', await app.sessionOf('resident@nuvato.test'));
  const open = () => page.getByRole('button', { name: 'AccessibilitySettings' }).click();
  await open();
  await page.getByRole('button', { name: 'बहुत बड़ा' }).click();
  await page.getByText('बहुत बड़ा — 1.50x').waitFor();
  await page.getByRole('radio', { name: /^बड़ी तस्वीरें/ }).click();
  await page.getByRole('switch', { name: 'सुनने के बटन दिखाएँ' }).click();
  // A full load drops everything held in memory, so what is found afterwards must have been
  // stored.
  await page.goto(`${app.url}/gallery/screens`);
  await open();
  await page.getByText('बहुत बड़ा — 1.50x').waitFor();
  expect(await page.getByRole('radio', { name: /^बड़ी तस्वीरें/, checked: true }).count()).toBe(1);
  // With a voice present, the missing button can only come from the setting that was switched off.
  await giveVoice(page, 'hi-IN');
  expect(await page.getByRole('button', { name: 'सुनें' }).count()).toBe(0);

  await page.getByRole('button', { name: 'पहले जैसा करें' }).click();
  await page.getByText('सामान्य — 1.00x').waitFor();
  await page.getByRole('button', { name: 'सुनें' }).click();
  expect((await said(page)).join(' ')).toMatch(/^नमस्ते!/);
});

test('a locked contact leads to its unlocking, and an unlocked one to its apps', async () => {
  const page = await app.open('/gallery/contact');
  const call = page.getByRole('button', { name: 'कॉल करें' }).first();
  await page.getByText('+91 ••••• •••••').first().waitFor();
  await call.click();
  await page.getByText('+91 98765 43210').waitFor();
  // Set on the context, because the chat opens in a new page that a route on this page would not
  // cover.
  await page.context().route('https://wa.me/**', (route) => route.fulfill({ body: 'WhatsApp' }));
  const [chat] = await Promise.all([
    page.waitForEvent('popup'),
    page.getByRole('button', { name: 'WhatsApp' }).first().click(),
  ]);
  // The link carries the number without plus sign and spaces: +91 98765 43210 becomes
  // 919876543210.
  expect(chat.url()).toBe('https://wa.me/919876543210');
});

test('after posting, Back leads on as "done" does, and a tap beside the sheet does nothing', async () => {
  const page = await app.open('/gallery/contact');
  await page.getByRole('button', { name: 'In review' }).click();
  const sheet = page.getByRole('heading', { name: 'जाँच के लिए भेज दी गई' });
  await sheet.waitFor();
  expect(await page.getByRole('button', { name: 'मेरी पोस्ट देखें' }).count()).toBe(0);
  await page.mouse.click(180, 20);
  expect(await sheet.isVisible()).toBe(true);
  await page.goBack();
  await sheet.waitFor({ state: 'detached' });
});

test('a photo that arrives late takes no other one away', async () => {
  const page = await app.open('/gallery/posting');
  const choose = async () => {
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      page.getByRole('button', { name: 'गैलरी' }).click(),
    ]);
    return chooser;
  };
  const photos = page.getByRole('button', { name: /^फ़ोटो \d हटाएँ$/ });
  // Both choosers are opened while the form has no photo yet. If adding a photo started from the
  // list as it was then, the second would replace the first.
  const [first, second] = [await choose(), await choose()];
  for (const chooser of [first, second]) {
    // Counts 0 and then 1, so the loop waits for the photo at that place before it hands over the
    // next file.
    const had = await photos.count();
    await chooser.setFiles('assets/icon.png');
    await photos.nth(had).waitFor();
  }
  expect(await photos.count()).toBe(2);
});

test('a thousand cards scroll without a gap', async () => {
  const page = await app.open('/gallery/longList');
  await page.getByText(/^1\. /).waitFor();
  const gaps = await page.evaluate(async () => {
    const list = [...document.querySelectorAll('div')].find(({ scrollHeight }) => scrollHeight > 100_000) as Element;
    // A point without a card may just lie between two cards. The check therefore also looks 15
    // pixels lower, which is more than the gap, and reports a place only if both points miss.
    const onCard = (y: number) => document.elementFromPoint(180, y)?.closest('[role=button]');
    const found: number[] = [];
    // Three screens a second, one frame after the other however slow they are.
    for (let frame = 0; frame < 300; frame++) {
      list.scrollTop += 32;
      await new Promise(requestAnimationFrame);
      // Between two cards there are 12 pixels.
      if ([100, 250, 400, 550].some((y) => !onCard(y) && !onCard(y + 15))) found.push(list.scrollTop);
    }
    return { found, end: list.scrollTop };
  });
  // 300 frames of 32 pixels make 9600. Reaching exactly that shows that the list really moved all
  // the way.
  expect(gaps).toEqual({ found: [], end: 9600 });
});

/** Every text that somebody sees less of than there is. */
function textsCutOff() {
  const cut: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const range = document.createRange();
    // Measures the letters themselves; the box of the element could be smaller or larger than its
    // text.
    range.selectNodeContents(texts.currentNode);
    const text = range.getBoundingClientRect();
    // Text that takes no room, such as text that is not displayed, cannot be cut off.
    if (text.width === 0) continue;
    const own = texts.currentNode.parentElement as Element;
    // The last line's own height reaches below its letters, and the blank at a line's end beyond them.
    const blank = Number.parseFloat(getComputedStyle(own).fontSize) / 3;
    // Each direction is followed separately through all the elements around the text, from its
    // parent up to the root.
    let [across, down] = [true, true];
    for (let around: Element | null = own; around; around = around.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(around);
      const frame = around.getBoundingClientRect();
      const outside =
        (across && overflowX === 'hidden' && (text.left < frame.left - 1 || text.right > frame.right + blank)) ||
        (down && overflowY === 'hidden' && text.bottom > frame.bottom + blank);
      if (outside) cut.push(texts.currentNode.textContent ?? '');
      // Beyond a frame that scrolls, the text can be brought into view, so frames further out no
      // longer count in that direction. A cut found ends both directions, which lists each text
      // once.
      across &&= !outside && overflowX !== 'auto';
      down &&= !outside && overflowY !== 'auto';
    }
  }
  return cut;
}

// The second entry names a button that opens something over the screen; without it only the screen
// itself is measured.
test.each<[area: string, opens?: string]>([
  ['cards'],
  ['community', 'शिकायत करें'],
  ['contact', 'In review'],
  ['detail'],
  ['forms'],
  ['frames', 'SafeModal'],
  ['guards', 'प्रकाशित करें'],
  ['listings', 'और विकल्प'],
  ['maps', 'नक्शे पर जगह दिखाएँ'],
  ['pages'],
  ['pickers', 'मोहल्ला चुनें'],
  ['posting', 'ईंधन'],
  ['postingFrame'],
  ['unlock', 'contact'],
])('with the largest Hindi letters nothing is cut off on a small screen: %s', async (area, opens) => {
  const page = await app.open(`/gallery/${area}`, { '@nuvato_a11y_v1': JSON.stringify({ fontScale: 2 }) });
  const button = (name: string) => page.getByRole('button', { name }).first();
  await button('full').waitFor();
  // Gives the reading buttons their reason to appear, so that they take up room in the measurement
  // too.
  await giveVoice(page, 'hi-IN');
  expect(await page.evaluate(textsCutOff)).toEqual([]);
  await button('full').click();
  // The button changes its name with the mode, so waiting for the new name keeps the old layout
  // from being measured.
  await button('easy').waitFor();
  expect(await page.evaluate(textsCutOff)).toEqual([]);
  if (!opens) return;
  await button(opens).click();
  await page.getByRole('dialog').or(button('लिखकर पिन लगाएँ')).waitFor();
  expect(await page.evaluate(textsCutOff)).toEqual([]);
});
