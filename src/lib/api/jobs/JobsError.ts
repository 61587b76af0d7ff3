import { OPERATION_REFUSALS, SERVICE_REFUSALS } from '@/constants/jobs/refusals';
import { addRefusals } from '@/design/language/friendlyError';

// Other areas use some of these codes for other things, so friendlyError knows them under names of our own. Too few
// credits keep the common code, on which screens offer a top-up.
const { insufficient_balance: _, ...OURS } = { ...SERVICE_REFUSALS, ...OPERATION_REFUSALS };
addRefusals(Object.fromEntries(Object.entries(OURS).map(([code, [en, hi]]) => [`jobs_${code}`, { en, hi }])));

/** A refusal in English words. `ok` and `error` let friendlyError say the same in the person's language. */
export class JobsError extends Error {
  readonly ok = false;
  readonly error: string;
  readonly code: string | undefined;

  constructor(message: string, code?: string, cause?: unknown) {
    super(message, { cause });
    this.code = code;
    this.error = code && code in OURS ? `jobs_${code}` : (code ?? message);
  }
}

export const NOT_ENOUGH_NC = "You don't have enough NC. Please top up your wallet and try again.";
const SHORTAGE = /insufficient|available_paise|nonneg|non-negative/i;

type Failure = { message?: string | null; details?: string | null };

export function errMsg(error: Failure | string | null | undefined, fallback = 'Something went wrong'): string {
  const message = typeof error === 'string' ? error : error?.message || error?.details || '';
  return SHORTAGE.test(message) ? NOT_ENOUGH_NC : message || fallback;
}

/** The English sentences of some of the single operations' codes. */
export const sentencesOf = (...codes: string[]): Record<string, string> =>
  Object.fromEntries(codes.map((code) => [code, OPERATION_REFUSALS[code]?.[0] ?? code]));

// An update that asks for its one row has found none: it is gone, or not the caller's.
const NO_SUCH_ROW = 'PGRST116';

/**
 * How the jobs word what `dataOf` throws. A code gives its sentence, the operation's own or that of the whole service;
 * any other message stays as it is.
 */
export const jobsError =
  (fallback: string, sentences: Record<string, string> = {}) =>
  (failure: unknown): JobsError => {
    const { ok, error, code, message, details } = failure as Failure & { ok?: boolean; error?: string; code?: string };
    if (code === NO_SUCH_ROW) return new JobsError(fallback);
    const said = (ok === false ? error : message || details) || fallback;
    return new JobsError(
      sentences[said] ?? SERVICE_REFUSALS[said]?.[0] ?? errMsg(said),
      /^[a-z_]+(?=:|$)/.exec(said)?.[0],
      failure,
    );
  };
