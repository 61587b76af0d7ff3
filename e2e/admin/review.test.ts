/*
 * Works through the admin's review queues: places, reported posts, support tickets and identity
 * requests. The tests put known items into a queue or use the samples, decide them in the console,
 * and then check the counters, the stored status, the notifications and the audit log. Several of
 * them create a conflict on purpose, such as a decision made meanwhile by another session, a
 * ticket that arrives while the list is open, or a picture that fails to load. Narrowing the
 * console to one city keeps other items out of the counts.
 */
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole, setCityScope } from './support';

const app = openApp();

test("Today's row opens its queue, where each item takes two presses and a reason", async () => {
  // Number n was created 9 - n hours ago: the first house 8 hours, the second 7. The loop below
  // expects the older one first.
  const posted = await app.backend.db.query(`
    insert into places (city_id, category_id, place_name, address, poster_type, status, created_at)
    select 'gaya', 'restaurant', 'Tilkut House ' || n, 'Ramna Road', 'general', 'pending', now() - (9 - n) * interval '1 hour'
    from generate_series(1, 2) as n returning id`);
  // The ticket lies in the same city but in another queue, so the 2 on the Discover row shows that
  // it isn't counted there.
  await app.backend.db.query(`
    insert into support_tickets (category, name, email, subject, message, city_id)
    values ('other', 'Asha', 'asha@example.org', 'No pins', 'My map is empty', 'gaya')`);
  const page = await openConsole(app);
  await setCityScope(page, 'Gaya');
  await page.getByRole('button', { name: /^Discover.*2$/ }).click();
  await page.getByText('2 waiting').waitFor();
  await page.getByRole('tab', { name: 'Focus' }).click();
  // Index 0 approves "Tilkut House 1" and index 1 rejects "Tilkut House 2". The second is expected
  // without any press in between, so the queue must move on by itself.
  for (const [n, press] of ['Approve', 'Reject'].entries()) {
    // The name may be shown as a heading or as plain text, and either counts as the item being in
    // view.
    await page
      .getByRole('heading', { name: `Tilkut House ${n + 1}` })
      .or(page.getByText(`Tilkut House ${n + 1}`))
      .first()
      .waitFor();
    await page.getByRole('button', { name: press, exact: true }).click();
    // The box must have the focus without a click, because the typing that follows goes to
    // whatever element has it.
    await page.getByRole('dialog').getByRole('textbox').and(page.locator(':focus')).waitFor();
    await page.keyboard.type('Looked at the photos');
    await page.getByRole('dialog').getByRole('button', { name: press, exact: true }).click();
    // The ending is replaced to get the past form: "Approve" loses its e and becomes "Approved",
    // and "Reject" becomes "Rejected".
    await page
      .getByRole('status')
      .getByText(`${press.replace(/e?$/, 'ed')} “Tilkut House ${n + 1}”`)
      .waitFor();
  }
  await page.getByText('Nothing is waiting in this filter.').waitFor();
  const { rows } = await app.backend.db.query('select status from places where id = any ($1) order by place_name', [
    posted.rows.map(({ id }) => id),
  ]);
  // Ordered by name, the rows stand in the order of the decisions: the first approved, the second
  // rejected.
  expect(rows).toEqual([{ status: 'live' }, { status: 'rejected' }]);
});

test('a reported thought is kept on the page that its row leads to, and no longer waits', async () => {
  const page = await openConsole(app);
  await page.getByRole('button', { name: /^Reported thought.*1$/ }).click();
  await page.getByText('Decided in Social').click();
  await page.getByRole('button', { name: 'Open social posts' }).click();
  await page.getByText('Reported for: abuse').waitFor();
  await page.getByRole('button', { name: 'Keep', exact: true }).click();
  // The button goes once the decision is through. Leaving the page earlier could show the queue as
  // it was before.
  await page.getByRole('button', { name: 'Keep', exact: true }).waitFor({ state: 'detached' });
  await goTo(page, 'Review', 'Content');
  // Counting doesn't wait, so another row has to be there first to show that the list has loaded.
  await page.getByRole('button', { name: /^City News/ }).waitFor();
  expect(await page.getByText('Reported thought').count()).toBe(0);
});

test('an admin approves three places, one of them too late, and then works a ticket that comes in', async () => {
  const query = async (sql: string) => (await app.backend.db.query(sql)).rows;
  // The three places get three different posters, none of them an admin, so the notifications can
  // later be matched with them one by one.
  const places = await query(`
    insert into places (city_id, category_id, place_name, address, pioneer_id, poster_type, status, created_at)
    select 'agra', 'restaurant', 'Petha House ' || n, 'Sadar Bazaar', id, 'general', 'pending', now() - (9 - n) * interval '1 hour'
    from (select id, row_number() over (order by id) as n from profiles where verification_level > 0 and not is_admin) as posters
    where n <= 3 order by n returning id, pioneer_id`);
  const page = await openConsole(app, 'Review');
  const section = (name: string) => page.getByRole('navigation').getByRole('button', { name, exact: true });
  await setCityScope(page, 'Agra');
  await section('Review 3').waitFor();
  for (const n of [1, 2, 3]) await page.getByRole('checkbox', { name: `Select Petha House ${n}` }).click();

  // The second place is approved from another session after it was ticked here. The page still
  // holds it as pending, and so its button goes on to offer "Approve 3".
  const other = await app.backend.as('admin@nuvato.test');
  await other.rpc('admin_moderate_discover', { p_place_id: places[1]?.id, p_action: 'approve' });
  await page.getByRole('button', { name: 'Approve', exact: true }).click();
  const reason = page.getByRole('textbox', { name: 'Reason (recorded in the audit log)' });
  await reason.fill('Checked on the map');
  await page.getByRole('button', { name: 'Approve 3' }).click();
  // One place that was already decided must not stop the others: of the three, two go through, and
  // the message names the one that failed.
  await page
    .getByText('2 done, 1 failed. First failure — Petha House 2: This has been decided already. Nothing was changed.')
    .waitFor();
  await reason.waitFor({ state: 'detached' });
  // The name has to match in full, so this finds the section only once its number is gone, which
  // means nothing in Agra waits any more.
  await section('Review').waitFor();
  const told = await query(
    `select user_id from notifications where type = 'discover_place_approved' and title || body like '%Petha House%'`,
  );
  // All three posters are told, including the one whose place the other session approved. A second
  // notification to anyone would make the lists differ in length.
  expect(told.map(({ user_id }) => user_id).sort()).toEqual(places.map(({ pioneer_id }) => pioneer_id).sort());
  // The select names no columns, but its rows can still be counted. The failed approval leaves no
  // entry under this reason, hence 2.
  expect(await query(`select from audit_log where reason = 'Checked on the map'`)).toHaveLength(2);

  await goTo(page, '', 'Support');
  // A ticket from the samples shows that the list is open before the new one is made, so the new
  // one has to appear without a reload.
  await page.getByText('Sign-in code does not arrive').waitFor();
  const resident = await app.backend.as('resident@nuvato.test');
  await resident.rpc('support_ticket_create', {
    p_name: 'Asha',
    p_email: 'asha@example.org',
    p_subject: 'My map is empty',
    p_message: 'No pins show.',
  });
  await page.getByRole('button', { name: 'My map is empty' }).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: 'Resolved' }).click();
  await sheet.getByRole('button', { name: 'Save' }).click();
  await sheet.waitFor({ state: 'detached' });
  await page.getByRole('button', { name: /Resolved.*My map is empty/ }).waitFor();
  await expectAccessibleConsole(page);
});

// Each row names the tab, the table, the column with the picture of the document, and the question
// asked before approval.
test.each([
  ['Level 2', 'verification_level2_requests', 'doc1_image_url', 'Approve Level 2?'],
  ['PAN', 'pan_verification_requests', 'pan_image_url', 'Approve this PAN?'],
])('a %s request is approved once its pictures are there', async (tab, table, card, question) => {
  // The samples lie in this test's own storage.
  await app.backend.db.query(
    `update ${table} set ${card} = replace(${card}, 'http://localhost:8765', $1),
      selfie_image_url = replace(selfie_image_url, 'http://localhost:8765', $1)`,
    [app.backend.url],
  );
  const page = await openConsole(app, 'Review', 'Identity', tab);
  // The handler below reads this flag at each request, so switching it off lets the next attempt
  // through without changing the route.
  let isLost = true;
  // Only the selfie is refused. The other pictures go on to the storage, so a single missing one
  // is enough to hold back the approval.
  await page.route(/verification-media.*token=/, (route) =>
    isLost && route.request().url().includes('selfie') ? route.fulfill({ status: 403 }) : route.continue(),
  );
  await page
    .getByRole('button', { name: /PENDING/ })
    .first()
    .click();
  const button = (name: string | RegExp) => page.getByRole('dialog').getByRole('button', { name, exact: true });
  const lost = button(/selfie didn't load. Try again$/i);
  await lost.waitFor();
  // A missing picture blocks approval but not rejection.
  expect(await button('Approve').isDisabled()).toBe(true);
  expect(await button('Reject').isEnabled()).toBe(true);
  isLost = false;
  await lost.click();
  // The hint leaves when the last picture has loaded, which is when the button can be pressed.
  await page.getByText(/^You can approve once every picture is there/).waitFor({ state: 'detached' });
  await button('Approve').click();
  const asked = page.getByRole('alertdialog').filter({ hasText: question });
  await asked.getByRole('button', { name: 'Approve' }).click();
  await button('Approve').waitFor({ state: 'detached' });
  // The time limit keeps out requests that were approved earlier, so the count is 1 for this
  // decision alone.
  const { rowCount } = await app.backend.db.query(
    `select from ${table} where status = 'APPROVED' and decided_at > now() - interval '1 minute'`,
  );
  expect(rowCount).toBe(1);
});
