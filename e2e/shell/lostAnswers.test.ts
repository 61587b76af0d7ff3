/*
 * Checks that an action whose answer gets lost on the way is done, told and paid once, even when
 * the person presses again. The helpers arrange for one lost answer to a named procedure, press,
 * and close the alert that says the outcome is unknown. The tests then look at the page, which has
 * to show the result, and count rows in the database. Counts are limited to the last ten minutes
 * or compared with an earlier count, so that older rows don't disturb them.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openAs, press } from '../events/support';
import { openApp } from '../support/app';
import { loseAnswers } from '../support/line';

const app = openApp();
type Route = { name: string; params: object };
/**
 * Opens a screen by its route name through the app's own global function, once the app has set it.
 * The route is handed over as an argument, because code that runs in the browser can't see the
 * test's variables.
 */
async function openRoute(handle: string, route: Route) {
  const page = await openAs(app, handle, '/');
  await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
  await page.evaluate((to) => (globalThis as unknown as { nuvatoOpen(to: Route): void }).nuvatoOpen(to), route);
  return page;
}
const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;

/** Presses while the answer gets lost, and reads that nobody knows whether it is done. */
async function pressInVain(page: Page, name: string | RegExp, procedure: string) {
  // Has to be set up before the press, or the answer could arrive before anything catches it. The
  // 1 leaves a second try its answer.
  await loseAnswers(page, `**/rpc/${procedure}`, 1);
  await press(page, name);
  const unsure = page.getByRole('alertdialog').filter({ hasText: 'जवाब नहीं आया। हो सकता है यह हो चुका हो' });
  await unsure.getByRole('button').click();
  // While the alert is closing it may still cover the page, and the next press would miss its
  // button.
  await unsure.waitFor({ state: 'detached' });
}

/**
 * The second press is what a person does who doesn't know whether the first one worked. It must
 * not do the thing again.
 */
async function pressTwice(...given: Parameters<typeof pressInVain>) {
  await pressInVain(...given);
  await press(given[0], given[1]);
}

test('a worker’s application and report lose their answer, and are sent and paid once', async () => {
  // A piece of SQL, not a value: it is put into the queries below wherever the worker's id is
  // needed.
  const worker = `(select id from profiles where handle = 'rajesh_pal')`;
  // Somebody else's job to which this worker has not applied yet; otherwise the application would
  // be refused or already counted. The order makes the choice the same on each run.
  const [card] = await sql(
    `select id from job_live_cards where category_group like 'Technicians%' and employer_id <> ${worker}
      and id not in (select job_card_id from job_applications_v2 where applicant_id = ${worker}) order by id limit 1`,
  );
  const page = await openAs(app, 'rajesh_pal', `/jobs/${card?.id}`);
  await press(page, '10 NC में खोलें');
  await press(page, 'इस काम के लिए आवेदन करें');
  // Pressed once only. The page has to find out by itself that the application has arrived.
  await pressInVain(page, 'आवेदन भेजें', 'job_v2_apply_to_card');
  await page.getByText('इंतज़ार में', { exact: true }).waitFor(); // the page has read itself again

  await press(page, 'इस काम की शिकायत करें');
  await page.getByRole('dialog').getByRole('radio').first().click();
  await page.getByRole('dialog').getByRole('textbox').fill('पोस्ट में लिखा पता कहीं है ही नहीं।');
  // The report, unlike the application, is sent a second time by hand.
  await pressTwice(page, /^शिकायत दर्ज करें/, 'job_v2_file_report');
  await page.getByRole('alertdialog').getByRole('button').click();
  // One row holds the whole outcome. The payments are listed, not summed: opening the job and one
  // more step cost 10 each, so a step paid twice would show as a third entry. The casts turn
  // Postgres's bigint counts into plain integers that compare with numbers.
  expect(
    await sql(
      `select
        (select count(*)::int from job_applications_v2 where job_card_id = $1 and applicant_id = ${worker}) as applications,
        (select count(*)::int from job_reports_v2 where target_id = $1 and reporter_id = ${worker}) as reports,
        (select array_agg(amount_paise::int) from wallet_transactions
          where created_at > now() - interval '10 minutes' and from_wallet_id = user_wallet(${worker})) as paid`,
      card?.id,
    ),
  ).toEqual([{ applications: 1, reports: 1, paid: [10, 10] }]);
});

test('an employer’s decision and urgent call lose their answer, and the worker hears of each once', async () => {
  const id = '52000000-0000-4000-8000-000000000126';
  // Counts what the applicant was told lately, whatever it was about. Only the difference between
  // two calls says something.
  const told = async () =>
    (
      await sql(
        `select count(*)::int from notifications, job_applications_v2 as application
        where application.id = $1 and user_id = applicant_id and notifications.created_at > now() - interval '10 minutes'`,
        id,
      )
    )[0]?.count;
  const page = await openRoute('aisha_rizvi', { name: 'ApplicantCard', params: { applicationId: id } });
  await press(page, 'शॉर्टलिस्ट करें');
  // Taken after the decision is chosen but before it is sent, so that the sending alone can raise
  // it.
  const before = await told();
  await pressTwice(page, 'पक्का करें और भेजें', 'job_v2_set_application_status');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // Exactly one more: none would mean that the worker wasn't told, two that the second press told
  // him again.
  expect(await told()).toBe(before + 1);

  await press(page, 'चैट खोलें');
  await pressTwice(page, 'कामगार को तुरंत बुलाएँ', 'hire_send_urgent_alert');
  await page.getByRole('alertdialog', { name: 'बुलावा भेजा गया' }).getByRole('button').click();
  // The whole list is compared. A second call would show either as another row or as a higher
  // attempt number.
  expect(
    await sql(`select attempt_no from hire_urgent_alerts where created_at > now() - interval '10 minutes'`),
  ).toEqual([{ attempt_no: 1 }]);
});

// Each row gives a title, the route to open, the button with its procedure and the words that
// follow success, and a query for what must grow by one. With 'as const' the rows stay tuples, so
// the parts keep their own types when they are taken apart.
test.each([
  [
    'a friend request',
    { name: 'PublicProfile', params: { userId: '00000000-0000-4000-8000-000000000005' } },
    ['दोस्त बनाएँ', 'friendship_send_request', 'अनुरोध भेजा गया'],
    `select count(*)::int from notifications where user_id = '00000000-0000-4000-8000-000000000005'`,
  ],
  [
    'a yes to agreed work',
    { name: 'HireChat', params: { conversationId: '52000000-0000-4000-8000-000000000203' } },
    ['मंज़ूर', 'hire_respond_deal', /काम पूरा|काम हो गया/],
    `select count(*)::int from job_engagements where employer_id = (select id from profiles where handle = 'aisha_rizvi')`,
  ],
] as const)(
  '%s that loses its answer shows as done, and is told once',
  async (_, route, [name, procedure, done], counted) => {
    const count = async () => (await sql(counted))[0]?.count;
    const page = await openRoute('aisha_rizvi', route);
    // The button shows that the screen has loaded. The count is taken after that, right before the
    // press.
    await page.getByRole('button', { name, exact: true }).waitFor();
    const before = await count();
    // No second press here: the page itself must come to show the thing as done.
    await pressInVain(page, name, procedure);
    await page.getByText(done).first().waitFor();
    expect(await count()).toBe(before + 1);
  },
);
