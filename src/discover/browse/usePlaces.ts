import { fetchDiscoverFeed, fetchHighlightPlaces, searchPlaces } from '@/lib/api/discover';
import type { DiscoverPlace } from '@/lib/api/discover/placeRecords';
import { resolvePlaceOpenState } from '@/lib/discover/openingHours';
import { usePagedList } from '@/lib/loading/usePagedList';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';
import type { PlaceBrowse } from './discoverFilters';

const PAGE_SIZE = 15;

const isMaybeOpen = (place: DiscoverPlace) => resolvePlaceOpenState(place) !== false;

/** The places that are listed or found, and the city's sights. */
export function usePlaces({ cityId, filters, sort, words, isSearching }: PlaceBrowse) {
  const { categoryId, neighborhoodId, openNow, verifiedOnly } = filters;
  const asked = { cityId, categoryId, filters: { neighborhoodId, openNow, verifiedOnly } };
  const keep = openNow ? isMaybeOpen : undefined;
  const load = (page: number) => fetchDiscoverFeed({ ...asked, sort, page, pageSize: PAGE_SIZE });
  const search = () => searchPlaces({ ...asked, query: words });

  const feed = usePagedList([asked, sort], cityId ? { load, keep, pageSize: PAGE_SIZE } : null);
  const results = usePagedList([asked, words], cityId && words ? { pageSize: 'all', load: search, keep } : null);
  const sights = usePagedList(
    cityId,
    cityId ? { pageSize: 'all', load: () => fetchHighlightPlaces({ cityId }) } : null,
  );
  useReloadOnReturn(feed, results, sights);

  return { list: isSearching ? results : feed, sights };
}
