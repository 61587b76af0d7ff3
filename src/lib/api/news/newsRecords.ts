/*
 * Maps rows of city news posts and comments from the database's column names to the camelCase
 * records that the exported types describe. Both mappers are pure and put the writer into a nested
 * author object with fallbacks, so a missing profile still gives something to show. CityNewsPost
 * and NewsComment are derived from what the mappers return, so a field added or removed there
 * changes the types as well.
 */
import { tl } from '@/design/language/text';
import type { Tables } from '../../database';

type Author = Pick<Tables<'profiles'>, 'full_name' | 'trust_rank' | 'reputation' | 'verification_level' | 'avatar_url'>;

export type PostRow = Tables<'city_news_posts'> & { author?: Author | null };
export type CommentRow = Tables<'city_news_comments'> & {
  author_name: string | null;
  author_trust_rank: number | null;
  author_avatar_url: string | null;
  my_like: boolean;
};

/** The reader's marks come only with the read of a single post by somebody who is signed in. */
export type CityNewsPost = ReturnType<typeof normalizePostRow> & {
  myVote?: string | null;
  myLike?: boolean;
  myReport?: boolean;
};
export type NewsComment = ReturnType<typeof normalizeComment>;
export type NewsCounts = Record<'helpful' | 'misleading' | 'outdated' | 'reports' | 'likes' | 'comments', number>;

/**
 * The joined profile is split off so that it fills only the nested author. The name falls through
 * on an empty text too, since it uses ||: '' on the row gives the profile's full_name, and without
 * one the translated word.
 */
export const normalizePostRow = ({ author, ...row }: PostRow) => ({
  id: row.id,
  cityId: row.city_id,
  authorId: row.author_id ?? '',
  title: row.title,
  neighborhood: row.neighborhood?.trim() || null,
  tag: row.tag,
  categoryKey: row.category_key,
  tags: row.tags,
  description: row.description,
  images: row.images,
  video: row.video,
  thumbnailUrl: row.thumbnail_url,
  videoThumbnailUrl: row.video_thumbnail_url,
  createdAt: row.created_at,
  expiresAt: row.expires_at,
  status: row.status,
  moderationStatus: row.moderation_status,
  isPinned: row.is_pinned,
  communityNote: row.community_note,
  likeCount: row.like_count,
  commentCount: row.comment_count,
  shareCount: row.share_count,
  reportCount: row.report_count,
  helpfulScore: row.helpful_score,
  misleadingScore: row.misleading_score,
  outdatedScore: row.outdated_score,
  integrityScore: row.integrity_score,
  feedScore: row.feed_score,
  author: {
    id: row.author_id ?? '',
    name: row.author_name || author?.full_name || tl('user'),
    avatarUrl: author?.avatar_url ?? null,
    vedavOvod: author?.trust_rank ?? 0,
    reputation: author?.reputation ?? 0,
    verificationLevel: author?.verification_level ?? 0,
  },
});

/**
 * Comment rows carry their author's fields flat, so there is no join to unpack. An empty
 * author_name stays empty here, because ?? replaces just null and undefined.
 */
export const normalizeComment = (row: CommentRow) => ({
  id: row.id,
  postId: row.post_id,
  authorId: row.author_id,
  parentId: row.parent_id,
  body: row.body,
  likeCount: row.like_count,
  status: row.status,
  createdAt: row.created_at,
  myLike: row.my_like,
  author: {
    name: row.author_name ?? tl('user'),
    vedavOvod: row.author_trust_rank ?? 0,
    avatarUrl: row.author_avatar_url,
  },
});
