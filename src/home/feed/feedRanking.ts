import type { NewsPost, NewsPrefs } from '@/lib/api/home/feedNews';
import type { LearnedInterest } from '@/lib/api/profile';
import { rightNow } from '@/lib/clock';
import { SCORE_DECAY } from '@/lib/feed/feedConstants';

const HOUR_MS = 3_600_000;
const WEEK_HOURS = 7 * 24;
const SHELF_LENGTH = 10;

type Boosts = Map<string, number>;

const timeOf = (time: string | null | undefined) => Date.parse(time ?? '') || 0;
export const hoursSince = (time: string | null | undefined, now = rightNow()) => (now - timeOf(time)) / HOUR_MS;
const timeDecay = (time: string) => Math.max(0, SCORE_DECAY * hoursSince(time));

export const hasPrefs = ({ categoryKeys, tags }: NewsPrefs) => [...categoryKeys, ...tags].some(Boolean);

/** The highest weight of each category and subcategory. Interests of every module lift news. */
export function buildInterestBoostMap(interests: LearnedInterest[]): Boosts {
  const boosts: Boosts = new Map();
  for (const { category, subcategory, weight } of interests)
    for (const name of [category?.toLowerCase(), subcategory?.toLowerCase()])
      if (name) boosts.set(name, Math.max(boosts.get(name) ?? 0, Number(weight) || 0));
  return boosts;
}

function interestBoost({ category_key, tag, tags }: NewsPost, boosts: Boosts): number {
  const boostOf = (name: string) => boosts.get(name.toLowerCase()) ?? 0;
  return tags.reduce((sum, name) => sum + boostOf(name), 2 * boostOf(category_key || tag));
}

/** By score, age and the reader's interests; of equals the newer first. */
export const sortFeed = (posts: NewsPost[], boosts: Boosts) =>
  posts
    .map((post) => ({ post, value: (post.feed_score ?? 0) - timeDecay(post.created_at) + interestBoost(post, boosts) }))
    .sort((a, b) => b.value - a.value || timeOf(b.post.created_at) - timeOf(a.post.created_at))
    .map(({ post }) => post);

const engagementOf = (post: NewsPost) => 2 * post.helpful_score + post.like_count + 1.5 * post.comment_count;

/** What people engaged with most in the last seven days. */
const topStories = (posts: NewsPost[], limit = 8) =>
  posts
    .filter((post) => hoursSince(post.created_at) <= WEEK_HOURS && engagementOf(post) > 0)
    .sort((a, b) => engagementOf(b) - engagementOf(a))
    .slice(0, limit);

/** The week's top stories, filled up in the feed's own order. */
export const newsShelf = (posts: NewsPost[]) => [...new Set([...topStories(posts), ...posts])].slice(0, SHELF_LENGTH);
