import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { button, openHome, PATIENT } from './phone';

const app = openApp();
const RESIDENT = '00000000-0000-4000-8000-000000000001';

test('a resident types and asks, follows a suggestion, and scrolls through a module', async () => {
  const { db } = app.backend;
  await db.query(
    `insert into social_posts (author_id, city_id, body, poster_relation, created_at)
    select $1, 'prayagraj', 'Wombat ' || n, 'local', now() - interval '20 days' from generate_series(10, 54) as n`,
    [RESIDENT],
  );
  const logged = async () =>
    (await db.query('select query, results from search_log where user_id = $1', [RESIDENT])).rows;
  const page = await openHome(app, 'resident@nuvato.test');
  await button(page, /^Search people/).click();
  await page.getByText('Popular in Prayagraj').waitFor();
  const field = page.getByRole('textbox', { name: 'Search' });

  // The reply to the first query is held back until the second has been answered.
  const held: Route[] = [];
  await page.route('**/rpc/app_search', (route) =>
    route.request().postData()?.includes('"plumber"') ? held.push(route) : route.continue(),
  );
  await field.fill('plumber');
  await expect.poll(() => held, PATIENT).toHaveLength(1);
  await field.fill('wombat');
  await page.getByText('45 results').waitFor();
  await Promise.all([page.waitForResponse('**/rpc/app_search'), held[0]?.continue()]);
  await page.unroute('**/rpc/app_search');
  await expect.poll(logged, PATIENT).toEqual([{ query: 'wombat', results: 45 }]);

  await button(page, 'See all 45').click();
  const cards = page.getByText(/^Wombat \d+$/);
  await expect.poll(() => cards.count(), PATIENT).toBe(20);
  await page.route('**/rpc/app_search', (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });
  await cards.last().scrollIntoViewIfNeeded();
  await button(page, 'Try again').click();
  await expect
    .poll(async () => {
      await cards.last().scrollIntoViewIfNeeded();
      return (await cards.allTextContents()).sort();
    }, PATIENT)
    .toEqual(Array.from({ length: 45 }, (_, n) => `Wombat ${n + 10}`));

  await button(page, 'Clear').click();
  await field.fill('need a plumbr for my kitchen, urgently');
  await page.getByText('Showing results for “plumber').waitFor();
  await page.getByRole('heading', { name: 'Workers' }).waitFor();
  // What lacked words is a search in vain to the operators, who learn from it what people call things.
  await expect
    .poll(async () => (await logged()).at(-1), PATIENT)
    .toEqual({ query: 'need a plumbr for my kitchen, urgently', results: 0 });

  // The same trade in two modules.
  await field.fill('plumber');
  await button(page, /^Jobs, Technicians & Repairs/).waitFor();
  await button(page, /^Workers, Technicians & Repairs/).waitFor();

  await field.fill('wallet');
  await button(page, 'Open Wallet').waitFor();
  // No bicycle of the seed calls itself a road bike.
  await field.fill('road b');
  await button(page, 'Road Bikes, in Market').click();
  await page
    .getByText(/bicycle|साइकिल/i)
    .first()
    .waitFor();
  await button(page, 'Clear').click();
  await field.fill('ca');
  await button(page, /^Vehicles.*, in Rentals$/).click();
  await page.getByRole('button', { name: /^Vehicles.*, \d+$/, pressed: true }).waitFor();
  await button(page, 'Open Rentals').waitFor();
  await expectAccessible(page);

  await page.getByRole('tab', { name: 'Home' }).click();
  await button(page, /^Search people/).waitFor();
  expect(await field.count()).toBe(0);
});

test('a guest without a city is asked for one, and then has what they had typed', async () => {
  const page = await app.open();
  await button(page, 'अभी छोड़ें').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await button(page, /खोजें$/).click();
  const field = page.getByRole('textbox', { name: 'खोजें' });
  await field.fill('नल ठीक करवाना है प्लंबर');
  await page.getByText('अपना शहर चुनें', { exact: true }).waitFor();
  await button(page, 'शहर चुनें').click();
  const cities = page.getByRole('dialog');
  await cities.getByRole('textbox').fill('प्रयाग');
  await cities.getByRole('button', { name: /^प्रयागराज/ }).click();
  await page.getByRole('heading', { name: 'कामगार' }).waitFor();
  expect(await field.inputValue()).toBe('नल ठीक करवाना है प्लंबर');
});
