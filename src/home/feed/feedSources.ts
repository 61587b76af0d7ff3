import { type FeedFilter, type FeedFilters, hasFilter } from '@/lib/api/home/homePrefsService';
import { getCityNeighborhoods } from '@/lib/api/home/socialApi';
import { v2ListJobCards } from '@/lib/api/jobs/lists';
import { listMarketplaceListings } from '@/lib/api/market/listings';
import type { LearnedInterest } from '@/lib/api/profile';
import { fetchRentalCategoryTree } from '@/lib/api/rentals/categories';
import { listRentalsForCity } from '@/lib/api/rentals/listings';
import { unlessRefused } from '@/lib/api/result';
import { type FeedLabels, type ModuleFeedItem, normJob, normMarketplace, normRental } from '@/lib/feed/feedItems';
import { applyUserFilter, interestCategoriesForModule, rankByInterest } from './itemRanking';

const LABELS_FRESH_MS = 600_000;

type FeedModule = ModuleFeedItem['module'];
export type ModuleItems = Record<FeedModule, ModuleFeedItem[]>;
type Rows = { cityId: string; limit: number; offset?: number };

const labelCache = new Map<string, { at: number; labels: Promise<Record<string, string>> }>();

/** Lists that ask at the same time share one request. An empty answer is asked for again next time. */
function cachedLabels(key: string, read: () => Promise<{ id: string; label: string }[]>) {
  const kept = labelCache.get(key);
  if (kept && Date.now() - kept.at <= LABELS_FRESH_MS) return kept.labels;
  const labels = read()
    .catch(() => [])
    .then((options) => {
      if (options.length === 0) labelCache.delete(key);
      return Object.fromEntries(options.map(({ id, label }) => [id, label]));
    });
  labelCache.set(key, { at: Date.now(), labels });
  return labels;
}

async function moduleLabels(cityId: string): Promise<FeedLabels> {
  const [hoods, rentalCats] = await Promise.all([
    cachedLabels(`neighborhoods:${cityId}`, () => getCityNeighborhoods(cityId)),
    cachedLabels('rentalCategories', async () => {
      const { parents, byParent } = await fetchRentalCategoryTree();
      return [...parents, ...Object.values(byParent).flat()];
    }),
  ]);
  return { hoods, rentalCats };
}

const READ: Record<FeedModule, (rows: Rows) => Promise<ModuleFeedItem[]>> = {
  async rentals(wanted) {
    const [rows, labels] = await Promise.all([listRentalsForCity(wanted), moduleLabels(wanted.cityId)]);
    return rows.map((row) => normRental(row, labels));
  },
  marketplace: async (wanted) => (await listMarketplaceListings(wanted)).map(normMarketplace),
  async jobs(wanted) {
    const [rows, labels] = await Promise.all([v2ListJobCards(wanted), moduleLabels(wanted.cityId)]);
    return rows.map((row) => normJob(row, labels));
  },
};

type Wanted = {
  cityId: string;
  /** The reader's home neighbourhood. */
  neighborhoodId?: string | null;
  interests?: LearnedInterest[];
  filters?: FeedFilters;
  limitPerModule?: number;
};

async function getFeedItems(module: FeedModule, wanted: Wanted): Promise<ModuleFeedItem[]> {
  const { cityId, neighborhoodId, interests = [], filters, limitPerModule = 12 } = wanted;
  const filter = filters?.[module];
  // More rows than are shown, so that the filter and the interests have some to choose from.
  const limit = Math.max(limitPerModule, 12) * (hasFilter(filter) ? 8 : 2);
  const items = applyUserFilter(await unlessRefused(READ[module]({ cityId, limit }), []), filter);
  const liked = interestCategoriesForModule(interests, module, cityId);
  return rankByInterest(items, liked, neighborhoodId).slice(0, limitPerModule);
}

/** The best of a city's newest listings for one reader. A module that the backend refuses stays empty. */
export async function getAllModuleFeedItems(wanted: Wanted): Promise<ModuleItems> {
  const [rentals, marketplace, jobs] = await Promise.all([
    getFeedItems('rentals', wanted),
    getFeedItems('marketplace', wanted),
    getFeedItems('jobs', wanted),
  ]);
  return { rentals, marketplace, jobs };
}

/** `raw` counts the rows before the filter: a full page means that more may follow, however few are left of it. */
export async function getModuleShelfPage(module: FeedModule, rows: Rows, filter?: FeedFilter) {
  const items = await READ[module](rows);
  return { items: applyUserFilter(items, filter), raw: items.length };
}
