/*
 * Turns a stored category code into words for the reader, by handing it to the label function of
 * its module.
 */
import { marketCatLabel, rentalCatLabel } from '@/constants/categoryLabelsHi';
import { getDiscoverCategoryLabel } from '@/constants/discover/discoverCatalog';
import { getCityNewsCategoryDisplay } from '@/constants/news/cityNewsCatalog';
import { categoryLabel } from '@/lib/events/labels';
import { asWords } from '../queues/cardFacts';

/** By the module's key in campaigns and cases. The categories of jobs are stored as words. */
const NAMES: Record<string, (code: string, lang: string) => string> = {
  discover: getDiscoverCategoryLabel,
  event: categoryLabel,
  citynews: getCityNewsCategoryDisplay,
  // `asWords(code)` is handed over as the fallback label, as for rentals.
  marketplace: (code, lang) => marketCatLabel(code, asWords(code), lang),
  rental: (code, lang) => rentalCatLabel(code, asWords(code), lang),
};

/**
 * A module without an entry in `NAMES` gets its code back unchanged; a missing code gives a dash.
 */
export const categoryWords = (moduleKey: string, code: string | null | undefined, lang: string): string =>
  code ? (NAMES[moduleKey]?.(code, lang) ?? code) : '—';
