import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { C } from '../../src/design/theme/moderation';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';

const app = openApp();
const brandColours = [C.accent, C.onAccent];
const PHOTO = 'backend/supabase/seed/files/rental-photos/samples/bulb.jpg';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();

async function openCentre(handle: string, lang: 'en' | 'hi') {
  const page = await app.open('/', { '@nuvato_app_language': lang, ...(await app.sessionOf(`${handle}@nuvato.test`)) });
  await page
    .getByRole('button', { name: /profile|प्रोफ़ाइल/i })
    .first()
    .click();
  await page.getByRole('tab', { name: /Moderator|मॉडरेटर/ }).click();
  return page;
}

test('a resident applies with two photos, is accepted, and finds a desk that is all in Hindi', async () => {
  const page = await openCentre('resident', 'en');
  const fill = async (fields: Record<string, string>) => {
    for (const [label, text] of Object.entries(fields))
      await page.getByRole('textbox', { name: label, exact: true }).fill(text);
  };
  await fill({ Mobile: '+915550100123' });
  await press(page, 'Continue to address');
  await fill({ 'Address line 1': '12, Netram Lane', 'Address line 2': 'Katra', 'Address line 3': 'Prayagraj' });
  await press(page, 'Continue to documents');
  await fill({ 'Aadhaar number': '2345 6789 0123', 'PAN number': 'abcde1234f' });
  for (const photo of ['Live selfie', 'Passport photo']) {
    await chooseFiles(page.getByRole('button', { name: photo }), PHOTO);
    await page.getByText(`${photo} added`).waitFor();
  }
  await press(page, 'Continue to bank details & consent');
  await fill({
    'Bank name': 'Gramin Bank',
    'Account number': '1234567890',
    'Confirm account number': '1234567890',
    'IFSC code': 'ABCD0123456',
  });
  await page.getByRole('checkbox').click();
  await press(page, 'Submit application');
  await page.getByRole('alertdialog').getByText('Thank you!').waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.getByText('Under review. Decisions usually take 48–72 hours.').waitFor();

  const { rows } = await app.backend.db.query(
    `select id, selfie_url, passport_photo_url from moderator_applications where email = 'resident@nuvato.test'`,
  );
  expect(rows).toMatchObject([
    {
      selfie_url: expect.stringContaining('/moderators/selfie/'),
      passport_photo_url: expect.stringContaining('/moderators/passport/'),
    },
  ]);
  const admin = await app.backend.as('admin@nuvato.test');
  await admin
    .rpc('admin_decide_moderator_application', {
      p_application_id: rows[0]?.id,
      p_decision: 'ACCEPTED',
      p_salary_monthly_rupees: 25_000,
    })
    .throwOnError();

  const desk = await openCentre('resident', 'hi');
  await desk.getByText('₹25,000').waitFor();
  await desk
    .getByTestId('queue-fraud')
    .getByText(/^सबसे पुराना/)
    .waitFor();
  expect((await desk.getByTestId(/^queue-/).allInnerTexts()).join()).not.toMatch(/[a-z]{2}/);
  await expectAccessible(desk, { brandColours });
});

test('whoever lacks level 1 is led to it, and finds the form when they come back', async () => {
  const page = await openCentre('shruti_malviya', 'en');
  await press(page, 'Complete Level 1');
  await page.getByRole('heading', { name: 'Verify your account' }).waitFor();
  await app.backend.db.query(
    `update profiles set verification_level = 1, first_name = 'Shruti', last_name = 'Malviya' where handle = 'shruti_malviya'`,
  );
  await page.goBack();
  await page.getByRole('button', { name: 'Continue to address' }).waitFor();
});

test('a moderator who looks at another city still finds the queues of their own', async () => {
  await app.backend.db.query(
    `update profiles set home_city_id = 'lucknow', home_neighborhood_id = null where id = (select id from auth.users where email = 'moderator@nuvato.test')`,
  );
  const page = await openCentre('moderator', 'en');
  for (const queue of ['events', 'corrections', 'places', 'reports', 'fixes'])
    await page
      .getByTestId(`queue-${queue}`)
      .getByText(/^Oldest/)
      .waitFor();
  await page.getByText('Prayagraj', { exact: true }).last().waitFor();
});

test('of a batch of three, the one that another moderator has just decided fails alone', async () => {
  const page = await openCentre('moderator', 'en');
  await page.getByTestId('queue-reports').click();
  const titles: string[] = [];
  for (const place of [0, 1, 2]) {
    const card = page.getByTestId('item-card').nth(place);
    await card.getByRole('checkbox').click();
    titles.push(await card.getByRole('heading').innerText());
  }
  await press(page, 'Dismiss report all');
  await page.getByText('Dismiss report on 3 items?').waitFor();
  // Back takes the question away, not the queue.
  await page.goBack();
  await page.getByText('Dismiss report on 3 items?').waitFor({ state: 'detached' });
  await press(page, 'Dismiss report all');
  await page.getByText('Dismiss report on 3 items?').waitFor();

  const { rows } = await app.backend.db.query(
    `select reports.id from item_reports as reports join places on places.id = item_id
    where reports.status = 'pending' and place_name = $1 order by reports.created_at limit 1`,
    [titles[1]],
  );
  const other = await app.backend.as('shalini_mod@nuvato.test');
  await other
    .rpc('admin_discover_resolve_report', { p_report_id: rows[0]?.id, p_resolution: 'dismiss' })
    .throwOnError();

  await press(page, 'Yes, dismiss report');
  await page.getByText('2 of 3 recorded — 1 failed, pull to refresh').waitFor();
  await page.getByText('2 of 3 recorded').waitFor({ state: 'hidden' });
  await expectAccessible(page, { brandColours });

  // A reason outlives a lost connection.
  await page.getByRole('button', { name: 'Remove place', exact: true }).first().click();
  await page.getByRole('textbox').fill('Closed for two months');
  await page.context().setOffline(true);
  await press(page, 'Remove place — final');
  await page.getByText(/connection/).waitFor();
  await page.context().setOffline(false);
  await press(page, 'Remove place — final');
  await page.getByRole('textbox').waitFor({ state: 'detached' });
  const { rows: decided } = await app.backend.db.query(
    `select from item_reports where resolution_note = 'Closed for two months'`,
  );
  expect(decided).not.toEqual([]);
});

test('nobody approves an ID unseen: the first press opens the card, the next counts once both pictures are there', async () => {
  // The samples lie in this test's own storage.
  await app.backend.db.query(
    `update verification_level2_requests set
      doc1_image_url = replace(doc1_image_url, 'http://localhost:8765', $1),
      selfie_image_url = replace(selfie_image_url, 'http://localhost:8765', $1)`,
    [app.backend.url],
  );
  const page = await openCentre('moderator', 'en');
  let isLost = true;
  await page.route(/verification-media.*token=/, (route) =>
    isLost && route.request().url().includes('selfie') ? route.fulfill({ status: 403 }) : route.continue(),
  );
  await page.getByTestId('queue-verify').click();
  const card = page.getByTestId('item-card').first();
  const approve = card.getByRole('button', { name: 'Approve', exact: true });
  expect(await card.getByRole('checkbox').count()).toBe(0);
  await approve.click();
  await card.getByText(/^You can approve once every picture is there/).waitFor();
  expect(await approve.isDisabled()).toBe(true);
  expect(await card.getByRole('button', { name: 'Reject', exact: true }).isEnabled()).toBe(true);
  // An address lives ten minutes. A new one is asked for by itself.
  isLost = false;
  await card.getByText(/^You can approve once/).waitFor({ state: 'detached' });
  await approve.click();
  await press(page, 'Yes, approve');
  await page.getByText(/^Approve recorded/).waitFor();
});

test('a video that somebody suggests for an event opens, though it has no picture to load', async () => {
  await app.backend.db.query(`update event_corrections set video_url = $1`, [`${app.backend.url}/files/clip.mp4`]);
  const page = await openCentre('moderator', 'en');
  await page.getByTestId('queue-corrections').click();
  await page.clock.install();
  let tries = 0;
  page.on('request', (request) => void (request.url().endsWith('clip.mp4') && tries++));
  const card = page.getByTestId('item-card').first();
  await card.getByRole('button', { name: 'Expand details' }).click();
  const tryAgain = () => page.clock.fastForward('01:00').then(() => tries);
  await expect.poll(tryAgain).toBeGreaterThan(3);
  await card.getByRole('button', { name: 'New video 1, tap to enlarge' }).click();
  await page.getByRole('dialog', { name: 'Evidence' }).waitFor();
});
