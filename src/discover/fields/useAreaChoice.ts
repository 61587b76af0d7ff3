/*
 * Loads the neighbourhoods of a city and shapes them, together with all texts, into the properties
 * of a picker. The rows are first put in order by name, then by their number of places, and then
 * given labels in the current language. Until something has arrived the list is empty, and the
 * subtitle counts 0.
 */
import { useLanguage } from '@/design/language/language';
import { byCount } from '@/design/language/text';
import { useText } from '@/design/texts/discover';
import { byShownName } from '@/lib/api/city';
import { fetchDiscoverNeighborhoods } from '@/lib/api/discover';
import { useItem } from '@/lib/loading/useItem';
import { areaChoice } from '@/shared/city/areaChoice';

/** A city's neighbourhoods as the properties of a picker, those with the most places first. Without a city it waits. */
export function useAreaChoice(cityId: string | undefined) {
  const t = useText();
  const { lang } = useLanguage();
  // The city's id is the key of what is loaded, so another city means another request.
  const { item, status } = useItem(cityId, cityId ? () => fetchDiscoverNeighborhoods({ cityId }) : null);
  // The sort is stable, so areas with equally many places keep the order that byShownName gave
  // them. It also works in place, hence the copy.
  const items = [...byShownName(item ?? [], lang)]
    .sort((a, b) => b.placeCount - a.placeCount)
    .map(({ placeCount: count, ...area }) => {
      const choice = areaChoice(area, lang);
      // None at all has a text of its own; from 1 on, byCount chooses the key that suits the
      // number.
      const sublabel = t(count === 0 ? 'nd_no_places_here' : byCount('disc_places_many', count), { count });
      return { ...choice, count, sublabel, a11yLabel: t('df_a11y_area', { name: choice.label, count }) };
    });
  return {
    items,
    lang,
    loading: status === 'loading',
    title: t('nd_title'),
    subtitle: t(byCount('nd_count_many', items.length), { count: items.length }),
    searchPlaceholder: t('df_find_area'),
    emptyText: t('df_no_areas'),
    noMatchText: (query: string) => t('df_no_area_match', { query }),
    showCounts: true,
    defaultSortLabel: t('pk_popular_first'),
  };
}
