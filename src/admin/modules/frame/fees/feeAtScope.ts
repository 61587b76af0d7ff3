import type { AppFeeRow } from '@/lib/api/admin/moduleFees';

type Fee = Pick<AppFeeRow, 'city_id' | 'category_id' | 'fee_nc' | 'active'>;

/**
 * Which of one side's fees holds for a category in a city (null for every city), in the order of the backend's
 * `fee_by_rules`. `override` is the fee that was set for just this category and scope.
 */
export function feeAtScope(fees: readonly Fee[], cityId: string | null, categoryId: string) {
  const find = (city: string, category: string) =>
    fees.find((fee) => fee.active && fee.city_id === city && fee.category_id === category)?.fee_nc;
  const override = find(cityId ?? 'all', categoryId);
  const tiers = [
    { source: cityId ? 'this city' : 'all cities', fee: override },
    { source: 'city default', fee: cityId ? find(cityId, 'default') : undefined },
    { source: 'all cities', fee: categoryId === 'default' ? undefined : find('all', categoryId) },
    { source: 'module default', fee: find('all', 'default') },
  ];
  return { override, ...tiers.find(({ fee }) => fee !== undefined) };
}
