import type { Database } from '../../database';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { accepted } from './errMsg';
import { type Maybe, required, safeStr, textOrNull } from './values';

export type JobCardComment = Database['public']['Tables']['job_card_comments']['Row'];

export async function v2GetCardComments(cardId: Maybe<string>, limit = 50): Promise<JobCardComment[]> {
  if (!cardId) return [];
  const { data } = await supabase
    .from('job_card_comments')
    .select('*')
    .eq('card_id', cardId)
    .eq('is_removed', false)
    .order('created_at', { ascending: false })
    .limit(limit);
  return data ?? [];
}

export async function v2AddCardComment(cardId: Maybe<string>, text: string, displayName?: Maybe<string>) {
  const id = required(cardId, 'Card ID required.');
  if (safeStr(text).length < 3) throw new Error('Comment too short.');
  const reply = await rpc('job_v2_add_card_comment', {
    p_card_id: id,
    p_comment_text: safeStr(text),
    p_commenter_display: textOrNull(displayName),
  });
  return accepted<{ ok: true; comment_id: string }>(reply, 'Failed to add comment', 'Failed.', {
    unlock_required: 'Unlock this card first to ask questions.',
  });
}

export async function v2ReplyCardComment(commentId: Maybe<string>, text: string) {
  const id = required(commentId, 'Comment ID required.');
  return accepted(
    await rpc('job_v2_reply_card_comment', { p_comment_id: id, p_reply_text: safeStr(text) }),
    'Reply failed',
  );
}
