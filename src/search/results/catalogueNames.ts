import { MARKET_CAT_HI, MARKET_SUB_HI, RENTAL_CAT_HI } from '@/constants/categoryLabelsHi';
import { CATEGORY_HI } from '@/constants/discover/discoverI18n';
import {
  CITY_NEWS_TAGS,
  getCityNewsCategoryByKey,
  getCityNewsCategoryShort,
  getCityNewsTagLabel,
} from '@/constants/news/cityNewsCatalog';
import { SEARCH_MODULE_BY_KEY } from '@/constants/search/searchModules';
import { at } from '@/design/texts/search';
import { glyph } from '@/design/theme/icons';
import { moduleTheme } from '@/design/theme/theme';
import { getGroup, getRole, groupLabel, roleLabel } from '@/lib/jobs/taxonomyLookups';

type Given = string | null | undefined;
/** A name from the app's own catalogues, where they know the id. */
type Lookup = (id: string, lang: string) => string | false | null | undefined;

export const themeOf = (module: string) => moduleTheme(SEARCH_MODULE_BY_KEY[module]?.theme);
export const glyphOf = (module: string, filled = false) => glyph(SEARCH_MODULE_BY_KEY[module]?.theme ?? '', filled);

export function moduleName(key: string, lang: string): string {
  const module = SEARCH_MODULE_BY_KEY[key];
  return module ? at(module.label, lang) : key;
}

const inHindi =
  (table: Record<string, string | undefined>): Lookup =>
  (id, lang) =>
    lang === 'hi' && table[id];
const jobGroup: Lookup = (id, lang) => getGroup(id) && groupLabel(id, lang);
const jobRole: Lookup = (id, lang) => getRole(id) && roleLabel(id, lang);
const placeCategory: Lookup = (id, lang) => lang === 'hi' && CATEGORY_HI[id]?.label;
const newsCategory: Lookup = (id, lang) => getCityNewsCategoryByKey(id) && getCityNewsCategoryShort(id, lang);
const newsTag: Lookup = (id, lang) =>
  CITY_NEWS_TAGS.some(({ key, label }) => id === key || id === label) && getCityNewsTagLabel(id, lang);

const CATEGORIES: Record<string, Lookup[] | undefined> = {
  rentals: [inHindi(RENTAL_CAT_HI)],
  market: [inHindi(MARKET_CAT_HI), inHindi(MARKET_SUB_HI)],
  jobs: [jobGroup, jobRole],
  workers: [jobGroup, jobRole],
  discover: [placeCategory],
  news: [newsCategory, newsTag],
};
const SUBCATEGORIES: typeof CATEGORIES = {
  rentals: [inHindi(RENTAL_CAT_HI)],
  market: [inHindi(MARKET_SUB_HI)],
  jobs: [jobRole],
  workers: [jobRole],
  news: [newsTag],
};

const known = (lookups: Lookup[] = [], id: Given, lang: string) =>
  lookups.map((lookup) => lookup(id ?? '', lang)).find(Boolean);

/** `hindiName` is for events, whose categories stand only in the database. */
export const categoryName = (module: string, id: Given, label: Given, lang: string, hindiName?: Given): string =>
  known(CATEGORIES[module], id, lang) || (lang === 'hi' && hindiName) || label || id || '';

export const subcategoryName = (module: string, id: Given, label: Given, lang: string): string =>
  known(SUBCATEGORIES[module], id, lang) || label || id || '';
