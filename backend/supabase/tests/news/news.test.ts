import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());

const person = (n: number) => `00000000-0000-4000-8000-${String(n).padStart(12, '0')}`;
const [ASHA, ADMIN] = [person(1), person(3)];
const NEIGHBOURS = [4, 5, 7, 8, 10].map(person);

const one = async (text: string, ...values: unknown[]) => (await backend.db.query(text, values)).rows[0];
const as = async (id: string) => backend.as((await one('select email from auth.users where id = $1', id))?.email);
const postRow = (id: string) => one('select * from city_news_posts where id = $1', id);

async function call(id: string, name: string, args: object) {
  const { data, error } = await (await as(id)).rpc(name as never, args as never);
  expect(error).toBeNull();
  return data as unknown as Record<string, unknown>;
}

const WORDS = {
  p_city_id: 'prayagraj',
  p_title: 'No water',
  p_description: 'Since dawn',
  p_tag: 'a',
  p_category_key: 'a',
};
const create = (id: string, more = {}) => call(id, 'create_news_post_v2', { ...WORDS, p_author_id: id, ...more });
const newPost = async () => (await create(ASHA)).post_id as string;

test.each([
  ['level 1', person(4), {}, { error: 'verification_required', needed_level: 2 }],
  ['another city', ASHA, { p_city_id: 'lucknow' }, { error: 'home_city_only' }],
  ['no headline', ASHA, { p_title: ' ' }, { error: 'missing_fields' }],
  ["another person's name", ASHA, { p_author_id: ADMIN }, { error: 'news_not_yourself' }],
])('create_news_post_v2 refuses %s', async (_, id, more, refusal) => {
  expect(await create(id, more)).toMatchObject({ ok: false, ...refusal });
});

test('a raw client changes nothing but the media of its own post, and those only to its own uploads', async () => {
  const id = await newPost();
  const before = await postRow(id);
  const [author, other] = [await as(ASHA), await as(person(4))];
  const update = (client: typeof author, columns: object) =>
    client.from('city_news_posts').update(columns).eq('id', id);
  const upload = (owner: string) => ({
    images: [`http://localhost:1/files/city-news-media/prayagraj/${owner}/${id}/a.jpg`],
  });
  await update(author, { is_pinned: true });
  await update(author, { helpful_score: 99 });
  await update(author, { video: 'https://elsewhere.test/a.mp4' });
  await update(other, upload(person(4)));
  await other.from('city_news_votes').insert({ post_id: id, voter_id: person(4), type: 'helpful', weight: 4 });
  await other.from('city_news_likes').insert({ post_id: id, user_id: person(4) });
  await other.from('city_news_comments').insert({ post_id: id, author_id: person(4), body: 'x' });
  await call(person(4), 'cast_news_vote_v2', { p_post_id: id, p_voter_id: person(5), p_type: 'helpful' });
  await call(ASHA, 'cast_news_vote_v2', { p_post_id: id, p_voter_id: ASHA, p_type: 'helpful' });
  expect(await postRow(id)).toEqual(before);

  await update(author, upload(ASHA));
  expect(await postRow(id)).toMatchObject(upload(ASHA));
});

test('votes sent twice and all at once count once each, also for the author', async () => {
  const id = await newPost();
  const standing = () => one('select trust_rank, helpful_post_count from profiles where id = $1', ASHA);
  const before = await standing();
  for (const voter of NEIGHBOURS) await as(voter);
  await Promise.all(
    [...NEIGHBOURS, ...NEIGHBOURS].map((voter) =>
      call(voter, 'cast_news_vote_v2', { p_post_id: id, p_voter_id: voter, p_type: 'helpful' }),
    ),
  );
  expect((await postRow(id))?.helpful_score).toBe(5);
  expect(await standing()).toEqual({
    trust_rank: before?.trust_rank + 5,
    helpful_post_count: before?.helpful_post_count + 1,
  });
});

test('accounts of today call no news verified or disputed', async () => {
  const id = await newPost();
  const trust = async () => (await one('select trust_rank from profiles where id = $1', ASHA))?.trust_rank;
  const before = await trust();
  await backend.db.query('update profiles set created_at = now() where id = any ($1)', [NEIGHBOURS]);
  for (const voter of NEIGHBOURS)
    expect(await call(voter, 'cast_news_vote_v2', { p_post_id: id, p_voter_id: voter, p_type: 'misleading' })).toEqual({
      ok: true,
      action: 'added',
    });
  await backend.db.query(`update profiles set created_at = now() - interval '90 days' where id = any ($1)`, [
    NEIGHBOURS,
  ]);
  expect(await postRow(id)).toMatchObject({ misleading_score: 0 });
  expect(await trust()).toBe(before);
});

test('what happens now is read before what fifty people liked the day before yesterday, but after what they like today', async () => {
  const [now, liked] = [await newPost(), await newPost()];
  const newest = async (age: string) => {
    await backend.db.query(
      `update city_news_posts set like_count = 50, created_at = now() - $2::interval where id = $1`,
      [liked, age],
    );
    return (await one('select id from city_news_posts where id in ($1, $2) order by feed_score desc', now, liked))?.id;
  };
  expect(await newest('2 days')).toBe(now);
  expect(await newest('3 hours')).toBe(liked);
});

test('five reports hide a post, approving brings it back, and two removals cost 30 trust once', async () => {
  const id = await newPost();
  const isInFeed = async () =>
    JSON.stringify(await call(person(4), 'city_news_list_feed', { p_limit: 50 })).includes(id);
  const moderate = (p_action: string) =>
    call(ADMIN, 'admin_moderate_news_post', { p_admin_id: ADMIN, p_post_id: id, p_action, p_reason: 'It is made up' });
  const seen = [];
  for (const reporter of NEIGHBOURS) {
    await call(reporter, 'report_news_post_v2', { p_post_id: id, p_reporter_id: reporter, p_reason: 'fake' });
    seen.push(await isInFeed());
  }
  expect(seen).toEqual([true, true, true, true, false]);
  await moderate('approve');
  expect(await isInFeed()).toBe(true);

  expect([(await moderate('remove')).tr_delta, (await moderate('remove')).tr_delta]).toEqual([-30, 0]);
  expect(await one('select forced_deletion_count as n from profiles where id = $1', ASHA)).toEqual({ n: 1 });
  expect(
    await one(`select body from notifications where type = 'news_removed' and action_data ->> 'post_id' = $1`, id),
  ).toEqual({ body: expect.stringMatching(/. · It is made up$/) });
  const finds = async (reader: string) => (await call(reader, 'get_news_post_detail', { p_post_id: id })).ok;
  expect([await finds(person(4)), await finds(ASHA)]).toEqual([false, true]);
});

test('only an admin reviews a report, and only once', async () => {
  const report = await one(`select id, post_id, reporter_id from city_news_reports where status = 'pending'`);
  const waiting = async () => (await postRow(report?.post_id))?.report_count;
  const before = await waiting();
  const isAccepted = async (id: string) =>
    !(await (await as(id)).from('city_news_reports').update({ status: 'actioned' }).eq('id', report?.id)).error;
  expect([await isAccepted(report?.reporter_id), await isAccepted(ADMIN), await isAccepted(ADMIN)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(await waiting()).toBe(before - 1);
  const { reports } = await call(ADMIN, 'admin_list_news_reports', { p_admin_id: ADMIN, p_status: 'actioned' });
  expect(reports).toContainEqual(expect.objectContaining({ report_id: report?.id, reviewed_by: ADMIN }));
});

test('a recount repairs the likes of a comment', async () => {
  const said = await one(
    'update city_news_comments set like_count = 9 where id = (select id from city_news_comments limit 1) returning id, post_id',
  );
  await (await as(ASHA)).from('city_news_comment_likes').insert({ comment_id: said?.id, user_id: ASHA });
  await call(ASHA, 'city_news_recount_comment_likes', { p_comment_id: said?.id });
  const { comments } = await call(ASHA, 'get_news_comments', { p_post_id: said?.post_id, p_user_id: ASHA });
  expect(comments).toContainEqual(expect.objectContaining({ id: said?.id, like_count: 1, my_like: true }));
});

test('a like of a comment is taken back by the next press, not by the same one sent again', async () => {
  const said = await one(`select id from city_news_comments where status = 'active' limit 1`);
  const asha = await as(ASHA);
  const press = async (key: string) => {
    const like = { p_comment_id: said?.id, p_user_id: ASHA };
    const { data } = await asha.rpc('toggle_news_comment_like', like).setHeader('x-write-key', key);
    return (data as { liked: boolean }).liked;
  };
  const first = await press('first');
  expect([await press('first'), await press('second'), await press('second')]).toEqual([first, !first, !first]);

  // What the person wants counts more: they may have seen that the first press was done after all.
  const want = async (p_liked: boolean) => {
    const like = { p_comment_id: said?.id, p_user_id: ASHA, p_liked };
    const { data } = await asha.rpc('toggle_news_comment_like', like).setHeader('x-write-key', 'second');
    return (data as { liked: boolean }).liked;
  };
  expect([await want(true), await want(true), await want(false)]).toEqual([true, true, false]);
});

test('the seed has posts in every state and a full board, in which a person finds their place', async () => {
  const states = await one(
    `select count(*)::int as posts, count(distinct (status, moderation_status))::int as states from city_news_posts where id::text like '44000000-%'`,
  );
  expect(states).toEqual({ posts: 60, states: 5 });
  const { rows } = await backend.db.query(`select user_id from city_trust_leaderboard('prayagraj', 50)`);
  expect(rows.length).toBeGreaterThanOrEqual(20);
  expect(await call(ASHA, 'get_leaderboard_position', { p_user_id: rows[0]?.user_id })).toBe(1);
});

test('comments go one level deep, tell the author, and end at the daily limit', async () => {
  const id = await newPost();
  const say = (p_parent_id?: unknown) =>
    call(ADMIN, 'add_news_comment', { p_post_id: id, p_author_id: ADMIN, p_body: 'True', p_parent_id });
  await one(`update app_config set value = '2' where key = 'citynews_daily_comment_limit'`);
  const reply = await say((await say()).comment_id);
  expect([(await say(reply.comment_id)).code, (await say()).code]).toEqual(['news_comment_gone', 'RATE_LIMIT']);
  await one(`update app_config set value = '60' where key = 'citynews_daily_comment_limit'`);
  const more = [];
  for (let count = 2; count <= 60; count++) more.push((await say()).code);
  expect(more.findIndex(Boolean)).toBe(58);
  const told = await one(
    `select array_agg(distinct user_id) as people from notifications where deep_link = '/news/${id}' and type like 'comment_%'`,
  );
  expect(told?.people).toEqual([ASHA]);
});

test('expire_city_news ends old posts and old pins', async () => {
  const [old, pinned] = [await newPost(), await newPost()];
  await one('update city_news_posts set expires_at = now() where id = $1', old);
  await one('update city_news_posts set is_pinned = true, pinned_until = now() where id = $1', pinned);
  expect(await backend.runJob('expire_city_news')).toBe(2);
  expect([await postRow(old), await postRow(pinned)]).toMatchObject([
    { status: 'expired' },
    { status: 'active', is_pinned: false },
  ]);
});

test('whoever is banned from posting news hears of it once, and of the end of the ban', async () => {
  const told = async () =>
    (
      await one(`select array_agg(type order by created_at) as types from notifications
      where user_id = '${ASHA}' and type like 'news_ban%'`)
    )?.types;
  const ban = () => call(ADMIN, 'admin_ban_news_author', { p_user_id: ASHA });
  await ban();
  await ban();
  expect(await told()).toEqual(['news_banned']);
  expect(await call(ADMIN, 'admin_user_profile', { p_user_id: ASHA })).toMatchObject({
    profile: { is_news_banned: true },
  });
  await call(ADMIN, 'admin_lift_news_ban', { p_user_id: ASHA });
  await call(ADMIN, 'admin_lift_news_ban', { p_user_id: ASHA });
  expect(await told()).toEqual(['news_banned', 'news_ban_lifted']);
  await newPost();
});
