/*
 * Reads city news: the feed, single posts, the user's own, those matching some interests, and the
 * counts. The feed and a post for a known user come from procedures, and from the table when these
 * fail with an error code; an error without one is thrown. Rows from both sources pass through
 * `normalizePostRow`, so callers handle one shape.
 */
import { rightNow } from '../../clock';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf } from '../result';
import { type CityNewsPost, type NewsCounts, normalizePostRow, type PostRow } from './newsRecords';

/**
 * The foreign key is named to settle which relation to `profiles` is meant. Every call builds a
 * fresh query, to which the callers add their own filters.
 */
const selectPostsFull = () =>
  supabase
    .from('city_news_posts')
    .select(
      '*, author:profiles!city_news_posts_author_id_fkey(full_name, trust_rank, reputation, verification_level, avatar_url)',
    );

const toPosts = (rows: PostRow[]): CityNewsPost[] => rows.map(normalizePostRow);

type Feed = {
  cityId?: string | null;
  limit?: number;
  days?: number;
  tag?: string;
  neighborhood?: string;
  before?: string;
  sinceISO?: string;
};

/**
 * `||` turns 0 and NaN into 1 before the bounds apply: with a maximum of 50, 0 gives 1, -5 gives 1
 * and 200 gives 50.
 */
const clamp = (value: number, most: number) => Math.min(Math.max(value || 1, 1), most);
/**
 * A date that can't be parsed gives NaN, which would upset the comparison; 0 puts such a post last
 * among equals.
 */
const timeOf = (post: CityNewsPost) => Date.parse(post.createdAt) || 0;

/** Pinned posts first, then by `feedScore`, then the newest. */
export const sortFeed = (posts: CityNewsPost[]) =>
  [...posts].sort(
    (a, b) => Number(b.isPinned) - Number(a.isPinned) || b.feedScore - a.feedScore || timeOf(b) - timeOf(a),
  );

/** In the order of `sortFeed`. At most 50, of at most 30 days. */
export async function listCityNews({ limit = 20, days = 30, ...wanted }: Feed = {}) {
  // The procedure and the fallback both get these tidied values, so the limit and the number of
  // days are the same either way.
  const feed = { ...wanted, cityId: wanted.cityId?.trim(), limit: clamp(limit, 50), days: clamp(days, 30) };
  const { data, error } = await rpc('city_news_list_feed', {
    p_city_id: feed.cityId || null,
    p_limit: feed.limit,
    p_days: feed.days,
    p_tag: feed.tag || null,
    p_neighborhood: feed.neighborhood || null,
    p_before: feed.before || null,
  });
  if (!error) return sortFeed(toPosts(data));
  // An error without a code is the network's, and a second request would only make the reader wait twice.
  if (!error.code) throw error;
  console.warn('[cityNews.listCityNews] RPC failed, using fallback:', error.message);
  return sortFeed(toPosts(await dataOf(feedFromTable(feed))));
}

function feedFromTable({
  cityId,
  tag,
  neighborhood,
  before,
  sinceISO,
  limit,
  days,
}: Feed & Record<'limit' | 'days', number>) {
  // Without `sinceISO` the window reaches back `days` times 86,400,000 ms, the length of one day;
  // with it, `days` plays no part.
  let query = selectPostsFull()
    .match({ status: 'active', is_pulled: false })
    .in('moderation_status', ['normal', 'cleared', 'under_review'])
    .gte('created_at', sinceISO || new Date(rightNow() - days * 86_400_000).toISOString());
  if (cityId) query = query.eq('city_id', cityId);
  if (tag) query = query.eq('tag', tag);
  if (neighborhood) query = query.eq('neighborhood', neighborhood);
  // Strictly older: a post created at exactly `before` is left out.
  if (before) query = query.lt('created_at', before);
  const downwards = { ascending: false };
  // The order has to be set in the database as well, because `limit` cuts there. Sorting
  // afterwards couldn't bring back a pinned post that had been cut off.
  return query.order('is_pinned', downwards).order('feed_score', downwards).order('created_at', downwards).limit(limit);
}

// A link can hold anything in the id's place; that is a missing post, not a failed read.
export const isUuid = (text: string) => /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(text);

export async function getCityNewsById(postId: string, userId?: string | null): Promise<CityNewsPost | null> {
  if (!isUuid(postId)) return null;
  if (!userId) return (await getCityNewsByIds([postId]))[0] ?? null;
  const { data: reply, error } = await rpc('get_news_post_detail', { p_post_id: postId, p_user_id: userId });
  // Without a user the call takes the table's path above, so it can't come back here. The post
  // then lacks the reader's own vote, like and report.
  if (error?.code) return getCityNewsById(postId);
  if (error) throw error;
  if (!reply.ok) return null;
  return { ...normalizePostRow(reply.post), myVote: reply.my_vote, myLike: reply.my_like, myReport: reply.my_report };
}

/**
 * Ids beyond the first 50 are ignored, and deleted or unknown ones are simply absent. No order is
 * asked for, so match the posts by their id, not by position.
 */
export const getCityNewsByIds = async (ids: string[]) =>
  toPosts(await dataOf(selectPostsFull().in('id', ids.slice(0, 50)).is('deleted_at', null)));

/** Of every state, the newest first. */
export async function listMyCityNews({ limit = 100 } = {}) {
  // Nobody signed in means an empty list, without a request for posts.
  const userId = await getCachedUserId();
  if (!userId) return [];
  const mine = selectPostsFull().eq('author_id', userId).order('created_at', { ascending: false });
  return toPosts(await dataOf(mine.limit(clamp(limit, 200))));
}

type Interests = Pick<Feed, 'cityId' | 'limit' | 'days'> & { categories?: string[]; tags?: string[] };

/**
 * One matching category or tag is enough, and with no interests given nothing is filtered. The
 * matching happens here, among the 50 posts that the feed gives at most: if 8 of them match, 8
 * come back even with a `limit` of 30.
 */
export async function listCityNewsByInterests({ categories = [], tags = [], limit = 30, ...feed }: Interests) {
  const isWanted = (post: CityNewsPost) =>
    categories.includes(post.categoryKey) || post.tags.some((tag) => tags.includes(tag));
  const posts = await listCityNews({ ...feed, limit: 50 });
  return (categories.length + tags.length > 0 ? posts.filter(isWanted) : posts).slice(0, limit);
}

/**
 * The same object goes to every caller without counts, so it must not be changed in place.
 */
const NO_COUNTS: NewsCounts = { helpful: 0, misleading: 0, outdated: 0, reports: 0, likes: 0, comments: 0 };
/**
 * Each pair renames a column in the reply, so that the row arrives in the shape of `NewsCounts`.
 */
const COUNTS =
  'helpful:helpful_score, misleading:misleading_score, outdated:outdated_score, reports:report_count, likes:like_count, comments:comment_count';

export async function getCityNewsCounts(postId: string): Promise<NewsCounts> {
  // An id that isn't a UUID would make the query fail; here it gives zeros, as a missing post
  // does.
  if (!isUuid(postId)) return NO_COUNTS;
  return (await dataOf(supabase.from('city_news_posts').select(COUNTS).eq('id', postId).maybeSingle())) ?? NO_COUNTS;
}
