import { afterAll, beforeAll, expect, test } from 'vitest';
import { type TestBackend, testBackend } from '../../../local/testing';
import { callAs } from '../community/callAs';

let backend: TestBackend;
beforeAll(async () => {
  backend = await testBackend();
});
afterAll(() => backend.close());
const rows = async (sql: string, values?: unknown[]) => (await backend.db.query(sql, values)).rows;

test.each([
  [
    'a rental’s paid time',
    `with thing as (
       update rental_items set active_until = india_day() + 1 where id = (select id from rental_listings where is_live order by id limit 1)
       returning id, owner_id, title
     ) select thing.id, handle, title from thing join profiles on profiles.id = owner_id`,
    'rentals_relist_item',
    'select active_until - india_day() as days from rental_items where id = $1',
    29,
  ],
  [
    'a job post',
    `with thing as (
       update job_cards_v2 set expires_at = now() + interval '20 hours' where id = (
         select card.id from job_live_cards as card where employer_level >= 1 order by card.id limit 1
       ) returning id, employer_id, title
     ) select thing.id, handle, title from thing join profiles on profiles.id = employer_id`,
    'job_v3_repost_card',
    'select india_day(expires_at) - india_day() as days from job_cards_v2 where id = $1',
    29,
  ],
  [
    'the post of a job for today',
    `with thing as (
       update job_cards_v2 set
         job_type = 'gig', pay_unit = 'per_day', urgency = 'immediate', expires_at = india_day_start(now() + interval '2 days') - interval '1 minute'
       where id = (select card.id from job_live_cards as card where employer_level >= 1 order by card.id desc limit 1)
       returning id, employer_id, title
     ) select thing.id, handle, title from thing join profiles on profiles.id = employer_id`,
    'job_v3_repost_card',
    'select india_day(expires_at) - india_day() as days from job_cards_v2 where id = $1',
    2,
  ],
])('the day before %s ends, its owner hears it once and can renew it', async (_, end, renew, left, days) => {
  const [thing] = await rows(end);
  for (const _again of [1, 2]) await backend.runJob('tell_endings');
  const told = await rows(`select type from notifications where title like '%' || $1 || '%' and type like '%_ending'`, [
    thing?.title,
  ]);
  expect(told).toHaveLength(1);
  expect(await callAs(backend, String(thing?.handle), `${renew}($1)`, thing?.id)).toMatchObject({ ok: true });
  expect((await rows(left, [thing?.id]))[0]?.days).toBeGreaterThanOrEqual(days);
  await expect(
    callAs(backend, String(thing?.handle), `${renew}($1)`, thing?.id).then((answer) => {
      if (answer.ok === false) throw new Error(answer.error);
    }),
  ).rejects.toThrow(/already/);
});

test.each([
  ['a class of three weeks', 7, 3, 1],
  ['a prayer of every morning', 1, 20, 1],
  ['a fair of four days', 1, 4, 0],
])(
  'the day before the last date of %s (every %i days, %i times) its organiser is asked %i times whether it goes on',
  async (_, step, times, asked) => {
    await rows(`delete from notifications where type = 'event_ending'`);
    const [course] = await rows(
      `select id, pioneer_id from city_events where status = 'live' and not is_pulled and pioneer_id is not null order by id limit 1`,
    );
    await rows('delete from event_occurrences where event_id = $1', [course?.id]);
    await rows(
      `insert into event_occurrences (event_id, starts_at)
     select $1, india_day_start() + interval '34 hours' - nth * $2 * interval '1 day' from generate_series(0, $3 - 1) as nth`,
      [course?.id, step, times],
    );
    await rows('select summarize_event_dates($1)', [course?.id]);
    for (const _again of [1, 2]) await backend.runJob('tell_endings');
    const told = await rows(`select deep_link from notifications where type = 'event_ending' and user_id = $1`, [
      course?.pioneer_id,
    ]);
    expect(told).toEqual(Array(asked).fill({ deep_link: `/events/${course?.id}` }));
  },
);

test.each([
  ['with no day in sight', 'units_occupied = units_total', /marked as taken|किराये पर गई/],
  [
    'for months',
    `availability_state = 'unavailable', expected_free_on = india_day() + 90`,
    /let until \d|\d तक किराये पर/,
  ],
])('whose thing is out %s is told so before they pay for another month', async (_, state, words) => {
  const [thing] = await rows(
    `update rental_items set active_until = india_day() + 1, ${state}
     where id = (
       select id from rental_listings where is_live and is_available_now and listing_scope = 'single' order by id desc limit 1
     ) returning title`,
  );
  await backend.runJob('tell_endings');
  const said = await rows(
    `select body from notifications where type = 'rental_ending' and title like '%' || $1 || '%'`,
    [thing?.title],
  );
  expect(said).toEqual([{ body: expect.stringMatching(words) }]);
});

test.each([
  ['hidden by reports', `update city_news_posts set moderation_status = 'flagged' where id = $1`],
  ['removed', null],
])('the author of news that was %s hears once that it is back', async (_, hide) => {
  const [post] = await rows(
    `update city_news_posts set moderation_status = 'normal' where id = (
       select id from city_news_posts where status = 'active' and expires_at > now() + interval '1 day' and author_id is not null order by id limit 1
     ) returning id, author_id`,
  );
  await rows('delete from notifications where user_id = $1', [post?.author_id]);
  const moderate = (action: string) =>
    callAs(
      backend,
      'meera_joshi',
      `admin_moderate_news_post((select id from profiles where handle = 'meera_joshi'), $1, $2)`,
      post?.id,
      action,
    );
  if (hide) {
    await rows(hide, [post?.id]);
    await rows(
      `select notify_of_news(author_id, post, 'news_flagged', 'Hidden', 'छिपी') from city_news_posts as post where id = $1`,
      [post?.id],
    );
  } else expect(await moderate('remove')).toMatchObject({ ok: true });
  for (const _again of [1, 2]) expect(await moderate('approve')).toMatchObject({ ok: true });
  const told = await rows(`select type from notifications where user_id = $1 order by created_at`, [post?.author_id]);
  expect(told).toHaveLength(2);
});
