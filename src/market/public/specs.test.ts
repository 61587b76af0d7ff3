/*
 * Checks the chip texts in both languages, and that validating a category's fields doesn't drop
 * their Hindi words.
 */
import { expect, test } from 'vitest';
import { validateSchemaFields } from '@/lib/market/listingModel';
import { specChipTexts } from './specs';

const hindi_words = { Wood: 'लकड़ी', years: 'साल' };

test('chips leave out what is locked or empty, and word options and units for the reader', () => {
  // The first two are skipped, `material` and `age` fill the two default places, and `third` falls
  // to the limit. The age of 0 shows that a zero is an answer.
  const fields = [
    { id: 'serial', masked: true },
    { id: 'brand', value: '' },
    { id: 'material', value: ['Wood', 'Glass'], hindi_words },
    { id: 'age', value: 0, unit: 'years', hindi_words },
    { id: 'third', value: 'x' },
  ];
  expect(specChipTexts(fields, 'en')).toEqual(['Wood, Glass', '0 years']);
  // "Glass" has no entry in the word list, so it stays as it is.
  expect(specChipTexts(fields, 'hi')).toEqual(['लकड़ी, Glass', '0 साल']);
});

test('saving a form in the console keeps its Hindi', () => {
  const field = { id: 'material', type: 'select', label: 'Material', options: ['Cane', 'Wood'], hindi_words };
  expect(validateSchemaFields([field])).toMatchObject([field]);
});
