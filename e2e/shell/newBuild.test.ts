/*
 * Plays through a new web build being published while a page of the old one is open. Each test
 * gets its own copy of the built site, its own server and its own browser context, and renames the
 * scripts in that copy at the moment it wants the new build to appear. The old page then asks for
 * names that are gone, and has to offer a new try that brings the person to what was wanted.
 * Server, folder and context are cleared away when the test ends.
 */
import { cpSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Route } from 'playwright-core';
import { onTestFinished, test } from 'vitest';
import { temporaryFolder } from '../../backend/local/postgres';
import { serve } from '../../scripts/serve';
import { openApp } from '../support/app';
import { SITE } from '../support/site';

const app = openApp();
const SCRIPTS = '_expo/static/js/web';

/** As after a new export: every script has another name, and the old names answer with index.html. */
function publishAnew(site: string) {
  // The list is taken before anything is renamed, and the texts are rewritten under the old names.
  // Renaming comes last.
  const names = readdirSync(join(site, SCRIPTS)).filter((name) => name.endsWith('.js'));
  for (const file of ['index.html', ...names.map((name) => join(SCRIPTS, name))]) {
    const text = readFileSync(join(site, file), 'utf8');
    // The references follow the new names: 'index-' with 32 hex digits and '.js' becomes
    // 'index-new' with the same digits. Such a name no longer fits the pattern, so this works once
    // for each folder.
    writeFileSync(join(site, file), text.replace(/-([0-9a-f]{32})\.js/g, '-new$1.js'));
  }
  // The dash just before the last part is the one that counts: in 'a-b-12ab.js' the first dash is
  // passed over, because another dash follows before '.js'. The result is 'a-b-new12ab.js'.
  for (const name of names)
    renameSync(join(site, SCRIPTS, name), join(site, SCRIPTS, name.replace(/-(?=\w+\.js)/, '-new')));
}

/** The app in a folder of its own, and a resident's phone. */
async function openSite() {
  const folder = temporaryFolder();
  // A copy, because the scripts in it will be renamed and the built site has to stay whole for
  // others.
  cpSync(SITE, folder, { recursive: true });
  const site = await serve(folder, () => ({ BACKEND_URL: app.backend.url, BACKEND_PUBLIC_KEY: app.backend.publicKey }));
  // The server stops before its folder goes.
  onTestFinished(() => {
    site.close();
    rmSync(folder, { recursive: true });
  });
  // In a browser context of its own: the HTML that comes for a script is an error, which other journeys may not have.
  const browser = (await app.phone()).browser() as Browser;
  const phone = await browser.newContext({ viewport: { width: 360, height: 640 } });
  onTestFinished(() => phone.close());
  // Runs before the page's own scripts at each load, so the app finds the session at its very
  // first start and after a reload too.
  await phone.addInitScript((kept) => Object.assign(localStorage, kept), await app.sessionOf('resident@nuvato.test'));
  return { page: await phone.newPage(), site, folder };
}

test('a tab that was open while a new web build came goes on after "Try again"', async () => {
  const { page, site, folder } = await openSite();
  await page.goto(site.url);
  await page.getByText('आज भोर में संगम').waitFor();

  // The page holds the old names from here on. What it has not loaded yet can't be had under them.
  publishAnew(folder);
  await page.getByRole('button', { name: /^सूचनाएं|^सूचनाएँ/ }).click();
  // Puts the update off. The tab opened next needs a script as well and must say the same again,
  // this time with a button to try again.
  await page.getByRole('alertdialog', { name: 'Nuvato अपडेट हो गया है' }).getByText('बाद में').click();
  await page.getByRole('tab').nth(2).click();
  await page.getByText('Nuvato अपडेट हो गया है').waitFor();
  await page.getByRole('button', { name: 'फिर कोशिश करें' }).click();
  await page.getByText('आज भोर में संगम').waitFor();
  // After the new try the same tab opens, now from the new build.
  await page.getByRole('tab').nth(2).click();
  await page.getByText('रिव्यू कतार').waitFor();
});

test('what opens by itself over a screen offers the new web build too', async () => {
  const { page, site, folder } = await openSite();
  const { data } = await (await app.backend.as('resident@nuvato.test')).auth.getUser();
  // With the guide marked as not seen, it opens by itself at the start, without a press that could
  // be repeated.
  await app.backend.db.query('update public.profiles set welcome_guide_seen = false where id = $1', [data.user?.id]);
  const publish = (request: Route) => {
    publishAnew(folder);
    return request.continue();
  };
  // The new build appears at the moment the page first asks for such an address. Set before the
  // page opens, or the request would slip by, and limited to one time, because a second run would
  // rename the scripts again.
  await page.route(/__common/, publish, { times: 1 });
  await page.goto(site.url);
  await page.getByRole('alertdialog').getByRole('button', { name: 'फिर कोशिश करें' }).click();
  await page.getByRole('dialog', { name: 'Nuvato कैसे काम करता है' }).waitFor();
});

test('an urgent call that an old page can no longer show offers the new web build, and then lies over the greeting', async () => {
  const { page, site, folder } = await openSite();
  // Leaves the greeting waiting as well, so that two things want to open by themselves after the
  // new try.
  await app.backend.db.query(`
    update profiles set welcome_guide_seen = false
    where id = (select id from auth.users where email = 'resident@nuvato.test')`);
  await page.goto(site.url);
  await page.getByText('आज भोर में संगम').waitFor();
  publishAnew(folder);
  // One statement makes a conversation, an urgent call in it and the push to the worker, each step
  // fed by the rows of the one before. It runs after the publishing, so the old page gets the call
  // but no longer the script to show it.
  await app.backend.db.query(`
    with asked as (
      insert into hire_conversations (employer_id, worker_id, category_group, role)
      select employer.id, worker.id, 'Others', 'Helper' from profiles as employer, auth.users as worker
      where handle = 'prakash_soni' and email = 'resident@nuvato.test' returning id, worker_id
    ), alert as (
      insert into hire_urgent_alerts (conversation_id, worker_id, employer_name)
      select id, worker_id, 'Prakash Soni' from asked returning *
    )
    select push_hire_alert(alert) from alert`);
  await page.getByRole('alertdialog').getByRole('button', { name: 'फिर कोशिश करें' }).click();
  await page.getByRole('dialog', { name: 'आपके लिए तुरंत का काम' }).waitFor();
});
