/*
 * Builds one table of category names from the modules' own lists and hands back a function that
 * reads it. The table is filled in the chosen language before that function is returned, so naming
 * an interest needs no waiting. A category that the table lacks gets a name made from its key.
 */
import { marketCatLabel, RENTAL_CAT_HI } from '@/constants/categoryLabelsHi';
import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { CITY_NEWS_CATEGORIES, getCityNewsCategoryShort } from '@/constants/news/cityNewsCatalog';
import { RENTAL_CATEGORIES } from '@/constants/rentals/rentalCategories';
import { eventInterestLabels } from './eventInterestLabels';
import { jobInterestLabels } from './jobInterestLabels';

export type InterestLabels = (lang: 'en' | 'hi') => Labels | Promise<Labels>;
type Labels = [category: string, label: string][];

/** Each module names its own categories, under the key that its screens track with. */
const MODULES: Record<string, InterestLabels> = {
  events: eventInterestLabels,
  // In Hindi, a category that RENTAL_CAT_HI lacks ends up with the name that prettify makes.
  rentals: (lang) =>
    lang === 'hi' ? Object.entries(RENTAL_CAT_HI) : RENTAL_CATEGORIES.map(({ id, label }) => [id, label]),
  marketplace: (lang) => MARKETPLACE_CATEGORIES.map(({ id, label }) => [id, marketCatLabel(id, label, lang)]),
  jobs: jobInterestLabels,
  citynews: (lang) => CITY_NEWS_CATEGORIES.map(({ key }) => [key, getCityNewsCategoryShort(key, lang)]),
};

/**
 * Filling and lookup both go through this, so ' Food' and 'food' meet in the same entry.
 */
const keyOf = (module: string, category: string) => `${module}:${category.trim().toLowerCase()}`;

/**
 * 'home_repair-work' becomes 'Home repair work', and an empty key stays empty.
 */
function prettify(key: string): string {
  const words = key.replace(/[_-]+/g, ' ').trim();
  return words.charAt(0).toUpperCase() + words.slice(1);
}

/** Gives the function that names a learned interest in the language. It never fails. */
export async function loadInterestLabeler(lang = 'en') {
  const labels = new Map<string, string>();
  for (const [module, labelsOf] of Object.entries(MODULES))
    for (const [category, label] of await labelsOf(lang === 'hi' ? 'hi' : 'en'))
      labels.set(keyOf(module, category), label);

  return function labelFor(module: string, category: string | null | undefined): string {
    const key = category ?? '';
    // These interests are search terms.
    if (module === 'discover') return `“${key.trim()}”`;
    return labels.get(keyOf(module, key)) ?? prettify(key);
  };
}
