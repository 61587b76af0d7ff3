import { useMemo } from 'react';
import { getNeighborhoodLabel, getNeighborhoodsForCity } from '@/constants/neighborhoods';
import { fetchNeighborhoodsByCity } from '@/lib/api/onboarding';
import { useItem } from '@/lib/loading/useItem';

export type Neighborhoods = ReturnType<typeof useNeighborhoods>;

/** A city's neighbourhoods to pick from and to name. Where the backend gives none, the app's own list stands in. */
export function useNeighborhoods(cityId: string | null | undefined) {
  const { item, status } = useItem(cityId, cityId ? () => fetchNeighborhoodsByCity(cityId) : null);
  return useMemo(() => {
    const options = item?.length ? item.map(({ id, name }) => ({ id, label: name })) : getNeighborhoodsForCity(cityId);
    return {
      options,
      labelOf: (id: string | null | undefined) =>
        options.find((option) => option.id === id)?.label ?? getNeighborhoodLabel(cityId, id),
      loading: Boolean(cityId) && status === 'loading',
      isFallback: item?.length === 0,
    };
  }, [cityId, item, status]);
}
