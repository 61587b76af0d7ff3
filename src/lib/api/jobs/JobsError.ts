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
  fee?: number;
  balance?: number;

  constructor(message: string, code?: string) {
    super(message);
    this.code = code;
    this.error = code && code in OURS ? `jobs_${code}` : (code ?? message);
  }
}

/** The English sentences of some of the single operations' codes. */
export const sentencesOf = (...codes: string[]): Record<string, string> =>
  Object.fromEntries(codes.map((code) => [code, OPERATION_REFUSALS[code]?.[0] ?? code]));
