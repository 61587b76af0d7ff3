import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { JobsError, jobsError, sentencesOf } from './JobsError';
import { type Maybe, required, safeStr } from './values';

export type ProfileComment = Tables<'job_profile_comments'> & { commenter_display: string | null };

export async function v2GetProfileComments(
  targetType: Maybe<string>,
  targetUserId: Maybe<string>,
  limit = 50,
  offset = 0,
) {
  if (!targetType || !targetUserId) return [];
  const { data } = await answered(
    supabase
      .from('job_profile_comments')
      .select<string, ProfileComment>('*, commenter_display')
      .match({ target_type: targetType, target_user_id: targetUserId })
      .order('created_at', { ascending: false })
      .range(offset, offset + limit - 1),
  );
  return data ?? [];
}

type Draft = Partial<
  Record<'targetType' | 'targetUserId' | 'engagementId' | 'commentText' | 'commenterDisplay', string | null>
>;

export async function v2AddProfileComment(draft: Draft) {
  const comment = {
    p_target_type: required(draft.targetType, 'Target required.'),
    p_target_user_id: required(draft.targetUserId, 'Target required.'),
    p_engagement_id: required(draft.engagementId, 'Engagement required (you must have worked with this person).'),
    p_comment_text: safeStr(draft.commentText),
    p_commenter_display: textOrNull(draft.commenterDisplay),
  };
  if (comment.p_comment_text.length < 5) throw new Error('Comment too short (min 5 chars).');
  if (comment.p_comment_text.length > 500) throw new Error('Comment too long (max 500 chars).');
  const refusals = {
    ...sentencesOf('no_completed_engagement', 'wrong_target'),
    not_participant: 'You were not part of this engagement.',
  };
  return dataOf(rpc('job_v2_add_profile_comment', comment), jobsError('Failed to add comment', refusals));
}

export async function v2ReplyToComment(commentId: Maybe<string>, replyText: Maybe<string>) {
  const answer = { p_comment_id: required(commentId, 'Comment ID required.'), p_reply_text: safeStr(replyText) };
  if (answer.p_reply_text.length < 2) throw new JobsError('Reply too short.', 'bad_comment_length');
  const refusals = sentencesOf('only_target_can_reply', 'already_replied');
  return dataOf(rpc('job_v2_reply_to_comment', answer), jobsError('Failed to reply', refusals));
}

export async function v2LikeComment(commentId: Maybe<string>) {
  const p_comment_id = required(commentId, 'Comment ID required.');
  return dataOf(rpc('job_v2_like_comment', { p_comment_id }), jobsError('Failed to like comment'));
}
