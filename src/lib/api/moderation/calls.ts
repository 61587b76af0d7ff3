import '@/design/texts/moderation/refusals';

// What the calls about tasks and reports have in common.

/** The text without its outer blanks. Throws `message` where nothing is left. */
export function required(text: string | null | undefined, message: string): string {
  const trimmed = text?.trim();
  if (!trimmed) throw new Error(message);
  return trimmed;
}

export type Page = { limit?: number; offset?: number };
export const pageOf = ({ limit, offset }: Page, usualLimit = 50) => ({
  p_limit: limit || usualLimit,
  p_offset: offset || 0,
});
