import type { Page } from 'playwright-core';

/** Ticks the notice before a risky step, and goes on. */
export async function agree(page: Page) {
  const ticks = page.getByRole('checkbox');
  await ticks.first().click();
  await ticks.last().click();
  await page.getByRole('button', { name: /I agree, go on|सहमत हूँ, आगे बढ़ें/ }).click();
  await ticks.first().waitFor({ state: 'hidden' });
}
