import type { ItemModule } from '@/constants/modules';
import { type AppFeeRow, FEE_NAMES, type FeeSide, resolveModuleFee } from '@/lib/api/admin/moduleFees';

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

/** A price that a module keeps with its categories. It is paid only where no rule of the matrix holds. */
export type OwnPrice = { module: ItemModule; side: FeeSide; category: string };

/** The rule that holds in its place, in all cities. */
export async function ruleFee({ module, side, category }: OwnPrice): Promise<number | null> {
  const name = FEE_NAMES[module];
  if (!(name && isPaid({ module: name, side, category_id: category }))) return null;
  return resolveModuleFee({ module: name, side, categoryId: category });
}

/** Where a module's own page shows its rules. */
const CARDS: Partial<Record<string, string>> = {
  'discover unlock': 'Unlock Fee by City',
  'market unlock': 'Unlock Fee by City',
  'events unlock': 'Unlock Fee by City',
  'events list': 'Organiser Fee by City',
};

/** The market's prices are saved together, and only one of them yields. */
export const ruleWords = ({ module, side }: Omit<OwnPrice, 'category'>, fee: number | string, where = '') =>
  `A rule of ${fee} NC goes before ${module === 'market' ? 'the chat fee' : 'this price'}${where}. It stands under “${CARDS[`${module} ${side}`] ?? 'System › V3 config › Fee matrix'}”.`;

export async function ruleBefore(price: OwnPrice): Promise<string | null> {
  const fee = await ruleFee(price);
  return fee === null ? null : ruleWords(price, fee);
}
