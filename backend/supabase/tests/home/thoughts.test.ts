/*
 * Tests the city's short posts with their comments, likes, shares and reports, as seen by people
 * of different standing. Posts are made through the same functions that the app's users call, then
 * looked up in the feeds of others, since who sees what is the main question. Before each test the
 * posts are deleted and the pause between posts is set to 0; tests about that pause set their own.
 */
import { beforeEach, expect, test } from 'vitest';
import { homeBackend } from './support';

const { call, sql, idOf } = homeBackend();
/**
 * The least an accepted anonymous post needs: the flag, the agreement and its version. Cases below
 * break one part at a time.
 */
const ANONYMOUS = { p_is_anonymous: true, p_ack: true, p_ack_version: 'v1' };
type Listed = { id: string; [field: string]: unknown }[];

const post = (who: string, more: object = {}) =>
  call(who, 'social_post_create', { p_body: 'नमस्ते', p_city_id: 'prayagraj', ...more });
const feed = async (who: string) =>
  (await call<{ posts: Listed }>(who, 'social_feed_get', { p_city_id: 'prayagraj', p_limit: 50 })).posts;
/**
 * Undefined when the viewer's feed doesn't have the post, which is how the tests check that it is
 * hidden.
 */
const card = async (who: string, id: string) => (await feed(who)).find((shown) => shown.id === id);
const comments = async (who: string, p_post_id: string) =>
  (await call<{ comments: Listed }>(who, 'social_comments_get', { p_post_id })).comments;
const setGap = (seconds: number) =>
  sql(`update app_config set value = $1 where key = 'social_post_gap_seconds'`, [seconds]);

beforeEach(async () => {
  await sql('delete from social_posts');
  await setGap(0);
});

// Each row gives the refusal, who posts and what differs from a valid post. A neighbourhood of
// another city is refused just like a missing one. Contacts are caught in disguise too: spaced
// digits, Devanagari digits, payment handles with blanks, a bare domain. The cast keeps the mapped
// rows typed as triples like the others.
test.each([
  ['not_authenticated', 'guest', {}],
  ['account_banned', 'amit_k_9', {}],
  ['no_city', 'new', {}],
  ['empty', 'resident', { p_body: ' \n ' }],
  ['too_long', 'resident', { p_body: '😀'.repeat(141) }],
  ['bad_kind', 'resident', { p_post_kind: 'poll' }],
  ['neighborhood_required', 'resident', { p_audience: 'neighborhood' }],
  ['neighborhood_required', 'resident', { p_audience: 'neighborhood', p_neighborhood_id: 'lucknow_hazratganj' }],
  ['ack_required', 'resident', { ...ANONYMOUS, p_ack: false }],
  ['anon_audience_not_allowed', 'resident', { ...ANONYMOUS, p_audience: 'friends' }],
  ...['98765 43210', '9 8 7 6 5   4 3 2 1 0', '९८७६५ ४३२१०', 'asha@okaxis', 'asha @ ybl', 'see example.com'].map(
    (p_body) => ['anon_no_contact', 'resident', { ...ANONYMOUS, p_body }] as [string, string, object],
  ),
])('a post is refused with %s (%s, %j)', async (error, who, more) => {
  expect(await post(who, more)).toMatchObject({ ok: false, error });
});

test('the limits hold for posts that are sent together', async () => {
  const errors = async (more: object) =>
    (await Promise.all([1, 2, 3, 4].map(() => post('resident', more)))).flatMap(({ error }) => error ?? []);
  // One refusal in four means three anonymous posts a day. The text has a rent and a number of
  // rooms, which mustn't be taken for a phone number.
  expect(await errors({ ...ANONYMOUS, p_body: 'किराया 4500 है, 2 कमरे' })).toEqual(['anon_daily_limit']);
  // An hour is more than the 600 seconds set next, so the earlier posts don't block the first of
  // the new four; it then blocks the other three.
  await sql(`update social_posts set created_at = created_at - interval '1 hour'`);
  await setGap(600);
  expect(await errors({})).toEqual(['too_fast', 'too_fast', 'too_fast']);
});

test('a post whose answer got lost is not made twice', async () => {
  // With this pause a second post would be refused as too fast. The same reply, id included, shows
  // that the key is looked up first.
  await setGap(600);
  const [first, again] = [await post('resident', { p_form_key: 'a' }), await post('resident', { p_form_key: 'a' })];
  expect(again).toEqual(first);
  expect(await post('resident', { p_form_key: 'a', p_body: 'Better words' })).toMatchObject({
    error: 'already_posted',
  });
  // A form key counts per author, so Farheen's "a" is a new post. That makes two in the feed, not
  // three or four.
  expect(await post('farheen_k', { p_form_key: 'a' })).toMatchObject({ ok: true });
  expect(await feed('guest')).toHaveLength(2);
});

// Columns are the audience, who must see the post and who mustn't. Friends-only shuts out even the
// admin.
test.each([
  [{}, ['guest', 'neha_agarwal', 'zoya_ansari', 'rahul_mishra'], []],
  [
    { p_audience: 'neighborhood', p_neighborhood_id: 'katra' },
    ['farheen_k', 'rahul_mishra'],
    ['guest', 'neha_agarwal'],
  ],
  [{ p_audience: 'friends' }, ['farheen_k', 'neha_agarwal'], ['guest', 'rahul_mishra', 'priya_pandey', 'admin']],
])('a post %j reaches %j, and its id is of no use to %j', async (audience, readers, strangers) => {
  const { id } = await post('farheen_k', audience);
  // Gives the strangers a real comment id to try as well.
  const comment = await call('farheen_k', 'social_comment_add', { p_post_id: id, p_body: 'और हाँ' });
  for (const who of readers) {
    expect(await card(who, id), who).toMatchObject({ author_name: 'Farheen Khan', comment_count: 1 });
    expect(await comments(who, id), who).toHaveLength(1);
  }
  for (const who of strangers) {
    expect(await card(who, id), who).toBeUndefined();
    const tries = await Promise.all([
      call(who, 'social_comments_get', { p_post_id: id }),
      call(who, 'social_comment_add', { p_post_id: id, p_body: 'x' }),
      call(who, 'social_post_toggle_like', { p_post_id: id }),
      call(who, 'social_post_share', { p_post_id: id }),
      call(who, 'social_post_report', { p_post_id: id, p_reason: 'spam' }),
      call(who, 'social_comment_toggle_like', { p_comment_id: comment.id }),
    ]);
    // Looks for anything but a plain false, so a reply without ok fails the test too.
    expect(
      tries.filter(({ ok }) => ok !== false),
      who,
    ).toEqual([]);
  }
});

test('an anonymous author is known to admins alone, and a block gives nothing away', async () => {
  const named = await post('resident');
  const hidden = await post('resident', ANONYMOUS);
  await call('resident', 'social_comment_add', { p_post_id: hidden.id, p_body: 'मेरा भी यही सवाल है' });
  // Three reports with two reasons: the admin's list below must name each reason once.
  for (const who of ['neha_agarwal', 'zoya_ansari', 'rahul_mishra'])
    await call(who, 'social_post_report', {
      p_post_id: hidden.id,
      p_reason: who === 'neha_agarwal' ? 'abuse' : 'spam',
    });
  const nobody = { author_id: null, author_name: null, author_avatar: null, author_verification: 0 };
  // The author's own card is as blank as anybody's, and a moderator learns no more than a guest.
  for (const who of ['guest', 'resident', 'moderator']) expect(await card(who, hidden.id)).toMatchObject(nobody);
  expect(await call('moderator', 'social_admin_list')).toEqual({ ok: false, error: 'admins_only' });
  // The admin's search finds the post by the real name of its hidden author.
  expect(await call('admin', 'social_admin_list', { p_anon_only: true, p_search: 'asha' })).toMatchObject({
    posts: [{ id: hidden.id, author_name: 'Asha Tripathi', ack_version: 'v1', reported_for: ['abuse', 'spam'] }],
    counts: { active: 1 },
  });

  await call('juhi_singh', 'chat_block_user', { p_other: await idOf('resident') });
  // The named post disappears for Juhi but the anonymous one stays, for its absence would tell her
  // who wrote it. The blocked person's comment, which has a name, is gone.
  expect((await feed('juhi_singh')).map(({ id }) => id)).toEqual([hidden.id]);
  expect(await comments('juhi_singh', hidden.id)).toEqual([]);
  expect((await feed('guest')).map(({ id }) => id)).toEqual([hidden.id, named.id]);
});

test('a visitor stays one after moving in', async () => {
  const { id } = await post('tariq_mod');
  // The relation is fixed when the post is made, so a later change of home doesn't rewrite it.
  await sql(`update profiles set home_city_id = 'prayagraj' where handle = 'tariq_mod'`);
  expect(await card('guest', id)).toMatchObject({ poster_relation: 'visitor' });
});

test('a reply hangs under a top-level comment of the same post', async () => {
  const [one, other] = [await post('resident'), await post('resident')];
  const add = (p_post_id: string, p_parent_id?: string) =>
    call('tanya_m', 'social_comment_add', { p_post_id, p_body: 'हाँ', p_parent_id });
  const top = await add(one.id);
  const reply = await add(one.id, top.id);
  // Replies go one level deep: a reply can't be a parent, nor can a comment under another post.
  expect(await add(one.id, reply.id)).toMatchObject({ ok: false });
  expect(await add(other.id, top.id)).toMatchObject({ ok: false });
  await call('resident', 'social_comment_toggle_like', { p_comment_id: reply.id });
  expect(await comments('resident', one.id)).toMatchObject([
    { id: top.id, parent_id: null, like_count: 0 },
    { id: reply.id, parent_id: top.id, like_count: 1, liked_by_me: true },
  ]);
});

test('a person counts once, reports remove nothing, and only what admins decide is told', async () => {
  const { id: p_post_id } = await post('nitin_khare');
  // The inner select works while there is one post in the table, as here. The last minute leaves
  // out the seed's notifications.
  const told = () =>
    sql(
      `select title, action_data from notifications where user_id = (select author_id from social_posts) and created_at > now() - interval '1 minute' order by created_at`,
    );
  // Tanya acts twice. Her second like takes back the first, leaving Usha's: 1. Shares and reports
  // count people: 2 each, not 3.
  await Promise.all(
    ['tanya_m', 'tanya_m', 'usha_rani'].flatMap((who) => [
      call(who, 'social_post_toggle_like', { p_post_id }),
      call(who, 'social_post_share', { p_post_id }),
      call(who, 'social_post_report', { p_post_id, p_reason: 'spam' }),
    ]),
  );
  expect(await call('admin', 'social_admin_post_detail', { p_post_id })).toMatchObject({
    detail: {
      post: { status: 'active', like_count: 1, share_count: 2, report_count: 2 },
      likers: [{ name: 'Usha Rani' }],
    },
  });
  // Likes, shares and reports send the author nothing, and two reports leave the post active.
  expect(await told()).toEqual([]);

  // Removing it twice must send one notice, as the list at the end shows. Until it is restored,
  // the author's own feed lacks it too.
  for (const _ of [1, 2]) await call('admin', 'social_admin_remove_post', { p_post_id, p_reason: 'Spam' });
  expect(await feed('nitin_khare')).toEqual([]);
  await call('admin', 'social_admin_restore_post', { p_post_id });
  expect(await feed('guest')).toHaveLength(1);
  const action_data = { screen: 'Feed' };
  expect(await told()).toEqual([
    { title: 'A post of yours was removed', action_data },
    { title: 'Your post is back', action_data },
  ]);
});
