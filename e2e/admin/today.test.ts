/*
 * Walks the console's start page through its states for different cities: alarm, nothing to do, a
 * late answer, a failed one and a drill-down. It ends by raising the minimum app version. Requests
 * are held or aborted at the browser, so the server stays the same throughout. The version comes
 * last because it blocks this very build, also for pages opened afterwards.
 */
import type { Route } from 'playwright-core';
import { expect, test } from 'vitest';
import { openApp } from '../support/app';
import { expectAccessibleConsole, goTo, openConsole, setCityScope } from './support';

const app = openApp();

test('Today says that the clock stands, shows the present city or an error, drills to a city, and System blocks an old version', async () => {
  const page = await openConsole(app);
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await setCityScope(page, 'Ranchi');
  await button(/^Timed jobs Failed or overdue/).click(); // in a test no clock runs
  await page.getByText('Failed or overdue jobs').waitFor();
  // One run that ended just now for each job takes the alarm away.
  await app.backend.db.query('insert into timed_job_runs (job, ended_at) select name, now() from timed_jobs');
  await goTo(page, 'Today');
  await page.getByText('Inbox zero').waitFor();

  // The answer for Prayagraj, where much waits, comes only after that for Ranchi, where nothing does.
  const held = new Promise<Route>((hold) => {
    // The handler is the promise's own resolver: it hands the request over without answering it,
    // so the request hangs until `continue`. With `times: 1` the next one, for Ranchi, passes
    // freely.
    void page.route('**/rpc/admin_pulse_today*', hold, { times: 1 });
  });
  await setCityScope(page, 'Prayagraj');
  const late = await held;
  await setCityScope(page, 'Ranchi');
  await page.getByText('Inbox zero').waitFor();
  // Listens before the request is let go, or a quick answer could be missed.
  const answered = page.waitForResponse(/admin_pulse_today/);
  await late.continue();
  await (await answered).finished();
  // Had the late answer won, the page would now show Prayagraj's numbers.
  await button(/^Signups today/).click();
  await page.getByText('No users in this filter.').waitFor();
  await button('Back').click();
  await page.getByText('Inbox zero').waitFor();

  await page.route('**/rpc/admin_*', (route) => route.abort());
  await goTo(page, 'System', 'Health', 'Trust');
  await page.getByText('Trust could not load').waitFor();
  // A failed read must not look like a good result, nor below like an empty inbox.
  expect(await page.getByText('Good', { exact: true }).count()).toBe(0);
  await goTo(page, 'Today');
  await page.getByText('Today could not load').waitFor();
  expect(await page.getByText('Inbox zero').count()).toBe(0);
  await page.unroute('**/rpc/admin_*');
  await setCityScope(page, 'Gwalior');

  await button(/^System wallet/).click();
  await button('Rank all').click();
  await button(/^#1 Gwalior/).click();
  await page.getByText('Top fee payers (admin earned)').waitFor();
  await expectAccessibleConsole(page);

  await goTo(page, 'System', 'Health', 'App version');
  await page.getByLabel('Minimum version (block below)').fill('99.0');
  // With 99.0 as minimum the recommended version is still lower, so the form objects until that is
  // 99.0 too.
  await page.getByText('Must be the same as or newer than the minimum').waitFor();
  await page.getByLabel('Recommended version (ask below)').fill('99.0');
  await button('Save').click();
  await page.getByText('This build is 1.0.0: it blocks this phone and the console too.').waitFor();
  const saved = page.waitForResponse(/app_config.*app_update_note/);
  await button('Block below 99.0').click();
  await saved;
  const other = await app.open();
  await other.getByRole('heading', { name: 'आगे बढ़ने के लिए Nuvato अपडेट करें' }).waitFor();
});
