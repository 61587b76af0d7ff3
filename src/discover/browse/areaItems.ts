import type { PickerItem } from '@/design/overlays/pickerItems';
import { at, atf } from '@/design/texts/discover';
import type { DiscoverNeighborhood } from '@/lib/api/discover';

/** A city's neighbourhoods to choose from, those with the most places first. */
export const areaItems = (neighborhoods: DiscoverNeighborhood[], lang: string): PickerItem[] =>
  [...neighborhoods]
    .sort((a, b) => b.placeCount - a.placeCount)
    .map(({ id, name, placeCount: count }) => ({
      id,
      label: name,
      count,
      sublabel: placesIn(count, lang),
      a11yLabel: atf('df_a11y_area', lang, { name, count }),
    }));

function placesIn(count: number, lang: string): string {
  if (count === 0) return at('nd_no_places_here', lang);
  return atf(count === 1 ? 'disc_places_one' : 'disc_places_many', lang, { count });
}
