import { expect, test } from 'vitest';
import { MODULE } from '../../src/design/theme/theme';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { ASHA, answer, openInEnglish, openProfile, press, shows } from './support';

const app = openApp();
const rows = async (sql: string, ...values: unknown[]) => (await app.backend.db.query(sql, values)).rows;
const [RAHUL, ARJUN] = ['00000000-0000-4000-8000-000000000005', '00000000-0000-4000-8000-000000000020'];
const PHOTO = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';

test('a rating moves the open profile, a photo and a bio fill it, and its owner asks to leave and stays', async () => {
  const [{ id, email, profile_completeness: before } = {}] = await rows(
    `update profiles set reputation = 100, trust_rank = 50, verification_level = 1, avatar_url = null, bio = null
     from auth.users where users.id = profiles.id and profiles.id = $1 returning profiles.id, email, profile_completeness`,
    ARJUN,
  );
  const page = await openProfile(app, undefined, email);
  await shows(page, '3.8/10');
  await rows('insert into rental_person_ratings (rated_id, score) values ($1, 9)', id);
  await shows(page, '4.3/10');
  await shows(page, '122');

  await press(page, new RegExp(`${before}%`));
  await page.getByRole('textbox', { name: 'About you' }).fill('I teach English.');
  await press(page, 'Go back');
  await answer(page, 'What you have entered will be lost.', 'Stay here');
  await chooseFiles(page.getByRole('button', { name: 'Change profile photo' }), {
    name: 'me.png',
    mimeType: 'image/png',
    buffer: Buffer.from(PHOTO, 'base64'),
  });
  await answer(page, 'Photo updated.');
  // The header shows it small, and its small copy is there by then.
  await page.waitForFunction(() =>
    [...document.images].some(
      ({ src, naturalWidth }) => /profile-photos.*-thumb\.jpg$/.test(src) && naturalWidth === 300,
    ),
  );
  await press(page, 'Save');
  await answer(page, 'Your profile is updated.');
  await shows(page, `${before + 20}%`);
  await expectAccessible(page, { brandColours: [MODULE.offers.accent] });

  await page.getByRole('tab', { name: 'Account' }).click();
  await press(page, 'Delete Account');
  await page.getByPlaceholder('DELETE').fill('delete');
  await press(page, 'Delete My Account');
  await press(page, 'OK');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await press(page, 'Cancel Deletion');
  await answer(page, 'Are you sure?', 'Yes');
  await answer(page, 'Deletion cancelled.');
  await shows(page, 'Delete Account');
});

test('a tab that is opened further down the page begins under the tab bar', async () => {
  const page = await openProfile(app);
  const tab = (name: string) => page.getByRole('tab', { name });
  const top = async (shown: ReturnType<typeof tab>) => (await shown.boundingBox())?.y ?? Number.NaN;
  await shows(page, 'Your profile is almost complete.');
  const before = await top(tab('Account'));
  await tab('Account').click();
  await shows(page, 'My Content');
  expect(await top(tab('Account'))).toBe(before);

  await page.mouse.move(180, 400);
  const isPinned = async () => {
    await page.mouse.wheel(0, 3000);
    return (await top(page.getByText('My Content'))) < 0;
  };
  await expect.poll(isPinned).toBe(true);
  for (const [name, first] of [
    ['Account', 'My Content'],
    ['Overview', 'Your profile is almost complete.'],
  ] as const) {
    await tab(name).click();
    const below = async () => (await top(page.getByText(first))) - (await top(tab(name)));
    await expect.poll(below).toBeGreaterThan(40);
    expect(await below()).toBeLessThan(120);
  }
});

test('two people become friends, see more of each other, and one blocks the other', async () => {
  const [rahul, arjun] = await rows(
    `update profiles set work_city_id = 'agra', gender = 'male' from auth.users
     where users.id = profiles.id and profiles.id in ($1, $2) returning profiles.id, email`,
    RAHUL,
    ARJUN,
  );
  async function looksAt(viewer: typeof rahul, other: typeof rahul) {
    await rows('delete from notifications where user_id = $1', viewer?.id);
    await rows(
      `select notify($1, 'system', 'neighbour', 'Meet a neighbour', '', p_action => jsonb_build_object('deep_link', $2::text))`,
      viewer?.id,
      `/profile/${other?.id}`,
    );
    const page = await openInEnglish(app, viewer?.email);
    await press(page, /^Notifications/);
    await press(page, /Meet a neighbour/);
    return page;
  }
  const asker = await looksAt(rahul, arjun);
  await press(asker, 'Add friend');
  await answer(asker, 'Friend request sent.');
  await shows(asker, 'Request sent');
  expect(await asker.getByText(/^(Gender|Works in):/).count()).toBe(0);

  const asked = await looksAt(arjun, rahul);
  await press(asked, 'Accept');
  await answer(asked, 'You are friends now.');
  await shows(asked, 'Gender: Male');
  await shows(asked, 'Works in: Agra');
  await press(asked, 'Block');
  await answer(asked, 'Block this person?', 'Block');
  await answer(asked, 'This person is blocked.');
  await shows(asked, 'Blocked');
  // Else "Unblock" would make them friends again.
  expect(
    await rows('select status from friendships where requester_id = $1 and addressee_id = $2', RAHUL, ARJUN),
  ).toEqual([{ status: 'blocked' }]);
  await shows(await looksAt(rahul, arjun), 'This account is unavailable.');
  await expectAccessible(asked);
});

test('switching analytics off forgets what was learned, unless the backend refuses', async () => {
  await rows(
    `update consent_records set new_value = true where user_id = $1 and category = 'behavior_analytics'`,
    ASHA,
  );
  await rows('delete from user_interests where user_id = $1', ASHA);
  await rows(
    `insert into user_interests (user_id, module, category, source, weight)
     values ($1, 'discover', 'chai', 'explicit', 0.8), ($1, 'discover', 'tailor', 'browse', 0.2), ($1, 'discover', 'gym', 'search', 0.1)`,
    ASHA,
  );
  const page = await openProfile(app, 'Privacy & Data');
  const analytics = page.getByRole('switch', { name: 'Behavior analytics' });
  const chips = page.getByRole('button', { name: /^Remove “/ });

  await rows('alter table consent_records add constraint refuses check (false) not valid');
  await analytics.click();
  await answer(page, "Couldn't save");
  expect(await analytics.isChecked()).toBe(true);
  await expect.poll(() => chips.count()).toBe(3);

  await rows('alter table consent_records drop constraint refuses');
  await analytics.click();
  await shows(page, /^Behavior analytics is off/);
  await page.getByText('“tailor”').waitFor({ state: 'detached' });
  expect(await rows('select category from user_interests where user_id = $1', ASHA)).toEqual([{ category: 'chai' }]);
  await expectAccessible(page);
});
