import type { Locator, Page } from 'playwright-core';
import { answer, press } from '../profile/support';
import { agree } from '../rentals/dealSupport';
import { type App, reload } from '../support/app';
import { atHome } from '../support/home';

type Newcomer = { name: string; handle: string; email: string; password: string };
type Home = { typed: string; city: RegExp; area?: string };

/** From an empty phone to the main screen. A city without neighbourhoods goes on by itself. */
export async function signUp(app: App, page: Page, who: Newcomer, { typed, city, area }: Home) {
  const type = (field: string, text: string) => page.getByRole('textbox', { name: field }).fill(text);
  await press(page, 'लॉग इन');
  await type('ईमेल', who.email);
  await press(page, 'आगे बढ़ें');
  await press(page, /मेरा खाता बनाएँ/);
  await type('आपका नाम', who.name);
  await type('यूज़रनेम', who.handle);
  await press(page, /^जन्म तिथि/);
  for (const part of ['1984', 'अगस्त', '15', 'आगे बढ़ें', 'अपना शहर चुनें']) await press(page, part);
  await page.getByRole('dialog').getByRole('textbox').fill(typed);
  await press(page, city);
  if (area) await press(page, area);
  await press(page, 'आगे बढ़ें');
  await type('पासवर्ड बनाएँ', who.password);
  await press(page, 'सत्यापन कोड भेजें');
  await page.getByRole('textbox', { name: 'सत्यापन कोड' }).waitFor();
  const mail = (await app.backend.mails(who.email)).at(-1)?.text ?? '';
  await type('सत्यापन कोड', /\d{8}/.exec(mail)?.[0] ?? '');
  await press(page, 'जाँचें और पूरा करें');
  await press(page, 'छोड़ें');
  await press(page, /^सहेजें|^सेव/);
  await page.getByRole('dialog').getByRole('button', { name: 'छोड़ें' }).click();
  await press(page, 'नहीं चाहिए'); // easy mode, which is offered once nothing covers Home any more
}

export async function reachLevel1(page: Page, name: string, phone: string, pincode: string) {
  await press(page, new RegExp(`^${name} की प्रोफ़ाइल`));
  await press(page, 'फ़ोन: वेरिफ़ाई नहीं');
  await page.getByLabel('मोबाइल नंबर').fill(phone);
  await press(page, 'नंबर वेरिफ़ाई करें');
  await answer(page, 'नंबर वेरिफ़ाई हो गया');
  await press(page, /^नाम और पता/);
  await page.getByLabel('मकान और गली').fill('4, गंगा विहार');
  await page.getByLabel('पिनकोड', { exact: true }).fill(pincode);
  await press(page, 'सेव करें और लेवल 1 चालू करें');
  await answer(page, 'आप लेवल 1 पर हैं');
}

export const SAMPLES = 'backend/supabase/seed/files/discover-photos/samples';
export const PAPERS = 'backend/supabase/seed/files/verification-media/samples';

export async function goHome(page: Page) {
  await press(page, /^Nuvato: /);
  await atHome(page);
}

/** From the home feed to the form for a kind of post. */
export async function startPost(page: Page, kind: RegExp) {
  await goHome(page);
  await press(page, 'पोस्ट करें');
  await press(page, kind);
}

export async function typeSearch(page: Page, words: string) {
  await goHome(page);
  await press(page, /^लोग, जगहें, चीज़ें खोजें/);
  await page.getByRole('textbox', { name: 'खोजें' }).fill(words);
}

/** Finds something of the city as people do, and opens it. */
export async function search(page: Page, words: string, result = words) {
  await typeSearch(page, words);
  await press(page, new RegExp(result));
}

/** Opens the bell, and what a notification leads to. */
export async function openNotice(page: Page, says: RegExp) {
  await press(page, /^सूचनाएँ/);
  await press(page, says);
  await page.waitForTimeout(400); // it opens only once the list has closed, and may be the page that shows already
}

/**
 * From the inbox, in an app that has just been opened: its tab would still show the chat of before. A toast may name the
 * same thing, so the row is meant from its first word on.
 */
export async function openChat(page: Page, about: RegExp) {
  await goHome(page);
  await reload(page);
  await atHome(page);
  await page.getByRole('tab', { name: /चैट/ }).click();
  await press(page, about);
}

export async function write(page: Page, reader: Page, words: string) {
  await page.getByPlaceholder('संदेश लिखें').fill(words);
  await press(page, 'भेजें');
  await reader.getByText(words).first().waitFor();
}

/** The credits that a button or a question names. */
export async function priceOn(shown: Locator) {
  const [, before, after] = /(\d+) NC|NC (\d+)/.exec(await shown.innerText()) ?? [];
  return Number(before ?? after);
}

/** A step of a deal that asks for the two ticks first. */
export async function takeStep(page: Page, button: string, question?: [words: string, yes: string]) {
  await press(page, button);
  if (question) await answer(page, ...question);
  await agree(page);
}
