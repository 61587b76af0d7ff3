import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { type CityNewsPost, type NewsCounts, normalizePostRow, type PostRow } from './newsRecords';
import { dataOf } from './reply';

const selectPostsFull = () =>
  supabase
    .from('city_news_posts')
    .select(
      '*, author:profiles!city_news_posts_author_id_fkey(full_name, trust_rank, reputation, verification_level, avatar_url)',
    );

const toPosts = (rows: unknown): CityNewsPost[] => ((rows ?? []) as PostRow[]).map(normalizePostRow);

type Feed = {
  cityId?: string | null;
  limit?: number;
  days?: number;
  tag?: string;
  neighborhood?: string;
  before?: string;
};

/** Pinned posts first, then by `feedScore`. At most 50, of at most 30 days. */
export async function listCityNews({ cityId, limit = 20, days = 30, tag, neighborhood, before }: Feed = {}) {
  const filters = { p_tag: tag || null, p_neighborhood: neighborhood || null, p_before: before || null };
  return toPosts(
    await dataOf(rpc('city_news_list_feed', { p_city_id: cityId || null, p_limit: limit, p_days: days, ...filters })),
  );
}

// A link can hold anything in the id's place; that is a missing post, not a failed read.
const isUuid = (text: string) => /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i.test(text);

type Detail = { post?: PostRow; my_vote: string | null; my_like: boolean; my_report: boolean };

export async function getCityNewsById(postId: string, userId?: string | null): Promise<CityNewsPost | null> {
  if (!isUuid(postId)) return null;
  if (!userId) return (await getCityNewsByIds([postId]))[0] ?? null;
  const reply = await dataOf(rpc('get_news_post_detail', { p_post_id: postId, p_user_id: userId }));
  const { post, my_vote, my_like, my_report } = reply as Detail;
  return post ? { ...normalizePostRow(post), myVote: my_vote, myLike: my_like, myReport: my_report } : null;
}

export const getCityNewsByIds = async (ids: string[]) =>
  toPosts(await dataOf(selectPostsFull().in('id', ids.slice(0, 50)).is('deleted_at', null)));

/** Of every state, the newest first. */
export async function listMyCityNews({ limit = 100 } = {}) {
  const userId = await getCachedUserId();
  if (!userId) return [];
  const mine = selectPostsFull().eq('author_id', userId).order('created_at', { ascending: false });
  return toPosts(await dataOf(mine.limit(Math.min(Math.max(limit, 1), 200))));
}

type Interests = Pick<Feed, 'cityId' | 'limit' | 'days'> & { categories?: string[]; tags?: string[] };

export async function listCityNewsByInterests({ categories = [], tags = [], limit = 30, ...feed }: Interests) {
  const isWanted = (post: CityNewsPost) =>
    categories.includes(post.categoryKey) || post.tags.some((tag) => tags.includes(tag));
  const posts = await listCityNews({ ...feed, limit: 50 });
  return (categories.length + tags.length > 0 ? posts.filter(isWanted) : posts).slice(0, limit);
}

const NO_COUNTS: NewsCounts = { helpful: 0, misleading: 0, outdated: 0, reports: 0, likes: 0, comments: 0 };
const COUNTS =
  'helpful:helpful_score, misleading:misleading_score, outdated:outdated_score, reports:report_count, likes:like_count, comments:comment_count';

export async function getCityNewsCounts(postId: string): Promise<NewsCounts> {
  if (!isUuid(postId)) return NO_COUNTS;
  return (await dataOf(supabase.from('city_news_posts').select(COUNTS).eq('id', postId).maybeSingle())) ?? NO_COUNTS;
}
