import { PAGE_SIZE } from '../../feed/feedConstants';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import type { PostRow } from '../news/newsRecords';
import { dataOf } from '../result';

export type NewsPost = PostRow & { liked_by_me?: boolean };
export type NewsPrefs = { categoryKeys: string[]; tags: string[] };

/** One page of a city's news, counted from 0. Chosen categories narrow it; chosen tags never do. */
export async function fetchNewsPosts({
  cityId,
  prefs,
  page = 0,
}: {
  cityId: string;
  prefs: NewsPrefs;
  page?: number;
}): Promise<NewsPost[]> {
  const live = supabase
    .from('city_news_posts')
    .select(
      '*, author:profiles!city_news_posts_author_id_fkey(id, full_name, trust_rank, reputation, avatar_url, verification_level)',
    )
    .match({ city_id: cityId, status: 'active', is_pulled: false })
    .is('deleted_at', null)
    .in('moderation_status', ['normal', 'cleared', 'under_review']);
  const categories = prefs.categoryKeys.filter(Boolean);
  const sorted = (categories.length > 0 ? live.in('category_key', categories) : live)
    .order('is_pinned', { ascending: false })
    .order('feed_score', { ascending: false })
    .order('created_at', { ascending: false })
    .order('id');
  return withMyLikes(await dataOf(sorted.range(page * PAGE_SIZE, (page + 1) * PAGE_SIZE - 1)));
}

async function withMyLikes(posts: PostRow[]): Promise<NewsPost[]> {
  const userId = await getCachedUserId().catch(() => null);
  if (!userId || posts.length === 0) return posts;
  const ids = posts.map(({ id }) => id);
  const { data } = await supabase.from('city_news_likes').select('post_id').eq('user_id', userId).in('post_id', ids);
  if (!data) return posts;
  const liked = new Set(data.map(({ post_id }) => post_id));
  return posts.map((post) => ({ ...post, liked_by_me: liked.has(post.id) }));
}
