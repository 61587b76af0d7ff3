/*
 * Answers questions about city news categories and tags: labels in English or Hindi, examples,
 * rules and grouping. The label helpers for categories accept either a key or a category object,
 * which `found` reduces to one object or undefined before a text is chosen. Only the exact
 * language 'hi' selects Hindi, and anything else gets English. `CATEGORY_GROUP_LABELS` decides
 * both which groups exist and their order, and the grouping helpers follow it.
 */
import { CITY_NEWS_CATEGORIES, type CityNewsCategory } from './categories';
import { CITY_NEWS_TAGS, type CityNewsTag } from './tags';

export { CITY_NEWS_CATEGORIES, CITY_NEWS_TAGS, type CityNewsCategory, type CityNewsTag };
/**
 * A second name for the same array, not a copy.
 */
export const CITY_NEWS_CATALOG = CITY_NEWS_CATEGORIES;

/**
 * The keys must equal the `group` values of the categories and tags, and their order here is the
 * order of the groups.
 */
export const CATEGORY_GROUP_LABELS: Record<string, { en: string; hi: string }> = {
  'Must-Know': { en: 'Must-Know', hi: 'ज़रूरी खबरें' },
  'Good Vibes': { en: 'Good Vibes', hi: 'अच्छी बातें' },
  Nuvato: { en: 'Nuvato', hi: 'Nuvato' },
  'Spiritual & Culture': { en: 'Spiritual & Culture', hi: 'धर्म और संस्कृति' },
};

export type CategoryRule = {
  requiresMedia: boolean;
  /**
   * In hours: 48 is two days and 168 is seven.
   */
  maxExpireHours: number;
  moderatorReview: boolean;
  warningText: string;
};

const rule = (maxExpireHours: number, moderatorReview: boolean, warningText: string): CategoryRule => ({
  requiresMedia: false,
  maxExpireHours,
  moderatorReview,
  warningText,
});

/** Nothing applies these to a post: every post is live at once and lasts 45 days. */
export const CATEGORY_RULES: Record<string, CategoryRule> = {
  red_zone: rule(
    48,
    true,
    'Safety alerts should be based on firsthand knowledge or official sources. False safety alerts are heavily penalised.',
  ),
  crime_report: rule(
    48,
    true,
    'Report real incidents only. Naming individuals without proof violates privacy and may result in account ban.',
  ),
  admin_speak: rule(168, true, 'Posts in Official category are held for moderator review before appearing.'),
  health_alert: rule(
    72,
    false,
    'Health alerts must be based on real events — hospital notices, visible outbreaks, or official announcements.',
  ),
  fire_incident: rule(
    24,
    true,
    'Emergency posts are fast-tracked for visibility. False alarms result in immediate ban.',
  ),
};

/**
 * `Object.hasOwn` keeps a key such as 'toString' from returning something inherited from Object.
 * Categories without a rule, such as 'lifeline', give undefined.
 */
export const getCategoryRule = (key: string) => (Object.hasOwn(CATEGORY_RULES, key) ? CATEGORY_RULES[key] : undefined);

type Named = CityNewsCategory | string | null | undefined;

/**
 * Ignores spaces around the key, but not differences of case.
 */
export const getCityNewsCategoryByKey = (key: string | null | undefined) =>
  CITY_NEWS_CATEGORIES.find((category) => category.key === key?.trim());

/**
 * An object is taken as it is, without checking that it is in the list. The truth test comes first
 * because typeof null is 'object' too.
 */
const found = (named: Named) => (named && typeof named === 'object' ? named : getCityNewsCategoryByKey(named));

/** An unknown key comes back unchanged, here and below. */
export function getCityNewsCategoryDisplay(named: Named, lang?: string): string {
  const category = found(named);
  // Only a string, null or undefined can get here, as an object has already been returned by
  // `found`.
  if (!category) return String(named ?? '');
  // `||` also skips empty texts, so a category without a Hindi name falls back to English. For
  // 'traffic_grid', 'hi' gives 'ट्रैफिक 🚦' and no language gives 'Traffic Grid 🚦'.
  return (lang === 'hi' && category.displayNameHi) || category.displayName || category.shortLabel || category.key;
}

export function getCityNewsCategoryShort(named: Named, lang?: string): string {
  const category = found(named);
  if (!category) return String(named ?? '');
  return (lang === 'hi' && category.shortLabelHi) || category.shortLabel || category.displayName || category.key;
}

export function getCityNewsCategoryExamples(named: Named, lang?: string): string {
  const category = found(named);
  // An unknown category gives an empty string and not its key, which would make no sense as an
  // example.
  return (lang === 'hi' && category?.examplesHi) || category?.examples || '';
}

export function getCityNewsTagLabel(keyOrLabel: string | null | undefined, lang?: string): string {
  const text = keyOrLabel?.trim() ?? '';
  // Accepts the English label as well as the key, so the results of `listCityNewsTagLabels` can be
  // passed in to get the Hindi ones.
  const tag = CITY_NEWS_TAGS.find(({ key, label }) => key === text || label === text);
  return (lang === 'hi' ? tag?.labelHi : tag?.label) ?? text;
}

export const listCityNewsTagLabels = () => CITY_NEWS_TAGS.map(({ label }) => label);
export const getCategoryGroups = () => Object.keys(CATEGORY_GROUP_LABELS);

export const getCategoryGroupLabel = (group: string | null | undefined, lang?: string): string =>
  CATEGORY_GROUP_LABELS[group ?? '']?.[lang === 'hi' ? 'hi' : 'en'] ?? group ?? '';

/**
 * A group without entries still gets an empty array, and an entry whose group isn't listed is
 * dropped. Within a group the entries keep their order.
 */
const byGroup = <Entry extends { group: string }>(entries: Entry[]) =>
  new Map(getCategoryGroups().map((name) => [name, entries.filter(({ group }) => group === name)]));

export const groupCategories = () => byGroup(CITY_NEWS_CATEGORIES);
export const groupCityNewsTags = () => byGroup(CITY_NEWS_TAGS);
