import type { Locator, Page } from 'playwright-core';
import { answer, press } from '../profile/support';
import { agree } from '../rentals/dealSupport';
import { reload } from '../support/app';
import { atHome } from '../support/home';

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
