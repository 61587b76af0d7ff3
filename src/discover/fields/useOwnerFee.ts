import { fetchDiscoverFeeConfig, resolveOwnerFee } from '@/lib/api/discover/placeOwners';
import { usePrice } from '@/shared/credits/usePrice';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

/** What an owner pays a month, read again whenever the screen comes into view. */
export function useOwnerFee(cityId: string | undefined, categoryId: string | null) {
  const price = usePrice([cityId, categoryId], async () =>
    resolveOwnerFee(await fetchDiscoverFeeConfig({ cityId }), categoryId),
  );
  useReloadOnReturn(price);
  return price;
}
