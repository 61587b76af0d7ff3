import type { ItemModule } from '@/constants/modules';
import type { Tables } from '../../database';
import { rpc } from '../../rpc';
import { dataOf } from '../result';

export const FEE_SIDES = ['unlock', 'list', 'apply', 'report', 'bridge_unlock'] as const;
export type FeeSide = (typeof FEE_SIDES)[number];
/** What the fees' table calls a module. City news is free. */
export const FEE_NAMES: Record<ItemModule, string | null> = {
  jobs: 'jobs',
  market: 'marketplace',
  discover: 'discover',
  events: 'events',
  rentals: 'rentals',
  news: null,
};
export const moduleOfFee = (name: string) =>
  (Object.keys(FEE_NAMES) as ItemModule[]).find((module) => FEE_NAMES[module] === name);
export const FEE_MODULES = Object.values(FEE_NAMES).filter((name) => name !== null);
export type AppFeeRow = Tables<'app_fees'>;

/** Without a category a fee is the module's default, and without a city it holds in all. */
type FeeName = { module?: string | null; side?: FeeSide; categoryId?: string | null; cityId?: string | null };

const named = (module: string, { side = 'unlock', categoryId, cityId }: FeeName) => ({
  p_module: module,
  p_side: side,
  p_category_id: categoryId || 'default',
  p_city_id: cityId || 'all',
});

/** Of one module or of all, also the fees that are switched off. */
export const adminListModuleFees = (module: string | null = null) =>
  dataOf(rpc('admin_list_module_fees', { p_module: module }));

/** A fee of null switches the row off and keeps it. */
export async function adminSetModuleFee(fee: FeeName & { feeNc: number | null; notes?: string | null }) {
  const { module, feeNc, notes = null } = fee;
  if (!module) throw new Error('module is required');
  if (feeNc !== null && !(Number.isFinite(feeNc) && feeNc >= 0)) throw new Error('Fee must be 0 or more');
  return dataOf(
    rpc('admin_set_module_fee', {
      ...named(module, fee),
      p_fee_nc: feeNc === null ? null : Math.round(feeNc),
      p_notes: notes,
    }),
  );
}

/** The fee of the row that applies; null where none does. */
export const resolveModuleFee = ({ module, ...fee }: FeeName & { module: string }): Promise<number | null> =>
  dataOf(rpc('app_fee_resolve', named(module, fee)));
