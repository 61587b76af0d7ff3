import type { FeeCategory } from '../fees/FeeRow';

type Category = { id: string; label: string };
type FeeColumn = 'unlock_fee_nc' | 'posting_fee_nc';

export const asChips = (categories: Category[]) =>
  categories.map(({ id, label }) => ({ value: id, label: label || id }));

export const pricedBy =
  (column: FeeColumn) =>
  (categories: (Category & Record<FeeColumn, number | null>)[]): FeeCategory[] =>
    categories.map((row) => ({ id: row.id, label: row.label, baseFee: row[column] }));
