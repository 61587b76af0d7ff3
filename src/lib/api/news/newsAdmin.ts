/*
 * Lets an admin act on news posts and work through the reports about them. Moderating and listing
 * go through procedures that are given the admin's id, while a review updates the report's row
 * directly. Missing ids are refused before anything is sent, and replies pass through `replyOf`,
 * so callers look at `ok`.
 */
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { refused, replyOf } from './reply';

type Moderation = { adminId: string; postId: string; action: string; reason?: string | null; note?: string | null };

/** `tr_delta` is what the author's trust rank has really changed by. */
export async function adminModerateNewsPost({ adminId, postId, action, reason = null, note = null }: Moderation) {
  if (!(adminId && postId && action)) return refused('Missing required fields.');
  return replyOf<{ tr_delta: number }>(
    rpc('admin_moderate_news_post', {
      p_admin_id: adminId,
      p_post_id: postId,
      p_action: action,
      p_reason: reason,
      p_note: note,
    }),
    'Moderation action failed.',
  );
}

export type NewsReport = Record<
  'report_id' | 'post_id' | 'post_title' | 'reason' | 'status' | 'created_at' | 'post_mod_status',
  string
> &
  Record<'post_report_count' | 'post_misleading_score', number> & {
    details: string | null;
    reporter_trust_rank: number | null;
  };

/**
 * A `status` that is left out or empty asks for 'pending' reports.
 */
type Reports = { adminId: string; status?: string; cityId?: string | null; limit?: number; offset?: number };

export async function adminListNewsReports({ adminId, status, cityId = null, limit = 30, offset = 0 }: Reports) {
  // Every refusal here also carries an empty `reports`, so that a screen can go through the list
  // without looking at `ok` first.
  if (!adminId) return { ...refused('Missing required fields.'), reports: [] };
  const reply = await replyOf<{ reports: NewsReport[] }>(
    rpc('admin_list_news_reports', {
      p_admin_id: adminId,
      p_status: status || 'pending',
      p_city_id: cityId,
      p_limit: limit,
      p_offset: offset,
    }),
  );
  return reply.ok ? reply : { ...reply, reports: [] };
}

/**
 * Both the type of `action` and the check at run time come from this list, so a new outcome needs
 * adding only here.
 */
const REVIEWS = ['reviewed', 'dismissed', 'actioned'] as const;

type Review = {
  adminId: string;
  reportId: string;
  action: (typeof REVIEWS)[number];
  note?: string | null;
};

export async function adminReviewNewsReport({ adminId, reportId, action, note }: Review) {
  if (!(adminId && reportId && action)) return refused('Missing required fields.');
  // Types are gone at run time, so this stops a value that came in untyped.
  if (!REVIEWS.includes(action)) return refused('Invalid action.');
  // All four columns are written each time: reviewing a report again replaces the earlier
  // reviewer, time and note, and a note left out is stored as null.
  const review = {
    status: action,
    reviewed_by: adminId,
    reviewed_at: new Date().toISOString(),
    review_note: note || null,
  };
  return replyOf(supabase.from('city_news_reports').update(review).eq('id', reportId));
}
