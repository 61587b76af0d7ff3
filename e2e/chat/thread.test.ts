import type { Page, WebSocketRoute } from 'playwright-core';
import { beforeAll, beforeEach, expect, test } from 'vitest';
import { expectAccessible } from '../support/accessibility';
import { openApp } from '../support/app';

const app = openApp();
beforeAll(() => app.backend.db.query(`update profiles set preferred_language = 'hi'`));
beforeEach(() => app.backend.db.query('delete from chat_blocks'));
const WITH_NEHA = '38000000-0000-4000-8000-000000000001';
const WITH_ZOYA = '38000000-0000-4000-8000-000000000002';
const LAST_OF_NEHA = 'केक की फ़ोटो ज़रूर भेजना 🎂';
const LAST_TO_ZOYA = 'ठीक है, पता भेजती हूँ';

const signedIn = async (handle: string) => app.open('/', await app.sessionOf(`${handle}@nuvato.test`));
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const answer = (page: Page, name?: string) => page.getByRole('alertdialog').getByRole('button', { name }).click();
const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
const composer = (page: Page) => page.getByRole('textbox', { name: /^संदेश/ });
const top = async (page: Page, text: string) => (await shown(page, text).last().boundingBox())?.y ?? Number.NaN;

async function openChat(page: Page, name: string) {
  await page.getByRole('tab', { name: /चैट/ }).click();
  // The toast of a new message is a button too, and names the same person.
  await button(page, new RegExp(name)).and(page.locator(':not([aria-live] *)')).click();
}
async function send(page: Page, text: string) {
  await composer(page).fill(text);
  await button(page, 'भेजें').click();
}
async function choose(page: Page, message: string, action: string) {
  // Not a toast that quotes it. A busy page may take a shorter hold for a tap.
  await page.getByRole('log').getByText(message, { exact: true }).last().click({ delay: 1000 });
  await page.getByRole('dialog').getByRole('button', { name: action, exact: true }).click();
  await page.getByRole('dialog', { name: 'संदेश के विकल्प' }).waitFor({ state: 'hidden' });
}
/** With a finger: a mouse would select the words. */
async function swipeRight(page: Page, text: string) {
  const { x, y } = (await shown(page, text).boundingBox()) ?? { x: 0, y: 0 };
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', at?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: at === undefined ? [] : [{ x: x + at, y: y + 5 }] });
  await touch('touchStart', 5);
  for (let at = 15; at <= 95; at += 10) await touch('touchMove', at);
  await touch('touchEnd');
}
async function sendAs(email: string, p_conversation_id: string, p_content: string) {
  const { data } = await (await app.backend.as(email)).rpc('friend_send_message', { p_conversation_id, p_content });
  expect(data).toMatchObject({ ok: true });
}

test('five unread messages stand below the divider, and are read afterwards', async () => {
  const page = await signedIn('farheen_k');
  await page.getByRole('tab', { name: /चैट/ }).click();
  await button(page, /^Neha Agarwal/)
    .getByLabel('नए संदेश: 5')
    .click();
  await shown(page, 'नए संदेश').waitFor();
  const [lastRead, divider, firstUnread] = await Promise.all(
    ['तब तक हम घर सजा देंगे', 'नए संदेश', 'पापा मान गए'].map((text) => top(page, text)),
  );
  expect(divider).toBeGreaterThan(Number(lastRead));
  expect(divider).toBeLessThan(Number(firstUnread));
  await expectAccessible(page);

  await page.goBack();
  await button(page, /Zoya Ansari/).waitFor();
  await expect.poll(() => page.getByLabel(/नए संदेश/).count()).toBe(0);
});

test('two new friends see each other’s typing, ticks, reply, reaction, edit and deletion, also after a reload', async () => {
  const [farheen, priya] = await Promise.all([signedIn('farheen_k'), signedIn('priya_pandey')]);
  await button(farheen, 'Farheen Khan की प्रोफ़ाइल').click();
  await farheen.getByRole('tab', { name: 'खाता' }).click();
  await shown(farheen, 'दोस्ती के अनुरोध').click();
  await button(farheen, 'मंज़ूर करें').first().click();
  await answer(farheen);
  await farheen.goto(app.url);

  await button(priya, /^Priya Pandey की/).click();
  await priya.getByRole('tab', { name: 'खाता' }).click();
  await shown(priya, 'दोस्त').last().click();
  await button(priya, /^चैट/).click();
  await shown(priya, 'Farheen Khan को संदेश भेजें!').waitFor();
  await send(priya, 'केक मिलेगा?');
  await button(priya, /भेजा गया/).waitFor();

  // Held back, as "read" would follow "delivered" too soon to be seen.
  const marksRead = /rpc\/(friend_mark_read|chat_state_set)/;
  const held: (() => unknown)[] = [];
  await farheen.route(marksRead, (route) => void held.push(() => route.continue()));
  await openChat(farheen, 'Priya Pandey');
  await button(priya, /पहुँच गया/).waitFor();
  for (const letGo of held) await letGo();
  await farheen.unroute(marksRead);
  await button(priya, /पढ़ लिया/).waitFor();

  await choose(farheen, 'केक मिलेगा?', 'जवाब दें');
  await composer(farheen).pressSequentially('हाँ, कल');
  await priya.getByText('Farheen Khan लिख रहे हैं').waitFor();
  await button(farheen, 'भेजें').click();
  await button(priya, 'जवाब केक मिलेगा?').waitFor();
  await choose(priya, 'हाँ, कल', '❤️');
  await button(farheen, '❤️').waitFor();
  await choose(farheen, 'हाँ, कल', 'बदलें');
  expect(await composer(farheen).inputValue()).toBe('हाँ, कल');
  await composer(farheen).fill('हाँ, परसों');
  await button(farheen, 'बदलाव सेव करें').click();
  await send(priya, 'ग़लत चैट');
  await shown(farheen, 'ग़लत चैट').waitFor();
  await choose(priya, 'ग़लत चैट', 'हटाएँ');
  await answer(priya, 'हटाएँ');

  async function expectTheOutcome(page: Page) {
    await shown(page, 'यह संदेश हटा दिया गया').waitFor();
    await shown(page, 'हाँ, परसों').waitFor();
    for (const name of ['❤️', 'जवाब केक मिलेगा?', /^बदला गया/]) await button(page, name).waitFor();
    expect(await shown(page, 'ग़लत चैट').count()).toBe(0);
  }
  for (const [page, partner] of [
    [farheen, 'Priya Pandey'],
    [priya, 'Farheen Khan'],
  ] as const) {
    await expectTheOutcome(page);
    await page.goto(app.url);
    await openChat(page, partner);
    await expectTheOutcome(page);
  }
  await expectAccessible(priya);
});

test('by ear a chat goes from the oldest message to the newest, says who wrote each, and tells of a new one', async () => {
  const page = await signedIn('farheen_k');
  await openChat(page, 'Zoya Ansari');
  await shown(page, LAST_TO_ZOYA).waitFor();
  const heard = await page
    .getByRole('log', { name: 'संदेश' })
    .getByRole('group')
    .evaluateAll((rows) => rows.map((row) => ({ who: row.ariaLabel, top: row.getBoundingClientRect().top })));
  const tops = heard.map(({ top }) => top);
  expect(tops).toEqual([...tops].sort((one, other) => one - other));
  expect(new Set(heard.map(({ who }) => who))).toEqual(new Set(['आप', 'Zoya Ansari']));

  await sendAs('zoya_ansari@nuvato.test', WITH_ZOYA, 'दरवाज़ा खोलो');
  await page.locator('[aria-live=polite]', { hasText: 'नया संदेश: दरवाज़ा खोलो' }).waitFor({ state: 'attached' });
});

test('messages sent while the line is broken appear once and in order when it returns', async () => {
  const page = await signedIn('farheen_k');
  let isBroken = false;
  const lines: WebSocketRoute[] = [];
  await page.routeWebSocket(/realtime/, (line) =>
    isBroken ? line.close() : void lines.push(line, line.connectToServer()),
  );
  await page.goto(app.url);
  await openChat(page, 'Zoya Ansari');
  await composer(page).waitFor();
  await sendAs('zoya_ansari@nuvato.test', WITH_ZOYA, 'सुनिए');
  await shown(page, 'सुनिए').waitFor();
  // The open chat's own message raises no toast.
  expect(await shown(page, 'Zoya Ansari').count()).toBe(1);

  isBroken = true;
  await Promise.all(lines.map((line) => line.close()));
  const missed = ['पहला', 'दूसरा', 'तीसरा'];
  for (const text of missed) await sendAs('zoya_ansari@nuvato.test', WITH_ZOYA, text);
  isBroken = false;
  await shown(page, 'तीसरा').waitFor();
  expect(await Promise.all(missed.map((text) => shown(page, text).count()))).toEqual([1, 1, 1]);
  const tops = await Promise.all(missed.map((text) => top(page, text)));
  expect(tops).toEqual([...tops].sort((one, other) => one - other));
});

test('a failed read says so, and a block takes the composer away until it ends, with the text that was refused', async () => {
  const page = await signedIn('farheen_k');
  // Down until the retry is pressed: the chat also reads again by itself, when its channel has joined.
  const retry = await page.evaluateHandle(() => {
    const seen = { isPressed: false };
    addEventListener(
      'click',
      ({ target }) => {
        seen.isPressed ||= /कोशिश/.test((target as Element).closest('button')?.textContent ?? '');
      },
      true,
    );
    return seen;
  });
  await page.route('**/friend_messages?*', async (route) =>
    (await retry.jsonValue()).isPressed ? route.continue() : route.fulfill({ status: 500, json: { message: 'down' } }),
  );
  await openChat(page, 'Zoya Ansari');
  await button(page, /कोशिश/).waitFor();
  expect(await page.getByText('को संदेश भेजें').count()).toBe(0);
  await button(page, /कोशिश/).click();
  await shown(page, LAST_TO_ZOYA).waitFor();
  await page.unrouteAll({ behavior: 'wait' });

  await button(page, 'और विकल्प').click();
  await button(page, 'ब्लॉक करें').click();
  await answer(page, 'ब्लॉक');
  await shown(page, 'आपने इन्हें ब्लॉक किया है।').waitFor();
  await button(page, 'अनब्लॉक करें').first().click();

  const zoya = await app.backend.as('zoya_ansari@nuvato.test');
  // While the message is on its way: the chat would find out before, if it still reads because of the block that has ended.
  await page.route('**/rpc/friend_send_message', async (route) => {
    await zoya.rpc('chat_block_user', { p_other: '00000000-0000-4000-8000-000000000006', p_block: true });
    await route.continue();
  });
  await send(page, 'आ रही हो?');
  const refused = 'आप इन्हें संदेश नहीं भेज सकते।';
  await page.getByRole('alertdialog').getByText(refused).waitFor();
  await answer(page);
  await shown(page, refused).waitFor();
  expect(await button(page, /जा रहा है/).count()).toBe(0);
  // The open chat finds out by itself that the block has ended, and still has the words.
  await zoya.rpc('chat_block_user', { p_other: '00000000-0000-4000-8000-000000000006', p_block: false });
  await composer(page).waitFor();
  expect(await composer(page).inputValue()).toBe('आ रही हो?');
});

test('words that somebody has begun to write wait in their own chat, as do those that fail after they have left', async () => {
  const page = await signedIn('farheen_k');
  const waits = (text: string) => expect.poll(() => composer(page).inputValue()).toBe(text);
  await openChat(page, 'Neha Agarwal');
  await composer(page).fill('केक का रंग');
  await page.goBack();
  await button(page, /Zoya Ansari/).click();
  await waits('');
  await page.goBack();
  await button(page, /Neha Agarwal/).click();
  await waits('केक का रंग');

  const held: (() => unknown)[] = [];
  await page.route('**/rpc/friend_send_message', (route) => void held.push(() => route.abort()));
  await button(page, 'भेजें').click();
  await expect.poll(() => held.length).toBe(1);
  await page.goBack();
  await held[0]?.();
  await answer(page);
  await button(page, /Neha Agarwal/).click();
  await waits('केक का रंग');
});

test('an old message is found, pinned and noted, and a new one is counted without moving the list', async () => {
  const page = await signedIn('farheen_k');
  const old = 'कोहरे में पुल ही नहीं दिखा';
  const isInView = (text: string) => async () => {
    const y = await top(page, text);
    return y > 100 && y < 540;
  };
  await openChat(page, 'Neha Agarwal');
  await shown(page, LAST_OF_NEHA).waitFor();
  await button(page, 'खोजें').click();
  await page.getByPlaceholder(/इस चैट में खोजें/).fill('कोहरे');
  await button(page, /कोहरे में/).click();
  await expect.poll(isInView(old)).toBe(true);
  await button(page, 'खोजें').click();
  await page.getByPlaceholder(/इस चैट में खोजें/).fill('साठवाँ');
  await button(page, /^साठवाँ/).click();
  await page.getByText('यह संदेश बहुत पुराना है').waitFor();
  await answer(page);

  await choose(page, old, 'नोट में सेव करें');
  await page.getByLabel('इसे एक नाम दें').fill('मौसम');
  await button(page, 'सेव करें').click();
  await button(page, 'सेव किए हुए नोट, 1').waitFor();
  await sendAs('neha_agarwal@nuvato.test', WITH_NEHA, 'कहाँ हो?');
  await button(page, 'सबसे नए संदेश पर जाएँ, 1').waitFor();
  expect(await isInView(old)()).toBe(true);
  await button(page, 'सबसे नए संदेश पर जाएँ, 1').click();
  await expect.poll(isInView('कहाँ हो?')).toBe(true);
  await choose(page, 'कहाँ हो?', 'पिन करें');
  await button(page, 'पिन किया हुआ कहाँ हो?').waitFor();

  await button(page, 'सेव किए हुए नोट, 1').click();
  await button(page, /^मौसम/).click();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });
  await expect.poll(isInView(old)).toBe(true);
});

test('Enter sends, a dragged message is answered, and a chat is reported', async () => {
  const page = await signedIn('farheen_k');
  await openChat(page, 'Zoya Ansari');
  await composer(page).fill('दूध');
  await composer(page).press('Shift+Enter');
  await page.keyboard.type('चीनी');
  await composer(page).press('Enter');
  await button(page, /भेजा गया/).waitFor();
  expect(await composer(page).inputValue()).toBe('');
  const [sent] = (await app.backend.db.query('select content from friend_messages order by created_at desc')).rows;
  expect(sent?.content).toBe('दूध\nचीनी');

  await sendAs('zoya_ansari@nuvato.test', WITH_ZOYA, 'कितना दूध?');
  await swipeRight(page, 'कितना दूध?');
  await shown(page, 'जवाब: Zoya Ansari').waitFor();

  await button(page, 'और विकल्प').click();
  await button(page, 'शिकायत करें').click();
  await page.getByRole('radio', { name: 'स्पैम / धोखाधड़ी' }).click();
  await page.getByPlaceholder(/और बताएँ/).fill('बार-बार लिंक भेजती है');
  await expectAccessible(page);
  await button(page, 'शिकायत भेजें').click();
  await page.getByText('रिपोर्ट भेज दी गई').waitFor();
  const reports = await app.backend.db.query('select reason_code, reason_text from chat_reports where thread_id = $1', [
    WITH_ZOYA,
  ]);
  expect(reports.rows).toEqual([{ reason_code: 'spam', reason_text: 'बार-बार लिंक भेजती है' }]);
});

test('what arrives behind another screen is read on the return', async () => {
  await app.backend.db.query('delete from notifications');
  const page = await signedIn('farheen_k');
  const marks = async () => {
    const sql = `select delivered_at is not null as delivered, is_read as read from friend_messages where content = $1`;
    return (await app.backend.db.query(sql, ['घर पहुँची?'])).rows[0];
  };
  await openChat(page, 'Zoya Ansari');
  await button(page, /^Zoya Ansari/).click();
  await composer(page).waitFor({ state: 'hidden' });
  await sendAs('zoya_ansari@nuvato.test', WITH_ZOYA, 'घर पहुँची?');
  await expect.poll(marks).toEqual({ delivered: true, read: false });
  await page.getByText('घर पहुँची?').waitFor();
  await button(page, 'सूचनाएँ, 1').waitFor();
  await page.goBack();
  await expect.poll(marks).toEqual({ delivered: true, read: true });
  await button(page, 'सूचनाएँ').waitFor();
});

test('a former friend’s chat stays in the list, says that it is closed, and offers only what still works', async () => {
  const { db } = app.backend;
  const change = `update friendships set status = $1 where id = (select friendship_id from friend_conversations where id = $2)`;
  await db.query(change, ['declined', WITH_ZOYA]);
  const page = await signedIn('farheen_k');
  await openChat(page, 'Zoya');
  await shown(page, 'आप अब दोस्त नहीं हैं। यह चैट बंद है।').waitFor();
  await shown(page, LAST_TO_ZOYA).last().click({ delay: 1000 });
  const sheet = page.getByRole('dialog', { name: 'संदेश के विकल्प' });
  await sheet.getByRole('button', { name: 'कॉपी करें' }).waitFor();
  expect(await sheet.getByRole('button', { name: /जवाब|हटाएँ|👍/ }).count()).toBe(0);
  await db.query(change, ['accepted', WITH_ZOYA]);
});

test('a message whose answer got lost is taken back from the composer once it shows, and can then be said again', async () => {
  const page = await signedIn('farheen_k');
  await openChat(page, 'Zoya Ansari');
  let sent = {};
  await page.route(
    '**/rpc/friend_send_message',
    (route) => {
      sent = route.request().postDataJSON();
      return route.abort();
    },
    { times: 1 },
  );
  await send(page, 'जी हाँ');
  await page
    .getByRole('alertdialog')
    .getByText(/जवाब नहीं आया/)
    .waitFor();
  await answer(page);
  expect(await composer(page).inputValue()).toBe('जी हाँ');

  await (await app.backend.as('farheen_k@nuvato.test')).rpc('friend_send_message', sent as never);
  await shown(page, 'जी हाँ').waitFor();
  await expect.poll(() => composer(page).inputValue()).toBe('');
  await send(page, 'जी हाँ');
  await expect.poll(() => shown(page, 'जी हाँ').count()).toBe(2);
});

test.each([
  ['before the message has arrived', false],
  ['before the answer', true],
])('who sends while Android ends the app, %s, finds the words once', async (words, hasArrived) => {
  const ended = await signedIn('farheen_k');
  await openChat(ended, 'Zoya Ansari');
  await composer(ended).fill(words);
  await ended.evaluate((hasArrived) => {
    const ask = fetch;
    globalThis.fetch = async (url, init) => {
      if (!String(url).includes('friend_send_message')) return ask(url, init);
      if (hasArrived) await ask(url, init);
      document.title = `${JSON.parse(String(init?.body)).p_content} is on its way`;
      return new Promise(() => {});
    };
  }, hasArrived);
  for (const [name, sent] of [
    ['भेजें', words],
    ['मिलते हैं', 'मिलते हैं'],
  ] as const) {
    await button(ended, name).click();
    await ended.waitForFunction((sent) => document.title.startsWith(sent), sent);
  }
  const page = await ended.context().newPage();
  await ended.close();

  await page.goto(app.url);
  await openChat(page, 'Zoya Ansari');
  await shown(page, LAST_TO_ZOYA).waitFor();
  await expect.poll(() => composer(page).inputValue()).toBe(hasArrived ? '' : `${words}\nमिलते हैं`);
  const sent = page.getByRole('log').getByText(words);
  expect(await sent.count()).toBe(hasArrived ? 1 : 0);
  if (!hasArrived) await button(page, 'भेजें').click();
  await sent.waitFor();
  expect(await composer(page).inputValue()).toBe('');
});
