/*
 * Holds the shape of the search filters and the rules for ordering their chips. Both ordering
 * functions leave the given list as it is.
 */
import { SEARCH_MODULE_BY_KEY } from '@/constants/search/searchModules';
import type { CategoryCount, ModuleCount } from '@/lib/search/searchResult';

/**
 * The module is 'all' when none is chosen. A category is told apart by module and id together.
 */
export type Filters = { module: string; category: string | null; subcategory: string | null };

export const NO_FILTERS: Filters = { module: 'all', category: null, subcategory: null };

/**
 * Two characters are enough: 'a' is refused, 'tv' passes.
 */
export const isValidQuery = (q: string) => q.length >= 2;

/** The modules that the app knows; the chosen one first, also where nothing was found in it. */
export function orderedModules(module: string, list: ModuleCount[]): ModuleCount[] {
  const known = list.filter((entry) => SEARCH_MODULE_BY_KEY[entry.module]);
  if (module === 'all') return known;
  // A chosen module without results gets an entry with count 0, so its chip stays and can be
  // switched off.
  const chosen = known.find((entry) => entry.module === module) ?? { module, count: 0 };
  return [chosen, ...known.filter((entry) => entry !== chosen)];
}

export function orderedCats(categories: CategoryCount[], module: string, category: string | null): CategoryCount[] {
  // With no match the list comes back unchanged, the very same array.
  const chosen = categories.find((entry) => entry.module === module && entry.id === category);
  return chosen ? [chosen, ...categories.filter((entry) => entry !== chosen)] : categories;
}
