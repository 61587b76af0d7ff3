import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { getCachedUserId } from '../../session/authCache';
import { supabase } from '../../supabase';
import { dataOf, unlessRefused } from '../result';
import { fail, marketError, textOrNull } from './errors';
import type { Id } from './types';

export type ListingComment = Omit<Tables<'marketplace_comments'>, 'user_name' | 'write_key'> & {
  user_name: string | null;
};
export type ThreadedComment = ListingComment & { replies: ListingComment[] };
type Of = { listingId?: Id };

const REPLIES_SHOWN = 5;

export const addThreadedComment = async ({ listingId, text, parentId }: Of & { text?: Id; parentId?: Id } = {}) =>
  dataOf(
    rpc('marketplace_add_comment', {
      p_listing_id: listingId || fail('Listing ID required'),
      p_text: textOrNull(text) ?? fail('Comment cannot be empty'),
      p_parent_id: parentId || null,
    }),
    marketError(),
  );

/** Guests read the names of public profiles only. */
export async function listMarketplaceComments({ listingId }: Of = {}): Promise<ListingComment[]> {
  if (!listingId) return [];
  const comments = await dataOf(
    supabase
      .from('marketplace_comments')
      .select('id, listing_id, user_id, text, parent_id, created_at, profiles(full_name)')
      .eq('listing_id', listingId)
      .order('created_at'),
    marketError('Failed to load comments'),
  );
  return comments.map(({ profiles, ...comment }) => ({ ...comment, user_name: profiles?.full_name ?? null }));
}

/** The questions with their replies, oldest first. */
export async function loadThreadedComments(of: Of = {}): Promise<ThreadedComment[]> {
  const comments = await unlessRefused(listMarketplaceComments(of), []);
  const under = (id: string | null) => comments.filter((comment) => comment.parent_id === id);
  return under(null).map((question) => ({ ...question, replies: under(question.id).slice(0, REPLIES_SHOWN) }));
}

/** The backend signs it with the profile's name. */
export async function addMarketplaceComment({ listingId, text }: { listingId: string; text?: Id }) {
  if (!(await getCachedUserId())) fail('Not logged in.');
  const words = textOrNull(text) ?? fail('Write something first.');
  if (words.length > 1000) fail('Comment too long (max 1000 characters).');
  return dataOf(
    supabase.from('marketplace_comments').insert({ listing_id: listingId, text: words }).select().single(),
    marketError('Failed to post comment'),
  );
}

export const reportListing = async ({ listingId, reason, description }: Of & { reason?: Id; description?: Id } = {}) =>
  dataOf(
    rpc('marketplace_report_listing', {
      p_listing_id: listingId || fail('Listing ID is required'),
      p_reason: reason || fail('Reason is required'),
      p_description: textOrNull(description),
    }),
    marketError('Failed to report listing'),
  );
