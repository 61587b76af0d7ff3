import { expect, test, vi } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const POLL = '/rpc/hire_get_pending_urgent_alerts';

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
  const ring = { conversation_id: rows[0]?.id, worker_id: me.user?.id, employer_name: 'Prakash Soni' };
  const alerts = () => app.backend.operator().from('hire_urgent_alerts' as never);
  expect((await alerts().insert(ring as never)).error).toBeNull();
  const call = page.getByRole('dialog', { name: 'आपके लिए तुरंत का काम' });
  await call.getByText('Prakash Soni').waitFor();
  await expectAccessible(page);
  await call.getByRole('button', { name: 'अभी बंद करें' }).click();
  // The line drops the first answer.
  await page.route('**/rpc/hire_respond_urgent_alert', (route) => route.abort(), { times: 1 });
  await call.getByRole('button', { name: 'हाँ, काम करना है' }).click();
  await page.waitForResponse(`**${POLL}`);
  await page.waitForResponse(`**${POLL}`);
  expect(await call.count()).toBe(0);
  expect((await alerts().select('status, seen_at').single()).data).toEqual({
    status: 'accepted',
    seen_at: expect.any(String),
  });

  await alerts().insert(ring as never);
  await call.waitFor();
  await alerts()
    .update({ status: 'expired' } as never)
    .eq('status', 'ringing');
  await call.waitFor({ state: 'detached' });
  await expectAccessible(page);

  await alerts().insert(ring as never);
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

  let asked = 0;
  const began = Date.now();
  page.on('request', (request) => request.url().endsWith(POLL) && asked++);
  await vi.waitFor(() => expect(asked).toBeGreaterThanOrEqual(6), 90_000);
  // Each asks every four seconds: one needs 20 for this, two at most 12. A busy computer only makes it longer.
  expect(Date.now() - began).toBeGreaterThan(14_000);
});
