import { useMemo } from 'react';
import { getNeighborhoodLabel, getNeighborhoodsForCity } from '@/constants/neighborhoods';
import { useLanguage } from '@/design/language/language';
import { byShownName, placeName } from '@/lib/api/city';
import { neighborhoodStore, neighborhoodsOf } from '@/lib/api/neighborhoods';
import { useItem } from '@/lib/loading/useItem';
import { areaChoice } from './areaChoice';

export type Neighborhoods = ReturnType<typeof useNeighborhoods>;

/** A city's neighbourhoods to pick from and to name. Until the backend has answered, the app's own list stands in. */
export function useNeighborhoods(cityId: string | null | undefined) {
  const { lang } = useLanguage();
  const { item, status } = useItem(cityId, cityId ? () => neighborhoodsOf(cityId) : null, () =>
    neighborhoodStore.get(cityId),
  );
  return useMemo(() => {
    const active = item?.filter(({ is_active }) => is_active) ?? [];
    const choices = byShownName(active, lang).map((area) => areaChoice(area, lang));
    return {
      options: item
        ? choices
        : getNeighborhoodsForCity(cityId).map(({ id, label }) => areaChoice({ id, name: label }, lang)),
      labelOf(id: string | null | undefined) {
        const area = item?.find((one) => one.id === id);
        return area ? placeName(area, lang) : getNeighborhoodLabel(cityId, id);
      },
      loading: Boolean(cityId) && status === 'loading',
      /** They could not be read, so what there is to pick from may be short. */
      isFallback: item === null && status === 'failed',
      /** The city lists none, as most do: nobody can be asked for one, and the address says where something is. */
      isNone: item !== null && choices.length === 0,
    };
  }, [cityId, item, status, lang]);
}
