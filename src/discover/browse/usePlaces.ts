import { useEffect, useMemo } from 'react';
import {
  type DiscoverPlace,
  fetchDiscoverFeed,
  fetchDiscoverNeighborhoods,
  fetchHighlightPlaces,
  type PlaceSort,
  searchPlaces,
} from '@/lib/api/discover';
import { resolvePlaceOpenState } from '@/lib/discover/openingHours';
import { usePagedList } from '@/lib/loading/pagedList';
import { useSettled } from '@/lib/loading/useSettled';
import { useReadWhenFocused } from '@/shared/navigation/useReadWhenFocused';
import type { DiscoverFilters } from './discoverFilters';

const SHORTEST_SEARCH = 2;
const SEARCH_AFTER_MS = 400;

const isMaybeOpen = (place: DiscoverPlace) => resolvePlaceOpenState(place) !== false;

/** All that the screen of a city's places reads from the backend. */
export function usePlaces(
  cityId: string | undefined,
  { categoryId, neighborhoodId, openNow, verifiedOnly }: DiscoverFilters,
  sort: PlaceSort,
  query: string,
  wantsAreas: boolean,
) {
  const narrowing = useMemo(
    () => ({ cityId, categoryId, filters: { neighborhoodId, openNow, verifiedOnly } }),
    [cityId, categoryId, neighborhoodId, openNow, verifiedOnly],
  );
  const keep = openNow ? isMaybeOpen : undefined;

  const feed = usePagedList(
    useMemo(
      () =>
        narrowing.cityId
          ? {
              pageSize: 15,
              keep,
              load: (page: number) => fetchDiscoverFeed({ ...narrowing, sort, page, pageSize: 15 }),
            }
          : null,
      [narrowing, sort, keep],
    ),
  );
  const words = useSettled(query.trim(), SEARCH_AFTER_MS);
  const results = usePagedList(
    useMemo(
      () =>
        narrowing.cityId && words.length >= SHORTEST_SEARCH
          ? { keep, load: () => searchPlaces({ ...narrowing, query: words }) }
          : null,
      [narrowing, words, keep],
    ),
  );
  const sights = usePagedList(
    useMemo(() => (cityId ? { load: () => fetchHighlightPlaces({ cityId }) } : null), [cityId]),
  );
  const areas = usePagedList(
    useMemo(() => (cityId ? { load: () => fetchDiscoverNeighborhoods({ cityId }) } : null), [cityId]),
  );
  useReadWhenFocused(feed);
  useReadWhenFocused(results);
  useReadWhenFocused(sights);
  const readAreas = areas.reload;
  useEffect(() => {
    if (wantsAreas) void readAreas();
  }, [wantsAreas, readAreas]);

  const isSearching = query.trim().length >= SHORTEST_SEARCH;
  return { list: isSearching ? results : feed, isSearching, words, sights, areas };
}
