import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { answered, dataOf } from '../result';
import { textOrNull } from '../rowValues';
import { jobsError } from './JobsError';
import { type Maybe, required, safeStr } from './values';

export type JobCardComment = Tables<'job_card_comments'> & { commenter_display: string | null };

export async function v2GetCardComments(cardId: Maybe<string>, limit = 50, offset = 0): Promise<JobCardComment[]> {
  if (!cardId) return [];
  const comments = supabase
    .from('job_card_comments')
    .select<string, JobCardComment>('*, commenter_display')
    .eq('card_id', cardId)
    .eq('is_removed', false)
    .order('created_at', { ascending: false })
    .order('id');
  return (await answered(comments.range(offset, offset + limit - 1))).data ?? [];
}

export async function v2AddCardComment(cardId: Maybe<string>, text: string, displayName?: Maybe<string>) {
  const id = required(cardId, 'Card ID required.');
  if (safeStr(text).length < 3) throw new Error('Comment too short.');
  const question = {
    p_card_id: id,
    p_comment_text: safeStr(text),
    p_commenter_display: textOrNull(displayName),
  };
  const refusals = { unlock_required: 'Unlock this card first to ask questions.' };
  return dataOf(rpc('job_v2_add_card_comment', question), jobsError('Failed to add comment', refusals));
}

export async function v2ReplyCardComment(commentId: Maybe<string>, text: string) {
  const id = required(commentId, 'Comment ID required.');
  const answer = { p_comment_id: id, p_reply_text: safeStr(text) };
  return dataOf(rpc('job_v2_reply_card_comment', answer), jobsError('Reply failed'));
}
