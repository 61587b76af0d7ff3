/*
 * Maps a search item to the fields of a feed post, filling gaps so that the feed needs no special
 * case: missing counts become 0, and a missing body falls back to the title, then to empty text.
 */
import type { SearchItem } from '@/lib/search/searchResult';

/** A post among the results, in the form of the feed's thoughts. */
export const foundThought = ({ id, title, subtitle, anonymous, created_at, extra }: SearchItem) => ({
  id,
  body: extra?.body ?? title ?? '',
  post_kind: extra?.kind,
  is_anonymous: Boolean(anonymous),
  author_id: extra?.author_id ?? null,
  author_name: anonymous ? null : (subtitle ?? null),
  author_avatar: extra?.author_avatar ?? null,
  author_verification: extra?.author_verification,
  like_count: extra?.likes ?? 0,
  comment_count: extra?.comments ?? 0,
  share_count: extra?.shares ?? 0,
  created_at,
});
export type FoundThought = ReturnType<typeof foundThought>;
