import type { TextKey } from '@/design/texts/homeWidgets';
import type { Glyph } from '@/design/theme/icons';
import type { SocialAudience, SocialComment } from '@/lib/api/home/socialApi';
import { formatAge } from '@/lib/values/ages';

export const AUDIENCES: Record<SocialAudience, { icon: Glyph; label: TextKey }> = {
  city: { icon: 'business-outline', label: 'hcp_city' },
  neighborhood: { icon: 'navigate-outline', label: 'pe_neighborhood' },
  friends: { icon: 'people-outline', label: 'ci_friends' },
};

const UP_TO = { m: 60, h: 24, d: Infinity };
export const postAge = (moment: string, lang: string) => formatAge(moment, lang, { now: 'just now', upTo: UP_TO });
export const commentAge = (moment: string, lang: string) => formatAge(moment, lang, { now: 'now', upTo: UP_TO });

export type CommentRow = SocialComment & { depth: 0 | 1 };

/** Each reply below its comment. Replies whose comment isn't there come last. */
export function threadComments(comments: SocialComment[]): CommentRow[] {
  const threaded = comments
    .filter((comment) => !comment.parent_id)
    .flatMap((top): CommentRow[] => [
      { ...top, depth: 0 },
      ...comments.filter((reply) => reply.parent_id === top.id).map((reply): CommentRow => ({ ...reply, depth: 1 })),
    ]);
  const placed = new Set(threaded.map(({ id }) => id));
  const orphans = comments.filter(({ id }) => !placed.has(id));
  return [...threaded, ...orphans.map((orphan): CommentRow => ({ ...orphan, depth: 0 }))];
}
