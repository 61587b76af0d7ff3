import type { SocialPost } from '@/lib/api/home/socialApi';
import { rightDate } from '@/lib/clock';

export const THOUGHTS_SHOWN = 20;
const MOST_FACES = 3;

/** How many have posted today, and some who did so under their name. `capped`: there may be more than are held. */
export function todayStats(thoughts: SocialPost[], now = rightDate()) {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  const todays = thoughts.filter(({ created_at }) => Date.parse(created_at) >= midnight);
  const byAuthor = new Map(
    todays.filter((post) => !post.is_anonymous && post.author_id).map((post) => [post.author_id, post]),
  );
  return {
    today: todays.length,
    faces: [...byAuthor.values()].slice(0, MOST_FACES),
    capped: todays.length >= THOUGHTS_SHOWN && todays.length === thoughts.length,
  };
}
