import { ageInDays } from './listings/dateChips';

/** An id as words: "fast_food" reads "fast food". */
export const spaced = (id: string | null | undefined) => (id ?? '').replaceAll('_', ' ');

/** How old a listing or an account is: Today, 12d, 5mo, 1.4yr. */
export function ageSince(moment: string | null | undefined): string {
  if (!moment) return '—';
  const days = ageInDays(moment);
  if (days < 1) return 'Today';
  if (days < 30) return `${days}d`;
  return days < 365 ? `${Math.floor(days / 30)}mo` : `${(days / 365).toFixed(1)}yr`;
}

export const digitsOnly = (typed: string) => typed.replace(/\D/g, '');

/** Null for anything but a whole number of 0 or more, so that a slip never makes something free. */
export const wholeNumber = (typed: string) => (/^\d{1,9}$/.test(typed.trim()) ? Number(typed) : null);
