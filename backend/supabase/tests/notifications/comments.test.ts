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
