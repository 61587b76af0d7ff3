import type { Tables } from '@/lib/database';
import { rpc } from '@/lib/rpc';
import { supabase } from '@/lib/supabase';
import { dataOf, refusal, requireAuth, resultOf } from '../result';
import { friendlyFailure, type Id } from './calls';

const COLUMNS = '*, author_name, my_like';
type CommentRow = Tables<'event_comments'> & { author_name: string | null; my_like: boolean };
export type EventComment = CommentRow & { replies: CommentRow[] };

export const addEventComment = async ({ eventId, body, parentId }: { eventId: string; body: Id; parentId?: Id }) =>
  dataOf(
    rpc('event_add_comment', { p_event_id: eventId, p_body: body?.trim() ?? '', p_parent_id: parentId || null }),
    friendlyFailure,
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
  const rows = await dataOf(
    supabase
      .from('event_comments')
      .select<string, CommentRow>(COLUMNS)
      .match({ event_id: eventId, status: 'active' })
      .order('created_at')
      .order('id')
      .range(offset, offset + limit - 1),
  );
  return rows
    .filter((row) => !row.parent_id)
    .map((row) => ({ ...row, replies: rows.filter((reply) => reply.parent_id === row.id) }));
}

export const toggleEventCommentLike = async (commentId: string, liked?: boolean) =>
  resultOf(rpc('event_toggle_comment_like', { p_comment_id: commentId, p_liked: liked ?? null }), friendlyFailure);

export async function deleteEventComment({ commentId }: { commentId: Id }) {
  if (!commentId) return refusal('Missing comment ID');
  const removal = supabase
    .from('event_comments')
    .update({ status: 'removed' })
    .match({ id: commentId, author_id: await requireAuth() });
  return resultOf(removal);
}
