import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp, reload } from '../support/app';

const app = openApp();
const QUESTION = 'रात में दवा की कौन सी दुकान खुली रहती है?';
// She has posted nothing else, so nothing else in the feed names her.
const ASKER = { email: 'ruchi_awasthi@nuvato.test', id: '00000000-0000-4000-8000-000000000047', name: 'Ruchi' };

/** Whether somebody sees it without scrolling. */
async function isInView(words: Locator) {
  const place = await words.boundingBox();
  return place !== null && place.y > 0 && place.y + place.height < 640;
}

const sheet = (page: Page, name: string) => page.getByRole('dialog', { name });

test('one asks without her name, and another likes and answers without learning it', async () => {
  const asker = await app.open('/', await app.sessionOf(ASKER.email));
  await asker.getByRole('button', { name: 'स्थानीय लोगों से पूछें' }).click();
  const composer = sheet(asker, 'स्थानीय लोगों से पूछें');
  const notice = sheet(asker, 'ज़िम्मेदारी से पोस्ट करें');
  async function ask(text: string) {
    await composer.getByRole('textbox').fill(text);
    await composer.getByRole('button', { name: 'पूछें', exact: true }).click();
    await notice.getByRole('button', { name: /ज़िम्मेदारी लेता/ }).click();
    await notice.waitFor({ state: 'hidden' });
  }
  await composer.getByRole('switch').click();
  await ask(`${QUESTION} 98765 43210`);
  await composer.getByText(/में फ़ोन नंबर, लिंक, .* नहीं लिख सकते/).waitFor();
  await ask(QUESTION);
  await composer.waitFor({ state: 'hidden' });
  await asker.getByRole('alertdialog', { name: 'आपका सवाल पोस्ट हो गया' }).getByRole('button', { name: 'देखें' }).click();
  await expect.poll(() => isInView(asker.getByText(QUESTION))).toBe(true);

  const reader = await app.open('/', await app.sessionOf('bhavna_mishra@nuvato.test'));
  const replies: string[] = [];
  await reader.route('**/rpc/social_*', async (route) => {
    const response = await route.fetch();
    replies.push(await response.text());
    await route.fulfill({ response });
  });
  await reload(reader);
  // The feed draws only what is near the screen, and the strips that arrive later push the thoughts down.
  await reader.setViewportSize({ width: 360, height: 3500 });
  const card = reader.getByText(QUESTION).locator('..');
  await card.getByText('बिना नाम').waitFor();
  await reader.waitForLoadState('networkidle');
  await card.getByRole('button', { name: 'पसंद' }).click();
  await card.getByRole('button', { name: 'जवाब दें' }).click();
  const comments = sheet(reader, 'लोगों के कमेंट');
  await comments.getByRole('textbox').fill('अस्पताल के सामने वाली।');
  await comments.getByRole('button', { name: 'भेजें' }).click();
  await comments.getByText('Bhavna Mishra').waitFor();
  await expectAccessible(reader);

  const stored = async () =>
    (
      await app.backend.db.query('select author_id, like_count, comment_count from social_posts where body = $1', [
        QUESTION,
      ])
    ).rows;
  await expect.poll(stored).toEqual([{ author_id: ASKER.id, like_count: 1, comment_count: 1 }]);
  expect(replies.join()).toContain(QUESTION);
  expect(replies.join()).not.toMatch(new RegExp(`${ASKER.id}|${ASKER.name}`));
  await reader.unrouteAll({ behavior: 'ignoreErrors' });
});

test('a thought from another tab survives a step back, is not posted twice after a lost answer, and is shown at Home', async () => {
  const THOUGHT = 'यमुना किनारे आज बहुत कोहरा है।';
  const page = await app.open('/', await app.sessionOf('bhavna_mishra@nuvato.test'));
  await page.getByRole('tab', { name: /चैट/ }).click();
  await page.getByRole('button', { name: 'पोस्ट करें', exact: true }).click();
  await page.getByRole('button', { name: /^अपनी बात कहें/ }).click();
  const composer = sheet(page, 'विचार साझा करें');
  const post = composer.getByRole('button', { name: 'पोस्ट करें' });
  await app.backend.db.query(`update profiles set verification_level = 0 where handle = 'bhavna_mishra'`);
  await composer.getByRole('textbox').fill(`${THOUGHT} photos.example.com`);
  await post.click();
  await composer.getByText('पहले अपना मोबाइल नंबर वेरिफ़ाई करें, फिर लिंक शेयर कर सकेंगे।').waitFor();
  await composer.getByRole('textbox').fill(THOUGHT);
  await page.keyboard.press('Escape');
  await page.getByRole('alertdialog').getByRole('button', { name: 'यहीं रहें' }).click();
  const creation = '**/rpc/social_post_create';
  await page.route(creation, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await post.click();
  await composer.getByText('जवाब नहीं आया। हो सकता है यह हो चुका हो').waitFor();
  await page.unroute(creation);
  await post.click();
  await composer.waitFor({ state: 'hidden' });
  expect((await app.backend.db.query('select from social_posts where body = $1', [THOUGHT])).rowCount).toBe(1);
  await page.getByRole('alertdialog').getByRole('button', { name: 'देखें' }).click();
  await expect.poll(() => isInView(page.getByText(THOUGHT))).toBe(true);
});

test('a comment shows where it was written, and a like that gets lost is taken back', async () => {
  const { rows } = await app.backend.db.query(`select id, body from social_posts where body like 'आज भोर में संगम पर%'`);
  await app.backend.db.query(
    `insert into social_comments (post_id, author_id, body)
    select $1, id, 'वाह ' || n from profiles, generate_series(1, 130) as n where handle = 'rahul_mishra'`,
    [rows[0]?.id],
  );
  const page = await app.open('/gallery/homeWidgets', await app.sessionOf('bhavna_mishra@nuvato.test'));
  const card = page.getByText(rows[0]?.body).locator('..');
  await card.getByRole('button', { name: /^कमेंट/ }).click();
  const comments = sheet(page, 'लोगों के कमेंट');
  await comments.getByRole('textbox').fill('कल हम भी जाएँगे');
  await comments.getByRole('button', { name: 'भेजें' }).click();
  const own = comments.getByText('कल हम भी जाएँगे', { exact: true });
  await expect.poll(() => own.isVisible()).toBe(true);
  const isInView = async () => {
    const [words, box] = [await own.boundingBox(), await comments.getByRole('textbox').boundingBox()];
    return Boolean(words && box && words.y + words.height <= box.y);
  };
  await expect.poll(isInView).toBe(true);

  const like = comments.getByRole('button', { name: 'पसंद करें' }).last();
  const sending = '**/rpc/social_comment_toggle_like';
  const isLiked = () => like.getAttribute('aria-pressed');
  await page.route(sending, async (route) => {
    await expect.poll(isLiked).toBe('true');
    await route.abort();
  });
  await like.click();
  await expect.poll(isLiked).toBe('false');
  await page.unroute(sending);
  await like.click();
  await expect.poll(isLiked).toBe('true');

  // Of a long thread only the newest are read at first.
  const earlier = comments.getByRole('button', { name: 'पुराने कमेंट' });
  const isAtTop = async () => {
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, -20_000);
    return earlier.isVisible();
  };
  await expect.poll(isAtTop).toBe(true);
  await earlier.click();
  await expect.poll(isAtTop).toBe(false);
  await app.backend.db.query(`delete from social_comments where body like 'वाह %'`); // the next test looks for others
  await expectAccessible(page);
});

test('Home and its comments are there once the network brings their code, without a press', async () => {
  const page = await app.open('/', await app.sessionOf('bhavna_mishra@nuvato.test'));
  const code = /\/(screens|__common)-\w+\.js/;
  await page.route(code, (route) => route.abort());
  await reload(page);
  await page.getByRole('heading', { name: 'इंटरनेट नहीं मिल रहा' }).waitFor();
  await page.unroute(code);
  await page.setViewportSize({ width: 360, height: 3500 });
  const comments = page.getByRole('button', { name: /^कमेंट/ });
  const thought = page.locator('div').filter({ hasText: 'आज भोर में संगम' }).filter({ has: comments });
  await thought.last().getByRole('button', { name: /^कमेंट/ }).click();
  await sheet(page, 'लोगों के कमेंट').getByText('Usha Rani').waitFor();
});

test('nothing half written is lost: a guest signs in before writing, and a sheet that closes too soon takes no words along', async () => {
  const guest = await app.open('/gallery/homeWidgets');
  await guest
    .getByRole('button', { name: /^(कमेंट|जवाब दें)/ })
    .first()
    .click();
  await sheet(guest, 'लोगों के कमेंट').getByRole('button', { name: 'कमेंट करने के लिए साइन इन करें' }).click();
  await sheet(guest, 'जारी रखने के लिए साइन इन करें').waitFor();

  const page = await app.open('/', await app.sessionOf('bhavna_mishra@nuvato.test'));
  async function closeByAccident() {
    await page.getByRole('dialog').getByRole('textbox').click(); // until it has slid up, the page above it takes the tap
    await page.mouse.click(180, 20);
  }
  await page.getByRole('button', { name: 'विचार साझा करें', exact: true }).click();
  const thought = sheet(page, 'विचार साझा करें').getByRole('textbox');
  await thought.fill('आज शाम की आरती');
  await closeByAccident();
  await page.getByRole('alertdialog').getByRole('button', { name: 'यहीं रहें' }).click();
  expect(await thought.inputValue()).toBe('आज शाम की आरती');
  await sheet(page, 'विचार साझा करें').getByRole('button', { name: 'रद्द करें' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'मिटाकर जाएँ' }).click();
  await thought.waitFor({ state: 'detached' });

  await page.setViewportSize({ width: 360, height: 3500 });
  const comments = page.getByRole('button', { name: /^कमेंट/ }).first();
  const comment = sheet(page, 'लोगों के कमेंट').getByRole('textbox');
  await comments.click();
  await comment.fill('हम भी');
  await closeByAccident();
  await comment.waitFor({ state: 'detached' });
  await comments.click();
  expect(await comment.inputValue()).toBe('हम भी');
});

test('a thought stays where it stood while others post, until the reader posts one', async () => {
  const post = (body: string) =>
    app.backend.db.query(
      `insert into social_posts (author_id, city_id, poster_relation, body, created_at)
      select id, 'prayagraj', 'local', $1, clock_timestamp() + interval '1 minute' from profiles where handle = 'rahul_mishra'`,
      [body],
    );
  await post('चौक में आज रास्ता बंद है।');
  const page = await app.open('/', await app.sessionOf('bhavna_mishra@nuvato.test'));
  await page.setViewportSize({ width: 360, height: 3500 });
  const placeOf = async (words: string) => (await page.getByText(words).boundingBox())?.y;
  await page.getByText('प्रयागराज घूमें').waitFor();
  const place = await placeOf('चौक में आज रास्ता बंद है।');

  await page.getByRole('tab', { name: 'वॉलेट' }).click();
  await page.getByRole('tab', { name: 'वॉलेट', selected: true }).waitFor();
  await post('कटरा में नई चाय की दुकान खुली है।');
  await page.getByRole('tab', { name: 'होम' }).click();
  await page.getByText('कटरा में नई चाय की दुकान खुली है।').waitFor();
  expect(await placeOf('चौक में आज रास्ता बंद है।')).toBe(place);

  await page.getByRole('button', { name: 'विचार साझा करें', exact: true }).click();
  const composer = sheet(page, 'विचार साझा करें');
  await composer.getByRole('textbox').fill('शाम को आरती देखने चलें?');
  await composer.getByRole('button', { name: 'पोस्ट करें' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'ठीक है' }).click();
  await expect.poll(() => placeOf('शाम को आरती देखने चलें?')).toBe(place);
});
