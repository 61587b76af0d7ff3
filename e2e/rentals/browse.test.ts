import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { openAs } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();

test('a search changed during a slow load wins, and its 35 listings of one moment each show once', async () => {
  await app.backend.db.query(`
    insert into rental_items (owner_id, category, city_id, title, photos, pricing_unit, price_per_day_paise, is_active, active_until)
    select '00000000-0000-4000-8000-000000000009', 'sports', 'prayagraj', 'Kayak no. ' || n, '{}', 'day', 10000, n <> 36,
      india_day() + case n when 37 then -1 else 9 end
    from generate_series(1, 37) as n`);
  const page = await openAs(app, 'resident', '/');
  await openModule(page, 'rentals');
  const search = page.getByPlaceholder('किराये की चीज़ें खोजें…');
  const held = new Promise<Route>((hold) => {
    void page.route('**/rpc/rentals_browse', (route) =>
      route.request().postData()?.includes('DSLR') ? hold(route) : route.continue(),
    );
  });
  await search.fill('DSLR');
  const slow = await held;
  await search.fill('Kayak');
  const cards = page.getByRole('button', { name: /Kayak no\./ });
  await cards.first().waitFor();
  await slow.fulfill({ response: await slow.fetch() });

  const seen = new Set<string>();
  await page.mouse.move(180, 400);
  await expect
    .poll(
      async () => {
        const titles = await page.getByText(/^Kayak no\./).allInnerTexts();
        for (const title of titles) seen.add(title);
        await page.mouse.wheel(0, 900);
        return [...seen].sort();
      },
      { timeout: 90_000, interval: 200 },
    )
    .toEqual(Array.from({ length: 35 }, (_, i) => `Kayak no. ${i + 1}`).sort());
  await page.getByText('35 लिस्टिंग', { exact: true }).waitFor({ state: 'attached' });
  expect(await page.getByText(/^DSLR/).filter({ visible: true }).count()).toBe(0);
  await expectAccessible(page);
});
