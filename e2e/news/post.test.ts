/*
 * Takes the form for a news post from filling in to the published result, once with a verified
 * resident and once with one at level 1. The long test breaks the line partway, sends again and
 * then compares the recorded upload steps, the stored row and the video's bytes. An upload is held
 * in a route handler until its progress text is read, so the recorded order is the one that the
 * page displayed.
 */
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, onTestFinished, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { loseAnswers } from '../support/line';
import { recordClip } from '../support/video';

const app = openApp();
const PHOTOS = 'backend/supabase/seed/files/discover-photos/samples';
const VIDEO_BYTES = 40 * 1_048_576;

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click();

/**
 * Leaves the form complete but unsent, so that each test can add files or submit right away.
 */
async function fillForm(email: string, title: string): Promise<Page> {
  const page = await app.open('/gallery/screens', await app.sessionOf(email));
  await press(page, 'CreateNews');
  await page.getByRole('radio', { name: 'बिजली-पानी' }).click();
  await page.getByLabel('हेडलाइन').fill(title);
  await page.getByLabel('विवरण').fill('सुबह छह बजे से नल सूखे हैं। टैंकर दोपहर तक आएगा।');
  await page.getByRole('checkbox').click();
  return page;
}

const choose = (page: Page, name: string | RegExp, files: string | string[]) =>
  chooseFiles(page.getByRole('button', { name, exact: typeof name === 'string' }), files);

/** A real clip, filled up to 40 MB behind its end. */
async function longVideo(page: Page) {
  // The buffer starts out as zeros and the clip is laid over its beginning, so the size is exactly
  // VIDEO_BYTES however short the clip is. A clip longer than that would make set() throw.
  const buffer = Buffer.alloc(VIDEO_BYTES);
  buffer.set(await recordClip(page, 60));
  // On disk, as the browser takes half a minute to be handed so many bytes.
  const folder = await mkdtemp(join(tmpdir(), 'news-video-'));
  // Runs whether the test passes or fails, so the large file isn't left behind.
  onTestFinished(() => rm(folder, { recursive: true }));
  await writeFile(join(folder, 'tanker.webm'), buffer);
  return join(folder, 'tanker.webm');
}

test('two photos and a long video make one post, though the line breaks at the second photo', async () => {
  const title = 'कटरा में सुबह से पानी नहीं';
  const page = await fillForm('resident@nuvato.test', title);
  await press(page, '+ इलाका जोड़ें');
  await press(page, 'कटरा');
  await choose(page, 'फोटो (0/5)', [`${PHOTOS}/restaurant-1.jpg`, `${PHOTOS}/restaurant-2.jpg`]);
  await page.getByRole('button', { name: 'फोटो (2/5)' }).waitFor();
  await choose(page, 'वीडियो जोड़ें', await longVideo(page));
  await page.getByText('वीडियो 40.0MB का है').waitFor();
  await expectAccessible(page);

  // Each upload waits until its step has been seen.
  const sent: string[] = [];
  // While this holds, uploads in step (2/3) are aborted; photo 1 gets through and photo 2 doesn't.
  let isBroken = true;
  await page.route(/\/files\b|\/storage\/v1\/object\//, async (route) => {
    // Only uploads count as steps; reads of the same addresses pass untouched.
    if (route.request().method() !== 'POST') return route.continue();
    const step = await page.getByText(/^अपलोड हो रहा है/).innerText();
    if (isBroken && step.includes('(2/3)')) return route.abort();
    // Several uploads in a row under one step give one entry, except in (1/3), where each is
    // noted. Photo 1 and its small copy make two entries, so sending photo 1 again after the break
    // would add a third and fail the comparison.
    if (sent.at(-1) !== step || step.includes('(1/3)')) sent.push(step);
    await route.continue();
  });
  await loseAnswers(page, '**/rpc/create_news_post_v2', 1);
  await press(page, 'खबर पोस्ट करें');
  await page.getByText('आपकी खबर लग चुकी है').waitFor();
  // The line is mended only after the page has reported back on the broken attempt, so the next
  // press has to carry on from there.
  isBroken = false;
  await press(page, 'पोस्ट');
  // The test's browser reports each request's body to the test, and a busy machine takes long over 40 MB.
  await page.getByText('सफलतापूर्वक पोस्ट हो गया').waitFor({ timeout: 120_000 });
  expect(sent.map((step) => step.replace('अपलोड हो रहा है ', ''))).toEqual([
    'फोटो 1… (1/3)',
    'फोटो 1… (1/3)', // its small copy, for cards
    'फोटो 2… (2/3)',
    'वीडियो… (3/3)',
  ]);

  const { rows } = await app.backend.db.query('select * from city_news_posts where title = $1', [title]);
  // The list holds exactly one row, so a second post made by sending again would fail here.
  expect(rows).toEqual([
    expect.objectContaining({
      category_key: 'lifeline',
      neighborhood: 'Katra',
      images: [expect.stringMatching(/restaurant-1_c\.jpg$/), expect.stringMatching(/restaurant-2_c\.jpg$/)],
      thumbnail_url: expect.stringMatching(/restaurant-1_c\.jpg$/),
      video_thumbnail_url: expect.stringMatching(/thumb_\d+\.jpg$/),
    }),
  ]);
  // Fetches the stored video and compares its length, which shows that no part of it was lost on
  // the way.
  expect((await (await fetch(rows[0]?.video)).arrayBuffer()).byteLength).toBe(VIDEO_BYTES);

  await page.getByRole('dialog').getByRole('button', { name: /देखें/ }).first().click();
  await page.getByRole('heading', { name: title }).waitFor();
  // Two photos and one video make three items.
  await page.getByText('1/3', { exact: true }).waitFor();
  await page.getByText('यह आपकी खबर है').waitFor();

  const reader = await app.open('/gallery/screens', await app.sessionOf('sunita_yadav@nuvato.test'));
  await press(reader, 'CityNews');
  await reader.getByText('बिजली-पानी', { exact: true }).first().click();
  await reader.getByText(title).waitFor();
});

test('at level 1 the form leads to verification and posts nothing', async () => {
  const title = 'नैनी में बिजली गुल';
  // The form can be filled in at level 1 too; the refusal comes only on sending.
  const page = await fillForm('sunita_yadav@nuvato.test', title);
  await press(page, 'खबर पोस्ट करें');
  await page.getByText('सिर्फ Level 2 सत्यापित यूज़र').waitFor();
  await expectAccessible(page);
  await press(page, 'अभी सत्यापित करें');
  await page.getByRole('heading', { name: /वेरिफ़/ }).first().waitFor();
  // A select without columns still counts its rows, and the count is all that matters here.
  expect((await app.backend.db.query('select from city_news_posts where title = $1', [title])).rowCount).toBe(0);
});
