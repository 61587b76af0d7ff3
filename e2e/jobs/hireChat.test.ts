import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { BUBBLE } from '@/design/theme/chat';
import { C } from '@/design/theme/jobs';
import { openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;
const sheetGone = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });
const expectReadable = (page: Page) => expectAccessible(page, { brandColours: [...Object.values(C), BUBBLE.muted] });

/** Answers the alert that says this, and waits until it is gone. */
async function answer(page: Page, says: string | RegExp, name: string) {
  const alert = page.getByRole('alertdialog').filter({ hasText: says });
  await alert.getByRole('button', { name }).click();
  await alert.waitFor({ state: 'detached' });
}

async function openChat(handle: string, partner: string) {
  const page = await openAs(app, handle, '/');
  await page.getByRole('tab', { name: /चैट/ }).click();
  await press(page, new RegExp(partner));
  await page.getByRole('heading', { name: partner }).waitFor();
  return page;
}

async function rate(page: Page) {
  await press(page, 'रेटिंग जमा करें');
  await answer(page, 'रेटिंग जमा हो गई', 'हो गया');
}

test('a shortlisted worker counters an offer, both confirm the work, and the first rating waits for the second', {
  // Three pages are open, which takes long on a busy computer.
  timeout: 420_000,
}, async () => {
  const [cardId, applicationId] = ['001', '126'].map((end) => `52000000-0000-4000-8000-000000000${end}`);
  await sql(
    `select notify(employer_id, 'jobs', 'job_hire_request', 'पुताई के लिए आवेदन', p_action => job_link('/jobs/applicant/' || id))
    from job_applications_v2 where id = $1`,
    applicationId,
  );
  await sql(
    `update job_cards_v2 set start_date = '2031-03-05', pay_min_paise = 400000, pay_max_paise = null, pay_unit = 'per_month'
    where id = $1`,
    cardId,
  );
  const employer = await openAs(app, 'aisha_rizvi', '/');
  await press(employer, /^सूचनाएँ/);
  await employer.getByText('पुताई के लिए आवेदन').click();
  await press(employer, 'शॉर्टलिस्ट करें');
  await employer.getByRole('dialog').getByRole('textbox').fill('सोमवार से आ सकते हैं?');
  await press(employer, 'पक्का करें और भेजें');
  await sheetGone(employer);
  await press(employer, 'चैट खोलें');

  const worker = await openChat('abhi_tiwari', 'Aisha Rizvi');
  await worker.getByPlaceholder('संदेश लिखें').fill('जी, आ जाऊँगा');
  await press(worker, 'भेजें');
  await employer.getByText('जी, आ जाऊँगा').waitFor();
  await worker.getByText('शुरू: 05 मार्च 2031').waitFor();

  await press(employer, 'सौदा');
  // The form begins with what the job offers.
  expect(await employer.getByLabel('रकम (₹)').inputValue()).toBe('4000');
  await employer.getByRole('radio', { name: 'प्रति माह', checked: true }).waitFor();
  await employer.getByRole('radio', { name: 'प्रति दिन' }).click();
  await employer.getByLabel('रकम (₹)').fill('500');
  await press(employer, 'प्रस्ताव भेजें');
  await worker.getByText('₹500 प्रति दिन', { exact: true }).waitFor();
  await expectReadable(worker);
  await press(worker, 'अपना दाम दें');
  await worker.getByLabel('रकम (₹)').fill('600');
  await press(worker, 'जवाब भेजें');
  await employer.getByText('₹600 प्रति दिन', { exact: true }).waitFor();
  await press(employer, 'मंज़ूर');
  await press(employer, 'काम पूरा हो गया');
  await answer(employer, 'काम पूरा हुआ?', 'हाँ, हो गया');
  await employer.getByText('सामने वाले का इंतज़ार है').waitFor();

  const silence = 'आपने 7 दिन तक जवाब न दिया तो';
  await worker.getByText(silence).waitFor();
  await worker.getByText('सिविल लाइन्स').nth(1).waitFor(); // the first is on the job's card
  const onCard = await openAs(app, 'abhi_tiwari', `/jobs/${cardId}`);
  await onCard.getByText(silence).waitFor();
  await press(onCard, 'हाँ, हो गया');
  await answer(onCard, 'काम पूरा हुआ?', 'हाँ, हो गया');
  await onCard.getByText('दोनों ने पक्का कर दिया').waitFor();
  const work = 'from job_engagements where application_id = $1';
  expect(await sql(`select status, agreed_pay_paise::int as paise ${work}`, applicationId)).toEqual([
    { status: 'completed', paise: 60_000 },
  ]);

  const shown = () =>
    sql(`select is_visible from job_ratings_v2 where engagement_id = (select id ${work})`, applicationId);
  await rate(employer);
  expect(await shown()).toEqual([{ is_visible: false }]);
  await rate(worker);
  await answer(worker, 'आपकी रेटिंग सेव हो गई', 'ठीक है');
  await worker.getByText('दोनों ने रेटिंग दे दी').waitFor();
  await worker.getByText(/^आप यहाँ .* तक बात कर सकते हैं/).waitFor();
  expect(await shown()).toEqual([{ is_visible: true }, { is_visible: true }]);
  await expectReadable(worker);
});

test('a ring goes from sent to seen to accepted, a second must wait, and the fourth is refused', async () => {
  const employer = await openChat('aisha_rizvi', 'Suresh Gaud');
  const ring = () => press(employer, 'कामगार को तुरंत बुलाएँ');
  await ring();
  await answer(employer, 'बचे हुए बुलावे: 2', 'ठीक है');
  await employer.getByText('बुलावा: भेजा गया').waitFor();
  // However slow this computer is, the ring neither ends nor cools down meanwhile.
  await sql(
    `update hire_urgent_alerts set rang_at = now() + interval '1 hour', created_at = now() + interval '1 hour'`,
  );

  const worker = await openAs(app, 'suresh_gaud', '/');
  await employer.getByText('बुलावा: देख लिया').waitFor();
  await press(worker, 'हाँ, काम करना है');
  await answer(employer, 'कामगार ने हाँ कहा', 'हाँ, सौदा बनाएँ');
  await employer.getByLabel('रकम (₹)').waitFor();
  await expectReadable(employer);
  await press(employer, 'रहने दें');
  await employer.getByText('बुलावा: मंज़ूर').waitFor();
  // A toast may quote it.
  await employer.getByRole('log').getByText('मैं यह काम करने को तैयार हूँ').waitFor();
  expect(await employer.getByText('now', { exact: true }).count()).toBe(0);

  await ring();
  await answer(employer, /\d+ सेकंड रुकें/, 'ठीक है');
  await sql(`insert into hire_urgent_alerts (conversation_id, worker_id, status, attempt_no)
    select conversation_id, worker_id, 'expired', attempt from hire_urgent_alerts, generate_series(2, 3) as attempt`);
  await ring();
  await answer(employer, 'आप 3 बार बुला चुके हैं', 'ठीक है');
  await expectReadable(employer);
});
