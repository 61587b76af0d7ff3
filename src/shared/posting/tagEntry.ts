import { normalizeTag } from '@/lib/api/tags';

export type TagLimits = { max: number; minLen: number; maxLen: number };

export const sameTag = (one: string) => (other: string) => normalizeTag(one) === normalizeTag(other);

/** The tags with one more, or as they are if they hold it already. Nothing where the entry can't become a tag. */
export function withTag(tags: string[], entry: string, { max, minLen, maxLen }: TagLimits): string[] | undefined {
  const tag = entry.trim().replace(/\s+/g, ' ').slice(0, maxLen);
  if (!tag || tag.length < minLen || tags.length >= max) return undefined;
  return tags.some(sameTag(tag)) ? tags : [...tags, tag];
}

/** What is typed up to a comma or a new line becomes tags; the rest stays in the field. */
export function typedTags(tags: string[], typed: string, limits: TagLimits): { tags: string[]; rest: string } {
  const pieces = typed.split(/[,\n]/);
  const rest = pieces.pop() ?? '';
  return { tags: pieces.reduce((all, piece) => withTag(all, piece, limits) ?? all, tags), rest };
}
