/*
 * Holds what cards, composer and comments share: the icon and label of each audience, the wording
 * of ages, and the grouping of comments into threads.
 */
import type { TextKey } from '@/design/texts/homeWidgets';
import type { Glyph } from '@/design/theme/icons';
import type { SocialAudience } from '@/lib/api/home/socialApi';
import { formatAge } from '@/lib/values/ages';
import type { Comment, Thread } from '@/shared/comments/comment';

/**
 * The Record type demands an entry for every audience, so a new one won't compile until it is
 * added here.
 */
export const AUDIENCES: Record<SocialAudience, { icon: Glyph; label: TextKey }> = {
  city: { icon: 'business-outline', label: 'hcp_city' },
  neighborhood: { icon: 'navigate-outline', label: 'pe_neighborhood' },
  friends: { icon: 'people-outline', label: 'ci_friends' },
};

/**
 * Days have no upper limit.
 */
const UP_TO = { m: 60, h: 24, d: Infinity };
export const postAge = (moment: string, lang: string) => formatAge(moment, lang, { now: 'just now', upTo: UP_TO });
export const commentAge = (moment: string, lang: string) => formatAge(moment, lang, { now: 'now', upTo: UP_TO });

/** A reply whose comment hasn't been read, as it is an earlier one, stands by itself. */
export function threadsOfThought(comments: Comment[]): Thread[] {
  // A set of the ids at hand, to tell a reply whose comment is here from one that has to stand by
  // itself. Threads and replies both keep the order of the input.
  const read = new Set(comments.map(({ id }) => id));
  return comments
    .filter(({ parentId }) => !parentId || !read.has(parentId))
    .map((comment) => ({ comment, replies: comments.filter(({ parentId }) => parentId === comment.id) }));
}
