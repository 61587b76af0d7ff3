import { getScheduleState, type Scheduled } from '@/lib/events/occurrences';
import { indiaDay } from '@/lib/values/dates';

type Text = string | null | undefined;
const lower = (text: Text) => (text ?? '').toLowerCase();

type Rental = { is_active: boolean; status?: Text; active_until?: Text };

/** `active_until` is a day in India, and the listing is live through it. */
export const isExpired = ({ active_until }: Rental, now: Date) => Boolean(active_until && active_until < indiaDay(now));

/** In its last three days a listing can be renewed, and loses none of them by that. */
export const endsSoon = ({ active_until }: Rental, now: Date) =>
  Boolean(active_until && active_until <= indiaDay(now.getTime() + 2 * 86_400_000));

export function rentalBucket(row: Rental, now: Date) {
  if (isExpired(row, now)) return 'EXPIRED';
  return row.is_active && ['', 'available', 'active', 'published'].includes(lower(row.status)) ? 'ACTIVE' : 'INACTIVE';
}

/** A listing that waits for review, is paused or was removed is in no tab. */
export function marketBucket({ status, is_active }: { status: Text; is_active: boolean | null }) {
  if (status === 'active') return is_active ? status : null;
  return status === 'unlisted' || status === 'sold_out' ? status : null;
}

export function eventBucket(event: Scheduled & { status?: Text }, now: Date) {
  const status = lower(event.status);
  if (status === 'pending' || status === 'in_review') return 'REVIEW';
  return status === 'live' && !getScheduleState(event, now).isOver ? 'LIVE' : 'CLOSED';
}

type News = { status?: Text; moderationStatus?: Text };

export const isFlagged = (post: News) => ['flagged', 'escalated', 'hidden'].includes(lower(post.moderationStatus));

export const newsBucket = (post: News) =>
  lower(post.status) !== 'active' || isFlagged(post) || lower(post.moderationStatus) === 'removed' ? 'GONE' : 'LIVE';
