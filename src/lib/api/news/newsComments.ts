/*
 * Reads the comments of a post, and lets a user add, delete and like them. The read goes through
 * `dataOf`, while the writes answer with a refusal or with what `resultOf` makes of the reply.
 * Adding and deleting check their input before anything is sent.
 */
import { rightDate } from '../../clock';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, refusal, resultOf } from '../result';
import { normalizeComment } from './newsRecords';

type Page = { postId: string; userId?: string | null; limit?: number; offset?: number };

/** The newest thread first, each followed by its replies. */
export async function getNewsComments({ postId, userId = null, limit = 20, offset = 0 }: Page) {
  const reply = await dataOf(
    rpc('get_news_comments', { p_post_id: postId, p_user_id: userId, p_limit: limit, p_offset: offset }),
  );
  return reply.comments.map(normalizeComment);
}

type NewComment = { postId: string; authorId: string; body: string; parentId?: string | null };

export async function addNewsComment({ postId, authorId, body, parentId = null }: NewComment) {
  if (!(postId && authorId)) return refusal('Missing required fields.');
  const text = body.trim();
  if (!text) return refusal('Comment cannot be empty.');
  // Measured after trimming, so spaces around the text don't count: 500 characters pass and 501
  // don't. `length` counts UTF-16 units, so an emoji takes two or more.
  if (text.length > 500) return refusal('Comment must be 500 characters or less.');
  const added = rpc('add_news_comment', {
    p_post_id: postId,
    p_author_id: authorId,
    p_body: text,
    p_parent_id: parentId,
  });
  return resultOf(added, 'Failed to post comment.');
}

type Own = { commentId: string; userId: string };

/** The database takes its replies along. */
export async function deleteNewsComment({ commentId, userId }: Own) {
  if (!(commentId && userId)) return refusal('Missing fields.');
  // The row is kept and only marked as removed. The match below includes the author, so the id of
  // somebody else's comment finds no row to change.
  const removal = { status: 'removed', deleted_at: rightDate().toISOString(), deleted_by: userId };
  return resultOf(
    supabase.from('city_news_comments').update(removal).match({ id: commentId, author_id: userId }),
    'Delete failed.',
  );
}

/**
 * `??` lets an explicit `false` through; only a `liked` that is left out becomes null.
 */
export const toggleCommentLike = ({ commentId, userId, liked }: Own & { liked?: boolean }) =>
  resultOf(rpc('toggle_news_comment_like', { p_comment_id: commentId, p_user_id: userId, p_liked: liked ?? null }));
