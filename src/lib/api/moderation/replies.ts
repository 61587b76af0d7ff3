import '@/design/texts/moderation/refusals';
import type { PostgrestSingleResponse } from '@supabase/supabase-js';

type Call = Promise<PostgrestSingleResponse<unknown>>;

/** A procedure's reply. Its error is thrown, with message and code. */
export async function replyOf<Reply = unknown>(call: Call): Promise<Reply> {
  const { data, error } = await call;
  if (error) throw Object.assign(new Error(error.message), { code: error.code });
  return data as Reply;
}

export const rowsOf = async <Row>(call: Call): Promise<Row[]> => (await replyOf<Row[] | null>(call)) ?? [];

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
