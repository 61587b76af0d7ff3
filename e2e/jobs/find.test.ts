import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { at } from '@/design/texts/jobs';
import { C } from '@/design/theme/jobs';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();
const BEYOND_PREVIEW = 'गेट पर पूछ लें';

const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;
const expectReadable = (page: Page) => expectAccessible(page, { brandColours: Object.values(C) });
const sheetGone = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });
const chargesFor = (cardId: string) =>
  sql(
    `select amount_paise::int as paid from wallet_transactions where tx_type = 'contact_unlock' and related_id::text = $1`,
    cardId,
  );

async function postGig(
  title: string,
  rupees: number,
  words = 'पुरानी वायरिंग बदलनी है। '.repeat(6) + BEYOND_PREVIEW,
): Promise<string> {
  const employer = await app.backend.as('resident@nuvato.test');
  const { data, error } = await employer.rpc('job_v3_create_card', {
    p_city_id: 'prayagraj',
    p_title: title,
    p_description: words,
    p_category_group: 'Technicians & Repairs (Blue Collar)',
    p_role: 'Electrician',
    p_job_type: 'gig',
    p_employer_type: 'daily',
    p_pay_min_paise: rupees * 100,
    p_pay_unit: 'per_day',
  });
  expect(error).toBeNull();
  return (data as { id: string }).id;
}

test('a worker finds a gig in Hindi, pays once in two tabs, asks and applies; the employer is told and answers', {
  // Three pages are open, which takes long on a busy computer.
  timeout: 420_000,
}, async () => {
  const [title, badlyPaid] = ['दुकान की वायरिंग', 'पंखा लगाना है'];
  const cardId = await postGig(title, 1600);
  await postGig(badlyPaid, 300);

  const page = await openAs(app, 'rajesh_pal', '/');
  await openModule(page, 'jobs');
  await press(page, /मुझे काम चाहिए/);
  await press(page, 'समझ लिया');
  await sheetGone(page);
  await page.getByText('आपका कामगार कार्ड').waitFor();
  await expectReadable(page);
  await press(page, /^काम खोजें: /);
  await page.getByPlaceholder('काम का नाम लिखें').fill('इलेक्ट्रीशियन');
  await page.getByText(badlyPaid).waitFor();
  await press(page, 'फ़िल्टर');
  await press(page, '₹1,500+');
  await press(page, /^\d+ नौकर.* देखें$/);
  await sheetGone(page);
  await page.getByText(badlyPaid).waitFor({ state: 'detached' });
  await page.getByText(title).waitFor();
  await expectReadable(page);
  await page.getByRole('button', { name: new RegExp(`^${title}, ₹.* इलेक्ट्रीशियन`) }).click();

  const otherTab = await openAs(app, 'rajesh_pal', `/jobs/${cardId}`);
  const payButtons = [page, otherTab].map((tab) => tab.getByRole('button', { name: '10 NC में खोलें' }));
  await Promise.all(payButtons.map((button) => button.waitFor()));
  expect(await otherTab.getByText(BEYOND_PREVIEW).count()).toBe(0);
  await Promise.all(payButtons.map((button) => button.click()));
  await Promise.all([page, otherTab].map((tab) => tab.getByText(BEYOND_PREVIEW).waitFor()));
  expect(await chargesFor(cardId)).toEqual([{ paid: 10 }]);

  await sheetGone(page);
  await page.getByPlaceholder('सवाल पूछें').fill('औज़ार अपने लाने हैं?');
  await press(page, 'भेजें');
  await page.getByText('सवाल-जवाब (1)').waitFor();
  await press(page, 'इस काम के लिए आवेदन करें');
  await press(page, 'आवेदन भेजें');
  await answer(page, 'ठीक है');
  await page.getByText('इंतज़ार में', { exact: true }).waitFor();
  await expectReadable(page);

  const told = await sql(
    `select from notifications, job_applications_v2 application
    where type = 'job_hire_request' and user_id = application.employer_id and application.job_card_id = $1
      and action_data::text like '%' || application.id || '%'`,
    cardId,
  );
  expect(told).toHaveLength(1);
  const employer = await openAs(app, 'resident', `/jobs/${cardId}`);
  await employer.getByText('आवेदन (1)').waitFor();
  await press(employer, 'जवाब दें');
  await employer.getByPlaceholder('आपका जवाब').fill('हाँ, अपने लाएँ।');
  await employer.getByRole('button', { name: 'भेजें', exact: true, disabled: false }).click();
  await employer.getByPlaceholder('आपका जवाब').waitFor({ state: 'detached' });
  await expectReadable(employer);
  // It comes to the open page by itself; the toast that quotes it is a button.
  await otherTab.getByText('हाँ, अपने लाएँ।').and(otherTab.locator(':not(button *)')).waitFor();
});

test('who applies without a worker card makes one, and comes back to the application with its words', async () => {
  const title = 'छत का पंखा लगाना है';
  await postGig(title, 1700);
  const page = await openAs(app, 'farheen_k', '/');
  const choose = (name: string | RegExp) => page.getByRole('radio', { name }).click();
  await openModule(page, 'jobs');
  await press(page, /मुझे काम चाहिए/);
  await press(page, 'समझ लिया');
  await sheetGone(page);
  await press(page, /^काम खोजें: /);
  // Before the answer the newest posts stand there, which give way under the finger.
  const found = page.waitForResponse((reply) => !!reply.request().postData()?.includes('पंखा'));
  await page.getByPlaceholder('काम का नाम लिखें').fill('पंखा');
  await found;
  await page.getByText(title).click();
  await page.getByText('आवेदन के लिए कामगार कार्ड भी चाहिए').waitFor();
  await press(page, '10 NC में खोलें');
  await sheetGone(page);

  await press(page, 'इस काम के लिए आवेदन करें');
  const words = page.getByRole('dialog').getByRole('textbox');
  await words.fill('कल सुबह आ सकती हूँ।');
  await press(page, 'आवेदन भेजें');
  await answer(page, 'कार्ड बनाएँ');
  await page.getByRole('checkbox', { name: 'हिन्दी' }).click();
  await press(page, 'आगे बढ़ें');
  await choose('इलेक्ट्रीशियन');
  await choose('3–5 साल');
  await choose('मेरे अपने हैं');
  await press(page, 'आगे बढ़ें');
  await press(page, 'प्रोफ़ाइल सेव करें');
  await answer(page, 'ठीक है');
  expect(await words.inputValue()).toBe('कल सुबह आ सकती हूँ।');
  await press(page, 'आवेदन भेजें');
  await answer(page, 'ठीक है');
  await page.getByText('इंतज़ार में', { exact: true }).waitFor();
  await page.goBack();
  await page.getByPlaceholder('काम का नाम लिखें').waitFor();
});

test('who withdrew applies again once the job is posted anew, and is offered it once', {
  timeout: 300_000,
}, async () => {
  const cardId = await postGig('मीटर बदलवाना है', 500);
  await sql(
    `update wallets set balance_paise = 100 where id = user_wallet((select id from profiles where handle = 'rajesh_pal'))`,
  );
  const worker = await openAs(app, 'rajesh_pal', `/jobs/${cardId}`);
  const apply = worker.getByRole('button', { name: 'इस काम के लिए आवेदन करें', disabled: false });
  let line = Promise.resolve();
  await worker.route('**/job_applications_v2?*', (route) => line.then(() => route.continue()));
  const applyNow = async () => {
    await apply.click();
    // On a slow line the page hasn't read the new application yet.
    let letThrough = () => {};
    line = new Promise((resolve) => {
      letThrough = resolve;
    });
    await press(worker, 'आवेदन भेजें');
    await worker.getByRole('alertdialog').getByText('आपका आवेदन भेज दिया गया।').waitFor();
    await answer(worker, 'ठीक है');
    await worker.getByRole('alertdialog').waitFor({ state: 'detached' });
    expect(await apply.count()).toBe(0);
    letThrough();
    await worker.getByText('इंतज़ार में', { exact: true }).waitFor();
  };
  await press(worker, '10 NC में खोलें');
  await sheetGone(worker);
  await applyNow();
  await press(worker, 'आवेदन वापस लें');
  await answer(worker, 'आवेदन वापस लें');
  await answer(worker, 'ठीक है');
  await worker.getByText('वापस लिया', { exact: true }).waitFor();

  const employer = await openAs(app, 'resident', `/jobs/${cardId}`);
  await press(employer, at('acx_close_listing', 'hi'));
  await answer(employer, at('acx_close_listing', 'hi'));
  await press(employer, 'दोबारा पोस्ट करें');
  await answer(employer, 'ठीक है');
  await worker.goto(`${app.url}/jobs/${cardId}`);
  await applyNow();
  expect(await sql('select status from job_applications_v2 where job_card_id = $1', cardId)).toEqual([
    { status: 'pending' },
  ]);
});

test('no word of a category breaks in the middle', async () => {
  const page = await app.open('/', {
    '@nuvato_app_language': 'en',
    ...(await app.sessionOf('ravi_bharti@nuvato.test')),
  });
  await openModule(page, 'jobs');
  await press(page, /^I want to work/);
  await press(page, 'I understand');
  await page.getByText('Construction', { exact: true }).waitFor();
  const broken = await page.evaluate(() => {
    const words = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const found: string[] = [];
    while (words.nextNode()) {
      const text = words.currentNode as Text;
      for (const { index, 0: word } of text.data.matchAll(/[^\s-]+/g)) {
        const range = new Range();
        range.setStart(text, index);
        range.setEnd(text, index + word.length);
        if (new Set([...range.getClientRects()].map(({ bottom }) => bottom)).size > 1) found.push(word);
      }
    }
    return found;
  });
  expect(broken).toEqual([]);
});

test('with 4 NC the sheet names the missing 6 and continues after the top-up; risky wording shows its warning', async () => {
  const cardId = await postGig('इलेक्ट्रीशियन की भर्ती', 700, 'Pay a registration fee of 500 in advance to join.');
  await sql(
    `update wallets set balance_paise = 4 where currency = 'NC' and user_id = (select id from auth.users where email = 'suresh_gaud@nuvato.test')`,
  );

  const page = await openAs(app, 'suresh_gaud', `/jobs/${cardId}`);
  await page.getByText('आपको 6 NC और चाहिए।').waitFor();
  await expectReadable(page);
  await press(page, 'क्रेडिट खरीदें');
  await sheetGone(page);
  const worker = await app.backend.as('suresh_gaud@nuvato.test');
  expect((await worker.rpc('nc_redeem_coupon', { p_code: 'NAMASTE25' })).data).toMatchObject({ ok: true });
  await page.goBack();

  await page.getByText('29 NC', { exact: true }).waitFor();
  await press(page, '10 NC में खोलें');
  await sheetGone(page);
  expect(await chargesFor(cardId)).toEqual([{ paid: 10 }]);
  await page.getByText('इसमें ज़्यादा सावधानी बरतें').waitFor();
  await expectReadable(page);
});

test('a declined worker is invited and says yes: the employer hears it, and nobody applies twice or with a card that is off', {
  timeout: 300_000,
}, async () => {
  const worker = await app.backend.as('rajesh_pal@nuvato.test');
  const employer = await app.backend.as('resident@nuvato.test');
  const [first, second] = [await postGig('पंखा लगवाना है', 400), await postGig('दो स्विच बदलने हैं', 300)];
  await sql(
    `update wallets set balance_paise = 100 where id = user_wallet((select id from profiles where handle = 'rajesh_pal'))`,
  );
  for (const p_target_id of [first, second])
    await worker.rpc('job_v2_unlock_card', { p_target_id, p_unlock_type: 'job_card' }).throwOnError();
  const { data: applied } = await worker.rpc('job_v2_apply_to_card', { p_card_id: first }).throwOnError();
  const application = (applied as { application_id: string }).application_id;
  const declined = { p_application_id: application, p_status: 'rejected' };
  await employer.rpc('job_v2_set_application_status', declined).throwOnError();
  const invitation = { p_job_card_id: first, p_worker_user_id: (await worker.auth.getUser()).data.user?.id as string };
  await employer.rpc('job_v3_invite_worker', invitation).throwOnError();

  const page = await openAs(app, 'rajesh_pal', `/jobs/${first}`);
  await page.getByRole('button', { name: 'इस काम के लिए आवेदन करें' }).waitFor();
  await press(page, /^सूचनाएँ/);
  await page.getByRole('button', { name: /काम का न्योता.*पंखा/ }).click();
  await press(page, at('mjx_apply_now', 'hi'));
  await page.getByRole('heading', { name: 'पंखा लगवाना है' }).waitFor();
  const boss = await openAs(app, 'resident', '/');
  await press(boss, /^सूचनाएँ/);
  await boss.getByRole('button', { name: /न्योता मान लिया: .*पंखा/ }).click();
  await boss.getByRole('button', { name: 'शॉर्टलिस्ट करें' }).waitFor();

  const offer = { name: 'SwipeToAccept', params: { cardId: first } };
  await page.evaluate((to) => (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen(to), offer);
  await press(page, at('swa_accept', 'hi'));
  await page.getByRole('alertdialog').getByText('आप इस काम के लिए आवेदन कर चुके हैं।').waitFor();

  await sql(`update job_worker_profiles set is_active = false where user_id = $1`, invitation.p_worker_user_id);
  await page.goto(`${app.url}/jobs/${second}`);
  await press(page, 'इस काम के लिए आवेदन करें');
  await press(page, 'आवेदन भेजें');
  await page.getByRole('alertdialog').getByText('“मुझे काम चाहिए” चालू करें').waitFor();
});
