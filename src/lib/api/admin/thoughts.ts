import { rpc } from '../../rpc';
import { type SocialPost, socialResult } from '../home/socialApi';

/** The author is filled in for anonymous posts too. */
export type SocialAdminPostRow = Pick<
  SocialPost,
  'id' | 'body' | 'post_kind' | 'is_anonymous' | 'author_id' | 'author_name' | 'created_at'
> &
  Record<'like_count' | 'comment_count' | 'share_count' | 'report_count', number> & {
    city_id: string;
    status: string;
    removed_reason: string | null;
    author_code: string;
    anon_alias: string | null;
    author_banned: boolean;
  };

type Person = { name: string | null; code: string };
export type SocialAdminPostDetail = {
  post: SocialAdminPostRow;
  comments: { id: string; author_name: string | null; author_code: string; body: string }[];
  likers: Person[];
  sharers: Person[];
};

type Listed = { posts: SocialAdminPostRow[]; counts: Record<string, number>; cities: { city_id: string; n: number }[] };
type Filter = Partial<Record<'cityId' | 'neighborhoodId' | 'search' | 'postKind', string | null>> & {
  anonOnly?: boolean;
  status?: string;
  limit?: number;
  offset?: number;
};

export async function adminListSocialPosts(filter: Filter = {}) {
  const reply = await rpc('social_admin_list', {
    p_city_id: filter.cityId || null,
    p_neighborhood_id: filter.neighborhoodId || null,
    p_anon_only: filter.anonOnly ?? false,
    p_status: filter.status ?? 'all',
    p_search: filter.search || null,
    p_post_kind: filter.postKind || null,
    p_limit: filter.limit ?? 100,
    p_offset: filter.offset ?? 0,
  });
  const nothing: Listed = { posts: [], counts: {}, cities: [] };
  return { ...nothing, ...socialResult<Listed>(reply) };
}

type Removal = { postId: string; reason: string; notifyTitle?: string; notifyBody?: string | null };

export const adminRemoveSocialPost = async ({ postId, reason, notifyTitle, notifyBody }: Removal) =>
  socialResult(
    await rpc('social_admin_remove_post', {
      p_post_id: postId,
      p_reason: reason,
      p_notify_title: notifyTitle ?? 'A post of yours was removed',
      p_notify_body: notifyBody || null,
    }),
  );

export const adminRestoreSocialPost = async (postId: string) =>
  socialResult(await rpc('social_admin_restore_post', { p_post_id: postId }));

export const adminGetSocialPostDetail = async (postId: string) =>
  socialResult<{ detail: SocialAdminPostDetail }>(await rpc('social_admin_post_detail', { p_post_id: postId }));
