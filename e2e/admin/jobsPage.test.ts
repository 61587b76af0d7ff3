/*
 * Three jobs of an admin are done in one session: pricing a category group, filing a typed role
 * under the right group and upholding a report. Most steps pass through an alert that must be
 * answered before the page can go on. The database confirms the price and the filing, and the
 * headings of the two queues confirm what is left to decide.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, openConsole } from './support';

const app = openApp();
/**
 * Serves both as the label on the price fields and as the category_group value in the database.
 * The typed role is expected to land in this group as well.
 */
const REPAIRS = 'Technicians & Repairs (Blue Collar)';

test('an admin prices a group, adds a typed role to the catalogue and upholds a report', async () => {
  const rows = async (sql: string, ...values: unknown[]) => (await app.backend.db.query(sql, values)).rows;
  // Hands one pending document to meera_joshi, so that the verification queue at the end holds a
  // paper that concerns the admin who is signed in.
  await rows(`
    update job_worker_documents set user_id = (select id from profiles where handle = 'meera_joshi')
    where id = (select id from job_worker_documents where status = 'pending_review' limit 1)`);
  const page = await openConsole(app, 'Modules');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  async function answer(says: string | RegExp, choice = 'OK') {
    const alert = page.getByRole('alertdialog').filter({ hasText: says });
    await alert.getByRole('button', { name: choice, exact: true }).click();
    await alert.waitFor({ state: 'detached' });
  }
  await button(/^Jobs/).click();
  await page.getByRole('tab', { name: 'Manage' }).click();

  const gigFee = page.getByRole('textbox', { name: `Gig post: ${REPAIRS}` });
  await gigFee.fill('1.5');
  await button(`Save ${REPAIRS}`).click();
  // A fee of 1.5 is refused before any confirmation is asked for, so the saved fee is still 20
  // when 30 is entered next.
  await answer('A fee is a whole number');
  await gigFee.fill('30');
  await button(`Save ${REPAIRS}`).click();
  await answer(/Gig post: 20 → 30\s.*\d+ live jobs?/, 'Save');
  await page.getByText('= 30', { exact: true }).waitFor();
  expect(
    await rows(
      `select gig_post_fee_nc, regular_post_fee_nc from job_categories_v2 where is_group_row and category_group = $1`,
      REPAIRS,
    ),
  ).toEqual([{ gig_post_fee_nc: 30, regular_post_fee_nc: null }]);

  await page.getByRole('tab', { name: 'Catalogue' }).click();
  await button('Re-sync catalogue').click();
  await answer('Prices were not touched.');

  const [card] = await rows(
    `update job_cards_v2 set custom_role = 'House wiring electrician', category_group = 'Others'
    where needs_review and custom_role is not null returning id, title, custom_role`,
  );
  await page.getByRole('tab', { name: 'Review' }).click();
  await button(`Reclassify ${card?.title}`).click();
  // No group is chosen by hand: the one proposed for "House wiring electrician" is accepted. "Move
  // + add" does two things, which the two queries below check: the role joins the overrides and
  // the card leaves Others.
  await answer('File under the right category?', 'Move + add');
  await page.getByText(`typed: “${card?.custom_role}”`).waitFor({ state: 'detached' });
  expect(await rows('select role from job_v3_category_overrides()')).toEqual([{ role: card?.custom_role }]);
  expect(await rows('select category_group from job_cards_v2 where id = $1', card?.id)).toEqual([
    { category_group: REPAIRS },
  ]);

  await button(/^asked_for_money/).click();
  await page.getByPlaceholder('Resolution note...').fill('They ask for a fee.');
  await button('Valid').click();
  await answer('Report marked as: valid');
  await page.getByRole('heading', { name: 'Report Queue (1 pending)' }).waitFor();

  // The admin's own paper waits for somebody else.
  await page.getByRole('heading', { name: 'Document Verification (1 pending)' }).waitFor();
  // The heading counts only what this admin may decide, and the paper given to meera_joshi is told
  // apart from that 1.
  await page.getByText('One more concerns you, so another admin decides it.').waitFor();
  await expectAccessibleConsole(page);
});
