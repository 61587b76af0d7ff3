import { useEffect, useState } from 'react';
import { trackFilter, trackPagination, trackSearch } from '@/lib/analytics';
import { searchMarketplaceListings } from '@/lib/api/market/listings';
import { usePagedList } from '@/lib/loading/usePagedList';
import type { Browse } from '@/shared/browse/useBrowse';
import type { AreaAndPrice } from '@/shared/browse/useListingBand';
import { useReloadOnReturn } from '@/shared/navigation/useReloadOnReturn';

const PAGE_SIZE = 20;

export const SORTS = [
  { id: 'recent', icon: 'time-outline' },
  { id: 'price_low', icon: 'trending-up-outline' },
  { id: 'price_high', icon: 'trending-down-outline' },
  { id: 'popular', icon: 'flame-outline' },
  { id: 'rating', icon: 'star-outline' },
] as const;

export type Sort = (typeof SORTS)[number]['id'];
type Filters = AreaAndPrice & { categoryId: string | null; subcategoryId: string | null };
export type MarketBrowse = Browse<Filters, Sort>;
export const NO_FILTERS: Filters = { categoryId: null, subcategoryId: null, neighborhoodId: null, priceCap: null };

/** The listings that fit what is asked, and how many there are in all. */
export function useListings({ cityId, filters, sort, words }: MarketBrowse) {
  const { priceCap: priceMax, ...asked } = filters;
  const key = JSON.stringify([cityId, filters, sort, words]);
  // By question, so that a slow reply to an earlier one doesn't count the list that is shown.
  const [totals, setTotals] = useState<Record<string, number>>({});

  async function load(page: number) {
    const paging = { offset: (page - 1) * PAGE_SIZE, limit: PAGE_SIZE };
    const found = await searchMarketplaceListings({ ...asked, ...paging, cityId, priceMax, sort, q: words || null });
    setTotals((known) => ({ ...known, [key]: found.total }));
    if (page > 1) trackPagination('marketplace', page);
    else trackSearch('marketplace', words, found.total);
    return found.items;
  }

  const list = usePagedList(key, cityId ? { pageSize: PAGE_SIZE, load } : null);
  useReloadOnReturn(list);
  useEffect(() => {
    if (asked.categoryId) trackFilter('marketplace', 'category', asked.categoryId);
  }, [asked.categoryId]);
  return { list, total: totals[key] };
}
