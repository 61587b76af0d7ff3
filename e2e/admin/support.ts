import type { Page } from 'playwright-core';
import * as theme from '@/design/theme/admin';
import type { ModQueueRow } from '@/lib/api/admin/modQueue';
import { expectAccessible } from '../support/accessibility';
import type { App } from '../support/app';
import { atHome } from '../support/home';

/** Signs in as the admin and taps the brand mark seven times. The labels say where to go then, as for `goTo`. */
export async function openConsole(app: App, ...labels: string[]): Promise<Page> {
  const page = await app.open('/', await app.sessionOf('admin@nuvato.test'));
  await atHome(page);
  const mark = page.getByRole('button', { name: /^Nuvato: / });
  const leave = page.getByRole('button', { name: 'Leave admin' });
  // The taps count only once the profile has come, and only in quick succession.
  while (!(await leave.isVisible())) {
    if (await mark.isVisible()) await mark.click({ clickCount: 7, timeout: 2000 }).catch(() => {});
    await leave.waitFor({ timeout: 2000 }).catch(() => {});
  }
  await goTo(page, ...labels);
  return page;
}

/** A section, then its sub-tab, then a view of that: `goTo(page, 'System', 'Health', 'Trust')`. */
export async function goTo(page: Page, ...[section, tab, view]: string[]) {
  if (section) await page.getByRole('navigation', { name: 'Sections' }).getByRole('button', { name: section }).click();
  if (tab) await page.getByRole('tablist', { name: 'Pages' }).getByRole('tab', { name: tab, exact: true }).click();
  if (view) await page.getByRole('tab', { name: view, exact: true }).last().click();
}

/** In an open city sheet. */
export async function pickCity(page: Page, name: string) {
  const search = page.getByRole('dialog').getByRole('textbox');
  await search.fill(name === 'All cities' ? '' : name);
  await page.getByRole('dialog').getByRole('button', { name }).first().click();
  await search.waitFor({ state: 'detached' });
}

export async function setCityScope(page: Page, name: string) {
  await page.getByRole('button', { name: 'City scope' }).click();
  await pickCity(page, name);
}

/** As the console's badge counts: what concerns the admin waits for another. */
export async function countWaiting(app: App, cityId: string) {
  const admin = await app.backend.as('admin@nuvato.test');
  const { data } = await admin.rpc('admin_mod_queue', { p_city_id: cityId, p_limit: 1 });
  return (data as unknown as ModQueueRow).total;
}

/** Types into the finder and chooses a result: `find(page, 'asha', '@asha')`. */
export async function find(page: Page, query: string, result: string) {
  await page.getByRole('button', { name: 'Search everything' }).click();
  const finder = page.getByRole('dialog', { name: 'Search everything' });
  await finder.getByRole('textbox').fill(query);
  await finder.getByRole('button', { name: result }).first().click();
  await finder.waitFor({ state: 'detached' });
}

export const CONSOLE_COLOURS = JSON.stringify({ ...theme }).match(/#[0-9a-f]{6}\b/gi) ?? [];

export const expectAccessibleConsole = (page: Page, moreColours: string[] = []) =>
  expectAccessible(page, { brandColours: [...CONSOLE_COLOURS, ...moreColours] });
