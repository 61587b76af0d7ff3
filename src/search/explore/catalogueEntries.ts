/*
 * Flattens the built-in catalogues of five modules into one list of names, each with the ids that
 * lead to its category. Nested catalogues give one entry per level: a market category with two
 * subcategories of three items each gives 1 + 2 × (1 + 3) = 9 entries. The list is built anew on
 * each call, so a caller that needs it often should keep the result.
 */
import { MARKET_CAT_HI, MARKET_SUB_HI, RENTAL_CAT_HI } from '@/constants/categoryLabelsHi';
import { DISCOVER_CATEGORIES } from '@/constants/discover/discoverCatalog';
import { CATEGORY_HI } from '@/constants/discover/discoverI18n';
import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { MARKETPLACE_CATEGORIES } from '@/constants/market/marketplaceCategories';
import { CITY_NEWS_CATEGORIES, CITY_NEWS_TAGS } from '@/constants/news/cityNewsCatalog';
import { RENTAL_CATEGORIES } from '@/constants/rentals/rentalCategories';
import { ALL_ROLES_FLAT } from '@/lib/jobs/taxonomyLookups';

/**
 * One name and where it leads. Several entries may share the same ids, as a job category does with
 * its full and its short name.
 */
export type CatalogueEntry = {
  module: 'rentals' | 'market' | 'jobs' | 'discover' | 'news';
  categoryId: string;
  /**
   * Set for market subcategories and for the items in them; an item leads to the subcategory that
   * holds it.
   */
  subcategoryId?: string;
  /**
   * The English name of the role serves as its id, so rewording that name changes the id too.
   */
  roleId?: string;
  /**
   * Either language may be missing: market items have no Hindi name, and a lookup in the Hindi
   * tables may find nothing.
   */
  en?: string;
  hi?: string;
  /** The subcategory's name, where this is only one of the things that it holds. */
  exampleOf?: string;
};

/**
 * Adds the module to each entry, so that the catalogues below needn't repeat it.
 */
const of = (module: CatalogueEntry['module'], entries: Omit<CatalogueEntry, 'module'>[]) =>
  entries.map((entry) => ({ module, ...entry }));

/** Every name in the built-in catalogues. Of two equally good suggestions, the first one here wins. */
export const catalogueEntries = (): CatalogueEntry[] => [
  ...of(
    'rentals',
    RENTAL_CATEGORIES.map(({ id, label }) => ({ categoryId: id, en: label, hi: RENTAL_CAT_HI[id] })),
  ),
  ...of(
    'market',
    MARKETPLACE_CATEGORIES.flatMap(({ id: categoryId, label, subcategories }) => [
      { categoryId, en: label, hi: MARKET_CAT_HI[categoryId] },
      ...subcategories.flatMap(({ id: subcategoryId, label, items }) => [
        { categoryId, subcategoryId, en: label, hi: MARKET_SUB_HI[subcategoryId] },
        ...items.map((en) => ({ categoryId, subcategoryId, en, exampleOf: label })),
      ]),
    ]),
  ),
  ...of('jobs', [
    ...JOB_TAXONOMY.flatMap(({ key, en, hi, short }) => [
      { categoryId: key, en, hi },
      { categoryId: key, ...short },
    ]),
    ...ALL_ROLES_FLAT.map(({ group, en, hi }) => ({ categoryId: group, roleId: en, en, hi })),
  ]),
  ...of(
    'discover',
    DISCOVER_CATEGORIES.map(({ id, label }) => ({ categoryId: id, en: label, hi: CATEGORY_HI[id]?.label })),
  ),
  ...of('news', [
    ...CITY_NEWS_CATEGORIES.map(({ key, shortLabel, shortLabelHi }) => ({
      categoryId: key,
      en: shortLabel,
      hi: shortLabelHi,
    })),
    ...CITY_NEWS_TAGS.map(({ key, label, labelHi }) => ({ categoryId: key, en: label, hi: labelHi })),
  ]),
];
