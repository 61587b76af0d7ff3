import type { AppFeeRow, FeeSide } from '@/lib/api/admin/moduleFees';

const EVERY = 'every category';

/** What is charged by the matrix. A module's own page sets its other prices. */
const PAID: Record<string, Partial<Record<FeeSide, string[] | typeof EVERY>>> = {
  jobs: { unlock: ['default'], list: ['default', 'default_regular'], report: ['default'] },
  marketplace: { unlock: EVERY },
  discover: { unlock: EVERY, list: EVERY },
  events: { unlock: EVERY, list: EVERY },
  rentals: { unlock: EVERY, list: EVERY },
};

export function isPaid({ module, side, category_id }: Pick<AppFeeRow, 'module' | 'side' | 'category_id'>) {
  const categories = PAID[module]?.[side] ?? [];
  return categories === EVERY || categories.includes(category_id);
}
