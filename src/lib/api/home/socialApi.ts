import '@/design/texts/homeWidgets/refusals';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';

export const SOCIAL_AUDIENCE = { CITY: 'city', NEIGHBORHOOD: 'neighborhood', FRIENDS: 'friends' } as const;
export const SOCIAL_POST_KIND = { THOUGHT: 'thought', QUESTION: 'question' } as const;
export const SOCIAL_BODY_MAX = 280;
/** Stored with every anonymous post: a change of the notice needs a new one. */
export const ANON_ACK_VERSION = 'v1';
export const ANON_ACK_TEXT =
  'This post will be shown without your name, but Nuvato always knows who posted it. If a post is harmful, abusive, illegal, or legally requested, your identity can be disclosed to authorities and action may be taken against your account. You alone are responsible for what you post. Nuvato is not liable for anonymous content created by users.';

export type SocialAudience = (typeof SOCIAL_AUDIENCE)[keyof typeof SOCIAL_AUDIENCE];
export type SocialPostKind = (typeof SOCIAL_POST_KIND)[keyof typeof SOCIAL_POST_KIND];

export type SocialPost = {
  id: string;
  body: string;
  post_kind: SocialPostKind;
  audience: SocialAudience;
  is_anonymous: boolean;
  author_id: string | null;
  author_name: string | null;
  author_avatar: string | null;
  author_verification: number;
  city_name: string;
  city_name_hi?: string | null;
  neighborhood_name: string | null;
  poster_relation: 'local' | 'visitor' | null;
  created_at: string;
  like_count: number;
  comment_count: number;
  share_count: number;
  liked_by_me: boolean;
};

export type SocialComment = {
  id: string;
  parent_id: string | null;
  author_name: string;
  author_avatar: string | null;
  body: string;
  created_at: string;
  like_count: number;
  liked_by_me: boolean;
};

export type SocialResult<Payload = unknown> = ({ ok: true } & Payload) | { ok: false; error: string };

/** A lost connection and a refusal both become `{ ok: false }`. */
export function socialResult<Payload>(reply: { data: unknown; error: { message: string } | null }) {
  const answer = (reply.data ?? {}) as { ok?: boolean; error?: string };
  const error = reply.error?.message ?? (answer.ok === false ? answer.error || 'failed' : undefined);
  return (error === undefined ? { ...answer, ok: true } : { ok: false, error }) as SocialResult<Payload>;
}

type NewPost = {
  body: string;
  audience?: SocialAudience;
  cityId: string | null;
  neighborhoodId?: string | null;
  isAnonymous?: boolean;
  media?: string[] | null;
  /** The author has accepted `ANON_ACK_TEXT`. */
  ack?: boolean;
  postKind?: SocialPostKind;
};

export const createSocialPost = async (post: NewPost) =>
  socialResult<{ id: string }>(
    await rpc('social_post_create', {
      p_body: post.body,
      p_audience: post.audience ?? SOCIAL_AUDIENCE.CITY,
      p_city_id: post.cityId,
      p_neighborhood_id: post.neighborhoodId || null,
      p_is_anonymous: Boolean(post.isAnonymous),
      p_media: post.media ?? [],
      p_ack: Boolean(post.ack),
      p_ack_version: ANON_ACK_VERSION,
      p_post_kind: post.postKind ?? SOCIAL_POST_KIND.THOUGHT,
    }),
  );

type Page = { limit?: number; offset?: number };

export const getSocialFeed = async ({ cityId, limit = 20, offset = 0 }: Page & { cityId: string | null }) =>
  socialResult<{ posts: SocialPost[] }>(
    await rpc('social_feed_get', { p_city_id: cityId, p_limit: limit, p_offset: offset }),
  );

export const toggleSocialLike = async (postId: string) =>
  socialResult(await rpc('social_post_toggle_like', { p_post_id: postId }));

export const addSocialComment = async (comment: { postId: string; body: string; parentId?: string | null }) =>
  socialResult<{ id: string }>(
    await rpc('social_comment_add', {
      p_post_id: comment.postId,
      p_body: comment.body,
      p_parent_id: comment.parentId || null,
    }),
  );

export const getSocialComments = async ({ postId, limit = 50, offset = 0 }: Page & { postId: string }) =>
  socialResult<{ comments: SocialComment[] }>(
    await rpc('social_comments_get', { p_post_id: postId, p_limit: limit, p_offset: offset }),
  );

export const toggleSocialCommentLike = async (commentId: string) =>
  socialResult(await rpc('social_comment_toggle_like', { p_comment_id: commentId }));

export const shareSocialPost = async ({ postId, channel }: { postId: string; channel?: string | null }) =>
  socialResult<{ share_count: number }>(
    await rpc('social_post_share', { p_post_id: postId, p_channel: channel || null }),
  );

export const reportSocialPost = async (report: { postId: string; reason: string; details?: string | null }) =>
  socialResult(
    await rpc('social_post_report', {
      p_post_id: report.postId,
      p_reason: report.reason,
      p_details: report.details || null,
    }),
  );

/** Empty where they can't be read. */
export async function getCityNeighborhoods(cityId?: string | null): Promise<{ id: string; label: string }[]> {
  if (!cityId) return [];
  const { data } = await supabase.from('neighborhoods').select('id, name').eq('city_id', cityId).order('name');
  return (data ?? []).map(({ id, name }) => ({ id, label: name }));
}

const REFUSALS = new Map([
  ['ack_required', 'Please accept the responsibility notice to post anonymously.'],
  ['too_fast', "You're posting too quickly. Wait a few seconds and try again."],
  ['anon_daily_limit', "You've reached today's anonymous post limit."],
  ['anon_audience_not_allowed', 'Anonymous posts can only go to your city or a neighborhood.'],
  ['neighborhood_required', 'Pick a neighborhood for a neighborhood post.'],
  ['too_long', `Keep it under ${SOCIAL_BODY_MAX} characters.`],
  ['empty', 'Write something first.'],
  ['no_city', 'Set your home city to post.'],
  [
    'anon_no_contact',
    'Anonymous posts can’t include phone numbers, links, emails or payment handles — for everyone’s safety.',
  ],
  ['bad_kind', 'Pick a valid post type.'],
  ['not_authenticated', 'Please sign in to post.'],
]);

/** Why a post was not taken. */
export const socialErrorText = (code: string) => REFUSALS.get(code) ?? "Couldn't post right now. Please try again.";
