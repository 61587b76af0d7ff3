/** "no action" as "No Action". */
export const titleCase = (words: string) => words.replace(/(^|\s)\w/g, (start) => start.toUpperCase());

export const chipsOf = <Value extends string>(values: readonly Value[]) =>
  values.map((value) => ({ value, label: titleCase(value) }));

/** Of a withdrawal. */
export const STATUS_TONES = {
  pending: 'warn',
  approved: 'warn',
  paid: 'ok',
  rejected: 'bad',
  cancelled: 'bad',
} as const;

/** Whole rupees, without grouping: ₹150000. */
export const plainRupees = (rupees = 0) => `₹${Math.round(rupees)}`;

export const nameOf = (row: { full_name: string | null; user_id: string | null }) =>
  row.full_name || row.user_id?.slice(0, 8) || 'Deleted account';

export const digitsOf = (typed: string) => typed.replace(/\D/g, '');

/** Ends a write with a sentence that `errorText` shows as it stands. */
export function stop(sentence: string): never {
  throw new Error(`invalid_input: ${sentence}`);
}
