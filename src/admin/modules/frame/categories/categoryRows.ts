import type { FeeCategory } from '../fees/FeeRow';

type Category = { id: string; label: string };

export const asChips = (categories: Category[]) =>
  categories.map(({ id, label }) => ({ value: id, label: label || id }));

/** For the fees by city, with the price that each category has without one. */
export const pricedBy =
  <Fee extends string>(fee: Fee) =>
  (categories: (Category & Record<Fee, number>)[]): FeeCategory[] =>
    categories.map((row) => ({ id: row.id, label: row.label, baseFee: row[fee] }));
