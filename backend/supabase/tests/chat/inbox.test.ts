import { afterAll, beforeAll, expect, test } from 'vitest';
import { inboxThread } from '../../../../src/chat/inbox/inboxThread';
import { INBOX_SOURCES } from '../../../../src/chat/inbox/sources';
import { setModLang } from '../../../../src/design/language/language';
import type { ListedThread, ListedThreads } from '../../../../src/lib/api/chat/inbox';
import { type TestBackend, testBackend } from '../../../local/testing';
import { type Person, signedIn } from './people';

let backend: TestBackend;
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;
const inbox = (who: Person, part = {}): Promise<ListedThreads> => who.call('chat_inbox', { p_limit: 1000, ...part });
const listed = async (who: Person, id?: string, part = {}): Promise<ListedThread | undefined> =>
  (await inbox(who, part)).threads.find((thread) => thread.id === id);

const RENTAL = '46000000-0000-4000-9000-00000000000';
const OFFER = '48000000-0000-4000-8001-00000000000';
const TALK = '52000000-0000-4000-8000-000000000201';
const FRIENDS = '38000000-0000-4000-8000-000000000002';

beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

test('of a chat that somebody may not read yet the inbox tells what it is about, and no more', async () => {
  const owner = await signedIn(backend, 'vikram_singh');
  expect(await listed(owner, `${RENTAL}1`)).toMatchObject({ name: 'Swati Bajpai', unread: 2, may_read: true });
  await rows('update profiles set verification_level = 1 where id = $1', [owner.id]);
  const locked = await listed(owner, `${RENTAL}1`);
  expect(locked).toMatchObject({ may_read: false, unread: 0, topic: expect.any(String), facts: { level_to_read: 2 } });
  for (const kept of ['name', 'words', 'partner_id', 'avatar_url']) expect(locked).not.toHaveProperty(kept);
  expect((await inbox(owner)).unread.rental).toBe(0);
});

test('archived chats are a list of their own, and neither they nor deleted messages count as unread', async () => {
  const employer = await signedIn(backend, 'aisha_rizvi');
  const unread = async () => (await inbox(employer)).unread.hire as number;
  const before = await unread();
  await rows(`update hire_messages set deleted_at = now() where conversation_id = $1 and not is_read`, [TALK]);
  expect(await unread()).toBe(before - 1);
  await rows('update hire_messages set deleted_at = null where conversation_id = $1', [TALK]);
  await employer.call('chat_state_set', { p_module: 'hire', p_thread_id: TALK, p_archived: true });
  expect([await unread(), await listed(employer, TALK)]).toEqual([before - 1, undefined]);
  expect(await listed(employer, TALK, { p_archived: true })).toMatchObject({ unread: 1, archived: true });
});

test('all questions that have led to no offer share a row, without marks', async () => {
  const buyer = await signedIn(backend, 'ritu_saxena');
  await rows(
    `insert into market_enquiries (listing_id, buyer_id)
     select id, $1 from market_listings where seller_id <> $1 order by id desc limit 2`,
    [buyer.id],
  );
  await rows(
    `insert into marketplace_messages (enquiry_id, sender_id, message_text)
     select id, $1, 'Which size?' from market_enquiries as asked
     where buyer_id = $1 and not exists (select from marketplace_offers where listing_id = asked.listing_id)`,
    [buyer.id],
  );
  const questions = async () => (await inbox(buyer, { p_module: 'marketplace' })).threads.filter(({ id }) => !id);
  expect(await questions()).toMatchObject([{ words: 'Which size?', unread: 1 }]);
  await rows('update marketplace_messages set message_text = null, deleted_at = now() where offer_id is null');
  expect(await questions()).toEqual([]);
});

test('an offer that has ended is listed by the last words, and without any by how it ended', async () => {
  const [buyer, seller] = [await signedIn(backend, 'neha_agarwal'), await signedIn(backend, 'thomas_dsouza')];
  const [thing] = await rows(
    `select id as p_listing_id from market_listings as thing where seller_id = $1 and status = 'active' and is_negotiable
       and not exists (select from market_enquiries where listing_id = thing.id and buyer_id = $2)`,
    [seller.id, buyer.id],
  );
  await buyer.call('marketplace_unlock_chat', thing);
  const offer = () => buyer.call('marketplace_offer_from_chat', { ...thing, p_offered_price: 40 });
  const shown = async (p_offer_id: string) => {
    const thread = (await listed(seller, p_offer_id)) as ListedThread;
    return ['en', 'hi'].map((lang) => {
      setModLang(lang);
      return inboxThread(thread, INBOX_SOURCES.marketplace, lang)._preview;
    });
  };

  const first = await offer();
  expect(await shown(first)).toEqual(['Offer opened', 'ऑफ़र बना']);
  await seller.call('marketplace_decline_offer', { p_offer_id: first });
  expect(await shown(first)).toEqual(['Offer declined', 'ऑफ़र अस्वीकार']);
  const next = await offer();
  await rows('update marketplace_offers set expires_at = now() where id = $1', [next]);
  await backend.runJob('expire_market_offers');
  expect(await shown(next)).toEqual(['Offer expired', 'ऑफ़र का समय खत्म']);

  const said = await buyer.call('marketplace_send_listing_message', { ...thing, p_message_text: 'And for 50?' });
  const last = await offer();
  await seller.call('marketplace_decline_offer', { p_offer_id: last });
  expect(await shown(last)).toEqual(['And for 50?', 'And for 50?']);
  await buyer.call('chat_delete_message', { p_module: 'enquiry', p_message_id: said.id });
  expect(await shown(last)).toEqual(['Offer declined', 'ऑफ़र अस्वीकार']);
});

test.each([
  ['a rental that waits', 'rental', `${RENTAL}1`, ['swati_bajpai', 'vikram_singh'], [true, true]],
  ['a rental that was cancelled', 'rental', `${RENTAL}9`, ['swati_bajpai', 'vikram_singh'], [false, false]],
  ['an offer that waits', 'marketplace', `${OFFER}1`, ['ritu_saxena', 'thomas_dsouza'], [true, true]],
  ['an offer that was declined', 'marketplace', `${OFFER}5`, ['ritu_saxena', 'thomas_dsouza'], [false, false]],
  ['a talk with a worker', 'hire', TALK, ['aisha_rizvi', 'suresh_gaud'], [true, false]],
  ['a talk that is over', 'hire', TALK, ['aisha_rizvi', 'suresh_gaud'], [true, true]],
  ['a friend', 'friend', FRIENDS, ['farheen_k', 'zoya_ansari'], [true, true]],
  ['a former friend', 'friend', FRIENDS, ['farheen_k', 'zoya_ansari'], [false, false]],
])('without a message, who sees %s', async (what, kind, id, people, seen) => {
  await rows('delete from chat_thread_state');
  const [{ messages, thread_column }] = (await rows('select * from chat_kinds where kind = $1', [kind])) as [
    { messages: string; thread_column: string },
  ];
  await rows(`delete from ${messages} where ${thread_column} = $1`, [id]);
  if (what.endsWith('over'))
    await rows(`update hire_conversations set status = 'completed', closed_at = now() where id = $1`, [id]);
  if (what.includes('former'))
    await rows(
      `update friendships set status = 'declined' where id = (select friendship_id from friend_conversations where id = $1)`,
      [id],
    );
  const found = [];
  for (const handle of people) found.push((await listed(await signedIn(backend, handle), id)) !== undefined);
  expect(found).toEqual(seen);
});

test('a deal whose other account is gone keeps its row, without a name', async () => {
  const seller = await signedIn(backend, 'thomas_dsouza');
  await rows('update marketplace_offers set buyer_id = null where id = $1', [`${OFFER}2`]);
  const left = await listed(seller, `${OFFER}2`);
  expect(left).toMatchObject({ side: 'b', facts: { status: 'accepted' } });
  expect(left).not.toHaveProperty('name');
});

test('a shop with 600 offers has each of its 300 chats, whatever one of them is full of', async () => {
  const shop = await signedIn(backend, 'thomas_dsouza');
  await rows('truncate marketplace_offers, market_enquiries cascade');
  // 50 buyers have bargained twice about each of six things: of the second offers every third runs. The first is the oldest.
  await rows(
    `with pair as (
       select thing.id, buyer.id as buyer_id, row_number() over (order by thing.id, buyer.id) as n
       from (select id from market_listings where seller_id = $1 order by id limit 6) as thing,
         (select id from profiles where id <> $1 and not is_deleted order by id limit 50) as buyer
     ), asked as (
       insert into market_enquiries (listing_id, buyer_id) select id, buyer_id from pair
     )
     insert into marketplace_offers (listing_id, buyer_id, seller_id, offered_price_inr, status, created_at, ended_at)
     select
       id, buyer_id, $1, 90 + turn, case when turn = 1 then 'declined' when n % 3 = 1 then 'accepted' else 'cancelled' end,
       now() - interval '2 years' + turn * interval '100 days' + n * interval '1 hour', now() - interval '1 year'
     from pair, generate_series(1, 2) as turn`,
    [shop.id],
  );
  await rows(
    `insert into marketplace_messages (offer_id, sender_id, message_text, is_read, created_at)
     select id, buyer_id, 'Is it still there?', false, created_at from marketplace_offers where seller_id = $1`,
    [shop.id],
  );
  // The newest of each pair, and of those what runs.
  const latest = await rows(
    'select id, buyer_id, is_open from marketplace_offers where seller_id = $1 order by created_at desc limit 300',
    [shop.id],
  );
  const [busy, ...running] = latest.filter(({ is_open }) => is_open);
  await rows(
    `insert into marketplace_messages (offer_id, sender_id, message_text, is_read)
     select $1, $2, 'Hello?', false from generate_series(1, 500)`,
    [busy?.id, busy?.buyer_id],
  );

  const { threads, unread } = await inbox(shop, { p_module: 'marketplace' });
  const listed = threads.map(({ id }) => id);
  expect([running.length, listed.length, listed[0]]).toEqual([99, 300, busy?.id]);
  expect(latest.filter(({ id }) => !listed.includes(id))).toEqual([]);
  // What was said about a first offer is unread where the two talk on, and not where the second runs.
  expect(unread.marketplace).toBe(500 + 100 + 2 * 200);
  expect((await inbox(shop, { p_limit: null })).threads).toHaveLength(50);
});
