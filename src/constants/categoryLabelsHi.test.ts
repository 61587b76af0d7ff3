import { expect, it } from 'vitest';
import { inSentence, marketCatLabel, marketSubLabel, rentalCatLabel } from './categoryLabelsHi';
import { MARKETPLACE_CATEGORIES } from './market/marketplaceCategories';

it.each([
  ['vehicles', 'Vehicles', 'hi', 'गाड़ी (बाइक / कार)'],
  ['vehicles', '', 'en', ''],
  ['boats', 'Boats', 'hi', 'Boats'],
  ['constructor', null, 'hi', 'constructor'],
  [null, null, 'hi', ''],
])('rentalCatLabel of %s with the fallback "%s" in %s is "%s"', (id, fallback, lang, label) => {
  expect(rentalCatLabel(id, fallback, lang)).toBe(label);
});

it.each([
  ['PG / Hostel', 'PG / hostel'],
  ['Sound System', 'sound system'],
])('%s is %s in a sentence', (name, words) => expect(inSentence(name)).toBe(words));

it('every marketplace category and subcategory has a Hindi name', () => {
  const subcategories = MARKETPLACE_CATEGORIES.flatMap((category) => category.subcategories);
  expect(MARKETPLACE_CATEGORIES.filter(({ id }) => !marketCatLabel(id, '', 'hi'))).toEqual([]);
  expect(subcategories.filter(({ id }) => !marketSubLabel(id, '', 'hi'))).toEqual([]);
});
