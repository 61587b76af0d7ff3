import { expect, test } from 'vitest';
import { findPhoneInNumbers, normalisePhone, validateSchemaFields } from './listingModel';

test.each([
  ['+91 (987) 65-4+3210', '+919876543210', false],
  ['1234567', null, true],
  ['1'.repeat(16), null, true],
  ['  ', null, false],
])('normalisePhone reads %j', (typed, phone, isRefused) => {
  const read = normalisePhone(typed);
  expect([read.phone, read.error !== null]).toEqual([phone, isRefused]);
});

test.each([
  [{ priceInr: 987654 }, 'The Price box'],
  [{ priceInr: 98765 }, null],
  [{ fields: { km_driven: '9876543210 call me' } }, 'The "km driven" field'],
  [{ fields: { extras: ['9876543210'], sealed: true } }, null],
])('findPhoneInNumbers in %j', (numbers, start) => {
  const found = findPhoneInNumbers({ ...numbers, contactPhone: '+919876543210' });
  expect(found?.slice(0, start?.length) ?? null).toBe(start);
});

const field = { id: 'year', type: 'number', label: 'Year' };

test.each([
  [[field, { ...field, id: ' year ' }], 'Field "year" appears twice'],
  [[{ ...field, id: 'Year' }], 'invalid ID'],
  [[field, null], 'Field #2 is not a valid field'],
  [[{ ...field, type: 'select', options: [' '] }], 'is a select but has no options'],
  [[{ ...field, type: '' }], 'unsupported type "(blank)"'],
])('validateSchemaFields refuses %j', (fields, fault) => expect(() => validateSchemaFields(fields)).toThrow(fault));

test('validateSchemaFields keeps limits that the editor cannot show, and drops what it does not know', () => {
  expect(validateSchemaFields([{ ...field, min: 0, voice_input: true, unit: ' ', colour: 'red', locked: 1 }])).toEqual([
    { ...field, min: 0, voice_input: true, required: false, card: false, highlight: false, locked: true },
  ]);
});
