import { expect, test } from 'vitest';
import * as catalog from './discoverCatalog';
import { FIELD_LABEL_HI, OPTION_LABEL_HI, tDay, tLabel, tSection, tWord } from './discoverI18n';

const { FORM_SCHEMAS, getFormSchema } = catalog;
const keysOf = (...form: Parameters<typeof getFormSchema>) => getFormSchema(...form).map(({ key }) => key);

test('a category has its texts in both languages, and an unknown one shows its id', () => {
  expect(catalog.getDiscoverCategoryLabel('restaurant')).toBe('Restaurants');
  expect(catalog.getDiscoverCategoryLabel('restaurant', 'hi')).toBe('रेस्टोरेंट');
  expect(catalog.getDiscoverCategoryLabel('xyz', 'hi')).toBe('xyz');
  expect(catalog.getDiscoverCategoryDescription('xyz')).toBe('');
  expect(catalog.getDiscoverCategoryIcon(null)).toBe('grid-outline');
  const hindi = catalog.getDiscoverCategoriesSorted('hi');
  expect([hindi.length, hindi[0]?.label, hindi[24]?.id]).toEqual([25, 'रेस्टोरेंट', 'service_repair']);
  expect(catalog.getDiscoverCategoriesSorted()[0]?.label).toBe('Restaurants');
  expect(catalog.getAllDiscoverCategories(true)).toHaveLength(13);
  expect(catalog.getPlaceStatusLabel('expired_review', 'hi')).toBe('expired_review');
  expect(catalog.getPosterTypeLabel('owner', 'fr')).toBe('Business Owner');
});

test.each([
  [['restaurant'], 'cuisine_types dining_type price_range phone hours menu_photos'],
  [['restaurant', 'moderator'], 'cuisine_types dining_type price_range phone hours menu_photos'],
  [['grocery', 'owner'], 'store_type home_delivery payment_methods loyalty_program special_sections phone hours'],
  [
    ['fast_food', 'owner'],
    'food_type veg_nonveg price_range popular_items home_delivery seating payment_methods phone hours',
  ],
  [['iconic_place'], 'landmark_type'],
  [['hotel_lodge', 'general', 'hi'], 'hotel_type price_range_category phone'],
  [['xyz'], ''],
])('the form of %s asks for %s', (form, keys) => {
  expect(keysOf(...(form as Parameters<typeof getFormSchema>)).join(' ')).toBe(keys);
});

test('a form in Hindi keeps its values and leaves the English one alone', () => {
  const specialties = (lang: string) =>
    getFormSchema('hospital', 'owner', lang).find(({ key }) => key === 'specialties');
  expect(specialties('hi')).toMatchObject({ label: 'विशेषताएँ', section: 'विवरण' });
  expect(specialties('hi')?.options?.[8]).toEqual({ value: 'ent', label: 'कान-नाक-गला (ENT)' });
  expect(specialties('en')).toMatchObject({ label: 'Specialties', section: 'details' });
  expect(tLabel(OPTION_LABEL_HI, 'Specialty', 'hi')).not.toBe(tLabel(FIELD_LABEL_HI, 'Specialty', 'hi'));
  expect([tSection('BASIC', 'hi'), tSection('Own')]).toEqual(['मूल जानकारी', 'Own']);
  expect([tWord('open24', 'fr'), tDay('mon', 'hi'), tDay('Mon')]).toEqual(['Open 24 hours', 'सोमवार', 'Mon']);
});

// What the posting form and the detail screen rely on, whatever the category.
test.each(catalog.DISCOVER_CATEGORIES.map(({ id }) => id))('the form of %s keeps to the rules', (id) => {
  const { general = [], owner = [] } = FORM_SCHEMAS[id] ?? {};
  expect(owner.filter((field) => general.includes(field))).toEqual(general);
  expect(new Set(owner.map(({ key }) => key)).size).toBe(owner.length);
  expect([general[0]?.key, general.some(({ key }) => key === 'address')]).toEqual(['name', true]);
  for (const { key, label, type, required, section, options, maxLength } of owner) {
    expect(FIELD_LABEL_HI, key).toHaveProperty([label]);
    expect(tSection(section), key).not.toBe(section);
    expect(Boolean(options), key).toBe(['select', 'multiselect'].includes(type));
    for (const option of options ?? []) expect(OPTION_LABEL_HI, key).toHaveProperty([option.label]);
    expect(Boolean(maxLength), key).toBe(['textarea', 'photos'].includes(type));
    if (required) expect(['text', 'phone', 'select', 'multiselect'], key).toContain(type);
  }
});
