import type { WalletTransaction } from '@/lib/api/wallet';
import { formatNumber } from '@/lib/values/numbers';

export type Direction = 'all' | 'credit' | 'debit';
/** `month` is any moment of the month that is shown, or null for all time. */
export type Filter = { month: Date | null; direction: Direction };
type Movement = Pick<WalletTransaction, 'direction' | 'amount_paise' | 'created_at'>;

const isSameMonth = (one: Date, other: Date) =>
  one.getFullYear() === other.getFullYear() && one.getMonth() === other.getMonth();

export const filterTransactions = <Row extends Movement>(rows: Row[], { month, direction }: Filter) =>
  rows.filter(
    (row) =>
      (!month || isSameMonth(new Date(row.created_at), month)) && (direction === 'all' || row.direction === direction),
  );

/** What the month and all time came to, as far as the other filter leaves it. */
export function totalsOf(all: { credit: number; debit: number }, { direction }: Pick<Filter, 'direction'>) {
  const credit = direction === 'debit' ? 0 : all.credit;
  const debit = direction === 'credit' ? 0 : all.debit;
  return { credit, debit, net: credit - debit };
}

/** The first moments of a month and of the next. */
export const monthSpan = (month: Date) =>
  [0, 1].map((later) => new Date(month.getFullYear(), month.getMonth() + later)) as [Date, Date];

export const inCredits = (amount?: number) => `${formatNumber(amount)} NC`;

export const signedAmount = (row: Movement) =>
  `${row.direction === 'credit' ? '+' : '−'} ${inCredits(row.amount_paise)}`;

const UUID = /\b[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}\b/gi;
const CODE = /[a-z0-9]+(_[a-z0-9]+)+/gi;

/** A note without the ids and codes that were written for programs. Null when nothing else is left. */
export function humanNote(note?: string | null): string | null {
  const text = (note ?? '')
    .replace(UUID, '')
    .replace(/\s{2,}/g, ' ')
    .replace(/[\s:·,\-–—]+$/, '')
    .trim();
  if (!text || text.match(CODE)?.[0] === text || /^[0-9a-f]{6,}$/i.test(text)) return null;
  return text.replace(CODE, (code) => code.replace(/_/g, ' '));
}
