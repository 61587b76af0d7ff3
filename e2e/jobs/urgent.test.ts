import { expect, test, vi } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const POLL = '/rpc/hire_get_pending_urgent_alerts';
/** Makes the phone ask at once. */
const ringBell = () =>
  app.backend.db.query(
    `select notify(id, 'hire_urgent', 'hire_urgent', 'Urgent work') from profiles where handle = 'asha_tripathi'`,
  );

test('an urgent call rings over the app until it is answered, or over', async () => {
  const asha = await app.backend.as('resident@nuvato.test');
  const { data: me } = await asha.auth.getUser();
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  await page.getByRole('tab', { name: 'होम', selected: true }).waitFor();

  const { rows } = await app.backend.db.query(
    `insert into hire_conversations (employer_id, worker_id, category_group, role)
    select id, $1, 'Others', 'Helper' from profiles where handle = 'prakash_soni' returning id`,
    [me.user?.id],
  );
  const alerts = () => app.backend.operator().from('hire_urgent_alerts' as never);
  const ring = () =>
    app.backend.db.query(
      `with alert as (
         insert into hire_urgent_alerts (conversation_id, worker_id, employer_name) values ($1, $2, 'Prakash Soni') returning *
       )
       select push_hire_alert(alert) from alert`,
      [rows[0]?.id, me.user?.id],
    );
  await ring();
  const call = page.getByRole('dialog', { name: 'आपके लिए तुरंत का काम' });
  await call.getByText('Prakash Soni').waitFor();
  await expectAccessible(page);
  await call.getByRole('button', { name: 'अभी बंद करें' }).click();
  // The line drops the first answer.
  await page.route('**/rpc/hire_respond_urgent_alert', (route) => route.abort(), { times: 1 });
  await call.getByRole('button', { name: 'हाँ, काम करना है' }).click();
  await expect
    .poll(async () => (await alerts().select('status, seen_at').single()).data)
    .toEqual({ status: 'accepted', seen_at: expect.any(String) });
  // What was answered doesn't ring again, however often the phone asks.
  const asked = page.waitForResponse(`**${POLL}`);
  await ringBell();
  await asked;
  expect(await call.count()).toBe(0);

  await ring();
  await call.waitFor();
  await alerts()
    .update({ status: 'expired' } as never)
    .eq('status', 'ringing');
  await call.waitFor({ state: 'detached' });
  await expectAccessible(page);

  await ring();
  await call.waitFor();
  await page.route('**/rpc/hire_respond_urgent_alert', async (route) => {
    await alerts()
      .update({ status: 'expired' } as never)
      .eq('status', 'ringing');
    await route.continue();
  });
  await call.getByRole('button', { name: 'हाँ, काम करना है' }).click();
  await page.getByRole('alertdialog', { name: 'बुलावा खत्म हो चुका है' }).waitFor();
});

test('of two main screens in the stack only the upper one asks for calls', async () => {
  const kept = await app.sessionOf('resident@nuvato.test');
  const page = await app.open('/discover/00000000-0000-4000-8000-000000000001', kept);
  await page.getByRole('button', { name: 'Asha Tripathi की प्रोफ़ाइल' }).click();
  await page.getByRole('heading', { name: 'प्रोफ़ाइल', exact: true }).waitFor();
  expect(await page.getByRole('tablist', { includeHidden: true }).filter({ hasText: 'होम' }).count()).toBe(2);

  const asked: number[] = [];
  page.on('request', (request) => request.url().endsWith(POLL) && asked.push(Date.now()));
  await vi.waitFor(async () => {
    asked.length = 0;
    await ringBell();
    await vi.waitFor(() => expect(asked.length).toBeGreaterThan(0), 2000);
  }, 60_000);
  await page.waitForTimeout(1000);
  expect(asked).toHaveLength(1);
});
