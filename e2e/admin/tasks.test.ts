/*
 * Plays an admin's work in the console through a real page and compares what it shows with the
 * rows behind it. The first test takes a campaign from draft to settlement, the second appoints a
 * moderator, pays a one-off task and decides a report. Screen steps go through `press`, `type`,
 * `show` and `answer`, while `one` reads or prepares the database that the page works on. The
 * steps of a test build on each other: each amount checked late follows from entries and fines
 * made earlier, so none can be moved or dropped alone.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole } from './support';

const app = openApp();
/**
 * Gives the first column of the first row. Where the statement returns no row, as an update
 * without `returning` does, the empty object makes it undefined instead of an error.
 */
const one = async (sql: string) => Object.values((await app.backend.db.query(sql)).rows[0] ?? {})[0];
/**
 * `exact` counts for strings only, a pattern matches as written. `first()` is needed because lists
 * repeat their buttons, and a click on several matches would fail.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first().click();
const type = (page: Page, name: string, text: string) => page.getByRole('textbox', { name }).fill(text);
const show = (page: Page, view: RegExp) => page.getByRole('tab', { name: view }).click();

/** Presses a button of the alert that says these words, and waits until it is gone. */
async function answer(page: Page, words: string, button = 'OK') {
  // The filter makes each call a check as well: if the alert says something else, nothing matches
  // and the click times out.
  const alert = page.getByRole('alertdialog').filter({ hasText: words });
  await alert.getByRole('button', { name: button, exact: true }).click();
  // Without this wait the next step could still meet the old alert, for instance where two
  // confirmations follow each other.
  await alert.waitFor({ state: 'detached' });
}

test('an admin funds a campaign, verifies three entries of five, fines the participant and settles', async () => {
  // Empties the review queue first. Otherwise other people's entries would stand beside the three
  // taps, the plain `Verify` might hit one of them, and the queue would not become clear at the
  // end.
  await one(`update task_submissions set status = 'CANCELLED' where status = 'PENDING'`);
  const page = await openConsole(app, 'People', 'Tasks');
  await page.getByText('Top contributors').waitFor();
  await show(page, /🎯/);
  await press(page, 'New task campaign');
  await press(page, 'Custom');
  await press(page, 'Create draft');
  // The first try has no title and must be refused, and the form must stay open for the next lines
  // to fill.
  await answer(page, 'Title required');
  await type(page, 'Title *', 'Count the water taps');
  await type(page, 'NC per participant', '100');
  // 1,000 NC at 100 NC each is enough for ten participants.
  await page.getByText('Escrow needed at publish: 1,000 NC').waitFor();
  await press(page, 'Create draft');
  await answer(page, 'Campaign saved as DRAFT');
  await press(page, /^Count the water taps.*DRAFT/);
  await press(page, 'Publish & fund');
  await answer(page, 'Escrow 1,000 NC will be locked', 'Publish');
  await answer(page, 'Done');

  const id = String(await one(`select id from task_campaigns where title = 'Count the water taps'`));
  const moderator = await app.backend.as('naveen_mod@nuvato.test');
  expect((await moderator.rpc('task_enroll', { p_campaign_id: id })).error).toBeNull();
  // Sent one after the other by the moderator's own session. Three entries against a goal of five
  // give the 60% that the settlement rests on.
  for (const p_note of ['Tap 1', 'Tap 2', 'Tap 3'])
    expect((await moderator.rpc('task_submit_unit', { p_campaign_id: id, p_note })).error).toBeNull();
  await show(page, /✅/);
  await page.getByRole('checkbox', { name: 'Tap 1' }).click();
  await page.getByRole('checkbox', { name: 'Tap 2' }).click();
  await press(page, '✓ Verify selected');
  await answer(page, 'VERIFIED 2 entries?', 'Confirm');
  await answer(page, '2 entries verified.');
  // Two of the three entries are now verified. Their rows must be gone before the next line, since
  // it presses the first `Verify` it finds and has to reach Tap 3.
  await page.getByRole('checkbox', { name: 'Tap 1' }).waitFor({ state: 'detached' });
  await press(page, 'Verify');
  await page.getByText('Queue is clear').waitFor();

  await show(page, /🎯/);
  await press(page, /^Count the water taps/);
  // 60% of 100 NC is 60 NC, before any fine.
  await page.getByText('3/5 (60%)').waitFor();
  await press(page, 'Penalty for @naveen_mod');
  await answer(page, 'Quick action', 'Apply 50 NC');
  await answer(page, 'Penalty recorded');
  await press(page, /^Count the water taps/);
  // 60 NC earned less the fine of 50 NC leaves 10 NC.
  await page.getByText('penalty 50 NC · proj. 10 NC').waitFor();
  await press(page, 'Settle & pay');
  await answer(page, 'Cannot be undone.', 'Settle & pay');
  // Of the 1,000 NC in escrow 10 NC are paid, so 990 NC go back.
  await answer(page, 'paid 10 NC · refunded 990 NC');
  await press(page, /^Count the water taps.*SETTLED/);
  await page.getByText('penalty 50 NC · paid 10 NC').waitFor();
  // `count()` does not wait, so it comes after the paid line has shown that the settled state is
  // drawn.
  expect(await page.getByRole('button', { name: 'Settle & pay' }).count()).toBe(0);
  await expectAccessibleConsole(page);
});

test('an admin appoints and revokes a moderator, pays a one-off task, fines and decides a report', async () => {
  const isModerator = () => one(`select is_moderator from profiles where handle = 'alok_shukla'`);
  const page = await openConsole(app, 'People', 'Moderators');
  // A salary with a comma in it is refused as if none were given. The same amount of digits
  // without one, 4500, passes and is then shown grouped as ₹4,500.
  await type(page, 'Salary', '3,000');
  await press(page, 'Accept');
  await answer(page, 'Salary required');
  await type(page, 'Salary', '4500');
  await press(page, 'Accept');
  await answer(page, 'Salary: ₹4,500/mo.', 'Confirm');
  await answer(page, 'Done');
  expect(await isModerator()).toBe(true);
  // An accepted application leaves the list that the page opens with, so the next line has to
  // switch to the accepted ones to find the moderator again.
  await page.getByText('No applications found').waitFor();
  await press(page, 'ACCEPTED');
  await page.getByText('₹4,500/mo').waitFor();
  await press(page, 'Revoke Moderator');
  await answer(page, 'Remove moderator status', 'Revoke');
  await answer(page, 'is no longer a moderator.');
  expect(await isModerator()).toBe(false);

  await goTo(page, 'People', 'Tasks');
  await show(page, /🛡/);
  await page.getByPlaceholder('Search handle').fill('rashmi');
  await press(page, /^@rashmi_mod/);
  await page.getByText('Penalty history').waitFor();
  await press(page, 'Salary penalty');
  await answer(page, 'Pick an amount', '₹500');
  await answer(page, 'Salary deduction recorded for payroll.');
  await press(page, /^@rashmi_mod/);
  await page.getByText('SALARY 500 — Admin penalty — conduct').scrollIntoViewIfNeeded();
  await show(page, /🚩/);
  await press(page, 'Uphold');
  await answer(page, 'Uphold report?', 'Confirm');
  // No alert follows the confirmation here, so the stored report is asked again and again until it
  // is upheld.
  await expect
    .poll(() => one(`select count(*)::int from post_reports where status = 'UPHELD'`), { timeout: 30_000 })
    .toBeGreaterThan(0);

  await show(page, /^Legacy tasks$/);
  await press(page, 'Create New Task');
  await type(page, 'Title *', 'Ring the night chemists');
  await type(page, 'Reward Amount', '120');
  await press(page, 'Create Task (Draft)');
  await answer(page, 'Status: DRAFT');
  await page.getByText('All Cities • 120 NC').waitFor();
  await press(page, 'Publish');
  await answer(page, 'Publish & Fund Escrow?', 'Publish');
  await answer(page, 'Published!');
  await press(page, 'COMPLETED');
  // Waits for the filtered list with its single task, so that `Assignees` can't be pressed in the
  // list from before.
  await page.getByText('Tasks (1)').waitFor();
  await press(page, 'Assignees');
  await press(page, 'Verify & Pay');
  await answer(page, 'Action cannot be undone.', 'Pay Now');
  await answer(page, 'Paid!');
  // Payment moves the task out of the completed ones, which leaves this filter empty.
  await page.getByText('No tasks found').waitFor();
  await expectAccessibleConsole(page);
});
