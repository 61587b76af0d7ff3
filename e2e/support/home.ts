import type { Page } from 'playwright-core';
import type { ItemModule } from '@/constants/modules';

const NAMES: Record<ItemModule, string> = {
  rentals: 'किराया|Rentals',
  jobs: 'काम|Jobs',
  market: 'बाज़ार|Market',
  events: 'इवेंट|Events',
  discover: 'जगहें|Places',
  news: 'शहर की खबर|City news',
};

/** A module's tile on the rail of the home feed, in either language, with or without its count. */
export const moduleTile = (page: Page, module: ItemModule) =>
  page.getByRole('button', { name: new RegExp(`^(${NAMES[module]})(,|$)`) }).first();

/** Waits until the home feed is in front. */
export const atHome = (page: Page) => page.getByRole('button', { name: /^(सिर्फ़ जगहें|Only places)$/ }).waitFor();

/** From the home feed into a module, as people go: its tile, then "See all". */
export async function openModule(page: Page, module: ItemModule) {
  await moduleTile(page, module).click();
  const menu = page.getByRole('dialog', { name: new RegExp(`^(${NAMES[module]})$`) });
  await menu.getByRole('button', { name: /^See all |: सब देखें/ }).click();
  await menu.waitFor({ state: 'detached' });
}
