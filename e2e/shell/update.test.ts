/*
 * Checks how the app, at version 1.0.0, answers to the versions set in the database: below the
 * minimum it is blocked, below the recommended one it merely asks. Each test sets both values
 * before it opens the app, so neither depends on what the other has left behind.
 */
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';

const app = openApp();

/**
 * Inserts the two rows or overwrites them, so it can be called again within a test. The casts tell
 * Postgres that the parameters are text, which to_jsonb then stores as JSON strings.
 */
async function setVersions(min: string, recommended: string) {
  await app.backend.db.query(
    `insert into app_config (key, value)
     values ('app_min_version_android', to_jsonb($1::text)), ('app_recommended_version_android', to_jsonb($2::text))
     on conflict (key) do update set value = excluded.value`,
    [min, recommended],
  );
}

test('a version that no longer works stays blocked until there is a newer one', async () => {
  await setVersions('99.0.0', '99.0.0');
  const page = await app.open();
  const block = page.getByRole('heading', { name: 'आगे बढ़ने के लिए Nuvato अपडेट करें' });
  await block.waitFor();
  // Tries the usual ways out: Back, Escape, and Back once more after a click, since browsers may
  // treat Back differently once the page has been touched.
  await page.evaluate(() => history.back());
  await page.keyboard.press('Escape');
  await page.getByText('आपका वर्शन 1.0.0 है। 99.0.0 या नया चाहिए।').click();
  await page.evaluate(() => history.back());
  expect(await block.isVisible()).toBe(true);

  // The minimum now equals the app's own version, which is enough to be let in.
  await setVersions('1.0.0', '1.0.0');
  await page.getByRole('button', { name: 'फिर से लोड करें' }).click();
  await page.getByRole('tab', { name: 'होम' }).waitFor();
  expect(await block.count()).toBe(0);
  await expectAccessible(page);
});

test('an old version works on, and asks once a day', async () => {
  // The minimum is met and only the recommendation is not, so the app has to stay usable.
  await setVersions('1.0.0', '99.0.0');
  const page = await app.open('/', await app.sessionOf('resident@nuvato.test'));
  const card = page.getByText('Nuvato का नया वर्शन आ गया है।');
  await card.waitFor();
  await page.getByRole('button', { name: 'बाद में' }).click();
  // The wait starts before the reload, or a quick answer could be over before anyone listens.
  // Without it, the missing card might only mean that the versions had not been read yet.
  const checked = page.waitForResponse(/app_version_policy/);
  await reload(page);
  await checked;
  await page.getByRole('tab', { name: 'होम' }).waitFor();
  expect(await card.count()).toBe(0);
  await expectAccessible(page);
});
