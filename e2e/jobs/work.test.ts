import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { C } from '@/design/theme/jobs';
import { openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { openModule } from '../support/home';

const app = openApp();
const expectReadable = (page: Page) => expectAccessible(page, { brandColours: Object.values(C) });
const sheetGone = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });

/** Answers the alert that says this, and waits until it is gone. */
async function answer(page: Page, says: string | RegExp, name: string) {
  const alert = page.getByRole('alertdialog').filter({ hasText: says });
  await alert.getByRole('button', { name }).click();
  await alert.waitFor({ state: 'detached' });
}

const ADDRESS = 'दुकान 4, कटरा चौराहा';
const GIG = {
  employer: 'resident',
  worker: 'rajesh_pal',
  tile: /^छोटे काम के लिए बुलाएँ/,
  type: 'एक बार का काम',
  title: 'दुकान की वायरिंग ठीक करनी है',
  rupees: '900',
  listed: '₹900/दिन',
  agreed: '₹900 प्रति दिन',
  done: ['काम पूरा हो गया', 'काम पूरा हुआ?', 'हाँ, हो गया'],
  asked: 'आपको पूरे पैसे मिल गए?',
  paid: 'हाँ, हो गया',
} as const;
const MONTHLY = {
  employer: 'vikram_singh',
  worker: 'ravi_bharti',
  tile: /^पक्की नौकरी पर रखें/,
  type: 'फुल टाइम',
  title: 'शोरूम के लिए पक्का इलेक्ट्रीशियन',
  rupees: '15000',
  listed: '₹15,000/माह',
  agreed: '₹15,000 प्रति माह',
  // By the month it is said once, and never on payday.
  done: ['काम हमेशा के लिए बंद', 'महीने के पैसे मिलने पर कुछ दबाने की ज़रूरत नहीं', 'हाँ, बंद हो गया'],
  asked: 'पैसे बाकी हैं तो "नहीं" कहें',
  paid: 'हाँ, बंद और हिसाब पूरा',
} as const;

test.each([
  ['a gig', GIG],
  ['a monthly job', MONTHLY],
])(
  '%s goes from the post to both ratings, and both always read its pay, day and place',
  {
    // Two people are at it, which takes long on a busy computer.
    timeout: 420_000,
  },
  async (_name, job) => {
    const employer = await openAs(app, job.employer, '/');
    await employer.context().grantPermissions(['geolocation'], { origin: app.url });
    await employer.context().setGeolocation({ latitude: 25.4633, longitude: 81.8521 });
    await openModule(employer, 'jobs');
    await press(employer, 'काम में पोस्ट करें');
    await press(employer, job.tile);
    await employer.getByRole('radio', { name: 'इलेक्ट्रीशियन' }).click();
    await employer.getByRole('radio', { name: job.type, checked: true }).waitFor();
    await press(employer, 'आगे');
    await employer.getByRole('textbox', { name: 'काम का शीर्षक' }).fill(job.title);
    await employer.getByRole('textbox', { name: 'विवरण' }).fill('पुरानी वायरिंग बदलनी है, सामान हम देंगे।');
    await employer.getByLabel('न्यूनतम', { exact: true }).fill(job.rupees);
    await press(employer, /मोहल्ला चुनें/);
    await employer.getByPlaceholder('खोजें').fill('कटरा');
    await employer.getByRole('dialog').getByText('कटरा', { exact: true }).click();
    await press(employer, 'आगे');
    if (job === MONTHLY) {
      await employer.getByLabel('कंपनी का नाम').fill('सिंह इलेक्ट्रिकल्स');
      await employer.getByLabel('कंपनी का पता').fill('12, जॉनसनगंज');
      await employer.getByLabel('स्थापना वर्ष').fill('2018');
      await employer.getByLabel('संपर्क ईमेल').fill('hr@singh');
      await employer.getByLabel('वेबसाइट').focus();
      await employer.getByText('ईमेल पता जाँचें').first().waitFor();
      await employer.getByLabel('संपर्क ईमेल').fill('hr@singh.example');
      await press(employer, 'आगे');
    }
    for (const words of [job.listed, 'कटरा', 'कोई जल्दी नहीं']) await employer.getByText(words).first().waitFor();
    await press(employer, / पोस्ट करें \(NC/);
    await press(employer, 'मेरी पोस्ट देखें');
    for (const words of [job.title, 'कटरा', 'रास्ता देखें', 'कोई जल्दी नहीं'])
      await employer.getByText(words).first().waitFor();

    const worker = await openAs(app, job.worker, '/');
    await openModule(worker, 'jobs');
    await press(worker, /मुझे काम चाहिए/);
    await press(worker, 'समझ लिया');
    await sheetGone(worker);
    await press(worker, /^काम खोजें: /);
    // Before the answer the newest posts stand there, which give way under the finger.
    const found = worker.waitForResponse((reply) => !!reply.request().postData()?.includes('इलेक्ट्रीशियन'));
    await worker.getByPlaceholder('काम का नाम लिखें').fill('इलेक्ट्रीशियन');
    await found;
    await worker.getByText(job.title).click();
    await worker.getByText(/^सटीक जगह और नियोक्ता का संपर्क — /).waitFor();
    await press(worker, /^\d+ NC में खोलें/);
    await sheetGone(worker);
    for (const words of ['कटरा', 'रास्ता देखें', 'कोई जल्दी नहीं']) await worker.getByText(words).first().waitFor();
    await expectReadable(worker);
    await press(worker, 'इस काम के लिए आवेदन करें');
    await press(worker, 'आवेदन भेजें');
    await answer(worker, 'आवेदन भेज दिया गया', 'ठीक है');
    await press(worker, 'काम देने वाले को संदेश भेजें');
    await worker.getByPlaceholder('संदेश लिखें').fill('जी, मैं आ सकता हूँ');
    await press(worker, 'भेजें');
    for (const words of ['कटरा', 'शुरू: कोई जल्दी नहीं']) await worker.getByText(words).first().waitFor();

    const { rows: cards } = await app.backend.db.query('select id from job_cards_v2 where title = $1', [job.title]);
    await employer.goto(`${app.url}/jobs/${cards[0]?.id}`);
    await employer.getByText('आवेदन (1)').waitFor();
    await employer.getByRole('button', { name: /इंतज़ार में/ }).click();
    await press(employer, 'चैट खोलें');
    await employer.getByText('जी, मैं आ सकता हूँ').waitFor();
    await press(employer, 'सौदा');
    await employer.getByLabel('रकम (₹)').fill(job.rupees);
    if (job === MONTHLY) await employer.getByRole('radio', { name: 'प्रति माह' }).click();
    await employer.getByLabel('काम की जगह').fill(ADDRESS);
    await press(employer, 'प्रस्ताव भेजें');
    await press(worker, 'मंज़ूर');

    const [today] = (await app.backend.db.query('select to_char(india_day(), $1) as day', ['FMDD'])).rows;
    const termsShow = async (page: Page) => {
      for (const words of [job.agreed, ADDRESS, new RegExp(`शुरू: 0?${today?.day} `)])
        await page.getByText(words).last().waitFor();
    };
    const [done, question, yes] = job.done;
    await worker.getByRole('button', { name: done }).waitFor();
    await Promise.all([termsShow(worker), termsShow(employer)]);
    await expectReadable(worker);

    await press(worker, done);
    await answer(worker, question, yes);
    await worker.getByText('सामने वाले का इंतज़ार है').waitFor();
    await termsShow(worker);

    await employer.goBack();
    await employer.goBack();
    await employer.getByText('काम का हाल').waitFor();
    await termsShow(employer);
    await press(employer, new RegExp(`^${yes}: `));
    await answer(employer, job === GIG ? 'पूरे पैसे मिल गए या नहीं' : question, yes);
    await worker.getByText(job.asked).waitFor();
    await press(worker, job.paid);
    await answer(worker, job === GIG ? job.asked : 'पूरा हिसाब हो गया', job.paid);
    await press(employer, 'रेटिंग दें');
    for (const page of [employer, worker]) {
      await press(page, 'रेटिंग जमा करें');
      await answer(page, 'रेटिंग जमा हो गई', 'हो गया');
    }
    await answer(worker, 'आपकी रेटिंग सेव हो गई', 'ठीक है');
    await worker.getByText('दोनों ने रेटिंग दे दी').waitFor();
    await Promise.all([termsShow(worker), termsShow(employer)]);
    const { rows } = await app.backend.db.query(
      `select agreed_pay_paise::int / 100 as rupees, is_rated from job_engagements
    join job_cards_v2 as card on card.id = job_card_id where title = $1`,
      [job.title],
    );
    expect(rows).toEqual([{ rupees: Number(job.rupees), is_rated: true }]);
  },
);
