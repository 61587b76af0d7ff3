import { expect, test } from 'vitest';
import { answer, openAs, press } from '../events/support';
import { openApp } from '../support/app';

const app = openApp();

test('a rating sheet whose questions have changed meanwhile asks the new ones, and keeps the review', async () => {
  const { rows } = await app.backend.db.query(`
    update job_engagements set status = 'completed', completed_at = now() where status = 'active'
      and worker_id = (select id from profiles where handle = 'pankaj_yadav') returning id, job_card_id`);
  const page = await openAs(app, 'pankaj_yadav', `/jobs/${rows[0]?.job_card_id}`);
  await press(page, 'रेटिंग दें');
  await page.getByRole('radio', { name: 'इज़्ज़त से बर्ताव: 10 में से 9' }).click();
  await page.getByLabel('समीक्षा लिखें (वैकल्पिक)').fill('समय पर पैसे मिले');

  const questions = [
    { key: 'payment', label_en: 'Paid in full', label_hi: 'पूरे पैसे दिए', weight: 60 },
    { key: 'tools', label_en: 'Gave the tools', label_hi: 'औज़ार दिए', weight: 40 },
  ];
  await app.backend.db.query(
    `update app_rating_schemas set parameters = $1 where module = 'jobs' and rater_role = 'worker'`,
    [JSON.stringify(questions)],
  );
  await press(page, 'रेटिंग जमा करें');
  await page.getByText(/^सवाल बदल गए हैं/).waitFor();
  await answer(page, 'ठीक है');
  await page.getByRole('radio', { name: 'औज़ार दिए: 10 में से 10' }).click();
  await press(page, 'रेटिंग जमा करें');
  await page.getByText('रेटिंग जमा हो गई').waitFor();
  const stored = await app.backend.db.query('select scores, review_text from job_ratings_v2 where engagement_id = $1', [
    rows[0]?.id,
  ]);
  expect(stored.rows).toEqual([{ scores: { payment: 7, tools: 10 }, review_text: 'समय पर पैसे मिले' }]);
});
