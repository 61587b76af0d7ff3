import type { SupabaseClient } from '@supabase/supabase-js';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { at } from '@/design/texts/jobs';
import { BUBBLE } from '@/design/theme/chat';
import { C } from '@/design/theme/jobs';
import { openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
const [EMPLOYER, WORKER] = ['ritu_saxena', 'anjali_bind'];
const expectReadable = (page: Page) => expectAccessible(page, { brandColours: [...Object.values(C), BUBBLE.muted] });

async function call(handle: string, procedure: string, args: object): Promise<Record<string, string>> {
  const person: SupabaseClient = await app.backend.as(`${handle}@nuvato.test`);
  const { data } = await person.rpc(procedure, args).throwOnError();
  expect(data).toMatchObject({ ok: true });
  return data;
}

/** Two who have agreed on work for that day, some days ago, each with the chat open in their language. */
async function agreed(role: string, languages: Record<'employer' | 'worker', string>, payUnit = 'per_day', ago = 0) {
  const { rows } = await app.backend.db.query('select id, india_day()::text as today from profiles where handle = $1', [
    WORKER,
  ]);
  const opening = { p_worker_id: rows[0]?.id, p_category_group: 'Home & Domestic Services', p_role: role };
  const { conversation_id } = await call(EMPLOYER, 'hire_start_conversation', opening);
  const { deal_id } = await call(EMPLOYER, 'hire_propose_deal', {
    p_conversation_id: conversation_id,
    p_agreed_pay_paise: 50_000,
    p_pay_unit: payUnit,
    p_start_date: rows[0]?.today,
  });
  await call(WORKER, 'hire_respond_deal', { p_deal_id: deal_id, p_action: 'accept' });
  await later(conversation_id, ago);
  const open = async (handle: string, lang: string) => {
    const page = await app.open('/', {
      '@nuvato_app_language': lang,
      ...(await app.sessionOf(`${handle}@nuvato.test`)),
    });
    await page.waitForFunction(() => 'nuvatoOpen' in globalThis);
    const route = { name: 'HireChat', params: { conversationId: conversation_id } };
    await page.evaluate(
      (route) => (globalThis as unknown as { nuvatoOpen(to: object): void }).nuvatoOpen(route),
      route,
    );
    return page;
  };
  return {
    id: conversation_id,
    employer: await open(EMPLOYER, languages.employer),
    worker: await open(WORKER, languages.worker),
  };
}

/** Answers the open question. */
async function answer(page: Page, name: string) {
  const alert = page.getByRole('alertdialog');
  await alert.getByRole('button', { name, exact: true }).click();
  await alert.waitFor({ state: 'detached' });
}

test('for a cook who asks for ₹4,000 a month, the deal’s form begins with that', async () => {
  const { rows } = await app.backend.db.query(
    `insert into job_worker_skills (worker_profile_id, user_id, category_group, role, pay_mode, pay_min_paise, pay_unit)
     select worker.id, user_id, 'Home & Domestic Services', 'Morning cook', 'fixed', 400000, 'per_month'
     from job_worker_profiles as worker join profiles on profiles.id = user_id where handle = $1
     returning user_id, category_group, role`,
    [WORKER],
  );
  const opening = { p_worker_id: rows[0]?.user_id, p_category_group: rows[0]?.category_group, p_role: rows[0]?.role };
  const { conversation_id } = await call(EMPLOYER, 'hire_start_conversation', opening);
  await call(EMPLOYER, 'hire_send_message', { p_conversation_id: conversation_id, p_content: 'नमस्ते' });
  const page = await openAs(app, EMPLOYER, '/');
  await page.getByRole('tab', { name: /चैट/ }).click();
  await page
    .getByRole('button', { name: /Anjali/ })
    .first()
    .click();
  await page.getByText('कामगार का रेट: ₹4,000 प्रति माह').waitFor();
  await press(page, 'सौदा');
  expect(await page.getByLabel('रकम (₹)').inputValue()).toBe('4000');
  await page.getByRole('radio', { name: 'प्रति माह', checked: true }).waitFor();
});

const LANGUAGES = [
  { employer: 'hi', worker: 'en' },
  { employer: 'en', worker: 'hi' },
];

test.each(LANGUAGES)(
  'a painter never came: called off on day nine, and agreed for another day (%o)',
  {
    timeout: 300_000,
  },
  async (languages) => {
    const { employer, worker, id } = await agreed(`Painter ${languages.employer}`, languages, 'fixed', 9);
    const [say, hear] = [languages.employer, languages.worker] as const;
    await press(employer, at('hdcx_call_off', say));
    await employer.getByText(at('hcx_call_off_body', say)).waitFor();
    await answer(employer, at('hcx_call_off_yes', say));
    const line = { en: 'The employer has called the work off', hi: 'काम देने वाले ने काम रद्द कर दिया' };
    await employer.getByText(line[say as 'en']).waitFor();
    await worker.getByText(line[hear as 'en']).waitFor();
    await worker.getByRole('button', { name: at('hdcx_was_done', hear) }).waitFor();
    await expectReadable(worker);

    await press(employer, at('hcx_deal', say));
    await employer.getByLabel(at('hdcx_amount', say)).fill('550');
    await press(employer, at('hdcx_send_proposal', say));
    await press(worker, at('hdcx_accept', hear));
    await employer.getByRole('button', { name: at('hdcx_call_off', say), exact: true }).waitFor();
    const { rows } = await app.backend.db.query('select status, closed_at from hire_conversations where id = $1', [id]);
    expect(rows).toEqual([{ status: 'in_progress', closed_at: null }]);
  },
);

test.each(LANGUAGES)(
  'an unpaid worker says no, and yes once the money has come (%o)',
  {
    timeout: 300_000,
  },
  async (languages) => {
    const { employer, worker, id } = await agreed(`Cleaner ${languages.employer}`, languages);
    const [say, hear] = [languages.employer, languages.worker];
    await press(employer, at('hdcx_work_done_confirm', say));
    await employer.getByText(at('hcx_is_the_work_completed_paid', say)).waitFor();
    await answer(employer, at('hcx_yes_done', say));
    await worker.getByText(at('hdcx_have_you_your_money', hear)).waitFor();
    await press(worker, at('hcx_no', hear));
    await worker.getByText(at('hdcx_you_disagree', hear)).waitFor();
    await employer.getByText(at('hdcx_they_disagree', say)).waitFor();
    await expectReadable(employer);
    for (const [page, lang] of [
      [employer, say],
      [worker, hear],
    ] as const)
      await page.getByRole('button', { name: at('hdcx_report', lang) }).waitFor();

    // He admits it and pays later: the work is open again, and done in two taps.
    await press(employer, at('hdcx_give_in', say));
    await employer.getByText(at('hcx_give_in_body', say)).waitFor();
    await answer(employer, at('hcx_yes', say));
    await worker.getByRole('button', { name: at('hdcx_work_done_confirm', hear) }).waitFor();
    await press(employer, at('hdcx_work_done_confirm', say));
    await answer(employer, at('hcx_yes_done', say));
    await worker.getByText(at('hdcx_have_you_your_money', hear)).waitFor();
    await press(worker, at('hcx_yes_done', hear));
    await worker.getByText(at('hcx_have_you_your_money', hear)).waitFor();
    await answer(worker, at('hcx_yes_done', hear));
    // Both can still write, and agree on the next time.
    const [untilWhen = ''] = at('hcx_closes_on', say).split('{day}');
    await employer.getByText(untilWhen).waitFor();
    expect(await employer.getByRole('button', { name: at('hcx_deal', say), exact: true }).count()).toBe(1);
    expect(await employer.getByRole('button', { name: at('hcx_send_urgent_hire_alert', say) }).count()).toBe(0);
    const { rows } = await app.backend.db.query(
      'select status from job_engagements where id = (select engagement_id from hire_conversations where id = $1)',
      [id],
    );
    expect(rows).toEqual([{ status: 'completed' }]);
  },
);

const HINDI = { employer: 'hi', worker: 'hi' };

/** All that was agreed and said in a chat lies so many days further back, and the clock has seen each of them. */
async function later(chat: string | undefined, days: number) {
  for (let day = 0; day < days; day++) {
    for (const [table, which, columns] of [
      ['job_engagements', 'conversation_id', ['created_at', 'running_since', 'start_date', 'first_confirmed_at']],
      ['hire_deals', 'conversation_id', ['created_at', 'start_date']],
      ['hire_messages', 'conversation_id', ['created_at']],
    ] as const)
      await app.backend.db.query(
        `update ${table} set ${columns.map((column) => `${column} = ${column} - interval '1 day'`)} where ${which} = $1`,
        [chat],
      );
    for (const job of ['end_silent_work', 'remind_of_hire_deadlines']) await app.backend.runJob(job);
  }
}

test('a maid’s job outlives its first payday, and in the second month she says that she wasn’t paid', {
  timeout: 300_000,
}, async () => {
  const { employer, worker, id } = await agreed('House maid', HINDI, 'per_month');
  const status = async () =>
    (await app.backend.db.query('select status from job_engagements where conversation_id = $1', [id])).rows;
  await later(id, 31);
  // Paid, and the household looks for a button to say so.
  await press(employer, 'काम हमेशा के लिए बंद');
  await employer.getByText('महीने के पैसे मिलने पर कुछ दबाने की ज़रूरत नहीं').waitFor();
  await answer(employer, 'नहीं');
  await later(id, 30);
  expect(await status()).toEqual([{ status: 'active' }]);

  // Not paid, and the household ends it.
  await press(employer, 'काम हमेशा के लिए बंद');
  await answer(employer, 'हाँ, बंद और हिसाब पूरा');
  await worker.getByText('काम चल रहा है या पैसे बाकी हैं तो "नहीं" कहें').waitFor();
  await expectReadable(worker);
  await press(worker, 'नहीं');
  await worker.getByText('आपने "नहीं" कहा है').waitFor();
  await employer.getByText('काम या पैसे बाकी हैं').first().waitFor();
  await worker.getByPlaceholder('संदेश लिखें').fill('इस महीने के पैसे नहीं मिले');
  await press(worker, 'भेजें');
  await employer.getByText('इस महीने के पैसे नहीं मिले').waitFor();
  await press(employer, 'वे सही हैं');
  await answer(employer, 'हाँ');
  await worker.getByRole('button', { name: 'काम हमेशा के लिए बंद', exact: true }).waitFor(); // no toast with these words
  expect(await status()).toEqual([{ status: 'active' }]);
});

test('a cook who forgets her "yes" is booked for the next Sunday in the same chat, and still answers for the first', {
  timeout: 300_000,
}, async () => {
  const { employer, worker, id } = await agreed('Sunday cook', HINDI);
  await press(employer, 'काम पूरा हो गया');
  await answer(employer, 'हाँ, हो गया');
  await worker.getByText('आपको पूरे पैसे मिल गए?').waitFor();
  await later(id, 6);

  await press(employer, 'सौदा');
  await employer.getByLabel('रकम (₹)').fill('600');
  await press(employer, 'प्रस्ताव भेजें');
  await press(worker, 'मंज़ूर');
  // Both Sundays wait for her, each by its day.
  await worker.getByRole('button', { name: /^काम पूरा हो गया: / }).waitFor();
  await expectReadable(worker);
  await press(worker, /^हाँ, हो गया: /);
  await answer(worker, 'हाँ, हो गया');
  for (const page of [worker, employer]) await press(page, 'बाद में रेट करें');
  await press(employer, 'काम पूरा हो गया');
  await answer(employer, 'हाँ, हो गया');
  await press(worker, 'हाँ, हो गया');
  await answer(worker, 'हाँ, हो गया');
  await employer.getByText('आगे का काम तय कर सकते हैं').waitFor();
  const { rows } = await app.backend.db.query(
    `select status, agreed_pay_paise::int / 100 as rupees from job_engagements where conversation_id = $1 order by created_at`,
    [id],
  );
  expect(rows).toEqual([
    { status: 'completed', rupees: 500 },
    { status: 'completed', rupees: 600 },
  ]);
});
