/*
 * Tests the merged review queue: first the ordering alone, then voting, statistics and a failing
 * source against a local backend. The tests share one database and one client, so their order
 * matters: the second signs in, and the last renames a database function without putting the name
 * back.
 */
import { afterAll, expect, test } from 'vitest';
import { PASSWORD } from '../../../../backend/local/testing';
import { appBackend } from '../../testing';

const backend = await appBackend();
/**
 * Imported dynamically so that it loads after `appBackend()` has finished; a static import would
 * be evaluated before that call.
 */
const { supabase } = await import('../../supabase');
const { castUnifiedReviewVote, fetchUnifiedReviewQueue, getUnifiedReviewStats, interleave } = await import(
  './reviewQueue'
);
afterAll(() => backend.close());

test('urgent events come first, then events and places take turns', () => {
  const named = (urgencies: Record<string, string>) =>
    Object.entries(urgencies).map(([name, urgency]) => ({ name, urgency }));
  // U1 and U3 weigh 3 and U2 weighs 2, while 'unheard of' weighs 0 and leaves E2 among the
  // ordinary events. The turns are then E1 P1, E2 P2, and P3 alone.
  const events = named({ E1: 'normal', U1: 'emergency', U2: 'priority', U3: 'emergency', E2: 'unheard of' });
  const places = named({ P1: 'normal', P2: 'normal', P3: 'normal' });
  expect(
    interleave(events, places)
      .map(({ name }) => name)
      .join(' '),
  ).toBe('U1 U3 U2 E1 P1 E2 P2 P3');
});

test('a vote on either kind counts once, takes the item out of the queue, and is not wrong while it waits', async () => {
  await supabase.auth.signInWithPassword({ email: 'moderator@nuvato.test', password: PASSWORD });
  const before = await getUnifiedReviewStats();
  for (const module of ['event', 'discover'] as const) {
    const queue = async () =>
      (await fetchUnifiedReviewQueue({ cityId: 'prayagraj' })).items
        .filter((item) => item.module === module)
        .map(({ id }) => id);
    const [id = ''] = await queue();
    expect(await castUnifiedReviewVote({ module, id, vote: 'unsure' })).toMatchObject({ ok: true });
    expect(await castUnifiedReviewVote({ module, id, vote: 'approve' })).toMatchObject({ ok: false });
    expect(await queue()).not.toContain(id);
  }
  // One vote per module was accepted, hence 2 more; `decided` and `accuracy` stay as they were
  // while both votes wait for an outcome.
  expect(await getUnifiedReviewStats()).toEqual({
    ...before,
    total: before.total + 2,
    monthTotal: before.monthTotal + 2,
  });
  // Settles one waiting vote as right, directly in the database, so `decided` grows by exactly
  // one.
  await backend.db.query(`update item_reviews set was_correct = true where id = (
    select item_reviews.id from item_reviews join auth.users on users.id = reviewer_id
    where email = 'moderator@nuvato.test' and kind = 'item' and was_correct is null limit 1
  )`);
  expect(await getUnifiedReviewStats()).toMatchObject({ decided: before.decided + 1, accuracy: 100 });
});

test('places still come when the events fail', async () => {
  await backend.db.query('alter function event_get_review_queue rename to hidden_for_now');
  const { items, errors } = await fetchUnifiedReviewQueue({ cityId: 'prayagraj' });
  expect([errors, new Set(items.map(({ module }) => module))]).toEqual([['event'], new Set(['discover'])]);
});
