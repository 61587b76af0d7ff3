import type { SupabaseClient } from '@supabase/supabase-js';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { type Person, signedIn } from './people';

const SEEDED_CHAT = '38000000-0000-4000-8000-000000000001';

let backend: TestBackend;
let rahul: Person;
let vikram: Person;
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;
const ties = () =>
  rows('select status, requester_id from friendships where $1 in (requester_id, addressee_id)', [rahul.id]);
const ask = (who: Person, whom: Person) => who.call('friendship_send_request', { p_addressee_id: whom.id });
const respond = (who: Person, id: string, action: string) =>
  who.call('friendship_respond', { p_friendship_id: id, p_action: action });
const open = (who: Person, id: string) =>
  who.client.from('friend_conversations').insert({ friendship_id: id }).select().single();

beforeAll(async () => {
  backend = await testBackend();
  rahul = await signedIn(backend, 'rahul_mishra');
  vikram = await signedIn(backend, 'vikram_singh');
});
beforeEach(() => rows('delete from friendships where $1 in (requester_id, addressee_id)', [rahul.id]));
afterAll(() => backend.close());

test('only who is asked accepts, and both are told', async () => {
  const { friendship_id: id } = await ask(rahul, vikram);
  expect((await ask(rahul, vikram)).error).toBe('friend_request_pending');
  expect((await respond(rahul, id, 'accept')).error).toBe('not_addressee');
  expect((await open(rahul, id)).error?.message).toBe('not_friends');
  expect(await respond(vikram, id, 'accept')).toEqual({ ok: true });
  expect(
    await rows(
      `select user_id, deep_link from notifications where type like 'friend\\_%' and user_id in ($1, $2) order by created_at`,
      [rahul.id, vikram.id],
    ),
  ).toEqual([
    { user_id: vikram.id, deep_link: '/friends/requests' },
    { user_id: rahul.id, deep_link: `/profile/${vikram.id}` },
  ]);
});

test('crossing requests make friends, and one after a decline takes the new direction', async () => {
  await respond(vikram, (await ask(rahul, vikram)).friendship_id, 'decline');
  const { friendship_id } = await ask(vikram, rahul);
  expect(await ties()).toEqual([{ status: 'pending', requester_id: vikram.id }]);
  await vikram.call('friendship_cancel', { p_friendship_id: friendship_id });
  await Promise.all([ask(rahul, vikram), ask(vikram, rahul)]);
  expect(await ties()).toMatchObject([{ status: 'accepted' }]);
});

test('cancel against accept ends as friends or as no request', async () => {
  for (let round = 0; round < 10; round++) {
    const { friendship_id: id } = await ask(rahul, vikram);
    const [cancelled, accepted] = await Promise.all([
      rahul.call('friendship_cancel', { p_friendship_id: id }),
      respond(vikram, id, 'accept'),
    ]);
    expect(cancelled.ok).toBe(!accepted.ok);
    expect(await ties()).toMatchObject(accepted.ok ? [{ status: 'accepted' }] : []);
    await rows('delete from friendships where id = $1', [id]);
  }
});

test('a block and closed requests refuse alike, and only the blocker unblocks', async () => {
  const { friendship_id: id } = await ask(rahul, vikram);
  await respond(vikram, id, 'block');
  const blocked = await ask(rahul, vikram);
  expect(await rahul.call('friendship_get_status', { p_other_user_id: vikram.id })).not.toHaveProperty('friendship');
  expect((await vikram.call('profile_get_public', { p_user_id: rahul.id })).full_name).toBe('Rahul Mishra');
  expect((await rahul.call('profile_get_public', { p_user_id: vikram.id })).ok).toBe(false);
  expect((await rahul.call('friendship_unblock', { p_friendship_id: id })).error).toBe('Only the blocker can unblock');
  await vikram.call('friendship_unblock', { p_friendship_id: id });
  expect(await ties()).toMatchObject([{ status: 'declined' }]);

  await rows(`update profiles set friend_request_setting = 'nobody' where id = $1`, [vikram.id]);
  expect(await ask(rahul, vikram)).toEqual(blocked);
  expect(blocked.ok).toBe(false);
  await rows(`update profiles set friend_request_setting = 'everyone' where id = $1`, [vikram.id]);
});

test('a stranger asks thirty people a day, and nobody more', async () => {
  const flooder = await signedIn(backend, 'yash_khanna');
  const strangers = await rows(
    `select id from profiles where id <> $1 and friend_request_setting = 'everyone' and not (is_banned or is_deleted)
       and not exists (select from friendship_between(id, $1) as tie where tie.id is not null)
     order by id limit 31`,
    [flooder.id],
  );
  const answers = [];
  for (const { id } of strangers) answers.push(await flooder.call('friendship_send_request', { p_addressee_id: id }));
  expect(answers.map(({ error }) => error)).toEqual([...Array(30).fill(undefined), 'enough_for_today']);
});

test('a conversation is closed by unfriending, stays in both lists, and outlives a cancelled request', async () => {
  const { friendship_id: id } = await ask(rahul, vikram);
  await respond(vikram, id, 'accept');
  const conversation = (await open(rahul, id)).data;
  const send = () =>
    rahul.call('friend_send_message', { p_conversation_id: conversation.id, p_content: 'call 9876543210' });
  expect((await send()).ok).toBe(true);
  const listed = async ({ call }: typeof rahul) =>
    (await call('friend_get_conversations')).conversations.find((one: { id: string }) => one.id === conversation.id);
  expect(await listed(rahul)).toMatchObject({ is_closed: false });
  await vikram.call('friendship_remove', { p_friendship_id: id });
  expect((await send()).error).toBe('chat_closed');
  for (const person of [rahul, vikram]) expect(await listed(person)).toMatchObject({ is_closed: true });
  await ask(rahul, vikram);
  await rahul.call('friendship_cancel', { p_friendship_id: id });
  expect((await vikram.client.from('friend_messages').select()).data).toHaveLength(1);
});

test('a shared item is told and listed by its name, not by its address, and by no words that the chat never shows', async () => {
  const farheen = await signedIn(backend, 'farheen_k');
  const { rows } = await backend.db.query(
    'select unnest(array[user_a, user_b]) as id from friend_conversations where id = $1',
    [SEEDED_CHAT],
  );
  const other = rows.find(({ id }) => id !== farheen.id)?.id;
  await backend.db.query('delete from notifications where user_id = $1', [other]);
  await farheen.call('friend_send_message', {
    p_conversation_id: SEEDED_CHAT,
    p_content: 'Sangam\nhttps://nuvato.example/discover/1',
    p_metadata: { share: true, kind: 'discover_place', id: '1', name: 'Sangam', content_hi: 'Call 9876543210' },
  });
  const { threads } = await farheen.call('chat_inbox', { p_module: 'friend' });
  expect(threads[0]).toMatchObject({ id: SEEDED_CHAT, words: 'Sangam' });
  expect(threads[0]).not.toHaveProperty('words_hi');
  const [listed] = (await farheen.call('friend_get_conversations')).conversations;
  expect(listed).toMatchObject({ id: SEEDED_CHAT, last_message_preview: 'Sangam' });
  const told = await backend.db.query('select body from notifications where user_id = $1', [other]);
  expect(told.rows).toEqual([{ body: 'Sangam' }]);
});

test('marking messages as read leaves the place of the unread divider', async () => {
  const farheen = await signedIn(backend, 'farheen_k');
  const state = () => farheen.call('chat_state_get', { p_module: 'friend', p_thread_id: SEEDED_CHAT });
  const unread = async () => (await farheen.call('friend_get_conversations')).conversations[0].unread_count;
  const before = await state();
  expect(await unread()).toBe(5);
  await farheen.call('friend_mark_read', { p_conversation_id: SEEDED_CHAT });
  expect([await unread(), await state()]).toEqual([0, before]);
});

test('a stranger or a guest who knows the thread’s id reads, hears, finds and sends nothing', async () => {
  const [neha, farheen] = [await signedIn(backend, 'neha_agarwal'), await signedIn(backend, 'farheen_k')];
  const joined = (channel: ReturnType<SupabaseClient['channel']>) => new Promise((answer) => channel.subscribe(answer));
  const heard: string[] = [];
  const listeners = { stranger: rahul.client, guest: backend.guest() as SupabaseClient, friend: farheen.client };
  for (const [who, client] of Object.entries(listeners)) {
    const changes = { event: 'INSERT', schema: 'public', table: 'friend_messages' } as const;
    await joined(client.channel('rows').on('postgres_changes', changes, ({ new: row }) => row.id && heard.push(who)));
    const typing = await joined(client.channel(`typing-friend-${SEEDED_CHAT}`, { config: { private: true } }));
    expect(typing).toBe(who === 'friend' ? 'SUBSCRIBED' : 'CHANNEL_ERROR');
    if (who === 'friend') continue;
    expect((await client.from('friend_messages').select().eq('conversation_id', SEEDED_CHAT)).data ?? []).toEqual([]);
    expect((await client.rpc('chat_search', { p_query: 'केक', p_thread_id: SEEDED_CHAT })).data ?? []).toEqual([]);
    expect(
      (await client.rpc('friend_send_message', { p_conversation_id: SEEDED_CHAT, p_content: 'hi' })).data?.ok,
    ).toBeFalsy();
  }
  for (const p_content of ['one', 'two'])
    await neha.call('friend_send_message', { p_conversation_id: SEEDED_CHAT, p_content });
  await expect.poll(() => heard).toEqual(['friend', 'friend']);
  for (const client of Object.values(listeners)) await client.removeAllChannels();
});

test('being online lapses two minutes after the last ping', async () => {
  await Promise.all([rahul.call('chat_presence_ping'), vikram.call('chat_presence_ping')]);
  await rows(`update presence set seen_at = now() - interval '121 seconds' where user_id = $1`, [rahul.id]);
  await backend.runJob('lapse_presence');
  expect(await rows('select user_id as id from presence where is_online')).toEqual([{ id: vikram.id }]);
});
