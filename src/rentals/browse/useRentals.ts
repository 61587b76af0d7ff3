import { useEffect } from 'react';
import { trackFilter, trackPagination, trackSearch } from '@/lib/analytics';
import { browseRentals, getRentalCards } from '@/lib/api/rentals/listings';
import { getTrendingIds } from '@/lib/items/savedItems';
import { usePagedList } from '@/lib/loading/usePagedList';
import type { Browse } from '@/shared/browse/useBrowse';
import type { AreaAndPrice } from '@/shared/browse/useListingBand';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

const PAGE_SIZE = 10;
/** Fewer make no shelf. */
const FEWEST_POPULAR = 3;

type RentalFilters = AreaAndPrice & { category: string | null; availableNow: boolean };
export type RentalBrowse = Browse<RentalFilters, 'newest'>;
export const NO_FILTERS: RentalFilters = { category: null, neighborhoodId: null, priceCap: null, availableNow: false };

const DAYS_A_MONTH = 30;

/** The rentals that fit what is asked, and the most wanted ones of the city or the category. */
export function useRentals({ cityId, filters, words }: RentalBrowse, isByMonth: boolean) {
  const { priceCap, ...asked } = filters;
  const { category } = filters;

  async function readPage(city: string, page: number) {
    const rows = await browseRentals({
      ...asked,
      cityId: city,
      // The backend compares by the day.
      maxPricePaise: priceCap && Math.ceil((priceCap * 100) / (isByMonth ? DAYS_A_MONTH : 1)),
      search: words,
      offset: (page - 1) * PAGE_SIZE,
      limit: PAGE_SIZE,
    });
    if (page > 1) trackPagination('rentals', page);
    else trackSearch('rentals', words, rows.length);
    return rows;
  }

  async function readPopular() {
    const ids = await getTrendingIds('rentals', cityId, { category, limit: 10 });
    const rows = ids.length < FEWEST_POPULAR ? [] : await getRentalCards(ids);
    return rows.length < FEWEST_POPULAR ? [] : rows;
  }

  const list = usePagedList(
    [cityId, filters, words],
    cityId ? { pageSize: PAGE_SIZE, load: (page) => readPage(cityId, page) } : null,
  );
  const popular = usePagedList([cityId, category], cityId ? { pageSize: 'all', load: readPopular } : null);
  useReloadOnReturn(list);
  useEffect(() => {
    if (category) trackFilter('rentals', 'category', category);
  }, [category]);
  return { list, popular };
}
