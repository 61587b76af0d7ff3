import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole, setCityScope } from './support';

const app = openApp();

test('an admin approves three places, one of them too late, and then works a ticket that comes in', async () => {
  const query = async (sql: string) => (await app.backend.db.query(sql)).rows;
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

  const other = await app.backend.as('admin@nuvato.test');
  await other.rpc('admin_moderate_discover', { p_place_id: places[1]?.id, p_action: 'approve' });
  await page.getByRole('button', { name: 'Approve', exact: true }).click();
  const reason = page.getByRole('textbox', { name: 'Reason (recorded in the audit log)' });
  await reason.fill('Checked on the map');
  await page.getByRole('button', { name: 'Approve 3' }).click();
  await page
    .getByText('2 done, 1 failed. First failure — Petha House 2: This place has been decided already.')
    .waitFor();
  await reason.waitFor({ state: 'detached' });
  await section('Review').waitFor();
  const told = await query(
    `select user_id from notifications where type = 'discover_place_approved' and title || body like '%Petha House%'`,
  );
  expect(told.map(({ user_id }) => user_id).sort()).toEqual(places.map(({ pioneer_id }) => pioneer_id).sort());
  expect(await query(`select from audit_log where reason = 'Checked on the map'`)).toHaveLength(2);

  await goTo(page, '', 'Support');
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
