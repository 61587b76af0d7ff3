import type { Tables } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { refusal, requireAuth, safeErr } from '../result';
import { safeArr } from '../rowValues';
import { type Id, type Reply, replyOrRefusal, replyOrThrow } from './replies';

type CommentRow = Tables<'event_comments'> & { author_name: string | null; my_like: boolean };
export type EventComment = CommentRow & { replies: CommentRow[] };

export const addEventComment = async ({ eventId, body, parentId }: { eventId: string; body: Id; parentId?: Id }) =>
  replyOrThrow(
    await rpc('event_add_comment', { p_event_id: eventId, p_body: body?.trim() ?? '', p_parent_id: parentId || null }),
  );

/** The threads that are open to the reader, the oldest first, each with its replies. These count towards `limit`. */
export async function loadEventComments({
  eventId,
  limit = 50,
  offset = 0,
}: {
  eventId: Id;
  limit?: number;
  offset?: number;
}): Promise<EventComment[]> {
  if (!eventId) return [];
  const { data, error } = await supabase
    .from('event_comments')
    .select('*, author_name, my_like')
    .match({ event_id: eventId, status: 'active' })
    .order('created_at')
    .order('id')
    .range(offset, offset + limit - 1);
  if (error) throw new Error(safeErr(error));
  const rows = safeArr<CommentRow>(data);
  return rows
    .filter((row) => !row.parent_id)
    .map((row) => ({ ...row, replies: rows.filter((reply) => reply.parent_id === row.id) }));
}

export const toggleEventCommentLike = async (commentId: string) =>
  replyOrRefusal<Reply & { liked?: boolean; like_count?: number }>(
    await rpc('event_toggle_comment_like', { p_comment_id: commentId }),
  );

export async function deleteEventComment({ commentId }: { commentId: Id }): Promise<Reply> {
  if (!commentId) return { ok: false };
  const { error } = await supabase
    .from('event_comments')
    .update({ status: 'removed' })
    .match({ id: commentId, author_id: await requireAuth() });
  return error ? refusal(safeErr(error)) : { ok: true };
}
