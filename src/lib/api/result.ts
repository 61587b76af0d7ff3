import { factsOf, isOffline } from '@/design/language/friendlyError';
import { getCachedUserId } from '../session/authCache';

/** The id of whoever is signed in. */
export async function requireAuth(): Promise<string> {
  const id = await getCachedUserId().catch(() => null);
  if (!id) throw new Error('Not authenticated');
  return id;
}

export function safeErr(error: unknown, fallback = 'Something went wrong'): string {
  if (!error) return fallback;
  if (typeof error === 'string') return error;
  const { message } = error as { message?: unknown };
  if (message) return String(message);
  try {
    return JSON.stringify(error) ?? fallback;
  } catch {
    return fallback;
  }
}

export type Refusal = { ok: false; error: string; [more: string]: unknown };
export const refusal = (error: string): Refusal => ({ ok: false, error });

type Response = { data: unknown; error: unknown };
type DataOf<Call extends Response> = [Extract<Call, { error: null }>] extends [never]
  ? Call['data']
  : Extract<Call, { error: null }>['data'];
type Done<Call extends Response> = Exclude<DataOf<Call>, { ok: false }>;
/** The sentence for a failure that brings none, or an area's own way to word every failure. */
type Wording = string | ((failure: unknown) => Error);

/**
 * What a call answers. Whoever needs to hear of a failure gets it thrown: no connection, an error that the backend raised,
 * and an answer of `{ ok: false }`.
 */
export async function dataOf<Call extends Response>(call: PromiseLike<Call>, wording?: Wording): Promise<Done<Call>> {
  const data = await replyOf(call, wording);
  if (typeof wording === 'function' && isRefusal(data)) throw wording(data);
  return orThrow(data) as Done<Call>;
}

/** The same for a form that shows by itself why the backend refuses: an answer of `{ ok: false }` is handed on. */
export async function replyOf<Call extends Response>(
  call: PromiseLike<Call>,
  wording?: Wording,
): Promise<DataOf<Call>> {
  const { data, error } = await call;
  if (!error) return data as DataOf<Call>;
  if (typeof wording === 'function') throw wording(error);
  const { code, details, hint } = error as { code?: string; details?: string; hint?: string };
  throw Object.assign(new Error(safeErr(error, wording), { cause: error }), { code, details, hint });
}

type Refused<Call extends Response> = [Extract<DataOf<Call>, { ok: false }>] extends [never]
  ? Refusal
  : Extract<DataOf<Call>, { ok: false }>;
export type Result<Call extends Response> =
  ({ ok: true } & (Done<Call> extends object ? Done<Call> : unknown)) | Refused<Call>;

/** The same for a caller who tells by `ok` whether it went through. Never rejects. */
export async function resultOf<Call extends Response>(
  call: PromiseLike<Call>,
  wording?: Wording,
): Promise<Result<Call>> {
  const { data, error } = await Promise.resolve<Response>(call).catch((error) => ({ data: null, error }));
  if (!error) return { ok: true, ...(data as object | null) } as Result<Call>;
  const message = typeof wording === 'function' ? wording(error).message : safeErr(error, wording);
  return { ...factsOf(error), ...refusal(message) } as Result<Call>;
}

/** Hands a call's reply on, and tells the console when it has failed. */
export async function logged<Call extends Response>(what: string, call: PromiseLike<Call>): Promise<Call> {
  const reply = await call;
  if (reply.error) console.warn(`${what}:`, safeErr(reply.error));
  return reply;
}

/** The reply, also a refusal. No answer is none, and fails: a loader then asks again, where an empty list would be untrue. */
export async function answered<Call extends Response>(call: PromiseLike<Call>): Promise<Call> {
  const reply = await call;
  if (isOffline(reply.error)) throw reply.error;
  return reply;
}

/** For what a screen can do without: where the backend refuses, something else. No answer is none, and fails. */
export const unlessRefused = <Answer, Other>(read: Promise<Answer>, otherwise: Other): Promise<Answer | Other> =>
  read.catch((error) => {
    if (isOffline(error)) throw error;
    console.warn('[api]', safeErr(error));
    return otherwise;
  });

const isRefusal = (reply: unknown) => (reply as { ok?: unknown } | null)?.ok === false;

/** Throws a reply of `{ ok: false }`, worded like an error that the backend raises, and passes any other on. */
export function orThrow<Reply>(reply: Reply): Exclude<Reply, { ok: false }> {
  if (!isRefusal(reply)) return reply as Exclude<Reply, { ok: false }>;
  const { error, message } = reply as { error?: unknown; message?: unknown };
  throw error instanceof Error ? error : new Error([error, message].filter(Boolean).join(': '), { cause: reply });
}
