/*
 * Exercises chat against a local backend with seeded data: messages, attachments, thread state,
 * live channels, and the wording and checks around sending. The tests share one signed-in client
 * and mostly one friend thread, and what they write stays. Their order therefore matters, above
 * all for the exact counts in the first one.
 */
import '@/design/texts/market/refusals';
import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';

const backend = await appBackend();
// Set before the chat modules are imported, so that it is there for anything that reads it while
// loading.
process.env.EXPO_PUBLIC_CHAT_SALT = 'A_SALT_FOR_THIS_TEST_ONLY';
const { supabase } = await import('../../supabase');
const { realtimeManager } = await import('../../chat/realtimeManager');
const { quickHeuristic } = await import('../../chatModeration');
const service = await import('./chatService');
const actions = await import('./chatActions');
const threads = await import('./chatThreads');
const friendChat = await import('./friendChat');

/**
 * Builds the fixed ids of the seed: 1 becomes 38000000-0000-4000-8000-000000000001.
 */
const seeded = (n: number) => `38000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const thread = { module: 'friend', threadId: seeded(1) } as const;

beforeAll(() => supabase.auth.signInWithPassword({ email: 'farheen_k@nuvato.test', password: PASSWORD }));
afterAll(async () => {
  // Live channels are closed before the backend that they are connected to.
  realtimeManager.destroyAll();
  await backend.close();
});

test('messages are paged, counted, marked and sent', async () => {
  // The 30 here and the 5 unread below are properties of the seeded thread. Later tests add
  // messages to it, so this test has to come first.
  expect(await service.loadMessages({ ...thread, offset: 100 })).toHaveLength(30);
  expect(await service.getUnreadCount(thread)).toBe(5);
  await service.markRead(thread);
  expect(await service.getUnreadCount(thread)).toBe(0);
  // The caller claims encryption, yet the stored message must say false: the flag describes what
  // was stored, not what was asked. The reply id moves from the metadata to a field of its own,
  // and the text is trimmed.
  const metadata = { encrypted: true, reply_to_id: seeded(1130) };
  expect(await service.sendMessage({ ...thread, content: ' ज़रूर ', metadata })).toMatchObject({
    content: 'ज़रूर',
    reply_to_id: seeded(1130),
    metadata: { encrypted: false },
  });
  await expect(service.sendMessage({ ...thread, content: '  ' })).rejects.toThrow('empty_message');
  // The text is fine here, so the refusal comes from the thread, which this person does not belong
  // to.
  await expect(service.sendMessage({ ...thread, threadId: seeded(99), content: 'hi' })).rejects.toThrow(
    'not_participant',
  );
});

test('a card that the clock has written, which has no sender, is counted and marked as read too', async () => {
  // Makes the signed-in person the buyer of the first offer and clears its messages, so that the
  // card inserted next is the only thing to count. Postgres runs the delete although the final
  // select does not read from it.
  const { rows } = await backend.db.query(
    `with offer as (
       update marketplace_offers set buyer_id = (select id from profiles where handle = 'farheen_k')
       where id = (select id from marketplace_offers order by id limit 1) returning id
     ), earlier as (delete from marketplace_messages where offer_id in (select id from offer))
     select id from offer`,
  );
  const deal = { module: 'marketplace', threadId: rows[0]?.id as string } as const;
  // No sender is given. In SQL, comparing null with the reader's id is neither true nor false, so
  // a plain "not sent by me" condition would skip this row.
  await backend.db.query(`insert into marketplace_messages (offer_id, kind) values ($1, 'cancel')`, [deal.threadId]);
  expect(await service.getUnreadCount(deal)).toBe(1);
  await service.markRead(deal);
  expect(await service.getUnreadCount(deal)).toBe(0);
});

test('a message that was once stored encrypted is read as it was written', async () => {
  const { encrypt, generateChatKey } = await import('../../chat/chatCrypto');
  // Encrypted by hand with the thread's own key, because sendMessage stores plain text.
  const stored = encrypt('कल सुबह', generateChatKey(thread.threadId));
  // The flag in the metadata is set together with the content, as the row has to look like one
  // that was stored encrypted.
  await backend.db.query(`update friend_messages set content = $1, metadata = '{"encrypted": true}' where id = $2`, [
    stored,
    seeded(1130),
  ]);
  const texts = (await service.loadMessages(thread)).map(({ content }) => content);
  expect(texts).toContain('कल सुबह');
  expect(texts).not.toContain(stored);
});

// Bytes and a file given by its uri end up in different stores, which the address shows. The file
// name has Hindi letters and a space, so both ways must cope with a name that is not plain ASCII.
test.each([
  ['bytes', new Uint8Array(readFileSync('assets/icon.png')), '/files/'],
  ['a file on the phone', { uri: URL.createObjectURL(new Blob(['abc'])), type: 'image/png' }, '/storage/'],
])('an attachment given as %s is stored and can be sent', async (_what, file, store) => {
  const mediaUrl = await service.uploadChatMedia({ ...thread, file, fileName: 'मेरा केक.png' });
  expect(mediaUrl).toContain(store);
  // A photo goes out without any text, although a text message of mere spaces is refused. The
  // address from the upload must come back unchanged.
  expect(await service.sendMessage({ ...thread, messageType: 'photo', mediaUrl })).toMatchObject({
    media_url: mediaUrl,
  });
});

test('two first openings make one conversation', async () => {
  // Both calls start before either has an answer, so each may find no conversation yet. They must
  // still end up with the same one.
  const [one, other] = await Promise.all([1, 2].map(() => friendChat.ensureFriendConversation(seeded(13))));
  expect(one).toEqual(other);
});

test('each change of a thread’s state leaves the rest, and notes come and go', async () => {
  await threads.pinMessage('friend', thread.threadId, seeded(1001));
  await threads.muteThread('friend', thread.threadId, true);
  // Muting came after pinning, so this shows that it did not wipe the pin. Unpinning is then
  // checked the other way round, against the mute.
  expect(await threads.getThreadState(thread)).toMatchObject({ muted: true, pinned_message_id: seeded(1001) });
  await threads.unpinMessage('friend', thread.threadId);
  expect(await threads.getThreadState(thread)).toMatchObject({ muted: true, pinned_message_id: null });

  await threads.addNote({ ...thread, title: 'दाम', messageId: seeded(1039) });
  const [note] = await threads.listNotes(thread);
  // An exact 1, then 0 after deleting, also relies on the thread having no notes to begin with.
  expect(await threads.countNotes(thread)).toBe(1);
  await threads.deleteNote(note?.id as string);
  expect(await threads.countNotes(thread)).toBe(0);
});

test('a channel is shared, closed by who opened it, and can be opened again at once', async () => {
  const heard: string[] = [];
  let joins = 0;
  // Adds a listener that records its name with each message and counts joins, and returns the
  // function that releases it.
  const listen = (name: string) =>
    realtimeManager.subscribeMessages(
      'friend',
      thread.threadId,
      'friend_messages',
      'conversation_id',
      (row) => heard.push(`${name} ${row.content}`),
      null,
      null,
      () => joins++,
    );
  const release = listen('first');
  listen('second');
  // Each listener hears of the join, hence two, although the next line finds a single channel
  // behind them.
  await expect.poll(() => joins).toBe(2);
  expect(supabase.getChannels()).toHaveLength(1);
  await service.sendMessage({ ...thread, content: 'a' });
  await expect.poll(() => heard).toEqual(['first a', 'second a']);

  // The first listener opened the channel, so its release closes it for the second as well. The
  // third subscribes straight away, while the old channel may still be closing, and must get a
  // working one.
  release();
  listen('third');
  // Leaving and joining again can take longer than the usual wait.
  await expect.poll(() => joins, { timeout: 10_000 }).toBe(3);
  await service.sendMessage({ ...thread, content: 'b' });
  // There is no 'second b': a listener on a channel that its opener closed is not carried over to
  // the new one.
  await expect.poll(() => heard).toEqual(['first a', 'second a', 'third b']);
});

test('typing reaches the friend', async () => {
  const neha = await backend.as('neha_agarwal@nuvato.test');
  const signals: unknown[] = [];
  // The topic has to match the one that sendTyping uses for this thread, or nothing would arrive.
  const channel = neha.channel(`typing-friend-${thread.threadId}`, { config: { private: true } });
  // Waits for the subscription to report back before anything is sent, since a broadcast is not
  // kept for those who join later.
  await new Promise((joined) =>
    channel.on('broadcast', { event: 'typing' }, ({ payload }) => signals.push(payload)).subscribe(joined),
  );
  await realtimeManager.sendTyping('friend', thread.threadId, true, 'me');
  await expect.poll(() => signals).toEqual([{ userId: 'me', typing: true }]);
  // This channel belongs to the friend's own client, which the clean-up at the end does not reach
  // through realtimeManager.
  await neha.removeAllChannels();
});

// Some codes have a sentence of their own. For offer_closed the text after the colon is shown,
// while account_banned ignores it. Technical messages, and codes without a sentence for sending,
// fall back to the general one, so a column name does not reach the reader.
test.each([
  ['slow_mode', /temporarily limited/],
  ['offer_closed: This offer is closed.', /^This offer is closed\.$/],
  ['column sender_id is missing', /^Something went wrong/],
  ['edit_window_passed', /^Something went wrong/],
  ['account_banned: Not now.', /^Your account can't do this/],
  ['listing_locked', /^Unlock this listing first/],
  ['mime type application/msword is not supported', /^This kind of file can't be added/],
  ['The object exceeded the maximum allowed size', /^This file is too large/],
])('a send that fails with “%s” reads %s', (message, sentence) => {
  expect(actions.friendlySendError(new Error(message))).toMatch(sentence);
});

test.each([
  [0.5, 'last seen just now'],
  [59, 'last seen 59m ago'],
  [60, 'last seen 1h ago'],
])('somebody seen %s minutes ago is “%s”', (minutes, label) => {
  // The time is taken inside the test, so only moments pass before the label is made: 59 minutes
  // stays below the hour, and 60 is already past it.
  expect(threads.presenceLabel({ last_seen_at: new Date(Date.now() - minutes * 60_000).toISOString() })).toBe(label);
});

// Dots, spaces and hyphens inside a word do not hide it, but 'rabitch' passes because the match is
// not at a word's start. Profanity is reported before a phone number, and a phone number before an
// email address. Two spaces inside a number keep it from matching, and me@upi has no dot after the
// @, so it is not taken for an email address.
test.each([
  ['f.u c-k 9876543210', 'profanity'],
  ['अरे, चूतिया', 'profanity'],
  ['rabitch', undefined],
  ['a@b.in 98765 43210', 'phone_share'],
  ['98765  43210', undefined],
  ['me@mail.in', 'email_share'],
  ['me@upi', undefined],
])('the local check of “%s” finds %s', (text, reason) => {
  expect(quickHeuristic(text).reason).toBe(reason);
});
