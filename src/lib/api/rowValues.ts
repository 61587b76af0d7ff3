import { safeErr } from './result';

export const safeStr = (value: unknown, fallback = ''): string => String(value ?? fallback);
export function safeNum(value: unknown, fallback = 0): number {
  const number = Number(value);
  return value !== undefined && Number.isFinite(number) ? number : fallback;
}
/** The trimmed text, or null where there is none. */
export const textOrNull = (value: unknown): string | null => safeStr(value).trim() || null;
export const safeArr = <Item>(value: unknown): Item[] => (Array.isArray(value) ? value : []);

const TOO_POOR = /insufficient|available_paise|nonneg|non-negative|violates check constraint/i;

/** What a person reads when the backend refuses. */
export function friendlyErr(text: string | null | undefined): string {
  if (!text) return 'Something went wrong';
  if (TOO_POOR.test(text)) return "You don't have enough NC. Please top up your wallet and try again.";
  return text.replace(/^.*?RAISE EXCEPTION\s*/i, '').replace(/^.*?ERROR:\s*/i, '') || text;
}

/** The same as the wording of a failed call, for `dataOf`. */
export function friendlyFailure(failure: unknown): Error {
  const { error, message } = failure as { error?: string; message?: string };
  return new Error(friendlyErr(error ? [error, message].filter(Boolean).join(': ') : safeErr(failure)), {
    cause: failure,
  });
}
