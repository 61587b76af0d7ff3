import { JobsError } from './JobsError';

export type BackendError = { message?: string | null; details?: string | null; hint?: string | null };
export type Reply<Data = unknown> = { data: Data; error: BackendError | null };
export type Envelope = { ok: boolean; error?: string; [more: string]: unknown };

export const NOT_ENOUGH_NC = "You don't have enough NC. Please top up your wallet and try again.";
const SHORTAGE = /insufficient|available_paise|nonneg|non-negative/i;

export function errMsg(error: BackendError | string | null | undefined, fallback = 'Something went wrong'): string {
  const message = typeof error === 'string' ? error : error?.message || error?.details || '';
  return SHORTAGE.test(message) ? NOT_ENOUGH_NC : message || fallback;
}

/** The data of a reply; a backend error is thrown as a sentence. */
export function loud<Data>({ data, error }: Reply<Data>, fallback: string): Data {
  if (error) throw new JobsError(errMsg(error, fallback), /^[a-z_]+(?=:|$)/.exec(error.message ?? '')?.[0]);
  return data;
}

/** The record of a procedure that answers `{ok, error}`. A refusal is thrown as its sentence, else as its code. */
export function accepted<Answer = Envelope>(
  reply: Reply,
  fallback: string,
  withoutCode = `${fallback}.`,
  sentences: Record<string, string> = {},
): Answer {
  const answer = loud(reply, fallback) as Envelope | null;
  if (answer?.ok) return answer as Answer;
  const code = answer?.error;
  throw new JobsError(code ? (sentences[code] ?? code) : withoutCode, code);
}

/** For an update that selects what it has changed: one that found no row of the caller's has failed. */
export function changed(reply: Reply<unknown[] | null>, fallback: string): { ok: true } {
  if (!loud(reply, fallback)?.length) throw new Error(fallback);
  return { ok: true };
}
