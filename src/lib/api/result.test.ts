/*
 * Checks that a failed read is reported as a failure and not as "there is none", and that a
 * refusal keeps its details. The tests share one backend: it is signed in to while connected and
 * then cut off. The concurrent reads rely on that cut, and the later tests choose for themselves
 * which requests are lost.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { appBackend } from '../testing';

const ID = '00000000-0000-4000-8000-000000000007';

let backend: Awaited<ReturnType<typeof appBackend>>;
// The sign-in has to come before the cut, since it needs an answer itself.
beforeAll(async () => {
  backend = await appBackend();
  const { supabase } = await import('../supabase');
  await supabase.auth.signInWithPassword({ email: 'resident@nuvato.test', password: 'nuvato-demo' });
  backend.cut();
});
afterAll(() => backend.close());

// A screen reads again what has failed. What answers "none" without a connection stays on it, and is untrue.
test.concurrent.each<[string, () => Promise<unknown>]>([
  ['my application for a job', async () => (await import('./jobs/applications')).v2GetMyApplicationForCard(ID)],
  ['who works on a job', async () => (await import('./jobs/applications')).v2GetEngagementsForCard(ID)],
  ['whether a job is rated', async () => (await import('./jobs/ratings')).v2GetEngagementRatingStatus(ID)],
  ['questions about a job', async () => (await import('./jobs/questions')).v2GetCardComments(ID)],
  ['my chats', async () => (await import('./chat/inbox')).listThreads({ limit: 50 })],
  ['a place’s doctors', async () => (await import('./discover')).fetchDoctorsForPlace({ placeId: ID })],
  [
    'whether a place is unlocked',
    async () => (await import('./discover')).checkPlaceUnlocked({ placeId: ID, userId: ID }),
  ],
  ['questions about an item', async () => (await import('./market/comments')).loadThreadedComments({ listingId: ID })],
  ['whether an event is unlocked', async () => (await import('./events/takingPart')).checkEventUnlock(ID)],
  ['the categories of events', async () => (await import('./events/eventLists')).listEventCategories()],
])('without a connection nobody is told that there is none: %s', async (_what, read) => {
  // Matching the message matters: a read that rejects for another reason, such as "Not
  // authenticated", would not pass.
  await expect(read()).rejects.toThrow(/fetch|network/i);
});

test('a stranger’s page waits for the friendship, or whoever has asked would be offered to accept', async () => {
  const { readPerson } = await import('@/profile/people/readPerson');
  // Names one request by its ending, so the failure expected below is that of the friendship
  // status.
  backend.cut((request) => request.endsWith('friendship_get_status'));
  await expect(readPerson(ID)).rejects.toThrow(/fetch|network/i);
});

test('an open chat learns of a block although the first answer was lost', async () => {
  const { blockStatus, blockUser } = await import('./chat/chatThreads');
  backend.mend();
  await blockUser(ID);
  let lost = 0;
  // `lost` grows only for matching requests: the first makes it 1 and is cut, the second makes it
  // 2 and gets through. The right answer therefore proves that `blockStatus` asked again.
  backend.cut((request) => request.endsWith('chat_block_status') && ++lost === 1);
  expect(await blockStatus(ID)).toEqual({ i_blocked: true, blocked_me: false });
});

// The number arrives as JSON text in `details` and must come out as a field of its own, beside
// `ok` and `error`.
test('a refusal that is handed on keeps the numbers that its sentence names', async () => {
  const { resultOf } = await import('./result');
  const error = { message: 'enough_stalls: You have 3.', code: 'PT400', details: '{"most": 3}' };
  expect(await resultOf(Promise.resolve({ data: null, error }))).toEqual({
    ok: false,
    error: 'enough_stalls: You have 3.',
    most: 3,
  });
});
