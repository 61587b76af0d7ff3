/*
 * Walks the task centre and the fraud-case button in a real browser, and checks the result on the
 * page, and for the fraud case also through a guest's query. Places and campaigns are put in
 * directly, by SQL or by an admin call, and the pages then act on them. The sheet opened from the
 * bell carries each step of a task, so the tests wait for it to detach before they press anything
 * behind it.
 */
import { expect, test } from 'vitest';
import { C } from '@/design/theme/moderation';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
/**
 * Gives the first column of the first row, or undefined when the statement returns no row, as the
 * plain update below does.
 */
const one = async (sql: string) => Object.values((await app.backend.db.query(sql)).rows[0] ?? {})[0];

async function openTasks(handle: string) {
  const page = await openAs(app, handle, '/');
  await page
    .getByRole('button', { name: /सूचना|Notifications/ })
    .first()
    .click();
  await page.getByRole('button', { name: /टास्क सेंटर|Task centre/ }).click();
  // A locator looks its element up anew on each use, so the sheet can be handed out before it is
  // open.
  return { page, sheet: page.getByTestId('moderator-sheet') };
}

test('a resident joins a task from the bell and claims a place by its link', async () => {
  // Waiting for a locator fails when it matches several elements, so the one card expected below
  // needs the unrewarded campaigns out of the way.
  await one(`update task_campaigns set status = 'DRAFT' where reward_mode = 'NONE'`);
  const { page, sheet } = await openTasks('yash_khanna');
  await page.getByTestId('item-card').waitFor();
  expect(await page.getByRole('checkbox').count()).toBe(0);
  await press(page, 'टास्क से जुड़ें');
  await sheet.getByRole('button').last().click();
  await page.getByText('अभी कोई टास्क नहीं है').waitFor();
  await sheet.waitFor({ state: 'detached' });

  const place = await one(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type)
     select 'prayagraj', 'service_repair', 'Cycle repair', id, 'general' from profiles where handle = 'yash_khanna' returning id`,
  );
  await press(page, 'मेरे टास्क');
  await press(page, 'पोस्ट जोड़ें');
  await sheet.getByRole('textbox').fill(`https://nuvato.example/discover/${place}`);
  await sheet.getByRole('button', { name: 'पोस्ट जोड़ें' }).click();
  // A claimed place counts as sent straight away, but not yet as correct: 0 of 5 right, 1 sent.
  await page.getByText(/5 में से 0 सही · 1 भेजी गईं/).waitFor();
  await sheet.waitFor({ state: 'detached' });
  await expectAccessible(page, { brandColours: [C.accent, C.onAccent] });
});

test('a resident sends proof for a task that has no posts, and can send no more than it asks for', async () => {
  const admin = await app.backend.as('admin@nuvato.test');
  const terms = { p_title: 'Put up posters', p_task_type: 'CUSTOM', p_audience: 'USER', p_target_count: 1 };
  // 864e5 milliseconds are one day.
  const ends = new Date(Date.now() + 864e5).toISOString();
  const { data: id } = await admin.rpc('admin_create_task_campaign', {
    ...terms,
    p_ends_at: ends,
    p_reward_amount: 10,
  });
  // The client hands errors back instead of throwing them, so a refused publish would otherwise go
  // unnoticed until the card is missing.
  expect((await admin.rpc('admin_publish_task_campaign', { p_id: String(id) })).error).toBeNull();

  const { page, sheet } = await openTasks('juhi_singh');
  const card = page.getByTestId('item-card').filter({ hasText: 'Put up posters' });
  await card.getByRole('button', { name: 'टास्क से जुड़ें' }).click();
  await sheet.getByRole('button').last().click();
  await sheet.waitFor({ state: 'detached' });
  await press(page, 'मेरे टास्क');
  await card.getByRole('button', { name: 'सबूत भेजें' }).click();
  await sheet.getByRole('textbox').fill('20 posters at Katra');
  await expectAccessible(page, { brandColours: [C.accent, C.onAccent] });
  await sheet.getByRole('button', { name: 'सबूत भेजें' }).click();
  await sheet.waitFor({ state: 'detached' });
  await card.getByText(/1 में से 0 सही · 1 भेजी गईं/).waitFor();
  // Nothing that they post counts for it by itself.
  expect(await page.getByText(/अपने आप गिनी/).count()).toBe(0);
  // The target is 1, so a single proof uses it up although none is approved yet. count() doesn't
  // wait, which is why the new tally is awaited first.
  expect(await card.getByRole('button', { name: 'सबूत भेजें' }).count()).toBe(0);
});

test('an admin opens a fraud case from a place, which hides it', async () => {
  const place = await one(
    `insert into places (city_id, category_id, place_name, pioneer_id, poster_type, status)
     select 'prayagraj', 'service_repair', 'Instant loans', id, 'general', 'live' from profiles where handle = 'amit_k_9' returning id`,
  );
  const page = await openAs(app, 'admin', `/discover/${place}`);
  await press(page, 'धोखाधड़ी की जाँच शुरू करें');
  await answer(page, 'Open case');
  await page.getByText(/^1 account\(s\) frozen/).waitFor();
  // A failed query would give null here, so the empty list shows that the guest's read worked and
  // found nothing.
  expect((await app.backend.guest().from('discover_places').select('id').eq('id', place)).data).toEqual([]);
});
