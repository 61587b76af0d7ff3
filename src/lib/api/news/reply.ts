/*
 * Turns an awaited answer of data and error into a thrown error with dataOf, or into a value with
 * an ok flag with replyOf, which builds on it.
 */
import { safeErr } from '../result';

type Refused = { ok: false; error: string; code?: string; needed_level?: number; used?: number; cap?: number };
export type Reply<Done = object> = ({ ok: true } & Done) | Refused;

export const refused = (error: string): Refused => ({ ok: false, error });

type Answer<Data> = PromiseLike<{ data: Data; error: unknown }>;

/** A procedure's own reply, or for a table's only that it went through. Never rejects. */
export async function replyOf<Done = object>(request: Answer<unknown>, otherwise?: string): Promise<Reply<Done>> {
  try {
    // A procedure's own ok: false passes through as it is; null data becomes { ok: true }.
    return ((await dataOf(request)) ?? { ok: true }) as Reply<Done>;
  } catch (error) {
    return { ok: false, error: safeErr(error, otherwise) };
  }
}

export async function dataOf<Data>(request: Answer<Data>): Promise<Data> {
  const { data, error } = await request;
  if (error) throw error;
  return data;
}
