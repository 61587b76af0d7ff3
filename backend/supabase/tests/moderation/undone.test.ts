import { expect, test } from 'vitest';
import { ADMIN, desk } from './support';

const { call, idOf, rows } = desk();

/** What a decision can take from a poster. */
const standing = async (poster: string) =>
  (
    await rows(
      `select reputation, trust_rank, forced_deletion_count,
        (select count(*)::int from standing_changes where user_id = profiles.id and is_strike) as strikes,
        (select coalesce(sum(points), 0)::int from contribution_points where user_id = profiles.id) as points
      from profiles where id = $1`,
      poster,
    )
  )[0] as { points: number };

const decideEvent = (id: string, approved: boolean) => rows('select decide_event($1, $2)', id, approved);

type Deed = (id: string) => Promise<unknown>;
// A table, whose posts and which of them; how an admin takes one away, and brings it back; what approval is worth.
const CASES: [table: string, poster: string, which: string, remove: Deed, restore: Deed, points?: number][] = [
  [
    'rental_items',
    'owner_id',
    'taken_down_at is null',
    (p_item_id) => call(ADMIN, 'admin_rentals_moderate', { p_item_id, p_action: 'unlist' }),
    (p_item_id) => call(ADMIN, 'admin_rentals_moderate', { p_item_id, p_action: 'relist' }),
  ],
  [
    'market_listings',
    'seller_id',
    `status = 'active'`,
    (p_listing_id) => call(ADMIN, 'marketplace_admin_remove_listing', { p_listing_id }),
    (p_listing_id) => call(ADMIN, 'admin_marketplace_moderate', { p_listing_id, p_action: 'relist' }),
  ],
  [
    'job_cards_v2',
    'employer_id',
    `status = 'active'`,
    (p_card_id) => call(ADMIN, 'admin_jobs_moderate', { p_card_id, p_action: 'remove' }),
    (p_card_id) => call(ADMIN, 'admin_jobs_moderate', { p_card_id, p_action: 'relist' }),
  ],
  [
    'city_news_posts',
    'author_id',
    `status = 'active'`,
    async (p_post_id) =>
      call(ADMIN, 'admin_moderate_news_post', { p_admin_id: await idOf(ADMIN), p_post_id, p_action: 'remove' }),
    async (p_post_id) =>
      call(ADMIN, 'admin_moderate_news_post', { p_admin_id: await idOf(ADMIN), p_post_id, p_action: 'approve' }),
  ],
  [
    'social_posts',
    'author_id',
    `status = 'active'`,
    (p_post_id) => call(ADMIN, 'social_admin_remove_post', { p_post_id, p_reason: 'Why' }),
    (p_post_id) => call(ADMIN, 'social_admin_restore_post', { p_post_id }),
  ],
  [
    'places',
    'pioneer_id',
    `status = 'pending' and poster_type = 'general'`,
    (p_place_id) => call(ADMIN, 'admin_moderate_discover', { p_place_id, p_action: 'reject' }),
    (p_place_id) => call(ADMIN, 'admin_moderate_discover', { p_place_id, p_action: 'approve' }),
    50,
  ],
  [
    'city_events',
    'pioneer_id',
    `status = 'pending' and poster_type = 'scout'`,
    (id) => decideEvent(id, false),
    (id) => decideEvent(id, true),
    50,
  ],
];

test.each(CASES)('%s: what a removal has cost comes back, and a later one costs the same', async (...its) => {
  const [table, poster, which, remove, restore, points = 0] = its;
  const [found] = await rows(
    `select id, ${poster} as poster from ${table} where ${which} and ${poster} <> $1 order by id limit 1`,
    await idOf(ADMIN),
  );
  const { id, poster: person } = found as Record<'id' | 'poster', string>;
  const before = await standing(person);
  await remove(id);
  const after = await standing(person);
  expect(after).not.toEqual(before);
  await restore(id);
  expect(await standing(person)).toEqual({ ...before, points: before.points + points });
  if (points) return; // what was approved is not rejected any more
  await remove(id);
  expect(await standing(person)).toEqual(after);
});
