import pg from 'pg';
import { Refusal } from '../http';

type Failure = { code: string; message: string; details?: unknown; hint?: string | null };

/** A failure in the form that the client knows: every field is there, even when empty. */
export const refusal = (status: number, { code, message, details = null, hint = null }: Failure) =>
  new Refusal(status, { code, message, details, hint });

/** Statuses by PostgreSQL's error codes or their classes; any other is the caller's mistake. */
const STATUSES = new Map(
  Object.entries({
    400: 'P0001',
    403: '0L 0P 28 42501',
    404: '42883 42P01',
    405: '25006',
    409: '23503 23505',
    500: '09 21 25 2D 38 39 3B 40 54 55 57 58 42P17 F0 HV P0 PT XX',
    503: '08 53 57P01',
  }).flatMap(([status, codes]) => codes.split(' ').map((code) => [code, Number(status)] as const)),
);

/** PostgreSQL's own failure as an answer; anything else is a fault of ours and stays what it is. */
export function answerTo(error: unknown, role: string) {
  if (!(error instanceof pg.DatabaseError) || !error.code) return error;
  const { code, message, detail, hint } = error;
  // `raise sqlstate 'PT402'` in a function chooses the status itself.
  const chosen = /^PT([2-5]\d\d)$/.exec(code)?.[1];
  const unknown = code === '42501' && role === 'anon';
  const status = unknown ? 401 : Number(chosen ?? STATUSES.get(code) ?? STATUSES.get(code.slice(0, 2)) ?? 400);
  return refusal(status, { code, message, details: detail, hint });
}
