import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { type Person, signedIn } from '../chat/people';

let backend: TestBackend;
let asker: Person;
let neighbour: Person;
beforeAll(async () => {
  backend = await testBackend();
  asker = await signedIn(backend, 'rahul_mishra');
  neighbour = await signedIn(backend, 'ritu_saxena');
  await rows('update event_categories set unlock_fee_nc = 0');
});
afterAll(() => backend.close());
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;

/** Something of somebody else that can be commented on, and its owner. */
async function find(what: string) {
  const [found] = await rows(
    `select thing.id, handle from ${what} as thing (id, owner_id) join profiles on profiles.id = owner_id
     where handle not in ('rahul_mishra', 'ritu_saxena') and not is_banned order by 1 limit 1`,
  );
  return { id: String(found?.id), owner: await signedIn(backend, String(found?.handle)) };
}
type Write = (who: Person, id: string, words: string, parentId?: string) => Promise<unknown>;
const KINDS: [string, string, string, Write][] = [
  [
    'an anonymous question on Home',
    `(select id, author_id from social_posts where is_anonymous and status = 'active' and audience = 'city')`,
    '/thoughts/',
    async (who, p_post_id, p_body, p_parent_id) =>
      (await who.call('social_comment_add', { p_post_id, p_body, p_parent_id })).id,
  ],
  [
    'an event',
    `(select id, pioneer_id from city_events where status = 'live' and last_occurrence_end > now() and not is_pulled)`,
    '/events/',
    async (who, p_event_id, p_body, p_parent_id) => {
      await who.call('event_unlock_contact', { p_event_id });
      return (await who.call('event_add_comment', { p_event_id, p_body, p_parent_id })).comment_id;
    },
  ],
  [
    'a listing',
    '(select id, seller_id from market_listings where is_active)',
    '/marketplace/',
    (who, p_listing_id, p_text, p_parent_id) =>
      who.call('marketplace_add_comment', { p_listing_id, p_text, p_parent_id }),
  ],
  [
    'a rental',
    '(select id, owner_id from rental_listings where is_live)',
    '/rentals/',
    async (who, rental_id, text) =>
      (await who.client.from('rental_comments').insert({ rental_id, user_id: who.id, text })).error,
  ],
];

test.each(KINDS)('who posted %s hears of a question, and who asked of the answer', async (_, things, path, write) => {
  const { id, owner } = await find(things);
  const told = () =>
    rows('select user_id, type from notifications where deep_link = $1 order by created_at, user_id', [path + id]);
  await rows('delete from notifications where deep_link = $1', [path + id]);
  await rows('delete from rental_comments');
  const question = await write(asker, id, 'Is there water in the morning?');
  expect(await told()).toEqual([{ user_id: owner.id, type: 'comment_new' }]);
  const ofQuestion = typeof question === 'string' ? question : undefined;
  await write(owner, id, 'Yes, until nine.', ofQuestion);
  expect((await told()).slice(1)).toEqual([{ user_id: asker.id, type: 'comment_reply' }]);
  await write(neighbour, id, 'And in the evening?');
  await write(owner, id, 'From six.');
  const later = (await told()).slice(2);
  expect(later).toContainEqual({ user_id: owner.id, type: 'comment_new' });
  expect(later.filter(({ user_id }) => user_id === asker.id)).toEqual([]);
  // Nobody makes up what a notice says.
  expect(JSON.stringify(await rows('select title, body, translations from notifications'))).not.toContain('until nine');
});

test('36 comments ring twice, stand in the inbox once, and are read when the thread was open', async () => {
  const [thought] = await rows(
    `select post.id, handle from social_posts as post join profiles on profiles.id = author_id
     where status = 'active' and audience = 'city' and not is_admin order by 1 limit 1`,
  );
  const author = await signedIn(backend, String(thought?.handle));
  const link = `/thoughts/${thought?.id}`;
  const writers = (
    await rows(
      `select handle from profiles where id <> $1 and not (is_admin or is_banned or is_deleted) and exists (
      select from auth.users where users.id = profiles.id and email = handle || '@nuvato.test') order by handle limit 3`,
      [author.id],
    )
  ).map(({ handle }) => signedIn(backend, String(handle)));
  await rows('truncate push_queue, push_tokens, mailbox.pushes');
  await rows('delete from notifications');
  await rows(`insert into push_tokens values ('ExponentPushToken[phone-of-the-author]', $1)`, [author.id]);
  for (let n = 0; n < 12; n++)
    for (const writer of writers) {
      await (await writer).call('social_comment_add', { p_post_id: thought?.id, p_body: `Answer ${n}` });
      await backend.runJob('send-push');
    }
  await rows(
    `update push_queue set next_try_at = now() where ended_at is null and next_try_at < now() + interval '11 minutes'`,
  );
  await backend.runJob('send-push');
  expect(await backend.pushes()).toHaveLength(2);
  const listed = async () => (await author.call('notifications_list')).map((row: { is_read: boolean }) => row.is_read);
  expect([await listed(), await author.call('notifications_unread_count')]).toEqual([[false], 1]);
  expect(await author.call('notifications_mark_opened', { p_links: [link] })).toBe(0);
  expect(await listed()).toEqual([true]);
});

test('a block doesn’t tell whose an anonymous question is', async () => {
  const { id, owner } = await find(
    `(select id, author_id from social_posts where is_anonymous and status = 'active' and audience = 'city')`,
  );
  await rows('delete from notifications');
  await rows('insert into chat_blocks values ($1, $2)', [owner.id, asker.id]);
  expect(await asker.call('social_comment_add', { p_post_id: id, p_body: 'Try the one in Katra.' })).toMatchObject({
    ok: true,
  });
  expect(await rows('select from notifications where user_id = $1', [owner.id])).toEqual([]);
});
