/*
 * Two hooks give screens the rental categories in the language in use. Both load through
 * `useItem`, use the built-in list for the top level while nothing is loaded, and pass the result
 * through `localise`, so a change of language relabels what is already held.
 */
import { useMemo } from 'react';
import { rentalCatLabel } from '@/constants/categoryLabelsHi';
import { RENTAL_CATEGORIES, type RentalCategory } from '@/constants/rentals/rentalCategories';
import { useLanguage } from '@/design/language/language';
import { readRentalCategories, readRentalCategoryTree } from '@/lib/api/rentals/categories';
import { useItem } from '@/lib/loading/useItem';

/**
 * For Hindi each category is copied, with its former label kept as `labelEn`; for other languages
 * the same array comes back and no `labelEn` is added.
 */
const localise = (categories: RentalCategory[], lang: string): RentalCategory[] =>
  lang === 'hi'
    ? categories.map((category) => ({
        ...category,
        label: rentalCatLabel(category.id, category.label, 'hi'),
        labelEn: category.label,
      }))
    : categories;

/** The top-level categories in the reader's language: the built-in ones until the backend's have come. */
export function useRentalCategories() {
  const { lang } = useLanguage();
  const { item, status, refreshing, refresh } = useItem('rental categories', readRentalCategories);
  const categories = useMemo(() => localise(item ?? RENTAL_CATEGORIES, lang), [item, lang]);
  return { categories, loading: status === 'loading' || refreshing, error: null, refresh };
}

/** The same with each category's item types. */
export function useRentalCategoryTree() {
  const { lang } = useLanguage();
  const { item, status, refreshing, refresh } = useItem('rental category tree', readRentalCategoryTree);
  // Until the tree has loaded `byParent` is an empty object, so a lookup by category id can give
  // undefined although `parents` is filled.
  const tree = useMemo(
    () => ({
      parents: localise(item?.parents ?? RENTAL_CATEGORIES, lang),
      byParent: Object.fromEntries(
        Object.entries(item?.byParent ?? {}).map(([id, children]) => [id, localise(children, lang)]),
      ),
    }),
    [item, lang],
  );
  return { ...tree, loading: status === 'loading' || refreshing, error: null, refresh };
}
