/*
 * Gives a module's categories as ids with labels in the asked language. Rentals and events wait
 * for a fetch, the others read constants, yet all come through one promise, so the caller needs a
 * single loading path. A failed fetch rejects that promise.
 */
import { marketCatLabel, rentalCatLabel } from '@/constants/categoryLabelsHi';
import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import type { ItemModule } from '@/constants/modules';
import { CITY_NEWS_CATEGORIES, getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import { listEventCategories } from '@/lib/api/events/eventLists';
import { fetchRentalCategories } from '@/lib/api/rentals/categories';
import { categoryLabel } from '@/lib/events/labels';
import { groupLabel } from '@/lib/jobs/taxonomyLookups';

/**
 * The `id` is what goes into the saved filter; the label is only for reading.
 */
export type FilterOption = { id: string; label: string };

/** The categories that a module's part of the feed can be narrowed to. */
export async function categoryOptions(module: ItemModule, lang: string): Promise<FilterOption[]> {
  // There is no default, so under strict checks a new `ItemModule` without a case fails to
  // compile.
  switch (module) {
    case 'rentals':
      return (await fetchRentalCategories()).map(({ id, label }) => ({ id, label: rentalCatLabel(id, label, lang) }));
    case 'market':
      return MARKETPLACE_CATEGORIES.map(({ id, label }) => ({ id, label: marketCatLabel(id, label, lang) }));
    case 'jobs':
      return JOB_TAXONOMY.map(({ key }) => ({ id: key, label: groupLabel(key, lang) }));
    case 'news':
      return CITY_NEWS_CATEGORIES.map(({ key }) => ({ id: key, label: getCityNewsCategoryShort(key, lang) }));
    case 'events':
      return (await listEventCategories()).map(({ id }) => ({ id, label: categoryLabel(id, lang) }));
    case 'discover':
      return [];
  }
}
