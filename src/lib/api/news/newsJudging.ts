/*
 * Carries a reader's judgement of a news post to the backend: votes, likes, shares and reports.
 * Votes, likes and reports are refused without their ids, then go through procedures and
 * `resultOf`. The reader's own vote and like are read straight from their tables, and the two
 * reads treat a failure differently: the vote goes through `dataOf`, while the like counts as not
 * given.
 */
import { recordItemShare } from '../../items/savedItems';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, refusal, resultOf } from '../result';

/**
 * `VoteType` and the check in `castVote` both follow from this object, so a new type of vote is
 * added in one place.
 */
export const VOTE_TYPES = { helpful: 'helpful', misleading: 'misleading', outdated: 'outdated' } as const;
export type VoteType = keyof typeof VOTE_TYPES;

/**
 * The code 'other' is also what `reportPost` sends when it is given no reason.
 */
export const REPORT_REASONS = [
  { code: 'spam', labelKey: 'rr_spam', icon: 'mail-unread-outline' },
  { code: 'fake', labelKey: 'cn_rr_fake', icon: 'shield-outline' },
  { code: 'hate', labelKey: 'cn_rr_hate', icon: 'alert-circle-outline' },
  { code: 'harassment', labelKey: 'cn_rr_harassment', icon: 'hand-left-outline' },
  { code: 'adult', labelKey: 'cn_rr_adult', icon: 'warning-outline' },
  { code: 'violence', labelKey: 'cn_rr_violence', icon: 'flash-outline' },
  { code: 'privacy', labelKey: 'cn_rr_privacy', icon: 'eye-off-outline' },
  { code: 'illegal', labelKey: 'cn_rr_illegal', icon: 'ban-outline' },
  { code: 'scam', labelKey: 'rr_scam', icon: 'skull-outline' },
  { code: 'other', labelKey: 'rr_other', icon: 'ellipsis-horizontal-circle-outline' },
] as const;

type Voter = { postId: string; voterId: string };
type Reader = { postId: string; userId: string };

export async function castVote({ postId, voterId, type }: Voter & { type: VoteType }) {
  if (!(postId && voterId)) return refusal('Missing postId/voterId.');
  if (!Object.values(VOTE_TYPES).includes(type)) return refusal('Invalid vote type.');
  return resultOf(rpc('cast_news_vote_v2', { p_post_id: postId, p_voter_id: voterId, p_type: type }), 'Vote failed.');
}

/**
 * Null when this reader hasn't voted. `maybeSingle` fails on more than one row, so this relies on
 * one vote for each reader and post.
 */
export const getMyCityNewsVote = ({ postId, voterId }: Voter) =>
  dataOf(
    supabase
      .from('city_news_votes')
      .select('id, type, createdAt:created_at')
      .match({ post_id: postId, voter_id: voterId })
      .maybeSingle(),
  );

export async function toggleNewsLike({ postId, userId, liked }: Reader & { liked?: boolean }) {
  if (!(postId && userId)) return refusal('Missing postId/userId.');
  // A given `liked` names the state that is wanted, `false` included; null tells the procedure
  // that none was named.
  const like = { p_post_id: postId, p_user_id: userId, p_liked: liked ?? null };
  return resultOf(rpc('toggle_news_like', like), 'Like failed.');
}

export async function getMyNewsLike({ postId, userId }: Reader): Promise<boolean> {
  const { data } = await supabase.from('city_news_likes').select('post_id').match({ post_id: postId, user_id: userId });
  // A failed read leaves `data` null and so gives `false`, just like a post without a like.
  return Boolean(data?.length);
}

export const recordNewsShare = ({ postId, how = 'external' }: { postId: string; how?: string }) =>
  recordItemShare('news', postId, how);

type Report = { postId: string; reporterId: string; reason?: string; details?: string | null };

/**
 * A reason of nothing but spaces trims to an empty string and is sent as 'other', as is one left
 * out. Text that is too long is cut, not refused: the reason at 60 characters, the details at 500.
 */
export async function reportPost({ postId, reporterId, reason, details }: Report) {
  if (!(postId && reporterId)) return refusal('Missing postId/reporterId.');
  return resultOf(
    rpc('report_news_post_v2', {
      p_post_id: postId,
      p_reporter_id: reporterId,
      p_reason: reason?.trim().slice(0, 60) || 'other',
      p_details: details ? details.trim().slice(0, 500) : null,
    }),
    'Report failed.',
  );
}
