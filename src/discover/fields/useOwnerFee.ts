import { fetchDiscoverFeeConfig, resolveOwnerFee } from '@/lib/api/discover/placeOwners';
import { useItem } from '@/lib/loading/useItem';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

/** What an owner pays a month, read again whenever the screen comes into view; null until it is known. */
export function useOwnerFee(cityId: string | undefined, categoryId: string | null): number | null {
  const fees = useItem(cityId, () => fetchDiscoverFeeConfig({ cityId }));
  useReloadOnReturn(fees);
  return fees.item && resolveOwnerFee(fees.item, categoryId);
}
