/*
 * Holds the fixed catalogue of place kinds and the codes used around a posting, and turns them
 * into texts, lists and form questions in English or Hindi. Lookups go by id through
 * DISCOVER_CATEGORIES, while the Hindi texts come from the discoverI18n helpers, which are handed
 * the English text as well. Backend rows join in getOpenDiscoverCategories, where they can switch
 * a built-in kind off or add a new one. Form questions start in FORM_SCHEMAS, and getFormSchema
 * narrows them by poster and translates them. The shared constants are not changed: lists are
 * copied before they are sorted or translated.
 */
import {
  FIELD_LABEL_HI,
  OPTION_LABEL_HI,
  tCategoryDescription,
  tCategoryLabel,
  tLabel,
  tSection,
} from './discoverI18n';
import { FORM_SCHEMAS, type FormField, type FormSchema } from './placeForms';

export { FORM_SCHEMAS, type FormField };

export type DiscoverCategory = {
  id: string;
  label: string;
  icon: string;
  description: string;
  isHighlight: boolean;
  /**
   * Counts from 1 for the built-in kinds, so restaurant has 1 and service_repair 25. A kind from
   * the backend brings its own number on the same scale.
   */
  sortOrder: number;
};

/**
 * Leaves out sortOrder, since a built-in kind gets it from its position in the list and an added
 * one from its row. Moving a line in the list therefore renumbers its neighbours.
 */
const kind = (id: string, label: string, icon: string, description: string, isHighlight = false) => ({
  id,
  label,
  icon,
  description,
  isHighlight,
});

/** The kinds of place that the app knows, in the order in which they are shown. */
export const DISCOVER_CATEGORIES: readonly DiscoverCategory[] = [
  kind('restaurant', 'Restaurants', 'restaurant-outline', 'Fine dining, casual, chains', true),
  kind('cafe', 'Cafes', 'cafe-outline', 'Coffee shops, tea cafes', true),
  kind('fast_food', 'Fast Food', 'flash-outline', 'Quick bites, takeaway', true),
  kind('bakery_sweets', 'Bakery & Sweets', 'fast-food-outline', 'Bakeries, sweet shops'),
  kind('grocery', 'Grocery Stores', 'cart-outline', 'Supermarkets, food shops', true),
  kind('shopping', 'Shopping Malls', 'storefront-outline', 'Retail, clothing, electronics', true),
  kind('hospital', 'Hospitals', 'medkit-outline', 'Multi-specialty, nursing homes', true),
  kind('clinic', 'Clinics & Doctors', 'medkit-outline', 'Dental, general practice', true),
  kind('pharmacy', 'Pharmacies', 'flask-outline', 'Medicine stores'),
  kind('school', 'Schools', 'school-outline', 'Primary, secondary education', true),
  kind('college', 'Colleges & Universities', 'book-outline', 'Higher education', true),
  kind('coaching', 'Coaching Centers', 'person-outline', 'Exam prep, skill training'),
  kind('govt_office', 'Government Offices', 'business-outline', 'Municipal, revenue offices'),
  kind('police_fire', 'Police & Fire Stations', 'shield-outline', 'Emergency services'),
  kind('bank', 'Banks & ATMs', 'cash-outline', 'Financial institutions'),
  kind('heritage', 'Heritage Sites', 'flag-outline', 'Monuments, historical places', true),
  kind('tourist_spot', 'Tourist Spots', 'camera-outline', 'Scenic spots, viewpoints', true),
  kind('iconic_place', 'Iconic Places', 'star-outline', 'Famous landmarks'),
  kind('religious', 'Religious Places', 'heart-outline', 'Temples, mosques, churches', true),
  kind('hotel_lodge', 'Hotels & Lodges', 'bed-outline', 'Accommodation', true),
  kind('gym_fitness', 'Gyms & Fitness', 'barbell-outline', 'Fitness centers, yoga studios'),
  kind('salon_spa', 'Salons & Spas', 'flower-outline', 'Hair, beauty, wellness'),
  kind('transport', 'Public Transport', 'bus-outline', 'Bus, metro, auto stands'),
  kind('entertainment', 'Entertainment', 'film-outline', 'Cinema, theaters, events'),
  kind('service_repair', 'Services & Repair', 'build-outline', 'Mechanics, plumbers, repairs'),
].map((category, i) => ({ ...category, sortOrder: i + 1 }));

export const POSTER_TYPES = { general: 'general', owner: 'owner', moderator: 'moderator', admin: 'admin' } as const;
export const PLACE_STATUS = {
  pending: 'pending',
  in_review: 'in_review',
  live: 'live',
  rejected: 'rejected',
  removed: 'removed',
} as const;
export const CORRECTION_TYPES = {
  info_update: 'info_update',
  photo_add: 'photo_add',
  error_fix: 'error_fix',
  detail_add: 'detail_add',
} as const;

/** By their codes. People choose from the list of the same name in lib/api/discover, which has others. */
export const REPORT_REASONS = [
  { code: 'fake', label: 'Fake/Misleading Info', icon: 'alert-circle-outline' },
  { code: 'spam', label: 'Spam', icon: 'trash-outline' },
  { code: 'duplicate', label: 'Duplicate Listing', icon: 'copy-outline' },
  { code: 'wrong_location', label: 'Wrong Location', icon: 'location-outline' },
  { code: 'misleading', label: 'Misleading Content', icon: 'warning-outline' },
  { code: 'offensive', label: 'Offensive Content', icon: 'alert-outline' },
  { code: 'closed_permanently', label: 'Closed Permanently', icon: 'close-circle-outline' },
  { code: 'outdated_info', label: 'Outdated Information', icon: 'time-outline' },
  { code: 'other', label: 'Other', icon: 'ellipsis-horizontal-outline' },
];

type Id = string | null | undefined;
/**
 * Language first, then code.
 */
type Labels = Record<string, Record<string, string>>;

const POSTER_TYPE_LABELS: Labels = {
  en: { general: 'General User', owner: 'Business Owner', moderator: 'Moderator', admin: 'Administrator' },
  hi: { general: 'सामान्य उपयोगकर्ता', owner: 'व्यवसाय मालिक', moderator: 'मॉडरेटर', admin: 'प्रशासक' },
};
const PLACE_STATUS_LABELS: Labels = {
  en: {
    pending: 'Pending Review',
    in_review: 'Under Review',
    live: 'Published',
    rejected: 'Rejected',
    removed: 'Removed',
  },
  hi: { pending: 'समीक्षा बाकी', in_review: 'समीक्षा जारी', live: 'प्रकाशित', rejected: 'अस्वीकृत', removed: 'हटाया गया' },
};
const CORRECTION_TYPE_LABELS: Labels = {
  en: {
    info_update: 'Information Update',
    photo_add: 'Add Photos',
    error_fix: 'Correct Error',
    detail_add: 'Add Details',
  },
  hi: { info_update: 'जानकारी अपडेट', photo_add: 'फ़ोटो जोड़ें', error_fix: 'त्रुटि सुधारें', detail_add: 'विवरण जोड़ें' },
};

/**
 * An unknown language or a gap in a table falls back to English, and a code without an English
 * text is shown as it is: for a place status, 'live' in 'fr' gives 'Published' and 'paused' gives
 * 'paused'.
 */
const labelIn =
  (labels: Labels) =>
  (key: string, lang = 'en'): string =>
    labels[lang]?.[key] || labels.en?.[key] || key;
export const getPosterTypeLabel = labelIn(POSTER_TYPE_LABELS);
export const getPlaceStatusLabel = labelIn(PLACE_STATUS_LABELS);
export const getCorrectionTypeLabel = labelIn(CORRECTION_TYPE_LABELS);

/**
 * A missing code, or one that this list lacks, gives null.
 */
export const getReportReasonByCode = (code: Id) => REPORT_REASONS.find((reason) => reason.code === code) ?? null;

export const getDiscoverCategoryById = (id: Id): DiscoverCategory | null =>
  DISCOVER_CATEGORIES.find((category) => category.id === id) ?? null;

/** One that operators have added is shown as the backend calls it, or else by its id. */
export const getDiscoverCategoryLabel = (id: Id, lang = 'en', backendLabel?: string | null): string =>
  id ? tCategoryLabel(id, getDiscoverCategoryById(id)?.label || backendLabel || id, lang) : '';

export const getDiscoverCategoryDescription = (id: Id, lang = 'en'): string =>
  id ? tCategoryDescription(id, getDiscoverCategoryById(id)?.description ?? '', lang) : '';

export const getDiscoverCategoryIcon = (id: Id): string => getDiscoverCategoryById(id)?.icon || 'grid-outline';

/**
 * Without the flag this is the shared constant itself and not a copy, hence the readonly type.
 */
export const getAllDiscoverCategories = (onlyHighlights = false): readonly DiscoverCategory[] =>
  onlyHighlights ? DISCOVER_CATEGORIES.filter(({ isHighlight }) => isHighlight) : DISCOVER_CATEGORIES;

/** In the order in which they are shown, with their texts in the language. */
export function getDiscoverCategoriesSorted(lang = 'en'): DiscoverCategory[] {
  // sort works in place, so it gets a copy. The category objects inside are still the shared ones.
  const sorted = [...DISCOVER_CATEGORIES].sort((a, b) => a.sortOrder - b.sortOrder);
  if (lang !== 'hi') return sorted;
  return sorted.map((category) => ({
    ...category,
    label: tCategoryLabel(category.id, category.label, lang),
    description: tCategoryDescription(category.id, category.description, lang),
  }));
}

type BackendKind = Pick<DiscoverCategory, 'id' | 'label' | 'icon'> & {
  description: string | null;
  sort_order: number;
  is_active: boolean;
};

/** What can be posted: the app's own kinds and those that operators have added, without the ones they have switched off. */
export function getOpenDiscoverCategories(rows: BackendKind[], lang = 'en'): DiscoverCategory[] {
  // One inactive row is enough to close an id, built-in or added. A built-in kind without a row
  // stays open.
  const closed = new Set(rows.flatMap(({ id, is_active }) => (is_active ? [] : id)));
  // A row with a built-in id adds nothing here, so it cannot alter that kind's texts, icon or
  // position; it counts only through is_active. Added kinds are not highlights and keep the
  // backend's texts in both languages.
  const added = rows
    .filter(({ id }) => !getDiscoverCategoryById(id))
    .map(({ id, label, icon, description, sort_order }) => ({
      ...kind(id, label, icon, description ?? ''),
      sortOrder: sort_order,
    }));
  // The sort is stable, so the built-in kind comes first on a tie: an added one with sort_order 3
  // lands between fast_food (3) and bakery_sweets (4).
  return [...getDiscoverCategoriesSorted(lang), ...added]
    .filter(({ id }) => !closed.has(id))
    .sort((a, b) => a.sortOrder - b.sortOrder);
}

/** Questions whose answers every place has anyway. */
export const CORE_DUPLICATE_FIELD_KEYS: ReadonlySet<string> = new Set([
  'name',
  'place_name',
  'placename',
  'address',
  'full_address',
  'fulladdress',
]);

/** What the posting form asks about a place of a category. */
export function getFormSchema(categoryId: Id, posterType: string = 'general', lang = 'en'): FormField[] {
  // A null id or a kind without an entry gets an empty form, not an error.
  const schema = FORM_SCHEMAS[categoryId ?? ''];
  if (!schema) return [];
  // Only 'general' and 'owner' name a list, so moderators and admins get the general one. Dropping
  // name and address leaves a restaurant 6 of 8 questions, or 15 of 17 for an owner.
  const fields = (schema[posterType as keyof FormSchema] ?? schema.general).filter(
    ({ key }) => !CORE_DUPLICATE_FIELD_KEYS.has(key.toLowerCase()),
  );
  // These field objects are still those of FORM_SCHEMAS, so callers must not write to them.
  if (lang !== 'hi') return fields;
  // Keys, types and option values stay as they are, so answers do not depend on the language.
  return fields.map((field) => ({
    ...field,
    label: tLabel(FIELD_LABEL_HI, field.label, lang),
    section: tSection(field.section, lang),
    ...(field.options && {
      options: field.options.map((option) => ({ ...option, label: tLabel(OPTION_LABEL_HI, option.label, lang) })),
    }),
  }));
}
