import '@/design/texts/rentals/refusals';
import { getCachedUserId } from '../../session/authCache';
import { safeErr } from '../result';

// What the rentals' calls have in common.

export const safeErrorMessage = safeErr;

export type Id = string | null | undefined;

export function required(value: Id, name: string): string {
  if (!value) throw new Error(`${name} is required`);
  return value;
}

export async function signedInId(message = 'Not logged in'): Promise<string> {
  const id = await getCachedUserId();
  if (!id) throw new Error(message);
  return id;
}

/** Makes the older call where the backend doesn't have the newer procedure or view yet. */
export async function orOlder<Response extends { error: { message: string } | null }>(
  newer: PromiseLike<Response>,
  older: () => PromiseLike<Response>,
): Promise<Response> {
  const response = await newer;
  return /does not exist|undefined function/i.test(response.error?.message ?? '') ? older() : response;
}

/** For the `catch` of a read that only decorates a screen. */
export const warnAndGive =
  <Value>(tag: string, value: Value) =>
  (error: unknown) => {
    console.warn(tag, safeErr(error));
    return value;
  };

export const wholeNumber = (value: unknown, least: number) => Math.max(least, Math.round(Number(value) || 0));
