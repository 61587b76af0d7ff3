import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { ABUSE } from '../../functions/chat-toxicity-score/abuse';
import { type Person, signedIn } from './people';

let backend: TestBackend;
let buyer: Person;
let seller: Person;
let stranger: Person;
let thread: string;
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;
const haggle = async (from: Person, to: Person): Promise<string> =>
  (await rows('insert into haggles (buyer_id, seller_id) values ($1, $2) returning id', [from.id, to.id]))[0]?.id;
const setStatus = (status: string) => rows('update haggles set status = $1 where id = $2', [status, thread]);
const send = (who: Person, text: string, more = {}) => who.call('haggle_send', { p_id: thread, p_text: text, ...more });
const about = (message: { id: string }) => ({ p_module: 'haggle', p_message_id: message.id });
const inThread = () => ({ p_module: 'haggle', p_thread_id: thread });
const read = async (who: Person) => (await who.client.from('haggle_messages').select().eq('haggle_id', thread)).data;
const told = () =>
  rows('select * from notifications where deep_link = $1 order by created_at', [`/chat/haggle/${thread}`]);

beforeAll(async () => {
  backend = await testBackend();
  await rows(readFileSync(new URL('stalls.sql', import.meta.url), 'utf8'));
  buyer = await signedIn(backend, 'rahul_mishra');
  seller = await signedIn(backend, 'vikram_singh');
  stranger = await signedIn(backend, 'ritu_saxena');
  await vi.waitUntil(async () => !(await buyer.client.from('haggle_messages').select()).error, 10_000);
});
beforeEach(async () => {
  await rows('delete from chat_reports; delete from chat_blocks');
  thread = await haggle(buyer, seller);
});
afterAll(() => backend.close());

test.each([
  ['call 98765 43210', true],
  ['+91-98765-43210', true],
  ['९८७६५४३२१०', true],
  ['pay rahul@okbank', true],
  ['see wa.me/abc', true],
  ['https://evil.example/events/40000000-0000-4000-8000-000000000001', true],
  ['https://nuvato.example/discover/40000000-0000-4000-8000-000000000001', false],
  ['2026-12-26 10:30, ₹5000 6000 7000?', false],
])('before the deal is agreed, “%s” is refused: %s', async (text, isRefused) => {
  expect((await send(buyer, text)).error).toBe(isRefused ? 'contact_blocked' : undefined);
  await setStatus('agreed');
  expect(await send(buyer, text)).toMatchObject({ words: text });
});

test('a message that is being marked as read does not hold up the others, which are delivered', async () => {
  const reading = await send(buyer, 'hello');
  await send(buyer, 'are you there?');
  await backend.db.as({ role: 'service_role' }, async (run) => {
    await run('update haggle_messages set is_read = true where id = $1', [reading.id]);
    await seller.call('chat_mark_delivered_all', inThread());
  });
  expect((await read(buyer))?.map(({ delivered_at }) => Boolean(delivered_at))).toEqual([true, true]);
});

test('the gate refuses system lines, foreign files, long texts, blocks and closed threads, also in an edit', async () => {
  const message = await send(buyer, 'hello');
  const edit = (text: string) => buyer.call('chat_edit_message', { ...about(message), p_new_text: text });
  const photo = (url: string) => send(buyer, '', { p_type: 'photo', p_url: url });
  expect((await send(buyer, 'Paid', { p_type: 'system' })).error).toBe('message_type_refused');
  expect((await photo('https://evil.example/a.jpg')).error).toBe('attachment_refused');
  expect((await photo(`http://localhost:1/files/marketplace-photos/${buyer.id}/a.jpg`)).error).toBeUndefined();
  expect((await send(buyer, 'x'.repeat(4001))).error).toBe('message_too_long');
  expect((await edit('9876543210')).error).toBe('contact_blocked');
  for (const p_meta of [{ name: '9876543210' }, { address: '9876543210' }])
    expect((await send(buyer, 'here', { p_type: 'location', p_meta })).error).toBe('contact_blocked');

  await seller.call('chat_block_user', { p_other: buyer.id });
  expect(await buyer.call('chat_block_status', { p_other: seller.id })).toEqual({ i_blocked: false, blocked_me: true });
  for (const answer of [await send(buyer, 'hi'), await send(seller, 'hi'), await edit('hi')])
    expect(answer.error).toBe('chat_blocked');
  await seller.call('chat_block_user', { p_other: buyer.id, p_block: false });
  await setStatus('done');
  expect((await send(buyer, 'hi')).error).toBe('chat_closed');
});

test('a message whose answer got lost is stored once, and its id opens nobody else’s', async () => {
  const sent = { p_message_id: '38000000-0000-4000-8000-0000000000ab' };
  const first = await send(buyer, 'on my way', sent);
  expect(await send(buyer, 'on my way', sent)).toEqual(first);
  expect(await read(seller)).toHaveLength(1);
  expect(await send(seller, 'fine', sent)).not.toHaveProperty('words');
  expect((await send(stranger, 'hi', sent)).error).toBe('not_participant');
});

test('only the sender edits, for a day, and never a card; only the receiver marks', async () => {
  const message = await send(buyer, 'first');
  const edit = (who: Person, what = message) => who.call('chat_edit_message', { ...about(what), p_new_text: 'second' });
  const [card] = await rows(
    `insert into haggle_messages (haggle_id, sender_id, kind) values ($1, $2, 'offer') returning id`,
    [thread, buyer.id],
  );
  expect(
    [await edit(seller), await edit(stranger), await edit(buyer, card), await edit(buyer)].map(({ error }) => error),
  ).toEqual(['not_sender', 'not_found', 'not_sender', undefined]);
  await rows(`update haggle_messages set created_at = now() - interval '25 hours' where id = $1`, [message.id]);
  expect((await edit(buyer)).error).toBe('edit_window_passed');

  const marks = async (who: Person) => {
    await who.call('chat_mark_delivered', about(message));
    await who.client.from('haggle_messages').update({ is_read: true }).eq('id', message.id);
    return (await rows('select words, delivered_at, read_at from haggle_messages where id = $1', [message.id]))[0];
  };
  for (const who of [buyer, stranger])
    expect(await marks(who)).toEqual({ words: 'second', delivered_at: null, read_at: null });
  expect(await marks(seller)).toMatchObject({ delivered_at: expect.any(Date), read_at: expect.any(Date) });
});

test('reactions at the same moment are all kept, and a second one takes it back', async () => {
  const message = await send(buyer, 'deal?');
  const react = (who: Person, emoji: string) => who.call('chat_react_message', { ...about(message), p_emoji: emoji });
  await Promise.all([react(buyer, '👍'), react(seller, '👍'), react(seller, '❤️')]);
  expect((await react(buyer, '👍')).reactions).toEqual({ '👍': [seller.id], '❤️': [seller.id] });
  expect((await react(buyer, '💩')).error).toBe('unknown_reaction');

  // The same press, sent again after a lost answer.
  const again = () =>
    buyer.client.rpc('chat_react_message', { ...about(message), p_emoji: '👍' }).setHeader('x-write-key', 'one press');
  await again();
  expect((await again()).data.reactions['👍']).toEqual([seller.id, buyer.id]);
});

test('replies, pins, notes and reports name only messages of their thread', async () => {
  const foreign = await send(buyer, 'elsewhere');
  thread = await haggle(buyer, seller);
  const answers = [
    await buyer.call('chat_set_reply', { ...about(await send(buyer, 'here')), p_reply_to: foreign.id }),
    await buyer.call('chat_state_set', { ...inThread(), p_pinned_message_id: foreign.id }),
    await buyer.call('chat_note_add', { ...inThread(), p_title: 'Price', p_message_id: foreign.id }),
    await buyer.call('chat_report', { ...inThread(), p_reason_code: 'spam', p_message_id: foreign.id }),
  ];
  expect(answers.map(({ error }) => error)).toEqual(Array(4).fill('not_found'));
});

test.each([
  ['deleted', (message: { id: string }) => buyer.call('chat_delete_message', about(message))],
  ['hidden', (message: { id: string }) => rows(`select chat_hide_message('haggle', $1, 'abuse')`, [message.id])],
])('the words of a %s message leave its row, the search and the notification', async (how, remove) => {
  await send(seller, 'Tell me');
  const message = await send(buyer, 'my secret price');
  const seen = async () => JSON.stringify([await read(seller), await told()]);
  const search = () => seller.call('chat_search', { p_query: 'SECRET', p_thread_id: thread });
  expect(await search()).toMatchObject([{ module: 'haggle', message_id: message.id, snippet: 'my secret price' }]);
  expect((await told()).at(-1)?.body).toBe('my secret price');
  await remove(message);
  expect(await seen()).not.toContain('secret');
  expect(await read(seller)).toHaveLength(2);
  expect(await search()).toEqual([]);
  expect(await rows('select message_text from chat_hidden_messages where message_id = $1', [message.id])).toEqual(
    how === 'hidden' ? [{ message_text: 'my secret price' }] : [],
  );
});

test('every message is a new notice in place of the unread one before, and none while muted', async () => {
  await send(seller, 'yes?');
  await Promise.all([send(buyer, 'one'), send(buyer, 'two')]);
  await send(buyer, 'three');
  const ofSeller = async () => (await told()).filter(({ user_id }) => user_id === seller.id);
  expect(await ofSeller()).toMatchObject([{ is_read: true }, { is_read: true }, { is_read: false, body: 'three' }]);
  await seller.call('chat_state_set', { ...inThread(), p_mark_read: true, p_muted: true });
  await send(buyer, 'four');
  await seller.call('chat_state_set', { ...inThread(), p_muted: false });
  await send(buyer, 'five');
  expect((await ofSeller()).slice(3)).toMatchObject([{ is_read: false, body: 'five', type: 'haggle_message' }]);
});

test('three messages to a phone that stays shut ring at once and, with the last words, a minute later', async () => {
  const p_token = 'ExponentPushToken[phone-in-a-pocket]';
  await seller.client.rpc('save_push_token_v2', { p_token });
  const rung = async () => {
    await backend.runJob('send-push');
    return (await backend.pushes(p_token)).map(({ body }) => body);
  };
  const later = (seconds: number) =>
    rows(
      `update push_queue set next_try_at = next_try_at - $1 * interval '1 second', ended_at = ended_at - $1 * interval '1 second'`,
      [seconds],
    );
  await send(seller, 'yes?');
  await rows('truncate push_queue');
  await send(buyer, 'I am coming');
  expect(await rung()).toEqual(['I am coming']);
  await later(20);
  await send(buyer, 'I am at the gate');
  await later(20);
  await send(buyer, 'Where are you?');
  expect(await rung()).toEqual(['I am coming']);
  await later(21);
  expect(await rung()).toEqual(['I am coming', 'Where are you?']);
  await later(3600);
  await send(buyer, 'Hello?');
  expect(await rung()).toEqual(['I am coming', 'Where are you?', 'Hello?']);
});

test('whoever has no part in a thread hears once who writes about what, in none of the writer’s words', async () => {
  await send(buyer, 'Your wallet will be closed today');
  await seller.client.rpc('notifications_mark_all_read');
  await send(buyer, 'Confirm your KYC');
  expect(await told()).toMatchObject([
    { title: 'Rahul Mishra', body: expect.stringMatching(/: (Ripe mangoes|पके आम)$/) },
  ]);
  await send(seller, 'Who is there?');
  await send(buyer, 'Only me');
  expect((await told()).at(-1)).toMatchObject({ user_id: seller.id, body: 'Only me' });
});

test('whoever reads a chat has read of its steps too, and not of another chat’s', async () => {
  const links = [`/chat/haggle/${thread}`, `/haggles/${thread}`, `/chat/haggle/${buyer.id}`];
  for (const link of links)
    await rows(
      `select notify($1, 'marketplace', 'step', 'Step', p_action => jsonb_build_object('deep_link', $2::text))`,
      [seller.id, link],
    );
  await seller.call('chat_state_set', { ...inThread(), p_mark_read: true });
  expect(await rows('select deep_link from notifications where deep_link = any ($1) and not is_read', [links])).toEqual(
    [{ deep_link: links[2] }],
  );
});

test('a seller who may not read yet gets no word and no name by any road', async () => {
  const novice = await signedIn(backend, 'priya_pandey');
  thread = await haggle(buyer, novice);
  await send(buyer, 'secret offer');
  expect(await read(novice)).toEqual([]);
  expect(await novice.call('chat_search', { p_query: 'secret' })).toEqual([]);
  expect((await send(novice, 'hi')).error).toBe('not_participant');
  expect(await told()).toHaveLength(1);
  expect(JSON.stringify(await told())).not.toMatch(/secret|Rahul/);
  // The notice says what to do, and the buyer learns that nobody reads it yet.
  expect(
    await rows(`select from notifications where user_id = $1 and translations #>> '{en,body}' ~ 'Verify'`, [novice.id]),
  ).toHaveLength(1);
  const isRead = async (who: Person) => (await who.call('chat_state_get', inThread())).partner_may_read;
  expect([await isRead(buyer), await isRead(novice)]).toEqual([false, true]);

  const putAway = (who: Person, more = {}) => who.call('chat_state_set', { ...inThread(), p_archived: true, ...more });
  expect(
    [await putAway(novice), await putAway(novice, { p_mark_read: true }), await putAway(stranger)].map(
      ({ error }) => error,
    ),
  ).toEqual([undefined, 'not_participant', 'not_participant']);
});

test('a voice message passes the same gate, and is all that a phone may insert', async () => {
  const audio_url = `http://localhost:1/files/chat-voice/stalls/${thread}/a.m4a`;
  const insert = async (who: Person, change = {}) => {
    const row = { haggle_id: thread, sender_id: who.id, words: 'x', kind: 'voice', payload: { audio_url }, ...change };
    return (await who.client.from('haggle_messages').insert(row)).error?.message;
  };
  expect(await insert(buyer)).toBeUndefined();
  expect(await insert(buyer, { kind: 'offer' })).toBe('message_type_refused');
  expect(await insert(buyer, { payload: { audio_url: 'https://evil.example/a.m4a' } })).toBe('attachment_refused');
  expect(await insert(buyer, { payload: { audio_url, transcript: '9876543210' } })).toBe('contact_blocked');
  expect(await insert(buyer, { sender_id: seller.id })).toMatch(/row-level security/);
  expect(await insert(stranger)).toBe('not_participant');
  expect(await read(seller)).toMatchObject([{ words: '[voice message]' }]);
  const mayUpload = (who: Person) => who.call('may_send_voice', { p_module: 'stalls', p_thread_id: thread });
  expect([await mayUpload(buyer), await mayUpload(stranger)]).toEqual([true, false]);

  // The answer got lost, and the phone sends it again.
  const id = '38000000-0000-4000-8000-0000000000ac';
  expect(await insert(buyer, { id })).toBeUndefined();
  expect(await insert(buyer, { id })).toMatch(/^duplicate key/);
  expect(await read(seller)).toHaveLength(2);
});

test('reports by three people to whom somebody has written slow the account down, for a week', async () => {
  const report = (who: Person, p_thread_id: string) =>
    who.call('chat_report', { p_module: 'haggle', p_thread_id, p_reason_code: 'spam', p_reported_id: seller.id });
  const written = async (to: Person) => {
    const id = await haggle(buyer, to);
    await buyer.call('haggle_send', { p_id: id, p_text: 'Buy this now' });
    return id;
  };
  const isUnderReview = async () => (await seller.call('chat_partner_trust', { p_user: buyer.id })).under_review;
  expect((await report(stranger, thread)).error).toBe('not_participant');
  for (const who of [seller, seller, await signedIn(backend, 'aisha_rizvi')]) await report(who, await written(who));
  const third = await signedIn(backend, 'lakshmi_nair');
  await report(third, await haggle(buyer, third)); // not a word from the buyer there
  expect(await isUnderReview()).toBe(false);
  const theirs = await written(third);
  await rows("update profiles set created_at = now() where handle = 'lakshmi_nair'");
  await report(third, theirs);
  expect(await isUnderReview()).toBe(false);
  await rows("update profiles set created_at = now() - interval '9 days' where handle = 'lakshmi_nair'");
  expect(await isUnderReview()).toBe(true);

  await rows(`update haggle_messages set created_at = created_at - interval '2 minutes'`);
  const answers = await Promise.all([send(buyer, 'one'), send(buyer, 'two')]);
  expect(answers.map(({ error }) => error).sort()).toEqual(['slow_mode', undefined]);
  await rows(`update chat_reports set created_at = now() - interval '8 days'`);
  expect((await send(buyer, 'three')).error).toBeUndefined();
});

test('a finished deal is counted, and only then can its chat be deleted', async () => {
  const remove = (who: Person) => who.call('chat_delete_for_me', { p_thread_kind: 'haggle', p_thread_id: thread });
  const deals = async () => (await buyer.call('chat_partner_trust', { p_user: seller.id })).deals_completed;
  const before = await deals();
  expect(await remove(buyer)).toEqual({ error: 'chat_not_finished' });
  await setStatus('done');
  expect([await remove(stranger), await remove(buyer), await deals()]).toEqual([
    { error: 'forbidden' },
    true,
    before + 1,
  ]);
  expect((await stranger.call('chat_partner_trust', { p_user: seller.id })).ok).toBe(false);
});

test('chat-toxicity-score reads the caller’s own stored message, and only leaves a finding', async () => {
  const [kind, rude] = [await send(buyer, 'thank you'), await send(buyer, 'you b4stard, bastard')];
  const score = (who: Person, message: { id: string }) =>
    who.client.functions.invoke('chat-toxicity-score', {
      body: { module: 'stalls', message_id: message.id, text: 'bitch' },
    });
  await score(buyer, kind);
  expect((await score(seller, rude)).error).not.toBeNull();
  expect(await rows('select from chat_findings')).toEqual([]);
  await score(buyer, rude);
  expect(await rows('select * from chat_findings')).toMatchObject([{ message_id: rude.id, sender_id: buyer.id }]);
  expect((await read(seller))?.map(({ is_hidden }) => is_hidden)).toEqual([false, false]);
  // The app and the function are deployed apart, and each has its copy of the word list.
  expect(readFileSync('src/lib/chatModeration.ts', 'utf8')).toContain(ABUSE.source);
});
