import { expect, test } from 'vitest';
import { C } from '../../src/design/theme/jobs';
import { answer, openAs, press } from '../events/support';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';
import { chooseFiles } from '../support/files';
import { openModule } from '../support/home';

const app = openApp();

test('a new worker makes a card as a mason, adds a second kind of work, and is found under construction', async () => {
  const page = await openAs(app, 'resident', '/');
  await page.context().grantPermissions(['geolocation'], { origin: app.url });
  await page.context().setGeolocation({ latitude: 25.45, longitude: 81.84 });
  const choose = (name: string | RegExp) => page.getByRole('radio', { name }).click();
  const goOn = () => press(page, 'आगे बढ़ें');
  await openModule(page, 'jobs');
  await press(page, 'काम में पोस्ट करें');
  await press(page, /^अपना काम दिखाएँ/);
  await press(page, 'शुरू करें');
  await choose(/^ट्रेड और मरम्मत/);
  await goOn();
  await page.getByRole('checkbox', { name: 'हिन्दी' }).click();
  await goOn();
  await choose('राज मिस्त्री');
  await choose('3–5 साल');
  await choose('मेरे अपने हैं');
  await goOn();

  // Whoever reads this and says no to it in the privacy settings comes back to a card without a position.
  const promise = page.getByText('यह नहीं कि कहाँ हैं');
  await promise.waitFor();
  for (const mayTell of [false, true]) {
    await app.backend.db.query(
      `insert into consent_records (user_id, category, new_value, notice_version)
      select id, 'location', $1, 'v2' from auth.users where email = 'resident@nuvato.test'`,
      [mayTell],
    );
    await press(page, /की प्रोफ़ाइल$/);
    for (const shown of ['प्रोफ़ाइल', 'होम']) {
      await page.getByRole('heading', { name: shown, exact: true }).first().waitFor();
      await page.goBack();
    }
    await page.getByRole('switch', { name: 'मेरा नंबर दिखाएँ' }).waitFor();
    await promise.waitFor({ state: mayTell ? 'visible' : 'hidden' });
  }
  await page.getByRole('switch', { name: 'मेरा नंबर दिखाएँ' }).click();
  await page.getByText('अपना नंबर लिखें, वरना').waitFor();
  await page.getByLabel('फ़ोन', { exact: true }).fill('98765');
  await press(page, 'प्रोफ़ाइल सेव करें');
  await page.getByText('आपका संपर्क सेव नहीं हुआ').waitFor();
  await page.getByText('मोबाइल नंबर 10 अंकों का होना चाहिए।').waitFor();
  await answer(page, 'ठीक है');
  await page.getByRole('alertdialog').waitFor({ state: 'hidden' });
  await page.getByLabel('फ़ोन', { exact: true }).fill('98765 43210');
  // Somebody who has moved here: the card comes along when they say so.
  const card = `job_worker_profiles where user_id = (select id from auth.users where email = 'resident@nuvato.test')`;
  await app.backend.db.query(
    `update ${card.replace(' where', ` set city_id = 'lucknow', neighborhood_id = null where`)}`,
  );
  await press(page, 'प्रोफ़ाइल सेव करें');
  await page.getByRole('alertdialog').getByText('अपना कार्ड प्रयागराज में ले जाएँ?').waitFor();
  await answer(page, 'हाँ, ले जाएँ');
  await page
    .getByRole('alertdialog')
    .getByRole('heading', { name: /^प्रोफ़ाइल तैयार/ })
    .waitFor();
  expect((await app.backend.db.query(`select city_id from ${card}`)).rows).toEqual([{ city_id: 'prayagraj' }]);
  await answer(page, 'ठीक है');
  await page.getByRole('alertdialog').waitFor({ state: 'hidden' });

  await press(page, 'एक और काम जोड़ें');
  await choose(/^निर्माण/);
  expect(await page.getByRole('radio', { name: /^राज मिस्त्री/ }).isDisabled()).toBe(true);
  await choose(/^पेंटर/);
  await goOn();
  await choose(/^तय दाम/);
  await press(page, 'मेरे कार्ड में जोड़ें');
  await page.getByText(/^रकम लिखें, या/).waitFor();
  await answer(page, 'ठीक है');
  await page.getByRole('alertdialog').waitFor({ state: 'hidden' });
  await page.getByLabel('रकम').fill('650');
  await choose('प्रति दिन');
  await press(page, 'मेरे कार्ड में जोड़ें');
  await page.getByText('₹650 प्रति दिन').waitFor();
  await page.getByText('2 चालू').waitFor();
  await press(page, /^मेरे काम की फ़ोटो/);
  await chooseFiles(
    page.getByRole('dialog').getByRole('button', { name: /मेरे काम की फ़ोटो/ }),
    'backend/supabase/seed/files/discover-photos/samples/restaurant-1.jpg',
  );
  await page.getByRole('dialog').getByRole('img', { name: 'मेरे काम की फ़ोटो' }).waitFor();
  await press(page, 'फ़ोटो सेव करें');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: /^मेरे काम की फ़ोटो.*1$/ }).waitFor();

  const employer = await app.backend.as('vikram_singh@nuvato.test');
  const { data } = await employer.rpc('job_v3_search_workers', {
    p_city_id: 'prayagraj',
    p_category_group: 'Construction & Labor',
    p_role: 'Mason (Raj Mistry)',
    p_lat: 25.46,
    p_lng: 81.84,
  });
  const { rows } = await app.backend.db.query(
    `select user_id, experience_months from job_worker_skills
    where user_id = (select id from auth.users where email = 'resident@nuvato.test') order by created_at`,
  );
  // Nobody is a beginner for not having said their years.
  expect(rows.map((skill) => skill.experience_months)).toEqual([36, null]);
  const asFound = { user_id: rows[0]?.user_id, total_experience_months: 36, distance_km: 1.1 };
  expect(data).toContainEqual(expect.objectContaining(asFound));
  await expectAccessible(page, { brandColours: Object.values(C) });

  // What the wizard's last step has shown is on the card.
  await press(page, 'झलक');
  await page.getByText('मेरे अपने हैं').waitFor();
});
