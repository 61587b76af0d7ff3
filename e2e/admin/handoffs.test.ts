/*
 * Cases are followed from the Review list to the screen where each is decided: a ticket to
 * support, a flagged rental to Rentals, a job card to Jobs. The rows put in first make this
 * harder, since the ticket is older than fifty others and the rental lies in Agra. The last steps
 * reach two money and quota screens through the console's search instead.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, find, goTo, openConsole, setCityScope } from './support';

const app = openApp();

test('a case shows what is decided, and opens where it is decided, however far down and in whichever city', async () => {
  const query = async (sql: string) => (await app.backend.db.query(sql)).rows;
  // Fifty newer tickets push the waiting one off the first page of the inbox.
  await query(`
    insert into support_tickets (category, subject, message, name, email, status, created_at)
    select 'other', 'Newer ' || n, 'Thanks!', 'Asha', 'asha@example.org', 'resolved', now() from generate_series(1, 50) as n;
    insert into support_tickets (category, subject, message, name, email, created_at)
    values ('other', 'Old and unanswered', 'My shop has moved.', 'Ravi', 'ravi@example.org', now() - interval '90 days');
    update rental_items set title = 'Flagged tent', is_flagged = true, city_id = 'agra', neighborhood_id = null,
      description_text = 'Sleeps four, one pole is bent.'
    where id = (select id from rental_items where taken_down_at is null and is_active order by id limit 1)`);
  const page = await openConsole(app, 'Review');
  // Stands for whichever dialog is open, both the case and the record it leads to, so one has to
  // be closed before the next is looked at.
  const record = page.getByRole('dialog');

  await page.getByRole('button', { name: 'Old and unanswered' }).click();
  await record.getByText('My shop has moved.').waitFor();
  await record.getByRole('button', { name: 'Open support' }).click();
  await record.getByText('ravi@example.org').waitFor();
  await record.getByRole('button', { name: 'Close', exact: true }).click();
  await record.waitFor({ state: 'detached' });

  await goTo(page, '', 'All');
  await setCityScope(page, 'Agra');
  await page.getByRole('button', { name: /^Rentals Agra.*Flagged tent/ }).click();
  await record.getByText('Sleeps four, one pole is bent.').waitFor();
  // Runs while the case is still open, so the dialog is part of what is checked.
  await expectAccessibleConsole(page);
  await record.getByRole('button', { name: 'Open in Rentals' }).click();
  await record.getByRole('button', { name: 'Unflag' }).click();
  // A select without columns still returns one empty row for each match, so the length counts the
  // rentals. Polling is needed because the click does not wait for the write.
  await expect
    .poll(() => query(`select from rental_items where title = 'Flagged tent' and not is_flagged`))
    .toHaveLength(1);
  await record.getByRole('button', { name: 'Close', exact: true }).click();
  await page.getByText('Agra, as in the case').waitFor();

  // What looks like a scam can be taken down where it opens.
  await goTo(page, 'Review', 'All');
  // The scope was narrowed to Agra above, and the job card may belong to another city.
  await setCityScope(page, 'All cities');
  await page.getByRole('button', { name: /^Job card.*Flagged/ }).click();
  await record.getByRole('button', { name: 'Open in Jobs' }).click();
  await record.getByRole('button', { name: 'Remove', exact: true }).waitFor();
  await record.getByRole('button', { name: 'Close', exact: true }).click();

  await find(page, 'quota', 'Listing quota');
  await page.getByRole('heading', { name: 'Listing Quota' }).waitFor();
  await page.getByRole('tab', { name: 'Health', exact: true }).click();
  await find(page, 'refunds', 'Rental refunds');
  await page.getByText('Issue refund').first().waitFor();
});
