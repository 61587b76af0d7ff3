import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { at } from '@/design/texts/jobs';
import { standInService } from '../../backend/voice-proxy/testing';
import { C } from '../../src/design/theme/jobs';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';
import { loseAnswers } from '../support/line';
import { refuseNewPrice } from '../support/price';

const app = openApp();
const POST = 'दैनिक काम पोस्ट करें (NC 20)';

const sql = async (text: string, ...values: unknown[]) => (await app.backend.db.query(text, values)).rows;

const setPrice = (role: string, nc: number) =>
  sql(
    `insert into job_city_prices values ('prayagraj', 'Technicians & Repairs (Blue Collar)', $1, $2, $2)
    on conflict (city_id, category_group, role) do update set gig_post_fee_nc = $2, regular_post_fee_nc = $2`,
    role,
    nc,
  );

async function fillGig(handle: string, title: string, description: string): Promise<Page> {
  const page = await openAs(app, handle, '/');
  await press(page, 'पोस्ट करें');
  await press(page, /^काम पर रखें/);
  await page.getByRole('radio', { name: 'इलेक्ट्रीशियन' }).click();
  await press(page, 'आगे');
  await page.getByRole('textbox', { name: 'काम का शीर्षक' }).fill(title);
  await page.getByRole('textbox', { name: 'विवरण' }).fill(description);
  await page.getByLabel('न्यूनतम', { exact: true }).fill('600');
  await expectAccessible(page, { brandColours: Object.values(C) });
  // The second tap of a double one must not post, and pay, what the last step is there to check.
  await page.getByRole('button', { name: 'आगे' }).dblclick();
  return page;
}

test('an employer posts a gig for an electrician, pressing twice over a line that loses an answer, and has one card and pays once', async () => {
  const title = 'दो कमरों की वायरिंग करनी है';
  const page = await fillGig('resident', title, 'पुरानी वायरिंग बदलनी है, सामान हम देंगे।');
  await setPrice('Electrician', 24);
  await refuseNewPrice(app, page, 24, () => press(page, POST));
  await loseAnswers(page, '**/rpc/job_v3_create_card', 1);
  await page.getByRole('button', { name: POST.replace('20', '24') }).dblclick();
  await page.getByText('आपके वॉलेट से 24 NC कटे').waitFor();
  await setPrice('Electrician', 20);

  const cards = await sql(
    'select id, role, pay_min_paise::int, min_experience_months, is_flagged from job_cards_v2 where title = $1',
    title,
  );
  expect(cards).toMatchObject([
    { role: 'Electrician', pay_min_paise: 60000, min_experience_months: 0, is_flagged: false },
  ]);
  const charges = await sql(
    `select amount_paise::int as paid from wallet_transactions where tx_type = 'posting_fee' and related_id::text = $1`,
    cards[0]?.id,
  );
  expect(charges).toEqual([{ paid: 24 }]);
  await expectAccessible(page, { brandColours: Object.values(C) });
});

test('a job that was posted in English is read in Hindi, and its own words are a tap away', {
  // Three pages are open, which takes long on a busy computer.
  timeout: 300_000,
}, async () => {
  const translator = await standInService();
  await app.backend.setFunctionSettings({ TRANSLATE_URL: translator.url });
  const [title, description] = ['Shop wiring', 'Old wires must go, we have new ones.'];
  const hindi = { [title]: 'दुकान की वायरिंग', [description]: 'पुराने तार हटाने हैं, नए हमारे पास हैं।' };
  translator.answers((body) => {
    const { q, target } = JSON.parse(body);
    return { data: { translations: [{ translatedText: target === 'hi' ? hindi[q] : q }] } };
  });
  const employer = await fillGig('resident', title, description);
  await press(employer, POST);
  await employer.getByText('आपका काम पोस्ट हो गया').waitFor();
  const stored = () => sql('select id from job_cards_v2 where title = $1 and translated_payload is not null', title);
  await vi.waitFor(async () => expect(await stored()).toHaveLength(1), 30_000);
  await app.backend.setFunctionSettings({ TRANSLATE_URL: undefined });
  translator.close();

  const path = `/jobs/${(await stored())[0]?.id}`;
  const worker = await openAs(app, 'rajesh_pal', path);
  await press(worker, '10 NC में खोलें');
  await worker.getByRole('heading', { name: hindi[title] }).waitFor();
  await worker.getByText(hindi[description] as string).waitFor();
  await worker
    .getByRole('button', { name: at('jcd_translated', 'hi') })
    .first()
    .click();
  await worker.getByRole('heading', { name: title }).waitFor();
  await worker.getByText(description).waitFor();
  await expectAccessible(worker, { brandColours: Object.values(C) });

  const english = await app.open(path, {
    '@nuvato_app_language': 'en',
    ...(await app.sessionOf('rajesh_pal@nuvato.test')),
  });
  await english.getByRole('heading', { name: title }).waitFor();
  expect(await english.getByText(at('jcd_translated', 'en')).count()).toBe(0);
});

test('words that ask for a registration fee raise the warning, and posting anyway gives a live, flagged card', async () => {
  const title = 'इलेक्ट्रीशियन की भर्ती';
  const page = await fillGig('resident', title, 'Pay a registration fee of 500 in advance to join.');
  await press(page, POST);
  await page.getByText('फीस का ज़िक्र', { exact: true }).waitFor();
  expect(await sql('select from job_cards_v2 where title = $1', title)).toEqual([]);

  await press(page, 'फिर भी पोस्ट करें');
  await page.getByText('आपका काम पोस्ट हो गया').waitFor();
  expect(await sql('select status, is_flagged from job_cards_v2 where title = $1', title)).toEqual([
    { status: 'active', is_flagged: true },
  ]);
});

test("a company answers the category's own form with a document, is short of credits, and posts after the top-up", async () => {
  const title = 'शोरूम के लिए प्लंबर';
  await sql(
    `insert into app_form_schemas (module, category_id, role, side, status, schema_json, ui_json)
    values ('jobs', 'Technicians & Repairs (Blue Collar)', 'Plumber', 'employer', 'live', $1, $2)`,
    { properties: { has_permit: { type: 'boolean' }, permit: {} } },
    {
      permit: {
        'ui:widget': 'DocCapture',
        'ui:docType': 'cert',
        'ui:dependsOn': { field: 'has_permit', equals: true },
      },
    },
  );
  await sql(
    `update wallets set balance_paise = 30 where currency = 'NC' and user_id = (select id from auth.users where email = 'vikram_singh@nuvato.test')`,
  );
  const page = await openAs(app, 'vikram_singh', '/');
  await openModule(page, 'jobs');
  await press(page, 'काम में पोस्ट करें');
  await press(page, /^पक्की नौकरी पर रखें/);
  await page.getByRole('radio', { name: 'प्लंबर' }).click();
  await press(page, 'आगे');
  await page.getByRole('textbox', { name: 'काम का शीर्षक' }).fill(title);
  await page.getByRole('textbox', { name: 'विवरण' }).fill('ग्राहकों के घर जाकर फ़िटिंग करनी है।');
  await page.getByRole('radio', { name: 'हाँ' }).click();
  await chooseFiles(
    page.getByRole('button', { name: 'गैलरी से' }),
    'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg',
  );
  await page.getByText('प्रमाणपत्र अपलोड हो गया').waitFor();
  await press(page, 'आगे');
  await page.getByLabel('कंपनी का नाम').fill('सिंह सैनिटरी');
  await page.getByLabel('कंपनी का पता').fill('12, जॉनसनगंज');
  await page.getByLabel('स्थापना वर्ष').fill('2018');
  await press(page, 'आगे');
  await press(page, 'नियमित नौकरी पोस्ट करें (NC 50)');
  await answer(page, 'क्रेडिट खरीदें');
  await press(page, 'कूपन भुनाएँ');
  await page.getByPlaceholder('कूपन कोड').fill('NAMASTE25');
  await page.getByRole('dialog').getByRole('button', { name: 'कूपन भुनाएँ' }).click();
  await answer(page, 'ठीक है');
  await setPrice('Plumber', 54);
  await press(page, 'नियमित नौकरी पोस्ट करें (NC 50)');
  await page.route('**/app_form_responses?*', (route) => route.abort(), { times: 1 });
  await answer(page, '54 NC दें');
  await page.getByRole('alertdialog').getByText('आपके कुछ जवाब नहीं पहुँचे').waitFor();
  await answer(page, 'ठीक है');
  await press(page, 'नियमित नौकरी पोस्ट करें (NC 54)');
  await page.getByText('आपके वॉलेट से 54 NC कटे').waitFor();

  const answers = await sql(
    'select employer_type, payload from job_cards_v2 as card join app_form_responses on card_id = card.id where title = $1',
    title,
  );
  expect(answers).toMatchObject([
    {
      employer_type: 'regular',
      payload: { has_permit: true, permit: { docType: 'cert', key: expect.stringContaining('/cert/') } },
    },
  ]);
});
