import { useCallback, useEffect, useSyncExternalStore } from 'react';
import { useLanguage } from '@/design/language/language';
import { placeName } from '@/lib/api/city';
import { neighborhoodStore, neighborhoodsOf } from '@/lib/api/neighborhoods';

/**
 * Listings keep the name of their neighbourhood as it was when they were posted, mostly in English. This gives it in the
 * reader's letters; a text that names none of the city's neighbourhoods stays as it is.
 */
export function useAreaName(cityId: string | null | undefined) {
  const { lang } = useLanguage();
  const areas = useSyncExternalStore(neighborhoodStore.subscribe, () => neighborhoodStore.get(cityId));
  useEffect(() => {
    if (lang === 'hi' && cityId) neighborhoodsOf(cityId).catch(() => {});
  }, [lang, cityId]);

  return useCallback(
    (stored: string | null | undefined): string => {
      const text = stored?.trim() ?? '';
      const area = text && areas?.find(({ name, name_hi }) => text === name || text === name_hi);
      return area ? placeName(area, lang) : text;
    },
    [areas, lang],
  );
}
