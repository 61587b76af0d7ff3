/*
 * Gives the console its hold on city news: moderating posts, working through reports, banning
 * authors, and listing and counting posts. Calls that end in resultOf answer with a reply whose ok
 * has to be checked, while those that end in dataOf hand over the data itself. The post queries
 * share one column list, and the row type is derived from it. What a list showed of a post can be
 * sent back with a moderation as the stage it was decided from.
 */
import { rightDate } from '../../clock';
import { rpc } from '../../rpc';
import { supabase } from '../../supabase';
import { dataOf, refusal, resultOf } from '../result';

type Moderation = { adminId: string; postId: string; action: string; reason?: string | null; note?: string | null } & {
  /** The post as the list showed it. */
  seen?: Pick<NewsPostAdminRow, 'status' | 'moderation_status' | 'report_count'>;
};

/**
 * Sends the seen state as one string: an active, flagged post with 3 reports becomes "active
 * flagged reported", and with none "active flagged". Only whether there are reports is told, so a
 * fourth report leaves the string as it was. Without seen, null is sent.
 */
export async function adminModerateNewsPost({ adminId, postId, action, reason = null, note = null, seen }: Moderation) {
  if (!(adminId && postId && action)) return refusal('Missing required fields.');
  return resultOf(
    rpc('admin_moderate_news_post', {
      p_admin_id: adminId,
      p_post_id: postId,
      p_action: action,
      p_reason: reason,
      p_note: note,
      p_seen_stage: seen ? `${seen.status} ${seen.moderation_status}${seen.report_count > 0 ? ' reported' : ''}` : null,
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
    reporter_id: string | null;
    reporter_trust_rank: number | null;
  };

type Reports = { adminId: string; status?: string; cityId?: string | null; limit?: number; offset?: number };

/**
 * The reply carries a reports array even when it is a refusal or a failure, so a caller can loop
 * over it before looking at ok. An empty status counts as pending.
 */
export async function adminListNewsReports({ adminId, status, cityId = null, limit = 30, offset = 0 }: Reports) {
  if (!adminId) return { ...refusal('Missing required fields.'), reports: [] };
  const reply = await resultOf(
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
 * One list serves twice: the Review type is drawn from it, and the check at run time uses it for
 * values that the compiler never saw.
 */
const REVIEWS = ['reviewed', 'dismissed', 'actioned'] as const;

type Review = {
  adminId: string;
  reportId: string;
  action: (typeof REVIEWS)[number];
  note?: string | null;
};

export async function adminReviewNewsReport({ adminId, reportId, action, note }: Review) {
  if (!(adminId && reportId && action)) return refusal('Missing required fields.');
  if (!REVIEWS.includes(action)) return refusal('Invalid action.');
  // The time comes from rightDate, not straight from the device's Date, and an empty note is
  // stored as null.
  const review = {
    status: action,
    reviewed_by: adminId,
    reviewed_at: rightDate().toISOString(),
    review_note: note || null,
  };
  return resultOf(supabase.from('city_news_reports').update(review).eq('id', reportId));
}

export const adminBanNewsAuthor = async (authorId: string | null) =>
  resultOf(rpc('admin_ban_news_author', { p_user_id: authorId }));

/**
 * Goes through dataOf, whereas the ban goes through resultOf, so a caller handles the two
 * differently when they fail.
 */
export const adminLiftNewsBan = (userId: string) => dataOf(rpc('admin_lift_news_ban', { p_user_id: userId }));

/**
 * Has to stay one literal: the client reads the row type out of the text, and joined pieces would
 * be a plain string to it. The last entry embeds the profile that author_id points to, under the
 * name author.
 */
const ADMIN_COLUMNS =
  'id, title, author_id, author_name, city_id, moderation_status, status, report_count, misleading_score, like_count, comment_count, feed_score, created_at, author:profiles!author_id(full_name)';
/**
 * A function, so that each caller starts a new query and no filter carries over to another.
 */
const adminPosts = () => supabase.from('city_news_posts').select(ADMIN_COLUMNS);

/**
 * An unknown id gives null, not an error; the row type below takes that null away again.
 */
export const adminGetNewsPost = (postId: string) => dataOf(adminPosts().eq('id', postId).maybeSingle());
export type NewsPostAdminRow = NonNullable<Awaited<ReturnType<typeof adminGetNewsPost>>>;
export type NewsPostFilter = 'flagged' | 'recent' | 'removed';

/** Of all cities. What waits comes oldest first, all else newest first. */
export async function adminListNewsPosts(
  filter: NewsPostFilter,
  { limit = 40, offset = 0 } = {},
): Promise<NewsPostAdminRow[]> {
  // All three queries are built, but a query is sent only once it is awaited, so just the chosen
  // one reaches the database.
  const posts = {
    flagged: adminPosts().in('moderation_status', ['flagged', 'escalated', 'under_review']).is('deleted_at', null),
    recent: adminPosts().eq('status', 'active').is('deleted_at', null),
    removed: adminPosts().eq('status', 'removed'),
  }[filter];
  // The id settles the order of posts with the same time. Without it, such posts could turn up on
  // two pages or on none.
  const inOrder = posts.order('created_at', { ascending: filter === 'flagged' }).order('id');
  // Both ends of the range are included, hence the 1 taken off: offset 40 and limit 40 ask for
  // rows 40 to 79.
  return dataOf(inOrder.range(offset, offset + limit - 1));
}

export async function adminCountNews() {
  // Asks for the exact count alone, without fetching rows.
  const counted = { count: 'exact', head: true } as const;
  const posts = () => supabase.from('city_news_posts').select('id', counted);
  // The order here must match the names taken out below, since the counts are told apart by
  // position only.
  const replies = await Promise.all([
    posts().is('deleted_at', null),
    posts().in('moderation_status', ['flagged', 'escalated']).is('deleted_at', null),
    posts().eq('status', 'removed'),
    supabase.from('city_news_reports').select('id', counted).eq('status', 'pending'),
  ]);
  const [total = 0, flagged = 0, removed = 0, pendingReports = 0] = replies.map(({ count, error }) => {
    // One failed count fails them all, so an error is not shown as a zero.
    if (error) throw error;
    return count ?? 0;
  });
  return { total, flagged, removed, pendingReports };
}
