import '@/design/texts/homeWidgets/refusals';
import { rpc } from '../../rpc';
import type { SocialPost } from '../home/socialApi';
import { resultOf } from '../result';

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
    /** It was reported, and nobody has kept or removed it since. */
    waits: boolean;
    /** Why people have reported it, each reason once. */
    reported_for: string[];
    author_banned: boolean;
  };

type Person = { name: string | null; code: string };
export type SocialAdminPostDetail = {
  post: SocialAdminPostRow;
  comments: { id: string; author_name: string | null; author_code: string; body: string }[];
  likers: Person[];
  sharers: Person[];
};

type Filter = Partial<Record<'cityId' | 'neighborhoodId' | 'search' | 'postKind', string | null>> & {
  anonOnly?: boolean;
  status?: string;
  limit?: number;
  offset?: number;
};

export const adminListSocialPosts = (filter: Filter = {}) =>
  resultOf(
    rpc('social_admin_list', {
      p_city_id: filter.cityId || null,
      p_neighborhood_id: filter.neighborhoodId || null,
      p_anon_only: filter.anonOnly ?? false,
      p_status: filter.status ?? 'all',
      p_search: filter.search || null,
      p_post_kind: filter.postKind || null,
      p_limit: filter.limit ?? 100,
      p_offset: filter.offset ?? 0,
    }),
  );

/** Leaves a reported post as it is. */
export const adminKeepSocialPost = (postId: string) => resultOf(rpc('social_admin_keep_post', { p_post_id: postId }));

type Removal = {
  postId: string;
  reason: string;
  notifyTitle?: string;
  notifyBody?: string | null;
  /** How far its case had come in the list that this is decided from. */
  seenStage?: string | null;
};

export const adminRemoveSocialPost = ({ postId, reason, notifyTitle, notifyBody, seenStage }: Removal) =>
  resultOf(
    rpc('social_admin_remove_post', {
      p_post_id: postId,
      p_reason: reason,
      p_notify_title: notifyTitle ?? 'A post of yours was removed',
      p_notify_body: notifyBody || null,
      p_seen_stage: seenStage ?? null,
    }),
  );

export const adminRestoreSocialPost = (postId: string) =>
  resultOf(rpc('social_admin_restore_post', { p_post_id: postId }));

export const adminGetSocialPostDetail = (postId: string) =>
  resultOf(rpc('social_admin_post_detail', { p_post_id: postId }));
