/*
 * Guards against slips in the admin console: a change that reaches further than meant, a wrong
 * press, and two admins saving over each other. The first test checks that wide changes state
 * their reach before they are made and that a rejected task can be taken back. The second opens
 * the same forms on two pages before either saves, so the later save comes from an outdated form.
 * Both compare the database before and after, since the page alone wouldn't show a lost value.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole, pickCity } from './support';

const app = openApp();
const rows = async (sql: string) => (await app.backend.db.query(sql)).rows;
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Presses a button of the alert that says these words, and waits until it is gone. */
async function answer(page: Page, says: string | RegExp, choice = 'OK') {
  const alert = page.getByRole('alertdialog').filter({ hasText: says });
  // The button must fit the full name and also lie inside this alert, so a "Save" on the page
  // behind isn't pressed by mistake.
  await button(page, choice).and(alert.getByRole('button')).click();
  await alert.waitFor({ state: 'detached' });
}
async function openModule(page: Page, name: RegExp) {
  await goTo(page, 'Modules');
  await button(page, name).click();
  await page.getByRole('tab', { name: 'Manage' }).click();
}

test('a tired operator changes nothing for a whole country unasked', async () => {
  const page = await openConsole(app);

  // Some categories are free, so there is no one fee that the box could show or an untouched "Save" repeat.
  await openModule(page, /^Discover/);
  // The fees are read anew at each call and in a fixed order, so two readings can be compared row
  // by row.
  const fees = () => rows('select id, unlock_fee_nc from discover_categories order by id');
  const before = await fees();
  const free = before.filter(({ unlock_fee_nc }) => unlock_fee_nc === 0).length;
  const save = button(page, /^Save: Unlock fee/);
  await save.waitFor();
  // Nothing has been typed yet, so there is nothing to save for all categories at once.
  expect(await save.isDisabled()).toBe(true);
  await page.getByRole('textbox', { name: /^Unlock fee/ }).fill('1');
  await save.click();
  // The question has to give both numbers as they are in the database: how many categories change,
  // and how many of those would stop being free.
  await answer(page, `In all ${before.length} categories, ${free} of them free now?`, 'Cancel');
  expect(await fees()).toEqual(before);

  await openModule(page, /^Rentals/);
  await page.getByText(/^V2 admin hub/).click();
  await button(page, 'Surge').click();
  await page.getByLabel('Label', { exact: true }).fill('Magh Mela');
  await button(page, 'City: All Cities').click();
  await pickCity(page, 'Prayagraj');
  await button(page, 'Add surge override').click();
  // The count is taken from the database so that the reach stated in the question is checked
  // against real posts and not just for being a number.
  const [{ live } = {}] = await rows(
    `select count(*) as live from rental_listings where is_live and city_id = 'prayagraj'`,
  );
  await answer(
    page,
    new RegExp(`Unlock × 1.5, rent × 1\\s*All categories\\s*In Prayagraj: ${live} live posts, \\d+ residents`),
    'Save',
  );
  await page.getByText('city=prayagraj').first().waitFor();

  // "Reject" asks nothing, and is taken back in the same place.
  await goTo(page, 'People', 'Tasks');
  await page.getByRole('tab', { name: /✅/ }).click();
  // PostgreSQL's count arrives as a string, and without the conversion the subtraction below would
  // be compared with the wrong type.
  const waiting = async () =>
    Number((await rows(`select count(*) from task_submissions where status = 'PENDING'`))[0]?.count);
  const count = await waiting();
  expect(count).toBeGreaterThan(0);
  await button(page, 'Reject').first().click();
  // The row may change some time after the press, so it is polled. Exactly one fewer may be
  // waiting.
  await expect.poll(waiting, { timeout: 30_000 }).toBe(count - 1);
  // The slip just rejected is the one reviewed last. In a descending order PostgreSQL puts nulls
  // first, so rows without a review time are moved to the end.
  const [slip] = await rows(
    `select id, entry_title from task_submissions where status = 'REJECTED' order by reviewed_at desc nulls last limit 1`,
  );
  await page.getByRole('tab', { name: 'Rejected' }).or(button(page, 'Rejected')).first().click();
  await page.getByText(slip?.entry_title).first().waitFor();
  // The first "Verify" is pressed, while the check looks at the slip by its id. The latest
  // rejection must therefore stand at the top of the list.
  await button(page, 'Verify').first().click();
  await expect
    .poll(async () => (await rows(`select status from task_submissions where id = '${slip?.id}'`))[0]?.status, {
      timeout: 30_000,
    })
    .toBe('VERIFIED');
  await expectAccessibleConsole(page);
});

test('two admins who have the same form open, and save after one another, lose nothing', async () => {
  const [one, other] = [await openConsole(app), await openConsole(app)];
  const fields = async () => (await rows(`select fields from marketplace_categories where id = 'vehicles'`))[0]?.fields;
  const ids = async () => (await fields()).map(({ id }: { id: string }) => id);
  const before = await ids();
  // Both pages load the form before either saves. The second page thus knows nothing of the field
  // the first one adds.
  for (const page of [one, other]) {
    await openModule(page, /^Marketplace/);
    await button(page, 'Vehicles').click();
    await button(page, 'Save').last().waitFor();
  }
  // The first page adds "chassis_no" and saves. The second still has the old list and adds
  // "insured_until". Writing back its whole list would drop the first addition.
  for (const [page, id] of [
    [one, 'chassis_no'],
    [other, 'insured_until'],
  ] as const) {
    await button(page, 'Add field').click();
    await page.getByLabel('FIELD ID (snake_case)').fill(id);
    await button(page, 'Save changes').click();
    await answer(page, 'Save form fields?', 'Save');
    await answer(page, 'Form saved');
  }
  // Both new fields must be there along with the old ones. Sorting leaves their order out of it,
  // while a missing or doubled field would still show.
  expect((await ids()).sort()).toEqual([...before, 'chassis_no', 'insured_until'].sort());

  // The same is set up for the withdrawal rules: both forms are filled from the stored values
  // before the first change.
  for (const page of [one, other]) {
    await goTo(page, 'Money', 'Fees');
    await page.getByRole('textbox', { name: 'Min per request (₹)' }).waitFor();
  }
  // The two pages change different boxes of one form, whose values are stored together under one
  // key.
  for (const [page, label, value] of [
    [one, 'Min per request (₹)', '250'],
    [other, 'Cooling hours after KYC change', '36'],
  ] as const) {
    await page.getByRole('textbox', { name: label }).fill(value);
    await button(page, 'Save rules').click();
    await answer(page, `→ ${value}`, 'Save');
    await answer(page, 'Withdrawal rules updated');
  }
  // The second page still showed the old minimum when it saved 36 hours. Finding 250 beside it
  // proves that the save left alone what its admin hadn't changed.
  expect((await rows(`select value from app_config where key = 'inr_withdraw_rules'`))[0]?.value).toMatchObject({
    min_inr: 250,
    cooling_hours_new_kyc: 36,
  });
});
