import '@/design/texts/events/refusals';
import { refusal, safeErr } from '../result';
import { friendlyErr } from '../rowValues';

export type Id = string | null | undefined;
export type Reply = { ok?: boolean; error?: string; [more: string]: unknown };
type Response = { data: unknown; error: unknown };

/** A procedure's reply; a failed call is thrown. */
export function replyOrThrow<Answer = Reply>({ data, error }: Response, fallback?: string): Answer {
  if (error) throw new Error(friendlyErr(safeErr(error, fallback)));
  return data as Answer;
}

/** A procedure's reply; a failed call becomes `{ ok: false, error }`. */
export const replyOrRefusal = <Answer extends Reply = Reply>({ data, error }: Response) =>
  (error ? refusal(friendlyErr(safeErr(error))) : data) as Answer;

export const trimmed = (text: Id) => (text ? text.trim() : null);
