/*
 * Turns a chosen date chip into the ISO bounds of a search, and a moment into its age in whole
 * days.
 */
import { rightNow } from '@/lib/clock';

const DAY_MS = 86_400_000;

/** The bounds are days from now; one that is not given is open. */
export type DateChip = { value: string; label: string; from?: number; to?: number };
export type DateChips = { caption: string; chips: readonly DateChip[] };

export const POSTED: DateChips = {
  caption: 'POSTED',
  chips: [
    { value: 'any', label: 'Any time' },
    { value: '7d', label: 'Last 7d', from: -7 },
    { value: '30d', label: 'Last 30d', from: -30 },
    { value: 'old', label: 'Older', to: -30 },
  ],
};

export function dateRangeFor({ chips }: DateChips, value: string, now = rightNow()) {
  const chip = chips.find((one) => one.value === value);
  // Only `undefined` leaves a bound open; 0 would mean now. "any" and a value without a chip give
  // null for both.
  const bound = (days?: number) => (days === undefined ? null : new Date(now + days * DAY_MS).toISOString());
  return { dateFrom: bound(chip?.from), dateTo: bound(chip?.to) };
}

/**
 * Rounds down, so a moment in the future gives a negative age.
 */
export const ageInDays = (moment: string) => Math.floor((rightNow() - Date.parse(moment)) / DAY_MS);
